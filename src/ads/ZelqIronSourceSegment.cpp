/*
 * Describes the player to the ad kit by the levels played in all modes together, and the device by
 * its screen density and memory class.
 */
#include "ads/ZelqIronSourceSegment.h"

#include "base/Saturate.h"
#include "base/Text.h"
#include "platform/Ads.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"

void ZelqIronSourceSegment::InitSegment() {
  Ads::SetSegment({.level = GetLevelPlayed(),
                   .details = {{"screendensity", ToText(Device::DotsPerInch())},
                               {"maxram", ToText(GetSystemMemoryForSegment())}}});
}

int ZelqIronSourceSegment::GetSystemMemoryForSegment() {
  for (const int size : {1000, 1500, 2000, 3000, 4000, 6000, 8000}) {
    // The sizes ascend, so the first that fits is the nearest: 3500 gives 4000, while 9000 fits
    // none and gives 16000.
    if (Device::MemoryMegabytes() <= size) return size;
  }
  return 16000;
}

int ZelqIronSourceSegment::GetLevelPlayed() {
  using Game = ZelqGameConstants;
  // Summed in 64 bits, as three large counters could overflow an int before the result is brought
  // into range.
  return Saturated<int>(int64_t{Game::LevelsPlayed} + Game::MultiPlayerLevelsPlayed +
                        Game::SuperStatStudioLevelsPlayed);
}
