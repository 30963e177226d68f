#pragma once

#include "base/Event.h"
#include "engine/ui/Selectable.h"

// A number that is set by dragging a handle. Without a handle, or not interactable, it is a progress bar.
class Slider : public Selectable, public DragListener {
 public:
  float value = 0, min = 0, max = 1;
  bool wholeNumbers = false;
  bool vertical = false;
  // Stretched from the low end to the value; placed at the value. Both lie in parents as long as the way.
  Ref<Node> fill, handle;
  FIELDS(value, min, max, wholeNumbers, vertical, fill, handle)
  Event<float> changed;

  // Keeps the value between min and max, and tells when it has changed.
  void SetValue(float newValue);
  void SetValueQuietly(float newValue);
};
