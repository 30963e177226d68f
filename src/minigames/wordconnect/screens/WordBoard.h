#pragma once

#include <map>

#include "engine/input/FingerListeners.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "minigames/wordconnect/LevelSaveData.h"
#include "minigames/wordconnect/screens/Framework.h"

namespace ZelqPlugin::WordConnect {

// The place of one letter on the board.
class WordBoardCell final : public Component, public PressListener {
 public:
  enum class State { Blank, Hint, Found };

  Ref<Node> face, coinObject;
  Ref<Text> letterText;
  Ref<Image> letterBackground;
  Color normalTextColor, foundTextColor;
  FIELDS(face, coinObject, letterText, letterBackground, normalTextColor, foundTextColor)

  // Empty in a lesson.
  std::function<void()> OnCellClicked;

  void Setup(char letter, Color packColor);
  bool HasCoin() const { return coinObject->activeSelf(); }
  // Only ever forwards.
  void SetState(State state, float seconds, float delay);

  void OnTap(const Finger&) override {
    if (OnCellClicked) OnCellClicked();
  }

 private:
  State state_ = State::Blank;
};

// The words to find, as large as its node allows, on a card that is as large as they are.
class WordBoard : public Component {
 public:
  float animationDuration = 0.5f, delayBetweenCells = 0.01f;
  float maxCellSize = 100, cellSpacing = 10;
  Ref<WordBoardCell> wordBoardCellPrefab;
  Ref<Node> card;
  FIELDS(animationDuration, delayBetweenCells, maxCellSize, cellSpacing, wordBoardCellPrefab, card)

  Event<Cell> OnWordBoardCellClicked;
  // With the markers of the coins that were uncovered.
  Event<const std::vector<Node*>&> OnCoinsUncovered;

  void Setup(const ActiveLevel& level, bool isReplay);
  void Clear();
  void ShowWord(const WordData& word);
  void ShowLetterForHint(const WordData& word, int index);
  void ShakeWord(const WordData& word);

 protected:
  virtual bool CarriesCoin(const WordData& word, int index, bool isReplay) const = 0;
  // Counted in cells, to the right and downwards.
  virtual Vec2 PlaceOf(Cell cell) const = 0;
  const LevelData& level() const { return *level_; }

  void OnLateFrame() override;

 private:
  WordBoardCell& CellOf(const WordData& word, int index) const {
    return *cells_.at(level_->CellOf(word, index));
  }
  void Arrange();

  const LevelData* level_ = nullptr;
  ObjectPool<WordBoardCell> pool_;
  std::map<Cell, Ref<WordBoardCell>> cells_;
  Vec2 arrangedFor_;
};

// A crossword.
class WordBoardGrid final : public WordBoard {
 protected:
  bool CarriesCoin(const WordData& word, int index, bool isReplay) const override;
  Vec2 PlaceOf(Cell cell) const override;
};

// One word below the other, in columns.
class WordBoardList final : public WordBoard {
 public:
  int maxNumberOfColumns = 2, preferredWordsPerColumn = 5;
  // In cells.
  float spaceBetweenRows = 0.2f, spaceBetweenColumns = 0.5f;
  FIELDS(maxNumberOfColumns, preferredWordsPerColumn, spaceBetweenRows, spaceBetweenColumns)

 protected:
  bool CarriesCoin(const WordData& word, int, bool) const override { return word.AwardCoins; }
  Vec2 PlaceOf(Cell cell) const override;
};

// To and fro by so much, and back to its place.
void Shake(Node& node, Vec2 amount);

}  // namespace ZelqPlugin::WordConnect
