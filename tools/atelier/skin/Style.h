#pragma once

#include <algorithm>

#include "draw/Drawing.h"

// The colours and the few shapes from which all controls are made.

constexpr Colour ink = "#5b2346";
constexpr Colour rose = "#f0668a";
constexpr Colour honey = "#e9b85a";
constexpr Colour paper = "#fffafb";
constexpr Colour roseMist = "#ffe3ea";
constexpr Colour honeyMist = "#fff0cf";
constexpr Colour mintMist = "#e4f3e2";
constexpr Colour lilacMist = "#e9e2fa";

// Whatever throws a shadow stands this far inside its picture, so that the shadow has room.
constexpr int shadowRoom = 16;

// An upright rectangle; its corners turn more gently than a circle's.
struct Slab {
  double x, y, width, height, radius;

  double Bottom() const { return y + height; }
  double Right() const { return x + width; }
  Slab Inset(double by) const {
    return {x + by, y + by, width - 2 * by, height - 2 * by, std::max(0.0, radius - by)};
  }
};

Path Outline(const Slab& slab);
Path Star(Point centre, double radius, double waist = 0.5, int points = 5);
// A star whose points are round.
Path SoftStar(Point centre, double radius);
Path Heart(Point centre, double halfWidth);
// The small four-pointed light that says "new and shining".
Path Sparkle(Point centre, double radius, double waist = 0.2);

LinearGradient Downward(double top, double bottom, std::vector<Stop> stops);
LinearGradient Downward(double top, double bottom, Colour from, Colour to);
RadialGradient Glow(Point centre, double radius, Colour colour, double opacity);

Drawing DropShadow(const Path& shape, Colour colour, double opacity, double softness = 5, double fall = 4);
