#pragma once

#include <string>
#include <vector>

#include "sound/Audio.h"

namespace sound {

// What a player would hear as a fault in a loop: a click or a lurch where it starts over, or too much level. Empty
// when it is sound.
std::vector<std::string> FaultsOfLoop(const Audio& loop);

// The same for an effect: a late or hard start, a shrill tone, a cut-off end.
std::vector<std::string> FaultsOfEffect(const Audio& effect);

}  // namespace sound
