#include "OwnGame.h"
#include "platform/Files.h"

namespace {

constexpr const char* script = R"(given knows-the-words
open WordConnectTester
wait letterWheel
tap automatedTestButton
do solved 11
tap automatedTestButton
wait letterWheel
sleep 5
expect topBarLevelText = LEVEL 13
expect configInfo = Level 12 Pass
)";

TEST(WordTester, PlaysACategoryAndWritesItsReport) {
  const OwnGame game("word-tester");
  std::ofstream(game.folder / "solved.script") << "gone level_complete\nwait level_complete\n";
  ASSERT_TRUE(game.Play(script));

  std::string expected = "[Level Tester] Automated Level Testing Report\n\n";
  for (int level = 2; level <= 12; ++level) expected += "Level " + std::to_string(level) + " Pass\n";
  EXPECT_EQ(Folder(game.folder).Read("data/LevelTestReport.txt"), expected);
}

}  // namespace
