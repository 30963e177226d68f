#pragma once

#include "sound/Audio.h"
#include "sound/Orchestra.h"
#include "sound/Score.h"

namespace sound {

// Records a score: every part on its own, set to the loudness it is marked with, then together in one hall.
// Music rings out and is followed by a rest. What rings on after the end of a loop is laid over its
// beginning, as if it had always been playing.
Audio Record(const Score& score, Orchestra& orchestra);

}  // namespace sound
