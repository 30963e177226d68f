#include "engine/ui/Turning.h"

#include <cmath>

#include "base/Clock.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Decoration.h"

namespace {
const ComponentType<Turning> type;
}

void Turning::OnFrame() {
  if (Decoration::Rests(node())) return;
  node().SetAngles(
      {0, 0, std::fmod(node().angles().z + degreesPerSecond * Clock::UnscaledDeltaTime(), 360.f)});
}
