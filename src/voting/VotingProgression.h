#pragma once

#include "base/Fields.h"
#include "levels/EventInfo.h"

namespace APIHandler {

struct VoteSubmissionData {
  std::string submission_id;
  int vote = 0;
  FIELDS(submission_id, vote)
};

}  // namespace APIHandler

// The player's progress in voting events.
namespace Zelq::Voting {

struct ProgressionData {
  struct VotingUnlock {
    bool m_isUnlockedPopupShown = false, m_levelSelectFtueShown = false, m_notificationShown = false;
    FIELDS(m_isUnlockedPopupShown, m_levelSelectFtueShown, m_notificationShown)
  };

  struct VoteSubmissionProgress {
    int eventId = 0;
    std::vector<APIHandler::VoteSubmissionData> voteSubmissionDataList;
    FIELDS(eventId, voteSubmissionDataList)
  };

  // As earlier versions kept it; a few flags are still in use.
  struct VotingData {
    int levelsPlayed = 0, totalLevelPlayed = 0;
    bool hasUserEntered = false;
    std::vector<int> votingSubmitedEventId, levelPlayedList, levelTicketDeductedList;
    EventInfos votingEventInfos;
    bool unlockPopUpShown = false, levelSelectVotingFtue = false, levelSelectEventsFtue = false,
         levelSelectEventsTapLevelFTUE = false, levelSelectResultFtue = false, voteGameplayFtue = false,
         resultNotificationPopupFtue = false, resultCheckLevelSelectFtue = false,
         resultClaimPopupFtue = false, canShowFtueStartLevel1_vf = false, canShowFtueEndLevel1_vf = false;
    std::vector<VoteSubmissionProgress> voteSubmissionProgressList;
    FIELDS(levelsPlayed, totalLevelPlayed, hasUserEntered, votingSubmitedEventId, levelPlayedList,
           levelTicketDeductedList, votingEventInfos, unlockPopUpShown, levelSelectVotingFtue,
           levelSelectEventsFtue, levelSelectEventsTapLevelFTUE, levelSelectResultFtue, voteGameplayFtue,
           resultNotificationPopupFtue, resultCheckLevelSelectFtue, resultClaimPopupFtue,
           canShowFtueStartLevel1_vf, canShowFtueEndLevel1_vf, voteSubmissionProgressList)
  };

  struct LooksSubmitted {
    int level = 0, score = 0;
    // On the game clock, in seconds; 0 or less: none.
    int64_t resultTime = 0;
    std::vector<std::string> itemsApplied;
    FIELDS(level, score, resultTime, itemsApplied)
  };

  struct ProgressionInfo {
    // The next level to submit a look for, and the next to vote on.
    int levelPlayed = 0, totalLevelPlayed = 0, levelVoted = 0;
    int ticketDeductedLevel = -1;
    std::vector<int> scores;
    std::vector<LooksSubmitted> eventsLooksSubmitted;
    int maxLevels = 0, currentLevelPlaying = 0, currentLevelVoting = 0;
    bool levelSelectVotingFtue = false, levelSelectEventsFtue = false, levelSelectResultFtue = false,
         resultCheckLevelSelectFtue = false, levelSelectEventsTapLevelFTUE = false, voteGameplayFtue = false,
         unlockPopUpShown = false, HasUserEnteredEvent = false, canShowFtueStartLevel1_vf = false,
         canShowFtueEndLevel1_vf = false, updatedUserServerResultClaimed = false;
    FIELDS(levelPlayed, totalLevelPlayed, levelVoted, ticketDeductedLevel, scores, eventsLooksSubmitted,
           maxLevels, currentLevelPlaying, currentLevelVoting, levelSelectVotingFtue, levelSelectEventsFtue,
           levelSelectResultFtue, resultCheckLevelSelectFtue, levelSelectEventsTapLevelFTUE, voteGameplayFtue,
           unlockPopUpShown, HasUserEnteredEvent, canShowFtueStartLevel1_vf, canShowFtueEndLevel1_vf,
           updatedUserServerResultClaimed)
  };

  VotingUnlock votingUnlock;
  VotingData votingData;
  ProgressionInfo progressionInfo;
  FIELDS(votingUnlock, votingData, progressionInfo)
};

}  // namespace Zelq::Voting
