#include "minigames/wordconnect/LevelSaveData.h"

#include <algorithm>

#include "base/Random.h"
#include "base/Saturate.h"

namespace ZelqPlugin::WordConnect {

bool LevelSaveData::IsFound(std::string_view word) const { return std::ranges::count(foundWords, word) > 0; }

bool LevelSaveData::IsSolved() const {
  return std::ranges::all_of(level_->words(), [this](const WordData& each) { return IsFound(each.Word); });
}

LevelSaveData::Words LevelSaveData::Find(const WordData& word) {
  foundWords.push_back(word.Word);
  for (int i = 0; i < word.Length(); ++i) shown_.insert(level_->CellOf(word, i));
  Words found;
  CollectCrossing(word, found);
  found.push_back(&word);
  return found;
}

LevelSaveData::Words LevelSaveData::Reveal(Letter letter) {
  ++hintsUsed;
  shown_.insert(level_->CellOf(*letter.word, letter.index));
  Words found;
  CollectIfWhole(letter.word, found);
  CollectCrossing(*letter.word, found);
  return found;
}

void LevelSaveData::CollectIfWhole(const WordData* word, Words& found) {
  if (!word || IsFound(word->Word) || !HiddenIn(*word).empty()) return;
  foundWords.push_back(word->Word);
  found.push_back(word);
}

void LevelSaveData::CollectCrossing(const WordData& word, Words& found) {
  if (level_->levelType() != LevelData::Type::Grid) return;
  for (int i = 0; i < word.Length(); ++i)
    CollectIfWhole(level_->GetLevelWordData(!word.IsVerticalOnBoard, word.CellAt(i)), found);
}

std::vector<LevelSaveData::Letter> LevelSaveData::HiddenIn(const WordData& word) const {
  std::vector<Letter> hidden;
  for (int i = 0; i < word.Length(); ++i) {
    if (IsHidden(word, i)) hidden.push_back({&word, i});
  }
  return hidden;
}

std::optional<LevelSaveData::Letter> LevelSaveData::NextHint() const {
  std::optional<Letter> best;
  for (const WordData& word : level_->words()) {
    const std::vector<Letter> hidden = HiddenIn(word);
    if (!hidden.empty() && (!best || hidden[0].index < best->index)) best = hidden[0];
  }
  return best;
}

// On a grid all cells are equally likely, in a list all words.
std::optional<LevelSaveData::Letter> LevelSaveData::RandomHint() const {
  std::vector<Letter> choice;
  for (const WordData& word : level_->words()) {
    const std::vector<Letter> hidden = HiddenIn(word);
    if (level_->levelType() == LevelData::Type::List) {
      if (!hidden.empty()) choice.push_back(Random::OneOf(hidden));
      continue;
    }
    for (const Letter& letter : hidden) {
      if (level_->GetLevelWordData(word.CellAt(letter.index)) == &word) choice.push_back(letter);
    }
  }
  return choice.empty() ? std::nullopt : std::optional(Random::OneOf(choice));
}

std::optional<LevelSaveData::Letter> LevelSaveData::HiddenAt(Cell cell) const {
  for (const WordData& word : level_->words()) {
    for (const Letter& letter : HiddenIn(word)) {
      if (level_->CellOf(word, letter.index) == cell) return letter;
    }
  }
  return std::nullopt;
}

int LevelEnd::Coins() const { return SaturatedSum(levelCoins, extraWordCoins); }

}  // namespace ZelqPlugin::WordConnect
