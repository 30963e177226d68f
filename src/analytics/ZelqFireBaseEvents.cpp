#include "analytics/ZelqFireBaseEvents.h"

#include <utility>

#include "analytics/GAHelper.h"
#include "base/Log.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/ByMode.h"
#include "core/data/Strings.h"
#include "engine/Scenes.h"
#include "events/SetHandler.h"
#include "levels/Mode.h"
#include "levels/NewThemeLevelsSO.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"
#include "voting/VotingEventHandler.h"

namespace {

struct ModeNames {
  const char *current, *content, *chapter;
};
constexpr ModeNames noMode{"no_chapter", "no_chapter", "no_chapter"};
constexpr ByMode<ModeNames> modes{
    {"singleplayer", "singleplayer", ZelqFireBaseEvents::STYLE_DIARY},
    {"multiplayer", "multiplayer", ZelqFireBaseEvents::STYLE_EVENTS},
    {"no_chapter", "superstarstudio", ZelqFireBaseEvents::SUPER_STAR_STUDIO},
    {"specialevents", "special_event", ZelqFireBaseEvents::SPECIAL_EVENT},
    {"no_chapter", "voting_feature", "voting_event"},
    {"bridal_faceoff", "vuzezoz_ivarare", ZelqFireBaseEvents::SPECIAL_CHALLENGE}};

const ModeNames& NamesOf(GameMode mode) { return mode == GameMode::NONE ? noMode : modes[mode]; }

GameDatas& Run() { return GameDatas::instance; }

// The first that is open.
constexpr std::pair<std::string_view, std::string_view> screens[] = {{Strings::SCENE_STORE, "store"},
                                                                     {Strings::SCENE_REWARDS, "gift_box"},
                                                                     {Strings::SCENE_MAIN_MENU, "home"},
                                                                     {Strings::SCENE_IN_GAME, "ingame"}};

std::string SelectedTitle(GameMode mode) {
  const SetHandler* set = SetHandler::Of(mode);
  return set ? TextLocalization::GetTextInEnglish(set->TitleKey(set->selected())) : "";
}

}  // namespace

std::string ZelqFireBaseEvents::CurrentRewardID, ZelqFireBaseEvents::timer, ZelqFireBaseEvents::AD_SOURCE,
    ZelqFireBaseEvents::AD_PLACEMENT, ZelqFireBaseEvents::adsEventIngameScource;
std::string ZelqFireBaseEvents::IngameStoreSource, ZelqFireBaseEvents::iapSource;
std::string ZelqFireBaseEvents::SE_UnlockAllSource = "ingame",
            ZelqFireBaseEvents::MPC_UnlockAllSource = "ingame";
std::string ZelqFireBaseEvents::SE_REWARD_NAME;
std::string ZelqFireBaseEvents::DisplaySpecialEventsSource = "Home";
std::string ZelqFireBaseEvents::DisplaySpecialChallengeSource = "home";
std::string ZelqFireBaseEvents::scenario_param;
std::string ZelqFireBaseEvents::resultPlaySource, ZelqFireBaseEvents::votingLevelSelectOpenedSource;

// ---- The mode

std::string_view ZelqFireBaseEvents::CurrentMode() { return NamesOf(Run().GameMode).current; }
std::string_view ZelqFireBaseEvents::CONTENTTYPE() { return ChapterEventName(Run().GameMode); }
std::string_view ZelqFireBaseEvents::ChapterName() { return NamesOf(Run().GameMode).chapter; }
std::string_view ZelqFireBaseEvents::ChapterEventName(GameMode gameMode) { return NamesOf(gameMode).content; }

// ---- The level

std::string ZelqFireBaseEvents::LastEventName() {
  return Run().eventName.empty() ? ReportedLevel::LastPlayed().name : Run().eventName;
}
std::string ZelqFireBaseEvents::LastEventType() {
  return Run().ThemeTagName.empty() ? ReportedLevel::LastPlayed().theme : Run().ThemeTagName;
}

int ZelqFireBaseEvents::GetSwappedLevel(int actualLevel) {
  constexpr std::pair<int, int> swaps[] = {{7, 12}, {28, 88}, {43, 92}};
  for (const auto& [one, other] : swaps) {
    if (actualLevel == one) return other;
    if (actualLevel == other) return one;
  }
  return actualLevel;
}

std::string ZelqFireBaseEvents::GetSpecialEventName() { return SelectedTitle(GameMode::SpecialEvents); }
std::string ZelqFireBaseEvents::GetSpecialChallengeName() {
  return SelectedTitle(GameMode::SpecialChallenge);
}

std::string_view ZelqFireBaseEvents::GetCurrentModelType() {
  return ZelqGameConstants::CurrentModelName == "male_a" ? "male" : "female";
}

std::string_view ZelqFireBaseEvents::GetSceneForAnalytics() {
  for (const auto& [scene, name] : screens) {
    if (Scenes::IsLoaded(scene)) return name;
  }
  return "none";
}

// ---- Reports

void ZelqFireBaseEvents::Send(std::string_view eventName, std::initializer_list<Detail> details) {
  Parameters parameters;
  for (const Detail& each : details) Guarded(eventName, [&] { each.AddTo(parameters); });
  GAHelper::Send(eventName, std::move(parameters));
}

void ZelqFireBaseEvents::ContentName(Parameters& parameters) {
  Detail("content_name", CONTENTTYPE()).AddTo(parameters);
}
void ZelqFireBaseEvents::Level(Parameters& parameters) {
  Detail("level", GetCurrentLevel()).AddTo(parameters);
}

void ZelqFireBaseEvents::ModeEvent(Parameters& parameters) {
  if (Run().GameMode == GameMode::SpecialChallenge)
    IfAny("ffo_event_name", GetSpecialChallengeName()).AddTo(parameters);
  if (Run().GameMode == GameMode::SpecialEvents)
    IfAny("spl_event_name", GetSpecialEventName()).AddTo(parameters);
}

void ZelqFireBaseEvents::ThemeTag(Parameters& parameters) {
  const Mode& mode = Mode::Played();
  if (!mode.opened || !Zelq::GameManager::m_newThemeLevelsSO.isNewThemeLevel(mode.id, mode.SelectedLevel()))
    return;
  const std::string theme = ReportedLevel::InHand().theme;
  Detail("tag_text", NewThemeLevelsSO::GetThemeNameForFirebaseEvent(theme)).AddTo(parameters);
}

void ZelqFireBaseEvents::LevelName(Parameters& parameters) {
  IfAny("level_name", Run().eventName).AddTo(parameters);
}
void ZelqFireBaseEvents::LevelCategory(Parameters& parameters) {
  Detail("level_category", Run().ThemeTagName).AddTo(parameters);
}
void ZelqFireBaseEvents::Session(Parameters& parameters) {
  Detail("session", ZelqGameConstants::SessionCount).AddTo(parameters);
}
void ZelqFireBaseEvents::LevelNameAlways(Parameters& parameters) {
  Detail("level_name", Run().eventName).AddTo(parameters);
}
void ZelqFireBaseEvents::ModelType(Parameters& parameters) {
  Detail("model_type", GetCurrentModelType()).AddTo(parameters);
}
void ZelqFireBaseEvents::CanvasPanel(Parameters& parameters) {
  Detail("canvas_panel", *ZelqPlayerState::ToggleCanvasPanelShift ? "right" : "left").AddTo(parameters);
}
void ZelqFireBaseEvents::RetryMarker(Parameters& parameters) {
  if (Contains(adsEventIngameScource, "retry")) Detail("source_type", "retry_ads").AddTo(parameters);
}
void ZelqFireBaseEvents::SpecialEvent(Parameters& parameters) {
  if (Run().GameMode == GameMode::SpecialEvents) ModeEvent(parameters);
}
void ZelqFireBaseEvents::VotingTickets(Parameters& parameters) {
  if (Run().GameMode != GameMode::Voting) return;
  const int cost = Zelq::Voting::VotingEventHandler::GetDefaultValues().costToEnter.amount;
  Detail("spent_type", BoughtOrEarned(cost, MyGame::CurrencyType::Ticket)).AddTo(parameters);
  Detail("count_tickets", *ZelqPlayerState::TicketBalance).AddTo(parameters);
}

// ---- Words

std::string_view ZelqFireBaseEvents::CurrencyWord(MyGame::CurrencyType currency) {
  using enum MyGame::CurrencyType;
  return currency == Coin ? "coins" : currency == Ticket ? "tickets" : "diamonds";
}

std::string_view ZelqFireBaseEvents::BoughtOrEarned(int amount, MyGame::CurrencyType currency) {
  using enum MyGame::CurrencyType;
  using Player = ZelqPlayerState;
  const int bought = currency == Coin     ? *Player::BoughtCoin
                     : currency == Ticket ? *Player::BoughtTicket
                                          : *Player::BoughtDiamond;
  return 0.8f * static_cast<float>(amount) <= static_cast<float>(bought) ? "bought" : "earned";
}

std::string ZelqFireBaseEvents::EntrySource(std::string_view source) {
  for (const GameScreen screen : {SECarouselSource, RecommendationSource}) {
    if (screen != GameScreen::none) return WordFor(screen);
  }
  return std::string(source);
}
