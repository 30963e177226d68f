#pragma once

// What kind of screen the game is on. It is worked out once.
class Devices {
 public:
  enum class DeviceType {
    NONE,
    IPHONEX,  // a tall phone
    IPHONE,   // a phone
    IPAD,     // a tablet
  };
  static DeviceType GetDeviceType();
  static bool IsIPhoneX() { return GetDeviceType() == DeviceType::IPHONEX; }
  static bool IsPhone() { return GetDeviceType() == DeviceType::IPHONE; }
  static bool IsNotchDevice() { return IsIPhoneX(); }

  // What a screen of so many pixels is.
  static DeviceType TypeOf(float width, float height, float dotsPerInch);
};
