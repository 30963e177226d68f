#pragma once

#include "analytics/ZelqFireBaseEvents.h"

// From the submitted look to the payout, and the ways on from there.
namespace ZelqFireBaseEvents {

// In a special event: its stars, and how many win the mega gift.
void MilestoneStars(Parameters& parameters);

// ---- The look is in
// From the styling screen: the balances as they will be.
void SubmitLook(int coinsRewarded, int diamondRewarded, float levelTotalSeconds, int coinsBonus,
                int diamondBonus);
// From the result screen: the balances as they are.
void SubmitLevel(int coinsRewarded, int diamondRewarded, float levelTotalSeconds, int coinsBonus,
                 int diamondBonus);
inline void Screen(std::string_view screen) { Send("screen", {ModeEvent, {screen, CONTENTTYPE()}}); }

// ---- What it was made of
// These two also forget what was bought in the level.
void AssetSubmitLevel();
void AssetRecycledSubmitLevel();
// Only of a look that cost nothing.
void FreeAssetSubmit();
void ApplyAssetsAccessories();
void ApplyAssetsJewelleries();

// ---- Beside the opponent's
void DisplayResultScreen_Countdown(GameAction action);
// `buttonname`: whose look it is.
inline void LogZoomFeatureAccessInCompareScreen(GameAction action, std::string_view buttonname,
                                                std::string_view source) {
  Send("tap_zoom_button", {ContentName,
                           ModeEvent,
                           ThemeTag,
                           Level,
                           {"source", source},
                           {"action", action},
                           LevelName,
                           {"user", buttonname}});
}
inline void AbondenLevel(std::string_view action) {
  Send("abondon_level",
       {ContentName, ModeEvent, ThemeTag, LevelNameAlways, LevelCategory, Level, {"action", action}});
}

// ---- The result screen
// The amounts are told only of a "claim".
inline void LogDisplayEndScreen(GameAction action, std::string_view buttonName, int coins = 0,
                                int diamonds = 0) {
  Send("display_end_screen",
       {ContentName,
        Level,
        LevelName,
        ModeEvent,
        MilestoneStars,
        ThemeTag,
        IfAny("button_name", buttonName),
        VotingTickets,
        When(buttonName == "claim", {{"count_coins", coins}, {"count_diamonds", diamonds}}),
        {"action", action}});
}
// "chapter_endscreen_1" up to the claim, "chapter_endscreen_2" after it. Scores go to 100.
inline void LogChapterEndscreenEvents(std::string_view eventname, GameAction action,
                                      std::string_view buttonname, int score, int botscore, int countcoins,
                                      int countdiamonds) {
  Send(eventname, {ContentName,
                   Level,
                   LevelNameAlways,
                   ModeEvent,
                   {"button_name", buttonname},
                   When(score >= 1, {{"score", score / 10}}),
                   When(botscore >= 1, {{"bot_score", botscore / 10}}),
                   {"count_coins", countcoins},
                   {"count_diamonds", countdiamonds},
                   {"result", score > botscore ? "win" : "lose"},
                   {"action", action}});
}
void DisplayThemeEndText(std::string_view theme, std::string_view title);
inline void DisplayFtueClaimNowButton(std::string_view action) {
  Send("display_ftue_claim_now_button", {ContentName, Level, Session, ModeEvent, {"action", action}});
}
inline void LogEndscreenPromotions(std::string_view action, std::string_view type) {
  Send("endscreen_promotions", {{"action", action},
                                {"type", type},
                                {"chapter_name", CONTENTTYPE()},
                                {"level_name", LastEventName()},
                                ModeEvent,
                                ThemeTag,
                                Level});
}
inline void LogReplayEvent(std::string_view source) {
  Send("tap_replay", {ContentName, ModeEvent, ThemeTag, Level, {"source", source}});
}

// ---- Its row of modes
// Without a mode: the slot with more games.
void TriggerDisplayBUD(GameMode mode, GameAction action, bool isLocked, int remainingLevel);
void LogBUDStatus();
inline void LogUnlockChapterMP() { Send("unlock_chapter_mp", {{"levelend", "levels"}}); }
inline void LogUnlockChapterSE() { Send("unlock_chapter_se", {{"levelend", "levels"}}); }
inline void LogUnlockChapterSSS() { Send("unlock_chapter_sss", {{"levelend", "levels"}}); }
inline void LogUnlockChapterVoting() { Send("unlock_chapter_vf", {{"levelend", "levels"}}); }

// ---- Asked for a rating
inline void DisplayCustomRateUsPopup(GameAction action, int count, std::string_view source) {
  Send("display_custom_rateus_popup",
       {ContentName, Level, {"action", action}, {"source", source}, LevelName, {"count", count}});
}
inline void TapCustomRateUsPopup(GameAction action, int count, std::string_view source,
                                 std::string_view buttonName) {
  Send("tap_custom_rateus_popup", {ContentName,
                                   Level,
                                   {"action", action},
                                   {"button_name", buttonName},
                                   {"count", count},
                                   LevelName,
                                   {"source", source}});
}

}  // namespace ZelqFireBaseEvents
