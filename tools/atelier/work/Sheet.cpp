#include "work/Sheet.h"

#include <algorithm>

#include "work/Workers.h"

Picture MakeSheet(int columns, size_t count, const std::function<Picture(size_t)>& make) {
  constexpr uint32_t ground = 0xfffdf3f6;
  columns = std::min(columns, int(count));
  std::vector<Picture> pictures(count);
  InParallel(count, [&](size_t i) { pictures[i] = make(i); });
  int width = 0, height = 0;
  for (const Picture& picture : pictures) {
    width = std::max(width, picture.width);
    height = std::max(height, picture.height);
  }
  int rows = int((count + columns - 1) / columns);
  Picture sheet(0, 0, width * columns, height * rows, ground);
  for (size_t i = 0; i < count; ++i) {
    pictures[i].x = width * int(i % columns) + (width - pictures[i].width) / 2;
    pictures[i].y = height * int(i / columns) + (height - pictures[i].height) / 2;
    Lay(sheet, pictures[i]);
  }
  return sheet;
}
