#pragma once

#include "engine/Tween.h"
#include "engine/ui/ScrollView.h"

// How a list of levels scrolls and pages, and which of its positions need a tile just now. However long the
// list is, a pool of a few tiles serves it.
class ScrollContentHandler {
 public:
  static constexpr int poolSize = 15;

  // `pitch`: from one tile to the next. `margin`: the room before the first and after the last.
  void ExpandContainer(ScrollView& scroll, int count, float pitch, float margin);

  // Both ends belong to it.
  struct Window {
    int first, last;
    bool Has(int position) const { return position >= first && position <= last; }
  };
  // What is seen, and a few more, which so have their pictures when they come into sight.
  Window Needed() const;
  // Where a tile's middle is, from the upper edge of the content.
  Vec2 PlaceOf(int position) const { return {0, -margin_ - pitch_ * (static_cast<float>(position) + 0.5f)}; }

  int PositionAtTop() const;
  bool HasMoreAbove() const { return PositionAtTop() > 0; }
  bool HasMoreBelow() const { return Seen().last < count_; }

  void AutoScrollToItem(int position) { m_scrollRect->content->SetAnchoredPosition({0, OffsetOf(position)}); }
  void GlideTo(int position, float seconds = 0.6f);
  void TurnPages(int pages) { GlideTo(PositionAtTop() + pages * page); }

 private:
  static constexpr int page = 10;

  Window Seen() const;
  float OffsetOf(int position) const;

  Ref<ScrollView> m_scrollRect;
  int count_ = 0;
  float pitch_ = 1, margin_ = 0;
  Tween glide_;
  // Where the last frame has left the content.
  Vec2 glidedTo_;
};
