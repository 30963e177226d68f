#pragma once

#include "state/records/BaseScriptableObject.h"

// The numbers that tune the game, as the remote configuration left them. Some fields have no use any more:
// they stay so that saved files keep their form.
struct GameDataScriptObj : BaseScriptableObject {
  GameDataScriptObj() : BaseScriptableObject("GameData") {}

  int InGameCoin = 5000, InGameDiamond = 3, InGameTicket = 10, DiamondRange = 1, PreviewGreyButtonActive = 1,
      MultiplayerUnlockCost = 10000, MultiplayerUnlockViaLevel = 40;
  std::string RelayVideoCoinsCSV = "800,1200,1500", RelayVideoDiamondsCSV, RelayVideoAdCountCSV = "1,2,3";
  bool ShowRemoveAdOfferMessage = false;
  int GameplayRecordingEndLevel = 3, NewFeatureTutorialHairColorIndex = 2, AdditionalMultiplayerSeconds = 60;
  float RewardIntervalTime = 0.1667f;
  int RemoteConfigCacheSeconds = 180, Default_MP_LevelsUnlocked = 1, InterstitialTimer = 120,
      RemoveAdTimer = 8, AppFeedBackLevel = 7, DefaultLevelsUnlocked = 1,
      DefaultSuperStarStudioLevelsUnlocked = 1, IngameInterstitial = 1, IngameInterstitialMP = 1;
  std::string RewardCoinMultiplierList = "1.0,1.0,1.0", RewardDiamondPerScore = "0,0,0,0,0,0,0,1,1,1",
              RewardDoubleSequence = "2,2,2,2,2,2,2", SEIAPPopupTrigger = "2,20,40",
              SCIAPPopupTrigger = "2,20,40";
  int BonusMultiplier = 0, PromoteUpsellCoinpack = 1;
  std::string RewardBoxCoinList = "100,150,200,250,300", MandatoryItems = "swim,dress,top,bottom,shoes",
              MandatoryItemsForMakeup = "eyes,lips", SuperStarMandatoryItem = "dress,top,bottom,shoes";
  int WatchVideoButtonPosition = 1, LowEndDeviceEventCount = 25;
  float LatestVersioniOS = 5.9f, LatestVersionAndroid = 5.9f;
  int IdleFocusTime = 60;
  std::string EndScreenAlsoPlay;
  float DOWNLOAD_TIMEOUT = 30, LookingForAdTime = 30;
  int APP_RATER_LEVEL = 3, ShowWatchVideoSD = 1, ShowWatchVideoMP = 1, ShowWatchVideoSSS = 1,
      ShowWatchVideoSE = 1, ShowWatchVideoSC = 1;
  float LockItemCoinDataVersion = 1, CoinMultiplierDataVersion = 1, MultiplayerScoreMappingDataVersion = 1,
        SinglePlayerLevelOrderDataVersion = 1, MultiplayerCoinMultiplierDataVersion = 1,
        ScoreMultiplierDataVersion = 1, MultiplayerScoreMultiplierDataVersion = 1,
        OutfitCategoryDataVersion = 1, SpecialEventDataVersion = 1, MultiplayerOutfitCategoryDataVersion = 1,
        StorePositionDataVersion = 1;
  bool ToastGetItemByVideo = false;
  std::string VIPRewardBoxCoinList = "1,1,1,1,1";
  int RewardedVideoCountCap = 8, ShowScoreInScoreCard = 0, ShowOwnedTag = 1, TotalCountDownTime_MP = 3,
      CanShowScoreInDecimal = 0, SufficentTrayTextWVideoType = 0, SufficentTrayTextWOVideoType = 1,
      RewardedInterstitial = 1, SortHAndP = 1, FastTrackToggle = 0;
  std::string ModeToShowHotPerfect = "SP,MP,SS,SE,VT,SC";
  int ShowWinRewards = 1, CoinPack_1 = 5000, CoinPack_2 = 20000, CoinPack_3 = 50000, CoinPack_4 = 125000,
      CoinPack_5 = 250000, CoinPack_6 = 1500000, CoinPack_7 = 750000;

  // Also the order in which they are saved.
  const FieldTable& Fields() const;
};
