/*
 * Paints town scenes for a 1080 wide view whose middle is x 540. Each scene function takes no
 * arguments and builds its Scene from fixed coordinates, colours and seeds: layers behind, a
 * ground, layers before it and a vignette. On the way, a Lit gathers solid shapes in things and
 * glowing ones in lights, and At turns it into a layer with its own blur and light power. Within
 * one drawing, later shapes go over earlier ones, so the order of the += lines matters. Towns
 * hands out the functions by name.
 */
#include <array>
#include <tuple>

#include "backgrounds/Backgrounds.h"
#include "backgrounds/Scenery.h"
#include "skin/Style.h"

namespace {

// Floors are laid out with this one perspective, while house walls and the grounds use the written
// height 1290. A change here has to be checked against that number.
const Perspective eye;
const std::vector<Colour> boxTree{"#2f6a4a", "#4f9a58", "#8fc873", "#cdeb9a", "#f4ffd0"};
const std::vector<Colour> geraniums{"#3f7a4a", "#5f9f56", "#e0506c", "#ff8fa0", "#ffe0e0"};

// A layer with lights and no things, heavily blurred at 26. The area takes the full width but
// starts at y 250, leaving the top of the view free.
Depth Sparks(const std::vector<Colour>& colours, int seed, int count = 12) {
  return {26, {}, Glints(count, {0, 250, 1080, 2100}, 5, 8.5, colours, seed), 3.5};
}

// A shop's window, lit from within, under its awning.
Lit Shop(double left, double right, Colour frame, Colour awning, Colour light, int seed) {
  Random random(seed);
  // The glass is 26 in from the sides of the frame and runs from 990 to 1230, which leaves 60 of
  // frame under it down to the ground at 1290.
  Path pane = Upright(left + 26, 990, right - 26, 1230);
  Drawing wares;
  // Wares stand on the bottom of the glass. Steps of 34 to 60 against widths of 22 to 44 let some
  // overlap. One that starts just short of right - 60 can end at right - 16, which is 10 past the
  // glass, so the wares are cut to the pane when they are put together below.
  for (double x = left + 40; x < right - 60; x += random.From(34, 60))
    wares += Fill(Upright(x, 1230 - random.From(40, 150), x + random.From(22, 44), 1230),
                  Mix(light, random.OneOf<Colour>({"#e0607a", "#7fa8c0", "#8a5a3c", "#ffffff"}), 0.45));
  // The awning comes last to hang over the top of the frame, and reaches 14 past it on both sides.
  // The pane is filled a second time in the lights, very faintly, so the window glows as well as
  // being painted bright.
  return {Fill(Upright(left, 940, right, 1290), frame) +
              Fill(pane, LinearGradient{{0, 990}, {0, 1230}, {{0, Light(light, 0.5)}, {1, light}}}) +
              wares.Inside(pane) + Awning(left - 14, right + 14, 930, 74, awning),
          Fill(pane, light, 0.05)};
}

// Every measure is a share of size, taken from foot, where the leg meets the ground; the tabletop
// lies size above it. With size 180 the cloth is about 259 wide and the seats are 207 to either
// side.
Drawing CafeTable(Point foot, double size, Colour cloth) {
  Point top = foot - Point{0, size};
  Drawing table = Soft(Ellipse(foot, size * 0.8, size * 0.1), "#2a1420", 9, 0.45) +
                  Fill(Upright(foot.x - size * 0.04, top.y, foot.x + size * 0.04, foot.y), "#3a2c34") +
                  Fill(Ellipse(foot, size * 0.3, size * 0.05), "#3a2c34");
  // The two upper points are marked as corners and meet the ends of the tabletop ellipse, both
  // 0.72 of size from the middle. The hem points are unmarked and hang unevenly, by 0.28 to 0.36
  // of size. The ellipse goes on afterwards and covers the straight upper edge of the cloth.
  table +=
      Fill(Shape({{foot.x - size * 0.72, top.y, corner},
                  {foot.x + size * 0.72, top.y, corner},
                  {foot.x + size * 0.62, top.y + size * 0.34},
                  {foot.x + size * 0.2, top.y + size * 0.3},
                  {foot.x - size * 0.25, top.y + size * 0.36},
                  {foot.x - size * 0.62, top.y + size * 0.28}}),
           LinearGradient{
               {foot.x - size, 0}, {foot.x + size, 0}, {{0, Light(cloth, 0.4)}, {1, Dark(cloth, 0.3)}}}) +
      Fill(Ellipse(top, size * 0.72, size * 0.12), Light(cloth, 0.5));
  // way mirrors one chair to both sides. A seat is half of size above foot and its legs drop 0.54,
  // so they end slightly lower than the table's leg, as if a little nearer. The first stroke draws
  // the outer leg and the back in one line, the second the leg next to the table.
  for (double way : {-1.0, 1.0}) {
    Point seat = foot + Point{way * size * 1.15, -size * 0.5};
    table +=
        Stroke(Line({seat + Point{way * size * 0.3, size * 0.54}, seat + Point{way * size * 0.28, 0},
                     seat + Point{way * size * 0.36, -size * 0.8},
                     seat + Point{way * size * 0.1, -size * 0.86}}),
               "#3a2c34", size * 0.05) +
        Fill(Ellipse(seat, size * 0.36, size * 0.07), "#c9855a") +
        Stroke(Polyline({seat - Point{way * size * 0.26, 0}, seat + Point{-way * size * 0.28, size * 0.54}}),
               "#3a2c34", size * 0.04);
  }
  // The pot is painted after the flowers and hides their lower part. Seeding with the x of the
  // foot gives tables at different places different bunches. A Drawing is returned, so the lights
  // of the Crown are left out.
  return table + Crown(top - Point{0, size * 0.2}, size * 0.17, geraniums, int(foot.x), 0.5).things +
         Fill(Upright(top.x - size * 0.06, top.y - size * 0.12, top.x + size * 0.06, top.y), "#ffffff");
}

// A soft load of snow on a ledge.
Path SnowOn(double left, double right, double top) {
  // The outline starts at the lower right, goes along the bottom and up the left end, then back
  // over the humps to the right. The ends are marked as corners and stay square to the ledge; the
  // humps are unmarked.
  Points outline{{right, top + 22, corner}, {left, top + 22, corner}, {left, top + 4, corner}};
  // The remainder varies the humps without a random source. From left 260 the first x is 290, with
  // remainder 2, and rises 12.5; the next, 336, has 0 and rises 7.5. Negative x gives remainders
  // down to -2, and the added 3 still keeps the rise at 2.5 or more. A ledge 50 wide or less gets
  // no humps.
  for (double x = left + 30; x < right - 20; x += 46) outline.push_back({x, top - (int(x) % 3 + 3) * 2.5});
  outline.push_back({right, top + 4, corner});
  return Shape(outline);
}

Path EightPoints(Point centre, double radius) {
  Points outline;
  // Sixteen points at 22.5 degrees make one full turn. Even ones lie on the radius and odd ones at
  // 0.6 of it, giving eight tips 45 degrees apart.
  for (int i = 0; i < 16; ++i) outline.push_back(centre + Polar(i % 2 ? radius * 0.6 : radius, i * 22.5));
  return Polygon(outline);
}

Scene Rooftop() {
  Drawing sky = Wash({"#0f1440", "#2c2467", "#6c3a83", "#d2708a", "#ffbf92"}, view.top, 1200) +
                Haze({760, 1000}, 640, "#ffb98a", 0.7);
  // Two separate Lits, because the skylines get different blurs below: 11 for the far one and 8
  // for the near one.
  Lit far = Skyline(1210, 120, 430, "#4a3270", "#7a4a86", "#ffcf8a", 4),
      near = Skyline(1260, 60, 300, "#2a1c4c", "#3c2860", "#ffd79a", 9);
  // The first two strings share the point (540, 150) and read as one long garland. The outer ends
  // lie beyond the sides of the view, so no loose end shows.
  Lit chains = Bulbs({-60, 380}, {540, 150}, 120, 13, "#ffd28a", 8) +
               Bulbs({540, 150}, {1140, 400}, 120, 13, "#ffd28a", 8) +
               Bulbs({-60, 600}, {420, 330}, 90, 10, "#ffd28a", 7) +
               Bulbs({700, 330}, {1140, 620}, 90, 10, "#ffd28a", 7);
  Lit rail{Fill(Upright(-80, 1120, 1160, 1132), "#2b1d3a") + Fill(Upright(-80, 1280, 1160, 1292), "#2b1d3a"),
           {}};
  // The bars start at 1130 and end at 1284, a little inside both rails, which cover 1120 to 1132
  // and 1280 to 1292. That overlap keeps gaps from opening at the joins.
  for (double x = -20; x < 1100; x += 34) rail.things += Fill(Upright(x, 1130, x + 5, 1284), "#2b1d3a");
  // The plants are Drawings, so they are wrapped in a Lit with empty lights first; the lanterns
  // can then be added to the same layer and bring their own lights.
  Lit plants{PottedPlant({60, 1400}, 420, "#b8674a", "#3f7a5a", 2) +
                 PottedPlant({1030, 1420}, 460, "#b8674a", "#3f7a5a", 5),
             {}};
  plants += Lantern({190, 1420}, 150, "#ffcf7d") + Lantern({890, 1430}, 150, "#ffcf7d");
  // Layers are listed back to front: the sky without blur, the two skylines, the railing, then the
  // garlands in front of them. The plants and lanterns go before the ground because they stand on
  // the near part of the terrace.
  return {.behind = {{0, sky}, At(11, far, 10), At(8, near, 12), At(4, rail), At(7, chains, 16)},
          .ground = {Planks(eye, "#5a3448", "#a0655e", 3) + Spot("#ffd9b0", 0.35), 1290, 0.18},
          .before = {At(5, plants, 6), Sparks({"#ffc98a", "#ff9fb8"}, 6)},
          .vignette = 0.45};
}

Scene CafeTerrace() {
  Drawing sky =
      Wash({"#8fbfe8", "#d3e6f0", "#ffe6c9"}, view.top, 1000) + Haze({560, 560}, 560, "#fff3d0", 0.9);
  // The fronts on either side overlap by 10 so that no sky shows between neighbours. The street is
  // the opening from 420 to 660, centred on 540. Upper floors stop at 960, and the shops added
  // next begin at 940 and carry the fronts down to 1290.
  Lit houses = Facade(-80, 260, -120, 960, "#f0c9a0", "#8aa4b4", 0.3, 3) +
               Facade(250, 420, 260, 960, "#f7e0c0", "#8aa4b4", 0.3, 5) +
               Facade(660, 830, 300, 960, "#f0d0b8", "#8aa4b4", 0.3, 7) +
               Facade(820, 1160, -80, 960, "#f6dcc0", "#8aa4b4", 0.3, 9);
  houses += Shop(-80, 330, "#7a2f44", "#d2405c", "#ffdb9a", 4) +
            Shop(750, 1160, "#2f5a5c", "#3f8a83", "#ffdb9a", 6);
  // At the end of the street.
  houses.things +=
      Fill(Polygon({{516, 1190}, {534, 640}, {540, 520}, {546, 640}, {564, 1190}}), "#c9a89a", 0.7);
  // Added after the houses and shops in the same Lit, so the trees cover them and share their
  // blur. They stand at both edges of the street opening and frame the spire between them.
  houses +=
      Tree({420, 1290}, 420, 110, "#7a5a44", boxTree, 4) + Tree({670, 1290}, 440, 110, "#7a5a44", boxTree, 6);
  Lit chains = Bulbs({-60, 700}, {1140, 720}, 150, 17, "#ffe0a0", 7);
  // The tables are placed so near the sides that their outer chairs fall partly or wholly outside
  // the view: the left one has a seat at x -127. That keeps the middle of the terrace open.
  Drawing tables = CafeTable({80, 1500}, 180, "#fff3ec") + CafeTable({1000, 1520}, 190, "#ffe0e4");
  return {.behind = {{0, sky}, At(10, houses, 6), At(7, chains, 12)},
          .ground = {Cobbles(eye, "#b89a88", "#e3cdb8", 4) + Spot("#fff0d0", 0.4), 1290, 0.06},
          .before = {{8, tables}, Sparks({"#ffe6b0", "#ffd0b0"}, 4, 9)},
          .vignette = 0.3};
}

Scene SnowStreet() {
  Drawing sky = Wash({"#1f2c6a", "#4a4f9a", "#a07fb8", "#f3b3b0"}, view.top, 1100);
  Lit houses = Facade(-80, 280, 60, 960, "#9a6a7a", "#ffd28a", 1, 3) +
               Facade(270, 430, 380, 960, "#7a6a96", "#ffd28a", 1, 5) +
               Facade(650, 810, 420, 960, "#8a7a9a", "#ffd28a", 1, 7) +
               Facade(800, 1160, 100, 960, "#a0706a", "#ffd28a", 1, 9);
  houses += Shop(-80, 330, "#5a2c3c", "#c23a52", "#ffc870", 4) +
            Shop(750, 1160, "#2c4a4a", "#2f7a66", "#ffc870", 6);
  // Left, right and top of each ledge. The first entry fixes the tuple type for the whole list, so
  // its numbers must be written as doubles. The first four lie over the house tops, 30 higher than
  // the fronts. The last two lie on the shop awnings, where snow from 912 to 934 laps over the
  // awning's edge at 930. These are copies of the house coordinates and must move along with them.
  for (auto [left, right, top] : {std::tuple{-80.0, 296.0, 30.0},
                                  {260.0, 440.0, 350.0},
                                  {640.0, 820.0, 390.0},
                                  {790.0, 1160.0, 70.0},
                                  {-80.0, 350.0, 912.0},
                                  {730.0, 1160.0, 912.0}})
    houses.things += Fill(SnowOn(left, right, top), "#f6f6ff");
  Lit tree{Fir({370, 1290}, 520, "#2f5a52", "#eef4ff", 0.5), {}};
  Random random(5);
  // up is the height on the tree, and the spread shrinks as it grows, which keeps the lights
  // within a cone. At up 0 they lie up to 110 from the trunk at y 1260; at 0.5, up to 55 at y
  // 1035.
  for (int i = 0; i < 60; ++i) {
    double up = random.Share();
    tree.lights += Fill(Circle({370 + random.From(-1, 1) * 110 * (1 - up), 1260 - up * 450}, 4.5),
                        random.OneOf<Colour>({"#ffd98a", "#ff9f9f", "#fff3d0"}));
  }
  // The tip of the tree: its foot at 1290 less its height of 520.
  tree.lights += Fill(Circle({370, 770}, 12), "#fff0b0");
  Lit lamps = Lantern({200, 1400}, 560, "#ffd28a") + Lantern({880, 1400}, 560, "#ffd28a") +
              Bulbs({-60, 560}, {540, 470}, 110, 13, "#ffd28a", 7) +
              Bulbs({540, 470}, {1140, 580}, 110, 13, "#ffd28a", 7);
  // Snow falls in two layers of pure light: many small flakes with little blur, and a few large
  // ones blurred by 20, which seem close to the eye.
  return {.behind = {{0, sky}, At(10, houses, 8), At(9, tree, 12)},
          .ground = {Meadow(eye, "#a9b4e0", "#e6dcf0", 4) + Spot("#ffe3c0", 0.55), 1290, 0.14, 12},
          .before = {At(7, lamps, 12),
                     {5, {}, Flakes(150, 2, 4.5, {white}, 3), 3},
                     {20, {}, Flakes(34, 6, 10, {white}, 8), 2.5}},
          .vignette = 0.4};
}

Scene OldTown() {
  Drawing sky = Wash({"#5fb0ea", "#b9e0f4", "#fff3e0"}, view.top, 1000) +
                Clouds(3, 0, 400, "#ffffff", "#c3dcee", 6) + Haze({300, 0}, 700, "#fffbe0", 0.6);
  Lit houses = Facade(-80, 170, -60, 1290, "#f3a68a", "#6f9ab0", 0, 3) +
               Facade(160, 380, 220, 1290, "#ffd590", "#6f9ab0", 0, 5) +
               Facade(700, 910, 180, 1290, "#f7c3b0", "#6f9ab0", 0, 7) +
               Facade(900, 1160, -20, 1290, "#a9d0c0", "#6f9ab0", 0, 9);
  // The gate fills the opening between the houses and reaches 30 behind the line of each
  // neighbour's wall, from 350 to 730. Its passage isn't cut out but painted on top, with a pale
  // gradient standing in for the light beyond.
  houses.things +=
      Fill(Arch(540, 560, 190, 1290), "#f0d0a8") + Fill(Upright(350, 740, 730, 1290), "#f0d0a8") +
      Fill(Arch(540, 760, 110, 1290), LinearGradient{{0, 760}, {0, 1290}, {{0, "#bfe6f4"}, {1, "#fff6e0"}}});
  // One bunch of flowers per window place, set 96 below y. The grid is written out here and not
  // taken from Facade, so moving a house means moving these numbers too. The seed comes from the
  // position and varies the bunches.
  for (double y : {260.0, 430.0, 600.0, 770.0, 940.0})
    for (double x : {20.0, 110.0, 216.0, 326.0, 750.0, 860.0, 960.0, 1060.0})
      houses += Crown({x, y + 96}, 28, geraniums, int(x + y), 0.35);
  Drawing washing = Stroke(Line({{150, 470}, {420, 520}, {720, 450}}), "#fffaf0", 3);
  houses.things += washing;
  // The pennants follow the cord by a sine of their own. At i 0 the top is at 474, at i 6 the sine
  // is almost 1 and it hangs at 514, and at i 12 it is back at about 475. A change to the three
  // points of the cord needs a matching change here.
  for (int i = 0; i < 13; ++i) {
    Point at{160 + i * 46.0, 474 + 40 * std::sin(i * 0.26)};
    houses.things += Fill(Polygon({at, at + Point{34, 0}, at + Point{17, 44}}),
                          std::array<Colour, 4>{"#ff8fa0", "#ffe08f", "#8fd0e0", "#ffffff"}[i % 4]);
  }
  Lit near = Crown({30, 1330}, 130, geraniums, 4) +
             Crown({1060, 1340}, 140, {"#3f7a4a", "#5f9f56", "#b88ae0", "#dcb8ff", "#ffffff"}, 7);
  near.things += PottedPlant({170, 1420}, 250, "#c9684a", "#5f9a56", 3);
  // The sunbeam is a layer of its own with a blur of 16, apart from the houses at 9, and comes
  // last so that it falls across them.
  return {.behind = {{0, sky}, At(9, houses, 3), {16, Beam({-100, -200}, {700, 1600}, 360, "#fff6d9", 0.4)}},
          .ground = {Cobbles(eye, "#cdb09a", "#f0dcc6", 7) + Spot("#fff9ea", 0.35), 1290},
          .before = {At(9, near, 4)},
          .vignette = 0.22};
}

Scene NeonStreet() {
  Lit town{Wash({"#1a0c44", "#3a1a70", "#8a2f94", "#ff7fa8"}, view.top, 1290) +
               Haze({540, 1080}, 460, "#ffb0c0", 0.8),
           {}};
  town += Skyline(1290, 200, 520, "#4a2080", "#7a3a9a", "#ffd0a0", 5);
  Lit street;
  Random random(8);
  const Colour tubes[] = {"#ff5fa8", "#5fd8ff", "#ffb84f", "#a97fff"};
  // side mirrors the street about x 540: -1 builds the left half and 1 the right.
  for (double side : {-1.0, 1.0}) {
    // Three houses, each nearer and larger than the one before.
    for (int house = 0; house < 3; ++house) {
      // The inner walls stand 190, 308 and 426 from the middle and the roofs at 420, 90 and -240.
      // Since a nearer house is painted over the farther one, a strip 118 wide stays visible of
      // the first two.
      double inner = 540 + side * (190 + house * 118), outer = 540 + side * 700, top = 420 - house * 330;
      // On the left side the outer edge has the smaller x, so the two are sorted before Upright
      // gets them.
      double left = std::min(inner, outer), right = std::max(inner, outer);
      street.things +=
          Fill(Upright(left, top, right, 1290),
               LinearGradient{{0, top},
                              {0, 1290},
                              {{0, "#1a0e3a"}, {1, Mix(Colour("#4a1c66"), Colour("#2a1248"), house / 2.0)}}});
      // Window columns lie 22, 60 and 98 from the inner wall, and with their half width of 10
      // reach 108, just inside the visible strip of 118. The lights are gathered apart from the
      // walls, so the nearer wall wouldn't cover a window that went further.
      for (double y = top + 40; y < 1000; y += 66)
        for (double x = 22; x < 100; x += 38)
          if (random.Share() < 0.45)
            street.lights += Fill(Upright(inner + side * x - 10, y, inner + side * x + 10, y + 34),
                                  random.Share() < 0.7 ? "#ffcf9a" : "#b0c8ff", 0.1);
      for (int i = 0; i < 2; ++i) {
        // The sign hangs over the corner, with 0.7 of its width towards the street and 0.3 on the
        // wall. The max matters for the nearest house, whose roof is above the view: its signs
        // start from 150 instead of -90. The second sign is placed by the height of the first plus
        // a gap, and the random shift of up to 20 is too small to make them touch.
        double height = 150 + house * 50, width = 46 + house * 12, x = inner - side * (width * 0.2),
               y = std::max(150.0, top + 150) + i * (height + 150 + house * 30) + random.From(-20, 20);
        // Neighbouring signs on one house differ in colour, and the right side is shifted by one
        // so that the street isn't a mirror image.
        Colour tube = tubes[(house * 2 + i + (side > 0 ? 1 : 0)) % 4];
        street.things += Fill(Upright(x - width / 2, y, x + width / 2, y + height), "#1a0e3a") +
                         Haze({x, y + height / 2}, height * 1.3, tube, 0.45);
        street.lights += Stroke(Upright(x - width / 2, y, x + width / 2, y + height), tube, 6, 0.7);
        Path sign;
        // Symbols are stacked 0.92 of the sign's width apart and stop short of its lower edge. On
        // the farthest house, 46 wide and 150 high, the step is about 42 and three fit, at about
        // 26, 69 and 111 from the top.
        double step = width * 0.92;
        for (double line = y + step * 0.62; line < y + height - step * 0.4; line += step) {
          Point at{x, line};
          int kind = random.Below(4);
          sign += kind == 0   ? Heart(at, width * 0.26)
                  : kind == 1 ? Star(at, width * 0.3)
                  : kind == 2 ? Circle(at, width * 0.24)
                              : Polygon({at + Point{-0.24, 0.2} * width, at + Point{0.24, 0.2} * width,
                                         at + Point{0, -0.24} * width});
        }
        street.lights += Stroke(sign, tube, 5, 0.75);
      }
    }
    // The shops mirror each other, -60 to 310 and 770 to 1140. They come after the three houses of
    // their side and cover the foot of the walls.
    double left = side < 0 ? -60 : 770, right = left + 370;
    street += Shop(left, right, "#2a1248", side < 0 ? "#e0488a" : "#3f8ad0", side < 0 ? "#ffb0c8" : "#a8dcff",
                   side < 0 ? 5 : 7);
    street.lights += Stroke(Polyline({{left, 925}, {right, 925}}), side < 0 ? "#ff5fa8" : "#5fd8ff", 7, 0.7);
  }
  // Far traffic is suggested by small lights alone, held to a low band in the street opening just
  // above the ground line.
  Lit cars{{}, Glints(14, {400, 1200, 680, 1275}, 5, 10, {"#ffd8a8", "#ff6a6a", "#fff3e0"}, 4)};
  return {.behind = {At(13, town, 4), At(8, street, 7), At(13, cars, 9)},
          .ground = {Floor(eye, "#150a30", "#3a1a5c") + Spot("#ff9fd8", 0.3), 1290, 0.85},
          .before = {Sparks({"#ff8fc8", "#8fdcff", "#ffd08f"}, 6, 14)},
          .vignette = 0.42};
}

Scene Market() {
  Drawing sky = Wash({"#3a3a8a", "#a0609a", "#ff9f86", "#ffd49a"}, view.top, 1000) +
                Haze({540, 820}, 560, "#ffe6b0", 0.8);
  Lit street = Facade(-80, 240, 40, 1000, "#d98a6a", "#ffd08a", 0.8, 4) +
               Facade(840, 1160, 0, 1000, "#c9807a", "#ffd08a", 0.8, 8);
  Lit stalls;
  Random random(6);
  for (auto [left, right, top, colour] :
       {std::tuple{-90.0, 350.0, 760.0, Colour("#e0506c")}, {730.0, 1170.0, 760.0, Colour("#3f9a8a")}}) {
    // The back wall and the warm glow go in first, the shelves and fruit over them, and the awning
    // after the loop, where it hangs in front of the stall's upper part.
    stalls.things += Fill(Upright(left + 20, top, right - 20, 1290), "#5a3040") +
                     Haze({(left + right) / 2, top + 150}, 260, "#ffcf7d", 0.7);
    for (double y : {1040.0, 1130.0, 1220.0}) {
      stalls.things += Fill(Upright(left, y, right, y + 64),
                            LinearGradient{{0, y}, {0, y + 64}, {{0, "#c98a5a"}, {1, "#8a5038"}}});
      for (double x = left + 20; x < right - 20; x += 22) {
        // The colour changes every 74 across while fruit lies 22 apart, so three or four of a kind
        // make a heap. int(y) / 45 gives 23, 25 and 27 for the three shelves, which moves the
        // colours on by two from shelf to shelf and keeps equal heaps from standing above each
        // other.
        int heap = int((x - left) / 74);
        Colour fruit = std::array<Colour, 7>{"#ff8a4a", "#e0405a", "#ffd05a", "#8fc85a",
                                             "#b07fd9", "#ffb0c0", "#f6ead0"}[(heap + int(y) / 45) % 7];
        stalls.things +=
            Fill(Circle({x, y - 4 + random.From(-8, 4)}, 16),
                 RadialGradient{
                     {x - 5, y - 12}, 24, {{0, Light(fruit, 0.7)}, {0.5, fruit}, {1, Dark(fruit, 0.5)}}});
      }
    }
    stalls.things += Awning(left, right, top - 60, 110, colour, "#fff0dc");
  }
  for (int i = 0; i < 22; ++i) {
    // Lanterns alternate between the sides and keep at least 190 from the middle, leaving the view
    // down the street open. Their cords run 400 up, past the top of the picture for most heights
    // or into the dark of the upper sky.
    double side = i % 2 ? 1 : -1, size = random.From(20, 38);
    Point at{540 + side * random.From(190, 540), random.From(160, 690)};
    Colour colour = random.OneOf<Colour>({"#ffb04a", "#ff6f7a", "#ffd98a", "#7fd0c0", "#d98aff"});
    stalls.things +=
        Stroke(Polyline({{at.x, at.y - 400}, at}), "#3a2438", 2, 0.5) + Haze(at, size * 3.4, colour, 0.45) +
        Fill(Ellipse(at, size, size * 1.2),
             RadialGradient{at, size * 1.3, {{0, "#fff6d0"}, {0.5, Light(colour, 0.4)}, {1, colour}}});
    stalls.lights += Fill(Ellipse(at, size * 0.4, size * 0.55), colour, 0.12);
  }
  return {.behind = {{0, sky}, At(11, street, 6), At(9, stalls, 8)},
          .ground = {Cobbles(eye, "#8a5a5a", "#d99a80", 5) + Spot("#ffdca0", 0.45), 1290, 0.12},
          .before = {Sparks({"#ffc98a", "#ff9fa8", "#ffe3a0"}, 3, 16)},
          .vignette = 0.4};
}

// All sizes are shares of radius, so the wheel can be scaled by that one number. The legs spread
// from the hub and end 1.25 of the radius below it, clear of the rim. With radius 350 they end
// 437.5 under the hub.
Lit FerrisWheel(Point hub, double radius, Colour steel) {
  Lit wheel{Stroke(Polyline({hub + Point{-radius * 0.5, radius * 1.25}, hub,
                             hub + Point{radius * 0.5, radius * 1.25}}),
                   steel, radius * 0.05) +
                Stroke(Circle(hub, radius), steel, radius * 0.03) +
                Stroke(Circle(hub, radius * 0.88), steel, radius * 0.02),
            {}};
  const Colour cabins[] = {"#ff7f9a", "#ffd06a", "#7fd0e6", "#b08af0"};
  for (int i = 0; i < 16; ++i) {
    Point at = hub + Polar(radius, i * 22.5);
    // A cabin hangs 0.08 of the radius straight below its place on the rim, whatever the angle of
    // the spoke; placing it along the spoke would tip the upper ones outwards.
    wheel.things +=
        Stroke(Polyline({hub, at}), steel, radius * 0.012) +
        Fill(Ellipse(at + Point{0, radius * 0.08}, radius * 0.075, radius * 0.085), cabins[i % 4]);
    // Bulbs at these shares of the spoke, the last on the rim itself. They take the cabin's
    // colour, mixed 40% towards cream, so the coloured spokes repeat every four.
    for (double t : {0.3, 0.5, 0.7, 0.9, 1.0})
      wheel.lights +=
          Fill(Circle(Mix(hub, at, t), radius * 0.014), Mix(cabins[i % 4], Colour("#fff3d0"), 0.4));
  }
  return wheel;
}

Scene Funfair() {
  Drawing sky = Wash({"#141448", "#3a2a80", "#8a4aa0", "#f08a9a"}, view.top, 1290);
  Lit fair = FerrisWheel({800, 700}, 350, "#6a4a9a");
  Lit tents;
  for (auto [x, size, colour] : {std::tuple{150.0, 1.0, Colour("#e84a6c")},
                                 {470.0, 0.6, Colour("#f0a040")},
                                 {1010.0, 0.75, Colour("#7a5ad0")}}) {
    // Both heights are measured up from the ground at 1290, so a smaller tent still stands on it.
    // At size 0.6 the top is at 978 and the eaves at 1128.
    double top = 1290 - 520 * size, eaves = 1290 - 270 * size;
    for (int i = 0; i < 10; ++i) {
      // Ten panels divide the width from -1 to 1, the first from -1 to -0.8. Neighbours share an
      // edge because b of one is a of the next. Every panel has a triangle of roof and a wall
      // below that narrows from 240 to 210. The growing dark share, 0.08 up to 0.395, shades the
      // tent from left to right.
      double a = (i - 5) / 5.0, b = (i - 4) / 5.0;
      Colour cloth = Mix(i % 2 ? colour : Colour("#fff3e6"), Colour("#3a1c50"), 0.08 + i * 0.035);
      tents.things +=
          Fill(Polygon({{x, top}, {x + a * 240 * size, eaves}, {x + b * 240 * size, eaves}}), cloth) +
          Fill(Polygon({{x + a * 240 * size, eaves},
                        {x + b * 240 * size, eaves},
                        {x + b * 210 * size, 1290},
                        {x + a * 210 * size, 1290}}),
               Dark(cloth, 0.15));
    }
    // The step is the width of one panel, which puts the bulbs on the seams along the eaves.
    for (double t = -1; t <= 1; t += 0.2)
      tents.lights += Fill(Circle({x + t * 240 * size, eaves}, 6 * size + 2), "#ffe0a0");
  }
  Lit chains = Bulbs({-60, 260}, {540, 120}, 120, 15, "#ffd28a", 8) +
               Bulbs({540, 120}, {1140, 240}, 120, 15, "#ff9fb8", 8) +
               Bulbs({-60, 520}, {400, 330}, 90, 12, "#9fd8ff", 7);
  return {.behind = {{0, sky}, At(10, fair, 12), At(9, tents, 12), At(8, chains, 14)},
          .ground = {Cobbles(eye, "#5a3a6a", "#a06a90", 3) + Spot("#ffd0c0", 0.4), 1290, 0.25},
          .before = {Sparks({"#ffc98a", "#ff9fc8", "#9fd8ff"}, 7, 18)},
          .vignette = 0.45};
}

Scene Festival() {
  Drawing sky = Wash({"#4a3a9a", "#c060a0", "#ff9a7a", "#ffdf9a"}, view.top, 1200) +
                Haze({540, 900}, 620, "#fff0b0", 0.8);
  Lit stage{Fill(Upright(190, 560, 890, 1200), "#2a1848") +
                Fill(Polygon({{130, 580}, {240, 420}, {840, 420}, {950, 580}}), "#3a2460"),
            {}};
  // Every lamp sends one beam down and one up at half the strength. Both lean away from the middle
  // in proportion to the lamp's distance: from x 250 they end at -98 below and -446 above, while
  // the middle lamp at 541 shines almost straight.
  for (int i = 0; i < 7; ++i) {
    double x = 250 + i * 97;
    Colour colour = std::array<Colour, 4>{"#ff7fb8", "#7fd0ff", "#ffd06a", "#b88aff"}[i % 4];
    stage.things += Beam({x, 590}, {x + (x - 540) * 1.2, 1260}, 220, colour, 0.55) +
                    Beam({x, 590}, {x + (x - 540) * 2.4, -200}, 200, colour, 0.28);
    stage.lights += Fill(Circle({x, 590}, 12), colour);
  }
  Lit flags;
  Random random(4);
  for (auto [from, to] : {std::pair{Point{-60, 120}, Point{540, 20}},
                          {Point{540, 20}, Point{1140, 140}},
                          {Point{-60, 380}, Point{420, 200}},
                          {Point{660, 200}, Point{1140, 400}}})
    for (int i = 0; i < 13; ++i) {
      // The added term is a parabola, zero at the start and about 80 deep halfway, so the string
      // sags. i / 13 stops at 12/13: the far end gets no flag, and where two strings meet at (540,
      // 20) just the second one puts a flag there.
      Point at = Mix(from, to, i / 13.0) + Point{0, 320.0 * i / 13 * (1 - i / 13.0)};
      flags.things += Fill(Polygon({at, at + Point{42, -2}, at + Point{21, 56}}),
                           random.OneOf<Colour>({"#ff6f8f", "#ffd05a", "#5fc8d0", "#a07ff0", "#fff3e6"}));
    }
  Drawing crowd;
  // Rows are painted from the back forwards and get darker, until the last has the full dark tone.
  // Each row starts 21 further right, which puts its heads between those of the row behind.
  for (int row = 0; row < 4; ++row)
    for (double x = -40 + row * 21; x < 1130; x += 52) {
      Point head{x + random.From(-8, 8), 1170 + row * 32 + random.From(-8, 8)};
      Colour tone = Mix(Colour("#7a3a7a"), Colour("#2a1848"), row / 3.0);
      crowd += Fill(Circle(head, 17), tone) + Fill(Ellipse(head + Point{0, 50}, 30, 36), tone);
      // About four in ten raise an arm, a band that goes from the shoulder to 60 above the head
      // and gets thinner on the way. It has the tone of the body, so the person stays one
      // silhouette.
      if (random.Share() < 0.4)
        crowd += Fill(
            Ribbon({head + Point{16, 30}, head + Point{26, -10}, head + Point{20, -60}}, {12, 10, 9}), tone);
    }
  // The crowd is its own layer between stage and flags. nearAside 0 lets the grass cover the whole
  // meadow, with no path left free.
  return {
      .behind = {{0, sky}, At(11, stage, 12), {8, crowd}, At(7, flags)},
      .ground = {Meadow(eye, "#5a7a4a", "#c9a868", 4) + Grass(eye, 0, {"#7a9a5a", "#4a6a44", "#a8b06a"}, 5) +
                     Petals(200, 3, 8, {"#ff8fb0", "#ffe08f", "#8fd8e6"}, 8) + Spot("#ffe0b0", 0.4),
                 1290, 0, 12},
      .before = {{13, Petals(20, 7, 12, {"#ff8fb0", "#ffe08f", "#8fd8e6"}, 4)},
                 Sparks({"#ffc98a", "#ff9fc8"}, 5, 12)},
      .vignette = 0.35};
}

Scene Premiere() {
  Lit house{Wash({"#0e0c30", "#241c56", "#3a2a70"}, view.top, 1290) +
                Fill(Upright(110, -340, 970, 1290),
                     LinearGradient{{110, 0}, {970, 0}, {{0, "#a04a5c"}, {0.5, "#c96a62"}, {1, "#6a2c50"}}}),
            {}};
  for (double x : {170.0, 300.0, 780.0, 910.0})
    house.things += Fill(Upright(x - 16, -340, x + 16, 1290), "#f0c08a", 0.6);
  // The marquee, with its running lights.
  house.things += Fill(Upright(150, 500, 930, 700), "#fff3dc") +
                  Fill(Upright(150, 500, 930, 520), "#e0a040") +
                  Fill(Upright(150, 680, 930, 700), "#e0a040") + Haze({540, 620}, 640, "#ffe0a0", 0.45);
  // The bulbs run along the middle of the two gold bands, at 510 and 690. 160 plus 20 steps of 38
  // is exactly 920, so the last bulb needs the <= and sits as far from the right end as the first
  // from the left.
  for (double x = 160; x <= 920; x += 38)
    house.lights += Fill(Circle({x, 510}, 8), "#ffdf9a") + Fill(Circle({x, 690}, 8), "#ffdf9a");
  // Blocks stand for lettering. The second line starts 60 further in, so the two don't line up.
  for (double y : {560.0, 620.0})
    for (double x = 210 + (y > 600 ? 60 : 0); x < 860; x += 46)
      house.things += Fill(Upright(x, y, x + 30, y + 36), "#5a2c50");
  house.things += Fill(Upright(290, 740, 790, 1290),
                       LinearGradient{{0, 740}, {0, 1290}, {{0, "#ffcf8a"}, {1, "#ffe9c0"}}});
  for (double x : {290.0, 455.0, 615.0, 775.0})
    house.things += Fill(Upright(x, 740, x + 16, 1290), "#8a4a34");
  // Searchlights rise from both sides of the entrance and lean outwards; being last, they pass in
  // front of the front wall.
  house.things += Beam({60, 1290}, {-40, -340}, 260, "#c9d0ff", 0.45) +
                  Beam({1020, 1290}, {1120, -340}, 260, "#c9d0ff", 0.45);
  Lit press;
  Random random(9);
  for (int row = 0; row < 3; ++row)
    for (double x = -50 + row * 34; x < 1140; x += 74) {
      // Keeps the way to the doors free. The gap grows from 250 to 370 on each side as the rows
      // come nearer, like the carpet. The skip happens before any draw, so a changed gap also
      // alters the people after it.
      if (std::abs(x - 540) < 250 + row * 60) continue;
      Point head{x + random.From(-10, 10), 1130 + row * 66 + random.From(-10, 10)};
      Colour coat = Mix(Colour("#1c1838"), Colour("#5a3a6a"), random.Share());
      // Body first, then face, hair and a dark camera over the chin. The flash below goes to the
      // lights, at the camera's place, and this layer has the strongest light power of the scene,
      // 22.
      press.things += Fill(Ellipse(head + Point{0, 88}, 48, 70), coat) + Fill(Circle(head, 23), "#c98a78") +
                      Fill(Ellipse(head - Point{0, 10}, 25, 18), "#2a1824") +
                      Fill(Upright(head.x - 20, head.y + 14, head.x + 20, head.y + 40), "#14101c");
      if (random.Share() < 0.3) press.lights += Fill(Circle(head + Point{0, 16}, 8), white);
    }
  // The carpet lies on the tiles, 500 to either side, and begins at a slightly negative depth so
  // that its front edge is outside the view.
  Drawing ground = Tiles(eye, "#4a3a66", "#3a2c56", 300) +
                   Fill(Patch(eye, -500, 500, -0.05, 1),
                        LinearGradient{{0, 1290}, {0, 2160}, {{0, "#e03a50"}, {1, "#a01c3c"}}});
  Lit ropes;
  for (double side : {-1.0, 1.0}) {
    Points posts;
    for (double away : {0.12, 0.36, 0.7})
      posts.push_back(eye.At(side * 640, away) - Point{0, 320 * eye.ScaleAt(away)});
    // i + 1 is compared rather than size() - 1, which would wrap for an empty list. The sag drops
    // from 46 to 32 and the thickness from 15 to 11 for the farther cord.
    for (size_t i = 0; i + 1 < posts.size(); ++i)
      ropes.things +=
          Stroke(Line({posts[i], Mix(posts[i], posts[i + 1], 0.5) + Point{0, 46.0 - i * 14}, posts[i + 1]}),
                 "#b02444", 15 - double(i) * 4);
    int i = 0;
    // Has to list the same depths in the same order as above, since posts[i] is the top that
    // belongs to this foot. The posts are painted over the cords and hide their ends.
    for (double away : {0.12, 0.36, 0.7}) {
      Point foot = eye.At(side * 640, away);
      double width = 18 * eye.ScaleAt(away);
      ropes.things += Fill(Upright(foot.x - width, posts[i].y, foot.x + width, foot.y),
                           LinearGradient{{foot.x - width, 0},
                                          {foot.x + width, 0},
                                          {{0, "#fff0b8"}, {0.4, "#e0a848"}, {1, "#8a5a20"}}}) +
                      Fill(Circle(posts[i], width * 1.7), "#f3cc78") +
                      Fill(Ellipse(foot, width * 3.4, width), "#c98f38");
      ++i;
    }
  }
  return {.behind = {At(10, house, 11), At(8, press, 22)},
          .ground = {ground + Spot("#ffd0c0", 0.45), 1290, 0.22},
          .before = {At(5, ropes), Sparks({"#ffe3b0", "#c9d0ff", "#ffb0c0"}, 3, 16)},
          .vignette = 0.45};
}

Scene IceRink() {
  Drawing sky = Wash({"#101c56", "#2f4a94", "#7a8ad0", "#f0c0d0"}, view.top, 1200);
  Lit town = Skyline(1210, 120, 360, "#3a4a86", "#6a74b0", "#ffd79a", 6), trees;
  Random random(5);
  for (double x : {40.0, 180.0, 330.0, 750.0, 900.0, 1050.0}) {
    // Heights vary by the remainder of x: 40 leaves 1 and gives 490, while 180 divides evenly and
    // stays at 420.
    double height = 420 + int(x) % 3 * 70;
    trees.things += Fir({x, 1270}, height, "#2f4f7a", "#eef4ff", 0.6);
    // The same cone as a fir narrows to, taken from the tree's height: for 420, up to 84 to either
    // side at y 1240, closing to a point at about 887, a little under the tip at 850.
    for (int i = 0; i < 26; ++i) {
      double up = random.Share();
      trees.lights +=
          Fill(Circle({x + random.From(-1, 1) * height * 0.2 * (1 - up), 1240 - up * height * 0.84}, 4),
               random.OneOf<Colour>({"#ffe0a0", "#a0dcff", "#ffffff"}));
    }
  }
  // The barrier of the rink goes in after the trees and hides their feet, which stand at 1270. The
  // pink rail overlaps its upper edge.
  trees.things += Fill(Upright(-80, 1190, 1160, 1290),
                       LinearGradient{{0, 1190}, {0, 1290}, {{0, "#ffffff"}, {1, "#b9c9f0"}}}) +
                  Fill(Upright(-80, 1180, 1160, 1196), "#ff8fa8");
  Lit chains = Bulbs({-60, 420}, {540, 200}, 130, 15, "#ffe3b0", 8) +
               Bulbs({540, 200}, {1140, 440}, 130, 15, "#ffe3b0", 8) +
               Bulbs({-60, 160}, {1140, 130}, 120, 20, "#b0dcff", 7);
  Drawing ice = Floor(eye, "#8fb4e6", "#e3f0ff");
  for (int i = 0; i < 46; ++i) {
    Point at = eye.At(random.From(-1400, 1400), random.From(0, 0.8));
    double reach = random.From(60, 260);
    // A skate mark bends slightly: for a reach of 200 it rises 18 at the middle and ends up to 20
    // above or below its start.
    ice += Stroke(
        Line({at, at + Point{reach * 0.5, -reach * 0.09}, at + Point{reach, random.From(-0.1, 0.1) * reach}}),
        white, 2, 0.55);
  }
  return {.behind = {{0, sky}, At(12, town, 8), At(9, trees, 12), At(8, chains, 14)},
          .ground = {ice + Spot(white, 0.4), 1290, 0.6},
          .before = {{5, {}, Flakes(90, 2, 4, {white}, 3), 3},
                     {22, {}, Flakes(24, 6, 10, {white, "#ffe3c0"}, 8), 2.5}},
          .vignette = 0.38};
}

Scene Courtyard() {
  Drawing sky =
      Wash({"#5fb8dc", "#c9e9ec", "#fff3dc"}, view.top, 1290) + Haze({300, 300}, 620, "#fffbe0", 0.7);
  Lit garden = Crown({540, 1000}, 230, boxTree, 7) +
               Crown({330, 1090}, 150, {"#3f7a4a", "#6aa65a", "#ffb04a", "#ffd98a", "#fff6d0"}, 3) +
               Crown({750, 1090}, 150, {"#3f7a4a", "#6aa65a", "#ffb04a", "#ffd98a", "#fff6d0"}, 5);
  garden.things += Palm({430, 1290}, 700, -60, "#a8805a", "#4a9a60", 4) +
                   Palm({680, 1290}, 620, 70, "#a8805a", "#4a9a60", 6);
  // The openings span 310 to 770 and, at the sides, -190 to 230 and 850 to 1270. Between them
  // stand two columns 80 wide, with centres at 270 and 810, where the lamps hang.
  Path openings = Arch(540, 330, 230, 1290) + Arch(20, 330, 210, 1290) + Arch(1060, 330, 210, 1290);
  Drawing tile = Fill(Upright(0, 0, 64, 64), "#2f8a92") + Fill(EightPoints({32, 32}, 28), "#f9e6c0") +
                 Fill(EightPoints({32, 32}, 14), "#e0784a");
  // The patterns are moved to the top of their bands so that the tiles aren't cut: the upper band
  // is 64 high and holds one row, the lower is 128 high and holds two.
  Drawing wall = Fill(Upright(-100, -340, 1180, 1290),
                      LinearGradient{{0, 0}, {1080, 0}, {{0, "#ffe3c4"}, {0.5, "#f6cba4"}, {1, "#d99a80"}}}) +
                 Fill(Upright(-100, 150, 1180, 214), Pattern(64, 64, tile, Move({0, 150}))) +
                 Fill(Upright(-100, 140, 1180, 150), "#b9764a") +
                 Fill(Upright(-100, 214, 1180, 224), "#b9764a") +
                 Fill(Upright(-100, 1162, 1180, 1290), Pattern(64, 64, tile, Move({0, 1162})));
  // The openings are cut from the finished wall, so the garden layer shows through them. Their
  // trims are stroked afterwards, or the cut would take away the inner half of each line.
  Drawing arcade = wall.Outside(openings) + Stroke(openings, "#fff0d9", 22) + Stroke(openings, "#b9764a", 5);
  Lit lamps;
  // One lamp for each column. The chain starts at 224, the lower edge of the moulding, and ends at
  // 420, slightly inside the lantern's top at 410.
  for (double x : {270.0, 810.0}) {
    lamps.things +=
        Stroke(Polyline({{x, 224}, {x, 420}}), "#7a4a2c", 4) + Haze({x, 470}, 200, "#ffdc8f", 0.75) +
        Fill(Polygon({{x - 30, 440}, {x, 410}, {x + 30, 440}, {x + 36, 490}, {x, 536}, {x - 36, 490}}),
             "#ffdf9a") +
        Stroke(Polygon({{x - 30, 440}, {x, 410}, {x + 30, 440}, {x + 36, 490}, {x, 536}, {x - 36, 490}}),
               "#9a6232", 5);
    lamps.lights += Fill(Circle({x, 470}, 12), "#ffdf9a", 0.7);
  }
  Lit near = Crown({30, 1340}, 140, {"#3f7a4a", "#b8307a", "#e8509a", "#ff8fc0", "#ffe0f0"}, 4);
  near.things += PottedPlant({1010, 1450}, 440, "#2f8a92", "#4f9a5a", 3);
  // Garden, wall and lamps are separate layers: the garden has to lie behind the cut wall, and is
  // blurred twice as much, 12 against 6. The sunbeam comes last and crosses them all.
  return {.behind = {{0, sky},
                     At(12, garden, 5),
                     {6, arcade},
                     At(6, lamps, 9),
                     {16, Beam({0, 0}, {860, 1700}, 380, "#fff3d0", 0.35)}},
          .ground = {Tiles(eye, "#f0cfaa", "#dba582", 300) + Spot("#fff3d9", 0.4), 1290, 0.22},
          .before = {At(9, near, 4)},
          .vignette = 0.28};
}

}  // namespace

// Holds the functions themselves and not their results, so asking for the list draws nothing. A
// new scene needs an entry here to be reached, as the functions are private to this namespace.
std::vector<Background> Towns() {
  return {{"rooftop", Rooftop},  {"cafe-terrace", CafeTerrace}, {"snow-street", SnowStreet},
          {"old-town", OldTown}, {"neon-street", NeonStreet},   {"market", Market},
          {"funfair", Funfair},  {"festival", Festival},        {"premiere", Premiere},
          {"ice-rink", IceRink}, {"courtyard", Courtyard}};
}
