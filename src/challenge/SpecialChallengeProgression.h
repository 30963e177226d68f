#pragma once

#include "base/Fields.h"
#include "levels/EventInfo.h"

namespace Zelq::SpecialChallenge {

// What brings a challenge its levels.
enum class SpecialChallengeType {
  NONE = -1,
  NewSpecialEventLevels,
  NewSpecialExlusiveEventLevels,
  ExistingSpecialEventLevels,
};

// The player's progress in one challenge.
struct SpecialChallengeProgression {
  int eventID = -1;
  // On the game clock, in milliseconds; -1: it doesn't end.
  int64_t eventEndTime = -1;
  int levelsPlayed = 0;
  // For each level; none before the challenge was first entered.
  std::vector<float> currentStars;
  std::vector<bool> levelWons;
  std::vector<int> rewardsClaimed;
  bool hasUserEntered = false;
  int lastLevelPlayed = 0, totalLevelPlayed = 0;
  bool endPopupShown = false, scIapPopupShown = false;
  int scItemTapCount = 0;
  EventInfos challengeInfos;
  std::vector<std::string> dressesUnlocked;
  SpecialChallengeType challengeType = SpecialChallengeType::NewSpecialEventLevels;
  bool useNewEventHeadersAndTitles = false;
  std::string bundleName;
  bool infoPopupSeen = false;
  FIELDS(eventID, eventEndTime, levelsPlayed, currentStars, levelWons, rewardsClaimed, hasUserEntered,
         lastLevelPlayed, totalLevelPlayed, endPopupShown, scIapPopupShown, scItemTapCount, challengeInfos,
         dressesUnlocked, challengeType, useNewEventHeadersAndTitles, bundleName, infoPopupSeen)
};

// The player's progress in the challenges that run together.
struct SpecialChallengeSetProgression {
  std::string bundleName;
  bool helpShown = false, hasUserEntered = false;
  // -1: none was ever seen.
  int eventSetID = -1;
  std::vector<SpecialChallengeProgression> challengeProgressions;
  bool unlockPopUpShown = false, endPopupShown = false;
  FIELDS(bundleName, helpShown, hasUserEntered, eventSetID, challengeProgressions, unlockPopUpShown,
         endPopupShown)
};

}  // namespace Zelq::SpecialChallenge
