/*
 * Checks what cameras show, through the colours of single pixels on a screen of 60 by 80 counted
 * from the lower left. Stage supplies the scene, a first camera and Show(), which places sprites;
 * without further settings one unit is one pixel and the square covers ten by ten from its
 * position. The tests change viewport, layers, projection or target and then capture a frame or
 * take a photograph.
 */
#include "engine/graphics/Stage.h"

using CameraTest = Stage;

TEST_F(CameraTest, TwoShareTheScreenAndSeeTheirOwnLayers) {
  Camera& other = AddCamera();
  camera.viewport = {0, 0, 0.5f, 1};
  other.viewport = {0.5f, 0, 0.5f, 1};
  camera.sees = LayerMask::Only("left");
  other.sees = LayerMask::Only("right");
  // Each shows half the width: from 15 to 45.
  Show(Square({red}), {15, 0, 0}).node().SetLayer(Layers::Named("left"));
  Show(Square({green}), {15, 0, 0}).node().SetLayer(Layers::Named("right"));
  const Pixels seen = Frame::Capture();
  EXPECT_EQ(ColorAt(seen, 5, 5), "ff0000");
  EXPECT_EQ(ColorAt(seen, 35, 5), "00ff00");
  // The square ends at 25 in the world, which is pixel 10 of the left half, so 15 shows the
  // background.
  EXPECT_EQ(ColorAt(seen, 15, 5), "000000");

  // A viewport without width draws nothing, and its half of the screen stays black.
  other.viewport.width = 0;
  EXPECT_EQ(Seen(35, 5), "000000");
}

TEST_F(CameraTest, PerspectiveMakesDistantThingsSmall) {
  camera.orthographic = false;
  camera.fieldOfView = 90;  // as high as twice the distance
  // At 90 degrees and a distance of 40 the view is 80 high, so at depth 0 one unit is one pixel
  // around the centre (30, 40).
  camera.node().SetLocalPosition({0, 0, -40});
  Show(Square({red}), {0, 0, 0});
  Show(Square({green}), {-20, 0, 40});  // twice as far
  const Pixels seen = Frame::Capture();
  EXPECT_EQ(ColorAt(seen, 39, 49), "ff0000");
  EXPECT_EQ(ColorAt(seen, 41, 41), "000000");
  // At distance 80 all is half as large: -20 becomes 10 pixels left of the centre, and the square
  // covers 20 to 25 across and 40 to 45 up.
  EXPECT_EQ(ColorAt(seen, 24, 44), "00ff00");
  EXPECT_EQ(ColorAt(seen, 26, 41), "000000");

  for (const Vec3 point : {Vec3{0, 0, 0}, Vec3{10, 10, 40}}) {
    const Vec2 onScreen = camera.ToScreen(point);
    // A point on the screen stands for a whole line in the world, so the way back needs the
    // distance as well.
    const Vec3 back = camera.ToWorld(onScreen, camera.DistanceOf(point));
    EXPECT_NEAR(Length(Flat(back - point)), 0, 1e-3f);
  }
  EXPECT_EQ(camera.ToScreen({10, 10, 0}), (Vec2{40, 50}));
}

TEST_F(CameraTest, DrawsIntoAPictureThatIsShownLikeAnyOther) {
  const auto picture = std::make_shared<Texture>(Texture::Target{30, 40});
  camera.target = picture;
  Show(Square({red}));
  AddCamera().sees = LayerMask::Only("shown");
  auto& screen = Show(Of(picture), {0, 0, 0});
  screen.node().SetLayer(Layers::Named("shown"));
  // Keeps the first camera from drawing the sprite that shows its own target.
  camera.sees = LayerMask::Only("Default");
  const Pixels seen = Frame::Capture();
  EXPECT_EQ(ColorAt(seen, 2, 2), "ff0000");  // half as large, and upright
  EXPECT_EQ(ColorAt(seen, 7, 7), "000000");
  // The square would be here if the picture were upside down.
  EXPECT_EQ(ColorAt(seen, 2, 35), "000000");
}

TEST_F(CameraTest, PhotographsAtAnySizeEvenWhenSwitchedOff) {
  Show(Square({red}));
  camera.SetEnabled(false);
  const Pixels photo = camera.Photograph(120, 160);
  EXPECT_EQ(photo.width, 120);
  // Twice the screen's size in each direction makes the square 20 pixels wide, so it ends between
  // 19 and 21.
  EXPECT_EQ(ColorAt(photo, 19, 19), "ff0000");
  EXPECT_EQ(ColorAt(photo, 21, 19), "000000");
  EXPECT_EQ(Seen(5, 5), "000000");
  const Pixels part = Frame::Capture(5, 5, 10, 10);
  // Ten by ten pixels of four bytes each.
  EXPECT_EQ(part.bytes.size(), 400u);
}
