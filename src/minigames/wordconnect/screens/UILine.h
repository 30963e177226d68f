#pragma once

#include <vector>

#include "engine/ui/Graphic.h"

namespace ZelqPlugin::WordConnect {

// A ribbon with round ends through points of its node.
class UILine final : public Graphic {
 public:
  float thickness = 20;
  bool cubicSpline = false;
  int cubicSplinePoints = 60;
  SpritePointer picture;  // a disc
  FIELDS(thickness, cubicSpline, cubicSplinePoints, picture)

  void SetPoints(std::vector<Vec2> points);
  void Draw(Painter& painter, Color tint) override;

 private:
  std::vector<Vec2> linePoints_;
};

// So many points of the natural cubic spline through three or more, evenly spaced by their distances.
std::vector<Vec2> SplineThrough(const std::vector<Vec2>& points, int count);

}  // namespace ZelqPlugin::WordConnect
