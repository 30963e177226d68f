#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "base/Fields.h"

// How a number was spread over many frames, to a few percent; the memory it needs never grows.
struct Spread {
  int count = 0;
  float greatest = 0;
  std::vector<int> classes;
  FIELDS(count, greatest, classes)

  void Add(float value);
  // What this part of the values did not exceed.
  float Quantile(float part) const;
};

// Measures how well the game runs, for the reports that scripts ask for.
struct Statistics {
  Spread milliseconds;  // of the main thread's processor time
  Spread allocations;   // by the main thread
  float firstFrame = 0;
  FIELDS(milliseconds, allocations, firstFrame)

  void FrameBegins();
  // All is ready for the graphics driver.
  void FrameIsReady();
  // New pictures on their way into the graphics memory count too.
  void FrameEnds(bool isShown);

  // One line of JSON on the time since the last report.
  std::string TakeReport();

 private:
  double beganAt_ = 0, readyAfter_ = 0, processBefore_ = 0;
  int64_t allocatedBefore_ = 0, drawnBefore_ = 0;
};
