#include "engine/graphics/SpriteRenderer.h"

#include "engine/ComponentKind.h"
#include "engine/graphics/SpriteCorners.h"

namespace {
const ComponentType<SpriteRenderer> type;
}

std::array<Painter::Corner, 4> CornersOf(const Sprite& sprite, const Placement& place) {
  const Rect& area = sprite.area;
  const float scale = 1 / sprite.pixelsPerUnit;
  const Vec3 right = place.right * (area.width * scale), up = place.up * (area.height * scale);
  const Vec3 corner = place.origin + right * -sprite.pivot.x + up * -sprite.pivot.y;
  return {{{corner, {area.x, area.y}},
           {corner + up, {area.x, area.top()}},
           {corner + up + right, {area.right(), area.top()}},
           {corner + right, {area.right(), area.y}}}};
}

void SpriteRenderer::Draw(Painter& painter, const Camera& /*camera*/) {
  if (sprite && sprite->texture)
    painter.Quad(sprite->texture, CornersOf(*sprite, node().world()), color, material);
}
