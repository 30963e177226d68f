#pragma once

#include <functional>

#include "engine/References.h"

// A panel that grows out of a point, such as a button, into its place, and shrinks back into that point.
class MoveScaleAnimation final : public Component {
 public:
  float moveDuration = 1, scaleDuration = 1;
  Vec3 minScale, maxScale;  // without the latter, the panel's own
  FIELDS(moveDuration, scaleDuration, minScale, maxScale, Show, Hide)

  using Callback = std::function<void(bool)>;  // true after it was shown
  void Initilize(Vec3 targetPosition, Callback onAnimationComplete);
  // Follows the target; none: the one before stays.
  void Initilize(Node* target, Callback onAnimationComplete);

  void Show();
  void Hide();
  Vec3 GetTargetPosition() const { return target_ ? target_->position() : targetPosition_; }

 private:
  void Begin(Vec3 fromPlace, Vec3 fromScale, Vec3 toPlace, Vec3 toScale, bool shows);

  Ref<Node> target_;
  Vec3 targetPosition_, originalPosition_;
  Callback onAnimationCompleteEvent_;
};
