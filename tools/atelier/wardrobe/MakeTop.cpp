#include "garments/Skirt.h"
#include "garments/Top.h"
#include "trims/Emblems.h"
#include "wardrobe/Kinds.h"
#include "wardrobe/Sewing.h"

using enum Ring;

namespace {

struct Shirt {
  Top top;
  Slot slot = Slot::TuckedTop;
  std::vector<Part> over = {};
};

auto WithHem(Ring end, double ease, double atWaist, Slot slot) {
  return [=](Shirt& shirt, const Word&) {
    shirt.top.end = end;
    shirt.top.ease = ease;
    shirt.top.waistEase = atWaist;
    shirt.slot = slot;
  };
}

auto WithEmblem(Emblem::Kind kind) {
  return [=](Shirt& shirt, const Word& word) {
    shirt.top.prints.push_back(Emblem{kind, word.ColourAt(0, "#d0273c"), word.ColourAt(1, white)});
  };
}

const Vocabulary<Shirt> words = {
    {"fitted", WithHem(Belly, 3, 3, Slot::TuckedTop)},
    {"crop", WithHem(Waist, 4, 4, Slot::Top)},
    {"bralet", WithHem(Under, 3, 3, Slot::Top)},
    {"easy", WithHem(Belly, 9, 10, Slot::Top)},
    {"tunic", WithHem(Hip, 14, 12, Slot::Top)},
    {"boxy", WithHem(Belly, 16, 22, Slot::Top)},
    {"oversized", WithHem(Hip, 24, 28, Slot::Top)},
    {"hemrib", [](Shirt& shirt, const Word&) { shirt.top.hemBand = 15; }},
    {"peplum",
     [](Shirt& shirt, const Word& word) {
       shirt.slot = Slot::Top;
       shirt.top.end = Waist;
       shirt.over.push_back(Skirt{.cloth = shirt.top.cloth.In(word.ColourAt(0, shirt.top.cloth.colour)),
                                  .cut = {{Waist, 4}, {Belly, 26}, {Hip, 44}},
                                  .hem = {12, 6, 7},
                                  .drape = {.folds = 9, .width = 10},
                                  .waistband = 0});
     }},
    {"offshoulder",
     [](Shirt& shirt, const Word& word) {
       shirt.over.push_back(
           OffShoulder{shirt.top.cloth.In(word.ColourAt(0, shirt.top.cloth.colour)).Plain()});
     }},
    {"bardot",
     [](Shirt& shirt, const Word& word) {
       shirt.over.push_back(
           OffShoulder{shirt.top.cloth.In(word.ColourAt(0, shirt.top.cloth.colour)).Plain(), 62, 9});
     }},
    {"armstripe",
     [](Shirt& shirt, const Word& word) {
       if (shirt.top.sleeves) shirt.top.sleeves->stripe = word.ColourAt(0, white);
     }},
    {"heartprint", WithEmblem(Emblem::Kind::Heart)},
    {"starprint", WithEmblem(Emblem::Kind::Star)},
    {"sunprint", WithEmblem(Emblem::Kind::Sun)},
    {"catprint", WithEmblem(Emblem::Kind::Cat)},
    {"boltprint", WithEmblem(Emblem::Kind::Bolt)},
    {"numberprint", WithEmblem(Emblem::Kind::Number)},
    {"flowerprint", WithEmblem(Emblem::Kind::Flower)},
    {"rainbowprint", WithEmblem(Emblem::Kind::Rainbow)},
    {"mountainprint", WithEmblem(Emblem::Kind::Mountain)},
    {"lipsprint", WithEmblem(Emblem::Kind::Lips)},
    {"crownprint", WithEmblem(Emblem::Kind::Crown)},
    {"snowprint", WithEmblem(Emblem::Kind::Snowflake)},
    {"chestband", WithEmblem(Emblem::Kind::Band)},
    {"kangaroo",
     [](Shirt& shirt, const Word&) { shirt.top.prints.push_back(KangarooPocket{shirt.top.cloth}); }},
    {"hood", [](Shirt& shirt, const Word&) { shirt.top.trims.push_back(RestingHood{shirt.top.cloth}); }},
};

}  // namespace

Made MakeTop(const Recipe& recipe) {
  Shirt shirt;
  Top& top = shirt.top;
  Recipe rest;
  for (const Word& word : recipe)
    if (!TakeClothWord(top.cloth, word) && !TakeNeckOrSleeves(top, word)) rest.push_back(word);
  Line(top.cloth);
  for (const Word& word : rest)
    if (!TakeWord(words, shirt, word) && !TakeDetailWord(top.prints, top.trims, top.cloth, word))
      RefuseWord(word);
  std::vector<Part> parts{top};
  parts.insert(parts.end(), shirt.over.begin(), shirt.over.end());
  return {shirt.slot, parts};
}
