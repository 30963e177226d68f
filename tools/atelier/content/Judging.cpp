#include <algorithm>
#include <array>
#include <functional>
#include <numeric>

#include "content/Levels.h"
#include "content/Prices.h"
#include "content/Wants.h"

namespace {

using Items = GameLevel::Items;

// Of each category.
constexpr size_t perfectEach = 2, hotEach = 3, hotPlaces = 1, relevantEach = 4;

bool IsFree(const GameItem* item) { return !PriceOf(*item); }

// Perfect are the best treasures that suit, and hot is what else has a price and suits: the tray shows these
// first, with their tags. What suits and is free has no tag, and is for the player to find by the customer's
// words. Where these say nothing, and where the tags lead, the best free thing is hot: nobody has to pay for
// a good score.
void Judge(const GameLevel::Tray& tray, GameLevel& level) {
  Items rest = tray.items;
  const auto take = [&](Items& into, size_t count) {
    const auto end = rest.begin() + std::ptrdiff_t(std::min(count, rest.size()));
    into.insert(into.end(), rest.begin(), end);
    rest.erase(rest.begin(), end);
  };
  // Brings those with a price to the front, and tells how many they are.
  const auto treasuresAmong = [&](size_t count) {
    const auto end = rest.begin() + std::ptrdiff_t(count);
    return size_t(std::stable_partition(rest.begin(), end, std::not_fn(IsFree)) - rest.begin());
  };
  take(level.perfect, std::min(treasuresAmong(std::max(tray.finest, tray.suiting)), perfectEach));
  const size_t most = tray.category == "bg" ? hotPlaces : hotEach;
  const size_t suiting = tray.suiting - std::min(tray.suiting, tray.items.size() - rest.size());
  if (!level.isLed && std::any_of(rest.begin(), rest.begin() + std::ptrdiff_t(suiting), IsFree)) {
    const size_t hot = std::min(treasuresAmong(suiting), most);
    take(level.hot, hot);
    take(level.relevant, suiting - hot);
    return;
  }
  if (const auto first = std::ranges::find_if(rest, IsFree); first != rest.end())
    std::rotate(rest.begin(), first, first + 1);
  take(level.hot, most);
  take(level.relevant, relevantEach);
}

bool IsForHead(const GameItem* item) {
  if (!item->item || item->category != "accessory") return false;
  const std::string& place = item->item->placement;
  return place.starts_with("head") || place == "turban";
}

const GameItem* BestWith(const Items& look, const Items& choice) {
  return *std::ranges::max_element(choice, {}, [&](const GameItem* item) {
    return std::accumulate(look.begin(), look.end(), 0, [&](int sum, const GameItem* worn) {
      return sum + GoTogether(item->tags, worn->tags);
    });
  });
}

// Of one rank, and of the next best where a tray has nothing of that; of several items, those that go
// together.
Items LookOf(const GameLevel& level, const Items& rank) {
  Items look;
  for (const GameLevel::Tray& tray : level.trays) {
    Items choice;
    for (const Items* items : {&rank, &level.hot, &level.relevant, &level.perfect}) {
      if (!choice.empty()) break;
      std::ranges::copy_if(*items, std::back_inserter(choice),
                           [&](const GameItem* item) { return item->category == tray.category; });
    }
    if (!choice.empty()) look.push_back(BestWith(look, choice));
  }
  // Nobody wears a crown on a hat.
  if (std::ranges::any_of(look, IsForHead))
    std::erase_if(look, [](const GameItem* item) { return item->category == "crown"; });
  return look;
}

std::vector<GameLevel> JudgeAll(Mode mode) {
  std::vector<GameLevel> levels = Offers(mode);
  for (GameLevel& level : levels) level = Judged(std::move(level));
  return levels;
}

}  // namespace

GameLevel Judged(GameLevel offer) {
  for (const GameLevel::Tray& tray : offer.trays) Judge(tray, offer);
  // Where nothing is for sale, the very thing that was asked for is free.
  if (offer.perfect.empty()) {
    offer.perfect.push_back(offer.trays.front().items.front());
    for (Items* items : {&offer.hot, &offer.relevant}) std::erase(*items, offer.perfect.front());
  }
  for (const Items* rank : {&offer.perfect, &offer.hot, &offer.relevant})
    offer.looks.push_back(LookOf(offer, *rank));
  return offer;
}

const std::vector<GameLevel>& Levels(Mode mode) {
  static const std::array all = {JudgeAll(Mode::Single), JudgeAll(Mode::Multiplayer),
                                 JudgeAll(Mode::Superstar)};
  return all[size_t(mode)];
}

std::vector<const GameLevel*> InOrder(Mode mode) {
  std::vector<const GameLevel*> levels;
  for (const GameLevel& level : Levels(mode)) levels.push_back(&level);
  std::ranges::sort(levels, {}, &GameLevel::position);
  return levels;
}
