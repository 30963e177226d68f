#include "skin/Style.h"

#include <algorithm>

Path Outline(const Slab& slab) {
  double r = std::min({slab.radius, slab.width / 2, slab.height / 2});
  // The turn begins a little before the corner of a circle would, as far as there is room.
  double ahead = std::min({r * 0.22, slab.width / 2 - r, slab.height / 2 - r});
  double reach = r + ahead, pull = r * 0.4 - ahead * 0.25;
  double left = slab.x, top = slab.y, right = slab.Right(), bottom = slab.Bottom();
  Points points{{left + reach, top}};
  auto edgeTo = [&](Point to) {
    Point from = points.back();
    for (Point point : {Mix(from, to, 1.0 / 3), Mix(from, to, 2.0 / 3), to}) points.push_back(point);
  };
  auto turnTo = [&](Point around, Point to) {
    Point from = points.back();
    for (Point point : {Mix(around, from, pull / reach), Mix(around, to, pull / reach), to})
      points.push_back(point);
  };
  edgeTo({right - reach, top});
  turnTo({right, top}, {right, top + reach});
  edgeTo({right, bottom - reach});
  turnTo({right, bottom}, {right - reach, bottom});
  edgeTo({left + reach, bottom});
  turnTo({left, bottom}, {left, bottom - reach});
  edgeTo({left, top + reach});
  turnTo({left, top}, {left + reach, top});
  return Path({std::move(points), true});
}

Path Star(Point centre, double radius, double waist, int points) {
  Points outline;
  for (int i = 0; i < points * 2; ++i)
    outline.push_back(centre + Polar(i % 2 ? radius * waist : radius, i * 180.0 / points - 90));
  return Polygon(outline);
}

Path SoftStar(Point centre, double radius) {
  Points outline;
  for (int i = 0; i < 5; ++i) {
    double up = i * 72 - 90;
    Point tip = centre + Polar(radius * 1.06, up);
    Point before = centre + Polar(radius * 0.55, up - 36), after = centre + Polar(radius * 0.55, up + 36);
    outline.push_back(Corner(before));
    outline.push_back(Corner(Mix(tip, before, 0.22)));
    outline.push_back(centre + Polar(radius, up));
    outline.push_back(Corner(Mix(tip, after, 0.22)));
  }
  return Shape(outline);
}

Path Heart(Point centre, double halfWidth) {
  auto at = [&](double x, double y) { return centre + Point{x, y} * halfWidth; };
  return Shape({Corner(at(0, -0.46)), at(0.5, -0.8), at(0.97, -0.34), at(0.72, 0.28), Corner(at(0, 0.92)),
                at(-0.72, 0.28), at(-0.97, -0.34), at(-0.5, -0.8)});
}

Path Sparkle(Point centre, double radius, double waist) {
  Points outline{centre + Polar(radius, -90)};
  for (int angle = -90; angle < 270; angle += 90) {
    outline.push_back(centre + Polar(radius * waist, angle));
    outline.push_back(centre + Polar(radius * waist, angle + 90));
    outline.push_back(centre + Polar(radius, angle + 90));
  }
  return Path({std::move(outline), true});
}

LinearGradient Downward(double top, double bottom, std::vector<Stop> stops) {
  return {{0, top}, {0, bottom}, std::move(stops)};
}

LinearGradient Downward(double top, double bottom, Colour from, Colour to) {
  return Downward(top, bottom, {{0, from}, {1, to}});
}

RadialGradient Glow(Point centre, double radius, Colour colour, double opacity) {
  return {centre, radius, {{0, colour, opacity}, {0.4, colour, opacity * 0.45}, {1, colour, 0}}};
}

Drawing DropShadow(const Path& shape, Colour colour, double opacity, double softness, double fall) {
  return Soft(shape, colour, softness, opacity).Moved({0, fall});
}
