#include "ads/AdPacing.h"

#include <algorithm>
#include <initializer_list>

#include "ads/ZelqAdHelper.h"
#include "base/Saturate.h"
#include "core/GameDatas.h"
#include "core/data/ByMode.h"
#include "core/data/Strings.h"
#include "engine/Scenes.h"
#include "state/facades/ZelqGameConstants.h"

namespace AdPacing {
namespace {

using Game = ZelqGameConstants;
using enum ButtonName;

bool IsOneOf(ButtonName button, std::initializer_list<ButtonName> buttons) {
  return std::ranges::count(buttons, button) > 0;
}
bool LeavesVotingResult(ButtonName button) {
  return IsOneOf(button, {voting_continue, voting_device_backbutton, voting_close, voting_later});
}
bool Plays(std::string_view miniGame) { return Game::isMiniGame && ZelqAdHelper::MiniGameName == miniGame; }

Threshold InVoting() {
  return {Game::InterstitialTimerVotingEndScreen, Game::VotingEndScreenPostRVIntTimer, ""};
}
Threshold InWordConnect(ButtonName button) {
  const int atSkip = Game::WordConnectSkipLevelIntTimer;
  if (button == skip_level) return {atSkip, atSkip, "WordConnect Skip Interstitial timer"};
  return {Game::WordConnectInterstitialTimer, Game::WordConnectPostRVIntTimer,
          "WordConnect Interstitial timer"};
}
Threshold Elsewhere() {
  if (Game::isMiniGame)
    return {Game::MinigameInterstitialTimer, Game::MiniGamePostRVIntTimer, "Minigame Interstitial timer"};
  return {Game::InterstitialTimerEndScreen, Game::EndScreenPostRVIntTimer, "End screen Interstitial timer"};
}

const char* WordConnectPlacement(ButtonName button) {
  using Names = ZelqAdHelper::WordConnectPlacements;
  if (IsOneOf(button, {ingame_back_button, abandon_device_backbutton, back_button, levelcleared_close,
                       ingame_close, allcategories_close, category_level_close, levelcleared_back,
                       category_level_back, allcategories_back}))
    return Names::INT_ABONDON;
  if (IsOneOf(button, {next, play_level, all_categories})) return Names::INT_PLAY;
  return button == skip_level ? Names::INT_SKIP_LEVEL : "";
}

std::string MiniGamePlacement(ButtonName button) {
  if (Plays("spot_the_difference")) return ZelqAdHelper::ActionType_STD;
  if (Plays("word_connect")) return WordConnectPlacement(button);
  if (button != next) return "";
  return Plays("spin_wheel") ? "int_spinwheel_interim" : "int_scratchcard_interim";
}

struct Placements {
  const char *inLevel, *afterLevel;
  // One button of the mode has a placement of its own.
  ButtonName special = none;
  const char* atSpecial = "";
};
constexpr ByMode<Placements> placements{
    {"int_ingame_ad_badge_sp", "int_sp_endscrn_sp"},
    {"int_ingame_ad_badge_mp", "int_mp_endscrn_mp"},
    {"int_ingame_ad_badge_sss", "int_sss_endscrn_sss"},
    {"int_ingame_ad_badge_se", "int_se_endscrn_se", mega_mile_next, "int_spl_evnt_bonus_rwd"},
    {"int_ingame_ad_badge_vf", "int_endscrn_vf", minigame, "int_sp_minigame_sp"},
    {"int_ingame_ad_badge_ffo", "int_se_endscrn_ffo", mpc_mega_mile_next, "int_ffo_bonus_rwd"}};

}  // namespace

bool Threshold::HasPassed(int secondsEarly) const {
  const bool followsVideo = ZelqAdHelper::IsRvRewarded() || ZelqAdHelper::IsRvInterstitial();
  const int seconds = followsVideo ? afterVideo : normally;
  return ZelqAdHelper::interstitialTimer >= static_cast<float>(SaturatedDifference(seconds, secondsEarly));
}

Threshold ForBreak(ButtonName button) {
  if (LeavesVotingResult(button)) return InVoting();
  if (button == none) return InLevel();
  return Plays("word_connect") ? InWordConnect(button) : Elsewhere();
}

Threshold InLevel() {
  return {*Game::InterstitialTimer, Game::IngamePostRVIntTimer, "In-game Interstitial timer"};
}

Threshold ForOpenScreen() {
  return Scenes::IsLoaded(Strings::SCENE_VOTING_SCREEN) ? InVoting() : Elsewhere();
}

bool IsSpared() { return Game::AppRatorShown || Game::InstaPopupShown; }

std::string PlacementOf(ButtonName button) {
  if (Game::isMiniGame) return MiniGamePlacement(button);
  GameMode mode = GameDatas::instance.GameMode;
  if (mode == GameMode::NONE) mode = GameMode::Voting;
  const Placements& names = placements[mode];
  if (button == none) return names.inLevel;
  if (button == names.special) return names.atSpecial;
  return mode == GameMode::Voting && LeavesVotingResult(button) ? "int_reward_vf" : names.afterLevel;
}

}  // namespace AdPacing
