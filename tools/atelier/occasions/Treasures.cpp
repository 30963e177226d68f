#include "occasions/Treasures.h"

#include <algorithm>
#include <map>
#include <set>
#include <string_view>

#include "content/Prices.h"
#include "content/Wants.h"

namespace {

// A level that takes its part of its theme's treasures.
struct Taker {
  std::string occasion;
  int level;
  std::vector<std::string> wants;
  std::set<const GameItem*> items;
  int treasures = 0;

  bool AsksFor(const GameItem& item) const { return IsAsWished(item, wants) && Suits(item, wants) > 0; }
};

std::vector<Taker> AllTakers() {
  std::vector<Taker> takers;
  std::set<std::string> seen;
  for (const OccasionSet& set : Sets()) {
    for (const Occasion& each : set.occasions) {
      if (!seen.insert(each.Archive()).second) continue;
      for (int level = 0; const OccasionLine& line : each.lines) {
        LevelLine read = ReadLevelLine(line.theme, line.words);
        read.collection = each.collection;
        GameLevel::Items items = ItemsFor(read);
        // Where only her face is painted, nobody needs shoes, nor under a gown that hides them.
        if (read.kind == "Makeup")
          std::erase_if(items, [](const GameItem* item) { return item->category != "jewellery"; });
        else if (HidesShoes(OfferFor(read, level, [](const GameItem&) { return true; })))
          std::erase_if(items, [](const GameItem* item) { return item->category == "shoes"; });
        takers.push_back({each.Archive(), level++, read.wants, {items.begin(), items.end()}});
      }
    }
  }
  return takers;
}

struct Home {
  std::string occasion;
  int level;
};

// Each goes to a level that asks for such a thing, if there is one, and there to the one that has least.
std::map<const GameItem*, Home> DealOut() {
  std::vector<Taker> takers = AllTakers();
  std::map<const GameItem*, Home> dealt;
  for (const GameItem& item : Catalogue()) {
    if (!IsLocked(item) || IsShowpiece(item)) continue;
    Taker* best = nullptr;
    const auto rank = [&](const Taker& taker) { return std::pair(taker.AsksFor(item), -taker.treasures); };
    for (Taker& taker : takers)
      if (taker.items.contains(&item) && (!best || rank(taker) > rank(*best))) best = &taker;
    if (!best) continue;
    ++best->treasures;
    dealt.emplace(&item, Home{best->occasion, best->level});
  }
  return dealt;
}

}  // namespace

bool IsOffered(const GameItem& item, const Occasion& occasion, int level) {
  static const std::map<const GameItem*, Home> dealt = DealOut();
  // The game shows all crowns and wheelchairs of an archive, whatever an occasion's level would leave out.
  constexpr std::string_view shownWhole[] = {"hair", "companion", "crown", "wheelchair"};
  if (!IsLocked(item) || std::ranges::count(shownWhole, item.category) > 0) return true;
  if (item.category == "bg") {
    return std::ranges::any_of(occasion.lines, [&](const OccasionLine& line) {
      return !line.isLater && ReadLevelLine(line.theme, line.words).place == item.drawing;
    });
  }
  const auto found = dealt.find(&item);
  if (found == dealt.end() || found->second.occasion != occasion.Archive()) return false;
  const bool isOfOneLevel =
      occasion.pack.layout == PackPlan::WithLevels && (IsGarment(item.category) || item.category == "shoes");
  return !isOfOneLevel || found->second.level == level;
}
