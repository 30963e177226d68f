#include "engine/graphics/Pages.h"

#include <algorithm>

Pages::Span* Pages::FindSpan(Shelf& shelf, int width) {
  Span* best = nullptr;
  for (Span& span : shelf.spans) {
    if (span.free && span.width >= width && (!best || span.width < best->width)) best = &span;
  }
  return best;
}

// The lowest shelf that is high enough. One in use must not be much too high; an empty one is cut to size.
Pages::Shelf* Pages::FindShelf(int width, int height, int& page) {
  Shelf* best = nullptr;
  for (size_t i = 0; i < pages_.size(); ++i) {
    for (Shelf& shelf : pages_[i]) {
      const bool fits = shelf.height >= height && (shelf.empty() || shelf.height <= height + height / 4 + 4);
      const bool better = !best || (best->empty() && !shelf.empty()) ||
                          (best->empty() == shelf.empty() && shelf.height < best->height);
      if (!fits || !better || !FindSpan(shelf, width)) continue;
      best = &shelf;
      page = static_cast<int>(i);
    }
  }
  return best;
}

Pages::Place Pages::Reserve(int width, int height) {
  int page = 0;
  Shelf* shelf = FindShelf(width, height, page);
  if (!shelf) {
    page = count();
    pages_.push_back({{0, side, {{0, side, true}}}});
    shelf = &pages_.back()[0];
  }
  if (shelf->empty() && shelf->height > height) {
    std::vector<Shelf>& shelves = pages_[static_cast<size_t>(page)];
    const auto rest = shelves.insert(shelves.begin() + (shelf - shelves.data()) + 1,
                                     {shelf->y + height, shelf->height - height, {{0, side, true}}});
    shelf = &*(rest - 1);
    shelf->height = height;
  }

  Span* span = FindSpan(*shelf, width);
  const Place place{page, span->x, shelf->y};
  const int left = span->width - width;
  span->free = false;
  span->width = width;
  if (left > 0)
    shelf->spans.insert(shelf->spans.begin() + (span - shelf->spans.data()) + 1,
                        {place.x + width, left, true});
  usedArea_ += width * shelf->height;
  return place;
}

void Pages::Release(const Place& place) {
  Page& shelves = pages_[static_cast<size_t>(place.page)];
  const auto shelf = std::ranges::find(shelves, place.y, &Shelf::y);
  std::vector<Span>& spans = shelf->spans;
  const auto span = std::ranges::find(spans, place.x, &Span::x);
  usedArea_ -= span->width * shelf->height;
  span->free = true;

  // Free neighbours become one: first along the shelf, then the shelves themselves.
  const auto join = [](auto& row, auto at, auto isFree, auto grow) {
    const auto after = at + 1;
    if (after != row.end() && isFree(*after)) grow(*at, *after), row.erase(after);
    if (at != row.begin() && isFree(*(at - 1))) grow(*(at - 1), *at), row.erase(at);
  };
  join(
      spans, span, [](const Span& each) { return each.free; },
      [](Span& one, const Span& next) { one.width += next.width; });
  if (shelf->empty()) {
    join(
        shelves, shelf, [](const Shelf& each) { return each.empty(); },
        [](Shelf& one, const Shelf& next) { one.height += next.height; });
  }
}
