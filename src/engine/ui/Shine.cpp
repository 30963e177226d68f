#include "engine/ui/Shine.h"

#include <cmath>

#include "base/Clock.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Decoration.h"
#include "engine/ui/Image.h"

namespace {

const ComponentType<Shine, Graphic> type;

// Of the image's height: how wide the glint is, and how far it leans to the right.
constexpr float width = 1, slant = 0.5f;

}  // namespace

void Shine::OnEnable() { since_ = Clock::RealTime(); }

void Shine::Draw(Painter& painter, Color tint) {
  auto* image = Get<Image>();
  const auto passed = static_cast<float>(std::fmod(Clock::RealTime() - since_, every));
  const float share = (passed - (every - crossing)) / crossing;
  if (!image || share <= 0 || Decoration::Rests(node())) return;

  const Rect area = node().rect();
  const Placement& place = node().world();
  const float reach = area.height * (width + slant);
  const float middle = area.x - reach / 2 + share * (area.width + reach);
  const auto corner = [&](float x, float part) {
    const float lean = area.height * slant * (part - 0.5f);
    return Painter::Corner{place.Apply({middle + x + lean, area.y + part * area.height, 0}), {}};
  };
  const Color light = color * tint * Color{1, 1, 1, strength}, none{light.r, light.g, light.b, 0};
  const float half = area.height * width / 2;

  painter.BeginMask();
  image->Draw(painter, {});
  painter.UseMask();
  painter.Quad(nullptr, {corner(-half, 0), corner(-half, 1), corner(0, 1), corner(0, 0)},
               std::array{none, none, light, light});
  painter.Quad(nullptr, {corner(0, 0), corner(0, 1), corner(half, 1), corner(half, 0)},
               std::array{light, light, none, none});
  painter.EndMask();
}
