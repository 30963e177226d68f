#pragma once

#include <initializer_list>
#include <string>
#include <string_view>

#include "analytics/Detail.h"
#include "core/data/GameTypes.h"

// What most reports tell of the player's situation: the mode, the level, the screen, and how the player came
// there.
class EventContext {
 public:
  static constexpr const char *STYLE_DIARY = "style_diary", *STYLE_EVENTS = "style_events",
                              *SUPER_STAR_STUDIO = "superstar_studio", *SPECIAL_EVENT = "special_event",
                              *SPECIAL_CHALLENGE = "vuzezoz_ivarare";
  // Of the word puzzle.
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
  static std::string_view CurrentMode();
  static std::string_view CONTENTTYPE();
  static std::string_view ChapterName();
  static std::string_view ChapterEventName(GameMode gameMode);
  static std::string_view GameModeEventName(GameMode gameMode) { return ChapterEventName(gameMode); }

  // ---- The level being played, or else the last one
  // Counted from 1.
  static int GetCurrentLevel();
  static std::string LastEventName();
  static std::string LastEventType();
  // Some levels have changed places since the reports began.
  static int GetSwappedLevel(int actualLevel);
  // In English; empty when there is none.
  static std::string GetSpecialEventName();
  static std::string GetSpecialChallengeName();

  // The screen the player is on.
  static std::string_view GetSceneForAnalytics();

  // ---- How the player came where they are: the screen that leads them on sets it, later reports tell it
  static inline GameScreen MinigamePopupSource = GameScreen::ingame;
  static inline GameScreen UpsellPopupSource = GameScreen::home;
  static inline GameScreen SECarouselSource = GameScreen::none, RecommendationSource = GameScreen::none;
  static inline GameScreen SE_RewardSource = GameScreen::none;
  static inline ButtonName MoreOfferButton = ButtonName::none, AdsStatusButtonName = ButtonName::none;
  // Of advertisements: the reward of the video that is shown, the timer that let the last one come, and where
  // the last video was offered.
  static std::string CurrentRewardID, timer, AD_SOURCE, AD_PLACEMENT, adsEventIngameScource;
  static std::string IngameStoreSource, iapSource, SE_UnlockAllSource, MPC_UnlockAllSource;
  static std::string SE_REWARD_NAME, DisplaySpecialEventsSource, DisplaySpecialChallengeSource;
  static std::string scenario_param;
  static std::string resultPlaySource, votingLevelSelectOpenedSource;
  static inline bool votingSourceIsFromResultPlay = false;

  // ---- Reports
  // A detail that can't be read is left out.
  static void Send(std::string_view eventName, std::initializer_list<Detail> details);

  // ---- Details that many reports share
  using Parameters = Detail::Parameters;
  static void ContentName(Parameters& parameters);
  static void Level(Parameters& parameters);
  // Of a special event or challenge.
  static void ModeEvent(Parameters& parameters);
  // Only of a level whose theme is new.
  static void ThemeTag(Parameters& parameters);
  static void LevelName(Parameters& parameters);
  static void LevelCategory(Parameters& parameters);
  static void Session(Parameters& parameters);
};
