#pragma once

#include "analytics/ZelqFireBaseEvents.h"

// The way into a level and out of it again: the lists, the download, the brief, the pause. Levels count
// from 1.
namespace ZelqFireBaseEvents {

// ---- The lists
void DisplayFtueLevelselect(GameMode gameMode, GameAction action);
void TapLevelselectBackButton(GameAction action, GameMode gameMode, std::string_view source,
                              bool deviceBackButton);
// With how far the player has come.
void TriggerLevelSelectBack(std::string_view source, bool isButton);
inline void DisplaySuperPrizePopup(GameScreen source, std::string_view buttonName, GameAction action) {
  Send("display_super_prize_popup", {{"source", source},
                                     ContentName,
                                     ModeEvent,
                                     ThemeTag,
                                     Level,
                                     IfAny("button_name", buttonName),
                                     {"action", action}});
}

// ---- Choosing a level
// The one in hand.
void SelectSinglePlayerLevel(std::string_view state, std::string_view source);
void SelectMPLevel(std::string_view state, std::string_view source);
// That of a tile.
void SelectSinglePlayerLevel(const ReportedLevel& level, std::string_view state);
void SelectMultiPlayerLevel(const ReportedLevel& level, std::string_view state);
void SelectSuperstarStudioLevel(GameAction action, std::string_view source, std::string_view state,
                                const ReportedLevel& level = ReportedLevel::InHand());

// ---- Its content
void DownloadInBackground(int level, GameMode gameMode, bool isStart);
// The download popup. `totalBundle`: the archives that are still missing.
inline void OnViradurerPopup(std::string_view action, int totalBundle, std::string_view source,
                             const ReportedLevel& level = ReportedLevel::InHand()) {
  Send("viradurer_popup", {ContentName,
                           ModeEvent,
                           ThemeTag,
                           {"level", level.number},
                           {"bundle_count", totalBundle},
                           IfAny("level_name", level.name),
                           {"source", EntrySource(source)},
                           {"action", action}});
}

// ---- The brief and the start
void DisplayLevelInfoPopup(GameAction action, std::string_view buttonName, std::string_view source);
void DisplayFTUELevelInfoMP();
// The panel of a new theme is shown.
void SelectSpecialLevel();
// The first start after a mode was opened tells how it was, in place of `source`. -1 is no `sessionCount`.
void StartLevel(std::string_view source, int sessionCount);
// Only the fourth of single player is a milestone.
void LevelStart(GameMode gameMode, int level);

// ---- Pausing and leaving
inline void LogPauseScreenDisplay(std::string_view action, std::string_view buttonName,
                                  std::string_view productSKU) {
  Send("display_pause_popup", {ContentName,
                               ModeEvent,
                               ThemeTag,
                               LevelName,
                               Level,
                               {"action", action},
                               {"button_tap", buttonName},
                               {"product_id", productSKU}});
}
inline void LogAbandonLevelDisplay(std::string_view action, std::string_view buttonName,
                                   std::string_view source) {
  Send("display_abandon_level_popup", {ContentName,
                                       ModeEvent,
                                       ThemeTag,
                                       Level,
                                       {"action", action},
                                       {"button_name", buttonName},
                                       Session,
                                       {"source", source}});
}
inline void LogAbandonLevel(std::string_view source, std::string_view endReason) {
  Send("abandon_level",
       {ContentName, ModeEvent, ThemeTag, LevelName, Level, {"end_reason", endReason}, {"source", source}});
}
inline void LogHomeScreen(std::string_view source, std::string_view selectLevel) {
  Send("home_level", {{"select", selectLevel},
                      {"source", source},
                      ContentName,
                      ModeEvent,
                      ThemeTag,
                      Level,
                      LevelNameAlways});
}
inline void TapMusicGameplayFromVotingScreen(std::string_view source, std::string_view action) {
  Send("tap_music_gameplay", {ContentName, LevelNameAlways, {"action", action}, {"source", source}});
}

}  // namespace ZelqFireBaseEvents
