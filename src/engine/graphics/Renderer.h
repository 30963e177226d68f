#pragma once

#include "engine/graphics/Painter.h"
#include "engine/graphics/Pixels.h"

// The one place that talks to the graphics driver.
class Renderer {
 public:
  // Draws what the painter has taken down, into the window.
  static void Send(const Painter& painter, Color background);

  // What is drawn at present: a rectangle of the window, in pixels from its lower left corner.
  static Pixels Read(int x, int y, int width, int height);

  static void Release(unsigned texture);

 private:
  static void Upload(Texture& texture);
};
