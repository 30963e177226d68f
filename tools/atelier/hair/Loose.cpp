#include "hair/Blocks.h"
#include "hair/Styles.h"

namespace {

HairPictures LongWaves(const HairColour& colour) {
  Comb comb{.strands = 38, .seed = 4, .wave = 15, .waves = 1.8, .clumps = 3};
  return {DrawBehind(colour, 680, 18, {.seed = 3, .wave = 12}),
          DrawCurtains({.end = 620, .volume = 12, .comb = comb, .part = -30, .lift = 5}, colour)};
}

HairPictures BeachWaves(const HairColour& colour) {
  Comb comb{.strands = 36, .seed = 14, .wave = 12, .waves = 2.7, .clumps = 4};
  return {DrawBehind(colour, 540, 20, {.seed = 13, .wave = 12}),
          DrawCurtains({.end = 500, .volume = 18, .comb = comb, .part = 0, .swept = 6}, colour)};
}

// Big curls: every clump swings on its own.
HairPictures Glam(const HairColour& colour) {
  struct Curl {
    double inner, outer, end, wave;
  };
  constexpr Curl curls[] = {{150, 196, 560, 20}, {96, 146, 600, 22}, {122, 178, 640, 24}};
  Locks front;
  for (double s : {1.0, -1.0}) {
    for (int i = 0; i < 3; ++i) {
      const Curl& c = curls[i];
      double lift = 22.0 * i;
      Points inner{
          {-14, 58 - lift},           {s * (44 + 8 * i), 56 - lift}, {s * (96 + 10 * i), 104 - 20.0 * i},
          {s * (120 + 8 * i), 190},   {s * (c.inner - 14), 300},     {s * (c.inner - 8), 440},
          {s * (c.inner - 12), c.end}};
      Points outer{{-13, 36 - lift},          {s * (52 + 8 * i), 30 - lift}, {s * (114 + 12 * i), 88 - lift},
                   {s * (134 + 10 * i), 186}, {s * (c.outer + 4), 300},      {s * (c.outer + 8), 440},
                   {s * c.outer, c.end + 10}};
      front += DrawLock({inner, outer}, colour,
                        {.strands = 18,
                         .seed = (s > 0 ? 32 : 36) + i,
                         .wave = c.wave,
                         .waves = 2.5,
                         .phase = i * 1.9 + (s > 0 ? .8 : 0),
                         .clumps = 1,
                         .tip = .2,
                         .gathering = .8});
    }
  }
  return {DrawBehind(colour, 610, 34, {.seed = 31, .wave = 18}), front};
}

// Many narrow curls that wind down to the shoulders.
HairPictures Ringlets(const HairColour& colour) {
  constexpr int count = 6;
  Locks front;
  for (double s : sides)
    for (int i = 0; i < count; ++i) {
      double t = double(i) / (count - 1), root = Mix(54, 4, t), x = 128 + 15.0 * ((i * 2) % 5),
             end = 470 + 30.0 * (i % 3);
      Points inner{{-20, root},
                   {s * Mix(40, 52, t), Mix(54, 0, t)},
                   {s * Mix(92, 118, t), Mix(104, 44, t)},
                   {s * (x - 4), 210},
                   {s * (x - 2), 330},
                   {s * x, end}};
      Points outer{{-20, root - 20},
                   {s * Mix(48, 60, t), Mix(32, -22, t)},
                   {s * Mix(108, 134, t), Mix(86, 28, t)},
                   {s * (x + 26), 206},
                   {s * (x + 32), 330},
                   {s * (x + 26), end + 6}};
      front += DrawLock({inner, outer}, colour,
                        {.strands = 12,
                         .seed = 110 + i + (s > 0 ? 10 : 0),
                         .wave = 11,
                         .waves = 4.6,
                         .phase = i * 1.7,
                         .clumps = 1,
                         .tip = .16,
                         .gathering = .8});
    }
  return {DrawBehind(colour, 520, 26, {.seed = 109, .wave = 12}), front};
}

HairPictures Sleek(const HairColour& colour) {
  return {
      DrawBehind(colour, 690, -10, {.seed = 3, .wave = 2}),
      DrawCurtains(
          {.end = 640,
           .volume = -16,
           .comb =
               {.strands = 36, .seed = 4, .wave = 2, .waves = 1.3, .clumps = 4, .tip = .04, .gathering = .4},
           .part = 0},
          colour)};
}

HairPictures SideSwept(const HairColour& colour) {
  Locks wide = DrawLock(
      {{{-52, 76}, {0, 62}, {64, 86}, {104, 160}, {116, 260}, {84, 380}, {92, 500}, {78, 610}},
       {{-50, 34}, {10, 10}, {96, 56}, {134, 174}, {150, 280}, {128, 400}, {142, 520}, {126, 664}},
       {{-46, -12}, {30, -36}, {126, 24}, {162, 156}, {184, 290}, {172, 410}, {190, 530}, {168, 624}}},
      colour, {.strands = 46, .seed = 13, .wave = 16, .waves = 1.9, .clumps = 3});
  Locks narrow = DrawLock({{{-52, 76}, {-80, 96}, {-106, 150}, {-114, 214}, {-118, 300}},
                           {{-50, 34}, {-92, 50}, {-124, 130}, {-133, 214}, {-138, 320}},
                           {{-46, -12}, {-98, 2}, {-136, 90}, {-148, 200}, {-154, 304}}},
                          colour, {.strands = 26, .seed = 14, .wave = 3, .waves = 1, .clumps = 2});
  return {DrawBehind(colour, 640, 4, {.seed = 13, .wave = 10}), narrow + wide};
}

HairPictures HalfUp(const HairColour& colour) {
  Comb comb{.strands = 34, .seed = 15, .wave = 14, .waves = 1.8, .clumps = 3};
  return {DrawBehind(colour, 690, 16, {.seed = 15, .wave = 12}),
          DrawCurtains({.end = 580, .volume = 10, .comb = comb}, colour) + DrawCombedBack(colour, 6)};
}

HairPictures HalfUpKnot(const HairColour& colour) {
  Comb comb{.strands = 34, .seed = 25, .wave = 10, .waves = 1.5, .clumps = 3};
  Locks behind = DrawBehind(colour, 560, 12, {.seed = 25, .wave = 8}) + DrawKnot({0, -50}, 44, colour, 8);
  return {behind, DrawCurtains({.end = 480, .volume = 8, .comb = comb}, colour) + DrawCombedBack(colour)};
}

HairPictures LongBangs(const HairColour& colour) {
  HairPictures sleek = Sleek(colour);
  return {sleek.behind, sleek.front + DrawBangs(colour)};
}

HairPictures CurtainBangs(const HairColour& colour) {
  Comb comb{.strands = 38, .seed = 44, .wave = 10, .waves = 1.5, .clumps = 3};
  return {DrawBehind(colour, 620, 14, {.seed = 43, .wave = 9}),
          DrawCurtains({.end = 560, .volume = 12, .comb = comb, .part = 0, .swept = 8}, colour) +
              DrawCurtainBangs(colour)};
}

// Smooth at the crown, then one deep wave after the other, as on an old film poster.
HairPictures VintageWaves(const HairColour& colour) {
  Comb comb{.strands = 44,
            .seed = 52,
            .wave = 15,
            .waves = 2.6,
            .clumps = 1,
            .tip = .2,
            .gathering = .35,
            .gloss = 1.5};
  Comb narrow = comb;
  narrow.seed = 53;
  return {DrawBehind(colour, 470, 14, {.seed = 51, .wave = 10}),
          DrawCurtain(-1, {.end = 420, .volume = 8, .comb = narrow, .part = -58, .lift = 0}, colour) +
              DrawCurtain(1, {.end = 450, .volume = 26, .comb = comb, .part = -58, .lift = 10}, colour)};
}

}  // namespace

std::vector<HairStyle> LooseHair() {
  return {{"long_waves", LongWaves},
          {"beach_waves", BeachWaves},
          {"glam", Glam},
          {"sleek", Sleek},
          {"side_swept", SideSwept},
          {"half_up", HalfUp},
          {"half_up_knot", HalfUpKnot},
          {"long_bangs", LongBangs},
          {"curtain_bangs", CurtainBangs},
          {"ringlets", Ringlets},
          {"vintage_waves", VintageWaves}};
}
