#include "engine/graphics/SpriteMask.h"

#include <algorithm>

#include "engine/ComponentKind.h"
#include "engine/graphics/SpriteCorners.h"

namespace {
const ComponentType<SpriteMask> type;
std::vector<SpriteMask*> visible;
}  // namespace

const std::vector<SpriteMask*>& SpriteMask::All() { return visible; }

void SpriteMask::OnEnable() { visible.push_back(this); }
void SpriteMask::OnDisable() { std::erase(visible, this); }

void SpriteMask::Draw(Painter& painter) const {
  if (sprite && sprite->texture) painter.Quad(sprite->texture, CornersOf(*sprite, node().world()), Color{});
}
