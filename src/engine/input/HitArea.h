#pragma once

#include <vector>

#include "engine/Component.h"

// A part of the world that can be found by a point in it, such as the spot of a difference between two
// pictures. Depth doesn't count. It grows and turns with its node.
class HitArea : public Component {
 public:
  float radius = 0;  // of a circle; 0: it is a rectangle
  Vec2 size;
  Vec2 offset;  // of its middle from the node
  FIELDS(radius, size, offset)

  bool Contains(Vec2 worldPoint) const;

  // All that are there, in the order in which they came. For a touch ask with what Camera::ToWorld makes of
  // it.
  static std::vector<HitArea*> At(Vec2 worldPoint);

 protected:
  void OnEnable() override;
  void OnDisable() override;
};
