#include "cloth/Grain.h"

#include <algorithm>
#include <numbers>

namespace {

// Leads from cloth that lies flat (0 is the middle of its upper edge) to the cloth as it is worn.
class Hang {
 public:
  explicit Hang(const Grain& of) : grain(of), left(Sample(of.left, steps)), right(Sample(of.right, steps)) {
    for (int i = 0; i <= steps; ++i) {
      widths.push_back(std::max(1.0, Distance(left[i], right[i])));
      if (i) step += Distance(Middle(i - 1), Middle(i)) / steps;
    }
    narrowest = *std::min_element(widths.begin(), widths.end());
    for (double width : widths) rows.push_back(rows.empty() ? 0 : rows.back() + step / Spread(width));
  }

  Box FlatArea() const {
    double widest = *std::max_element(widths.begin(), widths.end());
    double half = widest / 2 / Spread(widest) + 30;
    return {-half, -grain.above, half, rows.back() + grain.sag + 40};
  }

  Point operator()(Point flat) const {
    double place = PlaceOf(flat.y), down = std::clamp(place, 0.0, steps - .001);
    int row = int(down);
    Point l = Mix(left[row], left[row + 1], down - row), r = Mix(right[row], right[row + 1], down - row);
    double width = Mix(widths[row], widths[row + 1], down - row);
    double fromMiddle = flat.x * Spread(width), share = fromMiddle / width + .5, fall = std::max(0.0, place) / steps;
    double turn = 2 * std::numbers::pi * grain.waves * share;
    Point along = Unit(r - l) * fromMiddle;
    double sag = grain.sag * fall * (1 - std::pow(2 * share - 1, 2));
    // Beyond the sides the cloth goes on in their direction.
    double beyond = (place - down) * step;
    return Mix(l, r, .5) + along +
           Point{grain.depth * .9 * fall * std::sin(turn), beyond + sag - grain.depth * fall * std::cos(turn)};
  }

 private:
  static constexpr int steps = 36;

  Point Middle(int row) const { return Mix(left[row], right[row], .5); }
  // Part of a skirt's width comes from the cloth growing wider, the rest from more of it showing.
  double Spread(double width) const { return std::pow(width / narrowest, .3); }

  // In rows; beyond the first and the last they go on evenly.
  double PlaceOf(double y) const {
    if (y <= 0) return y / step;
    int row = int(std::upper_bound(rows.begin(), rows.end(), y) - rows.begin()) - 1;
    return row >= steps ? steps + (y - rows.back()) / step : row + (y - rows[row]) / (rows[row + 1] - rows[row]);
  }

  const Grain& grain;
  Points left, right;
  std::vector<double> widths;
  // Where the rows lie on the flat cloth.
  std::vector<double> rows;
  double narrowest = 1, step = 0;
};

// Every copy of one mark of the tile becomes part of a single mark: no seams, and quick to draw.
class Print {
 public:
  Print(const Pattern& of, const Hang& on) : pattern(of), hang(on), area(on.FlatArea()) {
    Transform t = pattern.transform;
    double determinant = t.xx * t.yy - t.xy * t.yx;
    Box tiles;
    for (Point corner : {Point{area.left, area.top}, {area.right, area.top}, {area.left, area.bottom}, {area.right, area.bottom}}) {
      Point p = corner - Point{t.x0, t.y0};
      Point tile{(t.yy * p.x - t.xy * p.y) / determinant / pattern.width, (t.xx * p.y - t.yx * p.x) / determinant / pattern.height};
      tiles = tiles.United({tile.x, tile.y, tile.x, tile.y});
    }
    Box reach = area.Grown(t.Scale() * std::max(pattern.width, pattern.height));
    for (int row = int(std::floor(tiles.top)); row <= tiles.bottom; ++row)
      for (int column = int(std::floor(tiles.left)); column <= tiles.right; ++column) {
        Point at = t(Point{(column + .5) * pattern.width, (row + .5) * pattern.height});
        if (at.x > reach.left && at.x < reach.right && at.y > reach.top && at.y < reach.bottom)
          places.push_back(t * Move({column * pattern.width, row * pattern.height}));
      }
    Add(*pattern.tile, {}, 1);
  }

  Drawing art;

 private:
  void Add(const Drawing& drawing, const Transform& transform, double opacity) {
    for (const auto& part : drawing.AllParts()) {
      if (auto* group = std::get_if<Group>(&part->what))
        Add(group->content, transform * group->transform, opacity * group->opacity);
      else
        Add(std::get<Mark>(part->what), transform, opacity);
    }
  }

  void Add(Mark mark, const Transform& transform, double opacity) {
    Path all;
    for (const Transform& place : places) {
      Transform toFlat = place * transform;
      for (Path::Contour contour : mark.path.Contours()) {
        for (Point& point : contour.points) point = hang(toFlat(point));
        all += Path(std::move(contour));
      }
    }
    mark.path = std::move(all);
    mark.opacity *= opacity;
    mark.lineWidth *= pattern.transform.Scale() * transform.Scale();
    art += mark;
  }

  const Pattern& pattern;
  const Hang& hang;
  Box area;
  std::vector<Transform> places;
};

}  // namespace

Drawing Printed(const Pattern& pattern, const Grain& grain) {
  Hang hang(grain);
  return Print(pattern, hang).art;
}
