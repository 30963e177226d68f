#pragma once

#include "base/Fields.h"
#include "events/SetProgression.h"

// What brings an event its levels.
enum class SPECIAL_EVENT_TYPE {
  NONE = -1,
  NEW_SPECIAL_EVENT_LEVELS,
  NEW_SPECIAL_EXLUSIVE_EVENT_LEVELS,
  EXISTING_SPECIAL_EVENT_LEVELS,
};

// The player's progress in one special event.
struct SpecialEventProgression final : EntryProgression {
  bool hasUserSeenNewFTUEPopup = false, seIapPopupShown = false;
  int seItemTapCount = 0;
  EventInfos specialEventInfos;
  SPECIAL_EVENT_TYPE specialEventType = SPECIAL_EVENT_TYPE::NEW_SPECIAL_EVENT_LEVELS;
  FIELDS(eventID, eventEndTime, levelsPlayed, currentStars, rewardsClaimed, hasUserEntered,
         hasUserSeenNewFTUEPopup, lastLevelPlayed, totalLevelPlayed, endPopupShown, seIapPopupShown,
         seItemTapCount, specialEventInfos, dressesUnlocked, specialEventType, useNewEventHeadersAndTitles,
         bundleName, infoPopupSeen, gifts)

  GameMode mode() const override { return GameMode::SpecialEvents; }
  EventInfos& Looks() override { return specialEventInfos; }
  bool& OfferShown() override { return seIapPopupShown; }
  int& ItemTaps() override { return seItemTapCount; }
  bool HasNewLevels() const override;
  bool IsExclusive() const override;
  bool GivesOnTheWay() const override;

 private:
  int UsualLevelCount() const override { return 5; }
  void CountOverall() const override;
};

// The player's progress in the events that run together.
struct SpecialEventSetProgression final : SetProgression {
  std::vector<SpecialEventProgression> eventSetsProgression;
  FIELDS(bundleName, helpShown, hasUserEntered, eventSetID, eventSetsProgression, unlockPopUpShown,
         endPopupShown)

  std::vector<EntryProgression*> Records() override;

 private:
  EntryProgression& AddRecord(int kind) override;
  void RemoveRecord(int eventID) override;
};
