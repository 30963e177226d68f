/*
 * Paints the outdoor backgrounds. Each scene function adds simple drawings into larger ones and
 * returns them as a Scene, layered by distance from the camera. A sum is painted from left to
 * right, so later terms cover earlier ones and their order matters. Trees, beds and seats stand at
 * the sides, which leaves the middle around x = 540 for the figure. The scenes share nothing but
 * constant palettes and one view of the ground, and Gardens hands them out by name.
 */
#include "backgrounds/Backgrounds.h"
#include "backgrounds/Scenery.h"

namespace {

// The scenes here lay their ground with this view and start it at 1290, except Lavender, which has
// a higher horizon and a Perspective of its own.
const Perspective eye;
// The palettes run from dark to light, and so do the lists written out in the scenes for Hedge,
// Crown and Garland. Keep that order when you change a colour.
const std::vector<Colour> blossom{"#b4567c", "#df86a4", "#f5b0c3", "#ffd5de", "#fff1f2"};
const std::vector<Colour> summer{"#3f7a4a", "#5f9f56", "#8fc673", "#c2e38c", "#f0ffc0"};
const std::vector<Colour> autumn{"#8a3a2a", "#c9602f", "#eb9440", "#ffc861", "#fff0b0"};
const std::vector<Colour> roses{"#3f7a4a", "#5f9f56", "#e0688a", "#ffa9bd", "#fff0f2"};
const std::vector<Colour> night{"#10223a", "#1c3a52", "#2c5a68", "#4a8a8a", "#a9f0d0"};

// The blades are tinted from the same two colours as the meadow, but lighter and darker, so that
// they stand out from it. The lawn comes first in a ground sum: a path or petals added before it
// would be covered.
Drawing Lawn(Colour near, Colour far, double path, int seed) {
  return Meadow(eye, near, far, seed) +
         Grass(eye, path, {Light(near, 0.35), Dark(near, 0.3), Light(far, 0.3)}, seed);
}

// Petals are paint, not lamps, so the layer has no lights and its power has no effect. A smaller
// blur makes a second layer look nearer to the figure, as in CherryPark.
Depth Drifting(const std::vector<Colour>& colours, int seed, double blur = 12) {
  return {blur, Petals(20, 7, 14, colours, seed)};
}

Scene CherryPark() {
  // The wash starts at view.top, which is -240, because a tall phone also shows a strip above the
  // screen.
  Drawing sky = Wash({"#8fc6ea", "#c4e3f2", "#fbeee6"}, view.top, 1100) +
                Clouds(4, 100, 500, "#ffffff", "#cfdcec", 3) + Haze({250, 100}, 800, "#fff6dd", 0.6);
  // Painted things and shining lights are kept apart. Hills gives things only, so the lights start
  // empty and the hedges can add theirs.
  Lit far{Hills(960, 40, "#a9cdb4", 2), {}};
  far += Hedge(1080, 110, blossom, 3) + Hedge(1240, 62, summer, 5);
  Lit near =
      Tree({90, 1330}, 700, 330, "#6b4550", blossom, 2) + Tree({1010, 1340}, 780, 340, "#6b4550", blossom, 5);
  Drawing ground = Lawn("#7fb569", "#b4d690", 400, 3) + Footpath(eye, 430, "#dcb8a8", "#f7e3d6") +
                   Petals(300, 3, 8, {"#ffc4d3", "#ffe3ea", "#f79fb8"}, 7) + Spot("#fff3e0", 0.4);
  // The layers behind go from far to near, since the nearer ones must cover the others. Named
  // members have to follow the order in Scene. Those left out keep their defaults, here a bloom of
  // 0.25.
  return {.behind = {{0, sky}, At(11, far, 5), At(7, near, 7)},
          .ground = {ground, 1290, 0, 12},
          .before = {At(18, Canopy(blossom, 130, 4), 5), Drifting({"#ffb9cb", "#ffe0e8"}, 4),
                     Drifting({"#ffb9cb", "#ffe9ee"}, 9, 5)},
          .vignette = 0.2};
}

Scene RoseGarden() {
  Drawing sky = Wash({"#7fc2ea", "#c9e9f4", "#fff3dc"}, view.top, 1200) +
                Clouds(5, 60, 420, "#ffffff", "#c9dcec", 8) + Haze({820, 60}, 800, "#fff8dc", 0.6);
  Lit far{Hills(900, 50, "#9cc9a4", 4), {}};
  far += Hedge(1010, 150, summer, 2) + Hedge(1190, 110, roses, 6);
  // The garland below follows the same five points as this frame. Change both lists together, or
  // the roses leave the arch.
  Lit arch{Stroke(Line({{250, 1330}, {250, 640}, {540, 360}, {830, 640}, {830, 1330}}), "#ffffff", 16), {}};
  arch += Garland({{250, 1330}, {250, 640}, {540, 360}, {830, 640}, {830, 1330}}, 34, 56, roses, 5);
  Lit beds = Crown({70, 1330}, 170, roses, 3, 0.7) + Crown({1020, 1340}, 180, roses, 4, 0.7);
  Drawing ground = Lawn("#6aa658", "#a9d488", 400, 4) + Footpath(eye, 400, "#e0c49a", "#f9ead0") +
                   Flowers(150, eye, 520, {"#ff9fb8", "#ffffff", "#ffd98a", "#e0688a"}, 5) +
                   Spot("#fff6dc", 0.4);
  return {.behind = {{0, sky}, At(11, far, 6), At(7, arch, 6)},
          .ground = {ground, 1290, 0, 12},
          .before = {At(9, beds, 7), Drifting({"#ff9fb8", "#ffd9e2"}, 5)},
          .vignette = 0.22};
}

Scene AutumnPark() {
  Drawing sky =
      Wash({"#f2b98a", "#ffdca8", "#fff0cf"}, view.top, 1200) + Haze({300, 420}, 760, "#fff6d6", 0.9);
  Lit far = Hedge(940, 160, autumn, 3) + Hedge(1225, 110, autumn, 8);
  Lit near =
      Tree({60, 1340}, 760, 330, "#5a3428", autumn, 4) + Tree({1030, 1350}, 700, 320, "#5a3428", autumn, 7);
  near += Lantern({850, 1380}, 470, "#ffe0a0");
  Drawing ground = Lawn("#a8703a", "#e3b060", 400, 5) + Footpath(eye, 430, "#b98a68", "#efd0a0") +
                   Petals(420, 4, 10, {"#f0a040", "#d9602f", "#ffd066", "#a8452a"}, 5) + Spot("#fff0c8", 0.4);
  // Sunbeams are a layer of their own, put last behind the figure so that they fall across the
  // trees. They are paint and not lights, so no power multiplies them.
  Drawing sun = Beam({-80, -100}, {820, 1700}, 360, "#fff3c9", 0.45) +
                Beam({200, -300}, {1140, 1500}, 260, "#fff3c9", 0.4);
  return {.behind = {{0, sky}, At(13, far, 9), At(7, near, 8), {14, sun}},
          .ground = {ground, 1290, 0, 12},
          .before = {At(18, Canopy(autumn, 120, 6), 6), Drifting({"#f0a040", "#ffd066", "#d9602f"}, 3)},
          .vignette = 0.35};
}

Scene EnchantedForest() {
  Drawing sky = Wash({"#0b1238", "#1c2f62", "#2f6a86", "#5fb0a8"}, view.top, 1290) +
                Haze({700, 420}, 640, "#bff6e6", 0.6) + Fill(Circle({760, 210}, 62), "#f4fff0");
  Lit far;
  Random random(3);
  for (int i = 0; i < 12; ++i) {
    double x = random.From(-40, 1120), half = random.From(12, 30);
    // Keeps trunks away from the middle and the moon. The moon reaches x = 760 + 62 = 822. A trunk
    // at 855, the nearest allowed on that side, is at most 30 wide to each side and so ends at
    // 825. A skipped turn has already used two random numbers, so changing these limits also
    // alters the trunks that follow.
    if (std::abs(x - 560) < 110 || std::abs(x - 760) < 95) continue;
    far.things += Fill(Upright(x - half, -340, x + half, 1290),
                       Mix(Colour("#1c3a5a"), Colour("#4a8a9a"), random.Share()));
  }
  far += Hedge(1190, 120, night, 4);
  Lit near = Crown({30, 1260}, 190, night, 5, 0.7) + Crown({1060, 1270}, 200, night, 6, 0.7);
  for (double x : {70.0, 1010.0})
    near.things += Fill(Ribbon({{x, 1400}, {x + 24, 700}, {x - 10, -340}}, {190, 100, 120}),
                        LinearGradient{{x - 60, 0}, {x + 60, 0}, {{0, "#3a5a7a"}, {1, "#0c1830"}}});
  // Both beams start at the moon, so moving it means changing its circle, these two points and the
  // gap left between the trunks.
  Drawing moonlight = Beam({760, 200}, {420, 1700}, 520, "#cffff0", 0.35) +
                      Beam({760, 200}, {860, 1700}, 260, "#cffff0", 0.3);
  Drawing flies = Glints(70, {-20, 300, 1100, 1500}, 3, 7, {"#fff3a0", "#d9ffb0", "#ffe08a"}, 5);
  Drawing ground =
      Lawn("#12304a", "#3a7a80", 400, 5) + Footpath(eye, 360, "#2a4a62", "#7fb8b0") + Spot("#c9ffe6", 0.4);
  for (double x : {150.0, 240.0, 900.0, 980.0}) {
    // A toadstool: the cap is painted after the stem and reaches down to 1376, 6 below the stem's
    // top at 1370, which hides the joint.
    near.things +=
        Fill(Upright(x - 7, 1370, x + 7, 1420), "#f4e6d9") +
        Fill(Shape(
                 {{x - 34, 1376, corner}, {x - 22, 1346}, {x, 1336}, {x + 22, 1346}, {x + 34, 1376, corner}}),
             "#e0609a");
    near.things += Haze({x, 1370}, 110, "#ff9fd0", 0.5);
  }
  // A Depth has one power for all its lights. The fireflies are as far away as the trees but much
  // brighter, 14 against 5, so they need an entry of their own.
  return {.behind = {{0, sky}, At(12, far, 5), {14, moonlight}},
          .ground = {ground, 1290, 0, 12},
          .before = {At(8, near, 5),
                     {8, {}, flies, 14},
                     {26, {}, Glints(12, {0, 300, 1080, 2000}, 5, 8, {"#fff3a0", "#a0ffe0"}, 8), 4}},
          .vignette = 0.45};
}

Scene Lavender() {
  Drawing sky = Wash({"#6a5ab0", "#c98ac0", "#ffb9a0", "#ffe3b0"}, view.top, 1020) +
                Clouds(6, 100, 620, "#ffd9c8", "#c98ab0", 5) + Haze({330, 880}, 600, "#fff0c0", 0.9) +
                Fill(Circle({330, 900}, 56), "#fffbe0");
  Drawing far = Hills(960, 30, "#9a7ab8", 3) + Hills(1030, 26, "#8a6ab0", 6);
  // The roof's lower edge is at 944 and the walls begin at 940, so no sky shows between them.
  Lit house{Fill(Upright(800, 940, 920, 1040), "#f3d0a8") +
                Fill(Polygon({{786, 944}, {860, 890}, {934, 944}}), "#c9704a") +
                Fir({760, 1050}, 190, "#4a5a6a", white, 0) + Fir({960, 1050}, 220, "#4a5a6a", white, 0),
            {}};
  // The horizon at 1060 returns as the start of the gradients below and as the ground's line. The
  // four must move together.
  const Perspective field{1060, 980};
  Drawing rows = Floor(field, "#6a4a9a", "#b98ad0");
  // Each step of 520 has 300 of lavender and 72 of dark furrow, and the floor shows through the
  // other 148. The rows run far out to both sides because distance draws them together towards the
  // middle.
  for (double x = -5200; x < 5200; x += 520) {
    rows += Fill(Patch(field, x, x + 300, -0.1, 1),
                 LinearGradient{{0, 1060}, {0, 2160}, {{0, "#c79ae0"}, {1, "#7a4fc0"}}});
    rows += Fill(Patch(field, x + 300, x + 372, -0.1, 1), "#4f3478", 0.8);
  }
  // Painted after the rows, so the path simply covers those that cross the middle.
  rows += Fill(Patch(field, -380, 380, -0.1, 1),
               LinearGradient{{0, 1060}, {0, 2160}, {{0, "#f3c9a8"}, {1, "#b9806a"}}});
  Random random(7);
  Drawing sprigs;
  for (int i = 0; i < 900; ++i) {
    // The square root moves sprigs into the distance, where the field looks denser: a share of
    // 0.25 already gives 0.45, half of the range, so only a quarter of them fall in the nearer
    // half.
    double away = std::pow(random.Share(), 0.5) * 0.9, scale = field.ScaleAt(away);
    // Dividing by the scale undoes the perspective: at a scale of 0.1 the limit is 6200, which is
    // seen 620 from the middle, just outside the picture. Starting at 400 keeps the sprigs off the
    // path, which ends at 380.
    Point at = field.At(random.From(400, 620 / scale) * (i % 2 ? 1 : -1), away);
    sprigs += Fill(Ellipse(at - Point{0, 30 * scale}, 7 * scale, 26 * scale, random.From(-10, 10)),
                   random.OneOf<Colour>({"#8f62d6", "#b48af0", "#d9b8ff", "#7a4fc0"}));
  }
  return {.behind = {{0, sky}, {9, far}, At(8, house)},
          .ground = {rows + sprigs + Spot("#ffe0c0", 0.4), 1060, 0, 9},
          .before = {{24, {}, Glints(12, {0, 300, 1080, 2000}, 5, 8, {"#ffd9a0", "#e0b0ff"}, 4), 3}},
          .vignette = 0.3};
}

Scene Wedding() {
  Drawing sky =
      Wash({"#a8d4ee", "#dceff4", "#fff6ea"}, view.top, 1200) + Haze({280, 120}, 760, "#fffbe8", 0.7);
  Lit far = Hedge(900, 170, summer, 4) +
            Hedge(1160, 110, {"#5f9f6a", "#8fc58a", "#e0ecd0", "#ffe3ea", "#ffffff"}, 7);
  const std::vector<Colour> whiteFlowers{"#7fae7a", "#e6d3d0", "#f9e6e6", "#fff6f4", "#ffffff"};
  Lit arch{Fill(Upright(220, 420, 240, 1340), "#f6ece4") + Fill(Upright(840, 420, 860, 1340), "#f6ece4"), {}};
  Points curve{{230, 1180}, {226, 700}, {300, 420}, {540, 330}, {780, 420}, {854, 700}, {850, 1180}};
  arch += Garland(curve, 30, 66, whiteFlowers, 5);
  // One outline serves both drapes, since side mirrors it about x = 540: an offset of 300 gives
  // 240 and 840.
  for (double side : {-1.0, 1.0})
    arch.things += Fill(Shape({{540 + side * 10, 400, corner},
                               {540 + side * 200, 560},
                               {540 + side * 270, 900},
                               {540 + side * 300, 1300, corner},
                               {540 + side * 330, 1300, corner},
                               {540 + side * 320, 600}}),
                        "#ffffff", 0.75);
  Lit seats;
  for (double side : {-1.0, 1.0})
    for (int row = 0; row < 3; ++row) {
      // Rows come nearer as they are painted: sizes 1, 1.42 and 1.84, each 70 further out and 100
      // lower. Nearer chairs therefore cover those behind.
      double size = 1 + row * 0.42, x = 540 + side * (370 + row * 70), y = 1350 + row * 100;
      seats.things += Fill(Upright(x - 46 * size, y - 130 * size, x + 46 * size, y - 30 * size), "#fffaf6") +
                      Fill(Upright(x - 50 * size, y - 30 * size, x + 50 * size, y - 16 * size), "#f0dcd4") +
                      Fill(Upright(x - 44 * size, y - 16 * size, x - 36 * size, y + 40 * size), "#e3c9c0") +
                      Fill(Upright(x + 36 * size, y - 16 * size, x + 44 * size, y + 40 * size), "#e3c9c0");
      // Subtracting side puts the flowers on the edge towards the aisle: the first left chair
      // stands at 170 and its flowers at 216.
      seats += Crown({x - side * 46 * size, y - 96 * size}, 30 * size, whiteFlowers, row + 5, 0.25);
    }
  Drawing ground = Lawn("#7fb56a", "#b9dc9a", 400, 5) + Footpath(eye, 420, "#f3e6e2", "#ffffff") +
                   Petals(220, 4, 9, {"#ffd3dc", "#fff0f2", "#ffb9c9"}, 3) + Spot(white, 0.3);
  Lit chains = Bulbs({-60, 160}, {540, 40}, 90, 12, "#fff0cf", 7) +
               Bulbs({540, 40}, {1140, 180}, 90, 12, "#fff0cf", 7);
  return {.behind = {{0, sky}, At(13, far, 5), At(8, chains, 9), At(6, arch, 4)},
          .ground = {ground, 1290, 0, 12},
          .before = {At(9, seats, 3), Drifting({"#ffd3dc", "#ffffff"}, 6)},
          .vignette = 0.2};
}

Scene WinterForest() {
  Drawing sky =
      Wash({"#8fa8dc", "#c9d3f0", "#ffe0d9"}, view.top, 1200) + Haze({700, 560}, 640, "#fff3e0", 0.9);
  Drawing far = Peaks(760, 180, "#a8b4dc", "#ffffff", 4), woods, near;
  Random random(5);
  for (double x = -40; x < 1120; x += 74)
    woods += Fir({x, 1290 + random.From(-20, 20)}, random.From(240, 420), "#5a7aa0", "#f0f4ff", 0.75);
  // The size follows from the foot, 3 more for each unit lower in the picture, so nearer firs are
  // larger: a foot at 1335 gives 1075 and one at 1380 gives 1210.
  for (Point foot : {Point{40, 1370}, {190, 1340}, {1050, 1380}, {900, 1335}})
    near += Fir(foot, foot.y * 3 - 3330 + 400, "#3a5f7a", white, 0.85);
  Drawing ground = Meadow(eye, "#c3d0ee", "#f6f6ff", 4) + Spot("#fff0e6", 0.4);
  Drawing snow = Flakes(120, 2, 5, {white}, 3);
  return {.behind = {{0, sky}, {12, far}, {9, woods}},
          .ground = {ground, 1290, 0, 14},
          .before = {{8, near}, {5, {}, snow, 3}, {20, {}, Flakes(30, 6, 10, {white}, 8), 2.5}},
          .vignette = 0.25};
}

Scene PalaceGarden() {
  Drawing sky = Wash({"#7fb4ea", "#bfe0f6", "#ffe9ea"}, view.top, 1200) +
                Clouds(7, 60, 620, "#ffffff", "#c3cfec", 11) + Haze({240, 80}, 760, "#fff6e0", 0.5);
  Drawing castle;
  // Adds a whole tower to castle, measured by its half width, so narrow towers get low roofs: a
  // half of 44 puts the tip 149.6 above the top. Later calls cover earlier ones, and the wall must
  // be there first.
  auto tower = [&](double x, double half, double top, double foot) {
    castle += Fill(Upright(x - half, top, x + half, foot),
                   LinearGradient{
                       {x - half, 0}, {x + half, 0}, {{0, "#fff9f6"}, {0.5, "#f3dfe2"}, {1, "#c9a9c0"}}}) +
              Fill(Polygon({{x - half * 1.3, top}, {x, top - half * 3.4}, {x + half * 1.3, top}}),
                   LinearGradient{{x - half, 0}, {x + half, 0}, {{0, "#a3a0f0"}, {1, "#5f5ab0"}}}) +
              Fill(Upright(x - half * 1.1, top, x + half * 1.1, top + 12), "#fffdfb");
    // Windows repeat until 40 above the foot. A tower from 560 to 1180 gets six, at 610 to 1060.
    for (double y = top + 50; y < foot - 40; y += 90)
      castle += Fill(Arch(x, y, half * 0.24, y + half), "#8a7ab0");
    castle +=
        Stroke(Polyline({{x, top - half * 3.4}, {x, top - half * 3.4 - 40}}), "#8a7ab0", 4) +
        Fill(Polygon(
                 {{x, top - half * 3.4 - 40}, {x + 34, top - half * 3.4 - 28}, {x, top - half * 3.4 - 16}}),
             "#ff7fa0");
  };
  castle += Fill(Upright(180, 800, 900, 1180), "#f3dfe2");
  tower(330, 44, 560, 1180);
  tower(760, 44, 540, 1180);
  tower(200, 58, 680, 1180);
  tower(890, 58, 660, 1180);
  tower(450, 34, 660, 1180);
  tower(640, 34, 640, 1180);
  Lit hedges = Hedge(1150, 70, summer, 3) + Hedge(1230, 66, roses, 9);
  Lit fountain;
  // Despite the name, these are two clipped trees, each of three shrinking crowns in a pot. Seeds
  // taken from x make the two differ. The pot is painted last to cover the lowest leaves.
  for (double x : {110.0, 970.0}) {
    fountain += Crown({x, 1260}, 120, summer, int(x), 0.7) + Crown({x, 1110}, 84, summer, int(x) + 1, 0.5) +
                Crown({x, 1000}, 56, summer, int(x) + 2, 0.4);
    fountain.things += Fill(Upright(x - 74, 1340, x + 74, 1440),
                            LinearGradient{{x - 74, 0}, {x + 74, 0}, {{0, "#ffffff"}, {1, "#b9a3b0"}}}) +
                       Fill(Upright(x - 86, 1330, x + 86, 1352), "#fffaf6");
  }
  Drawing ground = Lawn("#72ad60", "#a9d68a", 400, 4) + Footpath(eye, 470, "#e6cfc4", "#fff3ea") +
                   Flowers(110, eye, 590, {"#c9a3ea", "#ffffff", "#ff9fb8"}, 8) + Spot("#fff6ea", 0.4);
  return {.behind = {{0, sky}, {8, castle}, At(10, hedges, 5)},
          .ground = {ground, 1290, 0, 12},
          .before = {At(8, fountain, 4), Drifting({"#ffc3d0", "#fff0f3"}, 8)},
          .vignette = 0.22};
}

}  // namespace

// The functions are listed, not called, so no scene is built here. They are local to this file, so
// a new one can be reached only through a line in this list.
std::vector<Background> Gardens() {
  return {{"cherry-park", CherryPark},           {"rose-garden", RoseGarden},    {"autumn-park", AutumnPark},
          {"enchanted-forest", EnchantedForest}, {"lavender", Lavender},         {"wedding", Wedding},
          {"winter-forest", WinterForest},       {"palace-garden", PalaceGarden}};
}
