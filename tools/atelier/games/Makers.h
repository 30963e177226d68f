#pragma once

#include <filesystem>

// The entries of the window of free games, and the home screen's tile that leads there: games/NAME.webp.
void MakeEntries(const std::filesystem::path& art);

// The levels of spot the difference: their pictures in differences/, and SpotTheDifference_LevelsConfig.json.
void MakeSpotLevels(const std::filesystem::path& art);
