/*
 * Tests of how sprites are drawn and found: their order, tint, masks and hair ramp, then their
 * loading by path. The drawing tests put small squares on the stage, change a field and read
 * pixels of the next captured frame. The loading tests write assets to a temporary set and compare
 * what the lookups give, also for a picture that does not exist.
 */
#include "engine/Frames.h"
#include "engine/graphics/SpriteMask.h"
#include "engine/graphics/Stage.h"
#include "engine/scenes/TestAssets.h"

using SpriteTest = Stage;

TEST_F(SpriteTest, LieOverEachOtherByLayerThenOrderThenDistance) {
  // Both squares cover the same pixels, and the camera stands at z -10, so z 5 is farther away.
  // Each step then lets a stronger rule win: order 1 beats the shorter distance, and the layer
  // beats the order.
  auto& far = Show(Square({red}), {0, 0, 5});
  auto& near = Show(Square({green}));
  EXPECT_EQ(Seen(5, 5), "00ff00");
  far.sortingOrder = 1;
  EXPECT_EQ(Seen(5, 5), "ff0000");
  near.sortingLayer = SortingLayer("MainPlayer");
  EXPECT_EQ(Seen(5, 5), "00ff00");
  near.SetEnabled(false);
  EXPECT_EQ(Seen(5, 5), "ff0000");
  far.sprite = nullptr;
  EXPECT_EQ(Seen(5, 5), "000000");
}

TEST_F(SpriteTest, TakeTheirTintAndLetTheBackgroundThrough) {
  camera.background = {0, 0, 1, 1};
  Show(Square({0xffffff})).color = {1, 0, 0, 0.5f};
  // White times the tint is half transparent red; over blue both channels come to 127.5, of which
  // red ends as 80 and blue as 7f.
  EXPECT_EQ(Seen(5, 5), "80007f");
  EXPECT_EQ(Seen(15, 5), "0000ff");
}

TEST_F(SpriteTest, HeedMasksAsTheyAreTold) {
  Node& mask = scene.AddChild("mask");
  // The mask's picture is black but opaque, so it masks by its alpha and not by its colour.
  mask.Add<SpriteMask>().sprite = Square({0});
  mask.SetLocalPosition({10, 0, 0});
  const SpritePointer row = Square({red, red});
  Show(row).maskInteraction = MaskInteraction::VisibleInsideMask;
  Show(row, {0, 10, 0}).maskInteraction = MaskInteraction::VisibleOutsideMask;
  // Twice as high, the mask covers x 10 to 20 and y 0 to 20: the right halves of the two lower
  // rows. The third row lies above it and has no mask interaction set.
  mask.SetScale({1, 2, 1});
  Show(row, {0, 20, 0});

  const Pixels seen = Frame::Capture();
  const auto both = [&](int y) { return ColorAt(seen, 5, y) + " " + ColorAt(seen, 15, y); };
  EXPECT_EQ(both(5), "000000 ff0000");
  EXPECT_EQ(both(15), "ff0000 000000");
  EXPECT_EQ(both(25), "ff0000 ff0000");
}

TEST_F(SpriteTest, HeedOnlyTheMasksThatConcernTheirOrder) {
  const SpritePointer row = Square({red, red});
  for (const int order : {0, 1, 2}) {
    SpriteRenderer& each = Show(row, {0, order * 10.0f, 0});
    each.sortingOrder = order;
    each.maskInteraction = MaskInteraction::VisibleOutsideMask;
  }
  // Scaled to three times its height, each mask covers a column of all three rows, so the range of
  // orders alone decides which rows it hides.
  const auto hide = [&](float x, int lowest, int highest) {
    Node& node = scene.AddChild("mask");
    auto& mask = node.Add<SpriteMask>();
    mask.sprite = Square({0});
    mask.lowestOrder = lowest;
    mask.highestOrder = highest;
    node.SetLocalPosition({x, 0, 0});
    node.SetScale({1, 3, 1});
  };
  // Both ends of a range count: order 0 loses its left half, order 2 its right half, and order 1,
  // which is in both ranges, loses both.
  hide(0, 0, 1);
  hide(10, 1, 2);

  const Pixels seen = Frame::Capture();
  const auto both = [&](int y) { return ColorAt(seen, 5, y) + " " + ColorAt(seen, 15, y); };
  EXPECT_EQ(both(5), "000000 ff0000");
  EXPECT_EQ(both(15), "000000 000000");
  EXPECT_EQ(both(25), "ff0000 000000");
}

TEST_F(SpriteTest, HairTakesItsColoursFromTheRamp) {
  // Black, grey and white look up the ramp's start, middle and end. Grey is 128 of 255, a little
  // past the middle stop at 0.5, which is why green comes out as 00fe01 and not as pure 00ff00.
  auto& hair = Show(Square({0x000000, 0x808080, 0xffffff}));
  Material& material = hair.material;
  material.kind = Material::Kind::HairGradient;
  material.SetFloat("_Pos1", 0.5f);
  material.SetColor("_Color0", {1, 0, 0, 1});
  material.SetColor("_Color1", {0, 1, 0, 1});
  material.SetColor("_Color2", {0, 0, 1, 1});
  const auto row = [] {
    const Pixels seen = Frame::Capture();
    return ColorAt(seen, 5, 5) + " " + ColorAt(seen, 15, 5) + " " + ColorAt(seen, 25, 5);
  };
  EXPECT_EQ(row(), "ff0000 00fe01 0000ff");
  // At 1 the sprite's own colours show, at 0 those of the ramp.
  material.SetFloat("_Blend", 1);
  EXPECT_EQ(row(), "000000 808080 ffffff");
  material.SetFloat("_Blend", 0);
  material.SetRamp(
      {{{0, {0, 0, 1, 1}}, {1, {1, 0, 0, 1}}}});  // what is left of the old ramp lies before its end
  EXPECT_EQ(row(), "0000ff 80007f ff0000");
  hair.sprite = Square({0x803020, 0xffd0d8, 0xffffff});  // a pale ribbon keeps its colour
  // Six digits and a space come before the middle colour, so it starts at 7.
  EXPECT_EQ(row().substr(7, 6), "ffd0d8");
}

TEST_F(SpriteTest, AreFoundByPathAndSharedWhileSomebodyHoldsThem) {
  TestAssets assets;
  const Pixels pixels{2, 1, {255, 0, 0, 255, 0, 255, 0, 255}};
  assets.Write("ui/panel.png", Pictures::EncodePng(pixels, Pictures::PngKind::Transparent));
  assets.Write("ui/sprites.json", R"({"panel": {"border": [1, 2, 3, 4], "pivot": [0, 1]}})");
  const Request<SpritePointer> ready = Resources::SpriteWhenReady("ui/panel");
  EXPECT_FALSE(ready.ended());
  RunFrames(1);
  ASSERT_TRUE(ready.done());
  const SpritePointer sprite = Resources::Sprite("ui/panel");
  // The request still holds the sprite, so the second lookup must give the very same object and
  // not an equal one.
  EXPECT_EQ(sprite, ready.answer());
  EXPECT_EQ(sprite->name, "panel");
  EXPECT_EQ(sprite->size(), (Vec2{2, 1}));
  EXPECT_EQ(sprite->border, (Sprite::Border{1, 2, 3, 4}));
  EXPECT_EQ(sprite->pivot, (Vec2{0, 1}));
}

TEST_F(SpriteTest, MissingOnesCantBeOverlookedAndAreReportedOnce) {
  TestAssets assets;
  for (int i = 0; i < 2; ++i) {
    auto& shown = Show(Resources::Sprite("ui/nowhere"));
    // Enlarged so that the placeholder covers the probed pixel.
    shown.node().SetScale(100);
    EXPECT_EQ(Seen(5, 5), "ffbeff");
    // The first one has to go, or it could be what the second round sees.
    shown.node().DestroyNow();
  }
  EXPECT_EQ(assets.log.size(), 1u);
  // Nothing is left to wait for, so this request has ended before a frame runs.
  EXPECT_TRUE(Resources::SpriteWhenReady("ui/nowhere").ended());
}
