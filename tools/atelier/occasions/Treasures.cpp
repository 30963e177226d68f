#include "occasions/Treasures.h"

#include <algorithm>
#include <map>
#include <set>

#include "content/Prices.h"
#include "content/Wants.h"

namespace {

// A level that takes its part of its theme's treasures.
struct Taker {
  std::string occasion;
  int level;
  LevelLine line;
  int pieces = 0;

  bool Has(const GameItem& item) const {
    return item.theme == line.theme || (item.theme == line.collection && item.exclusiveIn == line.theme);
  }
  bool AsksFor(const GameItem& item) const {
    return IsAsWished(item, line.wants) && Suits(item, line.wants) > 0;
  }
};

std::vector<Taker> AllTakers() {
  std::vector<Taker> takers;
  std::set<std::string> seen;
  for (const OccasionSet& set : Sets()) {
    for (const Occasion& each : set.occasions) {
      if (!seen.insert(each.Archive()).second) continue;
      for (int level = 0; const OccasionLine& line : each.lines) {
        takers.push_back({each.Archive(), level++, ReadLevelLine(line.theme, line.words)});
        takers.back().line.collection = each.collection;
      }
    }
  }
  return takers;
}

// Each goes to a level that asks for such a thing, if there is one, and there to the one that has least.
std::map<const GameItem*, Taker> DealOut() {
  std::vector<Taker> takers = AllTakers();
  std::map<const GameItem*, Taker> dealt;
  for (const GameItem& item : Catalogue()) {
    if (!CostsSomething(item) || IsShowpiece(item)) continue;
    Taker* best = nullptr;
    const auto rank = [&](const Taker& taker) { return std::pair(taker.AsksFor(item), -taker.pieces); };
    for (Taker& taker : takers)
      if (taker.Has(item) && (!best || rank(taker) > rank(*best))) best = &taker;
    if (!best) continue;
    ++best->pieces;
    dealt.emplace(&item, *best);
  }
  return dealt;
}

}  // namespace

bool IsOffered(const GameItem& item, const Occasion& occasion, int level) {
  static const std::map<const GameItem*, Taker> dealt = DealOut();
  if (!CostsSomething(item)) return true;
  if (item.category == "hair" || item.category == "companion") return true;
  if (item.category == "bg") {
    return std::ranges::any_of(occasion.lines, [&](const OccasionLine& line) {
      return !line.isLater && ReadLevelLine(line.theme, line.words).place == item.drawing;
    });
  }
  const auto found = dealt.find(&item);
  if (found == dealt.end() || found->second.occasion != occasion.Archive()) return false;
  const bool isOfOneLevel = occasion.pack.layout == PackPlan::WithLevels && (IsGarment(item.category) || item.category == "shoes");
  return !isOfOneLevel || found->second.level == level;
}
