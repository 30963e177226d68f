#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/graphics/Sprite.h"

// What is known of a contest that is over.
namespace LeaderBoard {

// Its name.
inline std::string contest;
// By the winner's number, from 1.
inline std::map<int, SpritePointer> onlineWinner;

// One "event" of the file: the texts of its children, which go by their places.
struct Entry {
  std::vector<std::string> children;
  // Trimmed; empty when there is none.
  std::string operator[](size_t place) const { return place < children.size() ? children[place] : ""; }
};

// None of a text that is no XML.
std::vector<Entry> Parse(std::string_view xml);
inline constexpr const char* fileName = "LeaderBoardDetails.txt";

}  // namespace LeaderBoard
