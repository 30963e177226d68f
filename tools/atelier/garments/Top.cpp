/*
 * Draws tops, and bands that lie around both upper arms. A top is cut as a bodice from a list of
 * rings with their ease; the resulting piece then places the relief, prints, bound edges and
 * trims, so it must be cut first. Layers go from skin to surface, and sleeves come last, over
 * everything else. The band is either sewn as a ruffle or built from an upper and a lower line of
 * matching points.
 */
#include "garments/Top.h"

#include <algorithm>

#include "garments/Contact.h"
#include "trims/Trims.h"

namespace {

// The bodice, its grain and the hem band share this value, so that print and band follow the same
// curve as the cut edge.
constexpr double hemSag = 8;

Cut CutOf(const Body& body, const Top& top) {
  double atWaist = top.waistEase.value_or(top.ease);
  // With an ease of 4 and no waist ease, the ring under the bust gets 3, because 4 * .6 is only
  // 2.4, and the waist gets 4.
  Cut cut{{Ring::Bust, 3}, {Ring::Under, std::max(3.0, atWaist * .6)}, {Ring::Waist, atWaist}};
  // Men's shirts are longer, and hang straight.
  int end = int(top.end);
  if (!body.HasBust()) {
    cut = {{Ring::Bust, 4}, {Ring::Under, 6}, {Ring::Waist, std::max(7.0, atWaist)}};
    // The hem goes one ring lower than asked, but is kept between belly and hip. The loop below
    // then gives the rings under the waist the general ease, not that of the waist; a top that
    // ends at the waist adds none.
    end = std::clamp(end + 1, int(Ring::Belly), int(Ring::Hip));
  }
  for (int ring = int(Ring::Waist) + 1; ring <= end; ++ring) cut.push_back({Ring(ring), top.ease});
  return DrawnIn(body, cut);
}

// The neck is bound and the hem stitched, as on any well-made shirt.
Drawing DrawEdges(const Piece& piece, const Cloth& cloth) {
  constexpr double binding = 15;
  Colour seam = Dark(cloth.colour, .5);
  Path neck = Line(piece.neckline);
  Points hem{Mix(piece.left.back(), piece.left.front(), .03), piece.At(0, 1) + Point{0, -9},
             Mix(piece.right.back(), piece.right.front(), .03)};
  // The wider dark stroke lies under the light one and shows as a rim of 1.3 on each side of the
  // binding.
  return Stroke(neck, seam, binding + 2.6, .45) + Stroke(neck, Light(cloth.colour, .06), binding) +
         Dashed(Line(hem), Mix(cloth.colour, seam, .55), 1.2, {4, 3});
}

Drawing DrawHemBand(const Piece& piece, double height, Colour colour) {
  Point left = piece.left.back(), right = piece.right.back();
  Points line{left + Point{1, 0}, Mix(left, right, .5) + Point{0, hemSag}, right + Point{-1, 0}};
  return DrawCloth(Ribbon(Moved(line, {0, -height * .4}), height), {colour, knit}, {.outline = 2});
}

}  // namespace

std::vector<Path> CutStraps(const Body& body, double width) {
  // A width of zero or less means no straps, and callers rely on this instead of testing for
  // themselves.
  if (width <= 0) return {};
  std::vector<Path> straps;
  for (int side : sides)
    straps.push_back(Ribbon(
        {body.At(side * .6, 5.1), body.At(side * .72, 4.2), body.At(side * .86, 3.1) + Point{0, -2}}, width));
  return straps;
}

Drawing Top::operator()(const Body& body) const {
  Piece piece = CutBodice(body, {neck, CutOf(body, *this), {.sag = hemSag}, shoulder, sleeves ? .92 : .8});
  std::vector<Path> strapShapes = CutStraps(body, straps);
  Drawing inside = Roundness(piece.left, piece.right, cloth, .8) + BustUnderCloth(body, cloth.colour) +
                   DrawAll(prints, body, piece);
  if (neck == Neck::Crew || neck == Neck::Scoop || neck == Neck::V || neck == Neck::Boat)
    inside += DrawEdges(piece, cloth);
  // Long sleeves cover the arms down to the hand, so the shadow of the arms on the body is left
  // out with them.
  if (!sleeves || !sleeves->IsLong()) inside += ArmShadow(body, cloth.colour);

  Folds folds = WaistPulls(body);
  if (neck == Neck::Cowl)
    for (Fold& fold : CowlFolds(body)) folds.push_back(std::move(fold));
  Drawing art = ShadowOnSkin(body, piece.shape + Union(strapShapes));
  // Straps are drawn before the bodice, which then covers their lower ends.
  for (const Path& strap : strapShapes)
    art += DrawCloth(strap, cloth.Plain(), {.outline = 1.8, .volume = .35});
  art +=
      DrawCloth(piece.shape, cloth,
                {.folds = folds, .print = PrintOf(cloth, GrainOf(piece, {.sag = hemSag})), .inside = inside});
  if (hemBand > 0) art += DrawHemBand(piece, hemBand, cloth.colour);
  art = BehindArms(body, art + DrawAll(trims, body, piece), sleeves ? .42 : .12);
  return sleeves ? art + DrawSleeves(body, *sleeves, cloth) : art;
}

Drawing OffShoulder::operator()(const Body& body) const {
  constexpr double leftArm = .2, rightArm = .18;
  Points across{body.At(-.66, 4.95), body.At(0, 5.35), body.At(.66, 4.95)};
  if (gathers) {
    Points line = Joined({{body.Edge(Limb::LeftArm, leftArm, -1, 3)},
                          Moved(across, {0, -6}),
                          {body.Edge(Limb::RightArm, rightArm, 1, 3)}});
    Ruffle ruffle = SewRuffle(line, height, cloth, gathers);
    return ShadowOnSkin(body, ruffle.shape) + ruffle.art;
  }

  const auto& joints = body.Pose(Limb::LeftArm).joints;
  // Turns the height into a share of the upper arm, the unit that Edge works in: a height of 34 on
  // an upper arm of 170 gives .2, so the left lower edge lies at .4.
  double down = height / Distance(joints[0], joints[1]);
  Points middle = Joined({{body.Axis(Limb::LeftArm, .22)}, across, {body.Axis(Limb::RightArm, .2)}});
  Points top = Joined({{body.Edge(Limb::LeftArm, leftArm, -1, 2.5)},
                       Moved(middle, {0, -height * .2}),
                       {body.Edge(Limb::RightArm, rightArm, 1, 2.5)}});
  Points bottom = Joined({{body.Edge(Limb::LeftArm, leftArm + down, -1, 3)},
                          Moved(middle, {0, height * .82}),
                          {body.Edge(Limb::RightArm, rightArm + down, 1, 3)}});
  Folds folds;
  for (double share : {.3, .62}) {
    Points line;
    // Both lines are built around the same five middle points with one more at each end, so equal
    // indices face each other. A point added to one must be added to the other.
    for (size_t i = 0; i < top.size(); ++i) line.push_back(Mix(top[i], bottom[i], share));
    folds.push_back({line, height * .2, .9, .5});
  }
  Path band = Strip(top, bottom);
  return ShadowOnSkin(body, band) + DrawCloth(band, cloth, {.folds = folds});
}
