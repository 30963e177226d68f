/*
 * Shows the player and the opponent side by side and fills their bars until one of them is
 * crowned. OnStart starts Present, which awaits the countdown, the entry of the figures, the
 * stars, the crowning and at last an idle timer, one after the other. showAnimation replaces that
 * run with one that has no stars but the same ending. The timer and the next button both lead to
 * SwitchToEndScreen, which lets only the first caller through, while onClickYes goes to the main
 * menu without it.
 */
#include <algorithm>
#include <cmath>
#include <utility>
#include <vector>

#include "analytics/catalogue/ResultEvents.h"
#include "base/Format.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "engine/input/Presses.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/GraphicTweens.h"
#include "levels/Mode.h"
#include "results/EndScreenATTHandler.h"
#include "results/FaceOff.h"
#include "results/Payout.h"
#include "results/screens/Contender.h"
#include "results/screens/DuelCountdown.h"
#include "results/screens/DuelStage.h"
#include "results/screens/FlyingStar.h"
#include "state/facades/PlayCounters.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"
#include "ui/popups/ScreenPopup.h"

namespace {

using Game = ZelqGameConstants;
using MyGame::Category;
using Zelq::GameManager;
namespace Events = ZelqFireBaseEvents;

// A slider at 1 stands for fullBar points, so a shown score of 7 fills 0.7 of it.
constexpr float zoomSeconds = 0.35f, fullBar = 10;

// Here a tie is the player's.
bool IsCrowned(bool isPlayer) { return isPlayer != FaceOff::IsBotWin(); }

// Blush sends none.
std::vector<Category> StarredCategories(bool isPlayer) {
  std::vector<Category> categories;
  // The length of this list also matters: Score divides the bar's gain by it, so Blush must be
  // left out here as well as in FlyStars.
  for (const FaceOff::ScoreHolder& each : FaceOff::InitScoreHolder(!isPlayer))
    if (each.category != Category::Blush) categories.push_back(each.category);
  return categories;
}

// The older face-off: both figures stand side by side from the start, and their stars fly in turns.
class CompareScreen final : public Component {
 public:
  Ref<DuelStage> stage;
  Ref<DuelCountdown> countdown;
  Ref<FlyingStar> star;
  Ref<AudioSource> sounds;
  Ref<CanvasGroup> mainCanvas;
  Ref<Contender> playerScorePanel, botScorePanel;
  Ref<Node> vsImg, winEffectMain, winPatchObj, finalButtons, fullViewCanvas, playerBarAnim, opponentBarAnim;
  Ref<ScreenPopup> compareExitPopup;
  // A flight is given three times pathDuration. By default that is 0.45, and with 0.15 for the bar
  // it stays below the 0.75 of a turn in FlyStars, whose stars all share the one `star`.
  float sliderDuration = 0.15f, pathDuration = 0.15f;
  FIELDS(stage, countdown, star, sounds, mainCanvas, playerScorePanel, botScorePanel, vsImg, winEffectMain,
         winPatchObj, finalButtons, fullViewCanvas, playerBarAnim, opponentBarAnim, compareExitPopup,
         sliderDuration, pathDuration, OnClickNextButton, ViewPlayer, ViewBot, CloseFullView,
         buyOpponentAssets, AskWhetherToLeave, onClickYes, onClickNo, showAnimation)

  void OnClickNextButton() { SwitchToEndScreen(); }

  void ViewPlayer() { GetFullViewOfModel(true); }
  void ViewBot() { GetFullViewOfModel(false); }
  void CloseFullView() {
    stage->ShowBoth(zoomSeconds);
    ShowFullView(false);
  }

  void buyOpponentAssets() {
    GameDatas::video_count_source = "cs_buy_these_item";
    // Set before the purchase scene is loaded. That scene is added on top of this one, so a second
    // press must not load it again while it is open.
    GameDatas::instance.purchasableItems = GameDatas::instance.BotLook;
    if (!IsBuying()) LevelLoader::LoadLevelAdditive(Strings::SCENE_ASSET_PURCHASE, "");
  }

  void AskWhetherToLeave() { compareExitPopup->Show(); }
  void onBackClick() {}  // only a button asks whether to leave
  void onClickNo() { compareExitPopup->Hide(); }
  void onClickYes() {
    Events::Send("home_level", {{"select_level", 1}});
    Events::AbondenLevel("compare_device_back_button");
    GameManager::ResetAllDoOpenValue();
    Game::ResetAllClickedOnValue(false);
    // These are set after both resets, so that nothing cleared there can undo them before the menu
    // loads.
    GameManager::fromIngame = Game::clickedOnStyleEvent = true;
    GameDatas::instance.GameMode = GameMode::Multiplayer;
    LevelLoader::LoadLevel(Strings::SCENE_MAIN_MENU, Strings::SCENE_INTRO);
  }

  // The short way to the winner: the bars fill one after the other, without stars.
  void showAnimation() {
    // Present has to stop first, or its stars and its own crowning would go on beside this run.
    show_.Stop();
    show_ = Start(FillBars());
  }

 protected:
  void OnCreate() override {
    BackKey::Take(BackRank::CompareScreen, *this, &CompareScreen::onBackClick);
    const GameDatas& run = GameDatas::instance;
    Events::Send("compare_screen", {Events::LevelNameAlways,
                                    {"time_spent", run.timeSpent},
                                    Events::SpecialEvent,
                                    When(run.GameMode == GameMode::SpecialChallenge,
                                         {{"spl_challenge_name", Events::GetSpecialChallengeName()}}),
                                    Events::ThemeTag,
                                    {"level", Mode::Played().Position() + 1}});
  }

  void OnStart() override {
    botScorePanel->Introduce(Opponent::OfTheDuel());
    for (const bool isPlayer : {true, false}) {
      stage->Of(isPlayer).Dress(CharacterModel::Stage::Compare);
      PanelOf(isPlayer).Withdraw();
      PanelOf(isPlayer).scoreText->SetText("");
    }
    // A special event's stars are booked before the show and before the save, so they count even
    // if the player leaves for the menu halfway.
    if (Mode& mode = Mode::Played(); mode.id == GameMode::SpecialEvents)
      mode.BookStars(StarsOf(Game::RoundOffScore()), FaceOff::IsPlayerWin());
    ZelqPlayerState::Save(false);
    stage->ShowBoth(0);
    show_ = Start(Present());
  }

  void OnLateFrame() override {
    if (!winEffectMain->active()) return;
    // IsCrowned(true) says whether the player won, so it also serves as the `isPlayer` of the
    // winner, here and in SetEffectPosition. The place is taken anew each frame, so the effect
    // follows the head.
    const Vec3 head = stage->Of(IsCrowned(true)).AboveHead();
    winEffectMain->SetPosition({head.x, head.y, 0});
  }

 private:
  Contender& PanelOf(bool isPlayer) const { return isPlayer ? *playerScorePanel : *botScorePanel; }
  // The purchase scene counts as open for as long as it holds the back key.
  static bool IsBuying() { return BackKey::IsTaken(BackRank::AssetPurchase); }

  Routine Present() {
    co_await countdown->Count();
    co_await StartModelAnimation();
    co_await FlyStars();
    co_await SetEffectPosition();
  }

  Routine StartModelAnimation() {
    stage->ShowBoth(0);  // their pictures are there now
    for (const bool isPlayer : {true, false}) {
      sounds->PlayOnce("sounds/whoosh");
      // Awaited inside the loop, so the opponent's figure moves only when the player's has
      // arrived. The panels below are not awaited and enter together.
      co_await stage->Of(isPlayer).MoveModel(0.5f);
    }
    co_await Seconds(0.5);
    for (const bool isPlayer : {true, false}) PanelOf(isPlayer).Enter(0.3f);
    Scale(*vsImg, 1, 0.3f, Ease::OutBack);
    co_await Seconds(0.5);
  }

  // Category by category, left and right.
  Routine FlyStars() {
    constexpr float turn = 0.75f;
    // Indexed by `isPlayer`, so the opponent's list must come first.
    const std::vector<Category> starred[] = {StarredCategories(false), StarredCategories(true)};
    for (const Category category : FaceOff::CategoriesToAnimate()) {
      if (category == Category::Blush) continue;
      for (const bool isPlayer : {true, false}) {
        const std::vector<Category>& own = starred[isPlayer];
        // Not awaited: the star flies while the turn runs. The turn is waited out even for a side
        // without a star, so each category takes 1.5 seconds and the rhythm stays even.
        if (std::ranges::count(own, category) > 0) Start(Score(isPlayer, category, own.size()));
        co_await Seconds(turn);
      }
    }
    co_await Seconds(0.5);
    Scale(*vsImg, 0, 0.25f, Ease::InBack);
    co_await Seconds(0.75);
  }

  Routine Score(bool isPlayer, Category category, size_t starsInAll) {
    Slider& bar = *PanelOf(isPlayer).scoreSlider;
    const GameDatas& run = GameDatas::instance;
    // Scores run to 100 and bars to 10. A score of 74 becomes 7, and with five stars each one adds
    // 7 / 10 / 5 = 0.14. Halves go to the even number in the default rounding mode, so 85 becomes
    // 8.
    const float gain = std::nearbyint((isPlayer ? run.myCurrentScore : run.botScore) / 10);
    co_await star->Fly(stage->Of(isPlayer).PlaceOf(category), bar.node(), 3 * pathDuration);
    sounds->PlayOnce("sounds/star_1");
    // The bar's value is read after the flight. The same side's next star starts two turns later,
    // when this slide is over; a slide still under way would make the next one aim too low.
    Slide(bar, bar.value + gain / fullBar / static_cast<float>(starsInAll), sliderDuration, Ease::Linear);
  }

  Routine FillBars() {
    constexpr float seconds = 1.5f;
    for (const bool isPlayer : {true, false}) {
      const Contender& panel = PanelOf(isPlayer);
      const auto score = static_cast<float>(FaceOff::ShownScore(!isPlayer));
      PanelOf(isPlayer).Enter(0);
      TallyCoins(0, score, seconds, *panel.scoreText, "{0:0}");
      // The number and the bar take the same time, so waiting for the bar is enough. The bar goes
      // to a fixed place, wherever earlier stars have left it.
      co_await Slide(*panel.scoreSlider, score / fullBar, seconds);
      showGlitter(isPlayer);
    }
    co_await SetEffectPosition();
  }

  static void TallyCoins(float from, float to, float inTime, Text& text, const char* format) {
    // The tween calls this long after TallyCoins has returned, and only the pointer to the format
    // is kept, so pass a string literal.
    const auto show = [&text, format](float number) { text.SetText(Format(format, number)); };
    Number(text, from, to, inTime, show, Ease::Linear);
  }

  // On the low, the middle or the top part of the bar, by the score.
  void showGlitter(bool isPlayer) {
    const float score = isPlayer ? GameDatas::instance.myCurrentScore : GameDatas::instance.botScore;
    // The limits themselves belong to the lower part: 80 gives 0.6 and 40 gives 0.25.
    const Vec2 place{score > 80 ? 0.9f : score > 40 ? 0.6f : 0.25f, 0.5f};
    Node& glitter = isPlayer ? *playerBarAnim : *opponentBarAnim;
    glitter.SetParent(PanelOf(isPlayer).scoreSlider->node());
    glitter.SetAnchors(place, place);
    glitter.SetAnchoredPosition({0, 0});
    glitter.SetActive(true);
  }

  Routine SetEffectPosition() {
    for (const bool isPlayer : {true, false}) stage->Of(isPlayer).Light(IsCrowned(isPlayer), 0.3f);
    PanelOf(IsCrowned(true)).Highlight(1);
    sounds->PlayOnce(IsCrowned(true) ? "sounds/win" : "sounds/loss");
    // From here on OnLateFrame keeps the effect above the winner. The buttons come only after the
    // patch has grown.
    winEffectMain->SetActive(true);
    winPatchObj->SetScale(0);
    co_await Scale(*winPatchObj, 1, 0.5f, Ease::OutBack);
    finalButtons->SetActive(true);
    co_await CheckForTimer();
  }

  // Who does nothing is taken on after a while.
  Routine CheckForTimer() {
    for (int idleTime = Game::IdleFocusTime; idleTime > 0;) {
      co_await Seconds(1);
      // Seconds spent on a video, a purchase or the exit popup don't count, but they don't start
      // the wait over either: with an idle time of 10 and 4 seconds of buying, the screen moves on
      // after about 14. Looking at a figure up close doesn't halt it.
      if (!Game::isWatchingVideo && !IsBuying() && !compareExitPopup->IsShown()) --idleTime;
    }
    SwitchToEndScreen();
  }

  void SwitchToEndScreen() {
    // The button and the idle timer can both arrive here, and a second pass would count the duel
    // twice.
    if (std::exchange(isLeaving_, true)) return;
    Presses::Hold(*this);
    FaceOff::CountDuel();
    FaceOff::Conclude();
    // Unlike the newer one, it counts a challenge's win too.
    if (GameDatas::instance.GameMode == GameMode::SpecialChallenge && IsCrowned(true))
      ++PlayCounters::TotalMultiplayerWin;
    EndScreenATTHandler::HandleATT();
  }

  void GetFullViewOfModel(bool isPlayer) {
    // Must be set before ShowFullView, which reads it, as does the later call from CloseFullView.
    isPlayerZoomed_ = isPlayer;
    stage->ShowFullView(isPlayer, zoomSeconds);
    ShowFullView(true);
  }
  void ShowFullView(bool shown) {
    // The viewed figure is lit whoever won; on closing, it keeps its light only if it is crowned.
    stage->Of(isPlayerZoomed_).Light(shown || IsCrowned(isPlayerZoomed_), zoomSeconds);
    if (shown) stage->Of(isPlayerZoomed_).godRays->SetActive(false);
    fullViewCanvas->SetActive(shown);
    // A canvas with alpha 0 can't be seen but would still catch touches, so both are switched
    // together.
    mainCanvas->blocksTouches = !shown;
    mainCanvas->alpha = shown ? 0 : 1;
    Events::LogZoomFeatureAccessInCompareScreen(shown ? GameAction::zoom_in : GameAction::zoom_out,
                                                isPlayerZoomed_ ? "you" : "bot", "preview");
  }

  Running show_;
  bool isPlayerZoomed_ = false, isLeaving_ = false;
};

const ComponentType<CompareScreen> type;

}  // namespace
