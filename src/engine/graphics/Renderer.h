#pragma once

#include "engine/graphics/Painter.h"
#include "platform/Pictures.h"

// Hands to the graphics driver what has been taken down.
class Renderer {
 public:
  static void Send(const Painter& painter);
  static int DrawCalls();  // of the last time

  // What was drawn last: a rectangle in pixels from the lower left corner, of a texture that cameras draw
  // into, or of the window.
  static Pixels Read(const Texture* target, int x, int y, int width, int height);

 private:
  static void BeginPass(const Painter::Pass& pass);
};
