#include "ui/Devices.h"

#include <cmath>

#include "engine/ui/Screen.h"
#include "platform/Device.h"

Devices::DeviceType Devices::TypeOf(float width, float height, float dotsPerInch) {
  constexpr double tallRatio = 1.9;
  constexpr float largestPhone = 6.5f;  // across, in inches
  if (static_cast<double>(height / width) >= tallRatio) return DeviceType::IPHONEX;
  const float inches = std::sqrt(width * width + height * height) / dotsPerInch;
  return inches > largestPhone ? DeviceType::IPAD : DeviceType::IPHONE;
}

Devices::DeviceType Devices::GetDeviceType() {
  static const DeviceType type =
      TypeOf(Screen::Size().x, Screen::Size().y, static_cast<float>(Device::DotsPerInch()));
  return type;
}
