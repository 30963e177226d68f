#include "occasions/Ornaments.h"

#include <functional>

#include "backgrounds/Scenery.h"
#include "skin/Style.h"
#include "trims/Charms.h"

namespace {

// Drawn about the origin; the number tells one from the next.
using Thing = std::function<Drawing(int number)>;

Drawing Shine(Point at, double radius, Colour colour, double opacity) {
  return Fill(Circle(at, radius), Glow(at, radius, colour, opacity));
}

Thing Charms(Charm charm, double size, std::vector<Colour> colours) {
  return [=](int number) { return DrawCharm(charm, {}, size, colours[size_t(number) % colours.size()]); };
}

// On a cord that sags between two points.
Drawing Strung(Point from, Point to, double sag, int count, Colour cord, const Thing& thing) {
  const auto at = [&](double t) { return Mix(from, to, t) + Point{0, 4 * sag * t * (1 - t)}; };
  Drawing all = Stroke(Line({at(0), at(.25), at(.5), at(.75), at(1)}), cord, 3);
  for (int i = 0; i < count; ++i) all += thing(i).Moved(at((i + .5) / count));
  return all;
}

// From the upper edge, on threads of all lengths.
Drawing Hung(double width, double longest, int count, Colour thread, const Thing& thing) {
  Random random(count);
  Drawing all;
  for (int i = 0; i < count; ++i) {
    const Point end{width * (i + random.From(.3, .7)) / count,
                    longest * (i % 2 ? random.From(.65, 1) : random.From(.15, .4))};
    all += Stroke(Polyline({{end.x, 0}, end}), thread, 2, .8) + thing(i).Moved(end);
  }
  return all;
}

// In all sizes, and tilted by up to so many degrees.
Drawing Scattered(const Box& where, int count, double tilt, const Thing& thing) {
  Random random(count);
  Drawing all;
  for (int i = 0; i < count; ++i) {
    const Point at{where.left + where.Width() * (i + random.Share()) / count,
                   random.From(where.top, where.bottom)};
    const double turn = random.From(-tilt, tilt), size = random.From(.45, 1);
    all += thing(i).Placed(Move(at) * Turn(turn) * Scale(size));
  }
  return all;
}

Drawing Twinkles(double width, double height, int count, Colour colour) {
  return Scattered({0, 0, width, height}, count, 0,
                   [=](int) { return Shine({}, 26, colour, .5) + Fill(Sparkle({}, 16), Light(colour, .7)); });
}

Drawing Mask(Colour colour) {
  const Points half{{0, -14}, {30, -26}, Corner({72, -34}), {62, 8}, {34, 26}, {0, 8}};
  const Path shape = Shape(Joined({half, Without(Without(Reversed(Mirrored(half)), 1), -1)}));
  const Path eyes = Ellipse({31, -2}, 16, 9, -14) + Ellipse({-31, -2}, 16, 9, 14);
  return (Outlined(shape, Downward(-34, 26, Light(colour, .45), Dark(colour, .2)), "#ffe29a", 4) +
          Stroke(eyes, "#ffe29a", 7))
             .Outside(eyes) +
         Fill(Sparkle({0, -14}, 13), white);
}

Drawing PaperLantern(Colour colour, double size) {
  const Point middle{0, 50};
  Drawing lantern =
      Shine(middle, 110, "#ffc866", .6) + DrawCharm(Charm::Tassel, {0, 88}, 26, colour) +
      Fill(Ellipse(middle, 48, 41),
           RadialGradient{middle, 50, {{0, "#fff2b8"}, {.55, Light(colour, .25)}, {1, colour}}});
  for (double rib : {14.0, 32.0}) lantern += Stroke(Ellipse(middle, rib, 41), Dark(colour), 1.5, .45);
  return (lantern + Fill(Rectangle(-17, 2, 34, 11, 3) + Rectangle(-15, 86, 30, 9, 3), honey))
      .Placed(Scale(size));
}

Drawing Bubble(int) {
  return Fill(Circle({}, 30), RadialGradient{{}, 30, {{0, white, 0}, {.7, "#c8f8ff", .1}, {1, white, .65}}}) +
         Fill(Ellipse({-11, -13}, 8, 4, -40), white, .9);
}

Drawing Neon(const Path& tube, Colour colour) {
  return SoftStroke(tube, colour, 20, 12, .9) + Stroke(tube, colour, 9) + Stroke(tube, Light(colour, .9), 4);
}

Drawing Rose(Colour colour) {
  Drawing flower;
  for (double side : {25.0, 155.0})
    flower += Fill(Ellipse(Polar(38, side), 24, 11, side), side < 90 ? "#4f9a5c" : "#3a7d4c");
  return flower + DrawCharm(Charm::Rose, {0, -40}, 80, colour);
}

Drawing Pennant(int number) {
  constexpr Colour colours[] = {"#e23d48", "#ffffff", "#ffcf40", "#2e7fd6"};
  const Path shape = Polygon({{-30, 0}, {30, 0}, {0, 72}});
  const Path mark = number % 3 == 0
                        ? Circle({0, 22}, 11)
                        : Rectangle(-30, number % 3 == 1 ? 16 : 38, 60, number % 3 == 1 ? 13 : 40);
  return DropShadow(shape, black, .25) + Fill(shape, colours[number % 4]) +
         Fill(mark, colours[(number + 1) % 4]).Inside(shape);
}

// A roof of cloth in two colours that ends in round flaps.
Drawing Roof(double width, double depth, double panel, Colour one, Colour other) {
  Drawing roof;
  for (int i = 0; i * panel < width; ++i) {
    const Path cloth =
        Rectangle(i * panel, -10, panel, depth + 10) + Circle({(i + .5) * panel, depth}, panel / 2);
    const Colour colour = i % 2 ? other : one;
    roof += DropShadow(cloth, black, .25) +
            Fill(cloth, Downward(0, depth + panel / 2, Light(colour, .15), Dark(colour, .14)));
  }
  return roof;
}

Drawing Balloon(Colour colour) {
  const Path shape = Ellipse({0, 0}, 34, 42);
  return Stroke(Line({{0, 44}, {8, 84}, {-6, 130}}), white, 2, .8) +
         Fill(Polygon({{-7, 50}, {7, 50}, {0, 40}}), Dark(colour, .2)) +
         Fill(
             shape,
             RadialGradient{{-12, -16}, 62, {{0, Light(colour, .6)}, {.5, colour}, {1, Dark(colour, .25)}}}) +
         Fill(Ellipse({-13, -17}, 8, 12, 24), white, .65);
}

Drawing Fruit(int number) {
  constexpr Colour colours[] = {"#f08a24", "#d8323c", "#7fb440", "#ffcf3a"};
  const Colour colour = colours[number % 4];
  return DropShadow(Circle({}, 34), black, .3) +
         Fill(
             Circle({}, 34),
             RadialGradient{{-10, -12}, 50, {{0, Light(colour, .5)}, {.45, colour}, {1, Dark(colour, .3)}}}) +
         Fill(Ellipse({13, -36}, 16, 7, -28), "#4f9a4c") + Stroke(Line({{0, -28}, {3, -42}}), "#6a4a2a", 4);
}

}  // namespace

Drawing CurtainsAndMasks(double width, double height) {
  Drawing all = Twinkles(width, height, 12, honey) + Hung(width, 150, 6, honey, [](int number) {
                  if (number % 4 != 1) return DrawCharm(Charm::Drop, {}, 26, "#e6ccff");
                  return Mask(number == 5 ? "#1fa3a0" : "#e0a93c")
                      .Placed(Move({0, 14}) * Turn(number * 8 - 24) * Scale(.8));
                });
  constexpr int swags = 4;
  const double half = width / swags / 2;
  for (int i = 0; i < swags; ++i) {
    const Point middle{half * (2 * i + 1), -14};
    const Path swag = Ellipse(middle, half * 1.08, 66);
    all += DropShadow(swag, black, .4) + Outlined(swag, Downward(0, 54, "#3d1259", "#8a3cb8"), honey, 5);
    for (double fold : {34.0, 50.0})
      all += Stroke(Ellipse(middle, half * fold / 62, fold), "#2c0b44", 3, .45);
  }
  return all;
}

Drawing PaperLanterns(double width, double height) {
  constexpr Colour colours[] = {"#e8352c", "#ff9a2e", "#f0508a"};
  const auto of = [&](double size) -> Thing {
    return [&, size](int number) { return PaperLantern(colours[number % 3], size); };
  };
  return Scattered({0, height * .25, width, height * .9}, 11, 10, of(.3)).Blurred(1.5).Faded(.8) +
         Strung({-20, 50}, {width + 20, 90}, 50, 9, "#5a2418", of(.45)) +
         Strung({-20, -10}, {width + 20, -20}, 40, 4, "#5a2418", of(.9));
}

Drawing BubblesAndShells(double width, double height) {
  Drawing all;
  for (double x : {.2, .5, .8})
    all += Beam({width * x, -40}, {width * (x - .12), height}, 150, "#d8ffff", .3);
  const Thing shells = [](int number) {
    if (number % 3 == 1)
      return Outlined(SoftStar({0, 34}, 42), Downward(0, 70, "#ffb07a", "#f06a5a"), "#ffe0c0", 3);
    return DrawCharm(Charm::Shell, {}, 96, number % 3 ? "#ffc4d6" : "#fff0dc");
  };
  return all + Scattered({0, 0, width, height * .85}, 22, 0, Bubble) +
         Strung({-20, 0}, {width * .6, -10}, 60, 26, white,
                [](int) {
                  return DrawCharm(Charm::Pearl, {0, -10}, 24, "#fff6f0");
                }) +
         Scattered({0, height - 66, width, height - 44}, 13, 30, shells);
}

Drawing IciclesAndFlakes(double width, double height) {
  Random random(3);
  Drawing all =
      Scattered({0, 60, width, height}, 14, 30, Charms(Charm::Snowflake, 64, {white, "#d6ecff"})).Faded(.85);
  Path snow;
  for (double x = 0; x < width; x += random.From(22, 40)) {
    const double length = random.From(45, 130);
    all += Fill(Polygon({{x - 13, 0}, {x + 13, 0}, {x, length}}),
                Downward(0, length, {{0, white}, {1, "#bfe2ff", .7}}));
    snow += Circle({x, 0}, random.From(20, 34)) + Circle({x, height + 26}, random.From(40, 62));
  }
  return all + DropShadow(snow, "#27508f", .35) + Fill(snow, "#f6fbff");
}

Drawing SunAndTassels(double width, double height) {
  const Point sun{width * .73, height * .42};
  Drawing all = Shine(sun, 330, "#ffe08a", .7) + Fill(Star(sun, 290, .66, 20), "#ffe9a8", .3) +
                Stroke(Circle(sun, 180), "#fff3cf", 4, .7);
  const Thing tassels = Charms(Charm::Tassel, 44, {"#1f9a96", "#c8372d", "#ffe2a0"});
  for (int i = 0; i < 3; ++i)
    all += Strung({width * i / 3, 14}, {width * (i + 1) / 3, 14}, 38, 5, "#ffe2a0", tassels);
  all += Fill(Rectangle(0, 0, width, 26), "#8c2f1c");
  for (double x = 0; x < width; x += 40)
    all += Fill(Star({x + 20, 13}, 11, .7, 4), int(x) % 80 ? "#ffe2a0" : "#3fc0b8");
  return all;
}

Drawing Butterflies(double width, double height) {
  return Scattered({0, 0, width, height * .8}, 12, 40,
                   Charms(Charm::Butterfly, 84, {"#ffd75e", "#ff9ec0", "#9fd8ff"})) +
         Scattered({0, height - 60, width, height - 30}, 24, 30,
                   Charms(Charm::Flower, 70, {white, "#ffe9a8"}));
}

Drawing NeonSigns(double width, double height) {
  Points zigzag;
  for (int i = 0; i * 40 < width + 40; ++i) zigzag.push_back({i * 40.0, height - (i % 2 ? 16 : 40)});
  const Path bolt = Polygon({{14, -52}, {-26, 8}, {-2, 8}, {-14, 54}, {28, -10}, {4, -10}});
  return Neon(Polyline(zigzag), "#ffe23c") +
         Neon(Circle({width * .73, height * .45}, height * .36), "#2ee6ff") +
         Neon(Star({width * .93, 84}, 48), "#ffe23c") + Neon(Heart({width * .08, 66}, 36), "#ff5ab4") +
         Neon(bolt, "#8dff5a").Moved({width * .37, 80}) +
         Neon(Polyline({{width * .14, 40}, {width * .31, 40}}), "#2ee6ff");
}

Drawing RoseGarland(double width, double height) {
  constexpr Colour colours[] = {"#e0304e", "#ffc2d2", "#ff7fa0", "#fff3ec"};
  const Thing roses = [&](int number) {
    return Rose(colours[number % 4]).Placed(Turn(number * 47) * Scale(number % 2 ? .8 : 1.05));
  };
  const Thing petals = [&](int number) { return Fill(Ellipse({}, 17, 10), colours[number % 3], .9); };
  return Scattered({0, 90, width, height}, 22, 90, petals) +
         Strung({-20, 0}, {width / 2, 0}, 48, 9, "#3a7d4c", roses) +
         Strung({width / 2, 0}, {width + 20, 0}, 30, 9, "#3a7d4c", roses);
}

static Drawing Pennants(double width) {
  return Strung({-20, 6}, {width + 20, -6}, 46, 14, "#fff3dc", Pennant);
}

Drawing PennantsAndTrack(double width, double height) {
  constexpr double lane = 26;
  Drawing all = Pennants(width) + Fill(Rectangle(0, height - 3 * lane, width, 3 * lane), "#cf5a43");
  for (int i = 0; i < 3; ++i) all += Fill(Rectangle(0, height - (3 - i) * lane, width, 5), white);
  return all;
}

Drawing SignalFlags(double width, double height) {
  Drawing all = Pennants(width);
  for (int row = 0; row < 2; ++row) {
    Path waves;
    for (double x = 45.0 * row; x < width + 90; x += 90) waves += Circle({x, height + 6 + 22 * row}, 56);
    all += Stroke(waves, white, 9) + Fill(waves, row ? "#1f5fb0" : "#4aa3e8");
  }
  return all;
}

Drawing Spotlights(double width, double height) {
  Drawing all = Beam({width * .45, height + 40}, {width * .85, -40}, 220, "#fff0c0", .45) +
                Beam({width, height + 40}, {width * .55, -40}, 220, "#fff0c0", .45) +
                Scattered({0, 50, width, height - 50}, 14, 30,
                          [](int) { return Fill(Star({}, 22), Downward(-22, 22, "#fff3c0", honey)); });
  for (double top : {0.0, height - 40}) {
    all += Fill(Rectangle(0, top, width, 40), "#24101a", .92);
    for (double x = 12; x < width; x += 44) all += Fill(Rectangle(x, top + 11, 24, 18, 4), "#ffdf94");
  }
  return all;
}

Drawing MoonsAndStars(double width, double height) {
  return Twinkles(width, height, 18, "#b8ffd8") + Hung(width, 140, 9, "#e8f0d0", [](int number) {
           return Shine({0, 30}, 70, "#fff6c0", .4) +
                  DrawCharm(number % 2 ? Charm::Star : Charm::Moon, {}, 60, "#ffe58a");
         });
}

Drawing CanopyAndBalloons(double width, double height) {
  constexpr Colour colours[] = {"#ff5a6a", "#ffd23f", "#43c6e0", "#ff8fc4"};
  Drawing all = Strung({-20, 60}, {width + 20, 60}, 60, 22, "#4a3020", [](int number) {
    return Shine({0, 8}, 34, number % 2 ? "#ffd98a" : "#fff3c8", .75) + Fill(Circle({0, 8}, 8), "#fff6d8");
  });
  for (int i = 0; i < 8; ++i) {
    const bool isLeft = i % 2 == 0;
    const int row = i / 2;
    const double in = 40 + 34 * row;
    const Point at{isLeft ? in : width - in, height * (.5 + .11 * ((row * 3 + isLeft) % 4))};
    all += Balloon(colours[i % 4]).Placed(Move(at) * Scale(.95));
  }
  constexpr int flaps = 14;
  const double flap = width / flaps;
  all += Roof(width, 44, flap, "#e0344a", "#fff3e0");
  for (int i = 0; i < flaps; ++i) {
    const Point end{flap * (i + .5), 46 + flap / 2};
    all += Shine(end, 22, "#ffe08a", .9) + Fill(Circle(end, 6), white);
  }
  return all;
}

Drawing AwningAndFruit(double width, double height) {
  const Thing hung = [](int number) {
    constexpr Charm charms[] = {Charm::Strawberry, Charm::Cherry, Charm::Flower};
    constexpr Colour colours[] = {"#e0364a", "#c8203c", "#ffd75e"};
    return DrawCharm(charms[number % 3], {}, 50, colours[number % 3]);
  };
  Drawing all = Strung({-20, 62}, {width + 20, 62}, 46, 15, "#4f7a3a", hung) +
                Roof(width, 46, width / 16, "#3f9a5f", "#fff8e6");
  for (int row = 0; row < 2; ++row)
    for (int i = 0; i * 58 < width + 58; ++i)
      all += Fruit(i * 3 + row).Moved({i * 58.0 + row * 29, height - 34 + 34.0 * row});
  return all;
}
