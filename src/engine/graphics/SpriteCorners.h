#pragma once

#include <array>

#include "engine/graphics/Painter.h"
#include "engine/graphics/Sprite.h"

// Where a sprite's corners lie when its pivot stands at the origin of this placement, one unit being so many
// of its pixels.
std::array<Painter::Corner, 4> CornersOf(const Sprite& sprite, const Placement& place);
