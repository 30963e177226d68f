#pragma once

#include <string>
#include <string_view>

#include "core/data/GameTypes.h"
#include "results/Scoring.h"

class EventInfo;

// Judges the looks of the level in hand, the player's and the opponent's by the same rules. It needs no
// scene.
class ScoreCalculator {
 public:
  // At most 100, and not rounded. Every call draws anew; only what each category has brought stays the same
  // throughout a level, and is left in `MatchState::GetAllCanvasScore`.
  static float CalculateScoreV2(bool isOpponentScore);

  // What an item is to the level in hand.
  static ZelqPlugin::Scoring::ItemType TypeOf(std::string_view itemId, GameMode gameMode, bool isBot);

 private:
  explicit ScoreCalculator(bool isOpponentScore);
  void Count(const EventInfo& look, MyGame::Category category);
  void ManageAppliedCount(const std::string& applied_Item, MyGame::Category category);
  float Score() const;

  const GameMode gameMode_;
  const bool isOpponentScore_;
  ZelqPlugin::Scoring::Counts applied_;
};
