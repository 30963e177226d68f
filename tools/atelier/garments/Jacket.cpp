/*
 * Draws a tailored jacket or coat with what is worn under it, from the innermost layer outwards.
 * CutOf turns the settings into side lines, and FrontsOf adds the line of the closing and a hem
 * that depends on how the fronts meet; the outline, seams, buttons and piping are built on these
 * two. The helpers return drawings and change nothing, so the order in which the call operator
 * adds them decides what covers what. Hides uses the same side lines to give the regions beside a
 * coat where a skirt mustn't show.
 */
#include "garments/Jacket.h"

#include "garments/Contact.h"
#include "trims/Trims.h"

namespace {

// A little to the right of the middle. Fronts, lapels and the other collars that reach the closing
// share it, so that they end in one point.
constexpr double closingAcross = .04;

// The waist has to stay the third line: Hides and the folds of a coat drop the first two points to
// begin there. With an ease of 9 the lines get 5, 5, 7, and then 9 for each ring down to the end.
// The lines of a coat's skirt follow with their own ease.
Cut CutOf(const Body& body, const Jacket& jacket) {
  Cut cut{{Ring::Bust, 5}, {Ring::Under, 5}, {Ring::Waist, jacket.ease - 2}};
  for (int ring = int(Ring::Waist) + 1; ring <= int(jacket.end); ++ring)
    cut.push_back({Ring(ring), jacket.ease});
  cut.insert(cut.end(), jacket.skirt.begin(), jacket.skirt.end());
  return DrawnIn(body, cut);
}

// Goes upwards, from 5.1 rings at the side to 2.5 at the neck. The outline runs up the left side
// and down the right, so the right one is reversed there.
Points Lifted(const Body& body, int side) {
  return {Corner(body.At(side, 5.1, 4)), body.At(side * .92, 4.75),
          Corner(body.At(side, 3.95) + Point{3.0 * side, -4}), Corner(body.At(side, 2.5) + Point{0, -3})};
}

// The line of the fronts from the closing down to where they part.
struct Fronts {
  // Buttons and the seam of the opening are spread between top and parting. An open front has both
  // in one place, a double-breasted or zipped one parts only at the bottom.
  Point top, parting, bottom;
  Points hem;
};

// The hem runs from right to left in each case, as the outline comes down the right side and goes
// up the left. Its ends are left out, because the side lines already hold them.
Fronts FrontsOf(const Body& body, const Jacket& jacket, Point left, Point right) {
  Point top = body.At(closingAcross, jacket.closing), bottom = Mix(left, right, .5);
  if (jacket.front == Front::DoubleBreasted || jacket.front == Front::Zipped) {
    Points hem{Mix(right, bottom, .5) + Point{0, 8}, Corner(bottom + Point{4, 12}),
               Corner(bottom + Point{2, 2}), Corner(bottom + Point{-2, 13}),
               Mix(left, bottom, .5) + Point{0, 8}};
    return {top, bottom, bottom, hem};
  }
  // The hem climbs to the closing and down again, which leaves a gap in the outline where the
  // clothes under it show.
  if (jacket.front == Front::Open) {
    double half = Distance(bottom, right);
    Points hem{Mix(right, bottom, .4) + Point{0, 7},
               Corner({bottom.x + half * .36, bottom.y + 9}),
               {bottom.x + half * .3, Mix(top, bottom, .5).y},
               Corner(top),
               {bottom.x - half * .3, Mix(top, bottom, .5).y},
               Corner({bottom.x - half * .36, bottom.y + 9}),
               Mix(left, bottom, .4) + Point{0, 7}};
    return {top, top, bottom, hem};
  }
  // A skirt is asked for first, so a coat stays closed almost to the hem even with rounded fronts.
  // With the top at 100 and the bottom at 200, a rounded jacket parts at 152, a straight one at
  // 190 and a coat at 197.5.
  Point parting = Mix(top, bottom, !jacket.skirt.empty() ? .975 : jacket.front == Front::Rounded ? .52 : .9);
  double half = Distance(bottom, right), turn = Mix(parting, bottom, .55).y;
  Points hem{Mix(right, bottom, .5) + Point{0, 7}, {bottom.x + half * .2 + 8, bottom.y + 4},
             {bottom.x + half * .07, turn},        Corner(parting),
             {bottom.x - half * .07, turn},        {bottom.x - half * .2 - 8, bottom.y + 4},
             Mix(left, bottom, .5) + Point{0, 7}};
  return {top, parting, bottom, hem};
}

// ---- what is worn under it

Drawing DrawShirt(const Body& body, Colour colour, double closing) {
  auto at = [&body](double across, double down) { return Corner(body.At(across, down)); };
  Path front = Shape({at(-.95, 2.4), at(-.2, 2.9), at(0, 4.6), at(.2, 2.9), at(.95, 2.4), at(.5, closing),
                      at(-.5, closing)});
  Folds buttonLine{{{body.At(0, 4.7), body.At(.02, 5.8), body.At(.03, closing)}, 4, .5}};
  Drawing art = ShadowOnSkin(body, front) + DrawCloth(front, {colour}, {.folds = buttonLine, .outline = 2});
  for (int s : sides) {
    Path collar = Shape({at(s * .98, 2.15), at(s * .06, 4.5), at(s * .56, 4.75), at(s, 2.75)});
    art += DrawCloth(collar, {colour}, {.outline = 2});
  }
  // Stops short of the closing, so that no button is half hidden by the jacket. For a closing of
  // 6.9 they sit at 5.1, 5.65 and 6.2; for one of 5 there are none.
  for (double down = 5.1; down < closing - .3; down += .55)
    art += DrawButton(body.At(.02, down), 2.2, Dark(colour, .12));
  return art;
}

// A high neck goes before the kind of garment in choosing neckline and fabric. The bottom is where
// the jacket closes, or 9 if it is open.
Drawing DrawKnitUnder(const Body& body, const Jacket& jacket, bool isHigh, double bottom) {
  Neck neck = isHigh ? Neck::High : jacket.under == Under::Blouse ? Neck::V : Neck::Crew;
  Cloth cloth{jacket.shirt, jacket.under == Under::Blouse ? silk : isHigh ? knit : cotton};
  Piece piece = CutBodice(
      body,
      {neck, {{Ring::Bust, 0}, {Ring::Under, 0}, {Ring::Waist, 1}, {Ring::Belly, 1}}, {.sag = 6}, 3.7, .9});
  Drawing art =
      DrawCloth(piece.shape, cloth,
                {.folds = WaistPulls(body), .inside = BustUnderCloth(body, jacket.shirt, .8), .outline = 2});
  // Under a closed front the knit is cut off at the closing, or it would show again where the
  // fronts part below. An open front passes 9 and keeps the whole piece. The roll is added
  // afterwards, so the clip can't touch it.
  if (bottom < 7.5)
    art = art.Inside(Shape({body.At(-1.2, 1), body.At(1.2, 1), body.At(1.1, bottom), body.At(-1.1, bottom)}));
  if (isHigh) {
    Path roll = Ribbon({body.At(-1.04, 1.35), body.At(0, 1.75), body.At(1.04, 1.35)}, 22);
    art += DrawCloth(roll, cloth, {.outline = 2});
  }
  return ShadowOnSkin(body, piece.shape) + art;
}

// Below the last button the fronts part, and the shirt shows down to the waistband.
Drawing DrawShirtTail(const Body& body, const Jacket& jacket) {
  const bool isSeen =
      jacket.skirt.empty() && (jacket.front == Front::Rounded || jacket.front == Front::Straight);
  // Coats, open fronts and those closed to the bottom have no such gap. The piece begins .2 above
  // the closing, so that it overlaps the shirt and leaves no slit.
  if (!isSeen || jacket.under == Under::Nothing) return {};
  constexpr double half = .36;
  const double waistband = WaistOf(body) + .1;
  return DrawCloth(
      Shape({Corner(body.At(-half, jacket.closing - .2)), Corner(body.At(half, jacket.closing - .2)),
             Corner(body.At(half, waistband)), Corner(body.At(-half, waistband))}),
      {jacket.shirt}, {.outline = 2});
}

Drawing DrawUnder(const Body& body, const Jacket& jacket) {
  double bottom = jacket.front == Front::Open ? 9 : jacket.closing;
  switch (jacket.under) {
    case Under::Nothing: return {};
    case Under::Shirt:
      if (jacket.front != Front::Open) return DrawShirt(body, jacket.shirt, bottom);
      // The shirt alone ends at 6.9, too high for an open front. A crew-necked piece in its colour
      // goes beneath and fills the rest.
      return DrawKnitUnder(body, jacket, false, bottom) + DrawShirt(body, jacket.shirt, 6.9);
    case Under::Tee:
    case Under::Blouse: return DrawKnitUnder(body, jacket, false, bottom);
    case Under::RollNeck: return DrawKnitUnder(body, jacket, true, bottom);
    case Under::Hoodie: {
      // The body of the hoodie comes first, then the two halves of its hood, each with a cord that
      // ends in a gold tip.
      Drawing art = DrawKnitUnder(body, jacket, false, bottom);
      for (int s : sides) {
        art += DrawCloth(Shape({Corner(body.At(s * .98, 1.7)), body.At(s * .5, 3.0), Corner(body.At(0, 4.3)),
                                body.At(s * .45, 4.2), Corner(body.At(s, 2.9))}),
                         {jacket.shirt, jersey}, {.outline = 2});
        art += Fill(Ribbon({body.At(s * .12, 4.2), body.At(s * .16, 5.6)}, {2.4, 3}), white) +
               Fill(Circle(body.At(s * .16, 5.65), 2.6), gold);
      }
      return art;
    }
  }
  return {};
}

// ---- collars

// Lapels are drawn for fronts that meet at 6.9; others are stretched to their closing.
double Stretched(double down, double closing) { return 2.2 + (down - 2.2) * (closing - 2.2) / 4.7; }

Drawing DrawLapels(const Body& body, const Jacket& jacket) {
  Cloth cloth = jacket.lapels ? Cloth{*jacket.lapels, satin} : jacket.cloth;
  cloth.colour = Light(cloth.colour, .05);
  Drawing art;
  // The left lapel comes second and so lies over the right one where they cross.
  for (int s : {1, -1}) {
    auto at = [&](double across, double down) {
      return body.At(s * across, Stretched(down, jacket.closing));
    };
    // The end is given in real rings and doesn't go through the stretching. It lies .1 below the
    // closing, so that the tip covers the corner where the fronts meet.
    Point end = body.At(closingAcross, jacket.closing + .1), neck = Corner(body.At(s, 2.3) + Point{0, -3});
    Points shape;
    switch (jacket.collar) {
      case Collar::Peaked:
        shape = {neck,        Corner(at(.78, 4.0)), Corner(at(.62, 4.3)), Corner(at(.98, 4.05)),
                 at(.5, 5.8), Corner(end),          at(.26, 5.0),         Corner(at(.82, 2.2))};
        break;
      case Collar::Shawl:
        shape = {neck,        at(.86, 3.9), at(.72, 5.0),        at(.42, 6.1),
                 Corner(end), at(.24, 5.2), Corner(at(.82, 2.2))};
        break;
      default:
        shape = {neck,         Corner(at(.74, 4.12)), Corner(at(.56, 4.3)), Corner(at(.8, 4.72)),
                 at(.46, 5.9), Corner(end),           Corner(at(.28, 5.0)), Corner(at(.82, 2.2))};
    }
    Path lapel = Shape(shape);
    // The short seam runs inwards from the notch between collar and lapel. A shawl is one piece
    // without a notch, so it has none.
    Drawing seam = jacket.collar == Collar::Shawl
                       ? Drawing{}
                       : Fill(Ribbon({at(.56, 4.3), at(.36, 4.45)}, 1.4), Dark(cloth.colour, .6));
    art += Soft(lapel, Dark(jacket.cloth.colour, .7), 3, .4).Moved({2.0 * s, 4}) +
           DrawCloth(lapel, cloth, {.inside = seam, .outline = 2.2});
    if (jacket.piping)
      art += Stroke(Line(WithCornersAtEnds({neck, at(.8, 4.3), at(.5, 5.8), end})), *jacket.piping, 2.6);
  }
  return art;
}

Drawing DrawShirtCollar(const Body& body, const Cloth& cloth) {
  Drawing art;
  for (int s : sides) {
    Path collar = Shape({Corner(body.At(s * .98, 1.9)), Corner(body.At(s * .08, 3.7)),
                         Corner(body.At(s * .62, 4.7)), Corner(body.At(s, 2.9) + Point{4.0 * s, 0})});
    art += Soft(collar, Dark(cloth.colour, .7), 3, .35).Moved({1, 4}) +
           DrawCloth(collar, cloth,
                     {.inside = Dashed(Line({body.At(s * .18, 3.9), body.At(s * .6, 4.5)}),
                                       Light(cloth.colour, .45), 1.2, {5, 3}),
                      .outline = 2.2});
  }
  return art;
}

// The lower points are held to the closing, so that a jacket closed high up doesn't get a collar
// hanging below it. A closing of 2.6 gives 2.3 and 2.6, one of 6.9 the usual 2.5 and 3.6.
Drawing DrawStandCollar(const Body& body, const Cloth& cloth, double closing) {
  Drawing art;
  for (int s : sides) {
    Path collar = Shape({Corner(body.At(s * 1.02, 1.3)), Corner(body.At(s * .1, std::min(closing - .3, 2.5))),
                         Corner(body.At(s * .08, std::min(closing, 3.6))),
                         Corner(body.At(s * 1.02, 2.5) + Point{3.0 * s, -2})});
    art += DrawCloth(collar, cloth, {.outline = 2.2});
  }
  return art;
}

Drawing DrawHoodBehind(const Body& body, const Jacket& jacket) {
  Drawing art;
  for (int s : sides) {
    // Each half is one band whose width swells from 18 to 40 and narrows to 8 at the front. Fur
    // follows the same line and takes the place of the cords.
    Points line{body.At(s * .98, 1.5), body.At(s * .96, 3.0) + Point{10.0 * s, 0}, body.At(s * .2, 4.5)};
    art += DrawCloth(Ribbon(line, {18, 40, 26, 8}), jacket.cloth, {.outline = 2.2});
    if (jacket.fur) art += DrawFur(line, 30, *jacket.fur);
    if (!jacket.fur)
      art += Fill(Ribbon({body.At(s * .16, 4.5), body.At(s * .2, 5.9)}, {2.6, 3.2}),
                  Light(jacket.cloth.colour, .8));
  }
  return art;
}

Drawing DrawCollar(const Body& body, const Jacket& jacket) {
  switch (jacket.collar) {
    // Without a collar only piping is drawn, along the neckline and down to the closing. With no
    // piping the result is empty.
    case Collar::None: {
      Points edge{body.At(-.95, 2.6), body.At(-.5, 4.2), body.At(closingAcross, jacket.closing),
                  body.At(.5, 4.2), body.At(.95, 2.6)};
      return jacket.piping ? Outlined(Ribbon(edge, 9), *jacket.piping, Dark(*jacket.piping, .5), 1.2)
                           : Drawing{};
    }
    case Collar::Shirt: return DrawShirtCollar(body, jacket.cloth);
    case Collar::Stand: return DrawStandCollar(body, jacket.cloth, jacket.closing);
    case Collar::Hood: return DrawHoodBehind(body, jacket);
    case Collar::Fur: {
      Drawing art;
      // Along the edge of the fronts: no cloth shows between it and the neck.
      for (int s : sides) {
        Point neck = body.At(s * .98, 1.95), end = body.At(closingAcross, jacket.closing);
        art +=
            DrawFur({neck, Mix(neck, end, .5) + Point{s * 13.0, 0}, end}, 48, jacket.fur.value_or("#f3e9df"));
      }
      return art;
    }
    default: return DrawLapels(body, jacket);
  }
}

// ---- what is sewn on

Drawing DrawPockets(const Body& body, const Jacket& jacket) {
  const Cloth& cloth = jacket.cloth;
  // Jackets that end at the belly or above have no room lower down, so their pockets sit higher.
  double down = jacket.end <= Ring::Belly ? 8.5 : 9.2;
  Drawing art;
  for (int s : sides) {
    switch (jacket.pockets) {
      case Pockets::None: break;
      case Pockets::Flaps:
        art += DrawCloth(
            Ribbon({body.At(s * .86, down - .05), body.At(s * .6, down + .08), body.At(s * .36, down + .1)},
                   11),
            cloth, {.outline = 1.8});
        break;
      case Pockets::Patches: {
        Path pocket = Shape({Corner(body.At(s * .84, down - .3)), Corner(body.At(s * .34, down - .2)),
                             Corner(body.At(s * .34, down + .5)), Corner(body.At(s * .84, down + .4))});
        art += DrawCloth(pocket, cloth, {.outline = 1.8, .volume = .5});
        // The flap is wider than the pocket and comes after it, so that it covers the upper edge;
        // the button goes on top.
        art += DrawCloth(Ribbon({body.At(s * .86, down - .3), body.At(s * .32, down - .2)}, 12), cloth,
                         {.outline = 1.8}) +
               DrawButton(body.At(s * .59, down - .22), 3.4, jacket.buttons);
        break;
      }
      case Pockets::Slanted:
        art += DrawCloth(Ribbon({body.At(s * .72, down - .5), body.At(s * .5, down + .35)}, 9), cloth,
                         {.outline = 1.8});
        break;
      case Pockets::Zips:
        art += DrawMetal({body.At(s * .78, down - .75), body.At(s * .44, down - .3)}, 3.4, jacket.buttons) +
               DrawMetal({body.At(s * .44, down - .3), body.At(s * .42, down - .05)}, 3, jacket.buttons);
        break;
    }
  }
  return art;
}

Drawing DrawClosing(const Jacket& jacket, const Fronts& fronts) {
  Drawing art;
  if (jacket.front == Front::Open) return art;
  if (jacket.front == Front::Zipped) {
    // The zip runs 8 beyond the bottom, since the hem hangs lower than that point. The dark band
    // goes first, then the teeth and the pull.
    Points teeth = Sample({fronts.top, fronts.bottom + Point{0, 8}}, 40);
    art += Fill(Ribbon({fronts.top, fronts.bottom + Point{0, 8}}, 6), Dark(jacket.cloth.colour, .6));
    for (Point at : teeth) art += Fill(Rectangle(at.x - 2.6, at.y - .9, 5.2, 1.9), jacket.buttons);
    return art + DrawMetal({fronts.top + Point{0, 3}, fronts.top + Point{1, 17}}, 4.6, jacket.buttons);
  }
  if (jacket.front == Front::DoubleBreasted) {
    // Rows lie at .04, .31, .58 and .85 of the way down. On a coat, whose line is much longer,
    // they end at .64, so that the skirt stays free.
    for (int row = 0; row < 4; ++row)
      for (double x : {-23, 23})
        art += DrawButton(
            Mix(fronts.top, fronts.parting, .04 + (jacket.skirt.empty() ? .27 : .2) * row) + Point{x, 8}, 5.4,
            jacket.buttons);
    return art;
  }
  // Two buttons sit at 0 and .92 of the line, four at 0, .3, .6 and .9. The offset shrinks from 12
  // by 6 with each button: the first keeps below the corner at the top, the last doesn't slip past
  // the parting.
  int count = jacket.skirt.empty() ? (jacket.closing < 6 ? 4 : 2) : 4;
  for (int i = 0; i < count; ++i)
    art += DrawButton(Mix(fronts.top, fronts.parting, count == 2 ? i * .92 : i * .3) + Point{9, 12.0 - 6 * i},
                      5, jacket.buttons);
  return art;
}

// Shoulder straps with a button, as on trench coats and uniforms.
Drawing DrawEpaulettes(const Body& body, const Jacket& jacket) {
  Drawing art;
  for (int s : sides) {
    Path strap = Ribbon({body.At(s * .98, 2.9), body.At(s * .98, 4.0) + Point{0, -1}}, 13);
    art += DrawCloth(strap, jacket.cloth.Plain(), {.outline = 1.8, .volume = .4}) +
           DrawButton(body.At(s * .96, 3.1), 3.2, jacket.buttons);
  }
  return art;
}

// Seams from the bust to the hem give a plain front its shape.
Drawing DrawPrincessSeams(const Piece& piece, const Cloth& cloth) {
  Drawing art;
  for (double side : {-1.0, 1.0}) {
    Points seam = piece.Column(side * .56, 0, 1);
    // The seam follows the cloth at .56 of its half width, but its upper end is moved out to .9,
    // so that it curves in from near the armhole.
    seam.front() = piece.At(side * .9, 0);
    art += Soft(Ribbon(Moved(seam, {2, 0}), 7), Dark(cloth.colour, .6), 2.6, .25) +
           Fill(Ribbon(seam, {1, 1.5, 1}), Dark(cloth.colour, .65), .7) +
           Fill(Ribbon(Moved(seam, {-2, 0}), {.6, 1, .6}), Light(cloth.colour, .5), .35);
  }
  return art;
}

}  // namespace

// Gives what is to be hidden, not what stays: one region on each side, outside the coat. Its inner
// edge is moved 3 into the coat, so that no thin strip of skirt is left along the side.
Path Jacket::Hides(const Body& body) const {
  constexpr double reach = 480, inwards = 3, toTheFloor = 1100;
  const SideLines coat = SidesOf(body, CutOf(body, *this));
  Path hidden;
  for (double s : sides) {
    // From the waist down, and then as a skirt falls that comes out from under it: all the way to the floor,
    // or wide ones would have corners there.
    Points edge = Moved(Without(s < 0 ? coat.left : coat.right, 2), {-s * inwards, 0});
    const Point top = edge.front(), hem = edge.back();
    hidden += Shape(Joined({WithCornersAtEnds(edge),
                            {hem + Point{s * 10, 18},
                             hem + Point{s * 27, 66},
                             hem + Point{s * 56, 160},
                             hem + Point{s * 116, 380},
                             {hem.x + s * 300, hem.y + toTheFloor, corner},
                             {top.x + s * reach, hem.y + toTheFloor, corner},
                             {top.x + s * reach, top.y, corner}}}));
  }
  return hidden;
}

Drawing Jacket::operator()(const Body& body) const {
  auto [left, right] = SidesOf(body, CutOf(body, *this));
  Fronts fronts = FrontsOf(body, *this, left.back(), right.back());
  // Corners are set before the outline and the piece are made, since both take the lines as they
  // are then. Without them the sides would run into the hem in a curve.
  left.back().isCorner = right.back().isCorner = corner;
  Path shape = Shape(Joined({Lifted(body, -1),
                             {Corner(fronts.top)},
                             Reversed(Lifted(body, 1)),
                             right,
                             fronts.hem,
                             Reversed(left)}));
  Piece piece{{left, right}, shape, {.sag = 8}, {}};

  // Down takes the place of folds, the relief of the bust and the shaping seams, so quilting turns
  // them off here and below.
  Folds folds = WaistPulls(body, quilting ? 0 : .8);
  if (!skirt.empty() && !quilting)
    for (Fold& fold : Draped(Without(left, 2), Without(right, 2),
                             {.folds = 6, .width = 11, .from = .3, .depth = .6, .seed = 3}))
      folds.push_back(std::move(fold));

  Drawing inside = Roundness(left, right, cloth, .8) + BustUnderCloth(body, cloth.colour, quilting ? 0 : .7);
  // An open front has no line to draw, as its top and parting are the same point.
  if (front != Front::Open) {
    Points opening{fronts.top, Mix(fronts.top, fronts.parting, .5), fronts.parting};
    inside += Soft(Ribbon(Moved(opening, {6, 0}), 9), Dark(cloth.colour, .6), 3, .3) +
              Fill(Ribbon(opening, {1.5, 2.6, 2.2}), Dark(cloth.colour, .7)) +
              DrawStitches(Moved(opening, {-5, 0}), Light(cloth.colour, .4), 1.1);
  }
  inside += quilting ? DrawDown(left, right, quilting, cloth.colour) : DrawPrincessSeams(piece, cloth);
  inside += DrawAll(prints, body, piece) + DrawPockets(body, *this);

  Drawing art = DrawShirtTail(body, *this) + DrawUnder(body, *this) + ShadowOnSkin(body, shape) +
                DrawCloth(shape, cloth,
                          {.folds = folds,
                           .print = PrintOf(cloth, GrainOf(piece, piece.hem)),
                           .inside = inside + ArmShadow(body, cloth.colour)});
  if (piping) art += Stroke(Line(WithCornersAtEnds(fronts.hem)), *piping, 3);
  art += DrawCollar(body, *this) + DrawClosing(*this, fronts);
  if (hasEpaulettes) art += DrawEpaulettes(body, *this);
  if (belt) {
    Cloth strap{*belt, cloth.fabric};
    Path buckle = Rectangle(-11, -12, 22, 24, 3);
    Point at = body.At(.1, 8.12);
    // The band comes first, then the loose end that falls from the buckle, and the buckle over
    // both. It is drawn round the origin, so moving it puts its middle on the belt.
    art +=
        DrawCloth(Ribbon(AcrossTrunk(body, 7.95, .17, ease), 18), strap, {.outline = 2.2}) +
        DrawCloth(Ribbon({at, at + Point{26, 18}, at + Point{32, 56}}, {16, 15, 13}), strap, {.outline = 2});
    art += Stroke(buckle, buttons, 4).Moved(at);
  }
  art += DrawAll(trims, body, piece);
  art = BehindArms(body, art, .42);

  // A copy, as the jacket itself is const here. Quilting and buttons replace what the sleeves had
  // set: quilted and zipped jackets have none at the cuffs. Fur goes to the sleeves too, unless it
  // edges a hood.
  Sleeve worn = sleeves;
  worn.quilting = quilting ? 7 : 0;
  worn.buttons = quilting || front == Front::Zipped ? std::optional<Colour>{} : buttons;
  if (fur && collar != Collar::Hood) worn.fur = fur;
  return art + DrawSleeves(body, worn, cloth);
}
