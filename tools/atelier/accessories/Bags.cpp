#include "accessories/Bags.h"

#include "draw/Random.h"
#include "garments/Contact.h"
#include "trims/Charms.h"

namespace {

// Bags are drawn around the point where the fingers hold them, and hang straight down from there.

Path Case(double halfTop, double halfBottom, double top, double height, double round = 10) {
  double bottom = top + height, w = halfBottom;
  return Shape({{-halfTop, top, corner},
                {halfTop, top, corner},
                {w, bottom - round, corner},
                {w - round * .3, bottom - round * .3},
                {w - round, bottom, corner},
                {-w + round, bottom, corner},
                {-w + round * .3, bottom - round * .3},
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
         DrawCloth(flap, bag.cloth.In(Light(bag.cloth.colour, .07))) +
         DrawMetal({{-7, 94}, {7, 94}}, 12, bag.details) +
         DrawStitches({{-44, 76}, {-28, 89}, {0, 93}, {28, 89}, {44, 76}}, Light(bag.cloth.colour, .5));
}

Drawing DrawChainBag(const Bag& bag) {
  Cloth quilted{bag.cloth.colour, bag.cloth.fabric,
                bag.cloth.pattern ? bag.cloth.pattern : Quilt(bag.cloth.colour)};
  Path flap = Shape({{-45, 91, corner}, {45, 91, corner}, {44, 114}, {0, 126}, {-44, 114}});
  return DrawBeads({{-38, 96}, {-30, 30}, {0, -4}, {30, 30}, {38, 96}}, 3.1, bag.details, 1.7) +
         DrawCloth(Case(44, 46, 92, 58, 9), quilted) + DrawCloth(flap, quilted) +
         DrawMetal({{-5, 122}, {5, 122}}, 9, bag.details);
}

Drawing DrawClutch(const Bag& bag) {
  Transform tilted = Move({-4, -6}) * Turn(-14);
  return DrawCloth(Polygon(tilted({{-56, -20}, {56, -20}, {56, 30}, {-56, 30}})), bag.cloth) +
         DrawCloth(Polygon(tilted({{-56, -20}, {56, -20}, {0, 12}})),
                   bag.cloth.In(Light(bag.cloth.colour, .1))) +
         DrawGem(tilted(Point{0, 12}), 6, bag.details);
}

Drawing DrawBucket(const Bag& bag) {
  Path sack = Shape({{-44, 62, corner},
                     {0, 68},
                     {44, 62, corner},
                     {40, 110},
                     {46, 146},
                     {30, 156},
                     {0, 158},
                     {-30, 156},
                     {-46, 146},
                     {-40, 110}});
  Folds gathers;
  for (double x : {-30, -14, 4, 20, 34}) gathers.push_back({{{x, 72}, {x * .9, 112}}, 9, .7, .5});
  return DrawHandle(34, 64, Dark(bag.cloth.colour, .15), 5) + DrawCloth(sack, bag.cloth, {.folds = gathers}) +
         Outlined(Ribbon({{-43, 76}, {0, 82}, {43, 76}}, 4), bag.details, Dark(bag.details, .5), .7) +
         DrawBow({0, 84}, 10, {bag.details, satin});
}

Pattern Wicker() {
  constexpr Colour line = "#94602f";
  auto twig = [line](double x, double y, Colour colour) {
    return Outlined(Ribbon({{x, y}, {x + 8, y - 2}, {x + 16, y}}, 5), colour, line, .8);
  };
  return {16, 12, twig(0, 3, "#e3b877") + twig(-8, 9, "#d3a25f") + twig(8, 9, "#d3a25f")};
}

Drawing DrawBasket(const Bag& bag) {
  Random random(5);
  Drawing art = DrawHandle(44, 78, "#a8733f", 7);
  for (int i = 0; i < 15; ++i) {
    Point at{random.From(-44, 44), random.From(54, 78)};
    double radius = random.From(9, 14);
    Colour petals = random.OneOf<Colour>({bag.details, Light(bag.details, .5), "#fff4dc"});
    art +=
        Outlined(Ellipse(at + Polar(radius, i * 40), radius, radius * .5, i * 40), "#79a46c", "#4f7350", .7);
    art += DrawFlower(at, radius, {.petals = petals, .heart = "#e9b23f"});
  }
  Path basket =
      Shape({{-56, 76, corner}, {0, 84}, {56, 76, corner}, {44, 128, corner}, {0, 136}, {-44, 128, corner}});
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

Drawing DrawChain(double half, double drop, Colour metal) {
  return DrawBeads({{-half, drop}, {-half * .8, drop * .3}, {0, -4}, {half * .8, drop * .3}, {half, drop}},
                   3.1, metal, 1.7);
}

Drawing Stitched(const Points& line, const Bag& bag) {
  return DrawStitches(line, Light(bag.cloth.colour, .5));
}

Drawing DrawHobo(const Bag& bag) {
  Path sack = Shape({{-52, 62, corner},
                     {-22, 84},
                     {22, 84},
                     {52, 62, corner},
                     {62, 110},
                     {42, 146},
                     {0, 154},
                     {-42, 146},
                     {-62, 110}});
  Folds slack{{{{-30, 92}, {-36, 130}}, 11, .8, .4},
              {{{14, 94}, {12, 136}}, 12, .7, .4},
              {{{36, 88}, {42, 120}}, 9, .7, .4}};
  return DrawHandle(50, 68, bag.cloth.colour, 12) + DrawCloth(sack, bag.cloth, {.folds = slack}) +
         DrawMetal({{-50, 66}, {-46, 74}}, 9, bag.details) + DrawMetal({{50, 66}, {46, 74}}, 9, bag.details);
}

Drawing DrawSaddle(const Bag& bag) {
  Path body =
      Shape({{-48, 62, corner}, {48, 62, corner}, {56, 96}, {44, 128}, {0, 138}, {-44, 128}, {-56, 96}});
  Path flap =
      Shape({{-49, 60, corner}, {49, 60, corner}, {54, 86}, {30, 112}, {0, 120}, {-30, 112}, {-54, 86}});
  return DrawHandle(44, 64, Dark(bag.cloth.colour, .15), 7) + DrawCloth(body, bag.cloth) +
         DrawCloth(flap, bag.cloth.In(Light(bag.cloth.colour, .06)),
                   {.inside = Stitched({{-46, 84}, {-26, 106}, {0, 113}, {26, 106}, {46, 84}}, bag)}) +
         DrawMetal({{0, 106}, {0, 126}}, 10, bag.details) + Stroke(Circle({0, 112}, 7), bag.details, 4);
}

Drawing DrawDoctor(const Bag& bag) {
  Path body = Shape(
      {{-46, 62, corner}, {46, 62, corner}, {60, 96}, {62, 140, corner}, {-62, 140, corner}, {-60, 96}});
  return DrawHandle(26, 60, Dark(bag.cloth.colour, .2), 9) +
         DrawCloth(body, bag.cloth,
                   {.folds = {{{{-44, 76}, {-52, 130}}, 10, .6, .4}, {{{40, 76}, {50, 130}}, 10, .6, .4}}}) +
         DrawMetal({{-46, 62}, {0, 58}, {46, 62}}, 7, bag.details) +
         DrawMetal({{-7, 66}, {7, 66}}, 11, bag.details) + Stitched({{-54, 132}, {54, 132}}, bag);
}

Drawing DrawRound(const Bag& bag) {
  return DrawChain(36, 66, bag.details) +
         DrawCloth(Circle({0, 104}, 46), bag.cloth,
                   {.inside = Stroke(Circle({0, 104}, 38), Dark(bag.cloth.colour, .4), 2)}) +
         DrawMetal({{-36, 76}, {0, 58}, {36, 76}}, 5, bag.details) + DrawPearl({-6, 56}, 6, bag.details) +
         DrawPearl({6, 56}, 6, bag.details);
}

Drawing DrawHeartBag(const Bag& bag) {
  Path heart = Shape(
      {{0, 158, corner}, {-54, 98}, {-46, 66}, {-20, 62}, {0, 80, corner}, {20, 62}, {46, 66}, {54, 98}});
  return DrawChain(34, 64, bag.details) +
         DrawCloth(heart, bag.cloth,
                   {.inside = Soft(Ribbon({{-40, 92}, {-36, 76}, {-22, 72}}, {2, 8, 2}), white, 2.4, .6)}) +
         DrawMetal({{-6, 84}, {6, 84}}, 8, bag.details);
}

Drawing DrawVanity(const Bag& bag) {
  Drawing lid = Fill(Ribbon({{-52, 84}, {52, 84}}, 2.4), Dark(bag.cloth.colour, .6)) +
                Fill(Ribbon({{-52, 88}, {52, 88}}, 2), Light(bag.cloth.colour, .6), .6);
  return DrawHandle(20, 58, bag.details, 6) +
         DrawCloth(Rectangle(-50, 58, 100, 78, 14), bag.cloth, {.inside = lid}) +
         DrawMetal({{0, 78}, {0, 96}}, 13, bag.details);
}

Drawing DrawBeachBag(const Bag& bag) {
  Cloth straw{bag.cloth.colour, linen,
              bag.cloth.pattern ? bag.cloth.pattern : std::optional<Pattern>(Wicker())};
  return DrawHandle(38, 66, bag.details, 8) +
         DrawCloth(Shape({{-62, 60, corner},
                          {0, 66},
                          {62, 60, corner},
                          {54, 146, corner},
                          {0, 152},
                          {-54, 146, corner}}),
                   straw) +
         DrawCloth(Ribbon({{-62, 66}, {0, 72}, {62, 66}}, 11), {bag.details, cotton}, {.outline = 2});
}

Drawing DrawPouch(const Bag& bag) {
  Path sack = Shape({{-24, 66, corner},
                     {-8, 60},
                     {10, 62},
                     {24, 66, corner},
                     {20, 80},
                     {50, 120},
                     {36, 146},
                     {0, 150},
                     {-36, 146},
                     {-50, 120},
                     {-20, 80}});
  Folds gathers;
  for (double x : {-14, -5, 5, 15}) gathers.push_back({{{x, 82}, {x * 2.2, 124}}, 8, .8, .5});
  return Stroke(Line({{-14, 80}, {-10, 20}, {0, -4}, {10, 20}, {14, 80}}), bag.details, 3.6) +
         DrawCloth(sack, bag.cloth, {.folds = gathers}) +
         Fill(Ribbon({{-22, 80}, {22, 80}}, 6), bag.details) +
         DrawCloth(Circle({0, 80}, 6), {bag.details, satin}, {.outline = 1.4});
}

Drawing DrawSportBag(const Bag& bag) {
  Path body = Rectangle(-74, 74, 148, 66, 28);
  Drawing stripes = Fill(Rectangle(-38, 60, 12, 100), bag.details) +
                    Fill(Rectangle(26, 60, 12, 100), bag.details) +
                    Fill(Ribbon({{-80, 84}, {80, 84}}, 3), Dark(bag.cloth.colour, .55));
  return DrawHandle(32, 78, bag.details, 8) + DrawCloth(body, bag.cloth, {.inside = stripes});
}

Drawing DrawFramePurse(const Bag& bag) {
  Path body =
      Shape({{-34, 68, corner}, {34, 68, corner}, {52, 104}, {40, 134}, {0, 142}, {-40, 134}, {-52, 104}});
  Folds gathers;
  for (double x : {-24, -12, 0, 12, 24}) gathers.push_back({{{x, 72}, {x * 1.3, 112}}, 8, .7, .4});
  return DrawChain(30, 66, bag.details) + DrawCloth(body, bag.cloth, {.folds = gathers}) +
         DrawMetal({{-36, 72}, {-30, 62}, {0, 58}, {30, 62}, {36, 72}}, 7, bag.details) +
         DrawPearl({-5, 54}, 6, "#f6efe9") + DrawPearl({5, 54}, 6, "#f6efe9");
}

Drawing DrawBaguette(const Bag& bag) {
  Path body = Rectangle(-60, 56, 120, 52, 12),
       flap = Shape({{-61, 56, corner}, {61, 56, corner}, {60, 84}, {0, 90}, {-60, 84}});
  return DrawHandle(52, 60, bag.cloth.colour, 9) + DrawCloth(body, bag.cloth) +
         DrawCloth(flap, bag.cloth.In(Light(bag.cloth.colour, .06))) +
         DrawMetal({{-11, 88}, {11, 88}}, 10, bag.details);
}

Drawing DrawHalfMoon(const Bag& bag) {
  Path body = Shape({{-60, 62, corner}, {0, 70}, {60, 62, corner}, {50, 106}, {0, 126}, {-50, 106}});
  return DrawHandle(56, 66, bag.cloth.colour, 10) +
         DrawCloth(body, bag.cloth,
                   {.inside = Stitched({{-48, 74}, {-38, 102}, {0, 117}, {38, 102}, {48, 74}}, bag)}) +
         DrawMetal({{-30, 68}, {30, 68}}, 3.4, bag.details);
}

Drawing DrawShellBag(const Bag& bag) {
  Path shell = Shape({{-16, 142, corner},
                      {-52, 112},
                      {-50, 76},
                      {-24, 60},
                      {0, 56},
                      {24, 60},
                      {50, 76},
                      {52, 112},
                      {16, 142, corner}});
  Folds ribs;
  for (double x : {-36, -20, 0, 20, 36}) ribs.push_back({{{x * .25, 138}, {x, 66}}, 9, .9, .7});
  return DrawChain(30, 64, bag.details) + DrawCloth(shell, bag.cloth, {.folds = ribs}) +
         DrawPearl({0, 138}, 8, "#f6efe9");
}

Drawing DrawStarBag(const Bag& bag) {
  Points points;
  for (int i = 0; i < 10; ++i) points.push_back(Corner(Point{0, 108} + Polar(i % 2 ? 28 : 58, 36 * i - 90)));
  return DrawChain(20, 70, bag.details) + DrawCloth(Shape(points), bag.cloth) +
         DrawGem({0, 108}, 8, bag.details);
}

Drawing DrawBackpack(const Bag& bag) {
  Cloth light = bag.cloth.In(Light(bag.cloth.colour, .08));
  Drawing straps =
      DrawCloth(Ribbon({{-34, 60}, {-52, 110}, {-40, 150}}, 10), bag.cloth.Plain(), {.outline = 2}) +
      DrawCloth(Ribbon({{34, 60}, {52, 110}, {40, 150}}, 10), bag.cloth.Plain(), {.outline = 2});
  return straps + DrawHandle(12, 46, Dark(bag.cloth.colour, .2), 6) +
         DrawCloth(Shape({{-44, 152, corner}, {-46, 80}, {-28, 46}, {28, 46}, {46, 80}, {44, 152, corner}}),
                   bag.cloth) +
         DrawCloth(Rectangle(-32, 104, 64, 42, 9), light, {.outline = 2}) +
         Fill(Ribbon({{-28, 112}, {28, 112}}, 3), bag.details) +
         DrawMetal({{20, 112}, {20, 122}}, 3.4, bag.details) +
         Fill(Ribbon({{-40, 84}, {0, 76}, {40, 84}}, 2.4), Dark(bag.cloth.colour, .5));
}

Drawing DrawBriefcase(const Bag& bag) {
  return DrawHandle(20, 48, Dark(bag.cloth.colour, .25), 8) +
         DrawCloth(Rectangle(-66, 48, 132, 88, 8), bag.cloth,
                   {.inside = Stitched({{-60, 56}, {60, 56}}, bag) +
                              Fill(Ribbon({{-70, 78}, {70, 78}}, 2.4), Dark(bag.cloth.colour, .6))}) +
         DrawMetal({{-38, 72}, {-38, 86}}, 10, bag.details) +
         DrawMetal({{38, 72}, {38, 86}}, 10, bag.details);
}

Drawing DrawSuitcase(const Bag& bag) {
  Cloth strap{Dark(bag.cloth.colour, .4), leather};
  Drawing art = DrawHandle(22, 46, strap.colour, 9) + DrawCloth(Rectangle(-72, 46, 144, 112, 12), bag.cloth);
  for (double x : {-42, 42})
    art += DrawCloth(Rectangle(x - 6, 45, 12, 114), strap, {.outline = 1.8}) +
           Stroke(Rectangle(x - 9, 76, 18, 13, 2), bag.details, 3);
  for (double x : {-72, 72})
    for (double y : {46, 158})
      art += DrawCloth(Circle({x * .92, y + (y < 100 ? 8 : -8)}, 11), strap, {.outline = 1.6});
  return art;
}

Pattern Crystals(Colour colour) {
  constexpr double width = 80, height = 42;
  Random random(4);
  Drawing tile;
  for (int i = 0; i < 60; ++i)
    tile += Fill(Circle({random.From(2, width - 2), random.From(2, height - 2)}, random.From(.9, 2)),
                 i % 3 ? Light(colour, .6) : white);
  return {width, height, tile};
}

Drawing DrawExtra(const Bag& bag) {
  using Extra = Bag::Extra;
  Cloth silken{bag.extraColour, silk};
  switch (bag.extra) {
    case Extra::None:
    case Extra::Crystals: return {};
    case Extra::Scarf:
      return DrawCloth(Ribbon({{-26, 30}, {-30, 58}, {-42, 100}}, {9, 12, 20}),
                       {silken.colour, silk, Dots(white, .6)}, {.outline = 1.8}) +
             DrawBow({-26, 32}, 17, silken);
    case Extra::Tassel: return DrawCharm(Charm::Tassel, {30, 66}, 26, bag.extraColour, bag.details);
    case Extra::Bow: return DrawBow({0, 92}, 27, silken);
    case Extra::Pompon:
      return DrawMetal({{32, 54}, {36, 74}}, 2.4, bag.details) + DrawPompon({37, 90}, 17, bag.extraColour);
    case Extra::Fringe: {
      Drawing art;
      for (int i = 0; i <= 26; ++i)
        art += Fill(Ribbon({{-44 + i * 3.4, 122}, {-46 + i * 3.5, 166.0 + i % 3 * 4}}, {3.4, 3, 2}),
                    i % 2 ? bag.extraColour : Dark(bag.extraColour, .25));
      return art;
    }
    case Extra::Flower:
      return DrawFlower({18, 92}, 18, {.petals = bag.extraColour, .leaves = "#7fa873"}) +
             DrawFlower({-4, 100}, 11,
                        {.petals = Light(bag.extraColour, .5), .leaves = "#7fa873", .turn = 30});
  }
  return {};
}

Drawing DrawKind(const Bag& bag) {
  constexpr Drawing (*kinds[])(const Bag&) = {
      DrawTote,     DrawSatchel,  DrawChainBag, DrawClutch,   DrawBucket,     DrawBasket,
      DrawBouquet,  DrawHobo,     DrawSaddle,   DrawDoctor,   DrawRound,      DrawHeartBag,
      DrawVanity,   DrawBeachBag, DrawPouch,    DrawSportBag, DrawFramePurse, DrawBaguette,
      DrawHalfMoon, DrawShellBag, DrawStarBag,  DrawBackpack, DrawBriefcase,  DrawSuitcase};
  Bag sewn = bag;
  if (bag.extra == Bag::Extra::Crystals) sewn.cloth.pattern = Crystals(bag.extraColour);
  // A clutch lies in the hand, the others hang from it.
  return kinds[int(bag.kind)](sewn) + DrawExtra(bag).Moved({0, bag.kind == BagKind::Clutch ? -94.0 : 0.0});
}

}  // namespace

Drawing Bag::operator()(const Body& body) const {
  Point held = body.End(body.CarryingArm())(Point{1, 70});
  return BehindHand(body, DrawKind(*this).Moved(held));
}
