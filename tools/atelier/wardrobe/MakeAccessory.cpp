#include "accessories/Bags.h"
#include "accessories/Eyewear.h"
#include "accessories/Headwear.h"
#include "accessories/Jewellery.h"
#include "accessories/Props.h"
#include "accessories/Wheelchair.h"
#include "accessories/Wings.h"
#include "accessories/Worn.h"
#include "garments/Overskirt.h"
#include "wardrobe/Kinds.h"

namespace {

// The first word says what it is; its values are colours of details and a charm. The other words are its
// cloth.
using Make = std::function<Made(const Cloth&, const Word&)>;
using Makers = std::map<std::string_view, Make>;

Made MakeFrom(const Makers& makers, const Recipe& recipe, const Cloth& usual) {
  auto maker = makers.find(recipe.at(0).name);
  if (maker == makers.end()) RefuseWord(recipe[0]);
  Cloth cloth = usual;
  for (size_t i = 1; i < recipe.size(); ++i)
    if (!TakeClothWord(cloth, recipe[i])) RefuseWord(recipe[i]);
  return maker->second(cloth, recipe[0]);
}

Made On(const char* placement, Slot slot, Part part, std::vector<Part> behind = {}) {
  return {slot, {std::move(part)}, std::move(behind), placement};
}

// In the tray the pieces of a set lie close together.
Part InTrayMoved(Part part, Point by) {
  return [part = std::move(part), by](const Body& body) {
    return body.IsInTray() ? part(body).Moved(by) : part(body);
  };
}

// ---- on the head

// Buns and curls don't stick out above a hat, nor beside its crown.
template <typename Hat>
Made OnHair(const char* placement, Slot slot, const Hat& hat) {
  Made made = On(placement, slot, hat);
  made.hides = [hat](const Body& body) { return hat.Hides(body); };
  return made;
}

Make Hat(BrimHat::Shape shape, Colour band = "#3a2530") {
  return [=](const Cloth& cloth, const Word& word) {
    return OnHair(
        "head", Slot::Hat,
        BrimHat{shape, cloth, word.ColourAt(0, band), word.FindCharm(), word.ColourAt(1, "#e98aa0")});
  };
}
Make Festive(FestiveHat::Kind kind, Colour other = white) {
  return [=](const Cloth& cloth, const Word& word) {
    const FestiveHat hat{kind, cloth.colour, word.ColourAt(0, other)};
    // A party hat only stands on the hair.
    return kind == FestiveHat::Kind::Party ? On("head", Slot::Hat, hat) : OnHair("head", Slot::Hat, hat);
  };
}
Make Band(HeadBand::Ears ears) {
  return [=](const Cloth& cloth, const Word& word) {
    return On("head", Slot::Hat, HeadBand{cloth, ears, word.ColourAt(0, "#f7cdd0")});
  };
}
Make Eyewear(Glasses::Shape shape) {
  return [=](const Cloth& cloth, const Word& word) {
    return On("eyes", Slot::Glasses,
              Glasses{shape, cloth.colour,
                      word.Has(0) ? std::optional(word.ColourAt(0, "#4a2b3a")) : std::nullopt});
  };
}

// ---- below it

Make Scarf(NeckScarf::Way way) {
  return [=](const Cloth& cloth, const Word& word) {
    return On("neck", Slot::Scarf, NeckScarf{way, cloth, word.ColourAt(0, Light(cloth.colour, .4))});
  };
}
Make Wrap(Shawl::Way way) {
  return [=](const Cloth& cloth, const Word& word) {
    Shawl shawl{way, cloth, word.Has(0) ? std::optional(word.ColourAt(0, white)) : std::nullopt};
    Made made = On("body", Slot::Scarf, shawl);
    if (way != Shawl::Way::Stole) made.hides = [shawl](const Body& body) { return shawl.Hides(body); };
    return made;
  };
}
Make Cape(double end, double swing) {
  return [=](const Cloth& cloth, const Word& word) {
    CapeFront front{cloth, word.ColourAt(0, gold)};
    Made made = On("body", Slot::Scarf, front, {BackOfCape{cloth, end, swing}});
    made.hides = [front](const Body& body) { return front.Hides(body); };
    return made;
  };
}
Make LegWorn(double from, double to, double ease, bool coversFeet, bool hasLace = false) {
  return [=](const Cloth& cloth, const Word& word) {
    return On(
        "legs", coversFeet ? Slot::Stockings : Slot::LegWarmers,
        LegWear{cloth, from, to, ease, word.Has(0) ? std::optional(word.ColourAt(0, white)) : std::nullopt,
                hasLace, coversFeet});
  };
}
Make Belt(WaistBelt::Kind kind) {
  return [=](const Cloth& cloth, const Word& word) {
    return On("waist", Slot::Belt, WaistBelt{kind, cloth.colour, word.ColourAt(0, gold)});
  };
}
Make Winged(FairyWings::Kind kind) {
  return [=](const Cloth& cloth, const Word& word) {
    return On("wings", Slot::Behind,
              FairyWings{kind, cloth.colour, word.ColourAt(0, Light(cloth.colour, .5))});
  };
}
// Under the sleeves: on wide ones it would float. Only flowers at the wrist lie over them, or a hem would cut
// these.
constexpr Slot onArms = Slot::Gloves;

Make Gloved(double from) {
  return [=](const Cloth& cloth, const Word& word) {
    return On("hand", onArms,
              Gloves{cloth, from, word.Has(0) ? std::optional(word.ColourAt(0, white)) : std::nullopt});
  };
}

const Makers& Accessories() {
  using Ears = HeadBand::Ears;
  using Eyes = Glasses::Shape;
  static const Makers makers = {
      {"sunhat", Hat(BrimHat::Shape::Sun)},
      {"fedora", Hat(BrimHat::Shape::Fedora)},
      {"cowboyhat", Hat(BrimHat::Shape::Cowboy, "#5d3628")},
      {"tophat", Hat(BrimHat::Shape::Top, "#a50f35")},
      {"buckethat", Hat(BrimHat::Shape::Bucket)},
      {"boater", Hat(BrimHat::Shape::Boater, "#2c3760")},
      {"cloche", Hat(BrimHat::Shape::Cloche)},
      {"witchhat", Hat(BrimHat::Shape::Witch, "#8250b8")},
      {"beret",
       [](const Cloth& c, const Word& w) {
         return OnHair("head", Slot::Hat, Beret{c, w.FindCharm(), w.ColourAt(0, gold)});
       }},
      {"beanie",
       [](const Cloth& c, const Word& w) {
         return OnHair("head", Slot::Hat,
                       Beanie{{c.colour, knit, c.pattern}, w.ColourAt(0, Light(c.colour, .6)), w.Has(0)});
       }},
      {"cap",
       [](const Cloth& c, const Word& w) {
         return OnHair("head", Slot::Hat, PeakedCap{c, w.ColourAt(0, Dark(c.colour, .3)), w.FindCharm()});
       }},
      {"visor",
       [](const Cloth& c, const Word& w) {
         return On("head", Slot::Hat,
                   PeakedCap{.cloth = c, .peak = w.ColourAt(0, c.colour), .isVisor = true});
       }},
      {"sailorcap",
       [](const Cloth& c, const Word& w) {
         return OnHair(
             "head", Slot::Hat,
             PeakedCap{
                 .cloth = c, .peak = w.ColourAt(0, "#2c3760"), .charm = Charm::Anchor, .isNautical = true});
       }},
      {"santahat", Festive(FestiveHat::Kind::Santa)},
      {"partyhat", Festive(FestiveHat::Kind::Party)},
      {"mortarboard", Festive(FestiveHat::Kind::Graduation, gold)},
      {"elfhat", Festive(FestiveHat::Kind::Elf)},
      {"chefhat", Festive(FestiveHat::Kind::Chef)},
      {"jesterhat", Festive(FestiveHat::Kind::Jester, "#8250b8")},
      {"hairband", Band(Ears::None)},
      {"catears", Band(Ears::Cat)},
      {"bunnyears", Band(Ears::Bunny)},
      {"bowband", Band(Ears::Bow)},
      {"knotband", Band(Ears::Knot)},
      {"antlers", Band(Ears::Antlers)},
      {"halo", Band(Ears::Halo)},
      {"antennae", Band(Ears::Antennae)},
      {"flowerband", Band(Ears::Flower)},
      {"featherband", Band(Ears::Feathers)},
      {"headphones", [](const Cloth& c, const Word&) { return On("head", Slot::Hat, Headphones{c.colour}); }},
      {"earmuffs",
       [](const Cloth& c, const Word&) {
         return On("head", Slot::Hat, Headphones{c.colour, true});
       }},
      {"fascinator",
       [](const Cloth& c, const Word& w) {
         return On("head", Slot::Hat, Fascinator{c.colour, w.ColourAt(0, white)});
       }},
      {"helmet",
       [](const Cloth& c, const Word& w) {
         return OnHair("head", Slot::Hat, Helmet{c.colour, w.ColourAt(0, white)});
       }},
      {"veil",
       [](const Cloth& c, const Word& w) {
         return On("head", Slot::Hat, Tiara{Tiara::Kind::Pearls, w.ColourAt(0, "#e8cfa6")},
                   {VeilBehind{c.colour, 1.8}});
       }},
      {"shortveil",
       [](const Cloth& c, const Word& w) {
         return On("head", Slot::Hat, FlowerCrown{w.ColourAt(0, white), w.ColourAt(1, "#f7cdd0")},
                   {VeilBehind{c.colour, .6}});
       }},
      {"hijab",
       [](const Cloth& c, const Word& w) {
         return On("head_neck", Slot::Hijab, Hijab{c, true, w.ColourAt(0, "#f3e3b0")});
       }},
      {"turban",
       [](const Cloth& c, const Word& w) {
         return OnHair("turban", Slot::Turban, Turban{c, w.ColourAt(0, "#e9f2f5"), w.FindCharm()});
       }},

      {"roundglasses", Eyewear(Eyes::Round)},
      {"cateyes", Eyewear(Eyes::Cat)},
      {"squareglasses", Eyewear(Eyes::Square)},
      {"aviators", Eyewear(Eyes::Aviator)},
      {"heartglasses", Eyewear(Eyes::Heart)},
      {"starglasses", Eyewear(Eyes::Star)},
      {"ovalglasses", Eyewear(Eyes::Oval)},
      {"skigoggles", Eyewear(Eyes::Ski)},
      {"eyemask",
       [](const Cloth& c, const Word& w) {
         return On("face", Slot::Glasses, EyeMask{c.colour, w.ColourAt(0, gold)});
       }},
      {"feathermask",
       [](const Cloth& c, const Word& w) {
         return On("face", Slot::Glasses, EyeMask{c.colour, w.ColourAt(0, gold), true});
       }},
      {"facegems",
       [](const Cloth& c, const Word& w) {
         return On("face", Slot::Face, FaceGems{w.FindCharm().value_or(Charm::Gem), c.colour});
       }},

      {"scarf", Scarf(NeckScarf::Way::Wound)},
      {"longscarf", Scarf(NeckScarf::Way::Hanging)},
      {"bandana", Scarf(NeckScarf::Way::Bandana)},
      {"neckscarf", Scarf(NeckScarf::Way::Knot)},
      {"boa", Scarf(NeckScarf::Way::Boa)},
      {"stole", Wrap(Shawl::Way::Stole)},
      {"shawl", Wrap(Shawl::Way::Shawl)},
      {"poncho", Wrap(Shawl::Way::Poncho)},
      {"capelet", Wrap(Shawl::Way::Capelet)},
      {"cape", Cape(2.15, 125)},
      {"shortcape", Cape(.7, 80)},
      {"ribbonsash",
       [](const Cloth& c, const Word& w) {
         return On("body", Slot::Belt, Sash{c.colour, w.ColourAt(0, gold)});
       }},
      {"brooch",
       [](const Cloth& c, const Word& w) {
         return On("brooch", Slot::Scarf, Brooch{w.FindCharm().value_or(Charm::Flower), c.colour});
       }},

      {"belt", Belt(WaistBelt::Kind::Buckle)},
      {"widebelt", Belt(WaistBelt::Kind::Wide)},
      {"chainbelt", Belt(WaistBelt::Kind::Chain)},
      {"corsetbelt", Belt(WaistBelt::Kind::Corset)},
      {"sashbelt", Belt(WaistBelt::Kind::Sash)},
      {"beltbag", Belt(WaistBelt::Kind::Pouch)},
      {"toolbelt", Belt(WaistBelt::Kind::Tool)},

      {"gloves", Gloved(1.78)},
      {"longgloves", Gloved(.78)},
      {"mittens",
       [](const Cloth& c, const Word& w) {
         return On("hand", onArms, Gloves{{c.colour, knit, c.pattern}, 1.74, w.ColourAt(0, white)});
       }},
      {"armwarmers",
       [](const Cloth& c, const Word&) {
         return On("hand", onArms, Gloves{.cloth = c, .from = 1.1, .areFingerless = true});
       }},
      {"stockings", LegWorn(.42, 1.98, 1, true, true)},
      {"kneesocks", LegWorn(1.12, 1.98, 1.4, true)},
      {"socks", LegWorn(1.68, 1.98, 1.8, true)},
      {"legwarmers", LegWorn(1.2, 1.9, 4.5, false)},
      {"tights", LegWorn(0, 1.98, .8, true)},
      {"kneepads",
       [](const Cloth& c, const Word&) { return On("knee", Slot::LegWarmers, KneePads{c.colour}); }},
      {"skinpainting",
       [](const Cloth& c, const Word& w) {
         return On("tattoos", Slot::Painting,
                   SkinPainting{w.FindCharm().value_or(Charm::Butterfly), c.colour});
       }},

      {"fairywings", Winged(FairyWings::Kind::Fairy)},
      {"butterflywings", Winged(FairyWings::Kind::Butterfly)},
      {"batwings", Winged(FairyWings::Kind::Bat)},
      {"leafwings", Winged(FairyWings::Kind::Leaf)},
      {"armband",
       [](const Cloth& c, const Word& w) {
         return On("left_hand", onArms,
                   ArmBand{c, w.FindCharm().value_or(Charm::Bow), w.ColourAt(0, c.colour)});
       }},
      {"wristribbon",
       [](const Cloth& c, const Word& w) {
         ArmBand ribbon{c, w.FindCharm().value_or(Charm::Flower), w.ColourAt(0, white), 1.99, true};
         return On("right_hand", Slot::Hand, ribbon);
       }},

      // Sets that belong together.
      {"angelset",
       [](const Cloth& c, const Word& w) {
         Made made = On("head_wings", Slot::Hat, HeadBand{c, HeadBand::Ears::Halo, white});
         made.behind.push_back(FeatherWings{c.colour, w.ColourAt(0, c.colour)});
         return made;
       }},
      {"fairyset",
       [](const Cloth& c, const Word& w) {
         Made made = On("head_wings", Slot::Hat, HeadBand{c, HeadBand::Ears::Antennae, w.ColourAt(0, gold)});
         made.behind.push_back(FairyWings{FairyWings::Kind::Butterfly, c.colour, w.ColourAt(0, gold)});
         return made;
       }},
      {"winterset",
       [](const Cloth& c, const Word& w) {
         Cloth wool{c.colour, knit, c.pattern};
         Made made = OnHair("head_hand", Slot::Hat, Beanie{wool, w.ColourAt(0, white)});
         made.parts.push_back(InTrayMoved(Gloves{wool, 1.74, w.ColourAt(0, white)}, {0, -500}));
         return made;
       }},
      {"gentleset",
       [](const Cloth& c, const Word& w) {
         Made made = OnHair("head_hand", Slot::Hat, BrimHat{BrimHat::Shape::Top, c, w.ColourAt(0, white)});
         made.parts.push_back(InTrayMoved(Gloves{{w.ColourAt(0, white), satin}, 1.82}, {0, -500}));
         return made;
       }},
      {"warmerset",
       [](const Cloth& c, const Word&) {
         Made made = On("hand_leg", Slot::LegWarmers, LegWear{c, 1.2, 1.9, 4.5, {}, false, false});
         // They lie over slim sleeves and under wider ones.
         made.parts.push_back(InTrayMoved(
             Gloves{.cloth = c, .from = 1.1, .areFingerless = true, .ease = {3.5, 3.5, 3.5, 1.6}}, {0, 310}));
         return made;
       }},

      {"angelwings",
       [](const Cloth& c, const Word& w) {
         return On("wings", Slot::Behind, FeatherWings{c.colour, w.ColourAt(0, c.colour)});
       }},
  };
  return makers;
}

// ---- jewellery

Make Strung(Necklace::Kind kind, double drop = 4.6) {
  return [=](const Cloth& cloth, const Word& word) {
    return On("neck", Slot::Necklace,
              Necklace{kind, cloth.colour, word.ColourAt(0, "#c93756"), word.FindCharm(), drop});
  };
}
Make OnEars(Earrings::Kind kind, double length = 30) {
  return [=](const Cloth& cloth, const Word& word) {
    return On("ears", Slot::Earrings,
              Earrings{kind, cloth.colour, word.ColourAt(0, cloth.colour), word.FindCharm(), length});
  };
}
Make OnWrist(Bracelet::Kind kind, bool isOnCarryingArm = true) {
  return [=](const Cloth& cloth, const Word& word) {
    Bracelet bracelet{kind, cloth.colour, word.ColourAt(0, cloth.colour),
                      word.FindCharm().value_or(Charm::Heart), isOnCarryingArm};
    const Slot slot = kind == Bracelet::Kind::Corsage ? Slot::Hand : Slot::Bracelet;
    return On(isOnCarryingArm ? "right_hand" : "left_hand", slot, bracelet);
  };
}
Make OnFinger(const char* placement, bool isOnCarryingArm, bool isOnBoth = false) {
  return [=](const Cloth& cloth, const Word& word) {
    return On(
        placement, Slot::Hand,
        FingerRing{cloth.colour, word.ColourAt(0, "#9fd3ee"), word.FindCharm(), isOnCarryingArm, isOnBoth});
  };
}

const Makers& Jewels() {
  static const Makers makers = {
      {"chain", Strung(Necklace::Kind::Chain)},
      {"longchain", Strung(Necklace::Kind::Chain, 6.8)},
      {"links", Strung(Necklace::Kind::Links, 4.2)},
      {"pearls", Strung(Necklace::Kind::Pearls)},
      {"longpearls", Strung(Necklace::Kind::Pearls, 7)},
      {"beads", Strung(Necklace::Kind::Beads, 4.9)},
      {"choker", Strung(Necklace::Kind::Choker)},
      {"statement", Strung(Necklace::Kind::Statement, 4.5)},
      {"layers", Strung(Necklace::Kind::Layers, 4.8)},
      {"collar", Strung(Necklace::Kind::Collar)},
      {"garland", Strung(Necklace::Kind::Garland, 6)},
      {"studs", OnEars(Earrings::Kind::Stud)},
      {"danglers", OnEars(Earrings::Kind::Hanging, 26)},
      {"longdanglers", OnEars(Earrings::Kind::Hanging, 52)},
      {"hoops", OnEars(Earrings::Kind::Hoop, 27)},
      {"bighoops", OnEars(Earrings::Kind::Hoop, 42)},
      {"chandeliers", OnEars(Earrings::Kind::Chandelier)},
      {"bangles", OnWrist(Bracelet::Kind::Bangles)},
      {"pearlbracelet", OnWrist(Bracelet::Kind::Pearls)},
      {"cuff", OnWrist(Bracelet::Kind::Cuff, false)},
      {"charmbracelet", OnWrist(Bracelet::Kind::Charms)},
      {"watch", OnWrist(Bracelet::Kind::Watch, false)},
      {"corsage", OnWrist(Bracelet::Kind::Corsage, false)},
      {"tennisbracelet", OnWrist(Bracelet::Kind::Stones)},
      {"wristband", OnWrist(Bracelet::Kind::Band, false)},
      {"ring", OnFinger("right_finger", true)},
      {"otherring", OnFinger("left_finger", false)},
      {"rings", OnFinger("fingers", true, true)},
      {"nosestud",
       [](const Cloth& c, const Word&) { return On("piercing", Slot::Face, NoseJewel{c.colour}); }},
      {"nosering",
       [](const Cloth& c, const Word&) {
         return On("piercing", Slot::Face, NoseJewel{c.colour, true});
       }},
      // Necklace and earrings that belong together.
      {"set",
       [](const Cloth& c, const Word& w) {
         Colour stone = w.ColourAt(0, "#c93756");
         Made made =
             On("neck_ear", Slot::Necklace, Necklace{Necklace::Kind::Statement, c.colour, stone, {}, 4.4});
         made.parts.push_back([earrings =
                                   Earrings{Earrings::Kind::Hanging, c.colour, stone,
                                            w.FindCharm().value_or(Charm::Drop), 24}](const Body& body) {
           return body.IsInTray() ? earrings(body).Placed(Move({540, 520}) * Scale(.34) * Move({-540, -752}))
                                  : earrings(body);
         });
         return made;
       }},
  };
  return makers;
}

// ---- crowns

Make Crowned(Tiara::Kind kind) {
  return [=](const Cloth& cloth, const Word& word) {
    return On("", Slot::Crown, Tiara{kind, cloth.colour, word.ColourAt(0, "#9fd3ee")});
  };
}

const Makers& Crowns() {
  using Kind = Tiara::Kind;
  static const Makers makers = {
      {"tiara", Crowned(Kind::Spikes)},
      {"royal", Crowned(Kind::Royal)},
      {"laurel", Crowned(Kind::Leaves)},
      {"stars", Crowned(Kind::Stars)},
      {"ice", Crowned(Kind::Ice)},
      {"pearlband", Crowned(Kind::Pearls)},
      {"arches", Crowned(Kind::Arch)},
      {"moon", Crowned(Kind::Moon)},
      {"flowers",
       [](const Cloth& c, const Word& w) {
         return On("", Slot::Crown, FlowerCrown{c.colour, w.ColourAt(0, white)});
       }},
      {"lushflowers",
       [](const Cloth& c, const Word& w) {
         return On("", Slot::Crown, FlowerCrown{c.colour, w.ColourAt(0, white), true});
       }},
  };
  return makers;
}

const std::map<std::string_view, BagKind> bags = {
    {"tote", BagKind::Tote},           {"satchel", BagKind::Satchel},   {"chainbag", BagKind::Chain},
    {"clutch", BagKind::Clutch},       {"bucket", BagKind::Bucket},     {"basket", BagKind::Basket},
    {"hobo", BagKind::Hobo},           {"saddlebag", BagKind::Saddle},  {"doctorbag", BagKind::Doctor},
    {"roundbag", BagKind::Round},      {"heartbag", BagKind::Heart},    {"vanity", BagKind::Vanity},
    {"beachbag", BagKind::Beach},      {"pouch", BagKind::Pouch},       {"sportbag", BagKind::Sport},
    {"framepurse", BagKind::Frame},    {"baguette", BagKind::Baguette}, {"halfmoon", BagKind::HalfMoon},
    {"shellbag", BagKind::Shell},      {"starbag", BagKind::Star},      {"backpack", BagKind::Backpack},
    {"briefcase", BagKind::Briefcase}, {"suitcase", BagKind::Suitcase},
};

Bag::Extra ExtraNamed(const Word& word) {
  static const std::map<std::string_view, Bag::Extra> extras = {
      {"scarf", Bag::Extra::Scarf},   {"tassel", Bag::Extra::Tassel},     {"bow", Bag::Extra::Bow},
      {"pompon", Bag::Extra::Pompon}, {"crystals", Bag::Extra::Crystals}, {"fringe", Bag::Extra::Fringe},
      {"flower", Bag::Extra::Flower}};
  auto found = extras.find(word.name);
  if (found == extras.end()) RefuseWord(word);
  return found->second;
}

}  // namespace

Made MakeAccessory(const Recipe& recipe) { return MakeFrom(Accessories(), recipe, {"#e98aa0", cotton}); }
Made MakeJewellery(const Recipe& recipe) { return MakeFrom(Jewels(), recipe, {gold, metallic}); }
Made MakeCrown(const Recipe& recipe) { return MakeFrom(Crowns(), recipe, {gold, metallic}); }

Made MakeBag(const Recipe& recipe) {
  Bag bag{BagKind::Tote, {"#7c3a2a", leather}};
  for (const Word& word : recipe) {
    if (auto kind = bags.find(word.name); kind != bags.end()) {
      bag.kind = kind->second;
      bag.details = word.ColourAt(0, gold);
    } else if (!TakeClothWord(bag.cloth, word)) {
      bag.extra = ExtraNamed(word);
      bag.extraColour = word.ColourAt(0, "#f48fb1");
    }
  }
  return {Slot::Bag, {bag}};
}

Made MakeProp(const Recipe& recipe) {
  const Word& word = recipe.at(0);
  if (!IsProp(word.name)) RefuseWord(word);
  return {Slot::Bag, {Prop{word.name, word.ColourAt(0, "#e98aa0"), word.ColourAt(1, white)}}};
}

Made MakeWheelchair(const Recipe& recipe) {
  static const std::map<std::string_view, Wheelchair::Wheels> wheels = {
      {"spokes", Wheelchair::Wheels::Spokes},
      {"star", Wheelchair::Wheels::Star},
      {"discs", Wheelchair::Wheels::Discs},
      {"sport", Wheelchair::Wheels::Sport}};
  Wheelchair chair{.frame = "#9a9aa6", .seat = {"#4a4854", cotton}};
  for (const Word& word : recipe) {
    if (auto kind = wheels.find(word.name); kind != wheels.end()) {
      chair.wheels = kind->second;
      chair.accent = word.ColourAt(0, "#e6e6ee");
    } else if (word.name == "frame") {
      chair.frame = word.ColourAt(0, chair.frame);
    } else if (word.name == "garland") {
      chair.garland = word.ColourAt(0, "#f48fb1");
    } else if (!TakeClothWord(chair.seat, word)) {
      RefuseWord(word);
    }
  }
  return {Slot::Behind, {chair}};
}
