#include <climits>

#include <gtest/gtest.h>

#include "../analytics/Sent.h"
#include "../state/StateTest.h"
#include "core/GameDatas.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Resources.h"
#include "levels/Mode.h"
#include "results/LevelResult.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;

class Payouts : public StateTest {
 protected:
  Payouts() {
    Resources::AddFolder(ASSETS);
    Game::RewardDiamondsPerScores = {5, 0, 0, 0, 0, 0, 0, 1, 1};
  }

  static LevelResult Ended(GameMode mode, float score, float opponent) {
    GameDatas& run = GameDatas::instance;
    run.GameMode = mode;
    run.contestId = 4;
    run.EventCount = "4";
    run.myCurrentScore = score;
    run.botScore = opponent;
    Mode::Played().Tables().coinMultipliers = {1, 1, 1, 1, 10};
    return LevelResult::OfLevelInHand();
  }
};

TEST_F(Payouts, FollowFromTheScore) {
  const struct {
    float score, multiplier;
    bool isDuelWon;
    Payout pays;
  } cases[] = {
      {7, 30, false, {210, 0}},
      {7.5f, 30, false, {240, 1}},  // halves go to the even number
      {6.5f, 30, false, {180, 0}},
      {5, 0.5f, false, {2, 0}},            // also those of coins
      {0, 30, true, {0, 5}},               // as many diamonds as for 1, and no bounty
      {4, 0, false, {200, 0}},             // without a multiplier it is 50
      {10, 30, false, {300, 0}},           // beyond the list of diamonds
      {8.9f, 30, true, {270, 1, 150, 0}},  // the bounty goes by the whole stars
      {10, 1e30f, true, {INT_MAX, 0, 250, 1}},
  };
  for (const auto& each : cases)
    EXPECT_EQ(Payout::For(each.score, each.multiplier, Game::RewardDiamondsPerScores, each.isDuelWon),
              each.pays)
        << each.score;
}

TEST_F(Payouts, AreBookedInTheirOwnModeAndSaved) {
  Ended(GameMode::SinglePlayer, 80, 0).Settle();
  Ended(GameMode::Multiplayer, 70, 70).Settle();
  Ended(GameMode::Multiplayer, 90, 70).Settle();
  Ended(GameMode::SuperstarStudio, 60, 0).Settle();
  RestartGame();

  EXPECT_EQ(Player::CoinBalance, 5000 + 80 + 70 + 90 + 200 + 60);
  EXPECT_EQ(Player::DiamondBalance, 3 + 1 + 1 + 1);
  EXPECT_EQ(Player::PendingReward, 0);
  EXPECT_EQ(Game::TotalScore, 14);
  EXPECT_EQ(Game::MultiplayerTotalScore, 16);
  EXPECT_EQ(Game::MultiplayerWinCounter, 1) << "a tie is no win";
  EXPECT_EQ(Game::OfflineTotalLevelPlayedCount, 1);
  EXPECT_EQ(Game::OnlineTotalLevelPlayedCount, 2);
  EXPECT_EQ(*Game::LastPlayedLevel, "SSS - Level5");
}

TEST_F(Payouts, AVideoAddsWhatIsMissingToTheMultiple) {
  LevelResult result = Ended(GameMode::Multiplayer, 90, 70);
  result.Settle();
  result.Multiply(3);
  RestartGame();
  EXPECT_EQ(Player::CoinBalance, 5000 + 3 * (90 + 200));
  EXPECT_EQ(Player::DiamondBalance, 3 + 3 * 2);
}

TEST_F(Payouts, TellOfAnOpponentOnlyWhereThereWasOne) {
  RemoteConfigManager::IsFirebaseInitialized = true;
  Ended(GameMode::Multiplayer, 60, 90).Report("duel", GameAction::shown, "auto");
  const std::string duel = Sent();
  EXPECT_NE(duel.find(R"("bot_score":9)"), std::string::npos) << duel;
  EXPECT_NE(duel.find(R"("result":"lose")"), std::string::npos) << duel;

  // The last opponent's score still stands in the run's state.
  Ended(GameMode::SinglePlayer, 60, 90).Report("level", GameAction::shown, "auto");
  const std::string level = Sent();
  EXPECT_EQ(level.find("bot_score"), std::string::npos) << level;
  EXPECT_NE(level.find(R"("result":"win")"), std::string::npos) << level;
}

}  // namespace
