#include "cloth/Patterns.h"

#include "draw/Random.h"

namespace {

Drawing Bar(double x, double y, double width, double height, Colour colour, double opacity = 1) {
  return Fill(Rectangle(x, y, width, height), colour, opacity);
}

Pattern Repeated(double width, double height, const Drawing& tile, double size, double degrees = 0) {
  return {width, height, tile, Turn(degrees) * Scale(size)};
}

Drawing PatternFlower(double radius, double turn, Colour petals, Colour heart) {
  Colour leaf = Mix("#5f8f5a", petals, .15);
  Drawing art;
  for (double angle : {turn + 20, turn + 170})
    art += Fill(Shape({{0, 0, corner},
                       Polar(radius * 1.1, angle - 16),
                       Corner(Polar(radius * 1.9, angle)),
                       Polar(radius * 1.1, angle + 16)}),
                leaf, .9);
  for (int i = 0; i < 5; ++i) {
    double angle = turn + 72 * i;
    Path petal = Ellipse(Polar(radius * .55, angle), radius * .56, radius * .44, angle);
    art += Outlined(petal, Mix(petals, white, .12 * (i % 2)), Dark(petals, .25), .5);
  }
  return art + Fill(Circle({}, radius * .27), heart);
}

Drawing Star(Point at, double radius) {
  Points points;
  for (int i = 0; i < 8; ++i) points.push_back(at + Polar(i % 2 ? radius * .2 : radius, i * 45));
  return Fill(Polygon(points), white);
}

}  // namespace

Pattern Dots(Colour colour, double size) {
  Drawing one = Fill(Circle({}, 3.6), colour);
  return Repeated(26, 26, one.Moved({6.5, 6.5}) + one.Moved({19.5, 19.5}), size);
}

Pattern Stripes(Colour colour, double size) { return Repeated(18, 18, Bar(0, 0, 18, 7.5, colour), size); }

Pattern Pinstripe(Colour colour, double size) {
  return Repeated(13, 13, Bar(0, 0, 1.3, 13, colour, .75), size, 1.5);
}

Pattern Gingham(Colour colour, double size) {
  return Repeated(22, 22, Bar(0, 0, 11, 22, colour, .5) + Bar(0, 0, 22, 11, colour, .5), size);
}

Pattern Plaid(Colour colour, Colour lines, double size) {
  Drawing tile;
  auto cross = [&tile](double at, double width, Colour tone, double opacity) {
    tile += Bar(at, 0, width, 64, tone, opacity) + Bar(0, at, 64, width, tone, opacity);
  };
  cross(0, 22, colour, .45);
  cross(30, 3, lines, .8);
  cross(46, 6, colour, .4);
  return Repeated(64, 64, tile, size, 3);
}

Pattern Zigzag(Colour colour, double size) {
  return Repeated(28, 20, Stroke(Polyline({{0, 15}, {14, 4}, {28, 15}}), colour, 4), size);
}

Pattern Houndstooth(Colour colour, double size) {
  Points tooth{{0, 0},   {10, 0}, {10, 10}, {20, 10}, {15, 15}, {10, 10},
               {10, 20}, {5, 15}, {0, 20},  {0, 10},  {-5, 5},  {0, 0}};
  return Repeated(20, 20, Fill(Polygon(tooth), colour), size);
}

Pattern Leopard(Colour colour, Colour ground, double size) {
  Random random(5);
  Drawing tile;
  for (Point spot :
       {Point{10, 10}, {34, 6}, {56, 14}, {20, 30}, {45, 33}, {66, 36}, {8, 50}, {32, 54}, {57, 56}}) {
    double turn = random.From(0, 360);
    auto arc = [&](std::initializer_list<double> angles) {
      Points points;
      for (double angle : angles) points.push_back(Polar(7, turn + angle));
      return points;
    };
    Drawing one = Fill(Ellipse({}, 5.5, 4.2, turn), Mix(colour, ground, .4), .8) +
                  Fill(Ribbon(arc({0, 50, 100, 150}), {1, 4.6, 3, 1}, 8), colour) +
                  Fill(Ribbon(arc({195, 240, 290}), {1, 4, 1}, 8), colour);
    tile += one.Moved(spot);
  }
  return Repeated(72, 66, tile, size);
}

Pattern Floral(Colour petals, Colour hearts, double size) {
  struct Spot {
    Point at;
    double radius;
  };
  constexpr Spot spots[] = {{{20, 22}, 11}, {{66, 14}, 8}, {{46, 50}, 12},
                            {{84, 58}, 9},  {{16, 74}, 9}, {{66, 84}, 10}};
  Random random(5);
  Drawing tile;
  for (const Spot& spot : spots)
    tile += PatternFlower(spot.radius, random.From(0, 72), petals, hearts).Moved(spot.at);
  return Repeated(96, 96, tile, size);
}

Pattern Hearts(Colour colour, double size) {
  Path heart = Shape({{0, 5, corner}, {-5.5, -1}, {-3, -4.6}, {0, -2, corner}, {3, -4.6}, {5.5, -1}});
  Drawing one = Fill(heart, colour);
  return Repeated(34, 34, one.Moved({8, 8}) + one.Moved({25, 25}), size);
}

Pattern Lace(Colour colour, double size) {
  Drawing tile;
  auto ring = [&](Point at, double radius) { tile += Stroke(Circle(at, radius), colour, 1.3); };
  ring({12, 12}, 5);
  ring({12, 12}, 9);
  for (Point at : {Point{0, 0}, {24, 24}, {24, 0}, {0, 24}}) ring(at, 4);
  for (int angle = 0; angle < 360; angle += 45)
    tile += Fill(Ellipse(Point{12, 12} + Polar(7, angle), 2.6, 1.5, angle), colour);
  return Repeated(24, 24, tile, size);
}

Pattern Sparkle(Colour dust, Colour brightDust, double size) {
  constexpr double width = 170, height = 190;
  Random random(5);
  Drawing tile;
  for (int i = 0; i < 330; ++i) {
    Point at{random.From(2, width - 2), random.From(2, height - 2)};
    double radius = random.OneOf<double>({.5, .6, .8, .8, 1.1, 1.5});
    Colour colour = random.OneOf<Colour>({dust, brightDust, white});
    tile += Fill(Circle(at, radius), colour, random.From(.35, 1));
  }
  for (int i = 0; i < 9; ++i) {
    Point at{random.From(8, width - 8), random.From(8, height - 8)};
    tile += Star(at, random.From(3, 6.5));
  }
  return Repeated(width, height, tile, size);
}

Pattern Twill(Colour, double size) {
  return Repeated(5, 5, Bar(0, 0, 5, 1.3, white, .14) + Bar(0, 2.4, 5, 1.1, "#101a40", .14), size, -38);
}

Pattern Rib(Colour colour, double size) {
  return Repeated(7, 7, Bar(0, 0, 2, 7, Dark(colour, .35), .4) + Bar(3.2, 0, 1.6, 7, white, .16), size);
}

Pattern Cable(Colour colour, double size) {
  Path under = Ribbon({{8, 0}, {14, 7}, {20, 13}, {14, 20}, {8, 26}}, 4);
  Path over = Ribbon({{20, 0}, {14, 6}, {8, 13}, {14, 20}, {20, 26}}, 5);
  Drawing edges = Bar(0, 0, 1.6, 26, Dark(colour, .4), .3) + Bar(27, 0, 1.6, 26, Dark(colour, .4), .3);
  return Repeated(30, 26, Fill(under, Dark(colour), .35) + Fill(over, Light(colour, .4), .6) + edges, size);
}

Pattern Quilt(Colour colour, double size) {
  Colour seam = Dark(colour, .5);
  return Repeated(26, 26,
                  Stroke(Polyline({{0, 0}, {26, 26}}), seam, 1.3, .7) +
                      Stroke(Polyline({{26, 0}, {0, 26}}), seam, 1.3, .7) +
                      Stroke(Polyline({{1.6, 0}, {26, 24.4}}), white, .9, .4),
                  size);
}

Pattern Scales(Colour colour, double size) {
  // Each lies a little askew, and so takes the light in a way of its own.
  constexpr int across = 30;
  constexpr double step = 6, side = across * step;
  Random random(11);
  Drawing tile;
  for (int row = 0; row < across; ++row) {
    for (int column = row % 2; column < across; column += 2) {
      const double light = random.OneOf<double>({-.3, -.14, 0, .1, .2, .35, .6, .95});
      const Colour face = light < 0 ? Dark(colour, -light) : Mix(colour, white, light);
      // What is cut by one edge of the tile goes on at the other.
      for (double x : {0.0, side})
        for (double y : {0.0, side})
          if ((x == 0 || column == 0) && (y == 0 || row == 0))
            tile += Outlined(Circle({column * step + x, row * step + y}, 5.6), face, Dark(colour, .35), .7);
    }
  }
  return Repeated(side, side, tile, size);
}

Pattern WideStripes(Colour colour, Colour other, double size) {
  return Repeated(52, 52, Bar(0, 0, 16, 52, colour) + Bar(26, 0, 3, 52, other) + Bar(36, 0, 6, 52, other),
                  size);
}

Pattern Checkerboard(Colour colour, double size) {
  return Repeated(30, 30, Bar(0, 0, 15, 15, colour) + Bar(15, 15, 15, 15, colour), size);
}

Pattern Argyle(Colour colour, Colour other, double size) {
  Drawing tile = Fill(Polygon({{24, 0}, {48, 36}, {24, 72}, {0, 36}}), colour, .8);
  for (double x : {0, 48})
    tile += Fill(Polygon({{x, -36}, {x + 24, 0}, {x, 36}, {x - 24, 0}}), other, .6) +
            Fill(Polygon({{x, 36}, {x + 24, 72}, {x, 108}, {x - 24, 72}}), other, .6);
  tile += Dashed(Polyline({{0, 0}, {48, 72}}), white, 1.3, {5, 3}) +
          Dashed(Polyline({{48, 0}, {0, 72}}), white, 1.3, {5, 3});
  return Repeated(48, 72, tile, size);
}

Pattern Herringbone(Colour colour, double size) {
  Drawing tile;
  for (double y = -12; y < 24; y += 6)
    tile += Stroke(Polyline({{0, y + 12}, {12, y}, {24, y + 12}}), colour, 2, .6);
  return Repeated(24, 24, tile.Inside(Rectangle(0, 0, 24, 24)), size);
}

Pattern Tweed(Colour colour, Colour other, double size) {
  Random random(9);
  Drawing tile;
  for (int i = 0; i < 90; ++i) {
    Point at{random.From(0, 46), random.From(0, 46)};
    bool isUpright = random.Share() < .5;
    Colour tone = random.OneOf<Colour>({colour, other, white, Dark(colour, .4)});
    tile += Bar(at.x, at.y, isUpright ? 1.5 : 6, isUpright ? 6 : 1.5, tone, random.From(.35, .85));
  }
  for (double at : {4, 27}) tile += Bar(at, 0, 1.4, 50, other, .55) + Bar(0, at, 50, 1.4, other, .55);
  return Repeated(50, 50, tile, size);
}

Pattern FairIsle(Colour colour, Colour other, double size) {
  constexpr const char* rows[] = {
      "............", "x.x.x.x.x.x.", "............", "..o.....o...", ".ooo...ooo..", "ooooo.ooooo.",
      ".ooo...ooo..", "..o.....o...", "............", "x.x.x.x.x.x.", ".x.x.x.x.x.x", "............",
      "...xx....xx.", "..xxxx..xxxx", "...xx....xx.", "............", "............", "............"};
  constexpr double stitch = 4.6;
  Drawing tile;
  for (int y = 0; y < 18; ++y)
    for (int x = 0; x < 12; ++x)
      if (rows[y][x] != '.')
        tile += Bar(x * stitch, y * stitch, stitch, stitch, rows[y][x] == 'x' ? colour : other);
  return Repeated(12 * stitch, 18 * stitch, tile, size);
}

Pattern Zebra(Colour colour, double size) {
  Drawing tile;
  for (int i = 0; i < 4; ++i) {
    double y = 8 + 22 * i, lift = i % 2 ? 7 : -7;
    tile +=
        Fill(Ribbon({{-4, y}, {20, y + lift}, {44, y - 2}, {72, y + lift * .7}, {94, y}}, {2, 9, 5, 10, 2}),
             colour);
    tile += Fill(Ribbon({{30, y + 11}, {46, y + 9 + lift * .4}, {62, y + 12}}, {.5, 4, .5}), colour);
  }
  return Repeated(90, 88, tile, size);
}

Pattern Camouflage(Colour colour, Colour other, double size) {
  Random random(12);
  Drawing tile;
  for (int i = 0; i < 16; ++i) {
    Point at{random.From(16, 104), random.From(14, 106)};
    Points blob;
    for (int angle = 0; angle < 360; angle += 60) blob.push_back(at + Polar(random.From(7, 19), angle));
    tile += Fill(Shape(blob), i % 3 == 0 ? other : i % 3 == 1 ? colour : Dark(colour, .35));
  }
  return Repeated(120, 120, tile, size);
}

Pattern Watercolour(Colour colour, Colour other, double size) {
  Random random(21);
  Drawing tile;
  for (int i = 0; i < 26; ++i) {
    Point at{random.From(24, 146), random.From(24, 146)};
    tile += Soft(Circle(at, random.From(10, 26)),
                 i % 3 == 0   ? white
                 : i % 3 == 1 ? colour
                              : other,
                 7, random.From(.25, .6));
  }
  return Repeated(170, 170, tile, size);
}
