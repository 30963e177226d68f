/*
 * Computes the light, shade and folds that make flat cloth look worn. Some functions only return
 * Folds, which a caller hands on to the cloth it draws, while others return finished drawings to
 * lay inside a garment's shape. Positions come either from the body's own coordinates or from two
 * side lines, so the relief follows the garment when the pose or the cut changes.
 */
#include "garments/Relief.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "draw/Random.h"

// The seed fixes the random numbers, so the same drape gives the same folds each time. Each fold
// makes five draws in a fixed order, short or long; adding or moving one changes the folds that
// follow. With no folds the loop is skipped, and the divisions with it.
Folds Draped(const Points& left, const Points& right, const Drape& drape) {
  constexpr int steps = 20;
  Random random(drape.seed);
  Folds folds;
  for (int i = 0; i < drape.folds; ++i) {
    // Each fold has a slot of its own. With 7 folds the first lies near .08 and shifts by up to
    // .043, less than half a slot, so neighbours never change places.
    double middle = (i + .5) / drape.folds - .5;
    double across = .5 + middle * .99 + random.From(-.3, .3) / drape.folds;
    // Long folds carry the shape, short ones near the hem break the rhythm.
    bool isShort = i % 3 == 1;
    // The cap at .8 takes away at most 16 of the 20 steps, so even a fold that starts late keeps
    // some length.
    double top = std::min(.8, drape.from + (isShort ? random.From(.38, .6) : random.From(0, .2)));
    double width = drape.width * (isShort ? random.From(.5, .8) : random.From(.85, 1.5));
    double depth = drape.depth * random.From(.7, 1);
    folds.push_back(
        {Without(Between(left, right, across, steps), int(steps * top)), width, depth, random.From(.5, 1)});
  }
  return folds;
}

Folds WaistPulls(const Body& body, double depth) {
  struct Pull {
    Point from, to;
    double width, depth;
  };
  constexpr Pull pulls[] = {{{.98, 7.25}, {.42, 7.75}, 9, .42},
                            {{.98, 8.35}, {.4, 8.05}, 8, .36},
                            {{-.98, 7.35}, {-.46, 7.8}, 8, .36},
                            {{-.98, 8.5}, {-.36, 8.2}, 8, .3}};
  Folds folds;
  for (const Pull& pull : pulls) {
    Point from = body.At(pull.from.x, pull.from.y), to = body.At(pull.to.x, pull.to.y);
    // A pull that runs downwards bows 4 down, and one that runs upwards bows 3 up: from 7.25 to
    // 7.75 it sags, from 8.35 to 8.05 it arches.
    Point middle = Mix(from, to, .5) + Point{0, pull.to.y > pull.from.y ? 4.0 : -3.0};
    folds.push_back({{from, middle, to}, pull.width, pull.depth * depth, 0, 0, 0});
  }
  return folds;
}

Folds CowlFolds(const Body& body) {
  Folds folds;
  for (int i = 0; i < 3; ++i) {
    // Each arc starts lower and narrower than the one before and hangs deeper: their lowest points
    // are at 5.0, 5.72 and 6.44.
    double across = .78 - .05 * i, down = 4.05 + .3 * i, drop = .95 + .42 * i;
    folds.push_back(
        {{body.At(-across, down), body.At(-across * .5, down + drop * .72), body.At(.03, down + drop),
          body.At(across * .5, down + drop * .72), body.At(across, down)},
         12,
         .8,
         .4,
         .5,
         .1});
  }
  return folds;
}

Drawing BustUnderCloth(const Body& body, Colour cloth, double strength) {
  Colour shade = Dark(cloth, .6);
  if (!body.HasBust())
    return Soft(Ribbon({body.At(0, 5.4), body.At(0, 6.6), body.At(0, 7.6)}, {1, 10, 1}), shade, 5,
                .2 * strength);
  Drawing art;
  for (int side : sides) {
    Point at = body.At(.46 * side, 6.1);
    art += Soft(Ellipse(at + Point{-5, -12}, 22, 18), Light(cloth, .7), 10,
                (.12 + .2 * Brightness(cloth)) * strength);
    art += Soft(Ribbon(Moved({{-33, 6}, {-13, 28}, {12, 29}, {33, 6}}, at), {1, 11, 11, 1}), shade, 5,
                .34 * strength);
  }
  return art + Soft(Ribbon({body.At(0, 5.5), body.At(0, 6.2), body.At(0, 6.9)}, {1, 9, 1}), shade, 5,
                    .26 * strength);
}

Drawing Roundness(const Points& left, const Points& right, const Cloth& cloth, double strength) {
  constexpr int steps = 14;
  const Fabric& fabric = cloth.fabric;
  auto lineAt = [&](double across) { return Between(left, right, across, steps); };
  Points leftLine = lineAt(0), rightLine = lineAt(1);
  std::vector<double> widths;
  for (int i = 0; i <= steps; ++i) widths.push_back(Distance(leftLine[i], rightLine[i]));
  // All blurs below scale with the narrowest place, so shading stays in proportion on a slim
  // garment and a wide one.
  double narrowest = *std::min_element(widths.begin(), widths.end());

  auto band = [&](double across, double share) {
    std::vector<double> bandWidths;
    for (double width : widths) bandWidths.push_back(width * share);
    return Ribbon(lineAt(across), Profile(bandWidths), 24);
  };
  // A gleam comes and goes inside the cloth, by and by: a short end would look like an arrow.
  auto gleam = [&](double across, double share, int from, int to) {
    Points line = lineAt(across);
    std::vector<double> gleamWidths;
    // The sine is 0 at the first and last point and highest between them. The range needs at least
    // two points, or the division is by zero.
    for (int i = from; i < to; ++i)
      gleamWidths.push_back(widths[i] * share * std::sin(std::numbers::pi * (i - from) / (to - 1 - from)));
    return Ribbon({line.begin() + from, line.begin() + to}, Profile(gleamWidths), 24);
  };

  Colour shade = Dark(cloth.colour, .6);
  Drawing art =
      Soft(band(.9, .3), shade, narrowest * .11, (.2 + .5 * fabric.shade) * strength) +
      Soft(band(.03, .12), shade, narrowest * .07, (.12 + .35 * fabric.shade) * strength) +
      Soft(band(.3, .2), Light(cloth.colour, .7), narrowest * .1, (.08 + .3 * fabric.light) * strength);
  if (fabric.sheen > .7) {
    art += Soft(gleam(.24, .07, 2, 12), Light(cloth.colour, .9), narrowest * .025, .5 * strength);
    art += Soft(gleam(.7, .05, 4, 13), Light(cloth.colour, .8), narrowest * .03, .28 * strength);
  }
  return art;
}

Drawing DrawDown(const Points& left, const Points& right, int rows, Colour colour) {
  Points l = Sample(left, rows), r = Sample(right, rows);
  Drawing art;
  // Row i lies between points i - 1 and i, so the last seam falls on the lower end. For a row 50
  // high the shade is centred 7 above its seam and the light 33 above.
  for (int i = 1; i <= rows; ++i) {
    Points seam{l[i], Mix(l[i], r[i], .3) + Point{0, 6}, Mix(l[i], r[i], .7) + Point{0, 6}, r[i]};
    double height = Distance(l[i - 1], l[i]);
    art += Soft(Ribbon(Moved(seam, {0, -height * .14}), height * .34), Dark(colour, .6), height * .12, .4) +
           Soft(Ribbon(Moved(seam, {0, -height * .66}), height * .24), Light(colour, .85), height * .1, .5) +
           Fill(Ribbon(seam, {1, 2, 1}), Dark(colour, .6), .85);
  }
  return art;
}
