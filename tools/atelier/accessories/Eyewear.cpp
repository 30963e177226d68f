/*
 * Draws glasses, a carnival mask and small charms on the cheeks, in head units around one shared
 * eye line. One side is worked out from a factor of -1 or 1 on x and the other mirrors it. Each
 * drawing is built from back to front and placed with body.Head() at the end.
 */
#include "accessories/Eyewear.h"

namespace {

constexpr double eyes = 191;

// x is the side, -1 or 1, and multiplies the horizontal coordinates, so one list of points serves
// both lenses. Ski gives an empty path because its single lens spans both eyes and is drawn by the
// caller.
Path LensOf(Glasses::Shape shape, double x) {
  constexpr double y = eyes;
  using enum Glasses::Shape;
  switch (shape) {
    case Round: return Ellipse({52 * x, y + 2}, 41, 35);
    case Oval: return Ellipse({52 * x, y + 4}, 41, 24);
    case Cat:
      return Shape({{12 * x, y - 14},
                    {40 * x, y - 27},
                    {78 * x, y - 30},
                    {108 * x, y - 38, corner},
                    {92 * x, y + 14},
                    {58 * x, y + 30},
                    {24 * x, y + 20}});
    case Square:
      return Shape({{12 * x, y - 24, corner},
                    {52 * x, y - 29},
                    {96 * x, y - 25, corner},
                    {90 * x, y + 26, corner},
                    {52 * x, y + 32},
                    {17 * x, y + 26, corner}});
    case Aviator:
      return Shape({{12 * x, y - 20},
                    {50 * x, y - 27},
                    {95 * x, y - 20},
                    {92 * x, y + 16},
                    {62 * x, y + 44},
                    {28 * x, y + 30}});
    case Heart:
      return Shape({{54 * x, y + 46, corner},
                    {10 * x, y - 4},
                    {24 * x, y - 32},
                    {54 * x, y - 16, corner},
                    {84 * x, y - 32},
                    {100 * x, y - 4}});
    case Star: {
      Points points;
      // Ten corners 36 degrees apart, with radius 48 for the tips and 26 between them. Starting at
      // -90 puts the first tip on top.
      for (int i = 0; i < 10; ++i)
        points.push_back(Corner(Point{54 * x, y + 2} + Polar(i % 2 ? 26 : 48, 36 * i - 90)));
      return ::Shape(points);
    }
    case Ski: return {};
  }
  return {};
}

}  // namespace

Drawing Glasses::operator()(const Body& body) const {
  Drawing art;
  if (shape == Shape::Ski) {
    // Inside Glasses, Shape is the enum, so the function that makes a path needs the leading
    // colons.
    Path lens = ::Shape({{-104, eyes - 34},
                         {0, eyes - 42},
                         {104, eyes - 34},
                         {106, eyes + 26},
                         {36, eyes + 40},
                         {0, eyes + 22},
                         {-36, eyes + 40},
                         {-106, eyes + 26}});
    LinearGradient tint{
        {-100, 0},
        {100, 0},
        {{0, lenses.value_or("#5b8fe0")}, {.5, Light(lenses.value_or("#5b8fe0"), .7)}, {1, "#e98aa0"}}};
    // The strap comes first and runs under the lens. The tint is filled after the wide stroke and
    // covers the part of it that lies within the lens.
    art = DrawCloth(Ribbon({{-130, eyes - 4}, {0, eyes - 8}, {130, eyes - 4}}, 34), {Dark(frame, .2), jersey},
                    {.outline = 4}) +
          Stroke(lens, frame, 22) + Fill(lens, tint) +
          Fill(Polygon({{-60, eyes + 40}, {-20, eyes - 44}, {0, eyes - 44}, {-40, eyes + 40}}), white, .3)
              .Inside(lens);
    return art.Placed(body.Head());
  }
  for (int s : sides) {
    double x = s;
    Path lens = LensOf(shape, x);
    // The side only shifts these points and doesn't mirror them, so the glints on both lenses
    // slant the same way, as from one light.
    Path glint = Polygon({{x * 50 - 50, eyes + 30},
                          {x * 50 - 10, eyes - 34},
                          {x * 50 + 10, eyes - 34},
                          {x * 50 - 30, eyes + 30}});
    if (lenses)
      art += Fill(
          lens,
          LinearGradient{{0, eyes - 30}, {0, eyes + 34}, {{0, *lenses, .95}, {1, Light(*lenses, .45), .72}}});
    else
      art += Fill(lens, white, .16);
    // The dark stroke is wider than the one in the frame's colour over it, 8 against 6 for tinted
    // lenses, which leaves a thin dark rim on both edges.
    art += Fill(glint, white, .22).Inside(lens) + Stroke(lens, Dark(frame, .4), lenses ? 8 : 5.4) +
           Stroke(lens, frame, lenses ? 6 : 4) +
           Fill(Ribbon({{92 * x, eyes - 12}, {114 * x, eyes - 8}}, 6), frame);
  }
  return (art + Fill(Ribbon({{-13, eyes - 8}, {0, eyes - 13}, {13, eyes - 8}}, 5.4), frame))
      .Placed(body.Head());
}

Drawing EyeMask::operator()(const Body& body) const {
  Path mask = Shape({{0, eyes - 22, corner},
                     {50, eyes - 48},
                     {112, eyes - 58, corner},
                     {106, eyes + 12},
                     {60, eyes + 42},
                     {18, eyes + 26},
                     {0, eyes + 12},
                     {-18, eyes + 26},
                     {-60, eyes + 42},
                     {-106, eyes + 12},
                     {-112, eyes - 58, corner},
                     {-50, eyes - 48}});
  Path holes;
  for (int s : sides) holes += Ellipse({s * 50.0, eyes + 2}, 35, 21, s * -8);
  Drawing art;
  if (hasFeathers)
    for (int i = 0; i < 5; ++i)
      art += DrawCharm(Charm::Feather, {}, 58, i % 2 ? other : Light(colour, .3))
                 .Placed(Move({100, eyes - 50}) * Turn(140 + 22.0 * i));
  art += DrawCloth(mask, {colour, satin, Damask(Light(colour, .35), .7)}, {.outline = 4}) +
         Stroke(mask, other, 4) + Stroke(holes, other, 8) + DrawGem({0, eyes - 30}, 10, other);
  // The holes are cut last, through everything drawn so far, so the 8 wide stroke around them
  // keeps only its outer part.
  return art.Outside(holes).Placed(body.Head());
}

Drawing FaceGems::operator()(const Body& body) const {
  // The four charms climb outwards from the cheek to the level of the eyes: y is 224, 221, 212 and
  // 189, while the size falls from 16 to 8.8.
  Drawing art;
  for (int s : sides)
    for (int i = 0; i < 4; ++i)
      art += DrawCharm(charm, {s * (50.0 + 13 * i), 224.0 - 6 * i * i * .5 - (i == 3 ? 8 : 0)}, 16 - 2.4 * i,
                       i % 2 ? Light(colour, .4) : colour);
  return art.Placed(body.Head());
}
