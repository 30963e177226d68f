#pragma once

#include <optional>
#include <string>
#include <vector>

struct PlacedWord {
  std::string text;
  int row = 0, column = 0;
  bool vertical = false;
};

struct Crossword {
  static constexpr int longestSide = 9;

  std::vector<PlacedWord> words;
  int rows = 0, columns = 0;

  // The first word and so many of the others as make `count`, the earlier ones rather than the later.
  static std::optional<Crossword> Weave(const std::vector<std::string>& choice, size_t count);
  // It is one piece that isn't too large, and each run of letters in it is one of its words.
  bool IsSound() const;
};
