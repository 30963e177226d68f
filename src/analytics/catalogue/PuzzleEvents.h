#pragma once

#include <optional>
#include <string_view>

#include "analytics/ZelqFireBaseEvents.h"
#include "core/data/Money.h"

// What the two puzzles report. `minigameLevel` and `level` are the puzzle's own level, counted from 1.
namespace ZelqFireBaseEvents {

// ---- Word connect. `customParameters` is what the caller adds of its own
void HowToPlayScreen(std::string_view source, std::string_view action, int minigameLevel,
                     std::string_view buttonName = "");
void LogAbandonLevelPopup(std::string_view action, int minigameLevel, std::string_view buttonName);
void LogDisplayMiniGameAbandon(std::string_view action, int minigameLevel, std::string_view buttonName);
void LogDisplayMiniGameGamePlay(std::string_view action, std::string_view status, int minigameLevel,
                                std::string_view buttonName, const Detail& customParameters = {});
void TapScreenButton(std::string_view buttonName, int minigameLevel, const Detail& customParameters = {});
void DisplayToastPopup(std::string_view action, int minigameLevel, std::string_view popupType,
                       std::string_view buttonName);
void LevelClearedScreen(int minigameLevel, std::string_view action, std::string_view buttonName,
                        const Detail& customParameters);
void LevelInterimScreen(std::string_view buttonName, int minigameLevel, std::string_view action,
                        const Detail& customParameters);
void WatchVideo(bool isAttempt, int level, std::string_view placement, int coins = 0);
void DisplayCommonPopup(std::string_view popupType, std::string_view action, std::string_view buttonName,
                        const Detail& customParameters);
void LogLevelsEvents(std::string_view action, int minigameLevel, std::string_view category_name,
                     std::string_view buttonName);
void LogAllcategoryEvents(std::string_view action, int minigameLevel, std::string_view category_name,
                          std::string_view buttonName);

// ---- Spot the difference
struct SpotTally {
  int totalDifferences = 0, differencesFound = 0, livesLeft = 0, wrongSpot = 0, totalHintUsed = 0;
};

void HowToPlayScreen_STD(std::string_view source, std::string_view action, int level,
                         std::string_view buttonName = "");
void TapScreenButton_STD(std::string_view buttonName, int hintUsed, int level);
void LevelCompleteScreen_STD(bool isWon, std::string_view buttonName, const SpotTally& tally,
                             const Money& prize, std::string_view action, int level);
void WatchVideo_STD(bool isAttempt, int level, std::string_view placement, std::string_view itemName,
                    const Money& prize = {});
// There is a tally while the puzzle is open.
void LogDisplayMiniGameGamePlay_STD(std::string_view action, std::string_view status,
                                    std::string_view livesRestored, int level, std::string_view buttonName,
                                    const std::optional<SpotTally>& tally = {});
void LogAbandonLevelDisplay_STD(std::string_view action, int level, std::string_view buttonName);
void LogDisplayMiniGameAbandon_STD(std::string_view action, int level, std::string_view buttonName);

}  // namespace ZelqFireBaseEvents
