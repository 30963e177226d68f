#include <algorithm>
#include <array>
#include <functional>
#include <ranges>

#include "content/Levels.h"
#include "content/Places.h"
#include "content/PriceList.h"
#include "content/Prices.h"
#include "content/Wants.h"

namespace {

using Items = GameLevel::Items;

// Of each category.
constexpr size_t perfectEach = 2, hotEach = 3, hotPlaces = 1;

bool IsFree(const GameItem* item) { return !PriceOf(*item); }
// Some free items ask for tickets where they are relevant.
bool CostsNothing(const GameItem* item) {
  const auto published = PublishedPrices().find(item->Id());
  return IsFree(item) && (published == PublishedPrices().end() || !published->second);
}

// Perfect are the best treasures that are as wished, and hot is what else of these has a price: the tray
// shows them first, with their tags. What suits and is free has no tag, and is for the player to find by the
// customer's words. Where they find nothing free, and where the tags lead, the best free thing is hot: nobody
// has to pay for a good score. And what nobody asked for, or can have for nothing, can't be wrong.
void Judge(const GameLevel::Tray& tray, GameLevel& level) {
  Items rest = tray.items;
  size_t taken = 0;
  const auto take = [&](Items& into, size_t count) {
    const auto end = rest.begin() + std::ptrdiff_t(std::min(count, rest.size()));
    into.insert(into.end(), rest.begin(), end);
    taken += size_t(end - rest.begin());
    rest.erase(rest.begin(), end);
  };
  // Of the tray's first ones, those that are still there.
  const auto left = [&](size_t count) { return count - std::min(count, taken); };
  // Brings those of the first ones to the front that are such, and tells how many they are.
  const auto bringForward = [&](size_t among, const auto& isSuch) {
    const auto end = rest.begin() + std::ptrdiff_t(among);
    return size_t(std::stable_partition(rest.begin(), end, isSuch) - rest.begin());
  };
  const auto treasuresAmong = [&](size_t count) { return bringForward(count, std::not_fn(IsFree)); };
  // For red and white no shoes with a blue stripe, if there are others; but what is made for the occasion.
  const size_t treasures = treasuresAmong(tray.finest);
  const size_t plain = bringForward(treasures, [&](const GameItem* item) {
    return !item->exclusiveIn.empty() || IsAllOfFittingColours(*item, level.line->wants);
  });
  take(level.perfect, std::min(plain > 0 ? plain : treasures, perfectEach));
  // Beside showpieces, which few can buy, stands something that she can have.
  const auto best = level.perfect | std::views::reverse | std::views::take(taken);
  if (taken > 0 && std::ranges::all_of(best, [](auto* item) { return IsShowpiece(*item); }) &&
      bringForward(left(tray.finest), [](auto* item) { return !IsShowpiece(*item); }) > 0)
    take(level.perfect, 1);
  const size_t most = tray.category == "bg" ? hotPlaces : hotEach;
  const size_t wished = left(tray.wished), suiting = left(tray.suiting);
  const bool isFound = std::any_of(rest.begin(), rest.begin() + std::ptrdiff_t(suiting), CostsNothing);
  if (isFound && !tray.isPointedOut) {
    take(level.hot, std::min(treasuresAmong(std::min(wished, suiting)), most));
  } else {
    const auto end = rest.begin() + std::ptrdiff_t(wished);
    if (const auto first = std::find_if(rest.begin(), end, IsFree); first != end)
      std::rotate(rest.begin(), first, first + 1);
    // Any other place would be as good as this one.
    const bool isElsewhere = tray.category == "bg" && rest.front()->drawing != level.line->place;
    if (!isElsewhere) take(level.hot, std::min(wished, most));
  }
  if (isFound && tray.isAskedFor) return take(level.relevant, left(tray.suiting));
  if (!IsGarment(tray.category)) return take(level.relevant, rest.size());
  // Where she would have to pay for what suits, the free clothes that come nearest do as well.
  const auto points = [&](const GameItem* item) { return Suits(*item, level.line->wants); };
  int nearest = 0;
  for (const GameItem* item : rest)
    if (CostsNothing(item)) nearest = std::max(nearest, points(item));
  const auto others =
      std::ranges::stable_partition(rest, [&](const GameItem* item) { return points(item) >= nearest; });
  take(level.relevant, rest.size() - others.size());
}

// Treasures from other levels, which she may wear out of her closet, are right for the same reasons.
void JudgeCloset(const GameLevel::Tray& tray, GameLevel& level) {
  const std::vector<std::string>& wants = level.line->wants;
  for (const GameItem& item : Catalogue()) {
    const bool fits = item.model == level.model || item.category == "bg";
    if (item.category != tray.category || !fits || IsFree(&item)) continue;
    if (std::ranges::count(tray.items, &item) > 0) continue;
    if (!tray.isAskedFor || (IsAsWished(item, wants) && Suits(item, wants) > 0))
      level.relevant.push_back(&item);
  }
}

bool AreShoesCoveredBy(const Items& clothes) {
  const auto isLower = [](const GameItem* item) {
    return IsGarment(item->category) && item->category != "top";
  };
  auto lower = clothes | std::views::filter(isLower);
  return !lower.empty() && std::ranges::all_of(lower, [](auto* item) { return CoversShoes(*item->item); });
}

// ---- Looks

bool IsWornOn(const GameItem* item, std::initializer_list<std::string_view> places) {
  return item->item && item->category == "accessory" &&
         std::ranges::any_of(places, [&](std::string_view place) {
           return item->item->placement.find(place) != std::string::npos;
         });
}
bool IsForHead(const GameItem* item) { return IsWornOn(item, {"head", "turban"}); }
// Hats, glasses, masks and wings make another person of her: only who asks for them is shown with them.
bool IsDisguise(const GameItem* item) { return IsForHead(item) || IsWornOn(item, {"eyes", "face", "wings"}); }

bool IsNamedIn(const GameItem& item, const std::vector<std::string>& names) {
  return std::ranges::find_first_of(item.tags, names) != item.tags.end();
}

// Whether she would shake her head at it, though it is of a wished colour.
bool IsOutOfPlace(const GameItem* item, const Items& look, const LevelLine& line) {
  if (IsNamedIn(*item, line.without)) return true;
  const bool isExtra = item->category == "accessory" || item->category == "crown";
  const auto isWorn = [&](const auto& isSuch) { return std::ranges::any_of(look, isSuch); };
  if (!isExtra) return false;
  if (isWorn([&](const GameItem* worn) { return worn->item && AreBothOuter(*item->item, *worn->item); }))
    return true;
  // Nobody buckles a belt around a dinner jacket.
  if (item->category == "accessory" && item->item->slot == Slot::Belt &&
      isWorn([](const GameItem* worn) { return std::ranges::count(worn->tags, "tuxedo") > 0; }))
    return true;
  const bool isForHair = IsForHead(item) || item->category == "crown";
  if (isForHair && isWorn([](const GameItem* worn) { return std::ranges::count(worn->tags, "hijab") > 0; }))
    return true;
  const bool isAskedFor =
      IsNamedIn(*item, line.with) || std::ranges::any_of(line.wants, [&](const std::string& want) {
        return (CategoryOfWant(want) == item->category || want == "floral") && Answers(*item, want);
      });
  // No scarf of wool on a ball gown.
  return !isAskedFor && (IsDisguise(item) || !isWorn([&](const GameItem* worn) {
                           return IsGarment(worn->category) && MannersInCommon(*item, *worn) > 0;
                         }));
}

// No popcorn at the ball.
bool IsStrangeThere(const GameItem& item, const LevelLine& line) {
  return item.category == "prop" && !BelongsTo(line.place, item.tags) && !IsNamedIn(item, line.with);
}

// Each piece is as wished, and the more of her words it adds to the look, the better. Of two garments, or
// things that she asks for, that add as much she longs for the one with a price; the rest may be free.
Items PictureOf(const GameLevel& level) {
  const LevelLine& line = *level.line;
  const std::vector<std::string>& wants = line.wants;
  const std::string story = line.title + " " + Told(line);
  std::vector<std::string> open = wants;
  Items look;
  for (const GameLevel::Tray& tray : level.trays) {
    const bool isAskedFor = std::ranges::count(wants, tray.category, CategoryOfWant) > 0;
    const auto first = std::ranges::find_if(open, IsColourWant);
    const auto worth = [&](const GameItem* item) {
      constexpr int asWished = 1000, sewnAnew = 500, point = 10, price = 9, namedFirst = 22, itself = 5,
                    calledByName = 22, foreign = 12, inHerLine = 2000;
      int sum = IsAsWished(*item, wants) * asWished + Suits(*item, open) * point + Suits(*item, wants) +
                ((isAskedFor || IsGarment(tray.category)) != IsFree(item)) * price;
      if (first != open.end() && Answers(*item, *first)) sum += namedFirst;
      if (line.kind == "Upcycle" && !item->madeFrom.empty()) sum += sewnAnew;
      // Red lips are red, not wine.
      if (item->theme == "Beauty" && std::ranges::count(wants, item->tags.front()) > 0) sum += itself;
      if (IsCalledByName(*item, wants, story)) sum += calledByName;
      if (IsNamedIn(*item, line.with)) sum += inHerLine;
      if (HasForeignPart(*item, wants)) sum -= foreign;
      for (const GameItem* worn : look) sum += GoTogether(*item, *worn);
      return sum;
    };
    const size_t good = std::max({tray.finest, tray.suiting, size_t(1)});
    Items choice = tray.items;
    const auto others = choice.begin() + std::ptrdiff_t(good);
    // Where nothing but a showpiece would do, the next best does.
    choice.erase(std::all_of(choice.begin(), others, [](auto* item) { return IsShowpiece(*item); })
                     ? others + 1
                     : others,
                 choice.end());
    std::erase_if(choice, [](const GameItem* item) { return IsShowpiece(*item); });
    std::erase_if(choice, [&](const GameItem* item) {
      // A blue dress, but no blue lips: she'd look cold.
      const bool isCold = item->category == "lips" && std::ranges::count(item->tags, "ice_blue") > 0;
      return IsOutOfPlace(item, look, line) || IsStrangeThere(*item, line) ||
             (isCold && line.kind != "Makeup");
    });
    if (choice.empty()) continue;
    const GameItem* best = *std::ranges::max_element(choice, {}, worth);
    // She would rather wear no bag than one that clashes.
    const bool isExtra = tray.category == "bag" || tray.category == "accessory" ||
                         tray.category == "jewellery" || tray.category == "crown";
    if (isExtra && !isAskedFor && !IsAsWished(*best, wants) && !IsNamedIn(*best, line.with)) continue;
    if (tray.category == "addons" && Suits(*best, wants) == 0) continue;
    look.push_back(best);
    std::erase_if(open, [&](const std::string& want) { return Answers(*best, want); });
  }
  // Nobody wears a crown on a hat.
  const bool isCrowned = std::ranges::count(wants, "crown", CategoryOfWant) > 0;
  if (std::ranges::any_of(look, IsForHead))
    std::erase_if(
        look, [&](const GameItem* item) { return isCrowned ? IsForHead(item) : item->category == "crown"; });
  return look;
}

// Where one piece stands in the way of another wish, it makes room for what answers that too.
Items Completed(const GameLevel& level, Items look) {
  const std::vector<std::string>& wants = level.line->wants;
  const auto shown = [&](const Items& some) {
    return std::ranges::count_if(wants, [&](const std::string& want) { return Shows(some, want); });
  };
  for (size_t i = 0; i < look.size(); ++i) {
    if (!look[i]->madeFrom.empty() || IsNamedIn(*look[i], level.line->with)) continue;
    const auto tray = std::ranges::find(level.trays, look[i]->category, &GameLevel::Tray::category);
    for (const GameItem* item : tray->items | std::views::take(std::max(tray->finest, tray->suiting))) {
      Items other = look;
      other.erase(other.begin() + std::ptrdiff_t(i));
      if (IsShowpiece(*item) || !IsAsWished(*item, wants) || IsOutOfPlace(item, other, *level.line)) continue;
      other.insert(other.begin() + std::ptrdiff_t(i), item);
      if (shown(other) > shown(look)) look = std::move(other);
    }
  }
  return look;
}

// The same with some mistakes, for all to see: things that answer nothing.
Items Spoilt(const GameLevel& level, Items look, size_t mistakes) {
  const auto isGood = [&](const GameItem* item) {
    const std::array all{&level.perfect, &level.hot, &level.relevant};
    return std::ranges::any_of(all, [&](const Items* some) { return std::ranges::count(*some, item) > 0; });
  };
  size_t made = 0;
  for (const GameItem*& worn : look) {
    Items wrong = std::ranges::find(level.trays, worn->category, &GameLevel::Tray::category)->items;
    std::erase_if(wrong,
                  [&](const GameItem* item) { return !IsFree(item) || isGood(item) || IsDisguise(item); });
    if (made == mistakes || wrong.empty()) continue;
    // No two of her looks make the same mistake.
    worn = wrong[wrong.size() - 1 - mistakes % wrong.size()];
    ++made;
  }
  if (mistakes == 0) return look;
  // Nobody believes that a crown and a fine bag make up for the wrong dress. In a small look even one would.
  // But she stands where the story plays.
  const size_t mostPerfect = look.size() < 6 ? 0 : 1;
  const auto isPerfect = [&](const GameItem* item) { return std::ranges::count(level.perfect, item) > 0; };
  for (const GameItem*& worn : look | std::views::reverse) {
    if (size_t(std::ranges::count_if(look, isPerfect)) <= mostPerfect) break;
    if (!isPerfect(worn) || worn->category == "bg") continue;
    const Items& tray = std::ranges::find(level.trays, worn->category, &GameLevel::Tray::category)->items;
    const auto plain = std::ranges::find_if(
        tray, [&](const GameItem* item) { return IsFree(item) && isGood(item) && !isPerfect(item); });
    if (plain != tray.end()) worn = *plain;
  }
  return look;
}

std::vector<GameLevel> JudgeAll(Mode mode) {
  std::vector<GameLevel> levels = Offers(mode);
  for (GameLevel& level : levels) {
    level = Judged(std::move(level));
    // One sees why she loses.
    if (mode == Mode::Multiplayer && level.position < easyDuels)
      level.looks.front() = Spoilt(level, level.picture, level.looks.size());
  }
  return levels;
}

}  // namespace

GameLevel Judged(GameLevel offer) {
  for (GameLevel::Tray tray : offer.trays) {
    // Nobody shall pay for shoes that the perfect gown covers, unless they were made for this very occasion.
    if (tray.category == "shoes" && offer.line->collection.empty() && AreShoesCoveredBy(offer.perfect))
      tray.finest = tray.wished = 0;
    Judge(tray, offer);
    JudgeCloset(tray, offer);
  }
  // The puppy that comes along by itself is as good a friend as any.
  if (std::ranges::count(offer.categories, "companion") > 0) offer.relevant.push_back(&DefaultCompanion());
  // Where nothing is for sale, the very thing that was asked for is free.
  if (offer.perfect.empty()) {
    const GameLevel::Tray& tray = offer.trays.front();
    const auto wished = tray.items | std::views::take(tray.wished);
    const auto best = std::ranges::find_if(wished, CostsNothing);
    offer.perfect.push_back(best == wished.end() ? tray.items.front() : *best);
    for (Items* items : {&offer.hot, &offer.relevant}) std::erase(*items, offer.perfect.front());
  }
  // And where little is, the best of what suits is pointed out.
  if (offer.hot.empty()) {
    offer.hot.push_back(offer.relevant.front());
    offer.relevant.erase(offer.relevant.begin());
  }
  offer.picture = Completed(offer, PictureOf(offer));
  for (const size_t mistakes : {0, 1, 2}) offer.looks.push_back(Spoilt(offer, offer.picture, mistakes));
  return offer;
}

bool Shows(const GameLevel::Items& look, std::string_view want) {
  constexpr std::string_view worn[] = {"accessory", "jewellery", "crown"},
                             painted[] = {"eyes", "lips", "blush", "face", "addons"};
  const bool isDressed = std::ranges::any_of(look, IsGarment, &GameItem::category);
  return std::ranges::any_of(look, [&](const GameItem* item) {
    // A star on a ring makes no dress with stars.
    const bool isDetail = std::ranges::count(worn, item->category) > 0 &&
                          (IsColourWant(want) || CategoryOfWant(want) == item->category);
    const bool isSeen = IsGarment(item->category) || isDetail ||
                        (!isDressed && std::ranges::count(painted, item->category) > 0);
    return isSeen && Answers(*item, want);
  });
}

bool IsForTheHem(const GameLevel& level) {
  const GameLevel::Items& look = level.picture;
  return std::ranges::any_of(level.line->wants, [&](const std::string& want) {
    GameLevel::Items answers;
    std::ranges::copy_if(look, std::back_inserter(answers), [&](const GameItem* item) {
      return IsGarment(item->category) && Answers(*item, want);
    });
    return !answers.empty() && std::ranges::all_of(answers, [&](const GameItem* item) {
      GameItem above = *item;
      std::erase_if(above.tags, [](const std::string& tag) { return tag.find("hem") != std::string::npos; });
      return item->category != "top" && !Answers(*item, "short") && !Answers(above, want);
    });
  });
}

bool IsDisguised(const GameLevel::Items& look, const std::vector<std::string>& wants) {
  return std::ranges::any_of(look, [&](const GameItem* item) {
    return IsDisguise(item) && std::ranges::none_of(wants, [&](const std::string& want) {
             return CategoryOfWant(want) == item->category && Answers(*item, want);
           });
  });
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
