#pragma once

#include "body/Body.h"
#include "cloth/Cloth.h"

// Small things that are sewn, pinned or hung on others. They are drawn where their points say.

inline constexpr Colour gold = "#d9ad55";

Drawing DrawStitches(const Points& line, Colour thread = "#f3d9a2", double width = 1.5);
Drawing DrawButton(Point at, double radius, Colour colour);
Drawing DrawBow(Point at, double size, const Cloth& cloth);
// A scalloped edge along a line.
Drawing DrawLaceEdge(const Points& line, double height, Colour colour);

Drawing DrawMetal(const Points& line, double width, Colour colour = gold);
Drawing DrawGem(Point at, double radius, Colour colour, double turn = 0);
Drawing DrawPearl(Point at, double radius, Colour colour);
// Beads along a line; the gap is counted in radii.
Drawing DrawBeads(const Points& line, double radius, Colour colour, double gap = 2.1);

struct Flower {
  Colour petals;
  Colour heart = "#f6dc9a";
  std::optional<Colour> leaves = {};
  double turn = 0;
};
Drawing DrawFlower(Point at, double radius, const Flower& flower);

// A gathered strip that hangs from a line.
struct Ruffle {
  Path shape;
  Drawing art;
};
Ruffle SewRuffle(const Points& line, double height, const Cloth& cloth, int gathers = 9);

// Fur along a line: collars, cuffs, hems, stoles.
Drawing DrawFur(const Points& line, double width, Colour colour);
// A round one: bobbles, pompons, curls.
Drawing DrawPompon(Point at, double radius, Colour colour);
// A thick string of down or fleece: boas and stoles.
Drawing DrawFluff(const Points& line, double radius, Colour colour);
