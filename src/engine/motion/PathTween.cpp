/*
 * Moves a node along a smooth curve through given points, and works out points on a Bezier curve.
 * The curve is first cut into short straight stretches, and the distance covered so far is noted
 * at the end of each. A share of the motion then stands for a share of that distance, so points
 * that lie far apart don't make the node go faster. Begin has to lay these marks before Show reads
 * them.
 */
#include <algorithm>
#include <cmath>

#include "engine/Tween.h"

namespace {

float Distance(Vec3 a, Vec3 b) { return std::hypot(b.x - a.x, b.y - a.y, b.z - a.z); }

// Between the two middle points, on a smooth curve through all four.
Vec3 Smoothly(const Vec3& before, const Vec3& from, const Vec3& to, const Vec3& after, float t) {
  // The slope at a point is half the way between its two neighbours. The stretches on both sides
  // of the point agree on it, so the curve has no kink there.
  const Vec3 slopeFrom = (to - before) * 0.5f, slopeTo = (after - from) * 0.5f;
  const float t2 = t * t, t3 = t2 * t;
  return from * (2 * t3 - 3 * t2 + 1) + slopeFrom * (t3 - 2 * t2 + t) + to * (3 * t2 - 2 * t3) +
         slopeTo * (t3 - t2);
}

// Carries a node along a row of points, from where it is.
class AlongPath final : public detail::Changing {
 public:
  AlongPath(Node& node, std::vector<Vec3> points, int resolution)
      : node_(node), points_(std::move(points)), resolution_(std::max(resolution, 1)) {}

  void Begin() override {
    const Vec3 start = node_.position();
    if (points_.empty() || Distance(start, points_.front()) > 1e-3f) points_.insert(points_.begin(), start);
    const size_t last = points_.size() - 1;
    marks_.push_back({points_.front(), 0});
    for (size_t i = 0; i < last; ++i) {
      const Vec3& before = points_[i > 0 ? i - 1 : 0];
      const Vec3& after = points_[std::min(i + 2, last)];
      for (int step = 1; step <= resolution_; ++step) {
        const float share = static_cast<float>(step) / static_cast<float>(resolution_);
        Pass(Smoothly(before, points_[i], points_[i + 1], after, share));
      }
    }
  }

  void Show(float share, bool wholeUnits) override {
    const float way = share * marks_.back().way;
    // Finds the first mark past the sought way. With marks at 0, 2 and 6 and a way of 3, that is
    // the one at 6, and the node stands a quarter of the stretch behind the one at 2.
    const auto beyond = std::upper_bound(marks_.begin() + 1, marks_.end() - 1, way,
                                         [](float sought, const Mark& mark) { return sought < mark.way; });
    const Mark& from = *(beyond - 1);
    const float length = beyond->way - from.way;
    // Marks in the same place have no length between them that one could divide by.
    const Vec3 place =
        length > 0 ? Lerp(from.place, beyond->place, (way - from.way) / length) : beyond->place;
    node_.SetPosition(wholeUnits ? detail::Whole(place) : place);
  }

 private:
  struct Mark {
    Vec3 place;
    float way;  // from the start
  };
  // Measures from the mark before, which is why Begin sets the first one by hand.
  void Pass(Vec3 place) {
    marks_.push_back({place, marks_.back().way + Distance(marks_.back().place, place)});
  }

  Node& node_;
  std::vector<Vec3> points_;
  int resolution_;
  std::vector<Mark> marks_;
};

}  // namespace

Tween MoveWorldAlong(Node& node, std::vector<Vec3> points, float seconds, Ease ease, int resolution) {
  return detail::StartTween(&node, std::make_unique<AlongPath>(node, std::move(points), resolution), seconds,
                            ease);
}

// Both ends are among the points: a count of 5 takes t at 0, 0.25, 0.5, 0.75 and 1. A count of 1
// gives the start alone, zero or less gives nothing.
std::vector<Vec3> BezierPoints(Vec3 start, Vec3 startPull, Vec3 endPull, Vec3 end, int count) {
  std::vector<Vec3> points;
  for (int i = 0; i < count; ++i) {
    const float t = count > 1 ? static_cast<float>(i) / static_cast<float>(count - 1) : 0, left = 1 - t;
    points.push_back(start * (left * left * left) + startPull * (3 * left * left * t) +
                     endPull * (3 * left * t * t) + end * (t * t * t));
  }
  return points;
}
