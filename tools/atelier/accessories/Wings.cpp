#include "accessories/Wings.h"

namespace {

Point BetweenShoulderBlades(const Body& body) { return body.At(0, 5.6); }

}  // namespace

Drawing FairyWings::operator()(const Body& body) const {
  const Points upper{{0, 0, corner}, {70, -190}, {230, -330}, {390, -330}, {400, -170}, {270, -30}, {110, 30}};
  const Points lower{{0, 10, corner}, {150, 40}, {300, 110}, {320, 260}, {200, 330}, {80, 220}};
  Point back = BetweenShoulderBlades(body);
  Drawing art;
  for (int side : sides) {
    LinearGradient sheen{back, back + Point{380.0 * side, -120}, {{0, root, .85}, {.5, colour, .7}, {1, white, .85}}};
    for (const Points& half : {upper, lower}) {
      Points wing = Moved(side > 0 ? half : Mirrored(half), back);
      art += Outlined(Shape(wing), sheen, Mix(colour, "#7a5a9a", .45), 3);
      for (size_t i = 1; i + 1 < wing.size(); ++i) {
        Point edge = Mix(wing[i], wing[i + 1], .5);
        art += Fill(Ribbon({back, Mix(back, edge, .55), Mix(back, edge, .93)}, {5, 2.6, .4}), white, .85);
      }
    }
  }
  return art;
}

Drawing FeatherWings::operator()(const Body& body) const {
  constexpr int rows = 4;
  Point root = BetweenShoulderBlades(body);
  Drawing oneSide;
  for (int row = 0; row < rows; ++row) {
    int feathers = 11 - row;
    Colour tone = Mix(colour, white, .25 + .2 * row);
    for (int i = 0; i < feathers; ++i) {
      double t = double(i) / (feathers - 1), angle = -74 + 118 * t + row * 3, length = (330 - 62 * row) * (1 - .42 * t);
      Point from{18.0 + 14 * row, -16 + t * 60}, tip = from + Polar(length, angle), half = Polar(21 - 2 * row, angle + 90);
      Point widest = Mix(from, tip, .62);
      Path feather = Shape({Corner(from), widest + half, tip, widest - half});
      oneSide += Outlined(feather, tone, Dark(tone, .38), 1.8) + Fill(Ribbon({from, tip}, {.5, 2.4, .4}), Dark(tone, .25), .7);
    }
  }
  return (oneSide.Placed(Scale(-1, 1)) + oneSide).Moved(root);
}
