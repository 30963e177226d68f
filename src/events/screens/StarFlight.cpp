#include "events/screens/StarFlight.h"

#include <algorithm>

#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "ui/sound/SoundManager.h"

static const ComponentType<StarFlight> type;

void StarFlight::Launch(int count, Vec3 from, Node& box, float seconds) {
  constexpr int most = 20;
  constexpr float flight = 0.7f, bump = 0.05f;
  count = std::min(count, most);
  const Vec3 to = box.position(), rest = box.scale();
  const float rise = to.y - from.y;
  for (int i = 0; i < count; ++i) {
    Node& each = star->Clone(node());
    const float order = static_cast<float>(i + 1) / static_cast<float>(count);
    const Vec3 bow{-rise * (0.5f + 0.25f * static_cast<float>(i % 3)), 0, 0};
    each.SetPosition(from);
    each.SetScale(0);
    each.SetActive(true);
    Sequence path(each);
    path.Wait(std::max(seconds - flight, 0.f) * order)
        .Append(MoveWorldAlong(each, BezierPoints(from, from + bow, to + bow * 0.8f, to, 10), flight,
                               Ease::InOutSine))
        .Join(Scale(each, 1, flight / 3, Ease::OutBack))
        .Join(RotateZ(each, -216, flight));
    path.OnEnd([&each, box = Ref(box), rest, i, count] {
      each.Destroy();
      SoundManager::PlayOneShot("sounds/star_" + std::to_string(1 + 3 * i / count));
      if (box) Sequence(*box).Append(Scale(*box, rest * 1.05f, bump)).Append(Scale(*box, rest, bump));
    });
  }
}
