#include "voting/screens/ResultCountdown.h"

#include "core/services/ServerTimeManager.h"
#include "engine/ComponentKind.h"
#include "voting/VotingUtils.h"

static const ComponentType<ResultCountdown> type;

Routine ResultCountdown::Count(int64_t resultTime) {
  constexpr int64_t minute = 60, hour = 60 * minute, day = 24 * hour;
  while (true) {
    const int64_t remaining = resultTime - ServerTimeManager::NOW() / 1000;
    checkResult->SetActive(remaining < 1);
    votingResultTimer->SetActive(remaining >= 1);
    if (remaining < 1) co_return;
    votingTimerText->SetText(Zelq::Voting::VotingUtils::GetTimerInShortText(remaining));
    co_await Seconds(remaining >= day ? 10 : remaining >= hour ? 5 : remaining >= minute ? 1 : 0.5);
  }
}
