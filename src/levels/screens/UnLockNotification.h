#pragma once

#include "engine/References.h"
#include "engine/ui/Text.h"

// Tells at the end of a level that multiplayer has opened, and leads there. Its template has the same name.
class UnLockNotification final : public Component {
 public:
  Ref<Node> NotificationPanel, FTUEHand;
  Ref<Text> Info;
  FIELDS(NotificationPanel, FTUEHand, Info, Show, PlayNow)

  void Show();
  void PlayNow();
};
