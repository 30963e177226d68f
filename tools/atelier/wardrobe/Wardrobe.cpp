#include <algorithm>
#include <iterator>
#include <map>
#include <sstream>
#include <stdexcept>
#include <unordered_map>

#include "models/Beauty.h"
#include "wardrobe/Kinds.h"
#include "wardrobe/Theme.h"

namespace {

using Worth = std::map<std::string, int, std::less<>>;

Worth ReadWorth(std::initializer_list<std::pair<int, const char*>> lines) {
  Worth worth;
  for (const auto& [points, words] : lines) {
    std::istringstream stream(words);
    for (std::string word; stream >> word;) worth[word] = points;
  }
  return worth;
}

// Work that one sees in the tray costs, and the more the finer the cloth is. Without any, the finest cloth
// makes only a plain thing, and what is plain is never for sale.
Price PriceOf(Category category, const Recipe& recipe) {
  static const Worth cloths = ReadWorth({{1, "satin silk velvet organza metallic leather"}});
  static const Worth work = ReadWorth({
      {4, "kittycorn"},
      {3,
       "sequin crystals crystalhem embroidery blossoms train princess feathers-hem royal ice "
       "angelwings appliques charmhem"},
      {2,
       "overskirt cape ball mermaid trumpet overlace laceyoke fringe petals swags stardust moons "
       "butterflies epaulettes wings fur statement set butterflywings brocade tuxedo tiger "
       "chandeliers tennisbracelet stole ombre pareo longpareo feathers ballskirt fishtail "
       "capelet boa fairywings feathermask"},
      {1,
       "yoke fringehem pompon damask garland tiers ruffles flounces corsage hipbow breastbow "
       "neckbow jabot lacing peplum chainbelt catprint crownprint rainbowprint starprint "
       "boltprint watercolour leopard tweed skirted flower bow tassel fairisle biker kneeboots "
       "gladiators featherband longgloves corsetbelt tophat cowboyhat heartglasses starglasses "
       "brooch charmbracelet longdanglers pearls paisley ikat tiles palms hibiscus roses floral "
       "stars snowflakes houndstooth numberprint camouflage zebra headphones helmet plaid argyle "
       "cable herringbone checks zigzag dots fedora ring links daisies sprigs cherries lemons "
       "seeds hearts gingham tartan pinstripe flounce pleats hemband lacecollar lacehem bones lapels peaked "
       "doublebreasted jeanjacket coat trench swingcoat puffer"},
  });
  static const Worth things = ReadWorth({{1, "fan wand sceptre snowglobe guitar camera"}});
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

std::string TakeCosts(Recipe& recipe) {
  const auto word = std::ranges::find(recipe, "costs", &Word::name);
  if (word == recipe.end()) return "";
  const std::string costs = word->values.at(0);
  recipe.erase(word);
  return costs;
}

Item MakeItem(const Theme& theme, const Kind& kind, std::string_view line, int number) {
  Recipe recipe = ReadRecipe(line);
  const std::string costs = TakeCosts(recipe);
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
  item.costs = costs;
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
