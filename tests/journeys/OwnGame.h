#pragma once

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <string>

#include <gtest/gtest.h>
#include <unistd.h>

// A folder in which a test plays scripts of its own, with the journeys' players and steps. The game's data
// lies in "data" below it, its pictures beside the script. It stays when the test has failed.
class OwnGame {
 public:
  explicit OwnGame(const std::string& name)
      : folder(std::filesystem::temp_directory_path() / (name + "-" + std::to_string(getpid()))) {
    std::filesystem::remove_all(folder);  // what a test that failed has left
    std::filesystem::create_directories(folder / "data");
    for (const char* shared : {"players", "steps"})
      std::filesystem::copy(std::filesystem::path(JOURNEYS) / shared, folder / shared);
  }
  ~OwnGame() {
    if (!testing::Test::HasFailure()) std::filesystem::remove_all(folder);
  }
  OwnGame(const OwnGame&) = delete;
  OwnGame& operator=(const OwnGame&) = delete;

  bool Play(const std::string& lines) const {
    const std::string script = folder / "own.script", data = folder / "data";
    std::ofstream(script) << lines;
    const std::string call = std::string("'" GAME "'") + " --strict --size 540x960 --script " + script +
                             " --shots " + folder.string() + " --data " + data;
    return std::system(call.c_str()) == 0;
  }

  const std::filesystem::path folder;
};
