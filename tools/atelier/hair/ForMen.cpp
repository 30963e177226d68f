#include "draw/Random.h"
#include "hair/Blocks.h"
#include "hair/Styles.h"

namespace {

// Short hair at the temples that fades towards the ear.
Locks DrawSides(const HairColour& colour, double length = 1) {
  Locks temples;
  for (double s : sides) {
    Path shape = Shape({{s * 101, 92, corner},
                        {s * 108, 132},
                        {s * 107, 190, corner},
                        {s * 114, 190, corner},
                        {s * (116 + 6 * length), 130},
                        {s * (112 + 7 * length), 62},
                        {s * 92, 40, corner}});
    Drawing art = Fill(shape, colour.dark, .94) +
                  Soft(Ribbon({{s * 110, 176}, {s * 112, 196}}, 16), colour.middle, 4, .4).Inside(shape);
    for (int i = 0; i < 26; ++i) {
      double y = 56 + i * 5.2, x = 103 + (i % 3) * 5;
      art += Fill(Ribbon({{s * x, y}, {s * (x + 4), y + 13}}, {.3, 1.8, .2}, 4),
                  i % 2 ? colour.middle : colour.darkest, .6)
                 .Inside(shape);
    }
    temples += Locks{Stroke(shape, colour.darkest, 1.8) + art, shape};
  }
  return temples;
}

HairPictures Crop(const HairColour& colour) {
  Locks top = DrawLock(
      {{{-104, 100}, {-119, 40}, {-70, -20}},
       {{-80, 80}, {-72, 12}, {0, -36}},
       {{-32, 68}, {0, -2}, {62, -38}},
       {{24, 64}, {58, 10}, {106, -14}},
       {{74, 72}, {102, 32}, {124, 24}},
       {{104, 98}, {119, 74}, {124, 62}}},
      colour, {.strands = 64, .seed = 21, .wave = 3, .waves = 1, .clumps = 7, .tip = .3, .gathering = .8});
  return {{}, DrawSides(colour) + top};
}

HairPictures SidePart(const HairColour& colour) {
  Locks wide = DrawLock(
      {{{-60, 70}, {-10, 64}, {50, 70}, {98, 100}, {108, 128}},
       {{-60, 30}, {0, 6}, {74, 24}, {118, 74}, {122, 122}},
       {{-58, -14}, {10, -44}, {94, -24}, {130, 44}, {130, 112}}},
      colour,
      {.strands = 44, .seed = 101, .wave = 2, .waves = 1, .clumps = 1, .tip = 0, .outline = 2, .gloss = 1.3});
  Locks narrow = DrawLock({{{-62, 70}, {-84, 84}, {-104, 122}},
                           {{-61, 30}, {-100, 44}, {-120, 110}},
                           {{-58, -14}, {-104, 4}, {-128, 96}}},
                          colour, {.strands = 24, .seed = 102, .clumps = 1, .tip = 0, .outline = 2});
  return {{}, DrawSides(colour) + narrow + wide};
}

HairPictures Quiff(const HairColour& colour) {
  Locks top = DrawLock(
      {{{-102, 98}, {-122, 34}, {-96, -24}},
       {{-76, 76}, {-92, -10}, {-44, -62}},
       {{-34, 66}, {-40, -30}, {22, -82}},
       {{16, 64}, {24, -26}, {82, -70}},
       {{66, 72}, {86, 0}, {118, -34}},
       {{102, 98}, {122, 50}, {128, 10}}},
      colour, {.strands = 66, .seed = 103, .wave = 5, .waves = .9, .clumps = 5, .tip = .34, .gathering = .6});
  return {{}, DrawSides(colour) + top};
}

HairPictures SlickedBack(const HairColour& colour) {
  return {{}, DrawSides(colour) + DrawCombedBack(colour, -9)};
}

// What covers the head down to the ears, `height` above the skull.
Path CapOf(double height) {
  double h = height;
  return Shape({{-113, 186, corner},
                {-114 - h * .6, 120},
                {-104 - h * .8, 62 - h * .4},
                {-56 - h * .5, 10 - h * .9},
                {0, 2 - h},
                {56 + h * .5, 10 - h * .9},
                {104 + h * .8, 62 - h * .4},
                {114 + h * .6, 120},
                {113, 186, corner},
                {107, 186, corner},
                {105, 134},
                {92, 96},
                {52, 72},
                {0, 66},
                {-52, 72},
                {-92, 96},
                {-105, 134},
                {-107, 186, corner}});
}

// Shorn so short that the skin shines through.
HairPictures Buzz(const HairColour& colour) {
  Path cap = CapOf(7);
  Drawing stubble;
  Random random(12);
  for (int i = 0; i < 1500; ++i) {
    Point at{random.From(-122, 122), random.From(-12, 188)};
    stubble += Fill(Ribbon({at, at + Point{at.x * .02, 7}}, {.3, 1.9, .2}, 3),
                    random.Below(3) ? colour.darkest : colour.light, .55);
  }
  Drawing ground =
      Fill(cap, colour.dark) + Soft(Ellipse({-26, 22}, 56, 17, -10), colour.light, 12, .5).Inside(cap);
  return {{}, {Stroke(cap, colour.darkest, 2, .5) + ground + stubble.Inside(cap), cap}};
}

HairPictures CurlyTop(const HairColour& colour) {
  Path ground = Shape({{-106, 110},
                       {-122, 50},
                       {-80, -22},
                       {0, -44},
                       {80, -22},
                       {122, 50},
                       {106, 110},
                       {62, 76},
                       {0, 66},
                       {-62, 76}});
  Drawing curls = DrawCloud({.middle = {0, 26},
                             .inner = 0,
                             .outer = 122,
                             .stretch = .68,
                             .count = 300,
                             .ringlet = 13.5,
                             .lowest = 92},
                            colour);
  return {{}, DrawSides(colour) + Locks{Fill(ground, colour.darkest) + curls, ground}};
}

HairPictures ShortAfro(const HairColour& colour) {
  Path ground = CapOf(36);
  Drawing texture = DrawCloud({.middle = {0, 80},
                               .inner = 0,
                               .outer = 150,
                               .stretch = .94,
                               .count = 1900,
                               .ringlet = 5.5,
                               .sparesFace = false},
                              colour)
                        .Inside(ground);
  Drawing light = Soft(Ellipse({-40, 2}, 60, 22, -26), colour.light, 14, .35).Inside(ground);
  return {{}, {Outlined(ground, colour.darkest, colour.darkest, 4) + texture + light, ground}};
}

HairPictures ManBun(const HairColour& colour) {
  return {DrawKnot({0, -40}, 36, colour, 6), DrawSides(colour) + DrawCombedBack(colour, -4)};
}

// Tousled hair down to the jaw, pushed back from the face.
HairPictures Surfer(const HairColour& colour) {
  Locks front;
  for (double s : sides) {
    Comb comb{.strands = 30,
              .seed = s > 0 ? 108 : 109,
              .wave = 7,
              .waves = 1.6,
              .clumps = 2,
              .tip = .12,
              .gathering = .35};
    front += DrawLock(
        {{{-24, 62}, {s * 30 - 12, 58}, {s * 92, 92}, {s * 116, 150}, {s * 124, 210}, {s * 112, 262}},
         {{-24, 22}, {s * 48 - 10, 4}, {s * 116, 60}, {s * 138, 148}, {s * 142, 224}, {s * 128, 290}},
         {{-22, -26}, {s * 50 - 8, -40}, {s * 126, 12}, {s * 154, 126}, {s * 160, 222}, {s * 148, 276}}},
        colour, comb);
  }
  return {DrawBehind(colour, 330, -22, {.seed = 107, .wave = 2}), front};
}

}  // namespace

std::vector<HairStyle> MensHair() {
  return {{"crop", Crop, true},
          {"side_part", SidePart, true},
          {"quiff", Quiff, true},
          {"slicked_back", SlickedBack, true},
          {"buzz", Buzz, true},
          {"curly_top", CurlyTop, true},
          {"short_afro", ShortAfro, true},
          {"man_bun", ManBun, true},
          {"surfer", Surfer, true}};
}
