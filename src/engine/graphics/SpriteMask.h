#pragma once

#include "engine/Component.h"
#include "engine/graphics/Sprite.h"

class Painter;

// The opaque part of its sprite says where things that heed masks are seen. Itself it isn't.
class SpriteMask : public Component {
 public:
  SpritePointer sprite;
  FIELDS(sprite)

  void Draw(Painter& painter) const;

  static const std::vector<SpriteMask*>& All();

 protected:
  void OnEnable() override;
  void OnDisable() override;
};
