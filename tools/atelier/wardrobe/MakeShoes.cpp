#include "accessories/Shoes.h"
#include "wardrobe/Kinds.h"

namespace {

using enum Shoe::Upper;
using enum Shoe::Heel;

struct Model {
  Shoe::Upper upper;
  Shoe::Heel heel;
  Shoe::Toe toe;
  double top = 1.74;
};

const std::map<std::string_view, Model> models = {
    {"pumps", {Pump, Stiletto, Shoe::Toe::Pointed}},
    {"maryjanes", {MaryJane, Block, Shoe::Toe::Round}},
    {"slingbacks", {Slingback, Kitten, Shoe::Toe::Pointed}},
    {"mules", {Mule, Stiletto, Shoe::Toe::Pointed}},
    {"ballerinas", {Ballerina, Flat, Shoe::Toe::Round}},
    {"loafers", {Loafer, Low, Shoe::Toe::Round}},
    {"brogues", {Oxford, Low, Shoe::Toe::Round}},
    {"sandals", {Sandal, Stiletto, Shoe::Toe::Open}},
    {"gladiators", {Gladiator, Flat, Shoe::Toe::Open, 1.62}},
    {"slides", {Slide, Flat, Shoe::Toe::Open}},
    {"sneakers", {Sneaker, Flat, Shoe::Toe::Round}},
    {"hightops", {HighTop, Flat, Shoe::Toe::Round}},
    {"ankleboots", {Boot, Block, Shoe::Toe::Pointed, 1.78}},
    {"boots", {Boot, Low, Shoe::Toe::Round, 1.6}},
    {"kneeboots", {Boot, Block, Shoe::Toe::Pointed, 1.1}},
    {"wellingtons", {Wellington, Flat, Shoe::Toe::Round, 1.34}},
};

template <auto member, typename Value>
auto Set(Value value) {
  return [value](Shoe& shoe, const Word&) { shoe.*member = value; };
}

auto Trimmed(Shoe::Trim trim, Colour usual) {
  return [=](Shoe& shoe, const Word& word) {
    shoe.trim = trim;
    shoe.details = word.ColourAt(0, usual);
  };
}

const Vocabulary<Shoe> words = {
    {"flat", Set<&Shoe::heel>(Flat)},
    {"low", Set<&Shoe::heel>(Low)},
    {"kitten", Set<&Shoe::heel>(Kitten)},
    {"block", Set<&Shoe::heel>(Block)},
    {"stiletto", Set<&Shoe::heel>(Stiletto)},
    {"wedge",
     [](Shoe& shoe, const Word& word) {
       shoe.heel = Wedge;
       shoe.sole = word.ColourAt(0, "#d9b27c");
     }},
    {"platform", [](Shoe& shoe, const Word&) { shoe.platform = 16; }},
    {"round", Set<&Shoe::toe>(Shoe::Toe::Round)},
    {"pointed", Set<&Shoe::toe>(Shoe::Toe::Pointed)},
    {"anklestrap", Set<&Shoe::hasAnkleStrap>(true)},
    {"zip", Set<&Shoe::hasZip>(true)},
    {"high", Set<&Shoe::top>(1.42)},
    {"laces",
     [](Shoe& shoe, const Word& word) {
       shoe.hasLaces = true;
       shoe.details = word.ColourAt(0, "#f1e6cf");
     }},
    {"with", [](Shoe& shoe, const Word& word) { shoe.details = word.ColourAt(0, white); }},
    {"sole", [](Shoe& shoe, const Word& word) { shoe.sole = word.ColourAt(0, white); }},
    {"fur", [](Shoe& shoe, const Word& word) { shoe.fur = word.ColourAt(0, "#f3e9df"); }},
    {"bow", Trimmed(Shoe::Trim::Bow, "#fbf3e4")},
    {"gem", Trimmed(Shoe::Trim::Gem, "#bfe3f5")},
    {"buckle", Trimmed(Shoe::Trim::Buckle, "#d9ad55")},
    {"flower", Trimmed(Shoe::Trim::Flower, "#f48fb1")},
    {"pearls", Trimmed(Shoe::Trim::Pearls, white)},
    {"pompon", Trimmed(Shoe::Trim::Pompon, white)},
    {"wings", Trimmed(Shoe::Trim::Wings, "#f3e4b0")},
    {"heart", Trimmed(Shoe::Trim::Heart, "#d0273c")},
};

}  // namespace

Made MakeShoes(const Recipe& recipe) {
  Shoe shoe{.cloth = {"#2a2530", leather}};
  Recipe rest;
  for (const Word& word : recipe) {
    if (auto model = models.find(word.name); model != models.end()) {
      shoe.upper = model->second.upper;
      shoe.heel = model->second.heel;
      shoe.toe = model->second.toe;
      shoe.top = model->second.top;
    } else if (!TakeClothWord(shoe.cloth, word)) {
      rest.push_back(word);
    }
  }
  for (const Word& word : rest)
    if (!TakeWord(words, shoe, word)) RefuseWord(word);
  return {Slot::Shoes, {shoe}};
}
