#include "face/Face.h"

namespace {

Drawing DrawEar(int side, const Skin& skin) {
  Points rim{{106, 176}, {119, 168}, {125, 184}, {119, 212}, {110, 226}, {103, 220}};
  Points fold{{112, 180}, {119, 184}, {115, 204}, {110, 212}};
  return Outlined(Shape(OnSide(rim, side)), skin.base, skin.line, 2.4) +
         Fill(Ribbon(OnSide(fold, side), {0, 3, 0}), skin.deepShade, .7);
}

Drawing ShadeFace(const Skin& skin) {
  Path left = Shape({{-140, 90}, {-98, 130}, {-92, 200}, {-84, 262}, {-40, 316}, {-10, 350}, {-140, 350}});
  Path right = Shape({{140, 90}, {94, 130}, {86, 205}, {76, 262}, {44, 312}, {12, 350}, {140, 350}});
  Path underHair = Shape({{-120, -10}, {120, -10}, {112, 84}, {60, 66}, {0, 58}, {-60, 66}, {-112, 84}});
  return Soft(left, skin.shade, 12, .55) + Soft(right, skin.shade, 12, .85) + Soft(underHair, skin.shade, 14, .8) +
         Soft(Ellipse({0, 128}, 46, 26), skin.light, 14, .8) + Soft(Ellipse({0, 322}, 17, 9), skin.light, 5, .7) +
         Soft(Ellipse({-58, 228}, 24, 13, -18), skin.light, 8, .7) + Soft(Ellipse({58, 228}, 24, 13, 18), skin.light, 8, .5);
}

}  // namespace

Points FaceOutline(const Points& half) {
  return Joined({half, Reversed(Mirrored(Without(Without(half, 1), -1)))});
}

Drawing DrawHead(const Skin& skin, const Points& faceHalf) {
  Path face = Shape(FaceOutline(faceHalf));
  return DrawEar(1, skin) + DrawEar(-1, skin) + Outlined(face, skin.base, skin.line, 3) + ShadeFace(skin).Inside(face);
}

Drawing DrawNose(const Skin& skin) {
  constexpr double y = noseHeight;
  Path left = Shape({{-15, 168}, {-9, 200}, {-8, 226}, {-19, y - 2}, {-25, y - 8}, {-20, 214}, {-21, 186}});
  Path right = Shape({{15, 168}, {9, 200}, {8, 226}, {19, y - 2}, {26, y - 8}, {21, 214}, {22, 186}});
  Drawing art = Soft(left, skin.shade, 4, .35) + Soft(right, skin.shade, 4, .75) +
                Soft(Ellipse({0, y + 9}, 17, 5), skin.shade, 3.5, .9) +
                Soft(Ribbon({{-1, 176}, {-1.5, 205}, {-1, 228}}, {2, 7, 4}), skin.light, 2.5, .75) +
                Soft(Ellipse({-1, y - 11}, 6.5, 5.5), skin.light, 2.2, .95);
  for (int side : sides) {
    Points nostril{{4, y + 3}, {9, y - .5}, {14.5, y + 1.5}}, wing{{17, y + 1}, {20.5, y - 6}, {18.5, y - 13}};
    art += Fill(Ribbon(OnSide(nostril, side), {.5, 4.2, 1}), skin.deepShade);
    art += Fill(Ribbon(OnSide(wing, side), {.5, 2.6, .3}), skin.deepShade, .65);
  }
  return art + Fill(Ribbon({{-5, y + 5}, {0, y + 7}, {5, y + 5}}, {.3, 2, .3}), skin.deepShade, .6);
}

Drawing DrawBlush(const Skin& skin, double strength) {
  Drawing art;
  for (int side : sides) art += Soft(Ellipse({70.0 * side, 232}, 27, 15, -22 * side), skin.warm, 9, strength);
  return art + Soft(Ellipse({0, 243}, 12, 6), skin.warm, 5, strength * .45);
}
