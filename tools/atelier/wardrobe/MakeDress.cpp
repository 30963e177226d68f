#include "accessories/Headwear.h"
#include "garments/Dress.h"
#include "garments/GownCape.h"
#include "garments/Overskirt.h"
#include "garments/Skirt.h"
#include "garments/Top.h"
#include "trims/OnGarment.h"
#include "wardrobe/Kinds.h"
#include "wardrobe/Sewing.h"

using enum Ring;

namespace {

// A dress in the making, with what goes behind and over it.
struct Gown {
  Dress dress;
  std::vector<Part> over = {};
  std::vector<Part> behind = {};
  std::optional<GownCape> cape = {};
};

struct Silhouette {
  Cut cut;
  Hem hem;
  Drape drape;
  bool hasSeam = false;
};

const std::map<std::string_view, Silhouette> silhouettes = {
    {"sheath", {{{Waist, 2}, {Belly, 2}, {Hip, 4}, {.34, 8}}, {.sag = 8}, {.folds = 3}}},
    {"pencil", {{{Waist, 2}, {Belly, 3}, {Hip, 4}, {.5, 4}, {.9, 3}}, {.sag = 8}, {.folds = 2, .depth = .5}}},
    {"shift",
     {{{Waist, 16}, {Belly, 15}, {Hip, 14}, {.42, 44}},
      {.sag = 10},
      {.folds = 5, .width = 12, .from = .35, .depth = .7}}},
    {"trapeze",
     {{{Waist, 26}, {Belly, 34}, {Hip, 44}, {.42, 92}}, {14, 5, 6}, {.folds = 8, .width = 14, .depth = .9}}},
    {"skater", {{{Waist, 3}, {Belly, 16}, {Hip, 34}, {.5, 92}}, {14, 7, 6}, {.folds = 9}, true}},
    {"babydoll", {{{Waist, 20}, {Belly, 36}, {Hip, 54}, {.36, 96}}, {14, 7, 7}, {.folds = 10, .width = 12}}},
    {"bubble",
     {{{Waist, 2}, {Belly, 40}, {Hip, 70}, {.28, 96}, {.46, 72}},
      {10, 9, 3},
      {.folds = 12, .width = 14, .depth = 1.1},
      true}},
    {"tulip",
     {{{Waist, 2}, {Belly, 18}, {Hip, 26}, {.45, 24}, {.8, 8}}, {.sag = 6}, {.folds = 6, .width = 13}, true}},
    {"tutu",
     {{{Waist, 2}, {Belly, 60}, {Hip, 120}, {.36, 210}}, {12, 13, 9}, {.folds = 21, .width = 9}, true}},
    {"aline", {{{Waist, 3}, {Belly, 12}, {Hip, 22}, {.5, 62}, {1.05, 100}}, {14, 5, 6}, {.folds = 8}, true}},
    {"tea",
     {{{Waist, 2}, {Belly, 26}, {Hip, 56}, {.5, 138}, {1.15, 200}},
      {16, 8, 8},
      {.folds = 13, .width = 14},
      true}},
    {"midi", {{{Waist, 3}, {Belly, 10}, {Hip, 18}, {.5, 64}, {1.4, 128}}, {16, 6, 7}, {.folds = 9}, true}},
    {"empire",
     {{{Waist, 14}, {Belly, 22}, {Hip, 32}, {.5, 84}, {1.3, 130}, {2.15, 180}},
      {20, 6, 7},
      {.folds = 11, .width = 15}}},
    {"flapper",
     {{{Waist, 14}, {Belly, 10}, {Hip, 8}, {.5, 16}, {.8, 22}}, {.sag = 6}, {.folds = 3, .depth = .5}}},
    {"slip",
     {{{Waist, 4}, {Belly, 5}, {Hip, 6}, {.5, 18}, {1.35, 44}},
      {.sag = 14},
      {.folds = 6, .width = 16, .depth = .8}}},
    {"column",
     {{{Waist, 5}, {Belly, 6}, {Hip, 7}, {.5, 16}, {1.2, 34}, {2.2, 74}},
      {20, 3, 7},
      {.folds = 8, .width = 18, .depth = .9}}},
    {"kaftan",
     {{{Waist, 46}, {Belly, 52}, {Hip, 58}, {.5, 92}, {1.2, 120}, {2.2, 150}},
      {20, 5, 7},
      {.folds = 9, .width = 18}}},
    {"maxi",
     {{{Waist, 4}, {Belly, 10}, {Hip, 20}, {.5, 66}, {1.2, 118}, {2.15, 180}},
      {20, 6, 8},
      {.folds = 11, .width = 17},
      true}},
    {"mermaid",
     {{{Waist, 3}, {Belly, 3}, {Hip, 5}, {.5, 8}, {1.0, 30}, {1.6, 105}, {2.3, 210}},
      {26, 5, 10},
      {.folds = 10, .width = 20, .from = .3}}},
    {"trumpet",
     {{{Waist, 3}, {Belly, 3}, {Hip, 4}, {.5, 8}, {.78, 9}, {.98, 12}, {1.25, 60}, {2.3, 240}},
      {26, 8, 12},
      {.folds = 15, .width = 16, .from = .42}}},
    {"gown",
     {{{Waist, 3}, {Belly, 14}, {Hip, 32}, {.5, 92}, {1.2, 150}, {2.25, 215}},
      {30, 6, 9},
      {.folds = 12, .width = 20},
      true}},
    {"ball",
     {{{Waist, 2}, {Belly, 30}, {Hip, 66}, {.5, 148}, {1.2, 222}, {2.25, 300}},
      {34, 8, 11},
      {.folds = 15, .width = 20},
      true}},
    {"princess",
     {{{Waist, 2}, {Belly, 60}, {Hip, 112}, {.5, 200}, {1.2, 262}, {2.25, 330}},
      {36, 9, 12},
      {.folds = 17, .width = 20},
      true}},
};

// Short in front, long behind.
void DrawHemUp(Gown& gown, const Word&) {
  Dress& dress = gown.dress;
  gown.behind.push_back(BackOfSkirt{dress.skirt.value_or(dress.cloth), dress.cut, {34, 7, 10}});
  Cut front;
  for (const CutLine& line : dress.cut)
    if (!line.level.isOnLegs || line.level.at < .9) front.push_back(line);
  front.push_back({.95, 150});
  dress.cut = front;
  dress.hem = {-110, 5, 8};
}

void AddOverskirt(Gown& gown, const Word& word) {
  Cloth cloth{word.ColourAt(0, gown.dress.cloth.colour),
              word.Has(1) && word.values[1] == "tulle" ? organza : gown.dress.cloth.fabric};
  Cut cut{{Waist, 4}, {Belly, 26}, {Hip, 58}, {.5, 146}, {1.2, 218}, {2.25, 300}};
  gown.over.push_back(Overskirt{cloth, cut, {30, 7, 9}, {.folds = 14, .width = 18}});
  gown.behind.push_back(BackOfSkirt{cloth, cut, {30, 7, 9}});
}

void AddPeplum(Gown& gown, const Word& word) {
  gown.over.push_back(Skirt{.cloth = gown.dress.cloth.In(word.ColourAt(0, gown.dress.cloth.colour)),
                            .cut = {{Waist, 4}, {Belly, 30}, {Hip, 52}},
                            .hem = {12, 6, 7},
                            .drape = {.folds = 9, .width = 10},
                            .waistband = 0});
}

void ChooseCape(Gown& gown, const Word& word) {
  Cloth cloth{word.ColourAt(0, gown.dress.cloth.colour), satin};
  if (word.Has(1) && word.values[1] == "sheer")
    cloth = {cloth.colour, organza, Sparkle(white, "#fff3c9", 1.2)};
  gown.cape = {cloth, gown.dress.cut, word.ColourAt(1, gold)};
}

// Last, as it lies on all that is sewn to the skirt.
void HangCape(Gown& gown, const GownCape& cape) {
  gown.behind.push_back([cape](const Body& body) { return cape.DrawBehind(body); });
  gown.dress.trims.push_back([cape](const Body& body) { return cape.DrawOverSkirt(body); });
  gown.over.push_back([cape](const Body& body) { return cape.DrawOnShoulders(body); });
}

const Vocabulary<Gown> words = {
    {"highlow", DrawHemUp},
    {"overskirt", AddOverskirt},
    {"peplum", AddPeplum},
    {"train",
     [](Gown& gown, const Word& word) {
       Cloth cloth = gown.dress.cloth.In(word.ColourAt(0, gown.dress.cloth.colour));
       if (word.Has(1) && word.values[1] == "satin") cloth = {cloth.colour, satin};
       gown.behind.push_back(BackOfSkirt{
           cloth, {{Waist, 2}, {Hip, 8}, {.5, 28}, {1.2, 96}, {1.75, 205}, {2.45, 400}}, {30, 8, 10}});
     }},
    {"cape", ChooseCape},
    {"slit", [](Gown& gown, const Word&) { gown.dress.slit = .42; }},
    {"pointed",
     [](Gown& gown, const Word&) {
       gown.dress.hem = {10, 6, 26, 0, true};
     }},
    {"slanted", [](Gown& gown, const Word&) { gown.dress.hem.slant = 110; }},
    {"belt", [](Gown& gown,
                const Word& word) { gown.dress.belt = word.ColourAt(0, Dark(gown.dress.cloth.colour, .4)); }},
    {"yoke",
     [](Gown& gown, const Word& word) {
       gown.dress.yoke =
           Cloth{word.ColourAt(0, gown.dress.cloth.colour), mesh, Sparkle(white, "#fff3c9", .8)};
     }},
    {"laceyoke",
     [](Gown& gown, const Word& word) {
       gown.dress.yoke = Cloth{word.ColourAt(0, gown.dress.cloth.colour), mesh,
                               Lace(word.ColourAt(0, gown.dress.cloth.colour), .9)};
     }},
    {"tiers",
     [](Gown& gown, const Word& word) {
       Colour colour = gown.dress.cloth.colour;
       if (word.values.empty())
         gown.dress.tiers = {Light(colour, .25), colour, Dark(colour, .08), Dark(colour, .16)};
       for (size_t i = 0; i < word.values.size(); ++i) gown.dress.tiers.push_back(word.ColourAt(i, colour));
     }},
    // The skirt in another colour or print.
    {"skirt",
     [](Gown& gown, const Word& word) {
       Cloth cloth{word.ColourAt(0, white), gown.dress.cloth.fabric};
       if (word.Has(1)) {
         cloth.fabric = cotton;
         TakeClothWord(cloth, {word.values[1], {word.values.begin() + 2, word.values.end()}});
       }
       Line(cloth);
       gown.dress.skirt = cloth;
     }},
    {"offshoulder",
     [](Gown& gown, const Word& word) {
       gown.over.push_back(
           OffShoulder{gown.dress.cloth.In(word.ColourAt(0, gown.dress.cloth.colour)).Plain()});
     }},
    {"bardot",
     [](Gown& gown, const Word& word) {
       gown.over.push_back(
           OffShoulder{gown.dress.cloth.In(word.ColourAt(0, gown.dress.cloth.colour)).Plain(), 56, 9});
     }},
};

}  // namespace

Made MakeDress(const Recipe& recipe) {
  Gown gown;
  Dress& dress = gown.dress;
  Recipe rest;
  for (const Word& word : recipe) {
    auto silhouette = silhouettes.find(word.name);
    if (silhouette == silhouettes.end()) {
      if (!TakeClothWord(dress.cloth, word) && !TakeNeckOrSleeves(dress, word)) rest.push_back(word);
      continue;
    }
    const auto& [cut, hem, drape, hasSeam] = silhouette->second;
    dress.cut = cut;
    dress.hem = hem;
    dress.drape = drape;
    dress.hasWaistSeam = hasSeam;
  }
  Line(dress.cloth);
  for (const Word& word : rest)
    if (!TakeWord(words, gown, word) && !TakeDetailWord(dress.prints, dress.trims, dress.cloth, word))
      RefuseWord(word);
  if (gown.cape) HangCape(gown, *gown.cape);

  std::vector<Part> parts{dress};
  parts.insert(parts.end(), gown.over.begin(), gown.over.end());
  return {Slot::Dress, parts, gown.behind};
}

Made MakeHijabDress(const Recipe& recipe) {
  Recipe own;
  Hijab hijab{{"#f1dcc2", chiffon}};
  for (const Word& word : recipe) {
    if (word.name == "hijab") {
      hijab.cloth.colour = word.ColourAt(0, hijab.cloth.colour);
      if (word.Has(1))
        TakeClothWord(hijab.cloth, {word.values[1], {word.values.begin() + 2, word.values.end()}});
    } else {
      own.push_back(word);
    }
  }
  Made made = MakeDress(own);
  made.slot = Slot::Hijab;
  made.parts.push_back(hijab);
  return made;
}
