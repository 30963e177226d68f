#pragma once

#include <array>
#include <cstdint>
#include <span>
#include <vector>

#include "engine/Geometry.h"
#include "engine/graphics/Sprite.h"

// How the colours of a picture become those on the screen.
struct Material;

// How a space is seen: each part of a point on the screen is a sum of the point's x, y, z and 1, and the
// first two are divided by the third.
struct Projection {
  std::array<float, 4> x{1, 0, 0, 0}, y{0, 1, 0, 0}, depth{0, 0, 0, 1};

  // Shows this rectangle of a flat space.
  static Projection Of(const Rect& shown);
};

// Takes down what a frame shows, in drawing order. Nothing reaches the graphics driver before the whole frame
// has been taken down; neighbours that share textures and material become one draw call.
class Painter {
 public:
  struct Corner {
    Vec3 place;  // in the world, or on the canvas
    Vec2 texel;  // in the texture, in pixels from its lower left corner
  };

  void Begin();
  // What follows lies in a space that is seen like this.
  void SetProjection(const Projection& projection) { projection_ = projection; }
  const Projection& projection() const { return projection_; }
  void PushClip(const std::array<Vec3, 4>&) {}
  void PopClip() {}
  void BeginMask() {}
  void UseMask() {}
  void EndMask() {}

  // Lower left, upper left, upper right, lower right. Colours are straight; a null texture is plain white.
  void Quad(const std::shared_ptr<Texture>& texture, const std::array<Corner, 4>& corners, Color tint,
            const Material* material = nullptr);

 private:
  friend class Renderer;

  struct Vertex {
    float x, y, depth, u, v;
    uint32_t color;
  };
  struct Batch {
    std::shared_ptr<Texture> texture;
    unsigned firstVertex, vertexCount;
  };

  Projection projection_;
  std::vector<Vertex> vertices_;
  std::vector<Batch> batches_;
};
