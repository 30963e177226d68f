#include "content/Wants.h"

#include <algorithm>
#include <iterator>
#include <map>
#include <set>
#include <sstream>

namespace {

struct Want {
  bool isColour;
  std::string_view category;
  std::set<std::string, std::less<>> tags;
};

std::set<std::string, std::less<>> Words(const char* text) {
  std::istringstream stream(text);
  return {std::istream_iterator<std::string>(stream), {}};
}

Want Colour(const char* tags) { return {true, "", Words(tags)}; }
Want Manner(const char* tags) { return {false, "", Words(tags)}; }
Want Thing(const char* category, const char* tags) { return {false, category, Words(tags)}; }

const std::map<std::string_view, Want>& All() {
  static const std::map<std::string_view, Want> wants = {
      {"white", Colour("white ivory cream pearl bridal snow")},
      {"beige", Colour("sand camel tan champagne khaki cream nude nude_lined")},
      {"brown", Colour("cognac chocolate mocha rust terracotta copper tan caramel cocoa brick bronze")},
      {"black", Colour("black charcoal smoky vamp black_cherry midnight")},
      {"silver", Colour("silver grey pearl steel ice disco ice_blue starlight")},
      {"gold", Colour("gold champagne mustard copper rose_gold golden_hour gala")},
      {"red", Colour("red ruby wine berry red_matte cherry_tint ruby_glitter vamp rock red_carpet")},
      {"pink",
       Colour("pink rose blush powder fuchsia magenta berry orchid bubblegum blossom pink_glitter doll "
              "valentine spring")},
      {"orange", Colour("orange apricot peach coral rust terracotta sunset apricot_gloss copper")},
      {"yellow", Colour("yellow lemon mustard amber")},
      {"green", Colour("green mint sage olive emerald forest lime teal emerald_eyes")},
      {"blue", Colour("blue sky navy denim cornflower royal midnight aqua turquoise ice indigo teal ocean "
                      "smoky_navy cobalt_line sapphire_eyes mermaid")},
      {"purple", Colour("purple lavender lilac violet plum orchid mauve indigo periwinkle violet_wing "
                        "violet_eyes fairy")},

      {"satin", Manner("satin silk pumps brogues clutch")},
      {"velvet", Manner("velvet brogues pumps clutch framepurse")},
      {"lace", Manner("lace overlace laceyoke lacehem lacecollar necklace-lace")},
      {"sheer", Manner("chiffon organza mesh flutter veil")},
      {"leather", Manner("leather patent biker suede")},
      {"denim", Manner("denim jeans jeanjacket sneakers ankleboots backpack")},
      {"knit", Manner("knit cable fairisle cardigan jumper wool rollneck ankleboots boots")},
      {"linen", Manner("linen cotton sandals loafers ballerinas basket")},
      {"cotton", Manner("cotton linen jersey")},
      {"fur", Manner("fur feathers-hem stole boa earmuffs pompon")},
      {"sparkle", Manner("sequin crystals crystalhem metallic stardust gem glitter disco holiday")},
      {"feathers", Manner("feathers feathers-hem boa featherband feathermask feather angelwings")},
      {"fringe", Manner("fringe fringehem tassel")},
      {"ruffles", Manner("flounce flounces ruffles neckruffle tiers flutter jabot tutu")},
      {"bows", Manner("bow neckbow breastbow hipbow bowband")},
      {"pearls", Thing("jewellery", "pearls neckpearls longpearls pearlbracelet pearlband pearldrop")},

      {"floral",
       Manner("floral ditsy roses daisies sprigs hibiscus blossoms embroidery corsage flower flowers "
              "lushflowers flowerband garland watercolour flowerprint")},
      {"tropical", Manner("palms hibiscus lemons leaf shell")},
      {"fruit", Manner("cherries lemons cherry strawberry")},
      {"stripes", Manner("stripes bands pinstripe sidestripes armstripe twobands chestband")},
      {"dots", Manner("dots bigdots")},
      {"checks", Manner("gingham plaid tartan checks argyle houndstooth herringbone tweed")},
      {"hearts", Manner("hearts heart heartprint heartbag heartglasses valentine")},
      {"animal", Manner("leopard zebra tiger camouflage")},
      {"stars", Manner("stars moons stardust star moon starprint stars starbag moon_child")},

      {"long",
       Manner("maxi gown mermaid trumpet column ball princess train slip empire longpareo palazzo coat "
              "fishtail ballskirt kaftan pumps sandals clutch")},
      {"short",
       Manner("mini sheath skater babydoll bubble tutu shift trapeze crop shorts hotpants cropped flapper")},
      {"loose",
       Manner("kaftan maxi shift trapeze boxy oversized tunic palazzo wide harem joggers loose balloon "
              "hood tunic sandals slides tote beachbag")},
      {"tight", Manner("fitted leggings slim pencil sheath crop bikers surf sneakers sportbag")},
      {"tailored",
       Manner("blazer doublebreasted tuxedo waistcoat crease pencil sheath collar tie belt peaked "
              "straight pinstripe cropjacket brogues loafers slingbacks pumps briefcase doctorbag satchel "
              "framepurse")},
      {"coat",
       Manner("coat trench swingcoat duffle parka puffer long cape ankleboots boots kneeboots satchel")},
      {"hood", Manner("hood hoodie kangaroo joggers trackjacket bomber sneakers hightops backpack sportbag")},

      {"heels", Thing("shoes", "pumps slingbacks stiletto high platform")},
      {"flats", Thing("shoes", "ballerinas flat loafers maryjanes slides sandals")},
      {"loafers", Thing("shoes", "loafers brogues")},
      {"boots", Thing("shoes", "boots ankleboots kneeboots wellingtons")},
      {"sneakers", Thing("shoes", "sneakers hightops")},
      {"hat", Thing("accessory",
                    "sunhat fedora cowboyhat tophat buckethat boater cloche witchhat beret beanie cap "
                    "visor sailorcap santahat partyhat")},
      {"glasses", Thing("accessory",
                        "roundglasses cateyes squareglasses aviators heartglasses starglasses "
                        "ovalglasses skigoggles")},
      {"scarf", Thing("accessory", "scarf longscarf bandana neckscarf shawl stole poncho")},
      {"gloves", Thing("accessory", "gloves longgloves mittens armwarmers")},
      {"belt", Thing("accessory", "belt widebelt chainbelt corsetbelt sashbelt beltbag")},
      {"wings", Thing("accessory", "fairywings butterflywings batwings leafwings angelwings")},
      {"cape", Thing("accessory", "cape shortcape capelet poncho")},
      {"crown", Thing("crown", "tiara royal laurel stars ice pearlband arches moon flowers lushflowers")},
      {"pet", Thing("companion", "")},
  };
  return wants;
}

bool IsAnyColour(const std::string& tag) {
  static const auto all = [] {
    std::set<std::string, std::less<>> tags;
    for (const auto& [word, want] : All())
      if (want.isColour) tags.insert(want.tags.begin(), want.tags.end());
    return tags;
  }();
  return all.contains(tag);
}

}  // namespace

bool IsWant(std::string_view word) { return All().contains(word); }

std::string_view CategoryOfWant(std::string_view word) { return All().at(word).category; }

int Suits(const std::vector<std::string>& tags, const std::vector<std::string>& wants) {
  constexpr int mainColour = 4, otherColour = 1, manner = 3;
  const auto main = std::ranges::find_if(tags, IsAnyColour);
  int points = 0;
  for (const std::string& word : wants) {
    const Want& want = All().at(word);
    const auto found =
        std::ranges::find_if(tags, [&](const std::string& tag) { return want.tags.contains(tag); });
    if (found == tags.end()) continue;
    points += !want.isColour ? manner : found == main ? mainColour : otherColour;
  }
  return points;
}

int GoTogether(const std::vector<std::string>& one, const std::vector<std::string>& other) {
  constexpr int sameColour = 3, calmColour = 2, sameManner = 1;
  constexpr std::string_view calm[] = {"white", "beige", "brown", "black", "silver", "gold"};
  // Swimming trunks and a shirt for the office are of these too.
  constexpr std::string_view everyday[] = {"cotton", "linen"};
  const auto oneColour = std::ranges::find_if(one, IsAnyColour);
  const auto otherColour = std::ranges::find_if(other, IsAnyColour);
  const bool haveColours = oneColour != one.end() && otherColour != other.end();
  bool isSame = false, isCalm = !haveColours;
  int manners = 0;
  for (const auto& [word, want] : All()) {
    const auto fits = [&](const std::string& tag) { return want.tags.contains(tag); };
    if (std::ranges::find(everyday, word) != std::end(everyday)) continue;
    if (!want.isColour) {
      manners += std::ranges::any_of(one, fits) && std::ranges::any_of(other, fits);
    } else if (haveColours) {
      const bool isOne = fits(*oneColour), isOther = fits(*otherColour);
      isSame = isSame || (isOne && isOther);
      isCalm = isCalm || ((isOne || isOther) && std::ranges::find(calm, word) != std::end(calm));
    }
  }
  return (isSame ? sameColour : isCalm ? calmColour : 0) + std::min(manners, 2) * sameManner;
}

bool IsSubtle(const std::vector<std::string>& tags) {
  static const auto subtle = Words(
      "natural cat double_wing smoky_bronze champagne copper rose blossom bridal sixties pearl amber "
      "nude nude_lined caramel cocoa peach coral apricot_gloss pink tint cherry_tint red red_matte brick "
      "berry "
      "wine mauve rose_gold bronze valentine spring golden_hour red_carpet bride gala apples lifted "
      "sunkissed");
  return std::ranges::any_of(tags, [&](const std::string& tag) { return subtle.contains(tag); });
}

bool AreOfOneCloth(const std::vector<std::string>& one, const std::vector<std::string>& other) {
  // After the cut come fabric, colour, print and the print's first colour.
  constexpr size_t cloth = 5;
  static const auto fabrics = Words("cotton linen wool satin velvet jeans chiffon knit jersey silk suede");
  return one.size() >= cloth && other.size() >= cloth && fabrics.contains(one[1]) && IsAnyColour(one[4]) &&
         std::equal(one.begin() + 1, one.begin() + cloth, other.begin() + 1);
}
