/*
 * Draws trousers from a list of leg cuts, each giving the ease outside and inside at one place on
 * the leg. The cuts are turned into an outer and an inner line for each leg, and these lines serve
 * the outline, the print and the piece that details are placed on, so a change to them moves all
 * three together. The drawing then goes from skin to surface: shadow, cloth with its folds and
 * seams, waistband or belt, and trims. Figures without a bust wear the waist lower, which is
 * settled before anything is cut.
 */
#include "garments/Trousers.h"

#include <algorithm>

#include "garments/Contact.h"
#include "trims/Trims.h"

namespace {

// Outline, print, seams and waistband all use the same ease at the waist, and outline and
// waistband the same bend. A separate value in one of them would open a gap between the layers.
constexpr double waistEase = 2.5, waistBend = 4;

// Blends the two cuts around a place on the leg: between an outer ease of 4 at .1 and 10 at 1.0,
// the place .55 gets 7. Above the first cut its values hold, and below the last that cut is
// returned as it is. The list must not be empty.
LegCut EaseAt(const std::vector<LegCut>& legs, double at) {
  for (size_t i = 1; i < legs.size(); ++i) {
    const LegCut &above = legs[i - 1], &below = legs[i];
    if (at > below.at) continue;
    double t = std::max(0.0, (at - above.at) / (below.at - above.at));
    return {at, Mix(above.outer, below.outer, t), Mix(above.inner, below.inner, t)};
  }
  return legs.back();
}

std::vector<double> Stops(const TrouserCut& cut) {
  std::vector<double> stops;
  double end = cut.legs.back().at;
  // Straight trousers take points only where the cuts are, so no stop in between can bend the line
  // to the shape of the leg.
  if (cut.isStraight) {
    for (const LegCut& line : cut.legs) stops.push_back(line.at);
    return stops;
  }
  for (double at : {.12, .25, .4, .6, .8, 1.0, 1.15, 1.35, 1.55, 1.75, 1.9})
    if (at < end - .05) stops.push_back(at);
  stops.push_back(end);
  return stops;
}

Points OuterSide(const Body& body, Limb leg, const TrouserCut& cut) {
  Points line;
  // Starts at the ring below the waist. The waist point itself is left to the callers, which each
  // put it in front of this line.
  for (int ring = int(cut.waist) + 1; ring < ringCount; ++ring)
    line.push_back(body.Side(SideOf(leg), Ring(ring), 3));
  for (double at : Stops(cut)) line.push_back(body.Edge(leg, at, SideOf(leg), EaseAt(cut.legs, at).outer));
  line.back().isCorner = corner;
  return line;
}

Points InnerSide(const Body& body, Limb leg, const TrouserCut& cut) {
  // Stops that lie above the crotch point, or less than 8 below it, are dropped, because the
  // outline would otherwise turn back on itself there. At least one stop must remain, since the
  // last point is marked as a corner.
  double lowest = body.Table().crotch.y + cut.crotch + 8;
  Points line;
  for (double at : Stops(cut)) {
    Point edge = body.Edge(leg, at, -SideOf(leg), EaseAt(cut.legs, at).inner);
    // Even wide legs stay on their own side.
    double middle = (body.Axis(Limb::LeftLeg, at).x + body.Axis(Limb::RightLeg, at).x) / 2;
    // The legs keep 3 on each side of the middle between their axes: with the middle at 400, one
    // stays at 397 or less and the other at 403 or more.
    edge.x = SideOf(leg) < 0 ? std::min(edge.x, middle - 3) : std::max(edge.x, middle + 3);
    if (edge.y > lowest) line.push_back(edge);
  }
  line.back().isCorner = corner;
  return line;
}

// The little pulls that trousers have around the crotch, at the knees and above the shoes.
Folds PullsOf(const Body& body, const Trousers& trousers) {
  struct Pull {
    Point from, to;
    double width;
  };
  constexpr Pull crotchPulls[] = {{{-4, -46}, {-46, -74}, 7},
                                  {{4, -44}, {44, -68}, 7},
                                  {{-6, -18}, {-62, -34}, 8},
                                  {{8, -16}, {62, -26}, 8}};
  Folds folds;
  for (const Pull& pull : crotchPulls) {
    Point from = body.Table().crotch + pull.from, to = body.Table().crotch + pull.to;
    folds.push_back({{from, Mix(from, to, .5) + Point{0, 3}, to}, pull.width, .55, .35, 1, 0});
  }

  // Draws a fold from one edge of the leg towards the other. The side is the same for both legs
  // rather than outer or inner, the slope moves the far end down the leg, and reach below 1 lets
  // the fold run out before it gets there.
  auto across = [&](Limb leg, double at, double slope, int side, double farEase, double drop, double reach,
                    double width, double depth) {
    Point from = body.Edge(leg, at, side, 4), to = body.Edge(leg, at + slope, -side, farEase);
    folds.push_back(
        {{from, Mix(from, to, .4) + Point{0, drop}, Mix(from, to, reach)}, width, depth, .35, .5, 0});
  };
  double end = trousers.cut.back().at;
  for (Limb leg : legs) {
    // Knee pulls need legs that go well past the knee, and are left out for pressed or very wide
    // ones.
    if (end > 1.3 && !trousers.hasCrease && trousers.cut.back().outer < 50) {
      across(leg, .94, .05, 1, -4, 6, .72, 8, .5);
      across(leg, 1.08, .05, -1, -4, 6, .72, 8, .45);
    }
    // Only long legs gather above the shoe: with an end of 1.9 these two folds start at 1.77 and
    // 1.84, from opposite sides.
    if (end > 1.7) {
      across(leg, end - .13, .02, 1, 0, 5, .75, 7, .5);
      across(leg, end - .06, .02, -1, 0, 5, .75, 7, .5);
    }
  }
  return folds;
}

Drawing DrawCreases(const Body& body, const Trousers& trousers) {
  Drawing art;
  for (Limb leg : legs) {
    Points line;
    for (double at : {.1, .5, 1.0, 1.5, trousers.cut.back().at}) line.push_back(body.Axis(leg, at));
    art += Soft(Ribbon(line, {1, 9, 9, 9, 8}), Light(trousers.cloth.colour, .6), 3, .35);
    // The thin dark line lies 3 to the right of the soft light one, which makes the crease look
    // raised.
    art += Fill(Ribbon(Moved(line, {3, 0}), {.5, 2, 2, 2, 1.6}), Dark(trousers.cloth.colour, .6), .6);
  }
  return art;
}

// Pockets and side seams with the double stitching of jeans.
Drawing DrawJeansSeams(const Body& body, const Trousers& trousers, Point middle) {
  Point crotch = body.Table().crotch;
  Drawing art = DrawStitches({middle + Point{11, 12}, Mix(middle, crotch, .42) + Point{11, 0},
                              Mix(middle, crotch, .62) + Point{2, 2}});
  for (int side : sides) {
    Point hip = body.Side(side, trousers.waist, waistEase);
    Points pocket{Mix(hip, middle, .46) + Point{0, 15}, Mix(hip, middle, .3) + Point{0, 42},
                  hip + Point{14.0 * side, 56}};
    art += Fill(Ribbon(pocket, {1, 2.4, 1}), Dark(trousers.cloth.colour, .6)) +
           DrawStitches(Moved(pocket, {0, 4}));
  }
  for (Limb leg : legs) {
    Points seam;
    // The stitching keeps 3.5 inside the outer ease at each cut, so it runs along the edge and not
    // on it.
    for (const LegCut& line : trousers.cut)
      seam.push_back(body.Edge(leg, line.at, SideOf(leg), line.outer - 3.5));
    art += DrawStitches(seam);
  }
  return art;
}

Drawing DrawWaistband(const Body& body, const Trousers& trousers, Point middle) {
  Edges waist = body.RingEdges(trousers.waist, waistEase);
  // The band is moved down by .45 of its height, so it lies mostly on the cloth: a band 20 high
  // moves by 9.
  Path band =
      Ribbon(Moved({waist.left, middle, waist.right}, {0, trousers.waistband * .45}), trousers.waistband);
  if (!trousers.belt)
    return DrawCloth(band, trousers.cloth.Plain(), {.outline = 2}) +
           DrawButton(middle + Point{1, trousers.waistband * .5}, 4.6, "#c9a45c");
  Path buckle = Polygon(Moved({{-9, -2}, {9, -2}, {9, 13}, {-9, 13}}, middle));
  return DrawCloth(band, {*trousers.belt, leather}, {.outline = 2}) + Stroke(buckle, "#d8b46a", 3.2);
}

// Each leg has a print of its own, which meets the other's at the middle seam.
Drawing PrintOnLegs(const Body& body, const Trousers& trousers, Point middle) {
  if (!trousers.cloth.pattern) return {};
  TrouserCut cut{trousers.cut, trousers.waist, trousers.isStraight};
  Point crotch = body.Table().crotch + Point{0, cut.crotch};
  Drawing art;
  for (Limb leg : legs) {
    // The inner side runs from the middle of the waist through the crotch and down the leg. With
    // the waist point added to the outer line below, both sides of the grain begin at the waist.
    Points outer = OuterSide(body, leg, cut), inner = Joined({{middle, crotch}, InnerSide(body, leg, cut)});
    outer.insert(outer.begin(), body.Side(SideOf(leg), trousers.waist, waistEase));
    bool isLeft = leg == Limb::LeftLeg;
    constexpr double far = 2500;
    // Each half ends at the crotch's x, so the prints of the two legs meet there without
    // overlapping. The 2500 only has to reach past the drawing.
    Path half = isLeft ? Rectangle(crotch.x - far, 0, far, far) : Rectangle(crotch.x, 0, far, far);
    Grain grain{isLeft ? outer : inner, isLeft ? inner : outer, 4, 0, 0, 20};
    art += Printed(*trousers.cloth.pattern, grain).Inside(half);
  }
  return art;
}

Piece PieceOf(const Body& body, const Trousers& trousers, const Path& shape) {
  TrouserCut cut{trousers.cut, trousers.waist, trousers.isStraight};
  auto side = [&](Limb leg) {
    return Joined({{body.Side(SideOf(leg), trousers.waist, waistEase)}, OuterSide(body, leg, cut)});
  };
  // Details get the two outer sides, from waist to hem, and the whole shape. The last member stays
  // empty, as trousers have no neckline.
  return {{side(Limb::LeftLeg), side(Limb::RightLeg)}, shape, {.sag = 0}, {}};
}

}  // namespace

Path CutTrousers(const Body& body, const TrouserCut& cut) {
  Edges waist = body.RingEdges(cut.waist, waistEase);
  Points leftOuter = OuterSide(body, Limb::LeftLeg, cut), leftInner = InnerSide(body, Limb::LeftLeg, cut);
  Points rightOuter = OuterSide(body, Limb::RightLeg, cut), rightInner = InnerSide(body, Limb::RightLeg, cut);
  auto hem = [](Point from, Point to) { return Points{Mix(from, to, .5) + Point{0, 5}}; };
  // The outline goes around once: along the waist, down the right outside, up the right inside to
  // the crotch, then down and up the left leg. Two of the four lines are reversed for this, and
  // each hem gets a middle point 5 lower.
  return Shape(Joined(
      {{Corner(waist.left), Mix(waist.left, waist.right, .5) + Point{0, waistBend}, Corner(waist.right)},
       rightOuter,
       hem(rightOuter.back(), rightInner.back()),
       Reversed(rightInner),
       {Corner(body.Table().crotch + Point{0, cut.crotch})},
       leftInner,
       hem(leftInner.back(), leftOuter.back()),
       Reversed(leftOuter)}));
}

Drawing Trousers::operator()(const Body& body) const {
  if (!body.HasBust() && waist == Ring::Waist) {
    // Works on a copy, so the garment itself stays as it was. The copy's waist is no longer
    // Ring::Waist, so the second call passes this test and goes on to draw.
    Trousers lower = *this;
    lower.waist = Ring::Belly;
    return lower(body);
  }
  Path shape = CutTrousers(body, {cut, waist, isStraight});
  Point middle = body.Middle(waist) + Point{0, waistBend}, crotch = body.Table().crotch;

  Piece piece = PieceOf(body, *this, shape);
  Drawing inside = DrawAll(prints, body, piece);
  if (hasCrease) inside += DrawCreases(body, *this);
  inside += Fill(Ribbon({middle + Point{0, 8}, Mix(middle, crotch, .5), crotch}, {1.5, 2.2, 1.8}),
                 Dark(cloth.colour, .6), .9);
  if (cloth.fabric.weave == Twill) inside += DrawJeansSeams(body, *this, middle);
  inside += ArmShadow(body, cloth.colour);

  Drawing art =
      ShadowOnSkin(body, shape) +
      DrawCloth(shape, cloth,
                {.folds = PullsOf(body, *this), .print = PrintOnLegs(body, *this, middle), .inside = inside});
  // The band is drawn over the cloth and hides its upper edge; trims follow, so they can lie on
  // the band.
  if (waistband > 0) art += DrawWaistband(body, *this, middle);
  return BehindArms(body, art + DrawAll(trims, body, piece));
}
