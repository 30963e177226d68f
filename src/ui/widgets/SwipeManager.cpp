#include "ui/widgets/SwipeManager.h"

#include <utility>

#include "base/Clock.h"
#include "engine/ComponentKind.h"
#include "engine/input/Input.h"
#include "platform/Device.h"

namespace ZelqPlugin::Gesture {

namespace {

const ComponentType<SwipeManager> type;

constexpr float defaultDPI = 72, dpcmFactor = 2.54f;
// What the dot product of a swipe and a direction has to exceed.
constexpr float eightDirAngle = 0.906f, fourDirAngle = 0.5f;

// The first that fits counts. The diagonals are longer than 1, and so take all that the others leave.
constexpr std::pair<Swipe, Vec2> cardinalDirections[] = {
    {Swipe::Up, {0, 1}},         {Swipe::Down, {0, -1}},     {Swipe::Right, {1, 0}},
    {Swipe::Left, {-1, 0}},      {Swipe::UpRight, {1, 1}},   {Swipe::UpLeft, {-1, 1}},
    {Swipe::DownRight, {1, -1}}, {Swipe::DownLeft, {-1, -1}}};

}  // namespace

Event<Swipe, Vec2> SwipeManager::OnSwipeDetected;
Ref<SwipeManager> SwipeManager::instance;

void SwipeManager::OnCreate() {
  instance = *this;
  const int dpi = Device::DotsPerInch();
  dpcm_ = (dpi > 0 ? static_cast<float>(dpi) : defaultDPI) / dpcmFactor;
}

bool SwipeManager::IsSwipingDirection(Swipe direction) {
  if (!instance) return direction == Swipe::None;
  // Whoever asks may have its frame before this one.
  instance->Detect();
  return instance->swipeDirection_ == direction;
}

void SwipeManager::Detect() {
  const std::span<const Touch> touches = Input::Touches();
  const bool begins = !touches.empty() && touches[0].phase == Touch::Phase::Began;
  if (begins) {
    finger_ = touches[0].finger;
    firstPressPos_ = touches[0].position;
    swipeStartTime_ = Clock::GameTime();
  }
  if (touches.empty() || begins || std::ssize(touches) < fingerCount ||
      (touches[0].phase != Touch::Phase::Ended && !triggerSwipeAtMinLength)) {
    swipeDirection_ = Swipe::None;
    return;
  }
  const Vec2 way = touches[0].position - firstPressPos_;
  if (touches[0].finger != finger_ || Length(way) / dpcm_ < minSwipeLength) return;
  finger_ = nobody;
  swipeDirection_ = DirectionOf(way);
  OnSwipeDetected.Raise(swipeDirection_, way * static_cast<float>(Clock::GameTime() - swipeStartTime_));
}

Swipe SwipeManager::DirectionOf(Vec2 way) const {
  const float least = (useEightDirections ? eightDirAngle : fourDirAngle) * Length(way);
  for (const auto& [direction, vector] : cardinalDirections) {
    if (way.x * vector.x + way.y * vector.y > least) return direction;
  }
  return Swipe::None;
}

}  // namespace ZelqPlugin::Gesture
