#pragma once

#include "engine/Component.h"
#include "engine/graphics/Painter.h"

// A component that a canvas draws, filling its node's rectangle.
class Graphic : public Component {
 public:
  static constexpr bool makesNode = true;

  Color color;
  bool takesTouches = true;
  FIELDS(color, takesTouches)

  // The tint holds this graphic's colour and the fading of all groups around it.
  virtual void Draw(Painter& painter, Color tint) = 0;
  // How large it would like to be, for layouts; nothing when it doesn't care.
  virtual Vec2 PreferredSize() const { return {}; }
  // How tall it would like to be when it is that wide.
  virtual float PreferredHeight(float /*width*/) const { return PreferredSize().y; }

 protected:
  void OnEnable() override;
  void OnDisable() override;
};
