#include "garments/Overskirt.h"
#include "garments/Skirt.h"
#include "garments/Swimsuit.h"
#include "wardrobe/Kinds.h"
#include "wardrobe/Sewing.h"

using enum Ring;

namespace {

struct Swim {
  Swimsuit suit;
  std::vector<Part> over = {};
  std::vector<Part> behind = {};
};

Cloth WordCloth(const Cloth& own, const Word& word) {
  Cloth cloth{word.ColourAt(0, own.colour), chiffon};
  cloth.fabric.opacity = .94;
  if (word.Has(1))
    TakeClothWord(cloth, {word.values[1], {word.values.begin() + 2, word.values.end()}});
  else if (!word.Has(0))
    cloth.pattern = own.pattern;
  return cloth;
}

const Vocabulary<Swim> words = {
    {"onepiece", [](Swim& swim, const Word&) { swim.suit.isTwoPiece = false; }},
    {"bikini", [](Swim& swim, const Word&) { swim.suit.isTwoPiece = true; }},
    {"retro",
     [](Swim& swim, const Word&) {
       swim.suit.isTwoPiece = true;
       swim.suit.waist = 8.05;
       swim.suit.straps = 14;
     }},
    {"surf",
     [](Swim& swim, const Word&) {
       swim.suit.neck = Neck::Crew;
       swim.suit.sleeves = Sleeve{1.92, {3, 4, 4, 4}};
     }},
    {"lower",
     [](Swim& swim, const Word& word) {
       Cloth cloth{word.ColourAt(0, white), swim.suit.cloth.fabric};
       if (word.Has(1)) TakeClothWord(cloth, {word.values[1], {word.values.begin() + 2, word.values.end()}});
       swim.suit.lower = cloth;
     }},
    {"pareo",
     [](Swim& swim, const Word& word) { swim.over.push_back(Pareo{WordCloth(swim.suit.cloth, word)}); }},
    {"longpareo",
     [](Swim& swim, const Word& word) {
       swim.over.push_back(Pareo{WordCloth(swim.suit.cloth, word), 1.7});
     }},
    {"cape",
     [](Swim& swim, const Word& word) {
       Cloth veil = WordCloth(swim.suit.cloth, word);
       veil.fabric.opacity = .72;
       swim.behind.push_back(BackOfCape{veil, 2.1, 190});
     }},
    {"skirted",
     [](Swim& swim, const Word& word) {
       swim.over.push_back(Skirt{.cloth = swim.suit.cloth.In(word.ColourAt(0, swim.suit.cloth.colour)),
                                 .cut = {{Belly, 4}, {Hip, 22}, {.2, 52}},
                                 .hem = {10, 7, 6},
                                 .drape = {.folds = 9, .width = 9},
                                 .waistband = 0});
     }},
};

}  // namespace

Made MakeSwimwear(const Recipe& recipe) {
  Swim swim;
  Swimsuit& suit = swim.suit;
  suit.cloth.fabric = jersey;
  Recipe rest;
  for (const Word& word : recipe)
    if (!TakeClothWord(suit.cloth, word) && !TakeNeckOrSleeves(suit, word)) rest.push_back(word);
  for (const Word& word : rest)
    if (!TakeWord(words, swim, word) && !TakeDetailWord(suit.prints, suit.trims, suit.cloth, word))
      RefuseWord(word);
  std::vector<Part> parts{suit};
  parts.insert(parts.end(), swim.over.begin(), swim.over.end());
  return {Slot::Dress, parts, swim.behind};
}
