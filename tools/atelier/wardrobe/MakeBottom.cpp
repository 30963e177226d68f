#include "garments/Overskirt.h"
#include "garments/Skirt.h"
#include "garments/Trousers.h"
#include "trims/OnGarment.h"
#include "trims/OnLegs.h"
#include "wardrobe/Kinds.h"

using enum Ring;

namespace {

struct Shape {
  Cut cut;
  Hem hem;
  Drape drape;
};

const std::map<std::string_view, Shape> skirts = {
    {"mini",
     {{{Waist, 3}, {Belly, 4}, {Hip, 6}, {.32, 14}}, {}, {.folds = 3, .width = 11, .depth = .5, .seed = 2}}},
    {"pencil",
     {{{Waist, 3}, {Belly, 3}, {Hip, 4}, {.5, 6}, {.95, 4}},
      {},
      {.folds = 3, .width = 11, .depth = .5, .seed = 2}}},
    {"skater",
     {{{Waist, 3}, {Belly, 14}, {Hip, 30}, {.42, 72}}, {10, 8, 5}, {.folds = 9, .width = 9, .seed = 2}}},
    {"aline",
     {{{Waist, 3}, {Belly, 10}, {Hip, 20}, {.62, 66}}, {.sag = 10}, {.folds = 5, .width = 13, .seed = 2}}},
    {"midi",
     {{{Waist, 3}, {Belly, 10}, {Hip, 20}, {.5, 58}, {1.3, 104}},
      {10, 8, 5},
      {.folds = 12, .width = 12, .seed = 2}}},
    {"circle",
     {{{Waist, 3}, {Belly, 26}, {Hip, 56}, {.5, 138}, {.95, 188}},
      {10, 9, 8},
      {.folds = 15, .width = 12, .seed = 2}}},
    {"maxi",
     {{{Waist, 3}, {Belly, 12}, {Hip, 22}, {.5, 62}, {1.2, 110}, {2.1, 165}},
      {18, 7, 7},
      {.folds = 12, .width = 15, .seed = 2}}},
    {"ballskirt",
     {{{Waist, 3}, {Belly, 34}, {Hip, 72}, {.5, 152}, {1.2, 222}, {2.2, 290}},
      {30, 8, 10},
      {.folds = 15, .width = 18, .seed = 2}}},
    {"fishtail",
     {{{Waist, 3}, {Belly, 3}, {Hip, 5}, {.5, 8}, {.8, 9}, {1.0, 14}, {1.5, 84}},
      {16, 7, 8},
      {.folds = 12, .width = 13, .from = .4, .seed = 2}}},
    {"tutu",
     {{{Waist, 3}, {Belly, 60}, {Hip, 116}, {.34, 190}}, {12, 13, 9}, {.folds = 21, .width = 9, .seed = 2}}},
    {"bubble",
     {{{Waist, 3}, {Belly, 34}, {Hip, 58}, {.22, 76}, {.38, 54}},
      {8, 9, 3},
      {.folds = 12, .width = 13, .seed = 2}}},
};

struct Skirted {
  Skirt skirt;
  std::vector<Part> behind = {};
};

const Vocabulary<Skirted> skirtWords = {
    {"slanted", [](Skirted& s, const Word&) { s.skirt.hem.slant = 90; }},
    {"pointed",
     [](Skirted& s, const Word&) {
       s.skirt.hem = {10, 6, 24, 0, true};
     }},
    {"highlow",
     [](Skirted& s, const Word&) {
       s.behind.push_back(BackOfSkirt{
           s.skirt.cloth, {{Waist, 3}, {Belly, 14}, {Hip, 30}, {.5, 84}, {1.4, 150}}, {22, 7, 9}});
       s.skirt.cut = {{Waist, 3}, {Belly, 14}, {Hip, 30}, {.62, 100}};
       s.skirt.hem = {-70, 5, 6};
     }},
    {"drawstring",
     [](Skirted& s, const Word& word) { s.skirt.trims.push_back(Drawstring{word.ColourAt(0, white)}); }},
    {"beltbuckle",
     [](Skirted& s, const Word& word) { s.skirt.trims.push_back(BuckleBelt{word.ColourAt(0, "#5d3628")}); }},
};

struct Legs {
  std::vector<LegCut> cut;
  bool isStraight;
};

const std::map<std::string_view, Legs> trousers = {
    {"leggings", {{{.12, 1, 1}, {.5, 1, 1}, {1, 1, 1}, {1.9, 1.5, 1.5}}, false}},
    {"slim", {{{.12, 3, 2}, {.5, 3, 3}, {1, 4, 4}, {1.5, 5, 4}, {1.9, 6, 6}}, false}},
    {"cropped", {{{.12, 4, 3}, {.5, 6, 4}, {1, 10, 7}, {1.3, 6, 8}, {1.6, 13, 9}}, true}},
    {"straight", {{{.12, 5, 3}, {.5, 10, 8}, {1.1, 20, 14}, {1.98, 30, 22}}, true}},
    {"tapered", {{{.12, 9, 5}, {.5, 18, 12}, {1.1, 17, 12}, {1.84, 6, 5}}, true}},
    {"baggy", {{{.12, 13, 6}, {.5, 28, 15}, {1.1, 38, 22}, {1.98, 44, 25}}, true}},
    {"flared", {{{.12, 3, 2}, {.5, 3, 3}, {1, 5, 4}, {1.5, 22, 16}, {2.12, 48, 34}}, true}},
    {"wide", {{{.12, 8, 4}, {.5, 21, 12}, {1.1, 40, 21}, {2.05, 66, 34}}, true}},
    {"palazzo", {{{.12, 8, 4}, {.5, 23, 13}, {1.1, 46, 23}, {2.1, 104, 38}}, true}},
    {"culottes", {{{.12, 10, 4}, {.5, 30, 14}, {1.3, 62, 22}}, true}},
    {"joggers", {{{.12, 8, 5}, {.5, 15, 10}, {1.1, 20, 14}, {1.7, 18, 13}, {1.88, 7, 7}}, true}},
    {"harem", {{{.12, 16, 6}, {.5, 36, 16}, {1.1, 46, 22}, {1.68, 34, 18}, {1.86, 6, 6}}, true}},
    {"cargo", {{{.12, 8, 4}, {.5, 18, 10}, {1.1, 26, 16}, {1.95, 26, 18}}, true}},
    {"hotpants", {{{.12, 4, 3}, {.22, 7, 4}}, false}},
    {"shorts", {{{.12, 5, 3}, {.34, 12, 5}}, false}},
    {"bermuda", {{{.12, 6, 4}, {.45, 13, 8}, {.8, 17, 11}}, true}},
    {"bikers", {{{.12, 1, 1}, {.4, 1, 1}, {.72, 2, 2}}, false}},
};

const Vocabulary<Trousers> trouserWords = {
    {"crease", [](Trousers& t, const Word&) { t.hasCrease = true; }},
    {"belt", [](Trousers& t, const Word& word) { t.belt = word.ColourAt(0, "#5d3628"); }},
    {"lowrise", [](Trousers& t, const Word&) { t.waist = Belly; }},
    {"drawstring",
     [](Trousers& t, const Word& word) { t.trims.push_back(Drawstring{word.ColourAt(0, white)}); }},
    {"legpockets", [](Trousers& t, const Word&) { t.trims.push_back(LegPockets{t.cloth}); }},
    {"turnups",
     [](Trousers& t, const Word& word) {
       t.trims.push_back(TurnUps{t.cloth.In(word.ColourAt(0, Light(t.cloth.colour, .3))).Plain(),
                                 t.cut.back().at, t.cut.back().outer, t.cut.back().inner});
     }},
    {"ripped", [](Trousers& t, const Word&) { t.trims.push_back(Rips{}); }},
    {"kneepatches",
     [](Trousers& t, const Word& word) {
       t.trims.push_back(KneePatches{{word.ColourAt(0, Dark(t.cloth.colour, .2)), t.cloth.fabric}});
     }},
    {"sash",
     [](Trousers& t, const Word& word) {
       t.trims.push_back(WaistSash{{word.ColourAt(0, t.cloth.colour), t.cloth.fabric}});
     }},
};

}  // namespace

Made MakeSkirt(const Recipe& recipe) {
  Skirted made;
  Skirt& skirt = made.skirt;
  Recipe rest;
  for (const Word& word : recipe) {
    if (auto shape = skirts.find(word.name); shape != skirts.end()) {
      skirt.cut = shape->second.cut;
      skirt.hem = shape->second.hem;
      skirt.drape = shape->second.drape;
    } else if (!TakeClothWord(skirt.cloth, word)) {
      rest.push_back(word);
    }
  }
  Line(skirt.cloth);
  for (const Word& word : rest)
    if (!TakeWord(skirtWords, made, word) && !TakeDetailWord(skirt.prints, skirt.trims, skirt.cloth, word))
      RefuseWord(word);
  return {Slot::Bottom, {skirt}, made.behind};
}

Made MakeTrousers(const Recipe& recipe) {
  Trousers made;
  Slot slot = Slot::Bottom;
  Recipe rest;
  for (const Word& word : recipe) {
    if (auto shape = trousers.find(word.name); shape != trousers.end()) {
      made.cut = shape->second.cut;
      made.isStraight = shape->second.isStraight;
      // Boots and leg warmers go over them.
      if (word.name == "leggings") slot = Slot::Leggings;
    } else if (!TakeClothWord(made.cloth, word)) {
      rest.push_back(word);
    }
  }
  Line(made.cloth);
  for (const Word& word : rest)
    if (!TakeWord(trouserWords, made, word) && !TakeDetailWord(made.prints, made.trims, made.cloth, word))
      RefuseWord(word);
  return {slot, {made}};
}
