#include <cstdlib>
#include <filesystem>
#include <fstream>

#include <gtest/gtest.h>
#include <unistd.h>

#include "platform/Files.h"

namespace {

namespace fs = std::filesystem;

constexpr const char* script = R"(given knows-the-words
open WordConnectTester
wait letterWheel
tap automatedTestButton
do solved 11
tap automatedTestButton
sleep 2
expect configInfo = Level 12 Pass
)";

TEST(WordTester, PlaysACategoryAndWritesItsReport) {
  const fs::path path = fs::temp_directory_path() / ("word-tester-" + std::to_string(getpid()));
  fs::create_directories(path);
  fs::copy(fs::path(JOURNEYS) / "players", path / "players");
  std::ofstream(path / "tester.script") << script;
  std::ofstream(path / "solved.script") << "gone level_complete\nwait level_complete\n";
  const std::string call = std::string(GAME) + " --strict --size 540x960 --script " +
                           (path / "tester.script").string() + " --data " + (path / "data").string();
  ASSERT_EQ(std::system(call.c_str()), 0);

  std::string expected = "[Level Tester] Automated Level Testing Report\n\n";
  for (int level = 2; level <= 12; ++level) expected += "Level " + std::to_string(level) + " Pass\n";
  EXPECT_EQ(Folder(path.string()).Read("data/LevelTestReport.txt"), expected);
  if (!HasFailure()) fs::remove_all(path);
}

}  // namespace
