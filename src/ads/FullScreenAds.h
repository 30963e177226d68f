#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>

#include "ads/AdCurtain.h"
#include "analytics/Vocabulary.h"
#include "base/Request.h"
#include "engine/Component.h"

// The ad helper's videos and interstitials. They share the screen, the clocks and the sound, and an
// interstitial may stand in for a video, so one place sees to it that only one is on its way.
class FullScreenAds final : public Component {
 public:
  Request<Nothing> AskForVideo(const Object& owner, std::string_view currentReward,
                               std::function<void()> pay);
  void RetryVideo();
  void GiveUpSearch();

  void TakeBreak(ButtonName button);

  // A video was asked for, or an ad is on the screen.
  bool IsBusy() const;

 protected:
  void OnCreate() override;
  void OnFrame() override;

 private:
  // The player's wish for a reward. One whose ad is overdue, or has closed without a word of its reward, has
  // ended, but is kept until the next ad: should what is missing still come, it pays.
  struct Wish {
    enum class Stage { Searching, Asked, Showing, Overdue, Closed };

    Ref<const Object> owner;
    std::string placement;
    Request<Nothing> request;
    Stage stage = Stage::Asked;
    bool byInterstitial = false, isVideoAdRewarded = false, isPaid = false;
  };
  // One that has closed without a word of its reward before the next was asked for.
  struct Former {
    Wish wish;
    std::function<void()> reward;
  };
  bool IsWishAt(Wish::Stage stage) const { return wish_ && wish_->stage == stage; }
  bool IsInterstitialUnderWay() const;

  // ---- From the tap to the ad
  void ShowRewardedVideo(bool isretry);
  bool NextInSequenceIsVideo();
  void ShowVideo();
  void ShowRewardedInterstitial();
  void OnRewardedVideo_NoInternet();
  void OnRewardedVideo_NoAds();
  Routine OpenPanel(std::string_view panel);
  Routine WaitForAd();
  void CouldNotShow();
  AdCurtain& Curtain();

  // ---- From the ad to the reward
  void OnAdOpened(bool isInterstitial);
  void OnAdClosed();
  void OnRewarded();
  void RewardAdClosed();
  void OnRewardedVideoWatched(Wish& wish);
  void PayFormer();
  static void Pay(Wish& wish, std::function<void()>& reward);
  void OnRewardedVideoWatched_Closed();
  Wish TakeWish();

  // ---- Interstitials
  void ListenToVideos();
  void ListenToInterstitials();
  void ShowInterstitial(ButtonName button);
  Routine WaitForInterstitial();
  void InterstitialShowFailEvent();
  void InterstitialAdClosedEvent();
  void PrepareNextInterstitial();
  void CheckForInterstitialWithDelay();
  void CheckWithoutButton() { TakeBreak(ButtonName::none); }

  std::optional<Wish> wish_;
  std::optional<Former> former_;
  Running waiting_, waitingForInterstitial_;
  Ref<AdCurtain> curtain_;
  size_t AdSequenceCounter_ = 0;
  int adsOnScreen_ = 0;  // an overdue one may open over another
};
