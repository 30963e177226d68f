#pragma once

#include <string_view>
#include <utility>

#include "base/Text.h"
#include "engine/Node.h"
#include "ui/Devices.h"

// How large figures are on a tall phone, on a phone and on a tablet.
struct DeviceScales {
  float tallPhone, phone, tablet;
};

inline void ScaleForDevice(Node& node, const DeviceScales& scales) {
  switch (Devices::GetDeviceType()) {
    case Devices::DeviceType::IPHONEX: return node.SetScale(scales.tallPhone);
    case Devices::DeviceType::IPHONE: return node.SetScale(scales.phone);
    case Devices::DeviceType::IPAD: return node.SetScale(scales.tablet);
    case Devices::DeviceType::NONE: return;
  }
}

// Some poses stand in the middle and at a height of their own on some screens.
inline Vec3 PlaceForStyling(std::string_view model, Vec3 place) {
  constexpr float lift = 0.3f;
  if (place.y < lift) place.y += lift;
  const std::pair<std::string_view, float> onTablets[] = {
      {"brm_b", place.y + 0.35f}, {"brd_c", 0.5f},           {"brd_g", 0.5f},          {"brdxxl_a", 0.4f},
      {"brd_f", 0.45f},           {"brm_c", place.y + lift}, {"brd_d", place.y + lift}};
  using enum Devices::DeviceType;
  const Devices::DeviceType device = Devices::GetDeviceType();
  for (const auto& [pose, y] : onTablets)
    if (device == IPAD && Contains(model, pose)) return {0, y, place.z};
  if ((device == IPHONE || device == IPHONEX) && Contains(model, "brd_a")) return {0, 0.1f, place.z};
  return place;
}
