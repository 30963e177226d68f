#include "garments/GownCape.h"
#include "garments/Jacket.h"
#include "garments/Overskirt.h"
#include "wardrobe/Kinds.h"

namespace {

template <auto member, typename Value>
auto Set(Value value) {
  return [value](Jacket& jacket, const Word&) { jacket.*member = value; };
}

template <auto member>
auto SetColour(Colour usual) {
  return [usual](Jacket& jacket, const Word& word) { jacket.*member = word.ColourAt(0, usual); };
}

auto WornOver(Under under, Colour usual) {
  return [=](Jacket& jacket, const Word& word) {
    jacket.under = under;
    jacket.shirt = word.ColourAt(0, usual);
  };
}

// The well-known jackets. More words change them.
const Vocabulary<Jacket> words = {
    {"blazer", [](Jacket&, const Word&) {}},
    {"doublebreasted",
     [](Jacket& j, const Word&) {
       j.front = Front::DoubleBreasted;
       j.collar = Collar::Peaked;
     }},
    {"tuxedo",
     [](Jacket& j, const Word& word) {
       j.collar = Collar::Shawl;
       j.lapels = word.ColourAt(0, "#17141c");
       j.pockets = Pockets::Slanted;
     }},
    {"cropjacket",
     [](Jacket& j, const Word&) {
       j.end = Ring::Belly;
       j.front = Front::Straight;
       j.collar = Collar::None;
       j.closing = 4.6;
       j.pockets = Pockets::Patches;
       j.under = Under::Nothing;
     }},
    {"biker",
     [](Jacket& j, const Word&) {
       j.end = Ring::Belly;
       j.front = Front::Zipped;
       j.pockets = Pockets::Zips;
       j.buttons = "#d5d8e0";
       j.hasEpaulettes = true;
       j.closing = 6.2;
       j.under = Under::Tee;
     }},
    {"bomber",
     [](Jacket& j, const Word&) {
       j.end = Ring::Belly;
       j.ease = 15;
       j.front = Front::Zipped;
       j.collar = Collar::Stand;
       j.closing = 5.2;
       j.pockets = Pockets::Slanted;
       j.under = Under::Tee;
       j.sleeves = {1.92, {9, 16, 17, 16, 8}, 14};
     }},
    {"jeanjacket",
     [](Jacket& j, const Word&) {
       j.cloth.fabric = denim;
       j.end = Ring::Belly;
       j.front = Front::Straight;
       j.collar = Collar::Shirt;
       j.closing = 5.6;
       j.pockets = Pockets::Patches;
       j.under = Under::Tee;
       j.sleeves.cuff = 13;
     }},
    {"cardigan",
     [](Jacket& j, const Word&) {
       j.cloth.fabric = knit;
       j.front = Front::Straight;
       j.collar = Collar::None;
       j.closing = 6.3;
       j.pockets = Pockets::Patches;
       j.under = Under::Tee;
       j.sleeves = {1.92, {8, 12, 13, 13, 8}, 13};
     }},
    {"puffer",
     [](Jacket& j, const Word&) {
       j.ease = 22;
       j.front = Front::Zipped;
       j.collar = Collar::Stand;
       j.closing = 3.9;
       j.quilting = 7;
       j.pockets = Pockets::None;
       j.under = Under::RollNeck;
       j.sleeves = {1.92, {12, 22, 23, 21, 12}, 12};
     }},
    {"trackjacket",
     [](Jacket& j, const Word& word) {
       j.cloth.fabric = jersey;
       j.end = Ring::Belly;
       j.front = Front::Zipped;
       j.collar = Collar::Stand;
       j.closing = 4.6;
       j.pockets = Pockets::Slanted;
       j.under = Under::Tee;
       j.sleeves = {1.92, {7, 11, 12, 11, 7}, 11};
       j.sleeves.stripe = word.ColourAt(0, white);
     }},
    {"waistcoat",
     [](Jacket& j, const Word&) {
       j.end = Ring::Belly;
       j.front = Front::Straight;
       j.closing = 6.0;
       j.pockets = Pockets::Slanted;
     }},
    {"trench",
     [](Jacket& j, const Word& word) {
       j.skirt = {{.4, 30}, {.9, 56}};
       j.front = Front::DoubleBreasted;
       j.closing = 6.0;
       j.hasEpaulettes = true;
       j.pockets = Pockets::Slanted;
       j.belt = word.ColourAt(0, j.cloth.colour);
     }},
    {"coat",
     [](Jacket& j, const Word&) {
       j.skirt = {{.4, 26}, {1.05, 44}};
       j.front = Front::Straight;
       j.closing = 6.1;
       j.under = Under::RollNeck;
     }},
    {"swingcoat",
     [](Jacket& j, const Word&) {
       j.skirt = {{.4, 66}, {.85, 110}};
       j.front = Front::Straight;
       j.collar = Collar::Shirt;
       j.closing = 4.6;
       j.pockets = Pockets::Slanted;
       j.under = Under::RollNeck;
     }},
    {"duffle",
     [](Jacket& j, const Word&) {
       j.skirt = {{.45, 30}};
       j.ease = 14;
       j.front = Front::Straight;
       j.collar = Collar::Hood;
       j.closing = 4.8;
       j.pockets = Pockets::Patches;
       j.under = Under::RollNeck;
       j.buttons = "#7a4a2a";
     }},
    {"parka",
     [](Jacket& j, const Word& word) {
       j.skirt = {{.4, 34}};
       j.ease = 16;
       j.front = Front::Zipped;
       j.collar = Collar::Hood;
       j.fur = word.ColourAt(0, "#efe2d0");
       j.closing = 4.6;
       j.pockets = Pockets::Patches;
       j.under = Under::RollNeck;
     }},
    {"open", Set<&Jacket::front>(Front::Open)},
    {"straight", Set<&Jacket::front>(Front::Straight)},
    {"peaked", Set<&Jacket::collar>(Collar::Peaked)},
    {"shawl", Set<&Jacket::collar>(Collar::Shawl)},
    {"stand", Set<&Jacket::collar>(Collar::Stand)},
    {"shirtcollar", Set<&Jacket::collar>(Collar::Shirt)},
    {"long",
     [](Jacket& j, const Word&) {
       j.skirt = {{.4, 26}, {1.05, 44}, {1.55, 66}};
     }},
    {"cropped", Set<&Jacket::end>(Ring::Belly)},
    {"pockets", Set<&Jacket::pockets>(Pockets::Patches)},
    {"shirt", WornOver(Under::Shirt, "#fffaf4")},
    {"tee", WornOver(Under::Tee, "#fffaf4")},
    {"rollneck", WornOver(Under::RollNeck, "#fbf3e4")},
    {"blouse", WornOver(Under::Blouse, "#fbf3e4")},
    {"hoodie", WornOver(Under::Hoodie, "#b9bcc8")},
    {"lapels", SetColour<&Jacket::lapels>(black)},
    {"piping", SetColour<&Jacket::piping>(white)},
    {"belt", SetColour<&Jacket::belt>("#5d3628")},
    {"brass", SetColour<&Jacket::buttons>("#e0b65a")},
    {"fur",
     [](Jacket& j, const Word& word) {
       j.fur = word.ColourAt(0, "#f3e9df");
       if (j.collar != Collar::Hood) j.collar = Collar::Fur;
     }},
    {"epaulettes", Set<&Jacket::hasEpaulettes>(true)},
};

// The cape falls to the floor, but leaves the wheels of who sits free.
void HangCape(const GownCape& cape, std::vector<Part>& over, std::vector<Part>& behind) {
  over.push_back([cape](const Body& body) { return cape.DrawOnShoulders(body); });
  behind.push_back([cape](const Body& body) {
    const bool isSeated = body.Table().isSeated;
    return BackOfCape{cape.cloth, isSeated ? 1.2 : 2.1, isSeated ? 110.0 : 190.0}(body);
  });
}

}  // namespace

Made MakeJacket(const Recipe& recipe) {
  Jacket jacket;
  Recipe rest;
  for (const Word& word : recipe)
    if (!TakeClothWord(jacket.cloth, word)) rest.push_back(word);
  std::vector<Part> over, behind;
  for (const Word& word : rest) {
    if (word.name == "cape")
      HangCape({{word.ColourAt(0, jacket.cloth.colour), satin}, {}, word.ColourAt(1, gold)}, over, behind);
    else if (!TakeWord(words, jacket, word) &&
             !TakeDetailWord(jacket.prints, jacket.trims, jacket.cloth, word))
      RefuseWord(word);
  }
  over.insert(over.begin(), jacket);
  Made made{Slot::Top, over, behind};
  if (!jacket.skirt.empty()) made.hides = [jacket](const Body& body) { return jacket.Hides(body); };
  return made;
}
