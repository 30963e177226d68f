#include "engine/ui/SeenFirst.h"

#include "base/Clock.h"
#include "engine/ComponentKind.h"

namespace {
const ComponentType<SeenFirst> windowType;
const ComponentType<WayOut> wayOutType;
}  // namespace

void SeenFirst::OnEnable() { cameAt_ = Clock::RealTime(); }

bool SeenFirst::Shields(const Node& control) {
  const auto* window = control.GetAbove<SeenFirst>();
  return window && Clock::RealTime() - window->cameAt_ < window->seconds && !control.Get<WayOut>();
}
