#include "StateTest.h"
#include "core/GameDatas.h"
#include "platform/PackedText.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqPlayerState.h"
#include "state/records/SavedFile.h"

namespace {

using Player = ZelqPlayerState;
using MyGame::CurrencyType;

using PlayerStateTest = StateTest;

TEST_F(PlayerStateTest, BalancesNeverFallBelowNothingAndTellTheHeaders) {
  Object header;
  std::vector<int> shown;
  Wallet::BalanceSet().Add(header, [&](CurrencyType currency, int value) {
    if (currency == CurrencyType::Coin) shown.push_back(value);
  });
  Player::CoinBalance = 100;
  Player::CoinBalance -= 250;
  Player::CoinBalance = 0;
  Player::DiamondBalance = 7;
  EXPECT_EQ(shown, (std::vector{100, 0, 0}));
  Player::CoinsEarnedOverall = -5;
  Player::TicketEarnedOverall = -5;
  EXPECT_EQ(Player::CoinsEarnedOverall, -5);
  EXPECT_EQ(Player::TicketEarnedOverall, 0);
  EXPECT_EQ(Player::GetCurrencyBalance(CurrencyType::Diamond), 7);
  EXPECT_EQ(Player::GetCurrencyBalance(CurrencyType::None), 0);
}

TEST_F(PlayerStateTest, MoneyAndWhatItIsForAreSettledInOneStep) {
  Player::CoinBalance = 100;
  EXPECT_FALSE(Wallet::Spend({CurrencyType::Coin, 101}, [] { Player::GracePlay = 9; }));
  EXPECT_TRUE(Wallet::Spend({CurrencyType::Coin, 30}, [] { Player::GracePlay = 2; }));
  Wallet::Earn({{CurrencyType::Coin, 5}, {CurrencyType::Ticket, 1}},
               [] { Player::RecommendationCounter = 3; });
  Wallet::AddBought({{CurrencyType::Diamond, 2'147'483'647}});
  Wallet::Grant({{CurrencyType::Coin, 1000}});
  RestartGame();
  EXPECT_EQ(Player::CoinBalance, 1075);
  EXPECT_EQ(Player::CoinsEarnedOverall, 5);
  EXPECT_EQ(Player::TicketBalance, 11);
  EXPECT_EQ(Player::DiamondBalance, 2'147'483'647);
  EXPECT_EQ(Player::EarnedCoin, 5);
  EXPECT_EQ(Player::BoughtDiamond, 2'147'483'647);
  EXPECT_EQ(Player::GracePlay, 2);
  EXPECT_EQ(Player::RecommendationCounter, 3);
}

TEST_F(PlayerStateTest, AMarkInAnotherFileIsSavedWithTheMoney) {
  Wallet::Earn({{CurrencyType::Coin, 5}}, [] {
    SavedFile::WriteText("Claims.bin", [] { return "too early"; });
    SavedFile::WriteText("Claims.bin", [] { return "claimed"; });
    Preferences::Save();
    EXPECT_FALSE(Files::Data().Has("Claims.bin"));
  });
  EXPECT_EQ(Files::Data().Read("Claims.bin"), PackText("claimed"));
}

TEST_F(PlayerStateTest, APrizeThatIsLostOnAFullDiskDoesNotCountAsTaken) {
  Set("disk.free", "5");
  Wallet::Earn({{CurrencyType::Coin, 5}}, [] { Preferences::SetInt("taken", 1); });
  Preferences::EndFrame();
  RestartGame();
  EXPECT_EQ(Player::CoinBalance, 5000);
  EXPECT_FALSE(Preferences::Has("taken"));
}

TEST_F(PlayerStateTest, FewFlagsSaveThemselves) {
  Player::FtueCanvasPanelShift = true;
  RestartGame();
  EXPECT_FALSE(Player::FtueCanvasPanelShift);
  Player::ToggleCanvasPanelShift = true;
  RestartGame();
  EXPECT_TRUE(Player::ToggleCanvasPanelShift);
}

TEST_F(PlayerStateTest, PurchasesAndStartedLevelsAreListedOnce) {
  for (int i = 0; i < 2; ++i) Player::SetIAPPurchased("coinpack"), Player::SetLevelStarted(4);
  EXPECT_EQ(Player::IAPPurchased->size(), 1u);
  EXPECT_EQ(player.levelsStarted.size(), 1u);
  EXPECT_TRUE(Player::IsIAPPurchased("coinpack") && Player::IsLevelStarted(4));
  EXPECT_FALSE(Player::IsIAPPurchased("coin") || Player::IsLevelStarted(5));
}

TEST_F(PlayerStateTest, OnlyTheNumberOneSwitchesAFlowOn) {
  GameDatas& run = GameDatas::instance;
  run.GameMode = GameMode::SinglePlayer;
  for (const auto& [toggles, on] : {std::pair{R"({"SinglePlayer": 1})", true},
                                    {"", true},
                                    {R"({"SinglePlayer": "1"})", false},
                                    {R"({"SinglePlayer": true})", false},
                                    {R"({"Multiplayer": 1})", false},
                                    {"{", false}}) {
    run.UpdateFreeRelevantValues(toggles);
    EXPECT_EQ(Player::CanShowTimerForFreeRelevant(), on) << toggles;
  }
}

}  // namespace
