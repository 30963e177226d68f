#pragma once

#include <limits>

#include "draw/Point.h"

// An upright rectangle, empty until something is put in it.
struct Box {
  static constexpr double far = std::numeric_limits<double>::infinity();
  double left = far, top = far, right = -far, bottom = -far;

  double Width() const { return right - left; }
  double Height() const { return bottom - top; }
  bool IsEmpty() const { return right < left || bottom < top; }
  Point Centre() const { return {(left + right) / 2, (top + bottom) / 2}; }
  Box Grown(double by) const { return {left - by, top - by, right + by, bottom + by}; }
  Box United(const Box& other) const;
  Box Shared(const Box& other) const;
};

Box BoundsOf(const Points& points);

// Moves, turns and scales what is drawn. `a * b` does b first.
struct Transform {
  double xx = 1, yx = 0, xy = 0, yy = 1, x0 = 0, y0 = 0;

  Point operator()(Point point) const;
  Points operator()(Points points) const;
  Box operator()(const Box& box) const;
  Transform operator*(const Transform& first) const;
  double Scale() const;
};

Transform Move(Point by);
Transform Turn(double degrees, Point about = {});
Transform Scale(double x, double y);
inline Transform Scale(double factor) { return Scale(factor, factor); }
