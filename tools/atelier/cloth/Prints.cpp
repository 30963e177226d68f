#include "cloth/Patterns.h"
#include "draw/Random.h"

namespace {

constexpr Colour ink = "#4a2430";

// Motifs strewn over a square tile, each with a turn and a size of its own.
struct Strewn {
  Point at;
  double size, turn;
};

template <typename Draw>
Pattern Strew(double width, double height, const std::vector<Strewn>& places, double size, const Draw& draw) {
  Drawing tile;
  for (size_t i = 0; i < places.size(); ++i)
    tile += draw(int(i)).Placed(Move(places[i].at) * Turn(places[i].turn) * Scale(places[i].size));
  return {width, height, tile, Scale(size)};
}

Path Leaf(Point from, double length, double degrees, double plump = .28) {
  Point side = Polar(length * plump, degrees + 90), middle = from + Polar(length * .5, degrees);
  return Shape({Corner(from), middle + side, Corner(from + Polar(length, degrees)), middle - side});
}

Drawing Vein(Point from, double length, double degrees, Colour colour) {
  return Stroke(Polyline({from, from + Polar(length * .85, degrees)}), Dark(colour, .3), .7, .7);
}

// Petals around a heart, seen from above.
Drawing Blossom(int petals, double radius, double plump, Colour colour, Colour heart) {
  Drawing art;
  for (int i = 0; i < petals; ++i) {
    double angle = 360.0 * i / petals;
    art += Outlined(Ellipse(Polar(radius * .6, angle), radius * .45, radius * plump, angle),
                    i % 2 ? colour : Light(colour, .15), Dark(colour, .25), .6);
  }
  return art + Fill(Circle({}, radius * .24), heart);
}

const std::vector<Strewn> loose = {{{22, 22}, 1, 10},   {{72, 12}, .8, 80},   {{50, 52}, 1.1, 200},
                                   {{92, 60}, .9, 300}, {{18, 78}, .85, 140}, {{70, 92}, 1, 30}};

}  // namespace

// Round from afar: leaves on all sides would make triangles of them.
Pattern Roses(Colour petals, Colour leaves, double size) {
  return Strew(110, 110, loose, size, [&](int) {
    Drawing art;
    for (double angle : {30, 84})
      art += Outlined(Leaf(Polar(9, angle), 15, angle, .34), leaves, Dark(leaves, .3), .6) +
             Vein(Polar(9, angle), 15, angle, leaves);
    // Outer petals that overlap, and a heart that winds inwards.
    for (int i = 0; i < 5; ++i)
      art +=
          Outlined(Circle(Polar(7.4, 72 * i), 7.8), i % 2 ? petals : Light(petals, .2), Dark(petals, .4), .8);
    art += Outlined(Circle({}, 9), petals, Dark(petals, .4), .8);
    for (int ring = 0; ring < 2; ++ring)
      for (int i = 0; i < 3; ++i) {
        const double angle = 120.0 * i + 50 * ring, radius = 6.8 - 3.2 * ring;
        const Points arc{Polar(radius, angle), Polar(radius * 1.08, angle + 46),
                         Polar(radius * .9, angle + 96)};
        art +=
            Fill(Ribbon(arc, {.4, 2.4 - ring * .6, .4}, 6), ring % 2 ? Dark(petals, .35) : Light(petals, .5));
      }
    return art + Fill(Circle({}, 1.5), Dark(petals, .5));
  });
}

Pattern Daisies(Colour petals, Colour hearts, double size) {
  return Strew(110, 110, loose, size * .9, [&](int) { return Blossom(9, 12, .16, petals, hearts); });
}

Pattern Sprigs(Colour petals, Colour leaves, double size) {
  return Strew(110, 110, loose, size * .8, [&](int i) {
    Drawing art = Stroke(Line({{0, 16}, {2, 4}, {-1, -8}}), leaves, 1.3);
    for (double y : {10, 3, -3})
      art += Fill(Leaf({1, y}, 9, -30), leaves) + Fill(Leaf({1, y + 2}, 9, 205), leaves);
    Drawing head = Blossom(5, 6.5, .42, i % 2 ? petals : Light(petals, .4), "#f6dc9a");
    return art + head.Moved({-1, -12}) + head.Placed(Move({7, -4}) * Scale(.6));
  });
}

Pattern PalmLeaves(Colour leaves, Colour other, double size) {
  return Strew(150, 150,
               {{{35, 35}, 1, -30},
                {{110, 30}, 1, 60},
                {{75, 85}, 1.15, 160},
                {{20, 110}, .95, 235},
                {{125, 110}, 1.05, 20}},
               size, [&](int i) {
                 Colour colour = i % 2 ? other : leaves;
                 Drawing art = Stroke(Line({{0, 38}, {3, 6}, {0, -34}}), Dark(colour, .2), 2);
                 for (int k = 0; k < 7; ++k) {
                   double y = 28 - k * 9.5, length = 30 - std::abs(k - 2) * 3.2;
                   art += Fill(Leaf({2, y}, length, -38 - k * 4, .13), colour) +
                          Fill(Leaf({2, y}, length, 218 + k * 4, .13), Dark(colour, .1));
                 }
                 return art + Fill(Leaf({0, -28}, 18, -90, .13), colour);
               });
}

Pattern Hibiscus(Colour petals, Colour leaves, double size) {
  return Strew(150, 150, {{{40, 38}, 1, 0}, {{112, 52}, .8, 40}, {{62, 112}, 1.05, 20}, {{130, 126}, .7, 70}},
               size, [&](int i) {
                 Drawing art;
                 for (double angle : {-60, 70, 190})
                   art += Outlined(Leaf(Polar(10, angle), 30, angle, .24), leaves, Dark(leaves, .3), .8) +
                          Vein(Polar(10, angle), 30, angle, leaves);
                 Colour colour = i % 2 ? Light(petals, .45) : petals;
                 for (int k = 0; k < 5; ++k) {
                   double angle = 72.0 * k;
                   Path petal = Shape({{0, 0, corner},
                                       Polar(16, angle - 26),
                                       Polar(25, angle - 14),
                                       Polar(23, angle),
                                       Polar(25, angle + 14),
                                       Polar(16, angle + 26)});
                   art += Outlined(petal, colour, Dark(colour, .35), .9) +
                          Fill(Ribbon({{0, 0}, Polar(15, angle)}, {4, .4}), Dark(colour, .35), .6);
                 }
                 return art + Fill(Ribbon({{0, 0}, {7, -9}, {11, -17}}, {2, 2.4}), "#ffe08a") +
                        Fill(Circle({11, -18}, 2.8), "#ffd25e");
               });
}

Pattern Cherries(Colour fruit, Colour leaves, double size) {
  return Strew(90, 90, {{{22, 24}, 1, 8}, {{66, 66}, 1, -12}}, size * .9, [&](int) {
    Drawing art = Stroke(Line({{-8, 8}, {-3, -6}, {3, -16}}), leaves, 1.6) +
                  Stroke(Line({{9, 10}, {7, -4}, {3, -16}}), leaves, 1.6) +
                  Fill(Leaf({3, -16}, 14, 15, .3), leaves);
    for (Point at : {Point{-9, 12}, {10, 14}})
      art += Outlined(Circle(at, 7.5), fruit, Dark(fruit, .4), .8) +
             Fill(Ellipse(at + Point{-2.5, -2.5}, 2, 1.5), white, .75);
    return art;
  });
}

Pattern Lemons(Colour fruit, Colour leaves, double size) {
  return Strew(100, 100, {{{26, 24}, 1, 25}, {{74, 40}, .9, 200}, {{40, 76}, 1, -40}}, size * .9, [&](int) {
    Path lemon =
        Shape({{-17, 0, corner}, {-11, -8}, {0, -10}, {11, -8}, {17, 0, corner}, {11, 8}, {0, 10}, {-11, 8}});
    return Fill(Leaf({-13, -3}, 17, -140, .3), leaves) +
           Fill(Leaf({-13, -3}, 15, -80, .3), Dark(leaves, .15)) +
           Outlined(lemon, fruit, Dark(fruit, .35), .9) + Fill(Ellipse({-3, -4}, 6, 2.2, -10), white, .55);
  });
}

Pattern Seeds(Colour colour, double size) {
  return Strew(110, 110, loose, size, [&](int) {
    return Fill(Shape({{0, -8, corner}, {3.6, 1}, {0, 5}, {-3.6, 1}}), colour) +
           Fill(Ellipse({-1, 1}, .8, 1.8), white, .5);
  });
}

Pattern Butterflies(Colour wings, Colour other, double size) {
  return Strew(110, 110, loose, size * .9, [&](int i) {
    Colour colour = i % 2 ? other : wings;
    Drawing art;
    for (double s : {-1, 1}) {
      Path upper = Shape({{0, 0, corner}, {s * 5, -12}, {s * 15, -14}, {s * 15, -3}, {s * 6, 1}});
      Path lower = Shape({{0, 0, corner}, {s * 9, 2}, {s * 11, 9}, {s * 4, 11}});
      art += Outlined(upper, colour, Dark(colour, .4), .9) +
             Outlined(lower, Light(colour, .35), Dark(colour, .4), .9) +
             Fill(Circle({s * 10, -8}, 2), white, .7);
    }
    return art + Fill(Ribbon({{0, -6}, {0, 7}}, {1.4, 2.2, .8}), ink);
  });
}

Pattern Stars(Colour colour, double size) {
  return Strew(110, 110, loose, size * .75, [&](int i) {
    Points points;
    for (int k = 0; k < 10; ++k) points.push_back(Polar(k % 2 ? 4.4 : 11, 36 * k - 90));
    return i % 3 == 2 ? Fill(Circle({}, 3), colour) : Fill(Polygon(points), colour);
  });
}

Pattern Moons(Colour colour, Colour other, double size) {
  return Strew(110, 110, loose, size * .9, [&](int i) {
    if (i % 2 == 0)
      return Fill(
          Shape({{4, -11, corner}, {-8, -8}, {-12, 0}, {-8, 8}, {4, 11, corner}, {-3, 5}, {-4, 0}, {-3, -5}}),
          colour);
    Points points;
    for (int k = 0; k < 8; ++k) points.push_back(Polar(k % 2 ? 2 : 8.5, 45 * k));
    return Fill(Polygon(points), other);
  });
}

Pattern Snowflakes(Colour colour, double size) {
  return Strew(110, 110, loose, size * .9, [&](int) {
    Drawing art;
    for (int angle = 0; angle < 360; angle += 60) {
      art += Stroke(Polyline({{0, 0}, Polar(11, angle)}), colour, 1.4);
      for (int turn : {-35, 35})
        art += Stroke(Polyline({Polar(6.5, angle), Polar(6.5, angle) + Polar(4, angle + turn)}), colour, 1.1);
    }
    return art;
  });
}

Pattern Paisley(Colour colour, Colour other, double size) {
  return Strew(100, 100, {{{26, 30}, 1, 0}, {{76, 28}, .85, 180}, {{28, 78}, .85, 160}, {{76, 78}, 1, -20}},
               size, [&](int i) {
                 Colour a = i % 2 ? other : colour, b = i % 2 ? colour : other;
                 auto drop = [](double s) {
                   return Shape({{10 * s, -20 * s, corner},
                                 {-9 * s, -10 * s},
                                 {-12 * s, 6 * s},
                                 {0, 15 * s},
                                 {12 * s, 6 * s},
                                 {7 * s, -6 * s},
                                 {5 * s, -12 * s}});
                 };
                 Drawing art =
                     Outlined(drop(1), a, Dark(a, .4), .9) + Stroke(drop(.72), b, 1.5) + Fill(drop(.4), b);
                 for (int k = 0; k < 8; ++k) art += Fill(Circle(Point{0, 3} + Polar(17, 25 * k - 5), 1.5), a);
                 return art;
               });
}

Pattern Damask(Colour colour, double size) {
  Drawing one;
  for (double s : {-1, 1}) {
    one += Fill(Ribbon({{0, 26}, {s * 16, 16}, {s * 15, 0}, {s * 5, -4}}, {1, 4, 4.5, 1}), colour);
    one += Fill(Ribbon({{0, 4}, {s * 11, -8}, {s * 12, -20}, {s * 4, -23}}, {1, 4, 3.5, 1}), colour);
    one += Fill(Leaf({s * 16, 12}, 12, s > 0 ? -30 : 210, .3), colour);
  }
  one += Fill(Leaf({0, 4}, 22, -90, .26), colour) + Fill(Circle({0, 12}, 4), colour) +
         Fill(Leaf({0, 20}, 10, 90, .34), colour);
  return {
      64, 84,
      one.Moved({32, 42}) + one.Moved({0, 0}) + one.Moved({64, 0}) + one.Moved({0, 84}) + one.Moved({64, 84}),
      Scale(size)};
}

Pattern Tiles(Colour colour, Colour other, double size) {
  Drawing tile =
      Stroke(Rectangle(0, 0, 44, 44), colour, 1.6) + Blossom(8, 13, .2, colour, other).Moved({22, 22});
  for (Point at : {Point{0, 0}, {44, 0}, {0, 44}, {44, 44}})
    tile += (Stroke(Circle({}, 12), other, 3) + Fill(Circle({}, 6), colour)).Moved(at);
  return {44, 44, tile, Scale(size)};
}

Pattern Ikat(Colour colour, Colour other, double size) {
  auto diamond = [](double w, double h) {
    Points points;
    for (int i = 0; i < 24; ++i) {
      double t = i / 6.0, ragged = i % 2 ? 1 : .86;
      int side = int(t);
      double part = t - side;
      constexpr Point corners[] = {{0, -1}, {1, 0}, {0, 1}, {-1, 0}, {0, -1}};
      Point at = Mix(corners[side], corners[side + 1], part) * ragged;
      points.push_back({at.x * w, at.y * h});
    }
    return Polygon(points);
  };
  Drawing one =
      Fill(diamond(24, 34), colour) + Fill(diamond(15, 21), white, .85) + Fill(diamond(9, 13), other);
  return {52, 74,
          one.Moved({26, 37}) + Fill(diamond(8, 11), other).Moved({0, 0}) +
              Fill(diamond(8, 11), other).Moved({52, 0}) + Fill(diamond(8, 11), other).Moved({0, 74}) +
              Fill(diamond(8, 11), other).Moved({52, 74}),
          Scale(size)};
}

Pattern Feathers(Colour colour, Colour other, double size) {
  return Strew(110, 110, loose, size, [&](int i) {
    Colour a = i % 2 ? other : colour;
    Drawing art =
        Fill(Leaf({0, 14}, 32, -80, .22), a) + Stroke(Line({{-1, 20}, {1, 4}, {5, -14}}), Dark(a, .4), 1);
    for (double y : {2, -5, 8}) art += Stroke(Polyline({{2, y}, {8, y - 5}}), white, .9, .7);
    return art;
  });
}
