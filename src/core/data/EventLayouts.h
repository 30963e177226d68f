#pragma once

#include <algorithm>
#include <cstdint>
#include <iterator>

// Whether the list of an event's levels, its gifts and its results are the newer ones of two, in which the
// heroine is a picture of her own. Else she is painted into the event's banner.
constexpr bool HasNewEventLayout(int64_t eventNumber) {
  constexpr int numbers[] = {38, 39, 40, 41, 49, 50, 51, 52, 55, 56, 58, 62, 63,
                             68, 73, 75, 76, 77, 78, 79, 80, 81, 82, 83, 84, 85};
  return std::ranges::find(numbers, eventNumber) != std::end(numbers);
}
