#pragma once

#include <array>
#include <string_view>
#include <vector>

#include "engine/Geometry.h"

// Colours that run into each other.
struct Gradient {
  struct Key {
    float time = 0;  // 0 to 1
    Color color;
    FIELDS(time, color)
  };
  std::vector<Key> keys{{0, {0, 0, 0, 1}}, {1, {1, 1, 1, 1}}};
  FIELDS(keys)
};

// How the colours of a picture become those on the screen. Each renderer has its own, and copies of it too.
struct Material {
  enum class Kind {
    Plain,
    HairGradient,  // the lightness of a grey picture picks the colour from a ramp of four
  };

  Kind kind = Kind::Plain;
  std::array<float, 4> positions{0, 1, 1,
                                 1};  // "_Pos0" to "_Pos3"; one that isn't above the last is left out
  std::array<Color, 4> colors{Color{0, 0, 0, 1}, Color{}, Color{}, Color{}};  // "_Color0" to "_Color3"
  float blend = 0;  // "_Blend": 1 shows the picture's own colours

  // By those names; others are ignored.
  void SetFloat(std::string_view name, float value);
  void SetColor(std::string_view name, Color value);
  // The gradient's first four keys become those of the ramp; where it has fewer, the rest stays.
  void SetRamp(const Gradient& gradient);

  friend bool operator==(const Material&, const Material&) = default;
};

// In scene files by its kind: material="HairGradient".
const ValueType& TypeOf(Tag<Material>);
