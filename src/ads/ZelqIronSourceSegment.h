#pragma once

// Tells the ad kit what kind of player watches, and on what kind of device.
struct ZelqIronSourceSegment {
  static void InitSegment();
  // In megabytes, rounded up to one of a few sizes.
  static int GetSystemMemoryForSegment();
  static int GetLevelPlayed();
};
