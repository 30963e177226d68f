/*
 * Tests of tweens, from the easing curves and single moves to sequences, paths and punches. A
 * tween is started on a node or field, the clock is stepped, and the value is compared with where
 * it must be at that moment. Callbacks write words into a story, which shows their order and that
 * none comes twice. Frames last a sixtieth of a second, so 0.1 seconds are six of them.
 */
#include <gtest/gtest.h>

#include "engine/Component.h"
#include "engine/Frames.h"
#include "engine/Tween.h"

namespace {

class Waiter : public Component {
 public:
  Routine Follow(Tween tween) {
    // The place is read when the routine resumes, which shows in which frame that happened.
    co_await tween;
    place = node().position();
  }
  Vec3 place;
};

class TweenTest : public testing::Test {
 protected:
  void SetUp() override { RunFrames(1); }
  void TearDown() override {
    // The time scale is shared by all tests and has to be put back. The scene may already be gone,
    // so its reference is checked before use.
    Clock::SetTimeScale(1);
    if (scene) scene->DestroyNow();
    RunFrames(1);
  }
  std::function<void()> Say(std::string word) {
    // The word is copied because the callback runs long after this method has returned. The
    // fixture is not copied and has to outlive the tween.
    return [this, word] { story.push_back(word); };
  }
  float x() const { return node.anchoredPosition().x; }

  Ref<Node> scene = World::Root().AddChild("scene");
  Node& node = scene->AddChild("thing");
  Story story;
};

TEST(EaseTest, EveryCurveRunsFromStartToEndAndItsMirrorsMatch) {
  // Goes through the curves by number, 1 to 35. The two values close to the ends catch a curve
  // that is right at 0 and 1 but jumps beside them.
  for (int i = 1; i <= 35; ++i) {
    const Ease ease = static_cast<Ease>(i);
    EXPECT_EQ(Curve(ease, 0), 0);
    EXPECT_EQ(Curve(ease, 1), 1);
    EXPECT_NEAR(Curve(ease, 0.0001f), 0, 0.02f) << i;
    EXPECT_NEAR(Curve(ease, 0.9999f), 1, 0.02f) << i;
  }
  // Values at half time, by the usual formulas: InCubic is 0.5³ = 0.125, OutQuad is 1 - 0.5² =
  // 0.75.
  const std::pair<Ease, float> middles[] = {
      {Ease::Linear, 0.5f},          {Ease::InSine, 0.292893f},  {Ease::OutQuad, 0.75f},
      {Ease::InCubic, 0.125f},       {Ease::OutQuint, 0.96875f}, {Ease::InExpo, 0.03125f},
      {Ease::OutCirc, 0.866025f},    {Ease::InBack, -0.087698f}, {Ease::OutBounce, 0.765625f},
      {Ease::OutElastic, 1.015625f}, {Ease::InOutBack, 0.5f},    {Ease::InOutElastic, 0.5f}};
  for (const auto& [ease, middle] : middles) {
    EXPECT_NEAR(Curve(ease, 0.5f), middle, 1e-4f) << static_cast<int>(ease);
  }
  // The parameter is the strength of the backswing: with 3 the curve is at -0.25 here, deeper than
  // the usual -0.0877.
  EXPECT_LT(Curve(Ease::InBack, 0.5f, {3}), Curve(Ease::InBack, 0.5f));
}

TEST_F(TweenTest, TakesItsStartWhenItBeginsToMoveAndEndsExactly) {
  Move(node, {10, 20}, 0.5f, Ease::Linear).After(0.5f).OnStart(Say("start")).OnEnd(Say("end"));
  RunSeconds(0.4f);
  // Moved during the delay. The start is taken when the delay is over, so the tween runs from 2 to
  // 10 and is at 6 after half of its time.
  node.SetAnchoredPosition({2, 4});
  RunSeconds(0.35f);
  EXPECT_NEAR(x(), 6, 1e-3f);
  EXPECT_EQ(story, Story{"start"});
  RunSeconds(0.25f);
  EXPECT_EQ(node.anchoredPosition(), (Vec2{10, 20}));
  EXPECT_EQ(story, (Story{"start", "end"}));
}

TEST_F(TweenTest, WithoutADurationItIsDoneInTheSameFrame) {
  MoveX(node, 5, 0).OnStart(Say("start")).OnEnd([&] {
    story.push_back("end");
    // Started from within a callback, this one too must be done in the single frame that follows.
    Scale(node, 3, 0);
  });
  RunFrames(1);
  EXPECT_EQ(x(), 5);
  EXPECT_EQ(node.scale(), (Vec3{3, 3, 3}));
  EXPECT_EQ(story, (Story{"start", "end"}));
}

TEST_F(TweenTest, AxesLeaveEachOtherAlone) {
  MoveX(node, 10, 0.5f);
  MoveY(node, 20, 0.25f);
  RunSeconds(0.3f);
  // Replaces the finished move in y while the one in x is still under way. A tween that wrote the
  // whole position would undo the other's axis.
  MoveLocalY(node, -7, 0.1f);
  RunSeconds(0.3f);
  EXPECT_EQ(node.anchoredPosition(), (Vec2{10, -7}));
}

TEST_F(TweenTest, RepeatsAndTellsEachTime) {
  Tween again = MoveX(node, 10, 0.1f, Ease::Linear).Times(2).OnLoop(Say("again")).OnEnd(Say("end"));
  EXPECT_FLOAT_EQ(again.duration(), 0.2f);
  // Six frames for the first round and one for the second, which began again at 0.
  RunFrames(7);
  EXPECT_NEAR(x(), 10 / 6.0f, 1e-3f);
  RunSeconds(0.2f);
  // The loop callback comes after the last round as well, just before the end.
  EXPECT_EQ(story, (Story{"again", "again", "end"}));
  EXPECT_EQ(x(), 10);

  Tween endless = MoveX(node, 20, 0.1f, Ease::Linear).ThereAndBack(-1);
  // After 101 legs of six frames the swing is on its way back from 20 to 10, four frames into that
  // leg.
  RunFrames(6 * 101 + 4);
  EXPECT_NEAR(x(), 20 - 10 * 4 / 6.0f, 1e-2f);
  endless.Finish();
  EXPECT_EQ(x(), 10) << "an endless swing finishes at its rest";
  EXPECT_TRUE(endless.ended());
}

TEST_F(TweenTest, CallsThatBelongToNobody) {
  int ticks = 0;
  Wait(0.5f).Times(-1).Called("clock").OnLoop([&] {
    // Stops itself from within its own callback; the third tick must be the last.
    if (++ticks == 3) Tweens::StopCalled("clock");
  });
  // With time standing still the clock tween must not tick, while the one in real time goes on.
  Clock::SetTimeScale(0);
  Wait(0.5f).InRealTime().Called("later").OnEnd(Say("later"));
  RunSeconds(1);
  EXPECT_EQ(story, Story{"later"});
  EXPECT_EQ(ticks, 0);
  Clock::SetTimeScale(1);
  RunSeconds(5);
  EXPECT_EQ(ticks, 3);
}

TEST_F(TweenTest, StopsAndFinishesByTagTargetAndHandle) {
  Node& other = scene->AddChild("other");
  const Tween tagged = MoveX(node, 10, 1).Called("slide").OnEnd(Say("tagged"));
  const Tween own = MoveY(node, 10, 1).OnEnd(Say("own"));
  Tween others = MoveX(other, 10, 1).OnEnd(Say("other"));
  RunFrames(5);
  // Finishing jumps to the end value and makes the end call. Stopping, as below, leaves the value
  // where it is and calls nothing, so the story holds one word.
  Tweens::FinishCalled("slide");
  EXPECT_EQ(x(), 10);
  Tweens::StopOf(node);
  EXPECT_TRUE(own.ended());
  EXPECT_FALSE(others.ended());
  const float half = other.anchoredPosition().x;
  others.Stop();
  RunSeconds(2);
  EXPECT_EQ(other.anchoredPosition().x, half);
  EXPECT_EQ(story, Story{"tagged"});
}

TEST_F(TweenTest, EndsWithItsTargetOrOwner) {
  Node& owner = scene->AddChild("owner");
  // The node that moves lives on; it is the added owner whose end takes this tween with it. The
  // second has the owner as its target.
  const Tween first = MoveX(node, 10, 1).With(owner).OnEnd(Say("first"));
  const Tween second = Number(owner, 0, 1, 1, [&](float) { story.push_back("step"); }).OnEnd(Say("second"));
  owner.DestroyNow();
  RunSeconds(2);
  EXPECT_TRUE(first.ended() && second.ended());
  EXPECT_TRUE(story.empty());
}

TEST_F(TweenTest, AFailingCallEndsThatCallOnly) {
  // The step callback throws, yet the node still arrives and the end is told. The next line does
  // the same with a setter that throws.
  MoveX(node, 10, 0.1f).OnStep([] { throw std::runtime_error("broken"); }).OnEnd(Say("end"));
  Number(node, 0, 10, 0.1f, [&](float) { throw std::runtime_error("broken"); }).OnEnd(Say("end"));
  RunSeconds(0.2f);
  EXPECT_EQ(x(), 10);
  EXPECT_EQ(story, (Story{"end", "end"}));
}

TEST_F(TweenTest, PlaysBackwardsAfterItsEnd) {
  Tween tween = MoveX(node, 10, 0.5f, Ease::Linear).OnEnd(Say("there"));
  RunSeconds(1);
  // The handle stays usable after the end, and the new end callback takes the place of the first.
  tween.PlayBackwards().OnEnd(Say("back"));
  EXPECT_FALSE(tween.ended());
  RunSeconds(0.25f);
  EXPECT_NEAR(x(), 5, 1e-2f);
  RunSeconds(0.3f);
  EXPECT_EQ(x(), 0);
  EXPECT_TRUE(tween.ended());
  tween.PlayForwards();
  RunSeconds(0.6f);
  EXPECT_EQ(x(), 10);
  // The last run forwards adds no word, so the end callback does not carry over to it.
  EXPECT_EQ(story, (Story{"there", "back"}));
}

TEST_F(TweenTest, ARoutineGoesOnInTheFrameInWhichTheTweenEnds) {
  Waiter& waiter = scene->AddChild("waiter").Add<Waiter>();
  waiter.Start(waiter.Follow(MoveWorld(waiter.node(), {0, 7, 0}, 0.1f)));
  // The move takes six frames. After five the routine still waits; in the sixth it must go on, not
  // one frame later.
  RunFrames(5);
  EXPECT_EQ(waiter.place, Vec3{}) << "still on its way";
  RunFrames(1);
  EXPECT_EQ(waiter.place, (Vec3{0, 7, 0}));
}

TEST_F(TweenTest, ASequenceKeepsItsOrder) {
  Sequence inner(*scene);
  // Lasts 0.2 seconds: 0.1 for the move and 0.1 of waiting.
  inner.Append(MoveY(node, 5, 0.1f).OnEnd(Say("inner"))).Wait(0.1f);
  Sequence sequence(*scene);
  // The first move takes 0 to 0.2, with the scaling beside it. The second waits 0.1 and takes 0.3
  // to 0.5, the same span as the inserted sequence, so the whole lasts 0.5. The last call comes at
  // that end, while CallAt names its own time.
  sequence.Append(MoveX(node, 10, 0.2f, Ease::Linear).OnEnd(Say("first")))
      .Join(Scale(node, 2, 0.1f).OnEnd(Say("with it")))
      .Append(MoveX(node, 20, 0.2f, Ease::Linear).After(0.1f))
      .Insert(0.3f, inner)
      .Call(Say("last"))
      .CallAt(0.25f, Say("between"));
  EXPECT_FLOAT_EQ(sequence.duration(), 0.5f);
  RunSeconds(0.4f);
  EXPECT_NEAR(x(), 15, 0.01f) << "the second move starts where the first has ended";
  RunSeconds(0.2f);
  // By time: 0.1, 0.2, 0.25, 0.4 and 0.5.
  EXPECT_EQ(story, (Story{"with it", "first", "between", "inner", "last"}));
  EXPECT_EQ(node.anchoredPosition(), (Vec2{20, 5}));
  EXPECT_TRUE(sequence.ended() && inner.ended());
}

TEST_F(TweenTest, ASequenceRepeatsFromItsOwnStart) {
  Sequence pump(*scene);
  pump.Append(Scale(node, 1.2f, 0.1f, Ease::Linear))
      .Call(Say("big"))
      .Append(Scale(node, 1, 0.1f, Ease::Linear));
  pump.Times(-1);
  RunSeconds(1.05f);
  // A round lasts 0.2 seconds and calls in its middle, so calls come at 0.1, 0.3, 0.5, 0.7 and
  // 0.9. At 1.05 the sixth round is halfway up.
  EXPECT_EQ(story.size(), 5u);
  EXPECT_NEAR(node.scale().x, 1.1f, 0.01f);
  pump.Finish();
  EXPECT_EQ(node.scale().x, 1);

  Sequence swing(*scene);
  // Two legs of 0.2 seconds: there and back. At 0.25 the second move is being undone, so x is
  // still between 30 and 10.
  swing.Append(MoveX(node, 10, 0.1f)).Append(MoveX(node, 30, 0.1f)).ThereAndBack(2);
  RunSeconds(0.25f);
  EXPECT_GT(x(), 10);
  RunSeconds(0.3f);
  EXPECT_EQ(x(), 0);
}

TEST_F(TweenTest, ASequenceGoesOnWithoutWhatIsGone) {
  Node& other = scene->AddChild("other");
  Sequence sequence(*scene);
  sequence.Append(MoveX(other, 10, 0.1f)).Append(MoveX(node, 10, 0.1f));
  RunFrames(2);
  // The first move loses its node midway; the sequence must still reach the second one.
  other.DestroyNow();
  RunSeconds(0.3f);
  EXPECT_EQ(x(), 10);
}

TEST_F(TweenTest, PunchesAndShakesLeaveThingsAsTheyWere) {
  float most = 0, least = 2;
  PunchScale(node, {0.2f, 0.2f, 0.2f}, 0.5f, 10, 0).OnStep([&] {
    most = std::max(most, node.scale().x);
    least = std::min(least, node.scale().x);
  });
  RunSeconds(0.3f);
  EXPECT_NEAR(most, 1.2f, 0.01f);
  EXPECT_NEAR(least, 1, 1e-4f) << "without elasticity it never gets smaller";
  PunchScale(node, {0.2f, 0.2f, 0.2f}, 0.5f);
  ShakeRotation(node, 15, 0.5f);
  RunSeconds(0.1f);
  // Begins while the scale is still off its rest. If it took that as its start, the node would not
  // come back to exactly 1.
  PunchScale(node, {0.2f, 0.2f, 0.2f}, 0.3f, 1);
  EXPECT_NE(node.angles().z, 0);
  RunSeconds(0.6f);
  EXPECT_EQ(node.scale(), (Vec3{1, 1, 1}));
  EXPECT_EQ(node.angles(), Vec3{});
}

TEST_F(TweenTest, FollowsAPathAtAnEvenSpeed) {
  const std::vector<Vec3> path = BezierPoints({}, {0, 5, 0}, {0, 5, 0}, {10, 10, 0}, 5);
  EXPECT_EQ(path.back(), (Vec3{10, 10, 0}));
  MoveWorldAlong(node, path, 1, Ease::Linear);
  std::vector<float> steps;
  for (int i = 0; i < 60; ++i) {
    const Vec3 before = node.position();
    RunFrames(1);
    steps.push_back(Length(Flat(node.position()) - Flat(before)));
  }
  const auto [shortest, longest] = std::minmax_element(steps.begin(), steps.end());
  // The points of a curve do not lie evenly, so the speed has to follow the length of the path. A
  // step across a bend is a little shorter, hence the tolerance.
  EXPECT_LT(*longest, *shortest * 1.1f);
  EXPECT_EQ(node.position(), (Vec3{10, 10, 0}));
}

TEST_F(TweenTest, ChangesWholeUnitsAndAnyField) {
  struct Lamp : Object {
    Color color{0, 0, 0, 0};
    float light = 0;
    float brightness() const { return light; }
    void SetBrightness(float to) { light = to; }
  } lamp;
  Change(lamp, &Lamp::color, {1, 1, 1, 1}, 0.1f);
  // Goes through a getter and a setter in place of a field, and in whole units: after 15 frames,
  // half of the time, it is at 5.
  Change(lamp, &Lamp::brightness, &Lamp::SetBrightness, 10, 0.5f, Ease::Linear).Snapped();
  RunFrames(15);
  // Color{} equals the target, opaque white.
  EXPECT_EQ(lamp.color, Color{});
  EXPECT_EQ(lamp.light, 5);
}

}  // namespace
