#pragma once

#include <cstdint>
#include <vector>

#include "engine/graphics/Painter.h"

// Makes a frame cheaper to draw, and leaves its picture as it is. The target is cut into tiles. Going from
// the front to the back, each quad loses the tiles in which it is clear or hidden; those in which it hides
// all else are drawn first, and without blending.
class Thinning {
 public:
  // `lean` is begun anew.
  void Thin(const Painter& whole, Painter& lean);

 private:
  using Vertex = Painter::Vertex;
  using Row = uint64_t;  // a bit for each of its tiles

  struct Tiles {
    int left, bottom, right, top;  // right and top lie outside
  };
  // What is left of a quad.
  struct Rest {
    const Painter::Batch* batch;
    size_t quad;
    Tiles tiles;
    bool isWhole = false;
  };

  void BeginPass(Vec2 size);
  void Judge(const Painter& whole, const Painter::Batch& batch, size_t quad);
  Tiles TilesUnder(const Vertex* corners) const;
  void Sort(const Texture& picture, const Vertex* corners, Tiles under, bool mayHide);
  void Keep(std::vector<Row>& rows, Rest rest, std::vector<Rest>& rests) const;
  void Draw(const Painter& whole, const Rest& rest, bool blends, Painter& lean) const;

  Vec2 size_, tile_;  // of the target in pixels; of a tile in the view, which goes from -1 to 1
  int columns_ = 0;
  std::vector<Row> hidden_;
  std::vector<Row> seen_, solid_;       // of the quad in hand
  std::vector<Rest> blended_, solids_;  // the frontmost first
};
