#include "ui/popups/MoveScaleAnimation.h"

#include <algorithm>
#include <utility>

#include "engine/ComponentKind.h"
#include "engine/Tween.h"

static const ComponentType<MoveScaleAnimation> type;

void MoveScaleAnimation::Initilize(Vec3 targetPosition, Callback onAnimationComplete) {
  targetPosition_ = targetPosition;
  Initilize(nullptr, std::move(onAnimationComplete));
}

void MoveScaleAnimation::Initilize(Node* target, Callback onAnimationComplete) {
  if (target) target_ = target;
  onAnimationCompleteEvent_ = std::move(onAnimationComplete);
  originalPosition_ = node().position();
  if (maxScale == Vec3()) maxScale = node().scale();
}

void MoveScaleAnimation::Show() { Begin(GetTargetPosition(), minScale, originalPosition_, maxScale, true); }
void MoveScaleAnimation::Hide() { Begin(originalPosition_, maxScale, GetTargetPosition(), minScale, false); }

void MoveScaleAnimation::Begin(Vec3 fromPlace, Vec3 fromScale, Vec3 toPlace, Vec3 toScale, bool shows) {
  Tweens::StopOf(node());
  node().SetScale(fromScale);
  node().SetPosition(fromPlace);
  node().SetActive(true);
  MoveWorld(node(), toPlace, moveDuration);
  Scale(node(), toScale, scaleDuration);
  ::Wait(std::max(moveDuration, scaleDuration)).With(node()).OnEnd([this, shows] {
    node().SetActive(shows);
    if (onAnimationCompleteEvent_) onAnimationCompleteEvent_(shows);
  });
}
