#pragma once

#include "engine/References.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "results/Opponent.h"

// The slot machine of a search: faces roll through its window until it stops on the opponent's. Its template
// has the same name.
class OpponentReel final : public Component {
 public:
  Ref<Node> refreshImage, strip, rim, found;
  Ref<Image> botImage, formerImage;
  Ref<Text> botName;
  Ref<AudioSource> tick;
  FIELDS(refreshImage, strip, rim, found, botImage, formerImage, botName, tick)

  Routine Shuffle();
  void StopOn(const Opponent& opponent);

 private:
  void RollTo(const Opponent& opponent);
};
