#pragma once

#include <string>
#include <string_view>

#include "analytics/Vocabulary.h"
#include "results/Payout.h"

class Mode;
struct LevelResult;

// What a result screen counts and reports in its own way.
struct ResultRules {
  static const ResultRules usual;

  void (*bookStars)(const LevelResult& result, Mode& mode);
  bool (*isGreat)(float score);       // which unlocks an achievement
  bool isReportedFirst = false;       // before the level is counted
  bool reportsItsSteps = true;        // up to the claim, and after it
  bool leadsToGifts = true;           // an event's gifts are reported with the button that led to them
  bool tellsChallengesLevel = false;  // to the report of the way home, as other modes do
};

// How the level in hand has ended, and all that follows from that for the player's record. The result screen
// only shows it.
struct LevelResult {
  // The result of the look that was just submitted.
  static LevelResult OfLevelInHand();
  const ResultRules* rules = &ResultRules::usual;

  int position = 0;
  float score = 0;     // on a scale to 10
  float botScore = 0;  // on a scale to 100; nobody is beaten where there was no opponent
  bool isDuelWon = false;
  Payout payout;
  // What the player is told, and in which colour.
  std::string titleTextKey, theme = "generic";
  std::string_view titleColor;

  // What a look pays that was scored. It is owed from then on, and paid by `Settle`.
  static Payout PayoutOfLevelInHand();
  // What a game that was killed in between, here or on the device of a restored copy, still owes the player.
  static void UpdatePendingRewards();

  // Counts the level, reports it, and pays: the money is saved with the counters.
  void Settle() const;
  // After a watched video: pays what is missing to so many times the payout, which is then the level's.
  void Multiply(int multiplier);
  // Pays `paid`, and reports `told` as what the video has brought.
  static void PayForVideo(const Payout& paid, const Payout& told, int multiplier);

  // "chapter_endscreen_1" up to the claim, "chapter_endscreen_2" after it.
  void Report(std::string_view event, GameAction action, std::string_view button, int times = 1) const;
  // Where the video that multiplies is placed.
  static const char* GetPlacementID();
};
