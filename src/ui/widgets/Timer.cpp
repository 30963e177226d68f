#include "ui/widgets/Timer.h"

#include "base/Format.h"
#include "core/services/ServerTimeManager.h"
#include "engine/ComponentKind.h"
#include "ui/TextLocalization.h"

namespace {

const ComponentType<Timer> type;

constexpr int64_t day = 86'400;

std::string ClockText(int64_t seconds) {
  return Format("{0:D2}:{1:D2}:{2:D2}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

}  // namespace

void Timer::SetTimer(const Date& endTime) {
  end_ = endTime.EpochMilliseconds();
  timerSet_ = true;
  Begin();
}

void Timer::OnPause(bool paused) {
  if (paused)
    StopRoutines();
  else
    Begin();
}

void Timer::Begin() {
  StopRoutines();
  if (timerSet_ && running()) Start(CountDown());
}

int64_t Timer::RemainingSeconds() const {
  const int64_t milliseconds = end_ - ServerTimeManager::NOW();
  return milliseconds > 0 ? (milliseconds + 999) / 1000 : 0;
}

Routine Timer::CountDown() {
  time->SetText(ClockText(0));
  for (int64_t remaining = RemainingSeconds(); remaining > 0;) {
    if (remaining >= day) {
      time->SetText(Format("{0} {1}", remaining / day, TextLocalization::Get("daytext")));
      co_await RealSeconds(static_cast<double>(remaining));
      remaining = RemainingSeconds();
      continue;
    }
    remaining = RemainingSeconds();
    time->SetText(ClockText(remaining));
    onTimerUpdate.Raise();
    co_await RealSeconds(1);
  }
  onTimerFiredEvent.Raise();
}
