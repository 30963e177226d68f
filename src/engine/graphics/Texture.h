#pragma once

#include <memory>

#include "engine/Geometry.h"
#include "engine/graphics/Pixels.h"

// A picture in the graphics memory. It goes there when the next frame is sent, and leaves with its last
// holder.
class Texture {
 public:
  explicit Texture(Pixels pixels);
  ~Texture();
  Texture(const Texture&) = delete;
  Texture& operator=(const Texture&) = delete;

  Vec2 size() const { return size_; }

  // Where a point of the picture, in pixels from its lower left corner, lies in the driver's texture.
  Vec2 DriverPoint(Vec2 texel) const { return {texel.x / size_.x, 1 - texel.y / size_.y}; }

 private:
  friend class Renderer;
  Vec2 size_;
  Pixels waiting_;
  unsigned handle_ = 0;
};
