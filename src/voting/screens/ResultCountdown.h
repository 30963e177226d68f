#pragma once

#include <cstdint>

#include "engine/References.h"
#include "engine/ui/Text.h"

// The time until a look's result, and in its place the news that it is there.
class ResultCountdown final : public Component {
 public:
  Ref<Node> checkResult, votingResultTimer;
  Ref<Text> votingTimerText;
  FIELDS(checkResult, votingResultTimer, votingTimerText)

  // In seconds on the game's clock. It ends when the time has come.
  Routine Count(int64_t resultTime);
};
