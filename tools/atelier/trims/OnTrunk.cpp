#include "trims/OnTrunk.h"

namespace {

Points OnTrunk(const Body& body, Points line) {
  for (Point& point : line) point = body.At(point.x, point.y);
  return line;
}

}  // namespace

Drawing LaceTrim::operator()(const Body& body) const {
  return DrawLaceEdge(OnTrunk(body, line), height, colour);
}

Drawing BowTrim::operator()(const Body& body) const { return DrawBow(body.At(at.x, at.y), size, cloth); }

Drawing MetalTrim::operator()(const Body& body) const {
  return DrawMetal(OnTrunk(body, line), width, colour);
}

Drawing RibbonTrim::operator()(const Body& body) const {
  return Fill(Ribbon(OnTrunk(body, line), width), colour, opacity);
}

Drawing SparklePrint::operator()(const Body&) const {
  return Fill(Rectangle(-200, from, 1480, 2120 - from), Sparkle(dust, white, size), .95);
}
