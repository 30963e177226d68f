#pragma once

#include <algorithm>

#include "base/Fields.h"

namespace ZelqPlugin::STD {

// The player's progress in spotting differences.
struct Progression {
  // Counted from 1.
  int currentLevel = 1;
  // How many levels there were when the player finished the last one.
  int maxLevel = 0;
  bool allLevelPlayed = false;
  FIELDS(currentLevel, maxLevel, allLevelPlayed)

  // Levels that are behind her; in a second round still those of the first.
  int LevelsDone() const { return std::max(currentLevel - 1, maxLevel); }
};

}  // namespace ZelqPlugin::STD
