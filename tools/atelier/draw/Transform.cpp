/*
 * Boxes and the maps that move, turn and scale them. BoundsOf widens an empty box point by point,
 * and a box is mapped by sending its four corners through the point form and bounding them, so a
 * turned box usually comes out larger. Turn is a product of three maps, read from right to left.
 */
#include "draw/Transform.h"

#include <algorithm>

Box Box::United(const Box& other) const {
  return {std::min(left, other.left), std::min(top, other.top), std::max(right, other.right),
          std::max(bottom, other.bottom)};
}

Box Box::Shared(const Box& other) const {
  return {std::max(left, other.left), std::max(top, other.top), std::min(right, other.right),
          std::min(bottom, other.bottom)};
}

Box BoundsOf(const Points& points) {
  Box box;
  for (Point point : points) box = box.United({point.x, point.y, point.x, point.y});
  return box;
}

Point Transform::operator()(Point point) const {
  return {xx * point.x + xy * point.y + x0, yx * point.x + yy * point.y + y0, point.isCorner};
}

Points Transform::operator()(Points points) const {
  for (Point& point : points) point = (*this)(point);
  return points;
}

Box Transform::operator()(const Box& box) const {
  // The infinite sides of an empty box times a zero factor would give NaN.
  if (box.IsEmpty()) return {};
  return BoundsOf((*this)(
      Points{{box.left, box.top}, {box.right, box.top}, {box.left, box.bottom}, {box.right, box.bottom}}));
}

// Listed column by column, as the fields are: xx, yx, xy, yy, x0, y0.
Transform Transform::operator*(const Transform& first) const {
  return {xx * first.xx + xy * first.yx,      yx * first.xx + yy * first.yx,
          xx * first.xy + xy * first.yy,      yx * first.xy + yy * first.yy,
          xx * first.x0 + xy * first.y0 + x0, yx * first.x0 + yy * first.y0 + y0};
}

// The root of the factor by which areas grow: Scale(2, 8) gives 4.
double Transform::Scale() const { return std::sqrt(std::abs(xx * yy - xy * yx)); }

Transform Move(Point by) { return {1, 0, 0, 1, by.x, by.y}; }

Transform Turn(double degrees, Point about) {
  double c = std::cos(Radians(degrees)), s = std::sin(Radians(degrees));
  return Move(about) * Transform{c, s, -s, c, 0, 0} * Move(about * -1);
}

Transform Scale(double x, double y) { return {x, 0, 0, y, 0, 0}; }
