#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "state/facades/Saved.h"

// The numbers and switches that tune the game. The remote configuration may change them.
struct TunedValues {
 private:
  using Tuning = GameDataScriptObj;

 public:
  // ---- Money
  static constexpr Saved<&Tuning::InGameCoin> InGameCoin;
  static constexpr Saved<&Tuning::InGameDiamond> InGameDiamond;
  static constexpr Saved<&Tuning::InGameTicket> InGameTicket;
  static constexpr Saved<&Tuning::DiamondRange> DiamondRange;
  static constexpr Saved<&Tuning::MultiplayerUnlockCost> MultiplayerUnlockCost;
  static constexpr Saved<&Tuning::MultiplayerUnlockViaLevel> MultiplayerUnlockViaLevel;
  static constexpr Saved<&Tuning::RewardCoinMultiplierList> RewardCoinMultiplierList;
  static constexpr Saved<&Tuning::RewardDiamondPerScore> RewardDiamondPerScore;
  static constexpr Saved<&Tuning::RewardDoubleSequence> RewardDoubleSequence;
  static constexpr Saved<&Tuning::BonusMultiplier> BonusMultiplier;
  static constexpr Saved<&Tuning::RewardBoxCoinList> RewardBoxCoinList;
  static constexpr Saved<&Tuning::VIPRewardBoxCoinList> VIPRewardBoxCoinList;
  // In hours.
  static constexpr Saved<&Tuning::RewardIntervalTime> RewardIntervalTime;
  static constexpr Saved<&Tuning::ShowWinRewards> ShowWinRewards;

  // ---- Levels
  static constexpr Saved<&Tuning::Default_MP_LevelsUnlocked> Default_MP_LevelsUnlocked;
  static constexpr Saved<&Tuning::DefaultLevelsUnlocked> DefaultLevelsUnlocked;
  static constexpr Saved<&Tuning::DefaultSuperStarStudioLevelsUnlocked> DefaultSuperStarStudioLevelsUnlocked;
  static constexpr Saved<&Tuning::IdleFocusTime> IdleFocusTime;
  static constexpr Saved<&Tuning::TotalCountDownTime_MP> TotalCountDownTime_MP;
  static constexpr Saved<&Tuning::FastTrackToggle> FastTrackToggle;

  // ---- Advertisements and offers
  static constexpr Saved<&Tuning::InterstitialTimer> InterstitialTimer;
  static constexpr Saved<&Tuning::IngameInterstitial> IngameInterstitial;
  static constexpr Saved<&Tuning::IngameInterstitialMP> IngameInterstitialMP;
  static constexpr Saved<&Tuning::RewardedInterstitial> RewardedInterstitial;
  static constexpr Saved<&Tuning::RemoveAdTimer> RemoveAdTimer;
  static constexpr Saved<&Tuning::ShowRemoveAdOfferMessage> ShowRemoveAdOfferMessage;
  static constexpr Saved<&Tuning::LookingForAdTime> LookingForAdTime;
  static constexpr Saved<&Tuning::EndScreenAlsoPlay> EndScreenAlsoPlay;
  static constexpr Saved<&Tuning::PromoteUpsellCoinpack> PromoteUpsellCoinpack;
  static constexpr Saved<&Tuning::SEIAPPopupTrigger> SEIAPPopupTrigger;
  static constexpr Saved<&Tuning::SCIAPPopupTrigger> SCIAPPopupTrigger;

  // ---- Items for videos
  static constexpr Saved<&Tuning::RewardedVideoCountCap> RewardedVideoCountCap;
  static constexpr Saved<&Tuning::ShowWatchVideoSD> ShowWatchVideoSD;
  static constexpr Saved<&Tuning::ShowWatchVideoMP> ShowWatchVideoMP;
  static constexpr Saved<&Tuning::ShowWatchVideoSSS> ShowWatchVideoSSS;
  static constexpr Saved<&Tuning::ShowWatchVideoSE> ShowWatchVideoSE;
  static constexpr Saved<&Tuning::ShowWatchVideoSC> ShowWatchVideoSC;
  static constexpr Saved<&Tuning::WatchVideoButtonPosition> WatchVideoButtonPos;
  static constexpr Saved<&Tuning::SufficentTrayTextWVideoType> SufficentTrayTextWVideoType;
  static constexpr Saved<&Tuning::SufficentTrayTextWOVideoType> SufficentTrayTextWOVideoType;

  // ---- The styling screen
  static constexpr Saved<&Tuning::PreviewGreyButtonActive> PreviewGreyButtonActive;
  static constexpr Saved<&Tuning::NewFeatureTutorialHairColorIndex> NewFeatureTutorialHairColorIndex;
  static constexpr Saved<&Tuning::ShowOwnedTag> ShowOwnedTag;
  static constexpr Saved<&Tuning::ShowScoreInScoreCard> ShowScoreInScoreCard;
  static constexpr Saved<&Tuning::SortHAndP> SortHAndP;
  static constexpr Saved<&Tuning::ModeToShowHotPerfect> ModeToShowHotPerfect;

  // ---- Prompts
  static constexpr Saved<&Tuning::AppFeedBackLevel> AppFeedBackLevel;
  static constexpr Saved<&Tuning::APP_RATER_LEVEL> APP_RATER_LEVEL;
  static constexpr Saved<&Tuning::LatestVersionAndroid> LatestVersion;
  static constexpr Saved<&Tuning::RemoteConfigCacheSeconds> RemoteConfigCacheSeconds;
  static constexpr Saved<&Tuning::ToastGetItemByVideo> ToastGetItemByVideo;
  static bool CanShowScoreInDecimal();

  // ---- By mode
  // The kinds of items without which a look can't be submitted, by their names.
  static std::string& MandatoryItem();
  static std::string& SuperStarMandatoryItem();
  static std::vector<std::string> GetMandatoryItems(GameMode mode);
  // For all modes but Divorevar Aravov.
  static std::vector<std::string> GetMandatoryItemList() { return GetMandatoryItems(GameMode::NONE); }
  // 1: items can be unlocked by videos.
  static int HandleOutfitUnlockByViedo(GameMode mode);
  // The tray marks the items that suit the level best.
  static bool CanShowHotPerfectInGameMode(GameMode mode);

  // ---- The main menu's order: "SP", "FR_OFFER"
  static std::vector<std::string> MainmenuPosition();
  // 0 when it isn't there.
  static int GetMainMenuIndex(std::string_view searchValue, bool useContains);
  // The members of a group, without its name: "FR_" has "OFFER" and "MINI".
  static std::vector<std::string> GetAllChildMenuName(std::string_view searchValue);

  // ---- Sequences that screens step through
  static const std::vector<int>& GetRewardDoubleSequence();
  static std::vector<std::string> AlsoPlaySeq();
  static std::vector<std::string> RVIntSeq();

  // The free skips that the player has left in word connect.
  static int SkipCounter();
  static int ToggleIngamePackOrder(MyGame::CurrencyType type);
  static void ResetAllClickedOnValue(bool value);
};
