#include "core/GameDatas.h"
#include "core/data/Strings.h"
#include "levels/Mode.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "levels/modes/AllLevels.h"
#include "state/facades/PlayCounters.h"
#include "state/facades/PlayerLooks.h"
#include "state/facades/RunGlobals.h"

namespace {

LevelTables tables{{"CoinMultiplier/superstarstudio_coin_multiplier",
                    "ScoreMultiplier/superstarstudio_score_multiplier",
                    "LevelOrder/superstar_studio_level_order", "EventHeader/superstarstudio_eventheader",
                    "EventsContest/SuperStarSudioContest"}};

// Divorevar Aravov: levels that open batch by batch, with a wardrobe of their own.
class SuperStarStudioMode final : public Mode {
 public:
  SuperStarStudioMode()
      : Mode(GameMode::SuperstarStudio, MyGame::EventCategory::SuperStarStudio,
             Strings::SCENE_SUPER_STAR_STUDIO_EVENTS_LISTS, "Profile/SuperStarStudio") {}

  LevelTables& Tables() const override { return tables; }
  int MaxLevel() const override { return AllLevels(tables, PlayCounters::SUPERSTAR_STUDIO_PLAYER_MAX_LEVEL); }
  EventInfos* Looks() const override { return &*PlayerLooks::SuperStarStudioEventInfoList; }
  int LevelsPlayed() const override { return PlayCounters::SuperStatStudioLevelsPlayed; }
  int& SelectedLevel() const override { return GameDatas::instance.SuperStarStudioEventID; }

  void BookSubmit(bool wasCompleted) override {
    if (!IsProgress(wasCompleted)) return;
    ++PlayCounters::SuperStatStudioLevelsPlayed;
    SuperStarStudioUnlockHandler::Instance.OnSuperStarStudioLevelComplete();
    TurnToNextLevel();
  }

  void BookResult(int stars) override {
    ++RunGlobals::SuperStarStudioLevelsPerSession;
    ++PlayCounters::SuperStarStudioTotalLevelPlayedCount;
    PlayCounters::LastPlayedLevel = "SSS - Level" + std::to_string(Position() + 1);
    PlayCounters::LAST_PLAYED_SUPERSTARSTUDIO_LEVEL = Position() + 1;
    PlayCounters::TotalScore += stars;
  }
} mode;

}  // namespace
