#include "ui/widgets/Timer.h"

#include <algorithm>
#include <cmath>

#include "base/Clock.h"
#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "rewards/RewardSystem.h"
#include "ui/TextLocalization.h"

namespace {

const ComponentType<Timer> type;

constexpr int64_t second = 1000, day = 86'400 * second;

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

int64_t Timer::Remaining() const {
  return std::max<int64_t>(0, end_ - RewardSystem::now().EpochMilliseconds());
}

Routine Timer::CountDown() {
  time->SetText(ClockText(0));
  for (int64_t remaining = Remaining(); remaining > 0;) {
    if (remaining >= day) {
      time->SetText(Format("{0} {1}", remaining / day, TextLocalization::Get("daytext")));
      // To its end, unless the clock is put right meanwhile.
      const double end = Clock::RealTime() + static_cast<double>(remaining) / second;
      co_await Until([this, end] {
        const double left = end - Clock::RealTime();
        return left <= 0 || std::abs(static_cast<double>(Remaining()) / second - left) > 60;
      });
      remaining = Remaining();
      continue;
    }
    remaining = Remaining();
    time->SetText(ClockText(remaining / second));
    onTimerUpdate.Raise();
    co_await RealSeconds(1);
  }
  onTimerFiredEvent.Raise();
}
