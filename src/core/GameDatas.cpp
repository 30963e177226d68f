#include "core/GameDatas.h"

#include "ads/offers/SpecialOfferHandler.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/ResultEvents.h"
#include "analytics/catalogue/StartEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "base/Text.h"
#include "content/AssetBundleAPI.h"
#include "content/EventHeaders.h"
#include "core/GameManager.h"
#include "core/data/Categories.h"
#include "core/data/GameDataManager.h"
#include "core/services/GeoLocationManager.h"
#include "engine/PreparedData.h"
#include "events/SetMode.h"
#include "levels/CustomerRequestConfig.h"
#include "platform/Files.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "styling/RecycleManager.h"
#include "ui/TextLocalization.h"
#include "wardrobe/ItemPriceConfig.h"

GameDatas GameDatas::instance;
SpritePointer GameDatas::mainEventHeaderSprite;
std::string GameDatas::video_count_source;

static void SelectLanguage() {
  const bool isChosen = ZelqGameConstants::ChangedLanguage;
  if (!isChosen) ZelqPlayerState::CurrentLanguage = ZelqGameConstants::GetMyGameLanguage();
  const std::string_view language = NameOf(*ZelqPlayerState::CurrentLanguage);
  TextLocalization::SelectLanguage(language);
  if (!isChosen) ZelqFireBaseEvents::LogLanguageChange(GameAction::none, language, "");
}

// The one that is known stays when the service doesn't answer, or doesn't know.
static void FetchCountry() {
  if (!GeoLocationManager::instance) return;
  GeoLocationManager::instance->FetchLocation([](const GeoLocationData* location) {
    const std::string country = location ? ToLower(location->cc) : std::string();
    if (!country.empty() && country != "false") GameDatas::instance.CurrentCountry = country;
  });
}

std::vector<Request<Nothing>> GameDatas::ReadAhead() {
  std::vector<Request<Nothing>> files = GameDataManager::ReadAhead();
  for (const MyGame::Category each : Categories::all) files.push_back(InventoryConfig::Prepare(each));
  files.push_back(Resources::Prepare<LockedItemCurrecyData>("ItemPriceConfig"));
  files.push_back(Resources::Prepare<CustomerRequestConfig>("CustomerRequestConfigSO"));
  files.push_back(AssetBundleLevelInfo::Prepare());
  for (const ::GameMode mode : {GameMode::SinglePlayer, GameMode::Multiplayer, GameMode::SuperstarStudio}) {
    using EventHeaders::EventHeadersConfig;
    files.push_back(Resources::Prepare<EventHeadersConfig>(EventHeadersConfig::GetAssetPath(mode)));
  }
  for (const Request<Nothing>& text : TextLocalization::ReadAhead()) files.push_back(text);
  return files;
}

void GameDatas::Init() {
  ScriptableObjectHolder::instance.Init();
  GameDataManager::Init();
  SpecialOfferHandler::Init();
  Zelq::GameManager::LoadConfigurations();
  Zelq::RecycledOutfit::RecycleManager::Instance().Init();
  ZelqGameConstants::InitRewardDiamondsPerScores(*ZelqGameConstants::RewardDiamondPerScore);
  ZelqGameConstants::InitSEIAPTriggerData(*ZelqGameConstants::SEIAPPopupTrigger);
  ZelqGameConstants::InitSCIAPTriggerData(*ZelqGameConstants::SCIAPPopupTrigger);
  ZelqPlayerState::Init();
  TextLocalization::Init();
  SelectLanguage();
  FetchCountry();
  AssetBundleAPI::Initialise();
}

void GameDatas::AssignEventHeaderSprite(int level, ::GameMode gameMode) {
  using EventHeaders::EventHeadersHandler;
  static std::string wanted;
  static Request<SpritePointer> own;
  own.Abandon();
  if (const auto picture = SetMode::Of(gameMode) ? SetMode::Of(gameMode)->Header(level) : std::nullopt) {
    wanted.clear();
    mainEventHeaderSprite = nullptr;
    own = *picture;
    return own.ThenForever([](const auto& loaded) { mainEventHeaderSprite = loaded.answer(); });
  }
  const EventHeaders::DownloadBundleInfo header = EventHeadersHandler::HeaderOf(level, gameMode);
  if (header.bundleName.empty()) return;
  // The last level's picture must not stand for this one, nor come after it.
  if (std::exchange(wanted, header.bundleName) != header.bundleName) mainEventHeaderSprite = nullptr;
  EventHeadersHandler::LoadEventHeader(wanted, header.gameMode, [](const std::string& name, auto picture) {
    if (picture && name == wanted) mainEventHeaderSprite = picture;
  });
}

static void Replace(Json& toggles, std::string_view json) {
  if (!json.empty()) toggles = Json::Parse(json);
}

void GameDatas::UpdateClearButtonData(std::string_view json) { Replace(DynamicClearButtonData, json); }
void GameDatas::UpdateTwirloVisibleValues(std::string_view json) {
  Replace(DynamicTWIRLOVisibilityData, json);
}
void GameDatas::UpdateInstaButtonVisibleValues(std::string_view json) {
  Replace(DynamicInstaButtonVisibilityData, json);
}
void GameDatas::UpdateBUDVisiblevalues(std::string_view json) {
  Replace(DynamicBUDVisibilityData, json);
  ZelqFireBaseEvents::LogBUDStatus();
}
void GameDatas::UpdatePlayAndEarnValues(std::string_view json) {
  Replace(DynamicPlayAndEarnToggleData, json);
}
void GameDatas::UpdateFreeRelevantValues(std::string_view json) {
  Replace(DynamicFreeRelevantToggleData, json);
}

void GameDatas::ReadToggles() {
  const auto text = [](std::string_view path) { return Resources::Text(path).value_or(std::string()); };
  UpdateTwirloVisibleValues(text("toggles/dynamic_twirlo_visible_data"));
  UpdateInstaButtonVisibleValues(text("toggles/dynamic_insta_button_visible_data"));
  UpdateBUDVisiblevalues(text("toggles/dynamic_bud_visible_data"));
  UpdateClearButtonData(text("toggles/clear_button_config"));
  UpdatePlayAndEarnValues(text("toggles/dynamic_play_and_earn_toggle_data"));
  UpdateFreeRelevantValues(text("toggles/dynamic_free_relevant_toggle_data"));
  DynamicLocalization::UpdateKeyValues(text("dynamicTextKey_data"));
}

bool GameDatas::DiskSpaceAvailable() { return Files::FreeMegabytes() > 20; }

void GameDatas::ManageNoAdByVideo() {
  const int watched = ++ZelqPlayerState::WatchedVideCount_NoAds;
  GAHelper::UserProperty("watched_video", watched);
  ZelqFireBaseEvents::WatchRewardsAdsCount(watched);
}
