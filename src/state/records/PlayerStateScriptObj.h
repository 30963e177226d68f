#pragma once

#include "challenge/SpecialChallengeProgression.h"
#include "core/data/Money.h"
#include "events/SpecialEventProgression.h"
#include "home/InternalAppRaterConfig.h"
#include "levels/EventInfo.h"
#include "levels/MultiplayerUnlockProgress.h"
#include "levels/SSSLevelUnlockDataProgression.h"
#include "minigames/spotdiff/Progression.h"
#include "rewards/MiniGameProgression.h"
#include "rewards/SurpriceRewardProgress.h"
#include "state/records/BaseScriptableObject.h"
#include "voting/VotingProgression.h"
#include "wardrobe/TableProgression.h"

struct LastPlayedData {
  int level = 0;
  GameMode gameMode = GameMode::SinglePlayer;
  FIELDS(level, gameMode)
};

// Everything the game remembers about its player. Some fields have no use any more: they stay so that saved
// files keep their form.
struct PlayerStateScriptObj : BaseScriptableObject {
  PlayerStateScriptObj() : BaseScriptableObject("PlayerState") {}

  struct EventAchievement {
    std::string EventType, EventName;
    FIELDS(EventType, EventName)
  };

  // Money that was bought with real money.
  struct Payment : Money {
    std::string transactionId;
    FIELDS(transactionId, coins, diamonds, tickets)
  };

  // Store purchases
  std::vector<std::string> iapPurchased;
  int HairColorFeatureAlertShown = 0;

  // Currencies
  int AdFreeAlertShown = 0, WatchedVideCount_NoAds = 0, WatchedVideoForCoinsCount = 0,
      WatchedVideoForDiamondsCount = 0, WatchedVideoForTicketsCount = 0, RemoveAds = 0,
      RemoveAdsPurchased = 0, GracePlays = 1, CoinBalance = 5000, TicketBalance = 10, PendingReward = 0,
      DiamondBalance = 3, CoinsEarnedOverall = 0, DiamondEarnedOverall = 0, TicketEarnedOverall = 0,
      EarnedCoin = 0, EarnedDiamond = 0, EarnedTicket = 0, BoughtCoin = 0, BoughtDiamond = 0,
      BoughtTicket = 0, TotalCoinSpent = 0, TotalDiamondSpent = 0, TotalTicketSpent = 0,
      TotalRelayVideoCoins = 0, TotalRelayVideoDiamonds = 0, TotalRelayVideoTickets = 0;

  // What happened once
  bool IsFirstRun = true, IsFirstStyleDiary = true, IsFirstStyleEvent = true, IsFirstDatabase = true,
       IsDiamondUpdateShown = true, ProfileTutorialShown = false, FTUERecommmedationPopupShown = false,
       PlayAndEarnPopupShown = false, CanShowIngameAds = false;
  int GetGameUpdateReward = 0, RecommendationCounter = 0, RecommendationPopupLoopCount = 0, FTUEMiniGame = 0,
      FtueExoticLevelStart = 0, FtueHandTapClaimNow = 0, FtueTapToStLevel = 0, FtueTapToStyleMainMenu = 0;

  // Preferences
  bool IsSoundOn = true;
  MyGame::Languages CurrentLanguage = MyGame::Languages::English;
  std::string GameLanguage = "en";
  bool ChangedLanguage = false, CanvasShift = false, FtueCanvasPanelShift = false,
       FtueCompanionToastShown = false;

  // Miscellaneous
  int ZelqConsentShown = 0, FTUE_AD_PERMISSION = 0, FTUE_NATIVE_PERMISSION_SHOWN = 0,
      TriggeredUnlockSpecialEvent = 0, ItemUnlockPopupShown = 0, HairColorUnlockPopupShown = 0,
      MiniGamePopUpShown = 0, TriggeredUnlockVotingEvent = 0;

  // Levels and items
  std::vector<int> levelsStarted;
  ZelqPlugin::STD::Progression spotTheDifferenceProgress;
  std::vector<std::string> itemsUnlocked, itemsUnlocked_SSS, itemsUnlocked_SE, relevantFreeItemUnlocked,
      relevantFreeVideoUnlocked, relevantFreeTicketUnlocked;

  // Promotions and the reward box
  int PromotionCounter = 0, IngameImpressionCounter = 0, AppearanceCounter = 0, PromotionLoopCounter = 0;
  bool ShowUpsellPopUp = false;
  int CostCalc = 0, LockedItemCount = 242;
  bool IsRewardsUnlockablebyVideo = true, IsRewardAvailablebyVideo = false;
  int CoinsEarnedForRewards = 0, DiamondsEarnedForRewards = 0;

  // Levels played and scores
  int MultiPlayerUnlocked = 0;
  bool UnlockAllOutfits = false;
  int OfflineLevelPlayedCount = 0, OfflineTotalLevelPlayedCount = 0, OnlineTotalLevelPlayedCount = 0,
      LevelsPlayed = 0, MultiPlayerLevelsPlayed = 0, SuperStatStudioLevelsPlayed = 0,
      SuperStatStudioTotalLevelsPlayed = 0;
  bool IsSSSLevelSelectionOpened = false;
  int TotalScore = 0, MultiplayerTotalScore = 0;
  float TotalMultiplayerScore = 0;

  // Counts
  int ClosetAlertCount = 0, RatePopupCount = 0, GamePlayCount = 0, NoInternetCount = 0,
      EventsParticipated = 0, TotalMultiplayerWin = 0, SaveImageCounter = 0, SessionCount = 0,
      SingleOfferSessionCount = 0, SubmitImageCounter = 0, IAP_VIEW_COUNT = 0, VideoCount = 0, BuyCounter = 0,
      ItemUnlockCounter = 0, DoubleCoinCounter = 0, RewardVideoCounter = 0, InterstitialCounter = 0,
      RewardedInterstitialCounter = 0, RewardedInterstitialCombinedCounter = 0, UpdateAlertCount = 0;

  // Rating prompt
  int RateUsPopupCount = 0, RateUs_CountDay_1 = 0, RateUs_CountDay_2 = 0, RateUs_CountDay_3 = 0;
  bool RateUs_PopupShownDay_1 = false, RateUs_PopupShownDay_2 = false, RateUs_PopupShownDay_3 = false,
       RateUsDone = false, RateUsSequenceDone = false;
  int RateUsSessionCount = 0;

  // Achievements
  bool AchievementVoteFirstTime = false, AchievementSubmitEntryFirstTime = false,
       AchievementBuyHundredItems = false, AchievementMultiplayerWinTenTimes = false,
       AchievementSubmitHundredDesigns = false, AchievementSubmitTenDesigns = false,
       AchievementScoredAboveEight = false, AchievementLeaderBoardTopper = false,
       AchievementUnlockedAll = false;

  // As older versions took it from the games service
  std::string GooglePlayerAvatarUrl, GooglePlayerId, GooglePlayerName;

  // Styling alerts
  bool HijabAlertShownForHair = false, HijabAlertShownForJewellery = false,
       HijabAlertShownForAccessory = false, MultipleAccessoriesAlertShown = false,
       MultipleJewelleriesAlertShown = false, HairMaskAlertShown = false;
  int MultipleAccessoriesAlertCount = 0, MultipleShoesJewelAlertCount = 0, MultipleHairAlertCount = 0;

  // Tutorials and the levels last played
  std::string LastPlayedLevel;
  int ConsecutiveDay = 0, DefaultUnlockledLevelsPlayed = 0, FBOfflinePlayedLevelCount = 0,
      FBOnlinePlayedLevelCount = 0, ProfileImageCounter = 0, TotalClosetValue = 0;
  bool MoPubConsentShown = false, MopubGDPRConsentDone = false;
  int CurrentPageNum = 0, SinglePlayerUnlocked = 0, FTUEIntro = 0, FTUEHomeScreen = 0, FTUREAdPermission = 0,
      FTUEChapterNameSD = 0, FTUEChapterNameSE = 0, FTUETapLevel = 0, FTUEStartLevel = 0, FTUEEndLevel = 0,
      FTUEUnlockNotification = 0, FTUEUnlockNotificationSSS = 0, FTUECanvasShiftPopup = 0,
      FTUE_TAP_CHAPTER_SP = 0, FTUE_TAP_CHAPTER_MP = 0, FTUE_TAP_CHAPTER_SE = 0, FTUE_TAP_CHAPTER_SC = 0,
      FTUE_TAP_CHAPTER_SSS = 0, FTUEOpenStore = 0, FTUEProfile = 0, FTUESettings = 0, FTUECoinStore = 0,
      FTUEDiamondStore = 0;
  bool FeedBackDone = false, FollowInstagram = false;
  int LAST_PLAYED_OFFLINE_LEVEL = 0, LAST_PLAYED_ONLINE_LEVEL = 0, LAST_PLAYED_SUPERSTARSTUDIO_LEVEL = 0,
      LAST_PLAYED_LEVEL = 1, LAST_PLAYED_LEVEL_OFFLINE = 1, MultiplayerWinCounter = 0, CONTESTID = 0,
      Special_Pack = 1'000'000;
  float INSTALLED_VERSION = 8.1f;
  int OutfitUnlockCount = 0;
  std::string PNSRegistrationID;

  // Looks and unlocks
  std::vector<EventAchievement> PreweddingAchievemntList;
  EventInfos SinglePlayerEventInfos, MultiPlayerEventInfos, SuperStarEventInfos;
  bool IsNewMultiPlayerUnLockSystem = true;
  ::LevelUnlockDataProgression LevelUnlockDataProgression;
  bool SuperStarStudioUnlocked = false, SuperStarStudioUnlockedAll = false;
  ::SSSLevelUnlockDataProgression SSSLevelUnlockDataProgression;
  bool unlockedFtueShownLevelSelect_SSS = false;
  LastPlayedData lastPlayedData;
  Zelq::Multiplayer::ProgressionData progressionData_MP;
  Zelq::Voting::ProgressionData progressionData_Voting;
  bool VotingUnlocked = false;
  TableProgression tableProgression;
  InternalAppRaterConfig::ProgressData appRaterProgress;

  // What advertising earned
  int LtvEventIndex = -1;
  float totalRevenueLTV = 0, totalBannerRevenueLTV = 0, totalInterstitialRevenueLTV = 0,
        totalRewardedRevenueLTV = 0, totalRevenue = 0;

  // Timed features
  int64_t serverUserID = 0;
  int LastCompletedWordConnectLevel = 0;
  SpecialEventSetProgression specialEventSetProgression;
  Zelq::SpecialChallenge::SpecialChallengeSetProgression specialChallengeSetProgression;
  int OverallTotalPlayedSClevels = 0;
  SpinWheelProgression spinWheelProgression;
  ScratchCardProgression scratchCardProgression;
  int OverallTotalPlayedSElevels = 0;
  Zelq::SupriseReward::SurpriceRewardProgress surpriseRewardProgress;
  int SkipLevelCounterWC = 0;
  bool recycleToastMessageShown = false;
  int PendingDiamonds = 0;
  std::vector<Payment> payments;

  // Also the order in which they are saved.
  const FieldTable& Fields() const;
};
