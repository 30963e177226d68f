#pragma once

#include "core/data/GameTypes.h"

// How much there is to play and to wear, and how much of it the player has played.
struct LevelCounts {
  static int GetMaxLevel(GameMode mode);
  // Plays, and different levels.
  static int GetTotalPlayedLevelInMode(GameMode mode);
  static int GetUniqueLevelsPlayedInMode(GameMode mode);
  static int GetOutFitCount(MyGame::Category category);
};
