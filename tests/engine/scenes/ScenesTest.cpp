#include <gtest/gtest.h>

#include "../Frames.h"
#include "TestAssets.h"
#include "engine/ComponentKind.h"

namespace {

Story story;

class Visitor : public Component {
 public:
  Routine GoTo(std::string scene) {
    const Scenes::Opening opened = co_await Scenes::LoadAdditive(scene);
    story.push_back(opened.done() ? "arrived in " + opened.answer()->name() : "no way");
  }

 protected:
  void OnCreate() override { story.push_back("create " + node().name()); }
  void OnStart() override { story.push_back("start " + node().name()); }
  void OnFrame() override {
    if (!std::exchange(seen_, true)) story.push_back("frame " + node().name());
  }
  void OnDestroy() override { story.push_back("destroy " + node().name()); }

 private:
  bool seen_ = false;
};
const ComponentType<Visitor> visitorType;

class ScenesTest : public testing::Test {
 protected:
  void SetUp() override {
    assets.Scene("Home", R"(<Node name="door"><Visitor/></Node>)");
    assets.Scene("Shop", R"(<Node name="till"><Visitor/></Node>)");
    assets.Scene("PopUp", R"(<Visitor/>)");
    Scenes::Loaded().Add(listener, [](const std::string& name) { story.push_back("loaded " + name); });
    Scenes::Unloaded().Add(listener, [](const std::string& name) { story.push_back("unloaded " + name); });
    Scenes::Load("Home");
    RunFrames(1);
    story.clear();
  }
  void TearDown() override { World::Root().DestroyChildren(), World::EndFrame(); }

  TestAssets assets;
  Object listener;
};

TEST_F(ScenesTest, ASceneIsWholeBeforeItIsAnnouncedAndStartsAfterwards) {
  Scenes::Load("Shop");
  EXPECT_EQ(story, Story{}) << "not before the next frame";
  EXPECT_EQ(Scenes::Active(), "Home");
  RunFrames(1);
  EXPECT_EQ(story, (Story{"destroy door", "unloaded Home", "create till", "loaded Shop", "start till",
                          "frame till"}));
  EXPECT_EQ(Scenes::Active(), "Shop");
  EXPECT_FALSE(Scenes::IsLoaded("Home"));
}

TEST_F(ScenesTest, WhatIsAskedInOneFrameIsCarriedOutInOrder) {
  Scenes::LoadAdditive("PopUp");
  RunFrames(1);
  story.clear();
  Scenes::Unload("PopUp");
  Scenes::LoadAdditive("PopUp");
  Scenes::LoadAdditive("PopUp");
  RunFrames(1);
  EXPECT_EQ(story, (Story{"destroy PopUp", "unloaded PopUp", "create PopUp", "loaded PopUp", "create PopUp",
                          "loaded PopUp", "start PopUp", "start PopUp", "frame PopUp", "frame PopUp"}));
  EXPECT_EQ(Scenes::Active(), "Home");

  for (const bool stillThere : {true, false}) {
    Scenes::Unload("PopUp");
    RunFrames(1);
    EXPECT_EQ(Scenes::IsLoaded("PopUp"), stillThere);
  }
  Scenes::Unload("PopUp");
  RunFrames(1);
  EXPECT_TRUE(assets.Logged("isn't open"));
}

TEST_F(ScenesTest, AMissingOrBrokenSceneLeavesTheOldOneStanding) {
  assets.Write("scenes/Broken.xml", "<Scene>\n  <Node>\n</Scene>");
  for (const char* name : {"Nowhere", "Broken", "../scenes/Shop"}) Scenes::Load(name);
  RunFrames(1);
  EXPECT_EQ(story, Story{});
  EXPECT_EQ(Scenes::Active(), "Home");
  EXPECT_TRUE(assets.Logged("scenes/Broken.xml:3: "));
  EXPECT_TRUE(assets.Logged("\"Nowhere\" can't be opened"));
}

TEST_F(ScenesTest, KeptNodesOutliveTheirScene) {
  Node& door = *Scenes::Find("Home")->Find("door");
  Scenes::Keep(door);
  Scenes::Load("Shop");
  RunFrames(1);
  EXPECT_FALSE(door.gone());
  EXPECT_TRUE(door.active());
  EXPECT_EQ(std::count(story.begin(), story.end(), "destroy door"), 0);
}

TEST_F(ScenesTest, ARoutineCanWaitForAScene) {
  auto& visitor = *Scenes::Find("Home")->GetBelow<Visitor>();
  visitor.Start(visitor.GoTo("PopUp"));
  visitor.Start(visitor.GoTo("Nowhere"));
  RunFrames(2);
  EXPECT_EQ(std::count(story.begin(), story.end(), "arrived in PopUp"), 1);
  EXPECT_EQ(std::count(story.begin(), story.end(), "no way"), 1);
}

TEST_F(ScenesTest, OpeningAndClosingManyTimesLeavesNothingBehind) {
  const int before = World::NodeCount();
  for (int i = 0; i < 1000; ++i) {
    Scenes::LoadAdditive("PopUp");
    Scenes::Unload("PopUp");
    RunFrames(1);
  }
  EXPECT_EQ(World::NodeCount(), before);
}

}  // namespace
