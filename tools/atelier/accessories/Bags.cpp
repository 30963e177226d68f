#include "accessories/Bags.h"

#include "draw/Random.h"
#include "garments/Contact.h"
#include "trims/Trims.h"

namespace {

// Bags are drawn around the point where the fingers hold them, and hang straight down from there.

Path Case(double halfTop, double halfBottom, double top, double height, double round = 10) {
  double bottom = top + height, w = halfBottom;
  return Shape({{-halfTop, top, corner}, {halfTop, top, corner}, {w, bottom - round, corner}, {w - round * .3, bottom - round * .3},
                {w - round, bottom, corner}, {-w + round, bottom, corner}, {-w + round * .3, bottom - round * .3},
                {-w, bottom - round, corner}});
}

Drawing DrawHandle(double half, double drop, Colour colour, double width = 6) {
  Points arch{{-half, drop}, {-half * .8, drop * .35}, {0, -6}, {half * .8, drop * .35}, {half, drop}};
  return DrawCloth(Ribbon(arch, width), {colour, leather}, {.outline = 2});
}

Drawing DrawTote(const Bag& bag) {
  Folds crease{{{{-20, 66}, {-26, 150}}, 9, .5, .3}};
  Drawing stitches = DrawStitches({{-50, 72}, {0, 71}, {50, 72}}, Light(bag.cloth.colour, .5));
  return DrawHandle(30, 66, Dark(bag.cloth.colour, .15)) +
         DrawCloth(Case(50, 62, 62, 104), bag.cloth, {.folds = crease, .inside = stitches});
}

Drawing DrawSatchel(const Bag& bag) {
  Path flap = Shape({{-47, 49, corner}, {47, 49, corner}, {49, 76}, {30, 94}, {0, 98}, {-30, 94}, {-49, 76}});
  return DrawHandle(24, 52, Dark(bag.cloth.colour, .15)) + DrawCloth(Case(46, 52, 50, 76, 14), bag.cloth) +
         DrawCloth(flap, bag.cloth.In(Light(bag.cloth.colour, .07))) + DrawMetal({{-7, 94}, {7, 94}}, 12, bag.details) +
         DrawStitches({{-44, 76}, {-28, 89}, {0, 93}, {28, 89}, {44, 76}}, Light(bag.cloth.colour, .5));
}

Drawing DrawChainBag(const Bag& bag) {
  Cloth quilted{bag.cloth.colour, bag.cloth.fabric, bag.cloth.pattern ? bag.cloth.pattern : Quilt(bag.cloth.colour)};
  Path flap = Shape({{-45, 91, corner}, {45, 91, corner}, {44, 114}, {0, 126}, {-44, 114}});
  return DrawBeads({{-38, 96}, {-30, 30}, {0, -4}, {30, 30}, {38, 96}}, 3.1, bag.details, 1.7) +
         DrawCloth(Case(44, 46, 92, 58, 9), quilted) + DrawCloth(flap, quilted) + DrawMetal({{-5, 122}, {5, 122}}, 9, bag.details);
}

Drawing DrawClutch(const Bag& bag) {
  Transform tilted = Move({-4, -6}) * Turn(-14);
  return DrawCloth(Polygon(tilted({{-56, -20}, {56, -20}, {56, 30}, {-56, 30}})), bag.cloth) +
         DrawCloth(Polygon(tilted({{-56, -20}, {56, -20}, {0, 12}})), bag.cloth.In(Light(bag.cloth.colour, .1))) +
         DrawGem(tilted(Point{0, 12}), 6, bag.details);
}

Drawing DrawBucket(const Bag& bag) {
  Path sack = Shape({{-44, 62, corner}, {0, 68}, {44, 62, corner}, {40, 110}, {46, 146}, {30, 156}, {0, 158}, {-30, 156}, {-46, 146}, {-40, 110}});
  Folds gathers;
  for (double x : {-30, -14, 4, 20, 34}) gathers.push_back({{{x, 72}, {x * .9, 112}}, 9, .7, .5});
  return DrawHandle(34, 64, Dark(bag.cloth.colour, .15), 5) + DrawCloth(sack, bag.cloth, {.folds = gathers}) +
         Outlined(Ribbon({{-43, 76}, {0, 82}, {43, 76}}, 4), bag.details, Dark(bag.details, .5), .7) +
         DrawBow({0, 84}, 10, {bag.details, satin});
}

Pattern Wicker() {
  constexpr Colour line = "#94602f";
  auto twig = [line](double x, double y, Colour colour) { return Outlined(Ribbon({{x, y}, {x + 8, y - 2}, {x + 16, y}}, 5), colour, line, .8); };
  return {16, 12, twig(0, 3, "#e3b877") + twig(-8, 9, "#d3a25f") + twig(8, 9, "#d3a25f")};
}

Drawing DrawBasket(const Bag& bag) {
  Random random(5);
  Drawing art = DrawHandle(44, 78, "#a8733f", 7);
  for (int i = 0; i < 15; ++i) {
    Point at{random.From(-44, 44), random.From(54, 78)};
    double radius = random.From(9, 14);
    Colour petals = random.OneOf<Colour>({bag.details, Light(bag.details, .5), "#fff4dc"});
    art += Outlined(Ellipse(at + Polar(radius, i * 40), radius, radius * .5, i * 40), "#79a46c", "#4f7350", .7);
    art += DrawFlower(at, radius, {.petals = petals, .heart = "#e9b23f"});
  }
  Path basket = Shape({{-56, 76, corner}, {0, 84}, {56, 76, corner}, {44, 128, corner}, {0, 136}, {-44, 128, corner}});
  return art + DrawCloth(basket, {bag.cloth.colour, linen, Wicker()}) +
         DrawCloth(Ribbon({{-57, 78}, {0, 86}, {57, 78}}, 8), {"#b98246", linen}, {.outline = 2});
}

Drawing DrawBouquet(const Bag& bag) {
  Random random(3);
  Drawing art;
  for (double x : {-24, -8, 10, 26}) art += Fill(Ribbon({{2, 54}, {-3, 4}, {x, -56}}, 3.4), "#5c8a55");
  for (int i = 0; i < 16; ++i) {
    double angle = random.From(0, 360), radius = random.From(11, 17);
    Point at = Point{0, -64} + Polar(random.From(0, 38), angle);
    Colour petals = random.OneOf<Colour>({bag.cloth.colour, Light(bag.cloth.colour, .4), bag.details});
    art += Fill(Ellipse(at + Polar(radius, angle), radius, radius * .5, angle), "#79a46c");
    art += DrawFlower(at, radius, {.petals = petals, .heart = Dark(petals, .25), .turn = angle});
  }
  return art;
}

Drawing DrawKind(const Bag& bag) {
  switch (bag.kind) {
    case BagKind::Tote: return DrawTote(bag);
    case BagKind::Satchel: return DrawSatchel(bag);
    case BagKind::Chain: return DrawChainBag(bag);
    case BagKind::Clutch: return DrawClutch(bag);
    case BagKind::Bucket: return DrawBucket(bag);
    case BagKind::Basket: return DrawBasket(bag);
    case BagKind::Bouquet: return DrawBouquet(bag);
  }
  return {};
}

}  // namespace

Drawing Bag::operator()(const Body& body) const {
  Point held = body.End(body.CarryingArm())(Point{1, 70});
  return BehindHand(body, DrawKind(*this).Moved(held));
}
