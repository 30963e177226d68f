#pragma once

#include "engine/References.h"
#include "engine/graphics/Camera.h"

// On the make-up camera: whenever that is switched on, it looks at the head of the level's model.
class HairCameraHandler final : public Component {
 public:
  Ref<Camera> makeUpCamera;
  FIELDS(makeUpCamera)

 protected:
  void OnEnable() override { InitCameraPosition(); }

 private:
  void InitCameraPosition();
};
