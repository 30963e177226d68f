#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/data/Strings.h"
#include "levels/Mode.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "levels/modes/AllLevels.h"
#include "state/facades/PlayCounters.h"
#include "state/facades/PlayerLooks.h"
#include "state/facades/RunGlobals.h"

namespace {

LevelTables tables{{"CoinMultiplier/multiplayer_coin_multiplier_url",
                    "ScoreMultiplier/multiplayer_score_multiplier", "LevelOrder/multi_player_level_order",
                    "EventHeader/multiplayer_eventheader", "EventsContest/OnlineContest"}};

// Every level is a duel with an opponent whom the game makes up.
class MultiplayerMode final : public Mode {
 public:
  MultiplayerMode()
      : Mode(GameMode::Multiplayer, MyGame::EventCategory::OnlineContest, Strings::SCENE_ONLINE_EVENTS_LISTS,
             "Profile/MultiPlayer") {}

  LevelTables& Tables() const override { return tables; }
  int MaxLevel() const override { return AllLevels(tables, PlayCounters::MULTI_PLAYER_MAX_LEVEL); }
  EventInfos* Looks() const override { return &*PlayerLooks::MultiPlayerEventInfoList; }
  int LevelsPlayed() const override { return PlayCounters::MultiPlayerLevelsPlayed; }
  int& SelectedLevel() const override { return GameDatas::instance.MultiPlayerEventID; }

  // Multiplayer's order counts the levels from 1.
  int LevelAt(int position) const override { return Mode::LevelAt(position) - 1; }

  // Multiplayer keeps a copy of the position, as a text.
  int Position() const override {
    return static_cast<int>(ParseWhole(GameDatas::instance.EventCount).value_or(0));
  }
  void Select(int position) override {
    GameDatas::instance.EventCount = std::to_string(position);
    Mode::Select(position);
  }

  void BookSubmit(bool wasCompleted) override {
    // An update may have shortened the list.
    if (LevelsPlayed() > MaxLevel()) PlayCounters::MultiPlayerLevelsPlayed = MaxLevel();
    if (!IsProgress(wasCompleted)) return;
    ++PlayCounters::MultiPlayerLevelsPlayed;
    SuperStarStudioUnlockHandler::Instance.OnSPMPLevelComplete();
  }

  void BookResult(int stars) override {
    ++RunGlobals::OnlineLevelsPerSession;
    ++PlayCounters::OnlineTotalLevelPlayedCount;
    ++PlayCounters::FBOnlinePlayedLevelCount;
    PlayCounters::LastPlayedLevel = "SE - Level" + std::to_string(Position() + 1);
    PlayCounters::LAST_PLAYED_ONLINE_LEVEL = Position() + 1;
    PlayCounters::MultiplayerTotalScore += stars;
  }
} mode;

}  // namespace
