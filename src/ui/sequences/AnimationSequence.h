#pragma once

#include "engine/References.h"
#include "engine/Tween.h"

namespace ZelqPlugin::AnimTween {

// Marks a node as something that the steps of an AnimationSequenceHandler may move, grow or fade.
class AnimationSequence final : public Component {
 public:
  // In place of its own node.
  Maybe<Node> thisTransform;
  // Of a node that is made while the game runs: which of the handler's templates its step is a copy of.
  int index = 0;
  FIELDS(thisTransform, index)

  // Places are counted from the node's anchors. What fades is its group or, without one, its graphic.
  void InitScale(Vec2 scale) { Target().SetScale({scale.x, scale.y, 1}); }
  void InitFade(float alpha);
  void InitMove(Vec2 place) { Target().SetAnchoredPosition(place); }

  Tween DoScale(Vec2 to, float duration, Ease ease);
  Tween DoFade(float to, float duration, Ease ease);
  // Only along the axes on which the two places differ.
  Tween DoMove(Vec2 from, Vec2 to, float duration, Ease ease);
  // Leaves it where it is.
  void Kill() { Tweens::StopOf(*this); }

 private:
  Node& Target() const { return thisTransform ? *thisTransform : node(); }
  Tween Announced(Tween tween);
};

}  // namespace ZelqPlugin::AnimTween
