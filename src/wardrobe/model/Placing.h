#pragma once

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
