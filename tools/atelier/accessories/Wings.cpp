#include "accessories/Wings.h"

namespace {

Point BetweenShoulderBlades(const Body& body) { return body.At(0, 5.6); }

}  // namespace

Drawing FairyWings::operator()(const Body& body) const {
  struct Halves {
    Points upper, lower;
  };
  static const Halves kinds[] = {
      {{{0, 0, corner}, {70, -190}, {230, -330}, {390, -330}, {400, -170}, {270, -30}, {110, 30}},
       {{0, 10, corner}, {150, 40}, {300, 110}, {320, 260}, {200, 330}, {80, 220}}},
      {{{0, 0, corner}, {110, -210}, {300, -330}, {430, -280}, {410, -110}, {250, 0}},
       {{0, 10, corner}, {180, 20}, {320, 90}, {310, 230}, {220, 250}, {190, 380, corner}, {120, 240}}},
      {{{0, 0, corner},
        {120, -230},
        {210, -330, corner},
        {330, -250},
        {440, -70, corner},
        {360, -60},
        {310, 40, corner},
        {230, -10},
        {170, 110, corner},
        {90, 40}},
       {}},
      {{{0, 0, corner}, {90, -230}, {260, -380}, {380, -420, corner}, {370, -220}, {230, -50}},
       {{0, 10, corner}, {170, 60}, {300, 170}, {330, 300, corner}, {190, 270}, {70, 160}}},
  };
  Point back = BetweenShoulderBlades(body);
  Drawing art;
  for (int side : sides) {
    LinearGradient sheen{back,
                         back + Point{380.0 * side, -120},
                         {{0, root, .85}, {.5, colour, .8}, {1, kind == Kind::Fairy ? white : colour, .85}}};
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
        marks += Fill(Ribbon({back, Mix(back, edge, .55), Mix(back, edge, .93)}, {5, 2.6, .4}),
                      kind == Kind::Fairy ? white : line, .85);
        if (kind == Kind::Butterfly)
          marks += Fill(Ellipse(Mix(back, edge, .9), 11, 8, i * 40), white, .9) +
                   Fill(Ellipse(Mix(back, edge, .62), 24, 14, i * 35), root, .8);
      }
      art += marks.Inside(shape);
    }
  }
  return art;
}

Drawing FeatherWings::operator()(const Body& body) const {
  struct Row {
    int feathers;
    double length, width, along;
  };
  // From the long quills below to the down at the shoulder.
  constexpr Row rows[] = {{14, 400, 27, 1}, {13, 265, 24, .94}, {11, 165, 21, .86}, {9, 92, 18, .74}};
  const Points arm{{14, 0}, {62, -170}, {170, -290}, {290, -300}};
  Point root = BetweenShoulderBlades(body);
  Drawing oneSide;
  for (int row = 0; row < 4; ++row) {
    const auto& [count, length, width, along] = rows[row];
    Colour tone = Mix(tips, colour, row / 3.0);
    Path shade;
    Drawing feathers;
    for (int i = 0; i < count; ++i) {
      double t = 1 - double(i) / (count - 1);
      Point from = Sample(arm, 20)[int(t * along * 19.9)];
      double angle = Mix(97, 42, t * t), reach = length * Mix(.56, 1.05, t);
      Point tip = from + Polar(reach, angle), half = Polar(width, angle + 90),
            bend = Polar(reach * .05, angle + 90);
      Path feather =
          Shape({Corner(from), Mix(from, tip, .4) + half + bend, Mix(from, tip, .86) + half * .8 + bend, tip,
                 Mix(from, tip, .86) - half * .8 + bend, Mix(from, tip, .4) - half + bend});
      shade += feather;
      feathers += Outlined(feather, i % 2 ? tone : Light(tone, .3), Dark(tone, .42), 2) +
                  Soft(Ribbon({from, Mix(from, tip, .5), tip}, {2, 11, 3}), white, 3, .45) +
                  Fill(Ribbon({from, Mix(from, tip, .5) + bend, tip}, {.5, 2.4, .4}), Dark(tone, .3), .7);
    }
    oneSide += Soft(shade, Dark(colour, .7), 7, .35).Moved({3, 9}) + feathers;
  }
  oneSide += Soft(Ribbon(arm, {18, 30, 28, 12}), Light(colour, .6), 5, .8);
  constexpr double size = .78;
  return (oneSide.Placed(Scale(-1, 1)) + oneSide).Placed(Move(root) * Scale(size));
}
