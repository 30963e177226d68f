#pragma once

#include <string>
#include <vector>

#include "base/Date.h"
#include "core/data/GameTypes.h"
#include "store/RewardStruct.h"

// What the screens share during one run of the app. Nothing of it is saved.
struct RunGlobals {
  // ---- Tuned by the remote configuration
  // Seconds since the last advertisement before the next one may come, by place; PostRV: when the last one
  // was a video for a reward.
  static inline int WordConnectInterstitialTimer = 60;
  static inline int WordConnectPostRVIntTimer = 60;
  static inline int WordConnectSkipLevelIntTimer = 0;
  static inline int InterstitialTimerEndScreen = 60;
  static inline int EndScreenPostRVIntTimer = 90;
  static inline int InterstitialTimerVotingEndScreen = 60;
  static inline int VotingEndScreenPostRVIntTimer = 60;
  static inline int MinigameInterstitialTimer = 60;
  static inline int MiniGamePostRVIntTimer = 60;
  static inline int IngamePostRVIntTimer = 90;

  static inline int PlayAndEarnPopupTimer = 100;
  static inline int RelevantFreeItemUnlockTime = 60;
  static inline int TicketToUnlockFreeRelevant = 2;
  static inline int ShuffleHotPerfect = 0;
  static inline int ToggleIngameGetButton = 1;
  static inline int DefaultFreeSkipCounter = 1;
  static inline int DefaultFreeHintCounnter = 1;
  static std::string DefaultRewards;
  static std::string SpinWheelRewardData;
  static std::vector<int> Rewards;
  static std::vector<int> VIPRewards;
  static std::vector<float> RewardCoinMultiplier;
  static std::vector<int> RewardDiamondsPerScores;
  static std::vector<int> SEIAPPopupTriggerData;
  static std::vector<int> SCIAPPopupTriggerData;
  // JSON texts, whatever their names say.
  static std::string CoinMultiplierDataURL, ScoreMultiplierDataURL, MultiplayerScoreMultiplierDataURL;
  static std::string m_MainMenuSeqList;
  static std::string IngameDiamondPackOrderVariation;

  // ---- Settings
  // What one video for a reward is worth.
  static inline int OneVideoEquivalentCoin = 1000;
  static inline int OneVideoEquivalentDiamond = 1;
  static inline int ShowFreeTag = 1;
  static inline int CurrentFTUEFlow = 1;
  static inline bool ScoreVisibility = true;
  static inline bool ScoreCardVisibility = true;
  static inline bool CanvasShiftButton = true;
  static inline bool ToggleNewBUDLayout = false;
  static inline bool CanShowWhatsNewPopup = true;
  static inline int ToggleIngameGetButtonForTicket = 1;
  static inline int ToggleIngameCoinpackOrder = 0, ToggleIngameDiamondpackOrder = 1;
  static std::string IngameCoinPackOrder, IngameCoinPackOrderVariation, IngameDiamondPackOrder;
  static std::string m_alsoPlaySeqList, m_RVIntSeqList;
  static inline int UnlockHairColorOption = 2;
  static inline int InsufficientTextOption = 0;
  static inline int NoAdsVideoCount = 400;
  static inline int StoreWatchVideoRewardCoin = 1000, StoreWatchVideoRewardDiamond = 1,
                    StoreWatchVideoRewardTicket = 1;
  static inline int ShowWatchVideoInStore = 1;
  static std::string showOfferCreativeTemplate;
  static std::string PauseScreenIAP_Offline;
  static std::string StoreOrderData;
  static inline int store_buyallPosition = 0, store_valuepackPosition = 1, store_supersalePosition = 2,
                    store_hotdealPosition = 3, store_stealPosition = 4, store_bargainPosition = 5,
                    store_budgetPosition = 6, store_noadsPosition = 7, store_moreOfferPosition = 8,
                    store_watchVideoPosition = 7;
  static inline int SinglePlayerPos = 1, MultiPlayerPos = 2, SuperStarStudioPos = 3, VotingPose = 4;
  static inline bool CanShowRewardStreak = true;
  static inline int ATTSessionCount = 4;
  static inline int DefaultCompanionID = 4;
  static inline int SPECIAL_EVENT_MAX_LEVEL = 10, SPECIAL_CHALLENGE_MAX_LEVEL = 10;
  static inline int SinglePlayerLevelPool = 5;
  static std::string Spin_wheel_reward_filePath;
  // The games service's names for the achievements.
  static std::string ZRQ_VOTE_FIRST_TIME, ZRQ_SUBMIT_ENTRY, ZRQ_SEE_WINNER, ZRQ_VOTE_10_DESIGNS,
      ZRQ_SUBMIT_10_DESIGNS, ZRQ_SUBMIT_100_DESIGNS, ZRQ_VOTE_100_DESIGNS, ZRQ_LEADERBOARD_TOPPER,
      ZRQ_SCORE_ABOVE_8, ZRQ_UNLOCK_ALL_GARMENT;

  // ---- What the screens tell each other
  static std::string FirebaseUserID;
  static inline int OfflineLevelsPerSession = 0, OnlineLevelsPerSession = 0,
                    SuperStarStudioLevelsPerSession = 0, SpecialEventsLevelsPerSession = 0,
                    SpecialChallengeLevelsPerSession = 0;
  static inline int LevelsPlayedPerSession = 0;
  static Date levelStartTime;
  static inline int InGameVideoFrom = 0;
  static inline bool IsCompanionMode = false, isWatchingVideo = false, isGamePaused = false;
  // Hints of the first level, by mode.
  static inline bool canShowFtueStartLevel1_sp = false, canShowFtueStartLevel1_mp = false,
                     canShowFtueStartLevel1_sss = false, canShowFtueStartLevel1_se = false,
                     canShowFtueStartLevel1_sc = false;
  static inline bool canShowFtueEndLevel1_sp = false, canShowFtueEndLevel1_mp = false,
                     canShowFtueEndLevel1_sss = false, canShowFtueEndLevel1_se = false,
                     canShowFtueEndLevel1_sc = false;
  static inline bool isFirstLevelFtue = false, ShowTimerLoseText = false, showTimeUpLoseScreen = false;
  static inline bool FTUESpecialEvent = false, FTUESpecialEvent_New = false, FTUESpecialChallenge = false;
  static inline int MilestoneRewardCount = 0;
  static inline bool IsLevelReplayed = true;
  static inline bool HomeButtonClicked = false;
  static inline int MiniGamePopUpShown = 0;
  static inline bool accessedMiniGameFromStore = false, isMiniGame = false, isSTDOpened = false,
                     OpenMiniGame = false;
  static inline MyGame::CurrentMiniGame currentMiniGame = MyGame::CurrentMiniGame::None;
  static inline bool AppRatorShown = false, InstaPopupShown = false, RateUsSequenceDone = false,
                     SignInPopupShown = false, UpdateAlertShown = false, isNewVersion = false,
                     AppHasBeenMinimized = false;
  static inline int InstaPopupCounter = 0;
  // Where the player came from, for the statistics.
  static std::string FeedbackSource, SettingSource, Firebase_Event_IAP_Source,
      Firebase_Event_No_Internet_Source, Firebase_Event_No_Internet_ButtonSource,
      Firebase_Event_OpenEventSource, LEVELSTARTSOURCE, outfitID, FirebaseItemName;
  static std::string storeAccessed;
  // What the purchase under way gives.
  static std::vector<RewardStruct> IapRewardToBeAdded;
  static inline bool RewardClamed = false;
  static inline int RewardDoubleSequenceCount = 0;
  static inline bool DontTriggerEvent = false, openProfile = false, isFloating = false, IsAutoOffer = false,
                     isLoading = false, tutorialVisible = false, isInterstitialRequested = false,
                     isInterstitialLoaded = false, askStoragePermission = false,
                     ShowingDailyRewardsFromFreeGift = false;
  // The mode that the main menu opens next.
  static inline bool clickedOnStyleEvent = false, clickedOnStyleDiary = false, clickedOnSpecialEvent = false,
                     clickedOnSuperStarStudio = false, clickedOnSpecialChallenge = false,
                     clickedOnVoting = false;
  static inline bool CanShowBackButton = true;
  static std::string CurrentModelName;
  static std::string CurrentCompanionName, CurrentCompanionModelSpriteID;
  static inline int CurrentSkintone = 4, CurrentInnerWear = 4;
};
