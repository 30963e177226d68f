/*
 * Small helpers for vectors and lists of points. Those for lists return new lists and leave the
 * caller's own as they were.
 */
#include "draw/Point.h"

#include <algorithm>
#include <numbers>

double Radians(double degrees) { return degrees * std::numbers::pi / 180; }

Point Unit(Point vector) {
  double length = std::hypot(vector.x, vector.y);
  // A vector without length has no direction and gives (0, 0) instead of a division by zero.
  return length > 0 ? vector * (1 / length) : Point{};
}

Point Polar(double length, double degrees) {
  return {length * std::cos(Radians(degrees)), length * std::sin(Radians(degrees))};
}

Points Joined(std::initializer_list<Points> lines) {
  Points all;
  for (const Points& line : lines) all.insert(all.end(), line.begin(), line.end());
  return all;
}

Points Reversed(Points points) {
  std::reverse(points.begin(), points.end());
  return points;
}

Points Moved(Points points, Point by) {
  // Written out because the + of two points drops the corner flag.
  for (Point& point : points) point = {point.x + by.x, point.y + by.y, point.isCorner};
  return points;
}

Points Mirrored(Points points, double x) {
  // With the mirror at 10, 7 becomes 13. The order stays, so a closed shape now runs the other way
  // round.
  for (Point& point : points) point.x = 2 * x - point.x;
  return points;
}

Points Without(const Points& points, int count) {
  // Of five points, -2 keeps the first three. The count may not go beyond the size.
  if (count < 0) return {points.begin(), points.end() + count};
  return {points.begin() + count, points.end()};
}

Points WithCornersAtEnds(Points points) {
  // Needs at least one point.
  points.front().isCorner = corner;
  points.back().isCorner = corner;
  return points;
}
