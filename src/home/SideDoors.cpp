#include "home/SideDoors.h"

#include "analytics/FirstTime.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/StartEvents.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "state/facades/ZelqGameConstants.h"

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

void SideDoors::OpenProfile(std::string_view source) {
  Game::openProfile = true;
  Game::Firebase_Event_OpenEventSource = source;
  Events::TriggerOpenEvent("open_profile", "shown");
  LevelLoader::LoadLevelAdditive(Strings::SCENE_LOADING, "");
}

void SideDoors::OpenSettings(std::string_view source, std::string_view scene) {
  Game::SettingSource = Game::Firebase_Event_OpenEventSource = source;
  Events::TriggerOpenEvent("open_setting", "shown");
  if (IsFirstTime(Game::FTUESettings))
    Events::FTUE_Tap("ftue_setting", source == "home" ? "mainmenu" : source);
  LevelLoader::LoadLevelAdditive(Strings::SCENE_SETTINGS, scene);
}
