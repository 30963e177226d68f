#pragma once

#include "base/Event.h"
#include "engine/Component.h"

namespace ZelqPlugin::Gesture {

enum class Swipe { None, Up, Down, Left, Right, UpLeft, UpRight, DownLeft, DownRight };

// Tells when the first finger has swiped over the screen, whatever lies under it. One to a scene.
class SwipeManager final : public Component {
 public:
  float minSwipeLength = 0.5f;  // centimetres
  // Doesn't wait for the finger to be lifted.
  bool triggerSwipeAtMinLength = false;
  bool useEightDirections = false;
  // At least so many have to be down.
  int fingerCount = 1;
  FIELDS(minSwipeLength, triggerSwipeAtMinLength, useEightDirections, fingerCount)

  // Once for a touch. What is called its velocity is its way in pixels times its seconds.
  static Event<Swipe, Vec2> OnSwipeDetected;

  // In this frame.
  static bool IsSwiping() { return !IsSwipingDirection(Swipe::None); }
  static bool IsSwipingDirection(Swipe direction);
  static bool IsSwipingUp() { return IsSwipingDirection(Swipe::Up); }
  static bool IsSwipingDown() { return IsSwipingDirection(Swipe::Down); }
  static bool IsSwipingLeft() { return IsSwipingDirection(Swipe::Left); }
  static bool IsSwipingRight() { return IsSwipingDirection(Swipe::Right); }
  static bool IsSwipingUpLeft() { return IsSwipingDirection(Swipe::UpLeft); }
  static bool IsSwipingUpRight() { return IsSwipingDirection(Swipe::UpRight); }
  static bool IsSwipingDownLeft() { return IsSwipingDirection(Swipe::DownLeft); }
  static bool IsSwipingDownRight() { return IsSwipingDirection(Swipe::DownRight); }

 protected:
  void OnCreate() override;
  void OnFrame() override { Detect(); }

 private:
  void Detect();
  Swipe DirectionOf(Vec2 way) const;

  static Ref<SwipeManager> instance;
  static constexpr int nobody = -1;
  float dpcm_ = 1;
  int finger_ = nobody;  // whose swipe is still to be told
  Vec2 firstPressPos_;
  double swipeStartTime_ = 0;
  Swipe swipeDirection_ = Swipe::None;
};

}  // namespace ZelqPlugin::Gesture
