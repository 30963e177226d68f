#include "engine/ui/SeenFirst.h"

#include <algorithm>

#include "base/Clock.h"
#include "engine/ComponentKind.h"

namespace {
const ComponentType<SeenFirst> windowType;
const ComponentType<WayOut> wayOutType;
}  // namespace

void SeenFirst::OnEnable() { seenAt_ = std::max(seenAt_, Clock::RealTime() + seconds); }

void SeenFirst::Shield(Node& node, double seconds) {
  if (!node.Get<SeenFirst>()) node.Add<SeenFirst>().seconds = 0;
  node.Get<SeenFirst>()->seenAt_ = Clock::RealTime() + seconds;
}

bool SeenFirst::Shields(const Node& control) {
  if (control.Get<WayOut>()) return false;
  for (const Node* each = &control; each; each = each->parent()) {
    const auto* window = each->Get<SeenFirst>();
    if (window && window->running() && Clock::RealTime() < window->seenAt_) return true;
  }
  return false;
}
