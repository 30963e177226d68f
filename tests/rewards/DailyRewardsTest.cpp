#include <utility>

#include "../engine/Frames.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Resources.h"
#include "platform/Files.h"
#include "platform/Preferences.h"
#include "rewards/DailyRewardsManager.h"
#include "rewards/FreeGift.h"
#include "rewards/RewardSystem.h"
#include "rewards/SurpriseRewardConfig.h"
#include "state/StateTest.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/DiscountBonusReward.h"

namespace {

using namespace Zelq::DailyRewards;

constexpr int64_t hour = 3'600'000;

// Each set as its key and the next one's, a letter each: "ab ba".
std::string Chain(std::string_view sets, std::string_view interval = "24") {
  const std::string pay = R"([{"Rewards": [{"SelectedType": 1, "Amount": 5}]}])";
  std::string list;
  for (size_t i = 0; i < sets.size(); i += 3) {
    list += std::string(i > 0 ? "," : "") + R"({"Key": ")" + sets[i] + R"(", "NextKey": ")" + sets[i + 1] +
            R"(", "Status": 1, "Rewards": )" + pay + R"(, "BonusRewards": )" + pay + "}";
  }
  return R"({"StartSetKey": "a", "RewardIntervalTime": )" + std::string(interval) + R"(, "RewardSets": [)" +
         list + "]}";
}

std::string ClaimDays(RewardCollection& chain, int days) {
  std::string keys;
  for (int i = 0; i < days; ++i) {
    const std::string key = chain.UnlockedSet().Key;
    chain.Claim(key, 1);
    keys += key;
  }
  return keys;
}

TEST(RewardCollection, ARemoteChainKeepsThePlayersPlace) {
  RewardCollection chain;
  ASSERT_TRUE(chain.UpdateDailyRewardSOData(Chain("ab bc ca")));
  EXPECT_EQ(ClaimDays(chain, 1), "a") << "without an unlocked set it begins anew";
  ASSERT_TRUE(chain.UpdateDailyRewardSOData(Chain("ax xc")));
  EXPECT_EQ(ClaimDays(chain, 3), "xca") << "sets beyond a shorter list stay";
  ASSERT_TRUE(chain.UpdateDailyRewardSOData(Chain("ax xc cd d?")));
  EXPECT_EQ(ClaimDays(chain, 4), "xcda") << "a new set is locked, and an unknown key leads to the start";
}

TEST(RewardCollection, AChainThatCannotBeUsedIsRefusedWhole) {
  RewardCollection chain;
  ASSERT_TRUE(chain.UpdateDailyRewardSOData(Chain("ab ba")));
  const std::string before = ToJson(chain);
  for (const std::string& text :
       {std::string("{"), Chain("xy", "0"), Chain("xy", "-1"), Chain("xy", "1e30"), Chain(""), Chain("xx xx"),
        std::string(R"({"RewardIntervalTime": 1, "RewardSets": [{"Key": "x"}]})")}) {
    EXPECT_FALSE(chain.UpdateDailyRewardSOData(text)) << text;
    EXPECT_EQ(ToJson(chain), before);
  }
}

TEST(RewardCollection, EachWeekEndsWithItsGreatestGiftAndTheLastOneComesAgain) {
  RewardCollection chain;
  ASSERT_TRUE(FromJson(chain, Folder(ASSETS).Read("daily_rewards_collection.json").value()));
  int greatest = 0;
  for (int day = 1; day <= 5 * 7; ++day) {
    const RewardSet& gift = chain.UnlockedSet();
    const int place = day <= 28 ? day : day - 7;
    EXPECT_EQ(gift.Key, "rewardSet" + std::to_string(place));
    EXPECT_EQ(place + chain.DaysRepeated, day);
    const int coins = Zelq::TotalOf(gift.Rewards.front().Rewards, RewardType::Type::COIN);
    EXPECT_EQ(coins > 1500, day % 7 == 0) << "about two levels' pay on other days: " << day;
    if (day % 7 == 0) EXPECT_GE(coins, std::exchange(greatest, coins));
    chain.Claim(gift.Key, 1);
  }
}

TEST(RewardCollection, AWaitIsCutToItsOwnInterval) {
  RewardCollection chain{.RewardIntervalTime = 24};
  EXPECT_TRUE(chain.InitClaimTimeStamp(100 * hour));
  EXPECT_FALSE(chain.InitClaimTimeStamp(102 * hour));
  EXPECT_EQ(chain.UnlocksAfter, 124 * hour);
  chain.RewardIntervalTime = 6;
  EXPECT_TRUE(chain.InitClaimTimeStamp(102 * hour));
  EXPECT_EQ(chain.UnlocksAfter, 106 * hour);
}

TEST(RewardCollection, AWaitBeginsAnewOnlyWhileItLasts) {
  for (const auto& [closedAt, unlocksAfter] :
       {std::pair{101, 125}, {123, 147}, {124, 124}, {200, 124}, {90, 124}}) {
    RewardCollection chain{.RewardIntervalTime = 24};
    chain.UpdateClaimTimeStamp(100 * hour);
    chain.BeginWaitAnew(closedAt * hour);
    EXPECT_EQ(chain.UnlocksAfter, unlocksAfter * hour) << closedAt;
  }
}

using Gifts = StateTest;

TEST_F(Gifts, ADamagedChainIsSetAsideAndTheAnswerWaitsForTheNetwork) {
  Resources::AddFolder(ASSETS);
  Files::Data().Write("RewardsCollactionData.bin", "rubbish");
  auto& manager = World::Root().AddChild("daily").Add<DailyRewardsManager>();
  EXPECT_EQ(manager.GetDailyRewardConfig().RewardSets.size(), 28u);

  RemoteConfigManager::HasFetchCompleted = true;
  Clock::MoveDeviceDate(25 * hour);
  Set("device.network", "none");
  std::vector<bool> answers;
  manager.CheckRewards(manager, [&](bool hasRewards) { answers.push_back(hasRewards); });
  RunSeconds(5);
  EXPECT_TRUE(answers.empty());
  Set("device.network", "wifi");
  RunSeconds(5);
  EXPECT_EQ(answers, std::vector{true});
}

TEST_F(Gifts, WithoutTheWorldTheDevicesClockCounts) {
  Set("device.network", "none");
  auto& clock = World::Root().AddChild("clock").Add<RewardSystem>();
  RunSeconds(2);
  EXPECT_FALSE(clock.isInitialized()) << "it is still trying";
  RunSeconds(4);
  EXPECT_TRUE(clock.isInitialized());

  const std::pair<std::string, bool> stamps[] = {{"", true},
                                                 {"yesterday", true},
                                                 {Date::Now().PlusSeconds(-590).RoundTrip(), false},
                                                 {Date::Now().PlusSeconds(-601).RoundTrip(), true},
                                                 {Date::Now().PlusSeconds(9000).RoundTrip(), true}};
  for (const auto& [stamp, isWaiting] : stamps) {
    Preferences::SetText("LastRewardTime", stamp);
    EXPECT_EQ(clock.IsGiftWaiting(), isWaiting) << stamp;
  }
}

TEST_F(Gifts, DoublingBeginsTheWaitAnewButPutsOffNoGiftThatIsDue) {
  auto& clock = World::Root().AddChild("clock").Add<RewardSystem>();
  constexpr int64_t minute = 60'000;
  const FreeGift gift = FreeGift::Free(0);
  gift.Take();
  Clock::MoveDeviceDate(6 * minute);
  gift.PayMore(2);
  Clock::MoveDeviceDate(6 * minute);
  EXPECT_FALSE(clock.IsGiftWaiting());
  Clock::MoveDeviceDate(5 * minute);
  gift.PayMore(2);
  EXPECT_TRUE(clock.IsGiftWaiting());

  gift.Take();
  FreeGift::SkipTheWait();
  gift.PayMore(2);
  EXPECT_TRUE(clock.IsGiftWaiting());
}

TEST_F(Gifts, TheVipGiftPaysWhatItShows) {
  World::Root().AddChild("clock").Add<RewardSystem>();
  ZelqGameConstants::VIPRewards = {7, 8};
  player.CoinBalance = player.DiamondBalance = 0;
  FreeGift::Vip(5).Take();
  gameData.DiamondRange = 0;
  FreeGift::Vip(6).Take();
  EXPECT_EQ(player.DiamondBalance, 8);
  EXPECT_EQ(player.CoinBalance, 7);
}

TEST_F(Gifts, TheNextSurpriseStaysWithinReachWhenAnEventGoesWithItsLevels) {
  Zelq::DiscountBonusReward::Handler::defaultValuesConfig.discountInfos = {
      {.Mode = Zelq::DiscountBonusReward::All}};
  const auto isDueAfter = [&](int levels) {
    player.LevelsPlayed = levels;
    return Zelq::SupriseReward::SurpriseRewardConfig::CanShowPopup(GameMode::SinglePlayer);
  };
  player.surpriseRewardProgress = {.firstPopupShown = true, .showPopAt = 52};
  EXPECT_FALSE(isDueAfter(20) || isDueAfter(23));
  EXPECT_TRUE(isDueAfter(24));
}

TEST_F(Gifts, ASurpriseThatCannotBePaidIsRefusedWhole) {
  const auto sent = [](const std::string& bonus) {
    Zelq::SupriseReward::SurpriseRewardConfig config;
    config.UpdateRewardDataFromRemote(R"({"LevelCountForPopup": 2, "rewards": [{"Amount": 5})" + bonus);
    return config.levelCountForPopup == 2;
  };
  EXPECT_TRUE(sent(R"(, {"RewardType": 1, "CurrencyType": 2, "Amount": 1}]})"));
  for (const char* bonus : {"", "]}", R"(, {"RewardType": 1, "Amount": -1}]})",
                            R"(, {"RewardType": 1, "CurrencyType": 7, "Amount": 1}]})"})
    EXPECT_FALSE(sent(bonus)) << bonus;
}

}  // namespace
