/*
 * Tests of particle bursts, shown once by the scene's camera and once on an overlay canvas. Both
 * take their sparks from one helper whose equal ranges leave nothing to chance, step the clock and
 * read single pixels where a spark must be by then.
 */
#include "engine/Frames.h"
#include "engine/graphics/Particles.h"
#include "engine/graphics/Stage.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Screen.h"

using ParticlesTest = Stage;

namespace {

// The node is switched off while the fields are set, so that the burst begins with its full
// settings and not with half of them.
Particles& AddSparks(Node& parent) {
  Node& node = parent.AddChild("sparks");
  node.SetLocalPosition({20, 20, 0});
  node.SetActive(false);
  auto& sparks = node.Add<Particles>();
  sparks.burst = 3;
  sparks.width = {8, 8};
  sparks.colors = {{1, 0, 0, 1}};
  sparks.direction = {90, 90};
  sparks.speed = {40, 40};
  node.SetActive(true);
  return sparks;
}

}  // namespace

TEST_F(ParticlesTest, FlyAndVanishBeforeACamera) {
  const Particles& sparks = AddSparks(scene);
  EXPECT_EQ(Seen(20, 20), "ff0000");
  // Straight up at 40 units a second: after half a second the spark has gone from y 20 to y 40.
  RunSeconds(0.5f);
  EXPECT_EQ(Seen(20, 20), "000000");
  EXPECT_EQ(Seen(20, 40), "ff0000");
  RunSeconds(0.6f);
  EXPECT_FALSE(sparks.playing());
  EXPECT_EQ(Seen(20, 60), "000000");
}

TEST_F(ParticlesTest, OnACanvasTheyAddLightAndLeaveATrail) {
  camera.background = {0, 0, 1, 1};
  Canvas& canvas = scene.AddChild("canvas").Add<Canvas>();
  canvas.scaling = CanvasScaling::ConstantPixels;
  Frame::SetOverlays(Canvases::DrawOverlays);
  Screen::Set(Window::Size());
  Particles& sparks = AddSparks(canvas.node());
  sparks.shines = sparks.leavesTrail = true;
  Canvases::LayOut();
  const Vec2 start = Flat(sparks.node().position());
  const auto at = [&](float x, float y) {
    return Seen(static_cast<int>(start.x + x), static_cast<int>(start.y + y));
  };
  RunFrames(2);
  // Light is added, not laid over: red on the blue background gives ff00ff.
  EXPECT_EQ(at(0, 0), "ff00ff");
  // With a trail, sparks already born stay behind: after 0.25 seconds they are 10 higher at the
  // old place, not 20 to the left.
  sparks.node().SetAnchoredPosition(sparks.node().anchoredPosition() - Vec2{20, 0});
  RunSeconds(0.25f);
  EXPECT_EQ(at(0, 10), "ff00ff");
  EXPECT_EQ(at(-20, 10), "0000ff");
  Frame::SetOverlays(nullptr);
}
