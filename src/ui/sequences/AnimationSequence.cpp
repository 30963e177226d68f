#include "ui/sequences/AnimationSequence.h"

#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "ui/sequences/AnimationSequenceHandler.h"

namespace ZelqPlugin::AnimTween {

static const ComponentType<AnimationSequence> type;

void AnimationSequence::InitFade(float alpha) {
  if (auto* group = Target().Get<CanvasGroup>())
    group->alpha = alpha;
  else if (auto* graphic = Target().Get<Graphic>())
    graphic->color.a = alpha;
}

Tween AnimationSequence::DoScale(Vec2 to, float duration, Ease ease) {
  return Announced(Scale(Target(), {to.x, to.y, 1}, duration, ease));
}

Tween AnimationSequence::DoFade(float to, float duration, Ease ease) {
  if (auto* group = Target().Get<CanvasGroup>()) return Fade(*group, to, duration, ease).With(*this);
  if (auto* graphic = Target().Get<Graphic>()) return Fade(*graphic, to, duration, ease).With(*this);
  return {};
}

Tween AnimationSequence::DoMove(Vec2 from, Vec2 to, float duration, Ease ease) {
  if (from.y == to.y) return Announced(MoveX(Target(), to.x, duration, ease));
  if (from.x == to.x) return Announced(MoveY(Target(), to.y, duration, ease));
  return Announced(Move(Target(), to, duration, ease));
}

Tween AnimationSequence::Announced(Tween tween) {
  return tween.With(*this).OnEnd([this] { AnimationSequenceHandler::OnCompleteSequenceEvent.Raise(*this); });
}

}  // namespace ZelqPlugin::AnimTween
