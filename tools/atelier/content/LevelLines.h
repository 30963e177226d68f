#pragma once

#include <string>
#include <string_view>
#include <vector>

// A level as it is written: one line of the files in levels/MODE/THEME.txt, of four parts between bars:
//   title | description | what is wanted, and where | the customer's own words
struct LevelLine {
  std::string theme, title, description, words;
  std::vector<std::string> wants;          // colours, cloths, cuts and things
  std::vector<std::string> with, without;  // what her picture shows and lacks, in the wardrobe's words
  std::string place;                       // the background that suits it
  std::string clothes;                     // "dress", "separates" or "swim"; empty: what the theme has
  std::string kind = "None";  // or "Makeup": only the face counts; or "Upcycle": new things made of old
  std::string collection;     // of exclusive items, which its theme's levels have besides
};

// The description as the player reads it: it ends with what the customer says.
std::string Told(const LevelLine& level);

// Throws when a word is unknown, or a text too long.
LevelLine ReadLevelLine(const std::string& theme, const std::string& line);

enum class Mode { Single, Multiplayer, Superstar };
constexpr Mode modes[] = {Mode::Single, Mode::Multiplayer, Mode::Superstar};

// Where its levels are written.
constexpr const char* FolderOf(Mode mode) {
  return mode == Mode::Single ? "single" : mode == Mode::Multiplayer ? "multiplayer" : "superstar";
}

// What the keys of a mode's texts begin with.
constexpr const char* TextPrefixOf(Mode mode) {
  return mode == Mode::Single ? "" : mode == Mode::Multiplayer ? "mp_" : "vip_";
}

// All levels of a mode, by their ids.
const std::vector<LevelLine>& LevelLines(Mode mode);

// Where the levels of a theme take place.
std::vector<std::string> PlacesOf(std::string_view theme);
