#include "analytics/EventContext.h"

#include <utility>

#include "analytics/GAHelper.h"
#include "base/Log.h"
#include "base/Text.h"
#include "core/GameDataManager.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/Strings.h"
#include "engine/Scenes.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"

namespace {

struct ModeNames {
  const char *current, *content, *chapter;
};
constexpr ModeNames noMode{"no_chapter", "no_chapter", "no_chapter"};
constexpr ModeNames modes[] = {{"singleplayer", "singleplayer", EventContext::STYLE_DIARY},
                               {"multiplayer", "multiplayer", EventContext::STYLE_EVENTS},
                               {"no_chapter", "superstarstudio", EventContext::SUPER_STAR_STUDIO},
                               {"specialevents", "special_event", EventContext::SPECIAL_EVENT},
                               {"no_chapter", "voting_feature", "voting_event"},
                               {"bridal_faceoff", "vuzezoz_ivarare", EventContext::SPECIAL_CHALLENGE}};

const ModeNames& NamesOf(GameMode mode) {
  const auto index = static_cast<size_t>(mode);
  return index < std::size(modes) ? modes[index] : noMode;
}

GameDatas& Run() { return GameDatas::instance; }

// The first that is open.
constexpr std::pair<std::string_view, std::string_view> screens[] = {{Strings::SCENE_STORE, "store"},
                                                                     {Strings::SCENE_REWARDS, "gift_box"},
                                                                     {Strings::SCENE_MAIN_MENU, "home"},
                                                                     {Strings::SCENE_IN_GAME, "ingame"}};

}  // namespace

std::string EventContext::CurrentRewardID, EventContext::timer, EventContext::AD_SOURCE,
    EventContext::AD_PLACEMENT, EventContext::adsEventIngameScource;
std::string EventContext::IngameStoreSource, EventContext::iapSource;
std::string EventContext::SE_UnlockAllSource = "ingame", EventContext::MPC_UnlockAllSource = "ingame";
std::string EventContext::SE_REWARD_NAME;
std::string EventContext::DisplaySpecialEventsSource = "Home";
std::string EventContext::DisplaySpecialChallengeSource = "home";
std::string EventContext::scenario_param;
std::string EventContext::resultPlaySource, EventContext::votingLevelSelectOpenedSource;

// ---- The mode

std::string_view EventContext::CurrentMode() { return NamesOf(Run().GameMode).current; }
std::string_view EventContext::CONTENTTYPE() { return ChapterEventName(Run().GameMode); }
std::string_view EventContext::ChapterName() { return NamesOf(Run().GameMode).chapter; }
std::string_view EventContext::ChapterEventName(GameMode gameMode) { return NamesOf(gameMode).content; }

// ---- The level

int EventContext::GetCurrentLevel() {
  switch (Run().GameMode) {
    case GameMode::Multiplayer: return static_cast<int>(ParseWhole(Run().EventCount).value_or(0)) + 1;
    case GameMode::SpecialEvents: return Run().SpecialEventID + 1;
    case GameMode::SpecialChallenge: return Run().SpecialChallengeID + 1;
    default: return Run().contestId + 1;
  }
}

std::string EventContext::LastEventName() {
  if (!Run().eventName.empty()) return Run().eventName;
  const auto& last = *ZelqGameConstants::GetLastPlayedData;
  return GameDataManager::EventsContest(last.gameMode).EventName(last.level);
}

std::string EventContext::LastEventType() {
  if (!Run().ThemeTagName.empty()) return Run().ThemeTagName;
  const auto& last = *ZelqGameConstants::GetLastPlayedData;
  return GameDataManager::EventsContest(last.gameMode).EventType(last.level);
}

int EventContext::GetSwappedLevel(int actualLevel) {
  constexpr std::pair<int, int> swaps[] = {{7, 12}, {28, 88}, {43, 92}};
  for (const auto& [one, other] : swaps) {
    if (actualLevel == one) return other;
    if (actualLevel == other) return one;
  }
  return actualLevel;
}

std::string EventContext::GetSpecialEventName() {
  return TextLocalization::GetTextInEnglish("_specialevents");
}
std::string EventContext::GetSpecialChallengeName() {
  return TextLocalization::GetTextInEnglish("_specialchallenges");
}

std::string_view EventContext::GetSceneForAnalytics() {
  for (const auto& [scene, name] : screens) {
    if (Scenes::IsLoaded(scene)) return name;
  }
  return "none";
}

// ---- Reports

void EventContext::Send(std::string_view eventName, std::initializer_list<Detail> details) {
  Parameters parameters;
  for (const Detail& each : details) Guarded(eventName, [&] { each.AddTo(parameters); });
  GAHelper::Send(eventName, std::move(parameters));
}

void EventContext::ContentName(Parameters& parameters) {
  Detail("content_name", CONTENTTYPE()).AddTo(parameters);
}
void EventContext::Level(Parameters& parameters) { Detail("level", GetCurrentLevel()).AddTo(parameters); }

void EventContext::ModeEvent(Parameters& parameters) {
  if (Run().GameMode == GameMode::SpecialChallenge)
    IfAny("ffo_event_name", GetSpecialChallengeName()).AddTo(parameters);
  if (Run().GameMode == GameMode::SpecialEvents)
    IfAny("spl_event_name", GetSpecialEventName()).AddTo(parameters);
}

void EventContext::ThemeTag(Parameters& parameters) {
  const GameMode mode = Run().GameMode;
  const int level = ZelqPlayerState::SelectedEventID;
  if (!Zelq::GameManager::m_newThemeLevelsSO.isNewThemeLevel(mode, level)) return;
  const std::string& theme = GameDataManager::EventsContest(mode).EventType(level);
  Detail("tag_text", NewThemeLevelsSO::GetThemeNameForFirebaseEvent(theme)).AddTo(parameters);
}

void EventContext::LevelName(Parameters& parameters) {
  IfAny("level_name", Run().eventName).AddTo(parameters);
}
void EventContext::LevelCategory(Parameters& parameters) {
  Detail("level_category", Run().ThemeTagName).AddTo(parameters);
}
void EventContext::Session(Parameters& parameters) {
  Detail("session", ZelqGameConstants::SessionCount).AddTo(parameters);
}
