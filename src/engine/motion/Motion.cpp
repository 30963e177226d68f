/*
 * Moves tweens and sequences of them through time. Pass turns elapsed seconds into a moment,
 * MoveTo chooses between GoOn and GoBack, and both show a share of one round through ShowOneWay.
 * For a sequence, showing means calling MoveTo on its parts, so sequences can be nested. now_
 * includes the delay, and timesDone_ counts finished rounds. Callbacks may stop the motion while
 * it is being moved, so GoOn looks at over after calling them.
 */
#include "engine/motion/Motion.h"

#include <algorithm>
#include <limits>

#include "base/Log.h"

namespace detail {
namespace {

constexpr double hair = 1e-5;  // frames don't add up to the last digit

void Tell(const std::function<void()>& action, bool quietly) {
  if (action && !quietly) Guarded("what follows a tween", action);
}

}  // namespace

double Motion::Duration() const {
  return times < 0 ? std::numeric_limits<double>::infinity() : times * Length();
}

void Motion::Pass(double seconds) {
  if (!backwards_) return MoveTo(now_ + seconds);
  // MoveTo takes an unchanged time for a step forwards, so without this check a frame of no length
  // would go the wrong way.
  if (seconds > 0) MoveTo(now_ - seconds);
  if (moving_ || over) return;
  over = true;
  TellEnd(false);
}

void Motion::MoveTo(double time, bool quietly) {
  if (stopped_) return;
  if (!target || !owner) return Stop();
  const bool back = time < now_;
  // A finished motion ignores later moments, but going back revives it.
  if (over && !back) return;
  now_ = std::max(time, 0.0);
  if (back)
    GoBack(quietly);
  else
    GoOn(quietly);
}

void Motion::GoOn(bool quietly) {
  const double moved = now_ - delay;
  if (moved < -hair) return;
  if (!moving_) {
    moving_ = true;
    // Start values are taken once; a motion that was rewound begins from the same ones again.
    if (!std::exchange(begun_, true)) Begin();
    Tell(onStart, quietly);
    if (over) return;
  }

  const double length = Length();
  // A long frame can finish several rounds: at 1.2 seconds with a length of 0.5, two are done and
  // the third shows 0.4.
  while (moved + hair >= (timesDone_ + 1) * length) {
    ShowOneWay(1, quietly);
    // Counted after showing, because ShowOneWay reads the direction from the count.
    ++timesDone_;
    Tell(onStep, quietly);
    Tell(onLoop, quietly);
    if (over) return;
    // An endless motion has -1 here, which the count never equals.
    if (timesDone_ == times) {
      over = true;
      // Drops what went past the end, so that playing backwards sets off from the end itself.
      now_ = delay + Duration();
      return TellEnd(quietly);
    }
    // There and back, an odd round ends at the far side and the next one runs back from it; a
    // rewind would make it jump.
    if (!thereAndBack || timesDone_ % 2 == 0) Rewind();
    if (length < hair) return;  // without an end and a length, it ends once a frame
  }
  ShowOneWay(std::max(moved / length - timesDone_, 0.0), quietly);
  Tell(onStep, quietly);
}

void Motion::GoBack(bool quietly) {
  over = false;
  if (!moving_) return;
  const double length = Length();
  const double timesMoved = length > 0 ? std::max(now_ - delay, 0.0) / length : 0;
  timesDone_ = static_cast<int>(timesMoved);
  // Exactly at the end of three rounds this gives 2 with a share of 1, not a fourth round at 0.
  if (times > 0) timesDone_ = std::min(timesDone_, times - 1);
  moving_ = now_ > delay + hair;
  ShowOneWay(moving_ ? std::min(timesMoved - timesDone_, 1.0) : 0, true);
  Tell(onStep, quietly);
}

void Motion::ShowOneWay(double share, bool quietly) {
  const bool onTheWayBack = thereAndBack && timesDone_ % 2 == 1;
  Guarded("a tween", [&] { Show(onTheWayBack ? 1 - share : share, quietly); });
}

// A motion may be told anew what follows while it is telling. Parts of a sequence end again in its next time.
void Motion::TellEnd(bool quietly) {
  const std::function<void()> action = partOfSequence ? onEnd : std::exchange(onEnd, {});
  Tell(action, quietly);
}

void Motion::Play(bool backwards) {
  const bool atEnd = now_ >= delay + Duration();
  backwards_ = backwards;
  stopped_ = false;
  over = !backwards && atEnd;
}

void Motion::Stop() {
  over = stopped_ = true;
  EachPart([](Motion& part) { part.Stop(); });
}

void Motion::Finish() {
  if (over) return;
  // An endless motion ends with its current round; there and back, it ends where it began: 0 or 1
  // rounds done both give 2.
  if (times < 0) times = timesDone_ + (thereAndBack && timesDone_ % 2 == 0 ? 2 : 1);
  backwards_ = false;
  MoveTo(delay + Duration());
  // Keeps the sequence from moving this part again.
  if (partOfSequence) stopped_ = true;
}

void Motion::Forget() {
  onStart = onStep = onLoop = onEnd = {};
  EachPart([](Motion& part) { part.Forget(); });
}

void SingleMotion::Begin() {
  if (ease_ == Ease::Unset) ease_ = defaultEase;
  if (changing_) Guarded("a tween", [&] { changing_->Begin(); });
}

void SingleMotion::Show(double share, bool) {
  if (!changing_) return;
  const float passed = static_cast<float>(share);
  // The designer's curve is read at the share, not at seconds, so its points belong between 0 and
  // 1.
  changing_->Show(curve ? curve->At(passed) : Curve(ease_, passed, shape), wholeUnits);
}

void MotionSequence::Add(double at, std::shared_ptr<Motion> motion) {
  motion->partOfSequence = true;
  if (motion->times < 0) {
    LogError("A tween without an end can't be part of a sequence; it runs once");
    motion->times = 1;
  }
  lastAddedAt_ = at;
  // A part at 1 with a delay of 0.5 and two rounds of 0.25 makes the sequence at least 2 long.
  length_ = std::max(length_, at + motion->delay + motion->Duration());
  // Parts at the same moment keep the order in which they were added.
  const auto later = std::upper_bound(parts_.begin(), parts_.end(), at,
                                      [](double time, auto& part) { return time < part.at; });
  parts_.insert(later, {at, std::move(motion)});
}

void MotionSequence::EachPart(const std::function<void(Motion&)>& action) {
  for (const Part& part : parts_) action(*part.motion);
}

// Where two parts change the same thing, the one that comes later in this direction holds.
void MotionSequence::Show(double share, bool quietly) {
  const double time = share * length_;
  const bool back = time < std::exchange(shownAt_, time);
  const size_t count = parts_.size();
  for (size_t i = 0; i < count; ++i) {
    const Part& part = parts_[back ? count - 1 - i : i];
    // A part whose moment hasn't come gets a negative time, which leaves it untouched if it hasn't
    // moved.
    part.motion->MoveTo(time - part.at, quietly);
  }
}

void MotionSequence::Rewind() {
  // Last to first, so that where parts share a target the earliest one's start value remains. -1
  // lies before any moment, so even a part at 0 goes back.
  for (size_t i = parts_.size(); i-- > 0;) parts_[i].motion->MoveTo(-1, true);
  shownAt_ = 0;
}

}  // namespace detail
