#include "challenge/SpecialChallengeProgression.h"

#include <algorithm>

#include "state/facades/PlayCounters.h"

namespace Zelq::SpecialChallenge {

bool SpecialChallengeProgression::HasNewLevels() const {
  return IsExclusive() || challengeType == SpecialChallengeType::NewSpecialEventLevels;
}

bool SpecialChallengeProgression::IsExclusive() const {
  return challengeType == SpecialChallengeType::NewSpecialExlusiveEventLevels;
}

void SpecialChallengeProgression::initStars(int levelCount) {
  EntryProgression::initStars(levelCount);
  levelWons.resize(currentStars.size());
}

bool SpecialChallengeProgression::AddStars(float count, int level, bool gameWon) {
  const auto index = static_cast<size_t>(level);
  const bool isFirstWin = gameWon && index < levelWons.size() && !levelWons[index];
  if (isFirstWin) levelWons[index] = true;
  if (EntryProgression::AddStars(count, level)) return true;
  if (isFirstWin) Save();
  return isFirstWin;
}

int SpecialChallengeProgression::TotalLevelWon() const {
  return static_cast<int>(std::count(levelWons.begin(), levelWons.end(), true));
}

void SpecialChallengeProgression::CountOverall() const { ++PlayCounters::OverallTotalPlayedSClevels; }

std::vector<EntryProgression*> SpecialChallengeSetProgression::Records() {
  std::vector<EntryProgression*> records;
  for (EntryProgression& record : challengeProgressions) records.push_back(&record);
  return records;
}

EntryProgression& SpecialChallengeSetProgression::AddRecord(int kind) {
  challengeProgressions.emplace_back().challengeType = static_cast<SpecialChallengeType>(kind);
  return challengeProgressions.back();
}

void SpecialChallengeSetProgression::RemoveRecord(int eventID) {
  std::erase_if(challengeProgressions, [=](const EntryProgression& each) { return each.eventID == eventID; });
}

}  // namespace Zelq::SpecialChallenge
