#include <gtest/gtest.h>

#include "engine/graphics/Painter.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/Screenshot.h"
#include "engine/graphics/Texture.h"
#include "engine/graphics/Window.h"

TEST(Painter, DrawsATexturedQuadUpright) {
  setenv("SDL_VIDEODRIVER", "offscreen", 0);
  ASSERT_TRUE(Window::Open("test", 64, 64));
  const auto texture = std::make_shared<Texture>(
      Pixels{2, 2, {255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255}});
  Painter painter;
  painter.Begin();
  painter.SetProjection(Projection::Of({0, 0, 64, 64}));
  painter.Quad(texture,
               {{{{0, 0, 0}, {0, 0}}, {{0, 64, 0}, {0, 2}}, {{64, 64, 0}, {2, 2}}, {{64, 0, 0}, {2, 0}}}},
               Color{});
  Renderer::Send(painter, {0, 0, 0, 1});
  const Pixels shown = Renderer::Read(0, 0, 64, 64);
  EXPECT_EQ(shown.bytes[0], 255);
  EXPECT_EQ(shown.bytes[63 * 64 * 4 + 2], 255);
}
