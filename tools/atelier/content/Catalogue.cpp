/*
 * Builds the one list of game items from wardrobe, worlds, models and places, and answers
 * questions about it. The adders fill the list; then things sewn from others and twins are found,
 * and last the packs are dealt out, since a thing sewn from another shares its pack. What has been
 * published goes before what is computed: it keeps its pack, and a place stays in the list for it.
 * The list is made at the first call of Catalogue() and never changes afterwards, so the lookups
 * can keep pointers into it.
 */
#include "content/Catalogue.h"

#include <algorithm>
#include <map>
#include <optional>
#include <set>
#include <stdexcept>
#include <unordered_map>

#include "GameTypes.h"
#include "body/Skin.h"
#include "content/ItemList.h"
#include "content/LevelLines.h"
#include "content/Places.h"
#include "content/Wants.h"
#include "content/Worlds.h"
#include "face/Face.h"
#include "models/Model.h"
#include "wardrobe/Kinds.h"
#include "wardrobe/Theme.h"

namespace {

// Ids stay when a theme gets more items: each has a hundred numbers of its own.
constexpr int numbersEach = 100;
constexpr int mostPacks = 3;
// The game asks for it by this number.
constexpr int defaultCompanion = 4;

// The world at place 3 starts from 300, so its item 7 becomes 307.
int FirstNumberOf(const World& world) { return PlaceOf(world) * numbersEach; }
// Far above those of the worlds, which may become more.
int FirstNumberOf(const Theme& collection) {
  constexpr int firstExclusive = 9000;
  // Counts the exclusive themes ahead of this one: with two before it, a collection starts from
  // 9200. The argument has to be the element of Themes() itself, as its address ends the range; a
  // copy would not do. An exclusive theme put in ahead of others shifts their numbers, and so
  // their ids.
  const auto before = std::count_if(Themes().data(), &collection,
                                    [](const Theme& each) { return !each.exclusiveIn.empty(); });
  return firstExclusive + int(before) * numbersEach;
}
// The position in Models() is found from the address, so this too needs the element itself and no
// copy. The third model starts from 200.
int FirstNumberOf(const Model& model) { return int(&model - Models().data()) * numbersEach; }

bool IsForAnyFace(Category category) {
  return category == Category::Eyes || category == Category::Lips || category == Category::Face ||
         category == Category::Blush;
}

void AddClothes(std::vector<GameItem>& all) {
  for (const Item& item : Wardrobe()) {
    // Hair and make-up are numbered by world and by model, in AddHair and AddBeauty.
    if (item.category == Category::Hair || IsForAnyFace(item.category)) continue;
    const Theme& theme = ThemeNamed(item.theme);
    const bool isExclusive = !theme.exclusiveIn.empty();
    // An exclusive collection has no world of its own here: its items take the model from the
    // world of the theme that they are exclusive in, but their numbers from the collection.
    const World& world = WorldOf(isExclusive ? theme.exclusiveIn : theme.name);
    // Number 100 would land in the next hundred: in the world that starts from 300 it would become
    // 400, which belongs to another place.
    if (item.number >= numbersEach) throw std::length_error(item.name + ": too many of its kind");
    all.push_back({.category = NameOf(item.category),
                   .number = (isExclusive ? FirstNumberOf(theme) : FirstNumberOf(world)) + item.number,
                   .theme = item.theme,
                   .exclusiveIn = theme.exclusiveIn,
                   .model = world.model,
                   .item = &item,
                   .tags = item.tags,
                   .colours = item.colours});
  }
}

// The puppy belongs to no world: it comes along wherever a companion can be chosen.
void AddDefaultCompanion(std::vector<GameItem>& all) {
  // Static, because the catalogue keeps only a pointer to it.
  static const Item puppy = [] {
    Made made = MakeCompanion(ReadRecipe("puppy:rose"));
    return Item{.name = "default_companion",
                .slot = made.slot,
                .parts = std::move(made.parts),
                .category = Category::Companion,
                .tags = {"puppy"}};
  }();
  const GameItem companion{.category = "companion",
                           .number = defaultCompanion,
                           .theme = "Casual",
                           .model = "brd_a",
                           .item = &puppy,
                           .tags = puppy.tags};
  // Ids must be unique, as FindItem keeps one item for each. This sees only what is already in the
  // list, so the clothes, which may include companions, have to be added before.
  if (std::ranges::count(all, companion.Id(), &GameItem::Id) > 0)
    throw std::logic_error(companion.Id() + " is the default companion's name");
  all.push_back(companion);
}

// Every world has its own choice of the same styles.
void AddHair(std::vector<GameItem>& all) {
  for (const World& world : Worlds()) {
    // Numbers follow the order of world.hair, from 1 above the world's first number. A style put
    // in before others changes the ids of those after it.
    int number = FirstNumberOf(world);
    for (const std::string& style : world.hair) {
      const Item& item = ItemNamed("hair_" + style);
      all.push_back({.category = "hair",
                     .number = ++number,
                     .theme = world.theme,
                     .model = world.model,
                     .item = &item,
                     .tags = item.tags});
    }
  }
}

// What is painted on the cheeks or laid on them, to be worn with any make-up.
const std::vector<Item>& FacePaints() {
  static const std::vector<Item> paints = [] {
    std::vector<Item> items;
    for (const FaceLook& look : FaceLooks()) {
      if (look.paint == FacePaint::None) continue;
      // The part is drawn later and holds the look by reference, so the looks have to outlive it.
      const Part paint = [&look](const Body& body) {
        return DrawFacePaint(body.Table().face, look).Placed(body.Head());
      };
      // Only looks with paint are counted: if the second of three has none, the third gets number
      // 2.
      items.push_back({.name = "addons_" + look.name,
                       .slot = Slot::FaceJewel,
                       .parts = {paint},
                       .category = Category::Blush,  // leaves eyes and lips as they are
                       .number = int(items.size()) + 1,
                       .tags = {look.name},
                       .colours = {look.name}});
    }
    return items;
  }();
  return paints;
}

// Make-up is drawn for one face.
void AddBeauty(std::vector<GameItem>& all) {
  // Puts one item at the end of the list. For make-up and paints the callers then fill in the rest
  // through all.back(), so nothing else may be added in between.
  const auto add = [&](const Model& model, const char* category, int number, const std::string& drawing) {
    all.push_back({.category = category,
                   .number = FirstNumberOf(model) + number,
                   .theme = "Beauty",
                   .model = model.name,
                   .drawing = drawing,
                   .tags = {drawing}});
  };
  // Each model gets the whole choice again under her own hundred: eyes number 5 is eyes_5 for the
  // first model and eyes_205 for the third.
  for (const Model& model : Models()) {
    for (const Item& item : Wardrobe()) {
      if (!IsForAnyFace(item.category)) continue;
      add(model, NameOf(item.category), item.number, "");
      all.back().item = &item;
      // Replaces the tag that add made from the drawing.
      all.back().tags = item.tags;
      all.back().colours = item.colours;
    }
    for (const Item& paint : FacePaints()) {
      add(model, "addons", paint.number, "");
      all.back().item = &paint;
      all.back().tags = paint.tags;
      all.back().colours = paint.colours;
    }
    int number = 0;
    // Skins are numbered by their order in Skins(), from 1 for each model.
    for (const Skin& skin : Skins()) add(model, "skintone", ++number, skin.name);
    add(model, "innerweartop", 1, "plain");
    add(model, "innerwearbottom", 1, "plain");
  }
}

// Where only the guests of events and challenges go.
constexpr struct {
  std::string_view theme, place;
} placesOfGuests[] = {
    {"FlowerPower", "autumn-park"},   {"FlowerPower", "cafe-terrace"}, {"FlowerPower", "funfair"},
    {"HelloSummer", "palace-garden"}, {"ItsPartyTime", "market"},      {"TheCovershot", "sunset-beach"},
    {"WomeninStyle", "neon-street"},
};

// Adds to each world the places that its levels use, those of its guests and those already
// published for it. The map drops repeated names and puts the places in order of name, which is
// then the order in which packs are dealt.
void AddPlaces(std::vector<GameItem>& all) {
  for (const World& world : Worlds()) {
    std::map<std::string, GameItem> places;
    std::vector<std::string> inLevels = PlacesOf(world.theme);
    for (const auto& [theme, place] : placesOfGuests)
      if (theme == world.theme) inLevels.emplace_back(place);
    int number = FirstNumberOf(world);
    for (const std::string& place : PlacesByNumber()) {
      // The number goes up for places that are left out too, so a place keeps its id whichever
      // others are in use: the eleventh is bg_311 in the world that starts from 300. The item is
      // made before it is known to be wanted, because its id is needed to ask whether it was
      // published.
      const GameItem item{.category = "bg",
                          .number = ++number,
                          .theme = world.theme,
                          .model = "none",
                          .drawing = place,
                          .tags = {place}};
      // A published one stays, also when the last level there has moved.
      if (std::ranges::count(inLevels, place) > 0 || PublishedPackOf(item.Id())) places[place] = item;
    }
    for (const auto& [name, place] : places) all.push_back(place);
  }
}

using Shelf = std::pair<std::string, std::string>;  // a theme, and a category in it

// Tells how many packs each shelf is dealt into. Shelves without a count, such as those of
// "Beauty", are missing from the result, and their items stay in pack 0 unless published
// elsewhere.
std::map<Shelf, int> CountPacks(const std::vector<GameItem>& items) {
  std::map<Shelf, int> counts, published;
  for (const GameItem& item : items) {
    const Shelf shelf{item.theme, item.category};
    // Things sewn from others are not counted, since they follow the old thing into its pack
    // instead of being dealt.
    if (item.theme != "Beauty" && item.madeFrom.empty() && item.exclusiveIn.empty()) ++counts[shelf];
    // The highest published pack gives the count: an item in pack 2 means at least three packs.
    if (const auto pack = PublishedPackOf(item.Id()))
      published[shelf] = std::max(published[shelf], *pack + 1);
  }
  for (auto& [shelf, count] : counts) {
    // Rounded up, so that two packs together offer enough: 10 dresses need 5 in each, 6 bags need
    // 3. 17 dresses make 17 / 5 = 3 packs.
    const int leastInPack = (LeastOffered(shelf.second) + packsInLevel - 1) / packsInLevel;
    const int packs = std::min(count / leastInPack, mostPacks);
    // A published shelf keeps its count, however much it has grown. Otherwise there are more packs
    // than a level opens, or just one: 12 dresses would fill two packs, which a level would open
    // both anyway, so they stay in one.
    count = published.contains(shelf) ? published[shelf] : packs > packsInLevel ? packs : 1;
  }
  return counts;
}

// Old and new lie in one archive, as the player sees them side by side.
bool CanLieWith(const GameItem& item, const GameItem& old) {
  // An unpublished item can go anywhere, as it will take the old one's pack. A published one fits
  // only an old one published in the same pack; an unpublished old one is refused.
  const std::optional<int> pack = PublishedPackOf(item.Id());
  return !pack || pack == PublishedPackOf(old.Id());
}

// In themes that sew new things from old, clothes of the same cloth become the later one's past.
void TellWhatIsMadeFromWhat(std::vector<GameItem>& all) {
  std::set<std::string> themes;
  for (Mode mode : modes)
    for (const LevelLine& level : LevelLines(mode))
      if (level.kind == "Upcycle") themes.insert(level.theme);
  for (size_t i = 0; i < all.size(); ++i) {
    const bool isClothing =
        all[i].category == "dress" || all[i].category == "top" || all[i].category == "bottom";
    if (!isClothing || !themes.contains(all[i].theme)) continue;
    for (size_t j = 0; j < i && all[i].madeFrom.empty(); ++j) {
      const bool areNeighbours = all[j].theme == all[i].theme && all[j].category == all[i].category;
      // "Before and after" must not tell of a woman who takes off her hijab.
      const bool mayBeCut =
          !all[j].isCutUp && all[j].madeFrom.empty() && std::ranges::count(all[j].tags, "hijab") == 0;
      if (areNeighbours && mayBeCut && AreOfOneCloth(all[i].tags, all[j].tags) &&
          CanLieWith(all[i], all[j])) {
        all[i].madeFrom = all[j].Id();
        all[j].isCutUp = true;
      }
    }
  }
}

// Themes share places and pets, and those of one model also hair and some clothes. What the player has bought
// in one of them is hers in all.
void TellTwins(std::vector<GameItem>& all) {
  std::map<std::vector<std::string>, std::vector<GameItem*>> alike;
  for (GameItem& item : all) {
    std::vector<std::string> words{item.category, item.FittedTo(), item.exclusiveIn, item.drawing};
    words.insert(words.end(), item.tags.begin(), item.tags.end());
    alike[words].push_back(&item);
  }
  for (const auto& [words, twins] : alike) {
    if (twins.size() == 1) continue;
    // The first published twin gives its id to all, itself included; if none is published, the
    // first in the list does. An item without twins keeps sameAs empty.
    const auto published = std::ranges::find_if(
        twins, [](const GameItem* item) { return PublishedPackOf(item->Id()).has_value(); });
    const GameItem& first = published == twins.end() ? *twins.front() : **published;
    for (GameItem* item : twins) item->sameAs = first.Id();
  }
}

std::vector<GameItem> MakeCatalogue() {
  std::vector<GameItem> all;
  // The order matters: packs are dealt in the order of the list, and the default companion is
  // checked against the clothes added before it.
  for (auto* add : {AddClothes, AddDefaultCompanion, AddHair, AddPlaces, AddBeauty}) add(all);
  ExpectAll(PublishedItems(), all);
  // Has to come before CountPacks, which leaves out whatever has madeFrom set.
  TellWhatIsMadeFromWhat(all);
  TellTwins(all);
  const std::map<Shelf, int> packs = CountPacks(all);
  std::map<Shelf, int> placed;
  for (GameItem& item : all) {
    const Shelf shelf{item.theme, item.category};
    if (!item.madeFrom.empty())
      item.pack = std::ranges::find(all, item.madeFrom, &GameItem::Id)->pack;
    else if (const auto found = packs.find(shelf); found != packs.end())
      item.pack = placed[shelf]++ % found->second;
    // A published pack overrides the dealt one, though the turn has been used up. It cannot part a
    // pair, because CanLieWith let a published item join only an old one of the same pack.
    item.pack = PublishedPackOf(item.Id()).value_or(item.pack);
  }
  return all;
}

}  // namespace

std::string Lower(std::string text) {
  // Taken as unsigned char, since std::tolower is undefined for negative values, which bytes above
  // 127 can have as plain char.
  std::ranges::transform(text, text.begin(), [](unsigned char c) { return char(std::tolower(c)); });
  return text;
}

const std::vector<GameItem>& Catalogue() {
  static const std::vector<GameItem> catalogue = MakeCatalogue();
  return catalogue;
}

// Null for an unknown id. The pointers lead into the catalogue and stay valid as long as it does.
const GameItem* FindItem(std::string_view id) {
  static const auto byId = [] {
    std::unordered_map<std::string, const GameItem*> items;
    for (const GameItem& item : Catalogue()) items[item.Id()] = &item;
    return items;
  }();
  const auto found = byId.find(std::string(id));
  return found == byId.end() ? nullptr : found->second;
}

// Never null, as AddDefaultCompanion puts in an item with this very id or throws.
const GameItem& DefaultCompanion() { return *FindItem("companion_" + std::to_string(defaultCompanion)); }

// Goes by the packs that the items ended up in, so unlike CountPacks it also knows "Beauty" and
// the exclusive collections. A shelf without items has 0 packs.
int PacksOf(const std::string& theme, const std::string& category) {
  static const auto counts = [] {
    std::map<Shelf, int> packs;
    for (const GameItem& item : Catalogue()) {
      int& count = packs[{item.theme, item.category}];
      count = std::max(count, item.pack + 1);
    }
    return packs;
  }();
  const auto found = counts.find({theme, category});
  return found == counts.end() ? 0 : found->second;
}

std::string GameItem::FittedTo() const {
  return category == "bag" || category == "prop" || category == "companion" ? "" : model;
}

std::string GameItem::Archive() const {
  // Places have no model but are filed under "brd_a": a "bg" of BossLady in pack 1 lies in
  // bosslady_brd_a_bg_b.
  return Lower(theme) + "_" + (model == "none" ? "brd_a" : model) + "_" + category + "_" + Tag();
}

std::span<const GameCategory> GameCategories() {
  static constexpr GameCategory categories[] = {
      {"Dress", "dress", "dress"},
      {"Top", "top", "top"},
      {"Bottom", "bottom", "bottom"},
      {"Shoes", "shoes", "shoes"},
      {"Bag", "bag", "bag"},
      {"Hair", "hair", "hair"},
      {"Accessory", "accessory", "accessory"},
      {"Jewellery", "jewellery", "jewellery"},
      {"Prop", "prop", "prop"},
      {"Eyes", "eyes", "eyes"},
      {"Lips", "lips", "lips"},
      {"BG", "bg", "bg"},
      {"Skintone", "skintone", "skintone"},
      {"Beach", "swim", "swim"},
      {"InnerwearTop", "innerwearTop", "innerweartop"},
      {"InnerwearBottom", "innerwearBottom", "innerwearbottom"},
      {"Wheelchair", "wheelchair", "wheelchair"},
      {"Silhouette", "silhouette", "silhouette"},
      {"Companion", "companion", "companion"},
      {"Face", "face", "face"},
      {"Addons", "addons", "addons"},
      {"Crown", "crown", "crown"},
      {"Blush", "blush", "blush"},
  };
  // This compares only the number of entries; their order has to be kept in step with the
  // enumeration by hand.
  static_assert(std::size(categories) == size_t(MyGame::Category::Makeup),
                "each of the game's categories has its names");
  return categories;
}

// CountPacks divides this among the packs of a level, so a change here also changes how
// unpublished shelves are split.
int LeastOffered(std::string_view category) {
  constexpr std::string_view main[] = {"dress", "top", "bottom", "swim", "shoes", "hair"};
  return std::ranges::find(main, category) != std::end(main) ? 10 : 6;
}
