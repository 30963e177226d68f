/*
 * Checks the card that shows a system sheet over the game, from its buttons and countdown to its
 * hold on the back key. The fixture writes small templates, lets DeviceCard show sheets and asks
 * for a video sheet with a countdown of one second. Tests then tap or press keys, read the
 * SheetAnswer and look for nodes below "device/". An answer is there at once, but the card leaves
 * in the next frame, hence the RunFrames(1) before such checks.
 */
#include <gtest/gtest.h>

#include "../Frames.h"
#include "../scenes/TestAssets.h"
#include "engine/app/DeviceCard.h"
#include "engine/input/Input.h"
#include "engine/ui/Button.h"

namespace {

class DeviceCardTest : public testing::Test {
 protected:
  DeviceCardTest() {
    assets.Write("templates/device/Advertisement.xml",
                 R"(<Template><Image.DeviceCard><Node name="buttons"/></Image.DeviceCard></Template>)");
    for (const char* button : {"MainButton", "OtherButton"})
      assets.Write(std::string("templates/device/") + button + ".xml",
                   R"(<Template><Node.Button><Text/></Node.Button></Template>)");
    DeviceCard::ShowSheets();
    // Both buttons read "Close", so the tests tell them apart by id: "skip" is offered during the
    // countdown and "close" after it. The back key stands for "close" and so has nothing to choose
    // at first.
    answer = SystemSheets::Show({.kind = SystemSheet::Kind::Video,
                                 .buttons = {{"close", "Close", SystemSheet::When::AfterCountdown},
                                             {"skip", "Close", SystemSheet::When::DuringCountdown}},
                                 .backButton = "close",
                                 .countdown = 1});
  }

  // Gives null both for a node that doesn't exist and for one that is inactive, so a hidden button
  // and a card that has left look the same.
  Node* Shown(const char* path) {
    Node* node = World::Root().Find(std::string("device/") + path);
    return node && node->active() ? node : nullptr;
  }
  TestAssets assets;
  SheetAnswer answer;
};

TEST_F(DeviceCardTest, OffersWhatItsTimeAllowsAndLeavesWithItsAnswer) {
  EXPECT_TRUE(Shown("video/buttons/skip"));
  EXPECT_FALSE(Shown("video/buttons/close"));
  RunSeconds(1.1f);
  EXPECT_FALSE(Shown("video/buttons/skip"));
  ASSERT_TRUE(Shown("video/buttons/close"));

  Shown("video/buttons/close")->Get<Button>()->Tap();
  EXPECT_EQ(answer.answer(), "close");
  RunFrames(1);
  EXPECT_FALSE(Shown("video"));
}

TEST_F(DeviceCardTest, HasTheBackKeyToItself) {
  // Presses and releases the key around one input frame and tells whether the game would see the
  // press; false means the card has kept it.
  const auto pressBack = [] {
    Input::KeyDown("Escape");
    Input::BeginFrame();
    Input::KeyUp("Escape");
    return Input::KeyWentDown("Escape");
  };
  EXPECT_FALSE(pressBack());
  EXPECT_FALSE(answer.ended()) << "the video runs";
  RunSeconds(1.1f);
  EXPECT_FALSE(pressBack());
  EXPECT_EQ(answer.answer(), "close");
  RunFrames(1);
  // With the card gone, the same press reaches the game again.
  EXPECT_TRUE(pressBack());
}

TEST_F(DeviceCardTest, LeavesNothingOfAHeldKeyToTheGame) {
  RunSeconds(1.1f);
  Input::KeyDown("Escape");
  Input::BeginFrame();
  EXPECT_EQ(answer.answer(), "close");
  RunFrames(1);
  // The key was not released since the card took it, so this is a repeat and no new press, even
  // though the card has left.
  Input::KeyDown("Escape");
  Input::BeginFrame();
  EXPECT_FALSE(Input::KeyWentDown("Escape")) << "it only repeats itself";
  // Input is shared by the tests, so the key must not stay held for the next one.
  Input::KeyUp("Escape");
  Input::BeginFrame();
}

TEST_F(DeviceCardTest, LeavesWhenNobodyWantsItsAnswerAnyMore) {
  answer.Abandon();
  RunFrames(1);
  EXPECT_FALSE(Shown("video"));
}

}  // namespace
