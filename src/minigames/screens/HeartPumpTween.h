#pragma once

#include "engine/References.h"
#include "engine/Tween.h"

// Makes something beat like a heart, once or for good.
class HeartPumpTween final : public Component {
 public:
  // What beats: the component's own node, unless another is named.
  Maybe<Node> heart;
  float scaleUpSize = 1.2f, scaleDownSize = 1, duration = 0.5f;
  Ease easeType1 = Ease::OutBounce, easeType2 = Ease::Linear;
  FIELDS(heart, scaleUpSize, scaleDownSize, duration, easeType1, easeType2)

  // Ends the one before.
  void StartHeartPump(bool loop);
  void StopHeartPump(bool complete);

 private:
  Tween heartPumpSequence_;
};
