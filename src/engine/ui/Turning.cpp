#include "engine/ui/Turning.h"

#include <cmath>

#include "base/Clock.h"
#include "engine/ComponentKind.h"

namespace {
const ComponentType<Turning> type;
}

void Turning::OnFrame() {
  const auto angle = static_cast<float>(std::fmod(Clock::RealTime() * degreesPerSecond, 360));
  node().SetAngles({0, 0, angle});
}
