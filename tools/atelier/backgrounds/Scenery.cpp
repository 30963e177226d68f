/*
 * Draws the pieces of layered backgrounds: surfaces in perspective, building parts, lamps and
 * plants, returned as values for the caller to combine. Planks, Tiles, Cobbles and Meadow begin
 * with Floor, a Wash from the far line down, and place their details on it through Perspective,
 * which turns floor positions into screen points. Objects with glowing parts return a Lit, whose
 * things and lights stay apart until At puts them into a Depth with a blur and a power. Random
 * choices come from local generators, so the order of draws decides the picture.
 */
#include "backgrounds/Scenery.h"

Depth At(double blur, const Lit& lit, double power) { return {blur, lit.things, lit.lights, power}; }

// ---- surfaces

Path Upright(double left, double top, double right, double bottom) {
  return Polygon({{left, top}, {right, top}, {right, bottom}, {left, bottom}});
}

namespace {

constexpr double aside = 80;  // scenes reach this far beyond the screen's sides
const Path everywhere = Upright(-aside, view.top - aside, 1080 + aside, view.bottom + aside);

// Spaces the colours evenly from 0 to 1: three give 0, 0.5 and 1. The max keeps a single colour
// from dividing 0 by 0, which would leave its position not a number.
std::vector<Stop> Steps(const std::vector<Colour>& colours) {
  std::vector<Stop> stops;
  for (size_t i = 0; i < colours.size(); ++i)
    stops.push_back({double(i) / std::max<size_t>(1, colours.size() - 1), colours[i]});
  return stops;
}

// Shades across x alone, as both ends have y 0. The full colour sits at 0.3, left of the middle,
// so upright parts look round and lit from the left.
LinearGradient Rounded(double left, double right, Colour colour) {
  return {{left, 0}, {right, 0}, {{0, Light(colour, 0.35)}, {0.3, colour}, {1, Dark(colour, 0.45)}}};
}

}  // namespace

// A top below the upper edge of the view becomes a hard border, as floors need. Otherwise the fill
// starts 80 above the view, so no bare strip shows, while the gradient still begins at the given
// top.
Drawing Wash(std::vector<Colour> colours, double top, double bottom) {
  return Fill(Upright(-aside, top > view.top ? top : view.top - aside, 1080 + aside, view.bottom + aside),
              LinearGradient{{0, top}, {0, bottom}, Steps(colours)});
}

Drawing Haze(Point centre, double radius, Colour colour, double opacity) {
  return Fill(Circle(centre, radius), RadialGradient{centre,
                                                     radius,
                                                     {{0, colour, opacity},
                                                      {0.35, colour, opacity * 0.5},
                                                      {0.7, colour, opacity * 0.12},
                                                      {1, colour, 0}}});
}

// At its source the beam has 0.35 of its far width: a width of 200 gives 70 at from and 200 at to.
// The gradient follows the same axis and ends at zero opacity, which hides the far edge.
Drawing Beam(Point from, Point to, double width, Colour colour, double opacity) {
  Point across = QuarterTurn(Unit(to - from)) * (width / 2);
  Path beam = Polygon({from + across * 0.35, to + across, to - across, from - across * 0.35});
  return Fill(beam, LinearGradient{from, to, {{0, colour, opacity}, {1, colour, 0}}});
}

Point Perspective::At(double across, double away) const {
  double scale = ScaleAt(away);
  return {540 + across * scale, horizon + (view.bottom - horizon) * scale};
}

double Perspective::ScaleAt(double away) const {
  double furthest = (view.bottom - horizon) / (line - horizon);
  return 1 / std::max(0.6, Mix(1, furthest, away));
}

Path Patch(const Perspective& eye, double left, double right, double near, double far) {
  return Polygon({eye.At(left, far), eye.At(right, far), eye.At(right, near), eye.At(left, near)});
}

Drawing Floor(const Perspective& eye, Colour near, Colour far) {
  return Wash({far, Mix(far, near, 0.6), near}, eye.line);
}

Drawing Planks(const Perspective& eye, Colour near, Colour far, int seed) {
  Random random(seed);
  Drawing floor = Floor(eye, near, far);
  constexpr double plank = 150;
  // Lays 42 strips, from -3150 to 3150, because the floor shrinks with distance and far more than
  // 1080 units fit across the screen there.
  for (double x = -21 * plank; x < 21 * plank; x += plank) {
    double tone = random.From(-0.16, 0.16), joint = random.Share();
    // Each strip is two boards that meet at a random joint. The first starts at -0.03, just below
    // the bottom edge, and the second ends on the far line.
    for (double part : {0.0, joint}) {
      Path board = Patch(eye, x + 2, x + plank - 2, part == 0 ? -0.03 : part, part == 0 ? joint : 1);
      // The sign of tone picks a lighter or darker tint and its size is the opacity, so a tint
      // covers the floor by 0.16 at most.
      floor += Fill(board, tone > 0 ? Light(far, 0.5) : Dark(near, 0.6), std::abs(tone));
      tone = random.From(-0.16, 0.16);
    }
    floor += Fill(Patch(eye, x - 3, x + 3, -0.03, 1), Dark(near, 0.8), 0.5);
  }
  return floor;
}

Drawing Tiles(const Perspective& eye, Colour light, Colour dark, double size, double joint) {
  Drawing floor = Floor(eye, light, light);
  // The depth holds 1800 / size rows: 12 for a size of 150.
  double rows = 24 * 150 / size / 2;
  for (int row = 0; row < rows; ++row) {
    for (int column = -int(4000 / size); column < 4000 / size; ++column) {
      // Compared with 0 rather than 1 because columns go negative, and in C++ -3 % 2 is -1.
      bool isDark = (row + column) % 2 != 0;
      // Without joints the light tiles are the floor already painted, so they are skipped. With
      // joints that floor shows as the gaps, and the lighter tiles get a tint of dark to stand out
      // from it.
      if (!isDark && joint == 0) continue;
      double x = column * size;
      // Joint is measured in floor units, so it is divided by size to become a share of a row in
      // depth.
      Path tile = Patch(eye, x + joint, x + size - joint, (row + joint / size) / rows,
                        (row + 1 - joint / size) / rows);
      floor += Fill(tile, joint > 0 ? (isDark ? dark : Light(dark, 0.12)) : dark);
    }
  }
  return floor;
}

Drawing Cobbles(const Perspective& eye, Colour near, Colour far, int seed) {
  Random random(seed);
  Drawing floor = Floor(eye, Dark(near, 0.45), Dark(far, 0.3));
  constexpr int rows = 30;
  for (int row = 0; row < rows; ++row) {
    double away = double(row) / rows, next = double(row + 1) / rows, shift = row % 2 * 60;
    for (double x = -3000 + shift; x < 3000; x += 120) {
      // Corner a is near left and b is far right. A stone takes 112 of the 120 between neighbours,
      // which leaves 8 of the darker floor as mortar.
      Point a = eye.At(x, away), b = eye.At(x + 112, next);
      // Stones off the screen are skipped before their tone is drawn, so changing these limits
      // also changes the tones of stones that follow.
      if (a.x > 1180 || b.x < -100) continue;
      Colour stone = Mix(near, far, away);
      double tone = random.From(-0.22, 0.22);
      Path outline = Shape({{a.x, a.y},
                            {a.x, b.y + (a.y - b.y) * 0.14},
                            {(a.x + b.x) / 2, b.y},
                            {b.x, b.y + (a.y - b.y) * 0.14},
                            {b.x, a.y - (a.y - b.y) * 0.2},
                            {(a.x + b.x) / 2, a.y - 2}});
      floor += Fill(outline, tone > 0 ? Light(stone, tone) : Dark(stone, -tone));
    }
  }
  return floor;
}

Drawing Meadow(const Perspective& eye, Colour near, Colour far, int seed) {
  Random random(seed);
  Drawing floor = Floor(eye, near, far);
  for (int i = 0; i < 90; ++i) {
    // The product of two shares favours small values, with a mean of 0.25, so the patches gather
    // in the foreground.
    double away = random.Share() * random.Share();
    Point at = eye.At(random.From(-900, 900) / eye.ScaleAt(away), away);
    double size = 190 * eye.ScaleAt(away);
    floor += Soft(Ellipse(at, size, size * 0.16), i % 2 ? Light(far, 0.5) : Dark(near, 0.5), size * 0.08 + 2,
                  0.16);
  }
  return floor;
}

Drawing Grass(const Perspective& eye, double nearAside, const std::vector<Colour>& colours, int seed) {
  Random random(seed);
  Drawing grass;
  for (int i = 0; i < 1100; ++i) {
    double away = std::pow(random.Share(), 1.6) * 0.75, scale = eye.ScaleAt(away);
    // Blades alternate between the sides and leave nearAside free on both sides of the middle. The
    // max keeps the range at least 40 wide where nearAside comes close to 620 / scale or passes
    // it.
    Point root =
        eye.At(random.From(nearAside, std::max(nearAside + 40, 620 / scale)) * (i % 2 ? 1 : -1), away);
    Point tip = root + Point{random.From(-12, 12), -random.From(16, 40)} * scale;
    grass += Stroke(Polyline({root, tip}), random.OneOf(colours), 4.5 * scale, 0.75);
  }
  return grass;
}

Drawing Footpath(const Perspective& eye, double half, Colour near, Colour far, int seed) {
  Random random(seed);
  Points left, right;
  for (double away : {-0.05, 0.06, 0.15, 0.28, 0.45, 0.7, 1.0}) {
    left.push_back(eye.At(-half * random.From(0.93, 1.07), away));
    right.push_back(eye.At(half * random.From(0.93, 1.07), away));
  }
  Path path = Strip(left, right);
  // The soft stroke is laid first, so the path covers its inner half and the outer half remains as
  // a dark edge.
  return SoftStroke(path, Dark(near, 0.7), 16, 7, 0.4) +
         Fill(path, LinearGradient{{0, eye.line}, {0, view.bottom}, {{0, far}, {1, near}}});
}

Drawing Spot(Colour colour, double opacity) {
  // The haze is built round the origin so that the vertical scale flattens it without moving its
  // centre: the radius of 640 becomes about 154 upright.
  return Haze({0, 0}, 640, colour, opacity).Placed(Move({560, 1690}) * Scale(1, 0.24));
}

Drawing Rug(const Perspective& eye, double halfWidth, double near, double far, Colour colour, Colour border) {
  auto patch = [&](double inset) {
    // Inset / 3000 turns floor units into a share of depth: an inset of 34 trims 34 from the sides
    // and about 0.011 from both ends.
    return Patch(eye, -halfWidth + inset, halfWidth - inset, near + inset / 3000, far - inset / 3000);
  };
  return Fill(patch(0), Dark(border, 0.3)).Moved({0, 5}) + Fill(patch(0), border) +
         Fill(patch(34), Light(colour, 0.4)) + Fill(patch(46), colour);
}

// ---- buildings

Path Arch(double middle, double top, double halfWidth, double foot) {
  // The curve starts one halfWidth below top, which makes it a half circle, and 0.707, the sine of
  // 45 degrees, puts the shoulder points on it. Foot must lie below that start.
  double w = halfWidth, spring = top + w;
  return Shape({{middle - w, foot, corner},
                {middle - w, spring, corner},
                {middle - w * 0.707, spring - w * 0.707},
                {middle, top},
                {middle + w * 0.707, spring - w * 0.707},
                {middle + w, spring, corner},
                {middle + w, foot, corner}});
}

Drawing Column(double middle, double halfWidth, double top, double foot, Colour colour) {
  double w = halfWidth;
  Drawing column = Fill(Upright(middle - w, top, middle + w, foot), Rounded(middle - w, middle + w, colour));
  // Cuts seven grooves, from -0.72 to 0.72. The limit of 0.8 leaves room for rounding in the
  // summed steps.
  for (double x = -0.72; x < 0.8; x += 0.24)
    column +=
        Fill(Upright(middle + x * w - 2, top + w, middle + x * w + 2, foot - w), Dark(colour, 0.5), 0.35);
  // The upper block hangs down from top and the lower one ends exactly at foot. Grooves stop w
  // short of both ends and so clear the blocks, which needs a column taller than 2w.
  for (double y : {top, foot - w * 0.6})
    column += Fill(Upright(middle - w * 1.3, y, middle + w * 1.3, y + w * 0.6),
                   Rounded(middle - w * 1.3, middle + w * 1.3, Light(colour, 0.2)));
  return column;
}

Drawing Curtain(double left, double right, double top, double foot, Colour colour, int folds) {
  double fold = (right - left) / folds;
  Drawing curtain = Fill(Upright(left, top, right, foot), colour);
  for (int i = 0; i < folds; ++i) {
    double x = left + i * fold;
    LinearGradient roundness{
        {x, 0},
        {x + fold, 0},
        {{0, Dark(colour, 0.75)}, {0.35, Light(colour, 0.28)}, {0.6, colour}, {1, Dark(colour, 0.75)}}};
    // Folds overlap by 1 on both sides so that no seam of the flat cloth shows between them.
    curtain += Fill(Upright(x - 1, top, x + fold + 1, foot), roundness);
  }
  return curtain +
         Fill(Upright(left, top, right, foot),
              LinearGradient{{0, top},
                             {0, foot},
                             {{0, Dark(colour, 1), 0.5}, {0.35, colour, 0}, {1, Dark(colour, 1), 0.3}}});
}

Drawing Panelling(double top, double foot, double width, double gap, Colour light, Colour shade) {
  Drawing panels;
  // The two 540s cancel, leaving gap / 2 - width. With a width of 200 and a gap of 40 the panels
  // start at -180, 60, 300 and so on. Width + gap must be positive for the loop to end.
  for (double x = gap / 2 - 540 + 540 - width; x < 1080 + width; x += width + gap) {
    Path panel = Upright(x, top, x + width, foot);
    panels += Stroke(panel, shade, 7, 0.7).Moved({3, 4}) + Stroke(panel, light, 7) +
              Stroke(Upright(x + 20, top + 20, x + width - 20, foot - 20), shade, 3, 0.6);
  }
  return panels;
}

Lit Skyline(double foot, double lowest, double highest, Colour near, Colour far, Colour window, int seed) {
  Random random(seed);
  Lit town;
  for (double x = -60; x < 1140;) {
    double width = random.From(46, 110), top = foot - random.From(lowest, highest);
    Colour wall = Mix(near, far, random.Share());
    town.things += Fill(Upright(x, top, x + width, foot),
                        LinearGradient{{0, top}, {0, foot}, {{0, wall}, {1, Light(wall, 0.25)}}});
    if (random.Share() < 0.3)
      town.things +=
          Fill(Upright(x + width / 2 - 3, top - random.From(30, 90), x + width / 2 + 3, top), wall);
    // The margins keep windows inside the wall: the lowest row ends above foot and the last column
    // at least 3 from the right edge.
    for (double y = top + 16; y < foot - 10; y += 20)
      for (double column = x + 9; column < x + width - 10; column += 15)
        if (random.Share() < 0.3)
          town.lights += Fill(Upright(column, y, column + 7, y + 10),
                              Mix(window, Colour("#fff3dc"), random.Share()), random.From(0.25, 1));
    x += width + random.From(-8, 4);
  }
  return town;
}

Lit Facade(double left, double right, double top, double foot, Colour wall, Colour glass, double glow,
           int seed) {
  Random random(seed);
  Lit house{Fill(Upright(left, top, right, foot),
                 LinearGradient{{left, top}, {right, foot}, {{0, Light(wall, 0.25)}, {1, Dark(wall, 0.2)}}}),
            {}};
  house.things += Fill(Upright(left - 10, top - 18, right + 10, top + 10), Light(wall, 0.4)) +
                  Fill(Upright(left - 6, top + 10, right + 6, top + 18), Dark(wall, 0.5), 0.5);
  // A front 400 wide gets three columns 133.3 apart, the first centred 66.7 from the left. The max
  // gives a narrow front one column.
  int columns = std::max(1, int((right - left) / 105));
  double step = (right - left) / columns;
  // Rows start more than 150 above foot and a sill ends 116 below its row, so over 34 of bare wall
  // remains at the bottom.
  for (double y = top + 60; y < foot - 150; y += 170) {
    for (int i = 0; i < columns; ++i) {
      double x = left + (i + 0.5) * step;
      Path frame = Upright(x - 32, y - 6, x + 32, y + 106), pane = Upright(x - 24, y, x + 24, y + 98);
      house.things += Fill(frame, Light(wall, 0.7)) +
                      Fill(pane, LinearGradient{{x - 24, y},
                                                {x + 24, y + 98},
                                                {{0, Light(glass, 0.4)}, {1, Dark(glass, 0.3)}}}) +
                      Fill(Upright(x - 42, y + 104, x + 42, y + 116), Light(wall, 0.5)) +
                      Fill(Upright(x - 2, y, x + 2, y + 98), Light(wall, 0.7));
      if (random.Share() < glow) house.lights += Fill(pane, "#ffcf7d", random.From(0.12, 0.3));
    }
  }
  return house;
}

Drawing Awning(double left, double right, double top, double drop, Colour colour, Colour other) {
  Drawing awning = Soft(Upright(left, top + drop, right, top + drop + 34), "#2a1420", 10, 0.4);
  int stripes = std::max(4, int((right - left) / 36));
  double width = (right - left) / stripes;
  for (int i = 0; i < stripes; ++i) {
    double x = left + i * width;
    Colour cloth = i % 2 ? other : colour;
    Path stripe = Shape({{x + 6, top, corner},
                         {x + width + 5, top, corner},
                         {x + width, top + drop, corner},
                         {x + width / 2, top + drop + 20},
                         {x, top + drop, corner}});
    // The sharp change from 0.8 to 0.82 draws a crease. With a drop of 80 the gradient is 100
    // long, so the crease lies at 80, exactly where the scallops begin.
    awning +=
        Fill(stripe,
             LinearGradient{
                 {0, top},
                 {0, top + drop + 20},
                 {{0, Light(cloth, 0.15)}, {0.8, cloth}, {0.82, Dark(cloth, 0.18)}, {1, Dark(cloth, 0.1)}}});
  }
  return awning;
}

Drawing Shelf(double left, double right, double top, double foot, int boards,
              const std::vector<Colour>& colours, int seed) {
  Random random(seed);
  Drawing shelf;
  double step = (foot - top) / boards;
  for (int row = 0; row < boards; ++row) {
    double floor = top + (row + 1) * step;
    // Books stand on the line floor and take at most 0.82 of the space, so they stay below the row
    // above. About one draw in ten leaves a gap instead of a book.
    for (double x = left + 8; x < right - 14;) {
      double width = random.From(12, 30), height = step * random.From(0.5, 0.82);
      if (random.Share() < 0.1) {
        x += width * 1.6;
        continue;
      }
      Colour cover = random.OneOf(colours);
      shelf += Fill(Upright(x, floor - height, x + width, floor), Rounded(x, x + width, cover)) +
               Fill(Upright(x, floor - height * 0.82, x + width, floor - height * 0.74), "#f0cf86", 0.55);
      x += width + 1;
    }
  }
  return shelf;
}

// ---- lamps

Lit Bulbs(Point from, Point to, double sag, int count, Colour colour, double size) {
  Points wire;
  // The factor 4 * t * (1 - t) is 0 at both ends and 1 in the middle, so sag is the deepest drop;
  // t = 0.1 gives 0.36 of it.
  for (int i = 0; i <= 10; ++i) {
    double t = i / 10.0;
    wire.push_back(Mix(from, to, t) + Point{0, 4 * sag * t * (1 - t)});
  }
  Lit chain{Stroke(Line(wire), "#2a1c2c", 2.5, 0.6), {}};
  for (Point at : Sample(wire, count)) chain.lights += Fill(Circle(at + Point{0, size}, size), colour);
  return chain;
}

Lit Chandelier(Point middle, double size, Colour colour) {
  Lit lamp{Stroke(Polyline({{middle.x, view.top - 40}, middle}), "#b98a3c", size * 0.03), {}};
  for (double tier : {0.0, 1.0}) {
    double radius = size * (1 - tier * 0.42), y = middle.y + size * (0.42 - tier * 0.42);
    lamp.things += Stroke(Ellipse({middle.x, y}, radius, radius * 0.2), "#d9a94f", size * 0.06);
    for (int i = 0; i < 12; ++i) {
      // 0.5236 is a twelfth of a turn in radians, and 0.2 matches the flattening of the ring, so
      // the candles stand on it.
      Point at{middle.x + radius * std::cos(i * 0.5236), y + radius * 0.2 * std::sin(i * 0.5236)};
      lamp.lights += Fill(Ellipse(at - Point{0, size * 0.13}, size * 0.032, size * 0.06), colour);
      lamp.things += Stroke(Polyline({at, at + Point{0, size * 0.24}}), "#fff4dc", size * 0.02, 0.5);
    }
  }
  // The seed is fixed at 3, so the sparkles have the same arrangement in every chandelier, scaled
  // by its size.
  lamp.lights += Glints(26, {middle.x - size * 0.7, middle.y, middle.x + size * 0.7, middle.y + size * 0.8},
                        size * 0.008, size * 0.022, {colour, white}, 3);
  return lamp;
}

Lit Lantern(Point foot, double size, Colour colour) {
  Point lamp = foot - Point{0, size};
  // Post, glass and roof are measured in w, a twentieth of size: a size of 200 gives w 10 and a
  // post 6 wide.
  double w = size * 0.05;
  Path glass = Polygon({lamp + Point{-w, w}, lamp + Point{-w * 1.5, -w * 1.8},
                        lamp + Point{w * 1.5, -w * 1.8}, lamp + Point{w, w}});
  return {Fill(Upright(foot.x - w * 0.3, lamp.y, foot.x + w * 0.3, foot.y), "#2b2333") +
              Fill(Upright(foot.x - w, foot.y - w * 2.4, foot.x + w, foot.y), "#2b2333") +
              Fill(Polygon({lamp + Point{-w * 1.9, -w * 1.8}, lamp + Point{0, -w * 3.3},
                            lamp + Point{w * 1.9, -w * 1.8}}),
                   "#2b2333") +
              Haze(lamp, size * 0.42, colour, 0.55),
          Fill(glass, colour, 0.5)};
}

Drawing Glints(int count, const Box& where, double smallest, double largest,
               const std::vector<Colour>& colours, int seed) {
  Random random(seed);
  Drawing lights;
  for (int i = 0; i < count; ++i) {
    // Braces evaluate from left to right, which fixes x before y in the random sequence.
    Point at{random.From(where.left, where.right), random.From(where.top, where.bottom)};
    lights += Fill(Circle(at, random.From(smallest, largest)), random.OneOf(colours), random.From(0.3, 1));
  }
  return lights;
}

// ---- nature

Drawing Clouds(int count, double top, double foot, Colour light, Colour shade, int seed) {
  Random random(seed);
  Drawing clouds;
  for (int i = 0; i < count; ++i) {
    Point at{random.From(-60, 1140), random.From(top, foot)};
    double size = random.From(50, 120);
    Drawing cloud;
    // Each puff lays its shade, lowered by 0.35 of the radius, before its light, so a darker rim
    // shows below it and later puffs overlap earlier ones.
    for (int k = 0; k < 14; ++k) {
      Point puff = at + Point{random.From(-2.2, 2.2) * size, random.From(-0.3, 0.25) * size};
      double radius = size * random.From(0.3, 0.75) * (1 - std::abs(puff.x - at.x) / size / 3.4);
      cloud += Soft(Circle(puff + Point{0, radius * 0.35}, radius), shade, radius * 0.3, 0.5) +
               Soft(Circle(puff, radius * 0.9), light, radius * 0.28, 0.85);
    }
    clouds += cloud;
  }
  return clouds;
}

Drawing Hills(double height, double swing, Colour colour, int seed) {
  Random random(seed);
  Points ridge{
      {1180, 1500, corner}, {-100, 1500, corner}, {-100, height + random.From(-swing, swing), corner}};
  for (double x = 100; x < 1100; x += 200) ridge.push_back({x, height + random.From(-swing, swing)});
  ridge.push_back({1180, height + random.From(-swing, swing), corner});
  return Fill(
      Shape(ridge),
      LinearGradient{{0, height - swing}, {0, height + 260}, {{0, colour}, {1, Light(colour, 0.45)}}});
}

Drawing Peaks(double height, double swing, Colour rock, Colour snow, int seed) {
  Random random(seed);
  Drawing peaks;
  // Summits stand 190 to 300 apart, while width is half of a mountain's base and at least 420, so
  // neighbours overlap and the later one covers the earlier.
  for (double x = -100; x < 1240; x += random.From(190, 300)) {
    double top = height + random.From(-swing, swing) * 0.7, width = random.From(420, 640);
    Point summit{x, top};
    auto at = [&](double across, double down) { return summit + Point{across * width, down}; };
    // Rock, snow and shadow share the summit and the point at (0.3, 170), so their edges meet. The
    // shadow comes last and darkens rock and snow alike on the right flank.
    peaks +=
        Fill(Polygon({summit, at(0.3, 170), at(1, 900), at(-1, 900), at(-0.34, 190)}),
             LinearGradient{{0, top}, {0, top + 800}, {{0, rock}, {1, Light(rock, 0.5)}}}) +
        Fill(Polygon({summit, at(0.3, 170), at(0.42, 290), at(0.25, 240), at(0.15, 330), at(0.02, 230),
                      at(-0.12, 320), at(-0.2, 220), at(-0.4, 280), at(-0.34, 190)}),
             snow) +
        Fill(Polygon({summit, at(0.3, 170), at(1, 900), at(0.2, 900), at(0.08, 260)}), Dark(rock, 0.5), 0.35);
  }
  return peaks;
}

// Dark discs close the shape first, then scattered leaves show the light. Tones must run from dark
// to light and number at least two. For 17 clumps at density 1 the second pass adds 2890 leaves;
// with no clumps it does not run, so Below is not asked to choose from nothing.
Lit Foliage(const std::vector<Clump>& clumps, const std::vector<Colour>& tones, int seed, double density) {
  Random random(seed);
  Lit foliage;
  Box whole;
  for (const Clump& clump : clumps) {
    double r = clump.radius;
    whole = whole.United({clump.at.x - r, clump.at.y - r, clump.at.x + r, clump.at.y + r});
    for (int i = 0; i < 5; ++i)
      foliage.things +=
          Fill(Circle(clump.at + Polar(r * 0.38, i * 72 + random.From(0, 40)), r * random.From(0.36, 0.54)),
               Mix(tones[0], tones[1], random.Share()));
  }
  int last = int(tones.size()) - 1;
  for (int i = 0, count = int(170 * density * clumps.size()); i < count; ++i) {
    const Clump& clump = clumps[random.Below(int(clumps.size()))];
    Point away = Polar(1.08 * std::sqrt(random.Share()), random.From(0, 360)),
          at = clump.at + away * clump.radius;
    // Light comes from the upper left; leaves in front, drawn last, have more of it.
    double high = (whole.bottom - at.y) / whole.Height(), left = (whole.right - at.x) / whole.Width();
    // High is 1 at the top of the whole shape and left is 1 at its left side. Away is negative
    // upward and leftward, so subtracting it brightens that side of each clump as well.
    double lit =
        0.34 * i / count + 0.26 * high + 0.12 * left - 0.2 * away.y - 0.1 * away.x + random.From(-0.16, 0.24);
    double size = clump.radius * random.From(0.05, 0.13);
    // Lit can leave the range 0 to 1: 1.1 with five tones gives int(5.5), one past the end, and
    // the clamp holds it at 4.
    foliage.things += Fill(Ellipse(at, size, size * random.From(0.45, 0.8), random.From(0, 180)),
                           tones[std::clamp(int(lit * (last + 1)), 0, last)]);
    if (lit > 0.8 && random.Share() < 0.2)
      foliage.lights += Fill(Circle(at, size * 0.22), tones[last], random.From(0.2, 0.7));
  }
  return foliage;
}

// Sets one clump in the middle and six round it in steps of 60 degrees. An outer clump may reach
// 0.66 + 0.5 = 1.16 radii from the centre.
Lit Crown(Point middle, double radius, const std::vector<Colour>& tones, int seed, double density) {
  Random random(seed);
  std::vector<Clump> clumps{{middle, radius * 0.6}};
  for (int i = 0; i < 6; ++i)
    clumps.push_back({middle + Polar(radius * random.From(0.5, 0.66), i * 60 + random.From(-20, 20)),
                      radius * random.From(0.36, 0.5)});
  return Foliage(clumps, tones, seed, density * 0.5);
}

Lit Tree(Point foot, double height, double radius, Colour trunk, const std::vector<Colour>& leaves,
         int seed) {
  Random random(seed);
  Point top = foot - Point{random.From(-0.2, 0.2) * radius, height};
  double w = radius * 0.1;
  // Shifting the middle point by w bends the trunk, and the widths taper from 2.2w to w.
  Lit tree{Fill(Ribbon({foot, Mix(foot, top, 0.5) + Point{w, 0}, top}, {w * 2.2, w * 1.4, w}),
                Rounded(foot.x - w, foot.x + w, trunk)),
           {}};
  for (double way : {-1.0, -0.4, 0.5, 1.0})
    tree.things += Fill(Ribbon({Mix(foot, top, 0.55), Mix(foot, top, 0.8) + Point{way * radius * 0.5, 0},
                                top + Point{way * radius * 0.9, -radius * 0.2}},
                               {w * 1.2, w * 0.7, w * 0.2}),
                        Dark(trunk, 0.2));
  // Clouds of leaves, with the sky between them.
  std::vector<Clump> clumps;
  for (int i = 0; i < 17; ++i) {
    Point away = Polar(radius * (i < 11 ? random.From(0.75, 1.05) : random.From(0.1, 0.5)),
                       i * 32.7 + random.From(-14, 14));
    clumps.push_back({top + Point{away.x * 1.2, away.y * 0.8}, radius * random.From(0.2, 0.38)});
  }
  return tree + Foliage(clumps, leaves, seed);
}

Lit Hedge(double height, double size, const std::vector<Colour>& leaves, int seed) {
  Random random(seed);
  std::vector<Clump> clumps;
  for (double x = -60; x < 1160; x += size * 0.62)
    clumps.push_back({{x, height + random.From(-0.35, 0.25) * size}, size * random.From(0.55, 0.85)});
  return Foliage(clumps, leaves, seed);
}

Lit Garland(const Points& along, int count, double size, const std::vector<Colour>& leaves, int seed) {
  Random random(seed);
  std::vector<Clump> clumps;
  for (Point at : Sample(along, count))
    clumps.push_back({at + Polar(size * 0.3, random.From(0, 360)), size * random.From(0.7, 1.1)});
  // At density 0.6 Foliage adds about 102 leaves per clump, so the drawing grows in step with
  // count.
  return Foliage(clumps, leaves, seed, 0.6);
}

Lit Canopy(const std::vector<Colour>& leaves, double size, int seed) {
  Random random(seed);
  std::vector<Clump> clumps;
  for (int i = 0; i < 26; ++i) {
    double side = i % 2 ? 1 : -1, out = random.Share();
    clumps.push_back({{540 + side * Mix(300.0, 640.0, out), Mix(-330.0, 150.0, out * random.From(0.5, 1))},
                      size * random.From(0.4, 0.8)});
  }
  return Foliage(clumps, leaves, seed, 0.6);
}

Drawing Fir(Point foot, double height, Colour colour, Colour snow, double cover) {
  Drawing fir =
      Fill(Upright(foot.x - height * 0.02, foot.y - height * 0.1, foot.x + height * 0.02, foot.y), "#4a342c");
  Random random{int(foot.x * 7 + height)};
  constexpr int tiers = 10;
  for (int i = 0; i < tiers; ++i) {
    // Tiers go from the bottom up, so upper ones overlap lower ones. The last, with i = 9, keeps
    // about 0.15 of the full half width, and its tip stands 1.04 heights above foot.
    double y = foot.y - height * (0.06 + i * 0.09), half = height * 0.23 * (1 - i / 10.6),
           rise = height * 0.17;
    Points edge{{foot.x, y - rise, corner}}, cap = edge;
    for (int k = 0; k <= 8; ++k) {
      // Points run from right to left, and the factor flips between -0.6 and 1.9, which makes the
      // hem jagged. The random term is drawn with or without snow, so cover does not alter the
      // outline.
      double across = 1 - k / 4.0,
             drop = rise * (0.16 * (1 - std::abs(across)) + random.From(-0.1, 0.1)) * (k % 2 ? 1.9 : -0.6);
      edge.push_back({foot.x + half * across, y + drop, corner});
      cap.push_back(
          {foot.x + half * across * 0.9, y - rise * (0.2 + 0.3 * (1 - std::abs(across))) + drop, corner});
    }
    fir += Fill(Polygon(edge), Rounded(foot.x - half, foot.x + half, colour));
    if (cover > 0) fir += Fill(Polygon(cap), snow, cover);
  }
  return fir;
}

Drawing Palm(Point foot, double height, double lean, Colour trunk, Colour leaf, int seed) {
  Random random(seed);
  Point top = foot + Point{lean, -height};
  Drawing palm = Fill(Ribbon({foot, foot + Point{lean * 0.25, -height * 0.5}, top},
                             {height * 0.05, height * 0.032, height * 0.026}),
                      Rounded(foot.x - 10, foot.x + lean + 20, trunk));
  for (int i = 0; i < 13; ++i) {
    // Fronds rise a little and then hang, the more the flatter they start.
    double angle = Radians(-188 + (i * 5 % 13) * 16.4 + random.From(-6, 6)),
           reach = height * random.From(0.3, 0.4);
    Colour tone = i < 5 ? Dark(leaf, 0.42) : i < 10 ? leaf : Light(leaf, 0.4);
    // Gives the point at share t of a frond. The starting direction rules near the trunk, while
    // the squared term pulls down more and more toward the tip, by up to 0.75 of reach for flat
    // fronds and 0.5 for upright ones.
    auto spine = [&](double t) {
      return top + Point{std::cos(angle) * t,
                         std::sin(angle) * t * 0.8 + t * t * (0.5 + 0.25 * std::abs(std::cos(angle)))} *
                       reach;
    };
    palm += Stroke(Line({top, spine(0.4), spine(0.75), spine(1)}), tone, height * 0.008);
    for (double t = 0.08; t < 1; t += 0.055) {
      // The sine makes leaflets longest near the middle of the frond. Its argument stops at 3.1,
      // just under pi, so the length stays positive.
      double length = reach * 0.3 * std::sin(3.1 * std::min(1.0, t * 0.86 + 0.12));
      Point along = Unit(spine(t + 0.03) - spine(t));
      for (double side : {-1.0, 1.0}) {
        Point tip = spine(t) + (along * 0.75 + QuarterTurn(along) * side * 0.6 + Point{0, 0.45}) * length;
        palm += Fill(Polygon({spine(t - 0.022), spine(t + 0.022), tip}),
                     side * std::cos(angle) > 0 ? tone : Dark(tone, 0.16));
      }
    }
  }
  return palm;
}

Drawing PottedPlant(Point foot, double size, Colour pot, Colour leaf, int seed) {
  Random random(seed);
  Point root = foot - Point{0, size * 0.3};
  Drawing plant = Soft(Ellipse(foot, size * 0.24, size * 0.05), "#20101c", size * 0.04, 0.5);
  for (int i = 0; i < 17; ++i) {
    double angle = -165 + i * 9.4 + random.From(-5, 5), reach = size * random.From(0.45, 0.8);
    Point tip = root + Polar(reach, angle) + Point{0, reach * 0.16};
    // The middle direction is steeper than the leaf's own: -165 becomes about -159.5 and -15 about
    // -20, so leaves rise first and then arch outward.
    plant += Fill(Ribbon({root, root + Polar(reach * 0.55, angle * 0.93 - 6), tip},
                         {size * 0.012, size * 0.1, size * 0.08, 0}),
                  i % 3 == 0   ? Dark(leaf, 0.4)
                  : i % 3 == 1 ? leaf
                               : Light(leaf, 0.35));
  }
  Path body = Polygon({{foot.x - size * 0.17, root.y},
                       {foot.x + size * 0.17, root.y},
                       {foot.x + size * 0.12, foot.y},
                       {foot.x - size * 0.12, foot.y}});
  return plant + Fill(body, Rounded(foot.x - size * 0.17, foot.x + size * 0.17, pot));
}

Drawing Flowers(int count, const Perspective& eye, double nearAside, const std::vector<Colour>& colours,
                int seed) {
  Random random(seed);
  std::vector<double> places;
  // A power below 1 raises the shares, so more flowers stand far off: 0.5 becomes about 0.66.
  for (int i = 0; i < count; ++i) places.push_back(std::pow(random.Share(), 0.6));
  std::sort(places.rbegin(), places.rend());
  Drawing flowers;
  for (double away : places) {
    double scale = eye.ScaleAt(away), size = 26 * scale;
    double across = random.From(nearAside, 700 / scale) * (random.Share() < 0.5 ? -1 : 1);
    Point at = eye.At(across, away) - Point{0, size * 2};
    Colour colour = random.OneOf(colours);
    // The head is two sizes above the ground point and the stem 2.4 long, so it ends 0.4 sizes
    // below that point.
    flowers += Fill(Ribbon({at + Point{0, size * 2.4}, at}, size * 0.2), "#4c8a47");
    // The petals at 0, 72 and 144 degrees fall under 150. With y downward they point right or
    // down, and they take the darker tone.
    for (int angle = 0; angle < 360; angle += 72)
      flowers +=
          Fill(Circle(at + Polar(size * 0.55, angle), size * 0.52), angle < 150 ? Dark(colour, 0.1) : colour);
    flowers += Fill(Circle(at, size * 0.3), "#f6c14b");
  }
  return flowers;
}

Drawing Flakes(int count, double smallest, double largest, const std::vector<Colour>& colours, int seed) {
  // The area reaches 60 past both sides of the screen, so flakes near the edges can be cut off by
  // it.
  return Glints(count, {-60, -300, 1140, 2200}, smallest, largest, colours, seed);
}

Drawing Petals(int count, double smallest, double largest, const std::vector<Colour>& colours, int seed) {
  Random random(seed);
  Drawing petals;
  for (int i = 0; i < count; ++i) {
    double size = random.From(smallest, largest);
    Point at{random.From(-40, 1120), random.From(-260, 2150)};
    // A second radius of 0.35 to 0.7 of the first, turned at random, makes the petals seem to
    // tumble.
    petals += Fill(Ellipse(at, size, size * random.From(0.35, 0.7), random.From(0, 180)),
                   random.OneOf(colours), random.From(0.6, 1));
  }
  return petals;
}
