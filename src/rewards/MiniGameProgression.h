#pragma once

#include "base/Fields.h"

// Where the player stands between winning a prize and leaving with it.
struct SpinWheelProgression {
  enum class SpinWheelRewardState { None, X_1, X_2, Play_Again, Next };
  SpinWheelRewardState spinWheelRewardState = SpinWheelRewardState::None;
  bool PlayAgainClicked = false;
  FIELDS(spinWheelRewardState, PlayAgainClicked)
};

struct ScratchCardProgression {
  enum class ScratchCardRewardState { None, X_1, X_2, Play_Again, Next };
  ScratchCardRewardState scratchCardRewardState = ScratchCardRewardState::None;
  bool PlayAgainClicked = false;
  FIELDS(scratchCardRewardState, PlayAgainClicked)
};
