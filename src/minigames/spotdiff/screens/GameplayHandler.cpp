#include "minigames/spotdiff/screens/GameplayHandler.h"

#include <algorithm>
#include <utility>

#include "ads/ZelqAdHelper.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/input/Presses.h"
#include "engine/ui/GraphicTweens.h"
#include "minigames/spotdiff/SavedProgress.h"
#include "minigames/spotdiff/screens/HowToPlayPopup.h"
#include "state/facades/VideoPlacements.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/BackKey.h"
#include "ui/sound/SoundManager.h"

namespace ZelqPlugin::STD {

namespace Events = ZelqFireBaseEvents;
using Game = ZelqGameConstants;

static const ComponentType<GameplayHandler> type;
static constexpr float resumeSeconds = 0.5f, secondsToResult = 1;

Ref<GameplayHandler> GameplayHandler::Instance;

// ---- Coming and going

void GameplayHandler::OnCreate() {
  Instance = *this;
  BackKey::Take(BackRank::SpotTheDifference, *gameplayCanvas, &GameplayCanvasUI::CheckForDeviceBackButton);
  pictures->Get<SpotPictures>()->tapped.Add(*this, &GameplayHandler::OnTap);
}

void GameplayHandler::OnStart() {
  levelsConfig_ = LevelsConfig::Load();
  if (!levelsConfig_) {
    LogError("spot the difference has no levels");
    return Close();
  }
  UpdateTotalLevels(levelsConfig_->levelInfo.Count());
  if (!HowToPlayPopup::FTUE_POPUP_SHOWN()) gameplayCanvas->ShowHowToPlayPopup(true);
  gameplayCanvas->InitDebugDropdown();
  SetUpLevel();
}

void GameplayHandler::Close() { LevelLoader::UnloadAdditive(Strings::SCENE_MINI_GAME_STD); }

void GameplayHandler::OnDestroy() {
  CurrentLevelForEvents = 0;
  if (Scenes::IsLoaded(Strings::SCENE_MINI_GAME_LEVELSELECT)) return;
  Game::currentMiniGame = MyGame::CurrentMiniGame::None;
  // An ad on the way out is still reported as the puzzle's; its end clears the two.
  if (!ZelqAdHelper::IsInterstitialShowing) Game::isMiniGame = Game::isSTDOpened = false;
}

// ---- From one attempt to the next

void GameplayHandler::SetUpLevel() {
  CurrentLevelForEvents = GetProgression().currentLevel;
  ChangeGameplayState(GamePlayState::Start);
  currentLevelData_ = levelsConfig_->levelInfo.GetLevel(CurrentLevelForEvents - 1);
  lives_ = levelsConfig_->levelInfo.maxLives;
  foundDifferences_ = paidDifferences_ = freeHintUsed_ = totalHintUsed_ = 0;
  gameplayCanvas->ShowLevel(CurrentLevelForEvents, GetMaxDifference());
  gameplayCanvas->UpdateLives(lives_, false);
  ShowFreeHints();
  StopRoutines();
  Start(ShowPictures());
}

// Both come at once, and no tap counts before.
Routine GameplayHandler::ShowPictures() {
  Tweens::StopOf(*pictures);
  pictures->alpha = 0;
  const auto upper = Resources::SpriteWhenReady(currentLevelData_.imageA),
             lower = Resources::SpriteWhenReady(currentLevelData_.imageB);
  Image_A->Show(Resources::Sprite(currentLevelData_.imageA), currentLevelData_.spotInfos);
  Image_B->Show(Resources::Sprite(currentLevelData_.imageB), currentLevelData_.spotInfos);
  co_await upper;
  co_await lower;
  // The second tap of a hasty finger on the button that has led here costs no life.
  co_await Fade(*pictures, 1, 0.25f);
  Presses::Changed();
  ChangeGameplayState(GamePlayState::InProgress);
}

void GameplayHandler::StartNextLevel() {
  Report(IsLevelWon() ? "win_next" : "lose_next", GetProgression().currentLevel);
  SetUpLevel();
}

void GameplayHandler::RestartLevel() {
  Report("restart", GetProgression().currentLevel);
  SetUpLevel();
}

void GameplayHandler::AddLives(int newLives) {
  if (foundDifferences_ > 0) ResetLevel(CurrentLevelForEvents);
  Report("continue", CurrentLevelForEvents, "yes");
  lives_ = newLives;
  gameplayCanvas->UpdateLives(lives_, false);
  ChangeGameplayState(GamePlayState::Pause);
}

// What was found is paid at once, together with the progress. Should a lost attempt go on, its second end
// pays the rest.
void GameplayHandler::GameOver() {
  ChangeGameplayState(GamePlayState::End);
  if (foundDifferences_ > 0) {
    const Prize paid = levelsConfig_->PrizeFor(std::exchange(paidDifferences_, foundDifferences_));
    gameplayCanvas->purse->Credit(GetPrize().Beyond(paid),
                                  [this] { CompleteLevel(levelsConfig_->levelInfo.Count()); });
  }
  After(secondsToResult, &GameplayHandler::ShowCompletePopup);
}

// ---- Pause

// What an earlier state has left for later doesn't come any more.
void GameplayHandler::ChangeGameplayState(GamePlayState state) {
  CancelCalls();
  isResuming_ = false;
  gamePlayState_ = state;
}

bool GameplayHandler::IsCovered() const {
  constexpr std::string_view covers[] = {Strings::SCENE_POPUP, Strings::SCENE_NO_INTERNET,
                                         Strings::SCENE_STORE};
  return gameplayCanvas->HasPopup() || std::ranges::any_of(covers, Scenes::IsLoaded);
}

void GameplayHandler::OnFrame() {
  if (gamePlayState_ != GamePlayState::InProgress && gamePlayState_ != GamePlayState::Pause) return;
  if (IsCovered())
    ChangeGameplayState(GamePlayState::Pause);
  else if (gamePlayState_ == GamePlayState::Pause && !std::exchange(isResuming_, true))
    After(resumeSeconds, &GameplayHandler::Resume);
}

// ---- Taps

void GameplayHandler::OnTap(const SpotPicture& picture, Vec2 point) {
  if (gamePlayState_ != GamePlayState::InProgress) return;
  const std::vector<SpotInfo>& spots = currentLevelData_.spotInfos;
  const auto hit =
      std::ranges::find_if(spots, [point](const SpotInfo& spot) { return spot.Contains(point); });
  if (hit != spots.end())
    SpotSelected(picture, static_cast<size_t>(hit - spots.begin()));
  else if (!picture.IsMarkedWrong(point))
    SpawnWrongSpot(point);
}

void GameplayHandler::SpotSelected(const SpotPicture& picture, size_t id) {
  if (picture.spots()[id]->IsSpotted()) return;
  ++foundDifferences_;
  for (const Ref<SpotPicture>& each : {Image_A, Image_B}) each->spots()[id]->ShowFound();
  PlaySFX(SFXType::SPOT_FOUND);
  if (IsLevelWon()) GameOver();
  gameplayCanvas->OnDifferenceFound(picture.spots()[id]->node());
  Report("in_progress", CurrentLevelForEvents);
}

void GameplayHandler::SpawnWrongSpot(Vec2 point) {
  for (const Ref<SpotPicture>& each : {Image_A, Image_B}) each->MarkWrong(point);
  PlaySFX(SFXType::WRONG_SPOT);
  lives_ = std::max(0, lives_ - 1);
  if (lives_ == 0) GameOver();
  gameplayCanvas->UpdateLives(lives_, true);
  Report("in_progress", CurrentLevelForEvents);
}

// ---- Hints

void GameplayHandler::ShowHint() {
  if (gamePlayState_ != GamePlayState::InProgress && gamePlayState_ != GamePlayState::Pause) return;
  if (freeHintUsed_ >= levelsConfig_->levelInfo.totalFreeHint) {
    WatchVideo(*this, VideoPlacements::STD_HINT_RV, "hint_video", {}, [this] { HintAtSpot("hint_video"); });
    return;
  }
  ++freeHintUsed_;
  ShowFreeHints();
  Presses::Changed();  // the second tap of a hasty finger mustn't ask for a video
  HintAtSpot("hint");
}

void GameplayHandler::ShowFreeHints() const {
  gameplayCanvas->ToggleFreeHintCount(levelsConfig_->levelInfo.totalFreeHint - freeHintUsed_);
}

// A hint stays until its difference is found; till then each new one shows the same.
void GameplayHandler::HintAtSpot(const char* buttonName) {
  const std::vector<Ref<Spot>>& spots = Image_A->spots();
  const auto fresh = std::ranges::find_if(
      spots, [](const Ref<Spot>& spot) { return !spot->IsSpotted() && !spot->IsHintActive(); });
  if (fresh == spots.end()) return;
  Events::TapScreenButton_STD(buttonName, ++totalHintUsed_, CurrentLevelForEvents);
  const auto showing = std::ranges::find_if(spots, &Spot::IsHintActive);
  const auto id = (showing != spots.end() ? showing : fresh) - spots.begin();
  for (const Ref<SpotPicture>& each : {Image_A, Image_B}) each->spots()[id]->ShowHint();
  PlaySFX(SFXType::HINT_SPOT);
}

// ---- Sounds, ads and reports

void GameplayHandler::PlaySFX(SFXType sound) const {
  if (const std::string clip = levelsConfig_->GetSFX(sound); !clip.empty()) SoundManager::PlayOneShot(clip);
}

Request<Nothing> GameplayHandler::WatchVideo(const Object& owner, const char* placement, const char* itemName,
                                             const Prize& paid, std::function<void()> pay) {
  return ZelqAdHelper::ShowRewardedVideo(owner, placement, [=, pay = std::move(pay)] {
    for (const bool isAttempt : {false, true})
      Events::WatchVideo_STD(isAttempt, CurrentLevelForEvents, placement, itemName, paid);
    pay();
  });
}

void GameplayHandler::TakeBreak(const char* placement, ButtonName button) {
  ZelqAdHelper::MiniGameName = "spot_the_difference";
  ZelqAdHelper::ActionType_STD = placement;
  ZelqAdHelper::CheckForInterstitial(button);
}

Events::SpotTally GameplayHandler::Tally() const {
  return {GetMaxDifference(), foundDifferences_, lives_, levelsConfig_->levelInfo.maxLives - lives_,
          totalHintUsed_};
}

void GameplayHandler::Report(const char* status, int level, const char* livesRestored) const {
  Events::LogDisplayMiniGameGamePlay_STD("tap", status, livesRestored, level, "", Tally());
}

// ---- For testers

void GameplayHandler::DEBUG_ShowAllSpot() {
  for (const Ref<SpotPicture>& picture : {Image_A, Image_B})
    for (const Ref<Spot>& spot : picture->spots()) spot->ToggleDebugShade();
}

void GameplayHandler::DEBUG_PlayLevel(int level) {
  if (gamePlayState_ == GamePlayState::End) return;
  ResetLevel(level);
  SetUpLevel();
}

}  // namespace ZelqPlugin::STD
