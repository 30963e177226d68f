/*
 * Turns a kind of charm, one or two colours and a size into a finished drawing. Each charm is
 * composed once in fixed coordinates, with the point it hangs from at the origin and y growing
 * downwards, and the outer function then scales and moves the result to its place. Most shapes go
 * through one helper that gives them a dark edge and a clipped highlight; gems, pearls, flowers
 * and bows come from shared drawing functions. Parts are added with +, and later parts lie over
 * earlier ones, so the order of the terms matters.
 */
#include "trims/Charms.h"

#include "draw/Transform.h"

namespace {

// All are drawn in a square of 100 that hangs from the middle of its upper side.
Path Star(double outer, double inner, int tips, Point centre) {
  // Walks once round the centre through twice as many points as there are tips, alternating outer
  // and inner radius. The first point, at -90 degrees, is a tip that faces up. With 5 tips the
  // step is 36 degrees: tip at -90, notch at -54, tip at -18. The 180.0 keeps the division from
  // being cut to whole degrees, which 7 tips would need.
  Points points;
  for (int i = 0; i < 2 * tips; ++i)
    points.push_back(centre + Polar(i % 2 ? inner : outer, 180.0 * i / tips - 90));
  return Polygon(points);
}

Drawing Enamelled(const Path& shape, Colour colour) {
  // The shine is the shape itself in white, shifted up and to the left. It must be clipped after
  // the shift, or it would stick out beyond the edge there.
  Drawing light = Soft(shape, white, 7, .5).Moved({-9, -11}).Inside(shape);
  return Outlined(shape, colour, Dark(colour, .55), 5) + light;
}

// Only the flower's heart, the butterfly's body, the tassel's cap and the lantern's cord and
// fittings use the metal colour; the other charms ignore it. The square is a guide and not a
// limit: the feather reaches down to 168 and the tassel to 158, so a caller has to leave room
// below.
Drawing DrawInSquare(Charm charm, Colour colour, Colour metal) {
  constexpr Point middle{0, 50};
  switch (charm) {
    case Charm::Gem: return DrawGem(middle, 46, colour);
    case Charm::Drop: {
      Path drop = Shape({{0, 0, corner}, {26, 40}, {34, 68}, {0, 100}, {-34, 68}, {-26, 40}});
      return Outlined(drop, colour, "#fff3d0", 5) +
             Fill(Shape({{0, 12, corner}, {-20, 46}, {-22, 70}, {-4, 60}}), Light(colour, .7), .8) +
             Fill(Ellipse({12, 78}, 12, 7, -30), white, .5);
    }
    case Charm::Pearl: return DrawPearl(middle, 44, colour);
    case Charm::Heart:
      return Enamelled(Shape({{0, 96, corner}, {-48, 36}, {-30, 6}, {0, 24, corner}, {30, 6}, {48, 36}}),
                       colour);
    case Charm::Star: return Enamelled(Star(52, 22, 5, middle), colour);
    case Charm::Moon:
      return Enamelled(Shape({{22, 4, corner},
                              {-28, 16},
                              {-46, 50},
                              {-28, 84},
                              {22, 96, corner},
                              {-6, 74},
                              {-12, 50},
                              {-6, 26}}),
                       colour);
    case Charm::Sun:
      return Enamelled(Star(54, 34, 10, middle), colour) + Stroke(Circle(middle, 20), Light(colour, .7), 5);
    case Charm::Flower: return DrawFlower(middle, 46, {.petals = colour, .heart = metal});
    case Charm::Leaf:
      return Enamelled(Shape({{0, 0, corner}, {30, 34}, {20, 72}, {0, 104, corner}, {-20, 72}, {-30, 34}}),
                       colour) +
             Stroke(Line({{0, 8}, {0, 94}}), Dark(colour, .4), 4);
    case Charm::Feather: {
      Drawing art =
          Outlined(Shape({{0, 0, corner}, {26, 50}, {20, 110}, {0, 168, corner}, {-20, 110}, {-26, 50}}),
                   colour, Dark(colour, .45), 4) +
          Stroke(Line({{0, 0}, {0, 158}}), Dark(colour, .45), 5);
      // Seven pairs of barbs, from y 30 to y 138. Each falls 16 towards its outer end, so the last
      // pair ends at 154, just before the shaft does at 158.
      for (double y = 30; y < 140; y += 18)
        for (double s : {-1, 1}) art += Stroke(Polyline({{0, y}, {s * 20, y + 16}}), Dark(colour, .25), 3);
      return art;
    }
    case Charm::Shell: {
      Drawing art = Enamelled(
          Shape({{-12, 0, corner}, {12, 0, corner}, {46, 46}, {40, 86}, {0, 98}, {-40, 86}, {-46, 46}}),
          colour);
      // The ribs fan out from the hinge: the factor .3 draws their upper ends together, so the
      // outer ones start at 8.4 from the middle, within the hinge's half width of 12, and end at
      // 28.
      for (double x : {-28, -10, 10, 28}) art += Stroke(Line({{x * .3, 6}, {x, 88}}), Dark(colour, .3), 4);
      return art;
    }
    case Charm::Bow: return DrawBow({0, 36}, 42, {colour, satin});
    case Charm::Cherry: {
      Drawing art = Stroke(Line({{-22, 58}, {-8, 20}, {6, 0}}), "#5c8a55", 6) +
                    Stroke(Line({{24, 64}, {18, 24}, {6, 0}}), "#5c8a55", 6) +
                    Fill(Shape({{6, 0, corner}, {30, -8}, {50, 4, corner}, {28, 14}}), "#6fa35f");
      for (Point at : {Point{-24, 74}, {26, 80}}) art += Enamelled(Circle(at, 23), colour);
      return art;
    }
    case Charm::Butterfly: {
      Drawing art;
      for (double s : {-1, 1})
        art +=
            Enamelled(Shape({{0, 48, corner}, {s * 20, 4}, {s * 56, 0}, {s * 56, 40}, {s * 20, 56}}),
                      colour) +
            Enamelled(Shape({{0, 52, corner}, {s * 34, 56}, {s * 42, 84}, {s * 18, 94}}), Light(colour, .4));
      return art + Fill(Ribbon({{0, 28}, {0, 84}}, {6, 10, 4}), metal);
    }
    case Charm::Snowflake: {
      Drawing art;
      // Six arms, 60 degrees apart. Starting at 30 puts one at 270, which runs straight up from
      // the middle to the hanging point.
      for (int angle = 30; angle < 390; angle += 60) {
        art += Stroke(Polyline({middle, middle + Polar(50, angle)}), colour, 9);
        for (int turn : {-42, 42})
          art += Stroke(
              Polyline({middle + Polar(26, angle), middle + Polar(26, angle) + Polar(17, angle + turn)}),
              colour, 7);
      }
      return art + Fill(Circle(middle, 9), white);
    }
    case Charm::Bolt:
      return Enamelled(Polygon({{12, 0}, {-34, 58}, {-6, 58}, {-18, 104}, {34, 40}, {6, 40}}), colour);
    case Charm::Tassel: {
      Drawing art;
      // Nine threads that spread from 12 to 26.4 on either side. For negative odd i the remainder
      // is -1, which still counts as true, so the two tones alternate across the whole width. The
      // cap comes last and covers the upper ends, which start at y 24.
      for (int i = -4; i <= 4; ++i)
        art += Fill(Ribbon({{i * 3.0, 24}, {i * 6.0, 90}, {i * 6.6, 158}}, {8, 10, 7}),
                    i % 2 ? colour : Dark(colour, .2));
      return art + DrawMetal({{0, 0}, {0, 30}}, 24, metal);
    }
    case Charm::Disc:
      return Enamelled(Circle(middle, 46), colour) + Stroke(Circle(middle, 32), Dark(colour, .3), 4) +
             Fill(Star(20, 8, 6, middle), Light(colour, .7));
    case Charm::Key:
      return Stroke(Circle({0, 24}, 20), colour, 11) + Stroke(Polyline({{0, 44}, {0, 104}}), colour, 11) +
             Stroke(Polyline({{0, 82}, {22, 82}}), colour, 10) +
             Stroke(Polyline({{0, 100}, {18, 100}}), colour, 10);
    case Charm::Crown:
      return Enamelled(Polygon({{-44, 88}, {-50, 20}, {-22, 50}, {0, 6}, {22, 50}, {50, 20}, {44, 88}}),
                       colour) +
             DrawGem({0, 70}, 13, "#c93756");
    case Charm::Clover: {
      Drawing art = Stroke(Line({{0, 50}, {6, 84}, {16, 102}}), Dark(colour, .3), 7);
      // Four leaves on the diagonals. Neighbouring centres are about 35 apart and the radius is
      // 21, so the leaves overlap and leave no gap; they also cover the top of the stem drawn
      // before them.
      for (int angle = 45; angle < 405; angle += 90)
        art += Enamelled(Circle(Point{0, 44} + Polar(25, angle), 21), colour);
      return art;
    }
    case Charm::Anchor:
      return Stroke(Circle({0, 12}, 10), colour, 8) + Stroke(Polyline({{0, 22}, {0, 94}}), colour, 11) +
             Stroke(Polyline({{-24, 36}, {24, 36}}), colour, 9) +
             Stroke(Line({{-42, 62}, {-30, 88}, {0, 98}, {30, 88}, {42, 62}}), colour, 10);
    case Charm::Bee: {
      Drawing art;
      for (double s : {-1, 1})
        art += Outlined(Ellipse({s * 30, 34}, 28, 15, s * -28), "#eef6fb", "#8aa0b0", 3);
      art += Enamelled(Ellipse({0, 58}, 24, 38), colour);
      for (double y : {46, 66, 84}) art += Stroke(Polyline({{-20, y}, {20, y}}), "#3a2a20", 8);
      return art + Fill(Circle({0, 18}, 13), "#3a2a20");
    }
    case Charm::Strawberry: {
      Drawing art = Enamelled(Shape({{-36, 24}, {0, 12}, {36, 24}, {30, 66}, {0, 102}, {-30, 66}}), colour);
      for (Point at : {Point{-16, 40}, {14, 38}, {0, 58}, {-12, 74}, {16, 66}})
        art += Fill(Ellipse(at, 3, 5), "#ffe9a8");
      for (double angle : {20, 70, 110, 160})
        art += Fill(Shape({{0, 14, corner},
                           Point{0, 14} + Polar(20, angle - 16),
                           Corner(Point{0, 14} + Polar(34, angle)),
                           Point{0, 14} + Polar(20, angle + 16)}),
                    "#5c8a55");
      return art;
    }
    case Charm::Lantern: {
      // The glow lies under the body, so what remains of it is mainly a halo fading out at 60. The
      // ribs share the body's half height of 36 and therefore all meet at y 14 and y 86, where the
      // two metal fittings cover the joins.
      Drawing art =
          Stroke(Polyline({{0, 0}, {0, 14}}), metal, 4) + Stroke(Polyline({{0, 84}, {0, 116}}), colour, 9) +
          Fill(Circle(middle, 60), RadialGradient{middle, 60, {{0, "#ffd27a", .5}, {1, "#ffd27a", 0}}}) +
          Outlined(Ellipse(middle, 46, 36), colour, Dark(colour, .5), 4) +
          Fill(Ellipse(middle, 22, 32), Light(colour, .75), .55);
      for (double rib : {16.0, 33.0}) art += Stroke(Ellipse(middle, rib, 36), Dark(colour, .35), 2.5);
      return art + Fill(Rectangle(-17, 10, 34, 9, 3) + Rectangle(-17, 81, 34, 9, 3), metal);
    }
    case Charm::Rose: {
      Drawing art;
      // Rings go from the outside in, so that smaller petals lie on larger ones. Radii are 24, 18
      // and 12 at distances 24, 16 and 8 from the middle, which makes the flower reach 48, 34 and
      // 20. Each ring is turned by 36 degrees, half the step between petals, to set its petals
      // over the gaps of the ring before.
      for (int ring = 0; ring < 3; ++ring) {
        const double radius = 24 - 6 * ring;
        const Colour tone = ring == 0 ? Light(colour, .2) : Dark(colour, .12 * (ring - 1));
        for (int petal = 0; petal < 5; ++petal)
          art += Outlined(Circle(middle + Polar(radius - 2 * ring, 72 * petal + 36 * ring), radius), tone,
                          Dark(colour, .35), 1.5);
      }
      return art + Fill(Circle(middle, 6), Dark(colour, .45));
    }
  }
  // Reached only by a value without a case above; such a charm gives an empty drawing and no
  // error.
  return {};
}

}  // namespace

Drawing DrawCharm(Charm charm, Point top, double size, Colour colour, Colour metal) {
  // Scaling comes first, about the hanging point, so that point lands exactly on top whatever the
  // size. At size 40 the factor is .4: the middle of the square ends up 20 below top, and a
  // feather's tip 67.2 below.
  return DrawInSquare(charm, colour, metal).Placed(Move(top) * Scale(size / 100));
}
