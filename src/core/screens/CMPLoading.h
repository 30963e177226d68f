#pragma once

#include "engine/Component.h"
#include "engine/References.h"

// Waits with the player for the consent form. One that never comes can be closed after a while.
class CMPLoading final : public Component {
 public:
  Ref<Node> closeButton;
  void OnClickClose();
  FIELDS(closeButton, OnClickClose)

 protected:
  void OnStart() override;

 private:
  void EnableCloseButton() { closeButton->SetActive(true); }
};
