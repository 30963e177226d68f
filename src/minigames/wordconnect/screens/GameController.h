#pragma once

#include "minigames/wordconnect/Dictionary.h"
#include "minigames/wordconnect/IMiniGameHandler.h"
#include "minigames/wordconnect/screens/LetterWheel.h"
#include "minigames/wordconnect/screens/WordBoard.h"

namespace ZelqPlugin::WordConnect {

// Runs the word puzzle: starts its levels, judges the player's words, gives hints and sees when a level is
// solved. Money and progress are its host's to keep.
class GameController final : public SingletonComponent<GameController> {
 public:
  std::string packInfos = "wordconnect/catalogue", wordFile = "wordconnect/words";
  int coinsMultiplier = 1;
  int coinCostPerHint = 10, coinCostPerTargetHint = 25, coinCostPerMultiHint = 50, numToShowForMultiHint = 5;
  bool debugDisableLocking = false;
  Ref<WordBoard> wordBoardGrid, wordBoardList;
  Ref<LetterWheel> letterWheel;
  Ref<SelectedLetters> selectedLetters;
  Ref<ExtraWords> extraWords;
  FIELDS(packInfos, wordFile, coinsMultiplier, coinCostPerHint, coinCostPerTargetHint, coinCostPerMultiHint,
         numToShowForMultiHint, debugDisableLocking, wordBoardGrid, wordBoardList, letterWheel,
         selectedLetters, extraWords, ShowMultiHint, TogglePlayerSelectingHint, EndPlayerSelectingHint)

  Event<> OnNewLevelStarted;
  // The coins, or whether a cell is being chosen.
  Event<> OnHintsChanged;

  void Initialise(int coinsToStart, IMiniGameHandler& miniGameHandler);
  void UpdateCoinBalance(int coins);

  const Catalogue& Levels() const { return catalogue_; }
  const ActiveLevel& CurrentActiveLevel() const { return level_.value(); }
  bool IsLevelRunning() const { return isLevelRunning_; }
  bool PlayerSelectingHint() const { return playerSelectingHint_; }
  int Coins() const { return coins_; }
  int GamePoints() const { return gamePoints_; }
  int LastCompletedLevelNumber() const { return lastCompleted_; }

  // ---- From level to level
  void StartLevel(int gameLevelNumber, std::string_view reason = "");
  void StartSelectedLevel(const LevelData& level);
  // The last is followed by the first.
  void StartNextLevel(const ActiveLevel& after, std::string_view reason = "next_level");
  void SkipLevel();

  bool IsLevelLocked(const LevelData& level) const;
  bool IsLevelCompleted(const LevelData& level) const { return level.GameLevelNumber <= lastCompleted_; }
  bool IsCategoryLocked(const CategoryInfo& category) const;
  bool IsCategoryCompleted(const CategoryInfo& category) const;
  bool IsPackCompleted(const PackInfo& pack) const {
    return !pack.categoryInfos.empty() && IsCategoryCompleted(pack.categoryInfos.back());
  }
  bool IsLastLevelInGameCompleted() const {
    return !catalogue_.PackInfos.empty() && IsPackCompleted(catalogue_.PackInfos.back());
  }
  void ValidateLevelNumber();

  // ---- Help; all of it rests while no level runs
  void ShowHint(bool freeHint);
  void ShowMultiHint();
  void TogglePlayerSelectingHint();
  void EndPlayerSelectingHint() { SetSelectingHint(false); }
  void ShuffleLetters();
  // For what covers the wheel while a finger is on it.
  void DropSelection();

  // ---- For testers
  void ResetProgress();
  void UnlockAllLevels();
  Routine ProcessWords(float delay, float timeout, std::function<void(bool)> callback);

 protected:
  void OnCreate() override;
  void OnFocus(bool focused) override {
    if (!focused) DropSelection();
  }

 private:
  LevelSaveData& Record() { return level_->levelSaveData; }
  WordBoard& Board() const;

  void OnWordSelected(const std::string& text);
  void RepeatWord(const WordData* word);
  void AcceptWord(const WordData& word);
  void AcceptExtraWord(const std::string& text);
  void RefuseWord();

  bool CanAfford(int price);
  bool Pay(int price);
  void Reveal(LevelSaveData::Letter letter);
  void OnWordGridCellClicked(Cell cell);
  void SetSelectingHint(bool isOn);

  void CompleteLevelIfSolved();
  float CategoryProgress() const;
  Routine ShowResult(std::shared_ptr<LevelEnd> end);

  Catalogue catalogue_;
  Dictionary dictionary_;
  IMiniGameHandler* handler_ = nullptr;
  std::optional<ActiveLevel> level_;
  bool isLevelRunning_ = false, isReplayingLevel_ = false, playerSelectingHint_ = false;
  int coins_ = 0, gamePoints_ = 0, lastCompleted_ = 0;
};

}  // namespace ZelqPlugin::WordConnect
