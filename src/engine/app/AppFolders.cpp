#include "engine/app/AppFolders.h"

#include <filesystem>
#include <stdexcept>

namespace fs = std::filesystem;

AppFolders AppFolders::Find() {
  const fs::path program = fs::read_symlink("/proc/self/exe");
  for (fs::path folder = program.parent_path(); folder != folder.root_path(); folder = folder.parent_path()) {
    if (fs::is_directory(folder / "assets")) return {folder / "assets", folder / "build" / "art"};
  }
  throw std::runtime_error("no folder \"assets\" in or above " + program.parent_path().string());
}
