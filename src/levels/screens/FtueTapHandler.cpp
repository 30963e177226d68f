#include "levels/screens/FtueTapHandler.h"

#include "analytics/FirstTime.h"
#include "analytics/catalogue/StartEvents.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"

using Player = ZelqPlayerState;

static const ComponentType<FtueTapHandler> type;

void FtueTapHandler::HandleFirbaseEvent() {
  const std::string& scene = LevelLoader::ActiveSceneName();
  const bool isList =
      scene == Strings::SCENE_OFFLINE_EVENTS_LISTS || scene == Strings::SCENE_ONLINE_EVENTS_LISTS;
  if (scene == Strings::SCENE_MAIN_MENU && IsFirstTime(Player::FtueTapToStyleMainMenu))
    ZelqFireBaseEvents::FTUETapToStyle("home");
  if (isList && IsFirstTime(Player::FtueTapToStyleLevel)) ZelqFireBaseEvents::FTUETapToStyle("level");
}

void FtueTapHandler::OnStart() {
  const bool isHome = LevelLoader::ActiveSceneName() == Strings::SCENE_MAIN_MENU;
  node().SetActive(isHome ? Player::FtueTapToStyleMainMenu != 1 : Player::FtueTapToStyleLevel != 1);
}
