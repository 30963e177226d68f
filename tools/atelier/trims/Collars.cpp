/*
 * Builds the drawings of collars, bows and ties from points on the body, given as a share of its
 * width and a ring down its height. Sums are painted from left to right, so the order of the terms
 * decides what covers what: shadow, then cloth, then the knot that hides the joins. Mirrored parts
 * come from one outline whose sideways terms are multiplied by the side.
 */
#include "trims/Collars.h"

namespace {

// The blurred copy is shifted down and a little to the right and comes first, so only its rim
// shows as a shadow below the art.
Drawing OnCloth(const Path& shape, const Drawing& art) {
  return Soft(shape, "#3a1420", 3, .28).Moved({1.5, 4}) + art;
}

}  // namespace

Drawing RoundCollar::operator()(const Body& body) const {
  Drawing art;
  for (int s : sides) {
    // Kept apart from the rest of the outline because the lace follows just this free edge, not
    // the neck side.
    Points outer{body.At(s * .98, 2.9), body.At(s * .72, 4.35), body.At(s * .3, 4.75),
                 Corner(body.At(s * .03, 3.75))};
    Path collar = Shape(Joined({{Corner(body.At(s * .98, 2.3))}, outer, {body.At(s * .5, 3.2)}}));
    art += OnCloth(collar, DrawCloth(collar, {colour}, {.outline = 1.8}));
    if (hasLace) art += DrawLaceEdge(outer, 9, colour);
  }
  return art;
}

Drawing TurnedCollar::operator()(const Body& body) const {
  Drawing art;
  for (int s : sides) {
    Path collar = Shape({Corner(body.At(s, 2.0)), Corner(body.At(s * .04, 3.9)),
                         Corner(body.At(s * .5, 4.75)), Corner(body.At(s, 3.0))});
    art += OnCloth(collar, DrawCloth(collar, cloth, {.outline = 2}));
  }
  return art;
}

Drawing NeckBow::operator()(const Body& body) const {
  Point at = body.At(.02, 4.0);
  Path band = Ribbon({body.At(-1, 2.0), body.At(-.5, 3.3), at, body.At(.5, 3.3), body.At(1, 2.0)}, 13);
  Drawing ends;
  for (int s : sides) {
    Path end = Shape({Corner(at), at + Point{s * 16.0, 44}, Corner(at + Point{s * 24.0, 104}),
                      Corner(at + Point{s * 4.0, 110}), at + Point{s * 2.0, 50}});
    ends +=
        OnCloth(end, DrawCloth(end, cloth,
                               {.folds = {{{at, at + Point{s * 9.0, 50}, at + Point{s * 14.0, 100}}, 8, .7}},
                                .outline = 1.8}));
  }
  // The bow comes last, over the point where the band and both ends meet.
  return OnCloth(band, DrawCloth(band, cloth, {.outline = 1.8})) + ends + DrawBow(at, 27, cloth);
}

Drawing Jabot::operator()(const Body& body) const {
  Drawing art;
  // Counts down so that each higher ruffle covers the gathers of the one below. The seam narrows
  // downwards: 40 wide at row 0, 25 at row 3.
  for (int row = 3; row >= 0; --row) {
    Point at = body.At(0, 3.5 + row * .85);
    double half = 40 - row * 5.0;
    Ruffle ruffle =
        SewRuffle({at + Point{-half * .5, 0}, at + Point{0, 3}, at + Point{half * .5, 0}}, 40, cloth, 4);
    art += OnCloth(ruffle.shape, ruffle.art);
  }
  return art + DrawBow(body.At(0, 3.45), 17, cloth);
}

Drawing NeckTie::operator()(const Body& body) const {
  // The blade starts 10 below this point and the knot reaches 13 below it, so the later knot
  // covers the blade's upper edge.
  Point top = body.At(0, 3.5), end = body.At(.02, 7.3);
  Path blade = Shape({Corner(top + Point{-6, 10}), Corner(top + Point{6, 10}),
                      Corner({end.x + 13, end.y - 16}), Corner(end), Corner({end.x - 13, end.y - 16})});
  Path knot = Shape({Corner(top + Point{-11, -8}), Corner(top + Point{11, -8}), Corner(top + Point{6, 13}),
                     Corner(top + Point{-6, 13})});
  return OnCloth(blade, DrawCloth(blade, cloth, {.outline = 1.8})) + DrawCloth(knot, cloth, {.outline = 1.8});
}

Drawing BowTie::operator()(const Body& body) const {
  Point at = body.At(0, 3.3);
  Drawing art;
  for (int s : sides) {
    Path wing = Shape(Moved({{0, -3, corner},
                             {s * 13.0, -10},
                             {s * 27.0, -12, corner},
                             {s * 25.0, 0},
                             {s * 27.0, 12, corner},
                             {s * 13.0, 9},
                             {0, 3, corner}},
                            at));
    art += OnCloth(
        wing, DrawCloth(wing, cloth, {.folds = {{{at, at + Point{s * 18.0, 0}}, 5, .7}}, .outline = 1.8}));
  }
  // The knot spans 5 to each side of the middle and hides the inner ends where the wings meet.
  return art + DrawCloth(Rectangle(at.x - 5, at.y - 6, 10, 12, 3), cloth, {.outline = 1.6});
}

Drawing RollCollar::operator()(const Body& body) const {
  // Both ribbons run past 1 on each side to reach round the neck. The roll is painted after the
  // fold and overlaps it.
  Path roll = Ribbon({body.At(-1.05, 1.35), body.At(0, 1.8), body.At(1.05, 1.35)}, 25);
  Path fold = Ribbon({body.At(-1.05, 1.95), body.At(0, 2.45), body.At(1.05, 1.95)}, 9);
  return DrawCloth(fold, cloth, {.outline = 2}) + DrawCloth(roll, cloth, {.outline = 2});
}
