#pragma once

#include "base/Fields.h"
#include "events/SetProgression.h"

namespace Zelq::SpecialChallenge {

// What brings a challenge its levels.
enum class SpecialChallengeType {
  NONE = -1,
  NewSpecialEventLevels,
  NewSpecialExlusiveEventLevels,
  ExistingSpecialEventLevels,
};

// The player's progress in one challenge.
struct SpecialChallengeProgression final : EntryProgression {
  // For each level: its opponent has been beaten.
  std::vector<bool> levelWons;
  bool scIapPopupShown = false;
  int scItemTapCount = 0;
  EventInfos challengeInfos;
  SpecialChallengeType challengeType = SpecialChallengeType::NewSpecialEventLevels;
  FIELDS(eventID, eventEndTime, levelsPlayed, currentStars, levelWons, rewardsClaimed, hasUserEntered,
         lastLevelPlayed, totalLevelPlayed, endPopupShown, scIapPopupShown, scItemTapCount, challengeInfos,
         dressesUnlocked, challengeType, useNewEventHeadersAndTitles, bundleName, infoPopupSeen, gifts)

  GameMode mode() const override { return GameMode::SpecialChallenge; }
  EventInfos& Looks() override { return challengeInfos; }
  bool& OfferShown() override { return scIapPopupShown; }
  int& ItemTaps() override { return scItemTapCount; }
  bool HasNewLevels() const override;
  bool IsExclusive() const override;
  bool GivesOnTheWay() const override { return true; }

  void initStars(int levelCount) override;
  // A first win counts even with fewer stars.
  bool AddStars(float count, int level, bool gameWon) override;
  int TotalLevelWon() const;
  // The challenge has ended, and the next one has not begun.
  bool CheckCurrentAndNewChallenge() const { return isEventCompletedAndNewEventNotStartedYet(); }

 private:
  int UsualLevelCount() const override { return 3; }
  void CountOverall() const override;
};

// The player's progress in the challenges that run together.
struct SpecialChallengeSetProgression final : SetProgression {
  std::vector<SpecialChallengeProgression> challengeProgressions;
  FIELDS(bundleName, helpShown, hasUserEntered, eventSetID, challengeProgressions, unlockPopUpShown,
         endPopupShown)

  std::vector<EntryProgression*> Records() override;

 private:
  EntryProgression& AddRecord(int kind) override;
  void RemoveRecord(int eventID) override;
};

}  // namespace Zelq::SpecialChallenge
