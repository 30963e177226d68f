#include "engine/ui/SeenFirst.h"

#include "base/Clock.h"
#include "engine/ComponentKind.h"

namespace {
const ComponentType<SeenFirst> windowType;
const ComponentType<WayOut> wayOutType;
}  // namespace

void SeenFirst::OnEnable() { Begin(seconds); }
void SeenFirst::Begin(float newSeconds) { seenAt_ = Clock::RealTime() + newSeconds; }

bool SeenFirst::Shields(const Node& control) {
  if (control.Get<WayOut>()) return false;
  for (const Node* each = &control; each; each = each->parent()) {
    const auto* window = each->Get<SeenFirst>();
    if (window && window->running() && Clock::RealTime() < window->seenAt_) return true;
  }
  return false;
}
