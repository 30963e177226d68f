#pragma once

#include "analytics/ZelqFireBaseEvents.h"

// Modes and batches of levels that are locked, and how they are opened.
namespace ZelqFireBaseEvents {

// ---- Still locked
inline void DisplayContentLockedPopup(std::string_view itemName, std::string_view action,
                                      std::string_view buttonName, std::string_view source) {
  Send("display_content_locked_popup", {ContentName,
                                        ModeEvent,
                                        ThemeTag,
                                        Level,
                                        {"item_name", itemName},
                                        {"action", action},
                                        IfAny("button_name", buttonName),
                                        {"source", source}});
}
inline void LogMultiPlayerLockedBatchPopUp(GameAction gameAction, std::string_view source,
                                           std::string_view buttonName) {
  Send("display_level_locked_popup", {{"action", gameAction},
                                      {"source", source},
                                      Level,
                                      {"item_name", "multiplayer"},
                                      IfAny("button_name", buttonName),
                                      {"content_name", "multiplayer"}});
}
inline void LogSuperstarStudioLockedBatchPopUp(GameAction gameAction, std::string_view source,
                                               std::string_view buttonName, std::string_view unlockedLevel) {
  Send("display_level_locked_popup", {ContentName,
                                      Level,
                                      IfAny("level_name", LastEventName()),
                                      {"item_name", SUPER_STAR_STUDIO},
                                      IfAny("level_category", LastEventType()),
                                      {"action", gameAction},
                                      IfAny("button_name", buttonName),
                                      {"source", source},
                                      {"unlocked_level", unlockedLevel}});
}

// ---- The news. `unlockedLevels`: "1_10"
inline void LogUnFTUELockNotificationEndScreen(GameAction action, GameMode gameMode,
                                               std::string_view unlockedLevels) {
  Send("display_ftue_levelend_mp", {ContentName,
                                    Level,
                                    {"content_unlocked", GameModeEventName(gameMode)},
                                    {"unlocked_level", unlockedLevels},
                                    {"action", action}});
}
inline void LogUnLockNotificationEndScreen(GameAction action, GameMode gameMode,
                                           std::string_view unlockedLevels) {
  Send("display_level_unlock_popup", {ContentName,
                                      Level,
                                      ModeEvent,
                                      ThemeTag,
                                      {"content_unlocked", GameModeEventName(gameMode)},
                                      {"unlocked_level", unlockedLevels},
                                      {"action", action}});
}
inline void GetFtueFlow(std::string_view action, std::string_view itemName, std::string_view unlockedLevel) {
  Send("get_ftue_flow", {ContentName,
                         Level,
                         IfAny("level_name", LastEventName()),
                         IfAny("level_category", LastEventType()),
                         {"action", action},
                         {"item_name", itemName},
                         {"unlocked_level", unlockedLevel}});
}
inline void LogUnLockNotificationMenuScreen(GameAction action) {
  Send("display_green_notification", {{"action", action}});
}
inline void LogMultiPlayerUnLockedBatchPopUp(GameAction gameAction, std::string_view source) {
  Send("display_level_unlocked_popup",
       {ContentName, Level, {"action", gameAction}, {"item_name", "multiplayer"}, {"source", source}});
}
void LogDisplayCongratulationPopup(GameAction action, std::string_view itemType, std::string_view itemName,
                                   std::string_view source, std::string_view buttonName,
                                   std::string_view specialEventName = {});

// ---- Opened, or a video nearer to it
void MultiplayerUnlockByVideo(bool isAttempt, int videoCount, std::string_view type, std::string_view source,
                              std::string_view itemType);
// The `source` "levels": by playing, and so for nothing.
void MultiplayerChapterUnlock(bool byVideo, bool isAttempt, int videoCount, std::string_view type,
                              std::string_view source, std::string_view itemType, int itemCost,
                              MyGame::CurrencyType currencyType);
void SuperstarStudioChapterUnlock(bool byVideo, bool isAttempt, int videoCount, std::string_view type,
                                  std::string_view source, std::string_view itemType, int itemCost,
                                  MyGame::CurrencyType currencyType);

}  // namespace ZelqFireBaseEvents
