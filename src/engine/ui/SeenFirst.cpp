#include "engine/ui/SeenFirst.h"

#include "base/Clock.h"
#include "engine/ComponentKind.h"

namespace {
const ComponentType<SeenFirst> windowType;
const ComponentType<WayOut> wayOutType;

constexpr double longEnoughToSee = 0.7;
}  // namespace

void SeenFirst::OnEnable() { cameAt_ = Clock::RealTime(); }

bool SeenFirst::Shields(const Node& control) {
  const auto* window = control.GetAbove<SeenFirst>();
  return window && Clock::RealTime() - window->cameAt_ < longEnoughToSee && !control.Get<WayOut>();
}
