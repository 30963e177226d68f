#include <gtest/gtest.h>

#include "engine/graphics/Painter.h"
#include "engine/graphics/Renderer.h"
#include "engine/graphics/TextureMemory.h"
#include "engine/graphics/Window.h"

TEST(Painter, DrawsATexturedQuadUpright) {
  setenv("SDL_VIDEODRIVER", "offscreen", 0);
  ASSERT_TRUE(Window::Open("test", 60, 80));
  const auto texture = std::make_shared<Texture>(
      Pixels{2, 2, {255, 0, 0, 255, 0, 255, 0, 255, 0, 0, 255, 255, 255, 255, 255, 255}});
  Painter painter;
  TextureMemory::BeginFrame();
  painter.Begin();
  painter.BeginPass(nullptr, Window::Size(), {0, 0, 0, 1});
  painter.SetView(Projection::Of({0, 0, 60, 80}));
  painter.Quad(texture,
               {{{{0, 0, 0}, {0, 0}}, {{0, 80, 0}, {0, 2}}, {{60, 80, 0}, {2, 2}}, {{60, 0, 0}, {2, 0}}}},
               Color{});
  Renderer::Send(painter);
  const Pixels shown = Renderer::Read(nullptr, 0, 0, 60, 80);
  EXPECT_EQ(shown.bytes[0], 255);
  EXPECT_EQ(shown.bytes[79 * 60 * 4 + 2], 255);
}
