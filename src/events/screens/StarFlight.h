#pragma once

#include "engine/Component.h"
#include "engine/References.h"

// The stars of a level leave its tile one by one and fly in a bow into the gift.
class StarFlight final : public Component {
 public:
  // Copied for each.
  Ref<Node> star;
  FIELDS(star)

  // The last arrives after so many seconds.
  void Launch(int count, Vec3 from, Node& box, float seconds);
};
