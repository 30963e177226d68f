/*
 * Lets a node's scale or angles swing about their present value and come back to it. The public
 * functions work out a list of turning points, as offsets from the rest, and Start hands them to a
 * Wobble that walks from one to the next. Begin notes the rest and Show adds the offset of the
 * moment to it, so Begin has to come first.
 */
#include <algorithm>
#include <cmath>

#include "base/Random.h"
#include "engine/Tween.h"
#include "engine/motion/Motion.h"

namespace {

// Swings a node's size or angles about where they are, and leaves them there in the end.
class Wobble final : public detail::Changing {
 public:
  using Read = Vec3 (Node::*)() const;
  using Write = void (Node::*)(Vec3);

  Wobble(Node& node, Read read, Write write, std::vector<Vec3> swings)
      : node_(node), read_(read), write_(write), swings_(std::move(swings)) {}

  // The getter tells which property is moved: a punch and a shake of the angles are alike, a punch
  // of the scale is not.
  bool MovesLike(const Wobble& other) const { return &node_ == &other.node_ && read_ == other.read_; }

  void Begin() override { rest_ = (node_.*read_)(); }
  void Show(float share, bool) override {
    // There is one leg more than there are swings, for the way back. With 3 swings a share of 0.5
    // gives 2, the start of the third leg, from swings_[1] to swings_[2]. The clamp matters
    // because an ease may overshoot, and a negative number must not become an index.
    const float at = std::clamp(share, 0.0f, 1.0f) * static_cast<float>(swings_.size() + 1);
    const size_t done = static_cast<size_t>(at);
    // Outside the list the offset is zero. So the first leg starts at the rest, the last one ends
    // there, and a share of 1 writes exactly the rest.
    const Vec3 from = done > 0 && done <= swings_.size() ? swings_[done - 1] : Vec3{};
    const Vec3 to = done < swings_.size() ? swings_[done] : Vec3{};
    // The first swing answers at once, like something that was hit.
    const Ease ease = done == 0 ? Ease::OutSine : Ease::InOutSine;
    (node_.*write_)(rest_ + Lerp(from, to, Curve(ease, at - static_cast<float>(done))));
  }

 private:
  Node& node_;
  Read read_;
  Write write_;
  std::vector<Vec3> swings_;  // how far it is from its rest at each turning point
  Vec3 rest_;
};

const Wobble* WobbleOf(const detail::Motion& motion) {
  const auto* single = dynamic_cast<const detail::SingleMotion*>(&motion);
  // Null for anything but a single motion that changes a node by a Wobble.
  return single ? dynamic_cast<const Wobble*>(single->changing()) : nullptr;
}

Tween Start(Node& node, std::unique_ptr<Wobble> wobble, float seconds, Ease ease) {
  // One on top of another would take the middle of a swing for the rest.
  detail::EachRunning([&](detail::Motion& motion) {
    const Wobble* other = WobbleOf(motion);
    if (other && other->MovesLike(*wobble)) motion.Finish();
  });
  // Comes after the loop, which still compares with the wobble that is given away here.
  return detail::StartTween(&node, std::move(wobble), seconds, ease);
}

int SwingCount(float seconds, int vibrato) {
  // One less than the legs, as Show adds the way back: 10 per second for 0.5 seconds are 5 legs
  // and 4 swings. At least one is left for very short times, so nobody divides by zero.
  return std::max(1, static_cast<int>(std::lround(static_cast<float>(vibrato) * seconds)) - 1);
}

std::vector<Vec3> Punch(Vec3 by, float seconds, int vibrato, float elasticity) {
  const int count = SwingCount(seconds, vibrato);
  std::vector<Vec3> swings;
  for (int i = 0; i < count; ++i) {
    // Fades evenly and turns to the other side each time. Four swings with an elasticity of 0.5
    // reach 1, -0.375, 0.5 and -0.125 times the given offset.
    const float strength = 1 - static_cast<float>(i) / static_cast<float>(count);
    swings.push_back(by * (i % 2 == 0 ? strength : -strength * elasticity));
  }
  return swings;
}

// The type says which SetScale is meant. make_unique deduces the types of its arguments and could
// not choose between overloads.
constexpr Wobble::Write setScale = &Node::SetScale;

}  // namespace

Tween PunchScale(Node& node, Vec3 by, float seconds, int vibrato, float elasticity, Ease ease) {
  std::vector<Vec3> swings = Punch(by, seconds, vibrato, elasticity);
  return Start(node, std::make_unique<Wobble>(node, &Node::scale, setScale, std::move(swings)), seconds,
               ease);
}

Tween PunchRotation(Node& node, Vec3 by, float seconds, int vibrato, float elasticity, Ease ease) {
  std::vector<Vec3> swings = Punch(by, seconds, vibrato, elasticity);
  return Start(node, std::make_unique<Wobble>(node, &Node::angles, &Node::SetAngles, std::move(swings)),
               seconds, ease);
}

Tween ShakeRotation(Node& node, float degrees, float seconds, int vibrato, bool fadeOut) {
  const int count = SwingCount(seconds, vibrato);
  std::vector<Vec3> swings;
  for (int i = 0; i < count; ++i) {
    // With 4 swings and 10 degrees that fade out, the third has a strength of 0.5 and so turns by
    // 2.5 to 5 degrees. The random part is drawn here, once for the whole shake.
    const float strength = fadeOut ? 1 - static_cast<float>(i) / static_cast<float>(count) : 1;
    const float side = i % 2 == 0 ? 1 : -1;
    swings.push_back({0, 0, side * degrees * strength * Random::Between(0.5f, 1.0f)});
  }
  return Start(node, std::make_unique<Wobble>(node, &Node::angles, &Node::SetAngles, std::move(swings)),
               seconds, Ease::Linear);
}
