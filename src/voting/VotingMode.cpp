#include "base/Saturate.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/Strings.h"
#include "levels/Mode.h"
#include "results/Payout.h"
#include "state/facades/ZelqGameConstants.h"
#include "voting/VotingEventHandler.h"

namespace {

using Game = ZelqGameConstants;
using Zelq::Voting::VotingEventData;
using Zelq::Voting::VotingEventHandler;

// Looks for the first levels of Divorevar Aravov are entered for a vote.
class VotingMode final : public Mode {
 public:
  VotingMode()
      : Mode(GameMode::Voting, MyGame::EventCategory::Voting, Strings::SCENE_VOTING_EVENTS_LISTS,
             "Profile/Voting") {}

  LevelTables& Tables() const override { return Of(GameMode::SuperstarStudio).Tables(); }
  CatalogueRow Row(int level) const override { return Of(GameMode::SuperstarStudio).Row(level); }
  int MaxLevel() const override { return VotingEventHandler::MaxLevel(); }
  EventInfos* Looks() const override { return nullptr; }
  int LevelsPlayed() const override { return Game::votingProgression().levelsPlayed; }
  int Plays() const override { return Game::VotingProgressInfo().totalLevelPlayed; }
  int& SelectedLevel() const override { return GameDatas::instance.VotingEventID; }

  void Select(int position) override {
    VotingEventHandler& handler = VotingEventHandler::Instance();
    handler.currentEventData = VotingEventData::At(position);
    handler.lastCurrencyDeductedforEvent.reset();
    handler.votingMode = VotingEventHandler::Step::VOTING_EVENTS;
    GameDatas::instance.EventCount = std::to_string(position);
    Mode::Select(position);
  }

  // The entry comes last, for it saves.
  void BookSubmit(bool /*wasCompleted*/) override {
    auto& progress = Game::VotingProgressInfo();
    const int score = StarsOf(Game::RoundOffScore());
    progress.SetScore(Position(), score);
    if (progress.levelPlayed < MaxLevel()) {
      progress.SetLevelPlayed(Position(), MaxLevel());
      progress.totalLevelPlayed = SaturatedSum(progress.totalLevelPlayed, 1);
    }
    VotingEventHandler::Instance().SubmitVotingEvents(SelectedLevel(), score,
                                                      Zelq::GameManager::Instance().AllAppliedItemsList);
  }
} mode;

}  // namespace
