#pragma once

#include <cmath>
#include <utility>

#include "engine/Geometry.h"

namespace detail {

// What a tween does to its target.
class Changing {
 public:
  virtual ~Changing() = default;
  // The motion is about to begin: remembers where things stand.
  virtual void Begin() = 0;
  virtual void Show(float share, bool wholeUnits) = 0;
};

inline float Whole(float value) { return std::nearbyint(value); }
inline Vec2 Whole(Vec2 value) { return {Whole(value.x), Whole(value.y)}; }
inline Vec3 Whole(Vec3 value) { return {Whole(value.x), Whole(value.y), Whole(value.z)}; }
inline Color Whole(Color value) { return value; }

// From the value that something has to another one.
template <class Value, class Read, class Write>
class ValueChange final : public Changing {
 public:
  ValueChange(Read read, Write write, Value to) : read_(std::move(read)), write_(std::move(write)), to_(to) {}

  void Begin() override { from_ = read_(); }
  void Show(float share, bool wholeUnits) override {
    const Value value = share == 1 ? to_ : Lerp(from_, to_, share);
    write_(wholeUnits ? Whole(value) : value);
  }

 private:
  Read read_;
  Write write_;
  Value from_{}, to_;
};

}  // namespace detail
