#pragma once

#include "analytics/ZelqFireBaseEvents.h"

// The home screen, its modes and menus, and the currency header at the top of most screens.
namespace ZelqFireBaseEvents {

// ---- Modes
// `source` gives way to the carousel or the recommendation that led the player here.
void LogSelectContent(std::string_view state, std::string_view itemName, std::string_view source,
                      int position, std::string_view action);
void LogDisplayVotingButtonEvent(std::string_view state, GameAction action, GameScreen source);
void LogDisplaySpecialEvent(std::string_view state, std::string_view status,
                            std::string_view specialEventName, GameAction action);
inline void DownloadSEBundleEvent(GameAction action, std::string_view status, std::string_view buttonname) {
  Send("download_bundle_se",
       {ContentName, Level, {"action", action}, IfAny("buttoname", buttonname), {"status", status}});
}

// ---- Menus
// "open_setting", "open_profile", "open_store", "display_feedback"
void TriggerOpenEvent(std::string_view eventName, std::string_view action);
inline void TapScreenButton(std::string_view source, std::string_view buttonName) {
  Send("tap_screen_button", {{"source", source}, {"button_name", buttonName}});
}
inline void TapMusicGameplay(std::string_view source, std::string_view action) {
  Send("tap_music_gameplay",
       {{"source", source}, ContentName, LevelName, ModeEvent, ThemeTag, Level, {"action", action}});
}

// ---- The way to the store
void FtueTapStore(MyGame::CurrencyType type);
void TapStore(MyGame::CurrencyType type);

}  // namespace ZelqFireBaseEvents
