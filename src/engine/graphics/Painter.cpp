#include "engine/graphics/Painter.h"

#include <algorithm>

#include "engine/graphics/Texture.h"

namespace {

float Sum(const std::array<float, 4>& row, Vec3 p) {
  return row[0] * p.x + row[1] * p.y + row[2] * p.z + row[3];
}

uint32_t Byte(float part) { return static_cast<uint32_t>(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f); }
uint32_t Premultiplied(Color color) {
  return Byte(color.r * color.a) | Byte(color.g * color.a) << 8 | Byte(color.b * color.a) << 16 |
         Byte(color.a) << 24;
}

}  // namespace

Projection Projection::Of(const Rect& shown) {
  return {{2 / shown.width, 0, 0, -1 - 2 * shown.x / shown.width},
          {0, 2 / shown.height, 0, -1 - 2 * shown.y / shown.height},
          {0, 0, 0, 1}};
}

void Painter::Begin() {
  vertices_.clear();
  batches_.clear();
}

void Painter::Quad(const std::shared_ptr<Texture>& texture, const std::array<Corner, 4>& corners, Color tint,
                   const Material* /*material*/) {
  if (batches_.empty() || batches_.back().texture != texture)
    batches_.push_back({texture, static_cast<unsigned>(vertices_.size()), 0});
  const uint32_t color = Premultiplied(tint);
  for (const Corner& corner : corners) {
    const Vec2 point = texture ? texture->DriverPoint(corner.texel) : Vec2{};
    vertices_.push_back({Sum(projection_.x, corner.place), Sum(projection_.y, corner.place),
                         Sum(projection_.depth, corner.place), point.x, point.y, color});
  }
  batches_.back().vertexCount += 4;
}
