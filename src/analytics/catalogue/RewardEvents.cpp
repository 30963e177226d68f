/*
 * Builds the analytics events for gifts, reward videos, the ad announcement and the mini games,
 * and hands each to Send as a name with a list of details. Helpers at the top turn rewards, prizes
 * and the mini game source into details, which leaves the public functions to decide what belongs
 * in a report. Values such as the popup source, the diamond count and the saved game level are
 * read from shared state during the call, so that state has to be current beforehand.
 */
#include "analytics/catalogue/RewardEvents.h"

#include "analytics/catalogue/ItemEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "base/Find.h"
#include "core/data/Strings.h"
#include "engine/Scenes.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

using MyGame::CurrencyType;
using namespace ZelqFireBaseEvents;

namespace {

// Makes one entry per reward, its key being the prefix joined to the word for its currency; an
// empty list gives an empty detail. The daily reward uses the prefix "count_", the surprise reward
// "reward_".
Detail Amounts(const std::string& prefix, const Rewards& rewards) {
  Detail amounts;
  for (const Zelq::RewardType& each : rewards) {
    // A reward of type NONE is passed over before its currency is asked for.
    if (each.SelectedType != Zelq::RewardType::Type::NONE)
      amounts.Add({{prefix + std::string(CurrencyWord(each.Currency())), each.Amount}});
  }
  return amounts;
}

// The currency's word serves twice, as a value and as part of a key: "coins" with 20 gives
// currency_type "coins" and count_coins 20.
Detail Prize(std::string_view currency, int amount) {
  return All({{"currency_type", currency}, {"count_" + std::string(currency), amount}});
}
// Read anew at each call, so a report carries the popup source as it stands at that moment.
Detail MiniGameSource() { return {"source", WithTrayCurrency(MinigamePopupSource)}; }

// Common body of the gameplay, abandon and reward reports. The first two pass no prize and get the
// empty default; a detail added here reaches all three events.
void TellOfGame(std::string_view eventName, GameAction action, std::string_view minigame,
                MiniGameStatus status, std::string_view buttonName, const Detail& prize = {}) {
  Send(eventName, {ContentName,
                   Level,
                   {"action", action},
                   LevelName,
                   MiniGameSource(),
                   {"minigame", minigame},
                   ModeEvent,
                   prize,
                   IfAny("button_name", buttonName),
                   {"status", WordFor(status)}});
}

}  // namespace

// ---- Video buttons. `action` is the video's placement

void ZelqFireBaseEvents::TapVideoButton(std::string_view action, MyGame::CurrencyType type,
                                        std::string_view buttonName) {
  // The currency becomes part of the event's name and not a detail: None gives
  // "tap_video_button_combo".
  const std::string reward(type == CurrencyType::None ? "combo" : CurrencyWord(type));
  Send("tap_video_button_" + reward, {ContentName,
                                      Level,
                                      LevelName,
                                      SpecialEvent,
                                      ThemeTag,
                                      IfAny("button_name", buttonName),
                                      {"action", action}});
}

void ZelqFireBaseEvents::TriggerAdStartingSoon(Zelq::RewardType::Type rewardType, int amount,
                                               GameAction action) {
  using enum Zelq::RewardType::Type;
  // With action none, the amount and the action are both left out. Otherwise the amount goes under
  // count_diamonds or count_coins; a reward of another type, such as a ticket, is reported without
  // its amount. The source depends on whether the voting scene is loaded at the call.
  Send("display_ads_starting_soon",
       {ContentName,
        Level,
        LevelNameAlways,
        ModeEvent,
        ThemeTag,
        When(action != GameAction::none, {When(rewardType == DIAMOND, {{"count_diamonds", amount}}),
                                          When(rewardType == COIN, {{"count_coins", amount}}),
                                          {"action", action}}),
        {"source", Scenes::IsLoaded(Strings::SCENE_VOTING_SCREEN) ? "voting_gameplay_screen" : "ingame"},
        {"ads_seen", "interstitials"}});
}

// ---- Gifts

void ZelqFireBaseEvents::DisplayDailyReward(std::string_view action, const Rewards& rewardType,
                                            std::string_view source) {
  using enum Zelq::RewardType::Type;
  // A null from the search means that no reward has the type, so an empty list answers false for
  // all three currencies.
  const auto has = [&](auto type) {
    return FindBy(rewardType, type, &Zelq::RewardType::SelectedType) != nullptr;
  };
  Send("display_daily_reward", {{"action", action},
                                Amounts("count_", rewardType),
                                WhichCurrencies(has(COIN), has(DIAMOND), has(TICKET)),
                                {"source", source}});
}

void ZelqFireBaseEvents::DisplayDiamondUpdate(std::string_view action, std::string_view buttonName) {
  // The count isn't passed in: it is InGameDiamond as read at the call.
  Send("display_ftue_introducing_diamonds", {{"action", action},
                                             IfAny("button_name", buttonName),
                                             {"count_diamonds", *ZelqGameConstants::InGameDiamond},
                                             {"currency_type", "diamond"}});
}

void ZelqFireBaseEvents::SurpriseRewardPopup(std::string_view action, std::string_view buttonname,
                                             std::string_view itemName, std::string_view itemType,
                                             std::string_view source, const Rewards& rewards) {
  // The amounts are added for the button "bonus_reward" or the action "tap", by exact comparison.
  // In a report that is neither, the list of rewards has no effect.
  Send("suprise_reward_popup",
       {ContentName,
        Level,
        {"action", action},
        LevelName,
        IfAny("button_name", buttonname),
        ModeEvent,
        When(buttonname == "bonus_reward" || action == "tap", {Amounts("reward_", rewards)}),
        {"item_name", itemName},
        {"item_type", itemType},
        {"source", source}});
}

void ZelqFireBaseEvents::SurpriseRewardBonusRewardVideo(std::string_view placement, std::string_view source,
                                                        bool isAttempt, const Rewards& bonusRewards) {
  // `isAttempt` decides the event name through UnlockEvent and nothing else; the details are the
  // same either way. The placement is sent as "type".
  Send(UnlockEvent(isAttempt), {ContentName,
                                Level,
                                LevelName,
                                ModeEvent,
                                {"item_name", "surprise_reward"},
                                {"item_type", "rewards"},
                                {"type", placement},
                                Amounts("reward_", bonusRewards),
                                VideoKind,
                                {"source", source}});
}

// ---- The list of free rewards

void ZelqFireBaseEvents::LogFreeRewardList(GameAction action, std::string_view minigame,
                                           std::string_view buttonName) {
  // A state is sent for "play_and_earn" alone, "on" or "off" by whether in-game ads can be shown
  // at the call.
  Send("display_free_rewards_list",
       {ContentName,
        Level,
        LevelName,
        {"action", action},
        MiniGameSource(),
        ModeEvent,
        IfAny("button_name", buttonName),
        When(minigame == "play_and_earn", {{"state", *ZelqPlayerState::CanShowIngameAds ? "on" : "off"}}),
        {"minigame", minigame}});
}

// ---- One of its games

void ZelqFireBaseEvents::LogDisplayMiniGame(GameAction action, std::string_view minigame,
                                            std::string_view buttonName) {
  Send("display_minigame", {ContentName,
                            Level,
                            {"action", action},
                            LevelName,
                            MiniGameSource(),
                            ModeEvent,
                            IfAny("button_name", buttonName),
                            {"minigame", minigame}});
}

void ZelqFireBaseEvents::LogMiniGameStartLevel(std::string_view minigameName, int level) {
  // For "spot_the_difference" the saved progress replaces the level passed in: with 12 saved, a
  // call with 3 still reports 12. Other games are reported with the caller's number.
  const int saved =
      ScriptableObjectHolder::instance.PlayerStateScriptObj.spotTheDifferenceProgress.currentLevel;
  Send("start_level",
       {{"content_name", minigameName}, {"level", minigameName == "spot_the_difference" ? saved : level}});
}

void ZelqFireBaseEvents::LogDisplayMiniGameGamePlay(GameAction action, std::string_view minigame,
                                                    MiniGameStatus status, std::string_view buttonName) {
  TellOfGame("display_minigame_gameplay", action, minigame, status, buttonName);
}

void ZelqFireBaseEvents::LogDisplayMiniGameAbandon(GameAction action, std::string_view minigame,
                                                   MiniGameStatus status, std::string_view buttonName) {
  TellOfGame("display_minigame_abandon", action, minigame, status, buttonName);
}

void ZelqFireBaseEvents::LogDisplayMiniGameReward(GameAction action, std::string_view minigame,
                                                  MiniGameStatus status, MyGame::CurrencyType currencyType,
                                                  int amount, std::string_view buttonName) {
  // Without a currency the prize is left out, and the amount with it.
  TellOfGame("display_minigame_reward", action, minigame, status, buttonName,
             When(currencyType != CurrencyType::None, {Prize(CurrencyWord(currencyType), amount)}));
}

void ZelqFireBaseEvents::LogUnlockItemMiniGame(std::string_view itemName, std::string_view placement,
                                               bool isAttempt, int coins, int diamonds, int tickets) {
  // Only one currency is reported, the first above zero in the order coins, tickets, diamonds: 0
  // coins, 2 tickets and 5 diamonds give currency_type "tickets" and count_tickets 2. If none is
  // above zero the prize is empty.
  const Detail prize = coins > 0     ? Prize("coins", coins)
                       : tickets > 0 ? Prize("tickets", tickets)
                                     : When(diamonds > 0, {Prize("diamonds", diamonds)});
  Send(UnlockEvent(isAttempt), {ContentName,
                                Level,
                                {"item_name", itemName},
                                {"type", placement},
                                {"item_type", "rewards"},
                                {"item_category", "rewards"},
                                LevelName,
                                prize,
                                ModeEvent,
                                VideoKind,
                                MiniGameSource()});
}
