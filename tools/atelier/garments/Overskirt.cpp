/*
 * Draws the parts of a dress that lie over or behind its skirt: an overskirt open in front, the
 * back of a skirt and the back of a cape. Each builds a left and a right line, closes them with a
 * hem and hands the same two lines to the folds, so that these follow the outline. The overskirt
 * is made half by half and set behind the arms at the end.
 */
#include "garments/Overskirt.h"

#include "garments/Contact.h"
#include "garments/Cut.h"

Drawing Overskirt::operator()(const Body& body) const {
  Piece piece = CutSkirt(body, cut, hem);
  Drawing art;
  for (int side : sides) {
    Points outer = side < 0 ? piece.left : piece.right, inner;
    // The opening widens downwards, from .12 of the half width at the waist to .62 at the hem.
    for (double t : {0.0, .2, .45, .7, 1.0}) inner.push_back(piece.At(side * Mix(.12, .62, t), t));
    outer.back().isCorner = true;
    Points hemLine;
    for (int i = 1; i < 8; ++i) {
      double t = i / 8.0;
      hemLine.push_back(Mix(outer.back(), inner.back(), t) + Point{0, (i % 2 ? 1 : -1) * hem.depth + 10 * t});
    }
    inner.back().isCorner = inner.front().isCorner = true;
    Path shape = Shape(Joined({outer, hemLine, Reversed(inner)}));
    const Points &left = side < 0 ? outer : inner, &right = side < 0 ? inner : outer;
    Drape half = drape;
    // Each half gets half the folds, but at least 3: 14 become 7, and 5 become 3 instead of 2. The
    // seed differs by side, or both would fold alike.
    half.folds = std::max(3, drape.folds / 2);
    half.seed += side;
    Drawing inside = Roundness(left, right, cloth, .7) + ArmShadow(body, cloth.colour);
    art += Soft(shape, Dark(cloth.colour, .8), 7, .3)
               .Moved({-3.0 * side, 5})
               .Inside(CutSkirt(body, cut, hem).shape) +
           DrawCloth(shape, cloth,
                     {.folds = Draped(left, right, half),
                      .print = PrintOf(cloth, GrainOf(piece, hem)),
                      .inside = inside});
  }
  return BehindArms(body, art);
}

// Pale cloth is darkened least: a mean channel of 1 gives .07, one of .5 about .27.
Drawing BackOfSkirt::operator()(const Body& body) const {
  Piece piece = CutSkirt(body, cut, hem);
  // Light comes through pale cloth.
  const double depth =
      Mix(.3, .07, std::pow((cloth.colour.red + cloth.colour.green + cloth.colour.blue) / 3, 3));
  // The lining of dark cloth is lighter, or one wouldn't see that it stands open.
  Cloth shaded{Brightness(cloth.colour) < .2 ? Light(cloth.colour, .32) : Dark(cloth.colour, depth),
               cloth.fabric};
  return DrawCloth(
      piece.shape, shaded,
      {.folds = Draped(piece.left, piece.right, {.folds = 11, .width = 18, .depth = 1.1, .seed = 5})});
}

Drawing BackOfCape::operator()(const Body& body) const {
  Points left, right;
  for (int side : sides) {
    Points& line = side < 0 ? left : right;
    line = {body.At(side * .9, 2.6), body.Side(side, Ring::Shoulder, 2),
            body.Side(side, Ring::Under, swing * .35), body.Side(side, Ring::Hip, swing * .55)};
    // The swing grows on the way down, from .93 of it at .6 to 1.14 at 1.3. An end above 1.3 would
    // turn the line back up.
    for (double at : {.6, 1.3, end}) line.push_back(body.Side(side, at, swing * (.75 + at * .3)));
  }
  Points hem;
  for (int i = 1; i < 12; ++i)
    hem.push_back(Mix(right.back(), left.back(), i / 12.0) + Point{0, (i % 2 ? 9.0 : -7.0) + 14});
  left.back().isCorner = right.back().isCorner = true;
  Path shape = Shape(Joined({right, hem, Reversed(left)}));
  return DrawCloth(shape, cloth,
                   {.folds = Draped(left, right, {.folds = 12, .width = 17, .from = .12, .seed = 4}),
                    .inside = Roundness(left, right, cloth, .8)});
}
