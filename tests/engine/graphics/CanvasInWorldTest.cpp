/*
 * Checks canvases that are drawn by a camera or stand in the world among sprites. Each test sets
 * up its canvas while the node is inactive, activates it and calls Canvases::LayOut() before
 * looking at pixels. OnScreen is asked about the same points, so that what is seen and what can be
 * hit agree.
 */
#include "engine/Frames.h"
#include "engine/graphics/Stage.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/OnScreen.h"

using CanvasInWorldTest = Stage;

TEST_F(CanvasInWorldTest, StandsBeforeItsCameraAmongTheSprites) {
  camera.orthographic = false;
  camera.node().SetLocalPosition({5, 6, -7});
  Node& node = scene.AddChild("canvas");
  node.SetActive(false);
  auto& canvas = node.Add<Canvas>();
  canvas.mode = CanvasMode::Camera;
  canvas.referenceSize = {120, 160};  // two units for a pixel
  auto& image = node.AddChild("image").Add<Image>();
  image.color = {1, 0, 0, 1};
  image.node().SetAnchors({0, 0}, {0, 0});
  image.node().SetPivot({0, 0});
  // At two units for a pixel the image covers 20 by 10 pixels from the lower left corner, so 18 is
  // inside and 22 outside.
  image.node().SetSize({40, 20});
  node.SetActive(true);
  Canvases::LayOut();

  EXPECT_EQ(Seen(18, 8), "ff0000");
  EXPECT_EQ(Seen(22, 8), "000000");
  EXPECT_EQ(OnScreen::At({18, 8}), &image.node());
  EXPECT_EQ(OnScreen::At({22, 8}), nullptr);
  EXPECT_NEAR(OnScreen::VisibleArea(image.node()).width, 20, 0.01f);

  auto& sprite = Show(Square({green}), {5, 6, 1});  // far before it
  sprite.node().SetScale(100);
  EXPECT_EQ(Seen(35, 45), "00ff00");
  canvas.sortingOrder = 1;
  EXPECT_EQ(Seen(18, 8), "ff0000");
}

TEST_F(CanvasInWorldTest, StandsInTheWorldLikeASprite) {
  Node& node = scene.AddChild("canvas");
  node.SetActive(false);
  node.Add<Canvas>().mode = CanvasMode::World;
  node.Add<Image>().color = {1, 0, 0, 1};
  node.SetSize({10, 10});
  // The position is that of the centre: the square reaches from 15 to 25 across and from 25 to 35
  // up.
  node.SetLocalPosition({20, 30, 0});
  node.SetActive(true);
  Canvases::LayOut();
  EXPECT_EQ(Seen(16, 26), "ff0000");
  EXPECT_EQ(Seen(26, 26), "000000");
  EXPECT_EQ(OnScreen::At({16, 26}), &node);
}
