#pragma once

#include "engine/graphics/Sprite.h"
#include "engine/graphics/Texture.h"

class SpriteXT {
 public:
  // The whole texture, held in its middle; null for none.
  static SpritePointer CreateSprite(const TexturePointer& texture);
};
