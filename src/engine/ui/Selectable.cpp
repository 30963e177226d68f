#include "engine/ui/Selectable.h"

#include <algorithm>

#include "base/Clock.h"
#include "engine/ui/CanvasGroup.h"

namespace {

const ComponentType<Selectable> type;

constexpr double secondsToGiveWay = 0.15;

// The same view, with everything drawn smaller about a point.
Projection Squeezed(const Projection& view, Vec3 about, float scale) {
  const auto squeeze = [&](const std::array<float, 4>& row) {
    const float fixed = row[0] * about.x + row[1] * about.y + row[2] * about.z;
    return std::array{row[0] * scale, row[1] * scale, row[2] * scale, row[3] + fixed * (1 - scale)};
  };
  return {squeeze(view.x), squeeze(view.y), squeeze(view.depth)};
}

}  // namespace

bool Selectable::Interactable() const { return interactable && CanvasGroup::AllowUse(node()); }

bool Selectable::Surround(Surroundings& around) {
  around.interactable = around.interactable && interactable;
  around.tint =
      around.tint * (around.interactable ? Lerp(normalColor, pressedColor, Pressure()) : disabledColor);
  return true;
}

void Selectable::BeginDrawing(Painter& painter, const Surroundings&) {
  outside_ = painter.projection();
  const float scale = 1 - squeeze * Pressure();
  if (scale == 1) return;
  const Vec2 middle = node().rect().center();
  painter.SetProjection(Squeezed(outside_, node().world().Apply({middle.x, middle.y, 0}), scale));
}
void Selectable::EndDrawing(Painter& painter) { painter.SetProjection(outside_); }

void Selectable::OnPress(const Finger&) {
  if (Interactable()) SetPressed(true);
}
void Selectable::OnRelease(const Finger&) {
  if (pressed_) SetPressed(false);
}
void Selectable::OnTap(const Finger& finger) {
  if (Interactable()) Tapped(finger);
}

void Selectable::SetPressed(bool pressed) {
  pressureThen_ = Pressure();
  pressed_ = pressed;
  changedAt_ = Clock::RealTime();
}

// From 0 to 1 under a finger, and back.
float Selectable::Pressure() const {
  if (changedAt_ < 0) return 0;
  const auto t = static_cast<float>(std::min(1.0, (Clock::RealTime() - changedAt_) / secondsToGiveWay));
  return Lerp(pressureThen_, pressed_ ? 1.0f : 0.0f, 1 - (1 - t) * (1 - t));
}
