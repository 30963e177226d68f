#pragma once

#include <functional>

#include "engine/References.h"
#include "engine/ui/Image.h"

// The pointer of a lesson: it flies to what is meant, and a hand taps that or a ring pulses around it.
class TutorialManager final : public Component {
 public:
  Ref<Node> pointer, handPointer;
  Ref<Image> tapRing;
  Color tapColor;
  float handAnimationHorizontalDistance = 10, handAnimationVerticalDistance = 10;
  float handAnimationSpeed = 1;  // seconds for each move
  FIELDS(pointer, handPointer, tapRing, tapColor, handAnimationHorizontalDistance,
         handAnimationVerticalDistance, handAnimationSpeed)

  // A pointer that wasn't seen is there at once.
  void PointObject(const Node& objectToPoint, Vec3 offset, std::function<void()> onPointingComplete = {});
  void StartTapAnimation() { Play(Tap()); }
  void StopTapAnimation();
  void StartTapAreaAnimation() { Play(Pulse()); }
  void StopTapAreaAnimation() { StopTapAnimation(); }
  void EndTutorial();

 private:
  void Play(Routine animation);
  Routine Tap();
  Routine Pulse();
};
