#include "content/LevelLines.h"

#include <algorithm>
#include <array>
#include <fstream>
#include <map>
#include <set>
#include <sstream>
#include <stdexcept>

#include "backgrounds/Backgrounds.h"
#include "content/LevelOrder.h"
#include "content/Wants.h"
#include "content/Worlds.h"

namespace {

// What fits on a level's tile, also in languages that need more room.
constexpr size_t longestTitle = 27, longestStory = 110;

std::string Trimmed(const std::string& text) {
  const size_t begin = text.find_first_not_of(' ');
  return begin == std::string::npos ? "" : text.substr(begin, text.find_last_not_of(' ') - begin + 1);
}

bool IsPlace(const std::string& word) {
  return std::ranges::any_of(Backgrounds(), [&](const Background& each) { return word == each.name; });
}

void TakeWord(LevelLine& level, const std::string& word) {
  constexpr std::string_view clothes[] = {"dress", "separates", "swim"}, with = "with:", without = "without:";
  if (std::ranges::find(clothes, word) != std::end(clothes)) {
    level.clothes = word;
  } else if (word == "makeup") {
    level.kind = "Makeup";
  } else if (word == "upcycle") {
    level.kind = "Upcycle";
  } else if (word.starts_with(with)) {
    level.with.push_back(word.substr(with.size()));
  } else if (word.starts_with(without)) {
    level.without.push_back(word.substr(without.size()));
  } else if (IsPlace(word)) {
    level.place = word;
  } else if (IsWant(word)) {
    level.wants.push_back(word);
  } else {
    throw std::invalid_argument("nobody knows what \"" + word + "\" is");
  }
}

std::vector<LevelLine> ReadMode(Mode mode) {
  std::vector<LevelLine> levels;
  std::set<std::string> titles;
  for (const World& world : Worlds()) {
    std::ifstream file(std::string(LEVELS_FOLDER "/") + FolderOf(mode) + "/" + world.theme + ".txt");
    for (std::string line; std::getline(file, line);) {
      if (line.empty()) continue;
      try {
        levels.push_back(ReadLevelLine(world.theme, line));
        if (!titles.insert(levels.back().title).second) throw std::invalid_argument("the title is taken");
      } catch (const std::exception& error) {
        throw std::invalid_argument(world.theme + ": " + line + ": " + error.what());
      }
    }
  }
  return ById(std::move(levels), PublishedLevels(mode));
}

}  // namespace

std::string Told(const LevelLine& level) { return level.description + " “" + level.words + "”"; }

LevelLine ReadLevelLine(const std::string& theme, const std::string& line) {
  std::istringstream parts(line);
  std::string title, description, wants, said;
  std::getline(parts, title, '|');
  std::getline(parts, description, '|');
  std::getline(parts, wants, '|');
  std::getline(parts, said);
  LevelLine level{
      .theme = theme, .title = Trimmed(title), .description = Trimmed(description), .words = Trimmed(said)};
  std::istringstream words(wants);
  for (std::string word; words >> word;) TakeWord(level, word);

  if (level.description.empty() || level.words.empty() || level.wants.empty())
    throw std::invalid_argument("a part is missing");
  if (level.place.empty()) throw std::invalid_argument("it takes place nowhere");
  if (level.title.size() > longestTitle || level.description.size() + level.words.size() > longestStory)
    throw std::length_error("too long for its tile");
  return level;
}

const std::vector<LevelLine>& LevelLines(Mode mode) {
  static const std::array all = {ReadMode(Mode::Single), ReadMode(Mode::Multiplayer),
                                 ReadMode(Mode::Superstar)};
  return all[size_t(mode)];
}

std::vector<std::string> PlacesOf(std::string_view theme) {
  std::set<std::string> places;
  for (Mode mode : modes) {
    for (const LevelLine& level : LevelLines(mode))
      if (level.theme == theme) places.insert(level.place);
  }
  return {places.begin(), places.end()};
}
