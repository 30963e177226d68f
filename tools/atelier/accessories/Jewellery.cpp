#include "accessories/Jewellery.h"

namespace {

constexpr Colour diamond = "#bfe3f5";

Drawing DrawChoker(const Body& body, Colour colour) {
  Point front = body.At(0, 1.35);
  Path band = Ribbon({body.At(-1.02, 1.35), front + Point{0, 8}, body.At(1.02, 1.35)}, 9);
  return DrawCloth(band, {colour, velvet}, {.outline = 1.6}) + DrawGem(front + Point{0, 12}, 6, diamond);
}

Drawing DrawStatement(const Points& line, Colour stone) {
  constexpr int steps = 12, middle = 6;
  Points points = Sample(line, steps);
  Drawing art = DrawMetal(line, 3);
  for (int i = 3; i <= steps - 3; ++i)
    art += DrawGem(points[i] + Point{0, 7}, 9.4 - std::abs(i - middle) * 1.3, stone);
  return art + DrawGem(points[middle] + Point{0, 25}, 7, Light(stone));
}

Drawing DrawHoop(Point at, int side, Colour metal) {
  Points ring;
  for (int angle = -86; angle < 265; angle += 35) ring.push_back(at + Point{2.0 * side, 26} + Polar(27, angle));
  return DrawMetal(ring, 6.4, metal);
}

Drawing DrawChandelier(Point at, Colour metal, Colour stone) {
  Drawing art = DrawGem(at, 9, stone);
  for (double x : {-9, 0, 9}) {
    art += DrawMetal({at + Point{0, 8}, at + Point{x * 1.5, 40}, at + Point{x * 2, 66 - std::abs(x)}}, 2.6, metal);
    art += DrawGem(at + Point{x * 2, 72 - std::abs(x)}, 7, stone);
  }
  return art;
}

}  // namespace

Drawing Necklace::operator()(const Body& body) const {
  if (kind == Kind::Choker) return DrawChoker(body, colour);
  Points line{body.At(-1, 2),   body.At(-.62, 3), body.At(-.4, 3.25 + drop * .14), body.At(0, drop), body.At(.4, 3.25 + drop * .14),
              body.At(.62, 3), body.At(1, 2)};
  if (kind == Kind::Pearls) return DrawBeads(line, 4.3, colour);
  if (kind == Kind::Statement) return DrawStatement(line, colour);
  return DrawMetal(line, 1.9, colour) + DrawGem(body.At(0, drop) + Point{0, 8}, 7, stone);
}

Drawing Earrings::operator()(const Body& body) const {
  Drawing art;
  for (int side : sides) {
    Point lobe{113.0 * side, 226};
    switch (kind) {
      case Kind::Drop: art += DrawMetal({lobe, lobe + Point{0, 34}}, 3.4, metal) + DrawGem(lobe + Point{0, 50}, 15, stone, 30); break;
      case Kind::Hoop: art += DrawHoop(lobe, side, metal); break;
      case Kind::Pearl: art += DrawPearl(lobe + Point{0, 4}, 10, "#f6efe9"); break;
      case Kind::Chandelier: art += DrawChandelier(lobe, metal, stone); break;
    }
  }
  return art.Placed(body.Head());
}

Drawing Bracelet::operator()(const Body& body) const {
  Limb arm = body.CarryingArm();
  Point alongArm = Unit(body.Axis(arm, 2) - body.Axis(arm, 1.6));
  Drawing art;
  for (int i = 0; i < count; ++i) {
    double at = 1.88 - .055 * i;
    Points line{body.Edge(arm, at, -1, 1.5), body.Axis(arm, at) + alongArm * 3.5, body.Edge(arm, at, 1, 1.5)};
    art += isPearls ? DrawBeads(line, 3.3, metal) : DrawMetal(line, 5, metal);
  }
  return art;
}
