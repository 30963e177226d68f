#pragma once

#include <vector>

#include "sound/Score.h"

namespace sound {

// A note as a player strikes it.
struct Stroke {
  double start = 0;  // seconds
  double length = 0;
  int pitch = 0;
  int velocity = 0;  // 1 to 127
};

// Plays a part as it is written and, if it is music, as a person would: the beat is felt in the accents, high
// notes sing, nothing is quite on time.
std::vector<Stroke> Perform(const Score& score, const Part& part);

}  // namespace sound
