#pragma once

#include "engine/ui/Graphic.h"

// Shows a texture as it is: a picture from outside, or what a camera sees.
class RawImage : public Graphic {
 public:
  std::shared_ptr<Texture> texture;
  // The part that is shown, in fractions of the texture.
  Rect part{0, 0, 1, 1};
  bool keepAspect = false;
  FIELDS(part, keepAspect)

  void Draw(Painter& painter, Color tint) override;
};
