#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "analytics/Vocabulary.h"
#include "base/Request.h"
#include "engine/Component.h"

// All that the game asks of advertising: videos that pay, interstitials that keep their distance, and the
// banner. It starts the ad kit once the player has consented; until then there simply are no ads.
class ZelqAdHelper final : public Component {
 public:
  static Ref<ZelqAdHelper> instance;
  // Once the saved records are loaded; it lives for the rest of the run.
  static ZelqAdHelper& Create();

  // For whoever has the player's answer about ads. The kit starts once, and only after the privacy popup.
  static void InitializeIronSource();
  static void SetConsentForAd();
  static inline bool isAdSDKInitilized = false;

  // ---- Videos for a reward
  // `pay` runs at most once, and only while the owner lives. The caller needs no flag: touches and the back
  // key are held until something shows, and a call while a request is open is refused.
  // Done: paid, and the ad has closed. Refused: closed early, or the search given up. Failed: offline, or the
  // ad could not be shown; the player has been told. Gone: the owner has left.
  static Request<Nothing> ShowRewardedVideo(const Object& owner, std::string_view currentReward,
                                            std::function<void()> pay);
  static bool IsRewardedVideoAvailable();
  static bool IsRewardedInterstitialAvailable();
  // From the player's wish until the video has closed, wherever it was offered.
  static bool IsVideoUnderWay();
  // For the panel that searches: it has found an ad, or the player doesn't wait any longer.
  static void RetryRewardedVideo();
  static void GiveUpRewardedVideo();

  // The kind of the last ad; empty after an interstitial.
  static constexpr std::string_view RV_INTERSTITIAL = "rv_to_Interstitial_video", RV_REWARDED = "video";
  static inline std::string_view lastVideoType;
  static bool IsRvInterstitial() { return lastVideoType == RV_INTERSTITIAL; }
  static bool IsRvRewarded() { return lastVideoType == RV_REWARDED; }

  // ---- Interstitials
  // A break: shows one if it is due, else sees to it that one is loaded.
  static void CheckForInterstitial(ButtonName buttonName);
  static void RequestForInterstitial();
  static std::string GetPlacementName(ButtonName button);
  // From the break until it has closed or failed.
  static inline bool IsInterstitialShowing = false;
  // Not of one that stood in for a video.
  static Event<> OnInterstitialAdClosed;

  // ---- The ad clocks: seconds since the last ad. They run from the moment that a screen of play sets the
  // flag
  static inline bool isIngameTimeStarted = false;
  static inline float interstitialTimer = 0, PlayAndEarnTimer = 0;
  // Whether a break may be announced.
  static bool AdTimerCompleted(bool isIngame);
  static bool CanShowPlayAndEarnPopup();

  // ---- What the mini-games tell, for the names of their placements
  static std::string MiniGameName, ActionType_STD, ActionType_WordConnect;
  struct WordConnectPlacements {
    static constexpr const char *INT_ABONDON = "int_abondon_word_connect",
                                *INT_WIN_NEXT = "int_win_next_word_connect",
                                *INT_PLAY = "int_word_connect_play",
                                *INT_SKIP_LEVEL = "int_word_connect_skiplevel",
                                *RV_MULTIPLIER = "rv_multiplier_word_connect_win",
                                *RV_HINT = "rv_hint_word_connect";
  };

  // ---- The banner, at the top of the safe area
  // Off at once; on after three seconds, if the screen then has room for it.
  static void ToggleBanner(bool isOn);
  // By the table of places in AdBanner.cpp.
  static bool CanShowBanerAd();
  // For the rest of the run.
  static void DestroyBanners();

  // The player has bought them away, or earned that; videos are still offered.
  static bool AreAdsRemoved();

 protected:
  void OnCreate() override;
  void OnFrame() override;
  void OnPause(bool paused) override;

 private:
  void InitSDK();
  void StartWhenAllowed();
  void SdkInitializationCompletedEvent();
  void InterstitialLoadFailedEvent(const std::string& error);

  bool isStartAsked_ = false;
};
