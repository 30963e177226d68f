#include "wardrobe/Recipe.h"

#include <stdexcept>

#include "trims/Collars.h"
#include "trims/OnGarment.h"
#include "trims/OnTrunk.h"

namespace {

const std::map<std::string_view, Colour> colours = {
    {"white", "#fdfaf6"},    {"ivory", "#fbf3e4"},      {"cream", "#f6e7cd"},     {"sand", "#e3cba6"},
    {"camel", "#c99d6b"},    {"tan", "#b98657"},        {"cognac", "#a3592f"},    {"chocolate", "#5d3628"},
    {"mocha", "#8a6650"},    {"black", "#2a2530"},      {"charcoal", "#4a4854"},  {"grey", "#9a9aa6"},
    {"silver", "#cfd3de"},   {"pearl", "#ece8ec"},      {"red", "#d0273c"},       {"ruby", "#a50f35"},
    {"wine", "#74183a"},     {"berry", "#a32a5e"},      {"coral", "#f57f6c"},     {"peach", "#fbc3a4"},
    {"apricot", "#f6a667"},  {"orange", "#f0822f"},     {"rust", "#b9532c"},      {"terracotta", "#c8694a"},
    {"mustard", "#dba32f"},  {"gold", "#d9ad55"},       {"champagne", "#e8cfa6"}, {"yellow", "#f8d451"},
    {"lemon", "#fbe98b"},    {"lime", "#b7d94c"},       {"mint", "#a9dcc3"},      {"sage", "#a3b899"},
    {"olive", "#7b7f45"},    {"green", "#3f9a5f"},      {"emerald", "#12805c"},   {"forest", "#285943"},
    {"teal", "#1f7f80"},     {"turquoise", "#43bfc0"},  {"aqua", "#9be0e0"},      {"sky", "#a3cdf0"},
    {"denim", "#5b7fb0"},    {"cornflower", "#6c92e0"}, {"blue", "#2f62c0"},      {"royal", "#2b3fa0"},
    {"navy", "#2c3760"},     {"midnight", "#27306a"},   {"indigo", "#4a3f95"},    {"periwinkle", "#a9abea"},
    {"lavender", "#cdb6ea"}, {"lilac", "#d9b4dc"},      {"violet", "#8250b8"},    {"purple", "#6a2f8e"},
    {"plum", "#6d2a5a"},     {"orchid", "#cf62c4"},     {"magenta", "#cf2f87"},   {"fuchsia", "#ea3f98"},
    {"pink", "#f48fb1"},     {"rose", "#e98aa0"},       {"blush", "#f7cdd0"},     {"powder", "#f9dfe2"},
    {"mauve", "#b98a9f"},    {"copper", "#c47a4e"},     {"ice", "#dcecf6"},       {"steel", "#7b8ba6"},
    {"khaki", "#b3a578"},
};

const std::map<std::string_view, Fabric> fabrics = {
    {"cotton", cotton},     {"linen", linen},       {"wool", wool},     {"satin", satin}, {"velvet", velvet},
    {"leather", leather},   {"chiffon", chiffon},   {"jeans", denim},   {"knit", knit},   {"jersey", jersey},
    {"silk", silk},         {"organza", organza},   {"mesh", mesh},     {"suede", suede}, {"patent", patent},
    {"metallic", metallic}, {"corduroy", corduroy}, {"sequin", sequin},
};

using MakePattern = std::function<Pattern(const Cloth&, const Word&)>;

// A pattern's own colours come first, then whatever goes with the cloth.
template <Pattern (*make)(Colour, double)>
MakePattern One(double size = 1, Colour usual = white) {
  return [=](const Cloth&, const Word& word) { return make(word.ColourAt(0, usual), size); };
}
template <Pattern (*make)(Colour, Colour, double)>
MakePattern Two(double size = 1, Colour usual = white, Colour other = white) {
  return [=](const Cloth&, const Word& word) {
    return make(word.ColourAt(0, usual), word.ColourAt(1, other), size);
  };
}

constexpr Colour leaf = "#6f9c6a";

const std::map<std::string_view, MakePattern> patterns = {
    {"dots", One<Dots>(.8)},
    {"bigdots", One<Dots>(1.7)},
    {"stripes", One<Stripes>(.95)},
    {"pinstripe", One<Pinstripe>(1)},
    {"bands", Two<WideStripes>(1)},
    {"gingham", One<Gingham>(.9)},
    {"plaid", Two<Plaid>(.8)},
    {"tartan", Two<Plaid>(1.2)},
    {"zigzag", One<Zigzag>()},
    {"houndstooth", One<Houndstooth>(.8, black)},
    {"leopard", [](const Cloth& cloth,
                   const Word& word) { return Leopard(word.ColourAt(0, "#4a2a1c"), cloth.colour, .8); }},
    {"zebra", One<Zebra>(.9, "#2a2530")},
    {"camouflage", Two<Camouflage>(1, "#5d6b45", "#a08e62")},
    {"checks", One<Checkerboard>(.9)},
    {"argyle", Two<Argyle>(.8)},
    {"herringbone", One<Herringbone>(.6)},
    {"tweed", Two<Tweed>(.9)},
    {"fairisle", Two<FairIsle>(.85)},
    {"watercolour", Two<Watercolour>()},
    {"floral", Two<Floral>(.8, white, "#f6dc9a")},
    {"ditsy", Two<Floral>(.5, white, "#f6dc9a")},
    {"roses", Two<Roses>(1.1, white, leaf)},
    {"daisies", Two<Daisies>(.9, white, "#f3c24a")},
    {"sprigs", Two<Sprigs>(1, white, leaf)},
    {"palms", Two<PalmLeaves>(.9, leaf, "#3f8a6a")},
    {"hibiscus", Two<Hibiscus>(.9, white, leaf)},
    {"cherries", Two<Cherries>(1, "#d0273c", leaf)},
    {"seeds", One<Seeds>(.85, black)},
    {"lemons", Two<Lemons>(1, "#f8d451", leaf)},
    {"butterflies", Two<Butterflies>(1)},
    {"stars", One<Stars>()},
    {"moons", Two<Moons>(1, "#f3dd9a", "#f8efd0")},
    {"snowflakes", One<Snowflakes>()},
    {"hearts", One<Hearts>(1.2)},
    {"paisley", Two<Paisley>()},
    {"damask", One<Damask>()},
    {"tiles", Two<Tiles>()},
    {"ikat", Two<Ikat>()},
    {"feathers", Two<Feathers>()},
    {"lace", One<Lace>()},
    {"cable", [](const Cloth& cloth, const Word&) { return Cable(cloth.colour); }},
    {"quilted", [](const Cloth& cloth, const Word&) { return Quilt(cloth.colour); }},
    {"stardust", Two<Sparkle>(1.1, white, "#fff3c9")},
};

struct Sewing {
  Details& prints;
  Details& trims;
  const Cloth& cloth;
  const Word& word;

  Colour ColourOr(Colour usual) const { return word.ColourAt(0, usual); }
  // The same cloth in the word's colour.
  Cloth ClothOr(Colour usual) const { return cloth.In(ColourOr(usual)).Plain(); }
};

const std::map<std::string_view, std::function<void(const Sewing&)>> details = {
    {"hemband", [](const Sewing& s) { s.prints.push_back(HemBand{s.ColourOr(Dark(s.cloth.colour, .3))}); }},
    {"twobands",
     [](const Sewing& s) {
       s.prints.push_back(HemBand{s.ColourOr(white), 10, .02});
       s.prints.push_back(HemBand{s.ColourOr(white), 6, .07});
     }},
    {"lacehem", [](const Sewing& s) { s.trims.push_back(HemLace{s.ColourOr("#fffaf4")}); }},
    {"flounce",
     [](const Sewing& s) {
       s.trims.push_back(Flounces{s.cloth.In(s.ColourOr(s.cloth.colour)), {.9}, 54, 10});
     }},
    {"flounces",
     [](const Sewing& s) {
       s.trims.push_back(Flounces{s.cloth.In(s.ColourOr(s.cloth.colour)), {.5, .63, .76, .89}, 52, 11});
     }},
    {"ruffles",
     [](const Sewing& s) {
       s.trims.push_back(
           Flounces{s.cloth.In(s.ColourOr(s.cloth.colour)), {.3, .42, .54, .66, .78, .9}, 44, 13});
     }},
    {"ombre", [](const Sewing& s) { s.prints.push_back(Ombre{s.ColourOr(Light(s.cloth.colour, .7))}); }},
    {"buttons", [](const Sewing& s) { s.trims.push_back(ButtonRow{s.ColourOr(gold)}); }},
    {"crystals",
     [](const Sewing& s) {
       s.trims.push_back(Crystals{s.ColourOr("#e8f4ff"), 0, .95, 420});
     }},
    {"crystalhem",
     [](const Sewing& s) {
       s.trims.push_back(Crystals{s.ColourOr("#e8f4ff"), 1, .35, 420});
     }},
    {"embroidery",
     [](const Sewing& s) {
       s.trims.push_back(Embroidery{s.ColourOr("#e98aa0"), s.word.ColourAt(1, "#7f9f74")});
     }},
    {"fringe", [](const Sewing& s) { s.trims.push_back(Fringe{s.ColourOr(s.cloth.colour)}); }},
    {"fringehem",
     [](const Sewing& s) {
       s.trims.push_back(Fringe{s.ColourOr(s.cloth.colour), {.97}, 54});
     }},
    {"feathers-hem", [](const Sewing& s) { s.trims.push_back(FeatherHem{s.ColourOr(s.cloth.colour)}); }},
    {"overlace",
     [](const Sewing& s) {
       s.prints.push_back(Overlay{Lace(s.ColourOr("#fffaf4"), 1.1), .75});
     }},
    {"wrap", [](const Sewing& s) { s.prints.push_back(Wrapped{s.cloth.colour}); }},
    {"pleats", [](const Sewing& s) { s.prints.push_back(KnifePleats{s.cloth.colour}); }},
    {"panel", [](const Sewing& s) { s.prints.push_back(FrontPanel{s.ClothOr(Light(s.cloth.colour, .6))}); }},
    {"sidestripes", [](const Sewing& s) { s.prints.push_back(SideStripes{s.ColourOr(white)}); }},
    {"yokeblock",
     [](const Sewing& s) {
       s.prints.push_back(ColourBlock{s.ColourOr(white), 0, .12});
     }},
    {"halfblock",
     [](const Sewing& s) {
       s.prints.push_back(ColourBlock{s.ColourOr(white), .5, 1});
     }},
    {"patchpockets", [](const Sewing& s) { s.trims.push_back(PatchPockets{s.ClothOr(s.cloth.colour)}); }},
    {"piping", [](const Sewing& s) { s.trims.push_back(NeckPiping{s.ColourOr(white)}); }},
    {"neckband",
     [](const Sewing& s) {
       s.trims.push_back(NeckPiping{s.ColourOr(gold), 14});
     }},
    {"necklace-lace", [](const Sewing& s) { s.trims.push_back(NeckLace{s.ColourOr("#fffaf4")}); }},
    {"neckruffle", [](const Sewing& s) { s.trims.push_back(NeckRuffle{s.ClothOr(s.cloth.colour)}); }},
    {"neckpearls", [](const Sewing& s) { s.trims.push_back(NeckPearls{s.ColourOr("#f6efe9")}); }},
    {"blossoms",
     [](const Sewing& s) {
       s.trims.push_back(Blossoms{
           s.ColourOr("#e98aa6"),
           {{.1, .9, .03, .16, 26}, {0, 1, .9, 1, 46}, {.05, .95, .78, .92, 26}, {.1, .9, .6, .8, 16}},
           12});
     }},
    {"appliques",
     [](const Sewing& s) {
       s.trims.push_back(Blossoms{s.ColourOr(gold),
                                  {{.06, .94, .32, .5, 6},
                                   {.04, .96, .5, .7, 10},
                                   {.03, .97, .7, .86, 16},
                                   {.02, .98, .86, .98, 24}},
                                  17,
                                  s.word.FindCharm().value_or(Charm::Flower)});
     }},
    {"charmhem",
     [](const Sewing& s) {
       s.trims.push_back(CharmHem{s.word.FindCharm().value_or(Charm::Tassel), s.ColourOr(gold)});
     }},
    {"corsage",
     [](const Sewing& s) {
       s.trims.push_back(Blossoms{s.ColourOr("#e98aa6"), {{.08, .5, .0, .14, 13}}, 15});
     }},
    {"roundcollar", [](const Sewing& s) { s.trims.push_back(RoundCollar{s.ColourOr("#fffaf4")}); }},
    {"lacecollar",
     [](const Sewing& s) {
       s.trims.push_back(RoundCollar{s.ColourOr("#fffaf4"), true});
     }},
    {"collar", [](const Sewing& s) { s.trims.push_back(TurnedCollar{s.ClothOr(s.cloth.colour)}); }},
    {"rollneck", [](const Sewing& s) { s.trims.push_back(RollCollar{s.ClothOr(s.cloth.colour)}); }},
    {"neckbow", [](const Sewing& s) { s.trims.push_back(NeckBow{s.ClothOr(s.cloth.colour)}); }},
    {"jabot", [](const Sewing& s) { s.trims.push_back(Jabot{s.ClothOr("#fffaf4")}); }},
    {"tie",
     [](const Sewing& s) {
       s.trims.push_back(NeckTie{{s.ColourOr("#8f1f3f"), silk}});
     }},
    {"bowtie",
     [](const Sewing& s) {
       s.trims.push_back(BowTie{{s.ColourOr("#2a2530"), satin}});
     }},
    {"swags",
     [](const Sewing& s) {
       Cloth cloth = s.cloth.In(s.ColourOr(Light(s.cloth.colour, .3))).Plain();
       s.trims.push_back(Swags{cloth, s.word.ColourAt(1, white)});
     }},
    {"petals",
     [](const Sewing& s) { s.trims.push_back(Petals{s.cloth.In(s.ColourOr(s.cloth.colour)).Plain()}); }},
    {"bow",
     [](const Sewing& s) {
       s.trims.push_back(BowTrim{{0, 7.95}, 28, {s.ColourOr(Light(s.cloth.colour, .4)), satin}});
     }},
    {"breastbow",
     [](const Sewing& s) {
       s.trims.push_back(BowTrim{{0, 5.6}, 30, {s.ColourOr(s.cloth.colour), satin}});
     }},
    {"hipbow",
     [](const Sewing& s) {
       s.trims.push_back(BowTrim{{.7, 8.4}, 46, {s.ColourOr(s.cloth.colour), satin}});
     }},
    {"chainbelt",
     [](const Sewing& s) {
       s.trims.push_back(MetalTrim{{{-1.04, 7.95}, {0, 8.16}, {1.04, 7.95}}, 7, s.ColourOr(gold)});
     }},
    {"lacing",
     [](const Sewing& s) {
       for (double down = 5.9; down < 7.9; down += .38)
         for (double side : sides)
           s.trims.push_back(
               RibbonTrim{{{-.09 * side, down}, {.09 * side, down + .25}}, 2.6, s.ColourOr("#f3d9a2")});
     }},
    {"bones",
     [](const Sewing& s) {
       for (double across : {-.7, -.35, .35, .7})
         s.trims.push_back(RibbonTrim{{{across, 5.5}, {across * .95, 7}, {across, 8.6}},
                                      2.2,
                                      s.ColourOr(Dark(s.cloth.colour, .5)),
                                      .8});
     }},
};

}  // namespace

Colour Word::ColourAt(size_t i, Colour otherwise) const {
  for (const std::string& value : values)
    if (IsColour(value) && i-- == 0) return ColourNamed(value);
  return otherwise;
}

std::optional<Charm> Word::FindCharm() const {
  static const std::map<std::string_view, Charm> charms = {
      {"gem", Charm::Gem},
      {"drop", Charm::Drop},
      {"pearldrop", Charm::Pearl},
      {"heart", Charm::Heart},
      {"star", Charm::Star},
      {"moon", Charm::Moon},
      {"sun", Charm::Sun},
      {"flower", Charm::Flower},
      {"leaf", Charm::Leaf},
      {"feather", Charm::Feather},
      {"shell", Charm::Shell},
      {"bow", Charm::Bow},
      {"cherry", Charm::Cherry},
      {"butterfly", Charm::Butterfly},
      {"snowflake", Charm::Snowflake},
      {"bolt", Charm::Bolt},
      {"tassel", Charm::Tassel},
      {"disc", Charm::Disc},
      {"key", Charm::Key},
      {"crown", Charm::Crown},
      {"clover", Charm::Clover},
      {"anchor", Charm::Anchor},
      {"bee", Charm::Bee},
      {"strawberry", Charm::Strawberry},
      {"lantern", Charm::Lantern},
      {"rosebud", Charm::Rose},
  };
  for (const std::string& value : values)
    if (auto charm = charms.find(value); charm != charms.end()) return charm->second;
  return {};
}

Recipe ReadRecipe(std::string_view line) {
  Recipe recipe;
  std::string word;
  auto add = [&] {
    if (word.empty()) return;
    size_t colon = word.find(':');
    Word read{word.substr(0, colon)};
    while (colon != std::string::npos) {
      size_t next = word.find(',', colon + 1);
      read.values.push_back(word.substr(colon + 1, next == std::string::npos ? next : next - colon - 1));
      colon = next;
    }
    recipe.push_back(std::move(read));
    word.clear();
  };
  for (char c : line) c == ' ' ? add() : word.push_back(c);
  add();
  return recipe;
}

Colour ColourNamed(std::string_view name) {
  auto found = colours.find(name);
  if (found == colours.end()) throw std::invalid_argument("No colour is called " + std::string(name));
  return found->second;
}

bool IsColour(std::string_view name) { return colours.contains(name); }

bool TakeClothWord(Cloth& cloth, const Word& word) {
  if (IsColour(word.name) && word.values.empty()) return cloth.colour = ColourNamed(word.name), true;
  if (auto fabric = fabrics.find(word.name); fabric != fabrics.end())
    return cloth.fabric = fabric->second, true;
  if (auto pattern = patterns.find(word.name); pattern != patterns.end())
    return cloth.pattern = pattern->second(cloth, word), true;
  return false;
}

bool TakeDetailWord(Details& prints, Details& trims, const Cloth& cloth, const Word& word) {
  auto detail = details.find(word.name);
  if (detail == details.end()) return false;
  detail->second({prints, trims, cloth, word});
  return true;
}

void RefuseWord(const Word& word) { throw std::invalid_argument("The wardrobe has no word " + word.name); }
