#include "results/screens/FastTrackModeHandler.h"

#include "analytics/catalogue/ResultEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "analytics/catalogue/UnlockEvents.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "levels/ChapterUnlockHandler.h"
#include "results/screens/EndScreenNavigation.h"
#include "state/facades/ZelqGameConstants.h"

using Game = ZelqGameConstants;
using Zelq::GameManager;
namespace Events = ZelqFireBaseEvents;

void FastTrackModeHandler::StartUnlockedMode(EndScreenNavigation& ways, GameMode played, int next) {
  if (!Game::NetworkAvailable(true)) return;
  const bool isSinglePlayer = played == GameMode::SinglePlayer;
  if (isSinglePlayer && Game::LevelsPlayed <= 1 &&
      GameManager::m_chapterUnlockHandler_MP.CanShowUnlockPopup())
    return ways.StartNextMPLevel(0);
  if (isSinglePlayer) return ways.StartNextSPLevel(next);
  ways.StartNextMPLevel(next);
}

static void ReportDuelsUnlock() {
  auto& duels = GameManager::m_chapterUnlockHandler_MP;
  if (GameDatas::instance.GameMode != GameMode::SinglePlayer || !duels.CanTriggerUnlockItem()) return;
  Events::MultiplayerChapterUnlock(false, false, duels.ProgressData().m_videoCount, "", "levels",
                                   "chapter_locked", duels.UnlockAmountCost(), duels.UnlockData().amountType);
  duels.ProgressData().m_unlockEventTriggered = true;
  Events::LogUnlockChapterMP();
}

void FastTrackModeHandler::ReportUnlocks() {
  ReportDuelsUnlock();
  if (GameDatas::instance.GameMode == GameMode::SpecialChallenge) return;
  Events::SpecialEventUnlock(true);
  Events::LogUnlockChapterSE();
}
