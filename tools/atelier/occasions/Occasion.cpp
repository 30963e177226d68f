#include "occasions/Occasion.h"

#include <algorithm>
#include <stdexcept>

#include "content/Prices.h"
#include "occasions/Treasures.h"

namespace {

template <class Test>
const GameLevel& FindBase(const OccasionLine& line, const Test& test) {
  const auto found = std::ranges::find_if(Levels(line.mode), test);
  if (found == Levels(line.mode).end()) throw std::invalid_argument("no base level goes with " + line.source);
  return *found;
}

OccasionLevel Reuse(const OccasionLine& line) {
  const GameLevel& base =
      FindBase(line, [&](const GameLevel& each) { return each.line->title == line.source; });
  if (line.words.empty()) return {line.mode, &base, base, base.line->title, Told(*base.line)};
  const size_t bar = line.words.find(" | ");
  return {line.mode, &base, base, line.words.substr(0, bar), line.words.substr(bar + 3)};
}

// The game takes the skin tone from the base level, and asks it whether only the face counts.
OccasionLevel Invent(const Occasion& occasion, const OccasionLine& line, int index) {
  const auto kept = std::make_shared<LevelLine>(ReadLevelLine(line.source, line.words));
  LevelLine& own = *kept;
  own.collection = occasion.collection;
  const GameLevel& base = FindBase(line, [&](const GameLevel& each) {
    return each.line->theme == own.theme && each.line->kind == own.kind;
  });
  const auto isOffered = [&](const GameItem& item) { return IsOffered(item, occasion, index); };
  return {line.mode, &base, Judged(OfferFor(own, index, isOffered)), own.title, Told(own), kept};
}

}  // namespace

std::string OccasionSet::Archive() const {
  return (twin == Twin::Event ? "specialeventset" : "specialchallengeset") + std::to_string(id);
}

std::string OccasionSet::Folder() const {
  return twin == Twin::Event ? "vel_dq/Android/7_9/special_events/set1/test1/"
                             : "vel_dq/15_4/android/special_challenge/set25/";
}

// A later set may hold another version of an archive.
std::string OccasionSet::LevelsFolder() const {
  return id == 1 ? Folder() : Folder() + "set" + std::to_string(id) + "/";
}

std::vector<OccasionLevel> LevelsOf(const Occasion& occasion) {
  std::vector<OccasionLevel> levels;
  for (const OccasionLine& line : occasion.lines) {
    const int index = int(levels.size());
    levels.push_back(occasion.origin == Origin::Reused ? Reuse(line) : Invent(occasion, line, index));
    levels.back().level.id = index;
  }
  return levels;
}

// A filter lets through all that the level thinks well of, what its opponents wear, and enough that costs
// nothing.
GameLevel::Items OccasionLevel::Shown(const GameLevel::Tray& tray, const Occasion& occasion) const {
  constexpr std::string_view filtered[] = {"dress", "top", "bottom", "shoes"};
  constexpr int leastFree = 6;
  if (!occasion.hasFilters || std::ranges::count(filtered, tray.category) == 0) return tray.items;
  GameLevel::Items shown;
  int free = 0;
  for (const GameItem* item : tray.items) {
    const auto holds = [&](const GameLevel::Items& items) { return std::ranges::count(items, item) > 0; };
    const bool isFree = !IsLocked(*item);
    if (!holds(level.perfect) && !holds(level.hot) && !holds(level.relevant) &&
        std::ranges::none_of(level.looks, holds) && !(isFree && free < leastFree))
      continue;
    shown.push_back(item);
    free += isFree;
  }
  return shown;
}
