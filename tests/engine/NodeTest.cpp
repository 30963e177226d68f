/*
 * Checks how nodes and their components are created, destroyed, referred to, copied and laid out.
 * Teller's hooks write their step and the node's name into the shared story, and the tests compare
 * that list with the order they expect. Creating and enabling happen inside the call that sets
 * them off, while starting and frame steps wait for RunFrames, so a test clears the story before
 * the stretch it wants to look at. The nodes hang under a fresh scene node, which TearDown
 * destroys at once.
 */
#include <gtest/gtest.h>

#include "Frames.h"
#include "engine/ComponentKind.h"
#include "engine/Node.h"
#include "engine/References.h"

namespace {

Story story;

class Teller : public Component {
 public:
  std::string word = "?";
  Ref<Node> friendNode;
  Ref<Teller> friendTeller;
  FIELDS(word, friendNode, friendTeller)

  std::function<void()> whenCreated;

 protected:
  void OnCreate() override {
    story.push_back("create " + node().name());
    if (whenCreated) whenCreated();
  }
  void OnEnable() override { story.push_back("enable " + node().name()); }
  void OnStart() override { story.push_back("start " + node().name()); }
  void OnFrame() override { story.push_back("frame " + node().name()); }
  void OnDisable() override { story.push_back("disable " + node().name()); }
  void OnDestroy() override { story.push_back("destroy " + node().name()); }
};
const ComponentType<Teller> tellerType;

class NodeTest : public testing::Test {
 protected:
  // The tellers of the previous test still write their last steps during its TearDown, so the list
  // must be emptied here.
  void SetUp() override { story.clear(); }
  void TearDown() override { scene.DestroyNow(); }
  Node& scene = World::Root().AddChild("scene");
};

TEST_F(NodeTest, ComponentsGoThroughTheirStepsInOrder) {
  scene.SetActive(false);
  Node& outer = scene.AddChild("outer");
  outer.Add<Teller>();
  outer.AddChild("inner").Add<Teller>();
  EXPECT_EQ(story, Story{}) << "nothing is created while inactive";

  scene.SetActive(true);
  EXPECT_EQ(story, (Story{"create outer", "create inner", "enable outer", "enable inner"}));

  story.clear();
  RunFrames(1);
  // Both starts come before the first frame step; a node doesn't go through start and frame on its
  // own before the next one's turn.
  EXPECT_EQ(story, (Story{"start outer", "start inner", "frame outer", "frame inner"}));

  story.clear();
  scene.SetActive(false);
  // This frame passes while the scene is inactive and must add no line between disabling and
  // enabling.
  RunFrames(1);
  scene.SetActive(true);
  EXPECT_EQ(story, (Story{"disable outer", "disable inner", "enable outer", "enable inner"}));

  story.clear();
  outer.Destroy();
  EXPECT_EQ(story, Story{}) << "until the end of the frame everything still works";
  // EndFrame carries out what Destroy() asked for: the whole branch is disabled first and then
  // destroyed, parent before child.
  World::EndFrame();
  EXPECT_EQ(story, (Story{"disable outer", "disable inner", "destroy outer", "destroy inner"}));
}

TEST_F(NodeTest, ReferencesReadAsEmptyOnceTheThingIsGone) {
  Node& child = scene.AddChild("child");
  const Ref<Teller> teller = child.Add<Teller>();
  child.DestroyNow();
  EXPECT_FALSE(teller);
  EXPECT_THROW(teller->word.clear(), std::logic_error);
}

TEST_F(NodeTest, AComponentMayDestroyItselfWhenCreated) {
  scene.SetActive(false);
  Teller& duplicate = scene.AddChild("duplicate").Add<Teller>();
  // Must be set while the scene is inactive, because OnCreate runs inside SetActive(true). The
  // duplicate is gone before its turn to be enabled, so it gets neither enable nor disable, and
  // its sibling must still be reached.
  duplicate.whenCreated = [&] { duplicate.node().DestroyNow(); };
  scene.AddChild("other").Add<Teller>();
  scene.SetActive(true);
  RunFrames(1);
  EXPECT_EQ(story, (Story{"create duplicate", "destroy duplicate", "create other", "enable other",
                          "start other", "frame other"}));
}

TEST_F(NodeTest, ACopyPointsIntoItselfAndIsCreatedBeforeTheNextLine) {
  Node& original = scene.AddChild("original");
  Node& child = original.AddChild("child");
  Node& outside = scene.AddChild("outside");
  Teller& teller = original.Add<Teller>();
  teller.word = "hello";
  teller.friendNode = outside;
  teller.friendTeller = child.Add<Teller>();

  story.clear();
  Node& copy = original.Clone(scene);
  EXPECT_EQ(story, (Story{"create original", "create child", "enable original", "enable child"}));
  const Teller& copied = *copy.Get<Teller>();
  EXPECT_EQ(copied.word, "hello");
  EXPECT_EQ(copied.friendNode, &outside);
  // A reference to something within the copied branch is turned to its counterpart in the copy,
  // whereas one to a node outside, as above, keeps its target.
  EXPECT_EQ(copied.friendTeller, copy.Find("child")->Get<Teller>());
}

TEST_F(NodeTest, RectanglesHangInTheirParents) {
  scene.SetSizeDelta({1000, 2000});
  Node& stretched = scene.AddChild("stretched");
  stretched.SetAnchors({0, 0}, {1, 1});
  stretched.SetOffsets({10, 20}, {-30, -40});
  EXPECT_EQ(stretched.size(), (Vec2{960, 1940}));
  // Positions are those of the centre, measured from the parent's centre: from left to right it
  // spans 10 to 970 of 1000, so its middle is 490, which is 10 left of 500.
  EXPECT_EQ(Flat(stretched.position()), (Vec2{-10, -10}));

  Node& corner = stretched.AddChild("corner");
  corner.SetAnchors({1, 1}, {1, 1});
  corner.SetPivot({1, 1});
  corner.SetSizeDelta({100, 50});
  corner.SetAnchoredPosition({-5, -5});
  // The parent's upper right corner is at -10 + 480 = 470 and -10 + 970 = 960, and the anchored
  // position takes 5 off each.
  EXPECT_EQ(Flat(corner.position()), (Vec2{465, 955}));

  scene.SetSizeDelta({500, 2000});
  EXPECT_EQ(stretched.size().x, 460) << "a change above is seen below";
  EXPECT_EQ(corner.position().x, 215);

  const Vec3 before = corner.position();
  stretched.SetScale(0.5f);
  // The new parent isn't scaled, so the corner has to take over the 0.5 itself. Setting the old
  // parent back to 1 afterwards must no longer reach it.
  corner.SetParent(scene);
  stretched.SetScale(1);
  EXPECT_NEAR(corner.scale().x, 0.5f, 1e-5f) << "it keeps its place and size in the world";
  EXPECT_NE(before, corner.position());
}

}  // namespace
