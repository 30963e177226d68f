#include <array>
#include <cstdio>
#include <filesystem>
#include <fstream>

#include <fcntl.h>
#include <gtest/gtest.h>
#include <sys/file.h>
#include <sys/wait.h>
#include <unistd.h>

// A script that can't go on ends with 1, the line, the reason and a picture.
namespace {

namespace fs = std::filesystem;

struct Ending {
  int code;
  std::string words;
};

// Several clones may run their tests at the same time.
fs::path FolderFor(const std::string& test) {
  const fs::path folder = fs::temp_directory_path() / ("failing-" + std::to_string(getpid()) + "-" + test);
  fs::create_directories(folder / "scenes");
  fs::copy(fs::path(JOURNEYS) / "scenes" / "Bed.xml", folder / "scenes",
           fs::copy_options::overwrite_existing);
  return folder;
}

Ending Play(const fs::path& folder, const std::string& commands, const std::string& options = "") {
  const fs::path script = folder / "failing.script";
  std::ofstream(script) << "open Bed\n" << commands;
  const std::string call = std::string("'" GAME "'") + " --script " + script.string() + " --shots " +
                           folder.string() + " " + options + " 2>&1";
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
  const fs::path folder = FolderFor(GetParam().name);
  const Ending ending = Play(folder, GetParam().commands);
  EXPECT_EQ(ending.code, 1);
  EXPECT_NE(ending.words.find(std::string("failing.script:") + GetParam().reason), std::string::npos)
      << ending.words;
  EXPECT_TRUE(fs::exists(folder / "failed.png"));
  fs::remove_all(folder);
}

INSTANTIATE_TEST_SUITE_P(
    , FailingScript,
    testing::Values(
        Failure{"behind", "sleep 1\ntap pillow", "3: tap pillow: it is behind Canvas/blanket"},
        Failure{"offScreen", "tap lamp[4]", "2: tap lamp[4]: it is off the screen"},
        Failure{"otherText", "expect lamp[0] bright", "2: expect lamp[0] bright: it says \"red\ndark\""},
        Failure{"notExactly", "expect lamp[0] = red", "2: expect lamp[0] = red: it says"},
        Failure{"neverReported", "reported app_open", "2: reported app_open: it was sent 0 times"},
        Failure{"neverComes", "\nwait Godot 5", "3: wait Godot 5: it has not come"},
        Failure{"afterKill", "kill\ntype boo", "3: type boo: no field is being typed into"}),
    [](const auto& each) { return std::string(each.param.name); });

TEST(WrongScript, IsRefused) {
  const fs::path folder = FolderFor("wrong");
  const std::pair<const char*, const char*> cases[] = {{"set ads.vdeo fail", "there is no setting"},
                                                       {"set ads.video slow", "can't be \"slow\""},
                                                       {"sleep nan", "no number of seconds"},
                                                       {"sleep 1\nopen Nowhere", "there is no scene"},
                                                       {"do failing", "never end"},
                                                       {"given nobody", "no such player"}};
  for (const auto& [commands, reason] : cases) {
    const Ending ending = Play(folder, commands);
    EXPECT_EQ(ending.code, 1) << commands;
    EXPECT_NE(ending.words.find(reason), std::string::npos) << ending.words;
  }
  fs::remove_all(folder);
}

TEST(StrictScript, FailsOnAnErrorThatItDoesNotExpect) {
  const fs::path folder = FolderFor("strict");
  std::ofstream(folder / "scenes" / "Faulty.xml")
      << R"(<Scene name="Faulty"><StandsAlone/><Node hue="1"/></Scene>)";
  EXPECT_EQ(Play(folder, "open Faulty\nsleep 1", "--strict").code, 1);
  EXPECT_EQ(Play(folder, "allow hue\nopen Faulty\nsleep 1", "--strict").code, 0);
  fs::remove_all(folder);
}

TEST(Reinstalling, RemovesOnlyWhatTheGameWrote) {
  const fs::path folder = FolderFor("reinstall");
  EXPECT_EQ(Play(folder, "given welcomed\nsleep 0.1\nreinstall\nwait Bed", "--data " + folder.string()).code,
            0);
  EXPECT_FALSE(fs::exists(folder / "PlayerState.bin"));
  EXPECT_TRUE(fs::exists(folder / "scenes" / "Bed.xml"));
  fs::remove_all(folder);
}

TEST(ASecondCopyOfTheGame, SaysSoAndLeavesTheProgressAlone) {
  const fs::path folder = FolderFor("second");
  const int first = open(folder.c_str(), O_RDONLY | O_CLOEXEC);
  ASSERT_EQ(flock(first, LOCK_EX), 0);
  const Ending ending = Play(folder, "given welcomed\nwait Bed", "--data " + folder.string());
  close(first);
  EXPECT_EQ(ending.code, 1);
  EXPECT_NE(ending.words.find("already running"), std::string::npos) << ending.words;
  EXPECT_FALSE(fs::exists(folder / "PlayerState.bin"));
  fs::remove_all(folder);
}

}  // namespace
