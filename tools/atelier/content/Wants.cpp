#include "content/Wants.h"

#include <algorithm>
#include <iterator>
#include <map>
#include <regex>
#include <set>
#include <sstream>

#include "content/Catalogue.h"
#include "wardrobe/Recipe.h"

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
      {"black", Colour("black charcoal smoky vamp black_cherry cat double_wing whiskers")},
      {"silver", Colour("silver grey pearl steel ice disco ice_blue starlight")},
      {"gold", Colour("gold champagne copper rose_gold golden_hour gala")},
      {"red", Colour("red ruby wine berry red_matte cherry_tint ruby_glitter vamp rock red_carpet")},
      {"pink",
       Colour("pink rose blush powder fuchsia magenta berry orchid bubblegum blossom pink_glitter doll "
              "valentine spring")},
      {"orange", Colour("orange apricot peach coral rust terracotta sunset apricot_gloss copper")},
      {"yellow", Colour("yellow lemon mustard amber")},
      {"green", Colour("green mint sage olive emerald forest lime teal emerald_eyes mermaid")},
      {"blue", Colour("blue sky navy denim cornflower royal midnight aqua turquoise ice indigo ocean "
                      "smoky_navy cobalt_line sapphire_eyes mermaid ice_blue snow_queen")},
      {"purple", Colour("purple lavender lilac violet plum orchid mauve indigo periwinkle violet_wing "
                        "violet_eyes fairy")},

      {"satin", Manner("satin silk")},
      {"velvet", Manner("velvet")},
      {"lace", Manner("lace overlace laceyoke lacehem lacecollar necklace-lace")},
      {"sheer", Manner("chiffon organza mesh veil")},
      {"leather", Manner("leather patent biker suede")},
      {"denim", Manner("jeans jeanjacket")},
      {"knit", Manner("knit cable fairisle cardigan jumper")},
      {"linen", Manner("linen cotton")},
      {"cotton", Manner("cotton linen jersey")},
      {"fur", Manner("fur feathers-hem stole boa earmuffs pompon")},
      {"sparkle", Manner("sequin crystals crystalhem metallic stardust gem glitter disco holiday "
                         "pink_glitter ruby_glitter rose_gold starlight festival golden_hour")},
      {"feathers", Manner("feathers feathers-hem boa featherband feathermask feather angelwings")},
      {"fringe", Manner("fringe fringehem tassel")},
      {"ruffles", Manner("flounce flounces ruffles neckruffle tiers flutter jabot tutu")},
      {"bows", Manner("bow neckbow breastbow hipbow bowband")},
      {"pearls", Thing("jewellery", "pearls neckpearls longpearls pearlbracelet pearlband pearldrop")},

      {"floral",
       Manner("floral ditsy roses daisies sprigs hibiscus blossoms embroidery corsage flower flowers "
              "lushflowers flowerband garland flowerprint rosebud")},
      {"tropical", Manner("palms hibiscus lemons leaf shell")},
      {"fruit", Manner("cherries lemons seeds cherry strawberry")},
      {"stripes", Manner("stripes bands pinstripe sidestripes armstripe twobands chestband")},
      {"dots", Manner("dots bigdots")},
      {"checks", Manner("gingham plaid tartan checks argyle houndstooth herringbone tweed")},
      {"hearts", Manner("hearts heartprint heartbag heartglasses valentine")},
      {"animal", Manner("leopard zebra tiger")},
      {"stars", Manner("stars moons stardust star moon starprint starbag moon_child")},

      {"long", Manner("maxi gown mermaid trumpet column ball princess slip empire longpareo palazzo coat "
                      "fishtail ballskirt kaftan")},
      {"short", Manner("mini sheath skater babydoll bubble tutu shift trapeze shorts hotpants flapper")},
      {"loose",
       Manner("kaftan maxi shift trapeze boxy oversized tunic palazzo wide harem joggers loose balloon "
              "hood")},
      {"tight", Manner("fitted leggings slim pencil sheath crop bikers surf")},
      {"tailored", Manner("blazer doublebreasted tuxedo waistcoat crease pencil sheath tie belt peaked "
                          "pinstripe cropjacket")},
      {"coat", Manner("coat trench swingcoat duffle parka puffer")},
      {"hood", Manner("hood hoodie kangaroo joggers trackjacket bomber")},

      {"heels", Thing("shoes", "pumps slingbacks stiletto high platform")},
      {"flats",
       Thing("shoes", "ballerinas flat loafers maryjanes slides sandals sneakers hightops gladiators")},
      {"loafers", Thing("shoes", "loafers brogues")},
      {"boots", Thing("shoes", "boots ankleboots kneeboots wellingtons")},
      {"sneakers", Thing("shoes", "sneakers hightops")},
      {"hat", Thing("accessory",
                    "sunhat fedora cowboyhat tophat buckethat boater cloche witchhat beret beanie cap "
                    "sailorcap santahat elfhat partyhat")},
      {"glasses", Thing("accessory",
                        "roundglasses cateyes squareglasses aviators heartglasses starglasses "
                        "ovalglasses skigoggles")},
      {"scarf", Thing("accessory", "scarf longscarf neckscarf shawl stole poncho")},
      {"gloves", Thing("accessory", "gloves longgloves mittens armwarmers")},
      {"belt", Thing("accessory", "belt widebelt chainbelt corsetbelt sashbelt beltbag")},
      {"wings", Thing("accessory", "fairywings butterflywings batwings leafwings angelwings")},
      {"mask", Thing("accessory", "eyemask feathermask")},
      {"cape", Thing("accessory", "cape shortcape capelet poncho")},
      {"crown", Thing("crown", "tiara royal laurel stars ice pearlband arches moon flowers lushflowers")},
      {"pet", Thing("companion", "")},
  };
  return wants;
}

// What is worn with clothes of a manner, though it isn't of that manner itself: pumps with satin.
bool GoesWith(const GameItem& item, std::string_view manner) {
  static const std::map<std::string_view, std::set<std::string, std::less<>>> companions = {
      {"satin", Words("pumps brogues clutch")},
      {"velvet", Words("brogues pumps clutch framepurse")},
      {"denim", Words("denim sneakers ankleboots backpack")},
      {"knit", Words("wool ankleboots boots")},
      {"linen", Words("sandals loafers ballerinas basket")},
      {"hearts", Words("heart")},
      {"long", Words("pumps sandals clutch tiara royal laurel arches moon")},
      {"loose", Words("sandals slides tote beachbag")},
      {"tight", Words("sneakers sportbag")},
      {"tailored", Words("brogues loafers slingbacks pumps briefcase doctorbag satchel framepurse tophat")},
      {"coat", Words("ankleboots boots kneeboots satchel")},
      {"hood", Words("sneakers hightops backpack sportbag")},
  };
  const auto found = companions.find(manner);
  return found != companions.end() && !IsGarment(item.category) &&
         std::ranges::any_of(item.tags, [&](const std::string& tag) { return found->second.contains(tag); });
}

bool HasAny(const std::vector<std::string>& words, const Want& want) {
  return std::ranges::any_of(words, [&](const std::string& word) { return want.tags.contains(word); });
}

// What makes the colours of a look; nobody minds a white cup.
bool CountsByColour(const GameItem& item) {
  constexpr std::string_view counting[] = {"dress", "top",       "bottom",    "swim", "shoes",
                                           "bag",   "accessory", "jewellery", "crown"};
  return std::ranges::count(counting, item.category) > 0;
}

// Goes with every colour.
constexpr std::string_view calm[] = {"white", "beige", "brown", "black", "silver", "gold"};

constexpr std::string_view prints[] = {"floral", "tropical", "fruit",  "stripes", "dots",
                                       "checks", "hearts",   "animal", "stars"};

bool IsAskedForPrint(const GameItem& item, const std::vector<std::string>& wants) {
  return std::ranges::any_of(wants, [&](const std::string& word) {
    return std::ranges::count(prints, word) > 0 && Answers(item, word);
  });
}

// All that one sees on it. Kitten heels and a mermaid's gown are no colours.
std::vector<std::string> DyesOf(const GameItem& item) {
  std::vector<std::string> dyes;
  std::ranges::copy_if(item.tags, std::back_inserter(dyes), IsColour);
  return dyes;
}

// One that is neither calm nor wished.
bool HasStrangeColour(const std::vector<std::string>& dyes, const std::vector<std::string>& wants) {
  return std::ranges::any_of(dyes, [&](const std::string& dye) {
    return std::ranges::none_of(All(), [&](const auto& each) {
      const auto& [word, want] = each;
      return want.isColour && want.tags.contains(dye) &&
             (std::ranges::count(calm, word) > 0 || std::ranges::count(wants, word) > 0);
    });
  });
}

}  // namespace

bool IsWant(std::string_view word) { return All().contains(word); }

bool IsColourWant(std::string_view word) { return All().at(word).isColour; }

std::string_view CategoryOfWant(std::string_view word) { return All().at(word).category; }

bool Answers(const GameItem& item, std::string_view word) {
  const Want& want = All().at(word);
  // A cap sleeve is no hat.
  if (!want.category.empty() && item.category != want.category) return false;
  return want.tags.empty() || HasAny(want.isColour ? item.colours : item.tags, want);
}

int MannersAskedFor(const GameItem& item, const std::vector<std::string>& wants) {
  return int(std::ranges::count_if(wants, [&](const std::string& word) {
    const Want& want = All().at(word);
    return !want.isColour && want.category.empty() && Answers(item, word);
  }));
}

int Suits(const GameItem& item, const std::vector<std::string>& wants) {
  constexpr int colour = 10, thing = 6, manner = 3, inPrint = 1, nearlyTheColour = 3;
  // Right for who asks for blue, white or yellow, but not what she thinks of.
  static const auto betweenColours = Words("turquoise aqua cream mustard");
  const bool isBetween = std::ranges::any_of(
      item.colours, [](const std::string& word) { return betweenColours.contains(word); });
  const std::vector<std::string> dyes = DyesOf(item);
  int points = 0;
  for (const std::string& word : wants) {
    const Want& want = All().at(word);
    if (Answers(item, word) || GoesWith(item, word))
      points += !want.isColour ? (want.category.empty() ? manner : thing)
                : isBetween    ? nearlyTheColour
                               : colour;
    else if (want.isColour && HasAny(dyes, want))
      points += inPrint;
  }
  return points;
}

bool IsAsWished(const GameItem& item, const std::vector<std::string>& wants) {
  const auto isAnswered = [&](const auto& concernsIt) {
    std::vector<std::string> own;
    std::ranges::copy_if(wants, std::back_inserter(own),
                         [&](const std::string& word) { return concernsIt(All().at(word)); });
    return own.empty() ||
           std::ranges::any_of(own, [&](const std::string& word) { return Answers(item, word); });
  };
  return isAnswered([&](const Want& want) { return want.isColour && CountsByColour(item); }) &&
         isAnswered([&](const Want& want) { return want.category == item.category; });
}

bool SpeakOf(std::string_view category, const std::vector<std::string>& wants) {
  return std::ranges::any_of(wants, [&](const std::string& word) {
    const Want& want = All().at(word);
    return want.category == category || (want.isColour && category == "shoes");
  });
}

bool AnswersAtSight(const GameItem& item, const std::vector<std::string>& wants) {
  return std::ranges::any_of(wants, [&](const std::string& word) {
    const Want& want = All().at(word);
    if (want.isColour) return HasAny(DyesOf(item), want);
    return want.category == item.category && Answers(item, word);
  });
}

bool IsAllOfFittingColours(const GameItem& item, const std::vector<std::string>& wants) {
  return !HasStrangeColour(DyesOf(item), wants) || IsAskedForPrint(item, wants);
}

bool ShowsInPrint(const GameItem& item, const std::vector<std::string>& wants) {
  return !HasStrangeColour(item.colours, wants) && IsAskedForPrint(item, wants) &&
         std::ranges::any_of(wants, [&](const std::string& word) {
           const Want& want = All().at(word);
           return want.isColour && HasAny(item.tags, want);
         });
}

bool HasForeignPart(const GameItem& item, const std::vector<std::string>& wants) {
  constexpr std::string_view parts[] = {"lower", "tie"};
  for (size_t i = 1; i < item.tags.size(); ++i)
    if (std::ranges::find(parts, item.tags[i - 1]) != std::end(parts) &&
        HasStrangeColour({item.tags[i]}, wants))
      return true;
  return false;
}

bool IsCalledByName(const GameItem& item, const std::vector<std::string>& wants, const std::string& story) {
  // "Daisies" is also meant by "daisy".
  constexpr size_t stem = 4;
  const auto isTold = [&](const std::string& tag) {
    return std::regex_search(story, std::regex("\\b" + tag.substr(0, stem), std::regex::icase));
  };
  return std::ranges::any_of(wants, [&](const std::string& word) {
    const bool isPrint = std::ranges::find(prints, word) != std::end(prints);
    return isPrint && Answers(item, word) && std::ranges::any_of(item.tags, [&](const std::string& tag) {
             return All().at(word).tags.contains(tag) && isTold(tag);
           });
  });
}

int MannersInCommon(const GameItem& one, const GameItem& other) {
  // Swimming trunks and a shirt for the office are of these too.
  constexpr std::string_view everyday[] = {"cotton", "linen"};
  return int(std::ranges::count_if(All(), [&](const auto& each) {
    const auto& [word, want] = each;
    const auto isOfIt = [&](const GameItem& item) { return Answers(item, word) || GoesWith(item, word); };
    return !want.isColour && std::ranges::find(everyday, word) == std::end(everyday) && isOfIt(one) &&
           isOfIt(other);
  }));
}

int GoTogether(const GameItem& one, const GameItem& other) {
  constexpr int sameColour = 3, calmColour = 2, sameManner = 1;
  const bool haveColours = !one.colours.empty() && !other.colours.empty();
  bool isSame = false, isCalm = !haveColours;
  for (const auto& [word, want] : All()) {
    if (!want.isColour || !haveColours) continue;
    const bool isOne = Answers(one, word), isOther = Answers(other, word);
    isSame = isSame || (isOne && isOther);
    isCalm = isCalm || ((isOne || isOther) && std::ranges::find(calm, word) != std::end(calm));
  }
  return (isSame   ? sameColour
          : isCalm ? calmColour
                   : 0) +
         std::min(MannersInCommon(one, other), 2) * sameManner;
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
  return one.size() >= cloth && other.size() >= cloth && fabrics.contains(one[1]) && IsColour(one[4]) &&
         std::equal(one.begin() + 1, one.begin() + cloth, other.begin() + 1);
}
