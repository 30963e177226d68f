#pragma once

#include <filesystem>

// The white shapes that the puzzle tints: a cell, a disc, the plate under the wheel and the sign for
// shuffling.
void DrawPictures(const std::filesystem::path& folder);
