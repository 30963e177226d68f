#pragma once

#include <set>
#include <string>
#include <vector>

// The puzzle's words, of three to seven small letters.
struct Vocabulary {
  // All that count when a player draws them, in every country's spelling.
  std::set<std::string> known;
  // Those that everybody knows and spells alike, without plurals: only they stand on boards.
  std::vector<std::string> common;
  std::set<std::string> favourites;
  // What nobody should come upon who reads around a wheel.
  std::set<std::string> unfit;
  // What the makers of the word lists ask to be passed on with them.
  std::string notice;

  static Vocabulary Read();
};

bool CanBeDrawn(const std::string& word, std::string letters);
