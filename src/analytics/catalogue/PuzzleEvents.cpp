#include "analytics/catalogue/PuzzleEvents.h"

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/ItemEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "base/Text.h"
#include "core/GameDatas.h"

using namespace ZelqFireBaseEvents;
using std::string_view;

namespace {

// What the two puzzles tell alike, each in its own words.
struct Puzzle {
  Detail content, modeEvent, source, minigame;
  Detail Head() const { return All({content, Level}); }
};

void ChallengeOrEvent(Parameters& parameters) {
  if (GameDatas::instance.GameMode == GameMode::SpecialChallenge)
    IfAny("bfo_event_name", GetSpecialChallengeName()).AddTo(parameters);
  SpecialEvent(parameters);
}

Puzzle Words() {
  return {{"content_name", CurrentMode()},
          ChallengeOrEvent,
          {"source", MinigamePopupSource},
          {"minigame", EventLabels::WORD_CONNECT_GAME}};
}
Puzzle Spots() {
  return {ContentName,
          ModeEvent,
          {"source", WithTrayCurrency(MinigamePopupSource)},
          {"minigame", "spot_the_difference"}};
}

Detail Action(string_view action) { return {"action", action}; }
Detail Tapped(string_view buttonName) { return IfAny("button_name", buttonName); }
Detail OwnLevel(int level) { return {"minigame_level", level}; }

void TellOfHowToPlay(const Puzzle& puzzle, string_view source, string_view action, int level,
                     string_view buttonName) {
  Send(Events::HOW_TO_PLAY, {puzzle.Head(),
                             LevelName,
                             puzzle.modeEvent,
                             Tapped(buttonName),
                             puzzle.minigame,
                             Action(action),
                             OwnLevel(level),
                             {"source", source}});
}

void TellOfPrompt(const Puzzle& puzzle, string_view action, int level, string_view buttonName) {
  Send(Events::ABONDON_LEVEL_POPUP,
       {puzzle.content, LevelName, puzzle.modeEvent, ThemeTag, Tapped(buttonName), Level, OwnLevel(level),
        puzzle.minigame, Action(action), puzzle.source});
}

void TellOfLeaving(const Puzzle& puzzle, string_view action, int level, string_view buttonName) {
  Send(Events::DISPLAY_MINIGAME_ABONDON, {puzzle.Head(),
                                          LevelName,
                                          puzzle.modeEvent,
                                          puzzle.source,
                                          Action(action),
                                          puzzle.minigame,
                                          OwnLevel(level),
                                          Tapped(buttonName),
                                          {"status", "abandon"}});
}

void TellOfList(string_view eventName, string_view action, int level, string_view category,
                string_view buttonName) {
  const Puzzle words = Words();
  Send(eventName, {words.Head(), IfAny("category_name", category), Tapped(buttonName), words.minigame,
                   Action(action), OwnLevel(level), words.source});
}

Detail Counts(const SpotTally& tally) {
  return All({{"total_differences", tally.totalDifferences},
              {"differences_found", tally.differencesFound},
              {"lives_left", tally.livesLeft},
              {"correct_differences", tally.differencesFound},
              {"wrong_differences", tally.wrongSpot},
              {"hint_used", tally.totalHintUsed > 0 ? "yes" : "no"},
              {"hint_number", tally.totalHintUsed}});
}

// Whatever pays at all is told with its three parts, also those that are 0.
Detail Paid(const Money& prize) {
  return When(prize.coins > 0 || prize.diamonds > 0 || prize.tickets > 0,
              {{"count_coins", prize.coins},
               {"count_diamonds", prize.diamonds},
               {"count_tickets", prize.tickets},
               WhichCurrencies(true, true, true)});
}

}  // namespace

// ---- Word connect

void ZelqFireBaseEvents::HowToPlayScreen(string_view source, string_view action, int minigameLevel,
                                         string_view buttonName) {
  TellOfHowToPlay(Words(), source, action, minigameLevel, buttonName);
}

void ZelqFireBaseEvents::LogAbandonLevelPopup(string_view action, int minigameLevel, string_view buttonName) {
  TellOfPrompt(Words(), action, minigameLevel, buttonName);
}

void ZelqFireBaseEvents::LogDisplayMiniGameAbandon(string_view action, int minigameLevel,
                                                   string_view buttonName) {
  TellOfLeaving(Words(), action, minigameLevel, buttonName);
}

void ZelqFireBaseEvents::LogDisplayMiniGameGamePlay(string_view action, string_view status, int minigameLevel,
                                                    string_view buttonName, const Detail& customParameters) {
  const Puzzle words = Words();
  Send(Events::DISPLAY_MINIGAME_GAMEPLAY, {words.Head(),
                                           Action(action),
                                           LevelName,
                                           words.modeEvent,
                                           words.source,
                                           words.minigame,
                                           OwnLevel(minigameLevel),
                                           Tapped(buttonName),
                                           customParameters,
                                           {"status", ToLower(status)}});
}

void ZelqFireBaseEvents::TapScreenButton(string_view buttonName, int minigameLevel,
                                         const Detail& customParameters) {
  const Puzzle words = Words();
  Send(Events::TAP_SCREEN_BUTTON, {words.Head(),
                                   words.modeEvent,
                                   {"button_name", buttonName},
                                   words.source,
                                   words.minigame,
                                   customParameters,
                                   OwnLevel(minigameLevel)});
}

void ZelqFireBaseEvents::DisplayToastPopup(string_view action, int minigameLevel, string_view popupType,
                                           string_view buttonName) {
  const Puzzle words = Words();
  Send(Events::DISPLAY_TOAST_POPUP, {words.Head(),
                                     Action(action),
                                     words.modeEvent,
                                     words.minigame,
                                     OwnLevel(minigameLevel),
                                     Tapped(buttonName),
                                     words.source,
                                     {"popup_type", popupType}});
}

void ZelqFireBaseEvents::LevelClearedScreen(int minigameLevel, string_view action, string_view buttonName,
                                            const Detail& customParameters) {
  const Puzzle words = Words();
  Send(Events::LEVEL_CLEARED_SCREEN,
       {words.Head(), words.modeEvent, Action(action), Tapped(buttonName), words.minigame, customParameters,
        words.source, OwnLevel(minigameLevel)});
}

void ZelqFireBaseEvents::LevelInterimScreen(string_view buttonName, int minigameLevel, string_view action,
                                            const Detail& customParameters) {
  const Puzzle words = Words();
  Send(Events::LEVEL_INTERIM_SCREEN, {words.Head(),
                                      Action(action),
                                      {"button_name", buttonName},
                                      words.minigame,
                                      customParameters,
                                      OwnLevel(minigameLevel)});
}

void ZelqFireBaseEvents::WatchVideo(bool isAttempt, int level, string_view placement, int coins) {
  const Puzzle words = Words();
  Send(UnlockEvent(isAttempt), {words.Head(),
                                words.modeEvent,
                                {"type", placement},
                                When(ZelqAdHelper::IsRvRewarded(), {Action("video")}),
                                When(ZelqAdHelper::IsRvInterstitial(), {Action("rv_to_interstitials")}),
                                words.source,
                                Currencies(coins, 0, 0),
                                OwnLevel(level)});
}

void ZelqFireBaseEvents::DisplayCommonPopup(string_view popupType, string_view action, string_view buttonName,
                                            const Detail& customParameters) {
  const Puzzle words = Words();
  Send(Events::DISPLAY_COMMON_POPUP, {words.Head(),
                                      words.modeEvent,
                                      Action(action),
                                      words.minigame,
                                      customParameters,
                                      Tapped(buttonName),
                                      {"popup_condition", popupType}});
}

void ZelqFireBaseEvents::LogLevelsEvents(string_view action, int minigameLevel, string_view category_name,
                                         string_view buttonName) {
  TellOfList(Events::MINIGAME_ALL_CATEGORIES_LEVLELS, action, minigameLevel, category_name, buttonName);
}

void ZelqFireBaseEvents::LogAllcategoryEvents(string_view action, int minigameLevel,
                                              string_view category_name, string_view buttonName) {
  TellOfList(Events::MINIGAME_ALL_CATEGORIES, action, minigameLevel, category_name, buttonName);
}

// ---- Spot the difference

void ZelqFireBaseEvents::HowToPlayScreen_STD(string_view source, string_view action, int level,
                                             string_view buttonName) {
  TellOfHowToPlay(Spots(), source, action, level, buttonName);
}

void ZelqFireBaseEvents::TapScreenButton_STD(string_view buttonName, int hintUsed, int level) {
  const Puzzle spots = Spots();
  Send(Events::TAP_SCREEN_BUTTON, {spots.Head(),
                                   {"button_name", buttonName},
                                   {"hint_number", hintUsed},
                                   LevelName,
                                   ModeEvent,
                                   spots.minigame,
                                   spots.source,
                                   OwnLevel(level)});
}

void ZelqFireBaseEvents::LevelCompleteScreen_STD(bool isWon, string_view buttonName, const SpotTally& tally,
                                                 const Money& prize, string_view action, int level) {
  const Puzzle spots = Spots();
  Send(isWon ? Events::LEVEL_CLEARED_SCREEN : "level_failed_screen", {spots.Head(),
                                                                      {"status", isWon ? "win" : "lose"},
                                                                      Counts(tally),
                                                                      LevelName,
                                                                      ModeEvent,
                                                                      Tapped(buttonName),
                                                                      Paid(prize),
                                                                      Action(action),
                                                                      OwnLevel(level),
                                                                      spots.minigame,
                                                                      spots.source});
}

void ZelqFireBaseEvents::WatchVideo_STD(bool isAttempt, int level, string_view placement,
                                        string_view itemName, const Money& prize) {
  const Puzzle spots = Spots();
  Send(UnlockEvent(isAttempt), {spots.Head(),
                                LevelName,
                                ModeEvent,
                                {"type", placement},
                                OwnLevel(level),
                                VideoKind,
                                {"item_name", itemName},
                                Paid(prize),
                                spots.source});
}

void ZelqFireBaseEvents::LogDisplayMiniGameGamePlay_STD(string_view action, string_view status,
                                                        string_view livesRestored, int level,
                                                        string_view buttonName,
                                                        const std::optional<SpotTally>& tally) {
  const Puzzle spots = Spots();
  Detail counts;
  if (tally) counts.Add({Counts(*tally), {"spot_diff_count", tally->wrongSpot + tally->differencesFound}});
  Send(Events::DISPLAY_MINIGAME_GAMEPLAY, {spots.Head(),
                                           Action(action),
                                           LevelName,
                                           ModeEvent,
                                           spots.source,
                                           {"lives_restored", livesRestored},
                                           spots.minigame,
                                           OwnLevel(level),
                                           counts,
                                           Tapped(buttonName),
                                           {"status", ToLower(status)}});
}

void ZelqFireBaseEvents::LogAbandonLevelDisplay_STD(string_view action, int level, string_view buttonName) {
  TellOfPrompt(Spots(), action, level, buttonName);
}

void ZelqFireBaseEvents::LogDisplayMiniGameAbandon_STD(string_view action, int level,
                                                       string_view buttonName) {
  TellOfLeaving(Spots(), action, level, buttonName);
}
