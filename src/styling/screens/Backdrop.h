#pragma once

#include "engine/References.h"
#include "engine/graphics/SpriteRenderer.h"

// The place in which the model stands. Whatever the camera shows of it, no edge of its picture is seen.
class Backdrop final : public SpriteRenderer {
 public:
  void Show(SpritePointer picture) { sprite = std::move(picture); }

  // `view`: what the camera sees, in the world. Its floor stays under the feet.
  void StandUnder(float feet, float figureScale, const Rect& view);
  // Behind a portrait, where no floor is seen: as much of it as the view has room for.
  void HangBehind(const Rect& view);

 private:
  Vec2 Size() const;
};
