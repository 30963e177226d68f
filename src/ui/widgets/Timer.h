#pragma once

#include <cstdint>

#include "base/Date.h"
#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Text.h"

// Counts down to a moment: hours, minutes and seconds on the last day, the days before.
class Timer final : public Component {
 public:
  Ref<Text> time;
  FIELDS(time)

  void SetTimer(const Date& endTime);
  Event<> onTimerUpdate;      // every second of the last day
  Event<> onTimerFiredEvent;  // once

 protected:
  void OnEnable() override { Begin(); }
  void OnDisable() override { StopRoutines(); }
  void OnPause(bool paused) override;

 private:
  void Begin();
  Routine CountDown();
  int64_t Remaining() const;  // milliseconds

  int64_t end_ = 0;
  bool timerSet_ = false;
};
