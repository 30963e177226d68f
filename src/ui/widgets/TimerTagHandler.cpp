#include "ui/widgets/TimerTagHandler.h"

#include <algorithm>
#include <utility>

#include "core/services/ServerTimeManager.h"
#include "engine/ComponentKind.h"
#include "voting/VotingUtils.h"

static const ComponentType<TimerTagHandler> type;

void TimerTagHandler::HandleTimerDisplay(int64_t eventTime, std::function<void()> callback) {
  eventTime_ = eventTime;
  timerCompleteEvent_ = std::move(callback);
  CancelCalls();
  Every(0.5f, 0.5f, &TimerTagHandler::ShowTimer);
  ShowTimer();
}

void TimerTagHandler::ShowTimer() {
  using Zelq::Voting::VotingUtils;
  const int64_t remaining = eventTime_ - ServerTimeManager::NOW() / 1000;
  const int64_t shown = std::max<int64_t>(remaining, 0);
  m_timeRemaining->SetText(showIndividualTime ? VotingUtils::GetTimerText(shown)
                                              : VotingUtils::GetTimerInShortText(shown));
  if (remaining >= 0) return;
  // A copy, for it may well set the next countdown.
  if (const std::function<void()> complete = timerCompleteEvent_) complete();
}
