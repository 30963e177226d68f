#pragma once

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Text.h"

// Tells at the end of a level that multiplayer has opened, and leads there. Its template has the same name.
class UnLockNotification final : public Component {
 public:
  Ref<Node> NotificationPanel, FTUEHand;
  Ref<Text> Info;
  // Its button was tapped without a network.
  Event<> OnRefused;
  FIELDS(NotificationPanel, FTUEHand, Info, Show, PlayNow)

  void Show();
  void PlayNow();
};
