/*
 * Reads points and colours from text and does the geometry for nodes: the overlap of rectangles,
 * and placements built, inverted and chained. TypeOf hands out one shared parser object for a
 * type. A placement is three axes and an origin, and the functions for it work on these columns
 * directly.
 */
#include "engine/Geometry.h"

#include <algorithm>
#include <charconv>
#include <numbers>
#include <utility>

namespace {

constexpr std::pair<std::string_view, Color> namedColors[] = {
    {"white", {1, 1, 1, 1}},       {"black", {0, 0, 0, 1}},         {"red", {1, 0, 0, 1}},
    {"green", {0, 0.5f, 0, 1}},    {"blue", {0, 0, 1, 1}},          {"yellow", {1, 1, 0, 1}},
    {"orange", {1, 0.647f, 0, 1}}, {"grey", {0.5f, 0.5f, 0.5f, 1}}, {"purple", {0.5f, 0, 0.5f, 1}},
    {"cyan", {0, 1, 1, 1}},        {"magenta", {1, 0, 1, 1}},       {"brown", {0.647f, 0.165f, 0.165f, 1}},
    {"clear", {0, 0, 0, 0}},
};

Vec3 Cross(Vec3 a, Vec3 b) { return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x}; }
float Dot(Vec3 a, Vec3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }

// Numbers with blanks between them, in the order of the fields.
template <class T>
class PointType : public detail::RecordType<T> {
 public:
  bool Parse(void* value, std::string_view text) const override {
    // Filled first and copied over at the end, so a text that fails halfway leaves the value as it
    // was.
    T point;
    const char* from = text.data();
    const char* const end = from + text.size();
    for (const Field& field : point.Fields().fields) {
      while (from < end && *from == ' ') ++from;
      // The fields must be floats. A missing number fails here: for "120" the second call starts
      // at the end of the text.
      const auto [after, error] = std::from_chars(from, end, *static_cast<float*>(field.In(&point)));
      if (error != std::errc{}) return false;
      from = after;
    }
    // Anything after the last number, even a blank, makes the text invalid.
    if (from != end) return false;
    *static_cast<T*>(value) = point;
    return true;
  }
};

class ColorType : public detail::RecordType<Color> {
 public:
  bool Parse(void* value, std::string_view text) const override {
    return ParseColor(text, *static_cast<Color*>(value));
  }
};

}  // namespace

const ValueType& TypeOf(Tag<Vec2>) {
  static const PointType<Vec2> type;
  return type;
}
const ValueType& TypeOf(Tag<Vec3>) {
  static const PointType<Vec3> type;
  return type;
}
const ValueType& TypeOf(Tag<Color>) {
  static const ColorType type;
  return type;
}

bool ParseColor(std::string_view text, Color& color) {
  for (const auto& [name, value] : namedColors) {
    if (text == name) return color = value, true;
  }
  if (!text.starts_with('#')) return false;
  text.remove_prefix(1);
  // "#f80" has one digit for a part and gives 15/15, 8/15 and 0; "#f0668a" has two and starts with
  // 240/255. Without a fourth part alpha stays 1.
  const size_t digits = text.size() == 3 ? 1 : 2;
  if (text.size() != 3 && text.size() != 6 && text.size() != 8) return false;
  float parts[4] = {0, 0, 0, 1};
  for (size_t i = 0; i < text.size() / digits; ++i) {
    unsigned value = 0;
    const char* from = text.data() + i * digits;
    const auto [end, error] = std::from_chars(from, from + digits, value, 16);
    // from_chars reports no error for "1g", it just stops after the 1; the test of the end catches
    // that.
    if (error != std::errc{} || end != from + digits) return false;
    parts[i] = static_cast<float>(value) / (digits == 1 ? 15.0f : 255.0f);
  }
  color = {parts[0], parts[1], parts[2], parts[3]};
  return true;
}

Rect Intersection(const Rect& a, const Rect& b) {
  const float x = std::max(a.x, b.x), y = std::max(a.y, b.y);
  // Spans from 0 to 10 and from 20 to 25 don't meet and would give 10 - 20, a negative size; it
  // becomes 0.
  return {x, y, std::max(0.0f, std::min(a.right(), b.right()) - x),
          std::max(0.0f, std::min(a.top(), b.top()) - y)};
}

Placement Placement::Of(Vec3 position, Vec3 angles, Vec3 scale) {
  if (angles == Vec3{}) return {{scale.x, 0, 0}, {0, scale.y, 0}, {0, 0, scale.z}, position};
  constexpr float radians = std::numbers::pi_v<float> / 180;
  const float cx = std::cos(angles.x * radians), sx = std::sin(angles.x * radians);
  const float cy = std::cos(angles.y * radians), sy = std::sin(angles.y * radians);
  const float cz = std::cos(angles.z * radians), sz = std::sin(angles.z * radians);
  // The turned unit vectors times the scale: 90 degrees about z alone makes right (0, 1, 0) and up
  // (-1, 0, 0), apart from rounding.
  return {
      Vec3{cy * cz + sy * sx * sz, cx * sz, cy * sx * sz - sy * cz} * scale.x,
      Vec3{sy * sx * cz - cy * sz, cx * cz, sy * sz + cy * sx * cz} * scale.y,
      Vec3{sy * cx, -sx, cy * cx} * scale.z,
      position,
  };
}

Placement Placement::Inverse() const {
  // The rows of the inverse are the cross products of the axes over the volume they span.
  Vec3 axes[3] = {right, up, forward};
  constexpr Vec3 unit[3] = {{1, 0, 0}, {0, 1, 0}, {0, 0, 1}};
  for (int i = 0; i < 3; ++i) {
    // An axis without length, as from scale.z = 0, gives way to its unit vector, so that the other
    // two can still be inverted.
    if (Dot(axes[i], axes[i]) < 1e-12f) axes[i] = unit[i];
  }
  const float volume = Dot(axes[0], Cross(axes[1], axes[2]));
  // Axes in one plane span no volume to divide by. The zero placement sends every point to (0, 0,
  // 0).
  if (std::abs(volume) < 1e-12f) return {{}, {}, {}, {}};
  const Vec3 x = Cross(axes[1], axes[2]) * (1 / volume);
  const Vec3 y = Cross(axes[2], axes[0]) * (1 / volume);
  const Vec3 z = Cross(axes[0], axes[1]) * (1 / volume);
  // The rows are written out as columns here, and the new origin takes the old one back to zero.
  return {
      {x.x, y.x, z.x}, {x.y, y.y, z.y}, {x.z, y.z, z.z}, {-Dot(x, origin), -Dot(y, origin), -Dot(z, origin)}};
}

Placement operator*(const Placement& outer, const Placement& inner) {
  // The inner placement applies first. Its axes are directions, so the outer origin shifts only
  // its origin.
  return {outer.ApplyDirection(inner.right), outer.ApplyDirection(inner.up),
          outer.ApplyDirection(inner.forward), outer.Apply(inner.origin)};
}
