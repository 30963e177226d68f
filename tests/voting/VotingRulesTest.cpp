#include "../tables/Tables.h"
#include "core/services/ServerTimeManager.h"
#include "levels/Mode.h"
#include "platform/Preferences.h"
#include "voting/Complexion.h"
#include "voting/EventResult.h"
#include "voting/VotingEventHandler.h"
#include "voting/VotingUnlockHandler.h"

namespace {

using MyGame::CurrencyType;
using namespace Zelq::Voting;

class Voting : public Tables {
 protected:
  ProgressionData::ProgressionInfo& progress = ZelqGameConstants::VotingProgressInfo();
};

TEST_F(Voting, TheListsOpenAtTheNextLevelAndAtLastAtTheFirst) {
  const struct {
    int reached, shown, level, reachedThen, shownThen;
  } cases[] = {{0, 0, 0, 1, 1}, {4, 4, 4, 5, 0}, {4, 4, 2, 4, 4},
               {5, 0, 0, 5, 1}, {2, 2, 5, 2, 2}, {2, 2, -1, 2, 2}};
  for (const auto& each : cases) {
    progress = {};
    progress.levelPlayed = progress.levelVoted = each.reached;
    progress.currentLevelPlaying = progress.currentLevelVoting = each.shown;
    progress.SetLevelPlayed(each.level, 5);
    EXPECT_EQ(progress.levelVoted, each.reached) << "the tracks move apart";
    progress.SetLevelVoted(each.level, 5);
    const std::pair expected(each.reachedThen, each.shownThen);
    EXPECT_EQ(std::pair(progress.levelPlayed, progress.currentLevelPlaying), expected) << each.level;
    EXPECT_EQ(std::pair(progress.levelVoted, progress.currentLevelVoting), expected) << each.level;
  }

  progress = {.levelPlayed = 5, .maxLevels = 5};
  progress.CheckMaxLevelChanged(7);
  EXPECT_EQ(progress.currentLevelPlaying, 5) << "new levels are shown";
}

TEST_F(Voting, APositionIsNotAnId) {
  Mode::Of(GameMode::Voting).Select(1);
  EXPECT_EQ(GameDatas::instance.contestId, 1);
  EXPECT_EQ(GameDatas::instance.VotingEventID, 65);
  EXPECT_EQ(GameDataManager::GetLevelOrder(GameMode::Voting, 4), 65) << "whichever is asked for";
  EXPECT_EQ(VotingEventHandler::GetNextVotingEventData(VotingEventData::At(4)).actualLevel, 0);
}

TEST_F(Voting, AResultIsNewsUntilItIsListedAndANewLooksOnceThatWasListedWaiting) {
  VotingEventHandler& handler = VotingEventHandler::Instance();
  Preferences::SetText("RESULT_NOTIFICATION_SHOWN_123", "165");
  handler.SubmitVotingEvents(65, 7, {"top_1022"});
  Pass(300);
  handler.SubmitVotingEvents(1, 9, {});
  EXPECT_FALSE(EventResult::CanShowNotification());
  Pass(301);
  EXPECT_TRUE(EventResult::CanShowNotification());
  EXPECT_EQ(EventResult::NotificationCount(), 1);
  EventResult::MarkNotificationsAsShown();
  EXPECT_FALSE(EventResult::CanShowNotification());

  handler.SubmitVotingEvents(65, 10, {"top_1018"});
  RestartGame();
  ASSERT_EQ(progress.eventsLooksSubmitted.size(), 2u);
  EXPECT_EQ(progress.GetEventsData(65)->itemsApplied, std::vector<std::string>{"top_1018"});
  progress.RemoveEventsData(1);
  EventResult::MarkNotificationsAsShown();
  Pass(601);
  EXPECT_TRUE(EventResult::CanShowNotification());
}

TEST_F(Voting, ANewLookIsPaidWhatTheFormerOneHasWon) {
  VotingEventHandler& handler = VotingEventHandler::Instance();
  const int coins = player.CoinBalance;
  for (const int score : {10, 7}) handler.SubmitVotingEvents(65, score, {});
  EXPECT_EQ(player.CoinBalance, coins) << "one that still waits is only replaced";
  Pass(601);
  handler.SubmitVotingEvents(65, 9, {});
  RestartGame();
  EXPECT_EQ(player.CoinBalance, coins + 250);
  EXPECT_EQ(progress.GetEventsData(65)->score, 9);
}

TEST_F(Voting, ALookEnteredOnAWrongDateWaitsNoLongerThanANewOne) {
  constexpr int64_t week = 7 * 86'400'000;
  VotingEventHandler::Instance();
  Clock::MoveDeviceDate(week);
  VotingEventHandler::Instance().SubmitVotingEvents(65, 7, {});
  Clock::MoveDeviceDate(-week);
  ServerTimeManager::OnWorldTime.Raise();
  RestartGame();
  EXPECT_FALSE(progress.GetEventsData(65)->IsTimerEnded());
  Pass(601);
  EXPECT_TRUE(progress.GetEventsData(65)->IsTimerEnded());
}

TEST_F(Voting, AResultHasTheSkinOfItsEntry) {
  int &skintone = ZelqGameConstants::CurrentSkintone, &innerwear = ZelqGameConstants::CurrentInnerWear;
  skintone = 3;
  innerwear = 2;
  VotingEventHandler::Instance().SubmitVotingEvents(65, 7, {"top_1022"});
  RestartGame();
  skintone = innerwear = 1;
  Complexion::Restore(0);
  EXPECT_EQ(std::pair(skintone, innerwear), std::pair(1, 1));
  Complexion::Restore(65);
  EXPECT_EQ(std::pair(skintone, innerwear), std::pair(3, 2));
}

TEST_F(Voting, ThePrizeFollowsTheBand) {
  constexpr int coins[] = {0, 100, 100, 100, 100, 100, 250, 250, 400, 400, 500, 0};
  for (int score = 0; score < std::ssize(coins); ++score) {
    EXPECT_EQ(TotalOf(PrizeFor(score, VotingEventHandler::GetDefaultValues().rewards), CurrencyType::Coin),
              coins[score])
        << score;
  }
}

}  // namespace
