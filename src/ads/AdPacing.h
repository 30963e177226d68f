#pragma once

#include <string>
#include <string_view>

#include "analytics/Vocabulary.h"

// How long the player is left in peace between two ads, and what each break is called.
namespace AdPacing {

struct Threshold {
  int normally, afterVideo;  // seconds
  std::string_view label;    // for the reports; empty: they keep the last one

  bool HasPassed(int secondsEarly = 0) const;
};

Threshold ForBreak(ButtonName button);
Threshold InLevel();
// Outside a level.
Threshold ForOpenScreen();

// In this level the player was asked for a rating or to follow, which is enough.
bool IsSpared();

std::string PlacementOf(ButtonName button);

}  // namespace AdPacing
