#include "styling/screens/Backdrop.h"

#include <algorithm>

#include "engine/ComponentKind.h"

static const ComponentType<Backdrop, SpriteRenderer> type;

Vec2 Backdrop::Size() const { return sprite->size() * (1 / sprite->pixelsPerUnit); }

void Backdrop::StandUnder(float feet, float figureScale, const Rect& view) {
  // So much of the picture's height lies below the feet, and so much below what stands behind the floor.
  constexpr float floor = 0.19f, wall = 0.36f;
  if (!sprite) return;
  const Vec2 size = Size();
  const float scale =
      std::max({1.0f, 2 * std::max(-view.x, view.right()) / size.x, (feet - view.y) / (floor * size.y),
                (view.top() - feet) / ((1 - floor) * size.y)});
  // In a place that is large beside her she stands farther back, or she would be seen on its floor alone.
  const float back = (wall - floor) * size.y * (scale - figureScale);
  const float room = (1 - floor) * size.y * scale - (view.top() - feet);
  node().SetScale(scale);
  node().SetPosition({0, feet + (0.5f - floor) * size.y * scale - std::max(0.0f, std::min(back, room)), 0});
}

void Backdrop::HangBehind(const Rect& view) {
  if (!sprite) return;
  node().SetScale(std::max(view.width / Size().x, view.height / Size().y));
  node().SetPosition({view.center().x, view.center().y, 0});
}
