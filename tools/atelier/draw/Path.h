#pragma once

#include "draw/Curve.h"
#include "draw/Transform.h"

// Outlines to be filled or drawn. Added paths overlap as a union when they are filled.
class Path {
 public:
  // A start and then three points (two controls and an end) for each curve.
  struct Contour {
    Points points;
    bool closed;
  };

  Path() = default;
  explicit Path(Contour contour);

  const std::vector<Contour>& Contours() const { return contours; }
  const Box& Bounds() const { return bounds; }
  bool IsEmpty() const { return contours.empty(); }
  Path& operator+=(const Path& other);

 private:
  std::vector<Contour> contours;
  Box bounds;
};

inline Path operator+(Path a, const Path& b) { return a += b; }
Path Union(const std::vector<Path>& paths);

// A closed shape and an open line, both smooth but for their corners.
Path Shape(const Points& points);
Path Line(const Points& points);
// The same with straight edges.
Path Polygon(const Points& points);
Path Polyline(const Points& points);

Path Rectangle(double x, double y, double width, double height, double radius = 0);
Path Ellipse(Point centre, double radiusX, double radiusY, double degrees = 0);
Path Circle(Point centre, double radius);

// A stroke whose width changes along the way: the basis of lines, lashes, strands of hair and folds.
Path Ribbon(const Points& line, const Profile& width, int steps = 14);
// A ribbon with a round tip: fingers.
Path Capsule(const Points& line, const Profile& width, int steps = 10);
// The shape between two lines that run side by side, with corners at their ends.
Path Strip(const Points& a, const Points& b);
