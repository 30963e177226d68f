#pragma once

#include <string_view>

#include "state/facades/Saved.h"

// What the player has seen, chosen and bought, and which flows the game may offer. Numbers here are 0 or 1
// unless they count.
struct PlayerFlags {
 private:
  using State = PlayerStateScriptObj;

 public:
  // ---- What was shown once
  static constexpr Saved<&State::FTUERecommmedationPopupShown> FTUERecommmedationPopupShown;
  static constexpr Saved<&State::PlayAndEarnPopupShown> PlayAndEarnPopupShown;
  static constexpr Saved<&State::FTUEMiniGame> FTUEMiniGame;
  static constexpr Saved<&State::FtueHandTapClaimNow> FtueHandTapClaimNow;
  static constexpr Saved<&State::FtueTapToStyleMainMenu> FtueTapToStyleMainMenu;
  static constexpr Saved<&State::FtueTapToStLevel> FtueTapToStyleLevel;
  static constexpr Saved<&State::FtueCanvasPanelShift> FtueCanvasPanelShift;
  static constexpr Saved<&State::FtueCompanionToastShown, SavesAtOnce> FtueCompanionToastShown;
  static constexpr Saved<&State::AdFreeAlertShown> AdFreeAlertShown;
  static constexpr Saved<&State::IsDiamondUpdateShown> IsDiamondUpdateShown;
  static constexpr Saved<&State::IsFirstRun> IsFirstRun;
  static constexpr Saved<&State::IsFirstStyleDiary> IsFirstStyleDiary;
  static constexpr Saved<&State::IsFirstStyleEvent> IsFirstStyleEvent;
  static constexpr Saved<&State::IsFirstDatabase> IsFirstDatabase;

  // ---- Preferences
  static constexpr Saved<&State::IsSoundOn> IsSoundOn;
  static constexpr Saved<&State::CurrentLanguage> CurrentLanguage;
  static constexpr Saved<&State::CanvasShift, SavesAtOnce> ToggleCanvasPanelShift;

  // ---- Advertisements and rewards
  static constexpr Saved<&State::CanShowIngameAds> CanShowIngameAds;
  static constexpr Saved<&State::RemoveAds> RemoveAds;
  static constexpr Saved<&State::RemoveAdsPurchased> RemoveAdsPurchased;
  static constexpr Saved<&State::WatchedVideCount_NoAds> WatchedVideCount_NoAds;
  static constexpr Saved<&State::GracePlays> GracePlay;
  static constexpr Saved<&State::GetGameUpdateReward> CanGetGameUpdateReward;
  static constexpr Saved<&State::RecommendationCounter> RecommendationCounter;
  static constexpr Saved<&State::RecommendationPopupLoopCount> RecommendationPopupLoopCount;

  // ---- Store products and levels, each listed once
  static constexpr Saved<&State::iapPurchased, ReadOnly> IAPPurchased;
  static bool IsIAPPurchased(std::string_view productID);
  static void SetIAPPurchased(std::string_view productID);
  static bool IsLevelStarted(int level);
  static void SetLevelStarted(int level);

  // ---- What the game may offer now
  // Watched videos lower the price of an item.
  static bool CanReduceCurrencyByWatch() { return true; }
  // Items that fit the level come for a ticket, for a video, or with time.
  static bool CanShowTicketForFreeRelevant() { return true; }
  static bool CanShowVideoForFreeRelevant() { return false; }
  static bool CanShowTimerForFreeRelevant();
  static bool CanShowFreeCoinsFlow();
  static bool CanShowPlayAndEarnFlow();
  static bool CanShowSurpriseGift();
  // The special event with these levels has the new screens.
  static bool IsNewUIEventBundle(std::string_view levelsBundleName);
  // The special event being played has them.
  static bool CanshowNewUIFlow();
};
