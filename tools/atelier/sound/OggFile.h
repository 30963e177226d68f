/*
 * Saves stereo audio as Ogg Vorbis and loads it again; failures throw.
 */
#pragma once

#include <filesystem>

#include "sound/Audio.h"

namespace sound {

void WriteOgg(const std::filesystem::path& file, const Audio& audio);
Audio ReadOgg(const std::filesystem::path& file);

}  // namespace sound
