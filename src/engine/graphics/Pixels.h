#pragma once

#include <cstdint>
#include <vector>

// A picture in memory: rows from the top, four bytes a pixel (red, green, blue, alpha), the colours already
// multiplied with the alpha.
struct Pixels {
  int width = 0, height = 0;
  std::vector<uint8_t> bytes;
};
