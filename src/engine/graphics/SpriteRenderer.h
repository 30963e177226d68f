#pragma once

#include "engine/Component.h"
#include "engine/graphics/Drawable.h"
#include "engine/graphics/Sprite.h"

// Shows a sprite where its node stands in the world.
class SpriteRenderer : public Component, private Drawable {
 public:
  SpritePointer sprite;  // null: nothing
  Color color;
  SortingLayer sortingLayer;
  int sortingOrder = 0;
  MaskInteraction maskInteraction = MaskInteraction::None;
  Material material;
  FIELDS(sprite, color, sortingLayer, sortingOrder, maskInteraction, material)

 protected:
  void OnEnable() override { Appear(); }
  void OnDisable() override { Disappear(); }

 private:
  Order DrawingOrder() const override { return {sortingLayer, sortingOrder, maskInteraction}; }
  const Node& Stand() const override { return node(); }
  void Draw(Painter& painter, const Camera& camera) override;
};
