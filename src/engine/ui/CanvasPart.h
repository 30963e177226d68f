#pragma once

#include "engine/Component.h"
#include "engine/graphics/Painter.h"

// What the parts of a canvas hand down to everything that they surround.
struct Surroundings {
  Color tint;
  bool interactable = true;
  bool touchable = true;
};

// A component that a canvas must know of: one that it draws, or one that changes how others are drawn and
// touched.
class CanvasPart : public Component {
 public:
  enum class Surrounds { Nothing, NodeAndBelow, Below };
  virtual Surrounds surrounds() const { return Surrounds::Nothing; }

  // Whether fingers on the node's rectangle are for it, or for what lies behind it.
  virtual bool TakesTouches() const { return false; }

  // ---- Of those that surround others
  // False leaves them out.
  virtual bool Surround(Surroundings& /*around*/) { return true; }
  // Whether what lies outside of the node's rectangle can neither be seen nor touched.
  virtual bool Clips() const { return false; }
  virtual void BeginDrawing(Painter&, const Surroundings&) {}
  virtual void EndDrawing(Painter&) {}
};
