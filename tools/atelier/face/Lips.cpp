#include "draw/Random.h"
#include "face/Face.h"

namespace {

class Mouth {
 public:
  Mouth(const LipShape& lips, const LipLook& makeUp)
      : shape(lips), look(makeUp), w(lips.width / 2), y(lips.at) {}

  Drawing Draw() const {
    Path upper = UpperLip(), lower = LowerLip();
    Colour line = Dark(look.colour, .5);
    Drawing lips = Fill(upper, Mix(look.colour, Dark(look.colour, .4), .3)) + Fill(lower, look.colour) +
                   Colours().Inside(upper + lower) + ShadeUpper().Inside(upper) + ShadeLower().Inside(lower) +
                   Stroke(upper + lower, line, 1, .35);
    return Inside() + lips.Faded(look.strength) + Parting();
  }

 private:
  double Corner(int side) const { return -shape.smile - (side > 0 ? shape.wry : 0); }
  Point At(double across, double down) const { return {across * w, y + down}; }
  // The lower edge of the upper lip, from left to right, and the upper edge of the lower one.
  Points UpperEdge() const {
    double lift = -shape.open * .35;
    return {At(-.94, Corner(-1) + .5), At(-.5, 1 + lift), At(-.16, 1 + lift),     At(0, 2.4 + lift),
            At(.16, 1 + lift),         At(.5, 1 + lift),  At(.94, Corner(1) + .5)};
  }
  Points LowerEdge() const {
    double drop = shape.open * .65;
    return {At(-.94, Corner(-1) + .5), At(-.5, 1 + drop * .8), At(0, 2.2 + drop), At(.5, 1 + drop * .8),
            At(.94, Corner(1) + .5)};
  }

  Path UpperLip() const {
    double top = -shape.upper - shape.open * .3;
    Points edge{::Corner(At(-1, Corner(-1))), At(-.56, top * .62), At(-.2, top),
                At(0, top + shape.bow),       At(.2, top),         At(.56, top * .62),
                ::Corner(At(1, Corner(1)))};
    return Shape(Joined({edge, Reversed(Without(Without(UpperEdge(), 1), -1))}));
  }
  Path LowerLip() const {
    double bottom = shape.lower + shape.open * .65;
    Points edge{::Corner(At(-.94, Corner(-1) + .5)),
                At(-.62, bottom * .58),
                At(-.28, bottom * .97),
                At(.28, bottom * .97),
                At(.62, bottom * .58),
                ::Corner(At(.94, Corner(1) + .5))};
    return Shape(Joined({edge, Reversed(Without(Without(LowerEdge(), 1), -1))}));
  }

  Drawing Inside() const {
    if (shape.open <= 0) return {};
    Path opening =
        Shape(Joined({WithCornersAtEnds(UpperEdge()), Reversed(Without(Without(LowerEdge(), 1), -1))}));
    double lift = -shape.open * .35;
    Path teeth = Shape({At(-.8, lift - 2), At(.8, lift - 2), At(.62, shape.open * .35),
                        At(0, shape.open * .62), At(-.62, shape.open * .35)});
    Drawing art = Fill(opening, "#5a1522") + Fill(teeth, "#fffaf5");
    for (double across : {-.44, -.25, 0.0, .25, .44})
      art += Stroke(Line({At(across, lift), At(across * .96, shape.open * .5)}), "#c9a8a4", .7, .35);
    return (art + Soft(Ribbon(UpperEdge(), 5), "#5a1522", 1.6, .45)).Inside(opening);
  }

  // Another tone in the heart of the lips or around them, and glitter.
  Drawing Colours() const {
    Drawing art;
    if (look.heart) art += Soft(Ellipse(At(0, 1), w * .62, 8.5 + shape.open * .6), *look.heart, 4, .95);
    if (look.rim) art += SoftStroke(UpperLip() + LowerLip(), *look.rim, 6, 1.6, .9);
    if (!look.glitters) return art;
    Random random(3);
    for (int i = 0; i < 46; ++i) {
      Point at = At(random.From(-.95, .95), random.From(-shape.upper, shape.lower + shape.open));
      art += Fill(Circle(at, random.From(.5, 1.3)), i % 3 ? white : Light(look.colour, .8), .85);
    }
    return art;
  }

  Drawing ShadeUpper() const {
    Colour shade = Dark(look.colour, .5), light = Light(look.colour, .6);
    return Soft(Ribbon(UpperEdge(), {4, 7, 7, 7, 4}), shade, 2.6, .45) +
           Soft(Ribbon({At(-.5, -shape.upper * .56), At(-.2, -shape.upper * .84)}, {1, 3.4, 1}), light, 1.1,
                .7) +
           Soft(Ribbon({At(.2, -shape.upper * .84), At(.46, -shape.upper * .6)}, {1, 3, 1}), light, 1.1, .4);
  }

  Drawing ShadeLower() const {
    double middle = Mix(shape.open * .65 + 2, shape.lower + shape.open * .65, .44),
           edge = shape.lower + shape.open * .65;
    Points rim{At(-.8, edge * .4), At(-.35, edge * .98), At(.35, edge * .98), At(.8, edge * .4)};
    return Soft(Ribbon(rim, {3, 7, 8, 5}), Dark(look.colour, .45), 2.4, .5) +
           Soft(Ribbon(LowerEdge(), 3), Dark(look.colour, .5), 1.4, .4) +
           Soft(Ellipse(At(-.04, middle), w * .44, shape.lower * .2), Light(look.colour, .62), 2,
                .75 * look.gloss) +
           Fill(Ribbon({At(-.34, middle - .5), At(-.14, middle + .8), At(.02, middle + .8)}, {.2, 2.6, .2}),
                white, .8 * look.gloss) +
           Fill(Ribbon({At(.12, middle + .6), At(.24, middle)}, {.2, 1.7, .2}), white, .6 * look.gloss);
  }

  Drawing Parting() const {
    Colour line = Mix(Dark(look.colour, .75), "#3a0f14", .5);
    Drawing corners;
    for (int side : sides) corners += Soft(Circle(At(1.03 * side, Corner(side) - .5), 3), "#5a1c16", 2, .32);
    if (shape.open > 0)
      return corners + Fill(Ribbon(UpperEdge(), {1.6, 1.4, 1.2, 1.2, 1.4, 1.6}, 26), line, .8);
    Points parting = UpperEdge();
    parting.front() = At(-1.04, Corner(-1) - 1.4);
    parting.back() = At(1.04, Corner(1) - 1.4);
    return corners + Fill(Ribbon(parting, {.4, 2.1, 1.9, 2.5, 1.9, 2.1, .4}, 30), line, .95);
  }

  const LipShape& shape;
  const LipLook& look;
  double w, y;
};

}  // namespace

Drawing DrawLips(const Features& face, const LipLook& look) { return Mouth(face.lips, look).Draw(); }
