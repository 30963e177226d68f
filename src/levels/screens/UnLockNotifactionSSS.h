#pragma once

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Text.h"

// Tells at the end of a level that a batch of Divorevar Aravov has opened, and leads there. Its template has
// the same name.
class UnLockNotifactionSSS final : public Component {
 public:
  Ref<Node> NotificationPanel, FTUEHand;
  Ref<Text> Info;
  // Its button was tapped without a network.
  Event<> OnRefused;
  FIELDS(NotificationPanel, FTUEHand, Info, Show, OnClickPlayNow)

  // Asked once for every result: single player's count towards a reminder.
  static bool IsDue();

  void Show();
  void OnClickPlayNow();
};
