#include <numeric>

#include <gtest/gtest.h>

#include "../engine/Frames.h"
#include "../engine/scenes/TestAssets.h"
#include "base/AppSettings.h"
#include "core/LevelLoader.h"
#include "core/helpers/BetterList.h"
#include "core/helpers/DataFormatter.h"
#include "core/helpers/JsonHelper.h"
#include "core/helpers/UpdateManager.h"
#include "core/helpers/Yielder.h"
#include "core/services/RemoteConfigManager.h"
#include "core/start/ZelqCoreServicesMain.h"
#include "engine/Tween.h"

namespace {

class ScenesAndCalls : public testing::Test {
 protected:
  void SetUp() override {
    for (const char* scene : {"MainMenu", "PopUp", "Store", "NoInternet"}) assets.Scene(scene, "<Node/>");
    assets.Write("templates/popups/RatePanel.xml", "<Template><Node/></Template>");
    ZelqCoreServicesMain::Initialize();
    World::Root().AddChild("calls").Add<Yielder>();
    LevelLoader::LoadLevel("MainMenu", "");
    RunFrames(1);
  }
  void TearDown() override { World::Root().DestroyChildren(), World::EndFrame(); }

  TestAssets assets;
};

TEST_F(ScenesAndCalls, APopupGetsItsPanelAndItsCallbackRunsOnceItIsClosed) {
  Story story;
  LevelLoader::LoadLevelAdditive("PopUp", "RatePanel", [&] {
    story.push_back("rated");
    LevelLoader::LoadLevelAdditive("NoInternet", "NeedNetwork", [&] { story.push_back("connected"); });
  });
  RunFrames(1);
  EXPECT_EQ(LevelLoader::activePanel, "RatePanel");
  EXPECT_EQ(LevelLoader::ActiveSceneName(), "MainMenu");

  LevelLoader::IsLevelLoading = true;
  LevelLoader::UnloadAdditive("PopUp");
  RunFrames(2);
  EXPECT_EQ(story, (Story{"rated"}));
  EXPECT_EQ(LevelLoader::activePanel, "");
  EXPECT_EQ(LevelLoader::activePanel2, "NeedNetwork");
  EXPECT_FALSE(LevelLoader::IsLevelLoading);

  LevelLoader::UnloadAdditive("NoInternet");
  RunFrames(1);
  EXPECT_EQ(story, (Story{"rated", "connected"})) << "a callback stored in a callback isn't lost";
}

TEST_F(ScenesAndCalls, OneShotCallsEndWithASceneLoadAndRepeatedOnesGoOn) {
  int once = 0, repeated = 0;
  Yielder::InvokeAfterYield([&] { ++once; }, 1);
  Yielder::InvokeRepeatingAfterYield([&] { ++repeated; }, 0.5f, 0.5f, "beat");
  RunSeconds(0.9f);
  EXPECT_EQ(repeated, 0);
  LevelLoader::LoadLevelAdditive("Store", "");
  RunSeconds(1.2f);
  EXPECT_EQ(once, 0);
  EXPECT_EQ(repeated, 3);
  Yielder::CancelRepeatingCall("beat");
  RunSeconds(1);
  EXPECT_EQ(repeated, 3);
}

TEST_F(ScenesAndCalls, ASecondDispatcherLeavesAtOnce) {
  int frames = 0;
  const Object listener;
  UpdateManager::OnUpdateAction.Add(listener, [&] { ++frames; });
  for (int i = 0; i < 2; ++i) World::Root().AddChild("dispatcher").Add<UpdateManager>();
  RunFrames(3);
  EXPECT_EQ(frames, 3);
}

TEST_F(ScenesAndCalls, RemoteValuesComeLateButTheyCome) {
  AppSettings::Set("remote.value.price", "12");
  AppSettings::Set("remote.value.fraction", "1.5");
  AppSettings::Set("remote.value.wide", "4294967297");
  EXPECT_EQ(RemoteConfigManager::FetchInt("price", 7), 7);
  int loaded = 0;
  const Object listener;
  RemoteConfigManager::OnRemoteConfigLoadedAction.Add(listener, [&] { ++loaded; });
  LevelLoader::LoadLevel("Store", "");  // which drops one-shot calls
  RunSeconds(10);
  EXPECT_EQ(loaded, 1);
  EXPECT_TRUE(RemoteConfigManager::HasFetchCompleted);
  EXPECT_EQ(RemoteConfigManager::FetchInt("price", 7), 12);
  EXPECT_EQ(RemoteConfigManager::FetchInt("fraction", 7), 7);
  EXPECT_EQ(RemoteConfigManager::FetchInt("wide", 7), 1);
  EXPECT_EQ(RemoteConfigManager::FetchString("absent", "none"), "none");
}

TEST(Helpers, ListsAndTexts) {
  for (int size = 2; size < 9; ++size) {
    std::vector<int> list(static_cast<size_t>(size));
    std::iota(list.begin(), list.end(), 0);
    BetterList::Shuffle(list);
    for (int i = 0; i < size; ++i) EXPECT_NE(list[static_cast<size_t>(i)], i);
  }
  EXPECT_EQ(ZelqUtilities::DataFormatter::StrikeThrough("a€"), "a\u0336€\u0336");
  using ZelqPlugin::Utility::JsonHelper;
  EXPECT_TRUE(JsonHelper::IsValidJson("  [1] "));
  EXPECT_FALSE(JsonHelper::IsValidJson("{\"a\":1"));
  EXPECT_EQ(JsonHelper::FormatJson(R"({"a":"x,y","b":[1,2]})"),
            "{\n  \"a\":\"x,y\",\n  \"b\":[\n    1,\n    2\n  ]\n}");
  EXPECT_EQ(JsonHelper::FormatJson("{}"), "{\n  \n}");
  EXPECT_EQ(JsonHelper::FormatJson(R"(["{[\",]}","\\",1])"), "[\n  \"{[\\\",]}\",\n  \"\\\\\",\n  1\n]");
}

}  // namespace
