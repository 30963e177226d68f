#pragma once

#include <cstdint>
#include <vector>

#include "platform/Pictures.h"

// Roughly where a picture is clear and where nothing shines through it, so that neither its clear parts nor
// what its solid ones hide need be drawn.
class Opacity {
 public:
  enum class Kind { Clear, Mixed, Solid };

  // Nothing is known: all of it is mixed.
  Opacity() = default;
  // Safe on any thread.
  explicit Opacity(const Pixels& picture);

  // How a rectangle looks, in pixels from the upper left corner. Beyond the picture its edges go on.
  Kind Within(float left, float top, float right, float bottom) const;

 private:
  static constexpr int cell = 4;

  // How many cells lie above and to the left of a point between cells.
  struct Count {
    int clear = 0, solid = 0;
  };
  const Count& At(int column, int row) const {
    const int index = row * (columns_ + 1) + column;
    return counts_[static_cast<size_t>(index)];
  }

  int columns_ = 0, rows_ = 0;
  std::vector<Count> counts_;
};
