#pragma once

#include <functional>
#include <memory>
#include <string_view>
#include <type_traits>
#include <vector>

#include "engine/Node.h"
#include "engine/motion/Changes.h"
#include "engine/motion/Ease.h"

class AnimationCurve;
class Tween;

namespace detail {
class Motion;
// Without a target it belongs to nobody.
Tween StartTween(const Object* target, std::unique_ptr<Changing> changing, float seconds, Ease ease);
}  // namespace detail

// Something that changes smoothly: a place, a size, a colour, a number. It starts by itself in this frame,
// takes its start values when it begins to move, and ends with its target. It can be waited for: `co_await
// Move(panel, shownAt, 0.25f, Ease::OutBack)`. Without a duration it is done in the frame in which it was
// started, and tells so like any other. Copies speak of the same tween.
class Tween {
 public:
  Tween() = default;  // one that has ended

  // ---- Said before it begins to move
  Tween& After(float seconds);
  Tween& Times(int count);         // each from the start; -1: for ever
  Tween& ThereAndBack(int count);  // each way counts
  Tween& InRealTime();
  Tween& Called(std::string_view tag);
  Tween& With(const Object& owner);  // ends with this one too
  Tween& Snapped();                  // to whole units
  // For Back, Elastic and Flash; see EaseShape.
  Tween& Shaped(float strength, float period = 0);
  Tween& Along(const AnimationCurve& curve);  // in place of an ease

  // What is to follow. It is forgotten when the tween has ended.
  Tween& OnStart(std::function<void()> action);  // when the delay is over
  Tween& OnStep(std::function<void()> action);
  Tween& OnLoop(std::function<void()> action);  // at the end of each time, the last one included
  Tween& OnEnd(std::function<void()> action);   // not when it is stopped

  bool ended() const;
  float duration() const;  // all its times, without the delay
  void Stop();             // where it is, and nobody is told
  void Finish();           // jumps to its end; one without an end ends this time
  // From where it is, also when it has ended. Actions on the way are left out, what OnEnd says is done at the
  // end.
  Tween& PlayBackwards();
  Tween& PlayForwards();

 protected:
  friend class Sequence;
  explicit Tween(std::shared_ptr<detail::Motion> motion) : motion_(std::move(motion)) {}
  friend Tween detail::StartTween(const Object*, std::unique_ptr<detail::Changing>, float, Ease);

  std::shared_ptr<detail::Motion> motion_;
};

// Tweens, waits and calls in an order, as one tween that ends with its owner:
//
//   Sequence flight(*this);
//   flight.Append(MoveWorld(coin, burst, 0.1f)).Wait(0.2f).Append(MoveWorld(coin, purse,
//   0.2f)).Join(Scale(coin, 0, 0.2f));
class Sequence : public Tween {
 public:
  explicit Sequence(const Object& owner);

  Sequence& Append(const Tween& tween);                 // when all so far have ended
  Sequence& Join(const Tween& tween);                   // together with the one last added
  Sequence& Insert(float seconds, const Tween& tween);  // so long after the sequence begins
  Sequence& Wait(float seconds);
  Sequence& Call(std::function<void()> action);
  Sequence& CallAt(float seconds, std::function<void()> action);
};

namespace detail {
template <class Value, class Read, class Write>
Tween ChangeValue(const Object& target, Read read, Write write, Value to, float seconds, Ease ease) {
  return StartTween(&target, std::make_unique<ValueChange<Value, Read, Write>>(read, write, to), seconds,
                    ease);
}
}  // namespace detail

// ---- Places: on the canvas from its anchors, from the parent's pivot, or in the world
Tween Move(Node& node, Vec2 to, float seconds, Ease ease = Ease::Unset);
Tween MoveX(Node& node, float to, float seconds, Ease ease = Ease::Unset);
Tween MoveY(Node& node, float to, float seconds, Ease ease = Ease::Unset);
Tween MoveLocal(Node& node, Vec3 to, float seconds, Ease ease = Ease::Unset);
Tween MoveLocalX(Node& node, float to, float seconds, Ease ease = Ease::Unset);
Tween MoveLocalY(Node& node, float to, float seconds, Ease ease = Ease::Unset);
Tween MoveWorld(Node& node, Vec3 to, float seconds, Ease ease = Ease::Unset);
// Through these points of the world, at an even speed, on a curve that has so many straight pieces between
// two.
Tween MoveWorldAlong(Node& node, std::vector<Vec3> points, float seconds, Ease ease = Ease::Unset,
                     int resolution = 10);
// Points on the curve from start to end that two others pull to themselves, both ends included.
std::vector<Vec3> BezierPoints(Vec3 start, Vec3 startPull, Vec3 endPull, Vec3 end, int count);

// ---- Sizes and turns
Tween Scale(Node& node, float to, float seconds, Ease ease = Ease::Unset);
Tween Scale(Node& node, Vec3 to, float seconds, Ease ease = Ease::Unset);
Tween ScaleX(Node& node, float to, float seconds, Ease ease = Ease::Unset);
Tween Resize(Node& node, Vec2 to, float seconds, Ease ease = Ease::Unset);
// In degrees, all the way: from 0 to 720 is two turns.
Tween Rotate(Node& node, Vec3 to, float seconds, Ease ease = Ease::Unset);
Tween RotateZ(Node& node, float to, float seconds, Ease ease = Ease::Unset);

// ---- There and back again, ever less. `vibrato`: swings in a second; `elasticity`, 0 to 1: how far it
// swings to the other side too.
Tween PunchScale(Node& node, Vec3 by, float seconds, int vibrato = 10, float elasticity = 1,
                 Ease ease = Ease::Linear);
Tween PunchRotation(Node& node, Vec3 by, float seconds, int vibrato = 10, float elasticity = 1,
                    Ease ease = Ease::Linear);
// At random, about the screen's axis.
Tween ShakeRotation(Node& node, float degrees, float seconds, int vibrato = 10, bool fadeOut = true);

// ---- Anything else
// Hands every value on the way to `step`.
Tween Number(const Object& owner, float from, float to, float seconds, std::function<void(float)> step,
             Ease ease = Ease::Unset);
// Only takes its time: for calls that come later, or again and again, and belong to nobody.
Tween Wait(float seconds);

// A field, or whatever can be read and set: `Change(slider, &Slider::value, &Slider::SetValue, 0.7f, 0.3f)`.
template <class Owner, class Class, class Value>
  requires std::is_object_v<Value>
Tween Change(Owner& owner, Value Class::*field, std::type_identity_t<Value> to, float seconds,
             Ease ease = Ease::Unset) {
  return detail::ChangeValue(
      owner, [&owner, field] { return owner.*field; }, [&owner, field](Value value) { owner.*field = value; },
      to, seconds, ease);
}
template <class Owner, class Reader, class Value, class Writer, class Taken>
Tween Change(Owner& owner, Value (Reader::*read)() const, void (Writer::*write)(Taken),
             std::type_identity_t<std::remove_cvref_t<Value>> to, float seconds, Ease ease = Ease::Unset) {
  return detail::ChangeValue(
      owner, [&owner, read] { return (owner.*read)(); },
      [&owner, write](const std::remove_cvref_t<Value>& value) { (owner.*write)(value); }, to, seconds, ease);
}

namespace Tweens {

// By their tag, or by the thing that they change or end with.
void StopCalled(std::string_view tag);
void StopOf(const Object& target);
void FinishCalled(std::string_view tag);
void FinishOf(const Object& target);

// Called by the main loop, before the routines continue and again after them: what ends is seen in the same
// frame, and what they start shows its first moment in it.
void Advance();

}  // namespace Tweens
