#pragma once

#include "core/data/GameTypes.h"

// How the player has done in one mode, by the best score of each level. Working it out changes nothing.
struct ProfileStatistics {
  int levelsPlayed = 0;
  int average = 0;  // halves go to the even neighbour

  static ProfileStatistics Of(GameMode gameMode);
};
