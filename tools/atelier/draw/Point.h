#pragma once

#include <cmath>
#include <initializer_list>
#include <vector>

constexpr bool corner = true;

// A point of a line or a shape. Curves run smoothly through it, unless it is a corner.
struct Point {
  double x = 0;
  double y = 0;
  bool isCorner = false;
};

using Points = std::vector<Point>;

constexpr Point operator+(Point a, Point b) { return {a.x + b.x, a.y + b.y}; }
constexpr Point operator-(Point a, Point b) { return {a.x - b.x, a.y - b.y}; }
constexpr Point operator*(Point a, double factor) { return {a.x * factor, a.y * factor}; }

constexpr double Mix(double a, double b, double t) { return a + (b - a) * t; }
constexpr Point Mix(Point a, Point b, double t) { return {Mix(a.x, b.x, t), Mix(a.y, b.y, t)}; }
constexpr Point Corner(Point point) { return {point.x, point.y, corner}; }

inline double Distance(Point a, Point b) { return std::hypot(a.x - b.x, a.y - b.y); }
double Radians(double degrees);
// The direction of a vector, with length 1.
Point Unit(Point vector);
// A vector of a length and an angle: 0 points to the right, 90 down.
Point Polar(double length, double degrees);
constexpr Point QuarterTurn(Point vector) { return {-vector.y, vector.x}; }

Points Joined(std::initializer_list<Points> lines);
Points Reversed(Points points);
Points Moved(Points points, Point by);
// The same points seen in a mirror that stands upright at x.
Points Mirrored(Points points, double x = 0);
// The first `count` points are left out; a negative count leaves out points at the end.
Points Without(const Points& points, int count);
Points WithCornersAtEnds(Points points);
