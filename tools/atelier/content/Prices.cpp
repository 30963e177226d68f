#include "content/Prices.h"

#include <algorithm>
#include <functional>
#include <map>
#include <ranges>
#include <set>
#include <unordered_map>
#include <unordered_set>

#include "content/Levels.h"
#include "content/PriceList.h"
#include "content/Worlds.h"
#include "wardrobe/Recipe.h"
#include "wardrobe/Sewing.h"

namespace {

// A level pays about 300 to 700 coins, and a diamond when it goes well. So a fair price is the reward of two
// or three levels, the finest dress that of eight, and all that can be bought lasts for the levels of a year.
constexpr size_t itemsForOnePriced = 6;
constexpr size_t forTicketsInTheme = 5;

// In coins, at the fair price.
const std::map<std::string, int, std::less<>> worth = {
    {"dress", 1800},      {"top", 1200},       {"bottom", 1200}, {"swim", 1400}, {"shoes", 1000},
    {"bag", 900},         {"accessory", 800},  {"hair", 1200},   {"prop", 700},  {"jewellery", 800},
    {"wheelchair", 1800}, {"companion", 2400}, {"crown", 1600},  {"bg", 1000},
};
const std::map<Price, double> level = {
    {Price::Free, .6}, {Price::Low, .7}, {Price::Fair, 1}, {Price::High, 1.7}, {Price::Diamonds, 2.4}};
constexpr int coinsPerDiamond = 600, coinsPerTicket = 1200;
constexpr int roundedTo = 50;

constexpr int firstLevels = 40;
constexpr double fewLooks = 1000;  // what three good ones pay there

// Nobody needs to pay to be well dressed: at most one of so many of a category costs something, and in each
// tray one of the garments that suit doesn't.
constexpr int itemsForOnePricedInTheme = 2;

// What takes a hairdresser an hour. The rest one can do at home.
constexpr std::string_view fineHair[] = {
    "vintage_waves", "glam",    "ringlets", "curls", "crown_braid",  "two_braids", "box_braids",
    "space_buns",    "chignon", "ponytail", "quiff", "slicked_back", "curly_top",  "half_up_knot"};

Price RankOf(const GameItem& item) {
  if (item.category == "hair")
    return std::ranges::count(fineHair, item.tags.front()) > 0 ? Price::Low : Price::Free;
  return item.item ? item.item->price : Price::Fair;
}

bool IsOnTheList(const GameItem& item) {
  const bool isAlwaysThere = item.category == "bg" && item.drawing == WorldOf(item.theme).defaultPlace;
  return worth.contains(item.category) && item.madeFrom.empty() && !isAlwaysThere &&
         &item != &DefaultCompanion();
}
// Nobody pays for what is plain.
bool CanBeSold(const GameItem& item) { return IsOnTheList(item) && RankOf(item) != Price::Free; }

bool IsNew(const GameItem& item) { return !PublishedPrices().contains(item.Id()); }

// In coins; nothing for what can't have a price.
double WorthOf(const GameItem& item) {
  const auto found = worth.find(item.category);
  return found == worth.end() ? 0 : found->second * level.at(RankOf(item));
}
bool IsInReach(const GameItem& item) { return WorthOf(item) <= fewLooks; }

// In the tray one hardly sees these, nor what is worn below a jacket.
bool IsSmallDetail(const std::string& word) {
  constexpr std::string_view others[] = {"straps", "broadstraps", "offshoulder", "blouse", "shirt",
                                         "tee",    "rollneck",    "hoodie",      "open"};
  return NeckNamed(word) || SleeveNamed(word) || std::ranges::count(others, word) > 0;
}

const std::vector<Design>& Designs() {
  static const auto designs = [] {
    std::map<std::vector<std::string>, Design> alike;
    for (const GameItem& item : Catalogue()) {
      std::vector<std::string> words{item.category, item.FittedTo(), item.exclusiveIn, item.drawing};
      std::ranges::copy_if(item.tags, std::back_inserter(words), [&](const std::string& word) {
        return !IsColour(word) && !(IsGarment(item.category) && IsSmallDetail(word));
      });
      alike[words].push_back(&item);
    }
    const auto each = alike | std::views::values;
    return std::vector<Design>(each.begin(), each.end());
  }();
  return designs;
}

// Finds what of the new designs is worth a price: fine things that are among the best of many trays, and in
// as many different trays as can be.
class Treasurer {
 public:
  explicit Treasurer(const std::map<const GameItem*, Cost>& published) {
    for (const GameItem& item : Catalogue()) {
      ++room_[{item.theme, item.category}];
      wanted_ += IsOnTheList(item) && item.exclusiveIn.empty();
    }
    wanted_ /= itemsForOnePriced;
    for (auto& [shelf, room] : room_) room /= itemsForOnePricedInTheme;
    for (Mode mode : modes)
      for (const GameLevel& each : Offers(mode))
        for (const GameLevel::Tray& tray : each.trays) Note(tray);
    for (const auto& [item, cost] : published)
      if (item->exclusiveIn.empty()) Take(*item);
  }

  // One in each level among the finest that are right, as few in all as can be.
  std::vector<const Design*> ChooseForEachLevel(const auto& isRight) {
    std::map<const Design*, std::set<const GameLevel*>> rightIn;
    std::set<const GameLevel*> served;
    for (Mode mode : modes)
      for (const GameLevel& each : Offers(mode))
        for (const GameLevel::Tray& tray : each.trays)
          for (const GameItem* item : tray.items | std::views::take(tray.finest))
            if (isRight(each, *item)) rightIn[&DesignOf(*item)].insert(&each);
    for (const auto& [design, levels] : rightIn)
      if (taken_.contains(design)) served.insert(levels.begin(), levels.end());

    std::vector<const Design*> chosen;
    while (true) {
      for (auto& [design, levels] : rightIn)
        std::erase_if(levels, [&](const GameLevel* level) { return served.contains(level); });
      std::erase_if(rightIn, [&](const auto& each) { return each.second.empty() || !CanSell(*each.first); });
      if (rightIn.empty()) return chosen;
      const auto& [best, levels] = *std::ranges::max_element(rightIn, {}, [](const auto& each) {
        return std::pair(each.second.size(), WorthOf(*each.first->front()));
      });
      chosen.push_back(best);
      Take(*best);
      served.insert(levels.begin(), levels.end());
    }
  }

  std::vector<const Design*> Choose() {
    std::vector<const Design*> chosen;
    while (taken_.size() < wanted_) {
      const Design* next = MostAppealing(finestIn_ | std::views::keys);
      if (!next) break;
      chosen.push_back(next);
      Take(*next);
    }
    return chosen;
  }

 private:
  using Trays = std::vector<const GameLevel::Tray*>;

  void Note(const GameLevel::Tray& tray) {
    for (size_t i = 0; i < tray.finest; ++i) finestIn_[&DesignOf(*tray.items[i])].push_back(&tray);
    if (!IsGarment(tray.category)) return;
    free_[&tray] = int(tray.suiting);
    for (size_t i = 0; i < tray.suiting; ++i) suitsIn_[tray.items[i]].push_back(&tray);
  }

  bool HasRoom(const Design& design) const {
    std::map<std::pair<std::string_view, std::string_view>, int> needed;
    for (const GameItem* item : design) ++needed[{item->theme, item->category}];
    return std::ranges::all_of(needed, [&](const auto& each) { return room_.at(each.first) >= each.second; });
  }

  bool LeavesSomeFree(const Design& design) const {
    std::map<const GameLevel::Tray*, int> taken;
    for (const GameItem* item : design)
      if (const auto trays = suitsIn_.find(item); trays != suitsIn_.end())
        for (const auto* tray : trays->second) ++taken[tray];
    return std::ranges::all_of(taken, [&](const auto& each) { return free_.at(each.first) > each.second; });
  }

  bool CanSell(const Design& design) const {
    const auto isForSale = [](const GameItem* item) { return IsNew(*item) && CanBeSold(*item); };
    return std::ranges::all_of(design, isForSale) && HasRoom(design) && LeavesSomeFree(design);
  }

  double Appeal(const Design& design) const {
    const auto trays = finestIn_.find(&design);
    if (trays == finestIn_.end()) return 0;
    if (!CanSell(design)) return 0;
    const auto without =
        std::ranges::count_if(trays->second, [&](const auto* tray) { return !served_.contains(tray); });
    return double(without) * WorthOf(*design.front()) * level.at(RankOf(*design.front()));
  }

  const Design* MostAppealing(const auto& designs) const {
    double most = 0;
    const Design* best = nullptr;
    for (const Design* design : designs)
      if (const double appeal = Appeal(*design); appeal > most) best = design, most = appeal;
    return best;
  }

  void Take(const Design& design) {
    for (const GameItem* item : design) Take(*item);
  }
  void Take(const GameItem& item) {
    --room_[{item.theme, item.category}];
    const Design* design = &DesignOf(item);
    taken_.insert(design);
    served_.insert(finestIn_[design].begin(), finestIn_[design].end());
    finestIn_.erase(design);
    for (const GameLevel::Tray* tray : suitsIn_[&item]) --free_[tray];
  }

  std::map<std::pair<std::string_view, std::string_view>, int> room_;  // of each theme and category
  std::map<const Design*, Trays> finestIn_;
  std::map<const GameItem*, Trays> suitsIn_;
  std::map<const GameLevel::Tray*, int> free_;  // of the garments that suit
  std::unordered_set<const GameLevel::Tray*> served_;
  std::set<const Design*> taken_;
  size_t wanted_ = 0;
};

Cost InCoins(const GameItem& item) {
  return {Currency::Coin, int(WorthOf(item) / roundedTo + .5) * roundedTo};
}

Cost CostOf(const GameItem& item, int number) {
  // Of nine treasures one is for those who collect tickets, and one for those who save diamonds.
  constexpr int round = 9, forDiamonds = 4, forTickets = 8;
  const auto inOther = [&](int value) { return std::max(1, int(WorthOf(item) / value + .5)); };
  if (RankOf(item) == Price::Diamonds || number % round == forDiamonds)
    return {Currency::Diamond, inOther(coinsPerDiamond)};
  if (number % round == forTickets) return {Currency::Ticket, inOther(coinsPerTicket)};
  return InCoins(item);
}

// Of each category of a new collection, the finer half.
std::vector<const Design*> ExclusiveTreasures() {
  struct Shelf {
    size_t items = 0, sold = 0;
    std::vector<const Design*> designs;
  };
  std::map<std::pair<std::string, std::string>, Shelf> shelves;
  for (const Design& design : Designs()) {
    const GameItem& first = *design.front();
    if (first.exclusiveIn.empty() || !std::ranges::all_of(design, [](auto* item) { return IsNew(*item); }))
      continue;
    Shelf& shelf = shelves[{first.theme, first.category}];
    shelf.items += design.size();
    shelf.designs.push_back(&design);
  }
  std::vector<const Design*> treasures;
  for (auto& [name, shelf] : shelves) {
    std::ranges::stable_sort(shelf.designs, std::greater(),
                             [](const Design* design) { return RankOf(*design->front()); });
    for (const Design* design : shelf.designs) {
      if (2 * (shelf.sold + design->size()) > shelf.items) continue;
      shelf.sold += design->size();
      treasures.push_back(design);
    }
  }
  return treasures;
}

std::map<const GameItem*, Cost> SetPrices() {
  std::map<const GameItem*, Cost> prices;
  for (const auto& [id, cost] : PublishedPrices())
    if (cost && cost->currency != Currency::None) prices.emplace(FindItem(id), *cost);
  for (const GameItem& item : Catalogue()) {
    if (!item.item || item.item->costs.empty() || !IsNew(item)) continue;
    if (const std::optional<Cost> cost = ReadCost(item.item->costs)) prices.emplace(&item, *cost);
  }
  int number = int(prices.size());
  // A new colour costs what the others do.
  for (const auto& [item, cost] : std::map(prices))
    for (const GameItem* other : DesignOf(*item))
      if (IsNew(*other) && IsOnTheList(*other)) prices.emplace(other, cost);
  const auto sell = [&](const Design& design, const Cost& cost) {
    for (const GameItem* item : design) prices.emplace(item, cost);
  };
  Treasurer treasurer(prices);
  // In each level a garment to dream of, and in the first ones something that a few good looks pay.
  const auto isGarment = [](const GameLevel&, const GameItem& item) {
    return IsGarment(item.category) && !IsShowpiece(item);
  };
  const auto isForBeginners = [](const GameLevel& each, const GameItem& item) {
    return each.position < firstLevels && IsInReach(item);
  };
  for (const Design* design : treasurer.ChooseForEachLevel(isGarment))
    sell(*design, CostOf(*design->front(), number++));
  for (const Design* design : treasurer.ChooseForEachLevel(isForBeginners))
    sell(*design, InCoins(*design->front()));
  for (const auto& designs : {treasurer.Choose(), ExclusiveTreasures()})
    for (const Design* design : designs) sell(*design, CostOf(*design->front(), number++));
  return prices;
}

// Once asked, the tickets are asked for in every level until the app ends. So these are items that are often
// relevant and seldom among the best, no two of a theme in one category.
std::set<const GameItem*> ChooseForTickets() {
  constexpr size_t best = 4;
  constexpr int ofTheBest = 3;
  std::map<const GameItem*, int> points;
  for (Mode mode : modes) {
    for (const GameLevel& each : Levels(mode)) {
      for (const GameItem* item : each.relevant) points[item] += 1;
      for (const GameLevel::Tray& tray : each.trays)
        for (size_t i = 0; i < best && i < tray.items.size(); ++i) points[tray.items[i]] -= ofTheBest;
    }
  }
  // Nor is any of them the perfect piece that costs nothing.
  for (Mode mode : modes)
    for (const GameLevel& each : Levels(mode))
      for (const GameItem* item : each.perfect) points.erase(item);
  std::vector<std::pair<const GameItem*, int>> ranked(points.begin(), points.end());
  std::ranges::stable_sort(ranked, std::greater(), [](const auto& each) { return each.second; });
  std::map<std::string, std::set<std::string>> categories;
  std::set<const GameItem*> chosen;
  const auto choose = [&](const GameItem* item) {
    std::set<std::string>& taken = categories[item->theme];
    if (taken.size() < forTicketsInTheme && taken.insert(item->category).second) chosen.insert(item);
  };
  for (const auto& [id, cost] : PublishedPrices())
    if (cost && cost->currency == Currency::None) choose(FindItem(id));
  for (const auto& [item, itsPoints] : ranked)
    if (item->item && item->category != "hair" && IsOnTheList(*item) && DesignOf(*item).size() == 1 &&
        IsNew(*item) && !PriceOf(*item))
      choose(item);
  return chosen;
}

}  // namespace

const Design& DesignOf(const GameItem& item) {
  static const auto designs = [] {
    std::unordered_map<const GameItem*, const Design*> all;
    for (const Design& design : Designs())
      for (const GameItem* each : design) all[each] = &design;
    return all;
  }();
  return *designs.at(&item);
}

std::optional<Cost> PriceOf(const GameItem& item) {
  static const std::map<const GameItem*, Cost> prices = SetPrices();
  const auto found = prices.find(&item);
  return found == prices.end() ? std::nullopt : std::optional(found->second);
}

bool IsShowpiece(const GameItem& item) {
  constexpr int coins = 10000, diamonds = 30;
  // Such a price is only ever given by hand.
  const auto published = PublishedPrices().find(item.Id());
  const std::optional<Cost> cost = published != PublishedPrices().end() ? published->second
                                   : item.item                          ? ReadCost(item.item->costs)
                                                                        : std::nullopt;
  return cost && ((cost->currency == Currency::Coin && cost->amount >= coins) ||
                  (cost->currency == Currency::Diamond && cost->amount >= diamonds));
}

bool IsRelevantForTickets(const GameItem& item) {
  static const std::set<const GameItem*> items = ChooseForTickets();
  return items.contains(&item);
}

bool IsLocked(const GameItem& item) { return PriceOf(item) || IsRelevantForTickets(item); }

void PublishPrices() {
  PriceList prices = PublishedPrices();
  for (const GameItem& item : Catalogue())
    if (IsOnTheList(item))
      prices.emplace(item.Id(), IsRelevantForTickets(item) ? Cost{Currency::None, 0} : PriceOf(item));
  Publish(prices);
}
