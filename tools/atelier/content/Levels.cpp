#include "content/Levels.h"

#include <algorithm>
#include <array>
#include <functional>
#include <map>
#include <numeric>
#include <ranges>
#include <set>
#include <tuple>
#include <unordered_map>

#include "content/LevelOrder.h"
#include "content/Places.h"
#include "content/Prices.h"
#include "content/Wants.h"
#include "content/Worlds.h"
#include "models/Model.h"
#include "wardrobe/Theme.h"

namespace {

// How many kinds of items there are besides clothes, shoes, hair and the background, once so many levels were
// played: the first looks are put together in a minute, later ones take their time.
struct Stage {
  int from, extras;
};
constexpr Stage stages[] = {{0, 1}, {2, 2}, {6, 3}, {14, 4}, {40, 5}, {150, 6}};
// Who plays the other modes has learnt that already.
constexpr int experience = 10;
constexpr int skinsFrom = 4;
constexpr int newcomersLevels = 2;
// In the first levels shoes can't be of a wrong colour.
constexpr int shoesCountFrom = 4;
// A friend on four paws comes along where one is asked for, and now and then by surprise.
constexpr int petsFrom = 30;
constexpr unsigned petsEvery = 12;

// An item can be perfect when it is among so many of its tray, and has this share of the best one's points.
constexpr size_t finestEach = 3;
constexpr double nearlyAsGood = .65;
// An item plainly suits when it has at least the points of one word that was asked for.
constexpr int oneWord = 3;
// Who asks for red means the lips, not the one eye shadow that is red.
constexpr size_t someMakeUp = 3;

bool IsMakeUp(std::string_view category) {
  constexpr std::string_view makeUp[] = {"eyes", "lips", "blush", "face", "addons"};
  return std::ranges::count(makeUp, category) > 0;
}

// The same for the same words, and as good as chance.
unsigned Shuffled(std::string_view text, unsigned salt) {
  unsigned hash = 2166136261u ^ salt * 2654435761u;
  for (char c : text) hash = (hash ^ static_cast<unsigned char>(c)) * 16777619u;
  return hash ^ hash >> 15;
}

// Everything that can be offered with a theme: its own things, and make-up for its model.
const GameLevel::Items& ItemsOf(const World& world) {
  static const auto all = [] {
    std::map<const World*, GameLevel::Items> items;
    for (const World& each : Worlds()) {
      for (const GameItem& item : Catalogue()) {
        if (item.theme == each.theme || (item.theme == "Beauty" && item.model == each.model))
          items[&each].push_back(&item);
      }
    }
    return items;
  }();
  return all.at(&world);
}

class Stylist {
 public:
  Stylist(Mode mode, const LevelLine& line, int id, int position, GameLevel::Items items)
      : mode_(mode), world_(WorldOf(line.theme)), items_(std::move(items)) {
    level_.line = &line;
    level_.id = id;
    level_.position = position;
    level_.model = world_.model;
    for (const GameItem* item : items_) points_[item] = PointsOf(*item);
  }

  GameLevel Style() {
    ChooseCategories();
    ChooseArchives();
    for (const std::string& category : level_.categories)
      if (category != "skintone") level_.trays.push_back(TrayOf(category));
    HideShoes();
    return std::move(level_);
  }

 private:
  unsigned Chance(std::string_view what) const {
    return Shuffled(what, unsigned(level_.id * 3 + int(mode_)) + 1);
  }
  int CountOf(std::string_view category) const {
    return int(std::ranges::count(items_, category, &GameItem::category));
  }
  bool Has(std::string_view category) const { return CountOf(category) >= LeastOffered(category); }

  // How well the best few items of a category answer what is wanted.
  int Promise(std::string_view category, const std::function<bool(const GameItem&)>& isIn) const {
    constexpr size_t few = 3;
    std::vector<int> points;
    for (const GameItem* item : items_)
      if (item->category == category && isIn(*item)) points.push_back(points_.at(item));
    std::ranges::sort(points, std::greater());
    points.resize(few);
    return std::accumulate(points.begin(), points.end(), 0);
  }
  int Promise(std::string_view category) const {
    return Promise(category, [](const GameItem&) { return true; });
  }

  // A dress, or top and bottom, or swimwear: whatever is offered must be worn.
  std::vector<std::string> Clothes() const {
    const std::string& asked = level_.line->clothes;
    const bool hasSeparates = Has("top") && Has("bottom");
    if (asked == "swim" && Has("swim")) return {"swim"};
    if (asked == "separates" && hasSeparates) return {"top", "bottom"};
    if (asked == "dress" && Has("dress")) return {"dress"};
    if (!Has("dress")) return {"top", "bottom"};
    // What a theme has most of is also what it is known for.
    const auto worth = [&](const char* category) { return Promise(category) * CountOf(category); };
    if (hasSeparates && worth("top") > worth("dress")) return {"top", "bottom"};
    return {"dress"};
  }

  // There is one free hand, and a painted face needs no other make-up. The first one in the list stays.
  static void DropRivals(std::vector<std::string>& choice) {
    const auto areRivals = [](const std::string& one, const std::string& other) {
      constexpr std::pair<std::string_view, std::string_view> rivals[] = {
          {"bag", "prop"}, {"face", "eyes"}, {"face", "lips"}, {"face", "blush"}, {"face", "addons"}};
      return std::ranges::any_of(rivals, [&](const auto& each) {
        return (each.first == one && each.second == other) || (each.first == other && each.second == one);
      });
    };
    std::vector<std::string> kept;
    for (const std::string& each : choice)
      if (std::ranges::none_of(kept, [&](const std::string& other) { return areRivals(each, other); }))
        kept.push_back(each);
    choice = kept;
  }

  void ChooseCategories() {
    if (level_.line->kind == "Makeup") {
      level_.categories = {"hair", "eyes", "lips", "blush", "addons", "jewellery", "skintone", "bg"};
      return;
    }
    const int position = level_.position + (mode_ == Mode::Single ? 0 : experience);
    int extras = 0;
    for (const Stage& each : stages)
      if (each.from <= position) extras = each.extras;

    const bool wearsMakeUp = ModelNamed(level_.model).build.hasBust;
    std::vector<std::string> choice;
    for (const char* each : {"bag", "accessory", "jewellery", "prop", "crown", "wheelchair", "companion"})
      if (Has(each)) choice.push_back(each);
    for (const char* each : {"eyes", "lips", "blush", "face", "addons"})
      if (wearsMakeUp && Has(each)) choice.push_back(each);
    if (!world_.isFestive) std::erase(choice, "addons");
    const auto isAskedFor = [&](const std::string& category) {
      return std::ranges::any_of(level_.line->wants,
                                 [&](const std::string& word) { return CategoryOfWant(word) == category; });
    };
    const bool comesAPet =
        isAskedFor("companion") || (position >= petsFrom && Chance("companion") % petsEvery == 0);
    if (!comesAPet) std::erase(choice, "companion");
    // What was made for the occasion is there in each of its levels.
    const auto isOwn = [&](const std::string& category) {
      return std::ranges::any_of(items_, [&](const GameItem* item) {
        return item->category == category && !item->exclusiveIn.empty();
      });
    };
    std::ranges::sort(choice, {}, [&](const std::string& each) {
      return std::tuple(each != "companion" && !isAskedFor(each), !isOwn(each), Chance(each));
    });
    DropRivals(choice);
    choice.resize(std::min(choice.size(), size_t(extras)));
    const std::set<std::string> chosen(choice.begin(), choice.end());

    level_.categories = Clothes();
    const auto add = [&](const char* category) { level_.categories.push_back(category); };
    add("shoes");
    for (const char* each : {"bag", "accessory", "jewellery", "prop", "crown", "wheelchair", "companion"})
      if (chosen.contains(each)) add(each);
    add("hair");
    for (const char* each : {"eyes", "lips", "blush", "face", "addons"})
      if (chosen.contains(each)) add(each);
    if (position >= skinsFrom) add("skintone");
    add("bg");
  }

  // A level opens neighbouring packs: those with the best, else any.
  static bool IsOpen(int pack, int first, int packs) { return (pack - first + packs) % packs < packsInLevel; }

  // How many of her wishes come true without the showpiece, which few can buy.
  std::ptrdiff_t AnsweredBy(std::string_view category,
                            const std::function<bool(const GameItem&)>& isIn) const {
    const std::vector<std::string>& wants = level_.line->wants;
    return std::ranges::count_if(wants, [&](const std::string& want) {
      return std::ranges::any_of(items_, [&](const GameItem* item) {
        return item->category == category && points_.at(item) > 0 && isIn(*item) && Answers(*item, want) &&
               !IsShowpiece(*item) && IsAsWished(*item, wants);
      });
    });
  }

  int FirstPackOf(const std::string& category, int packs) const {
    std::tuple<std::ptrdiff_t, int, unsigned> best;
    int first = 0;
    for (int i = 0; i < packs; ++i) {
      const auto isIn = [&](const GameItem& item) { return IsOpen(item.pack, i, packs); };
      const std::tuple worth(AnsweredBy(category, isIn), Promise(category, isIn),
                             Chance(category + std::to_string(i)));
      if (worth > best) best = worth, first = i;
    }
    return first;
  }

  bool IsOnShow(const GameItem& item) const {
    return level_.line->kind == "Upcycle" && !item.madeFrom.empty();
  }

  // What she brings to be sewn anew isn't what she hopes to wear.
  bool IsGivenAway(const GameItem& item) const { return level_.line->kind == "Upcycle" && item.isCutUp; }

  void ChooseArchives() {
    std::set<std::string> categories(level_.categories.begin(), level_.categories.end());
    for (const char* always : {"skintone", "innerweartop", "innerwearbottom"}) categories.insert(always);
    std::map<std::string, int> firstPacks;
    std::set<std::string> archives;
    for (const GameItem* item : items_) {
      if (!categories.contains(item->category)) continue;
      const int packs = PacksOf(item->theme, item->category);
      const auto [first, isNew] = firstPacks.try_emplace(item->category);
      if (isNew && packs > packsInLevel) first->second = FirstPackOf(item->category, packs);
      const bool isOpen = packs <= packsInLevel || IsOpen(item->pack, first->second, packs);
      if (isOpen || item->drawing == level_.line->place || IsOnShow(*item)) archives.insert(item->Archive());
    }
    if (categories.contains("companion")) archives.insert(DefaultCompanion().Archive());
    level_.archives.assign(archives.begin(), archives.end());
    for (const GameItem* item : items_) {
      const bool isChosen = item->category != "skintone" && !item->category.starts_with("innerwear");
      if (isChosen && archives.contains(item->Archive())) level_.offered.push_back(item);
    }
  }

  int PointsOf(const GameItem& item) const {
    constexpr int thePlace = 100, inItsPlace = 10, subtle = 1, upcycled = 10, madeForIt = 6, dreamtOf = 2;
    if (item.drawing == level_.line->place) return thePlace;
    // Sparkling make-up may be called "festival" too.
    if (item.category == "bg") return 0;
    if (IsGivenAway(item)) return 0;
    // Where nobody asks for make-up, rather some gold on the cheeks than a cat's whiskers: only at a feast
    // may eyes and lips be as loud as the dress.
    const bool isMakeUp = item.theme == "Beauty", isLoud = isMakeUp && !IsSubtle(item.tags);
    const bool isPaint = item.category == "face" || item.category == "addons";
    if (isLoud && level_.line->kind != "Makeup" && (isPaint || !world_.isFestive)) return 0;
    const bool belongs = item.category == "prop" && BelongsTo(level_.line->place, item.tags);
    // Where a showpiece suits as well as others, it is the one to be seen. Newcomers look for what they can
    // buy.
    const bool isNewcomer = level_.position < newcomersLevels;
    const bool isDreamtOf = !isNewcomer && IsShowpiece(item) && IsAsWished(item, level_.line->wants);
    const int suits = Suits(item, level_.line->wants);
    return suits + (belongs ? inItsPlace : 0) + (isMakeUp && !isLoud ? subtle : 0) +
           (IsOnShow(item) ? upcycled : 0) + (suits > 0 && !item.exclusiveIn.empty() ? madeForIt : 0) +
           (isDreamtOf ? dreamtOf : 0);
  }

  GameLevel::Tray TrayOf(const std::string& category) const {
    const std::vector<std::string>& wants = level_.line->wants;
    GameLevel::Tray tray{.category = category};
    std::ranges::copy_if(level_.offered, std::back_inserter(tray.items),
                         [&](const GameItem* item) { return item->category == category; });
    std::ranges::sort(tray.items, std::greater(),
                      [&](const GameItem* item) { return std::pair(points_.at(item), Chance(item->Id())); });
    const auto others = std::ranges::stable_partition(
        tray.items, [&](const GameItem* item) { return IsAsWished(*item, wants) && !IsGivenAway(*item); });
    tray.wished = tray.items.size() - others.size();
    const auto countFrom = [&](double least, size_t among) {
      return size_t(std::count_if(tray.items.begin(), tray.items.begin() + std::ptrdiff_t(among),
                                  [&](const GameItem* item) { return points_.at(item) >= least; }));
    };
    const int best = points_.at(tray.items.front());
    tray.finest = std::min(countFrom(best * nearlyAsGood, tray.wished), finestEach);
    if (SpeakOf(category, wants)) {
      tray.isAskedFor = category != "shoes" || CountShoes();
      const auto wrong = std::ranges::stable_partition(
          others, [&](const GameItem* item) { return AnswersAtSight(*item, wants); });
      tray.suiting = tray.items.size() - wrong.size();
    } else {
      // No garment of another colour suits, but for one whose print was asked for in this one.
      const bool isStrict = IsGarment(category) && tray.wished > 0;
      const auto wrong = std::ranges::stable_partition(
          others, [&](const GameItem* item) { return isStrict && ShowsInPrint(*item, wants); });
      tray.suiting = countFrom(oneWord, tray.items.size() - (isStrict ? wrong.size() : 0));
      const bool isPainted = level_.line->kind == "Makeup" && IsMakeUp(category);
      tray.isAskedFor = IsGarment(category) || (isPainted && tray.suiting >= someMakeUp);
    }
    // What was sewn from old things always suits, whatever its colour.
    const auto plain =
        std::stable_partition(tray.items.begin() + std::ptrdiff_t(tray.suiting), tray.items.end(),
                              [&](const GameItem* item) { return IsOnShow(*item); });
    tray.suiting = size_t(plain - tray.items.begin());
    if (IsGarment(category)) PointOutWhatHasAllHerWords(tray);
    // Newcomers don't dress by the customer's words yet, and what was sewn from old things is always shown.
    const bool isForNewcomers = mode_ != Mode::Superstar && level_.position < newcomersLevels;
    tray.isPointedOut =
        isForNewcomers || std::ranges::any_of(tray.items | std::views::take(tray.wished),
                                              [&](const GameItem* item) { return IsOnShow(*item); });
    return tray;
  }

  bool CountShoes() const {
    return mode_ != Mode::Single || level_.position >= shoesCountFrom ||
           std::ranges::count(level_.line->wants, "shoes", CategoryOfWant) > 0;
  }

  // Where she asks for a cloth or a cut, nothing that lacks it is to be recommended.
  void PointOutWhatHasAllHerWords(GameLevel::Tray& tray) const {
    const auto manners = [&](const GameItem* item) { return MannersAskedFor(*item, level_.line->wants); };
    const auto wished = tray.items | std::views::take(tray.wished);
    const int most = wished.empty() ? 0 : std::ranges::max(wished | std::views::transform(manners));
    if (most == 0) return;
    const auto others =
        std::ranges::stable_partition(wished, [&](const GameItem* item) { return manners(item) == most; });
    tray.finest = tray.wished = wished.size() - others.size();
  }

  // Nobody longs for shoes that her gown will cover, or minds them.
  void HideShoes() {
    if (!HidesShoes(level_)) return;
    GameLevel::Tray& shoes = *std::ranges::find(level_.trays, "shoes", &GameLevel::Tray::category);
    shoes.finest = shoes.wished = 0;
    shoes.isAskedFor = false;
  }

  Mode mode_;
  const World& world_;
  const GameLevel::Items items_;
  GameLevel level_;
  std::unordered_map<const GameItem*, int> points_;  // how well each item suits
};

std::vector<GameLevel> StyleAll(Mode mode) {
  const std::vector<LevelLine>& lines = LevelLines(mode);
  std::vector<GameLevel> levels(lines.size());
  const std::vector<int> order = OrderOf(lines, PublishedLevels(mode));
  for (size_t position = 0; position < order.size(); ++position) {
    const size_t id = size_t(order[position]);
    levels[id] = Stylist(mode, lines[id], int(id), int(position), ItemsFor(lines[id])).Style();
  }
  return levels;
}

}  // namespace

bool HidesShoes(const GameLevel& level) {
  const bool isLong = std::ranges::count(level.line->wants, "long") > 0;
  std::ptrdiff_t hiding = 0, all = 0;
  for (const GameLevel::Tray& tray : level.trays) {
    if (!IsGarment(tray.category)) continue;
    for (const GameItem* garment : tray.items | std::views::take(std::max(tray.suiting, tray.finest))) {
      if (isLong && !Answers(*garment, "long")) continue;
      ++all;
      hiding += CoversShoes(*garment->item);
    }
  }
  return 2 * hiding > all;
}

// A collection has something of its own in some categories. Where that is enough for a tray, it takes the
// place of what the theme has.
GameLevel::Items ItemsFor(const LevelLine& line) {
  GameLevel::Items items = ItemsOf(WorldOf(line.theme));
  if (line.collection.empty() || ThemeNamed(line.collection).exclusiveIn != line.theme) return items;
  std::map<std::string, GameLevel::Items> own;
  for (const GameItem& item : Catalogue())
    if (item.theme == line.collection) own[item.category].push_back(&item);
  for (const auto& [category, pieces] : own) {
    if (std::ssize(pieces) >= LeastOffered(category))
      std::erase_if(items, [&name = category](const GameItem* item) { return item->category == name; });
    items.insert(items.end(), pieces.begin(), pieces.end());
  }
  return items;
}

const std::vector<GameLevel>& Offers(Mode mode) {
  static const std::array all = {StyleAll(Mode::Single), StyleAll(Mode::Multiplayer),
                                 StyleAll(Mode::Superstar)};
  return all[size_t(mode)];
}

GameLevel OfferFor(const LevelLine& line, int id, const std::function<bool(const GameItem&)>& isOffered) {
  constexpr int position = 14;
  GameLevel::Items items = ItemsFor(line);
  std::erase_if(items, [&](const GameItem* item) { return !isOffered(*item); });
  return Stylist(Mode::Single, line, id, position, std::move(items)).Style();
}
