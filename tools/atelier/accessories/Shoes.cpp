#include "accessories/Shoes.h"

#include "accessories/ShoeParts.h"
#include "garments/Contact.h"
#include "trims/Trims.h"

namespace {

using enum Shoe::Upper;

// Worn shoes are drawn once for both feet, in the frame of a foot: ankle at 0, toes downwards, the other foot
// to the right. They cover the bare foot as far as they would.

struct OnFoot {
  const Body& body;
  const Shoe& shoe;
  Limb leg;
  Transform place;

  Path At(Points points) const { return Shape(place(std::move(points))); }
  Path Band(Points points, const Profile& width) const { return Ribbon(place(std::move(points)), width); }
};

Points ToeLine(Shoe::Toe toe) {
  if (toe == Shoe::Toe::Pointed) return {{-29, 84}, {-20, 102}, {-4, 122}, {12, 107}, {23.5, 92}};
  return {{-31, 84}, {-25, 102}, {-5, 110}, {15, 106}, {26, 92}};
}

// The foot is turned out: heel and arch stand behind its ball, towards the other shoe.
Drawing DrawHeelBehind(const OnFoot& on) {
  const Shoe& shoe = on.shoe;
  double floor = 102 + shoe.platform * .5;
  Cloth dark = shoe.cloth.In(Dark(shoe.cloth.colour, .2)).Plain(), leatherSole{shoe.sole, leather};
  if (dark.fabric.weave) dark.fabric = leather;
  bool isOpen = shoe.upper == Mule || shoe.upper == Slide;
  bool isFlat = shoe.heel == Shoe::Heel::Flat || shoe.heel == Shoe::Heel::Low;
  if (isFlat && (isOpen || shoe.upper == Sandal || shoe.upper == Gladiator)) return {};
  if (isFlat) {
    Drawing heel =
        shoe.heel == Shoe::Heel::Low
            ? DrawCloth(on.At({{18, 62, corner}, {31, 52, corner}, {31, 82, corner}, {20, 86, corner}}),
                        leatherSole, {.outline = 2})
            : Drawing{};
    return heel +
           DrawCloth(on.At({{10, 8, corner}, {22, 16}, {30, 38}, {30, 60}, {22, 76}, {10, 76, corner}}), dark,
                     {.outline = 2});
  }
  Drawing stem;
  switch (shoe.heel) {
    case Shoe::Heel::Kitten:
      stem = DrawCloth(on.At({{24, 58, corner},
                              {37, 50, corner},
                              {34.5, 70},
                              {34.5, 92, corner},
                              {30.5, 93, corner},
                              {30, 72}}),
                       dark, {.outline = 1.8});
      break;
    case Shoe::Heel::Block:
      stem = DrawCloth(
          on.At({{22, 54, corner}, {39, 44, corner}, {40, floor - 5, corner}, {28, floor - 2, corner}}), dark,
          {.outline = 2});
      break;
    case Shoe::Heel::Wedge:
      stem = DrawCloth(
          on.At({{12, 56, corner}, {38, 40, corner}, {40, floor - 6, corner}, {14, floor + 4, corner}}),
          {shoe.sole, linen}, {.outline = 2});
      break;
    default:
      stem = DrawCloth(on.At({{25, 52, corner},
                              {38, 40, corner},
                              {36.5, 66},
                              {36.5, floor, corner},
                              {33, floor + 1, corner},
                              {31.5, 68}}),
                       dark, {.outline = 1.8});
  }
  Path arch =
      isOpen
          ? on.At(
                {{16, 62, corner}, {28, 48}, {38, 38, corner}, {38, 46, corner}, {30, 60}, {20, 76, corner}})
          : on.At({{9, 6, corner},
                   {24, 9},
                   {36, 22},
                   {39, 40},
                   {36, 52},
                   {28, 62},
                   {20, 80, corner},
                   {12, 60}});
  return stem + DrawCloth(arch, dark, {.outline = 2});
}

// What the foot stands on, seen around the toes.
Drawing DrawSoleEdge(const OnFoot& on, double thickness) {
  if (thickness <= 0) return {};
  Points edge = Joined({{{-28, 66}}, ToeLine(on.shoe.toe), {{24, 70}}});
  return Outlined(on.Band(Moved(edge, {0, thickness * .45}),
                          {1, thickness, thickness * 1.2, thickness * 1.2, thickness, 1}),
                  on.shoe.sole, Dark(on.shoe.sole, .5), 1.4);
}

Drawing DrawGloss(const OnFoot& on) {
  return on.shoe.cloth.fabric.sheen < .7
             ? Drawing{}
             : Soft(on.Band({{-15, 62}, {-17, 84}, {-9, 99}}, {.5, 5, .5}), white, 1.2, .6);
}

Drawing DrawTrimAt(const Shoe& shoe, Point at, double size) {
  switch (shoe.trim) {
    case Shoe::Trim::None: return {};
    case Shoe::Trim::Bow: return DrawBow(at, size, {shoe.details, satin});
    case Shoe::Trim::Gem:
      return DrawGem(at, size * .5, shoe.details) +
             DrawGem(at + Point{size * .7, size * .1}, size * .3, shoe.details) +
             DrawGem(at + Point{-size * .7, size * .1}, size * .3, shoe.details);
    case Shoe::Trim::Buckle:
      return Stroke(Rectangle(at.x - size * .6, at.y - size * .42, size * 1.2, size * .84, 2), shoe.details,
                    size * .2);
    case Shoe::Trim::Flower: return DrawFlower(at, size * .8, {.petals = shoe.details, .leaves = "#7fa873"});
    case Shoe::Trim::Pearls:
      return DrawPearl(at, size * .32, "#f6efe9") +
             DrawPearl(at + Point{size * .6, 1}, size * .26, "#f6efe9") +
             DrawPearl(at + Point{-size * .6, 1}, size * .26, "#f6efe9");
    case Shoe::Trim::Pompon: return DrawPompon(at, size * .8, shoe.details);
    case Shoe::Trim::Wings: {
      Drawing art;
      for (double s : {-1, 1})
        for (int i = 0; i < 3; ++i)
          art += Outlined(Ellipse(at + Point{s * size * (.5 + .16 * i), -size * .3 * i}, size * .55,
                                  size * .17, s * (-18.0 - 12 * i)),
                          shoe.details, Dark(shoe.details, .4), .8);
      return art;
    }
    case Shoe::Trim::Heart:
      return Outlined(Shape(Moved({{0, size * .6, corner},
                                   {-size * .6, -size * .05},
                                   {-size * .35, -size * .5},
                                   {0, -size * .24, corner},
                                   {size * .35, -size * .5},
                                   {size * .6, -size * .05}},
                                  at)),
                      shoe.details, Dark(shoe.details, .4), 1);
  }
  return {};
}

Drawing DrawAnkleStrap(const OnFoot& on, double y = 0) {
  const Cloth cloth = on.shoe.cloth.Plain();
  return DrawCloth(on.Band({{-14.8, y}, {0, y + 7}, {14.8, y}}, 6), cloth, {.outline = 1.8}) +
         DrawMetal(on.place({{-10, y + 1}, {-10, y + 8}}), 3.6, gold);
}

Drawing DrawClosedShoe(const OnFoot& on) {
  const Shoe& shoe = on.shoe;
  struct Opening {
    double topOuter, topInner;
    Points line;
  };
  Opening opening{22, 22, {{13, 42}, {8, 61}, {-1, 67}, {-11, 61}, {-15.6, 42}}};
  if (shoe.upper == Mule || shoe.upper == Slingback)
    opening = {40, 42, {{16, 54}, {6, 61}, {-4, 62}, {-13, 58}, {-19, 50}}};
  if (shoe.upper == Loafer) opening = {14, 14, {{13, 28}, {8, 40}, {-1, 43}, {-10, 40}, {-15, 28}}};
  if (shoe.upper == Oxford) opening = {2, 2, {{12, 8}, {6, 14}, {-1, 15}, {-8, 14}, {-13, 8}}};
  Points outline = Joined({{{-15.5, opening.topOuter, corner}, {-20, 44}, {-27, 64}},
                           ToeLine(shoe.toe),
                           {{24, 74}, {19.5, 52}, {15.5, opening.topInner, corner}},
                           opening.line});
  Path shape = on.At(outline);
  Drawing inside;
  if (shoe.upper == Loafer)
    inside += Stroke(Line(on.place({{-17, 40}, {-19, 66}, {-4, 86}, {14, 66}, {14, 40}})),
                     Dark(shoe.cloth.colour, .5), 2) +
              Fill(on.Band({{-20, 52}, {-2, 58}, {17, 50}}, 9), Dark(shoe.cloth.colour, .15));
  if (shoe.upper == Oxford)
    inside +=
        Dashed(Line(on.place({{-27, 74}, {-4, 66}, {24, 76}})), Light(shoe.cloth.colour, .5), 1.6, {3, 2.4});
  Drawing art = ShadowOnSkin(on.body, shape, .42, -4) + DrawCloth(shape, shoe.cloth, {.inside = inside}) +
                DrawGloss(on);
  if (shoe.upper == Oxford)
    for (double y = 18; y < 56; y += 9)
      art += Outlined(on.Band({{-8, y}, {0, y + 3}, {8, y}}, 3), shoe.details, "#3a2a20", .6);
  if (shoe.upper == MaryJane)
    art += DrawCloth(on.Band({{-18, 34}, {0, 42}, {16.5, 33}}, 6.5), shoe.cloth.Plain(), {.outline = 1.8}) +
           DrawButton(on.place(Point{-12, 38}), 3, gold);
  if (shoe.upper == Slingback)
    art += DrawCloth(on.Band({{-17, 46}, {-15, 20}, {-14, 8}}, 4.4), shoe.cloth.Plain(), {.outline = 1.6});
  return art + DrawTrimAt(shoe, on.place(Point{-2, shoe.upper == Loafer ? 56.0 : 78.0}), 14);
}

Drawing DrawSandal(const OnFoot& on) {
  const Shoe& shoe = on.shoe;
  std::vector<Path> straps;
  if (shoe.upper == Slide) {
    straps.push_back(
        on.At({{-24, 44, corner}, {0, 50}, {20, 42, corner}, {25, 78, corner}, {0, 84}, {-29, 76, corner}}));
  } else {
    straps.push_back(on.Band({{-26, 62}, {-4, 72}, {22.5, 60}}, 10));
    straps.push_back(on.Band({{-14.8, 0}, {0, 7}, {14.8, 0}}, 6));
  }
  if (shoe.upper == Gladiator) {
    straps.push_back(on.Band({{0, 70}, {-1, 40}, {0, 8}}, 5.4));
    straps.push_back(on.Band({{-19, 36}, {0, 44}, {17, 34}}, 6));
    for (double low = 1.94; low > shoe.top; low -= .13) {
      double middle = low - .06, high = low - .12;
      Point between = Mix(on.body.Edge(on.leg, middle, -1, 1), on.body.Edge(on.leg, middle, 1, 1), .5);
      for (int side : sides)
        straps.push_back(
            Ribbon({on.body.Edge(on.leg, low, side, 1), between, on.body.Edge(on.leg, high, -side, 1)}, 4.6));
    }
  }
  Drawing art = ShadowOnSkin(on.body, Union(straps), .42, 3);
  Path rim = on.Band({{-27, 54}, {-29, 76}, {-19, 96}, {4, 104}, {22, 98}, {26, 78}, {23, 56}},
                     {1, 7, 8, 8, 8, 7, 1});
  art += Outlined(rim, shoe.sole, Dark(shoe.sole, .5), 1.2);
  for (const Path& strap : straps) art += DrawCloth(strap, shoe.cloth, {.outline = 1.8});
  return art + (shoe.upper == Slide ? Drawing{} : DrawMetal(on.place({{-10, 1}, {-10, 7}}), 3.4)) +
         DrawTrimAt(shoe, on.place(Point{-3, 66}), 13);
}

Drawing DrawBoot(const OnFoot& on) {
  const Shoe& shoe = on.shoe;
  int side = SideOf(on.leg);
  // Boots lie close to the leg, or they would show beside narrow trousers.
  Profile easeDown = shoe.upper == Wellington ? Profile{2, 4, 4.5} : Profile{2, 2, 2, 4.5};
  Points outer, inner;
  for (double at : {shoe.top, 1.12, 1.3, 1.5, 1.7, 1.86}) {
    if (at != shoe.top && at <= shoe.top + .04) continue;
    double here = easeDown.At((at - shoe.top) / (2.03 - shoe.top));
    outer.push_back(on.body.Edge(on.leg, at, side, here));
    inner.push_back(on.body.Edge(on.leg, at, -side, here));
  }
  Points foot =
      Joined({{{-18.5, 6}, {-21, 30}, {-28, 60}}, ToeLine(shoe.toe), {{25, 70}, {20, 34}, {18.5, 6}}});
  Point middle = Mix(outer[0], inner[0], .5) + Point{0, 5};
  Points outline = Joined({outer, on.place(foot), Reversed(inner), {middle}});
  outline.front().isCorner = outline[outline.size() - 2].isCorner = corner;
  Path boot = Shape(outline);

  Folds ankle{{on.place({{18, 0}, {6, 9}, {-6, 8}}), 6, .36, .9, 0},
              {on.place({{-17, 12}, {-6, 20}, {6, 18}}), 6, .3, .9, 0}};
  Drawing inside;
  const Points &left = side < 0 ? outer : inner, &right = side < 0 ? inner : outer;
  if (outer.size() > 2) {
    auto down = [&](double across) {
      Points line;
      for (size_t i = 0; i < left.size(); ++i) line.push_back(Mix(left[i], right[i], across));
      return line;
    };
    double width = Distance(outer.back(), inner.back());
    inside += Soft(Ribbon(down(.28), {width * .2, width * .34, width * .2}), Light(shoe.cloth.colour, .8),
                   width * .09, .3 + .3 * shoe.cloth.fabric.sheen);
    inside += Soft(Ribbon(down(.93), {width * .4, width * .5, width * .4}), Dark(shoe.cloth.colour, .6),
                   width * .14, .4);
    if (shoe.hasZip) inside += Dashed(Line(down(side < 0 ? .82 : .18)), "#d8c9a8", 2.6, {2, 1.6});
  }
  Drawing art =
      ShadowOnSkin(on.body, boot) +
      DrawCloth(
          boot, shoe.cloth,
          {.folds = ankle, .print = PrintOf(shoe.cloth, {left, right, 4, 0, 0, 20}), .inside = inside}) +
      DrawGloss(on);
  if (shoe.upper == Wellington) art += Fill(on.Band({{-22, 30}, {0, 37}, {21, 30}}, 4), shoe.details);
  for (int y = -22; shoe.hasLaces && y < 52; y += 10)
    for (int s : sides)
      art += Outlined(on.Band({{7.0 * s, double(y)}, {-7.0 * s, y + 8.0}}, 2.6), shoe.details, "#3a2a20", .6);
  // It covers the rim's corners, but stands out no further than narrow trousers.
  const auto end = [](Point from, Point to) { return Mix(from, to, .08) + Point{0, -4}; };
  if (shoe.fur) art += DrawFur({end(outer[0], inner[0]), middle, end(inner[0], outer[0])}, 22, *shoe.fur);
  return art + DrawTrimAt(shoe, on.place(Point{-2, 42}), 13);
}

Drawing DrawSneaker(const OnFoot& on) {
  const Shoe& shoe = on.shoe;
  bool isHigh = shoe.upper == HighTop;
  double top = isHigh ? -30 : -4;
  Path shape = on.At({{-16, top, corner},
                      {-19, 14},
                      {-24, 40},
                      {-31, 64},
                      {-30, 88},
                      {-18, 104},
                      {-2, 109},
                      {17, 105},
                      {28, 88},
                      {28, 62},
                      {22, 38},
                      {17, 14},
                      {16, top, corner},
                      {0, top + 8}});
  Path cap = on.At({{-28, 78}, {-14, 70}, {-1, 68}, {14, 70}, {26, 77}, {25, 96}, {-2, 108}, {-25, 97}});
  Path tongue = on.At(
      {{-10, top - 9, corner}, {0, top - 12}, {10, top - 9, corner}, {9, 30}, {8, 62}, {-8, 62}, {-9, 30}});
  Path soleEdge = on.Band({{-32, 66}, {-31, 92}, {-18, 107}, {-1, 112}, {17, 108}, {29, 92}, {30, 64}},
                          {2, 15, 17, 17, 17, 15, 2});
  Path soleLine = on.Band({{-31, 74}, {-23, 93}, {-1, 101}, {21, 94}, {29, 74}}, 1.6);
  Drawing inside = Outlined(cap, isHigh ? white : shoe.details, Dark(shoe.details, .4), 1) +
                   Fill(soleEdge, white) + Fill(soleLine, shoe.sole) +
                   Fill(on.At({{-22, 36}, {-14, 42}, {-18, 60}, {-29, 62}}), shoe.details, .9) +
                   Fill(on.At({{21, 36}, {13, 42}, {16, 60}, {27, 62}}), shoe.details, .9);
  Drawing art = ShadowOnSkin(on.body, shape) + DrawCloth(shape, shoe.cloth, {.inside = inside}) +
                DrawCloth(tongue, {Light(shoe.cloth.colour, .25)}, {.outline = 1.8});
  for (double y = top + 12; y < 62; y += 11)
    art += Outlined(on.Band({{-10, y}, {0, y + 3}, {10, y}}, 3.6), white, Dark(white, .5), .7);
  return art;
}

Drawing DrawWorn(const OnFoot& on) {
  const Shoe& shoe = on.shoe;
  Drawing art;
  bool isSneaker = shoe.upper == Sneaker || shoe.upper == HighTop;
  if (!isSneaker)
    art += DrawHeelBehind(on) +
           DrawSoleEdge(on, shoe.platform + (shoe.upper == Loafer || shoe.upper == Oxford ||
                                                     shoe.upper == Boot || shoe.upper == Wellington
                                                 ? 4
                                                 : 0));
  switch (shoe.upper) {
    case Sneaker:
    case HighTop: return art + DrawSneaker(on);
    case Boot:
    case Wellington: return art + DrawBoot(on);
    case Sandal:
    case Gladiator:
    case Slide: return art + DrawSandal(on);
    default: break;
  }
  art += DrawClosedShoe(on);
  return shoe.hasAnkleStrap ? art + DrawAnkleStrap(on) : art;
}

}  // namespace

Drawing Shoe::operator()(const Body& body) const {
  if (body.IsInTray()) return DrawPairInProfile(*this);
  Drawing art;
  for (Limb leg : legs) art += DrawWorn({body, *this, leg, body.End(leg)});
  return art;
}
