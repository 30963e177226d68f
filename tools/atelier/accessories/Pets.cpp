#include "accessories/Pets.h"

#include "body/Figure.h"
#include "draw/Random.h"

namespace {

constexpr double outline = 3;

Drawing Fur(const Path& shape, Colour colour, const Drawing& inside = {}) {
  return DrawCloth(shape, {colour, wool}, {.inside = inside, .outline = outline, .volume = 1.2});
}

Drawing DrawEye(Point at, double size, Colour iris) {
  return Fill(Ellipse(at, size * 1.12, size * 1.2), "#2a1a1c") +
         Fill(Ellipse(at + Point{0, size * .2}, size * .84, size * .84), iris) +
         Fill(Ellipse(at + Point{0, size * .1}, size * .5, size * .62), "#1c1014") +
         Fill(Circle(at + Point{-size * .34, -size * .4}, size * .34), white) +
         Fill(Circle(at + Point{size * .36, size * .46}, size * .16), white, .8);
}

Points Side(Points points, double s) {
  for (Point& point : points) point.x *= s;
  return points;
}

// Tufts along an outline make a coat look soft.
Drawing Tufts(const Points& line, double length, Colour colour) {
  Random random(11);
  Path hairs;
  Points points = Sample(line, int(LengthOf(line) / 7), true), across = Normals(points);
  for (size_t i = 0; i + 1 < points.size(); ++i)
    hairs += Ribbon({points[i] - across[i] * 4,
                     points[i] + across[i] * length * random.From(.5, 1) + Point{0, length * .4}},
                    {9, .6}, 3);
  return Stroke(hairs, Dark(colour, .5), 2.6) + Fill(hairs, colour);
}

}  // namespace

Drawing Pet::Draw() const {
  Colour pale = belly, dark = markColour, inner = Mix("#f2b7b4", coat, .25);
  Drawing art = Soft(Ellipse({0, -2}, 104, 13), "#4a2a3a", 8, .35);

  auto tailShape = [&]() -> Drawing {
    switch (tail) {
      case Tail::Thin:
        return Fur(Ribbon({{60, -26}, {120, -34}, {140, -90}, {118, -134}}, {24, 22, 19, 12}),
                   marks == Marks::Points ? dark : coat);
      case Tail::Bushy:
        return Fur(Shape({{50, -16}, {130, -14}, {166, -70}, {150, -150, corner}, {112, -118}, {84, -70}}),
                   coat, Fill(Ellipse({150, -130}, 36, 34), pale));
      case Tail::Bobble: return DrawPompon({88, -36}, 27, Light(coat, .4));
      case Tail::Curled:
        return Fur(Ribbon({{60, -40}, {112, -60}, {122, -110}, {88, -126}, {76, -98}}, {22, 28, 28, 22, 12}),
                   coat);
    }
    return {};
  };
  art += tailShape();

  Points torso{{0, -196}, {56, -160}, {86, -70}, {78, -12}, {0, -4}, {-78, -12}, {-86, -70}, {-56, -160}};
  Drawing onBody = Fill(Ellipse({0, -92}, 40, 74), pale);
  if (marks == Marks::Stripes)
    for (double s : {-1, 1})
      for (double y : {-130, -100, -70})
        onBody += Fill(Ribbon(Side({{92, y}, {66, y + 5}, {44, y + 2}}, s), {12, 9, 1}), dark, .85);
  if (marks == Marks::Spots)
    for (Point at : {Point{-62, -110}, {-50, -50}, {60, -90}, {48, -140}, {66, -36}, {-30, -150}})
      onBody += Fill(Ellipse(at, 13, 10, at.x), dark);
  if (marks == Marks::Patch) onBody += Fill(Ellipse({66, -90}, 38, 50), dark);
  if (isFluffy) art += Tufts(torso, 17, coat);
  art += Fur(Shape(torso), coat, onBody);
  Colour paw = marks == Marks::Socks ? pale : marks == Marks::Points ? dark : coat;
  for (double s : {-1, 1}) {
    art += Fur(Shape(Side({{16, -96}, {44, -90}, {46, -26}, {44, -4}, {12, -4}, {14, -30}}, s)), coat,
               Fill(Rectangle(s > 0 ? 0 : -60, -34, 60, 40), paw));
    for (double x : {22, 32}) art += Stroke(Polyline({{s * x, -12}, {s * x, -4}}), Dark(paw, .5), 2.4);
    art += Fur(Ellipse({s * 68, -14}, 30, 15), paw);
  }

  // Head, about 200 wide around its own middle.
  Drawing head;
  for (double s : {-1, 1}) {
    Colour ear = marks == Marks::Points || (marks == Marks::Patch && s > 0) ? dark : coat;
    switch (ears) {
      case Ears::Pointed:
        head += Fur(Shape(Side({{24, -50, corner}, {66, -128, corner}, {94, -26, corner}}, s)), ear) +
                Fill(Shape(Side({{42, -56, corner}, {66, -106, corner}, {82, -42, corner}}, s)), inner);
        break;
      case Ears::Tufted:
        head += Fur(Shape(Side({{30, -50, corner}, {84, -112, corner}, {96, -30, corner}}, s)), ear) +
                Fill(Shape(Side({{50, -56, corner}, {80, -96, corner}, {84, -44, corner}}, s)), inner);
        break;
      case Ears::Long:
        head +=
            Fur(Shape(Side({{12, -50, corner}, {6, -150}, {36, -222}, {62, -150}, {56, -46, corner}}, s)),
                ear) +
            Fill(Shape(Side({{24, -66, corner}, {22, -144}, {36, -190}, {50, -144}, {44, -64, corner}}, s)),
                 inner);
        break;
      case Ears::Round:
        head += Fur(Circle({s * 72, -58}, 34), ear) + Fill(Circle({s * 72, -56}, 20), inner);
        break;
      default: break;
    }
  }
  Points skull{{0, -86}, {58, -70}, {94, -12}, {76, 48}, {0, 70}, {-76, 48}, {-94, -12}, {-58, -70}};
  Drawing onHead = Fill(Ellipse({0, 34}, 42 * muzzle, 32 * muzzle), pale);
  if (marks == Marks::Mask || marks == Marks::Points)
    onHead = Fill(Ellipse({0, 22}, 58, 50), dark, .85) +
             (marks == Marks::Mask ? Fill(Ellipse({0, 40}, 34, 24), pale) : Drawing{});
  if (marks == Marks::Mask)
    for (double s : {-1, 1}) onHead += Fill(Ellipse({s * 44, -8}, 34, 28, s * 20), dark);
  if (marks == Marks::Patch) onHead += Fill(Ellipse({48, -10}, 36, 42), dark);
  if (marks == Marks::Stripes)
    for (double x : {-26, 0, 26}) onHead += Fill(Ribbon({{x, -92}, {x * .7, -58}}, {11, 1}), dark, .85);
  if (marks == Marks::Spots)
    onHead += Fill(Ellipse({-62, -40}, 14, 11), dark) + Fill(Ellipse({34, -64}, 10, 8), dark);
  if (isFluffy) head += Tufts(skull, 20, coat);
  head += Fur(Shape(skull), coat, onHead);
  if (ears == Ears::Floppy)
    for (double s : {-1, 1})
      head += Fur(Shape(Side({{52, -76, corner}, {92, -70}, {118, 0}, {108, 58}, {80, 44}, {74, -20}}, s)),
                  marks == Marks::Patch || marks == Marks::Spots ? dark : Dark(coat, .18));
  if (ears == Ears::Curly)
    for (double s : {-1, 1})
      head += DrawPompon({s * 92, -12}, 30, coat) + DrawPompon({s * 98, 24}, 32, Light(coat, .1));
  if (ears == Ears::Curly)
    head += DrawPompon({-26, -76}, 30, coat) + DrawPompon({26, -76}, 30, coat) +
            DrawPompon({0, -88}, 34, Light(coat, .2));
  for (double s : {-1, 1}) head += DrawEye({s * 40, -6}, 17, eyes);
  head += Fill(Shape({{-13 * muzzle, 16}, {0, 13}, {13 * muzzle, 16}, {0, 30, corner}}),
               hasWhiskers ? Colour("#d98a8f") : Colour("#33222a")) +
          Fill(Ellipse({-4, 18}, 4, 2), white, .6);
  head += Stroke(Line({{0, 30}, {0, 38}}), "#4a2a30", 2.6) +
          Stroke(Line({{-18, 40}, {-9, 46}, {0, 38, corner}, {9, 46}, {18, 40}}), "#4a2a30", 2.6);
  if (hasWhiskers)
    for (double s : {-1, 1})
      for (double y : {26, 34, 42})
        head += Stroke(Line({{s * 30, y}, {s * 96, y + (y - 34) * 1.2}}), white, 1.8, .9);
  if (hasHorn) {
    head += DrawCloth(Polygon({{-13, -78}, {13, -78}, {4, -170}}), {"#f8dc8a", metallic}, {.outline = 2.4});
    for (int i = 0; i < 3; ++i)
      head += Stroke(Polyline({{-10.0 + 3 * i, -92.0 - 22 * i}, {11.0 - 2 * i, -100.0 - 22 * i}}), "#c98f3c",
                     2.4);
    for (Point at : {Point{-20, -84}, {-46, -66}, {-68, -36}, {-80, -2}, {-84, 34}})
      head += DrawPompon(at, 24, at.y < -40 ? markColour : Light(markColour, .3));
  }
  if (hasBow) head += DrawBow({58, -74}, 30, {collar, satin});

  Drawing band =
      DrawCloth(Ribbon({{-52, -150}, {0, -136}, {52, -150}}, 15), {collar, leather}, {.outline = 2.4}) +
      DrawCharm(charm, {0, -134}, 27, gold);
  return (art + band + head.Moved({0, -212})).Placed(::Scale(size));
}

Drawing Bird::Draw() const {
  Drawing art = Soft(Ellipse({0, -2}, 70, 10), "#4a2a3a", 7, .35);
  auto foot = [&](double x) {
    return Stroke(Polyline({{x, -16}, {x, -2}}), other, 6) +
           Stroke(Polyline({{x - 13, 0}, {x, -6}, {x + 13, 0}}), other, 6);
  };
  if (kind == Kind::Flamingo) {
    art += Stroke(Polyline({{-4, -150}, {-4, -4}}), other, 6) +
           Stroke(Polyline({{16, -150}, {30, -90}, {2, -70}}), other, 6) + foot(-4);
    art +=
        Fur(Shape({{-60, -190}, {0, -232}, {64, -206}, {96, -160, corner}, {20, -142}, {-44, -150}}), coat);
    art += Fur(Ribbon({{-48, -196}, {-76, -262}, {-30, -320}, {-46, -372}}, {34, 24, 20, 24}), coat) +
           Fur(Ellipse({-52, -382}, 26, 21), coat);
    art += Fill(
        Shape({{-74, -388, corner}, {-110, -374}, {-104, -346, corner}, {-84, -362}, {-70, -368, corner}}),
        "#33222a");
    return art + DrawEye({-54, -388}, 6, "#f8d451") +
           Fill(Ribbon({{0, -200}, {50, -190}, {80, -170}}, {4, 20, 4}), Dark(coat, .2), .6);
  }
  art += foot(-22) + foot(22);
  Path body =
      Shape({{0, -236}, {58, -206}, {74, -110}, {50, -20}, {0, -10}, {-50, -20}, {-74, -110}, {-58, -206}});
  Drawing inside = Fill(Ellipse({0, -84}, 46, 70), belly);
  if (kind == Kind::Owl)
    for (int row = 0; row < 4; ++row)
      for (int i = -2; i <= 2; ++i)
        inside += Stroke(Line({{i * 17.0 - 7, -122.0 + row * 24},
                               {i * 17.0, -114.0 + row * 24},
                               {i * 17.0 + 7, -122.0 + row * 24}}),
                         Dark(belly, .3), 2.4);
  art += Fur(body, coat, inside);
  for (double s : {-1, 1}) {
    Points wing = Side({{56, -170, corner}, {96, -110}, {84, -44, corner}, {60, -70}}, s);
    art += Fur(Shape(wing), kind == Kind::Parrot ? other : Dark(coat, .15));
    if (kind == Kind::Owl)
      art += Fur(Shape(Side({{20, -228, corner}, {66, -268, corner}, {64, -200, corner}}, s)), coat) +
             Fur(Circle({s * 28, -184}, 31), Light(coat, .55));
    if (kind == Kind::Penguin) art += Fill(Ellipse({s * 22, -182}, 25, 28), belly);
    art += DrawEye({s * 26, -184}, kind == Kind::Owl ? 17 : 11, kind == Kind::Owl ? "#f0a93c" : "#3a2a28");
  }
  art += DrawCloth(Shape({{-13, -174, corner}, {0, -180}, {13, -174, corner}, {0, -150, corner}}),
                   {other, satin}, {.outline = 2.2});
  if (kind == Kind::Parrot)
    art += DrawCharm(Charm::Feather, {}, 40, other).Placed(Move({0, -230}) * Turn(170)) +
           DrawCharm(Charm::Feather, {}, 36, coat).Placed(Move({6, -230}) * Turn(205));
  return art + DrawBow({0, -138}, 18, {"#d0273c", satin});
}
