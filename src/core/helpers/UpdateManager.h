#pragma once

#include "base/SharedEvent.h"
#include "engine/Component.h"

// Lets plain objects follow the frames without being components of their own.
class UpdateManager final : public Component {
 public:
  static Ref<UpdateManager> instance;
  static SharedEvent<> OnUpdateAction, OnLateUpdateAction, OnFixedUpdateAction;

 protected:
  void OnCreate() override;
  void OnFrame() override { OnUpdateAction.Raise(); }
  void OnLateFrame() override { OnLateUpdateAction.Raise(); }
  void OnFixedStep() override { OnFixedUpdateAction.Raise(); }
};
