#include "core/GameDatas.h"

#include "analytics/GAHelper.h"
#include "analytics/ZelqFireBaseEvents.h"
#include "base/Text.h"
#include "content/AssetBundleAPI.h"
#include "core/GameDataManager.h"
#include "core/GameManager.h"
#include "core/GeoLocationManager.h"
#include "engine/Resources.h"
#include "platform/Files.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"

GameDatas GameDatas::instance;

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

void GameDatas::Init() {
  ScriptableObjectHolder::instance.Init();
  GameDataManager::Init();
  Zelq::GameManager::LoadConfigurations();
  ZelqGameConstants::InitRewardDiamondsPerScores(*ZelqGameConstants::RewardDiamondPerScore);
  ZelqGameConstants::InitSEIAPTriggerData(*ZelqGameConstants::SEIAPPopupTrigger);
  ZelqGameConstants::InitSCIAPTriggerData(*ZelqGameConstants::SCIAPPopupTrigger);
  ZelqPlayerState::Init();
  TextLocalization::Init();
  SelectLanguage();
  FetchCountry();
  AssetBundleAPI::Initialise();
}

static void Replace(Json& toggles, std::string_view json) {
  if (!json.empty()) toggles = Json::Parse(json);
}

void GameDatas::UpdatePlayAndEarnValues(std::string_view json) {
  Replace(DynamicPlayAndEarnToggleData, json);
}
void GameDatas::UpdateFreeRelevantValues(std::string_view json) {
  Replace(DynamicFreeRelevantToggleData, json);
}

void GameDatas::ReadToggles() {
  const auto read = [](Json& toggles, std::string_view file) {
    Replace(toggles, Resources::Text("toggles/" + std::string(file)).value_or(std::string()));
  };
  read(DynamicClearButtonData, "clear_button_config");
  read(DynamicTWIRLOVisibilityData, "dynamic_twirlo_visible_data");
  read(DynamicInstaButtonVisibilityData, "dynamic_insta_button_visible_data");
  read(DynamicBUDVisibilityData, "dynamic_bud_visible_data");
  read(DynamicPlayAndEarnToggleData, "dynamic_play_and_earn_toggle_data");
  read(DynamicFreeRelevantToggleData, "dynamic_free_relevant_toggle_data");
  DynamicLocalization::UpdateKeyValues(Resources::Text("dynamicTextKey_data").value_or(std::string()));
}

bool GameDatas::DiskSpaceAvailable() { return Files::FreeMegabytes() > 20; }

void GameDatas::ManageNoAdByVideo() {
  const int watched = ++ZelqPlayerState::WatchedVideCount_NoAds;
  GAHelper::UserProperty("watched_video", watched);
  ZelqFireBaseEvents::WatchRewardsAdsCount(watched);
}
