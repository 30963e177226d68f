#include <gtest/gtest.h>

#include "../engine/Frames.h"
#include "../state/StateTest.h"
#include "Sent.h"
#include "analytics/AdjustEventHandler.h"
#include "analytics/DayTrackEventHandler.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/HomeEvents.h"
#include "analytics/catalogue/StartEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Resources.h"
#include "levels/Mode.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

namespace Events = ZelqFireBaseEvents;

class Reports : public StateTest {
 protected:
  Reports() {
    Resources::AddFolder(ASSETS);
    RemoteConfigManager::IsFirebaseInitialized = true;
  }
  ~Reports() override {
    // Milestones wait for their bridge, from one test to the next if need be.
    World::Root().AddChild("bridge").Add<AdjustEventHandler>();
    RunSeconds(2);
  }
};

TEST_F(Reports, WhatIsToldEarlyWaitsAndKeepsItsOrder) {
  RemoteConfigManager::IsFirebaseInitialized = false;
  GAHelper::LogFireBaseEvent("first", "a", 1, false);
  GAHelper::LogFireBaseEvent("first", "b", 0.5f, true);
  GAHelper::UserProperty("session_count", 12);
  EXPECT_EQ(Sent(), "");
  // The service is ready a moment before the reports that wait for it go out.
  RemoteConfigManager::IsFirebaseInitialized = true;
  GAHelper::LogFireBaseEvent("second", "c", "d", true);
  EXPECT_EQ(Sent(), "");
  RemoteConfigManager::OnFirebaseInitedAction.Raise();
  GAHelper::LogFireBaseEvent("third", "e", "f", true);
  EXPECT_EQ(Sent(), R"(first{"a":1,"b":0.5} session_count second{"c":"d"} third{"e":"f"})");
}

TEST_F(Reports, WhatTheServiceRefusesIsOfferedAgain) {
  Set("analytics.log", "fail");
  GAHelper::LogFireBaseEvent("lost", "a", "b", true);
  Set("analytics.log", "");
  GAHelper::LogFireBaseEvent("next", "c", "d", true);
  GAHelper::LogFireBaseEvent("last", "e", "f", true);
  EXPECT_EQ(Sent(), R"(lost{"a":"b"} next{"c":"d"} last{"e":"f"})");
}

TEST_F(Reports, TellWhereThePlayerIs) {
  GameDatas& run = GameDatas::instance;
  run.GameMode = GameMode::Multiplayer;
  Mode::Of(GameMode::Multiplayer).opened = 4;
  Events::TapMusicGameplay("home_settings", "music_on");
  EXPECT_EQ(
      Sent(),
      R"(tap_music_gameplay{"source":"home_settings","content_name":"multiplayer","level":5,"action":"music_on"})");

  Events::RecommendationSource = GameScreen::ftue_mode_upsell_popup;
  run.GameMode = GameMode::NONE;
  Events::LogSelectContent("unlocked", "singleplayer", "home", 1, "tap");
  EXPECT_TRUE(Contains(Sent(), R"("source":"ftue_mode_upsell_popup")"));

  Events::LogWelcomeScreenAction(GameAction::tap, 0, "begin", 3, 5);
  EXPECT_EQ(
      Sent(),
      R"(display_ftue_tutorial_welcome_reward{"currency_type":"diamonds_tickets","count_tickets":3,"count_diamonds":5,"button_name":"claim","action":"tap"})");

  Events::TriggerNoInternetEvents("rv_multiplier_vf", "shown");
  EXPECT_TRUE(Contains(Sent(), R"("type":"rv_multiplier_vf","source":"end_screen")"));
  EXPECT_EQ(WordFor(GameScreen::auto_) + WordFor(static_cast<GameScreen>(99)), "auto99");
}

TEST_F(Reports, SpendingTellsBoughtMoneyFromEarned) {
  GameDatas::instance.GameMode = GameMode::Voting;
  ZelqPlayerState::BoughtCoin = 80;
  ZelqPlayerState::EarnedCoin = 50;
  GAHelper::spendVirtualCurrency(100, MyGame::CurrencyType::Coin, "Bag_1");
  // The line itself: reading it as JSON would fold the two names into one.
  EXPECT_TRUE(Contains(
      Outbox::Lines().back(),
      R"("spend_virtual_currency","parameters":{"item_name":"bag_1","coin_source":"bought","chapter_name":"voting_feature","virtual_currency_name":"coin","value":100,"item_name":"bag_1"})"))
      << Outbox::Lines().back();
  GAHelper::spendVirtualCurrency(30, MyGame::CurrencyType::Coin, "Bag_1");
  EXPECT_EQ(player.BoughtCoin, 0);
  EXPECT_EQ(player.EarnedCoin, 20);
}

TEST_F(Reports, ReturningDaysAreMilestones) {
  constexpr int64_t hour = 3'600'000;
  const auto launch = [] {
    World::Root().AddChild("reports").Add<DayTrackEventHandler>();
    return Sent();
  };
  EXPECT_EQ(launch(), "");
  Clock::MoveDeviceDate(23 * hour);
  EXPECT_EQ(launch(), "");
  Clock::MoveDeviceDate(2 * hour);
  EXPECT_EQ(launch(), R"(get_user_day_1{"action":"day_1"})");
}

TEST_F(Reports, MilestonesGoOutHalfASecondApart) {
  AdjustEventHandler::TrackEvent("day_1");
  World::Root().AddChild("bridge").Add<AdjustEventHandler>();
  World::Root().AddChild("copy").Add<AdjustEventHandler>();
  AdjustEventHandler::TrackEvent("nobody knows it");
  AdjustEventHandler::TrackEvent("day_2");
  std::string linesPerHalfSecond;
  RunSeconds(0.2f);
  for (int i = 0; i < 4; ++i) {
    linesPerHalfSecond += std::to_string(Outbox::Lines().size());
    RunSeconds(0.5f);
  }
  EXPECT_EQ(linesPerHalfSecond, "1223");  // the first one is the bridge's start
}

}  // namespace
