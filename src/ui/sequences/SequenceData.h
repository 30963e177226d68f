#pragma once

#include <string>

#include "ui/sequences/AnimationSequence.h"

namespace ZelqPlugin::AnimTween {

enum class AnimationType { None, Scale, Alpha, Move };

// One step of the AnimationSequenceHandler beside it. Without a type or a target it only takes its delay.
class SequenceData : public Component {
 public:
  Maybe<AnimationSequence> animation;
  AnimationType animationType = AnimationType::None;
  float delay = 0, duration = 0;
  Ease easeType = Ease::Linear;
  // Whether preparing and skipping set its values.
  bool canInit = true;
  // Begins only when the step before it has ended; else together with it.
  bool wait = false;
  // Begins only when the screen has given this signal, now or at any time since the step was prepared.
  std::string waitCallbackId;
  Vec2 scaleFrom, scaleTo;
  float alphaFrom = 0, alphaTo = 0;
  Vec2 moveFrom, moveTo;
  FIELDS(animation, animationType, delay, duration, easeType, canInit, wait, waitCallbackId, scaleFrom,
         scaleTo, alphaFrom, alphaTo, moveFrom, moveTo)

  // The step's place among those of the scene file; -1 for those added later.
  int position = -1;

  // A step with the same settings, on the same node.
  SequenceData& Duplicate() const;

  void Init();
  void InitWaitCallback();
  bool WaitsForSignal() const { return !waitCallbackId.empty() && !waitCallback_; }
  Tween OnStartSequence();
  void SkipAnimation() { Set(scaleTo, alphaTo, moveTo); }
  void KillTween();

 private:
  void Set(Vec2 scale, float alpha, Vec2 place);

  bool isCallbackInit_ = false, waitCallback_ = false;
};

// The template of steps for nodes that are made while the game runs.
class RuntimeSequenceData final : public SequenceData {
 public:
  // Copies of the template go before the step of this position, or to the end.
  int sequencePosition = 0;
  FIELDS(sequencePosition)
};

}  // namespace ZelqPlugin::AnimTween
