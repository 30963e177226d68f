#pragma once

#include "engine/References.h"
#include "engine/ui/Text.h"

// The lock on the card of Divorevar Aravov: how much is to be played until it opens.
class SuperStarStudioLock final : public Component {
 public:
  Ref<Node> ThisPanel, PlayNowButton, newsDot;
  Ref<Text> messageText;
  FIELDS(ThisPanel, PlayNowButton, newsDot, messageText)

  void Refresh();

 protected:
  void OnStart() override;
};
