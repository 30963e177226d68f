#include "work/Files.h"

#include <fstream>
#include <iterator>
#include <stdexcept>

namespace fs = std::filesystem;

std::string ReadWhole(const fs::path& file) {
  std::ifstream stream(file, std::ios::binary);
  if (!stream) throw std::runtime_error("can't read " + file.string());
  return {std::istreambuf_iterator<char>(stream), {}};
}

void WriteIfChanged(const fs::path& file, const std::string& bytes) {
  std::error_code none;
  if (fs::file_size(file, none) == bytes.size() && !none && ReadWhole(file) == bytes) return;
  fs::create_directories(file.parent_path());
  const fs::path beside = file.string() + ".part";
  std::ofstream(beside, std::ios::binary) << bytes;
  fs::rename(beside, file);
}
