#include "accessories/Wheelchair.h"

#include "trims/Trims.h"

namespace {

constexpr double ground = 1672, wheelRadius = 236, tyreWidth = 19;
constexpr Colour rubber = "#2c2832";

Drawing DrawTube(const Points& line, double width, Colour colour) {
  return Fill(Ribbon(line, width + 2.4, 20), Dark(colour, .65)) + Fill(Ribbon(line, width, 20), colour) +
         Soft(Ribbon(Moved(line, {-width * .2, -width * .1}), width * .3, 20), Light(colour, .75), 1, .9);
}

// Seen on its edge, a little wider apart on the ground than at the top.
Drawing DrawWheel(int side, double distance, Colour rim) {
  Transform place = Move({540 + side * distance, ground - wheelRadius}) * Turn(-side * 3);
  Path tyre = Ellipse({}, tyreWidth, wheelRadius), push = Ellipse({side * 20.0, 0}, 12, wheelRadius * .88);
  Drawing art = Outlined(tyre, rubber, Dark(rubber, .6), 2) + Soft(Ellipse({-4, -10}, 3, wheelRadius * .8), "#77707f", 2.4, .7);
  for (double height = -wheelRadius * .86; height < wheelRadius * .9; height += 17) art += Stroke(Line({{-12, height}, {0, height + 4}, {12, height}}), "#15121a", 1.6, .7);
  art += Stroke(push, Dark(rim, .6), 7) + Stroke(push, rim, 4.4) + Stroke(Line({{side * 20.0 - 11, -wheelRadius * .4}, {side * 20.0 - 12, 0}, {side * 20.0 - 11, wheelRadius * .4}}), white, 1.4, .8);
  return art.Placed(place);
}

Drawing DrawCaster(int side, double top, Colour frame) {
  double x = 540 + side * 104.0;
  return DrawTube({{x, top}, {x, 1596}}, 9, frame) + Outlined(Ellipse({x, ground - 34}, 9, 34), rubber, black, 1.6) + Fill(Ellipse({x - 2, ground - 38}, 2.4, 24), "#77707f", .8);
}

}  // namespace

Drawing Wheelchair::operator()(const Body& body) const {
  double hip = body.Middle(Ring::Hip).y, width = body.RingEdges(Ring::Hip).right.x - body.Middle(Ring::Hip).x + 22;
  auto at = [=](double across, double height) { return Point{540 + across * width, height}; };
  double top = hip - 246, seatTop = hip + 34, seatEnd = hip + 76;

  Drawing art;
  for (int side : sides) art += DrawWheel(side, width + 44, rims);
  for (int side : sides) {
    double s = side;
    art += DrawTube({at(s * .9, top - 16), at(s * .92, hip - 90), at(s * .98, seatEnd)}, 12, frame);
    art += DrawTube({at(s * 1.02, top - 17), at(s * .78, top - 15)}, 17, rubber);
  }
  Path back = Shape({Corner(at(-.88, top)), at(0, top + 10), Corner(at(.88, top)), at(.92, hip - 80), Corner(at(.96, hip + 30)), Corner(at(-.96, hip + 30)), at(-.92, hip - 80)});
  art += DrawCloth(back, seat, {.folds = {{{at(-.5, top + 20), at(-.45, hip - 90), at(-.5, hip)}, 12, .5}, {{at(.52, top + 20), at(.48, hip - 90), at(.5, hip)}, 12, .5}}});
  for (int side : sides) art += DrawCaster(side, seatEnd, frame);

  // The frame that carries the feet.
  for (int side : sides) art += DrawTube({at(side * .82, seatEnd), at(side * .74, 1470), at(side * .5, 1640), at(side * .46, 1662)}, 11, frame);
  Path plate = Shape({Corner(at(-.66, 1650)), Corner(at(.66, 1650)), Corner(at(.72, 1678)), Corner(at(-.72, 1678))});
  art += DrawCloth(plate, {"#56505f", leather}, {.outline = 2});
  Path cushion = Rectangle(at(-1.02, 0).x, seatTop, width * 2.04, seatEnd - seatTop, 16);
  art += DrawCloth(cushion, seat);
  art += DrawTube({at(-1.02, seatEnd + 4), at(1.02, seatEnd + 4)}, 10, frame);
  if (hasArmrests)
    for (int side : sides) art += DrawTube({at(side * 1.12, hip - 70), at(side * 1.12, seatEnd)}, 11, frame) + DrawTube({at(side * 1.04, hip - 74), at(side * 1.22, hip - 74)}, 19, rubber);
  return art;
}
