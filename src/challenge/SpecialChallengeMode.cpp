#include "base/Find.h"
#include "core/GameDatas.h"
#include "core/data/Strings.h"
#include "levels/Mode.h"
#include "state/facades/PlayCounters.h"
#include "state/facades/RunGlobals.h"

namespace {

using Zelq::SpecialChallenge::SpecialChallengeProgression;

// Those of the challenge that the player has entered.
LevelTables tables;

// Sets of levels that come from afar and are mostly played against opponents.
class SpecialChallengeMode final : public Mode {
 public:
  SpecialChallengeMode()
      : Mode(GameMode::SpecialChallenge, MyGame::EventCategory::SpecialChallenge,
             Strings::SCENE_SPECIAL_CHALLENGE_LISTS, "Profile/SpecialChallenge") {}

  LevelTables& Tables() const override { return tables; }
  int MaxLevel() const override { return RunGlobals::SPECIAL_CHALLENGE_MAX_LEVEL; }
  EventInfos* Looks() const override { return nullptr; }
  int LevelsPlayed() const override {
    return SumOf(PlayCounters::SpecialChallengeSetProgression->challengeProgressions,
                 &SpecialChallengeProgression::levelsPlayed);
  }
  int Plays() const override {
    return SumOf(PlayCounters::SpecialChallengeSetProgression->challengeProgressions,
                 &SpecialChallengeProgression::totalLevelPlayed);
  }
  int& SelectedLevel() const override { return GameDatas::instance.SpecialChallengeID; }
} mode;

}  // namespace
