/*
 * Computes how far a change has come at a share of its time. Curve settles the two ends, the
 * default ease and the usual shape, then splits the ease's number into a family and a way. The
 * families describe setting off, and Along derives the slowing and the two-sided curves from that.
 * The Flash eases take their own path. All this rests on the order of the enumerators: three to a
 * family from InSine on, the Flash ones last.
 */
#include "engine/motion/Ease.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace {

constexpr float pi = std::numbers::pi_v<float>;
constexpr float usualOvershoot = 1.70158f;  // a tenth of the way
constexpr float usualPeriod = 0.3f;
constexpr float usualFlashes = 5;

// How a family of curves sets off; its other curves are made of this one.
using Start = float (*)(float share, EaseShape shape);

float Sine(float t, EaseShape) { return 1 - std::cos(t * pi / 2); }
float Quad(float t, EaseShape) { return t * t; }
float Cubic(float t, EaseShape) { return t * t * t; }
float Quart(float t, EaseShape) { return t * t * t * t; }
float Quint(float t, EaseShape) { return t * t * t * t * t; }
// The power alone would start at 2^-10, about 0.001, rather than at 0.
float Expo(float t, EaseShape) { return t <= 0 ? 0 : std::exp2(10 * (t - 1)); }
float Circ(float t, EaseShape) { return 1 - std::sqrt(1 - t * t); }

float Elastic(float t, EaseShape shape) {
  // Below 1 the arcsine would have no result. So a strength of zero swings with 1.
  const float amplitude = std::max(shape.strength, 1.0f);
  // Shifts the swing so that it arrives at exactly 1: at t = 1 the sine is -1 / amplitude.
  const float lag = shape.period / (2 * pi) * std::asin(1 / amplitude);
  return -amplitude * std::exp2(10 * (t - 1)) * std::sin((t - 1 - lag) * 2 * pi / shape.period);
}

// Negative until t reaches strength / (strength + 1), about 0.63 with the usual strength.
float Back(float t, EaseShape shape) { return t * t * ((shape.strength + 1) * t - shape.strength); }

// Three falls and a last small one, seen backwards.
float Bounce(float t, EaseShape) {
  // The arcs meet at 1: half an arc's width, squared, plus its height gives 1, as 0.25 + 0.75 for
  // the second.
  constexpr float fall = 1 / 2.75f;
  struct Arc {
    float until, middle, height;
  };
  constexpr std::array<Arc, 4> arcs{{{fall, 0, 0},
                                     {2 * fall, 1.5f * fall, 0.75f},
                                     {2.5f * fall, 2.25f * fall, 0.9375f},
                                     {1, 2.625f * fall, 0.984375f}}};
  const float back = 1 - t;
  // The last arc isn't tested but is what remains, so back = 1 finds it too.
  const Arc& arc = *std::find_if(arcs.begin(), arcs.end() - 1, [&](const Arc& a) { return back < a.until; });
  // At t = 0.5 the second arc applies: off is -0.125, and the result 1 - 0.765625, about 0.234.
  const float off = (back - arc.middle) / fall;
  return 1 - (off * off + arc.height);
}

enum Way { In, Out, InOut };

float Along(Start start, Way way, float t, EaseShape shape) {
  switch (way) {
    case In: return start(t, shape);
    case Out: return 1 - start(1 - t, shape);
    // Each half runs the start curve at double speed and half height: Quad gives 0.125 at 0.25 and
    // 0.875 at 0.75.
    case InOut: return t < 0.5f ? start(2 * t, shape) / 2 : 1 - start(2 - 2 * t, shape) / 2;
  }
  return t;
}

// To and fro at full strength, an odd number of times, so that it ends at its end. The other three do so
// faster and faster, slower and slower, or both.
float Flashing(Ease ease, float t, EaseShape shape) {
  if (ease != Ease::Flash) {
    // The three stand in the order of Way.
    const int way = static_cast<int>(ease) - static_cast<int>(Ease::InFlash);
    t = Along(Quad, static_cast<Way>(way), t, {});
  }
  const float wanted = shape.strength > 0 ? shape.strength : usualFlashes;
  // Rounds even numbers up to the next odd one: 4 becomes 5, and 5 stays. At the end, 5 modulo 2
  // is 1, the full value.
  const float flashes = 2 * std::floor(wanted / 2) + 1;
  const float turn = std::fmod(t * flashes, 2.0f);
  return turn <= 1 ? turn : 2 - turn;
}

constexpr std::array<Start, 10> families{Sine, Quad, Cubic, Quart, Quint, Expo, Circ, Elastic, Back, Bounce};
constexpr std::array<const char*, 36> names{
    "Unset",      "Linear",       "InSine",  "OutSine",  "InOutSine",  "InQuad",
    "OutQuad",    "InOutQuad",    "InCubic", "OutCubic", "InOutCubic", "InQuart",
    "OutQuart",   "InOutQuart",   "InQuint", "OutQuint", "InOutQuint", "InExpo",
    "OutExpo",    "InOutExpo",    "InCirc",  "OutCirc",  "InOutCirc",  "InElastic",
    "OutElastic", "InOutElastic", "InBack",  "OutBack",  "InOutBack",  "InBounce",
    "OutBounce",  "InOutBounce",  "Flash",   "InFlash",  "OutFlash",   "InOutFlash"};

}  // namespace

float Curve(Ease ease, float share, EaseShape shape) {
  // Sets the ends exactly, whatever the ease and its rounding.
  if (share <= 0) return 0;
  if (share >= 1) return 1;
  if (ease == Ease::Unset) ease = defaultEase;
  if (ease == Ease::Linear) return share;
  if (ease >= Ease::Flash) return Flashing(ease, share, shape);

  // OutBack is 27, so its place is 25: 25 / 3 gives family 8, Back, and the remainder 1 is Out.
  const int place = static_cast<int>(ease) - static_cast<int>(Ease::InSine);
  const Way way = static_cast<Way>(place % 3);
  if (shape.period <= 0) shape.period = way == InOut ? 1.5f * usualPeriod : usualPeriod;
  if (ease >= Ease::InBack && ease <= Ease::InOutBack) {
    if (shape.strength <= 0) shape.strength = usualOvershoot;
    if (way == InOut) shape.strength *= 1.525f;  // keeps the overshoot as far as that of the single curves
  }
  return Along(families[static_cast<size_t>(place / 3)], way, share, shape);
}

const ValueType& TypeOf(Tag<Ease>) {
  class Type final : public detail::EnumType<Ease> {
    bool Parse(void* value, std::string_view text) const override {
      const auto name = std::find(names.begin(), names.end(), text);
      // A text that isn't a name is left to the base class. Names must stay in the order of Ease,
      // as the position found becomes the value.
      if (name == names.end()) return EnumType::Parse(value, text);
      *static_cast<Ease*>(value) = static_cast<Ease>(name - names.begin());
      return true;
    }
  };
  static const Type type;
  return type;
}
