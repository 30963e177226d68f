#pragma once

#include <functional>
#include <memory>

#include "analytics/catalogue/PuzzleEvents.h"
#include "minigames/spotdiff/screens/GameplayCanvasUI.h"
#include "minigames/spotdiff/screens/SpotPicture.h"

namespace ZelqPlugin::STD {

enum class GamePlayState { None, Start, InProgress, Pause, End };

// The rules of spot the difference: it sets a level up, judges taps, counts lives and hints, and ends the
// attempt. It pauses by itself while anything covers the pictures.
class GameplayHandler final : public Component {
 public:
  // Empty while the puzzle is closed.
  static Ref<GameplayHandler> Instance;

  Ref<SpotPicture> Image_A, Image_B;
  Ref<CanvasGroup> pictures;
  Ref<GameplayCanvasUI> gameplayCanvas;
  FIELDS(Image_A, Image_B, pictures, gameplayCanvas)

  // ---- How the attempt stands
  GamePlayState CurrentGamePlayState() const { return gamePlayState_; }
  bool IsLevelWon() const { return foundDifferences_ == GetMaxDifference(); }
  int GetFoundCount() const { return foundDifferences_; }
  int GetMaxDifference() const { return static_cast<int>(currentLevelData_.spotInfos.size()); }
  const Level& GetCurrentLevelData() const { return currentLevelData_; }
  const LevelsConfig& GetLevelsConfig() const { return *levelsConfig_; }
  Prize GetPrize() const { return levelsConfig_->PrizeFor(foundDifferences_); }
  ZelqFireBaseEvents::SpotTally Tally() const;

  // ---- What its buttons and popups ask of it
  void ShowHint();
  // A lost attempt goes on.
  void AddLives(int newLives);
  void StartNextLevel();
  void RestartLevel();
  void PlaySFX(SFXType type) const;
  // A video that counts towards the game without ads, and is reported, before `pay` runs.
  static Request<Nothing> WatchVideo(const Object& owner, const char* placement, const char* itemName,
                                     const Prize& paid, std::function<void()> pay);
  // Shows an interstitial if one is due.
  static void TakeBreak(const char* placement, ButtonName button);
  static void Close();

  void DEBUG_ShowAllSpot();
  void DEBUG_PlayLevel(int level);

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnFrame() override;
  void OnDestroy() override;

 private:
  void SetUpLevel();
  Routine ShowPictures();
  void ChangeGameplayState(GamePlayState state);
  void Resume() { ChangeGameplayState(GamePlayState::InProgress); }
  bool IsCovered() const;

  void OnTap(const SpotPicture& picture, Vec2 point);
  void SpotSelected(const SpotPicture& picture, size_t id);
  void SpawnWrongSpot(Vec2 point);
  void GameOver();
  void ShowCompletePopup() { gameplayCanvas->ShowLevelCompletePopup(); }
  void HintAtSpot(const char* buttonName);
  void ShowFreeHints() const;
  void Report(const char* status, int level, const char* livesRestored = "no") const;

  std::shared_ptr<const LevelsConfig> levelsConfig_;
  Level currentLevelData_;
  GamePlayState gamePlayState_ = GamePlayState::None;
  bool isResuming_ = false;
  // An attempt that was lost and paid for may go on.
  int paidDifferences_ = 0;
  int foundDifferences_ = 0, lives_ = 0, freeHintUsed_ = 0, totalHintUsed_ = 0;
};

}  // namespace ZelqPlugin::STD
