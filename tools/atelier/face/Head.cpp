/*
 * Draws the head without eyes and lips, and gives the ear shape and the lobe that others need.
 * DrawHead takes the closed outline from OutlineOf, gathers shading, nose and optional marks into
 * one drawing and cuts that to the outline, so the shading may run past the face. The jaw must not
 * be empty: its first point sets the width at ears and temples, its last is taken as the chin.
 * Light comes from the left, so the right side gets the heavier shade.
 */
#include "draw/Random.h"
#include "face/Face.h"

namespace {

// Ears sit where the cheekbones are widest.
Points OnEar(const Features& face, int side, Points points) {
  // Ears are laid out for a cheekbone at x 111; a jaw that starts at 105 brings them 6 units
  // further in. Moving before mirroring makes this hold on both sides.
  return OnSide(Moved(std::move(points), {face.jaw.front().x - 111, 0}), side);
}

Drawing DrawEar(const Features& face, int side, const Skin& skin) {
  Points outline{{104, 178}, {116, 168}, {124, 182}, {119, 210}, {110, 226}, {101, 222}};
  Path rim = Shape(OnEar(face, side, outline));
  Points fold{{110, 181}, {118, 184}, {114, 204}, {108, 213}};
  return Outlined(rim, skin.base, skin.line, 2.4) + Soft(rim, skin.warm, 4, .25) +
         Fill(Ribbon(OnEar(face, side, fold), {0, 3.4, 0}), skin.deepShade, .6);
}

Drawing ShadeFace(const Features& face, const Skin& skin) {
  double chin = face.jaw.back().y, mouth = face.lips.at, cheek = face.cheekbones;
  Points edge = face.jaw;
  // A line beside the jaw, shifted towards the middle by inwards. The chin point is dropped, so
  // the bands end before the two sides meet. With -2 the line lies just outside the outline, and
  // DrawHead cuts off what sticks out.
  auto along = [&](int side, double inwards) {
    Points line;
    for (Point point : edge) line.push_back({side * (point.x - inwards), point.y});
    line.pop_back();
    return line;
  };
  Path underHair = Shape({{-120, -10}, {120, -10}, {112, 88}, {60, 68}, {0, 60}, {-60, 68}, {-112, 88}});
  Drawing art = Soft(underHair, skin.shade, 13, .8) +
                Soft(Ribbon(along(-1, 2), {14, 22, 26, 22, 12}), skin.shade, 9, .6) +
                Soft(Ribbon(along(1, 2), {20, 34, 40, 34, 20}), skin.shade, 10, .95) +
                Soft(Ribbon(along(1, -2), {8, 14, 18, 14, 8}), skin.deepShade, 6, .35);
  for (int side : sides) {
    double lit = side < 0 ? 1 : .65;
    Points hollow{{100.0 * side, 226}, {78.0 * side, 244}, {52.0 * side, 268}};
    art += Soft(Ribbon(hollow, {16, 15, 2}), skin.shade, 8, .62 * cheek) +
           Soft(Ellipse({64.0 * side, 227}, 25, 12, -18 * side), skin.light, 8, .8 * lit) +
           Soft(Ellipse({64.0 * side, 238}, 26, 17), skin.warm, 11, .16);
  }
  return art + Soft(Ellipse({-6, 122}, 50, 27), skin.light, 14, .85) +
         Soft(Ellipse({-3, chin - 17}, 17, 8), skin.light, 5, .7) +
         Soft(Ribbon({{-18, mouth + face.lips.lower + 7},
                      {0, mouth + face.lips.lower + 9},
                      {18, mouth + face.lips.lower + 7}},
                     {2, 9, 2}),
              skin.shade, 3.4, 1);
}

Drawing DrawNose(const Features& face, const Skin& skin) {
  // Bound by position: the four fields of NoseShape are all doubles, so reordering them would swap
  // the values here without an error.
  const auto& [y, w, bridge, tip] = face.nose;
  double brow = face.brows.inner + 8;
  Drawing art;
  for (int side : sides) {
    double s = side, shaded = side > 0 ? 1 : .5;
    Path flank = Shape({{s * (bridge + 9), brow},
                        {s * (bridge + 1), brow + 26},
                        {s * bridge, y - 34},
                        {s * w * .62, y - 12},
                        {s * (w + 4), y - 8},
                        {s * (w * .9), y - 30},
                        {s * (bridge + 10), brow + 34}});
    art += Soft(flank, skin.shade, 4.4, .85 * shaded);
    // The wing and the nostril.
    Points wing{{s * (w - 2), y - 14}, {s * (w + 1.5), y - 6}, {s * (w - 1.5), y + .5}};
    Points nostril{{s * w * .24, y + 2.6}, {s * w * .48, y - 1}, {s * w * .78, y + 1}};
    art += Soft(Ribbon(wing, {1, 5, 2}), skin.shade, 1.8, .8) +
           Fill(Ribbon(wing, {.2, 2.1, .3}), skin.deepShade, .75) +
           Soft(Ribbon(nostril, {1.5, 5, 1.6}), skin.deepShade, .8, .95) +
           Fill(Ribbon(nostril, {.4, 2.8, .5}), skin.line, .7);
  }
  // Not multiplied by a side: the ridge and the lights stay left of the middle, towards the light.
  Points ridge{{-1.5, brow + 8}, {-2, y - 46}, {-1.5, y - 22}};
  return art + Soft(Ellipse({0, y + 8}, w * .8, 4.5), skin.shade, 3, .95) +
         Soft(Ribbon(ridge, {3, 7, 5}), skin.light, 2.6, .85) +
         Soft(Ellipse({-1.5, y - 10}, w * .42 * tip, 5.6 * tip), skin.light, 2.2, 1) +
         Soft(Ellipse({-2.5, y - 11}, 2.8, 2.2), white, 1.1, .5) +
         Fill(Ribbon({{-w * .22, y + 3.4}, {0, y + 5.4}, {w * .22, y + 3.4}}, {.3, 1.8, .3}), skin.deepShade,
              .6) +
         Soft(Ribbon({{0, y + 9}, {0, face.lips.at - face.lips.upper - 1}}, {4, 7}), skin.shade, 1.8, .55);
}

Drawing DrawFreckles(const Skin& skin) {
  // A fixed seed and a new generator for each call keep the freckles the same whenever the face is
  // drawn.
  Random random(5);
  Drawing art;
  for (int i = 0; i < 46; ++i) {
    // The band sinks slightly outwards: it is set around y 226 at the nose, but 230 at x 80 or
    // -80.
    double x = random.From(-82, 82), y = 226 + std::abs(x) * .05 + random.From(-13, 14);
    art +=
        Fill(Circle({x, y}, random.From(.9, 1.9)), Mix(skin.deepShade, skin.warm, .4), random.From(.3, .6));
  }
  return art;
}

// The shade of a shaven beard along the jaw and above the lip.
Drawing ShadeBeard(const Features& face, const Skin& skin) {
  double mouth = face.lips.at, chin = face.jaw.back().y, strength = face.beard;
  Colour colour = Mix(skin.deepShade, "#2a2430", .55);
  // The lower edge, at y 370, lies beyond a chin at 340; the cut in DrawHead ends the shade at the
  // outline.
  Path jaw = Shape({{-118, 200},
                    {-100, 236},
                    {-66, 272},
                    {-40, mouth + 16},
                    {0, mouth + 20},
                    {40, mouth + 16},
                    {66, 272},
                    {100, 236},
                    {118, 200},
                    {112, 370},
                    {-112, 370}});
  Points moustache{{-42, mouth + 4}, {-30, mouth - 12}, {0, mouth - 17}, {30, mouth - 12}, {42, mouth + 4}};
  Drawing stubble;
  Random random(4);
  for (int i = 0; i < 1500; ++i) {
    Point at{random.From(-104, 104), random.From(mouth - 20, chin)};
    bool isOnCheek = at.y < mouth + 18 && std::abs(at.x) < 46 && !(at.y < mouth - 9 && std::abs(at.x) < 38);
    // The upper edge of the beard climbs towards the ears: a dot needs a y over 300 at x 0, but
    // only over 267 at x 60 or -60.
    if (!isOnCheek && at.y > 300 - std::abs(at.x) * .55)
      stubble += Fill(Circle(at, .65), colour, .3 * strength);
  }
  // This shade covers the light that ShadeFace put on the chin, so a weaker one follows, which
  // does not depend on strength.
  return stubble + Soft(jaw, colour, 8, .36 * strength) +
         Soft(Ribbon(moustache, {3, 9, 9, 9, 3}), colour, 3.5, .38 * strength) +
         Soft(Ellipse({0, mouth + 19}, 9, 6), colour, 3, .3 * strength) +
         Soft(Ellipse({0, chin - 12}, 22, 10), skin.light, 7, .25);
}

}  // namespace

Path EarBelowHair(const Features& face, int side) {
  return Shape(OnEar(face, side, {{107, 190}, {112, 179}, {121, 185}, {120, 210}, {111, 227}, {104, 222}}));
}

Point EarLobe(const Features& face, int side) { return OnEar(face, side, {{111, 220}}).front(); }

Points FaceOutline(const Points& half) {
  // Goes down the right side and up the left. The first and last points are taken to lie on the
  // middle line, where mirroring would double them, so the copy omits them: 9 points give 16.
  return Joined({half, Reversed(Mirrored(Without(Without(half, 1), -1)))});
}

Points OutlineOf(const Features& features) {
  // Keeps the temples in line with the cheekbones: a jaw that starts at 99.9 gives .9, and the
  // point at 108 moves to 97.2. The crown stays as it is.
  double cheek = features.jaw.front().x / 111;
  return FaceOutline(Joined({{{0, 4}, {48, 11}, {88 * cheek, 44}, {108 * cheek, 98}}, features.jaw}));
}

Drawing DrawHead(const Features& face, const Skin& skin) {
  Path head = Shape(OutlineOf(face));
  Drawing inside = ShadeFace(face, skin) + DrawNose(face, skin);
  if (face.hasFreckles) inside += DrawFreckles(skin);
  if (face.beard > 0) inside += ShadeBeard(face, skin);
  if (face.mole) inside += Fill(Circle(*face.mole, 2.3), skin.line, .9);
  // The ears come first, so that the face covers their inner edges.
  return DrawEar(face, 1, skin) + DrawEar(face, -1, skin) + Outlined(head, skin.base, skin.line, 3) +
         inside.Inside(head);
}
