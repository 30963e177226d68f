#pragma once

#include <memory>
#include <variant>

#include "draw/Colour.h"
#include "draw/Path.h"

class Drawing;

// A colour on the way through a gradient, from 0 to 1.
struct Stop {
  double at;
  Colour colour;
  double opacity = 1;
};

struct LinearGradient {
  Point from, to;
  std::vector<Stop> stops;
};

struct RadialGradient {
  Point centre;
  double radius;
  std::vector<Stop> stops;
};

// A small drawing that repeats in both directions: patterns of cloth, tiles, wicker.
struct Pattern {
  double width, height;
  std::shared_ptr<const Drawing> tile;
  Transform transform;

  Pattern(double tileWidth, double tileHeight, Drawing drawing, Transform placed = {});
};

// What a shape is filled with.
using Paint = std::variant<Colour, LinearGradient, RadialGradient, Pattern>;

// One shape, filled, or drawn as a line if it has a line width; blurred if it has a softness.
struct Mark {
  Path path;
  Paint paint;
  double opacity = 1;
  double softness = 0;
  double lineWidth = 0;
  std::vector<double> dashes;
};

struct Group;

// A picture in the making: marks and groups in the order in which they are painted. It is a cheap value to
// copy and to put together, since its parts never change and are shared.
class Drawing {
 public:
  struct Part;
  using Parts = std::vector<std::shared_ptr<const Part>>;

  Drawing() = default;
  Drawing(Mark mark);
  Drawing(Group group);

  Drawing& operator+=(const Drawing& above);
  const Parts& AllParts() const { return parts; }
  bool IsEmpty() const { return parts.empty(); }
  Box Bounds() const;

  Drawing Placed(const Transform& transform) const;
  Drawing Moved(Point by) const { return Placed(Move(by)); }
  Drawing Faded(double opacity) const;
  Drawing Blurred(double softness) const;
  // Only what lies inside the shape.
  Drawing Inside(const Path& shape) const;
  // All but what lies inside the shape, or nearer to it than the margin.
  Drawing Outside(const Path& shape, double margin = 0) const;

 private:
  Parts parts;
};

// Drawings that are changed as one.
struct Group {
  Drawing content;
  Transform transform;
  double opacity = 1;
  double softness = 0;
  Path inside;
  Path outside;
  double margin = 0;
};

struct Drawing::Part {
  std::variant<Mark, Group> what;
  Box bounds;
};

inline Drawing operator+(Drawing below, const Drawing& above) { return below += above; }

Drawing Fill(const Path& shape, Paint paint, double opacity = 1);
// A blurred shape: light and shade.
Drawing Soft(const Path& shape, Colour colour, double softness, double opacity = 1);
Drawing Stroke(const Path& line, Paint paint, double width, double opacity = 1);
Drawing SoftStroke(const Path& line, Colour colour, double width, double softness, double opacity = 1);
Drawing Dashed(const Path& line, Colour colour, double width, std::vector<double> dashes);
// A filled shape with a line around it.
Drawing Outlined(const Path& shape, Paint paint, Colour line, double width);

// A number that is the same for equal drawings and, in practice, for no others.
uint64_t Fingerprint(const Drawing& drawing);
