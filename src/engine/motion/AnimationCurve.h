#pragma once

#include <vector>

#include "base/Fields.h"

// A curve through points that a designer has set: the speed of a wheel over its turn, the size of a thing
// over a second. Before the first and after the last point it is level.
class AnimationCurve {
 public:
  struct Key {
    float time = 0, value = 0;
    float slopeIn = 0, slopeOut = 0;  // value per time, on reaching and on leaving the point
    FIELDS(time, value, slopeIn, slopeOut)
  };
  std::vector<Key> keys;  // by time
  FIELDS(keys)

  AnimationCurve() = default;
  explicit AnimationCurve(std::vector<Key> points) : keys(std::move(points)) {}
  // Runs smoothly through the points, and never beyond two neighbours between them.
  static AnimationCurve Through(std::vector<Key> points);

  float At(float time) const;
  float duration() const { return keys.empty() ? 0 : keys.back().time; }
};

// In scene files its points, "0 1, 0.7 1, 1 0.1"; a point may add its slope, or its slopes in and out.
const ValueType& TypeOf(Tag<AnimationCurve>);
