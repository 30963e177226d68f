#pragma once

#include <vector>

// Finds room for small pictures and labels on square pages that they share, so that a whole screen can be
// drawn from one texture. A page is cut into shelves, a shelf into spans; what is given back joins its free
// neighbours.
class Pages {
 public:
  // No power of two: some drivers compile their drawing code anew for those.
  static constexpr int side = 1020;

  struct Place {
    int page = 0, x = 0, y = 0;
  };

  // Sides in multiples of four, at most that of a page.
  Place Reserve(int width, int height);
  void Release(const Place& place);

  int count() const { return static_cast<int>(pages_.size()); }
  // How many pages the reserved places would fill.
  float used() const { return static_cast<float>(usedArea_) / (side * side); }

 private:
  struct Span {
    int x, width;
    bool free;
  };
  struct Shelf {
    int y, height;
    std::vector<Span> spans;
    bool empty() const { return spans.size() == 1 && spans[0].free; }
  };
  using Page = std::vector<Shelf>;

  static Span* FindSpan(Shelf& shelf, int width);
  Shelf* FindShelf(int width, int height, int& page);

  std::vector<Page> pages_;
  long usedArea_ = 0;
};
