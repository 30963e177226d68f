/*
 * Turns lists of points into outlines of cubic curves. Most outlines get their curves from
 * SmoothSegments and are packed by PathOf, while ellipses and rounded rectangles write their
 * control points directly. Ribbons and capsules first sample a middle line, set out half the width
 * on both sides along its normals, and join the two edges into one closed shape.
 */
#include "draw/Path.h"

#include <algorithm>

namespace {

// Shapes all run one way round, so that overlapping ones fill as a union.
Points OneWayRound(Points points) {
  // Adds up twice the signed area; the remainder closes the ring. The square (0,0), (1,0), (1,1),
  // (0,1) gives 2 and stays as it is, while its reverse gives -2 and is turned round.
  double area = 0;
  for (size_t i = 0; i < points.size(); ++i) {
    Point a = points[i], b = points[(i + 1) % points.size()];
    area += a.x * b.y - b.x * a.y;
  }
  return area < 0 ? Reversed(std::move(points)) : points;
}

// Makes 1 + 3 points for each segment. Only the first start is kept, so every segment has to begin
// where the one before it ends. No segments give an empty path.
Path PathOf(const std::vector<Segment>& segments, bool closed) {
  if (segments.empty()) return {};
  Points points{segments[0].from};
  for (const Segment& segment : segments) {
    points.push_back(segment.control1);
    points.push_back(segment.control2);
    points.push_back(segment.to);
  }
  return Path({std::move(points), closed});
}

Path StraightPath(Points points, bool closed) {
  // Straight edges are smooth ones whose every point is a corner.
  for (Point& point : points) point.isCorner = corner;
  return PathOf(SmoothSegments(points, closed), closed);
}

struct Edges {
  Points left, right;
};

Edges EdgesOf(const Points& line, const Profile& width) {
  Points normals = Normals(line);
  Edges edges;
  for (size_t i = 0; i < line.size(); ++i) {
    // The width is the full one, so half goes to each side. The line needs at least two points, or
    // the share along it would be 0 / 0.
    Point half = normals[i] * (width.At(double(i) / (line.size() - 1)) / 2);
    edges.left.push_back(line[i] + half);
    edges.right.push_back(line[i] - half);
  }
  return edges;
}

}  // namespace

// The box is measured before the body moves the points away. It takes in the control points, and a
// cubic curve stays within the hull of its four points.
Path::Path(Contour contour) : bounds(BoundsOf(contour.points)) { contours.push_back(std::move(contour)); }

Path& Path::operator+=(const Path& other) {
  bounds = bounds.United(other.bounds);
  contours.insert(contours.end(), other.contours.begin(), other.contours.end());
  return *this;
}

Path Union(const std::vector<Path>& paths) {
  Path all;
  for (const Path& path : paths) all += path;
  return all;
}

Path Shape(const Points& points) { return PathOf(SmoothSegments(OneWayRound(points), true), true); }
Path Line(const Points& points) { return PathOf(SmoothSegments(points, false), false); }
Path Polygon(const Points& points) { return StraightPath(OneWayRound(points), true); }
Path Polyline(const Points& points) { return StraightPath(points, false); }

Path Rectangle(double x, double y, double width, double height, double radius) {
  double right = x + width, bottom = y + height;
  if (radius <= 0) return Polygon({{x, y}, {right, y}, {right, bottom}, {x, bottom}});
  // Keeps opposite corners from overlapping: a radius of 5 in a box of 10 by 4 becomes 2.
  double r = std::min({radius, width / 2, height / 2});
  // How far the controls lie from the sharp corner, 1 - 0.5523 of the radius, which makes each
  // corner nearly a quarter circle.
  double k = r * 0.4477;
  // A straight edge written as a curve, with its controls at a third and two thirds, since a
  // contour takes three points for each step.
  auto edge = [](Point from, Point to) { return Points{Mix(from, to, 1.0 / 3), Mix(from, to, 2.0 / 3), to}; };
  // Runs right, down, left and up, the way OneWayRound leaves its points; a new outline written by
  // hand has to do the same to fill as a union.
  return Path({Joined({{{x + r, y}},
                       edge({x + r, y}, {right - r, y}),
                       {{right - k, y}, {right, y + k}, {right, y + r}},
                       edge({right, y + r}, {right, bottom - r}),
                       {{right, bottom - k}, {right - k, bottom}, {right - r, bottom}},
                       edge({right - r, bottom}, {x + r, bottom}),
                       {{x + k, bottom}, {x, bottom - k}, {x, bottom - r}},
                       edge({x, bottom - r}, {x, y + r}),
                       {{x, y + k}, {x + k, y}, {x + r, y}}}),
               true});
}

Path Ellipse(Point centre, double radiusX, double radiusY, double degrees) {
  // Four quarters, each with its control points, on a circle of radius 1.
  constexpr double k = 0.5523;
  const Points circle{{1, 0},   {1, k},   {k, 1},  {0, 1},  {-k, 1}, {-1, k}, {-1, 0},
                      {-1, -k}, {-k, -1}, {0, -1}, {k, -1}, {1, -k}, {1, 0}};
  // Applied from right to left: stretched first, then turned, then moved to the centre.
  return Path({(Move(centre) * Turn(degrees) * Scale(radiusX, radiusY))(circle), true});
}

Path Circle(Point centre, double radius) { return Ellipse(centre, radius, radius); }

Path Ribbon(const Points& line, const Profile& width, int steps) {
  Edges edges = EdgesOf(Sample(line, steps), width);
  return Strip(edges.left, edges.right);
}

Path Capsule(const Points& line, const Profile& width, int steps) {
  Points middle = Sample(line, steps);
  Edges edges = EdgesOf(middle, width);
  // The tip stands half the end width beyond the last point, so a width of 6 puts it 3 further on.
  // Sample gives `steps` + 1 points, which makes `steps` - 1 the last but one; `steps` has to be
  // at least 1.
  Point tip = middle.back() + Unit(middle.back() - middle[steps - 1]) * (width.At(1) / 2);
  return Shape(Joined({edges.left, {tip}, Reversed(edges.right)}));
}

Path Strip(const Points& a, const Points& b) {
  // Goes out along one line and back along the other, so both must run the same way, or the
  // outline crosses itself. Neither may be empty.
  return Shape(Joined({WithCornersAtEnds(a), Reversed(WithCornersAtEnds(b))}));
}
