#include "engine/Tween.h"

#include "base/Clock.h"
#include "engine/motion/Motion.h"
#include "engine/ui/Decoration.h"

using detail::Motion;
using detail::MotionSequence;
using detail::SingleMotion;

namespace {

std::vector<std::shared_ptr<Motion>> running;

// What belongs to nobody belongs to this.
const Object& Always() {
  static const Object always;
  return always;
}

std::shared_ptr<Motion> Started(std::shared_ptr<Motion> motion, const Object* target) {
  motion->target = target ? *target : Always();
  motion->owner = Always();
  detail::Run(motion);
  return motion;
}

}  // namespace

namespace detail {

void Run(const std::shared_ptr<Motion>& motion) {
  if (motion->running) return;
  motion->running = true;
  motion->upToFrame = Clock::FrameCount();
  running.push_back(motion);
}

void EachRunning(const std::function<void(Motion&)>& action) {
  const std::function<void(Motion&)> withParts = [&](Motion& motion) {
    action(motion);
    motion.EachPart(withParts);
  };
  const size_t count = running.size();
  for (size_t i = 0; i < count; ++i) {
    if (!running[i]->partOfSequence) withParts(*running[i]);
  }
}

Tween StartTween(const Object* target, std::unique_ptr<Changing> changing, float seconds, Ease ease) {
  return Tween(Started(std::make_shared<SingleMotion>(std::move(changing), seconds, ease), target));
}

}  // namespace detail

// ---- Tween

Tween& Tween::After(float seconds) {
  motion_->delay = seconds;
  return *this;
}
Tween& Tween::Times(int count) {
  motion_->times = count;
  motion_->thereAndBack = false;
  return *this;
}
Tween& Tween::ThereAndBack(int count) {
  motion_->times = count;
  motion_->thereAndBack = true;
  return *this;
}
Tween& Tween::InRealTime() {
  motion_->realTime = true;
  return *this;
}
Tween& Tween::Called(std::string_view tag) {
  motion_->tag = tag;
  return *this;
}
Tween& Tween::With(const Object& owner) {
  motion_->owner = owner;
  return *this;
}
Tween& Tween::Snapped() {
  if (auto* single = dynamic_cast<SingleMotion*>(motion_.get())) single->wholeUnits = true;
  return *this;
}
Tween& Tween::Shaped(float strength, float period) {
  if (auto* single = dynamic_cast<SingleMotion*>(motion_.get())) single->shape = {strength, period};
  return *this;
}
Tween& Tween::Along(const AnimationCurve& curve) {
  if (auto* single = dynamic_cast<SingleMotion*>(motion_.get())) single->curve = curve;
  return *this;
}

Tween& Tween::OnStart(std::function<void()> action) {
  motion_->onStart = std::move(action);
  return *this;
}
Tween& Tween::OnStep(std::function<void()> action) {
  motion_->onStep = std::move(action);
  return *this;
}
Tween& Tween::OnLoop(std::function<void()> action) {
  motion_->onLoop = std::move(action);
  return *this;
}
Tween& Tween::OnEnd(std::function<void()> action) {
  motion_->onEnd = std::move(action);
  return *this;
}

bool Tween::ended() const { return !motion_ || motion_->over; }
float Tween::duration() const { return motion_ ? static_cast<float>(motion_->Duration()) : 0; }
void Tween::Stop() {
  if (motion_) motion_->Stop();
}
void Tween::Finish() {
  if (motion_) motion_->Finish();
}
Tween& Tween::PlayBackwards() {
  motion_->Play(true);
  detail::Run(motion_);
  return *this;
}
Tween& Tween::PlayForwards() {
  motion_->Play(false);
  detail::Run(motion_);
  return *this;
}

// ---- Sequence

namespace {
MotionSequence& Parts(const std::shared_ptr<Motion>& motion) { return static_cast<MotionSequence&>(*motion); }
}  // namespace

Sequence::Sequence(const Object& owner) : Tween(Started(std::make_shared<MotionSequence>(), &owner)) {}

Sequence& Sequence::Append(const Tween& tween) {
  Parts(motion_).Add(Parts(motion_).Length(), tween.motion_);
  return *this;
}
Sequence& Sequence::Join(const Tween& tween) {
  Parts(motion_).Add(Parts(motion_).lastAddedAt(), tween.motion_);
  return *this;
}
Sequence& Sequence::Insert(float seconds, const Tween& tween) {
  Parts(motion_).Add(seconds, tween.motion_);
  return *this;
}
Sequence& Sequence::Wait(float seconds) {
  Parts(motion_).Lengthen(seconds);
  return *this;
}
Sequence& Sequence::Call(std::function<void()> action) { return Append(::Wait(0).OnEnd(std::move(action))); }
Sequence& Sequence::CallAt(float seconds, std::function<void()> action) {
  return Insert(seconds, ::Wait(0).OnEnd(std::move(action)));
}

// ---- All of them

namespace Tweens {
namespace {

void ToAllCalled(std::string_view tag, void (Motion::*action)()) {
  detail::EachRunning([&](Motion& motion) {
    if (motion.tag == tag && !tag.empty()) (motion.*action)();
  });
}
void ToAllOf(const Object& target, void (Motion::*action)()) {
  detail::EachRunning([&](Motion& motion) {
    if (motion.target == &target || motion.owner == &target) (motion.*action)();
  });
}

}  // namespace

void StopCalled(std::string_view tag) { ToAllCalled(tag, &Motion::Stop); }
void FinishCalled(std::string_view tag) { ToAllCalled(tag, &Motion::Finish); }
void StopOf(const Object& target) { ToAllOf(target, &Motion::Stop); }
void FinishOf(const Object& target) { ToAllOf(target, &Motion::Finish); }

void Advance() {
  const int64_t frame = Clock::FrameCount();
  const size_t count = running.size();  // what is started meanwhile begins with the next call
  for (size_t i = 0; i < count; ++i) {
    Motion& motion = *running[i];
    const bool moved = motion.upToFrame == frame;
    if (motion.over || motion.partOfSequence || (moved && !motion.fresh)) continue;
    const float sinceLastFrame = motion.realTime ? Clock::UnscaledDeltaTime() : Clock::DeltaTime();
    const bool isDecoration = motion.times < 0 && !motion.onLoop && motion.target;
    const float passed = moved || (isDecoration && Decoration::Rests(*motion.target)) ? 0 : sinceLastFrame;
    motion.upToFrame = frame;
    if (passed > 0 || motion.fresh) {
      motion.fresh = false;
      motion.Pass(passed);
    }
  }
  std::erase_if(running, [](const std::shared_ptr<Motion>& motion) {
    if (!motion->over && !motion->partOfSequence) return false;
    motion->running = false;
    if (!motion->partOfSequence) motion->Forget();
    return true;
  });
}

}  // namespace Tweens
