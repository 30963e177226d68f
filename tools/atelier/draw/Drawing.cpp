/*
 * Builds drawings as lists of shared, unchanging parts, each kept with the box it may touch, and
 * boils a drawing down to one 64-bit number. The free functions make a Mark and the methods such
 * as Placed or Faded wrap the drawing in a Group; both turn into a Drawing through the two
 * constructors, which measure the box once and leave out marks and groups without content.
 * Fingerprint walks the same tree from the top and feeds each value to a Reader in a fixed order.
 */
#include "draw/Drawing.h"

#include <bit>

namespace {

// Half the line width would cover the stroke itself, and the rest is slack; a blur reaches about
// three times its softness. A width of 4 and a softness of 2 add 3 + 6 = 9 on each side.
Box BoundsOf(const Mark& mark) { return mark.path.Bounds().Grown(mark.lineWidth * 0.75 + mark.softness * 3); }

// Works in the group's own units and applies the transform last, because the blur and `inside` are
// given in those units too. `outside` only takes away, so it does not matter here.
Box BoundsOf(const Group& group) {
  Box bounds = group.content.Bounds().Grown(group.softness * 3);
  // An empty `inside` stands for no limit, not for nothing.
  if (!group.inside.IsEmpty()) bounds = bounds.Shared(group.inside.Bounds());
  return group.transform(bounds);
}

// Reads a drawing as a row of numbers and mixes them into one.
class Reader {
 public:
  // The count goes in before the parts, so that the end of one list cannot pass for the start of
  // the next.
  void Read(const Drawing& drawing) {
    Read(drawing.AllParts().size());
    for (const auto& part : drawing.AllParts()) Read(part->what);
  }

  uint64_t result = 0x9e3779b97f4a7c15;

 private:
  void Read(size_t number) {
    // The turn and the multiplication make the order of the numbers count; the shift then brings
    // the high bits down to the low ones.
    result = (std::rotl(result, 23) ^ number) * 0x9fb21c651e98df25;
    result ^= result >> 32;
  }
  // Numbers count in thousandths: 0.1234 and 0.1231 both read as 123, so tiny rounding differences
  // mostly leave the result alone.
  void Read(double number) { Read(static_cast<size_t>(std::llround(number * 1000))); }
  void Read(Point point) {
    Read(point.x);
    Read(point.y);
  }
  void Read(Colour colour) {
    for (double part : {colour.red, colour.green, colour.blue}) Read(part);
  }
  void Read(const Transform& t) {
    // A hundred times finer than other numbers, since these factors multiply whole coordinates: a
    // scale of 1.00004 reads as 100004, not as 1000.
    for (double part : {t.xx, t.yx, t.xy, t.yy, t.x0, t.y0}) Read(part * 100);
  }
  void Read(const Path& path) {
    Read(path.Contours().size());
    for (const Path::Contour& contour : path.Contours()) {
      // Count and flag share one number: 13 points give 27 if closed and 26 if open.
      Read(contour.points.size() * 2 + contour.closed);
      for (Point point : contour.points) Read(point);
    }
  }
  void Read(const std::vector<Stop>& stops) {
    Read(stops.size());
    for (const Stop& stop : stops) {
      Read(stop.at);
      Read(stop.colour);
      Read(stop.opacity);
    }
  }
  void Read(const LinearGradient& gradient) {
    Read(gradient.from);
    Read(gradient.to);
    Read(gradient.stops);
  }
  void Read(const RadialGradient& gradient) {
    Read(gradient.centre);
    Read(gradient.radius);
    Read(gradient.stops);
  }
  void Read(const Pattern& pattern) {
    Read(Point{pattern.width, pattern.height});
    Read(pattern.transform);
    // Reads what the tile holds and not its address, so equal tiles made separately give equal
    // numbers.
    Read(*pattern.tile);
  }
  void Read(const Mark& mark) {
    Read(mark.path);
    Read(mark.paint);
    for (double number : {mark.opacity, mark.softness, mark.lineWidth}) Read(number);
    for (double dash : mark.dashes) Read(dash);
  }
  void Read(const Group& group) {
    Read(group.content);
    Read(group.transform);
    for (double number : {group.opacity, group.softness, group.margin}) Read(number);
    Read(group.inside);
    Read(group.outside);
  }
  template <typename... Kinds>
  void Read(const std::variant<Kinds...>& either) {
    // The index tells kinds apart whose contents might read alike; the visit then picks the Read
    // for the kind in hand.
    Read(either.index());
    std::visit([this](const auto& one) { this->Read(one); }, either);
  }
};

}  // namespace

// The tile is held by pointer, as a Drawing is not yet a complete type where Pattern is declared.
// Copies of a pattern share it.
Pattern::Pattern(double tileWidth, double tileHeight, Drawing drawing, Transform placed)
    : width(tileWidth),
      height(tileHeight),
      tile(std::make_shared<const Drawing>(std::move(drawing))),
      transform(placed) {}

Drawing::Drawing(Mark mark) {
  if (mark.path.IsEmpty() || mark.opacity <= 0) return;
  // Must come before the move below, which empties the mark.
  Box bounds = BoundsOf(mark);
  parts.push_back(std::make_shared<const Part>(Part{std::move(mark), bounds}));
}

Drawing::Drawing(Group group) {
  if (group.content.IsEmpty()) return;
  Box bounds = BoundsOf(group);
  parts.push_back(std::make_shared<const Part>(Part{std::move(group), bounds}));
}

Drawing& Drawing::operator+=(const Drawing& above) {
  // Copies pointers, not parts. What comes later in the list is painted on top.
  parts.insert(parts.end(), above.parts.begin(), above.parts.end());
  return *this;
}

Box Drawing::Bounds() const {
  Box bounds;
  // Each part brings its finished box, so nested groups are not walked again.
  for (const auto& part : parts) bounds = bounds.United(part->bounds);
  return bounds;
}

Drawing Drawing::Placed(const Transform& transform) const {
  return Group{.content = *this, .transform = transform};
}
Drawing Drawing::Faded(double opacity) const { return Group{.content = *this, .opacity = opacity}; }
Drawing Drawing::Blurred(double softness) const { return Group{.content = *this, .softness = softness}; }
Drawing Drawing::Inside(const Path& shape) const { return Group{.content = *this, .inside = shape}; }

Drawing Drawing::Outside(const Path& shape, double margin) const {
  if (shape.IsEmpty()) return *this;
  return Group{.content = *this, .outside = shape, .margin = margin};
}

Drawing Fill(const Path& shape, Paint paint, double opacity) {
  return Mark{.path = shape, .paint = std::move(paint), .opacity = opacity};
}

Drawing Soft(const Path& shape, Colour colour, double softness, double opacity) {
  return Mark{.path = shape, .paint = colour, .opacity = opacity, .softness = softness};
}

Drawing Stroke(const Path& line, Paint paint, double width, double opacity) {
  return Mark{.path = line, .paint = std::move(paint), .opacity = opacity, .lineWidth = width};
}

Drawing SoftStroke(const Path& line, Colour colour, double width, double softness, double opacity) {
  return Mark{.path = line, .paint = colour, .opacity = opacity, .softness = softness, .lineWidth = width};
}

Drawing Dashed(const Path& line, Colour colour, double width, std::vector<double> dashes) {
  return Mark{.path = line, .paint = colour, .lineWidth = width, .dashes = std::move(dashes)};
}

Drawing Outlined(const Path& shape, Paint paint, Colour line, double width) {
  return Fill(shape, std::move(paint)) + Stroke(shape, line, width);
}

uint64_t Fingerprint(const Drawing& drawing) {
  Reader reader;
  reader.Read(drawing);
  return reader.result;
}
