#include "hair/Blocks.h"
#include "hair/Styles.h"

namespace {

constexpr Colour rose = "#e58aa0";

// Two strands before the ears, left out of what is tied.
Drawing Wisps(const HairColour& colour, double end, double width = 4.4) {
  return DrawWisps({{{-88, 92}, {-111, 144}, {-112, 204}, {-104, end}},
                    {{90, 94}, {112, 146}, {114, 208}, {106, end + 8}}},
                   colour, width);
}

HairPictures Ponytail(const HairColour& colour) {
  Locks tail = DrawTail({.root = {8, -16},
                         .end = {176, 600},
                         .width = 44,
                         .rise = 40,
                         .comb = {.strands = 38, .seed = 5, .wave = 12, .waves = 1.5, .clumps = 3}},
                        colour);
  return {tail, DrawCombedBack(colour) + Wisps(colour, 270) +
                    DrawBand({4, -24}, 28, HairLight(colour, Depth::Low).stops[1].colour)};
}

HairPictures LowPonytail(const HairColour& colour) {
  Locks tail = DrawLock({{{96, 268}, {84, 340}, {70, 460}, {92, 600}},
                         {{118, 262}, {122, 350}, {116, 480}, {122, 636}},
                         {{134, 250}, {158, 340}, {164, 470}, {156, 606}}},
                        colour, {.strands = 34, .seed = 81, .wave = 10, .waves = 1.4, .clumps = 2});
  Locks gathered = DrawLock({{{106, 160}, {113, 220}, {100, 272}}, {{126, 130}, {142, 210}, {130, 276}}},
                            colour, {.strands = 14, .seed = 5, .clumps = 1, .tip = 0, .outline = 1.4});
  return {{},
          DrawCombedBack(colour) + gathered + tail + DrawBand({116, 272}, 22, rose) +
              DrawWisps({{{-90, 92}, {-112, 146}, {-113, 206}, {-106, 280}}}, colour, 4.4)};
}

HairPictures Pigtails(const HairColour& colour) {
  Locks behind;
  Drawing bands;
  for (double s : sides) {
    Comb comb{.strands = 30, .seed = s > 0 ? 84 : 85, .wave = 13, .waves = 1.6, .clumps = 2};
    behind += DrawTail({.root = {s * 104, 38}, .end = {s * 192, 410}, .width = 40, .rise = 24, .comb = comb},
                       colour);
    bands += DrawBand({s * 113, 36}, 18, rose);
  }
  return {behind, DrawCombedBack(colour) + Wisps(colour, 250) + bands};
}

HairPictures Bun(const HairColour& colour) {
  return {DrawKnot({0, -56}, 54, colour, 6), DrawCombedBack(colour) + Wisps(colour, 262)};
}

HairPictures SpaceBuns(const HairColour& colour) {
  return {DrawKnot({-86, -22}, 44, colour, 6) + DrawKnot({86, -22}, 44, colour, 9),
          DrawCombedBack(colour) + Wisps(colour, 290, 5.4)};
}

Locks DrawParted(const HairColour& colour, double part) {
  Locks front;
  for (double s : {-1.0, 1.0})
    front +=
        DrawLock({{{part, 60}, {part * .4 + s * 40, 62}, {s * 88, 106}, {s * 107, 160}, {s * 113, 216}},
                  {{part, 22}, {part * .4 + s * 50, 18}, {s * 109, 80}, {s * 127, 154}, {s * 125, 226}},
                  {{part, -18}, {part * .4 + s * 52, -22}, {s * 122, 34}, {s * 142, 142}, {s * 130, 232}}},
                 colour,
                 {.strands = 34,
                  .seed = s > 0 ? 9 : 10,
                  .wave = 2,
                  .waves = 1,
                  .clumps = 1,
                  .tip = 0,
                  .outline = 1.8});
  return front;
}

HairPictures Chignon(const HairColour& colour) {
  Locks knot = DrawLock(
      {{{-70, 200}, {-40, 300}, {40, 300}, {74, 200}}, {{-114, 210}, {-74, 372}, {74, 372}, {114, 210}}},
      colour.Shaded(), {.strands = 22, .seed = 8, .clumps = 1, .tip = 0});
  return {knot,
          DrawParted(colour, -30) + DrawWisps({{{106, 150}, {119, 214}, {108, 276}, {114, 326}}}, colour, 4)};
}

HairPictures SleekBun(const HairColour& colour) {
  return {DrawKnot({0, 322}, 82, colour.Shaded(), 12), DrawParted(colour, 0)};
}

HairPictures Braid(const HairColour& colour) {
  Locks gathered = DrawLock({{{107, 170}, {116, 226}, {94, 306}}, {{126, 140}, {142, 226}, {136, 318}}},
                            colour, {.strands = 16, .seed = 5, .clumps = 1, .tip = 0, .outline = 1.4});
  Locks plait = DrawPlait({{115, 296}, {124, 372}, {128, 480}, {116, 590}, {112, 650}}, 31, colour);
  return {{},
          DrawCombedBack(colour, 4) + gathered + plait +
              DrawWisps({{{-92, 92}, {-112, 150}, {-110, 220}, {-116, 280}}}, colour, 4.4)};
}

HairPictures TwoBraids(const HairColour& colour) {
  Locks front = DrawParted(colour, 0);
  for (double s : sides)
    front += DrawPlait({{s * 120, 222}, {s * 128, 300}, {s * 118, 420}, {s * 112, 530}}, 25, colour, rose);
  return {{}, front};
}

// A plait laid around the head like a crown.
HairPictures CrownBraid(const HairColour& colour) {
  Locks front = DrawCombedBack(colour, -6);
  front += DrawPlait({{-122, 128}, {-116, 62}, {-74, 10}, {0, -12}, {74, 10}, {116, 62}, {122, 128}}, 23,
                     colour, {});
  return {DrawKnot({0, 250}, 82, colour.Shaded(), 4), front + Wisps(colour, 300)};
}

}  // namespace

std::vector<HairStyle> TiedHair() {
  return {{"ponytail", Ponytail},    {"low_ponytail", LowPonytail}, {"pigtails", Pigtails},  {"bun", Bun},
          {"space_buns", SpaceBuns}, {"chignon", Chignon},          {"sleek_bun", SleekBun}, {"braid", Braid},
          {"two_braids", TwoBraids}, {"crown_braid", CrownBraid}};
}
