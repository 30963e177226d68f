/*
 * Builds ten styles with tied, knotted or plaited hair and lists them under their names. Most
 * begin with hair combed back or parted, and add tails, plaits, bands and loose strands to it. The
 * place of each piece in a sum matters, since later ones cover earlier ones, and so does the
 * picture it goes into, behind the head or in front. Where a nape, a tail and a band must meet,
 * they share one point.
 */
#include "hair/Blocks.h"
#include "hair/Styles.h"

namespace {

// The game dyes hair, and leaves what is pale as it is.
constexpr Colour rose = "#f4b4c3";

// Fine strands left out of what is tied. They are no longer than a mask covers: below it, their tips alone
// would look like scratches.
Locks DrawTendrils(int side, const HairColour& colour) {
  // The points are written for the side with positive x, and OnSide brings them to the side asked
  // for.
  auto line = [&](Points points) { return OnSide(std::move(points), side); };
  return DrawWisps({line({{84, 84}, {101, 126}, {102, 172}, {93, 202}, {95, 221}}),
                    line({{89, 90}, {105, 134}, {105, 174}, {99, 204}}),
                    line({{80, 80}, {95, 118}, {94, 156}, {86, 184}})},
                   colour, 3.6);
}
Locks DrawTendrils(const HairColour& colour) { return DrawTendrils(-1, colour) + DrawTendrils(1, colour); }

HairPictures Ponytail(const HairColour& colour) {
  // The tail falls behind the head, so that it also comes out under a hat.
  Locks tail = DrawTail({{4, -24}, {62, -70}, {132, -22}, {152, 96}, {150, 270}, {142, 440}, {150, 600}}, 88,
                        colour, {.strands = 38, .seed = 5, .wave = 8, .waves = 1.5, .clumps = 3});
  // The band sits on the tail's first point. Its colour is the crown tone of HairLight's Low row,
  // which is the darkest one; it is found by position, so the order of the stops there matters.
  return {tail, DrawCombedBack(colour) + DrawTendrils(colour) +
                    DrawBand({4, -25}, 28, HairLight(colour, Depth::Low).stops[1].colour, -6)};
}

HairPictures LowPonytail(const HairColour& colour) {
  // The nape, the tail and the band all take this point, so the knot can be moved in one place.
  constexpr Point tied{102, 298};
  Locks tail = DrawTail({tied, {114, 360}, {121, 470}, {112, 620}}, 84, colour,
                        {.strands = 34, .seed = 81, .wave = 9, .waves = 1.4, .clumps = 2});
  // The tail hangs in front here, so it follows the combed hair, and the band follows the tail to
  // cover its start.
  return {DrawNape(colour, tied, 34),
          DrawCombedBack(colour) + tail + DrawBand(tied, 23, rose, 14) + DrawTendrils(colour)};
}

HairPictures Pigtails(const HairColour& colour) {
  Locks behind;
  // The bands are collected apart from the tails: the tails go behind the head, while the bands
  // must lie on the combed hair.
  Drawing bands;
  for (double s : sides) {
    Comb comb{.strands = 30, .seed = s > 0 ? 84 : 85, .wave = 9, .waves = 1.6, .clumps = 2};
    behind += DrawTail(
        {{s * 108, 32}, {s * 146, 16}, {s * 162, 90}, {s * 158, 210}, {s * 166, 320}, {s * 152, 424}}, 78,
        colour, comb);
    bands += DrawBand({s * 113, 31}, 19, rose, s * 68);
  }
  return {behind, DrawCombedBack(colour) + DrawTendrils(colour) + bands};
}

HairPictures Bun(const HairColour& colour) {
  return {DrawKnot({0, -56}, 54, colour, 6), DrawCombedBack(colour) + DrawTendrils(colour)};
}

HairPictures SpaceBuns(const HairColour& colour) {
  return {DrawKnot({-86, -22}, 44, colour, 6) + DrawKnot({86, -22}, 44, colour, 9),
          DrawCombedBack(colour) + DrawTendrils(colour)};
}

// Smooth from the parting over the temples, and tucked behind the ears.
Locks DrawParted(const HairColour& colour, double part) {
  // Both halves begin at x = part and so meet there. The second points keep only .4 of it, so a
  // parting at -30 shifts them by -12. One clump with tip 0 neither gathers nor rounds its ends,
  // which gives the smooth surface. The guides may differ in their number of points, as DrawLock
  // samples them evenly.
  Locks front;
  for (double s : sides)
    front += DrawLock(
        {{{part, 60}, {part * .4 + s * 40, 62}, {s * 86, 102}, {s * 106, 150}, {s * 113, 186}},
         {{part, 22}, {part * .4 + s * 50, 18}, {s * 107, 78}, {s * 121, 142}, {s * 118, 206}},
         {{part, -18},
          {part * .4 + s * 52, -22},
          {s * 118, 34},
          {s * 134, 126},
          {s * 129, 190},
          {s * 112, 228}}},
        colour, {.strands = 40, .seed = s > 0 ? 9 : 10, .clumps = 1, .tip = 0, .outline = 1.8, .gloss = 1.2});
  return front;
}

HairPictures Chignon(const HairColour& colour) {
  Locks roll;
  for (double s : sides) {
    // Round at the side; the halves meet behind the neck.
    auto line = [s](double reach, double height) {
      // Each half runs 6 units past the middle, so the two overlap and leave no gap. A height of
      // -52 ends the line at y 244 and 76 ends it at 372: these are the roll's upper and lower
      // edges.
      return Points{{s * reach, 296},
                    {s * reach * .94, 296 + height * .5},
                    {s * reach * .5, 296 + height * .94},
                    {-s * 6, 296 + height}};
    };
    roll += DrawLock({line(110, -52), line(105, 8), line(110, 76)}, colour.Shaded(),
                     {.strands = 26, .seed = s > 0 ? 8 : 18, .clumps = 1, .tip = 0});
  }
  return {DrawNape(colour, {0, 292}, 150) + roll, DrawParted(colour, -30) + DrawTendrils(1, colour)};
}

HairPictures SleekBun(const HairColour& colour) {
  return {DrawNape(colour, {0, 310}, 140) + DrawKnot({0, 326}, 84, colour.Shaded(), 12),
          DrawParted(colour, 0)};
}

HairPictures Braid(const HairColour& colour) {
  // The plait starts here, and the nape is aimed 16 lower, under its first strands.
  constexpr Point begun{109, 268};
  Locks plait = DrawPlait({begun, {119, 372}, {126, 480}, {116, 590}, {112, 650}}, 31, colour);
  return {DrawNape(colour, begun + Point{1, 16}, 22),
          DrawCombedBack(colour, 4) + plait + DrawTendrils(colour)};
}

HairPictures TwoBraids(const HairColour& colour) {
  // The plaits start at y 214, above the lowest ends of the parted hair, which is laid after them
  // and hides where they begin.
  Locks front;
  for (double s : sides)
    front += DrawPlait({{s * 121, 214}, {s * 126, 310}, {s * 118, 420}, {s * 112, 530}}, 25, colour, rose);
  return {{}, front + DrawParted(colour, 0)};
}

// A plait laid around the head like a crown. It begins behind the ears.
HairPictures CrownBraid(const HairColour& colour) {
  Locks behind;
  for (double s : sides)
    behind += DrawPlait({{s * 62, 236}, {s * 100, 210}, {s * 119, 174}, {s * 124, 138}}, 23, colour, {});
  // The crown's ends at y 172 overlap the plaits behind, which rise to 138 at the same x, so the
  // two look like one.
  Points crown{{-124, 172}, {-125, 120}, {-114, 60}, {-74, 10}, {0, -12},
               {74, 10},    {114, 60},   {125, 120}, {124, 172}};
  return {behind, DrawCombedBack(colour, -6) + DrawPlait(crown, 23, colour, {}) + DrawTendrils(colour)};
}

}  // namespace

std::vector<HairStyle> TiedHair() {
  return {{"ponytail", Ponytail},    {"low_ponytail", LowPonytail}, {"pigtails", Pigtails},  {"bun", Bun},
          {"space_buns", SpaceBuns}, {"chignon", Chignon},          {"sleek_bun", SleekBun}, {"braid", Braid},
          {"two_braids", TwoBraids}, {"crown_braid", CrownBraid}};
}
