#include <numbers>

#include "face/Face.h"

namespace {

constexpr Colour ink = "#24131a";
const Points lidLine{{15.5, 202}, {29, 188}, {48, 178.2}, {68, 179.2}, {87, 189}};
const Points lowerLine{{84, 191}, {71, 204.5}, {52, 209.5}, {34, 206.5}};

// Draws the parts of one eye; its points are those of the right one.
class Eye {
 public:
  Eye(int whichSide, const Skin& tones, const EyeLook& makeUp) : side(whichSide), skin(tones), look(makeUp) {}

  Drawing Draw() const { return Shadow() + Ball() + UpperLid() + Lashes() + LowerLid() + LowerLashes(); }

 private:
  Points On(const Points& points) const { return OnSide(points, side); }

  Drawing Shadow() const {
    Points wide{{16, 196}, {24, 172}, {48, 157}, {74, 159}, {97, 172}, {86, 192}, {66, 180}, {48, 176}, {30, 186}};
    Points lid{{20, 198}, {27, 177}, {48, 163}, {70, 165}, {93, 178}, {84, 190}, {67, 178}, {48, 175}, {30, 185}};
    Drawing art = Soft(Shape(On(wide)), look.shadow, 5, .6) + Soft(Shape(On(lid)), look.lid.value_or(look.shadow), 1.6, .55);
    if (look.glitter) art += Soft(Ellipse({49.0 * side, 170}, 15, 4), *look.glitter, 2, .8);
    return art + Soft(Ribbon(On({{26, 208}, {50, 215}, {76, 204}}), {0, 7, 0}), look.shadow, 2.5, .4);
  }

  Drawing Ball() const {
    Path eye = Shape(On({{18.5, 199.5, corner}, {30, 187}, {48, 178.6}, {67, 179.8}, {85, 189, corner}, {72, 203}, {52, 208.4}, {34, 206}}));
    Path underLid = Shape(On({{10, 205}, {28, 186}, {48, 176}, {68, 178}, {90, 194}, {92, 160}, {10, 160}}));
    // The white lights sit upper left in both eyes: there is one sun.
    Point iris{50.0 * side, 190};
    Drawing inside = Soft(Ellipse({22.0 * side, 201}, 5, 4), skin.warm, 1.5, .55) + Iris(iris) +
                     Soft(underLid, "#3a1c2e", 3.2, .42) + Fill(Circle(iris + Point{-5.5, -5.5}, 4.6), white) +
                     Fill(Circle(iris + Point{6.5, 7}, 2.1), white, .85);
    return Fill(eye, "#fffaf6") + inside.Inside(eye);
  }

  Drawing Iris(Point centre) const {
    RadialGradient colours{centre + Point{0, 6},
                           18.6,
                           {{0, Light(look.iris, .42)}, {.45, Light(look.iris, .12)}, {.8, look.iris}, {1, Dark(look.iris, .5)}}};
    Drawing art = Fill(Circle(centre, 19), Dark(look.iris, .72)) + Fill(Circle(centre, 17.3), colours);
    for (int angle = 10; angle <= 170; angle += 16)
      art += Fill(Ribbon({centre + Polar(8, angle), centre + Polar(15, angle + 4)}, {.4, 1.5, .3}, 3), Light(look.iris, .5), .45);
    return art + Fill(Circle(centre, 7.6), "#140a12") + Soft(Ellipse(centre + Point{0, 12}, 10, 4.2), Light(look.iris, .75), 1.8, .55);
  }

  // One strong tapered line that ends in a small wing, and the fold above it.
  Drawing UpperLid() const {
    double w = 5.6 * look.liner;
    Points line = Joined({lidLine, {{91, 185 - 4 * look.wing}}});
    return Fill(Ribbon(On(line), {1.2, w * .72, w, w * 1.16, w * 1.05, .4}, 22), ink);
  }

  // Rooted in the line, swept outwards, longest near the corner.
  Drawing Lashes() const {
    constexpr int count = 13;
    Points fold{{24, 183}, {34, 171.5}, {50, 164.5}, {69, 166.5}, {87, 177}};
    Drawing art;
    if (look.lashes > 0) {
      Points line = Sample(lidLine, 60);
      for (int i = 0; i < count; ++i) {
        double t = double(i) / (count - 1), angle = -88 + 66 * std::pow(t, 1.1);
        double length = (6.5 + 10.5 * std::sin(std::numbers::pi * std::min(1.0, .2 + .62 * t))) * look.lashes;
        Point root = line[int((.3 + .7 * t) * 60 + 1e-9)];
        Points lash{root + Point{-1.5, 1}, root + Polar(length * .55, angle + 20), root + Polar(length, angle - 2)};
        art += Fill(Ribbon(On(lash), {3, 1.9, .15}, 7), ink);
      }
    }
    return art + Fill(Ribbon(On(fold), {.3, 2.2, 2.6, 2, .2}), Mix(skin.deepShade, ink, .25), .9);
  }

  Drawing LowerLid() const { return Fill(Ribbon(On(lowerLine), {3, 2, 1.4, .2}), Mix(skin.deepShade, ink, .45), .9); }

  Drawing LowerLashes() const {
    struct Lash {
      double at, length, angle;
    };
    constexpr Lash row[] = {{.08, 5, 38}, {.2, 5, 52}, {.32, 4.5, 64}, {.45, 4, 76}};
    Drawing art;
    if (look.lashes <= 0) return art;
    Points line = Sample(lowerLine, 40);
    for (const auto& [at, length, angle] : row) {
      Point root = line[int(at * 40 + 1e-9)];
      art += Fill(Ribbon(On({root, root + Polar(length * look.lashes, angle)}), {1.6, .2}, 4), ink, .75);
    }
    return art;
  }

  int side;
  const Skin& skin;
  const EyeLook& look;
};

// Flat and calm, with a few hairs along the growth: never a comb.
Drawing DrawBrow(int side, Colour colour, double weight) {
  constexpr int hairs = 15;
  Points line = weight == 1 ? Points{{20, 150.5}, {40, 145}, {60, 140.5}, {80, 141}, {99, 151.5}}
                            : Points{{17, 156}, {38, 151}, {60, 148}, {82, 148}, {101, 158}};
  Profile width{2.4 * weight, 6.6 * weight, 7.2 * weight, 5 * weight, .3 * weight};
  Drawing art = Soft(Ribbon(OnSide(line, side), width, 18), colour, .9, .82);

  Points along = Sample(line, 2 * hairs);
  for (int i = 0; i < hairs; ++i) {
    double t = double(i) / hairs;
    Point root = along[2 * i] + Point{0, Profile({2, 2.2, 1.4, .6, 0}).At(t)};
    Point tip = along[std::min(2 * hairs, 2 * i + 4)];
    Points hair{root, Mix(root, tip, .6) + Point{0, -1.6}, tip + Point{0, -Profile({3.4, 3, 2, .6}).At(t)}};
    art += Fill(Ribbon(OnSide(hair, side), {.3, 1.7, .2}, 5), Dark(colour, .25), .35);
  }
  return art;
}

}  // namespace

Drawing DrawEyes(const Skin& skin, const EyeLook& look) {
  double height = 1.13 * look.openness, width = 1.07 * std::min(1.0, .14 + .9 * look.openness);
  Drawing art;
  for (int side : {1, -1}) {
    Transform place = Move({-.6 * side, eyeHeight * (1 - height)}) * Scale(width, height);
    art += Eye(side, skin, look).Draw().Placed(place);
    art += DrawBrow(side, look.brows, look.browWeight).Moved({2.0 * side, 3});
  }
  return art;
}
