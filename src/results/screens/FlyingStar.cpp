#include "results/screens/FlyingStar.h"

#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "engine/graphics/Particles.h"

namespace {

const ComponentType<FlyingStar> type;

std::vector<Vec3> GetCurve(Vec3 start, Vec3 end) {
  const Vec3 pull{start.x, Lerp(start.y, end.y, 0.5f), start.z};
  return BezierPoints(start, pull, pull, end, 5);
}

void PlayAt(Node& effect, Vec3 place) {
  effect.SetPosition(place);
  if (effect.activeSelf())
    effect.Get<Particles>()->Play();
  else
    effect.SetActive(true);
}

}  // namespace

Routine FlyingStar::Fly(Vec3 from, Ref<Node> starTarget, float seconds) {
  flyingStar->SetActive(true);
  flyingStar->SetPosition(from);
  flyingStar->SetScale(0.2f);
  flyingStar->SetAngles({});
  PlayAt(*starTrail, from);
  Scale(*flyingStar, 1, seconds / 3, Ease::OutBack).Shaped(5);
  RotateZ(*flyingStar, -216, seconds, Ease::InQuad);
  const auto drawTrail = [this] { starTrail->SetPosition(flyingStar->position()); };
  co_await MoveWorldAlong(*flyingStar, GetCurve(from, starTarget->position()), seconds, Ease::InCubic)
      .OnStep(drawTrail);

  flyingStar->SetActive(false);
  starTrail->Get<Particles>()->Stop();
  PlayAt(*starBurstEffect, starTarget->position());
}
