#pragma once

#include <cstdint>
#include <functional>

#include "engine/References.h"
#include "engine/ui/Text.h"

// A small tag with the time that is left until something happens.
class TimerTagHandler final : public Component {
 public:
  Ref<Text> m_timeRemaining;
  bool showIndividualTime = false;  // "2 days" in place of "51h 5m"
  FIELDS(m_timeRemaining, showIndividualTime)

  // The moment in seconds since the first of January 1970. Once it has passed, the callback is called at each
  // refresh, twice a second.
  void HandleTimerDisplay(int64_t eventTime, std::function<void()> callback);

 protected:
  void OnDisable() override { CancelCalls(); }

 private:
  void ShowTimer();

  int64_t eventTime_ = 0;
  std::function<void()> timerCompleteEvent_;
};
