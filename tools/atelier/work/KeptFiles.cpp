#include "work/KeptFiles.h"

#include <atomic>
#include <chrono>
#include <filesystem>
#include <fstream>
#include <iterator>

#include <unistd.h>

namespace fs = std::filesystem;

namespace {

std::string Setting(const char* name) {
  const char* value = std::getenv(name);
  return value ? value : "";
}

fs::path KeptFolder() {
  static const fs::path folder = [] {
    fs::path chosen = Setting("ATELIER_CACHE");
    if (chosen.empty()) {
      fs::path caches = Setting("XDG_CACHE_HOME");
      chosen = (caches.empty() ? fs::path(Setting("HOME")) / ".cache" : caches) / "styling-atelier";
    }
    fs::create_directories(chosen);
    return chosen;
  }();
  return folder;
}

}  // namespace

std::optional<std::string> FindKept(const std::string& name) {
  fs::path path = KeptFolder() / name;
  std::ifstream file(path, std::ios::binary);
  uint64_t size = 0;
  if (!file.read(reinterpret_cast<char*>(&size), sizeof size)) return {};
  std::string bytes((std::istreambuf_iterator<char>(file)), {});
  if (bytes.size() != size) return {};
  std::error_code ignored;
  fs::last_write_time(path, fs::file_time_type::clock::now(), ignored);
  return bytes;
}

// Written beside and renamed, since other programs may read or write the same file at this moment.
void Keep(const std::string& name, const std::string& bytes) {
  static std::atomic<int> count = 0;
  fs::path path = KeptFolder() / name;
  fs::path beside = path.string() + '.' + std::to_string(getpid()) + '.' + std::to_string(count++);
  uint64_t size = bytes.size();
  std::ofstream file(beside, std::ios::binary);
  file.write(reinterpret_cast<const char*>(&size), sizeof size);
  file.write(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  file.close();
  if (file) fs::rename(beside, path);
}

void TidyKeptFiles() {
  auto monthAgo = fs::file_time_type::clock::now() - std::chrono::months(1);
  for (const fs::directory_entry& entry : fs::directory_iterator(KeptFolder())) {
    std::error_code gone;
    if (entry.last_write_time(gone) < monthAgo && !gone) fs::remove(entry.path(), gone);
  }
}
