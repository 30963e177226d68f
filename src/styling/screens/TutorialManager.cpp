#include "styling/screens/TutorialManager.h"

#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"

static const ComponentType<TutorialManager> type;

void TutorialManager::PointObject(const Node& objectToPoint, Vec3 offset,
                                  std::function<void()> onPointingComplete) {
  const Vec3 place = objectToPoint.position() + offset;
  Tweens::StopOf(*pointer);
  if (pointer->activeSelf()) {
    Tween flight = MoveWorld(*pointer, place, 0.5f);
    if (onPointingComplete) flight.OnEnd(std::move(onPointingComplete));
    return;
  }
  pointer->SetActive(true);
  pointer->SetPosition(place);
  if (onPointingComplete) onPointingComplete();
}

void TutorialManager::Play(Routine animation) {
  if (!running()) return;  // the lesson has ended while the pointer flew
  StopTapAnimation();
  tapRing->node().SetActive(true);
  Start(std::move(animation));
}

void TutorialManager::StopTapAnimation() {
  StopRoutines();
  Tweens::StopOf(*this);
  tapRing->node().SetActive(false);
}

void TutorialManager::EndTutorial() {
  StopTapAnimation();
  Tweens::StopOf(*pointer);
  pointer->SetActive(false);
}

Routine TutorialManager::Tap() {
  const Vec3 lifted{handAnimationHorizontalDistance, handAnimationVerticalDistance, 0};
  const Vec3 down{-lifted.x, -lifted.y, 0};
  tapRing->color.a = 0;
  while (true) {
    co_await Seconds(0.75);
    co_await MoveLocal(*handPointer, down, handAnimationSpeed).Snapped().With(*this);
    tapRing->color = tapColor;
    tapRing->node().SetScale(0.2f);
    Scale(tapRing->node(), 1.5f, 0.8f).With(*this);
    Fade(*tapRing, 0, 0.75f).With(*this);
    co_await MoveLocal(*handPointer, lifted, handAnimationSpeed).Snapped().With(*this);
  }
}

Routine TutorialManager::Pulse() {
  for (bool shrinks = true;; shrinks = !shrinks) {
    Scale(tapRing->node(), shrinks ? 0.75f : 1, 0.7f, Ease::InOutSine).With(*this);
    co_await Fade(*tapRing, shrinks ? 0.1f : 0.8f, 0.75f, Ease::InOutSine).With(*this);
  }
}
