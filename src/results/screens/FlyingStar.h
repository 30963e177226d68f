#pragma once

#include "engine/References.h"

// The star that leaves a garment and bursts in a bar. Its template has the same name.
class FlyingStar final : public Component {
 public:
  Ref<Node> flyingStar, starTrail, starBurstEffect;
  FIELDS(flyingStar, starTrail, starBurstEffect)

  Routine Fly(Vec3 from, Ref<Node> starTarget, float seconds);
};
