/*
 * Fixture for tests that look at pixels. It hangs a scene with an orthographic camera below the
 * world's root, opens the window when there is none yet, and removes the scene afterwards, while
 * the window stays for the next test. A test makes a sprite from a row of colours, shows it on a
 * node of its own and reads back the captured frame as hex text.
 */
#pragma once

#include <cstdio>
#include <cstdlib>
#include <string>

#include <gtest/gtest.h>

#include "base/Clock.h"
#include "engine/World.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/Frame.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/graphics/Window.h"

// A screen of 60 by 80 pixels in memory, and a camera that shows one unit of the world on each, its origin in
// the lower left corner.
class Stage : public testing::Test {
 protected:
  enum class Time { Stepped, Real };
  explicit Stage(Time time = Time::Stepped) : scene(World::Root().AddChild("scene")), camera(AddCamera()) {
    // Has to come before the window opens. The last 0 keeps a driver that the environment already
    // names.
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    if (!Window::Handle()) Window::Open("test", 60, 80);
    if (time == Time::Stepped) Clock::UseSteppedClock();
  }
  ~Stage() override { scene.DestroyNow(); }

  Camera& AddCamera() {
    auto& added = scene.AddChild("camera").Add<Camera>();
    added.orthographic = true;
    // Half the height of the view: 80 units on 80 pixels. The place (30, 40) then puts the world's
    // origin in the corner.
    added.orthographicSize = 40;
    added.node().SetLocalPosition({30, 40, -10});
    return added;
  }

  // Of one colour, or with a row of pixels, each 10 units large.
  static SpritePointer Square(std::initializer_list<uint32_t> row) {
    Pixels pixels{static_cast<int>(row.size()) * 10, 10, {}};
    for (int y = 0; y < 10; ++y) {
      for (const uint32_t rgb : row) {
        for (int x = 0; x < 10; ++x)
          pixels.bytes.insert(pixels.bytes.end(),
                              {static_cast<uint8_t>(rgb >> 16), static_cast<uint8_t>(rgb >> 8),
                               static_cast<uint8_t>(rgb), 255});
      }
    }
    return Of(std::make_shared<Texture>(pixels));
  }
  static SpritePointer Of(const TexturePointer& texture) {
    Sprite sprite;
    sprite.texture = texture;
    sprite.area = {0, 0, texture->size().x, texture->size().y};
    // One texel to a unit and the pivot in the lower left corner: a sprite at (10, 0) covers the
    // pixels from x 10 on.
    sprite.pixelsPerUnit = 1;
    sprite.pivot = {0, 0};
    return std::make_shared<Sprite>(sprite);
  }
  SpriteRenderer& Show(SpritePointer sprite, Vec3 place = {}) {
    auto& shown = scene.AddChild("sprite").Add<SpriteRenderer>();
    shown.sprite = std::move(sprite);
    shown.node().SetLocalPosition(place);
    return shown;
  }

  static std::string ColorAt(const Pixels& picture, int x, int y) {
    // The bytes begin with the top row, so y is turned round: in a picture 80 high, y 5 is row 74.
    const size_t row = static_cast<size_t>(picture.height - 1 - y) * static_cast<size_t>(picture.width);
    const uint8_t* pixel = picture.bytes.data() + (row + static_cast<size_t>(x)) * 4;
    char text[7];
    std::snprintf(text, sizeof text, "%02x%02x%02x", pixel[0], pixel[1], pixel[2]);
    return text;
  }
  // What the screen shows there, counted from the lower left corner.
  static std::string Seen(int x, int y) { return ColorAt(Frame::Capture(), x, y); }

  static constexpr uint32_t red = 0xff0000, green = 0x00ff00, blue = 0x0000ff;

  // Must stay declared before the camera, whose initializer adds a node to it.
  Node& scene;
  Camera& camera;
};
