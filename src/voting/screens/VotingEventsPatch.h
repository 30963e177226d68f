#pragma once

#include "engine/References.h"
#include "engine/ui/Text.h"

// The card of voting on the home screen: how much is to be played until it opens.
class VotingEventsPatch final : public Component {
 public:
  Ref<Node> LockPanel;
  Ref<Text> txt_levelsRemaining;
  FIELDS(LockPanel, txt_levelsRemaining)

  void Refresh();
};
