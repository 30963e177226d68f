#include "content/Prices.h"

#include <algorithm>
#include <functional>
#include <map>
#include <set>
#include <unordered_set>

#include "content/Levels.h"
#include "content/PriceList.h"
#include "content/Worlds.h"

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

// Nobody needs to pay to be well dressed: at most one of so many of a category costs something, and in each
// tray one of the garments that suit doesn't.
constexpr int itemsForOnePricedInTheme = 3;

Price RankOf(const GameItem& item) { return item.item ? item.item->price : Price::Fair; }

bool CanBeSold(const GameItem& item) {
  const bool isAlwaysThere = item.category == "bg" && item.drawing == WorldOf(item.theme).defaultPlace;
  return worth.contains(item.category) && item.madeFrom.empty() && !isAlwaysThere;
}

bool IsNew(const GameItem& item) { return !PublishedPrices().contains(item.Id()); }

// Finds what of the new items is worth a price: fine things that are among the best of many trays, and in as
// many different trays as can be.
class Treasurer {
 public:
  explicit Treasurer(const std::map<const GameItem*, Cost>& published) {
    for (const GameItem& item : Catalogue()) {
      ++room_[{item.theme, item.category}];
      wanted_ += CanBeSold(item) && item.exclusiveIn.empty();
    }
    wanted_ /= itemsForOnePriced;
    for (auto& [shelf, room] : room_) room /= itemsForOnePricedInTheme;
    for (Mode mode : modes)
      for (const GameLevel& each : Offers(mode))
        for (const GameLevel::Tray& tray : each.trays) Note(tray);
    for (const auto& [item, cost] : published)
      if (item->exclusiveIn.empty()) Take(item);
  }

  std::vector<const GameItem*> Choose() {
    std::vector<const GameItem*> chosen;
    while (taken_ < wanted_) {
      const GameItem* next = MostAppealing();
      if (!next) break;
      chosen.push_back(next);
      Take(next);
    }
    return chosen;
  }

 private:
  using Trays = std::vector<const GameLevel::Tray*>;

  void Note(const GameLevel::Tray& tray) {
    for (size_t i = 0; i < tray.finest; ++i)
      if (CanBeSold(*tray.items[i])) finestIn_[tray.items[i]].push_back(&tray);
    if (!IsGarment(tray.category)) return;
    free_[&tray] = int(tray.suiting);
    for (size_t i = 0; i < tray.suiting; ++i) suitsIn_[tray.items[i]].push_back(&tray);
  }

  bool IsTheLastFreeOne(const GameItem& item) const {
    const auto trays = suitsIn_.find(&item);
    return trays != suitsIn_.end() &&
           std::ranges::any_of(trays->second, [&](const auto* tray) { return free_.at(tray) <= 1; });
  }

  double Appeal(const GameItem& item, const Trays& trays) const {
    if (!IsNew(item) || room_.at({item.theme, item.category}) <= 0 || IsTheLastFreeOne(item)) return 0;
    const auto without =
        std::ranges::count_if(trays, [&](const auto* tray) { return !served_.contains(tray); });
    return double(without) * level.at(RankOf(item)) * worth.find(item.category)->second;
  }

  const GameItem* MostAppealing() const {
    double most = 0;
    const GameItem* best = nullptr;
    for (const auto& [item, trays] : finestIn_)
      if (const double appeal = Appeal(*item, trays); appeal > most) best = item, most = appeal;
    return best;
  }

  void Take(const GameItem* item) {
    ++taken_;
    --room_[{item->theme, item->category}];
    served_.insert(finestIn_[item].begin(), finestIn_[item].end());
    finestIn_.erase(item);
    for (const GameLevel::Tray* tray : suitsIn_[item]) --free_[tray];
  }

  std::map<std::pair<std::string_view, std::string_view>, int> room_;  // of each theme and category
  std::map<const GameItem*, Trays> finestIn_, suitsIn_;
  std::map<const GameLevel::Tray*, int> free_;  // of the garments that suit
  std::unordered_set<const GameLevel::Tray*> served_;
  size_t wanted_ = 0, taken_ = 0;
};

Cost CostOf(const GameItem& item, int number) {
  // Of nine treasures one is for those who collect tickets, and one for those who save diamonds.
  constexpr int round = 9, forDiamonds = 4, forTickets = 8;
  const double coins = worth.find(item.category)->second * level.at(RankOf(item));
  const auto inOther = [&](int value) { return std::max(1, int(coins / value + .5)); };
  if (RankOf(item) == Price::Diamonds || number % round == forDiamonds)
    return {Currency::Diamond, inOther(coinsPerDiamond)};
  if (number % round == forTickets) return {Currency::Ticket, inOther(coinsPerTicket)};
  return {Currency::Coin, int(coins / roundedTo + .5) * roundedTo};
}

// Of each category of a new collection, the finer half.
std::vector<const GameItem*> ExclusiveTreasures() {
  std::map<std::pair<std::string, std::string>, std::vector<const GameItem*>> shelves;
  for (const GameItem& item : Catalogue())
    if (!item.exclusiveIn.empty() && IsNew(item)) shelves[{item.theme, item.category}].push_back(&item);
  std::vector<const GameItem*> treasures;
  for (auto& [shelf, items] : shelves) {
    std::ranges::stable_sort(items, std::greater(), [](const GameItem* item) { return RankOf(*item); });
    treasures.insert(treasures.end(), items.begin(), items.begin() + std::ssize(items) / 2);
  }
  return treasures;
}

std::map<const GameItem*, Cost> SetPrices() {
  std::map<const GameItem*, Cost> prices;
  for (const auto& [id, cost] : PublishedPrices())
    if (cost && cost->currency != Currency::None) prices.emplace(FindItem(id), *cost);
  for (const auto& items : {Treasurer(prices).Choose(), ExclusiveTreasures()})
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
  const auto choose = [&](const GameItem* item) {
    std::set<std::string>& taken = categories[item->theme];
    if (taken.size() < forTicketsInTheme && taken.insert(item->category).second) chosen.insert(item);
  };
  for (const auto& [id, cost] : PublishedPrices())
    if (cost && cost->currency == Currency::None) choose(FindItem(id));
  for (const auto& [item, itsPoints] : ranked)
    if (item->item && item->category != "hair" && CanBeSold(*item) && IsNew(*item) && !PriceOf(*item))
      choose(item);
  return chosen;
}

}  // namespace

std::optional<Cost> PriceOf(const GameItem& item) {
  static const std::map<const GameItem*, Cost> prices = SetPrices();
  const auto found = prices.find(&item);
  return found == prices.end() ? std::nullopt : std::optional(found->second);
}

bool IsShowpiece(const GameItem& item) {
  constexpr int coins = 10000, diamonds = 30;
  const std::optional<Cost> cost = PriceOf(item);
  return cost && ((cost->currency == Currency::Coin && cost->amount >= coins) ||
                  (cost->currency == Currency::Diamond && cost->amount >= diamonds));
}

bool IsRelevantForTickets(const GameItem& item) {
  static const std::set<const GameItem*> items = ChooseForTickets();
  return items.contains(&item);
}

void PublishPrices() {
  PriceList prices = PublishedPrices();
  for (const GameItem& item : Catalogue())
    if (CanBeSold(item))
      prices.emplace(item.Id(), IsRelevantForTickets(item) ? Cost{Currency::None, 0} : PriceOf(item));
  Publish(prices);
}
