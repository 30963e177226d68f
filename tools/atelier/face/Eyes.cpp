/*
 * Draws both eyes and their brows from the face's measures and the chosen make-up. DrawEyes builds
 * a short-lived Eye for each side, and its Draw joins the parts in painting order, from the shade
 * of the socket to the stones on top. The parts are worked out around the middle of a right eye,
 * with negative y upwards, and On then tilts, places and mirrors them. Brows do without On:
 * DrawBrow works in head units and only mirrors.
 */
#include <algorithm>
#include <numbers>

#include "face/Face.h"

namespace {

constexpr Colour ink = "#1d1016";
// Lines and shade that suit every skin, since the skin shows through them.
constexpr Colour fleshLine = "#4a1a14", fleshShade = "#6a2a1e", lining = "#f2b3a6";

// Draws the parts of one eye. Its points are those of the right one, from the middle of the eye.
class Eye {
 public:
  // Shape and look are kept as references, so both must outlive the Eye. The two lash values
  // multiply: zero in either leaves no lashes.
  Eye(int whichSide, const EyeShape& eye, const EyeLook& makeUp)
      : side(whichSide),
        shape(eye),
        look(makeUp),
        w(eye.width / 2),
        up(eye.above),
        down(eye.below),
        lashes(makeUp.lashes * eye.lashes) {}

  Drawing Draw() const {
    return Socket() + Shadow() + Ball() + LowerLid() + UpperLid() + Lashes() + Fold() + Decoration();
  }

 private:
  // Tilts around the eye's own middle, then moves it into place, and mirrors last so that both
  // outer corners rise. With tilt 5 and w 36 the corner climbs about 3.1 units.
  Points On(const Points& points) const { return OnSide((Move(shape.at) * Turn(-shape.tilt))(points), side); }
  Point On(Point point) const { return On(Points{point}).front(); }

  // Runs from the inner corner to the outer one, and Lower runs back. Both name the same two
  // corners, so change them together.
  Points Upper() const {
    return {{-w, 6}, {-w * .66, -up * .38}, {-w * .12, -up}, {w * .46, -up * .84}, {w, 0}};
  }
  Points Lower() const {
    return {{w, 0}, {w * .6, down * .72}, {w * .02, down}, {-w * .58, down * .86}, {-w, 6}};
  }
  Path Opening() const {
    // The upper lid already holds both corners, so the lower one gives up its ends; otherwise each
    // corner would occur twice in the loop.
    Points above = WithCornersAtEnds(Upper()), below = Without(Without(Lower(), 1), -1);
    return Shape(On(Joined({above, below})));
  }

  Drawing Socket() const {
    return Soft(
        Ribbon(On({{-w - 6, 0}, {-w * .7, -up - 8}, {0, -up - 12}, {w * .8, -up - 5}}), {8, 13, 11, 4}),
        fleshShade, 5, .22);
  }

  Drawing Shadow() const {
    Points lidTop{{-w * .86, -up * .5},
                  {-w * .35, -up - shape.fold * .9},
                  {w * .35, -up - shape.fold},
                  {w * 1.08, -up * .75}};
    Points browBone{{-w * .9, -up * .7}, {-w * .35, -up - 19}, {w * .45, -up - 21}, {w * 1.32, -up * 1.15}};
    // Reversed to lead back from the outer corner: the edges above run outwards, and joined with
    // this they enclose an area instead of crossing it.
    Points lidLine = Reversed(Upper());
    Drawing art;
    if (look.shadow) {
      art += Soft(Shape(On(Joined({browBone, lidLine}))), *look.shadow, 5, .62 * look.strength);
      art += Soft(Ribbon(On({{w * 1.02, 3}, {w * .5, down + 5}, {-w * .3, down + 6}}), {5, 6, 0}),
                  *look.shadow, 2.4, .5 * look.strength);
    }
    if (look.under)
      art += Soft(
          Ribbon(On({{w * 1.06, 1}, {w * .6, down * .72 + 4}, {0, down + 4.5}, {-w * .6, down * .86 + 3}}),
                 {4, 7, 6, 1}),
          *look.under, 1.5, .8 * look.strength);
    if (look.lid) art += Soft(Shape(On(Joined({lidTop, lidLine}))), *look.lid, 1.5, .75 * look.strength);
    if (look.glitter)
      art += Soft(Ellipse(On(Point{-w * .08, -up - shape.fold * .45}), w * .42, shape.fold * .36),
                  *look.glitter, 1.8, .9);
    return art;
  }

  Drawing Ball() const {
    Path opening = Opening();
    // The white lights sit upper left in both eyes: there is one sun.
    Point centre = On(Point{1.4, -3.4});
    double r = shape.iris;
    // The order matters: the lid's shadow falls over the iris, and the lights come last. Their
    // offsets are added after On, so they are neither tilted nor mirrored; with r 17.5 the large
    // one lies at (-5.95, -6.3) from the centre.
    Drawing inside = Soft(Ribbon(On(Upper()), 10), "#8a6a78", 3.5, .5) +
                     Soft(Ellipse(On(Point{-w + 4, 6}), 6, 4.5), "#e88f80", 1.6, .75) + Iris(centre) +
                     Soft(Ribbon(On(Moved(Upper(), {0, 1})), 9), "#2a1220", 2.6, .55) +
                     Fill(Ellipse(centre + Point{-r * .34, -r * .36}, r * .24, r * .27, 20), white) +
                     Soft(Ellipse(centre + Point{r * .36, r * .42}, r * .16, r * .14), white, .5, .8);
    return Fill(opening, "#fdf8f6") + inside.Inside(opening);
  }

  Drawing Iris(Point centre) const {
    Colour colour = look.iris.value_or(shape.colour);
    double r = shape.iris;
    RadialGradient tones{
        centre + Point{0, r * .3},
        r * 1.12,
        {{0, Light(colour, .5)}, {.42, Light(colour, .2)}, {.78, colour}, {1, Dark(colour, .55)}}};
    Drawing art = Soft(Circle(centre, r + .4), Dark(colour, .75), .7) + Fill(Circle(centre, r - 1.7), tones);
    for (int angle = 0; angle < 360; angle += 20) {
      // As y grows downwards, the spokes from 20 to 160 degrees are the lower ones, which are
      // paler. Those at multiples of 40 reach out to .88 r, the others to .8.
      bool isLow = angle > 10 && angle < 170;
      art += Fill(
          Ribbon({centre + Polar(r * .44, angle), centre + Polar(r * (angle % 40 ? .8 : .88), angle + 3)},
                 {.5, 1.7, .3}, 3),
          isLow ? Light(colour, .65) : Dark(colour, .4), isLow ? .5 : .35);
    }
    return art + Soft(Ellipse(centre + Point{0, r * .62}, r * .55, r * .22), Light(colour, .85), 1.8, .55) +
           Soft(Circle(centre, r * .44), "#0e060c", .5);
  }

  // The line stands on the lid and grows into a small wing.
  Drawing UpperLid() const {
    // The lift keeps most of a thick line above the lid's edge instead of over the eye. With liner
    // and wing at 1 the width is 5.2, the lift 1.82, and the tip lies at (w + 8, -6.32).
    double width = 5.2 * look.liner, lift = width * .35;
    Points line = Moved(Upper(), {0, -lift});
    line.front() = {-w - 2, 6.5};
    line.back() = {w + 1, -1 - lift};
    line.push_back({w + 5 + 3 * look.wing, -4.5 * look.wing - lift});
    return Fill(Ribbon(On(line), {.8, width * .6, width * .85, width * 1.1, width * 1.2, .3}, 26),
                Mix(look.line, ink, .25));
  }

  // They grow out of the line in a dense row, swept outwards and curled up, longest near the corner.
  Drawing Lashes() const {
    constexpr int count = 15, steps = 60;
    Drawing art;
    if (lashes <= 0) return art;
    Points line = Moved(Sample(Upper(), steps), {0, -1.5});
    for (int i = 0; i < count; ++i) {
      double t = double(i) / (count - 1), angle = Mix(-82, -20, t);
      // The length peaks at t .82 and then drops a little. Lash 7 has t .5, which gives about 9.4;
      // as 7 % 3 is 1, it is cut to 7.7, all times lashes.
      double length = Mix(4.5, 12.5, t < .82 ? t / .82 : 1 - (t - .82)) * lashes * (i % 3 == 1 ? .82 : 1);
      // The index goes from about 12 to 59, so the inner fifth of the lid stays bare and the last
      // sample is not passed.
      Point root = line[int(Mix(.2, .995, t) * steps)];
      // Starts 2 units behind the line, so that no gap shows at the root. Lash 7, with angle -51,
      // leaves at -31 and has its tip at -54, which makes the curl.
      Points lash{root - Polar(2, angle + 20), root + Polar(length * .55, angle + 20),
                  root + Polar(length, angle - 3)};
      art += Fill(Ribbon(On(lash), {3.2, 2.2, .1}, 8), ink);
    }
    return art;
  }

  Drawing Fold() const {
    if (shape.fold <= 0) return {};
    double f = shape.fold;
    Points fold{{-w * .84, -up * .36},
                {-w * .5, -up * .82 - f * .75},
                {-w * .02, -up - f},
                {w * .5, -up * .88 - f * .95},
                {w * 1.02, -up * .3 - f * .6}};
    return Soft(Ribbon(On(Moved(fold, {0, -1.5})), {0, 4, 5, 4.5, 0}), fleshShade, 1.6, .4) +
           Fill(Ribbon(On(fold), {.2, 1.8, 2.1, 1.9, .2}), fleshLine, .62);
  }

  Drawing Decoration() const {
    Drawing art;
    if (look.floating) {
      double f = shape.fold + 3.5;
      Points line{{-w * .5, -up * .8 - f},
                  {w * .05, -up - f},
                  {w * .62, -up * .8 - f},
                  {w * 1.3, -up * .75 - f * .7}};
      art += Fill(Ribbon(On(line), {.4, 2.6, 3.2, .4}), *look.floating);
    }
    if (look.stones) {
      constexpr int count = 5;
      for (int i = 0; i < count; ++i) {
        // i % 4 is zero only for the first and last of the five stones, so the three between are
        // pushed outwards and up into a bow. Another count would need another test.
        Point at =
            On(Mix({w * 1.16, -up * .3 - 2}, {w * .1, -up - shape.fold - 7.5}, double(i) / (count - 1)) +
               Point{(i % 4 ? 5.0 : 0), (i % 4 ? -3.5 : 0)});
        art += Outlined(Circle(at, 2.7 - .25 * i), *look.stones, Dark(*look.stones, .5), .6) +
               Fill(Circle(at + Point{-.8, -.8}, .9), white);
      }
    }
    return art;
  }

  Drawing LowerLid() const {
    Points line = Moved(Lower(), {0, 1.2});
    Drawing art =
        Fill(Ribbon(On(Moved(Lower(), {0, -.3})), {.5, 2.4, 2.4, 2.2, .5}), lining, .75) +
        Fill(Ribbon(On(line), {.5, 2.6, 1.8, 1.1, .2}), Mix(fleshLine, ink, look.liner > 1 ? .8 : .35), .8);
    if (lashes < .8) return art;
    Points along = Sample(Lower(), 40);
    for (int i = 0; i < 5; ++i) {
      // Lower starts at the outer corner, so samples 4 to 20 of 40 keep to the outer half. From
      // there inwards the lashes get shorter and steeper: 5.4 at 42 degrees down to 3.4 at 78,
      // times lashes.
      Point root = along[4 + i * 4];
      art +=
          Fill(Ribbon(On({root, root + Polar((5.4 - .5 * i) * lashes, 42 + 9 * i)}), {1.7, .2}, 4), ink, .7);
    }
    return art;
  }

  int side;
  const EyeShape& shape;
  const EyeLook& look;
  double w, up, down, lashes;
};

// Soft where it begins, dense at the arch, with hairs that follow its growth.
Drawing DrawBrow(int side, const EyeShape& eye, const BrowShape& brow) {
  constexpr int hairs = 18;
  double from = eye.at.x - eye.width * .44, to = eye.at.x + eye.width * .72;
  auto x = [=](double t) { return Mix(from, to, t); };
  Points line{
      {x(0), brow.inner}, {x(.34), Mix(brow.inner, brow.arch, .68)}, {x(.64), brow.arch}, {x(1), brow.outer}};
  Profile width{brow.width * .62, brow.width * 1.02, brow.width * .96, brow.width * .62, .3};
  Drawing art = Soft(Ribbon(OnSide(line, side), width, 20), brow.colour, 1.5, .68) +
                Soft(Ribbon(OnSide(Without(Sample(line, 20), 4), side),
                            {.3, brow.width * .8, brow.width * .74, brow.width * .44, .3}, 20),
                     brow.colour, .9, .6);

  Points along = Sample(line, hairs * 2), normals = Normals(along);
  for (int i = 0; i < hairs; ++i) {
    // Whichever way a normal points, up turns it towards smaller y, so that roots lie in the lower
    // half of the brow and tips in the upper.
    double t = double(i) / hairs, half = width.At(t) / 2, up = normals[i * 2].y < 0 ? 1 : -1;
    Point root = along[i * 2] - normals[i * 2] * (up * half * .8);
    // The tip lies 5 samples further on, so the last hairs must be held at the end: for i 17, 39
    // becomes 36. The falling factor lays the hairs flatter towards the outer end.
    Point tip = along[std::min(hairs * 2, i * 2 + 5)] + normals[i * 2] * (up * half * Mix(1, .1, t));
    art += Fill(Ribbon(OnSide({root, Mix(root, tip, .5) + Point{-1, -1}, tip}, side), {.3, 1.8, .2}, 5),
                Dark(brow.colour, .2), .22);
  }
  return art;
}

}  // namespace

Drawing DrawEyes(const Features& face, const EyeLook& look) {
  Drawing art;
  for (int side : sides) art += Eye(side, face.eyes, look).Draw() + DrawBrow(side, face.eyes, face.brows);
  return art;
}
