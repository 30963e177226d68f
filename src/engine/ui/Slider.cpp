#include "engine/ui/Slider.h"

#include <algorithm>
#include <cmath>

#include "engine/ui/OnScreen.h"

namespace {
const ComponentType<Slider, Selectable> type;
}

void Slider::SetValue(float newValue) {
  const float before = value;
  SetValueQuietly(newValue);
  if (value != before) changed.Raise(value);
}

void Slider::SetValueQuietly(float newValue) {
  if (std::isnan(newValue)) newValue = min;
  value = std::clamp(wholeNumbers ? std::round(newValue) : newValue, min, std::max(min, max));
  ShowValue();
}

void Slider::SetRange(float newMin, float newMax) {
  min = newMin, max = newMax;
  SetValue(value);
}

bool Slider::TakesDrag(Vec2 direction) const {
  return Interactable() && (std::abs(direction.y) > std::abs(direction.x)) == vertical;
}
void Slider::OnDrag(const Finger& finger) { Follow(finger); }

void Slider::Follow(const Finger& finger) {
  const Node* moving = handle ? handle.get() : fill.get();
  if (!moving) return;
  const Node& way = *moving->parent();
  const Vec2 point = OnScreen::ToLocal(way, finger.position);
  const Rect area = way.rect();
  const float part = vertical ? (point.y - area.y) / area.height : (point.x - area.x) / area.width;
  SetValue(min + std::clamp(part, 0.0f, 1.0f) * (max - min));
}

void Slider::ShowValue() {
  const float part = max > min ? (value - min) / (max - min) : 0;
  const auto along = [this](float at, float across) {
    return vertical ? Vec2{across, at} : Vec2{at, across};
  };
  if (fill) {
    // Less long than high, it would stick out of the round end of its bar.
    const Vec2 way = fill->parent()->size();
    const float least = std::min(way.x, way.y) / std::max({way.x, way.y, 1.0f});
    fill->SetAnchors({0, 0}, along(part > 0 ? std::max(part, least) : 0, 1));
  }
  if (!handle) return;
  const Vec2 low = handle->anchorMin(), high = handle->anchorMax();
  handle->SetAnchors(along(part, vertical ? low.x : low.y), along(part, vertical ? high.x : high.y));
}
