/*
 * Draws a gown's cape in three layers, so that body, arms and skirt can lie between them. HalfOf
 * works out a half from the body and the skirt's cut and splits its braided edge at the hip: the
 * upper stretch is drawn with the back, the lower one over the skirt. Both layers call it with the
 * same input, so their edges meet though no state is kept. The shoulder piece takes its points
 * straight from the body and arms.
 */
#include "garments/GownCape.h"

#include <algorithm>

#include "garments/Contact.h"
#include "garments/Relief.h"

namespace {

// One half of a cape. Its braided edge goes from the shoulder to the hip, and from there over the skirt,
// while the cloth spreads on beside it.
struct Half {
  // Both hold the point where the edge is split, so that the braid shows no gap between the two
  // layers.
  Points behindArm, onSkirt;
  Points beside;
};

Half HalfOf(const Body& body, const Cut& skirt, int side) {
  constexpr double beside = 16, wider = 16, narrowest = 34, spread = 48;
  Cut cut;
  for (const CutLine& line : skirt) {
    if (!line.level.isOnLegs && line.level.at < int(Ring::Hip)) continue;
    const double step = double(cut.size());
    // The step counts the lines kept, not those of the skirt. With an ease of 10 on each, the
    // first gets max(26, 34) = 34 and the second max(42, 82) = 82, so a narrow skirt still has a
    // wide cape.
    cut.push_back({line.level, std::max(line.ease + beside + wider * step, narrowest + spread * step)});
  }
  const SideLines spreading = SidesOf(body, cut);
  const Piece under = CutSkirt(body, skirt, {});

  Half half;
  half.beside = side < 0 ? spreading.left : spreading.right;
  const Point hip = half.beside.front();
  // The second value is how far down the skirt the hip point lies. From .2 the edge goes on at
  // .44, .72 and 1, which is the hem.
  const double out = std::abs(hip.x - body.Side(side, Ring::Hip).x),
               down = (hip.y - under.At(0, 0).y) / (under.At(0, 1).y - under.At(0, 0).y);
  Points edge{body.Side(side, Ring::Shoulder, 4), body.Side(side, Ring::Under, out * .5),
              body.Side(side, Ring::Waist, out * .95), hip};
  for (const auto& [height, across] : {std::pair{.3, .94}, {.65, .8}, {1.0, .7}})
    edge.push_back(under.At(side * across, Mix(down, 1, height)));
  // One curve, so that it flows over the hip.
  constexpr int steps = 60;
  const Points all = Sample(edge, steps);
  const auto parting = std::ranges::min_element(all, {}, [&](Point at) { return Distance(at, hip); });
  half.behindArm = {all.begin(), parting + 1};
  half.onSkirt = {parting, all.end()};
  // The samples needn't hit the hip exactly, so the outer line is moved to the point of the split.
  half.beside.front() = *parting;
  return half;
}

Points HemOf(Point from, Point to, int waves) {
  Points hem;
  // Leaves out both ends, which the outlines already hold. Three waves give five points, lowered
  // by 16, 4, 16, 4 and 16.
  for (int i = 1; i < 2 * waves; ++i)
    hem.push_back(Mix(from, to, i / (2.0 * waves)) + Point{0, i % 2 ? 16.0 : 4.0});
  return hem;
}

// Set with pearls.
Drawing DrawBraid(const Points& line, Colour colour) {
  constexpr double width = 11, gap = 27;
  Drawing art = Fill(Ribbon(Moved(line, {1, 3}), width, 40), "#3a1420", .3) +
                Outlined(Ribbon(line, width, 40), Dark(colour, .12), Dark(colour, .55), 1.2) +
                Fill(Ribbon(line, width * .5, 40), Light(colour, .45));
  for (Point at : Sample(line, std::max(2, int(LengthOf(line) / gap))))
    art += DrawPearl(at, 3.6, Light(colour, .8));
  return art;
}

}  // namespace

Drawing GownCape::DrawBehind(const Body& body) const {
  const Half l = HalfOf(body, skirt, -1), r = HalfOf(body, skirt, 1);
  auto side = [&](const Half& half, int s) {
    Points line = Joined({{body.At(s * .9, 2.6)}, half.behindArm, Without(half.beside, 1)});
    line.back().isCorner = corner;
    return line;
  };
  const Points left = side(l, -1), right = side(r, 1);
  const Path shape = Shape(Joined({right, HemOf(right.back(), left.back(), 8), Reversed(left)}));
  // One looks at its lining.
  const Cloth lining = cloth.In(Dark(cloth.colour, .14)).Plain();
  return DrawCloth(shape, lining,
                   {.folds = Draped(left, right, {.folds = 14, .width = 17, .from = .08, .seed = 4}),
                    .inside = Roundness(left, right, lining, .8)}) +
         DrawBraid(l.behindArm, edge) + DrawBraid(r.behindArm, edge);
}

Drawing GownCape::DrawOverSkirt(const Body& body) const {
  const Path under = CutSkirt(body, skirt, {}).shape;
  Drawing art;
  for (int side : sides) {
    const Half half = HalfOf(body, skirt, side);
    const Points outer = WithCornersAtEnds(half.beside), inner = WithCornersAtEnds(half.onSkirt);
    const Path shape =
        Shape(Joined({outer, HemOf(outer.back(), inner.back(), 3), Reversed(Without(inner, 1))}));
    // Outer and inner change places with the side, but folds and shading take the left line first.
    const Points &left = side < 0 ? outer : inner, &right = side < 0 ? inner : outer;
    art += Soft(shape, "#2a1020", 8, .34).Moved({-7.0 * side, 4}).Inside(under) +
           DrawCloth(shape, cloth,
                     {.folds = Draped(left, right, {.folds = 4, .width = 13, .from = .1, .seed = 7 + side}),
                      .inside = Roundness(left, right, cloth, .6) + ArmShadow(body, cloth.colour)}) +
           DrawBraid(half.onSkirt, edge);
  }
  return art;
}

Drawing GownCape::DrawOnShoulders(const Body& body) const {
  Drawing art;
  Points pins;
  for (Limb arm : arms) {
    const int s = SideOf(arm);
    // From the neck over the shoulder, and behind the arm again.
    const Points front{Corner(body.At(s, 1.9)), body.At(s * .8, 3.1), body.Axis(arm, .1),
                       Corner(body.Edge(arm, .25, s, 4))};
    const Path shape = Shape(Joined({front, {body.Edge(arm, .12, s, 7), body.Edge(arm, 0, s, 7)}}));
    art += ShadowOnSkin(body, shape) + DrawCloth(shape, cloth, {.outline = 2.4}) + DrawMetal(front, 4, edge);
    pins.push_back(front[1]);
  }
  // The chain hangs 16 below the middle between the pins. It needs both of them, so it waits for
  // the loop, and the gems then cover its ends.
  art += DrawMetal({pins[0], Mix(pins[0], pins[1], .5) + Point{0, 16}, pins[1]}, 3.4, edge);
  for (Point at : pins) art += DrawGem(at, 10, edge);
  return art;
}
