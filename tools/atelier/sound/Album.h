#pragma once

#include <filesystem>
#include <vector>

#include "sound/Score.h"

namespace sound {

// All music and effects of the game, the longest first.
std::vector<Score> Album();

// Writes each as an Ogg file of its name. What any clone of the project has recorded before isn't played
// again.
void WriteAlbum(const std::filesystem::path& folder);

}  // namespace sound
