/*
 * Builds five styles of curled or plaited hair and lists them under their names. Curls, afro and
 * puffs are clouds of ringlets, while the braids and rows follow lines worked out from their
 * index. Dark ground is laid under the hair first, so that gaps show shade and not skin. The scalp
 * shape serves three styles, both as this ground and as the front silhouette, so a change to it
 * reaches them all.
 */
#include "draw/Random.h"
#include "hair/Blocks.h"
#include "hair/Styles.h"

namespace {

// The line runs up over the top of the head and comes back along the hairline, so the shape is a
// band: in the middle it covers y from about -20 to 62 and leaves the face open. The corners are
// its two lower ends.
const Path scalp = Shape({{-114, 184, corner},
                          {-124, 100},
                          {-84, 10},
                          {0, -20},
                          {84, 10},
                          {124, 100},
                          {114, 184, corner},
                          {104, 122},
                          {62, 74},
                          {0, 62},
                          {-62, 74},
                          {-104, 122}});

HairPictures Curls(const HairColour& colour) {
  // The disc's radius of 200 stays within the cloud's outer 216, so the edge is made of ringlets
  // and not of a smooth circle. The same holds for the grounds of the afro and the puffs.
  Drawing behind =
      Fill(Circle({0, 160}, 200), colour.darkest) +
      DrawCloud({.inner = 120, .outer = 216, .count = 420, .sparesFace = false}, colour.Shaded());
  // The ringlets may reach beyond the scalp, but the silhouette handed on is the scalp alone.
  return {{behind, {}}, {Fill(scalp, colour.darkest) + DrawCloud({.count = 620}, colour), scalp}};
}

HairPictures Afro(const HairColour& colour) {
  Path round = Ellipse({0, 104}, 196, 176);
  Drawing behind = Fill(round, colour.darkest) + DrawCloud({.middle = {0, 104},
                                                            .inner = 90,
                                                            .outer = 202,
                                                            .stretch = .9,
                                                            .count = 900,
                                                            .ringlet = 9,
                                                            .sparesFace = false},
                                                           colour.Shaded());
  Drawing front = Fill(scalp, colour.darkest) + DrawCloud({.middle = {0, 100},
                                                           .inner = 60,
                                                           .outer = 190,
                                                           .stretch = .9,
                                                           .count = 1500,
                                                           .ringlet = 9,
                                                           .lowest = 214},
                                                          colour);
  return {{behind, {}}, {front, scalp}};
}

HairPictures Puffs(const HairColour& colour) {
  // The puffs belong to the back picture, so the combed hair in front covers their inner edges.
  // Each has its own seed, so they are not copies.
  Drawing behind;
  for (double s : sides)
    behind += Fill(Circle({s * 106, -34}, 62), colour.darkest) + DrawCloud({.middle = {s * 106, -34},
                                                                            .inner = 0,
                                                                            .outer = 70,
                                                                            .stretch = 1,
                                                                            .count = 240,
                                                                            .ringlet = 10,
                                                                            .seed = s > 0 ? 4 : 5,
                                                                            .sparesFace = false},
                                                                           colour);
  return {{behind, {}}, DrawCombedBack(colour, -8)};
}

// Draws a plait too thin for DrawPlait's detail as a dark ribbon with a row of ovals, leaning left
// and right by turns.
Locks DrawThinBraid(const Points& line, const HairColour& colour, int seed) {
  Random random(seed);
  Points beads = Sample(line, int(LengthOf(line) / 12));
  Drawing art = Fill(Ribbon(line, {13, 13, 12, 9}, 20), colour.darkest);
  // Written as i + 1 because size() - 1 would wrap around if there were no beads.
  for (size_t i = 0; i + 1 < beads.size(); ++i) {
    // A random number is drawn for even beads only; the odd ones keep the plain middle tone.
    Colour tone = i % 2 ? colour.middle : Mix(colour.middle, colour.light, random.Share() * .6);
    Point along = Unit(beads[i + 1] - beads[i]);
    // 57.3 turns radians into degrees. The oval's longer radius is upright, so 90 is taken off: a
    // line running straight down has angle 90 and gives 0, to which the lean of 26 is added or
    // taken away.
    art += Fill(Ellipse(Mix(beads[i], beads[i + 1], .5), 4.7, 6.6,
                        std::atan2(along.y, along.x) * 57.3 - 90 + (i % 2 ? 26 : -26)),
                tone);
  }
  return {art, Ribbon(line, 13, 16)};
}

// Many thin plaits, parted in the middle.
HairPictures BoxBraids(const HairColour& colour) {
  constexpr int count = 8, countBehind = 24;
  Locks behind = DrawBehind(colour, 560, 0, {.seed = 95}), front;
  for (int i = 0; i < countBehind; ++i) {
    // Dividing by countBehind - 1 puts the first plait at -150 and the last exactly at 150.
    double x = Mix(-150, 150, i / (countBehind - 1.0));
    // The ends take turns at 625, 639 and 653, so they form no straight edge. The seeds here are 0
    // to 23, apart from the 30 to 37 used in front.
    behind += DrawThinBraid({{x * .8, 120}, {x * 1.02, 330}, {x, 625 + (i % 3) * 14.0}}, colour.Shaded(), i);
  }
  for (double s : sides)
    for (int i = 0; i < count; ++i) {
      // t is 0 for the plait at the top of the parting and 1 for the one nearest the forehead. The
      // roots step down the parting from y -22 to 54, and each later plait lies over the one
      // before and falls closer to the face.
      double t = double(i) / (count - 1);
      Point root{s * Mix(2, 4, t), Mix(-22, 54, t)}, bend{s * Mix(58, 44, t), Mix(-26, 58, t)},
          temple{s * Mix(138, 100, t), Mix(58, 132, t)};
      front += DrawThinBraid({root,
                              bend,
                              temple,
                              {s * Mix(162, 113, t), 250},
                              {s * Mix(168, 96, t), 420},
                              {s * Mix(160, 92, t), 600 - 26 * std::abs(t - .5) + (i % 3) * 12}},
                             colour, 30 + i);
    }
  // This ground is wider than the scalp at the sides, because the plaits swing out to about 146
  // there and the gaps between them must stay dark.
  Path under = Shape({{0, -20},
                      {60, -20},
                      {126, 36},
                      {146, 150},
                      {116, 190},
                      {104, 118},
                      {62, 74},
                      {0, 60},
                      {-62, 74},
                      {-104, 118},
                      {-116, 190},
                      {-146, 150},
                      {-126, 36},
                      {-60, -20}});
  return {behind, Locks{Fill(under, colour.darkest), under} + front};
}

// Rows plaited close to the head, gathered in a high puff.
HairPictures Cornrows(const HairColour& colour) {
  Locks front{Fill(scalp, colour.darkest), scalp};
  constexpr int rows = 9;
  for (int i = 0; i < rows; ++i) {
    // From the temples to the middle, which lies on top.
    const double x = (i % 2 ? 1 : -1) * (1 - i / 2 * 2.0 / (rows - 1));
    // The roots follow the hairline: y is 126 at the temples, 63 halfway and 54 in the middle. All
    // rows end between y -24 and -14, within the puff's dark ellipse, so that they seem to run
    // into it.
    front += DrawPlait({{x * 108, 54 + 72 * std::pow(std::abs(x), 3.0)},
                        {x * 112, 20 + 66 * x * x},
                        {x * 46, -24 + 10 * std::abs(x)}},
                       8.5, colour, {});
  }
  Drawing puff = Fill(Ellipse({0, -62}, 84, 62), colour.darkest) + DrawCloud({.middle = {0, -64},
                                                                              .inner = 0,
                                                                              .outer = 92,
                                                                              .stretch = .74,
                                                                              .count = 330,
                                                                              .ringlet = 12,
                                                                              .sparesFace = false},
                                                                             colour);
  return {{puff, {}}, front};
}

}  // namespace

std::vector<HairStyle> TexturedHair() {
  return {
      {"curls", Curls}, {"afro", Afro}, {"puffs", Puffs}, {"box_braids", BoxBraids}, {"cornrows", Cornrows}};
}
