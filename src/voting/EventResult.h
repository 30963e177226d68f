#pragma once

#include <vector>

#include "voting/VotingProgression.h"

namespace Zelq::Voting {

// Which of the player's looks have their result, and of which she has been told.
class EventResult {
 public:
  using Look = ProgressionData::LooksSubmitted;

  // The home screen has announced results in this run.
  static inline bool firstResultPopupShown = false;

  // The looks that have a time for their result.
  static std::vector<Look> GetEvents();
  static bool CanShowDataInLevelSelect() { return !GetEvents().empty(); }

  // One is due that she hasn't seen listed.
  static bool CanShowNotification();
  // All that are due.
  static int NotificationCount();
  // The first of these, or null.
  static const Look* GetResultDataNotClaimed();
  static void MarkNotificationsAsShown();
};

}  // namespace Zelq::Voting
