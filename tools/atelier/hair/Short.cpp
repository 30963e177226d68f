/*
 * Builds five hairstyles that end between the ears and the shoulders, and lists them under their
 * names. Each builder takes a colour and returns two pictures, first what lies behind the head and
 * then what lies in front. The bobs are guide lines handed to DrawLock, and differ in where their
 * ends and parting lie. Sums of locks are laid in the order written, the last on top.
 */
#include "hair/Blocks.h"
#include "hair/Styles.h"

namespace {

// Hair that ends at one length around the chin, bent inwards.
Locks DrawBob(const HairColour& colour, double leftEnd, double rightEnd, double part, Comb comb) {
  // s is 1 for the half at positive x and -1 for the other. The comb is a copy, so raising its
  // seed stays in here: with bobComb the halves use seeds 7 and 8 and are not mirror images.
  Locks front;
  for (double s : {1.0, -1.0}) {
    double end = s > 0 ? rightEnd : leftEnd;
    comb.seed += 1;
    // The three guides run from the face outwards. They all begin at x = part, so the halves meet
    // there, and the parting's pull fades downwards: with part -20 the first guide's second point
    // is at 24 on one side and -48 on the other. An end of 362 gives tips at 354, 368 and 362,
    // which rounds the lower edge.
    front += DrawLock({{{part, 58},
                        {s * 36 + part * .6, 58},
                        {s * 84, 98},
                        {s * 108, 168},
                        {s * 114, 240},
                        {s * 108, end - 38},
                        {s * 84, end - 8}},
                       {{part, 24},
                        {s * 52 + part * .5, 16},
                        {s * 113, 80},
                        {s * 136, 178},
                        {s * 147, 258},
                        {s * 139, end - 30},
                        {s * 112, end + 6}},
                       {{part, -17},
                        {s * 46 + part * .5, -20},
                        {s * 118, 30},
                        {s * 152, 152},
                        {s * 172, 258},
                        {s * 168, end - 34},
                        {s * 140, end}}},
                      colour, comb);
  }
  return front;
}

constexpr Comb bobComb{
    .strands = 34, .seed = 6, .wave = 2, .waves = 1, .clumps = 1, .tip = .08, .gathering = .15};

HairPictures Bob(const HairColour& colour) {
  return {DrawBehind(colour, 336, -10, {.seed = 7}), DrawBob(colour, 362, 362, -20, bobComb)};
}

HairPictures BobWithBangs(const HairColour& colour) {
  HairPictures bob = Bob(colour);
  // The bangs come last, so they cover the roots of the front.
  return {bob.behind, bob.front + DrawBangs(colour)};
}

HairPictures LongBob(const HairColour& colour) {
  Comb comb{.strands = 36, .seed = 60, .wave = 9, .waves = 1.7, .clumps = 3, .tip = .22, .gathering = .4};
  return {DrawBehind(colour, 436, 4, {.seed = 61, .wave = 7}),
          DrawCurtains({.end = 430, .volume = 10, .comb = comb, .part = 40, .lift = 6}, colour)};
}

// Short at one side, long at the other.
HairPictures SlantedBob(const HairColour& colour) {
  // The half at negative x ends at 318 and the other at 408; the parting moves to the short side.
  return {DrawBehind(colour, 330, -8, {.seed = 7}), DrawBob(colour, 318, 408, -44, bobComb)};
}

HairPictures Pixie(const HairColour& colour) {
  // The locks in front of the ears share seed 70, so both sides are combed with the same random
  // numbers.
  Locks front;
  for (double s : sides)
    front += DrawLock({{{s * 98, 84}, {s * 108, 140}, {s * 108, 214}},
                       {{s * 112, 50}, {s * 126, 130}, {s * 118, 226}},
                       {{s * 110, 20}, {s * 138, 110}, {s * 128, 216}}},
                      colour,
                      {.strands = 20, .seed = 70, .clumps = 2, .tip = .4, .gathering = .7, .outline = 1.8});
  // These guides all start close to (50, -17) and fan out to negative x, so the fringe sweeps to
  // one side.
  Locks top = DrawLock({{{46, -16}, {-10, 4}, {-62, 50}, {-100, 112}, {-114, 160}},
                        {{48, -18}, {10, 20}, {-36, 72}, {-74, 118}, {-92, 146}},
                        {{52, -18}, {30, 36}, {-4, 84}, {-40, 118}, {-58, 132}},
                        {{56, -16}, {52, 40}, {34, 88}, {8, 116}, {-8, 124}}},
                       colour,
                       {.strands = 44,
                        .seed = 71,
                        .wave = 3,
                        .waves = 1,
                        .clumps = 5,
                        .tip = .4,
                        .gathering = .75,
                        .outline = 1.8});
  Locks side =
      DrawLock({{{44, -14}, {62, 40}, {90, 90}, {108, 150}},
                {{40, -20}, {88, 10}, {120, 70}, {124, 150}},
                {{0, -24}, {86, -18}, {136, 50}, {136, 140}}},
               colour, {.strands = 30, .seed = 72, .clumps = 2, .tip = .3, .gathering = .6, .outline = 1.8});
  Locks crown = DrawLock({{{50, -22}, {-20, -22}, {-84, 8}, {-120, 70}, {-132, 130}},
                          {{50, -16}, {-10, 10}, {-66, 52}, {-104, 110}, {-114, 160}}},
                         colour, {.strands = 26, .seed = 73, .clumps = 1, .tip = .2, .outline = 1.8});
  // The top comes last because its strands must cover the roots of crown and side. Nothing hangs
  // behind the head.
  return {{}, front + side + crown + top};
}

}  // namespace

std::vector<HairStyle> ShortHair() {
  return {{"bob", Bob},
          {"bob_bangs", BobWithBangs},
          {"long_bob", LongBob},
          {"slanted_bob", SlantedBob},
          {"pixie", Pixie}};
}
