/*
 * Makes the colour washes, glows and light beams of a painted scene, and the ground it stands on.
 * Ground pieces are given by depth and distance across: ScaleAt gives the size at a depth, At
 * turns the pair into a screen point, and Patch joins four such points into a piece to fill. Depth
 * 0 is the bottom edge of the view and depth 1 is eye.line. The patterned floors lay their pieces
 * over Floor. Seeded functions use up their own Random in sequence, so adding or skipping a draw
 * changes what follows.
 */
#include "backgrounds/Scenery.h"

Depth At(double blur, const Lit& lit, double power) { return {blur, lit.things, lit.lights, power}; }

Path Upright(double left, double top, double right, double bottom) {
  return Polygon({{left, top}, {right, top}, {right, bottom}, {left, bottom}});
}

namespace {

constexpr double aside = 80;  // scenes reach this far beyond the screen's sides

std::vector<Stop> Steps(const std::vector<Colour>& colours) {
  std::vector<Stop> stops;
  // Stops are spread evenly: four colours land at 0, 1/3, 2/3 and 1. The max keeps a single colour
  // from dividing by zero. An empty list doesn't enter the loop, where size() - 1 would wrap
  // round.
  for (size_t i = 0; i < colours.size(); ++i)
    stops.push_back({double(i) / std::max<size_t>(1, colours.size() - 1), colours[i]});
  return stops;
}

}  // namespace

LinearGradient Rounded(double left, double right, Colour colour) {
  return {{left, 0}, {right, 0}, {{0, Light(colour, 0.35)}, {0.3, colour}, {1, Dark(colour, 0.45)}}};
}

// The fill runs past the sides and the view's bottom whatever bottom is; that argument just ends
// the gradient. A top below view.top is kept exact, which lets a floor begin right at eye.line.
Drawing Wash(const std::vector<Colour>& colours, double top, double bottom) {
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

Drawing Beam(Point from, Point to, double width, Colour colour, double opacity) {
  // Half the width, at right angles to the beam. The five quads start at 0.35 of their far width,
  // and each carries opacity / 3.5, about 0.16 for an opacity of 0.55.
  Point across = QuarterTurn(Unit(to - from)) * (width / 2);
  Drawing beam;
  // Bright in the middle, with edges that can't be seen.
  for (double part : {1.15, 0.95, 0.75, 0.55, 0.35}) {
    Point half = across * part;
    beam += Fill(Polygon({from + half * 0.35, to + half, to - half, from - half * 0.35}),
                 LinearGradient{from, to, {{0, colour, opacity / 3.5}, {1, colour, 0}}});
  }
  return beam;
}

Point Perspective::At(double across, double away) const {
  double scale = ScaleAt(away);
  // x and y shrink by the same scale, so lines that run away from the viewer all head for the
  // point (540, horizon).
  return {540 + across * scale, horizon + (view.bottom - horizon) * scale};
}

double Perspective::ScaleAt(double away) const {
  // Distance grows evenly with away and the scale is its inverse: 1 at the bottom edge, and at
  // away 1 just small enough for At to land on line. line must lie below horizon. The limit of 0.6
  // stops negative depths from growing past a scale of about 1.67.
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
  for (double x = -21 * plank; x < 21 * plank; x += plank) {
    double tone = random.From(-0.16, 0.16), joint = random.Share();
    for (double part : {0.0, joint}) {
      Path board = Patch(eye, x + 2, x + plank - 2, part == 0 ? -0.03 : part, part == 0 ? joint : 1);
      floor += Fill(board, tone > 0 ? Light(far, 0.5) : Dark(near, 0.6), std::abs(tone));
      // A fresh tone for the board behind the joint, so the two boards of a strip differ.
      tone = random.From(-0.16, 0.16);
    }
    floor += Fill(Patch(eye, x - 3, x + 3, -0.03, 1), Dark(near, 0.8), 0.5);
  }
  return floor;
}

Drawing Tiles(const Perspective& eye, Colour light, Colour dark, double size, double joint) {
  Drawing floor = Floor(eye, light, light);
  // 1800 / size rows fill depths 0 to 1, six for size 300. A size that doesn't divide 1800 lets
  // the last row run past depth 1.
  double rows = 24 * 150 / size / 2;
  for (int row = 0; row < rows; ++row) {
    for (int column = -int(4000 / size); column < 4000 / size; ++column) {
      // Compared with 0 because the remainder is -1 for some negative columns.
      bool isDark = (row + column) % 2 != 0;
      // Without joints the floor's own colour serves as the light tiles. With joints both kinds
      // are drawn and the floor shows between them.
      if (!isDark && joint == 0) continue;
      double x = column * size;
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
      // The joints are the ground that shows between the stones.
      double front = Mix(away, next, 0.05), back = Mix(away, next, 0.93);
      Point nearLeft = eye.At(x, front), nearRight = eye.At(x + 108, front);
      Point farLeft = eye.At(x, back), farRight = eye.At(x + 108, back);
      // Skipped before a tone is drawn, so moving these limits also changes the tones of later
      // stones.
      if (nearLeft.x > 1180 || nearRight.x < -100) continue;
      Colour stone = Mix(near, far, away);
      double tone = random.From(-0.14, 0.14);
      auto corners = [](Point at, Point beside, Point along) {
        return Points{Mix(at, beside, 0.16), Mix(at, Mix(beside, along, 0.5), 0.07), Mix(at, along, 0.2)};
      };
      Points outline;
      // Every second corner is reversed to make the twelve points run round the stone in one
      // direction.
      for (const Points& some :
           {corners(nearLeft, nearRight, farLeft), Reversed(corners(farLeft, farRight, nearLeft)),
            corners(farRight, farLeft, nearRight), Reversed(corners(nearRight, nearLeft, farRight))})
        for (size_t i : {0, 1, 2}) outline.push_back({some[i].x, some[i].y, i != 1});
      floor += Fill(Shape(outline), tone > 0 ? Light(stone, tone) : Dark(stone, -tone));
    }
  }
  return floor;
}

Drawing Meadow(const Perspective& eye, Colour near, Colour far, int seed) {
  Random random(seed);
  Drawing floor = Floor(eye, near, far);
  for (int i = 0; i < 90; ++i) {
    // The product of two shares averages a quarter, which crowds the patches towards the viewer.
    // Dividing by the scale below cancels the shrinking in At, so they spread 900 to either side
    // at any depth.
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
    // Blades reach 620 from the middle on screen and stay out of the strip within nearAside. The
    // max keeps the range at least 40 wide when nearAside is larger than that reach.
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
  return SoftStroke(path, Dark(near, 0.7), 16, 7, 0.4) +
         Fill(path, LinearGradient{{0, eye.line}, {0, view.bottom}, {{0, far}, {1, near}}});
}

Drawing Spot(Colour colour, double opacity) {
  // Squashed around the origin first and moved afterwards, giving an ellipse about 640 by 154 in
  // radius.
  return Haze({0, 0}, 640, colour, opacity).Placed(Move({560, 1690}) * Scale(1, 0.24));
}

Drawing Rug(const Perspective& eye, double halfWidth, double near, double far, Colour colour, Colour border) {
  auto patch = [&](double inset) {
    return Patch(eye, -halfWidth + inset, halfWidth - inset, near + inset / 3000, far - inset / 3000);
  };
  return Fill(patch(0), Dark(border, 0.3)).Moved({0, 5}) + Fill(patch(0), border) +
         Fill(patch(34), Light(colour, 0.4)) + Fill(patch(46), colour);
}
