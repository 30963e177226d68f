#pragma once

#include <span>

#include "engine/Component.h"
#include "engine/graphics/Painter.h"

class Camera;

enum class CanvasMode {
  Overlay,  // over everything, in the screen's own pixels
  Camera,   // before a camera, as large as what it shows
  World,    // wherever its node stands, like a sprite
};
const ValueType& TypeOf(Tag<CanvasMode>);

enum class CanvasScaling {
  Expand,  // as large as the reference size or larger, on any screen
  ConstantPixels,
};
const ValueType& TypeOf(Tag<CanvasScaling>);

// Shows the controls below its node and lets fingers reach them. A canvas below another one only has an order
// and touches of its own.
class Canvas : public Component {
 public:
  CanvasMode mode = CanvasMode::Overlay;
  // Greater ones are drawn later.
  int sortingOrder = 0;
  bool takesTouches = true;

  CanvasScaling scaling = CanvasScaling::Expand;
  Vec2 referenceSize{1080, 1920};
  float pixelsPerUnit = 1;  // with constant pixels
  // Keeps the controls away from notches and round corners.
  bool insideSafeArea = false;

  Ref<Camera> camera;
  float planeDistance = 100;
  FIELDS(mode, sortingOrder, takesTouches, scaling, referenceSize, pixelsPerUnit, insideSafeArea,
         planeDistance)
};

// All canvases together, for the main loop.
namespace Canvases {

// Sizes canvases by the screen and carries out all layouts that were asked for.
void LayOut();

// Takes down the overlay canvases in their order.
void DrawOverlays(Painter& painter);

}  // namespace Canvases
