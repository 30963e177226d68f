#pragma once

#include "base/Fields.h"
#include "levels/EventInfo.h"

// What brings an event its levels.
enum class SPECIAL_EVENT_TYPE {
  NONE = -1,
  NEW_SPECIAL_EVENT_LEVELS,
  NEW_SPECIAL_EXLUSIVE_EVENT_LEVELS,
  EXISTING_SPECIAL_EVENT_LEVELS,
};

// The player's progress in one special event.
struct SpecialEventProgression {
  int eventID = -1;
  // On the game clock, in milliseconds; -1: it doesn't end.
  int64_t eventEndTime = -1;
  int levelsPlayed = 0;
  // The best of each level; none before the event was first entered.
  std::vector<float> currentStars;
  std::vector<int> rewardsClaimed;
  bool hasUserEntered = false, hasUserSeenNewFTUEPopup = false;
  int lastLevelPlayed = 0, totalLevelPlayed = 0;
  bool endPopupShown = false, seIapPopupShown = false;
  int seItemTapCount = 0;
  EventInfos specialEventInfos;
  std::vector<std::string> dressesUnlocked;
  SPECIAL_EVENT_TYPE specialEventType = SPECIAL_EVENT_TYPE::NEW_SPECIAL_EVENT_LEVELS;
  bool useNewEventHeadersAndTitles = false;
  std::string bundleName;
  bool infoPopupSeen = false;
  FIELDS(eventID, eventEndTime, levelsPlayed, currentStars, rewardsClaimed, hasUserEntered,
         hasUserSeenNewFTUEPopup, lastLevelPlayed, totalLevelPlayed, endPopupShown, seIapPopupShown,
         seItemTapCount, specialEventInfos, dressesUnlocked, specialEventType, useNewEventHeadersAndTitles,
         bundleName, infoPopupSeen)
};

// The player's progress in the events that run together.
struct SpecialEventSetProgression {
  std::string bundleName;
  bool helpShown = false, hasUserEntered = false;
  // -1: none was ever seen.
  int eventSetID = -1;
  std::vector<SpecialEventProgression> eventSetsProgression;
  bool unlockPopUpShown = false, endPopupShown = false;
  FIELDS(bundleName, helpShown, hasUserEntered, eventSetID, eventSetsProgression, unlockPopUpShown,
         endPopupShown)
};
