#include "levels/screens/UnLockNotifactionSSS.h"

#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/UnlockEvents.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/ByMode.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"
#include "ui/TextLocalize.h"

namespace {

using Game = ZelqGameConstants;
using Zelq::GameManager;
namespace Events = ZelqFireBaseEvents;

const ComponentType<UnLockNotifactionSSS> type;

// So many results of single player pass before a player who didn't go is told again.
constexpr int reminderGap = 100;
constexpr int batchesWithHand = 2;

SuperStarStudioUnlockHandler& Batches() { return SuperStarStudioUnlockHandler::Instance; }

}  // namespace

bool UnLockNotifactionSSS::IsDue() {
  const GameMode played = GameDatas::instance.GameMode;
  const bool hasSlab = Batches().CurrentUnlockData().showUnlockType == ShowUnlockedType::SLAB &&
                       played != GameMode::SuperstarStudio;
  if (hasSlab && Batches().EndScreenNotification) return true;
  if (played == GameMode::SinglePlayer) ++Batches().NotificationCount;
  return hasSlab && Batches().ShowNotification(true);
}

void UnLockNotifactionSSS::Show() {
  const SSSLevelUnlockData& batch = Batches().CurrentUnlockData();
  Batches().EndScreenNotification = false;
  Batches().NotificationCount = -reminderGap;
  NotificationPanel->SetActive(true);
  const char* key = Batches().IsSuperStarStudioUnLockedAll()      ? "all_superstar_unlocked"
                    : batch.UnLockMode == UnLockMode::LevelUnLock ? "more_superstar_unlocked"
                                                                  : "unlock_sss";
  TextLocalize::manageLocalizedText(*Info, static_cast<int>(batch.UnLockLevels.size()), key, -1);

  if (batch.BatchID > batchesWithHand) Game::FTUEUnlockNotificationSSS = 1;
  FTUEHand->SetActive(Game::FTUEUnlockNotificationSSS != 1);
  const std::string levels = Batches().UnLockedLevelSet();
  if (FTUEHand->activeSelf()) Events::GetFtueFlow("shown", "superstarstudio", levels);
  Events::LogUnLockNotificationEndScreen(GameAction::shown, GameMode::SuperstarStudio, levels);
}

void UnLockNotifactionSSS::OnClickPlayNow() {
  constexpr ByMode<const char*> source{"sp_levelend", "mp_levelend", "sss_levelend",
                                       "sp_levelend", "sp_levelend", "sp_levelend"};
  GameMode& mode = GameDatas::instance.GameMode;
  if (mode == GameMode::SuperstarStudio) return;  // on the way already
  if (!Game::NetworkAvailable(true)) return OnRefused.Raise();
  Batches().HideNotification();
  GameManager::ResetAllDoOpenValue();
  Game::ResetAllClickedOnValue(false);
  GameManager::fromIngame = true;
  Events::LogSelectContent("unlocked", "superstarstudio", source[mode], Game::SuperStarStudioPos, "tap");

  mode = GameMode::SuperstarStudio;
  LevelLoader::LoadLevel(Strings::SCENE_SUPER_STAR_STUDIO_EVENTS_LISTS, Strings::SCENE_MAIN_MENU);
  if (Batches().IsSuperStarStudioUnLockedAll())
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_SUPERSTARSTUDIO_LevelUnLOCK);
  else if (Batches().GetCurrentUnLockedMode() == UnLockMode::ChapterUnLock)
    LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, Strings::POPUP_SUPERSTARSTUDIO_UnLOCK);
  const std::string levels = Batches().UnLockedLevelSet();
  Events::LogUnLockNotificationEndScreen(GameAction::tap, GameMode::SuperstarStudio, levels);
  if (FTUEHand->activeSelf()) Events::GetFtueFlow("tap", "superstarstudio", levels);
}
