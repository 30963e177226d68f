#include <set>

#include "ads/AdsTest.h"
#include "base/Json.h"
#include "core/services/GoogleCMPHandler.h"
#include "devtools/console/Console.h"
#include "devtools/console/ConsoleToast.h"
#include "devtools/console/DevConsoleHandler.h"
#include "devtools/console/LongText.h"
#include "engine/app/FramePace.h"
#include "engine/ui/Button.h"
#include "platform/Preferences.h"

namespace {

using namespace ZelqPlugin::DevConsole;

class ConsoleTest : public AdsTest {
 protected:
  ConsoleTest() { Resources::AddFolder(ART); }

  DevConsoleHandler& Create() {
    Set("dev.console", "yes");
    DevConsoleHandler::CreateIfWanted();
    RunFrames(2);
    return *DevConsoleHandler::instance;
  }
  static Node& Named(std::string_view name) { return *DevConsoleHandler::instance->node().FindBelow(name); }
  static void Tap(std::string_view name) { Named(name).Get<Button>()->Tap(); }
  static void OpenTab(std::string_view name) {
    DevConsoleHandler::instance->ToggleMainConsole(true);
    Named(name).Get<Toggle>()->SetOn(true);
  }
};

TEST_F(ConsoleTest, OnlyTheSettingBringsItAndItsSwitches) {
  FramePace::SetRate(60);
  Console::SHOW_STD_DROPDOWN = 1;
  DevConsoleHandler::CreateIfWanted();
  RunFrames(2);
  Console::ChangeLockMode(LockMode::Unlocked);
  EXPECT_FALSE(DevConsoleHandler::instance);
  EXPECT_FALSE(Console::ShowsLevelList());
  EXPECT_EQ(Console::GAMEPLAY_LOCK_MODE, 0);
  EXPECT_EQ(FramePace::Rate(), 60);

  const DevConsoleHandler* first = &Create();
  EXPECT_TRUE(Console::ShowsLevelList());
  EXPECT_EQ(FramePace::Rate(), 30);
  EXPECT_EQ(&Create(), first);
}

TEST_F(ConsoleTest, TwoSwitchesKeepZeroForOnAndUnlockedAllNamesItemsAtEveryClose) {
  EXPECT_TRUE(Console::SHOW_LOGS_MSG && Console::VOTING_SERVER_LINK_USE_DEV);
  Console::SHOW_LOGS_MSG = false;
  EXPECT_EQ(Preferences::Int("SHOW_LOG_MSG_12345"), 1);

  DevConsoleHandler& console = Create();
  Console::ChangeLockMode(LockMode::UnlockedAll);
  for (int closes = 0; closes < 2; ++closes) {
    console.ToggleMainConsole(false);
    EXPECT_TRUE(Console::SHOW_ITEM_NAME);
    Named("itemName").Get<Toggle>()->SetOn(false);
    EXPECT_FALSE(Console::SHOW_ITEM_NAME);
  }
}

TEST_F(ConsoleTest, RemoteValuesWaitForTheFetchButNotForEver) {
  Create();
  RunSeconds(9);
  Set("remote.value.latest_version", "99");
  EXPECT_TRUE(Named("fetchingOverlay").activeSelf());
  RunSeconds(7);
  EXPECT_FALSE(Named("fetchingOverlay").activeSelf());
  EXPECT_EQ(Named("latest_version").Find("value")->Get<Text>()->text, "99");
  EXPECT_EQ(Named("ticket_balance").Find("value")->Get<Text>()->text, "NULL");

  const Json keys = Json::Parse(Resources::Text("RemoteKeys").value());
  std::set<std::string> distinct;
  for (const Json& key : keys.items()) EXPECT_TRUE(distinct.insert(key.Text()).second) << key.Text();
}

TEST_F(ConsoleTest, TextsAreCutByCharacters) {
  EXPECT_EQ(CutIntoPieces("aé€😀b", 2), (std::vector<std::string>{"aé", "€😀", "b"}));
  EXPECT_TRUE(CutIntoPieces("", 2).empty());

  Create();
  OpenTab("tab1");
  Tap("showCloudData");
  Tap("closeSheet");
  Files::Data().Write("CloudData/saved.txt", R"({"coins":7})");
  Tap("showCloudData");
  EXPECT_EQ(Named("fileName").Get<Text>()->text, "saved");
  EXPECT_EQ(Named("fileText").GetBelow<Text>()->text, "{\n  \"coins\":7\n}");
}

TEST_F(ConsoleTest, ALongSwipeDownWouldOpenIt) {
  using namespace ZelqPlugin::Gesture;
  const DevConsoleHandler& console = Create();
  SwipeManager::OnSwipeDetected.Raise(Swipe::Down, {0, -300});
  SwipeManager::OnSwipeDetected.Raise(Swipe::Left, {0, -400});
  EXPECT_FALSE(console.IsConsolePanelActive());
  SwipeManager::OnSwipeDetected.Raise(Swipe::Down, {0, -301});
  EXPECT_TRUE(console.IsConsolePanelActive());
}

TEST_F(ConsoleTest, TheDummyVideoPaysAsARealOne) {
  DevConsoleHandler& console = Create();
  StartKit();
  int paid = 0;
  const Request<Nothing> video = Helper::ShowRewardedVideo(console, "rewards_video", [&] { ++paid; });
  console.SetActiveRewardVideo(true);
  Tap("closeDummyVideo");
  EXPECT_EQ(paid, 1);
  EXPECT_TRUE(video.done());
  EXPECT_FALSE(console.dummyRewardAds->activeSelf());
}

TEST_F(ConsoleTest, ToastsComeOneAfterTheOther) {
  ConsoleToast& toast = *Create().node().GetBelow<ConsoleToast>();
  const Text& text = *toast.toastMessage->messageText;
  toast.Show("first", ConsoleToast::Type::Log);
  toast.Show("second", ConsoleToast::Type::Error);
  const Color first = text.color;
  RunSeconds(3.9f);
  EXPECT_EQ(text.text, "first");
  RunSeconds(1);
  EXPECT_EQ(text.text, "second");
  EXPECT_NE(text.color.r, first.r);
  RunSeconds(4.5f);
  EXPECT_FALSE(text.node().active());
}

TEST_F(ConsoleTest, ATestDeviceMayPretendToBeInEurope) {
  using Zelq::CMP::GoogleCMPHandler;
  Set("device.country", "US");
  GoogleCMPHandler::IS_DEBUG_GEGOGRAPHY_EEA_ON = true;
  for (const bool isDebugMode : {false, true}) {
    GoogleCMPHandler::USE_DEBUG_MODE = isDebugMode;
    GoogleCMPHandler::Instance().SendRequest({});
    RunSeconds(1);
    EXPECT_EQ(Consent::CurrentStatus(),
              isDebugMode ? Consent::Status::Required : Consent::Status::NotRequired);
  }
}

}  // namespace
