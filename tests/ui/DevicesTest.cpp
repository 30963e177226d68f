#include <gtest/gtest.h>

#include "ui/Devices.h"

TEST(Devices, AreTallPhonesPhonesOrTablets) {
  using enum Devices::DeviceType;
  const struct {
    float width, height, dotsPerInch;
    Devices::DeviceType type;
  } cases[] = {
      {1080, 2400, 420, IPHONEX}, {1080, 2160, 100, IPHONEX}, {1000, 1900, 420, IPHONE},
      {1080, 1920, 420, IPHONE},  {1600, 2560, 240, IPAD},    {390, 520, 100, IPHONE},
  };
  for (const auto& each : cases)
    EXPECT_EQ(Devices::TypeOf(each.width, each.height, each.dotsPerInch), each.type) << each.width;
}
