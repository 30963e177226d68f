#pragma once

#include "analytics/ZelqFireBaseEvents.h"

// The profile with its saved looks, and the settings.
namespace ZelqFireBaseEvents {

// ---- The profile
inline void TapProfile(std::string_view tab) {
  Send("tap_profile", {ContentName, ModeEvent, ThemeTag, Level, {"action", tab}});
}
void ProfileTapMylooks(GameMode gameMode, GameAction action);
// "view_looks_sp", "view_looks_mp", "view_looks_sss"
inline void ViewLooks(std::string_view eventName, GameAction action) {
  Send(eventName, {ContentName, Level, {"action", action}});
}

// ---- The settings
// `action` is the button that was tapped there.
inline void OpenSettings(std::string_view source, std::string_view action) {
  Send("open_setting",
       {{"source", source}, ContentName, ModeEvent, ThemeTag, LevelName, Level, {"action", action}});
}
void DisplayLanguageBox(std::string_view action);

}  // namespace ZelqFireBaseEvents
