#include "accessories/Props.h"

#include <map>
#include <stdexcept>

#include "draw/Random.h"
#include "garments/Contact.h"
#include "trims/Charms.h"

namespace {

// Held things are drawn around the fist, which holds them at 0; standing ones on the floor at 0. Outwards,
// away from the figure, is to the right.

constexpr Colour wood = "#b9814a", steel = "#c9ced8", paper = "#fffaf0", leafGreen = "#6f9c6a";

Drawing Piece(const Path& shape, Colour colour, const Fabric& fabric = satin) {
  return DrawCloth(shape, {colour, fabric}, {.outline = 2.2});
}
Drawing Stick(Point from, Point to, double width, Colour colour) {
  return Piece(Ribbon({from, Mix(from, to, .5), to}, width), colour, leather);
}
Drawing Gleam(const Points& line, double width = 7) {
  return Soft(Ribbon(line, {1, width, 1}), white, 2.4, .6);
}

Path Star(Point at, double radius) {
  Points points;
  for (int i = 0; i < 10; ++i)
    points.push_back(Corner(at + Polar(i % 2 ? radius * .45 : radius, 36 * i - 90)));
  return Shape(points);
}

Drawing Microphone(const Prop& p) {
  return Piece(Shape({{-7, -26, corner}, {7, -26, corner}, {5, 54, corner}, {-5, 54, corner}}), "#33303c",
               leather) +
         Piece(Circle({0, -40}, 17), steel) + Fill(Circle({0, -40}, 15), Quilt(steel, .3), .8) +
         DrawMetal({{-10, -25}, {10, -25}}, 6, p.colour);
}

Drawing Bouquet(const Prop& p) {
  Random random(3);
  Drawing art;
  for (double x : {-22, -8, 8, 24}) art += Fill(Ribbon({{x * .2, 56}, {0, 4}, {x, -50}}, 3.4), "#5c8a55");
  art += Piece(Shape({{-42, -44, corner},
                      {0, -24},
                      {42, -44, corner},
                      {14, 22, corner},
                      {20, 56, corner},
                      {0, 62},
                      {-20, 56, corner},
                      {-14, 22, corner}}),
               Light(p.other, .3));
  for (int i = 0; i < 18; ++i) {
    double angle = random.From(0, 360), radius = random.From(11, 16);
    Point at = Point{0, -58} + Polar(random.From(0, 38), angle);
    Colour petals = random.OneOf<Colour>({p.colour, Light(p.colour, .45), p.other});
    art += Fill(Ellipse(at + Polar(radius, angle), radius, radius * .5, angle), "#79a46c") +
           DrawFlower(at, radius, {.petals = petals, .heart = Dark(petals, .25), .turn = angle});
  }
  return art + DrawBow({0, 24}, 18, {p.colour, satin});
}

Drawing Rose(const Prop& p) {
  Drawing art = Fill(Ribbon({{2, 80}, {-2, 0}, {6, -78}}, 4), "#4f8050");
  for (Point at : {Point{0, 20}, {2, -30}})
    art += Fill(Shape({Corner(at), at + Point{14, -12}, Corner(at + Point{32, -12}), at + Point{16, 0}}),
                leafGreen);
  art +=
      Piece(Shape({{-17, -92}, {-12, -114}, {6, -120}, {24, -112}, {28, -92}, {6, -72}}), p.colour, velvet);
  for (double r : {14, 9, 4}) art += Stroke(Ellipse({6, -102}, r, r * .6, 10), Dark(p.colour, .4), 2);
  return art;
}

Drawing Umbrella(const Prop& p) {
  Drawing art = Stroke(Line({{0, -30}, {0, 140}}), Dark(p.other, .4), 4) + Piece(Shape({{-7, -10, corner},
                                                                                        {7, -10, corner},
                                                                                        {19, 40},
                                                                                        {10, 150, corner},
                                                                                        {-10, 150, corner},
                                                                                        {-19, 40}}),
                                                                                 p.colour, cotton);
  for (double x : {-7, 4})
    art += Fill(Ribbon({{x * .3, -4}, {x, 60}, {x * .8, 148}}, {1, 2, 1}), Dark(p.colour, .5), .7);
  return art + Fill(Ribbon({{-18, 54}, {18, 50}}, 5), Dark(p.colour, .35)) +
         Stroke(Line({{0, -28}, {-1, -44}, {12, -52}, {20, -42}}), wood, 8);
}

// Open, and held clear of the head.
Drawing Parasol(const Prop& p) {
  constexpr Point top{150, -560};
  Points rim;
  for (int i = 0; i <= 6; ++i)
    rim.push_back(top + Point{-160 + 52.0 * i, -20 + 22.0 * i + (i % 2 ? -4 : 10), corner});
  Point tip = top + Point{28, -130};
  Path shade = Shape(Joined({{Corner(tip)}, {tip + Point{112, 62}}, Reversed(rim), {tip + Point{-118, 14}}}));
  Drawing art = Stick({0, 60}, top, 5, wood) + DrawCloth(shade, {p.colour, satin}, {.outline = 2.4});
  for (size_t i = 1; i + 1 < rim.size(); ++i)
    art += Fill(Ribbon({tip, Mix(tip, rim[i], .5) + Point{0, -12}, rim[i]}, {1, 2.6, 1.6}),
                Dark(p.colour, .4), .7);
  return art + DrawLaceEdge(rim, 17, p.other) + DrawPearl(tip + Point{0, -8}, 7, gold);
}

Drawing Balloons(const Prop& p) {
  Drawing art;
  struct Balloon {
    Point at;
    double size;
  };
  int i = 0;
  for (const Balloon& balloon :
       {Balloon{{70, -470}, 1}, {{150, -430}, .9}, {{110, -370}, .95}, {{190, -340}, .85}}) {
    Colour colour = i == 0 ? p.colour : i == 1 ? p.other : i == 2 ? Light(p.colour, .5) : Light(p.other, .4);
    Path skin = Shape(Moved({{0, -54 * balloon.size},
                             {42 * balloon.size, -16 * balloon.size},
                             {26 * balloon.size, 34 * balloon.size},
                             {0, 54 * balloon.size, corner},
                             {-26 * balloon.size, 34 * balloon.size},
                             {-42 * balloon.size, -16 * balloon.size}},
                            balloon.at));
    art += Stroke(Line({{0, 0},
                        Mix(Point{0, 0}, balloon.at, .5) + Point{14, 0},
                        balloon.at + Point{0, 54 * balloon.size}}),
                  "#a08a98", 1.6) +
           Piece(skin, colour) + Gleam(Moved({{-22, -8}, {-18, -28}, {-6, -38}}, balloon.at), 9);
    ++i;
  }
  return art;
}

Drawing IceCream(const Prop& p) {
  Drawing art = Piece(Shape({{-17, -24, corner}, {17, -24, corner}, {0, 40, corner}}), "#e3ae68", linen) +
                Fill(Shape({{-17, -24, corner}, {17, -24, corner}, {0, 40, corner}}), Quilt("#c98a45", .5));
  art += Piece(Circle({-9, -36}, 17), p.other) + Piece(Circle({10, -37}, 17), p.colour) +
         Piece(Circle({0, -56}, 17), Light(p.colour, .4));
  return art + DrawCharm(Charm::Cherry, {0, -90}, 22, "#d0273c");
}

Drawing Coffee(const Prop& p) {
  return Piece(Shape({{-18, -44, corner}, {18, -44, corner}, {13, 32, corner}, {-13, 32, corner}}), paper,
               cotton) +
         Piece(Shape({{-17, -22, corner}, {17, -22, corner}, {15, 8, corner}, {-15, 8, corner}}), p.colour,
               cotton) +
         Piece(Rectangle(-20, -52, 40, 10, 4), "#5d3628", leather);
}

Drawing Book(const Prop& p) {
  return Piece(Rectangle(-30, -26, 64, 88, 3), Dark(p.colour, .2), leather).Moved({4, 3}) +
         Fill(Rectangle(-26, -20, 64, 80), paper) + Piece(Rectangle(-32, -28, 62, 86, 3), p.colour, leather) +
         Stroke(Rectangle(-24, -18, 46, 66, 2), p.other, 2) + DrawCharm(Charm::Star, {0, -4}, 30, p.other);
}

Drawing Camera(const Prop& p) {
  return Stroke(Line({{-26, 14}, {-22, -10}, {0, -20}, {22, -10}, {26, 14}}), "#5d3628", 5) +
         Piece(Rectangle(-36, 12, 72, 48, 8), p.colour, leather) +
         Piece(Rectangle(-14, 2, 28, 14, 3), Dark(p.colour, .2), leather) +
         Piece(Circle({0, 37}, 19), steel) + Piece(Circle({0, 37}, 13), "#2b3550", patent) +
         Fill(Circle({-4, 33}, 4), white, .9) + Fill(Circle({27, 21}, 4), "#fff3c9");
}

Drawing Fan(const Prop& p) {
  Drawing art;
  Point pivot{0, 12};
  for (int i = 0; i < 11; ++i) {
    double a = 25 + 13.0 * i, b = a + 12.6;
    art +=
        Outlined(
            Polygon({pivot + Polar(26, a), pivot + Polar(96, a), pivot + Polar(98, b), pivot + Polar(26, b)}),
            i % 2 ? p.colour : Light(p.colour, .25), Dark(p.colour, .45), 1.4) +
        Fill(Ribbon({pivot, pivot + Polar(92, a + 6)}, 2.4), wood);
  }
  for (int i = 0; i < 5; ++i) art += DrawFlower(pivot + Polar(74, 38 + 26.0 * i), 8, {.petals = p.other});
  return art + DrawPearl(pivot, 5, gold);
}

Drawing Wand(const Prop& p) {
  Drawing art = Stick({0, 54}, {10, -84}, 5, p.other) +
                Soft(Circle({12, -106}, 44), Light(p.colour, .7), 14, .6) +
                Piece(Star({12, -106}, 32), p.colour, metallic);
  for (Point at : {Point{-26, -140}, {52, -134}, {44, -76}, {-18, -84}}) art += Fill(Star(at, 8), white);
  return art + DrawBow({9, -70}, 15, {Light(p.colour, .4), satin});
}

Drawing Lantern(const Prop& p) {
  return Stroke(Line({{-18, 28}, {-14, 4}, {0, -4}, {14, 4}, {18, 28}}), Dark(p.colour, .3), 3.6) +
         Soft(Circle({0, 70}, 60), "#ffdf8a", 18, .7) +
         Piece(Shape({{-26, 34, corner}, {26, 34, corner}, {32, 108, corner}, {-32, 108, corner}}), "#ffedb5",
               chiffon) +
         Fill(Shape({{0, 58, corner}, {9, 80}, {0, 92}, {-9, 80}}), "#f6a03c") +
         Stroke(Polyline({{-10, 34}, {-12, 108}}), p.colour, 3) +
         Stroke(Polyline({{10, 34}, {12, 108}}), p.colour, 3) +
         Piece(Shape({{-30, 36, corner}, {0, 18}, {30, 36, corner}}), p.colour, metallic) +
         Piece(Rectangle(-35, 106, 70, 10, 3), p.colour, metallic);
}

Drawing Surfboard(const Prop& p) {
  Path board = Shape({{0, 0, corner},
                      {-54, -90},
                      {-64, -360},
                      {-44, -590},
                      {0, -690, corner},
                      {44, -590},
                      {64, -360},
                      {54, -90}});
  Drawing inside = Fill(Rectangle(-80, -420, 160, 34), p.other) +
                   Fill(Rectangle(-80, -372, 160, 12), p.other) +
                   Fill(Ribbon({{0, 0}, {0, -690}}, 3), Dark(p.colour, .3));
  return DrawCloth(board, {p.colour, satin}, {.inside = inside}) +
         DrawCharm(Charm::Flower, {0, -560}, 56, p.other) + DrawCharm(Charm::Flower, {18, -230}, 40, p.other);
}

Drawing Snowboard(const Prop& p) {
  Path board =
      Shape({{-44, -30}, {0, 0}, {44, -30}, {40, -270}, {44, -540}, {0, -580}, {-44, -540}, {-40, -270}});
  Drawing inside = Fill(Polygon({{-60, -420}, {60, -520}, {60, -450}, {-60, -350}}), p.other) +
                   Fill(Polygon({{-60, -330}, {60, -430}, {60, -405}, {-60, -305}}), white);
  return DrawCloth(board, {p.colour, patent}, {.inside = inside}) +
         Piece(Rectangle(-30, -430, 60, 22, 6), "#33303c", leather) +
         Piece(Rectangle(-30, -190, 60, 22, 6), "#33303c", leather) +
         DrawCharm(Charm::Snowflake, {0, -300}, 56, white);
}

Drawing Skateboard(const Prop& p) {
  return Piece(Rectangle(-36, -312, 54, 300, 27), p.colour, leather) +
         Fill(Polygon({{-36, -190}, {18, -230}, {18, -196}, {-36, -156}}), p.other) +
         DrawCharm(Charm::Bolt, {-9, -136}, 34, p.other) + Piece(Circle({-40, -264}, 11), p.other) +
         Piece(Circle({22, -264}, 11), p.other) + Piece(Circle({-40, -58}, 11), p.other) +
         Piece(Circle({22, -58}, 11), p.other);
}

Drawing Guitar(const Prop& p) {
  Path body = Shape({{0, 0},
                     {-66, -30},
                     {-62, -92},
                     {-40, -128},
                     {-50, -176},
                     {-22, -206},
                     {22, -206},
                     {50, -176},
                     {40, -128},
                     {62, -92},
                     {66, -30}});
  Drawing art =
      Piece(Rectangle(-8, -440, 16, 260), "#6b4028", leather) +
      Piece(Shape({{-14, -440, corner}, {14, -440, corner}, {18, -498}, {-18, -498}}), "#6b4028", leather) +
      Piece(body, p.colour, patent) + Piece(Circle({0, -136}, 21), "#3a241a", leather) +
      Piece(Rectangle(-22, -66, 44, 10, 3), "#3a241a", leather);
  for (double x : {-4.5, -1.5, 1.5, 4.5})
    art += Stroke(Polyline({{x, -486}, {x * 1.5, -60}}), "#f3e9d2", 1.1);
  for (double y : {-456, -470, -484})
    for (double s : {-1, 1}) art += DrawPearl({s * 20, y}, 4, steel);
  return art;
}

Drawing Suitcase(const Prop& p) {
  Drawing art = Stroke(Polyline({{-22, -190}, {-22, -300}, {22, -300}, {22, -190}}), steel, 6) +
                Piece(Rectangle(-62, -204, 124, 190, 18), p.colour, patent);
  for (double x : {-36, -12, 12, 36})
    art += Fill(Ribbon({{x, -190}, {x, -28}}, 3), Dark(p.colour, .4), .7) +
           Fill(Ribbon({{x - 4, -190}, {x - 4, -28}}, 2), white, .35);
  for (double x : {-46, 46}) art += Piece(Circle({x, -7}, 9), "#33303c", leather);
  return art + DrawCharm(Charm::Heart, {34, -170}, 24, p.other);
}

Drawing Racket(const Prop& p) {
  Drawing art = Stroke(Ellipse({0, 118}, 36, 48), p.colour, 8);
  art += Fill(Ellipse({0, 118}, 33, 45), Quilt("#b8b4c4", .45));
  return art + Stick({0, 72}, {0, -34}, 9, p.other) +
         Stroke(Polyline({{-18, 82}, {0, 62}, {18, 82}}), p.colour, 6);
}

Drawing Ball(const Prop& p) {
  Drawing art = Piece(Circle({0, -38}, 38), p.colour, leather);
  for (const Points& seam :
       {Points{{-38, -38}, {0, -30}, {38, -38}}, Points{{0, -76}, {6, -38}, {0, 0}},
        Points{{-26, -66}, {-12, -38}, {-26, -10}}, Points{{26, -66}, {12, -38}, {26, -10}}})
    art += Stroke(Line(seam), p.other, 3);
  return art;
}

Drawing Trophy(const Prop& p) {
  Drawing art = Stroke(Line({{-26, -66}, {-46, -58}, {-40, -28}, {-18, -24}}), p.colour, 6) +
                Stroke(Line({{26, -66}, {46, -58}, {40, -28}, {18, -24}}), p.colour, 6);
  return art +
         Piece(Shape({{-30, -78, corner},
                      {30, -78, corner},
                      {24, -26},
                      {6, -6},
                      {8, 22, corner},
                      {-8, 22, corner},
                      {-6, -6},
                      {-24, -26}}),
               p.colour, metallic) +
         Piece(Rectangle(-22, 20, 44, 18, 3), "#5d3628", leather) + Fill(Star({0, -50}, 13), white, .9);
}

Drawing Gift(const Prop& p) {
  return Piece(Rectangle(-36, 2, 72, 60, 3), p.colour, satin) +
         Piece(Rectangle(-41, -8, 82, 18, 3), Light(p.colour, .1), satin) +
         Piece(Rectangle(-8, -8, 16, 70), p.other, satin) + DrawBow({0, -12}, 25, {p.other, satin});
}

Drawing CandyCane(const Prop& p) {
  Points line{{0, 74}, {0, 0}, {0, -52}, {14, -76}, {36, -66}, {38, -48}};
  Drawing art = Piece(Ribbon(line, 15), white, satin), stripes;
  Points points = Sample(line, 22);
  for (int i = 0; i < 22; i += 2)
    stripes += Fill(Ribbon({points[i] + Point{-12, 6}, points[i + 1] + Point{12, -6}}, 7), p.colour);
  return art + stripes.Inside(Ribbon(line, 14)) + DrawBow({0, 12}, 17, {"#3f9a5f", satin});
}

Drawing Lollipop(const Prop& p) {
  Drawing art = Stick({0, 62}, {0, -36}, 5, white) + Piece(Circle({0, -66}, 33), p.colour, patent);
  Points swirl;
  for (int i = 0; i < 30; ++i) swirl.push_back(Point{0, -66} + Polar(2 + i, i * 34));
  return art + Stroke(Line(swirl), p.other, 6) + Gleam({{-20, -76}, {-14, -88}, {-2, -92}});
}

Drawing Popcorn(const Prop& p) {
  Random random(2);
  Drawing art;
  for (int i = 0; i < 22; ++i)
    art += Outlined(Circle({random.From(-26, 26), random.From(-44, -22)}, random.From(7, 10)),
                    i % 3 ? "#fff3c9" : "#fbe3a0", "#cfa14f", 1.2);
  return art + DrawCloth(Shape({{-32, -26, corner}, {32, -26, corner}, {23, 50, corner}, {-23, 50, corner}}),
                         {white, cotton, WideStripes(p.colour, p.colour, .45)});
}

Drawing Flag(const Prop& p) {
  Path cloth = Shape({{6, -210, corner},
                      {50, -222},
                      {96, -204},
                      {140, -214, corner},
                      {134, -132, corner},
                      {92, -122},
                      {48, -140},
                      {4, -128, corner}});
  return Stick({0, 60}, {7, -220}, 5, wood) +
         DrawCloth(cloth, {p.colour, silk, WideStripes(p.other, white, .5)},
                   {.folds = {{{{48, -222}, {46, -140}}, 11, .9}, {{{96, -204}, {92, -124}}, 11, .9}}});
}

Drawing Palette(const Prop& p) {
  Drawing art =
      Piece(Shape({{-44, 10}, {-30, -26}, {20, -30}, {50, 0}, {42, 38}, {12, 30}, {2, 44}, {-26, 42}}), wood,
            satin) +
      Fill(Circle({-24, 22}, 8), "#f3e6ec");
  constexpr Colour dabs[] = {"#d0273c", "#f6a64a", "#f8d451", "#5fb878", "#5b8fe0", "#a06fd0"};
  for (int i = 0; i < 6; ++i)
    art += Fill(Ellipse(Point{8, 2} + Polar(27, 200 + 40.0 * i), 8, 6, i * 30), dabs[i]);
  return art + Stick({10, 60}, {36, -56}, 4, p.colour) +
         Fill(Shape({{33, -52, corner}, {40, -54, corner}, {44, -76, corner}, {35, -70}}), p.other);
}

Drawing SnowGlobe(const Prop& p) {
  Drawing art = Piece(Circle({0, -26}, 36), "#d8ecf8", satin) +
                Fill(Polygon({{0, -52}, {17, -12}, {-17, -12}}), "#2f7d57") +
                Fill(Ellipse({0, -4}, 30, 9), white);
  Random random(3);
  for (int i = 0; i < 16; ++i) art += Fill(Circle({random.From(-26, 26), random.From(-52, -8)}, 1.8), white);
  return art + Gleam({{-26, -34}, {-20, -48}, {-8, -55}}) +
         Piece(Shape({{-28, 6, corner}, {28, 6, corner}, {34, 32, corner}, {-34, 32, corner}}), p.colour,
               leather);
}

Drawing ShoppingBags(const Prop& p) {
  Drawing art;
  int i = 0;
  for (Colour colour : {p.other, p.colour}) {
    double x = i ? -12 : 20, y = i ? 8 : 0;
    art += Stroke(Line(Moved({{-18, 40}, {-12, 4}, {0, -6}, {12, 4}, {18, 40}}, {x * .4, y * .3})),
                  Dark(colour, .4), 2.6) +
           Piece(Shape(Moved({{-38, 40, corner}, {38, 40, corner}, {36, 130, corner}, {-36, 130, corner}},
                             {x, y})),
                 colour, cotton) +
           DrawCharm(i ? Charm::Bow : Charm::Star, Point{x, 66 + y}, 34, i ? white : p.colour);
    ++i;
  }
  return art;
}

Drawing WateringCan(const Prop& p) {
  return Stroke(Line({{-24, 40}, {-16, 2}, {16, 0}, {28, 40}}), Dark(p.colour, .2), 8) +
         Piece(Shape({{26, 74, corner}, {70, 26, corner}, {82, 36, corner}, {34, 96, corner}}), p.colour,
               metallic) +
         Piece(Ellipse({78, 28}, 17, 8, -48), Dark(p.colour, .15), metallic) +
         Piece(Shape({{-34, 40, corner}, {34, 40, corner}, {38, 112, corner}, {-38, 112, corner}}), p.colour,
               metallic) +
         DrawCharm(Charm::Flower, {0, 54}, 38, p.other);
}

Drawing Pinwheel(const Prop& p) {
  Drawing art = Stick({0, 66}, {6, -80}, 5, wood);
  for (int i = 0; i < 4; ++i) {
    Point c{7, -86};
    art += Outlined(Shape({Corner(c), Corner(c + Polar(44, 90 * i)), c + Polar(40, 90 * i + 34),
                           Corner(c + Polar(28, 90 * i + 48))}),
                    i % 2 ? p.colour : p.other, Dark(p.colour, .4), 1.6);
  }
  return art + DrawPearl({7, -86}, 5, gold);
}

Drawing HulaHoop(const Prop& p) {
  Drawing art = Stroke(Ellipse({20, 150}, 120, 150, 10), Dark(p.colour, .4), 15) +
                Stroke(Ellipse({20, 150}, 120, 150, 10), p.colour, 11);
  return art + Dashed(Ellipse({20, 150}, 120, 150, 10), p.other, 11, {26, 40});
}

Drawing Dumbbell(const Prop& p) {
  Drawing art = Stick({-44, 8}, {44, 8}, 8, steel);
  for (double s : {-1, 1})
    art += Piece(Rectangle(s * 40 - 9, -20, 18, 56, 6), p.colour, patent) +
           Piece(Rectangle(s * 56 - 6, -12, 12, 40, 5), Dark(p.colour, .2), patent);
  return art;
}

Drawing YogaMat(const Prop& p) {
  return Stroke(Line({{-60, 30}, {-30, 0}, {30, 0}, {60, 30}}), p.other, 6) +
         Piece(Rectangle(-88, 26, 176, 44, 20), p.colour, jersey) +
         Piece(Ellipse({84, 48}, 12, 21), Light(p.colour, .3), jersey) +
         Stroke(Ellipse({84, 48}, 6, 12), Dark(p.colour, .4), 2) + Fill(Rectangle(-58, 25, 9, 46), p.other) +
         Fill(Rectangle(44, 25, 9, 46), p.other);
}

Drawing Bottle(const Prop& p) {
  return Piece(Rectangle(-14, -34, 28, 84, 10), p.colour, patent) +
         Piece(Rectangle(-9, -50, 18, 18, 4), p.other, patent) +
         Fill(Rectangle(-14, -6, 28, 20), white, .85) + Gleam({{-8, -26}, {-8, 36}}, 4);
}

Drawing Teacup(const Prop& p) {
  return Piece(Ellipse({0, 34}, 44, 10), white, satin) + Stroke(Ellipse({32, 6}, 13, 12), white, 6) +
         Piece(Shape({{-32, -18, corner}, {32, -18, corner}, {24, 22}, {0, 32}, {-24, 22}}), white, satin) +
         DrawCharm(Charm::Flower, {0, -10}, 26, p.colour) + Fill(Ellipse({0, -18}, 29, 6), "#b9814a");
}

Drawing Cake(const Prop& p) {
  Drawing art = Piece(Ellipse({0, 50}, 58, 12), white, satin) +
                Piece(Rectangle(-44, 4, 88, 44, 6), p.colour, satin) +
                Piece(Rectangle(-30, -32, 60, 38, 6), Light(p.colour, .4), satin);
  for (double x = -36; x < 44; x += 12) art += Fill(Circle({x, 8}, 6), white);
  for (double x : {-16, 0, 16})
    art += Stroke(Polyline({{x, -32}, {x, -50}}), p.other, 4) +
           Fill(Shape({{x, -66, corner}, {x + 5, -55}, {x, -50}, {x - 5, -55}}), "#f6a03c");
  return art;
}

Drawing TeddyBear(const Prop& p) {
  Colour pale = Light(p.colour, .45);
  Drawing art;
  for (double s : {-1, 1})
    art += Piece(Circle({s * 23, -2}, 12), p.colour, wool) +
           Piece(Ellipse({s * 32, 66}, 12, 19, s * -24), p.colour, wool) +
           Piece(Ellipse({s * 22, 102}, 15, 18), p.colour, wool) + Fill(Circle({s * 22, 106}, 8), pale);
  art += Piece(Ellipse({0, 78}, 28, 32), p.colour, wool) + Fill(Ellipse({0, 82}, 16, 20), pale) +
         Piece(Ellipse({0, 18}, 31, 28), p.colour, wool) + Fill(Ellipse({0, 28}, 13, 10), pale);
  for (double s : {-1, 1}) art += Fill(Circle({s * 11, 14}, 3.4), "#2a1a18");
  return art + Fill(Ellipse({0, 23}, 4.6, 3.4), "#2a1a18") + DrawBow({0, 48}, 16, {p.other, satin});
}

Drawing Mirror(const Prop& p) {
  return Stick({0, 50}, {0, -30}, 9, p.colour) + Piece(Ellipse({0, -66}, 33, 40), p.colour, metallic) +
         Piece(Ellipse({0, -66}, 25, 32), "#dcecf6", satin) + Gleam({{-14, -58}, {-8, -82}, {6, -90}}) +
         DrawGem({0, -26}, 6, p.other);
}

Drawing Sceptre(const Prop& p) {
  Drawing art = Stick({0, 210}, {0, -90}, 7, p.colour);
  return art + DrawMetal({{-10, -60}, {10, -60}}, 7, p.colour) + DrawGem({0, -108}, 23, p.other) +
         DrawCharm(Charm::Crown, {0, -166}, 32, p.colour);
}

Drawing Pumpkin(const Prop& p) {
  Drawing art = Stroke(Line({{-26, 36}, {-18, 4}, {18, 4}, {26, 36}}), "#33303c", 3);
  for (double x : {-28, 28, -14, 14, 0}) art += Piece(Ellipse({x, 68}, 21, 35), p.colour, satin);
  art += Fill(Polygon({{-22, 64}, {-14, 48}, {-6, 64}}), "#3a1f10") +
         Fill(Polygon({{6, 64}, {14, 48}, {22, 64}}), "#3a1f10") +
         Fill(Shape({{-26, 76, corner}, {0, 84}, {26, 76, corner}, {0, 98}}), "#ffd25e");
  return art + Stick({0, 36}, {6, 22}, 8, "#5c8a55");
}

Drawing Laptop(const Prop& p) {
  return Piece(Rectangle(-52, -6, 104, 74, 7), p.colour, metallic) +
         DrawCharm(Charm::Heart, {0, 20}, 22, p.other);
}
Drawing Folder(const Prop& p) {
  return Fill(Rectangle(-34, -24, 72, 90), paper).Moved({5, -5}) +
         Piece(Rectangle(-38, -24, 76, 92, 4), p.colour, leather) + Fill(Rectangle(-24, -8, 48, 22), paper) +
         Stroke(Polyline({{-16, 0}, {16, 0}}), "#9a8f9a", 2) +
         Stroke(Polyline({{-16, 7}, {8, 7}}), "#9a8f9a", 2);
}
Drawing Phone(const Prop& p) {
  return Piece(Rectangle(-17, -38, 36, 72, 7), p.colour, patent) +
         Piece(Rectangle(-13, -33, 14, 16, 4), Dark(p.colour, .25), patent) +
         Fill(Circle({-6, -25}, 4), "#2b3550") + DrawCharm(Charm::Heart, {4, -2}, 18, p.other);
}

Drawing Sunflower(const Prop& p) {
  Drawing art = Fill(Ribbon({{0, 90}, {-3, 0}, {4, -70}}, 5), "#5c8a55") +
                Fill(Shape({{0, 30, corner}, {22, 10}, {46, 14, corner}, {24, 30}}), leafGreen);
  for (int ring = 0; ring < 2; ++ring)
    for (int i = 0; i < 15; ++i)
      art += Outlined(
          Ellipse(Point{4, -92} + Polar(31 - ring * 5, 24.0 * i + ring * 12), 15, 6, 24.0 * i + ring * 12),
          ring ? Light(p.colour, .25) : p.colour, Dark(p.colour, .4), .9);
  return art + Piece(Circle({4, -92}, 18), "#5d3628", wool);
}

// Things hang from the hand, are held upright in it or level before it, or stand beside the figure.
enum class Held { Hanging, Upright, Level, OnFloor };

struct Way {
  Drawing (*draw)(const Prop&);
  Held held = Held::Hanging;
};

const std::map<std::string_view, Way> props = {
    {"microphone", {Microphone, Held::Upright}},
    {"bouquet", {Bouquet, Held::Upright}},
    {"rose", {Rose, Held::Upright}},
    {"umbrella", {Umbrella}},
    {"parasol", {Parasol}},
    {"balloons", {Balloons}},
    {"icecream", {IceCream, Held::Upright}},
    {"coffee", {Coffee, Held::Level}},
    {"book", {Book}},
    {"camera", {Camera}},
    {"fan", {Fan}},
    {"wand", {Wand, Held::Upright}},
    {"lantern", {Lantern}},
    {"surfboard", {Surfboard, Held::OnFloor}},
    {"snowboard", {Snowboard, Held::OnFloor}},
    {"skateboard", {Skateboard, Held::OnFloor}},
    {"guitar", {Guitar, Held::OnFloor}},
    {"trolley", {Suitcase, Held::OnFloor}},
    {"racket", {Racket}},
    {"ball", {Ball, Held::OnFloor}},
    {"trophy", {Trophy, Held::Level}},
    {"gift", {Gift}},
    {"candycane", {CandyCane, Held::Upright}},
    {"lollipop", {Lollipop, Held::Upright}},
    {"popcorn", {Popcorn, Held::Level}},
    {"flag", {Flag, Held::Upright}},
    {"palette", {Palette}},
    {"snowglobe", {SnowGlobe, Held::Level}},
    {"shopping", {ShoppingBags}},
    {"wateringcan", {WateringCan}},
    {"pinwheel", {Pinwheel, Held::Upright}},
    {"hoop", {HulaHoop}},
    {"dumbbell", {Dumbbell}},
    {"yogamat", {YogaMat}},
    {"bottle", {Bottle, Held::Upright}},
    {"teacup", {Teacup, Held::Level}},
    {"cake", {Cake, Held::Level}},
    {"teddy", {TeddyBear}},
    {"mirror", {Mirror, Held::Upright}},
    {"sceptre", {Sceptre}},
    {"pumpkin", {Pumpkin}},
    {"laptop", {Laptop}},
    {"folder", {Folder}},
    {"phone", {Phone, Held::Level}},
    {"sunflower", {Sunflower, Held::Upright}},
};

}  // namespace

bool IsProp(std::string_view kind) { return props.contains(kind); }

Drawing Prop::operator()(const Body& body) const {
  const auto& [draw, held] = props.at(kind);
  Limb arm = body.CarryingArm();
  Transform outwards = Scale(SideOf(arm), 1);
  if (held != Held::OnFloor) {
    Transform place = Move(body.End(arm)(Point{1, 62})) * outwards;
    // The prop leans away from the arm, which would hide it.
    if (held == Held::Upright && !body.IsInTray()) place = place * Turn(34) * Move({4, -6}) * Scale(1.3);
    if (held == Held::Level && !body.IsInTray()) place = place * Move({22, -16}) * Scale(1.3);
    // The further out the hand, the straighter the stick: the shade stays beside the head, and on the screen.
    if (kind == "parasol" && !body.IsInTray())
      place = place * Turn(15 - SideOf(arm) * (body.Axis(arm, 2).x - body.At(0, 1).x) * .115);
    return BehindHand(body, draw(*this).Placed(place));
  }

  Point hand = body.Axis(arm, 2),
        foot = body.Pose(SideOf(arm) < 0 ? Limb::LeftLeg : Limb::RightLeg).joints[2];
  return BehindArms(body, draw(*this).Placed(Move({hand.x + SideOf(arm) * 66.0, foot.y + 92}) * outwards));
}
