#pragma once

#include <cstdint>

#include "engine/app/RunOptions.h"
#include "engine/app/Statistics.h"

// What is handed on when a script ends the game and starts it again on the same data.
struct Continuation {
  RunOptions options;
  bool ownsData = false;  // the data folder was made for this script, and goes with it
  int nextCommand = 0;
  int64_t deviceMilliseconds = 0;
  Statistics statistics;
  FIELDS(options, ownsData, nextCommand, deviceMilliseconds, statistics)

  // Takes this process's place at once, as if it had crashed: nothing more of it runs.
  [[noreturn]] void StartAnew() const;

  // A first start when the arguments are a person's. Throws std::invalid_argument as RunOptions::Of does.
  static Continuation Of(int count, const char* const* arguments);
};
