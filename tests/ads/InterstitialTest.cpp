/*
 * Drives the ad helper's interstitials through its static calls, in simulated time. The tests set
 * interstitialTimer by hand instead of waiting, call CheckForInterstitial, and read the outcome
 * from the helper's flags, the counter or the outbox. The helper's state is static, so within a
 * test each case has to undo its setting or close its ad before the next one begins.
 */
#include "ads/AdsTest.h"
#include "core/GameDatas.h"
#include "core/services/GoogleCMPHandler.h"
#include "platform/Ads.h"

namespace {

using enum ButtonName;
using Interstitial = AdsTest;

TEST_F(Interstitial, NothingIsAskedOfTheKitBeforeConsent) {
  // 500 lies beyond the longest wait in these tests, 120, so the timer can't be what holds the ad
  // back.
  Helper::interstitialTimer = 500;
  Helper::InitializeIronSource();
  Helper::CheckForInterstitial(next);
  Helper::ToggleBanner(true);
  RunSeconds(5);
  EXPECT_EQ(Sent("ads"), Story{});

  Set("device.network", "none");
  StartKit();
  RunSeconds(3);
  EXPECT_FALSE(Helper::isAdSDKInitilized);
  Set("device.network", "wifi");
  RunSeconds(1.5f);
  StartKit();
  EXPECT_TRUE(Game::isInterstitialLoaded);
  // One start line for two calls of StartKit: the attempt without a network sent none.
  EXPECT_EQ(Sent("\"start\"").size(), 1u);
  EXPECT_TRUE(shown.empty());
}

TEST_F(Interstitial, AScreenThatAsksForConsentEarlyGetsItsAnswer) {
  using namespace Zelq::CMP;
  Set("device.locale", "de_DE");
  ConsentResult answer = ConsentResult::Unknown;
  GoogleCMPHandler::Instance().SendRequest([&](ConsentResult result) { answer = result; });
  RunSeconds(4);
  // The consent form is a sheet like the ads, so Close answers it; the callback has its result two
  // frames later.
  Close("accept");
  RunFrames(2);
  EXPECT_EQ(answer, ConsentResult::Obtained);
}

TEST_F(Interstitial, AKitThatForgotItsStartIsStartedAgainWithoutHaste) {
  // Loading fails with the kit's own message for not being started, which brings a second start.
  // Exactly two after a second show that it isn't repeated in a tight loop.
  Set("ads.interstitial.load", std::string("fail:") + Ads::interstitialsNotStarted);
  StartKit();
  RunSeconds(1);
  EXPECT_EQ(Sent("\"start\"").size(), 2u);
  Set("ads.interstitial.load", "");
  RunSeconds(2);
  EXPECT_TRUE(Helper::IsRewardedVideoAvailable());
  EXPECT_TRUE(Game::isInterstitialLoaded);
}

TEST_F(Interstitial, EachPlaceHasItsOwnWaitAndAnotherAfterAVideo) {
  // The values all differ, so a wait taken from the wrong place can't pass by chance.
  Game::InterstitialTimerVotingEndScreen = 61, Game::VotingEndScreenPostRVIntTimer = 62;
  Game::WordConnectInterstitialTimer = 63, Game::WordConnectPostRVIntTimer = 64;
  Game::MinigameInterstitialTimer = 65, Game::MiniGamePostRVIntTimer = 66;
  Game::IngamePostRVIntTimer = 91;
  struct Case {
    ButtonName button;
    const char* miniGame;
    float normally, afterVideo;
  };
  // With the button none the mini game makes no difference, while next has a wait of its own for
  // each. A wait of 0 means that the ad is due at once.
  constexpr Case cases[] = {{none, "", 120, 91},
                            {none, "word_connect", 120, 91},
                            {next, "", 60, 90},
                            {voting_later, "spin_wheel", 61, 62},
                            {next, "word_connect", 63, 64},
                            {skip_level, "word_connect", 0, 0},
                            {next, "spin_wheel", 65, 66}};
  StartKit();
  for (const Case& each : cases) {
    for (const std::string_view last : {std::string_view(), Helper::RV_REWARDED, Helper::RV_INTERSTITIAL}) {
      SCOPED_TRACE(WordFor(each.button) + " " + each.miniGame + " " + std::string(last));
      Game::isMiniGame = *each.miniGame;
      Helper::MiniGameName = each.miniGame;
      Helper::lastVideoType = last;
      // Either kind of video counts: after a rewarded one or an interstitial the second wait
      // applies.
      const float due = last.empty() ? each.normally : each.afterVideo;
      // The limit itself is enough: for next in word_connect without a video before it, 62.9 shows
      // nothing and 63 shows the ad.
      Helper::interstitialTimer = due - 0.1f;
      Helper::CheckForInterstitial(each.button);
      ASSERT_FALSE(Helper::IsInterstitialShowing);
      Helper::interstitialTimer = due;
      Helper::CheckForInterstitial(each.button);
      ASSERT_TRUE(Helper::IsInterstitialShowing);
      Close();
      EXPECT_EQ(Helper::interstitialTimer, 0);
      // Time for the helper to recover, since the next round expects another ad.
      RunSeconds(2.2f);
    }
  }
}

TEST_F(Interstitial, ADueOneGivesWay) {
  StartKit();
  const auto comes = [] {
    Helper::interstitialTimer = 500;
    // The counter tells whether an ad was asked for, even when none gets as far as the screen.
    const int before = Game::InterstitialCounter;
    Helper::CheckForInterstitial(next);
    return Game::InterstitialCounter > before;
  };
  Game::AppRatorShown = true;
  EXPECT_FALSE(comes());
  // Each obstacle is lifted before the next is set, so that every refusal has one cause.
  Game::AppRatorShown = false;
  player.RemoveAds = 1;
  EXPECT_FALSE(comes());
  player.RemoveAds = 0;
  const Object screen;
  Helper::ShowRewardedVideo(screen, "daily_reward_video", [] {});
  EXPECT_FALSE(comes());
  Close();

  Set("ads.interstitial", "never");
  EXPECT_TRUE(comes());
  EXPECT_FALSE(comes()) << "one is on its way";
  // With "never" the requested ad doesn't arrive; after 13 seconds the helper no longer waits for
  // it and takes a new request.
  RunSeconds(13);
  EXPECT_TRUE(comes()) << "but not for ever";
}

TEST_F(Interstitial, IsNamedAfterItsPlace) {
  struct Case {
    GameMode mode;
    ButtonName button;
    const char* name;
  };
  // The mode decides as well as the button: voting_close gives int_sp_endscrn_sp in SinglePlayer
  // and int_reward_vf in Voting.
  constexpr Case cases[] = {{GameMode::NONE, none, "int_ingame_ad_badge_vf"},
                            {GameMode::SinglePlayer, voting_close, "int_sp_endscrn_sp"},
                            {GameMode::Voting, voting_close, "int_reward_vf"},
                            {GameMode::SpecialEvents, mega_mile_next, "int_spl_evnt_bonus_rwd"},
                            {GameMode::SpecialChallenge, mega_mile_next, "int_se_endscrn_ffo"}};
  for (const Case& each : cases) {
    GameDatas::instance.GameMode = each.mode;
    EXPECT_EQ(Helper::GetPlacementName(each.button), each.name);
  }
}

}  // namespace
