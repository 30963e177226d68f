#include "trims/OnLegs.h"

#include "garments/Cut.h"

Drawing Drawstring::operator()(const Body& body) const {
  Point knot = body.At(0, WaistOf(body)) + Point{0, 14};
  Drawing art;
  for (int s : sides) {
    art += Outlined(Ribbon({knot, knot + Point{s * 7.0, 24}, knot + Point{s * 5.0, 52}}, 3.6), colour,
                    Dark(colour, .5), .8);
    art += Stroke(Ellipse(knot + Point{s * 9.0, 3}, 8, 4.4, s * 18), colour, 3.2);
  }
  return art + Fill(Circle(knot, 4), colour);
}

Drawing BuckleBelt::operator()(const Body& body) const {
  Points line{body.At(-1, WaistOf(body), 4), body.At(0, WaistOf(body) + .14), body.At(1, WaistOf(body), 4)};
  Point at = line[1];
  return DrawCloth(Ribbon(Moved(line, {0, 5}), 16), {colour, leather}, {.outline = 2}) +
         Stroke(Rectangle(at.x - 11, at.y - 6, 22, 22, 3), gold, 4);
}

Drawing WaistSash::operator()(const Body& body) const {
  Points line{body.At(-1, WaistOf(body), 4), body.At(0, WaistOf(body) + .14), body.At(1, WaistOf(body), 4)};
  Point knot = body.At(.34, WaistOf(body) + .15) + Point{0, 5};
  Drawing art = DrawCloth(Ribbon(Moved(line, {0, 5}), 22), cloth,
                          {.folds = {{Moved(line, {0, 3}), 6, .7}}, .outline = 2});
  for (double x : {16, 34}) {
    Path end = Shape({Corner(knot), knot + Point{x * .5, 60}, Corner(knot + Point{x, 150 - x}),
                      Corner(knot + Point{x - 17, 154 - x}), knot + Point{x * .3 - 8, 60}});
    art += DrawCloth(
        end, cloth,
        {.folds = {{{knot, knot + Point{x * .4, 60}, knot + Point{x - 8, 140 - x}}, 7, .7}}, .outline = 1.8});
  }
  return art + DrawBow(knot, 24, cloth);
}

Drawing LegPockets::operator()(const Body& body) const {
  Drawing art;
  for (Limb leg : legs) {
    int side = SideOf(leg);
    auto at = [&](double down, double across) {
      return Corner(Mix(body.Axis(leg, down), body.Edge(leg, down, side, 10), across));
    };
    art += DrawCloth(Shape({at(.56, .15), at(.56, 1.02), at(.82, 1.04), at(.82, .15)}), cloth.Plain(),
                     {.outline = 1.8, .volume = .6}) +
           DrawCloth(Shape({at(.54, .08), at(.54, 1.06), at(.62, 1.06), at(.635, .55), at(.62, .08)}),
                     cloth.Plain(), {.outline = 1.8, .volume = .6});
  }
  return art;
}

Drawing TurnUps::operator()(const Body& body) const {
  Drawing art;
  for (Limb leg : legs) {
    int side = SideOf(leg);
    auto row = [&](double level) {
      Point out = body.Edge(leg, level, side, outer + 1.5), in = body.Edge(leg, level, -side, inner + 1.5);
      return Points{out, Mix(out, in, .5) + Point{0, 5}, in};
    };
    art += DrawCloth(Strip(row(at - .075), row(at + .005)), cloth, {.outline = 2, .volume = .6});
  }
  return art;
}

Drawing Rips::operator()(const Body& body) const {
  struct Rip {
    Limb leg;
    double at, half;
  };
  Drawing art;
  for (const Rip& rip :
       {Rip{Limb::LeftLeg, .98, 20}, {Limb::RightLeg, .62, 16}, {Limb::RightLeg, 1.06, 18}}) {
    Point at = body.Axis(rip.leg, rip.at);
    Path hole = Shape(Moved(
        {{-rip.half, 0, corner}, {-rip.half * .3, -6}, {rip.half, -2, corner}, {rip.half * .3, 7}}, at));
    art += Outlined(hole, "#dbe6f3", "#31486f", 1.2);
    for (double y : {-3, 0, 3})
      art += Stroke(Line(Moved({{-rip.half * .8, y}, {0, y + 1.4}, {rip.half * .8, y - 1}}, at)), white, 1.3);
  }
  return art;
}

Drawing KneePatches::operator()(const Body& body) const {
  Drawing art;
  for (Limb leg : legs) {
    Point at = body.Axis(leg, 1.0);
    Path patch = Rectangle(at.x - 20, at.y - 30, 40, 58, 9);
    art += DrawCloth(patch, cloth, {.outline = 1.6, .volume = .5}) +
           Dashed(Rectangle(at.x - 16, at.y - 26, 32, 50, 7), Light(cloth.colour, .5), 1.3, {4, 3});
  }
  return art;
}
