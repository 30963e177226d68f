#include "levels/screens/ScrollContentHandler.h"

#include <algorithm>
#include <cmath>

void ScrollContentHandler::ExpandContainer(ScrollView& scroll, int count, float pitch, float margin) {
  m_scrollRect = scroll;
  count_ = count;
  pitch_ = pitch;
  margin_ = margin;
  Node& content = *scroll.content;
  content.SetSizeDelta({content.sizeDelta().x, pitch * static_cast<float>(count) + 2 * margin});
}

ScrollContentHandler::Window ScrollContentHandler::Seen() const {
  const float top = m_scrollRect->content->anchoredPosition().y - margin_;
  return {static_cast<int>(std::floor(top / pitch_)),
          static_cast<int>(std::floor((top + m_scrollRect->node().size().y) / pitch_))};
}

ScrollContentHandler::Window ScrollContentHandler::Needed() const {
  constexpr int ahead = 2;
  const Window seen = Seen();
  const int first = std::max(seen.first - ahead, 0);
  return {first, std::min({seen.last + ahead, count_ - 1, first + poolSize - 1})};
}

int ScrollContentHandler::PositionAtTop() const {
  return static_cast<int>(std::round(m_scrollRect->content->anchoredPosition().y / pitch_));
}

// The foot of the level before it still shows.
float ScrollContentHandler::OffsetOf(int position) const {
  constexpr float glimpse = 0.2f;
  const float most = std::max(m_scrollRect->content->size().y - m_scrollRect->node().size().y, 0.f);
  return std::clamp(pitch_ * (static_cast<float>(position) - glimpse), 0.f, most);
}

void ScrollContentHandler::GlideTo(int position, float seconds) {
  Node& content = *m_scrollRect->content;
  glide_.Stop();
  m_scrollRect->SetVelocity({});
  glidedTo_ = content.anchoredPosition();
  const auto step = [this, &content](float y) {
    // A finger that has moved it meanwhile keeps it.
    if (content.anchoredPosition() != glidedTo_) return glide_.Stop();
    content.SetAnchoredPosition(glidedTo_ = {0, y});
  };
  glide_ = Number(*m_scrollRect, glidedTo_.y, OffsetOf(position), seconds, step, Ease::InOutCubic);
}
