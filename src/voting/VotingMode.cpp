#include "core/GameDatas.h"
#include "core/data/Strings.h"
#include "levels/Mode.h"
#include "state/facades/PlayCounters.h"

namespace {

// Looks for the first levels of Divorevar Aravov are entered for a vote.
class VotingMode final : public Mode {
 public:
  VotingMode()
      : Mode(GameMode::Voting, MyGame::EventCategory::Voting, Strings::SCENE_VOTING_EVENTS_LISTS,
             "Profile/Voting") {}

  LevelTables& Tables() const override { return Of(GameMode::SuperstarStudio).Tables(); }
  CatalogueRow Row(int level) const override { return Of(GameMode::SuperstarStudio).Row(level); }
  int MaxLevel() const override { return PlayCounters::VotingProgressInfo().maxLevels; }
  EventInfos* Looks() const override { return nullptr; }
  int LevelsPlayed() const override { return PlayCounters::votingProgression().levelsPlayed; }
  int Plays() const override { return PlayCounters::VotingProgressInfo().totalLevelPlayed; }
  int& SelectedLevel() const override { return GameDatas::instance.VotingEventID; }
} mode;

}  // namespace
