#include "content/LevelOrder.h"

#include <algorithm>
#include <array>
#include <iterator>
#include <map>
#include <numeric>
#include <span>
#include <sstream>
#include <stdexcept>

#include "content/Headers.h"
#include "content/Levels.h"
#include "content/Published.h"
#include "content/Worlds.h"

const std::vector<PublishedLevel>& PublishedLevels(Mode mode) {
  static const auto all = [] {
    std::array<std::vector<PublishedLevel>, std::size(modes)> levels;
    for (const std::string& line : PublishedLines("levels")) {
      std::istringstream words(line);
      std::string name;
      PublishedLevel level{};
      words >> name >> level.id >> level.picture >> std::ws;
      const auto found = std::ranges::find(modes, name, FolderOf);
      if (found == std::end(modes) || !std::getline(words, level.title))
        throw std::invalid_argument("levels.txt: " + line);
      levels[size_t(*found)].push_back(level);
    }
    return levels;
  }();
  return all[size_t(mode)];
}

void PublishLevels() {
  std::ostringstream text;
  for (Mode mode : modes)
    for (const GameLevel* level : InOrder(mode))
      text << FolderOf(mode) << ' ' << level->id << ' ' << HeaderOf(*level).number << ' '
           << level->line->title << '\n';
  WritePublished("levels", text.str());
}

std::vector<LevelLine> ById(std::vector<LevelLine> lines, const std::vector<PublishedLevel>& published) {
  std::vector<LevelLine> levels(published.size());
  for (const PublishedLevel& level : published) {
    const auto line = std::ranges::find(lines, level.title, &LevelLine::title);
    if (line == lines.end())
      throw std::invalid_argument("levels.txt: the published level \"" + level.title + "\" is gone");
    // Where two branches have published, or a line was deleted.
    if (size_t(level.id) >= levels.size() || !levels[size_t(level.id)].title.empty())
      throw std::invalid_argument("levels.txt: the number of \"" + level.title + "\" can't be right");
    levels[size_t(level.id)] = std::move(*line);
    lines.erase(line);
  }
  std::ranges::move(lines, std::back_inserter(levels));
  return levels;
}

// The themes take turns all the way, each from its own beginning on.
std::vector<int> OrderOf(const std::vector<LevelLine>& lines, const std::vector<PublishedLevel>& published) {
  std::vector<int> order(lines.size());
  std::iota(order.begin(), order.end(), 0);
  std::ranges::transform(published, order.begin(), &PublishedLevel::id);

  const std::span added(lines.begin() + std::ssize(published), lines.end());
  std::map<std::string, int> total, placed;
  for (const LevelLine& line : added) ++total[line.theme];
  std::vector<double> wanted;
  for (const LevelLine& line : added) {
    const int begin = published.empty() ? WorldOf(line.theme).beginsAt : 0;
    wanted.push_back(begin + double(int(added.size()) - begin) * placed[line.theme]++ / total[line.theme]);
  }
  std::stable_sort(order.begin() + std::ssize(published), order.end(), [&](int one, int other) {
    const size_t first = published.size();
    return wanted[size_t(one) - first] < wanted[size_t(other) - first];
  });
  return order;
}
