#pragma once

#include "sound/Audio.h"

namespace sound {

// Every sample of the sound starts the response anew: how a room or a filter answers it.
Channel Convolve(const Channel& sound, const Channel& response);

}  // namespace sound
