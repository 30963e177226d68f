#include "analytics/catalogue/AdEvents.h"

#include <utility>

#include "ads/ZelqAdHelper.h"
#include "core/data/Strings.h"
#include "engine/Scenes.h"
#include "minigames/spotdiff/SavedProgress.h"
#include "state/facades/ZelqGameConstants.h"
#include "styling/StylingState.h"

namespace {

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

// The first that is open.
constexpr std::pair<std::string_view, std::string_view> sources[] = {
    {Strings::SCENE_MAIN_MENU, "home"},
    {Strings::SCENE_STORE, "store"},
    {Strings::SCENE_IN_GAME, ""},  // by what is open there
    {Strings::SCENE_END_SCENE, "levelend"},
    {Strings::SCENE_SCORE_SCENE, "levelend"},
    {Strings::SCENE_OFFLINE_EVENTS_LISTS, "levelselect"},
    {Strings::SCENE_ONLINE_EVENTS_LISTS, "levelselect"},
    {Strings::SCENE_SUPER_STAR_STUDIO_EVENTS_LISTS, "levelselect"},
    {Strings::SCENE_VOTING_SCREEN, "voting_gameplay_screen"},
    {Strings::SCENE_VOTING_RESULTS, "levelend_result_screen_vf"}};

std::string SourceWhileStyling() {
  using enum MyGame::CurrencyType;
  if (Game::isGamePaused) return "pausescreen";
  const StylingState* styling = StylingState::Current();
  const auto price =
      styling && styling->lockedItemCategory ? styling->lockedItemCategory->currencyType : None;
  const std::string tray =
      styling && styling->event_notEnoughOpen ? "insufficient_tray_" : "sufficient_tray_";
  return tray + (price == Coin ? "coins" : price == Ticket ? "tickets" : "diamonds");
}

std::string Source() {
  if (Game::isMiniGame) return WordFor(Events::MinigamePopupSource);
  for (const auto& [scene, source] : sources) {
    if (Scenes::IsLoaded(scene)) return source.empty() ? SourceWhileStyling() : std::string(source);
  }
  return "home";
}

void MiniGameLevel(Detail::Parameters& parameters) {
  using Helper = ZelqAdHelper;
  using namespace ZelqPlugin::STD;
  const int spotLevel = CurrentLevelForEvents > 0 ? CurrentLevelForEvents : GetProgression().currentLevel;
  if (Helper::MiniGameName == "spot_the_difference" && !Helper::ActionType_STD.empty())
    Detail("minigame_level", spotLevel).AddTo(parameters);
  if (Helper::MiniGameName == "word_connect" && !Helper::ActionType_WordConnect.empty())
    Detail("minigame_level", Game::LastCompletedWordConnectLevel + 1).AddTo(parameters);
}

void Timer(Detail::Parameters& parameters) { Detail("timer", Events::timer).AddTo(parameters); }
void NoTimer(Detail::Parameters& /*parameters*/) {}

}  // namespace

void ZelqFireBaseEvents::TriggerAdsEvents(AdType adType, AdStatus adStatus) {
  const std::string breakName =
      adType == AdType::interstitial ? ZelqAdHelper::GetPlacementName(AdsStatusButtonName) : "";
  const bool hasButton = AdsStatusButtonName != ButtonName::none;
  Send("get_ads_status", {ContentName,
                          Level,
                          LevelName,
                          ModeEvent,
                          ThemeTag,
                          {"ads_type", WordFor(adType)},
                          {"source", Source()},
                          {"type", breakName.empty() ? CurrentRewardID : breakName},
                          breakName.empty() ? NoTimer : Timer,
                          IfAny("button_name", hasButton ? WordFor(AdsStatusButtonName) : ""),
                          LevelName,
                          MiniGameLevel,
                          {"status", WordFor(adStatus)}});
}

void ZelqFireBaseEvents::LogAdClick(AdType adType) {
  Send("get_ads_click",
       {ContentName, ModeEvent, ThemeTag, Level, {"action", "click"}, {"ads_type", WordFor(adType)}});
}
