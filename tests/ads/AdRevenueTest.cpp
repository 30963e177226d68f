/*
 * Raises ad impressions with chosen revenues, or calls the reporting functions directly, and
 * checks the running totals and the lines that reach the outbox.
 */
#include <cmath>

#include "ads/AdsTest.h"
#include "analytics/catalogue/VideoEvents.h"
#include "base/Text.h"
#include "platform/Ads.h"

namespace {

class AdIncome : public AdsTest {
 protected:
  static void Earn(std::optional<double> dollars) {
    Ads::On().impression.Raise({.adUnit = "Rewarded_Video", .revenue = dollars});
  }
};

TEST_F(AdIncome, WhatIsNoRevenueChangesNothing) {
  // Zero, negative, not a number and infinite; the line after it adds an impression without any
  // revenue.
  for (const double dollars : {0.0, -1.0, std::nan(""), HUGE_VAL}) Earn(dollars);
  Earn({});
  EXPECT_EQ(*Game::TotalRevenueLTV, 0);
  EXPECT_EQ(*Game::TotalRewardedRevenueLTV, 0);
  EXPECT_EQ(Sent("ad_"), Story{});
}

TEST_F(AdIncome, EachStepIsReportedOnceAlsoAfterACrash) {
  Earn(0.008);
  EXPECT_EQ(Sent("ad_ltv_"), Story{});
  Earn(0.115);
  const Story steps = Sent("ad_ltv_");
  ASSERT_EQ(steps.size(), 6u);
  EXPECT_TRUE(Contains(steps[4], "\"rewarded_revenue\":0")) << steps[4];
  // 12.3 is a hundred times 0.008 + 0.115, the sum of both impressions. The fifth report still
  // carries 0, and after the sixth the rewarded total is back at 0.
  EXPECT_TRUE(Contains(steps[5], "\"rewarded_revenue\":12.3")) << steps[5];
  EXPECT_EQ(*Game::TotalRewardedRevenueLTV, 0);

  RestartGame();
  Outbox::Clear();
  // Were the steps already passed forgotten in the restart, even this small amount would report
  // some of them again.
  Earn(0.02);
  EXPECT_EQ(Sent("ad_ltv_"), Story{});
  Earn(9);
  Earn(9);
  EXPECT_EQ(Sent("ad_ltv_").size(), 9u);
}

TEST_F(AdIncome, AFreeItemIsOfTheLevelOnlyInTheAttempt) {
  namespace Events = ZelqFireBaseEvents;
  // The source is set to home so that the two reports can be told apart: the first must say ingame
  // all the same.
  Events::MinigamePopupSource = GameScreen::home;
  Outbox::Clear();
  Events::RewardsByWatchVideo("rv_free_asset_unlock_sp", Events::VIDEO_WATCHED, 50, 0, 0, 0, "", 5);
  const Story reports = Sent("");
  ASSERT_EQ(reports.size(), 2u);
  EXPECT_TRUE(Contains(reports[0], R"("source":"ingame")"));
  EXPECT_TRUE(Contains(reports[1], R"("source":"home")"));
  EXPECT_TRUE(Contains(reports[1], R"("currency_type":"tickets","count":"1","level":)")) << reports[1];
}

TEST_F(AdIncome, EarnedTicketsAreReportedLikeOtherMoney) {
  Outbox::Clear();
  ZelqFireBaseEvents::CurrencyEarned("iap_packs", MyGame::CurrencyType::Ticket, 5);
  const Story reports = Sent("total_tickets_earned");
  ASSERT_EQ(reports.size(), 2u) << "what the service remembers of her, and the event";
  EXPECT_TRUE(Contains(reports[1], R"("iap_packs":5)")) << reports[1];
}

}  // namespace
