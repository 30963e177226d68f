#pragma once

#include <cstdint>
#include <filesystem>
#include <string>
#include <vector>

struct PackedFile {
  std::string name;
  std::string bytes;
};

// Writes a zip that is the same for the same files, and gives its check-sum. Nothing is compressed: pictures are already.
uint32_t WriteZip(const std::filesystem::path& path, const std::vector<PackedFile>& files);
