#pragma once

#include "engine/graphics/Sprite.h"
#include "engine/ui/CanvasPart.h"

// A component that a canvas draws, filling its node's rectangle.
class Graphic : public CanvasPart {
 public:
  static constexpr bool makesNode = true;

  Color color;
  bool takesTouches = true;
  FIELDS(color, takesTouches)

  bool TakesTouches() const override { return takesTouches; }

  // The tint is that of all groups around it, and fades it; its own colour comes on top.
  virtual void Draw(Painter& painter, Color tint) = 0;

  // How large it would like to be, for layouts; nothing when it doesn't care.
  virtual Vec2 PreferredSize() const { return {}; }
  // How tall it would like to be when it is that wide.
  virtual float PreferredHeight(float /*width*/) const { return PreferredSize().y; }
};
