#pragma once

#include <array>

#include "engine/graphics/Opacity.h"
#include "platform/Pictures.h"

// A picture made ready for the graphics memory: in full, half and quarter size, and with its edges repeated
// outwards, so that neighbours on a page don't shine in.
struct PictureLevels {
  static constexpr int count = 3;
  // At full size. Two pixels are half a pixel of the smallest level, which is as far as smoothing looks.
  static constexpr int border = 2;

  std::array<Pixels, count> levels;
  Opacity opacity;  // without the borders

  // A side with its borders, such that the smallest level has whole pixels. Never a power of two: some
  // drivers compile their drawing code anew for those.
  static constexpr int Extent(int side) {
    const int extent = (side + 2 * border + 3) / 4 * 4;
    return (extent & (extent - 1)) == 0 ? extent + 4 : extent;
  }

  // Safe on any thread.
  static PictureLevels Of(Pixels picture);

  int width() const { return levels[0].width; }
  int height() const { return levels[0].height; }
};
