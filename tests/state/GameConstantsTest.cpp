#include "SmallGame.h"
#include "core/services/RemoteConfigManager.h"
#include "core/start/ZelqCoreServicesMain.h"
#include "platform/Preferences.h"
#include "results/Scoring.h"
#include "state/PlayerPrefsWrapper.h"

namespace {

using Player = ZelqPlayerState;
using Game = ZelqGameConstants;
using MyGame::CurrencyType;

using GameConstantsTest = SmallGame;

TEST_F(GameConstantsTest, CountersStopAtTheLastLevel) {
  for (const auto& [set, kept] : {std::pair{367, 367}, {368, 367}, {-1, -1}}) {
    Game::MultiPlayerLevelsPlayed = set;
    EXPECT_EQ(Game::MultiPlayerLevelsPlayed, kept);
  }
  Game::SuperStatStudioLevelsPlayed = 131;
  EXPECT_EQ(Game::GetUniqueLevelsPlayedInMode(GameMode::SuperstarStudio), 130);
  Game::CoinsEarnedForRewards = -5;
  EXPECT_EQ(Game::CoinsEarnedForRewards, 0);
  Game::FTUETicketStore = 1;
  EXPECT_EQ(Game::FTUEDiamondStore, 1);
  Game::SetLastPlayedData(4, GameMode::Voting);
  EXPECT_EQ(Game::GetLastPlayedData->gameMode, GameMode::Voting);
  SpecialEventProgression event;
  event.totalLevelPlayed = 3;
  Game::SpecialEventSetProgression->eventSetsProgression.resize(2, event);
  EXPECT_EQ(Game::GetTotalPlayedLevelInMode(GameMode::SpecialEvents), 6);
}

TEST_F(GameConstantsTest, VideosStandForMoney) {
  const struct {
    int price, videos;
    CurrencyType type;
  } cases[] = {{1450, 2, CurrencyType::Coin}, {1350, 1, CurrencyType::Coin}, {2400, 2, CurrencyType::Coin},
               {9000, 8, CurrencyType::Coin}, {3, 3, CurrencyType::Diamond}, {300, 1, CurrencyType::Ticket}};
  for (const auto& [price, videos, type] : cases)
    EXPECT_EQ(Game::CalculateVideoCount(price, type), videos) << price;
  EXPECT_EQ(Game::CalculateItemCurrencyValue(1500, CurrencyType::Coin, 2), 0);
  EXPECT_EQ(Game::CalculateItemCurrencyValue(5, CurrencyType::Ticket, 2), 3);
  EXPECT_TRUE(Game::UnlockItemVideoThreshold(9999, CurrencyType::Coin));
  EXPECT_FALSE(Game::UnlockItemVideoThreshold(10'000, CurrencyType::Coin));
  EXPECT_FALSE(Game::UnlockItemVideoThreshold(1000, CurrencyType::Diamond));
  EXPECT_EQ(Game::NumericFormat(1234567), "1,234,567");
}

TEST_F(GameConstantsTest, SpeaksThePlayersLanguage) {
  using enum MyGame::Languages;
  const struct {
    const char *locale, *language;
    MyGame::Languages game;
  } cases[] = {{"fil_PH", "English", Filipino}, {"fi_FI", "English", Finnish},
               {"kk-KZ", "Unknown", Kazakh},    {"fr_FR", "French", French},
               {"zh_CN", "Chinese", English},   {"", "ChineseSimplified", Mandarin}};
  for (const auto& [locale, language, game] : cases) {
    Set("device.locale", locale);
    Set("device.language", language);
    EXPECT_EQ(Game::GetMyGameLanguage(), game) << locale;
  }
}

TEST_F(GameConstantsTest, VersionsAreDecimalNumbers) {
  for (const auto& [text, version] : {std::pair{"15.3", 15.3f}, {"6.2.1", 0.f}, {"new", 0.f}}) {
    Set("device.version", text);
    EXPECT_EQ(Game::APPLICATION_VERSION(), version) << text;
  }
}

TEST_F(GameConstantsTest, WritesTimeSpans) {
  constexpr int64_t second = 1000, day = 86'400 * second;
  EXPECT_EQ(Game::TimeHelper::formatEpochTime(day + 3661 * second), "01d:01h:01m:01s");
  EXPECT_EQ(Game::TimeHelper::formatEpochTime(10 * day), "10d:00h:00m:00s");
  EXPECT_EQ(Game::TimeHelper::formatEpochTime(-1), "");
}

TEST_F(GameConstantsTest, AsksForWhatALookNeeds) {
  EXPECT_EQ(Game::GetMandatoryItems(GameMode::SinglePlayer),
            (std::vector<std::string>{"swim", "dress", "top", "bottom", "shoes"}));
  EXPECT_EQ(Game::GetMandatoryItems(GameMode::SuperstarStudio).size(), 4u);
  Player::SelectedEventID = 5;  // make-up
  EXPECT_EQ(Game::GetMandatoryItems(GameMode::SinglePlayer), (std::vector<std::string>{"eyes", "lips"}));
  Game::ModeToShowHotPerfect = std::string("SP, MP");
  EXPECT_TRUE(Game::CanShowHotPerfectInGameMode(GameMode::Multiplayer));
  EXPECT_FALSE(Game::CanShowHotPerfectInGameMode(GameMode::Voting));
  EXPECT_FALSE(Game::CanShowHotPerfectInGameMode(GameMode::NONE));
}

TEST_F(GameConstantsTest, OrdersTheMainMenu) {
  EXPECT_EQ(Game::GetMainMenuIndex("MG", false), 9);
  EXPECT_EQ(Game::GetMainMenuIndex("FR_", true), 4);
  EXPECT_EQ(Game::GetMainMenuIndex("XX", true), 0);
  EXPECT_EQ(Game::GetAllChildMenuName("FR_"), (std::vector<std::string>{"OFFER", "MINI"}));
}

TEST_F(GameConstantsTest, RoundsScoresToTheEvenNeighbour) {
  const struct {
    float score, whole, decimal;
  } cases[] = {{85, 8, 8.5f}, {95, 10, 9.5f}, {75, 8, 7.5f}, {73, 7, 7.3f}};
  for (const auto& [score, whole, decimal] : cases) {
    GameDatas::instance.myCurrentScore = GameDatas::instance.botScore = score;
    gameData.CanShowScoreInDecimal = 0;
    EXPECT_EQ(Game::RoundOffScore(), whole);
    gameData.CanShowScoreInDecimal = 1;
    EXPECT_EQ(Game::RoundOffScoreForBot(), decimal);
  }
}

TEST_F(GameConstantsTest, KnowsTheLevels) {
  EXPECT_EQ(GameDataManager::GetLevelOrder(GameMode::Multiplayer, 0), 7);
  EXPECT_EQ(GameDataManager::GetIndexLevelOrder(GameMode::Multiplayer, 3), 1);
  EXPECT_EQ(GameDataManager::GetIndexLevelOrder(GameMode::SinglePlayer, 99), 0);
  EXPECT_EQ(GameDataManager::GetLevelOrder(GameMode::SinglePlayer, 99), 5) << "the last one";
  EXPECT_EQ(GameDataManager::GetCoinMultiplierForLevel(40, GameMode::SinglePlayer), 1.5f);
  EXPECT_EQ(GameDataManager::GetMultiplayerBotScoreControllerDataForLevel(3), 0.9f);
  EXPECT_EQ(Game::CoinMultiplierDataVersion, 2.5f);
  EXPECT_EQ(GameDataManager::GetOutfitPlacement(MyGame::Category::Jewellery, "jewellery_2"), "wrist");
  EXPECT_EQ(GameDataManager::GetOutfitPlacement(MyGame::Category::Makeup, "x"), "");
}

TEST_F(GameConstantsTest, RemoteValuesStandApartFromEachOther) {
  ZelqCoreServicesMain::IsFirebaseInitied = true;
  for (const auto& [key, value] : std::map<std::string, std::string>{
           {"interstitial_timer", "45"},
           {"ModeToShowHotPerfect", "sp,mp"},
           {"gift_interval_time", "0,5"},
           {"latest_version", " 1.6e1 "},
           {"ticket_balance", "25"},
           {"diamond_reward_per_score", "0,1,x,3"},
           {"coinMultiplierDataUrl", "{ruin"},
           {"mainmenu_position", "multiplayer,SP"},
           {"remote_score_data_sp",
            R"({"topScoreTarget":{"min":5,"max":9},"levelNumberRange":{"min":1,"max":9},"CapForMaxItem":4})"},
           {"rewarded_interstitials", "0"}})
    Set("remote.value." + key, value);
  Game::OnRemoteConfigLoaded();
  EXPECT_EQ(Game::InterstitialTimer, 45);
  EXPECT_EQ(Game::ModeToShowHotPerfect, std::string("SP,MP"));
  EXPECT_EQ(Game::RewardIntervalTime, 0.1667f);
  EXPECT_EQ(Game::LatestVersion, 16.f);
  EXPECT_EQ(Game::RewardDiamondsPerScores, (std::vector{0, 1, 0, 3}));
  EXPECT_EQ(Game::VIPRewards, (std::vector{1, 1, 1, 1, 1}));
  EXPECT_EQ(GameDataManager::GetCoinMultiplierForLevel(1, GameMode::SinglePlayer), 1.5f);
  EXPECT_EQ(Game::GetMainMenuIndex("SP", false), 6);
  EXPECT_EQ(Zelq::GameManager::GetScoring(GameMode::SinglePlayer).scoreData.CapForMaxItem, 4);
  EXPECT_EQ(Game::RewardedInterstitial, 0) << "what comes after a ruined value counts";
  EXPECT_EQ(Player::TicketBalance, 25) << "a new player starts with it";
  ZelqCoreServicesMain::IsFirebaseInitied = false;
}

TEST_F(GameConstantsTest, TheAppKnowsItsServicesAndLinks) {
  Resources::AddFolder(ASSETS);
  Game::InitConfig();
  EXPECT_GE(Game::APP_CONFIG.AppVersion, 15.3f);
  EXPECT_EQ(Game::PNS_CONFIG.Environment, "production");
  const auto& app = Game::APP_CONFIG;
  const auto& pages = Game::DEFAULT_VALUES;
  for (const std::string& text :
       {app.FeedbackUrl, app.WorldClockUrl, app.GameId, pages.InterstitialLink, pages.MoreGameUrl,
        pages.AlsoPlayUrl, pages.UpdateUrl, pages.ExitAdURL, Game::PRIVACY_CONFIG.PrivacyPolicyURL,
        Game::PRIVACY_CONFIG.TermsOfServiceURL, Game::INSTAGRAM_CONFIG.PageURL,
        Game::RATE_US_CONFIG.RateUsLink(), Game::PNS_CONFIG.PNSId, Game::IRONSOURCE_CONFIG.AppKey})
    EXPECT_NE(text, "");
  GameDatas::instance.ReadToggles();
  EXPECT_TRUE(Player::CanShowTimerForFreeRelevant());
}

TEST_F(GameConstantsTest, KeepsNumbersAsTextsAmongThePreferences) {
  EXPECT_TRUE(PlayerPrefsWrapper::GetBool("PNSActivated", true));
  PlayerPrefsWrapper::SetBool("PNSActivated", true);
  EXPECT_EQ(Preferences::Text("PNSActivated"), "1");
  for (const auto& [text, number] : {std::pair{"2", 2}, {"abc", 0}, {"2.5", 0}, {"-3", -3}}) {
    Preferences::SetText("n", text);
    EXPECT_EQ(PlayerPrefsWrapper::GetInt("n", 9), number) << text;
    EXPECT_FALSE(PlayerPrefsWrapper::GetBool("n", true));
  }
}

}  // namespace
