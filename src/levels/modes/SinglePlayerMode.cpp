#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/Strings.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/Mode.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "levels/modes/AllLevels.h"
#include "state/facades/PlayCounters.h"
#include "state/facades/PlayerLooks.h"
#include "state/facades/RunGlobals.h"

namespace {

LevelTables tables{{"CoinMultiplier/coinMultiplierDataUrl", "ScoreMultiplier/scoreMultiplierDataUrl",
                    "LevelOrder/single_player_level_order", "EventHeader/singleplayer_eventheader",
                    "EventsContest/OfflineContest"}};

// The style diary: one customer after the other.
class SinglePlayerMode final : public Mode {
 public:
  SinglePlayerMode()
      : Mode(GameMode::SinglePlayer, MyGame::EventCategory::StyleDiary, Strings::SCENE_OFFLINE_EVENTS_LISTS,
             "Profile/SinglePlayer") {}

  LevelTables& Tables() const override { return tables; }
  int MaxLevel() const override { return AllLevels(tables, PlayCounters::SINGLE_PLAYER_MAX_LEVEL); }
  EventInfos* Looks() const override { return &*PlayerLooks::SinglePlayerEventInfoList; }
  int LevelsPlayed() const override { return PlayCounters::LevelsPlayed; }
  int& SelectedLevel() const override { return GameDatas::instance.SinglePlayerEventID; }

  void BookSubmit(bool wasCompleted) override {
    if (!IsProgress(wasCompleted)) return;
    ++PlayCounters::LevelsPlayed;
    Zelq::GameManager::m_chapterUnlockHandler_MP.OnSinglePlayerLevelComplete();
    SuperStarStudioUnlockHandler::Instance.OnSPMPLevelComplete();
    TurnToNextLevel();
  }

  void BookResult(int stars) override {
    ++RunGlobals::OfflineLevelsPerSession;
    ++PlayCounters::OfflineTotalLevelPlayedCount;
    ++PlayCounters::FBOfflinePlayedLevelCount;
    PlayCounters::LastPlayedLevel = "SD - Level" + std::to_string(Position() + 1);
    PlayCounters::LAST_PLAYED_OFFLINE_LEVEL = Position() + 1;
    PlayCounters::TotalScore += stars;
  }
} mode;

}  // namespace
