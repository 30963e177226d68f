/*
 * Cuts text into trimmed pieces: Words builds on Split, which passes each piece through Trim.
 */
#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace sound {

inline std::string Trim(std::string_view text) {
  const size_t first = text.find_first_not_of(" \t");
  if (first == std::string_view::npos) return "";
  return std::string(text.substr(first, text.find_last_not_of(" \t") - first + 1));
}

// The trimmed pieces between separators; empty ones count.
inline std::vector<std::string> Split(std::string_view text, char separator) {
  // Never returned empty: an empty text gives one empty piece.
  std::vector<std::string> pieces;
  while (true) {
    const size_t end = text.find(separator);
    pieces.push_back(Trim(text.substr(0, end)));
    if (end == std::string_view::npos) return pieces;
    text.remove_prefix(end + 1);
  }
}

inline std::vector<std::string> Words(std::string_view text) {
  // Runs of blanks leave empty pieces, which are dropped; a tab inside a word doesn't part it.
  auto words = Split(text, ' ');
  std::erase(words, "");
  return words;
}

}  // namespace sound
