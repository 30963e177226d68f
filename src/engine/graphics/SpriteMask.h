#pragma once

#include "engine/Component.h"
#include "engine/graphics/Sprite.h"

class Painter;

// The opaque part of its sprite says where things that heed masks are seen. Itself it isn't. Only what has
// one of these sorting orders heeds it.
class SpriteMask : public Component {
 public:
  SpritePointer sprite;
  int lowestOrder = -1000, highestOrder = 1000;
  FIELDS(sprite, lowestOrder, highestOrder)

  bool Concerns(int sortingOrder) const {
    return lowestOrder <= sortingOrder && sortingOrder <= highestOrder;
  }

  void Draw(Painter& painter) const;

  static const std::vector<SpriteMask*>& All();

 protected:
  void OnEnable() override;
  void OnDisable() override;
};
