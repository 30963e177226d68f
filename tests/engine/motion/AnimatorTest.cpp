/*
 * Tests of clips that are written in XML and played by an animator on a small card. The fixture
 * writes two clips, places the box and collects in one story both what the clips call and the
 * names of those that ended. The tests step the clock and compare fields, places and that story;
 * the last one reads the messages for a faulty file.
 */
#include <gtest/gtest.h>

#include "engine/Frames.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/motion/Animator.h"
#include "engine/scenes/TestAssets.h"

namespace {

class Listener final : public Component {
 public:
  // Reached in two ways: by name from a clip's Call, which is why it stands among the fields, and
  // as a listener to the animator's end event, which passes the clip's name.
  void Note(const std::string& text) { story.push_back(text); }
  FIELDS(Note)
  Story story;
};
const ComponentType<Listener> type;

class AnimatorTest : public testing::Test {
 protected:
  AnimatorTest() : node(World::Root().AddChild("card")), box(node.AddChild("box")) {
    RunFrames(1);
    assets.Write("animations/card.xml", R"(<Clips>
      <Clip name="Open">
        <Node of="box" shift="0 0 -100, 0.5 0 0 Linear" scale="0 0.5, 0.5 1 Linear, 1 1"/>
        <SpriteRenderer of="box" color="0 #ff0000, 1 #0000ff Linear" sortingOrder="0 1, 0.5 7"/>
        <Call at="0" to="Note begins"/>
        <Call at="0.75" to="Note nearly"/>
      </Clip>
      <Clip name="Pulse" seconds="1" repeats="yes">
        <Node of="box" scale="0 1, 0.5 1.5 Linear, 1 1 Linear"/>
        <Call at="1" to="Note beat"/>
      </Clip>
    </Clips>)");
    box.SetAnchoredPosition({10, 20});
    animator.clips = "animations/card";
    animator.ended.Add(listener, &Listener::Note);
  }
  ~AnimatorTest() override { node.DestroyNow(); }

  TestAssets assets;
  // These two are set in the constructor before the members below, whose initializers add
  // components to them.
  Node &node, &box;
  SpriteRenderer& sprite = box.Add<SpriteRenderer>();
  Listener& listener = node.Add<Listener>();
  Animator& animator = node.Add<Animator>();
};

}  // namespace

TEST_F(AnimatorTest, ChangesFieldsAndPlacesAndCallsOnTheWay) {
  animator.Play("Open");
  // A shift counts from where the box stood: 20 - 100 is -80. The call at 0 is made within Play,
  // before a frame has run.
  EXPECT_EQ(box.anchoredPosition(), (Vec2{10, -80}));
  EXPECT_EQ(listener.story, Story{"begins"});
  RunSeconds(0.25f);
  // Halfway to the key at 0.5: the shift is -50, so y is -30, and the scale is 0.75. The colour
  // has its next key at 1 and has come a quarter of the way. Without Linear the sorting order
  // keeps 1 until its key at 0.5.
  EXPECT_NEAR(box.anchoredPosition().y, -30, 0.01f);
  EXPECT_NEAR(box.scale().x, 0.75f, 0.001f);
  EXPECT_NEAR(sprite.color.b, 0.25f, 0.001f);
  EXPECT_EQ(sprite.sortingOrder, 1);
  RunSeconds(1);
  EXPECT_EQ(box.anchoredPosition(), (Vec2{10, 20}));
  EXPECT_EQ(sprite.color, (Color{0, 0, 1, 1}));
  EXPECT_EQ(sprite.sortingOrder, 7);
  EXPECT_EQ(listener.story, (Story{"begins", "nearly", "Open"}));
  EXPECT_FALSE(animator.playing());
}

TEST_F(AnimatorTest, StandsStillWhileSwitchedOffAndBeginsAnewWhenItAppears) {
  animator.atStart = "Open";
  node.SetActive(false);
  // Appearing is what starts the clip named in atStart, hence off and on again.
  node.SetActive(true);
  RunSeconds(0.25f);
  animator.SetEnabled(false);
  const float there = box.scale().x;
  RunSeconds(1);
  EXPECT_EQ(box.scale().x, there);
  animator.SetEnabled(true);
  // Back at the clip's first key, not at the 0.75 where it stood still.
  EXPECT_EQ(box.scale().x, 0.5f);
}

TEST_F(AnimatorTest, RepeatsWhileItsBooleanIsOn) {
  animator.SetBool("Pulse", true);
  RunSeconds(2.5f);
  // Two and a half rounds: two beats have sounded, and the third round is at its widest.
  EXPECT_NEAR(box.scale().x, 1.5f, 0.001f);
  EXPECT_EQ(listener.story, (Story{"beat", "beat"}));
  animator.SetBool("Pulse", false);
  // Takes effect at once, without another frame, and leaves the box at its normal size instead of
  // somewhere within the swing.
  EXPECT_EQ(box.scale().x, 1);
  RunSeconds(1);
  EXPECT_EQ(listener.story.size(), 2u);
}

TEST_F(AnimatorTest, MistakesNameTheirPlace) {
  // The messages count lines from the opening tag, so the line breaks in this text matter. Each
  // mistake is reported, not just the first.
  assets.Write("animations/wrong.xml", R"(<Clips>
    <Clip name="Open">
      <SpriteRenderer colour="0 #ff0000"/>
      <Node of="bax" scale="0 1"/>
      <Node of="box" scale="0 1, 0.5 big"/>
    </Clip>
  </Clips>)");
  animator.clips = "animations/wrong";
  animator.Play("Open");
  animator.Play("Close");
  EXPECT_TRUE(assets.Logged("wrong.xml:3: SpriteRenderer has no \"colour\" (did you mean \"color\"?)"));
  EXPECT_TRUE(assets.Logged("wrong.xml:4: below card there is no \"bax\""));
  EXPECT_TRUE(assets.Logged("wrong.xml:5: \"0.5 big\""));
  EXPECT_TRUE(assets.Logged("there is no clip \"Close\""));
}
