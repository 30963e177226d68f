#include "state/facades/RemoteValues.h"

#include <algorithm>

#include "ads/AdBreaks.h"
#include "ads/offers/PromotionsManager.h"
#include "base/Log.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "content/PromotionPictures.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/GameDataManager.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Resources.h"
#include "home/RecommendationManager.h"
#include "results/Scoring.h"
#include "rewards/card/PrizeList.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

using Game = ZelqGameConstants;
using Remote = RemoteConfigManager;

// Each takes a value's name, and calls back only when there is one.
void WithText(const char* key, const std::function<void(const std::string&)>& take) {
  const std::string text = Remote::FetchString(key, "");
  if (!text.empty()) Guarded(key, [&] { take(text); });
}
void WithNumber(const char* key, const std::function<void(float)>& take) {
  WithText(key, [&](const std::string& text) {
    float number = 0;
    if (Game::FloatTryParse(text, number)) take(number);
  });
}

// A value that isn't there leaves the property as it is.
void Whole(const char* key, auto&& property) { property = Remote::FetchInt(key, property); }
void Text(const char* key, auto&& property) {
  WithText(key, [&](const std::string& text) { property = text; });
}

void TuneScoring() {
  using Zelq::GameManager;
  constexpr std::pair<const char*, ZelqPlugin::Scoring*> tunings[] = {
      {"remote_score_data", &GameManager::scoringSSS},
      {"remote_score_data_sp", &GameManager::scoringSP},
      {"remote_score_data_mp", &GameManager::scoringMP},
      {"remote_score_data_se", &GameManager::scoringSE}};
  for (const auto& [key, scoring] : tunings)
    WithText(key, [tuned = scoring](const std::string& text) { tuned->OnRemoteConfigFetched(text); });
}

void TuneMoney() {
  Game::RewardCoinMultiplier = Game::Numbers(*Game::RewardCoinMultiplierList);
  WithNumber("gift_interval_time", [](float hours) { Game::RewardIntervalTime = hours; });
  Whole("multiplayer_bonus_multiplier", Game::BonusMultiplier);
  Game::Rewards = Game::WholeNumbers(*Game::RewardBoxCoinList);
  Text("vip_box_coin_collection", Game::VIPRewardBoxCoinList);
  Game::VIPRewards = Game::WholeNumbers(*Game::VIPRewardBoxCoinList);
}

void TuneStartingBalances() {
  const bool hasStartingTickets =
      ZelqPlayerState::TicketBalance == *Game::InGameTicket && ZelqPlayerState::BoughtTicket == 0;
  const int tickets = Remote::FetchInt("ticket_balance", 0);
  if (tickets > 0) Game::InGameTicket = tickets;
  if (!ZelqPlayerState::IsFirstRun) return;
  // Whatever has come in on top of them is the player's.
  const auto raise = [](const auto& balance, int bought, int start) {
    balance = std::max(*balance, SaturatedSum(start, bought));
  };
  raise(ZelqPlayerState::CoinBalance, ZelqPlayerState::BoughtCoin, Game::InGameCoin);
  raise(ZelqPlayerState::DiamondBalance, ZelqPlayerState::BoughtDiamond, Game::InGameDiamond);
  if (hasStartingTickets)
    ZelqPlayerState::TicketBalance = Game::InGameTicket;
  else
    raise(ZelqPlayerState::TicketBalance, ZelqPlayerState::BoughtTicket, Game::InGameTicket);
}

void TuneAdvertising() {
  Whole("ingame_interstitial", Game::IngameInterstitial);
  Whole("ingame_interstitial_mp", Game::IngameInterstitialMP);
  Whole("interstitial_timer", Game::InterstitialTimer);
  Whole("interstitial_timer_endscreen", Game::InterstitialTimerEndScreen);
  Whole("interstitial_timer_voting_endscreen", Game::InterstitialTimerVotingEndScreen);
  Whole("minigame_interstitial_timer", Game::MinigameInterstitialTimer);
  Whole("word_connect_interstitial_timer", Game::WordConnectInterstitialTimer);
  Whole("wordconnect_skip_level_int_timer", Game::WordConnectSkipLevelIntTimer);
  Whole("ingame_post_rv_int_timer", Game::IngamePostRVIntTimer);
  Whole("endscreen_post_rv_int_timer", Game::EndScreenPostRVIntTimer);
  Whole("voting_post_rv_int_timer", Game::VotingEndScreenPostRVIntTimer);
  Whole("minigame_post_rv_int_timer", Game::MiniGamePostRVIntTimer);
  Whole("word_connect_post_rv_int_timer", Game::WordConnectPostRVIntTimer);
  Whole("rewarded_interstitials", Game::RewardedInterstitial);
  WithText("ingame_interstitial_reward_data", AdBreaks::UpdateFromRemote);
  // Without a remote value this one is off, whatever is built in.
  Game::PlayAndEarnPopupTimer = Remote::FetchInt("play_and_earn_popup_timer", 0);
  if (Game::EndScreenAlsoPlay->empty())
    Game::EndScreenAlsoPlay = Resources::Text("alspPlayDefaultDataAndroid").value_or(std::string());
}

void TuneItems() {
  Whole("SortHAndP", Game::SortHAndP);
  WithText("ModeToShowHotPerfect",
           [](const std::string& modes) { Game::ModeToShowHotPerfect = ToUpper(modes); });
  Whole("relevant_free_item_unlock_time", Game::RelevantFreeItemUnlockTime);
  Whole("toggle_ingame_get_button", Game::ToggleIngameGetButton);
  Text("ingame_diamond_order_variation", Game::IngameDiamondPackOrderVariation);
  // Without remote values these two are 0, whatever is built in.
  Game::ShuffleHotPerfect = Remote::FetchInt("shuffle_hot_perfect", 0);
  Game::TicketToUnlockFreeRelevant = Remote::FetchInt("ticket_to_unlock_relevant_free", 0);
}

void TuneMiniGames() {
  Whole("wordconnect_skip_level_counter", Game::DefaultFreeSkipCounter);
  Whole("wordconnect_hint_counter", Game::DefaultFreeHintCounnter);
  Text("wordconnect_rewards", Game::DefaultRewards);
  Game::SpinWheelRewardData = Remote::FetchString("spin_wheel_reward_data", "");
  ScratchCardVariables::ScratchCardRewardData = Remote::FetchString("scratch_card_reward_data", "");
}

void TuneMenus() {
  WithNumber("latest_version", [](float version) { Game::LatestVersion = version; });
  WithText("mainmenu_position", [](const std::string& order) {
    if (!Contains(order, "multiplayer")) Game::m_MainMenuSeqList = order;
  });
  GameDatas& run = GameDatas::instance;
  WithText("toggle_play_and_earn_data", [&](const std::string& text) { run.UpdatePlayAndEarnValues(text); });
  WithText("toggle_free_relevant_data", [&](const std::string& text) { run.UpdateFreeRelevantValues(text); });
}

void TuneLists() {
  const auto list = [](const char* key, const auto& property, void (*apply)(std::string_view)) {
    WithText(key, [&](const std::string& text) {
      property = text;
      apply(text);
    });
  };
  list("diamond_reward_per_score", Game::RewardDiamondPerScore, Game::InitRewardDiamondsPerScores);
  list("se_iap_popup_trigger", Game::SEIAPPopupTrigger, Game::InitSEIAPTriggerData);
  list("sc_iap_popup_trigger", Game::SCIAPPopupTrigger, Game::InitSCIAPTriggerData);
}

void TuneLevels() {
  const auto table = [](const char* key, std::string& kept, auto overwrite, GameMode mode) {
    kept = Remote::FetchString(key, "");
    if (!kept.empty()) Guarded(key, [&] { overwrite(kept, mode); });
  };
  table("coinMultiplierDataUrl", Game::CoinMultiplierDataURL, GameDataManager::OverwriteCoinMultiplierData,
        GameMode::SinglePlayer);
  table("scoreMultiplierDataUrl", Game::ScoreMultiplierDataURL, GameDataManager::OverwriteScoreMultiplierData,
        GameMode::SinglePlayer);
  table("multiplayer_score_multiplier", Game::MultiplayerScoreMultiplierDataURL,
        GameDataManager::OverwriteScoreMultiplierData, GameMode::Multiplayer);
  WithText("bot_score_controller", [](const std::string& text) {
    GameDataManager::OverwriteMultiplayerBotScoreControllerData(text);
    GameDataManager::BotScoreData = text;
  });
}

}  // namespace

void RemoteValues::OnRemoteConfigLoaded() {
  PromotionsManager::OnRemoteConfigLoaded();
  Zelq::RecommendationManager::OnRemoteConfigLoaded();
  TuneScoring();
  TuneMoney();
  TuneStartingBalances();
  TuneAdvertising();
  TuneItems();
  TuneMiniGames();
  TuneMenus();
  TuneLists();
  TuneLevels();
  if (!PromoCaching::alsoplayLoaded) PromoCaching::LoadMoreGame();
  GameDataManager::SaveGameData();
}

void RemoteValues::InitRewardDiamondsPerScores(std::string_view data) {
  Game::RewardDiamondsPerScores = Game::WholeNumbers(data);
}
void RemoteValues::InitSEIAPTriggerData(std::string_view data) {
  Game::SEIAPPopupTriggerData = Game::WholeNumbers(data);
}
void RemoteValues::InitSCIAPTriggerData(std::string_view data) {
  Game::SCIAPPopupTriggerData = Game::WholeNumbers(data);
}
