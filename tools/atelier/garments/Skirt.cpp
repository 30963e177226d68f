/*
 * Builds a skirt in layers: the far side behind, the shadow on the skin, the folded cloth, then
 * the waistband and the trims, before the whole is set behind the arms.
 */
#include "garments/Skirt.h"

#include "garments/Contact.h"

Drawing DrawFarSide(const Body& body, Cut cut, const Hem& hem, const Cloth& cloth) {
  if (!hem.waves) return {};
  // The cut is a copy, so it can be narrowed here. The last entry keeps its ease, and comparing i
  // + 1 keeps an empty cut from wrapping below zero.
  for (size_t i = 0; i + 1 < cut.size(); ++i) cut[i].ease -= 5;
  Cloth shaded{Dark(cloth.colour, .42), cloth.fabric};
  return DrawCloth(CutSkirt(body, cut, hem.FarSide()).shape, shaded, {.outline = 2.2});
}

Drawing Skirt::operator()(const Body& body) const {
  Piece piece = CutSkirt(body, cut, hem);
  Drawing inside = Roundness(piece.left, piece.right, cloth) + DrawAll(prints, body, piece) +
                   ArmShadow(body, cloth.colour);
  Drawing art = DrawFarSide(body, cut, hem, cloth) + ShadowOnSkin(body, piece.shape) +
                DrawCloth(piece.shape, cloth,
                          {.folds = Draped(piece.left, piece.right, drape),
                           .print = PrintOf(cloth, GrainOf(piece, hem)),
                           .inside = inside});
  if (waistband > 0) {
    Point left = piece.left.front(), right = piece.right.front();
    Points line = Moved({left, Mix(left, right, .5) + Point{0, 4}, right}, {0, waistband * .45});
    art += DrawCloth(Ribbon(line, waistband), cloth.Plain(), {.outline = 2});
  }
  return BehindArms(body, art + DrawAll(trims, body, piece));
}
