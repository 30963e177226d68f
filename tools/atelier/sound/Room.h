#pragma once

#include "sound/Audio.h"

namespace sound {

// How a warm, evenly reflecting hall answers: the result is longer than the sound by `seconds`, the time
// until it has died away.
Audio Reverberate(const Audio& sound, double seconds);

}  // namespace sound
