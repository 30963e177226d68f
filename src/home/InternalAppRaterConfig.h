#pragma once

#include "base/Fields.h"

// When the player is asked to rate the game.
class InternalAppRaterConfig {
 public:
  struct ProgressData {
    int64_t timeStamp = 0;
    int day = 0, levelCount = 0;
    std::vector<bool> totalShown;
    FIELDS(timeStamp, day, levelCount, totalShown)
  };
};
