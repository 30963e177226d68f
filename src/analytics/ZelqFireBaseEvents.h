#pragma once

#include <initializer_list>
#include <string>
#include <string_view>

#include "analytics/Detail.h"
#include "analytics/ReportedLevel.h"
#include "core/data/GameTypes.h"

// All that the game reports to the analytics service: one operation for each event, called by the screen
// where it happens. Each group of them has its header in catalogue/. Here is what most reports tell of the
// player's situation: the mode, the level, the screen, and how the player came there.
namespace ZelqFireBaseEvents {

inline constexpr const char *STYLE_DIARY = "style_diary", *STYLE_EVENTS = "style_events",
                            *SUPER_STAR_STUDIO = "superstar_studio", *SPECIAL_EVENT = "special_event",
                            *SPECIAL_CHALLENGE = "vuzezoz_ivarare";
// The names of the word puzzle's events.
struct Events {
  static constexpr const char *HOW_TO_PLAY = "how_to_play_screen",
                              *ABONDON_LEVEL_POPUP = "display_abandon_level_popup",
                              *DISPLAY_MINIGAME_ABONDON = "display_minigame_abandon",
                              *DISPLAY_MINIGAME_GAMEPLAY = "display_minigame_gameplay",
                              *TAP_SCREEN_BUTTON = "tap_screen_button",
                              *DISPLAY_TOAST_POPUP = "display_toast_popup",
                              *LEVEL_CLEARED_SCREEN = "level_cleared_screen",
                              *LEVEL_INTERIM_SCREEN = "level_interim_screen",
                              *DISPLAY_COMMON_POPUP = "display_common_popup",
                              *MINIGAME_ALL_CATEGORIES_LEVLELS = "minigame_all_categories_levels",
                              *MINIGAME_ALL_CATEGORIES = "minigame_all_categories";
};
struct EventLabels {
  static constexpr const char* WORD_CONNECT_GAME = "word_connect";
};

// ---- The mode being played, under the names that different reports use
std::string_view CurrentMode();
std::string_view CONTENTTYPE();
std::string_view ChapterName();
std::string_view ChapterEventName(GameMode gameMode);
inline std::string_view GameModeEventName(GameMode gameMode) { return ChapterEventName(gameMode); }

// ---- The level
// The number, counted from 1, is that of the mode being played; name and theme are those of the level last
// opened, whatever its mode.
inline int GetCurrentLevel() { return ReportedLevel::InHand().number; }
// Before this run has opened one, the level last played tells its own.
std::string LastEventName();
std::string LastEventType();
// Some levels have changed places since the reports began.
int GetSwappedLevel(int actualLevel);
// In English; empty when there is none.
std::string GetSpecialEventName();
std::string GetSpecialChallengeName();

// "male" or "female".
std::string_view GetCurrentModelType();

// The screen the player is on.
std::string_view GetSceneForAnalytics();

// ---- How the player came where they are: the screen that leads them on sets it, later reports tell it
inline GameScreen MinigamePopupSource = GameScreen::ingame;
inline GameScreen UpsellPopupSource = GameScreen::home;
inline GameScreen SECarouselSource = GameScreen::none, RecommendationSource = GameScreen::none;
inline GameScreen SE_RewardSource = GameScreen::none;
inline ButtonName MoreOfferButton = ButtonName::none, AdsStatusButtonName = ButtonName::none;
// Of advertisements: the reward of the video that is shown, the timer that let the last one come, and where
// the last video was offered.
extern std::string CurrentRewardID, timer, AD_SOURCE, AD_PLACEMENT, adsEventIngameScource;
extern std::string IngameStoreSource, iapSource, SE_UnlockAllSource, MPC_UnlockAllSource;
extern std::string SE_REWARD_NAME, DisplaySpecialEventsSource, DisplaySpecialChallengeSource;
extern std::string scenario_param;
extern std::string resultPlaySource, votingLevelSelectOpenedSource;
inline bool votingSourceIsFromResultPlay = false;

// ---- Reports
// A detail that can't be read is left out.
void Send(std::string_view eventName, std::initializer_list<Detail> details);

// ---- Details that many reports share
using Parameters = Detail::Parameters;
void ContentName(Parameters& parameters);
void Level(Parameters& parameters);
// Tells which special event or challenge is played.
void ModeEvent(Parameters& parameters);
// Only of a level whose theme is new.
void ThemeTag(Parameters& parameters);
void LevelName(Parameters& parameters);
void LevelCategory(Parameters& parameters);
void Session(Parameters& parameters);
// Also when it has no name.
void LevelNameAlways(Parameters& parameters);
void ModelType(Parameters& parameters);
// On which side the tray is.
void CanvasPanel(Parameters& parameters);
// Marks a video that came at the second try.
void RetryMarker(Parameters& parameters);
// As `ModeEvent`, but nothing of a challenge.
void SpecialEvent(Parameters& parameters);
// Only in voting.
void VotingTickets(Parameters& parameters);

// ---- Words that many reports share
inline std::string_view UnlockEvent(bool isAttempt) {
  return isAttempt ? "unlock_item_attempt" : "unlock_item";
}
// "coins", "tickets", and else "diamonds".
std::string_view CurrencyWord(MyGame::CurrencyType currency);
// "bought" when about enough of the player's money was; else "earned".
std::string_view BoughtOrEarned(int amount, MyGame::CurrencyType currency);
// The carousel or the recommendation that has led the player on; if none has, `source`.
std::string EntrySource(std::string_view source);

}  // namespace ZelqFireBaseEvents
