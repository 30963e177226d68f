#include "cloth/Cloth.h"

#include <algorithm>

namespace {

Drawing DrawFold(const Fold& fold, const Cloth& cloth) {
  const Fabric& fabric = cloth.fabric;
  Colour dark = Dark(cloth.colour, .62), light = Light(cloth.colour, .75);
  double width = fold.width, crisp = fabric.crispness;
  Points line = Sample(fold.line, 12), normals = Normals(line);
  // Shade lies to the right of upright folds and below level ones.
  Point across = normals[normals.size() / 2];
  bool isUpright = std::abs(across.x) > std::abs(across.y);
  double towardsShade = (isUpright ? across.x : across.y) > 0 ? 1 : -1;
  auto beside = [&](double distance) {
    Points moved;
    for (size_t i = 0; i < line.size(); ++i)
      moved.push_back(line[i] + normals[i] * (distance * towardsShade));
    return moved;
  };
  return Soft(Ribbon(beside(width * .35), {0, width, width * 1.2, width * fold.atHem}), dark,
              std::max(1.2, width * .22), std::min(1.0, fabric.shade * 1.15 * fold.depth)) +
         Soft(Ribbon(beside(-width * .6), {0, width * .7, width * .9, width * fold.atHem * .6}), light,
              std::max(1.0, width * .2), std::min(1.0, (fabric.light + .1) * fold.depth * fold.light)) +
         Fill(Ribbon(line, {0, 1.2 + crisp * 1.6, 1 + crisp, .1}), dark,
              (.35 + .45 * crisp) * fold.depth * fold.crispness);
}

// The edges turn away from the light: a shade all round, deeper on the right, and a light inside the left
// edge.
Drawing DrawRoundness(const Path& shape, const Cloth& cloth, double volume) {
  const Fabric& fabric = cloth.fabric;
  double rim = std::max(3.0, std::min(shape.Bounds().Width(), 260.0) * .055);
  auto edge = [&shape](Point by, Colour colour, double width, double softness, double opacity) {
    return SoftStroke(shape, colour, width, softness, std::min(1.0, opacity)).Moved(by);
  };
  return edge({rim * .9, rim * .2}, Light(cloth.colour, .8), rim * 1.2, rim * .6,
              fabric.light * volume * .9) +
         edge({-rim * .55, -rim * .1}, Dark(cloth.colour, .62), rim * 2.6, rim * .95,
              fabric.shade * 1.25 * volume) +
         edge({}, Dark(cloth.colour, .7), rim * .9, rim * .4, fabric.shade * .75 * volume);
}

Colour OutlineOf(Colour cloth) {
  return Brightness(cloth) > .2 ? Dark(Mix(cloth, "#6a2a30", .3), .6) : Mix(cloth, black, .55);
}

}  // namespace

Drawing PrintOf(const Cloth& cloth, const Grain& grain) {
  return cloth.pattern ? Printed(*cloth.pattern, grain) : Drawing{};
}

Drawing DrawCloth(const Path& shape, const Cloth& cloth, const Sewn& sewn) {
  const Fabric& fabric = cloth.fabric;
  Colour outline = OutlineOf(cloth.colour);
  Drawing art = fabric.opacity < 1 ? Stroke(shape, outline, sewn.outline * 1.2, .7)
                                   : Stroke(shape, outline, sewn.outline * 1.5);
  art += Fill(shape, cloth.colour, fabric.opacity);
  if (fabric.weave) art += Fill(shape, fabric.weave(cloth.colour, fabric.weaveSize), fabric.weaveOpacity);
  if (cloth.pattern) art += sewn.print.IsEmpty() ? Fill(shape, *cloth.pattern) : sewn.print.Inside(shape);

  // Lights take the colour of the cloth: strong ones would wash out what is printed on it.
  Cloth lit = cloth;
  if (cloth.pattern) lit.fabric.light *= .5;
  Drawing relief = DrawRoundness(shape, lit, sewn.volume);
  for (const Fold& fold : sewn.folds) relief += DrawFold(fold, lit);
  if (fabric.glitters) relief += Fill(shape, Sparkle(Light(cloth.colour, .8), "#fff3c9"));
  return art + (relief + sewn.inside).Inside(shape);
}
