/*
 * Paints the indoor backgrounds. Small helpers make parts that recur, such as sparks, wall lamps,
 * framed pictures, a crowd or a clothes rail, and each scene function joins them with walls,
 * windows and furniture into a Scene. Lamps, flames and glitter go into the lights of a Lit,
 * everything else into its things, so that only the former are brightened. Order carries the depth
 * twice: later terms of a sum cover earlier ones, and the layers behind the figure are listed from
 * far to near. Halls pairs the scenes with their names.
 */
#include "backgrounds/Backgrounds.h"
#include "backgrounds/Scenery.h"

namespace {

// The rooms share this view of the floor, and their ground starts at 1290. That is why walls end
// there, while furniture in front of the figure reaches further down.
const Perspective eye;
const std::vector<Colour> warmSparks{"#ffd88f", "#ffc3a0", "#ffe9c9"};

// A few lights between the camera and the figure: they give the picture its depth.
Depth Sparks(const std::vector<Colour>& colours, int seed, int count = 12) {
  // There is nothing but lights here, so the things are empty. With a blur of 26 each small point
  // spreads into a wide soft disc, and the power of 3.5 keeps that disc visible.
  return {26, {}, Glints(count, {0, 200, 1080, 2100}, 5, 8.5, colours, seed), 3.5};
}

// The picture is not moved or scaled to the box, only cut to it, so it has to be drawn at its
// final place on the wall. The frame is a full panel beneath it: wherever the picture leaves a
// gap, gold shows through.
Drawing Painting(const Box& box, const Drawing& inside) {
  Path canvas = Upright(box.left, box.top, box.right, box.bottom);
  Box frame = box.Grown(20);
  // The shadow reaches 16 lower than the frame, so the painting seems to hang a little off the
  // wall.
  return Soft(Upright(frame.left, frame.top, frame.right, frame.bottom + 16), "#3a1c2c", 14, 0.45) +
         Fill(Upright(frame.left, frame.top, frame.right, frame.bottom),
              LinearGradient{{frame.left, frame.top},
                             {frame.right, frame.bottom},
                             {{0, "#ffe6a8"}, {0.5, "#c98f3c"}, {1, "#f3cf85"}}}) +
         inside.Inside(canvas);
}

// Only the flame is a light. The glow around it and the bracket are paint, so a higher power
// brightens the flame without washing out the wall.
Lit Sconce(Point at, Colour colour) {
  return {Haze(at, 190, colour, 0.55) + Fill(Upright(at.x - 4, at.y, at.x + 4, at.y + 60), "#c79a4e"),
          Fill(Ellipse(at, 11, 18), colour)};
}

Scene Ballroom() {
  Lit hall{Wash({"#4a2c3a", "#8a5a4c", "#c99468", "#e8bd86"}, view.top, 1290), {}};
  for (double x : {200.0, 540.0, 880.0}) {
    // The frame is the larger arch left showing around the smaller one: 118 against 102 at the
    // sides and 330 against 346 at the top make an even rim of 16.
    hall.things +=
        Fill(Arch(x, 330, 118, 1290), "#f0d2a0") +
        Fill(Arch(x, 346, 102, 1290),
             LinearGradient{{0, 346}, {0, 1290}, {{0, "#2c2550"}, {0.6, "#6d4a7c"}, {1, "#c07a7c"}}});
    // Lights seen through the window. They stay within 90 of its middle while the pane reaches
    // 102, so none starts on the frame, and the seed from x gives each window its own pattern.
    hall.lights += Glints(26, {x - 90, 800, x + 90, 1240}, 2, 5, {"#ffd18a", "#ffb27a", "#ffe9c4"}, int(x));
    hall.things += Stroke(Upright(x - 2, 360, x + 2, 1290), "#caa06a", 3) +
                   Stroke(Polyline({{x - 100, 760}, {x + 100, 760}}), "#caa06a", 5);
  }
  // The inner columns stand midway between windows: 370 between 200 and 540, 710 between 540 and
  // 880.
  for (double x : {40.0, 370.0, 710.0, 1040.0}) hall.things += Column(x, 42, 250, 1290, "#e2bf8f");
  hall.things +=
      Fill(Upright(-80, 190, 1160, 262), "#e6c491") + Fill(Upright(-80, 254, 1160, 268), "#9a6a48");
  Lit lamps = Chandelier({190, 120}, 190, "#ffd88f") + Chandelier({890, 120}, 190, "#ffd88f");
  lamps.things += Haze({190, 200}, 420, "#ffdf9f", 0.5) + Haze({890, 200}, 420, "#ffdf9f", 0.5);
  for (double x : {40.0, 1040.0}) lamps += Sconce({x, 690}, "#ffd88f");
  // The curtains hang to 1420, below the line where the floor begins, so they belong before the
  // figure's background and not on the back wall.
  Drawing curtains =
      Curtain(-60, 110, -320, 1420, "#a52a48", 4) + Curtain(970, 1140, -320, 1420, "#a52a48", 4);
  // Hall and lamps are separate layers because each has one blur and one power, and the lamps are
  // to shine at 14.
  return {.behind = {At(9, hall), At(7, lamps, 14)},
          .ground = {Tiles(eye, "#e0b98e", "#a5714f", 300), 1290, 0.55},
          .before = {{12, curtains}, Sparks(warmSparks, 5)}};
}

// Returns four rows of seated figures, painted from the back row to the front so that nearer ones
// overlap those behind. The aisle is half the width left free in the back row.
Lit Audience(Colour coat, Colour face, double aisle, int seed) {
  Random random(seed);
  Lit crowd;
  for (int row = 0; row < 4; ++row) {
    // Odd rows start 34 further right, about half a seat, so heads show between the heads in
    // front.
    for (double x = -40 + row % 2 * 34; x < 1130; x += 70) {
      // The gap widens by 26 a row, from 230 to 308 for the runway, as an aisle does when it comes
      // nearer. The test uses the place before the random shift, so a head may still come 10
      // closer.
      if (std::abs(x - 540) < aisle + row * 26) continue;
      Point head{x + random.From(-10, 10), 1120 + row * 54 + random.From(-8, 8)};
      Colour clothes = Mix(coat, random.OneOf<Colour>({"#c04a78", "#4a3a8a", "#e0a070", "#2a1436"}), 0.45);
      // Hair is painted over the face, 8 higher, and ends 9 below the head's centre. The face
      // reaches 20 below it, so its lower part stays visible.
      crowd.things += Fill(Ellipse(head + Point{0, 70}, 40, 52), clothes) + Fill(Circle(head, 20), face) +
                      Fill(Ellipse(head - Point{0, 8}, 22, 17), Mix(coat, Colour("#3a1c24"), random.Share()));
      // About one figure in five holds a small point of light. It is counted among the lights, so
      // the caller decides how strongly it flashes.
      if (random.Share() < 0.22) crowd.lights += Fill(Circle(head + Point{16, 28}, 4.5), white);
    }
  }
  return crowd;
}

Scene Runway() {
  Lit hall{Wash({"#140a24", "#2c1445", "#5a2468", "#a3456f"}, view.top, 1290) +
               Haze({540, 800}, 640, "#ff8fb8", 0.7),
           {}};
  // Gates of light, one behind the other.
  for (int i = 0; i < 4; ++i) {
    // Each gate is wider and taller than the one before: half widths 170 to 446, tops 420 down to
    // 66. The smallest looks furthest away.
    double half = 170 + i * 92, top = 420 - i * 118;
    // Dividing by 3.0 and not 3 matters: whole numbers would give 0, 0, 0, 1 and lose the steps
    // between the two pinks.
    hall.lights +=
        Stroke(Polyline({{540 - half, 1290}, {540 - half, top}, {540 + half, top}, {540 + half, 1290}}),
               Mix(Colour("#ffd9e8"), Colour("#ff7fb4"), i / 3.0), 7 + i * 2, 0.5);
  }
  // The bright doorway fits inside the smallest gate with 5 to spare on each side, 375 to 705
  // within 370 to 710. Change them together.
  hall.things +=
      Fill(Upright(375, 430, 705, 1290),
           LinearGradient{{0, 430}, {0, 1290}, {{0, "#c45a94"}, {0.7, "#ffb3cc"}, {1, "#ffe3e6"}}});
  Lit rig;
  for (double x = 30; x < 1080; x += 113) {
    rig.lights += Fill(Circle({x, -20}, 10), "#ffe6f2");
    // Beams lean towards the middle and end half as far from it as they began: the lamp at 30
    // shines down to 285.
    rig.things += Beam({x, -20}, {540 + (x - 540) * 0.5, 1280}, 240, "#ffb9dc", 0.15);
  }
  Drawing walk = Floor(eye, "#1c0c26", "#3a1742") +
                 Fill(Patch(eye, -560, 560, -0.1, 1),
                      LinearGradient{{0, 1290}, {0, 2160}, {{0, "#ffe6ec"}, {1, "#d9a3bd"}}});
  // Bright strips 28 wide, centred on the edges of the walkway. The 560 here must match the patch
  // above.
  for (double side : {-1.0, 1.0})
    walk += Fill(Patch(eye, side * 560 - 14, side * 560 + 14, -0.1, 1), "#fff6fa");
  // Three layers with the same blur, kept apart for their powers: 5 for the gates, 16 for the
  // lamps, 26 for the tiny lights in the crowd.
  return {.behind = {At(9, hall, 5), At(9, rig, 16), At(9, Audience("#2a1436", "#b87a7c", 230, 4), 26)},
          .ground = {walk, 1290, 0.5},
          .before = {Sparks({"#ff9fca", "#c9a0ff", "#ffd9ec"}, 8, 16)},
          .vignette = 0.5};
}

Drawing Rail(double left, double right, double top, double foot, const std::vector<Colour>& clothes,
             int seed) {
  Random random(seed);
  Drawing rail = Stroke(Polyline({{left, foot}, {left, top}, {right, top}, {right, foot}}), "#d9ad55", 9);
  // Garments hang 31 apart but are 38 to 60 wide at the hem, so each one covers part of its left
  // neighbour. From 760 to 1140 there is room for eleven.
  for (double x = left + 26; x < right - 16; x += 31) {
    Colour cloth = random.OneOf(clothes);
    double length = random.From(300, 480), half = random.From(19, 30);
    Path dress = Shape({{x - 15, top + 26, corner},
                        {x, top + 12},
                        {x + 15, top + 26, corner},
                        {x + 12, top + 120},
                        {x + half, top + length, corner},
                        {x - half, top + length, corner},
                        {x - 12, top + 120}});
    // The light left edge meets the dark right edge of the garment before, which keeps two
    // neighbours apart even when both get the same colour.
    rail += Fill(dress, LinearGradient{{x - half, 0},
                                       {x + half, 0},
                                       {{0, Light(cloth, 0.35)}, {0.45, cloth}, {1, Dark(cloth, 0.4)}}});
  }
  return rail;
}

Scene Boutique() {
  Drawing wall = Wash({"#f3cfd3", "#f9dfe0", "#f6d3d6"}, view.top, 1290) +
                 Panelling(120, 1190, 250, 46, "#fff6f4", "#d99fae") +
                 Fill(Upright(-80, 1230, 1160, 1290), "#fff4f2");
  Drawing window =
      Fill(Arch(205, 250, 150, 1150), "#fffaf3") +
      Fill(Arch(205, 268, 132, 1150), LinearGradient{{0, 268}, {0, 1150}, {{0, "#bfe0ee"}, {1, "#fff3df"}}});
  // The jump from grey to near white between 0.48 and 0.52 makes a slanting streak, which is what
  // lets the flat arch read as glass.
  Drawing mirror =
      Fill(Arch(880, 420, 158, 1240), "#d9a94f") +
      Fill(Arch(880, 436, 142, 1230),
           LinearGradient{{740, 430},
                          {1020, 1230},
                          {{0, "#eef6f8"}, {0.48, "#cfdde6"}, {0.52, "#fdfefe"}, {1, "#c9d5e0"}}});
  const std::vector<Colour> clothes{"#e7798f", "#fff2e0", "#8fb7b0", "#b79be0",
                                    "#f2c14e", "#f3a6b6", "#6f8fc0"};
  Lit lamps;
  for (double x : {330.0, 430.0, 650.0, 750.0}) {
    // The outer pair hangs lower, at 190 against 90. Comparing doubles exactly works because x
    // comes straight from the list and is never calculated.
    double y = x == 330 || x == 750 ? 190 : 90;
    lamps.things +=
        Stroke(Polyline({{x, -340}, {x, y}}), "#c79a4e", 3) + Haze({x, y + 20}, 170, "#fff0cc", 0.8);
    // The bulb's top edge lies 6 above the end of its cord, so there is no gap between them.
    lamps.lights += Fill(Circle({x, y + 20}, 26), "#fff0cf", 0.5);
  }
  Lit front{PottedPlant({60, 1420}, 430, "#fff4ef", "#5f9a76", 3) + Rail(760, 1140, 760, 1420, clothes, 6),
            {}};
  return {
      .behind = {{7, wall}, {7, window + mirror + Haze({205, 600}, 520, "#fff8e8", 0.7)}, At(7, lamps, 5)},
      .ground = {Planks(eye, "#c08f78", "#e8c3ab", 4) + Rug(eye, 880, 0.02, 0.62, "#f9dfe2", "#e9a9b6") +
                     Spot("#fff4ea", 0.5),
                 1290, 0.25},
      .before = {{6, front.things}, Sparks({"#fff0cf", "#ffd3dc"}, 4, 7)},
      .vignette = 0.2};
}

// A set for pictures: arches, discs and steps in the colours of powder.
Scene Studio() {
  Drawing wall =
      Wash({"#f3b9c6", "#f9d0d3", "#fbdcd6"}, view.top, 1290) + Haze({260, 200}, 900, "#fffaf0", 0.6);
  // From the widest to the narrowest, since each is painted over the last. In the reverse order
  // the first would hide the others.
  const std::pair<double, Colour> arches[] = {{400, "#f09fb2"}, {318, "#f7bcc4"}, {236, "#fcd9d4"}};
  for (auto [half, colour] : arches) {
    // Taking the top as 620 - half gives the three arches a common centre: 220 + 400, 302 + 318
    // and 384 + 236 are all 620. The bands between them stay equally wide.
    Path arch = Arch(540, 620 - half, half, 1290);
    wall +=
        Soft(arch, "#a84a68", 16, 0.28).Moved({14, 10}) + Fill(arch, Rounded(540 - half, 540 + half, colour));
  }
  Drawing set;
  // A round pedestal from flat pieces: a shaded face, then a darker ellipse for the foot and a
  // lighter one for the top. The top goes last to cover the straight upper edge. Blocks stand on
  // 1420, and later calls cover earlier ones.
  auto block = [&](double middle, double half, double top, Colour colour) {
    Path face = Upright(middle - half, top, middle + half, 1420);
    set += Soft(face, "#a84a68", 18, 0.35).Moved({20, 8}) +
           Fill(face, Rounded(middle - half, middle + half, colour)) +
           Fill(Ellipse({middle, 1420}, half, half * 0.16), Dark(colour, 0.12)) +
           Fill(Ellipse({middle, top}, half, half * 0.16), Light(colour, 0.5));
  };
  // The highlight sits up and to the left, about 0.57 of the radius from the centre. The furthest
  // edge is then 1.57 radii away, so a gradient of 1.7 shades the whole ball without reaching its
  // end.
  auto ball = [&](Point at, double radius, Colour colour) {
    set += Fill(Circle(at, radius),
                RadialGradient{at - Point{radius, radius} * 0.4,
                               radius * 1.7,
                               {{0, Light(colour, 0.8)}, {0.4, colour}, {1, Dark(colour, 0.6)}}});
  };
  block(60, 120, 1130, "#f7c3a8");
  block(190, 84, 1290, "#fff0e6");
  block(1010, 130, 1210, "#e88aa4");
  // The ball's lowest point is 1066 + 66 = 1132, just on the top of the first block at 1130. Move
  // one and the other must follow.
  ball({60, 1066}, 66, "#fff3ea");
  ball({900, 1376}, 52, "#f2c068");
  // Dry grass in a vase.
  set += Fill(Shape({{980, 1200, corner},
                     {958, 1150},
                     {984, 1100},
                     {990, 1070, corner},
                     {1030, 1070, corner},
                     {1036, 1100},
                     {1062, 1150},
                     {1040, 1200, corner}}),
              Rounded(955, 1065, "#fff6f0"));
  for (int i = 0; i < 11; ++i) {
    // The stems fan out evenly around -90, which is straight up, from -122 to -58 degrees. The
    // remainder makes uneven lengths without a random generator: 330, 367, 404, 331 and so on.
    Point root{1010, 1074}, tip = root + Polar(330 + i * 37 % 110, -122 + i * 6.4);
    // Shifting the middle point 4 to the left bends the stem a little. The plume then covers it
    // from just past halfway to the tip.
    set += Stroke(Line({root, Mix(root, tip, 0.5) + Point{-4, 0}, tip}), "#d9a67c", 4) +
           Fill(Ribbon({Mix(root, tip, 0.55), Mix(root, tip, 0.8), tip}, {6, 34, 26, 0}),
                i % 2 ? "#f3d3b0" : "#e6b98f");
  }
  return {.behind = {{9, wall}},
          .ground = {Floor(eye, "#eba7b6", "#fbd8d4") + Spot("#ffffff", 0.6), 1290, 0.22},
          .before = {{7, set}, {14, Beam({-140, -300}, {700, 1700}, 420, "#fffaf0", 0.35)}},
          .vignette = 0.25};
}

Scene Library() {
  const std::vector<Colour> books{"#8a3b3a", "#a8653c", "#3f5a52", "#4a4a78",
                                  "#c29a5a", "#6d3a52", "#d8c49a"};
  Drawing wall = Wash({"#3a2018", "#6b3d28", "#8a5434"}, view.top, 1290);
  Drawing window =
      Fill(Arch(540, 260, 190, 1130), "#8a5434") +
      Fill(Arch(540, 280, 168, 1130),
           LinearGradient{{0, 280}, {0, 1130}, {{0, "#ffe9bd"}, {0.7, "#fff6df"}, {1, "#d9e3b8"}}});
  for (double x : {456.0, 540.0, 624.0}) window += Fill(Upright(x - 4, 290, x + 4, 1130), "#9a6a44");
  // The bars run from 372 to 708, exactly the width of the pane, 168 to each side of 540.
  for (double y : {520.0, 760.0, 1000.0}) window += Fill(Upright(372, y, 708, y + 8), "#9a6a44");
  Drawing shelves = Shelf(-80, 300, -300, 1290, 9, books, 3) + Shelf(780, 1160, -300, 1290, 9, books, 7);
  for (double x : {300.0, 780.0})
    shelves += Fill(Upright(x - 26, -340, x + 26, 1290),
                    LinearGradient{{x - 26, 0}, {x + 26, 0}, {{0, "#a86a40"}, {1, "#5a2f20"}}});
  // Nine rows of books need ten boards, hence <=. The step is the height of 1590 divided by nine,
  // so the last board lands at about 1290, where the wall ends.
  for (int i = 0; i <= 9; ++i)
    shelves += Fill(Upright(-80, -300 + i * 176.6, 290, -284 + i * 176.6), "#7a4730") +
               Fill(Upright(790, -300 + i * 176.6, 1160, -284 + i * 176.6), "#7a4730");
  // The lamps hang on the two posts, whose middles are at 300 and 780.
  Lit lamps = Sconce({300, 560}, "#ffcf7d") + Sconce({780, 560}, "#ffcf7d");
  lamps.things += Beam({540, 300}, {200, 1500}, 520, "#ffe9bd", 0.35) + Haze({540, 620}, 520, "#fff0c9", 0.6);
  Drawing chair = Soft(Ellipse({960, 1560}, 170, 26), "#1c0c10", 14, 0.6) +
                  Fill(Upright(820, 1240, 1140, 1540), "#2f5a52") +
                  Fill(Ellipse({980, 1250}, 160, 150), "#3c6e64") +
                  Fill(Ellipse({850, 1400}, 46, 60), "#4a8074");
  return {.behind = {{8, wall + window}, {8, shelves}, At(8, lamps, 10)},
          .ground = {Planks(eye, "#5a3020", "#a06a44", 5) + Rug(eye, 900, 0.02, 0.7, "#9a3b46", "#d9a95a") +
                         Spot("#ffe0a8", 0.45),
                     1290, 0.25},
          .before = {{11, chair}, Sparks(warmSparks, 9, 10)},
          .vignette = 0.45};
}

Scene Museum() {
  Drawing wall = Wash({"#8f5470", "#b97a8c", "#a8687e"}, view.top, 1290) +
                 Panelling(150, 1180, 270, 40, "#cf97a6", "#7a4460") +
                 Fill(Upright(-80, 1226, 1160, 1290), "#f3e3de");
  Drawing arch =
      Fill(Arch(540, 300, 200, 1290), "#f6e9e2") +
      Fill(Arch(540, 320, 180, 1290), LinearGradient{{0, 320}, {0, 1290}, {{0, "#b9cad8"}, {1, "#f5ece2"}}}) +
      Fill(Arch(540, 520, 110, 1290), "#fbf6ee");
  // Drawn where the painting hangs, between 480 and 820, because Painting only cuts it out.
  Drawing hills = Wash({"#8fb0dc", "#f7cfae", "#ffe6b0"}, 480, 700) +
                  Fill(Circle({120, 640}, 26), "#fffbe0") + Hills(690, 24, "#7a9ab0", 3) +
                  Hills(750, 18, "#3f7a6a", 5);
  // The dark ground is far larger than the canvas, so it fills it to every edge. Taking only the
  // things of the crown leaves out its lights: a painted bouquet must not shine.
  Drawing bouquet = Fill(Upright(0, 0, 1080, 1300), "#3b2a4a") +
                    Crown({950, 640}, 110, {"#7a2f4a", "#d9607c", "#ffb3a0", "#fff0d0"}, 3).things +
                    Fill(Ellipse({950, 830}, 50, 90), "#8fb0c0");
  // The boxes give the canvas alone. The gold frame lies outside them, so leave room for it.
  Drawing art = Painting({40, 480, 250, 820}, hills) + Painting({840, 500, 1060, 900}, bouquet);
  Drawing light = Beam({-100, -300}, {520, 1500}, 620, "#fffaf0", 0.3) +
                  Beam({300, -340}, {900, 1500}, 420, "#fffaf0", 0.22);
  // The bust's flat base lies at 1160, the top of its column, so the two must be moved together.
  Drawing statue = Column(110, 74, 1160, 1440, "#e9e1de") +
                   Fill(Shape({{60, 1160, corner},
                               {74, 1050},
                               {50, 960},
                               {92, 900},
                               {84, 840},
                               {112, 800},
                               {140, 840},
                               {130, 900},
                               {174, 960},
                               {146, 1050},
                               {160, 1160, corner}}),
                        LinearGradient{{50, 0}, {174, 0}, {{0, "#ffffff"}, {1, "#b3a6ac"}}});
  return {.behind = {{7, wall}, {8, arch}, {6, art}, {10, light}},
          .ground = {Tiles(eye, "#efe6e0", "#d3c4c0", 330) + Spot(white, 0.4), 1290, 0.45},
          .before = {{8, statue + PottedPlant({1010, 1440}, 380, "#d9cfca", "#5f8f70", 3)}},
          .vignette = 0.25};
}

Scene Office() {
  Drawing sky = Wash({"#8fc3ea", "#cfe6f4", "#fdeede"}, view.top, 1150);
  // Only the things of the town are used below. Its lights are left out, which suits a daylight
  // scene.
  Lit town = Skyline(1150, 180, 620, "#8fa9c4", "#c3d3e2", "#ffffff", 5);
  Drawing frames = Fill(Upright(-80, 1090, 1160, 1290), "#f7f4f2") +
                   Fill(Upright(-80, 1090, 1160, 1104), "#ffffff") +
                   Fill(Upright(-80, 40, 1160, 66), "#f4f4f6");
  for (double x : {20.0, 280.0, 540.0, 800.0, 1060.0})
    frames += Fill(Upright(x - 11, -340, x + 11, 1100),
                   LinearGradient{{x - 11, 0}, {x + 11, 0}, {{0, white}, {1, "#aab2be"}}});
  // The desk runs off the left edge at -80, so one leg on the right is enough. That leg ends at
  // 1540, level with the middle of the shadow, and the screen's stand reaches down to the desk top
  // at 1270.
  Drawing desk =
      Soft(Ellipse({120, 1540}, 260, 26), "#2c2030", 14, 0.5) +
      Fill(Upright(-80, 1270, 330, 1300), "#c08a60") + Fill(Upright(270, 1300, 290, 1540), "#4a4250") +
      Fill(Upright(30, 1090, 230, 1226), "#3b3f4c") +
      Fill(Upright(40, 1100, 220, 1216),
           LinearGradient{{40, 1100}, {220, 1216}, {{0, "#bfe3f0"}, {1, "#f0a8bc"}}}) +
      Fill(Upright(120, 1226, 140, 1270), "#3b3f4c") + Fill(Upright(262, 1206, 300, 1270), "#ef8a7c");
  Drawing sun = Beam({-60, -200}, {760, 1700}, 380, "#fff3d6", 0.5) +
                Beam({260, -240}, {1100, 1700}, 240, "#fff3d6", 0.4);
  return {.behind = {{0, sky}, {9, town.things}, {6, frames}, {12, sun}},
          .ground = {Planks(eye, "#b88863", "#e3bd96", 2) + Spot("#fff6e6", 0.45), 1290, 0.3},
          .before = {{8, desk + PottedPlant({1000, 1430}, 520, "#ffffff", "#4f8f66", 4)}},
          .vignette = 0.22};
}

Scene Theatre() {
  Drawing curtain = Curtain(-80, 1160, -340, 1290, "#b3213f", 15) + Haze({540, 700}, 620, "#ff9a7c", 0.5);
  Drawing swags;
  // Each swag starts where the last one ended, so no gap opens between them. The gradient turns to
  // gold only near 190, which just the sagging middle reaches, and so a gold hem appears without a
  // shape of its own.
  for (double x = -60; x < 1160; x += 200)
    swags += Fill(Shape({{x, -340, corner},
                         {x + 200, -340, corner},
                         {x + 200, 60, corner},
                         {x + 100, 190},
                         {x, 60, corner}}),
                  LinearGradient{{0, -100}, {0, 190}, {{0, "#7a1230"}, {0.8, "#d13a52"}, {1, "#f0c070"}}});
  Lit frame;
  for (double side : {-1.0, 1.0}) {
    double x = 540 + side * 520;
    frame.things +=
        Fill(Upright(x - 64, -340, x + 64, 1420),
             LinearGradient{{x - 64, 0}, {x + 64, 0}, {{0, "#ffe9a8"}, {0.4, "#d9a048"}, {1, "#7d4a1c"}}}) +
        Fill(Upright(x - 34, -340, x + 34, 1420), "#a86f2c", 0.6);
    // Bulbs run up the middle of each gilded post, 92 apart, and start above the visible top.
    for (double y = -280; y < 1400; y += 92) frame.lights += Fill(Circle({x, y}, 9), "#ffe2a0");
  }
  Lit foot;
  // The footlights lie on 1290, the edge of the stage, and are flattened to look seen from the
  // front.
  for (double x = 60; x < 1080; x += 80) foot.lights += Fill(Ellipse({x, 1290}, 12, 6), "#ffdf9f");
  Drawing beams = Beam({120, -340}, {560, 1750}, 620, "#ffd9b0", 0.2) +
                  Beam({960, -340}, {560, 1750}, 620, "#ffd9b0", 0.16);
  // The gilded posts reach down to 1420, in front of the stage edge, so they stand before the
  // curtain among the nearer layers.
  return {.behind = {{9, curtain}, {8, swags}, At(8, foot, 8), {12, beams}},
          .ground = {Planks(eye, "#5a2a1e", "#a8623e", 7) + Spot("#fff0cf", 0.85), 1290, 0.3},
          .before = {At(9, frame, 9), Sparks(warmSparks, 3, 10)},
          .vignette = 0.5};
}

Scene Aquarium() {
  Drawing water = Wash({"#0a3f86", "#0f74b8", "#2fb0d6", "#1d7fb8", "#0c4080"}, view.top, 1290) +
                  Haze({520, -60}, 900, "#b9f3ff", 0.75);
  // The rays spread as they sink: the first goes from 60 to -180, those right of the middle go to
  // the right.
  for (double x = 60; x < 1080; x += 170)
    water += Beam({x, -340}, {x + (x - 540) * 0.5, 1200}, 130, "#d9fbff", 0.3);
  Random random(6);
  Drawing fish;
  for (int i = 0; i < 34; ++i) {
    double size = random.From(12, 38), way = random.Share() < 0.5 ? -1 : 1;
    Point at{random.From(0, 1080), random.From(80, 1100)};
    // Keeps fish out of the upper middle, so fewer than 34 may appear. Size, direction and place
    // are drawn before the test, so changing the limits also shifts the random numbers of later
    // fish.
    if (std::abs(at.x - 540) < 150 && at.y < 560) continue;
    Colour colour = random.OneOf<Colour>({"#ffb347", "#ff7f6a", "#ffe27a", "#7fe0e6", "#f6f2ff"});
    // The tail lies opposite to the way the fish swims. With a size of 20 the body ends 20 behind
    // its centre and the tail begins at 16, so the two overlap.
    fish += Fill(Ellipse(at, size, size * 0.5),
                 LinearGradient{{0, at.y - size * 0.5},
                                {0, at.y + size * 0.5},
                                {{0, Light(colour, 0.5)}, {1, Dark(colour, 0.3)}}}) +
            Fill(Polygon({at - Point{way * size * 0.8, 0}, at + Point{-way * size * 1.5, -size * 0.5},
                          at + Point{-way * size * 1.5, size * 0.5}}),
                 colour);
  }
  // The crowns serve as coral here. Only their things are kept, since nothing on the sea bed
  // should shine.
  Drawing coral = Crown({60, 1230}, 170, {"#3a2c6a", "#a0487c", "#f0788a", "#ffc0a8"}, 3).things +
                  Crown({1010, 1220}, 190, {"#2c3a7a", "#7a4aa0", "#c88ae0", "#ffd0f0"}, 4).things +
                  Crown({260, 1270}, 90, {"#2c5a7a", "#3f9a8a", "#8fe0b0", "#e0ffd0"}, 5).things +
                  Crown({840, 1280}, 90, {"#6a3a4a", "#e08a4a", "#ffc060", "#fff0b0"}, 6).things;
  Drawing frame = Fill(Upright(-80, 1250, 1160, 1290), "#0b1f45");
  for (double x : {170.0, 910.0}) frame += Fill(Upright(x - 9, -340, x + 9, 1290), "#12305f");
  Drawing bubbles = Glints(40, {40, 60, 1040, 1200}, 2, 5, {"#d9fbff"}, 4);
  // The frame comes after fish and bubbles, so they swim behind the glass. Bubbles are lights
  // alone and get a power of 7.
  return {.behind = {{0, water}, {9, coral}, {7, fish}, {7, {}, bubbles, 7}, {6, frame}},
          .ground = {Floor(eye, "#08244f", "#1a5f9a") + Spot("#7fd9f0", 0.45), 1290, 0.6},
          .before = {Sparks({"#8fe9ff", "#c9f4ff"}, 5, 12)},
          .vignette = 0.45};
}

Scene SkiLodge() {
  Drawing wall = Wash({"#5a3322", "#8a5434", "#a86a42"}, view.top, 1290);
  // A dark joint with a paler strip right below it makes the flat wall look like rounded boards.
  for (double y = -320; y < 1290; y += 76)
    wall += Fill(Upright(-80, y, 1160, y + 7), "#4a2818", 0.7) +
            Fill(Upright(-80, y + 7, 1160, y + 20), "#d99a66", 0.25);
  Path pane = Upright(60, 200, 470, 960);
  // The brackets around the landscape are needed: without them Inside would cut only the last fir,
  // and the sky would spill over the wall. The frame goes under the view and the bars over it.
  Drawing window =
      Fill(Upright(36, 176, 494, 984), "#c98a58") +
      (Wash({"#4a5aa0", "#a88ac0", "#ffc8b0"}, 200, 960) + Peaks(620, 160, "#7a86b8", "#f4f0ff", 3) +
       Fir({130, 980}, 300, "#2f4a5a", "#eef2ff", 0.8) + Fir({390, 990}, 380, "#2f4a5a", "#eef2ff", 0.8))
          .Inside(pane) +
      Fill(Upright(256, 200, 272, 960), "#c98a58") + Fill(Upright(60, 560, 470, 574), "#c98a58");
  Lit fire{Fill(Upright(690, 640, 1160, 1290), "#8d7f7c") + Fill(Upright(660, 600, 1160, 660), "#6b4028"),
           {}};
  Random random(3);
  // Stones may overlap, and the later ones cover the earlier. The hearth is painted after them, so
  // none has to be kept out of its opening.
  for (int i = 0; i < 70; ++i) {
    Point at{random.From(700, 1150), random.From(670, 1270)};
    fire.things += Fill(Ellipse(at, random.From(28, 50), random.From(18, 28)),
                        Mix(Colour("#6f6262"), Colour("#b8a8a0"), random.Share()));
  }
  fire.things += Fill(Arch(950, 860, 150, 1290), "#20100e") + Haze({950, 1170}, 420, "#ff9a4a", 0.7);
  for (int i = 0; i < 9; ++i) {
    // Flames stand 25 apart but are 52 wide, so they overlap, and at 0.4 opacity the fire is
    // densest where they do. They span 824 to 1076, inside the opening from 800 to 1100.
    double x = 850 + i * 25, height = 90 + (i * 37) % 90;
    fire.lights += Fill(Shape({{x - 26, 1270, corner},
                               {x - 14, 1270 - height * 0.5},
                               {x, 1270 - height, corner},
                               {x + 16, 1270 - height * 0.45},
                               {x + 26, 1270, corner}}),
                        i % 2 ? "#ffb04a" : "#ff7a2c", 0.4);
  }
  // Two strings that meet at {540, 60}. Keep that point the same in both, or the chain breaks in
  // the middle.
  Lit lights = Bulbs({-60, 120}, {540, 60}, 70, 14, "#ffd28a", 7) +
               Bulbs({540, 60}, {1140, 130}, 70, 12, "#ffd28a", 7);
  return {.behind = {{7, wall}, {9, window}, At(8, fire, 7), At(8, lights, 14)},
          .ground = {Planks(eye, "#5a3222", "#b3764c", 6) + Rug(eye, 820, 0.05, 0.66, "#f6ece0", "#e3d0bc") +
                         Spot("#ffd9a0", 0.45),
                     1290, 0.2},
          .before = {{10, PottedPlant({50, 1460}, 380, "#a8432f", "#3f6a4a", 8)}, Sparks(warmSparks, 2, 12)},
          .vignette = 0.45};
}

Scene Greenhouse() {
  const std::vector<Colour> leaves{"#2f6a4a", "#4f9a58", "#8fc873", "#cdeb9a", "#f4ffd0"};
  Drawing sky =
      Wash({"#a8d9ea", "#d9f0ea", "#f6f6dc"}, view.top, 1290) + Haze({260, 60}, 760, "#fffbe6", 0.9);
  Lit jungle;
  // Every second bush stands 70 lower, which breaks up the row, and each has its own seed.
  for (int i = 0; i < 8; ++i)
    jungle += Crown({-20.0 + i * 155, 1060 + i % 2 * 70.0}, 190, leaves, 20 + i, 0.5);
  Drawing frame;
  // Each rib rises straight to 500, leans inwards and ends at the common ridge {540, -200}. The
  // one at -60 passes 210 on its way. With <= the last rib is at 1140, the mirror image of the
  // first.
  for (double x = -60; x <= 1140; x += 150)
    frame += Stroke(Line({{x, 1290}, {x, 500}, {540 + (x - 540) * 0.55, -20}, {540, -200}}), "#f4faf4", 12);
  for (double y : {480.0, 760.0, 1020.0}) frame += Fill(Upright(-80, y, 1160, y + 9), "#f4faf4");
  Lit plants = Crown({60, 900}, 190, leaves, 3) + Crown({1030, 860}, 210, leaves, 4) +
               Crown({150, 1200}, 140, {"#5a8f4a", "#a8cf6a", "#ffb3c0", "#fff0f2"}, 6) +
               Crown({950, 1210}, 140, {"#5a8f4a", "#a8cf6a", "#ffd98a", "#fffbe0"}, 7);
  plants.things += Palm({40, 1330}, 700, 30, "#8a6a4a", "#4f9a5a", 2) +
                   PottedPlant({1000, 1440}, 430, "#d9805a", "#4f9a5a", 5);
  Drawing beams = Beam({-60, -340}, {700, 1600}, 300, "#fffbe0", 0.5) +
                  Beam({260, -340}, {1060, 1600}, 260, "#fffbe0", 0.45);
  // The frame lies between jungle and plants, so the first is seen through the glass and the
  // second stands inside.
  return {.behind = {{0, sky}, At(12, jungle, 6), {6, frame}, At(9, plants, 7), {12, beams}},
          .ground = {Tiles(eye, "#e6dcc4", "#b8c4a4", 280) + Spot("#fffbe6", 0.45), 1290, 0.2},
          .before = {{24, {}, Glints(14, {0, 100, 1080, 1900}, 5, 8, {"#f4ffd0", "#fffbe0"}, 5), 3}},
          .vignette = 0.25};
}

Scene DanceStudio() {
  Drawing wall = Wash({"#e9e0ea", "#f6eef0", "#efe0e2"}, view.top, 1290);
  Drawing windows;
  for (double x : {120.0, 540.0, 960.0}) {
    windows += Fill(Upright(x - 160, 40, x + 160, 1000), "#ffffff") +
               Fill(Upright(x - 146, 54, x + 146, 986),
                    LinearGradient{{0, 54}, {0, 986}, {{0, "#b9dcf0"}, {0.7, "#fdf3e6"}, {1, "#d9e8c8"}}});
    // Stops before 980 because the next bar, at 984, would fall on the lower edge of the frame.
    for (double y = 240; y < 980; y += 186) windows += Fill(Upright(x - 150, y, x + 150, y + 9), white);
    windows += Fill(Upright(x - 5, 54, x + 5, 986), white);
  }
  Drawing barre =
      Fill(Upright(-80, 1110, 1160, 1124), "#b87f58") + Fill(Upright(-80, 1124, 1160, 1129), "#6a4030", 0.5);
  for (double x = 30; x < 1080; x += 255) barre += Fill(Upright(x - 5, 1110, x + 5, 1290), "#d9ad6a");
  // These hang to 1320, past the start of the floor, and so go into the nearer layers.
  Drawing drapes = Curtain(-70, 60, -340, 1320, "#f3c9d3", 4) + Curtain(1020, 1150, -340, 1320, "#f3c9d3", 4);
  Drawing sun =
      Beam({100, 60}, {700, 1700}, 330, "#fff3d9", 0.5) + Beam({540, 60}, {1100, 1700}, 300, "#fff3d9", 0.4);
  // Light floods this room, so the bloom is raised from its usual 0.25.
  return {.behind = {{7, wall}, {9, windows}, {5, barre}, {14, sun}},
          .ground = {Planks(eye, "#c28a62", "#f0cba4", 8) + Spot("#fff8ea", 0.5), 1290, 0.45},
          .before = {{10, drapes}},
          .bloom = 0.4,
          .vignette = 0.2};
}

Scene CastleHall() {
  Drawing wall = Wash({"#2c2640", "#5a4a68", "#8a7084"}, view.top, 1290);
  Lit glass;
  for (double x : {190.0, 540.0, 890.0}) {
    // The middle window is taller, starting at 120 and not 260. The path is kept because it serves
    // as outline, as background and to cut the panes.
    Path window = Arch(x, x == 540 ? 120 : 260, 100, 1000);
    // The braces are needed: with round brackets this line would declare a function that takes an
    // int called x. A seed for each window gives each its own pattern.
    Random random{int(x)};
    Drawing panes;
    for (double y = 100; y < 1000; y += 62)
      for (double column = x - 100; column < x + 100; column += 50) {
        Colour pane =
            random.OneOf<Colour>({"#7fb0ff", "#ff9fb8", "#ffd98a", "#b79bff", "#8fe0d0", "#fff0d0"});
        // Every pane is 3 smaller than its cell on each side. The dark background shows through
        // the gaps of 6 and looks like lead.
        panes += Fill(Upright(column + 3, y + 3, column + 47, y + 59), pane);
      }
    // The outline is stroked 34 wide, and the fill then covers its inner half, which leaves a
    // stone rim of 17. The panes form a square grid and are cut to the arch.
    glass.things += Stroke(window, "#b39ab0", 34) + Fill(window, "#2c2640") + panes.Inside(window) +
                    Beam({x, 400}, {x + 260, 1700}, 260, "#ffd9f0", 0.32);
    // The same panes once more, very faint, as lights: the glass glows in its own colours while
    // the painted panes keep their pattern.
    glass.lights += panes.Inside(window).Faded(0.12);
  }
  // The inner columns fill the spaces midway between windows, and the banners below hang on them
  // at 365 and 715.
  for (double x : {10.0, 365.0, 715.0, 1070.0}) wall += Column(x, 36, -260, 1290, "#a58a9c");
  Lit torches = Sconce({20, 720}, "#ffb45a") + Sconce({1060, 720}, "#ffb45a");
  Drawing banners;
  for (double x : {365.0, 715.0})
    banners += Fill(Polygon({{x - 40, 260}, {x + 40, 260}, {x + 40, 620}, {x, 670}, {x - 40, 620}}),
                    LinearGradient{{x - 40, 0}, {x + 40, 0}, {{0, "#c23a5c"}, {1, "#7a1f48"}}}) +
               Fill(Circle({x, 420}, 22), "#f0c56a");
  return {.behind = {{7, wall}, At(8, glass, 7), {7, banners}, At(8, torches, 14)},
          .ground = {Tiles(eye, "#a08a9c", "#6f5a74", 300) + Rug(eye, 480, -0.1, 1, "#b02a4c", "#e3b35c") +
                         Spot("#ffe0e8", 0.35),
                     1290, 0.3},
          .before = {Sparks({"#ffc98a", "#d9b0ff"}, 6, 12)},
          .vignette = 0.45};
}

Scene DressingRoom() {
  Drawing wall = Wash({"#e3b0c4", "#f3cfd9", "#eebccb"}, view.top, 1290) +
                 Panelling(60, 1180, 230, 66, "#fbe6ea", "#cf8ea6");
  Lit mirrors;
  for (double x : {190.0, 890.0}) {
    mirrors.things +=
        Fill(Upright(x - 176, 330, x + 176, 1000), "#fff2ee") +
        Fill(Upright(x - 140, 366, x + 140, 964),
             LinearGradient{{x - 140, 366},
                            {x + 140, 964},
                            {{0, "#f6e0e6"}, {0.5, "#e3c4d6"}, {0.55, "#fdf4f6"}, {1, "#d9b3cb"}}});
    // Bulbs sit in the middle of the white frame: it runs from 140 to 176 from the centre, and 158
    // is halfway. Seven fit on each side.
    for (double y = 352; y < 1000; y += 104)
      for (double side : {-1.0, 1.0})
        mirrors.lights += Fill(Circle({x + side * 158, y}, 14), "#fff0cf", 0.45);
    mirrors.things += Haze({x, 660}, 420, "#fff3da", 0.45);
  }
  // The table is in two halves, with the space from 380 to 700 open behind the figure.
  Drawing table =
      Fill(Upright(-80, 1080, 380, 1112), "#fffaf8") + Fill(Upright(700, 1080, 1160, 1112), "#fffaf8") +
      Fill(Upright(-80, 1112, 370, 1300), "#f6dfe4") + Fill(Upright(710, 1112, 1160, 1300), "#f6dfe4");
  Random random(5);
  // Bottles of random height with their feet on the table top at 1080. The wider gaps in the list,
  // around 200 and 875, are for the two bouquets.
  for (double x : {20.0, 70.0, 120.0, 250.0, 300.0, 760.0, 810.0, 930.0, 980.0, 1040.0})
    table += Fill(Upright(x, 1080 - random.From(30, 84), x + random.From(18, 32), 1080),
                  random.OneOf<Colour>({"#ec5f86", "#f2c14e", "#b79be0", "#ffffff", "#7fc4b8", "#f3a6b6"}));
  table += Crown({200, 1000}, 62, {"#5a8f5a", "#e0789a", "#ffb9cb", "#fff0f2"}, 4, 0.5).things +
           Crown({875, 1000}, 62, {"#5a8f5a", "#f0a060", "#ffd9a0", "#fffbe6"}, 8, 0.5).things;
  return {.behind = {{7, wall}, At(8, mirrors, 7), {7, table}},
          .ground = {Planks(eye, "#b98574", "#e6bfae", 3) + Rug(eye, 800, 0.05, 0.66, "#fff2f0", "#f0b9c6") +
                         Spot("#fff4ea", 0.45),
                     1290, 0.25},
          .before = {Sparks({"#fff0cf", "#ffc9d8"}, 8, 9)},
          .vignette = 0.25};
}

Scene Party() {
  Lit hall{Wash({"#1a0f3c", "#43206e", "#8a3a94", "#d65a94"}, view.top, 1290), {}};
  hall.lights += Glints(120, {-40, -300, 1120, 1250}, 2, 6, {"#ff9fd0", "#9fd0ff", "#ffe08f", "#c9a0ff"}, 3);
  Lit ball{Stroke(Polyline({{300, -340}, {300, 60}}), "#d9d0e6", 4), {}};
  Random random(4);
  for (int row = -5; row <= 5; ++row)
    for (int column = -5; column <= 5; ++column) {
      Point at{300 + column * 19.0, 150 + row * 17.0};
      // Cuts the square grid to a round ball: the tile at the end of the middle row is 95 from the
      // centre and stays, the one below it is 96.5 away and goes.
      if (Distance(at, {300, 150}) > 96) continue;
      Colour tile = Mix(Colour("#6a5a9a"), Colour("#fff6ff"), random.Share());
      ball.things += Fill(Upright(at.x - 8, at.y - 7, at.x + 8, at.y + 7), tile);
      // About one tile in eight catches the light. It gets a bright point on top, which the high
      // power of this layer turns into a flash.
      if (random.Share() < 0.12) ball.lights += Fill(Circle(at, 5), white);
    }
  // Angles from 0 to 180 point downwards, since y grows that way. In steps of 24 the remainder is
  // 10, then 34, then 10 again, so the eight beams alternate between pink and blue.
  for (int angle = 10; angle < 180; angle += 24)
    ball.things += Beam({300, 150}, Point{300, 150} + Polar(1300, angle), 130,
                        angle % 48 == 10 ? "#ff9fe0" : "#9fc8ff", 0.22);
  Drawing balloons;
  for (int i = 0; i < 16; ++i) {
    double side = i % 2 ? 1 : -1, size = random.From(54, 84);
    // Balloons keep at least 400 from the middle and are at most 71 wide to each side, so the
    // space between 211 and 869 stays free of them.
    Point at{540 + side * random.From(400, 560), random.From(500, 1240)};
    Colour colour = random.OneOf<Colour>({"#ff7fa8", "#ffd36a", "#a98af0", "#7fd9e6", "#fff0f6"});
    // The strings on each side end at one point, 70 or 1010 across, like a bunch. Each starts at
    // the lower edge of its balloon.
    balloons += Stroke(Line({at + Point{0, size}, at + Point{10, size + 160}, {540 + side * 470, 1460}}),
                       "#fff0f6", 2, 0.4) +
                Fill(Ellipse(at, size * 0.84, size),
                     RadialGradient{at - Point{size * 0.3, size * 0.4},
                                    size * 1.5,
                                    {{0, Light(colour, 0.7)}, {0.4, colour}, {1, Dark(colour, 0.6)}}});
  }
  return {.behind = {At(14, hall, 12), At(6, ball, 14)},
          .ground = {Tiles(eye, "#5a2a78", "#3a1a58", 300) + Spot("#ffb3e0", 0.5), 1290, 0.6},
          .before = {{8, balloons}, Sparks({"#ff9fd0", "#9fd0ff", "#ffe08f"}, 8, 18)},
          .vignette = 0.45};
}

Scene Station() {
  Drawing hall = Wash({"#7a5a58", "#c49a7c", "#f0d2a4"}, view.top, 1290);
  // One path gives the glass, the limits of the bars and the iron rim, so they always fit
  // together.
  Path vault = Arch(540, -60, 520, 1290);
  Drawing glass =
      Fill(vault, LinearGradient{{0, -60}, {0, 1290}, {{0, "#ffe6b8"}, {0.5, "#fff6e0"}, {1, "#f6cfa0"}}});
  for (double x = 60; x < 1080; x += 96)
    glass += Fill(Upright(x - 4, -60, x + 4, 1290), "#8a6250").Inside(vault);
  for (double y = 60; y < 1290; y += 150)
    glass += Fill(Upright(-80, y, 1160, y + 8), "#8a6250").Inside(vault);
  // Stroked last, so the rim covers the cut ends of the bars.
  glass += Stroke(vault, "#6a4640", 26);
  // The rod from above ends at 430, 6 below the top of the case at 424, so the clock really seems
  // to hang from it.
  Drawing clock = Fill(Circle({850, 520}, 96), "#4a3030") + Fill(Circle({850, 520}, 82), "#fffaf0") +
                  Stroke(Polyline({{850, 470}, {850, 520}, {890, 545}}), "#4a3030", 9) +
                  Stroke(Polyline({{850, 300}, {850, 430}}), "#4a3030", 12);
  // The train runs in from the left and stands on 1290. The dark strip at its front is painted
  // last to close off the body and the yellow band.
  Drawing train =
      Fill(Upright(-80, 800, 300, 1290),
           LinearGradient{{0, 800}, {0, 1290}, {{0, "#3f8a86"}, {0.35, "#2c6a6c"}, {1, "#1c4048"}}}) +
      Fill(Upright(-80, 1040, 300, 1066), "#f0cf86") + Fill(Upright(270, 780, 310, 1290), "#1c4048");
  for (double x : {-40.0, 60.0, 160.0}) train += Fill(Upright(x, 850, x + 78, 990), "#ffe3ac");
  Drawing sun = Beam({300, -300}, {-20, 1500}, 360, "#fff3d0", 0.5) +
                Beam({620, -340}, {900, 1600}, 360, "#fff3d0", 0.5) + Haze({540, 500}, 700, "#fff3d6", 0.55);
  // Two trunks stacked at 1380. The straps run over both, from 1270 to 1515, and so must be
  // painted after them.
  Drawing trunks =
      Soft(Ellipse({960, 1520}, 170, 22), "#2a1418", 12, 0.55) +
      Fill(Upright(830, 1380, 1100, 1515), "#a8573c") + Fill(Upright(860, 1270, 1080, 1380), "#d9a05a") +
      Fill(Upright(890, 1270, 906, 1515), "#5a2c20") + Fill(Upright(1030, 1270, 1046, 1515), "#5a2c20");
  // The clock comes after the train since it hangs nearer, and the sunlight falls over them all.
  return {.behind = {{7, hall}, {10, glass}, {9, train}, {7, clock}, {16, sun}},
          .ground = {Tiles(eye, "#e3c39c", "#c29a78", 320) + Spot("#fff0d0", 0.45), 1290, 0.4},
          .before = {{10, trunks}, Sparks(warmSparks, 4, 8)},
          .bloom = 0.35,
          .vignette = 0.4};
}

}  // namespace

// As in Gardens, the functions are passed on uncalled, so asking for the list costs no painting.
// The text is the name by which a caller can pick a scene.
std::vector<Background> Halls() {
  return {{"ballroom", Ballroom},
          {"runway", Runway},
          {"boutique", Boutique},
          {"studio", Studio},
          {"library", Library},
          {"museum", Museum},
          {"office", Office},
          {"theatre", Theatre},
          {"aquarium", Aquarium},
          {"ski-lodge", SkiLodge},
          {"greenhouse", Greenhouse},
          {"dance-studio", DanceStudio},
          {"castle-hall", CastleHall},
          {"dressing-room", DressingRoom},
          {"party", Party},
          {"station", Station}};
}
