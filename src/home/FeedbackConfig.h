#pragma once

#include <cstdint>

#include "base/Fields.h"

// When the form for feedback comes by itself: every so many levels until one was sent. Who closes it has
// peace for a day, and after the third time for good.
class FeedbackConfig {
 public:
  struct ProgressData {
    int count = 0;         // forms that were closed
    int64_t nextOpen = 0;  // on the game's clock; 0: no wait
    FIELDS(count, nextOpen)
  };

  static constexpr int totalAttempt = 3;
  static constexpr int64_t nextIntervalTime = 86'400;  // in seconds
  int appFeedBackLevel = 0;                            // 0 or less: never
  ProgressData progressData;

  void InitConfig();
  void OnRemoteConfigLoaded();
  bool CanShowFeedback() const;
  void OnFeedbackClosed();
};
