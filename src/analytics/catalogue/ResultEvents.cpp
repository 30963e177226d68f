#include "analytics/catalogue/ResultEvents.h"

#include <algorithm>
#include <cmath>

#include "base/Saturate.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/ByMode.h"
#include "events/SetHandler.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;
using namespace ZelqFireBaseEvents;

namespace {

Detail Opponent() {
  const GameDatas& run = GameDatas::instance;
  return All({{"result", run.myCurrentScore > run.botScore ? "win" : "lose"},
              {"time_spent", run.timeSpent},
              {"bot_score", Saturated<int>(std::nearbyint(run.botScore / 10))}});
}

struct Pay {
  int reward, bonus, closingBalance;
};

void Submit(std::string_view eventName, Pay coins, Pay diamonds, float seconds) {
  const GameMode mode = GameDatas::instance.GameMode;
  const bool hasDiamonds = Game::DiamondRange > 0;
  Send(eventName, {When(mode == GameMode::Multiplayer, {Opponent()}),
                   ContentName,
                   Level,
                   When(mode == GameMode::SpecialChallenge, {Opponent()}),
                   ModeEvent,
                   MilestoneStars,
                   When(mode == GameMode::SpecialEvents && Game::isMultiPlayerGameplay(), {Opponent()}),
                   ThemeTag,
                   LevelCategory,
                   LevelNameAlways,
                   {"assest_id", Game::outfitID},
                   {"count_coins", coins.reward},
                   When(hasDiamonds, {{"count_diamonds", diamonds.reward}}),
                   {"closing_coin_balance", coins.closingBalance},
                   When(hasDiamonds, {{"closing_diamond_balance", diamonds.closingBalance}}),
                   {"count_tickets", 0},
                   {"closing_tickets_balance", *Player::TicketBalance},
                   {"bounty_coins", coins.bonus},
                   When(hasDiamonds, {{"bounty_diamonds", diamonds.bonus}}),
                   {"score", Game::RoundOffScore()},
                   {"level_time", seconds},
                   CanvasPanel,
                   ModelType,
                   {"closet", Zelq::GameManager::Instance().CLOSET_ITEM}});
}

using Family = AppliedItems::Family;
using List = AppliedItems::List;
constexpr std::pair<const char*, List Family::*> kindNames[] = {{"free", &Family::free},
                                                                {"locked", &Family::locked},
                                                                {"hot", &Family::hot},
                                                                {"perfect", &Family::perfect},
                                                                {"closet", &Family::closet}};

const AppliedItems::Kinds& Applied() { return Zelq::GameManager::Instance().applied; }

Detail Items(const std::string& kind, const List& items, const Detail& places = {}) {
  return All({{kind + "_asset_id", items.Ids()}, places, {kind + "_asset_count", items.Count()}});
}

Detail ByRelevance(const std::string& relevance, const List& items) {
  return All({{relevance + "_asset_id", items.Ids()}, {"count_" + relevance, items.Count()}});
}

Detail WithPlaces(const Family& family) {
  Detail kinds;
  for (const auto& [name, kind] : kindNames) {
    const List& items = family.*kind;
    kinds.Add({Items(name, items, {std::string(name) + "_category_placement_name", items.Placements()})});
  }
  return All({kinds, {"total_accessory_count", family.Total()}});
}

bool IsRowSwitchedTo(int value) {
  return GameDatas::instance.DynamicBUDVisibilityData["endscreen"].Write() == std::to_string(value);
}

}  // namespace

// ---- The look is in

void ZelqFireBaseEvents::MilestoneStars(Parameters& parameters) {
  const SetHandler* set = SetHandler::Played();
  if (!set || set->twin.mode != GameMode::SpecialEvents || !set->Current()) return;
  All({{"milestone_star_collected", set->Current()->TotatlStars()},
       {"total_milestone_star", set->Config().StarsToWin()}})
      .AddTo(parameters);
}

void ZelqFireBaseEvents::SubmitLook(int coinsRewarded, int diamondRewarded, float levelTotalSeconds,
                                    int coinsBonus, int diamondBonus) {
  Submit(
      "submit_level",
      {coinsRewarded, coinsBonus, SaturatedSum(coinsRewarded + coinsBonus, *Player::CoinBalance)},
      {diamondRewarded, diamondBonus, SaturatedSum(diamondRewarded + diamondBonus, *Player::DiamondBalance)},
      levelTotalSeconds);
}

void ZelqFireBaseEvents::SubmitLevel(int coinsRewarded, int diamondRewarded, float levelTotalSeconds,
                                     int coinsBonus, int diamondBonus) {
  Submit("submit_level_endscreen", {coinsRewarded, coinsBonus, Player::CoinBalance},
         {diamondRewarded, diamondBonus, Player::DiamondBalance}, levelTotalSeconds);
}

// ---- What it was made of

void ZelqFireBaseEvents::AssetSubmitLevel() {
  const AppliedItems::Kinds& look = Applied();
  Detail kinds;
  for (const auto& [name, kind] : kindNames) kinds.Add({Items(name, look.general.*kind)});
  Send("apply_assets", {ContentName,
                        Level,
                        LevelName,
                        ModeEvent,
                        {"hair_color_no", GameDatas::instance.HairColorNo},
                        kinds,
                        ByRelevance("relevant", look.relevant),
                        ByRelevance("relevant_free", look.relevantFree),
                        ByRelevance("irrelevant", look.irrelevant),
                        ByRelevance("irrelevant_free", look.irrelevantFree),
                        {"total_asset_count", look.general.Total()}});
  Zelq::GameManager::Instance().ResetPurchaseList();
}

void ZelqFireBaseEvents::AssetRecycledSubmitLevel() {
  const Family& recycled = Applied().recycled;
  Detail kinds;
  for (const auto& [name, kind] : kindNames)
    kinds.Add({Items(std::string(name) + "_recycled", recycled.*kind)});
  Send("apply_assets_recycled", {ContentName,
                                 Level,
                                 ModeEvent,
                                 ThemeTag,
                                 LevelCategory,
                                 kinds,
                                 {"total_asset_count", recycled.Total()}});
  Zelq::GameManager::Instance().ResetPurchaseList();
}

void ZelqFireBaseEvents::FreeAssetSubmit() {
  const AppliedItems::Kinds& look = Applied();
  if (look.general.locked.Count() + look.general.hot.Count() + look.general.perfect.Count() > 0) return;
  Send("apply_free_assets",
       {ContentName,
        Level,
        LevelName,
        ModeEvent,
        ThemeTag,
        LevelCategory,
        {"hair_color_no", GameDatas::instance.HairColorNo},
        When(look.recycled.free.Count() > 0, {{"free_recycled_asset_id", look.recycled.free.Ids()}}),
        ByRelevance("relevant", look.relevantFree),
        ByRelevance("irrelevant", look.irrelevantFree),
        {"locked_item", "no"},
        Items("free", look.general.free)});
}

void ZelqFireBaseEvents::ApplyAssetsAccessories() {
  Send("apply_assets_accessories",
       {ContentName, Level, LevelName, ModeEvent, ThemeTag, WithPlaces(Applied().accessories)});
}

void ZelqFireBaseEvents::ApplyAssetsJewelleries() {
  Send("apply_assets_jewellery",
       {ContentName, Level, ModeEvent, ThemeTag, LevelName, WithPlaces(Applied().jewelleries)});
}

// ---- Beside the opponent's

void ZelqFireBaseEvents::DisplayResultScreen_Countdown(GameAction action) {
  const GameDatas& run = GameDatas::instance;
  const bool isEarly = Zelq::GameManager::Instance().TimeTick > 1;
  Send("display_result_screen",
       {ContentName,
        Level,
        When(run.GameMode == GameMode::Multiplayer,
             {{"time_spent", run.timeSpent}, {"get_time", isEarly ? "beforetime" : "ontime"}}),
        ModeEvent,
        ThemeTag,
        {"action", action}});
}

// ---- The result screen

void ZelqFireBaseEvents::DisplayThemeEndText(std::string_view theme, std::string_view title) {
  Send("display_theme_endtext", {ContentName,
                                 Level,
                                 LevelName,
                                 ModeEvent,
                                 ThemeTag,
                                 {"theme_name", theme},
                                 {"theme_text", title},
                                 {"language", NameOf(*Player::CurrentLanguage)}});
}

// ---- Its row of modes

void ZelqFireBaseEvents::TriggerDisplayBUD(GameMode mode, GameAction action, bool isLocked,
                                           int remainingLevel) {
  constexpr ByMode<const char*> slots{"sp", "mp", "sss", "spl_event", "vf", "moregames"};
  Send(std::string("display_bud_") + (mode == GameMode::NONE ? "moregames" : slots[mode]),
       {ModeEvent,
        ThemeTag,
        ContentName,
        Level,
        {"state", isLocked ? "locked" : "unlocked"},
        {"count_level_remaining", std::max(remainingLevel, 0)},
        {"dynamic_state", IsRowSwitchedTo(1) ? "on" : "off"},
        {"action", IsRowSwitchedTo(0) ? GameAction::hide : action}});
}

void ZelqFireBaseEvents::LogBUDStatus() {
  Send("get_bud_dynamics_status", {{"status", IsRowSwitchedTo(1) ? "on" : "off"}});
}
