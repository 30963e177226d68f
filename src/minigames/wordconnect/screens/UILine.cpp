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

// A disc on each point, and between two the disc's middle drawn out: so all edges are soft.
void UILine::Draw(Painter& painter, Color tint) {
  const Rect& disc = picture->area;
  const auto band = [&](Vec2 from, Vec2 to, Vec2 aside, float texelFrom, float texelTo) {
    const auto corner = [&](Vec2 point, float x, float y) {
      return Painter::Corner{node().world().Apply({point.x, point.y, 0}), {x, y}};
    };
    painter.Quad(picture->texture,
                 {corner(from - aside, texelFrom, disc.y), corner(from + aside, texelFrom, disc.top()),
                  corner(to + aside, texelTo, disc.top()), corner(to - aside, texelTo, disc.y)},
                 color * tint);
  };
  const float radius = thickness / 2, middle = disc.center().x;
  for (size_t i = 0; i < linePoints_.size(); ++i) {
    const Vec2 point = linePoints_[i], way = point - linePoints_[i > 0 ? i - 1 : 0];
    band(point - Vec2{radius, 0}, point + Vec2{radius, 0}, {0, radius}, disc.x, disc.right());
    if (Length(way) > 0)
      band(point - way, point, Vec2{-way.y, way.x} * (radius / Length(way)), middle - 1, middle + 1);
  }
}

}  // namespace ZelqPlugin::WordConnect
