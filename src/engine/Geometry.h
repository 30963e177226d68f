#pragma once

#include <cmath>
#include <string_view>

#include "base/Fields.h"

struct Vec2 {
  float x = 0, y = 0;
  FIELDS(x, y)
  friend bool operator==(const Vec2&, const Vec2&) = default;
};
inline Vec2 operator+(Vec2 a, Vec2 b) { return {a.x + b.x, a.y + b.y}; }
inline Vec2 operator-(Vec2 a, Vec2 b) { return {a.x - b.x, a.y - b.y}; }
inline Vec2 operator*(Vec2 a, float k) { return {a.x * k, a.y * k}; }
inline Vec2 operator*(Vec2 a, Vec2 b) { return {a.x * b.x, a.y * b.y}; }
inline Vec2& operator+=(Vec2& a, Vec2 b) { return a = a + b; }
inline Vec2& operator-=(Vec2& a, Vec2 b) { return a = a - b; }
inline float Length(Vec2 a) { return std::hypot(a.x, a.y); }
inline Vec2 Lerp(Vec2 a, Vec2 b, float t) { return a + (b - a) * t; }
inline float Lerp(float a, float b, float t) { return a + (b - a) * t; }

struct Vec3 {
  float x = 0, y = 0, z = 0;
  FIELDS(x, y, z)
  friend bool operator==(const Vec3&, const Vec3&) = default;
};
inline Vec3 operator+(Vec3 a, Vec3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
inline Vec3 operator-(Vec3 a, Vec3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
inline Vec3 operator*(Vec3 a, float k) { return {a.x * k, a.y * k, a.z * k}; }
inline Vec3 Lerp(Vec3 a, Vec3 b, float t) { return a + (b - a) * t; }
inline Vec2 Flat(Vec3 a) { return {a.x, a.y}; }

// Straight (not premultiplied) colour, each part from 0 to 1.
struct Color {
  float r = 1, g = 1, b = 1, a = 1;
  FIELDS(r, g, b, a)
  friend bool operator==(const Color&, const Color&) = default;
};
inline Color operator*(Color a, Color b) { return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a}; }
inline Color Lerp(Color a, Color b, float t) {
  return {Lerp(a.r, b.r, t), Lerp(a.g, b.g, t), Lerp(a.b, b.b, t), Lerp(a.a, b.a, t)};
}
// "#rgb", "#rrggbb", "#rrggbbaa" or one of the common English names. False, and `color` unchanged: it is
// neither.
bool ParseColor(std::string_view text, Color& color);

// Lower left corner and size; y grows upwards.
struct Rect {
  float x = 0, y = 0, width = 0, height = 0;
  FIELDS(x, y, width, height)
  friend bool operator==(const Rect&, const Rect&) = default;

  float right() const { return x + width; }
  float top() const { return y + height; }
  Vec2 center() const { return {x + width / 2, y + height / 2}; }
  bool Contains(Vec2 point) const {
    return point.x >= x && point.y >= y && point.x < right() && point.y < top();
  }
};
Rect Intersection(const Rect& a, const Rect& b);

// In scene files points stand as "120 -40" and colours as "#f0668a".
const ValueType& TypeOf(Tag<Vec2>);
const ValueType& TypeOf(Tag<Vec3>);
const ValueType& TypeOf(Tag<Color>);

// Where a node's own space lies in another one: its three axes and its origin.
struct Placement {
  Vec3 right{1, 0, 0}, up{0, 1, 0}, forward{0, 0, 1}, origin;

  // Angles in degrees, applied about z, then x, then y.
  static Placement Of(Vec3 position, Vec3 angles, Vec3 scale);
  Vec3 Apply(Vec3 point) const { return origin + right * point.x + up * point.y + forward * point.z; }
  Vec3 ApplyDirection(Vec3 way) const { return right * way.x + up * way.y + forward * way.z; }
  // A placement without extent in some direction has no inverse; that direction is then left out.
  Placement Inverse() const;
};
Placement operator*(const Placement& outer, const Placement& inner);
