#include "engine/graphics/Opacity.h"

#include <algorithm>
#include <cstring>

Opacity::Opacity(const Pixels& picture)
    : columns_((picture.width + cell - 1) / cell), rows_((picture.height + cell - 1) / cell) {
  counts_.resize(static_cast<size_t>((columns_ + 1) * (rows_ + 1)));
  const auto width = static_cast<size_t>(picture.width);
  std::vector<uint32_t> line(width), any(width),
      all(width);  // the bits of each column of pixels, within a row of cells
  for (int row = 0; row < rows_; ++row) {
    std::ranges::fill(any, 0);
    std::ranges::fill(all, ~0u);
    for (int y = row * cell; y < std::min((row + 1) * cell, picture.height); ++y) {
      std::memcpy(line.data(), picture.bytes.data() + static_cast<size_t>(y) * width * 4, width * 4);
      for (size_t x = 0; x < width; ++x) any[x] |= line[x], all[x] &= line[x];
    }
    Count left;
    for (int column = 0; column < columns_; ++column) {
      uint32_t anyHere = 0, allHere = ~0u;
      for (auto x = static_cast<size_t>(column * cell); x < std::min<size_t>((column + 1) * cell, width); ++x)
        anyHere |= any[x], allHere &= all[x];
      left.clear += anyHere == 0;
      left.solid += allHere >> 24 == 255;
      const Count& above = At(column + 1, row);
      counts_[static_cast<size_t>((row + 1) * (columns_ + 1) + column + 1)] = {above.clear + left.clear,
                                                                               above.solid + left.solid};
    }
  }
}

Opacity::Kind Opacity::Within(float left, float top, float right, float bottom) const {
  if (counts_.empty()) return Kind::Mixed;
  const auto cellOf = [](float pixel, int cells) {
    return static_cast<int>(std::max(0.f, std::min(static_cast<float>(cells - 1), pixel / cell)));
  };
  const int x0 = cellOf(left, columns_), x1 = cellOf(right, columns_) + 1;
  const int y0 = cellOf(top, rows_), y1 = cellOf(bottom, rows_) + 1;
  const auto isAll = [&](int Count::*kind) {
    return At(x1, y1).*kind - At(x0, y1).*kind - At(x1, y0).*kind + At(x0, y0).*kind == (x1 - x0) * (y1 - y0);
  };
  return isAll(&Count::solid) ? Kind::Solid : isAll(&Count::clear) ? Kind::Clear : Kind::Mixed;
}
