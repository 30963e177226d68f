#include "content/Prices.h"

#include <algorithm>
#include <map>
#include <set>

#include "content/Worlds.h"

namespace {

// A level pays about 350 to 700 coins, and a diamond when it goes well. So a fair price is the reward of one
// or two levels, the finest dress that of four, and all that can be bought lasts for the levels of a year.
constexpr size_t pricedItems = 242;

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

// A theme's treasures in the order in which they are worth a price.
std::vector<const GameItem*> TreasuresOf(const World& world) {
  std::map<std::string, std::vector<const GameItem*>> shelves;
  for (const GameItem& item : Catalogue())
    if (item.theme == world.theme && worth.contains(item.category)) shelves[item.category].push_back(&item);
  std::vector<std::pair<double, const GameItem*>> ranked;
  for (auto& [category, items] : shelves) {
    std::ranges::stable_sort(items, std::greater(), [](const GameItem* item) { return RankOf(*item); });
    items.resize(items.size() / (freeForOnePriced + 1));
    // By turns from every shelf.
    for (size_t i = 0; i < items.size(); ++i) ranked.emplace_back(double(i) / double(items.size()), items[i]);
  }
  std::ranges::stable_sort(ranked, {}, &std::pair<double, const GameItem*>::first);
  std::vector<const GameItem*> treasures;
  for (const auto& [rank, item] : ranked) treasures.push_back(item);
  return treasures;
}

Cost CostOf(const GameItem& item, int number) {
  // Every ninth treasure is for those who collect tickets.
  constexpr int ticketsEach = 9;
  const double coins = worth.find(item.category)->second * level.at(RankOf(item));
  const auto inOther = [&](int value) { return std::max(1, int(coins / value + .5)); };
  if (RankOf(item) == Price::Diamonds) return {Currency::Diamond, inOther(coinsPerDiamond)};
  if (number % ticketsEach == ticketsEach - 1) return {Currency::Ticket, inOther(coinsPerTicket)};
  return {Currency::Coin, int(coins / roundedTo + .5) * roundedTo};
}

std::map<const GameItem*, Cost> SetPrices() {
  std::vector<std::vector<const GameItem*>> treasures;
  for (const World& world : Worlds()) treasures.push_back(TreasuresOf(world));
  std::map<const GameItem*, Cost> prices;
  bool isAnyLeft = true;
  for (size_t turn = 0; isAnyLeft; ++turn) {
    isAnyLeft = false;
    for (const auto& each : treasures) {
      if (turn >= each.size() || prices.size() == pricedItems) continue;
      isAnyLeft = true;
      prices.emplace(each[turn], CostOf(*each[turn], int(prices.size())));
    }
  }
  return prices;
}

}  // namespace

std::optional<Cost> PriceOf(const GameItem& item) {
  static const std::map<const GameItem*, Cost> prices = SetPrices();
  const auto found = prices.find(&item);
  return found == prices.end() ? std::nullopt : std::optional(found->second);
}
