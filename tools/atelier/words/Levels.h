#pragma once

#include "words/Crossword.h"
#include "words/Vocabulary.h"

struct WordLevel {
  int number = 0;
  std::string letters;
  // Words that the letters would spell, were they side by side in that order.
  std::vector<std::string> unfit;
  // Of a list only the words' texts count.
  Crossword board;

  bool IsList() const { return number % 6 == 0; }
  // On its second word: the first is the one that uses the whole wheel.
  bool HasCoins() const { return number % 3 == 0; }
  std::string Id() const;
  std::string Json() const;
};

// The same at every call. Throws when a level breaks a rule.
std::vector<WordLevel> MakeLevels(const Vocabulary& words, int count);
