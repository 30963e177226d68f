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
    return {-half, -grain.above, half, rows.back() + grain.sag + grain.below};
  }

  // Lays something small on the cloth at a flat place: it turns with the cloth and keeps its shape. Where the
  // cloth is drawn together it is smaller.
  Transform Laid(Point flat, double reach) const {
    const Hang& at = *this;
    const Point across = at(flat + Point{reach, 0}) - at(flat - Point{reach, 0}),
                down = at(flat + Point{0, reach}) - at(flat - Point{0, reach}),
                upright = Unit(down) + QuarterTurn(Unit(across));
    const double turn = std::atan2(upright.y, upright.x) * 180 / std::numbers::pi - 90;
    const double room = (across.x * down.y - across.y * down.x) / (4 * reach * reach);
    return Move(at(flat)) * Turn(turn) * Scale(std::sqrt(std::clamp(room, 0.0, 1.0))) * Move(flat * -1);
  }

  Point operator()(Point flat) const {
    double place = PlaceOf(flat.y), down = std::clamp(place, 0.0, steps - .001);
    int row = int(down);
    Point l = Mix(left[row], left[row + 1], down - row), r = Mix(right[row], right[row + 1], down - row);
    double width = Mix(widths[row], widths[row + 1], down - row);
    double fromMiddle = flat.x * Spread(width), share = fromMiddle / width + .5,
           fall = std::max(0.0, place) / steps;
    double turn = 2 * std::numbers::pi * grain.waves * share;
    Point along = Unit(r - l) * fromMiddle;
    double sag = grain.sag * fall * (1 - std::pow(2 * share - 1, 2));
    // Beyond the sides the cloth goes on in their direction.
    double beyond = (place - down) * step;
    return Mix(l, r, .5) + along +
           Point{grain.depth * .9 * fall * std::sin(turn),
                 beyond + sag - grain.depth * fall * std::cos(turn)};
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
    return row >= steps ? steps + (y - rows.back()) / step
                        : row + (y - rows[row]) / (rows[row + 1] - rows[row]);
  }

  const Grain& grain;
  Points left, right;
  std::vector<double> widths;
  // Where the rows lie on the flat cloth.
  std::vector<double> rows;
  double narrowest = 1, step = 0;
};

int MarksOf(const Drawing& drawing) {
  int count = 0;
  for (const auto& part : drawing.AllParts()) {
    auto* group = std::get_if<Group>(&part->what);
    count += group ? MarksOf(group->content) : 1;
  }
  return count;
}

// Whether a tile has a part as a whole that stands alone, as a heart or a flower does.
bool IsFigure(const Drawing::Part& part, const Pattern& pattern) {
  constexpr double most = .9;
  return std::holds_alternative<Group>(part.what) && part.bounds.Width() < pattern.width * most &&
         part.bounds.Height() < pattern.height * most;
}

// The tiles of a pattern that lie on the cloth. Stripes and weaves bend with it; small figures only turn, or
// wide skirts would tear them to shards.
class Print {
 public:
  Print(const Pattern& of, const Hang& on, const Box& area) : pattern(of), hang(on) {
    std::vector<Transform> places = PlacesOn(area);
    // The copies of a mark become a single one, or the seams between tiles would show. Flowers and the like
    // don't touch, and are quicker to draw one by one.
    constexpr int fewMarks = 12;
    if (MarksOf(*pattern.tile) <= fewMarks) {
      Add(places);
    } else {
      for (const Transform& place : places) Add({place});
    }
  }

  Drawing art;

 private:
  std::vector<Transform> PlacesOn(const Box& area) const {
    Transform t = pattern.transform;
    double determinant = t.xx * t.yy - t.xy * t.yx;
    Box tiles;
    for (Point corner : {Point{area.left, area.top},
                         {area.right, area.top},
                         {area.left, area.bottom},
                         {area.right, area.bottom}}) {
      Point p = corner - Point{t.x0, t.y0};
      Point tile{(t.yy * p.x - t.xy * p.y) / determinant / pattern.width,
                 (t.xx * p.y - t.yx * p.x) / determinant / pattern.height};
      tiles = tiles.United({tile.x, tile.y, tile.x, tile.y});
    }
    std::vector<Transform> places;
    Box reach = area.Grown(t.Scale() * std::max(pattern.width, pattern.height));
    for (int row = int(std::floor(tiles.top)); row <= tiles.bottom; ++row)
      for (int column = int(std::floor(tiles.left)); column <= tiles.right; ++column) {
        Point at = t(Point{(column + .5) * pattern.width, (row + .5) * pattern.height});
        if (at.x > reach.left && at.x < reach.right && at.y > reach.top && at.y < reach.bottom)
          places.push_back(t * Move({column * pattern.width, row * pattern.height}));
      }
    return places;
  }

  void Add(const std::vector<Transform>& places) {
    for (const auto& part : pattern.tile->AllParts()) {
      laid.clear();
      const double radius = std::max(part->bounds.Width(), part->bounds.Height()) / 2;
      if (IsFigure(*part, pattern))
        for (const Transform& place : places)
          laid.push_back(hang.Laid(place(part->bounds.Centre()), radius * place.Scale()));
      Add(*part, {}, 1, places);
    }
  }

  void Add(const Drawing::Part& part, const Transform& transform, double opacity,
           const std::vector<Transform>& places) {
    const auto* group = std::get_if<Group>(&part.what);
    if (!group) return Add(std::get<Mark>(part.what), transform, opacity, places);
    for (const auto& inner : group->content.AllParts())
      Add(*inner, transform * group->transform, opacity * group->opacity, places);
  }

  void Add(Mark mark, const Transform& transform, double opacity, const std::vector<Transform>& places) {
    Path all;
    for (size_t i = 0; i < places.size(); ++i) {
      const Transform toFlat = places[i] * transform;
      for (Path::Contour contour : mark.path.Contours()) {
        for (Point& point : contour.points)
          point = laid.empty() ? hang(toFlat(point)) : laid[i](toFlat(point));
        all += Path(std::move(contour));
      }
    }
    double scale = pattern.transform.Scale() * transform.Scale();
    mark.path = std::move(all);
    mark.opacity *= opacity;
    mark.lineWidth *= scale;
    mark.softness *= scale;
    art += mark;
  }

  const Pattern& pattern;
  const Hang& hang;
  // How the part that is being added lies at each place; empty if it bends.
  std::vector<Transform> laid;
};

int ContoursOf(const Drawing& drawing) {
  int count = 0;
  for (const auto& part : drawing.AllParts()) {
    auto* group = std::get_if<Group>(&part->what);
    count += group ? ContoursOf(group->content) : int(std::get<Mark>(part->what).path.Contours().size());
  }
  return count;
}

// Fine lace and the like: nobody would see how it bends, and bending it takes long.
bool IsTooFine(const Pattern& pattern, const Box& area) {
  constexpr double most = 16000;
  double size = pattern.transform.Scale(),
         tiles = area.Width() * area.Height() / (pattern.width * pattern.height * size * size);
  return tiles * ContoursOf(*pattern.tile) > most;
}

}  // namespace

Drawing Printed(const Pattern& pattern, const Grain& grain) {
  Hang hang(grain);
  Box area = hang.FlatArea();
  if (!IsTooFine(pattern, area)) return Print(pattern, hang, area).art;
  Point middle = hang({0, 0});
  return Fill(Rectangle(middle.x + area.left * 2, middle.y + area.top, area.Width() * 2, area.Height()),
              pattern);
}
