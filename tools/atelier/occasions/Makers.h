#pragma once

#include <filesystem>

#include "occasions/Occasion.h"

using OccasionLevels = std::vector<OccasionLevel>;

// The game puts the occasion's id before each key.
std::string TextsOf(const Occasion& occasion, const OccasionLevels& levels);

// The bytes of an archive. The game's own tables must be in the folder of the art.
std::string LevelsArchiveOf(const Occasion& occasion, const std::filesystem::path& art);
std::string MetaArchiveOf(const OccasionSet& set);
// What the app knows before the remote configuration has answered.
void WriteConfiguration(const OccasionSet& set, const std::filesystem::path& art);

// The catalogue of what is sold with a set, the table of what each pack unlocks, and their pictures.
void WritePacks(const OccasionSet& set, const std::filesystem::path& art);

constexpr int coinMultiplier = 60;
