#include "accessories/Wheelchair.h"

#include "draw/Random.h"
#include "trims/Charms.h"

namespace {

constexpr Colour tyre = "#3b3742";

struct Wheel {
  Point hub;
  double width, height;

  Point At(double share, double degrees) const {
    Point round = Polar(1, degrees);
    return hub + Point{round.x * width * share, round.y * height * share};
  }
};

Drawing DrawWheel(const Wheel& wheel, const Wheelchair& chair, int side) {
  auto ring = [&](double share) {
    Points points;
    for (int angle = 0; angle < 360; angle += 15) points.push_back(wheel.At(share, angle));
    return Shape(points);
  };
  Drawing art = Stroke(ring(1), Dark(tyre, .5), 19) + Stroke(ring(1), tyre, 15) +
                Stroke(ring(.99), Light(tyre, .4), 2, .7);
  if (chair.wheels == Wheelchair::Wheels::Discs) {
    art += Fill(ring(.94), chair.accent) + Stroke(ring(.7), chair.frame, 6) +
           Stroke(ring(.45), chair.frame, 4) +
           DrawCharm(Charm::Flower, wheel.hub + Point{0, -26}, 44, chair.frame);
  } else {
    int count = chair.wheels == Wheelchair::Wheels::Spokes ? 18
                : chair.wheels == Wheelchair::Wheels::Star ? 5
                                                           : 8;
    double thick = chair.wheels == Wheelchair::Wheels::Spokes ? 2
                   : chair.wheels == Wheelchair::Wheels::Star ? 12
                                                              : 6;
    for (int i = 0; i < count; ++i)
      art += Stroke(Polyline({wheel.hub, wheel.At(.95, 360.0 * i / count + 9)}),
                    count > 9 ? Colour("#b9bcc8") : chair.accent, thick);
  }
  art += Stroke(ring(.86), Dark(chair.frame, .4), 8) + Stroke(ring(.86), Light(chair.frame, .25), 5) +
         Fill(Circle(wheel.hub, 13), chair.frame) + Fill(Circle(wheel.hub + Point{-3, -4}, 4), white, .8);
  if (chair.garland) {
    Random random(side + 5);
    for (int angle = 0; angle < 360; angle += 20)
      art += DrawFlower(wheel.At(.93, angle), random.From(9, 14),
                        {.petals = random.OneOf<Colour>({*chair.garland, Light(*chair.garland, .5), white}),
                         .leaves = "#7fa873",
                         .turn = angle * 1.0});
  }
  return art;
}

}  // namespace

Drawing Wheelchair::operator()(const Body& body) const {
  Edges hips = body.RingEdges(Ring::Hip, 26), back = body.RingEdges(Ring::Under, 22);
  double floor = std::max(body.Pose(Limb::LeftLeg).joints[2].y, body.Pose(Limb::RightLeg).joints[2].y) + 104,
         seatAt = hips.left.y + 16;
  // The figure of the tray may be one that stands.
  if (body.IsInTray()) floor = std::min(floor, seatAt + 470);
  double middle = (hips.left.x + hips.right.x) / 2, half = std::max(118.0, (hips.right.x - hips.left.x) / 2);
  double radius = (floor - seatAt + 46) / 2;
  Drawing art = Soft(Ellipse({middle, floor + 2}, half + 110, 13), "#4a2a3a", 9, .35);

  // Push handles and backrest.
  double top = back.left.y - 34;
  for (double s : {-1, 1})
    art += DrawCloth(Ribbon({{middle + s * half * .86, seatAt},
                             {middle + s * half * .82, top + 10},
                             {middle + s * (half * .82 + 24), top - 4}},
                            11),
                     {frame, metallic}, {.outline = 2.2}) +
           DrawCloth(
               Ribbon({{middle + s * (half * .82 + 16), top - 2}, {middle + s * (half * .82 + 44), top - 2}},
                      15),
               {tyre, leather}, {.outline = 2.2});
  Path rest = Shape({{middle - half * .84, top + 30, corner},
                     {middle, top + 22},
                     {middle + half * .84, top + 30, corner},
                     {middle + half * .88, seatAt, corner},
                     {middle - half * .88, seatAt, corner}});
  art += DrawCloth(
      rest, seat,
      {.folds = {{{{middle - half * .5, top + 50}, {middle - half * .5, seatAt - 10}}, 12, .5, .4},
                 {{{middle + half * .5, top + 50}, {middle + half * .5, seatAt - 10}}, 12, .5, .4}}});

  // The large wheels stand a little towards the viewer.
  for (int s : sides)
    art += DrawWheel({{middle + s * (half + 44), floor - radius - 6}, 66, radius}, *this, s);
  art += DrawCloth(Rectangle(middle - half, seatAt - 6, 2 * half, 46, 16), seat, {.outline = 2.4});

  // Small wheels and the rest for the feet.
  for (int s : sides) {
    double x = middle + s * half * .62;
    art += DrawCloth(
               Ribbon({{middle + s * half * .8, seatAt + 34}, {x + s * 10, floor - 80}, {x, floor - 22}}, 10),
               {frame, metallic}, {.outline = 2.2}) +
           Stroke(Ellipse({x + s * 26.0, floor - 18}, 9, 19), tyre, 9) +
           Fill(Ellipse({x + s * 26.0, floor - 18}, 4, 9), accent);
  }
  return art + DrawCloth(Shape({{middle - half * .62, floor - 26, corner},
                                {middle + half * .62, floor - 26, corner},
                                {middle + half * .7, floor - 4, corner},
                                {middle - half * .7, floor - 4, corner}}),
                         {Dark(frame, .2), metallic}, {.outline = 2.4});
}
