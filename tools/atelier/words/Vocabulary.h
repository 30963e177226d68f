#pragma once

#include <set>
#include <string>
#include <vector>

// The puzzle's words, of three to seven small letters.
struct Vocabulary {
  // All that count when a player draws them.
  std::set<std::string> known;
  // Those that everybody knows, without plurals: only they stand on boards.
  std::vector<std::string> common;
  std::set<std::string> favourites;
  // What the makers of the word lists ask to be passed on with them.
  std::string notice;

  static Vocabulary Read();
};

bool CanBeDrawn(const std::string& word, std::string letters);
