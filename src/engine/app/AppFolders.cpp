/*
 * Finds the repository around the running program by walking up from the executable's own path, so
 * the working directory plays no part.
 */
#include "engine/app/AppFolders.h"

#include <filesystem>
#include <stdexcept>

namespace fs = std::filesystem;

AppFolders AppFolders::Find() {
  const fs::path program = fs::read_symlink("/proc/self/exe");
  for (fs::path folder = program.parent_path(); folder != folder.root_path(); folder = folder.parent_path()) {
    if (!fs::is_directory(folder / "assets")) continue;
    const fs::path art = folder / "build" / "art";
    // The nearest folder with assets decides: when its art is incomplete, the search ends here
    // instead of going further up.
    if (!fs::exists(art / ".complete"))
      throw std::runtime_error(
          "The game's pictures and sounds haven't all been made: ./play makes them, and then starts it.");
    return {folder / "assets", art};
  }
  throw std::runtime_error("no folder \"assets\" in or above " + program.parent_path().string());
}
