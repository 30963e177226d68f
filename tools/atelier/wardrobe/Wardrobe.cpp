#include <algorithm>
#include <iterator>
#include <map>
#include <stdexcept>
#include <unordered_map>

#include "models/Beauty.h"
#include "wardrobe/Kinds.h"
#include "wardrobe/Theme.h"

namespace {

// Work costs, and the more the finer the cloth is. Without any, the finest cloth makes only a plain thing.
Price PriceOf(Category category, const Recipe& recipe) {
  using Worth = std::map<std::string_view, int>;
  static const Worth cloths = {{"satin", 1},   {"silk", 1},     {"velvet", 1},
                               {"organza", 1}, {"metallic", 1}, {"leather", 1}};
  static const Worth work = {
      {"sequin", 3},
      {"crystals", 3},
      {"crystalhem", 3},
      {"embroidery", 3},
      {"blossoms", 3},
      {"overskirt", 2},
      {"train", 3},
      {"cape", 2},
      {"ball", 2},
      {"princess", 3},
      {"mermaid", 2},
      {"trumpet", 2},
      {"overlace", 2},
      {"laceyoke", 2},
      {"yoke", 1},
      {"feathers-hem", 3},
      {"fringe", 2},
      {"fringehem", 1},
      {"petals", 2},
      {"swags", 2},
      {"stardust", 2},
      {"moons", 2},
      {"butterflies", 2},
      {"epaulettes", 2},
      {"pompon", 1},
      {"wings", 2},
      {"fur", 2},
      {"royal", 3},
      {"ice", 3},
      {"statement", 2},
      {"set", 2},
      {"angelwings", 3},
      {"butterflywings", 2},
      {"brocade", 2},
      {"damask", 1},
      {"tuxedo", 2},
      {"kittycorn", 4},
      {"tiger", 2},
      {"chandeliers", 2},
      {"tennisbracelet", 2},
      {"garland", 1},
      {"stole", 2},
      {"ombre", 2},
      {"pareo", 2},
      {"longpareo", 2},
      {"feathers", 2},
      {"tiers", 1},
      {"ruffles", 1},
      {"flounces", 1},
      {"corsage", 1},
      {"hipbow", 1},
      {"breastbow", 1},
      {"neckbow", 1},
      {"jabot", 1},
      {"lacing", 1},
      {"peplum", 1},
      {"chainbelt", 1},
      {"catprint", 1},
      {"crownprint", 1},
      {"rainbowprint", 1},
      {"starprint", 1},
      {"boltprint", 1},
      {"watercolour", 1},
      {"leopard", 1},
      {"tweed", 1},
      {"skirted", 1},
      {"flower", 1},
      {"bow", 1},
      {"tassel", 1},
      {"fairisle", 1},
      {"biker", 1},
      {"ballskirt", 2},
      {"fishtail", 2},
      {"kneeboots", 1},
      {"gladiators", 1},
      {"capelet", 2},
      {"boa", 2},
      {"fairywings", 2},
      {"feathermask", 2},
      {"featherband", 1},
      {"longgloves", 1},
      {"corsetbelt", 1},
      {"tophat", 1},
      {"cowboyhat", 1},
      {"heartglasses", 1},
      {"starglasses", 1},
      {"brooch", 1},
      {"charmbracelet", 1},
      {"longdanglers", 1},
      {"pearls", 1},
      {"paisley", 1},
      {"ikat", 1},
      {"tiles", 1},
      {"palms", 1},
      {"hibiscus", 1},
      {"roses", 1},
      {"floral", 1},
      {"stars", 1},
      {"snowflakes", 1},
      {"houndstooth", 1},
      {"numberprint", 1},
      {"camouflage", 1},
      {"zebra", 1},
      {"headphones", 1},
      {"helmet", 1},
      {"plaid", 1},
      {"argyle", 1},
      {"cable", 1},
      {"herringbone", 1},
      {"checks", 1},
      {"zigzag", 1},
      {"dots", 1},
      {"fedora", 1},
      {"ring", 1},
      {"links", 1},
  };
  static const Worth things = {{"fan", 1}, {"wand", 1}, {"sceptre", 1}, {"snowglobe", 1}, {"guitar", 1}, {"camera", 1}};
  const auto sumOf = [&](const Worth& worth) {
    int sum = 0;
    for (const Word& word : recipe) {
      // Royal and ice are crowns, and also colours.
      if (category != Category::Crown && IsColour(word.name)) continue;
      if (auto entry = worth.find(word.name); entry != worth.end()) sum += entry->second;
    }
    return sum;
  };
  if (category == Category::Prop) return sumOf(things) > 0 ? Price::Low : Price::Free;
  const bool isMuchInItself = category == Category::Wheelchair || category == Category::Companion;
  const int worked = sumOf(work) + isMuchInItself;
  const int value = worked + sumOf(cloths);
  return worked == 0  ? Price::Free
         : value <= 2 ? Price::Low
         : value == 3 ? Price::Fair
         : value <= 5 ? Price::High
                      : Price::Diamonds;
}

void AddTags(std::vector<std::string>& tags, const Recipe& recipe) {
  for (const Word& word : recipe) {
    tags.push_back(word.name);
    tags.insert(tags.end(), word.values.begin(), word.values.end());
  }
}

std::vector<std::string> ColoursOf(Category category, const Recipe& recipe) {
  std::vector<std::string> cloth, all;
  for (const Word& word : recipe) {
    if (IsColour(word.name)) cloth.push_back(word.name), all.push_back(word.name);
    std::ranges::copy_if(word.values, std::back_inserter(all), IsColour);
  }
  if (category == Category::Jewellery || category == Category::Crown) return all;
  std::vector<std::string>& own = cloth.empty() ? all : cloth;
  own.resize(std::min<size_t>(own.size(), 1));
  return own;
}

Item MakeItem(const Theme& theme, const Kind& kind, std::string_view line, int number) {
  Recipe recipe = ReadRecipe(line);
  Made made = kind.make(recipe);
  Item item{.name = theme.name + "_" + NameOf(kind.category) + "_" + std::to_string(number),
            .slot = made.slot,
            .parts = std::move(made.parts),
            .behind = std::move(made.behind),
            .hides = std::move(made.hides)};
  item.category = kind.category;
  item.placement = made.placement;
  item.theme = theme.name;
  item.number = number;
  item.price = PriceOf(kind.category, recipe);
  AddTags(item.tags, recipe);
  item.colours = ColoursOf(kind.category, recipe);
  return item;
}

void AddItemsOf(const Theme& theme, std::vector<Item>& wardrobe) {
  std::map<Category, int> numbers;
  const Kind* kind = nullptr;
  std::string_view rest = theme.items;
  while (!rest.empty()) {
    size_t end = std::min(rest.find('\n'), rest.size());
    std::string_view line = rest.substr(0, end);
    rest.remove_prefix(std::min(end + 1, rest.size()));
    if (line.empty()) continue;
    if (line.back() == ':') {
      kind = &KindNamed(line.substr(0, line.size() - 1));
      continue;
    }
    try {
      if (!kind) throw std::invalid_argument("it has no kind");
      wardrobe.push_back(MakeItem(theme, *kind, line, ++numbers[kind->category]));
    } catch (const std::exception& error) {
      throw std::invalid_argument(theme.name + ": " + std::string(line) + ": " + error.what());
    }
  }
}

}  // namespace

static bool HasAny(const Item& item, std::initializer_list<const char*> words) {
  return std::ranges::any_of(words,
                             [&](const char* word) { return std::ranges::count(item.tags, word) > 0; });
}

bool CoversShoes(const Item& garment) {
  return HasAny(garment, {"column", "kaftan", "gown", "ball", "princess", "mermaid", "trumpet", "overskirt",
                          "ballskirt"}) &&
         !HasAny(garment, {"slit", "highlow"});
}

bool AreBothOuter(const Item& one, const Item& other) {
  const auto isWrapOver = [&](const Item& wrap, const Item& coat) {
    return wrap.category == Category::Accessory &&
           HasAny(wrap, {"shawl", "poncho", "capelet", "cape", "shortcape", "stole"}) &&
           coat.category == Category::Top &&
           HasAny(coat, {"coat", "trench", "swingcoat", "duffle", "parka", "puffer", "long"});
  };
  return isWrapOver(one, other) || isWrapOver(other, one);
}

const std::vector<Item>& Wardrobe() {
  static const std::vector<Item> wardrobe = [] {
    std::vector<Item> all;
    for (const Theme& theme : Themes()) AddItemsOf(theme, all);
    for (auto* beauty : {Hair, MakeUp})
      for (Item& item : beauty()) all.push_back(std::move(item));
    return all;
  }();
  return wardrobe;
}

const Item& ItemNamed(const std::string& name) {
  static const std::unordered_map<std::string, const Item*> byName = [] {
    std::unordered_map<std::string, const Item*> names;
    for (const Item& item : Wardrobe()) names[item.name] = &item;
    return names;
  }();
  auto found = byName.find(name);
  if (found == byName.end()) throw std::invalid_argument("Nothing in the wardrobe is called " + name);
  return *found->second;
}
