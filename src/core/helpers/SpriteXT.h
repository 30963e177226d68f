#pragma once

#include <string>

#include "engine/Routine.h"
#include "engine/graphics/Sprite.h"
#include "engine/graphics/Texture.h"

class SpriteXT {
 public:
  // The whole texture, held in its middle; null for none.
  static SpritePointer CreateSprite(const TexturePointer& texture, const std::string& name = {});
  // Reads a file of the data folder; null when it is missing.
  static SpritePointer LoadPNG(const std::string& path);
  // Ends when the picture can be seen, so that what it takes the place of may go; false: it is broken.
  static RoutineFor<bool> Arrive(SpritePointer picture);
};
