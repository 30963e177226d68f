#include "minigames/wordconnect/screens/UILine.h"

#include <algorithm>

#include "engine/ComponentKind.h"

namespace ZelqPlugin::WordConnect {
namespace {

const ComponentType<UILine, Graphic> type;

// The second derivatives at the points, which are none at both ends.
std::vector<Vec2> BendsAt(const std::vector<Vec2>& points, const std::vector<float>& spans) {
  std::vector<Vec2> bends(points.size());
  std::vector<float> carried(points.size());
  for (size_t i = 1; i + 1 < points.size(); ++i) {
    const Vec2 turn =
        (points[i + 1] - points[i]) * (1 / spans[i]) - (points[i] - points[i - 1]) * (1 / spans[i - 1]);
    const float weight = 2 * (spans[i - 1] + spans[i]) - spans[i - 1] * carried[i - 1];
    carried[i] = spans[i] / weight;
    bends[i] = (turn * 6 - bends[i - 1] * spans[i - 1]) * (1 / weight);
  }
  for (size_t i = points.size() - 2; i > 0; --i) bends[i] -= bends[i + 1] * carried[i];
  return bends;
}

}  // namespace

std::vector<Vec2> SplineThrough(const std::vector<Vec2>& points, int count) {
  std::vector<float> spans;
  float total = 0;
  for (size_t i = 1; i < points.size(); ++i) total += spans.emplace_back(Length(points[i] - points[i - 1]));
  const std::vector<Vec2> bends = BendsAt(points, spans);

  std::vector<Vec2> curve;
  size_t span = 0;
  float spanStart = 0;
  for (int i = 0; i < count; ++i) {
    const float distance = total * static_cast<float>(i) / static_cast<float>(count - 1);
    while (span + 1 < spans.size() && distance > spanStart + spans[span]) spanStart += spans[span++];
    const float gone = (distance - spanStart) / spans[span], left = 1 - gone;
    const Vec2 bulge =
        bends[span] * (left * left * left - left) + bends[span + 1] * (gone * gone * gone - gone);
    curve.push_back(Lerp(points[span], points[span + 1], gone) + bulge * (spans[span] * spans[span] / 6));
  }
  return curve;
}

void UILine::SetPoints(std::vector<Vec2> points) {
  points.erase(std::unique(points.begin(), points.end()), points.end());
  linePoints_ =
      cubicSpline && points.size() >= 3 ? SplineThrough(points, cubicSplinePoints) : std::move(points);
}

// The disc's middle is drawn out from point to point, so that the edges are soft. At a gentle turn two pieces
// share their ends; a sharp one, and each end of the line, gets the whole disc.
void UILine::Draw(Painter& painter, Color tint) {
  const Rect& disc = picture->area;
  const float radius = thickness / 2, middle = disc.center().x;
  struct Edge {
    Vec2 point, aside;
    float texel;
  };
  const auto band = [&](const Edge& from, const Edge& to) {
    const auto corner = [&](const Edge& edge, float side) {
      const Vec2 point = edge.point + edge.aside * (side * radius);
      return Painter::Corner{node().world().Apply({point.x, point.y, 0}),
                             {edge.texel, side < 0 ? disc.y : disc.top()}};
    };
    painter.Quad(picture->texture, {corner(from, -1), corner(from, 1), corner(to, 1), corner(to, -1)},
                 color * tint);
  };
  const auto cap = [&](Vec2 point) {
    band({point - Vec2{radius, 0}, {0, 1}, disc.x}, {point + Vec2{radius, 0}, {0, 1}, disc.right()});
  };

  constexpr float gentleTurn = 0.3f;
  Vec2 lastAside;
  for (size_t i = 1; i < linePoints_.size(); ++i) {
    const Vec2 from = linePoints_[i - 1], to = linePoints_[i], way = to - from;
    if (Length(way) == 0) continue;
    const Vec2 aside = Vec2{-way.y, way.x} * (1 / Length(way));
    const bool isGentle = Length(aside - lastAside) < gentleTurn;
    if (!isGentle) cap(from);
    band({from, isGentle ? lastAside : aside, middle - 1}, {to, aside, middle + 1});
    lastAside = aside;
  }
  if (!linePoints_.empty()) cap(linePoints_.back());
}

}  // namespace ZelqPlugin::WordConnect
