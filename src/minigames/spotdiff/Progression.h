#pragma once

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
};

}  // namespace ZelqPlugin::STD
