#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "draw/Drawing.h"

// Finished pixels, premultiplied (0xAARRGGBB), and the place of their upper left corner in the frame they
// were drawn for.
struct Picture {
  int x = 0, y = 0;
  int width = 0, height = 0;
  std::vector<uint32_t> pixels;

  Picture() = default;
  Picture(int left, int top, int w, int h, uint32_t pixel = 0)
      : x(left), y(top), width(w), height(h), pixels(size_t(w) * h, pixel) {}

  uint32_t* Row(int row) { return pixels.data() + size_t(row) * width; }
  const uint32_t* Row(int row) const { return pixels.data() + size_t(row) * width; }
};

// Draws what lies inside the frame, at `scale` pixels a unit. Only the part that holds something is drawn and
// kept.
Picture Render(const Drawing& drawing, const Box& frame, double scale = 1);

Picture CutToContent(const Picture& picture);
Picture Resized(const Picture& picture, int width, int height);
// Lays one picture over another, at its own place.
void Lay(Picture& below, const Picture& above);
