#include "minigames/screens/HeartPumpTween.h"

#include "engine/ComponentKind.h"

static const ComponentType<HeartPumpTween> type;

void HeartPumpTween::StartHeartPump(bool loop) {
  StopHeartPump(true);
  Node& beating = heart ? *heart : node();
  heartPumpSequence_ = Sequence(*this)
                           .Append(Scale(beating, scaleUpSize, duration, easeType1))
                           .Append(Scale(beating, scaleDownSize, duration, easeType2))
                           .Times(loop ? -1 : 1);
}

void HeartPumpTween::StopHeartPump(bool complete) {
  if (complete) heartPumpSequence_.Finish();
  heartPumpSequence_.Stop();
}
