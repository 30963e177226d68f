/*
 * Declares the reports on gifts, mini games and reward videos, and defines the simple ones inline.
 * An inline report forwards its arguments to Send beside the shared details; those that walk a
 * list of rewards, choose between several currencies or read saved progress are only declared.
 * Callers give an action and mostly a button name or a source, while details such as the level and
 * the mode come from the shared ones.
 */
#pragma once

#include "analytics/ZelqFireBaseEvents.h"
#include "rewards/RewardType.h"

// Gifts, games of chance and the buttons of videos that bring more.
namespace ZelqFireBaseEvents {

// ---- Video buttons. `action` is the video's placement
inline void TapVideoButton(std::string_view action, std::string_view buttonName) {
  // For a report that names no currency; the two overloads below put the currency into the event's
  // name.
  Send("tap_video_button", {ContentName,
                            Level,
                            LevelName,
                            ModeEvent,
                            ThemeTag,
                            IfAny("button_name", buttonName),
                            {"action", action}});
}
// On a lock panel `buttonName` is "sufficient_tray" or "insufficient_tray".
inline void TapVideoButton(std::string_view action, bool isCoin, std::string_view buttonName) {
  // `isCoin` false means diamonds, there being no third name here; another currency needs the
  // overload that takes a CurrencyType.
  Send(isCoin ? "tap_video_button_coins" : "tap_video_button_diamonds",
       {ContentName, Level, ModeEvent, ThemeTag, IfAny("button_name", buttonName), {"action", action}});
}
// Without a currency: several at once.
void TapVideoButton(std::string_view action, MyGame::CurrencyType type, std::string_view buttonName);
// A break in a level is announced, and paid for.
void TriggerAdStartingSoon(Zelq::RewardType::Type rewardType, int amount, GameAction action);

// ---- Gifts
using Rewards = std::vector<Zelq::RewardType>;
// Despite its singular name, `rewardType` is the whole list, and each entry that isn't NONE is
// reported with its amount.
void DisplayDailyReward(std::string_view action, const Rewards& rewardType, std::string_view source);
// The number of diamonds is read from the game's state and not given by the caller.
void DisplayDiamondUpdate(std::string_view action, std::string_view buttonName);
inline void LogDisplayGiftBox(GameAction action, GameScreen source) {
  Send("display_giftbox",
       {ContentName, LevelName, ModeEvent, ThemeTag, Level, {"action", action}, {"source", source}});
}
// The chapter is named after `gameMode` as passed, not through ContentName. The amount's key is
// bare: 5 diamonds are sent as "diamonds" 5.
inline void GiftBoxCollected(GameMode gameMode, bool isCoin, int rewardEarned) {
  Send("gift_box_coins_collected", {{"chapter_name", ChapterEventName(gameMode)},
                                    Level,
                                    LevelNameAlways,
                                    ModeEvent,
                                    {isCoin ? "coins" : "diamonds", rewardEarned}});
}
// The key has a prefix, unlike that of the gift box above: 5 diamonds are sent as "count_diamonds"
// 5.
inline void CollectedFreeGift(bool isCoin, std::string_view itemType, int rewardEarned) {
  Send("collect_freegift", {ContentName,
                            Level,
                            LevelNameAlways,
                            {"item_type", itemType},
                            ModeEvent,
                            {isCoin ? "count_coins" : "count_diamonds", rewardEarned}});
}
// `rewards`: the bonus ones for the button "bonus_reward", else the basic ones.
void SurpriseRewardPopup(std::string_view action, std::string_view buttonname, std::string_view itemName,
                         std::string_view itemType, std::string_view source, const Rewards& rewards);
// `isAttempt` selects the event name; the bonus rewards are reported in both cases.
void SurpriseRewardBonusRewardVideo(std::string_view placement, std::string_view source, bool isAttempt,
                                    const Rewards& bonusRewards);

// ---- What is new
inline void LogWhatsNewPopup(GameAction action, std::string_view text, std::string_view buttonname) {
  Send("display_whats_new_popup",
       {ContentName, Level, {"action", action}, {"text", text}, {"button_name", buttonname}});
}
// The popup's name is fixed, so this report fits no other new feature.
inline void LogNewFeaturePopup(GameAction action, std::string_view buttonname) {
  Send(
      "display_feature_popup",
      {ContentName, Level, {"action", action}, IfAny("button_name", buttonname), {"popup_name", "minigame"}});
}
// Sends MinigamePopupSource as it is, whereas the reports on the games pass it through
// WithTrayCurrency first; the two sources needn't match.
inline void LogMiniGameUpsellPopup(GameAction action, std::string_view buttonname) {
  Send("display_upsell_popup", {ContentName,
                                Level,
                                {"action", action},
                                {"popup_name", "minigame"},
                                LevelName,
                                ModeEvent,
                                IfAny("button_name", buttonname),
                                {"source", MinigamePopupSource}});
}

// ---- The list of free rewards
inline void LogMiniGameRewardButton(GameAction action, GameScreen source, std::string_view buttonname) {
  Send("tap_minigame_reward_button", {ContentName,
                                      Level,
                                      {"action", action},
                                      LevelName,
                                      ModeEvent,
                                      IfAny("button_name", buttonname),
                                      {"source", source}});
}
inline void LogFTUEFreeRewardList(GameAction action, std::string_view minigame) {
  Send("display_ftue_free_rewards_list", {{"action", action}, LevelName, {"minigame", minigame}});
}
// `minigame` is compared with "play_and_earn", which alone adds a state to the report.
void LogFreeRewardList(GameAction action, std::string_view minigame, std::string_view buttonName);

// ---- One of its games
void LogDisplayMiniGame(GameAction action, std::string_view minigame, std::string_view buttonName);
// `level` counts only for games other than "spot_the_difference", whose level is taken from the
// saved progress.
void LogMiniGameStartLevel(std::string_view minigameName, int level);
void LogDisplayMiniGameGamePlay(GameAction action, std::string_view minigame, MiniGameStatus status,
                                std::string_view buttonName);
void LogDisplayMiniGameAbandon(GameAction action, std::string_view minigame, MiniGameStatus status,
                               std::string_view buttonName);
// With CurrencyType::None no prize is reported and `amount` is ignored.
void LogDisplayMiniGameReward(GameAction action, std::string_view minigame, MiniGameStatus status,
                              MyGame::CurrencyType currencyType, int amount, std::string_view buttonName);
// A video has multiplied a prize, or brought another go.
void LogUnlockItemMiniGame(std::string_view itemName, std::string_view placement, bool isAttempt, int coins,
                           int diamonds, int tickets);

}  // namespace ZelqFireBaseEvents
