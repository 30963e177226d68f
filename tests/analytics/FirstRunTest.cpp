#include <algorithm>

#include <gtest/gtest.h>

#include "../engine/Frames.h"
#include "../state/StateTest.h"
#include "../state/TablesOfTheModes.h"
#include "base/Text.h"
#include "engine/Resources.h"
#include "engine/ui/Button.h"

namespace {

// The game itself, from its first scene on.
class FirstRun : public StateTest {
 protected:
  FirstRun() {
    Resources::AddFolder(ASSETS);
    Scenes::Load("Preloader");
  }

  static void Tap(std::string_view name) {
    const auto find = [&] { return World::Root().FindBelow(name); };
    for (int seconds = 0; seconds < 30 && !(find() && find()->active()); ++seconds) RunSeconds(1);
    ASSERT_TRUE(find()) << name;
    RunSeconds(1);
    find()->Get<Button>()->Tap();
  }

 private:
  TablesOfTheModes tables_;
};

TEST_F(FirstRun, IsReportedStepByStep) {
  Tap("accept");
  Tap("begin");
  Tap("notNow");

  // In this order; there may be others between them.
  const std::vector<std::string> expected = Split(
      "internet internet_on language app_open session_count users install_day sign_in "
      "display_ftue_intro_screen mark_test_user install_day_count ftue_intro_screen screen "
      "display_button_voting_feature screen gdpr_popup_shown gdpr_popup_accept ftue_ad_permission "
      "display_ftue_tutorial_welcome_reward display_ftue_tutorial_welcome_reward get_ftue_game_flow "
      "get_ftue_ala_carte_flow display_home_screen ftue_display_home_screen get_ftue_fastrack_flow cmp_flag "
      "sign_in_popup sign_in_popup",
      " ");
  size_t reached = 0;
  for (const std::string& line : Outbox::Lines()) {
    const Json report = Json::Parse(line);
    const bool isEvent = report["sent"].Text() == "analytics" && report["event"];
    if (isEvent && reached < expected.size() && report["event"].Text() == expected[reached]) ++reached;
  }
  EXPECT_EQ(reached, expected.size())
      << "not in its place: " << expected[std::min(reached, expected.size() - 1)];
}

}  // namespace
