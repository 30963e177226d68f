#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "sound/Audio.h"
#include "sound/Performance.h"

namespace sound {

// What no instrument of an orchestra does: pops, rustles and gusts, shaped from sines and tuned noise.
// Nothing when there is no patch of this name.
std::optional<Audio> Synthesize(std::string_view patch, const std::vector<Stroke>& strokes, double seconds);

}  // namespace sound
