#include "occasions/Occasion.h"

#include <algorithm>
#include <stdexcept>

#include "content/Prices.h"
#include "occasions/Treasures.h"

namespace {

bool Offers(const OccasionLevel& level, const GameItem& item) {
  return std::ranges::any_of(level.level.offered, [&](const GameItem* each) {
    return each == &item || (!item.sameAs.empty() && each->sameAs == item.sameAs);
  });
}

OccasionLevel Invent(const Occasion& occasion, const OccasionLine& line,
                     const std::vector<OccasionLevel>& earlier) {
  const int index = int(earlier.size());
  const auto kept = std::make_shared<LevelLine>(ReadLevelLine(line.theme, line.words));
  LevelLine& own = *kept;
  own.collection = occasion.collection;
  const auto base = std::ranges::find_if(Levels(line.mode), [&](const GameLevel& each) {
    return each.line->theme == own.theme && each.line->kind == own.kind;
  });
  if (base == Levels(line.mode).end()) throw std::invalid_argument("no base level goes with " + own.title);
  // Who bought everything in the occasion finds nothing to buy in a level that it got afterwards.
  const auto isOffered = [&](const GameItem& item) {
    const auto hasIt = [&](const OccasionLevel& level) { return Offers(level, item); };
    return IsOffered(item, occasion, index) &&
           (!line.isLater || !IsLocked(item) || std::ranges::any_of(earlier, hasIt));
  };
  GameLevel offer = OfferFor(own, index, isOffered);
  if (std::ranges::count(offer.offered, own.place, &GameItem::drawing) == 0)
    throw std::invalid_argument(own.title + ": " + own.theme + " has no " + own.place +
                                "; add it to the places of guests in Catalogue.cpp");
  return {line.mode, &*base, Judged(std::move(offer)), own.title, Told(own), kept};
}

}  // namespace

std::string OccasionSet::Archive() const {
  return (twin == Twin::Event ? "specialeventset" : "specialchallengeset") + std::to_string(id);
}

std::string OccasionSet::Folder() const {
  return twin == Twin::Event ? "content/vel_dq/Android/7_9/special_events/set1/test1/"
                             : "vel_dq/15_4/android/special_challenge/set25/";
}

// A later set may hold another version of an archive.
std::string OccasionSet::LevelsFolder() const {
  return id == 1 ? Folder() : Folder() + "set" + std::to_string(id) + "/";
}

std::vector<OccasionLevel> LevelsOf(const Occasion& occasion) {
  std::vector<OccasionLevel> levels;
  for (const OccasionLine& line : occasion.lines) {
    levels.push_back(Invent(occasion, line, levels));
    levels.back().level.id = int(levels.size()) - 1;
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
