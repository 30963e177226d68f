/*
 * Turns points into a smooth curve and reads its value at a time. Text goes through ParseCurve,
 * which fills the keys. If no point names a slope, Through works the slopes out from the
 * neighbours. At then searches the keys by halving, so they must be in order of time; ParseCurve
 * refuses others, while the constructor and Through take them as they come.
 */
#include "engine/motion/AnimationCurve.h"

#include <algorithm>
#include <charconv>
#include <cmath>

AnimationCurve AnimationCurve::Through(std::vector<Key> points) {
  const auto slope = [&](size_t i) {
    const Key &a = points[i], &b = points[i + 1];
    // Two points at the same time would divide by zero; they count as level.
    return b.time > a.time ? (b.value - a.value) / (b.time - a.time) : 0;
  };
  for (size_t i = 1; i + 1 < points.size(); ++i) {
    // Slopes of 1 and 3 give 2 * 1 * 3 / 4 = 1.5, nearer to the flatter side. A level side makes
    // the product zero, and the point level too.
    const float before = slope(i - 1), after = slope(i);
    // A point that is higher or lower than both neighbours is a turning point: the harmonic mean keeps others
    // between their neighbours.
    const float smooth = before * after > 0 ? 2 * before * after / (before + after) : 0;
    points[i].slopeIn = points[i].slopeOut = smooth;
  }
  if (points.size() > 1) {
    points.front().slopeOut = slope(0);
    points.back().slopeIn = slope(points.size() - 2);
  }
  return AnimationCurve(std::move(points));
}

float AnimationCurve::At(float time) const {
  if (keys.empty()) return 0;
  // Finds the first key behind the time, so a time that is exactly a key's belongs to the stretch
  // that begins there, and length is above zero.
  const auto next =
      std::upper_bound(keys.begin(), keys.end(), time, [](float t, const Key& key) { return t < key.time; });
  if (next == keys.begin()) return keys.front().value;
  if (next == keys.end()) return keys.back().value;
  const Key &from = *(next - 1), &to = *next;
  const float length = to.time - from.time, t = (time - from.time) / length, t2 = t * t, t3 = t2 * t;
  // A cubic Hermite curve. Slopes are per time but t runs from 0 to 1, hence the factor length.
  return from.value * (2 * t3 - 3 * t2 + 1) + from.slopeOut * length * (t3 - 2 * t2 + t) +
         to.value * (3 * t2 - 2 * t3) + to.slopeIn * length * (t3 - t2);
}

namespace {

// "0.5 1 0 2" as up to four numbers; none when anything else stands there.
std::vector<float> Numbers(std::string_view text) {
  std::vector<float> numbers;
  while (true) {
    const size_t start = text.find_first_not_of(' ');
    if (start == text.npos) return numbers;
    float number = 0;
    const auto [end, error] = std::from_chars(text.data() + start, text.data() + text.size(), number);
    // No numbers at all fail the count in ParseCurve, which refuses the whole curve.
    if (error != std::errc()) return {};
    numbers.push_back(number);
    text.remove_prefix(static_cast<size_t>(end - text.data()));
  }
}

bool ParseCurve(std::string_view text, AnimationCurve& curve) {
  std::vector<AnimationCurve::Key> keys;
  bool ownSlopes = false;
  while (!text.empty()) {
    const size_t comma = text.find(',');
    const std::vector<float> numbers = Numbers(text.substr(0, comma));
    if (numbers.size() < 2 || numbers.size() > 4) return false;
    if (!keys.empty() && numbers[0] <= keys.back().time) return false;
    // One point with a slope is enough to switch Through off; points without one are then level.
    ownSlopes |= numbers.size() > 2;
    // "0.5 1 2" has slope 2 on both sides, "0.5 1 0 2" comes in level and leaves with 2.
    keys.push_back({numbers[0], numbers[1], numbers.size() > 2 ? numbers[2] : 0,
                    numbers.size() > 2 ? numbers.back() : 0});
    text = comma == text.npos ? std::string_view() : text.substr(comma + 1);
  }
  curve = ownSlopes ? AnimationCurve(std::move(keys)) : AnimationCurve::Through(std::move(keys));
  return true;
}

}  // namespace

const ValueType& TypeOf(Tag<AnimationCurve>) {
  class Type final : public detail::RecordType<AnimationCurve> {
    bool Parse(void* value, std::string_view text) const override {
      return ParseCurve(text, *static_cast<AnimationCurve*>(value));
    }
  };
  static const Type type;
  return type;
}
