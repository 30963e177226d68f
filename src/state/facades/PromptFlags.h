#pragma once

#include "state/facades/Saved.h"

// What the player has been asked, told and shown before. Numbers here are 0 or 1 unless they count.
struct PromptFlags {
 private:
  using State = PlayerStateScriptObj;

 public:
  // ---- Rating, feedback and news
  static constexpr Saved<&State::RateUsPopupCount> RateUsPopupCount;
  static constexpr Saved<&State::RateUsDone> RateUsDone;
  static constexpr Saved<&State::RateUsSessionCount> RateUsSessionCount;
  static constexpr Saved<&State::RateUs_CountDay_1> RateUs_CountDay_1;
  static constexpr Saved<&State::RateUs_CountDay_2> RateUs_CountDay_2;
  static constexpr Saved<&State::RateUs_CountDay_3> RateUs_CountDay_3;
  static constexpr Saved<&State::RateUs_PopupShownDay_1> RateUs_PopupShownDay_1;
  static constexpr Saved<&State::RateUs_PopupShownDay_2> RateUs_PopupShownDay_2;
  static constexpr Saved<&State::RateUs_PopupShownDay_3> RateUs_PopupShownDay_3;
  static constexpr Saved<&State::FeedBackDone> FeedBackDone;
  static constexpr Saved<&State::FollowInstagram> FollowInstagram;
  static constexpr Saved<&State::UpdateAlertCount> UpdateAlertCount;

  // ---- Consent
  // 1: the privacy screen was shown; 2: the answer has reached the advertising service.
  static constexpr Saved<&State::ZelqConsentShown> ZelqConsentShown;
  static constexpr Saved<&State::FTUE_AD_PERMISSION> FTUE_AD_PERMISSION;
  static constexpr Saved<&State::FTUE_NATIVE_PERMISSION_SHOWN> FTUE_NATIVE_PERMISSION_SHOWN;

  // ---- Tutorials
  static constexpr Saved<&State::FTUEIntro> FTUEIntro;
  static constexpr Saved<&State::FTUEHomeScreen> FTUEHomeScreen;
  static constexpr Saved<&State::FTUEChapterNameSD> FTUEChapterNameSD;
  static constexpr Saved<&State::FTUEChapterNameSE> FTUEChapterNameSE;
  static constexpr Saved<&State::FTUE_TAP_CHAPTER_SP> FTUE_TAP_CHAPTER_SP;
  static constexpr Saved<&State::FTUE_TAP_CHAPTER_MP> FTUE_TAP_CHAPTER_MP;
  static constexpr Saved<&State::FTUE_TAP_CHAPTER_SSS> FTUE_TAP_CHAPTER_SSS;
  static constexpr Saved<&State::FTUE_TAP_CHAPTER_SE> FTUE_TAP_CHAPTER_SE;
  static constexpr Saved<&State::FTUE_TAP_CHAPTER_SC> FTUE_TAP_CHAPTER_SC;
  static constexpr Saved<&State::FTUETapLevel> FTUETapLevel;
  static constexpr Saved<&State::FTUEStartLevel> FTUEStartLevel;
  static constexpr Saved<&State::FTUEEndLevel> FTUEEndLevel;
  static constexpr Saved<&State::FTUESettings> FTUESettings;
  static constexpr Saved<&State::FTUEOpenStore> FTUEOpenStore;
  static constexpr Saved<&State::FTUEProfile> FTUEProfile;
  static constexpr Saved<&State::FTUEUnlockNotification> FTUEUnlockNotification;
  static constexpr Saved<&State::FTUEUnlockNotificationSSS> FTUEUnlockNotificationSSS;
  static constexpr Saved<&State::FTUECanvasShiftPopup, SavesAtOnce> FTUECanvasShiftPopup;
  static constexpr Saved<&State::FTUECoinStore> FTUECoinStore;
  static constexpr Saved<&State::FTUEDiamondStore> FTUEDiamondStore;
  // One hint serves both stores.
  static constexpr Saved<&State::FTUEDiamondStore> FTUETicketStore;

  // ---- While styling
  static constexpr Saved<&State::HairColorUnlockPopupShown> HairColorUnlockPopupShown;
  static constexpr Saved<&State::HairColorFeatureAlertShown> HairColorFeatureAlertShown;
  static constexpr Saved<&State::HijabAlertShownForHair> HijabAlertShownForHair;
  static constexpr Saved<&State::HijabAlertShownForJewellery> HijabAlertShownForJewellery;
  static constexpr Saved<&State::HijabAlertShownForAccessory> HijabAlertShownForAccessory;
  static constexpr Saved<&State::MultipleAccessoriesAlertShown, SavesAtOnce> MultipleAccessoriesAlertShown;
  static constexpr Saved<&State::MultipleAccessoriesAlertCount, SavesAtOnce> MultipleAccessoriesAlertCount;
  static constexpr Saved<&State::HairMaskAlertShown, SavesAtOnce> HairMaskAlertShown;
  static constexpr Saved<&State::ClosetAlertCount> ClosetAlertCount;

  // ---- Others
  static constexpr Saved<&State::ChangedLanguage> ChangedLanguage;
  static constexpr Saved<&State::ProfileImageCounter> ProfileImageCounter;
  static constexpr Saved<&State::TriggeredUnlockSpecialEvent> TriggeredUnlockSpecialEvent;
  static constexpr Saved<&State::TriggeredUnlockVotingEvent> TriggeredUnlockVotingEvent;

  // ---- Achievements: earned, whether or not the games service knows of them yet
  static constexpr Saved<&State::AchievementSubmitEntryFirstTime> AchievementSubmitEntryFirstTime;
  static constexpr Saved<&State::AchievementVoteFirstTime> AchievementVoteFirstTime;
  static constexpr Saved<&State::AchievementSubmitTenDesigns> AchievementSubmitTenDesigns;
  static constexpr Saved<&State::AchievementSubmitHundredDesigns> AchievementSubmitHundredDesigns;
  static constexpr Saved<&State::AchievementBuyHundredItems> AchievementBuyHundredItems;
  static constexpr Saved<&State::AchievementUnlockedAll> AchievementUnlockedAll;
  static constexpr Saved<&State::AchievementMultiplayerWinTenTimes> AchievementMultiplayerWinTenTimes;
  static constexpr Saved<&State::AchievementScoredAboveEight> AchievementScoredAboveEight;
  static constexpr Saved<&State::AchievementLeaderBoardTopper> AchievementLeaderBoardTopper;
};
