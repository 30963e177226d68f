#pragma once

#include <optional>
#include <set>

#include "minigames/wordconnect/LevelData.h"

namespace ZelqPlugin::WordConnect {

// What the player has found in the level that is being played, and which letter a hint shows next.
class LevelSaveData {
 public:
  using Words = std::vector<const WordData*>;
  struct Letter {
    const WordData* word;
    int index;
  };

  explicit LevelSaveData(const LevelData& levelData) : level_(&levelData) {}

  // In the order found, extra words among them.
  std::vector<std::string> foundWords;
  int extraWords = 0, wrongWords = 0, shuffleUsed = 0, hintsUsed = 0;

  bool IsFound(std::string_view word) const;
  bool IsSolved() const;

  // Both give the words that are found by it, in the order in which the board shows them.
  Words Find(const WordData& word);
  Words Reveal(Letter letter);

  // The hidden letter that stands nearest to the start of its word; of several, that of the earlier word.
  std::optional<Letter> NextHint() const;
  std::optional<Letter> RandomHint() const;
  std::optional<Letter> HiddenAt(Cell cell) const;

 private:
  bool IsHidden(const WordData& word, int index) const {
    return !shown_.contains(level_->CellOf(word, index));
  }
  std::vector<Letter> HiddenIn(const WordData& word) const;
  void CollectIfWhole(const WordData* word, Words& found);
  void CollectCrossing(const WordData& word, Words& found);

  const LevelData* level_;
  std::set<Cell> shown_;
};

struct ActiveLevel {
  const PackInfo* packInfo;
  const CategoryInfo* categoryInfo;
  const LevelData* levelData;
  LevelSaveData levelSaveData{*levelData};

  int Number() const { return levelData->GameLevelNumber; }
};

// A solved level, for the screens that follow it. Its coins are the player's already.
struct LevelEnd {
  ActiveLevel level;
  bool wasCompletedBefore = false, isLastLevel = false;
  int pointsBefore = 0, pointsAwarded = 0;
  int levelCoins = 0, extraWordCoins = 0;
  float categoryProgress = 0;
  // What the player has been shown of it, and has got on top.
  bool hasProgressMoved = false, areRewardsCollected = false, isBonusCollected = false;

  int Coins() const;
};

}  // namespace ZelqPlugin::WordConnect
