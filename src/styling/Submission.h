#pragma once

#include <span>
#include <string>
#include <string_view>

#include "core/data/GameTypes.h"

class EventInfo;
struct Pixels;

// What handing in a look does to the player's record. It needs no scene.
namespace Submission {

// On a scale to 100.
struct DuelScores {
  float player, bot;
  friend bool operator==(const DuelScores&, const DuelScores&) = default;
};
// Whole numbers that aren't shown as a draw: the player wins what would be one.
DuelScores Adjusted(DuelScores scores);

// "DRES_012,HAIR_003"
std::string GetOutFitIds(std::span<const MyGame::Category> offered, const EventInfo& look);

// Where the next picture of a look is kept, in the data folder:
// "Profile/SinglePlayer/QMST_32_8.5_2.png.bytes"
std::string creationName(std::string_view folder, int level, float score);

// Ten different levels of this theme are an achievement.
void PreWeddingAchievement(const std::string& eventType, const std::string& eventName);

// Scores the look of the level in hand, and the opponent's if there is one; books the level in its mode,
// keeps the picture for the profile and tells the games service and the reports. The result screen pays and
// saves.
void HandIn(Pixels picture);

}  // namespace Submission
