/*
 * Makes three sizes of a picture: Of takes its opacity, lets WithBorders widen it in place, then
 * has Halved make each smaller level from the one before. The opacity must come first, as the move
 * gives the bare picture away. Extent yields multiples of four, so both halvings come out even:
 * 104, 52, 26.
 */
#include "engine/graphics/PictureLevels.h"

#include <algorithm>
#include <cstring>
#include <utility>

namespace {

Pixels Blank(int width, int height) {
  return {width, height, std::vector<uint8_t>(static_cast<size_t>(width) * static_cast<size_t>(height) * 4)};
}

uint8_t* At(Pixels& pixels, int x, int y) {
  return pixels.bytes.data() +
         (static_cast<size_t>(y) * static_cast<size_t>(pixels.width) + static_cast<size_t>(x)) * 4;
}

// In place, from the last row to the first: fresh memory would take longer than all the rest.
Pixels WithBorders(Pixels picture) {
  constexpr int border = PictureLevels::border;
  const int innerWidth = picture.width, innerHeight = picture.height;
  const size_t row = static_cast<size_t>(innerWidth) * 4;
  picture.width = PictureLevels::Extent(innerWidth);
  picture.height = PictureLevels::Extent(innerHeight);
  picture.bytes.resize(static_cast<size_t>(picture.width) * static_cast<size_t>(picture.height) * 4);
  for (int y = picture.height; y-- > 0;) {
    // Beyond the picture the nearest row is repeated: with 10 rows and an extent of 20, rows 0 to
    // 2 take row 0, rows 11 to 19 take row 9.
    const int from = std::clamp(y - border, 0, innerHeight - 1);
    uint8_t* to = At(picture, border, y);
    // Row 0 overlaps its own target, hence memmove; the other rows land behind all that is still
    // to be read.
    std::memmove(to, picture.bytes.data() + static_cast<size_t>(from) * row, row);
    for (int x = 0; x < border; ++x) std::memcpy(At(picture, x, y), to, 4);
    for (int x = border + innerWidth; x < picture.width; ++x) std::memcpy(At(picture, x, y), to + row - 4, 4);
  }
  return picture;
}

// The mean of four pixels, two bytes at a time.
uint32_t Mean(uint32_t a, uint32_t b, uint32_t c, uint32_t d) {
  constexpr uint32_t odd = 0x00ff00ff, half = 0x00020002;
  // Each byte has 16 bits of room, and four times 255 plus 2 is only 1022. The 2 rounds: 1, 2, 2,
  // 2 give 9, and a quarter of that is 2.
  const uint32_t low = (a & odd) + (b & odd) + (c & odd) + (d & odd) + half;
  const uint32_t high = (a >> 8 & odd) + (b >> 8 & odd) + (c >> 8 & odd) + (d >> 8 & odd) + half;
  return (low >> 2 & odd) | (high >> 2 & odd) << 8;
}

Pixels Halved(const Pixels& picture) {
  Pixels result = Blank(picture.width / 2, picture.height / 2);
  const size_t row = static_cast<size_t>(picture.width) * 4;
  for (int y = 0; y < result.height; ++y) {
    const uint8_t* upper = picture.bytes.data() + static_cast<size_t>(y) * 2 * row;
    uint8_t* to = At(result, 0, y);
    for (int x = 0; x < result.width; ++x, upper += 8, to += 4) {
      uint32_t four[4];
      std::memcpy(four, upper, 8);
      std::memcpy(four + 2, upper + row, 8);
      const uint32_t mean = Mean(four[0], four[1], four[2], four[3]);
      std::memcpy(to, &mean, 4);
    }
  }
  return result;
}

}  // namespace

PictureLevels PictureLevels::Of(Pixels picture) {
  PictureLevels result;
  result.opacity = Opacity(picture);
  result.levels[0] = WithBorders(std::move(picture));
  for (size_t i = 1; i < count; ++i) result.levels[i] = Halved(result.levels[i - 1]);
  return result;
}
