#include "face/Face.h"

namespace {

constexpr double y = lipHeight;

Drawing ShadeUpperLip(Colour colour) {
  Path underNose = Shape({{-32, y + 6}, {0, y - 1}, {32, y + 6}, {32, y - 20}, {-32, y - 20}});
  return Soft(underNose, Dark(colour, .45), 3.5, .38) + Soft(Ellipse({-8, y - 9.5}, 7, 2, -18), Light(colour, .55), 1.3, .6) +
         Soft(Ellipse({8, y - 9.5}, 7, 2, 18), Light(colour, .55), 1.3, .4);
}

Drawing ShadeLowerLip(Colour colour, double gloss) {
  Path rim = Ribbon({{-26, y + 9}, {-9, y + 18}, {9, y + 18}, {26, y + 9}}, {3, 8, 8, 3});
  return Soft(rim, Dark(colour, .4), 2.6, .45) + Soft(Ellipse({-1, y + 8}, 13, 3.6), Light(colour, .7), 1.8, .75 * gloss) +
         Soft(Ellipse({-5, y + 7}, 5, 1.6, -4), white, .7, .85 * gloss);
}

}  // namespace

Drawing DrawLips(const Skin& skin, const LipLook& look) {
  double ends = y - 2.4 * look.smile;
  Path upper = Shape({{-33, ends, corner}, {-18, y - 7.5}, {-7.5, y - 12.5}, {0, y - 9.6}, {7.5, y - 12.5}, {18, y - 7.5},
                      {33, ends, corner}, {16, y + .4}, {6, y + 1}, {0, y + 2.4}, {-6, y + 1}, {-16, y + .4}});
  Path lower = Shape({{-31, ends + .6, corner}, {-16, y}, {-6, y + .6}, {0, y + 2}, {6, y + .6}, {16, y},
                      {31, ends + .6, corner}, {20, y + 10}, {9, y + 16.5}, {0, y + 17.6}, {-9, y + 16.5}, {-20, y + 10}});
  Path parting = Ribbon({{-35.5, ends - 1.8}, {-31, ends + .2}, {-16, y + .2}, {-6, y + .8}, {0, y + 2.2}, {6, y + .8},
                         {16, y + .2}, {31, ends + .2}, {35.5, ends - 1.8}},
                        {.3, 2.2, 2, 1.8, 2.5, 1.8, 2, 2.2, .3}, 30);

  Drawing art = Soft(Ellipse({0, y + 25}, 17, 4.5), skin.shade, 3.5, .95) + Soft(Ellipse({0, y - 17}, 4.5, 6), skin.shade, 2.4, .55) +
                Fill(upper, Mix(look.colour, skin.deepShade, .1)) + Fill(lower, look.colour) +
                Stroke(upper + lower, Dark(look.colour, .22), .9, .5) + ShadeUpperLip(look.colour).Inside(upper) +
                ShadeLowerLip(look.colour, look.gloss).Inside(lower) + Fill(parting, Dark(look.colour, .62));
  return art.Placed(Move({0, y * (1 - look.fullness)}) * Scale(1, look.fullness));
}
