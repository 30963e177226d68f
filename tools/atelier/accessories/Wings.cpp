#include "accessories/Wings.h"

namespace {

Point BetweenShoulderBlades(const Body& body) { return body.At(0, 5.6); }

}  // namespace

Drawing FairyWings::operator()(const Body& body) const {
  struct Halves {
    Points upper, lower;
  };
  static const Halves kinds[] = {
      {{{0, 0, corner}, {70, -190}, {230, -330}, {390, -330}, {400, -170}, {270, -30}, {110, 30}}, {{0, 10, corner}, {150, 40}, {300, 110}, {320, 260}, {200, 330}, {80, 220}}},
      {{{0, 0, corner}, {110, -210}, {300, -330}, {430, -280}, {410, -110}, {250, 0}}, {{0, 10, corner}, {180, 20}, {320, 90}, {310, 230}, {220, 250}, {190, 380, corner}, {120, 240}}},
      {{{0, 0, corner}, {120, -230}, {210, -330, corner}, {330, -250}, {440, -70, corner}, {360, -60}, {310, 40, corner}, {230, -10}, {170, 110, corner}, {90, 40}}, {}},
      {{{0, 0, corner}, {90, -230}, {260, -380}, {380, -420, corner}, {370, -220}, {230, -50}}, {{0, 10, corner}, {170, 60}, {300, 170}, {330, 300, corner}, {190, 270}, {70, 160}}},
  };
  Point back = BetweenShoulderBlades(body);
  Drawing art;
  for (int side : sides) {
    LinearGradient sheen{back, back + Point{380.0 * side, -120}, {{0, root, .85}, {.5, colour, .8}, {1, kind == Kind::Fairy ? white : colour, .85}}};
    for (const Points& half : {kinds[int(kind)].upper, kinds[int(kind)].lower}) {
      if (half.empty()) continue;
      Points wing = Moved(side > 0 ? half : Mirrored(half), back);
      Path shape = Shape(wing);
      Colour line = kind == Kind::Fairy ? Mix(colour, "#7a5a9a", .45) : Dark(colour, .7);
      art += Outlined(shape, sheen, line, 3);
      Drawing marks;
      if (kind == Kind::Butterfly) marks += SoftStroke(shape, Dark(colour, .85), 52, 5, .9);
      for (size_t i = 1; i + 1 < wing.size(); ++i) {
        Point edge = Mix(wing[i], wing[i + 1], .5);
        marks += Fill(Ribbon({back, Mix(back, edge, .55), Mix(back, edge, .93)}, {5, 2.6, .4}), kind == Kind::Fairy ? white : line, .85);
        if (kind == Kind::Butterfly) marks += Fill(Ellipse(Mix(back, edge, .9), 11, 8, i * 40), white, .9) + Fill(Ellipse(Mix(back, edge, .62), 24, 14, i * 35), root, .8);
      }
      art += marks.Inside(shape);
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
    Colour tone = Mix(row == 0 ? tips : Mix(tips, colour, row / 3.0), white, .1 + .16 * row);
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
