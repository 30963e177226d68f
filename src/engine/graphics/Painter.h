#pragma once

#include <array>
#include <cstdint>
#include <span>
#include <vector>

#include "engine/Geometry.h"
#include "engine/graphics/Material.h"
#include "engine/graphics/Texture.h"

// How a space is seen: each part of a point on the screen is a sum of the point's x, y, z and 1, and the
// first two are divided by the third. Both then go from -1 to 1.
struct Projection {
  std::array<float, 4> x{1, 0, 0, 0}, y{0, 1, 0, 0}, depth{0, 0, 0, 1};

  // Shows this rectangle of a flat space.
  static Projection Of(const Rect& shown);
};

// Whether a thing shows where the sprite masks before its camera are.
enum class MaskInteraction { None, VisibleInsideMask, VisibleOutsideMask };

// Takes down what a frame shows, in drawing order. Nothing reaches the graphics driver before the whole frame
// has been taken down; neighbours that share a texture and a material become one draw call. Whatever lies
// outside of the screen or of a clip is left out or cut here.
class Painter {
 public:
  struct Corner {
    Vec3 place;  // in the world, or on the canvas
    Vec2 texel;  // in the texture, in pixels from its lower left corner
  };

  // ---- For whoever puts the frame together
  void Begin();
  // What follows goes into this texture; null: into the window. The background covers what was there, unless
  // it is clear.
  void BeginPass(const TexturePointer& target, Vec2 size, Color background);
  // What follows lies in a space that is seen like this, in a part of the target (in fractions of it). Ends
  // all clips.
  void SetView(const Projection& projection, const Rect& part = {0, 0, 1, 1});
  // What follows is seen otherwise, in the same part of the target and within the same clips.
  void SetProjection(const Projection& projection) { projection_ = projection; }
  const Projection& projection() const { return projection_; }
  // Covers the view.
  void Fill(Color color);
  // In pixels.
  Vec2 targetSize() const { return passes_.back().size; }

  // Both painters have taken down the same.
  bool Equals(const Painter& other) const;
  // How many times over what was taken down fills the window.
  float Overdraw() const;

  // ---- For whoever is drawn
  // Lower left, upper left, upper right, lower right. Colours are straight; a null texture is plain white.
  void Quad(const TexturePointer& texture, const std::array<Corner, 4>& corners, Color tint,
            const Material& material = {});
  // With a colour for each corner.
  void Quad(const TexturePointer& texture, const std::array<Corner, 4>& corners,
            const std::array<Color, 4>& tints);

  // What follows adds its light to what lies behind it, or covers it as usual.
  void SetShining(bool shines) { opaqueParts_ = shines ? 0x00ffffff : 0xffffffff; }

  // What follows shows only within these four corners; clips nest.
  void PushClip(const std::array<Vec3, 4>& corners);
  void PopClip();

  // What follows shows only where the drawn mask is opaque; masks nest.
  void BeginMask();  // what is drawn now is the mask, and not seen
  void UseMask();
  void EndMask();

  // Masks that only some of the sprites before a camera heed.
  void BeginSpriteMasks();
  void UseSpriteMasks();
  void SetMaskInteraction(MaskInteraction interaction) { masking_.interaction = interaction; }
  void EndSpriteMasks();

 private:
  friend class Renderer;
  friend class Brush;
  friend class Thinning;

  struct Vertex {
    float x, y, depth, u, v, layer;
    uint32_t color;
    Vec2 place() const { return {x / depth, y / depth}; }
  };
  struct Clip {
    float left = -1, bottom = -1, right = 1, top = 1;
    size_t slanted = 0;  // how many of the slanted edges hold
  };
  // A point is within when the sum isn't negative.
  struct Edge {
    float x, y, depth;
    float Distance(const Vertex& point) const { return x * point.x + y * point.y + depth * point.depth; }
  };

  enum class MaskStep : uint8_t { Show, Mark, Unmark, MarkForSprites, UnmarkForSprites };
  struct Masking {
    MaskStep step = MaskStep::Show;
    uint8_t depth = 0;  // how many masks lie around
    MaskInteraction interaction = MaskInteraction::None;
    friend bool operator==(const Masking&, const Masking&) = default;
  };

  struct Batch {
    const DriverTexture* texture;
    int material;  // below 0: plain
    Masking masking;
    size_t firstQuad, quads;
    bool blends = true;
    friend bool operator==(const Batch&, const Batch&) = default;
  };
  struct Pass {
    TexturePointer target;
    Vec2 size;
    Color background;
    size_t firstBatch;
    bool masked;
    friend bool operator==(const Pass&, const Pass&) = default;
  };
  struct MaskBatches {
    size_t first, end;
  };

  std::span<const Batch> BatchesOf(size_t pass) const;
  uint32_t Premultiplied(Color color) const;
  Vertex Project(const Texture& texture, const Corner& corner, uint32_t color) const;
  void Add(const Texture& texture, const Vertex* corners, size_t count, int material);
  void AddCut(const Texture& texture, const Vertex* corners, size_t count, int material);
  void Append(const Texture& texture, const Vertex* corners, size_t count, int material, bool blends = true);
  bool CutAlong(Edge edge);
  int Remember(const Material& material);
  void Replay(MaskBatches batches, MaskStep step);

  Projection projection_;
  Masking masking_;
  uint32_t opaqueParts_ = 0xffffffff;  // of a colour's four bytes
  std::vector<Clip> clips_;
  std::vector<Edge> slanted_;
  std::vector<MaskBatches> masks_;
  MaskBatches spriteMasks_{};

  std::vector<Vertex> vertices_;
  std::vector<const Texture*> pictures_;  // of each quad
  std::vector<Material> materials_;
  std::vector<Batch> batches_;
  std::vector<Pass> passes_;
  std::vector<Vertex> polygon_, cut_;  // kept for their memory
};
