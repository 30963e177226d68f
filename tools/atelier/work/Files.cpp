#include "work/Files.h"

#include <fstream>
#include <iterator>
#include <stdexcept>

#include <unistd.h>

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
  // Two builds may make the same art at the same moment.
  const fs::path beside = file.string() + ".part" + std::to_string(getpid());
  std::ofstream stream(beside, std::ios::binary);
  stream << bytes;
  stream.close();
  if (!stream) throw std::runtime_error("can't write " + file.string());
  fs::rename(beside, file);
}
