#pragma once

#include <array>
#include <string_view>

#include "core/data/GameTypes.h"

// Names that several screens share.
struct Strings {
  // ---- Scenes
  static constexpr std::string_view SCENE_PRELOADER = "Preloader";
  static constexpr std::string_view SCENE_INTRO = "Intro";
  static constexpr std::string_view SCENE_MAIN_MENU = "MainMenu";
  static constexpr std::string_view SCENE_IN_GAME = "Ingame";
  static constexpr std::string_view SCENE_SCORE_SCENE = "ScoreScene";
  static constexpr std::string_view SCENE_END_SCENE = "EndScreen";
  static constexpr std::string_view SCENE_LOADING = "Loading";
  static constexpr std::string_view SCENE_POPUP = "PopUp";
  static constexpr std::string_view SCENE_TUTORIAL = "Tutorial";
  static constexpr std::string_view SCENE_PROFILE = "Profile";
  static constexpr std::string_view SCENE_STORE = "Store";
  static constexpr std::string_view SCENE_ASSET_PURCHASE = "AssetPurchase";
  static constexpr std::string_view SCENE_MORE_DESIGNS = "MoreDesigns";
  static constexpr std::string_view SCENE_SETTINGS = "Settings";
  static constexpr std::string_view SCENE_ONLINE_EVENTS_LISTS = "OnlineEventsLists";
  static constexpr std::string_view SCENE_REWARDS = "Rewards";
  static constexpr std::string_view SCENE_DAILY_REWARDS = "DailyReward";
  static constexpr std::string_view SCENE_OFFLINE_EVENTS_LISTS = "OfflineEventsLists";
  static constexpr std::string_view SCENE_SUPER_STAR_STUDIO_EVENTS_LISTS = "SuperStarStudioEventsLists";
  static constexpr std::string_view SCENE_SPECIAL_EVENTS_LISTS = "specialEventsLists";
  static constexpr std::string_view SCENE_SPECIAL_EVENTS = "SpecialEvents";
  static constexpr std::string_view SCENE_PROMOTION_POP_UP = "PromotionPopUp";
  static constexpr std::string_view SCENE_OPPONENT_SEARCH = "OpponentSearch";
  static constexpr std::string_view SCENE_INTERNAL_APPRATER = "InternalAppRater";
  static constexpr std::string_view SCENE_NO_INTERNET = "NoInternet";
  static constexpr std::string_view SCENE_CONSENT = "ConsentPopup";
  static constexpr std::string_view SCENE_ASSET_DOWNLOADER = "AssetDownloader";
  static constexpr std::string_view SCENE_VOTING_EVENTS_LISTS = "VotingEventsLists";
  static constexpr std::string_view SCENE_VOTING_SCREEN = "VotingScreen";
  static constexpr std::string_view SCENE_VOTING_ASSET_DOWNLOADER = "VotingAssetDownloader";
  static constexpr std::string_view SCENE_VOTING_RESULTS = "VotingResults";
  static constexpr std::string_view SCENE_HOUSE_AD = "HouseAd";
  static constexpr std::string_view SCENE_MINI_GAME_LEVELSELECT = "MiniGameLevelSelect";
  static constexpr std::string_view SCENE_MINI_GAME_SPINWHEEL = "SpinWheel";
  static constexpr std::string_view SCENE_MINI_GAME_SCRATCHCARD = "ScratchCard";
  static constexpr std::string_view SCENE_MINI_GAME_STD = "STD_Gameplay";
  static constexpr std::string_view SCENE_MINI_GAME_WORD_CONNECT = "WordConnect";
  static constexpr std::string_view SCENE_SPECIAL_CHALLENGE = "SpecialChallenge";
  static constexpr std::string_view SCENE_SPECIAL_CHALLENGE_LISTS = "SpecialChallengeLevelSelect";
  static constexpr std::string_view SCENE_OPPONENT_SEARCH_MPC = "OpponentSearchChallenge";
  static constexpr std::string_view SCENE_COMPARE_SCREEN_MPC = "SpecialChallengeCompareScreen";
  static constexpr std::string_view SCENE_RECOMMENDATION = "RecommendationPopup";

  // ---- Panels of "PopUp" and "NoInternet"
  static constexpr std::string_view POPUP_DOWNLOAD_TIMEOUT = "DownloadTimeout";
  static constexpr std::string_view POPUP_ASSIGNMENT_PENDING = "AssignmentPending";
  static constexpr std::string_view POPUP_NEED_NETWORK = "NeedNetwork";
  static constexpr std::string_view POPUP_NOT_ENOUGH_SPACE = "NotEnoughSpace";
  static constexpr std::string_view POPUP_HIJAB_ALERT_ACCESSORY = "HijabAlertAccessory";
  static constexpr std::string_view POPUP_HIJAB_ALERT_JEWELLERY = "HijabAlertJewellery";
  static constexpr std::string_view POPUP_HIJAB_ALERT_HAIR = "HijabAlertHair";
  static constexpr std::string_view POPUP_CANCEL_DOWNLOAD = "CancelDownload";
  static constexpr std::string_view POPUP_SIGNIN_PANEL = "SignInPanel";
  static constexpr std::string_view POPUP_GRACEPLAY = "GracePlayPanel";
  static constexpr std::string_view POPUP_UNLOCK_CHAPTER_MP = "Unlock_Chapter_MP";
  static constexpr std::string_view POPUP_UNLOCK_CHAPTER_MP_LevelEnd = "Unlock_Chapter_MP_LevelEnd";
  static constexpr std::string_view POPUP_CHAPTER_UNLOCKED_MP = "Chapter_Unlocked_MP";
  static constexpr std::string_view POPUP_FEEDBACK = "FeedBack";
  static constexpr std::string_view POPUP_NO_INTERNET_PANEL = "NoInternetPanel";
  static constexpr std::string_view POPUP_OTHER_NO_INTERNET_PANEL = "OtherNoInternetPanel";
  static constexpr std::string_view POPUP_NO_INTERNET_WITH_CALLBACK = "NoInternetPanelWithCallback";
  static constexpr std::string_view POPUP_NO_INTERNET_FORCE_CONNECT = "NoInternetPanelForceConnect";
  static constexpr std::string_view POPUP_FEATURE_UNAVAILABLE = "FeatureUnavailable";
  static constexpr std::string_view POPUP_AD_REMOVED = "AdRemoved";
  static constexpr std::string_view POPUP_ITEM_ADDED = "ItemAdded";
  static constexpr std::string_view POPUP_COIN_ADDED = "CoinAdded";
  static constexpr std::string_view POPUP_HAIR_COLOR_ADDED = "HairColorAdded";
  static constexpr std::string_view POPUP_RELAY_COINS_ADDED = "RelayCoinsAdded";
  static constexpr std::string_view POPUP_DIAMOND_ADDED = "DiamondAdded";
  static constexpr std::string_view POPUP_TICKET_ADDED = "TicketAdded";
  static constexpr std::string_view POPUP_COMBO_ADDED = "ComboAdded";
  static constexpr std::string_view POPUP_COIN_DIAMOND_ADDED = "CoinDiamondAdded";
  static constexpr std::string_view POPUP_COIN_TICKET_ADDED = "CoinTicketAdded";
  static constexpr std::string_view POPUP_DIAMOND_TICKET_ADDED = "DiamondTicketAdded";
  static constexpr std::string_view POPUP_NO_VIDEO = "NoVideoAvailable";
  static constexpr std::string_view POPUP_NO_INTERNET_DOWNLOAD_CONTENT = "NoInternetDownloadContent";
  static constexpr std::string_view POPUP_IAP_RESPONSE_POPUP = "IAPResponsePopup";
  static constexpr std::string_view POPUP_PURCHASE_ARRIVED = "PurchaseArrived";
  static constexpr std::string_view POPUP_IAP_WAIT_RESPONSE_POPUP = "IAPWaitResponsePopup";
  static constexpr std::string_view POPUP_RESTORE_WAIT_RESPONSE_POPUP = "RestorWaitResponsePopup";
  static constexpr std::string_view POPUP_NEW_DIAMOND_UPDATE = "NewDiamondUpdate";
  static constexpr std::string_view POPUP_SORAGE_FULL = "StorageFull";
  static constexpr std::string_view POPUP_RESTORE_PURCHASE = "RestorePurchase";
  static constexpr std::string_view POPUP_RESTORE_SUCCESS = "RestoreSuccess";
  static constexpr std::string_view POPUP_RESTORE_FAIL = "RestoreFail";
  static constexpr std::string_view POPUP_NOTHING_TO_RESTORE = "NothingToRestore";
  static constexpr std::string_view POPUP_HAIR_COLOR_FEATURE = "HairColorFeature";
  static constexpr std::string_view POPUP_RESTORE_NO_INTERNET_WITH_CALLBACK =
      "NoInternetRestorePanelWithCallback";
  static constexpr std::string_view POPUP_INSTAGRAM_SCREEN = "InstagramScreen";
  static constexpr std::string_view POPUP_THANKS = "PopUpThanks";
  static constexpr std::string_view POPUP_MULTIPLAYER_LOCK = "Multiplayerlock";
  static constexpr std::string_view POPUP_MULTIPLAYER_LevelLOCK = "Multiplayerlevellock";
  static constexpr std::string_view POPUP_MULTIPLAYER_UnLOCK = "Multiplayerunlock";
  static constexpr std::string_view POPUP_SUPERSTARSTUDIO_LOCK = "SuperstarStudiolock";
  static constexpr std::string_view POPUP_SUPERSTARSTUDIO_LevelLock_LevelEnd =
      "SuperstarStudiolevellocklevelend";
  static constexpr std::string_view POPUP_SUPERSTARSTUDIO_LevelLock_LevelSelect =
      "SuperstarStudiolevellocklevelselect";
  static constexpr std::string_view POPUP_SUPERSTARSTUDIO_UnLOCK = "SuperstarStudioUnlock";
  static constexpr std::string_view POPUP_SUPERSTARSTUDIO_LevelUnLOCK = "SuperstarStudioLevelUnlock";
  static constexpr std::string_view POPUP_MOREGAMES = "MoreGamesPopup";
  static constexpr std::string_view POPUP_PNS_ALLOW_POPUP = "PNSAllowPopup";
  static constexpr std::string_view POPUP_INSTA_FOLLOW_POPUP = "InstaFollowPopup";
  static constexpr std::string_view POPUP_ENTER_SPECIAL_EVENT = "SpecialEventEnter";
  static constexpr std::string_view POPUP_FTUE_SPECIAL_EVENT = "SpecialEventFTUE";
  static constexpr std::string_view POPUP_FTUE_SPECIAL_EVENT_OPTION_2 = "SpecialEventFTUE_Layout_2";
  static constexpr std::string_view POPUP_LOCKED_SPECIAL_EVENT = "SpecialEventLocked";
  static constexpr std::string_view POPUP_UNLOCKED_SPECIAL_EVENT = "SpecialEventUnLocked";
  static constexpr std::string_view POPUP_UNLOCKED_COMING_SOON_SPECIAL_EVENT =
      "SpecialEventUnLockedComingSoon";
  static constexpr std::string_view POPUP_END_SPECIAL_EVENT = "SpecialEventEnd";
  static constexpr std::string_view POPUP_SE_IAP_SUCCESS = "SEIAPSuccessPopup";
  static constexpr std::string_view POPUP_EXOTIC_FTUE_LEVEL = "ExoticFTUELevel";
  static constexpr std::string_view POPUP_CANVAS_SHIFT = "CanvasShiftPopup";
  static constexpr std::string_view POPUP_CMP_LOADING = "CMPLoading";
  static constexpr std::string_view POPUP_VOTING_LOCKED = "VotingLockPopup";
  static constexpr std::string_view POPUP_VOTING_UNLOCKED = "VotingUnlockedPopup";
  static constexpr std::string_view POPUP_VOTING_HOW_TO_PLAY = "VotingHowToPlay";
  static constexpr std::string_view POPUP_VOTING_HOW_TO_VOTE = "VotingHowToVote";
  static constexpr std::string_view POPUP_VOTING_HOW_TO_GET_RESULT = "VotingHowToGetResult";
  static constexpr std::string_view POPUP_VOTING_OUT_OF_TICKETS = "VotingOutOfTicketPopup";
  static constexpr std::string_view POPUP_VOTING_DONT_GIVE_UP = "VotingDontGiveUpPopup";
  static constexpr std::string_view POPUP_VOTING_SUBMITTED = "VotingSubmittedPopup";
  static constexpr std::string_view POPUP_VOTING_RESULT_ARRIVED = "VotingResultArrivedPopup";
  static constexpr std::string_view POPUP_VOTING_FTUE_VOTEGAMEPLAY = "FTUEVoteGameplay";
  static constexpr std::string_view POPUP_VOTING_SIGNIN = "VotingSigninPopup";
  static constexpr std::string_view POPUP_VOTING_ALREADY_SUBMITTED = "VotingEventAlreadySubmittedPopup";
  static constexpr std::string_view POUP_ACCESSORY_MASK = "AccessoryMaskPopup";
  static constexpr std::string_view POUP_SHOES_JEWEL_MASK = "ShoesMaskPopup";
  static constexpr std::string_view POUP_HAIR_MASK = "HairMaskPopup";
  static constexpr std::string_view POPUP_FTUE_SPECIAL_CHALLENGE = "SpecialChallengeFTUE";
  static constexpr std::string_view POPUP_MPC_IAP_SUCCESS = "MPCIAPSuccessPopup";

  // ---- Files of saved looks in the data folder, each with the ending ".json"
  static constexpr std::string_view PREVIOUSVERSION_EVENT_INFO_FILE_NAME = "CurrentEventInfo";
  static constexpr std::string_view SINGLEPLAYER_EVENT_INFO_FILE_NAME = "SinglePlayerCurrentEventInfo";
  static constexpr std::string_view SUPSERSTARSTUDIO_EVENT_INFO_FILE_NAME = "SuperStarStudioCurrentEventInfo";
  static constexpr std::string_view MULTIPLAYER_EVENT_INFO_FILE_NAME = "MultiplayerCurrentEventInfo";

  // Stands for the model of an item that has none.
  static constexpr std::string_view NONE = "none";

  // What the players behind generated looks are called.
  static const std::array<std::string_view, 100> BOOT_USER_NAMES;

  // The screen with a mode's levels.
  static std::string_view GetLevelSelectSceneName(GameMode gameMode);
};
