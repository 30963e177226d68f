#pragma once

#include "minigames/spotdiff/Progression.h"

// The only ways in which the player's progress in spotting differences changes.
namespace ZelqPlugin::STD {

const Progression& GetProgression();

// After the last level comes the first. The caller saves, together with what the level pays.
void CompleteLevel(int totalInitialLevels);
// The level to play next: one that was lost and goes on, or a tester's choice.
void ResetLevel(int level);
// An update may have brought new levels.
void UpdateTotalLevels(int levelCount);

// The level on the screen, while the puzzle is open; else 0. Its end has moved the progress on already.
inline int CurrentLevelForEvents = 0;

}  // namespace ZelqPlugin::STD
