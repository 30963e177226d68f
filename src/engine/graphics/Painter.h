#pragma once

#include <array>
#include <span>

#include "engine/Geometry.h"
#include "engine/graphics/Sprite.h"

// How the colours of a picture become those on the screen.
struct Material;

// Takes down what a frame shows, in drawing order. Nothing reaches the graphics driver before the whole frame
// has been taken down; neighbours that share textures and material become one draw call.
class Painter {
 public:
  struct Corner {
    Vec3 place;  // in the world, or on the canvas
    Vec2 texel;  // in the texture, in pixels from its lower left corner
  };

  // Lower left, upper left, upper right, lower right. Colours are straight; a null texture is plain white.
  void Quad(const std::shared_ptr<Texture>& texture, const std::array<Corner, 4>& corners, Color tint,
            const Material* material = nullptr);
  void Triangles(const std::shared_ptr<Texture>& texture, std::span<const Corner> corners,
                 std::span<const Color> tints, const Material* material = nullptr);

  // What follows shows only within these four corners; clips nest. Upright rectangles cost nothing.
  void PushClip(const std::array<Vec3, 4>& corners);
  void PopClip();

  // What follows shows only where the drawn mask is opaque.
  void BeginMask();  // what is drawn now is the mask, and not seen
  void UseMask();
  void EndMask();
};
