#include "state/facades/LevelCounts.h"

#include <iterator>

#include "state/facades/PlayCounters.h"
#include "state/facades/RunGlobals.h"

using Counters = PlayCounters;

int LevelCounts::GetMaxLevel(GameMode mode) {
  switch (mode) {
    case GameMode::Multiplayer: return Counters::MULTI_PLAYER_MAX_LEVEL;
    case GameMode::SuperstarStudio: return Counters::SUPERSTAR_STUDIO_PLAYER_MAX_LEVEL;
    case GameMode::SpecialEvents: return RunGlobals::SPECIAL_EVENT_MAX_LEVEL;
    case GameMode::SpecialChallenge: return RunGlobals::SPECIAL_CHALLENGE_MAX_LEVEL;
    case GameMode::Voting: return Counters::VotingProgressInfo().maxLevels;
    default: return Counters::SINGLE_PLAYER_MAX_LEVEL;
  }
}

int LevelCounts::GetTotalPlayedLevelInMode(GameMode mode) {
  switch (mode) {
    case GameMode::SpecialEvents: return Counters::SpecialEventSetProgression->TotalLevelsPlayed();
    case GameMode::SpecialChallenge: return Counters::SpecialChallengeSetProgression->TotalLevelsPlayed();
    case GameMode::Voting: return Counters::VotingProgressInfo().totalLevelPlayed;
    default: return GetUniqueLevelsPlayedInMode(mode);
  }
}

int LevelCounts::GetUniqueLevelsPlayedInMode(GameMode mode) {
  switch (mode) {
    case GameMode::SinglePlayer: return Counters::LevelsPlayed;
    case GameMode::Multiplayer: return Counters::MultiPlayerLevelsPlayed;
    case GameMode::SuperstarStudio: return Counters::SuperStatStudioLevelsPlayed;
    case GameMode::SpecialEvents: return Counters::SpecialEventSetProgression->TotalUniqueLevelsPlayed();
    case GameMode::SpecialChallenge:
      return Counters::SpecialChallengeSetProgression->TotalUniqueLevelsPlayed();
    case GameMode::Voting: return Counters::votingProgression().levelsPlayed;
    default: return Counters::OfflineLevelPlayedCount;
  }
}

int LevelCounts::GetOutFitCount(MyGame::Category category) {
  // From Dress to Blush.
  constexpr int counts[] = {615, 447, 399, 383, 358, 97, 401, 454, 150, 118, 116, 148,
                            96,  77,  0,   0,   100, 0,  100, 100, 100, 100, 100};
  const auto index = static_cast<size_t>(category);
  return index < std::size(counts) ? counts[index] : 0;
}
