/*
 * Draws a swimsuit and a cloth tied at the hip, both from the skin outwards: shadow first, then
 * cloth and details, with the arms brought in front near the end. The swimsuit shares its bodice
 * and strap cutting with tops; in two pieces the bodice stops under the bust, and separate briefs
 * are drawn before it. The hip cloth has its own outline, and its folds and tails all start from
 * the knot.
 */
#include "garments/Swimsuit.h"

#include "garments/Contact.h"
#include "garments/Relief.h"
#include "garments/Top.h"
#include "trims/Trims.h"

Drawing Swimsuit::operator()(const Body& body) const {
  Cut cut{{Ring::Bust, 2}, {Ring::Under, 2}};
  if (!isTwoPiece) cut.insert(cut.end(), {{Ring::Waist, 2}, {Ring::Belly, 2}});
  Piece piece =
      CutBodice(body, {neck, cut, {.sag = 7}, sleeves ? 3.8 : 3.2, sleeves ? .92 : .74, !isTwoPiece});
  // Only these two necklines get straps. For the others the width passed is 0, which makes
  // CutStraps return an empty list.
  std::vector<Path> strapShapes =
      CutStraps(body, neck == Neck::Sweetheart || neck == Neck::Straight ? straps : 0);
  Grain grain = GrainOf(piece, piece.hem);
  grain.below = 190;

  Drawing inside = BustUnderCloth(body, cloth.colour) + Roundness(piece.left, piece.right, cloth, .6) +
                   DrawAll(prints, body, piece) + ArmShadow(body, cloth.colour);
  Drawing art = ShadowOnSkin(body, piece.shape + Union(strapShapes));
  if (isTwoPiece) {
    // The value_or call returns a new Cloth, and the const reference keeps it alive to the end of
    // this block.
    const Cloth& below = lower.value_or(cloth);
    Path briefs = CutBriefs(body, waist);
    Drawing band = Fill(
        Ribbon({body.At(-1.05, waist + .12, 2), body.At(0, waist + .22), body.At(1.05, waist + .12, 2)}, 7),
        Dark(below.colour, .16));
    art += ShadowOnSkin(body, briefs) +
           DrawCloth(briefs, below, {.inside = band + ArmShadow(body, below.colour)});
  }
  for (const Path& strap : strapShapes)
    art += DrawCloth(strap, cloth.Plain(), {.outline = 1.8, .volume = .35});
  art += DrawCloth(piece.shape, cloth,
                   {.folds = isTwoPiece ? Folds{} : WaistPulls(body, .6),
                    .print = PrintOf(cloth, grain),
                    .inside = inside});
  art = BehindArms(body, art + DrawAll(trims, body, piece), sleeves ? .42 : .12);
  // Sleeves are added after BehindArms, so that step leaves them alone and they lie over the
  // bodice.
  return sleeves ? art + DrawSleeves(body, *sleeves, cloth) : art;
}

Drawing Pareo::operator()(const Body& body) const {
  Point knot = body.At(.72, 8.75);
  Points left{body.At(-1, 8.6, 4), body.Side(-1, Ring::Hip, 9), body.Side(-1, .45, 20),
              body.Side(-1, end, 34)};
  Points right{body.At(1, 8.6, 4), body.Side(1, Ring::Hip, 9), body.Side(1, .35, 22)};
  Points hem{Mix(left.back(), right.back(), .72) + Point{0, -40},
             Mix(left.back(), right.back(), .35) + Point{0, 4}};
  left.back().isCorner = right.back().isCorner = left.front().isCorner = right.front().isCorner = corner;
  Path shape = Shape(Joined({{body.At(0, 8.82)}, right, hem, Reversed(left)}));
  Folds folds;
  for (double t : {.1, .3, .5, .7, .9}) {
    // The folds end within the left 80 percent of the line between the lower corners: the last, at
    // t = .9, reaches .72 of the way across.
    Point to = Mix(left.back(), Mix(left.back(), right.back(), .8), t);
    folds.push_back({{knot, Mix(knot, to, .5) + Point{-12, 10}, to}, 13, .9, .7});
  }
  Drawing art = ShadowOnSkin(body, shape) + DrawCloth(shape, cloth,
                                                      {.folds = folds,
                                                       .print = PrintOf(cloth, {left, right, 10, 5, 5, 20}),
                                                       .inside = ArmShadow(body, cloth.colour)});
  // The tails differ in slant: one tip hangs 87 below the knot for x = 10 but 75 for x = 34, while
  // the other hangs 84 below in both. The knot is drawn afterwards and covers their upper ends.
  for (double x : {10, 34}) {
    Path tail = Shape({Corner(knot), knot + Point{x * .6, 40}, Corner(knot + Point{x, 92 - x * .5}),
                       Corner(knot + Point{x - 22, 84}), knot + Point{x * .3 - 6, 36}});
    art += DrawCloth(
        tail, cloth,
        {.folds = {{{knot, knot + Point{x * .4, 44}, knot + Point{x - 8, 82}}, 7, .7}}, .outline = 1.8});
  }
  art += DrawCloth(Ellipse(knot, 13, 11), cloth.Plain(), {.outline = 2});
  return BehindArms(body, art);
}
