#pragma once

#include <cstdint>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "base/Ref.h"
#include "engine/motion/AnimationCurve.h"
#include "engine/motion/Changes.h"
#include "engine/motion/Ease.h"

namespace detail {

// What stands behind a Tween: something that runs through a stretch of time, once or several times, forwards
// or backwards, and tells what it passes on its way forwards.
class Motion {
 public:
  virtual ~Motion() = default;

  // ---- What was said before it begins
  Ref<const Object> target, owner;
  std::string tag;
  double delay = 0;
  int times = 1;  // -1: for ever
  bool thereAndBack = false, realTime = false;
  std::function<void()> onStart, onStep, onLoop, onEnd;

  // ---- How it stands
  bool over = false;
  bool partOfSequence = false;
  bool running = false;   // known to the main loop
  bool fresh = true;      // not yet moved by it
  int64_t upToFrame = 0;  // its time has run up to this frame

  double Duration() const;  // all its times, without the delay
  // Time passes, in the direction in which it plays.
  void Pass(double seconds);
  // To another moment after it was started. Quietly: nobody is told.
  void MoveTo(double time, bool quietly = false);
  void Play(bool backwards);
  void Stop();
  void Finish();
  // Drops what was to follow.
  void Forget();

  virtual double Length() const = 0;  // of one time
  virtual void EachPart(const std::function<void(Motion&)>& /*action*/) {}

 protected:
  virtual void Begin() {}
  virtual void Show(double share, bool quietly) = 0;
  virtual void Rewind() {}

 private:
  void GoOn(bool quietly);
  void GoBack(bool quietly);
  void ShowOneWay(double share, bool quietly);
  void TellEnd(bool quietly);

  double now_ = 0;
  int timesDone_ = 0;
  bool begun_ = false;   // has its start values
  bool moving_ = false;  // somewhere behind its start
  bool backwards_ = false;
  bool stopped_ = false;
};

// One change of one thing.
class SingleMotion final : public Motion {
 public:
  SingleMotion(std::unique_ptr<Changing> changing, double seconds, Ease ease)
      : ease_(ease), changing_(std::move(changing)), seconds_(seconds) {}

  EaseShape shape;
  std::optional<AnimationCurve> curve;
  bool wholeUnits = false;

  double Length() const override { return seconds_; }
  const Changing* changing() const { return changing_.get(); }

 private:
  void Begin() override;
  void Show(double share, bool quietly) override;

  Ease ease_;
  std::unique_ptr<Changing> changing_;  // null: only time passes
  double seconds_;
};

// Several motions, each from its own moment on.
class MotionSequence final : public Motion {
 public:
  void Add(double at, std::shared_ptr<Motion> motion);
  void Lengthen(double seconds) { length_ += seconds; }
  double lastAddedAt() const { return lastAddedAt_; }

  double Length() const override { return length_; }
  void EachPart(const std::function<void(Motion&)>& action) override;

 private:
  void Show(double share, bool quietly) override;
  void Rewind() override;

  struct Part {
    double at;
    std::shared_ptr<Motion> motion;
  };
  std::vector<Part> parts_;
  double length_ = 0, lastAddedAt_ = 0;
  double shownAt_ = 0;
};

// Gives it to the main loop.
void Run(const std::shared_ptr<Motion>& motion);
// Everything that the main loop moves, and its parts.
void EachRunning(const std::function<void(Motion&)>& action);

}  // namespace detail
