#pragma once

#include <string>
#include <vector>

#include "base/Clock.h"
#include "base/Jobs.h"
#include "engine/Scenes.h"
#include "engine/World.h"

// Runs frames of the stepped clock as the app would, without drawing.
inline void RunFrames(int count) {
  Clock::UseSteppedClock();
  for (int i = 0; i < count; ++i) {
    Clock::BeginFrame();
    Jobs::Deliver();
    Scenes::CarryOut();
    World::Step();
    World::EndFrame();
  }
}
inline void RunSeconds(float seconds) { RunFrames(static_cast<int>(seconds * 60 + 0.5f)); }

// What happened, in order.
using Story = std::vector<std::string>;
