/*
 * Checks the way from pictures to the screen: single quads, the shared pages of TextureMemory, the
 * number of draw calls and the borders of PictureLevels. Most directly, the first test drives
 * Painter and Renderer by hand, while later ones place sprites on a Stage and capture frames. The
 * stepped clock and real time are tested apart, because in real time a large picture may arrive
 * after the frame that wants it.
 */
#include "engine/graphics/Painter.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/Stage.h"
#include "engine/graphics/TextureMemory.h"

using PainterTest = Stage;

TEST_F(PainterTest, DrawsATexturedQuadUpright) {
  const auto texture = std::make_shared<Texture>(
      Pixels{2, 2, {255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255}});
  Painter painter;
  TextureMemory::BeginFrame();
  painter.Begin();
  painter.BeginPass(nullptr, Window::Size(), {0, 0, 0, 1});
  painter.SetView(Projection::Of({0, 0, 60, 80}));
  // Texture coordinates count the texture's pixels, here 0 to 2, and grow upwards, while the bytes
  // begin with the top row. So red, the first pixel, belongs in the upper left corner and blue in
  // the lower left.
  painter.Quad(texture,
               {{{{0, 0, 0}, {0, 0}}, {{0, 80, 0}, {0, 2}}, {{60, 80, 0}, {2, 2}}, {{60, 0, 0}, {2, 0}}}},
               Color{});
  Renderer::Send(painter);
  const Pixels shown = Renderer::Read(nullptr, 0, 0, 60, 80);
  EXPECT_EQ(ColorAt(shown, 0, 79), "ff0000");
  EXPECT_EQ(ColorAt(shown, 0, 0), "0000ff");
}

TEST_F(PainterTest, PicturesStayThemselvesWhenTheirPagesAreTidied) {
  std::vector<SpritePointer> sprites;
  for (uint32_t i = 0; i < 40; ++i) {
    // Each picture has a grey of its own, i + 1 in all four bytes of a pixel, so a mix-up of
    // places in a page would show.
    const auto texture = std::make_shared<Texture>(
        Pixels{300, 300, std::vector<uint8_t>(360000, static_cast<uint8_t>(i + 1))});
    sprites.push_back(Of(texture));
    Show(sprites.back());
  }
  Frame::Capture();
  const size_t full = TextureMemory::Bytes();
  // Holds on to one picture while the others lose their last owners. Number 37 is filled with 38,
  // which is 26 in hexadecimal.
  const SpritePointer kept = sprites[37];
  sprites.clear();
  scene.DestroyChildren();
  // Finishes the frame, so that what was destroyed is really gone before memory is measured again.
  World::EndFrame();
  AddCamera();
  Show(kept);
  EXPECT_EQ(Seen(5, 5), "262626");
  EXPECT_LT(TextureMemory::Bytes(), full / 2);
}

TEST_F(PainterTest, OnTheSteppedClockNoPictureComesLate) {
  const PictureLevels white = PictureLevels::Of({300, 300, std::vector<uint8_t>(360000, 255)});
  for (int i = 0; i < 40; ++i) {
    const auto texture = std::make_shared<Texture>(Vec2{300, 300});
    texture->Fill(white);
    // The last picture to be filled is the one looked at; the other 39 stand aside and merely come
    // before it.
    Show(Of(texture), {i == 39 ? 0.0f : 50.0f, 0, 0});
  }
  EXPECT_EQ(Seen(5, 5), "ffffff");
}

TEST_F(PainterTest, NeighboursThatShareATextureAreOneDrawCall) {
  for (int i = 0; i < 50; ++i) Show(Square({red, green}), {static_cast<float>(i), 0, 0});
  Frame::Capture();
  EXPECT_EQ(Frame::Last().drawCalls, 2) << "one for their solid middles, one for their edges";
}

class PainterInRealTimeTest : public Stage {
 protected:
  PainterInRealTimeTest() : Stage(Time::Real) {}
};

TEST_F(PainterInRealTimeTest, APhotographWaitsForLargePictures) {
  const auto texture = std::make_shared<Texture>(Vec2{600, 600});
  texture->Fill(PictureLevels::Of({600, 600, std::vector<uint8_t>(1440000, 255)}));
  Show(Of(texture));
  // The photograph is asked for right after filling, with no frame in between that could have
  // brought the picture in.
  EXPECT_EQ(ColorAt(camera.Photograph(60, 80), 5, 5), "ffffff");
}

TEST_F(PainterInRealTimeTest, AFrameKnowsWhetherAPictureIsStillOnItsWay) {
  const auto texture = std::make_shared<Texture>(Vec2{10, 10});
  Show(Of(texture));
  Frame::TakeDown();
  // The texture has a size but no content yet, so the frame lacks it; once filled, the next frame
  // must not.
  EXPECT_TRUE(TextureMemory::Lacks());
  texture->Fill(PictureLevels::Of({10, 10, std::vector<uint8_t>(400, 255)}));
  Frame::TakeDown();
  EXPECT_FALSE(TextureMemory::Lacks());
}

TEST(PictureLevelsTest, EdgesAreRepeatedOutwards) {
  constexpr int width = 5, height = 3, border = PictureLevels::border;
  Pixels picture{width, height, {}};
  // Each pixel holds its own index, 0 to 14, so a byte in the result tells which pixel it was
  // taken from.
  for (uint8_t i = 0; i < width * height; ++i) picture.bytes.insert(picture.bytes.end(), {i, i, i, 255});
  const PictureLevels levels = PictureLevels::Of(picture);
  for (int y = 0; y < levels.height(); ++y) {
    for (int x = 0; x < levels.width(); ++x) {
      // Points in the border take the nearest pixel of the picture: one column beyond the right
      // edge, x - border is 5 and becomes 4, which gives 4 in the first row and 14 in the last.
      const int from = std::clamp(y - border, 0, height - 1) * width + std::clamp(x - border, 0, width - 1);
      EXPECT_EQ(levels.levels[0].bytes[static_cast<size_t>(y * levels.width() + x) * 4], from)
          << x << " " << y;
    }
  }
}
