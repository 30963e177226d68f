/*
 * Draws both sleeves with one routine that is run for each arm. The arm gives an outer and an
 * inner line, which close into a shape; gathers and print follow those same two lines, and cuff,
 * fur and buttons go on top near the hem. Positions along the arm count 1 at the elbow, while the
 * ease is read from 0 to 1 over the sleeve's own length, so that length must be above zero.
 */
#include "garments/Sleeve.h"

#include "garments/Contact.h"
#include "garments/Relief.h"
#include "trims/Trims.h"

namespace {

struct SleeveShape {
  Path shape;
  Points outer, inner;
};

// A fixed stop within .04 of the hem is left out, so the last two points don't crowd each other: a
// length of .5 gives .12, .3 and .5. The length itself is always added, so the list is never
// empty.
std::vector<double> Stops(double length) {
  std::vector<double> stops;
  for (double at : {.12, .3, .5, .7, .88, 1.0, 1.12, 1.3, 1.5, 1.7, 1.85})
    if (at < length - .04) stops.push_back(at);
  stops.push_back(length);
  return stops;
}

SleeveShape CutSleeve(const Body& body, Limb arm, const Sleeve& sleeve) {
  int side = SideOf(arm);
  double length = sleeve.length, atShoulder = sleeve.ease.At(0);
  Points outer, inner;
  for (double at : Stops(length)) {
    double ease = sleeve.ease.At(at / length);
    outer.push_back(body.Edge(arm, at, side, ease));
    // The inner line starts at .5, because the armhole curve covers what is above. The second test
    // gives a very short sleeve its one inner point; it can compare exactly, since Stops passes
    // the length on unchanged.
    if (at >= .5 || at == length) inner.push_back(body.Edge(arm, at, -side, ease * (at < .3 ? .35 : .8)));
  }
  Points top{Corner(body.At(side, 3.4) + Point{0, -2.5}),
             body.At(side, 3.98) + Point{side * atShoulder * .4, -2.5 - atShoulder * .5}};
  // The armhole: one calm curve from the shoulder to the armpit.
  Points pit{body.At(side * .95, 5.25), body.At(side * .87, 4.5)};
  Point alongArm = Unit(body.Axis(arm, length) - body.Axis(arm, length - .1));
  Point hem = Mix(outer.back(), inner.back(), .5) + alongArm * 4;

  outer.back().isCorner = inner.back().isCorner = corner;
  // The outline runs from the shoulder down the outside, across the hem, up the inside and back
  // through the armpit. Another order would make it cross itself.
  Path shape = Shape(Joined({top, outer, {hem}, Reversed(inner), pit}));
  return {shape, outer, inner};
}

// Folds that fan out from the crook of the elbow.
Folds ElbowFolds(const Body& body, Limb arm, const Sleeve& sleeve) {
  struct Ray {
    double at, reach, depth;
  };
  constexpr Ray rays[] = {{.86, .62, .55}, {.98, .7, .7}, {1.12, .55, .5}};
  int side = SideOf(arm);
  Point crook = body.Edge(arm, 1, -side, sleeve.ease.At(1 / sleeve.length) * .7);
  // A bend of 0 leaves .3 of each fold's depth, and a bend of 1 all of it.
  double bend = .3 + .7 * body.Bend(arm);
  Folds folds;
  for (const Ray& ray : rays) {
    Point end = Mix(crook, body.Edge(arm, ray.at, side, 4), ray.reach);
    Point start = Mix(crook, body.Edge(arm, ray.at, -side, 4), .5);
    folds.push_back(
        {{start, Mix(crook, end, .55) + Point{0, 2}, end}, 6, ray.depth * bend, .45 * bend, .5, 0});
  }
  return folds;
}

Folds PuffGathers(const Body& body, Limb arm, const SleeveShape& cut, int count) {
  int side = SideOf(arm);
  const Points &outer = cut.outer, &inner = cut.inner;
  Folds folds;
  for (int i = 0; i < count; ++i) {
    // The margins at both sides are equal: three gathers land at .21, .5 and .79.
    double t = (i + .7) / (count + .4);
    Point start = Mix(body.At(side, 3.9), body.At(side * .9, 4.9), t) + Point{side * 3.0, 0};
    Point end = Mix(outer.back(), inner.back(), t);
    Point middle = Mix(outer[outer.size() / 2], inner[std::min(inner.size() - 1, inner.size() / 2)], t);
    folds.push_back({{start, Mix(middle, start, .2), end}, 7, .75, .7, .5});
  }
  return folds;
}

Grain GrainOf(const SleeveShape& cut) {
  // The inner line may begin lower down: both begin at the armpit here.
  Points outer = cut.outer, inner = cut.inner;
  // The added point repeats, upwards, the step between the first two outer stops. With a single
  // outer stop the index falls to 0 and the step is nothing.
  inner.insert(inner.begin(), inner.front() + (outer.front() - outer[std::min<size_t>(1, outer.size() - 1)]));
  bool isLeft = outer.front().x < inner.front().x;
  return {isLeft ? outer : inner, isLeft ? inner : outer, 4, 0, 0, 90};
}

Drawing DrawSleeve(const Body& body, Limb arm, const Sleeve& sleeve, const Cloth& cloth) {
  SleeveShape cut = CutSleeve(body, arm, sleeve);
  Folds folds = sleeve.length > 1.05 ? ElbowFolds(body, arm, sleeve) : Folds{};
  for (Fold& fold : PuffGathers(body, arm, cut, sleeve.gathers)) folds.push_back(std::move(fold));

  Drawing inside;
  if (sleeve.quilting) {
    Grain sidesOfArm = GrainOf(cut);
    inside += DrawDown(sidesOfArm.left, sidesOfArm.right, sleeve.quilting, cloth.colour);
    // Rows of down take the place of the elbow folds and gathers collected above.
    folds.clear();
  }
  if (sleeve.stripe) {
    Points line;
    for (double at : Stops(sleeve.length))
      line.push_back(body.Edge(arm, at, SideOf(arm), sleeve.ease.At(at / sleeve.length) - 8));
    inside += Fill(Ribbon(line, 9), *sleeve.stripe);
  }
  Drawing art =
      ShadowOnSkin(body, cut.shape) +
      DrawCloth(cut.shape, cloth, {.folds = folds, .print = PrintOf(cloth, GrainOf(cut)), .inside = inside});

  auto across = [&](double at, double ease) {
    Point middle = Mix(cut.outer.back(), cut.inner.back(), .5) + Point{0, 1};
    Point outer = body.Edge(arm, at, SideOf(arm), ease), inner = body.Edge(arm, at, -SideOf(arm), ease);
    return Points{outer, Mix(middle, Mix(outer, inner, .5), .5), inner};
  };
  double ease = sleeve.ease.At(1) + 1;
  if (sleeve.cuff > 0)
    art += DrawCloth(Ribbon(across(sleeve.length - .02, ease), sleeve.cuff), cloth.Plain(), {.outline = 2});
  if (sleeve.fur) art += DrawFur(across(sleeve.length - .04, ease), 24, *sleeve.fur);
  // Buttons climb from the hem a little inside the outer edge: for a length of 1.9 they sit at
  // 1.85, 1.805 and 1.76.
  if (sleeve.buttons)
    for (int i = 0; i < 3; ++i)
      art += DrawButton(body.Edge(arm, sleeve.length - .05 - .045 * i, SideOf(arm), ease - 8), 2.8,
                        *sleeve.buttons);
  return art;
}

}  // namespace

Drawing DrawSleeves(const Body& body, const Sleeve& sleeve, const Cloth& cloth) {
  const Cloth& own = sleeve.cloth ? *sleeve.cloth : cloth;
  return DrawSleeve(body, Limb::RightArm, sleeve, own) + DrawSleeve(body, Limb::LeftArm, sleeve, own);
}
