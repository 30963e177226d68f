#include "voting/VotingProgression.h"

#include <algorithm>
#include <utility>

#include "base/Find.h"
#include "core/services/ServerTimeManager.h"
#include "state/facades/ZelqPlayerState.h"
#include "voting/VotingEventHandler.h"

namespace Zelq::Voting {

namespace {

using Progress = ProgressionData::ProgressionInfo;

// `reached` is the next level to do, `shown` the one at which its list opens.
void Advance(int& reached, int& shown, int levelIndex, int maxLevel) {
  if (levelIndex < 0 || levelIndex >= maxLevel) return;
  if (levelIndex >= reached) reached = std::min(reached + 1, maxLevel);
  if (shown < reached) ++shown;
  if (shown >= maxLevel) shown = 0;
}

int AtMost(int levelIndex, int max) { return max > 0 ? std::min(levelIndex, max) : levelIndex; }

}  // namespace

bool ProgressionData::LooksSubmitted::IsTimerEnded() const {
  return VotingEventHandler::IsTimerEnded(resultTime);
}

void Progress::SetLevelPlayed(int levelIndex, int maxLevel) {
  if (maxLevels == 0) maxLevels = maxLevel;
  Advance(levelPlayed, currentLevelPlaying, levelIndex, maxLevel);
}
void Progress::SetLevelVoted(int levelIndex, int maxLevel) {
  Advance(levelVoted, currentLevelVoting, levelIndex, maxLevel);
}
void Progress::SetLevelPlayedDirectly(int levelIndex, int max) { levelPlayed = AtMost(levelIndex, max); }
void Progress::SetLevelVotedDirectly(int levelIndex, int max) { levelVoted = AtMost(levelIndex, max); }

void Progress::CheckMaxLevelChanged(int maxLevel) {
  const int former = std::exchange(maxLevels, maxLevel);
  if (former == maxLevel) return;
  const auto catchUp = [=](int& shown, int reached) {
    if (former != 0 && shown < reached && reached < maxLevel - 1) shown = reached;
  };
  catchUp(currentLevelPlaying, levelPlayed);
  catchUp(currentLevelVoting, levelVoted);
  ZelqPlayerState::Save(false);
}

int Progress::GetScore(int levelIndex) const {
  return levelIndex >= 0 && levelIndex < std::ssize(scores) ? scores[static_cast<size_t>(levelIndex)] : 0;
}

void Progress::SetScore(int levelIndex, int score) {
  if (levelIndex < 0) return;
  const auto index = static_cast<size_t>(levelIndex);
  scores.resize(std::max(scores.size(), index + 1));
  scores[index] = score;
}

void Progress::SaveEventsData(int actualLevel, int score, std::vector<std::string> looksApplied,
                              int64_t timeInSeconds) {
  const auto former = std::ranges::find(eventsLooksSubmitted, actualLevel, &LooksSubmitted::level);
  LooksSubmitted& look = former == eventsLooksSubmitted.end() ? eventsLooksSubmitted.emplace_back() : *former;
  look = {actualLevel, score, ServerTimeManager::NOW() / 1000 + timeInSeconds, std::move(looksApplied)};
}

const ProgressionData::LooksSubmitted* Progress::GetEventsData(int actualLevel) const {
  return FindBy(eventsLooksSubmitted, actualLevel, &LooksSubmitted::level);
}

void Progress::RemoveEventsData(int actualLevel) {
  const auto look = std::ranges::find(eventsLooksSubmitted, actualLevel, &LooksSubmitted::level);
  if (look != eventsLooksSubmitted.end()) eventsLooksSubmitted.erase(look);
}

}  // namespace Zelq::Voting
