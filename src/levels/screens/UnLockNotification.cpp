#include "levels/screens/UnLockNotification.h"

#include "analytics/FirstTime.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/UnlockEvents.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/ByMode.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "levels/ChapterUnlockHandler.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"

using Game = ZelqGameConstants;
using Zelq::GameManager;
using Zelq::Multiplayer::ChapterUnlockHandler;
namespace Events = ZelqFireBaseEvents;

static const ComponentType<UnLockNotification> type;

void UnLockNotification::Show() {
  const std::string levels = ChapterUnlockHandler::UnlockedLevels();
  GameManager::m_chapterUnlockHandler_MP.SetAnnounced();
  NotificationPanel->SetActive(true);
  TextLocalization::GetText("new_style_challenge_unlock", Info.get());
  FTUEHand->SetActive(IsFirstTime(Game::FTUEUnlockNotification));
  Events::LogUnFTUELockNotificationEndScreen(GameAction::shown, GameMode::Multiplayer, levels);
  Events::LogUnLockNotificationEndScreen(GameAction::shown, GameMode::Multiplayer, levels);
}

void UnLockNotification::PlayNow() {
  constexpr ByMode<const char*> source{"sp_levelend", "mp_levelend", "sss_levelend",
                                       "sp_levelend", "sp_levelend", "sp_levelend"};
  if (!Game::NetworkAvailable(true)) return OnRefused.Raise();
  const std::string levels = ChapterUnlockHandler::UnlockedLevels();
  const std::string_view duels = Events::ChapterEventName(GameMode::Multiplayer);
  GameMode& mode = GameDatas::instance.GameMode;
  Game::ResetAllClickedOnValue(false);
  GameManager::ResetAllDoOpenValue();
  GameManager::fromIngame = true;
  Events::LogSelectContent("unlocked", duels, source[mode], Game::MultiPlayerPos, "tap");
  mode = GameMode::Multiplayer;
  Game::clickedOnStyleEvent = true;
  LevelLoader::LoadLevel(Strings::SCENE_ONLINE_EVENTS_LISTS, Strings::SCENE_MAIN_MENU);
  Events::LogUnLockNotificationEndScreen(GameAction::tap, GameMode::Multiplayer, levels);
  if (FTUEHand->activeSelf()) Events::GetFtueFlow("tap", duels, levels);
}
