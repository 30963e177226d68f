#pragma once

#include "engine/ui/Selectable.h"

// A number that is set by dragging a handle. One that isn't interactable is a progress bar.
class Slider : public Selectable, public DragListener {
 public:
  float value = 0, min = 0, max = 1;
  bool wholeNumbers = false;
  bool vertical = false;
  // The fill is stretched from the low end to the value, the handle stands at the value; both within their
  // parents.
  Maybe<Node> fill, handle;
  Event<float> changed;
  FIELDS(value, min, max, wholeNumbers, vertical, fill, handle, changed)

  Slider() { squeeze = 0; }

  // Keeps the value between min and max, and tells when it has changed.
  void SetValue(float newValue);
  void SetValueQuietly(float newValue);
  void SetRange(float newMin, float newMax);

  bool TakesDrag(Vec2 direction) const override;
  void OnDrag(const Finger& finger) override;

 protected:
  void OnEnable() override { ShowValue(); }
  void OnFieldsSet() override { SetValueQuietly(value); }
  void Tapped(const Finger& finger) override { Follow(finger); }

 private:
  void Follow(const Finger& finger);
  void ShowValue();
};
