#pragma once

#include <filesystem>

// The white shapes that the puzzle tints, and the plate under its wheel.
void DrawPictures(const std::filesystem::path& folder);
