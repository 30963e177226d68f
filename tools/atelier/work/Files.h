#pragma once

#include <filesystem>
#include <string>

// Throws when it can't be read.
std::string ReadWhole(const std::filesystem::path& file);
// Whole or not at all, as the game may be running and the disk full: then it throws.
void WriteIfChanged(const std::filesystem::path& file, const std::string& bytes);
