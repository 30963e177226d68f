#pragma once

#include "engine/References.h"
#include "engine/ui/Text.h"

// The card of voting on the home screen: how much is to be played until it opens, and how many results wait.
class VotingEventsPatch final : public Component {
 public:
  Ref<Node> LockPanel, resultNotificationTag;
  Ref<Text> txt_levelsRemaining;
  FIELDS(LockPanel, resultNotificationTag, txt_levelsRemaining, OnClickVotePanel)

  void Refresh();
  void OnClickVotePanel();
};
