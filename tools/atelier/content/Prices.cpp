#include "content/Prices.h"

#include <algorithm>
#include <map>
#include <set>
#include <unordered_set>

#include "content/Levels.h"
#include "content/Worlds.h"

namespace {

// A level pays about 300 to 700 coins, and a diamond when it goes well. So a fair price is the reward of one
// or two levels, the finest dress that of four, and all that can be bought lasts for the levels of a year.
constexpr size_t pricedItems = 242;
constexpr size_t forTicketsInTheme = 5;

// In coins, at the fair price.
const std::map<std::string, int, std::less<>> worth = {
    {"dress", 900},      {"top", 600},        {"bottom", 600}, {"swim", 700}, {"shoes", 500},
    {"bag", 450},        {"accessory", 400},  {"hair", 600},   {"prop", 350}, {"jewellery", 400},
    {"wheelchair", 900}, {"companion", 1200}, {"crown", 800},  {"bg", 500},
};
const std::map<Price, double> level = {
    {Price::Free, .6}, {Price::Low, .7}, {Price::Fair, 1}, {Price::High, 1.7}, {Price::Diamonds, 2.4}};
constexpr int coinsPerDiamond = 300, coinsPerTicket = 600;
constexpr int roundedTo = 50;

// At most so many of a category cost something: nobody needs to pay to be well dressed.
constexpr int freeForOnePriced = 3;

Price RankOf(const GameItem& item) { return item.item ? item.item->price : Price::Fair; }

bool CanBeSold(const GameItem& item) {
  return worth.contains(item.category) && item.madeFrom.empty() &&
         item.drawing != WorldOf(item.theme).defaultPlace;
}

// The first thing that a new player longs for.
const GameItem* FirstTreasure() {
  return std::ranges::find(Offers(Mode::Single), 0, &GameLevel::position)->trays.front().items.front();
}

// Finds what is worth a price: fine things that are among the best of many trays, and in as many different
// trays as can be.
class Treasurer {
 public:
  Treasurer() {
    for (const GameItem& item : Catalogue()) ++room_[{item.theme, item.category}];
    for (auto& [shelf, room] : room_) room /= freeForOnePriced + 1;
    for (Mode mode : modes)
      for (const GameLevel& each : Offers(mode))
        for (const GameLevel::Tray& tray : each.trays)
          for (size_t i = 0; i < tray.finest; ++i)
            if (CanBeSold(*tray.items[i])) finestIn_[tray.items[i]].push_back(&tray);
  }

  std::vector<const GameItem*> Choose() {
    Take(FirstTreasure());
    while (chosen_.size() < pricedItems) {
      Take(std::ranges::max_element(finestIn_, {}, [&](const auto& each) {
             return Appeal(*each.first, each.second);
           })->first);
    }
    return chosen_;
  }

 private:
  using Trays = std::vector<const GameLevel::Tray*>;

  double Appeal(const GameItem& item, const Trays& trays) const {
    if (room_.at({item.theme, item.category}) <= 0) return -1;
    const auto without =
        std::ranges::count_if(trays, [&](const auto* tray) { return !served_.contains(tray); });
    return double(without) * level.at(RankOf(item)) * worth.find(item.category)->second;
  }

  void Take(const GameItem* item) {
    chosen_.push_back(item);
    --room_[{item->theme, item->category}];
    served_.insert(finestIn_[item].begin(), finestIn_[item].end());
    finestIn_.erase(item);
  }

  std::map<std::pair<std::string_view, std::string_view>, int> room_;  // of each theme and category
  std::map<const GameItem*, Trays> finestIn_;
  std::unordered_set<const GameLevel::Tray*> served_;
  std::vector<const GameItem*> chosen_;
};

Cost CostOf(const GameItem& item, int number) {
  // Of nine treasures one is for those who collect tickets, and one for those who save diamonds.
  constexpr int round = 9, forDiamonds = 4, forTickets = 8;
  const double coins = worth.find(item.category)->second * level.at(RankOf(item));
  const auto inOther = [&](int value) { return std::max(1, int(coins / value + .5)); };
  const bool isPrecious = RankOf(item) == Price::Diamonds && &item != FirstTreasure();
  if (isPrecious || number % round == forDiamonds) return {Currency::Diamond, inOther(coinsPerDiamond)};
  if (number % round == forTickets) return {Currency::Ticket, inOther(coinsPerTicket)};
  return {Currency::Coin, int(coins / roundedTo + .5) * roundedTo};
}

// Of each category of a collection, the finer half.
std::vector<const GameItem*> ExclusiveTreasures() {
  std::map<std::pair<std::string, std::string>, std::vector<const GameItem*>> shelves;
  for (const GameItem& item : Catalogue())
    if (!item.exclusiveIn.empty()) shelves[{item.theme, item.category}].push_back(&item);
  std::vector<const GameItem*> treasures;
  for (auto& [shelf, items] : shelves) {
    std::ranges::stable_sort(items, std::greater(), [](const GameItem* item) { return RankOf(*item); });
    treasures.insert(treasures.end(), items.begin(), items.begin() + std::ssize(items) / 2);
  }
  return treasures;
}

std::map<const GameItem*, Cost> SetPrices() {
  std::map<const GameItem*, Cost> prices;
  for (const auto& items : {Treasurer().Choose(), ExclusiveTreasures()})
    for (const GameItem* item : items) prices.emplace(item, CostOf(*item, int(prices.size())));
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
  std::vector<std::pair<const GameItem*, int>> ranked(points.begin(), points.end());
  std::ranges::stable_sort(ranked, std::greater(), [](const auto& each) { return each.second; });
  std::map<std::string, std::set<std::string>> categories;
  std::set<const GameItem*> chosen;
  for (const auto& [item, itsPoints] : ranked) {
    if (!item->item || item->category == "hair" || !CanBeSold(*item) || PriceOf(*item)) continue;
    std::set<std::string>& taken = categories[item->theme];
    if (taken.size() < forTicketsInTheme && taken.insert(item->category).second) chosen.insert(item);
  }
  return chosen;
}

}  // namespace

std::optional<Cost> PriceOf(const GameItem& item) {
  static const std::map<const GameItem*, Cost> prices = SetPrices();
  const auto found = prices.find(&item);
  return found == prices.end() ? std::nullopt : std::optional(found->second);
}

bool IsRelevantForTickets(const GameItem& item) {
  static const std::set<const GameItem*> items = ChooseForTickets();
  return items.contains(&item);
}
