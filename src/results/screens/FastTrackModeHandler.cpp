#include "results/screens/FastTrackModeHandler.h"

#include <cstdint>

#include "analytics/catalogue/ResultEvents.h"
#include "analytics/catalogue/SetEvents.h"
#include "analytics/catalogue/UnlockEvents.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "events/SetHandler.h"
#include "levels/ChapterUnlockHandler.h"
#include "results/screens/EndScreenNavigation.h"
#include "state/facades/ZelqGameConstants.h"

using Game = ZelqGameConstants;
using Zelq::GameManager;
namespace Events = ZelqFireBaseEvents;

// Once. Between two events that Next leads nowhere, and the following one goes on as ever.
static bool LeadToEvents(bool isSinglePlayer) {
  const SetHandler& events = *SetHandler::Of(GameMode::SpecialEvents);
  SetProgression& progress = events.Progression();
  if (progress.TotalLevelsPlayed() > 0) progress.unlockPopUpShown = true;
  if (progress.unlockPopUpShown || !events.Progress(0)) return false;
  progress.unlockPopUpShown = true;
  if (!events.Progress(events.FirstThatRuns())->isCurrentEventRunning()) return true;
  Events::DisplayFTUESpecialEventSelectScreen(isSinglePlayer ? "se_unlock_by_sp_levels_played"
                                                             : "se_unlock_by_mp_levels_played");
  GameDatas::instance.GameMode = GameMode::SpecialEvents;
  Events::DisplaySpecialEventsSource = "se_unlock_by_mp_levels_played";
  LevelLoader::LoadLevel(Strings::SCENE_SPECIAL_EVENTS, Strings::SCENE_MAIN_MENU);
  return true;
}

void FastTrackModeHandler::StartUnlockedMode(EndScreenNavigation& ways, GameMode played, int next) {
  if (!Game::NetworkAvailable(true)) return;
  const bool isSinglePlayer = played == GameMode::SinglePlayer;
  if (isSinglePlayer && Game::LevelsPlayed <= 1 &&
      GameManager::m_chapterUnlockHandler_MP.CanShowUnlockPopup())
    return ways.StartNextMPLevel(0);
  if (LeadToEvents(isSinglePlayer)) return;
  if (isSinglePlayer) return ways.StartNextSPLevel(next);
  ways.StartNextMPLevel(next);
}

void FastTrackModeHandler::ReportDuelsUnlock() {
  auto& duels = GameManager::m_chapterUnlockHandler_MP;
  if (GameDatas::instance.GameMode != GameMode::SinglePlayer || !duels.CanTriggerUnlockItem()) return;
  Events::MultiplayerChapterUnlock(false, false, duels.ProgressData().m_videoCount, "", "levels",
                                   "chapter_locked", duels.UnlockAmountCost(), duels.UnlockData().amountType);
  duels.ProgressData().m_unlockEventTriggered = true;
  Events::LogUnlockChapterMP();
}

void FastTrackModeHandler::ReportEventsUnlock() {
  Events::SpecialEventUnlock(true);
  Events::LogUnlockChapterSE();
}
