#include "games/Pair.h"

#include <algorithm>
#include <optional>
#include <stdexcept>
#include <utility>

#include "draw/Random.h"
#include "posters/Poster.h"

namespace {

using enum Change::Kind;

constexpr Box whole{0, 0, tableauWidth, tableauHeight};
// The least is what a thumb needs on a phone, where the pictures are as wide as the screen.
constexpr double leastRadius = tableauWidth * .063, mostRadius = 190;
// Of 255 in one of a pixel's colours: what no eye sees, and what none misses.
constexpr int unseen = 10, plain = 56;
constexpr int leastPlainPixels = 450;

// Blue counts least for the eye: white dots on yellow are hard to see.
int Contrast(uint32_t a, uint32_t b) {
  const auto part = [=](int shift) { return std::abs(int(a >> shift & 255) - int(b >> shift & 255)); };
  return std::max({part(0) / 4, part(8), part(16)});
}

// The pixels of two whole pictures that differ by more than so much.
Points Differing(const Picture& a, const Picture& b, int contrast) {
  Points points;
  for (int y = 0; y < a.height; ++y)
    for (int x = 0; x < a.width; ++x)
      if (a.Row(y)[x] != b.Row(y)[x] && Contrast(a.Row(y)[x], b.Row(y)[x]) > contrast)
        points.push_back({x + .5, y + .5});
  return points;
}

Spot SpotAround(const Points& points) {
  const Box box = BoundsOf(points);
  Spot spot{box.Centre(), {std::max(leastRadius, box.Width() / 2), std::max(leastRadius, box.Height() / 2)}};
  while (!std::ranges::all_of(points, [&](Point point) { return spot.Contains(point); }))
    spot.radius = spot.radius * 1.02;
  spot.radius = spot.radius + Point{1, 1};
  return spot;
}

bool Covers(const Picture& thing, Point point) {
  const int x = int(point.x) - thing.x, y = int(point.y) - thing.y;
  return x >= 0 && y >= 0 && x < thing.width && y < thing.height && thing.Row(y)[x] >> 24 > 160;
}

Points CoveredBy(const Picture& thing) {
  Points points;
  for (int y = 0; y < thing.height; ++y)
    for (int x = 0; x < thing.width; ++x)
      if (const Point point{thing.x + x + .5, thing.y + y + .5}; Covers(thing, point))
        points.push_back(point);
  return points;
}

// The share of it that is elsewhere now. A round vase that is turned has only its light on the other side.
double ShareMoved(const Picture& before, const Picture& after) {
  const Points covered = CoveredBy(before);
  return double(std::ranges::count_if(covered, [&](Point point) { return !Covers(after, point); })) /
         double(covered.size());
}

// A background is upright: its middle is taken, and goes on to both sides as in a mirror.
Picture Widened(const Drawing& place) {
  constexpr double scale = 2.0 / 3, top = 480;
  constexpr int width = int(tableauWidth * scale), side = (tableauWidth - width) / 2;
  Picture middle(0, 0, width, tableauHeight, 0xffffffff), wide(0, 0, tableauWidth, tableauHeight);
  Draw(middle, place.Placed(Scale(scale) * Move({0, -top})));
  for (int y = 0; y < wide.height; ++y) {
    std::copy_n(middle.Row(y), width, wide.Row(y) + side);
    std::reverse_copy(middle.Row(y), middle.Row(y) + side, wide.Row(y));
    std::reverse_copy(middle.Row(y) + width - side, middle.Row(y) + width, wide.Row(y) + side + width);
  }
  Draw(wide,
       Fill(Rectangle(0, 0, tableauWidth, tableauHeight), "#fff4f0", .14));  // lets the things stand out
  return wide;
}

// Two pictures that begin alike, and get one difference after the other.
class Twins {
 public:
  Twins(const Tableau& tableau, double fineness)
      : things_(tableau.things),
        fineness_(fineness),
        place_(Widened(tableau.place)),
        isChanged_(tableau.things.size()) {
    for (const Thing& thing : tableau.things) layers_[0].push_back(Render(thing.drawing, whole));
    layers_[1] = layers_[0];
    pair_.upper = pair_.lower = Composed(layers_[0]);
  }

  const Pair& pair() const { return pair_; }

  // False: it would be unfair, or crowd another.
  bool Try(size_t thing, const Change& change) {
    if (isChanged_[thing]) return false;
    const bool isUpper = change.kind == Added;
    Picture& picture = isUpper ? pair_.upper : pair_.lower;
    std::vector<Picture> layers = layers_[isUpper ? 0 : 1];
    const Picture before = std::exchange(layers[thing], Render(change.draw(), whole));
    if (change.kind == Turned && ShareMoved(before, layers[thing]) < Mix(.3, .18, fineness_)) return false;
    Picture changed = Composed(layers);
    if (std::ssize(Differing(picture, changed, plain)) < Mix(1500, leastPlainPixels + 100, fineness_))
      return false;
    const Spot spot = SpotAround(Joined(
        {Differing(picture, changed, unseen), things_[thing].countsAsOne ? CoveredBy(before) : Points()}));
    if (std::max(spot.radius.x, spot.radius.y) > mostRadius) return false;
    if (std::ranges::any_of(pair_.spots, [&](const Spot& other) { return spot.Overlaps(other); }))
      return false;
    picture = std::move(changed);
    layers_[isUpper ? 0 : 1] = std::move(layers);
    pair_.spots.push_back(spot);
    return isChanged_[thing] = true;
  }

 private:
  Picture Composed(const std::vector<Picture>& layers) const {
    Picture picture = place_;
    for (const Picture& layer : layers) Lay(picture, layer);
    return picture;
  }

  const std::vector<Thing>& things_;
  double fineness_;
  Picture place_;
  std::vector<Picture> layers_[2];
  std::vector<bool> isChanged_;
  Pair pair_;
};

struct Candidate {
  size_t thing;
  const Change* change;
  Point at;
  double misfit;
};

}  // namespace

bool Spot::Contains(Point point) const {
  const double x = (point.x - middle.x) / radius.x, y = (point.y - middle.y) / radius.y;
  return x * x + y * y <= 1;
}

bool Spot::Overlaps(const Spot& other) const {
  for (int degrees = 0; degrees < 360; degrees += 3) {
    const Point way = Polar(1, degrees);
    if (other.Contains(middle + Point{way.x * (radius.x + 2), way.y * (radius.y + 2)})) return true;
  }
  return Contains(other.middle);
}

Pair DrawPair(const Tableau& tableau, int differences, double fineness, int seed) {
  constexpr int kinds = 5;
  // What speaks against a change, beside its misfit of up to 4 or so.
  constexpr double otherKind = 10, sameThing = 12, resting = 20;
  const double area = 10000 * std::pow(.2, fineness);
  Random random(seed);
  std::vector<Candidate> candidates;
  for (size_t i = 0; i < tableau.things.size(); ++i)
    for (const Change& change : tableau.things[i].changes)
      candidates.push_back(
          {i, &change, tableau.things[i].drawing.Bounds().Centre(),
           std::abs(std::log(change.area / area)) + random.From(0, 1.2) + (change.rests ? resting : 0)});

  Twins twins(tableau, fineness);
  const std::vector<Spot>& spots = twins.pair().spots;
  std::vector<std::string> changed;
  while (std::ssize(spots) < differences) {
    if (candidates.empty()) throw std::runtime_error("too little can change in " + tableau.name);
    // The kinds take turns, and the differences spread over the picture.
    const auto wanted = Change::Kind((seed + spots.size()) % kinds);
    const auto best = std::ranges::min_element(candidates, {}, [&](const Candidate& each) {
      double cost = each.misfit + (each.change->kind == wanted ? 0 : otherKind) +
                    sameThing * double(std::ranges::count(changed, each.change->line));
      for (const Spot& spot : spots)
        cost += std::max(0.0, 1 - Distance(spot.middle, each.at) / 300) +
                (std::abs(spot.middle.y - each.at.y) < 50 ? .7 : 0);
      return cost;
    });
    if (twins.Try(best->thing, *best->change)) changed.push_back(best->change->line);
    candidates.erase(best);
  }
  return twins.pair();
}

void Check(const Pair& pair) {
  const Points seen = Differing(pair.upper, pair.lower, unseen),
               clear = Differing(pair.upper, pair.lower, plain);
  for (const Point point : seen)
    if (std::ranges::none_of(pair.spots, [&](const Spot& spot) { return spot.Contains(point); }))
      throw std::runtime_error("the pictures differ outside their spots");
  for (const Spot& spot : pair.spots) {
    if (std::ranges::count_if(clear, [&](Point point) { return spot.Contains(point); }) < leastPlainPixels)
      throw std::runtime_error("a difference can hardly be seen");
    if (std::min(spot.radius.x, spot.radius.y) < leastRadius) throw std::runtime_error("a spot is too small");
    for (const Spot* other = pair.spots.data(); other != &spot; ++other)
      if (spot.Overlaps(*other)) throw std::runtime_error("two spots overlap");
  }
}
