#include "ads/FullScreenAds.h"

#include <utility>

#include "ads/AdBreaks.h"
#include "ads/AdPacing.h"
#include "ads/VideoLists.h"
#include "ads/ZelqAdHelper.h"
#include "analytics/AdjustEventHandler.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/AdEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "core/GameDatas.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "platform/Ads.h"
#include "platform/Device.h"
#include "rewards/FreeGift.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/popups/NoInternetAlert.h"
#include "ui/sound/SoundManager.h"

namespace {

const ComponentType<FullScreenAds> type;

using Game = ZelqGameConstants;
using Helper = ZelqAdHelper;
namespace Events = ZelqFireBaseEvents;

// Seconds that the kit has to open an ad, and before the next interstitial is asked for.
constexpr float patience = 10, reloadDelay = 2;

void ReportVideo(AdStatus status) { Events::TriggerAdsEvents(AdType::rewarded_video, status); }
void ReportInterstitial(AdStatus status) {
  Events::TriggerAdsEvents(
      Helper::IsRvInterstitial() ? AdType::rv_to_Interstitial_video : AdType::interstitial, status);
}
void ReportWatched(std::string_view kind) {
  Events::Send("ads_watched", {{"action", kind}});
  AdjustEventHandler::TrackEvent("ads_watched");
}
void CountAd() { Events::WatchCombinedAdsCount(++Game::RewardedInterstitialCombinedCounter); }

void ResetClocks() { Helper::interstitialTimer = Helper::PlayAndEarnTimer = 0; }

// The puzzle stays marked as open until its last ad is over, which is named after it.
void ForgetClosedPuzzle() {
  if (Helper::IsInterstitialShowing || !Game::isSTDOpened) return;
  if (!Scenes::IsLoaded(Strings::SCENE_MINI_GAME_STD)) Game::isMiniGame = Game::isSTDOpened = false;
}

}  // namespace

void FullScreenAds::OnCreate() {
  ListenToVideos();
  ListenToInterstitials();
}

bool FullScreenAds::IsBusy() const {
  const bool isWishOpen = wish_ && wish_->stage < Wish::Stage::Overdue;
  return isWishOpen || !waiting_.ended() || adsOnScreen_ > 0;
}

// Also one that was to stand in for the video of a screen that has left.
bool FullScreenAds::IsInterstitialUnderWay() const {
  return Helper::IsInterstitialShowing || !waitingForInterstitial_.ended();
}

// Nobody is left to be paid: the search is closed, and the player has the screen back.
void FullScreenAds::OnFrame() {
  if (!wish_ || wish_->isPaid || (wish_->owner && wish_->request.ending() != Ending::Gone)) return;
  const Wish wish = TakeWish();
  wish.request.Abandon();
  const Ref<NoInternetAlert> alert = NoInternetAlert::Instance;
  if (wish.stage == Wish::Stage::Searching && alert && alert->Shows(Strings::POPUP_NO_VIDEO))
    alert->ClosePopup();
}

// ---- From the tap to the ad

Request<Nothing> FullScreenAds::AskForVideo(const Object& owner, std::string_view currentReward,
                                            std::function<void()> pay) {
  const Request<Nothing> request;
  if (IsBusy()) {
    request.Refuse("another video was asked for");
  } else if (IsInterstitialUnderWay()) {
    Curtain().Apologise();
    request.Fail("an interstitial is on its way");
  } else {
    if (IsWishAt(Wish::Stage::Closed))
      former_ = Former{*wish_, std::exchange(GameDatas::instance.OnRewardVideoWatched, {})};
    wish_ = Wish{.owner = owner, .placement = std::string(currentReward), .request = request};
    GameDatas::instance.OnRewardVideoWatched = std::move(pay);
    ShowRewardedVideo(false);
    AdBreaks::OnVideoAsked.Raise();
  }
  return request;
}

void FullScreenAds::RetryVideo() {
  if (IsWishAt(Wish::Stage::Searching)) ShowRewardedVideo(true);
}

void FullScreenAds::GiveUpSearch() {
  if (IsWishAt(Wish::Stage::Searching)) TakeWish().request.Refuse("the search was given up");
}

void FullScreenAds::ShowRewardedVideo(bool isretry) {
  waiting_.Stop();
  Events::CurrentRewardID = wish_->placement;
  if (!isretry) Events::adsEventIngameScource.clear();
  if (!Device::IsOnline()) return OnRewardedVideo_NoInternet();
  if (NextInSequenceIsVideo() && Helper::IsRewardedVideoAvailable()) return ShowVideo();
  if (Helper::IsRewardedInterstitialAvailable()) return ShowRewardedInterstitial();
  OnRewardedVideo_NoAds();
}

bool FullScreenAds::NextInSequenceIsVideo() {
  const std::vector<std::string> sequence = Game::RVIntSeq();
  if (AdSequenceCounter_ >= sequence.size()) AdSequenceCounter_ = 0;
  return sequence.empty() || sequence[AdSequenceCounter_++] != "interstitial";
}

void FullScreenAds::ShowVideo() {
  Helper::lastVideoType = Helper::RV_REWARDED;
  ++Game::VideoCount;
  ++Game::RewardVideoCounter;
  CountAd();
  GAHelper::UserProperty("rewarded_impression", *Game::RewardVideoCounter);
  waiting_ = Start(WaitForAd());
  Ads::ShowVideo(wish_->placement);
}

void FullScreenAds::ShowRewardedInterstitial() {
  Helper::lastVideoType = Helper::RV_INTERSTITIAL;
  wish_->byInterstitial = true;
  ++Game::RewardedInterstitialCounter;
  CountAd();
  GAHelper::UserProperty("interstitial_impression", *Game::RewardedInterstitialCounter);
  waitingForInterstitial_ = Start(WaitForInterstitial());
  waiting_ = Start(WaitForAd());
  Ads::ShowInterstitial(wish_->placement);
}

void FullScreenAds::OnRewardedVideo_NoInternet() {
  const Wish wish = TakeWish();
  if (VideoLists::DoublesReward(wish.placement) || VideoLists::DoublesVotingReward(wish.placement))
    Events::DoubleCoins();
  Events::RewardsByWatchVideo(wish.placement, Events::VIDEO_OFFLINE, 0, 0, 0, 0, "", 0);
  waiting_ = Start(OpenPanel(Strings::POPUP_NO_INTERNET_PANEL));
  wish.request.Fail("there is no network");
}

void FullScreenAds::OnRewardedVideo_NoAds() {
  if (VideoLists::DoublesReward(wish_->placement)) Events::DoubleCoins();
  Events::AD_PLACEMENT = wish_->placement;
  Events::HandleSource(wish_->placement);
  wish_->stage = Wish::Stage::Searching;
  waiting_ = Start(OpenPanel(Strings::POPUP_NO_VIDEO));
}

Routine FullScreenAds::OpenPanel(std::string_view panel) {
  Curtain().Hold();
  LevelLoader::LoadLevelAdditive(Strings::SCENE_NO_INTERNET, panel);
  co_await NextFrame();
  Curtain().Release();
  if (!IsWishAt(Wish::Stage::Searching)) co_return;
  // The panel may also be swept away with its scene.
  co_await Until([] { return !Scenes::IsLoaded(Strings::SCENE_NO_INTERNET); });
  GiveUpSearch();
}

Routine FullScreenAds::WaitForAd() {
  wish_->stage = Wish::Stage::Asked;
  if (VideoLists::IsVipGift(wish_->placement)) FreeGift::isVIPButtonTapped = true;
  Game::isWatchingVideo = VideoLists::PaysOnClose(wish_->placement);
  Curtain().Hold();
  co_await RealSeconds(patience);
  CouldNotShow();
}

void FullScreenAds::CouldNotShow() {
  if (!IsWishAt(Wish::Stage::Asked)) return;
  waiting_.Stop();
  wish_->stage = Wish::Stage::Overdue;
  Game::isWatchingVideo = false;
  Curtain().Apologise();
  Request(wish_->request).Fail("the ad could not be shown");
}

AdCurtain& FullScreenAds::Curtain() {
  if (!curtain_) curtain_ = Resources::Instantiate("AdCurtain", node()).Get<AdCurtain>();
  return *curtain_;
}

// ---- From the ad to the reward

void FullScreenAds::ListenToVideos() {
  const auto isMine = [this] { return IsWishAt(Wish::Stage::Showing) && !wish_->byInterstitial; };
  Ads::Events& kit = Ads::On();
  kit.videoOpened.Add(*this, [this] {
    OnAdOpened(false);
    ReportVideo(AdStatus::AdOpened);
    ReportVideo(AdStatus::AdShowSucceeded);
  });
  kit.videoClicked.Add(*this, [] { ReportVideo(AdStatus::AdClicked); });
  kit.videoRewarded.Add(*this, [this, isMine](const std::string& placement) {
    ResetClocks();
    if (former_ && former_->wish.placement == placement) return PayFormer();
    if (isMine()) return OnRewarded();
    if (!IsWishAt(Wish::Stage::Closed)) return;
    OnRewardedVideoWatched(*wish_);
    TakeWish();
  });
  kit.videoClosed.Add(*this, [this, isMine] {
    ReportVideo(AdStatus::AdClosed);
    OnAdClosed();
    if (isMine()) RewardAdClosed();
  });
  kit.videoShowFailed.Add(*this, [this](const std::string&) {
    ReportVideo(AdStatus::AdShowFailed);
    if (wish_ && !wish_->byInterstitial) CouldNotShow();
  });
}

void FullScreenAds::OnAdOpened(bool isInterstitial) {
  ++adsOnScreen_;
  SoundManager::PauseSound(true);
  if (IsWishAt(Wish::Stage::Closed) && !isInterstitial) TakeWish();  // the next reward is this one's
  if (!wish_ || wish_->stage == Wish::Stage::Searching || wish_->byInterstitial != isInterstitial) return;
  waiting_.Stop();
  Curtain().Clear();
  wish_->stage = Wish::Stage::Showing;
  // From now on a reward of this name is this one's.
  if (former_ && former_->wish.placement == wish_->placement) former_.reset();
  Game::isWatchingVideo = VideoLists::PaysOnClose(wish_->placement);
}

void FullScreenAds::OnAdClosed() {
  ResetClocks();
  if (adsOnScreen_ > 0) --adsOnScreen_;
  if (adsOnScreen_ == 0) SoundManager::PauseSound(false);
}

void FullScreenAds::OnRewarded() {
  wish_->isVideoAdRewarded = true;
  if (!VideoLists::PaysOnClose(wish_->placement)) OnRewardedVideoWatched(*wish_);
}

void FullScreenAds::RewardAdClosed() {
  Game::isWatchingVideo = false;
  if (!wish_->isPaid) ReportWatched(wish_->byInterstitial ? Helper::RV_INTERSTITIAL : Helper::RV_REWARDED);
  if (wish_->isVideoAdRewarded) OnRewardedVideoWatched(*wish_);
  if (wish_->isPaid)
    TakeWish().request.Finish({});
  else
    OnRewardedVideoWatched_Closed();
}

void FullScreenAds::OnRewardedVideoWatched(Wish& wish) {
  Pay(wish, GameDatas::instance.OnRewardVideoWatched);
}

void FullScreenAds::PayFormer() {
  Former former = *std::exchange(former_, {});
  Pay(former.wish, former.reward);
}

void FullScreenAds::Pay(Wish& wish, std::function<void()>& reward) {
  if (wish.isPaid || !wish.owner || wish.request.ending() == Ending::Gone) return;
  wish.isPaid = true;
  GameDatas::ManageNoAdByVideo();  // first, so that it is saved with the reward
  if (const auto pay = std::exchange(reward, {})) Guarded("the reward of a video", pay);
}

// Some kits tell of the reward only after the close.
void FullScreenAds::OnRewardedVideoWatched_Closed() {
  if (!wish_->owner) return TakeWish().request.Abandon();
  wish_->stage = Wish::Stage::Closed;
  Request(wish_->request).Refuse("the video was closed early");
}

// Leaves nothing of it behind, so that whoever hears of its ending may ask anew.
FullScreenAds::Wish FullScreenAds::TakeWish() {
  waiting_.Stop();
  if (curtain_) curtain_->Release();
  Game::isWatchingVideo = false;
  GameDatas::instance.OnRewardVideoWatched = {};
  return *std::exchange(wish_, {});
}

// ---- Interstitials

void FullScreenAds::TakeBreak(ButtonName button) {
  Events::AdsStatusButtonName = button;
  if (!Game::isInterstitialLoaded) {
    Helper::RequestForInterstitial();
  } else if (!Helper::AreAdsRemoved() && !IsInterstitialUnderWay() && !IsBusy()) {
    const AdPacing::Threshold threshold = AdPacing::ForBreak(button);
    if (!threshold.label.empty()) Events::timer = threshold.label;
    if (threshold.HasPassed() && !AdPacing::IsSpared()) ShowInterstitial(button);
  }
  ForgetClosedPuzzle();
}

void FullScreenAds::ShowInterstitial(ButtonName button) {
  // An overdue wish must not take this one for its own.
  if (wish_ && wish_->byInterstitial) TakeWish();
  Helper::IsInterstitialShowing = true;
  Helper::lastVideoType = {};
  Events::adsEventIngameScource.clear();
  waitingForInterstitial_ = Start(WaitForInterstitial());
  Ads::ShowInterstitial(AdPacing::PlacementOf(button));
  GAHelper::UserProperty("interstitial_impression", ++Game::InterstitialCounter);
  CountAd();
}

// One that never comes must not keep all later ads away.
Routine FullScreenAds::WaitForInterstitial() {
  co_await RealSeconds(patience);
  PrepareNextInterstitial();
}

void FullScreenAds::ListenToInterstitials() {
  Ads::Events& kit = Ads::On();
  kit.interstitialReady.Add(*this, [] {
    ReportInterstitial(AdStatus::AdReady);
    Game::isInterstitialRequested = false;
    Game::isInterstitialLoaded = true;
  });
  kit.interstitialLoadFailed.Add(*this, [this](const std::string&) {
    ReportInterstitial(AdStatus::AdLoadFailed);
    PrepareNextInterstitial();
  });
  kit.interstitialOpened.Add(*this, [this] {
    waitingForInterstitial_.Stop();
    OnAdOpened(true);
    ReportInterstitial(AdStatus::AdOpened);
  });
  kit.interstitialShown.Add(*this, [] { ReportInterstitial(AdStatus::AdShowSucceeded); });
  kit.interstitialClicked.Add(*this, [] { ReportInterstitial(AdStatus::AdClicked); });
  kit.interstitialShowFailed.Add(*this, [this](const std::string&) { InterstitialShowFailEvent(); });
  kit.interstitialClosed.Add(*this, &FullScreenAds::InterstitialAdClosedEvent);
}

void FullScreenAds::InterstitialShowFailEvent() {
  ReportInterstitial(AdStatus::AdShowFailed);
  PrepareNextInterstitial();
  if (wish_ && wish_->byInterstitial) CouldNotShow();
  ForgetClosedPuzzle();
}

void FullScreenAds::InterstitialAdClosedEvent() {
  OnAdClosed();
  PrepareNextInterstitial();
  if (Helper::IsRvInterstitial()) {
    // A rewarded interstitial pays however soon it is closed.
    if (IsWishAt(Wish::Stage::Showing) && wish_->byInterstitial) {
      OnRewarded();
      RewardAdClosed();
    }
    Events::TriggerAdsEvents(AdType::rv_to_Interstitial_video, AdStatus::AdClicked);
  } else {
    Helper::OnInterstitialAdClosed.Raise();
    Events::TriggerAdsEvents(AdType::interstitial, AdStatus::AdClosed);
    ReportWatched("interstitial_ads");
  }
  ForgetClosedPuzzle();
}

void FullScreenAds::PrepareNextInterstitial() {
  waitingForInterstitial_.Stop();
  Game::isInterstitialRequested = Game::isInterstitialLoaded = Helper::IsInterstitialShowing = false;
  CheckForInterstitialWithDelay();
}

void FullScreenAds::CheckForInterstitialWithDelay() {
  CancelCalls(&FullScreenAds::CheckWithoutButton);
  After(reloadDelay, &FullScreenAds::CheckWithoutButton);
}
