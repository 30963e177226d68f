#include <memory>
#include <set>

#include "ads/AdsTest.h"
#include "ads/VideoLists.h"
#include "base/Text.h"
#include "engine/sound/Audio.h"
#include "platform/Ads.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"

namespace {

constexpr const char *atReward = "daily_reward_video", *atClose = "rv_color_hair";

class VideoRequest : public AdsTest {
 protected:
  VideoRequest() { StartKit(); }
  Request<Nothing> Ask(const char* placement) {
    return Helper::ShowRewardedVideo(*owner, placement, [this, placement] { paid.emplace_back(placement); });
  }
  static void ExpectNothingIsLeft() {
    EXPECT_FALSE(Game::isWatchingVideo);
    EXPECT_FALSE(Audio::Paused());
    EXPECT_FALSE(BackKey::IsTaken(BackRank::Held));
  }

  std::unique_ptr<Object> owner = std::make_unique<Object>();
  Story paid;
};

TEST_F(VideoRequest, PaysAtTheMomentOfItsPlacement) {
  for (const char* placement : {atReward, atClose}) {
    paid.clear();
    const auto video = Ask(placement);
    EXPECT_TRUE(BackKey::IsTaken(BackRank::Held));
    EXPECT_EQ(Ask(atReward).ending(), Ending::Refused);
    RunFrames(2);
    EXPECT_TRUE(Audio::Paused());
    EXPECT_EQ(Game::isWatchingVideo, placement == atClose);
    Ads::On().videoRewarded.Raise(placement);
    EXPECT_EQ(paid.size(), placement == atClose ? 0u : 1u);
    EXPECT_FALSE(video.ended());
    Close();  // which rewards a second time
    EXPECT_EQ(paid, Story{placement});
    EXPECT_TRUE(video.done());
    ExpectNothingIsLeft();
  }
  EXPECT_EQ(Game::RewardVideoCounter, 2);
  Ask(atReward);
  Close("skip");
  EXPECT_EQ(ZelqPlayerState::WatchedVideCount_NoAds, 2) << "what is paid counts towards a game without ads";
}

TEST_F(VideoRequest, EndsOnceHoweverTheKitMisbehaves) {
  struct Case {
    const char *video, *interstitial;
    Ending ending;
  };
  constexpr Case cases[] = {{"fail", "", Ending::Failed},         {"never", "", Ending::Failed},
                            {"late:12,fail", "", Ending::Failed}, {"refuse", "", Ending::Refused},
                            {"", "fail", Ending::Failed},         {"", "never", Ending::Failed}};
  for (const Case& each : cases) {
    SCOPED_TRACE(std::string(each.video) + "/" + each.interstitial);
    Set("ads.video", each.video);
    Set("ads.video.load", *each.video ? "" : "fail");
    Set("ads.interstitial", each.interstitial);
    const auto video = Ask(atClose);
    RunSeconds(15);
    EXPECT_EQ(video.ending(), each.ending);
    EXPECT_TRUE(Helper::IsRewardedInterstitialAvailable());
    ExpectNothingIsLeft();
  }
  Set("ads.video.load", "");
  Ask(atReward);
  Close();
  EXPECT_EQ(paid, Story{atReward});
}

TEST_F(VideoRequest, AnOverdueAdPaysNobodyAfterANewerRequest) {
  Set("ads.video", "late:15");
  Ask(atClose);
  RunSeconds(11);
  Set("ads.video", "");
  const auto newer = Ask(atReward);
  Close("skip");
  RunSeconds(5);
  Close();
  EXPECT_EQ(newer.ending(), Ending::Refused);
  EXPECT_EQ(paid, Story{});
  ExpectNothingIsLeft();
}

TEST_F(VideoRequest, ALateRewardFindsItsWishThoughTheNextVideoWasAskedFor) {
  Ask(atReward);
  Close("skip");
  Ask(atClose);
  RunFrames(2);
  Ads::On().videoRewarded.Raise(atReward);
  EXPECT_EQ(paid, Story{atReward});
  Close();
  EXPECT_EQ(paid, (Story{atReward, atClose}));

  // Two of one name can't be told apart once the second has opened: it pays once, and for that one.
  Ask(atReward);
  Close("skip");
  Ask(atReward);
  Close();
  Ads::On().videoRewarded.Raise(atReward);
  EXPECT_EQ(paid, (Story{atReward, atClose, atReward}));
  ExpectNothingIsLeft();
}

TEST_F(VideoRequest, IsGoneWithItsOwnerAndLeavesNoRewardToTheNext) {
  const auto video = Ask(atClose);
  RunFrames(2);
  owner = std::make_unique<Object>();
  Close();
  EXPECT_EQ(video.ending(), Ending::Gone);
  Ask(atClose);
  Close("skip");
  EXPECT_EQ(paid, Story{});
  ExpectNothingIsLeft();
}

TEST_F(VideoRequest, TheApologyOutlastsAScreenThatClosesOverIt) {
  Set("ads.video", "fail");
  Ask(atClose);
  RunSeconds(0.1f);
  owner = std::make_unique<Object>();
  RunSeconds(2);
  const Node& toast = *World::Root().FindBelow("videoToast");
  EXPECT_TRUE(toast.active());
  RunSeconds(2);
  EXPECT_FALSE(toast.active());
}

TEST_F(VideoRequest, AnInterstitialWhoseAskerHasLeftIsStillWaitedForAndThenReplaced) {
  Set("ads.video.load", "fail");
  Set("ads.interstitial", "never");
  Ask(atClose);
  owner = std::make_unique<Object>();
  RunSeconds(1);
  Helper::interstitialTimer = 500;
  Helper::CheckForInterstitial(ButtonName::next);
  EXPECT_EQ(Game::InterstitialCounter, 0);
  RunSeconds(12);
  EXPECT_TRUE(Helper::IsRewardedInterstitialAvailable());
}

TEST_F(VideoRequest, TheSearchEndsWithItsOwnerAndWithItsScene) {
  Set("ads.video.load", "fail");
  Game::RewardedInterstitial = 0;
  const auto first = Ask(atReward);
  RunSeconds(3);
  ASSERT_TRUE(Scenes::IsLoaded("NoInternet"));
  EXPECT_FALSE(first.ended());
  owner = std::make_unique<Object>();
  RunSeconds(1);
  EXPECT_EQ(first.ending(), Ending::Gone);
  EXPECT_FALSE(Scenes::IsLoaded("NoInternet"));

  const auto second = Ask(atReward);
  RunSeconds(1);
  Scenes::Unload("NoInternet");
  RunFrames(2);
  EXPECT_EQ(second.ending(), Ending::Refused);
  ExpectNothingIsLeft();
}

TEST_F(VideoRequest, OfflineItIsReportedAsOneEvent) {
  Set("device.network", "none");
  EXPECT_EQ(Ask("rv_multiplier_vf").ending(), Ending::Failed);
  EXPECT_EQ(Ask("rv_multiplier_vf").ending(), Ending::Refused);
  RunSeconds(1);
  EXPECT_EQ(Sent("double_coins").size(), 1u);
  const auto reports = Sent("unlock_item");
  ASSERT_EQ(reports.size(), 1u);
  EXPECT_TRUE(Contains(reports[0], "model_type"));
  EXPECT_FALSE(Contains(reports[0], "\"count\""));
}

TEST_F(VideoRequest, TheListsOfPlacementsAreWhole) {
  int payingOnClose = 0, counted = 0;
  std::set<std::string> all;
  const Json lists = Json::Parse(*Resources::Text("ads/VideoLists"));
  for (const Json* group : {&lists, &lists["sources"]}) {
    for (const auto& [name, list] : group->members()) {
      for (const Json& placement : list.items()) all.insert(placement.Text());
    }
  }
  for (const std::string& placement : all) {
    payingOnClose += VideoLists::PaysOnClose(placement);
    counted += VideoLists::IsCounted(placement);
  }
  EXPECT_EQ(payingOnClose, 88);
  EXPECT_EQ(counted, 16);
  EXPECT_FALSE(VideoLists::PaysOnClose(Game::UNLOCK_OUTFIT_ID_W_COIN_COMPANION_SC));
}

}  // namespace
