#pragma once

#include "draw/Point.h"

// A cubic curve between two points, with its two control points.
struct Segment {
  Point from, control1, control2, to;

  Point At(double t) const;
};

// A width that changes along a line: values at equal distances, eased from one to the next.
class Profile {
 public:
  Profile(double width) : widths{width} {}
  Profile(std::initializer_list<double> along) : widths(along) {}
  explicit Profile(std::vector<double> along) : widths(std::move(along)) {}

  double At(double t) const;

 private:
  std::vector<double> widths;
};

// The calmest curve through a few points (John Hobby's splines). Few points make confident lines:
// if a line wobbles, take points away.
std::vector<Segment> SmoothSegments(const Points& points, bool closed);

// `steps` + 1 points at equal distances along the smooth curve through the points.
Points Sample(const Points& line, int steps, bool closed = false);

// The directions that stand across a line at each of its points.
Points Normals(const Points& line);

// The line that lies between two others, at t from the first to the second.
Points Between(const Points& a, const Points& b, double t, int steps = 12);

double LengthOf(const Points& line);
