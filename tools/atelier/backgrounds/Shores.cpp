/*
 * Paints water scenes, a desert and a dream sky out of the shared scenery parts and hands them
 * over as a list of names and functions. A scene mixes drawings in screen measures, later ones
 * covering earlier ones, and sorts them into layers behind the ground, the ground itself and
 * layers before it. Where a part also gives light, things and lights stay apart in a Lit until At
 * turns both into one layer. Random numbers start from fixed seeds written in the scenes, so
 * adding or moving a draw changes what comes after it from the same generator.
 */
#include "backgrounds/Backgrounds.h"
#include "backgrounds/Scenery.h"

namespace {

// The default view, with the ground meeting the backdrop at 1290. Scenes that use it pass the same
// 1290 with their ground, and the two must change together. Pool has a view of its own.
const Perspective eye;

// Water up to the horizon, with the sun on it.
Lit Sea(double horizon, double foot, Colour far, Colour near, Colour sparkle, double sunAt, int seed) {
  // Both loops draw from this one generator, so another number of waves would also move all the
  // sparkles.
  Random random(seed);
  Lit sea{
      Fill(Upright(-80, horizon, 1160, foot), LinearGradient{{0, horizon}, {0, foot}, {{0, far}, {1, near}}}),
      {}};
  for (int i = 0; i < 90; ++i) {
    // Squaring crowds the waves towards the horizon, as distance does: a share of 0.5 lands only a
    // quarter of the way down, with a reach of 105 and a height of 4. Waves lower down grow longer
    // and thicker.
    double down = random.Share(), y = Mix(horizon, foot, down * down), reach = 30 + 150 * down;
    sea.things += Fill(Ellipse({random.From(0, 1080), y}, reach, 1.5 + down * 5),
                       i % 2 ? Light(near, 0.6) : Dark(far, 0.3), 0.3);
  }
  // The sparkles go into the lights, not the things. They start 4 below the horizon, so that their
  // centres stay off the sky.
  for (int i = 0; i < 110; ++i) {
    double down = random.Share(), y = Mix(horizon + 4, foot, down);
    // Three shares added, less 1.5, gather around zero and thin out to both sides, which gives a
    // path of light under sunAt. It widens towards the viewer: at most 225 to either side at the
    // horizon and 855 at the foot.
    double away = (random.Share() + random.Share() + random.Share() - 1.5) * (150 + 420 * down);
    sea.lights +=
        Fill(Ellipse({sunAt + away, y}, 4 + down * 9, 1.6 + down * 2), sparkle, random.From(0.3, 1));
  }
  return sea;
}

// The edge of the foam. Its points stay within swing of y, so y plus swing should be less than the
// line where the ground begins.
Drawing Surf(double y, double swing, int seed) {
  Random random(seed);
  Points edge;
  // Eleven points from -100 to 1180, so both ends lie outside the picture, which is 1080 wide.
  for (double x = -100; x <= 1180; x += 128) edge.push_back({x, y + random.From(-swing, swing)});
  // Both strokes follow the same edge; the soft one comes first, so that the crisp white line lies
  // on top of it.
  return SoftStroke(Line(edge), "#ffffff", 20, 5, 0.9) + Stroke(Line(edge), white, 9, 0.9);
}

// Everything is measured from the foot of the pole, and size is both the height of the pole and
// the full width of the cloth. With a size of 380 the cloth reaches 190 to either side.
Drawing Parasol(Point foot, double size, Colour colour) {
  Point top = foot - Point{0, size};
  // The shadow is moved 30 to the right because the light comes from the left.
  Drawing parasol = Fill(Upright(foot.x - 5, top.y, foot.x + 5, foot.y), "#fff6ea") +
                    Soft(Ellipse(foot + Point{30, 0}, size * 0.4, size * 0.05), "#6a3a3a", 10, 0.4);
  // Six panels side by side share the tip. The first runs from -0.5 to -0.33 of the size, the last
  // from 0.33 to 0.5. Dividing by 6.0 matters, since whole numbers would give 0 for each panel.
  for (int i = 0; i < 6; ++i) {
    double left = -0.5 + i / 6.0, right = left + 1 / 6.0;
    Colour cloth = i % 2 ? Colour("#fffaf4") : colour;
    // The lower edge rises from 0.26 at the ribs to 0.22 between them, which makes the scallops.
    // The share i / 5.0 runs from 0 to 1, so the panels darken from left to right.
    parasol += Fill(Shape({{top.x, top.y - size * 0.06, corner},
                           {top.x + right * size * 0.8, top.y + size * 0.06},
                           {top.x + right * size, top.y + size * 0.26, corner},
                           {top.x + (left + right) / 2 * size, top.y + size * 0.22},
                           {top.x + left * size, top.y + size * 0.26, corner},
                           {top.x + left * size * 0.8, top.y + size * 0.06}}),
                    Mix(Light(cloth, 0.15), Dark(cloth, 0.25), i / 5.0));
  }
  return parasol;
}

Drawing Lounger(Point foot, double way, Colour cloth) {
  // A way of 1 raises the back to the right, -1 mirrors it to the left. From a foot at 150, 1560
  // with -1, the point (160, -170) becomes -10, 1390.
  auto at = [&](double x, double y) { return foot + Point{x * way, y}; };
  return Soft(Ellipse(foot + Point{0, 8}, 170, 16), "#5a3a3a", 10, 0.45) +
         Fill(Polygon({at(-150, -50), at(60, -50), at(160, -170), at(184, -160), at(84, -22), at(-150, -22)}),
              cloth) +
         Fill(Polygon({at(-150, -22), at(84, -22), at(84, -10), at(-150, -10)}), "#fffaf4") +
         Fill(Upright(foot.x - 130, foot.y - 14, foot.x - 116, foot.y + 8), "#e6d0bc") +
         Fill(Upright(foot.x + 70, foot.y - 14, foot.x + 84, foot.y + 8), "#e6d0bc");
}

Drawing Sand(Colour near, Colour far) { return Meadow(eye, near, far, 6) + Spot("#fff9e6", 0.4); }

Scene Beach() {
  Drawing sky = Wash({"#4fb3e8", "#9fdcf2", "#eafaf4"}, view.top, 960) +
                Clouds(6, 140, 760, "#ffffff", "#c0dff0", 4) + Haze({860, 0}, 760, "#fffbe0", 0.6);
  // The water starts at 950, a little above the 960 where the colours of the sky end, and goes on
  // to 1300, below the ground's line at 1290, so no gap shows at either edge.
  Lit sea = Sea(950, 1300, "#2a9fd0", "#8fe9e0", "#ffffff", 800, 3);
  // The hills are a headland at the left only: the clip ends them at 330 across and at the
  // horizon, or they could cover the water. The surf's points lie between 1256 and 1280, above the
  // sand's edge.
  sea.things += Hills(930, 16, "#7fc0b8", 9).Inside(Upright(-80, 800, 330, 950)) + Surf(1268, 12, 4);
  Drawing near = Palm({20, 1420}, 1060, 170, "#a8805a", "#3f9a68", 3) +
                 Palm({1080, 1400}, 900, -110, "#a8805a", "#4aa872", 6) +
                 Parasol({905, 1480}, 380, "#ff7f9a") + Lounger({930, 1520}, 1, "#ffd3dc");
  return {.behind = {{0, sky}, At(9, sea, 6)},
          .ground = {Sand("#f0cf9a", "#fff0cf"), 1290, 0, 12},
          .before = {{8, near}, {22, {}, Glints(10, {0, 900, 1080, 2000}, 4, 7, {white}, 3), 3}},
          .vignette = 0.18};
}

Scene SunsetBeach() {
  // The sun's disc reaches down to 984, and the sea, drawn later from 980, cuts off its lowest
  // edge, so that it touches the horizon.
  Drawing sky = Wash({"#3a2a7a", "#9a4a9a", "#f0788a", "#ffb67a", "#ffe3a0"}, view.top, 980) +
                Clouds(8, 240, 800, "#ffb39a", "#a8508a", 7) + Haze({400, 900}, 640, "#fff0b0", 0.9) +
                Fill(Circle({400, 900}, 84), "#fffbe0");
  // The sparkles are centred on 400, straight below the sun. Move one and the other has to follow.
  Lit sea = Sea(980, 1310, "#c0608a", "#ffb08a", "#fff3c0", 400, 5);
  sea.things += Surf(1276, 12, 8);
  Drawing near = Palm({1060, 1420}, 1120, -200, "#3a2038", "#3a2a50", 5) +
                 Palm({1130, 1420}, 820, -60, "#3a2038", "#4a3058", 9) +
                 Palm({-10, 1400}, 760, 90, "#3a2038", "#3a2a50", 2);
  Lit torches;
  for (double x : {180.0, 900.0}) torches += Lantern({x, 1420}, 250, "#ffb45a");
  return {.behind = {{0, sky}, At(9, sea, 9)},
          .ground = {Meadow(eye, "#7a4a6a", "#f0a88a", 6) + Spot("#ffd9a8", 0.45), 1290, 0.22, 12},
          .before = {{8, near},
                     At(7, torches, 12),
                     {26, {}, Glints(14, {0, 500, 1080, 2100}, 5, 8, {"#ffc98a", "#ff9fa8"}, 3), 3.5}},
          .vignette = 0.35};
}

Scene Pool() {
  Drawing sky =
      Wash({"#4aaee6", "#a5def4", "#fff0e0"}, view.top, 1000) + Haze({220, 40}, 760, "#fffbe6", 0.6);
  // The house is a Lit with no lights of its own, so that the hedge can be added with its lights.
  Lit house{Fill(Upright(560, 620, 1160, 1130),
                 LinearGradient{{560, 0}, {1160, 0}, {{0, "#ffffff"}, {1, "#f0dcd6"}}}) +
                Fill(Upright(540, 600, 1160, 632), "#ffffff") +
                Fill(Upright(620, 720, 1160, 1090),
                     LinearGradient{{620, 720}, {1160, 1090}, {{0, "#bfe3ee"}, {1, "#5f9ab4"}}}),
            {}};
  // White posts 14 wide divide the glass into bays of 180. They must follow the glass, which would
  // cover them.
  for (double x : {620.0, 800.0, 980.0}) house.things += Fill(Upright(x - 7, 720, x + 7, 1090), white);
  house += Hedge(1090, 80, {"#3f7a4a", "#5f9f56", "#8fc673", "#ff8fb0", "#ffe0ea"}, 4);
  Drawing palms = Palm({130, 1150}, 760, 60, "#a8805a", "#3f9a68", 3) +
                  Palm({330, 1140}, 560, -50, "#a8805a", "#4aa872", 8) +
                  Palm({1000, 1140}, 820, 40, "#a8805a", "#3f9a68", 5);
  Lit water{Fill(Upright(-80, 1140, 1160, 1420),
                 LinearGradient{{0, 1140}, {0, 1420}, {{0, "#27b0d6"}, {1, "#7fe9ee"}}}),
            {}};
  Random random(4);
  // Each ripple is a short bent line around a random point. Every third one also gets a light at
  // that point, 30 in all.
  for (int i = 0; i < 90; ++i) {
    Point at{random.From(-20, 1100), random.From(1160, 1410)};
    water.things +=
        Stroke(Line({at - Point{34, 0}, at + Point{-10, 7}, at + Point{12, -5}, at + Point{36, 2}}),
               "#d9fffb", 3, 0.55);
    if (i % 3 == 0) water.lights += Fill(Ellipse(at, 7, 2.5), white);
  }
  // The far rim comes last, to cover the water's upper edge at 1140. The ripples start at 1160 and
  // stay clear of it.
  water.things += Fill(Upright(-80, 1120, 1160, 1146), "#fffaf2");
  // This floor begins lower than the usual one, to leave room for the pool. Its 1410 appears again
  // in the white edge and in the ground below, and the water runs on to 1420 beneath it.
  const Perspective terrace{1410, 1060};
  Drawing ground = Tiles(terrace, "#fff3e6", "#f3dccb", 330) + Fill(Upright(-80, 1410, 1160, 1432), white) +
                   Spot(white, 0.3);
  Drawing near = Lounger({150, 1560}, -1, "#ff9fb4") + Parasol({60, 1540}, 470, "#ff8fa8") +
                 PottedPlant({1040, 1570}, 430, "#ffffff", "#4a9a68", 4);
  return {.behind = {{0, sky}, {10, palms}, At(8, house, 4), At(6, water, 7)},
          .ground = {ground, 1410, 0.15},
          .before = {{9, near}},
          .vignette = 0.18};
}

Scene Harbour() {
  Drawing sky = Wash({"#5fb4e6", "#b3e0f2", "#fff3e0"}, view.top, 960) +
                Clouds(4, 100, 500, "#ffffff", "#c3dcee", 9) + Haze({200, 60}, 700, "#fffbe6", 0.6);
  Lit town{Hills(800, 60, "#8fb89a", 5), {}};
  Random random(6);
  // Houses of random width stand wall to wall. The step at the end is the width just used, at
  // least 80, so the loop ends; the last house may run past the right edge.
  for (double x = -60; x < 1140;) {
    double width = random.From(80, 140), top = random.From(720, 880);
    // The seed comes from the position, and since houses start at least 80 apart, no two share
    // one.
    town += Facade(x, x + width, top, 1070,
                   random.OneOf<Colour>({"#f6b89a", "#ffd9a0", "#f7e6d0", "#f09a8a", "#ffe0b8", "#e8c9d0"}),
                   "#7a9ab0", 0, int(x) + 99);
    // The roof juts out 8 on both sides and rises 40 to its ridge.
    town.things +=
        Fill(Polygon({{x - 8, top - 12}, {x + width / 2, top - 52}, {x + width + 8, top - 12}}), "#c9684a");
    x += width;
  }
  // The water starts at 1066 and hides the last 4 of the house fronts, which end at 1070.
  Lit sea = Sea(1066, 1310, "#2f8fc0", "#6fd0e0", white, 300, 7);
  Drawing boats;
  for (auto [x, size] : {std::pair{170.0, 1.25}, {420.0, 0.7}, {700.0, 0.75}, {940.0, 1.35}}) {
    // Larger boats float lower in the picture and so seem nearer: size 0.7 gives 1176, size 1.35
    // gives 1228.
    double y = 1120 + size * 80;
    // Mast, sails and hull in this order: the hull covers the foot of the mast at y - 20, which
    // works while size is above 0.5. The close stops at 0.5 and 0.55 in the hull's colours make an
    // almost sharp line between white and red.
    boats += Stroke(Polyline({{x, y - 20}, {x, y - 560 * size}}), "#fffaf4", 7 * size) +
             Fill(Shape({{x + 8, y - 540 * size, corner},
                         {x + 90 * size, y - 240 * size},
                         {x + 120 * size, y - 60 * size, corner},
                         {x + 8, y - 60 * size, corner}}),
                  "#ffffff", 0.95) +
             Fill(Polygon({{x - 8, y - 480 * size}, {x - 8, y - 60 * size}, {x - 90 * size, y - 60 * size}}),
                  "#ffe0e6") +
             Fill(Shape({{x - 130 * size, y - 40 * size, corner},
                         {x + 150 * size, y - 40 * size, corner},
                         {x + 110 * size, y + 14 * size},
                         {x - 90 * size, y + 14 * size}}),
                  LinearGradient{{0, y - 40 * size},
                                 {0, y + 14 * size},
                                 {{0, white}, {0.5, "#f3f3f8"}, {0.55, "#e0506c"}, {1, "#a83050"}}});
  }
  // Only the things of the crowns are kept. Their lights are dropped, and so near can be a plain
  // Drawing.
  Drawing near = Crown({30, 1330}, 130, {"#3f7a4a", "#5f9f56", "#e0488a", "#ff8fc0", "#ffe0f0"}, 4).things +
                 Crown({1060, 1340}, 130, {"#3f7a4a", "#5f9f56", "#e0488a", "#ff8fc0", "#ffe0f0"}, 7).things;
  return {.behind = {{0, sky}, At(10, town, 4), At(8, sea, 7), {7, boats}},
          .ground = {Planks(eye, "#c9a07a", "#f3d9b8", 4) + Spot(white, 0.35), 1290, 0.08},
          .before = {{9, near}},
          .vignette = 0.2};
}

Scene Desert() {
  Drawing sky = Wash({"#5a4aa8", "#c46aa0", "#ff9f7a", "#ffd98f"}, view.top, 1060) +
                Haze({720, 820}, 620, "#fff0b8", 0.9) + Fill(Circle({720, 830}, 78), "#fffbe0");
  // First the whole dune in the light, then its right side in shade from the crest down, fading
  // back into the light colour at 1400. The crest stands 130 above y: for 1020 and 260 it is at
  // 260, 890. It must stay below 920 across, or the slope would pass the right edge at 1180.
  auto dune = [](double y, double crest, Colour light, Colour shade) {
    return Fill(Shape({{-100, 1500, corner},
                       {-100, y, corner},
                       {crest * 0.5, y - 60},
                       {crest, y - 130, corner},
                       {crest + 260, y - 30},
                       {1180, y + 20, corner},
                       {1180, 1500, corner}}),
                light) +
           Fill(Shape({{crest, y - 130, corner},
                       {crest + 260, y - 30},
                       {1180, y + 20, corner},
                       {1180, 1500, corner},
                       {crest + 60, 1500, corner},
                       {crest - 40, y + 80}}),
                LinearGradient{{0, y - 130}, {0, 1400}, {{0, shade}, {1, light}}});
  };
  // From far to near, each dune covering the foot of the one before it.
  Drawing dunes = dune(1020, 260, "#f0a070", "#b0608a") + dune(1140, 760, "#ffb87a", "#c06a80") +
                  dune(1270, 180, "#ffca8c", "#d98478");
  Drawing tent;
  for (auto [x, size] : {std::pair{130.0, 1.0}, {960.0, 0.8}}) {
    double y = 1330;
    tent +=
        Fill(Polygon({{x - 220 * size, y},
                      {x - 150 * size, y - 250 * size},
                      {x, y - 400 * size},
                      {x + 150 * size, y - 250 * size},
                      {x + 220 * size, y}}),
             LinearGradient{{x - 220, 0}, {x + 220, 0}, {{0, "#fff3e0"}, {0.5, "#ffe0c0"}, {1, "#c98a8a"}}}) +
        Fill(Polygon({{x - 60 * size, y}, {x, y - 260 * size}, {x + 60 * size, y}}), "#7a3050") +
        Fill(Polygon({{x - 150 * size, y - 250 * size},
                      {x + 150 * size, y - 250 * size},
                      {x + 160 * size, y - 220 * size},
                      {x - 160 * size, y - 220 * size}}),
             "#e0607a");
  }
  Lit lamps = Lantern({330, 1400}, 170, "#ffc46a") + Lantern({800, 1410}, 180, "#ffc46a") +
              Bulbs({120, 930}, {960, 1010}, 120, 15, "#ffd28a", 6);
  return {.behind = {{0, sky}, {9, dunes}, {8, tent}, At(7, lamps, 12)},
          .ground = {Meadow(eye, "#c07a5f", "#ffca8c", 3) + Rug(eye, 760, 0.05, 0.6, "#c23a5c", "#f0c06a") +
                         Spot("#ffe6b8", 0.45),
                     1290, 0, 12},
          .before = {{26, {}, Glints(12, {0, 300, 1080, 2000}, 5, 8, {"#ffd28a", "#ffab9a"}, 6), 3.5}},
          .vignette = 0.35};
}

Scene MountainLake() {
  Drawing sky = Wash({"#5f9fe0", "#a9d3f4", "#fff0e6"}, view.top, 1000) +
                Clouds(6, 60, 520, "#ffffff", "#b9cdec", 12) + Haze({280, 100}, 700, "#fffbea", 0.5);
  Drawing land = Peaks(500, 220, "#7f93c0", "#ffffff", 6) + Hills(900, 40, "#6aa68a", 4);
  Random random(4);
  // The feet vary by 14 around 1080, so some lie below the shore at 1075; the lake is a later
  // layer and covers them there.
  for (double x = -20; x < 1120; x += 52)
    land += Fir({x, 1080 + random.From(-14, 14)}, random.From(130, 230), "#2f6a5a", white, 0);
  // Sky and land are joined because the lake needs both. The mirror turns y into 2150 - y: the
  // shore at 1075 stays in place and 900 goes to 1250. Only what stands between 830 and 1075 shows
  // in the water, under a tint that thickens towards the viewer.
  Drawing far = sky + land;
  // The lake is a mirror of what stands behind it.
  Drawing lake = far.Placed(Move({0, 2 * 1075}) * Scale(1, -1)).Inside(Upright(-80, 1075, 1160, 1320)) +
                 Fill(Upright(-80, 1075, 1160, 1320),
                      LinearGradient{{0, 1075}, {0, 1320}, {{0, "#3f9ac0", 0.25}, {1, "#8fe0e0", 0.65}}});
  Lit near =
      Tree({40, 1350}, 760, 290, "#5a4034", {"#2f6a4a", "#4f9a58", "#8fc873", "#cdeb9a", "#f4ffd0"}, 5) +
      Crown({1040, 1330}, 130, {"#3f7a4a", "#5f9f56", "#a9cf6a", "#ffd0e0", "#ffffff"}, 6);
  // The lake has the same blur as the land, so that picture and reflection match.
  return {.behind = {{9, far}, {9, lake}, {9, {}, Glints(60, {100, 1090, 1080, 1290}, 2, 4, {white}, 5), 5}},
          .ground = {Planks(eye, "#a87a58", "#e0bc94", 9) + Spot("#fff6e6", 0.4), 1290, 0.05},
          .before = {At(8, near, 6)},
          .vignette = 0.22};
}

Scene WhiteTerrace() {
  Drawing sky =
      Wash({"#2f8fe0", "#8fcdf4", "#ffe9d9"}, view.top, 960) + Haze({820, 760}, 620, "#fff0d0", 0.8);
  Lit sea = Sea(900, 1300, "#2470c0", "#5fb8e6", "#fff6dc", 820, 5);
  Drawing houses;
  // Each call adds to houses, so the order of the calls decides which house stands in front.
  auto house = [&](double left, double right, double top, bool hasDome) {
    houses += Fill(Upright(left, top, right, 1300),
                   LinearGradient{{left, 0}, {right, 0}, {{0, "#ffffff"}, {0.6, "#fbf3f2"}, {1, "#c9c9e6"}}});
    // The dome is sized by half the width of the house and reaches 4 below the roof line, to leave
    // no seam. For 90 to 290 with a top of 960 it starts at 874, and its spike ends at 840.
    double middle = (left + right) / 2, half = (right - left) / 2;
    if (hasDome)
      houses += Fill(Arch(middle, top - half * 0.86, half * 0.86, top + 4),
                     LinearGradient{{left, 0}, {right, 0}, {{0, "#5f9ff0"}, {1, "#1f4fa8"}}}) +
                Stroke(Polyline({{middle, top - half * 0.86}, {middle, top - half * 1.2}}), white, 8);
    houses += Fill(Arch(middle, top + 70, 26, top + 170), "#2f6ac0");
  };
  // Neighbours overlap, by 20 at the left and by 30 at the right; the domed house is drawn second
  // each time and covers the edge of the plain one.
  house(-80, 110, 820, false);
  house(90, 290, 960, true);
  house(800, 960, 1010, false);
  house(930, 1160, 880, true);
  // The wall hides the lower ends of the houses. Its grey strip is the shaded foot and runs 6
  // below the ground's line.
  Drawing wall =
      Fill(Upright(-80, 1190, 1160, 1296), "#ffffff") + Fill(Upright(-80, 1270, 1160, 1296), "#d3d3ea");
  // From dark to light, as Crown expects: green in the depths, pink where the light falls.
  const std::vector<Colour> bougainvillea{"#3f7a4a", "#b8307a", "#e8509a", "#ff8fc0", "#ffe0f0"};
  Lit near = Crown({20, 1020}, 170, bougainvillea, 4, 0.8) + Crown({120, 860}, 110, bougainvillea, 5, 0.6) +
             Crown({-10, 1230}, 140, bougainvillea, 8, 0.6);
  near.things += PottedPlant({1000, 1430}, 420, "#3f7fd0", "#5f9a6a", 3);
  return {.behind = {{0, sky}, At(9, sea, 7), {9, houses}, {6, wall}},
          .ground = {Tiles(eye, "#fffaf6", "#dfe3f2", 330) + Spot(white, 0.3), 1290, 0.12},
          .before = {At(9, near, 5), {14, Petals(12, 7, 12, {"#ff8fc0", "#ffb9d9"}, 4)}},
          .vignette = 0.2};
}

Scene Dreamland() {
  Drawing sky = Wash({"#7a6ad6", "#b99af0", "#ffb9dc", "#ffe3d0"}, view.top, 1400) +
                Haze({540, 760}, 760, "#fff6e6", 0.7);
  Drawing clouds = Clouds(9, 480, 1180, "#fff3f8", "#c9a0e0", 4),
          near = Clouds(8, 1230, 1330, "#fffafc", "#d9b0e6", 9);
  Drawing rainbow;
  const Colour bands[] = {"#ff8fa8", "#ffc48f", "#fff0a0", "#a8ecc0", "#a0cfff", "#cfa8ff"};
  // Whole circles, of which the ground hides the lower part. The radii shrink by 26 from 700 to
  // 570 while the strokes are 28 wide, so the bands overlap slightly and leave no gaps. The 6 must
  // match the number of colours.
  for (int i = 0; i < 6; ++i) rainbow += Stroke(Circle({540, 1240}, 700 - i * 26), bands[i], 28, 0.45);
  Drawing stars = Glints(90, {-20, -320, 1100, 700}, 2, 5, {white, "#fff0c0"}, 6);
  Drawing ground =
      Floor(eye, "#e6b3e0", "#fff0f6") + Clouds(16, 1380, 2150, "#fffafc", "#e0b9ec", 14) + Spot(white, 0.6);
  return {
      .behind = {{0, sky}, {9, rainbow}, {7, {}, stars, 9}, {6, clouds}, {8, near}},
      .ground = {ground, 1290, 0, 60},
      .before = {{26, {}, Glints(14, {0, 200, 1080, 2000}, 5, 8, {"#ffd0ee", "#fff0c0", "#c9d0ff"}, 5), 3}},
      .vignette = 0.2};
}

}  // namespace

// The only way to the scenes from outside, since they are local to this source: a new one needs a
// row here. The functions themselves are handed over, not finished pictures.
std::vector<Background> Shores() {
  return {{"beach", Beach},
          {"sunset-beach", SunsetBeach},
          {"pool", Pool},
          {"harbour", Harbour},
          {"desert", Desert},
          {"mountain-lake", MountainLake},
          {"white-terrace", WhiteTerrace},
          {"dreamland", Dreamland}};
}
