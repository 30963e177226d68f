#pragma once

#include "engine/Geometry.h"

// A finger, or the mouse, as the controls under it see it. Places are pixels of the screen.
struct Finger {
  int number = 0;
  Vec2 position;
  Vec2 pressedAt;
  Vec2 moved;  // since the last frame
};

// What a component adds to its bases to be pressed and tapped. A finger tells the nearest node with such
// components, from the graphic under it upwards.
class PressListener {
 public:
  virtual void OnPress(const Finger&) {}
  // Wherever the finger is by then, and also when the press has become a drag of something else.
  virtual void OnRelease(const Finger&) {}
  // Released where it was pressed.
  virtual void OnTap(const Finger&) {}

 protected:
  ~PressListener() = default;
};

// Something that can be dragged. The drag goes on outside of it until the finger is lifted.
class DragListener {
 public:
  // A finger has come down on it. True when it was moving by itself and the touch only stops it.
  virtual bool CatchesPress() const { return false; }
  virtual void OnTouchDown(const Finger&) {}
  // False leaves a drag that begins in this direction to those further up.
  virtual bool TakesDrag(Vec2 /*direction*/) const { return true; }
  virtual void OnDragBegin(const Finger&) {}
  virtual void OnDrag(const Finger&) {}
  virtual void OnDragEnd(const Finger&) {}

 protected:
  ~DragListener() = default;
};
