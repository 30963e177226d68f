#pragma once

#include <string>

#include "core/data/GameTypes.h"

// What screens write about a level.
namespace LevelTexts {

// "01" for the first.
std::string Number(int position);
// The keys of its name and its story, by its id.
std::string NameKey(GameMode mode, int level);
std::string DescriptionKey(GameMode mode, int level);
// What most reports call it: a level of an event or a challenge as the player reads it.
std::string ReportedName(GameMode mode, int level);
// A best score, on the scale to 10.
std::string Score(float score);

}  // namespace LevelTexts
