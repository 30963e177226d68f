#include <array>
#include <cstdio>
#include <filesystem>
#include <fstream>

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

// A script that can't go on ends with 1, the line, the reason and a picture.
namespace {

namespace fs = std::filesystem;

struct Ending {
  int code;
  std::string words;
};

Ending Play(const fs::path& folder, const std::string& commands) {
  const fs::path script = folder / "failing.script";
  std::ofstream(script) << "open Bed\n" << commands;
  const std::string call =
      std::string(GAME) + " --script " + script.string() + " --shots " + folder.string() + " 2>&1";
  FILE* output = popen(call.c_str(), "r");
  Ending ending;
  std::array<char, 256> part;
  while (std::fgets(part.data(), part.size(), output)) ending.words += part.data();
  ending.code = WEXITSTATUS(pclose(output));
  return ending;
}

struct Failure {
  const char *name, *commands, *reason;
};
void PrintTo(const Failure& failure, std::ostream* stream) { *stream << failure.name; }

class FailingScript : public testing::TestWithParam<Failure> {};

TEST_P(FailingScript, TellsTheLineAndTheReason) {
  // Several clones may run their tests at the same time.
  const fs::path folder =
      fs::temp_directory_path() / ("failing-" + std::to_string(getpid()) + "-" + GetParam().name);
  fs::create_directories(folder / "scenes");
  fs::copy(fs::path(JOURNEYS) / "scenes" / "Bed.xml", folder / "scenes",
           fs::copy_options::overwrite_existing);

  const Ending ending = Play(folder, GetParam().commands);
  EXPECT_EQ(ending.code, 1);
  EXPECT_NE(ending.words.find(std::string("failing.script:") + GetParam().reason), std::string::npos)
      << ending.words;
  EXPECT_TRUE(fs::exists(folder / "failed.png"));
  fs::remove_all(folder);
}

INSTANTIATE_TEST_SUITE_P(
    , FailingScript,
    testing::Values(Failure{"behind", "sleep 1\ntap pillow", "3: tap pillow: it is behind Canvas/blanket"},
                    Failure{"offScreen", "tap lamp[4]", "2: tap lamp[4]: it is off the screen"},
                    Failure{"otherText", "expect lamp[0] bright",
                            "2: expect lamp[0] bright: it says \"red\ndark\""},
                    Failure{"neverComes", "\nwait Godot 5", "3: wait Godot 5: it has not come"},
                    Failure{"afterKill", "kill\ntype boo", "3: type boo: no field is being typed into"}),
    [](const auto& each) { return std::string(each.param.name); });

}  // namespace
