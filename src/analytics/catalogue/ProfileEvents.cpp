#include "analytics/catalogue/ProfileEvents.h"

#include "core/data/ByMode.h"
#include "core/data/Strings.h"
#include "engine/Scenes.h"

// ---- The profile

void ZelqFireBaseEvents::ProfileTapMylooks(GameMode gameMode, GameAction action) {
  constexpr ByMode<const char*> suffixes{"_sp", "_mp", "_sss", "", "", ""};
  Send(std::string("profile_tap_mylooks") + (gameMode == GameMode::NONE ? "" : suffixes[gameMode]),
       {LevelName, ContentName, Level, {"action", action}});
}

// ---- The settings

void ZelqFireBaseEvents::DisplayLanguageBox(std::string_view action) {
  const char* source = Scenes::IsLoaded(Strings::SCENE_MAIN_MENU) ? "home_settings"
                       : Scenes::IsLoaded(Strings::SCENE_IN_GAME) ? "pause_settings"
                                                                  : "settings";
  Send("display_language", {{"action", action}, ContentName, ModeEvent, ThemeTag, Level, {"source", source}});
}
