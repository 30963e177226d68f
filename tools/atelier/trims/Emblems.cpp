/*
 * Draws the prints, pocket and hood of casual tops. A print is first made around the origin in
 * fixed units, then scaled and moved to the breast; the band is the exception, since it has to
 * follow the body's width and is built from body points. Later terms of a sum cover earlier ones,
 * so grounds come before details.
 */
#include "trims/Emblems.h"

namespace {

// Gives 2 * tips points that alternate between the two radii. With 5 tips the step is 36 degrees:
// an outer point at -90, which is straight up, then an inner one at -54.
Points StarPoints(int tips, double outer, double inner) {
  Points points;
  for (int i = 0; i < 2 * tips; ++i) points.push_back(Polar(i % 2 ? inner : outer, 180.0 * i / tips - 90));
  return points;
}

// Drawn around 0, about 70 wide.
Drawing DrawMotif(Emblem::Kind kind, Colour colour, Colour other) {
  using enum Emblem::Kind;
  // What the second colour does depends on the motif: details, an outline or the ground. Heart,
  // Number, Rainbow, Lips and Snowflake do not use it.
  switch (kind) {
    case Heart:
      return Fill(Shape({{0, 30, corner}, {-33, -4}, {-19, -28}, {0, -14, corner}, {19, -28}, {33, -4}}),
                  colour) +
             Fill(Ribbon({{-22, -6}, {-17, -17}, {-9, -19}}, {1, 4, 1}), white, .5);
    case Star:
      return Fill(Polygon(StarPoints(5, 36, 15)), colour) + Fill(Polygon(StarPoints(5, 21, 9)), other);
    // The rays start at radius 20 and the disc ends at 18, which leaves a thin gap between them.
    case Sun: {
      Drawing art;
      for (int angle = 0; angle < 360; angle += 30)
        art += Fill(Polygon({Polar(20, angle - 8), Polar(37, angle), Polar(20, angle + 8)}), colour);
      return art + Fill(Circle({}, 18), colour) + Stroke(Circle({}, 14), other, 2);
    }
    case Cat: {
      Drawing art = Fill(
          Shape({{-30, 4}, {-28, -30, corner}, {-13, -19}, {13, -19}, {28, -30, corner}, {30, 4}, {0, 26}}),
          colour);
      for (double s : {-1, 1}) {
        art += Fill(Ellipse({s * 13, -2}, 4.6, 6), other) + Fill(Ellipse({s * 13, -1}, 2, 4), black);
        // The term y - 9 spreads the whiskers: the one at 7 rises to 5 at its outer end, the one
        // at 12 falls to 15.
        for (double y : {7, 12}) art += Stroke(Line({{s * 13, y}, {s * 34, y + (y - 9)}}), other, 1.4);
      }
      return art + Fill(Polygon({{-3.5, 6}, {3.5, 6}, {0, 10}}), other) +
             Stroke(Line({{-7, 14}, {0, 12}, {7, 14}}), other, 1.6);
    }
    case Bolt:
      return Outlined(Polygon({{8, -36}, {-20, 6}, {-2, 6}, {-9, 36}, {21, -8}, {3, -8}}), colour, other, 3);
    case Number:
      return Stroke(Polyline({{-26, -22}, {-14, -30}, {-14, 28}}), colour, 9) +
             Stroke(Line({{2, -18}, {14, -29}, {26, -16}, {12, 8}, {2, 27, corner}, {28, 27}}), colour, 9);
    case Flower: {
      Drawing art;
      for (int angle = 0; angle < 360; angle += 60)
        art += Fill(Ellipse(Polar(19, angle), 15, 11, angle), colour);
      return art + Fill(Circle({}, 11), other);
    }
    case Rainbow: {
      Drawing art;
      constexpr Colour bows[] = {"#e2574c", "#f6a64a", "#f8d451", "#5fb878", "#5b8fe0"};
      for (int i = 0; i < 5; ++i) {
        // The radii are 38, 32, 26, 20 and 14. The step equals the stroke width of 6, so the bows
        // touch without gaps; change both together.
        double r = 38 - 6.0 * i;
        art += Stroke(Line({{-r, 16}, {-r * .7, 16 - r * .72}, {0, 16 - r}, {r * .7, 16 - r * .72}, {r, 16}}),
                      bows[i], 6);
      }
      // The clouds come last to cover the feet of the bows.
      return art +
             Fill(Circle({-28, 18}, 9) + Circle({-18, 16}, 8) + Circle({28, 18}, 9) + Circle({18, 16}, 8),
                  white);
    }
    // The snow shares the summit and its outer points lie on the two slopes, so moving the peak
    // means moving the cap too.
    case Mountain:
      return Fill(Circle({0, 0}, 37), other) +
             Fill(Polygon({{-34, 16}, {-10, -22}, {6, 2}, {14, -8}, {34, 16}, {20, 30}, {-20, 30}}), colour) +
             Fill(Polygon({{-10, -22}, {-20, -6}, {-11, -9}, {-4, -4}, {-1, -8}}), white);
    // Both lips use the same line through {0, 3}, so no gap opens between them.
    case Lips: {
      Path upper =
               Shape({{-36, 0, corner}, {-14, -17}, {0, -10, corner}, {14, -17}, {36, 0, corner}, {0, 3}}),
           lower = Shape({{-36, 0, corner}, {0, 3}, {36, 0, corner}, {14, 19}, {-14, 19}});
      return Fill(upper, Dark(colour, .2)) + Fill(lower, colour) +
             Fill(Ellipse({-8, 10}, 9, 3, -8), white, .5);
    }
    case Crown:
      return Fill(Polygon({{-34, 22}, {-38, -18}, {-18, 0}, {0, -28}, {18, 0}, {38, -18}, {34, 22}}),
                  colour) +
             Fill(Circle({0, 10}, 5) + Circle({-18, 11}, 4) + Circle({18, 11}, 4), other);
    case Snowflake: {
      Drawing art;
      // Starting at 30 gives arms at 30, 90 and so on to 330, so that one pair stands upright.
      for (int angle = 30; angle < 390; angle += 60) {
        art += Stroke(Polyline({{}, Polar(36, angle)}), colour, 4);
        for (int turn : {-40, 40})
          art +=
              Stroke(Polyline({Polar(20, angle), Polar(20, angle) + Polar(12, angle + turn)}), colour, 3.4);
      }
      return art;
    }
    // Has no motif around the origin; the caller draws it before it gets here.
    case Band: return {};
  }
  return {};
}

}  // namespace

// The stripes lie .32 of a ring above and below the middle of the band. Other kinds are scaled
// about their own origin first and then moved, so the scale does not shift their place on the
// breast.
Drawing Emblem::operator()(const Body& body, const Piece&) const {
  if (kind == Kind::Band) {
    auto row = [&](double ring) {
      return Points{body.At(-1.3, ring), body.At(0, ring + .12), body.At(1.3, ring)};
    };
    return Fill(Ribbon(row(6.2), 26), colour) + Fill(Ribbon(row(5.88), 5), other) +
           Fill(Ribbon(row(6.52), 5), other);
  }
  return DrawMotif(kind, colour, other).Placed(Move(body.At(0, 6.15)) * Scale(.92));
}

Drawing KangarooPocket::operator()(const Body& body) const {
  // The points at .42 are not corners, so the hand openings curve between the narrow top and the
  // wide base.
  Path pocket = Shape({Corner(body.At(-.36, 7.9)), Corner(body.At(.36, 7.9)), body.At(.42, 8.3),
                       Corner(body.At(.66, 8.75)), Corner(body.At(.64, 9.2)), Corner(body.At(-.64, 9.2)),
                       Corner(body.At(-.66, 8.75)), body.At(-.42, 8.3)});
  return DrawCloth(pocket, cloth.Plain(), {.outline = 1.8, .volume = .6});
}

Drawing RestingHood::operator()(const Body& body) const {
  Drawing art;
  // The strings wait for a second loop, so that neither half of the hood can cover one.
  for (int s : sides) {
    // The same line is the spine of the ribbon and its fold. The middle point is pushed out by 6
    // to round the hood over the shoulder.
    Points line{body.At(s * .99, 1.4), body.At(s * .92, 3.0) + Point{6.0 * s, 0}, body.At(s * .1, 4.4)};
    art +=
        DrawCloth(Ribbon(line, {20, 36, 26, 10}), cloth.Plain(), {.folds = {{line, 9, .7}}, .outline = 2.2});
  }
  for (int s : sides)
    art += Outlined(Ribbon({body.At(s * .14, 4.3), body.At(s * .2, 5.6)}, 3.6), white, "#9a8f9a", .8) +
           Fill(Circle(body.At(s * .2, 5.65), 3), gold);
  return art;
}
