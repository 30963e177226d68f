/*
 * Draws the built parts of a scene, such as arches, curtains, house fronts and lamps, from a few
 * measures and colours. Heights grow downwards, so a top is a smaller number than its foot. Pieces
 * are added from back to front, so the order of the sums decides what covers what. Where a seed is
 * taken, the look hangs on the sequence of random draws: one draw more or less changes what
 * follows.
 */
#include "backgrounds/Scenery.h"

Path Arch(double middle, double top, double halfWidth, double foot) {
  double w = halfWidth, spring = top + w;
  // The points at 0.707 lie at 45 degrees on the half circle around (middle, spring). With top 100
  // and halfWidth 50 the spring is 150 and they are at 114.65. The foot must lie below the spring.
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
  // Seven grooves, from -0.72 to 0.72 of the half width; the limit of 0.8 leaves room for rounding
  // in the sum. They stop w short of both ends, clear of the slabs, which are 0.6 w high.
  for (double x = -0.72; x < 0.8; x += 0.24)
    column +=
        Fill(Upright(middle + x * w - 2, top + w, middle + x * w + 2, foot - w), Dark(colour, 0.5), 0.35);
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
    // One unit wider on both sides, so that no gap shows between folds. Each fold begins and ends
    // in the same dark colour, which hides the overlap.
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
  // The row begins partly outside the picture: with width 200 and gap 40 the first panel runs from
  // -180 to 20, the next from 60 to 260.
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
    for (double y = top + 16; y < foot - 10; y += 20)
      for (double column = x + 9; column < x + width - 10; column += 15)
        if (random.Share() < 0.3)
          town.lights += Fill(Upright(column, y, column + 7, y + 10),
                              Mix(window, Colour("#fff3dc"), random.Share()), random.From(0.25, 1));
    // A negative addition lets the next house overlap this one by up to 8, a positive one leaves a
    // gap of up to 4.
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
  // About 105 for each column, stretched to fill the front: 400 wide gives 3 columns of 133.3. The
  // max keeps a front narrower than 105 from dividing by zero.
  int columns = std::max(1, int((right - left) / 105));
  double step = (right - left) / columns;
  // A window with its sill reaches 116 below y, so the last row ends more than 34 above the foot.
  // A front no higher than 210 gets no windows.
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
    // The top edge is set a little to the right of the lower one, so the stripes slant. The one
    // point without a corner rounds the hem into a scallop, 20 below the drop.
    Path stripe = Shape({{x + 6, top, corner},
                         {x + width + 5, top, corner},
                         {x + width, top + drop, corner},
                         {x + width / 2, top + drop + 20},
                         {x, top + drop, corner}});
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
    for (double x = left + 8; x < right - 14;) {
      // At most 0.82 of the step, so that a book stays clear of the board above.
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
  for (int i = 0; i <= 10; ++i) {
    double t = i / 10.0;
    // A parabola: t * (1 - t) is at most a quarter, so the middle hangs by exactly sag. With sag
    // 80 the wire is 60 down at t = 0.25 and 80 at 0.5.
    wire.push_back(Mix(from, to, t) + Point{0, 4 * sag * t * (1 - t)});
  }
  Lit chain{Stroke(Line(wire), "#2a1c2c", 2.5, 0.6), {}};
  // Lowered by their own radius, the bulbs touch the wire with their tops.
  for (Point at : Sample(wire, count)) chain.lights += Fill(Circle(at + Point{0, size}, size), colour);
  return chain;
}

Lit Chandelier(Point middle, double size, Colour colour) {
  Lit lamp{Stroke(Polyline({{middle.x, view.top - 40}, middle}), "#b98a3c", size * 0.03), {}};
  // The wide lower ring first, then the smaller one. With size 100 their radii are 100 and 58, at
  // 42 below the middle and at the middle itself.
  for (double tier : {0.0, 1.0}) {
    double radius = size * (1 - tier * 0.42), y = middle.y + size * (0.42 - tier * 0.42);
    lamp.things += Stroke(Ellipse({middle.x, y}, radius, radius * 0.2), "#d9a94f", size * 0.06);
    for (int i = 0; i < 12; ++i) {
      // 0.5236 is a twelfth of a turn. The sine is flattened to 0.2 like the ring, so that the
      // candles stand on it.
      Point at{middle.x + radius * std::cos(i * 0.5236), y + radius * 0.2 * std::sin(i * 0.5236)};
      lamp.lights += Fill(Ellipse(at - Point{0, size * 0.13}, size * 0.032, size * 0.06), colour);
      lamp.things += Stroke(Polyline({at, at + Point{0, size * 0.24}}), "#fff4dc", size * 0.02, 0.5);
    }
  }
  lamp.lights += Glints(26, {middle.x - size * 0.7, middle.y, middle.x + size * 0.7, middle.y + size * 0.8},
                        size * 0.008, size * 0.022, {colour, white}, 3);
  return lamp;
}

Lit Lantern(Point foot, double size, Colour colour) {
  Point lamp = foot - Point{0, size};
  // Glass and roof are measured in w, so they keep their shape at any size. With size 400, w is
  // 20: the glass reaches from 36 above the lamp's point to 20 below it, and the roof's tip is 66
  // above.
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
    // The braces fix the order of the two draws, across before down; function arguments would
    // leave it open.
    Point at{random.From(where.left, where.right), random.From(where.top, where.bottom)};
    lights += Fill(Circle(at, random.From(smallest, largest)), random.OneOf(colours), random.From(0.3, 1));
  }
  return lights;
}
