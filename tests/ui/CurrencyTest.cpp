#include <gtest/gtest.h>

#include "../engine/Frames.h"
#include "../state/StateTest.h"
#include "engine/Resources.h"
#include "state/Wallet.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/currency/CurrencyCollectAnimation.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/currency/RewardTransactionAnimator.h"

namespace {

using MyGame::CurrencyType;

class Money : public StateTest {
 protected:
  Money() {
    Resources::AddFolder(ASSETS);
    ZelqPlayerState::CoinBalance = 100;
    ZelqPlayerState::DiamondBalance = 7;
    header = Resources::Instantiate("CurrencyHeader", World::Root()).Get<HeaderCoinHandler>();
    RunFrames(1);
  }
  std::string Coins() const { return header->CoinValueText()->text; }

  Ref<HeaderCoinHandler> header;
};

TEST_F(Money, CountsUpAsItArrivesThoughThePlayerHasItAlready) {
  auto& flight = *Resources::Instantiate("CurrencyFlight", World::Root()).Get<CurrencyTransactionAnim>();
  RunFrames(1);
  int arrivals = 0, ends = 0;
  Wallet::Earn({{CurrencyType::Coin, 50}});
  EXPECT_EQ(Coins(), "150");
  flight.StartAnimation(CurrencyType::Coin, 50, &World::Root(), header->CoinEffectPoint(), [&](bool ended) {
    ++(ended ? ends : arrivals);
    if (arrivals == 5 && !ended) {
      EXPECT_EQ(Coins(), "125");
    }
  });
  EXPECT_EQ(Coins(), "100") << "nothing has arrived yet";
  EXPECT_EQ(ZelqPlayerState::CoinBalance, 150);
  RunSeconds(2);
  EXPECT_EQ(Coins(), "150");
  EXPECT_EQ(arrivals, 10);
  EXPECT_EQ(ends, 1);
  EXPECT_TRUE(flight.IsFinisehd);

  Wallet::Earn({{CurrencyType::Coin, 50}});
  flight.StartAnimation(CurrencyType::Coin, 50);
  RunFrames(3);
  Wallet::Spend({CurrencyType::Coin, 20});
  EXPECT_EQ(Coins(), "130");
  flight.node().SetActive(false);
  EXPECT_EQ(Coins(), "180") << "without the flight, what the player has";

  flight.node().SetActive(true);
  RunFrames(1);
  flight.StartAnimation(CurrencyType::Coin, 50);
  EXPECT_EQ(Coins(), "180") << "nothing was credited for this one";
}

TEST_F(Money, AHeaderShowsWhatChangedWhileItWasAway) {
  header->node().SetActive(false);
  ZelqPlayerState::CoinBalance = -5;
  ZelqGameConstants::DiamondRange = 0;
  header->node().SetActive(true);
  EXPECT_EQ(Coins(), "0");
  EXPECT_FALSE(header->m_diamondPanel->active());

  header->DisableButtons(true);
  header->DisableButtons(false);
  EXPECT_TRUE(header->m_plusObjectCoin->activeSelf());
  EXPECT_FALSE(header->m_storeButtonCoin->interactable);
}

TEST_F(Money, ARewardCountsUpInLots) {
  auto& flight = *Resources::Instantiate("RewardFlight", World::Root()).Get<RewardTransactionAnimator>();
  auto& text = World::Root().AddChild("text").Add<Text>();
  RunFrames(1);
  struct Case {
    CurrencyType currency;
    int before, reward;
    bool highlighted;
    Story shown;
  };
  const Case cases[] = {
      {CurrencyType::Coin,
       100,
       25,
       false,
       {"100", "102", "104", "106", "108", "110", "112", "114", "116", "118", "120", "125"}},
      {CurrencyType::Diamond, 7, 3, false, {"7", "8", "9", "10"}},
      {CurrencyType::Coin, 200, 5, true, {"200", "205<color=red><size=24>+5</size></color>"}},
  };
  for (const Case& each : cases) {
    int credited = 0;
    for (int i = 0; i < 2; ++i) {  // the second cuts the first off
      flight.CreditRewards({.currencyType = each.currency,
                            .rewardsToCredit = each.reward,
                            .startPoint = &World::Root(),
                            .endPoint = &World::Root(),
                            .currentRewardBalanceText = text,
                            .currentRewardBalance = each.before,
                            .showHighlightedScore = each.highlighted,
                            .onRewardsCredited = [&] { ++credited; }});
    }
    Story shown = {text.text};
    for (int i = 0; i < 90; ++i) {
      RunFrames(1);
      if (text.text != shown.back()) shown.push_back(text.text);
    }
    EXPECT_EQ(shown, each.shown);
    EXPECT_EQ(credited, 1);
  }
}

TEST_F(Money, IsPaidAndMultipliedOnceForEachShowingOfTheCollectPanel) {
  using enum Zelq::RewardType::Type;
  ZelqGameConstants::RewardDoubleSequence = "3,2";
  const int tickets = ZelqPlayerState::TicketBalance;
  auto& panel =
      *Resources::Instantiate("CurrencyCollectPanel", World::Root()).Get<CurrencyCollectAnimation>();
  panel.ShowReward({{COIN, 20}, {DIAMOND, 2}, {COIN, 5}, {TICKET, 4}});
  EXPECT_EQ(ZelqPlayerState::CoinBalance, 125);
  EXPECT_EQ(Coins(), "100");
  RunSeconds(0.5f);
  panel.DoubleCurrency();
  panel.DoubleCurrency();
  EXPECT_EQ(Coins(), "125") << "the extra is still to fly";
  RunSeconds(4);
  EXPECT_EQ(Coins(), "175");
  EXPECT_EQ(header->DiamondValueText()->text, "13");
  EXPECT_EQ(ZelqPlayerState::TicketBalance, tickets);

  panel.ShowReward({{DIAMOND, 1}});
  EXPECT_EQ(panel.m_rewardContent->children().size(), 1u);
  panel.DoubleCurrency();
  panel.node().SetActive(false);
  EXPECT_EQ(Coins(), "175");
  EXPECT_EQ(header->DiamondValueText()->text, "15");
}

}  // namespace
