#include "engine/input/HitArea.h"

#include <algorithm>
#include <cmath>
#include <iterator>

#include "engine/ComponentKind.h"
#include "engine/Node.h"

namespace {
const ComponentType<HitArea> type;
std::vector<HitArea*> present;
}  // namespace

void HitArea::OnEnable() { present.push_back(this); }
void HitArea::OnDisable() { std::erase(present, this); }

bool HitArea::Contains(Vec2 worldPoint) const {
  const Placement& place = node().world();
  const Vec2 point = Flat(place.Inverse().Apply({worldPoint.x, worldPoint.y, place.origin.z})) - offset;
  if (radius > 0) return Length(point) <= radius;
  return std::abs(point.x) <= size.x / 2 && std::abs(point.y) <= size.y / 2;
}

std::vector<HitArea*> HitArea::At(Vec2 worldPoint) {
  std::vector<HitArea*> found;
  std::ranges::copy_if(present, std::back_inserter(found),
                       [&](const HitArea* area) { return area->Contains(worldPoint); });
  return found;
}
