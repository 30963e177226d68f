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

    bool IsTimerEnded() const;
    // The look has a time for its result, and that has come.
    bool IsDue() const { return resultTime > 0 && IsTimerEnded(); }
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

    // ---- By a level's position. None of these saves, but a change of the number of levels
    void SetLevelPlayed(int levelIndex, int maxLevel);
    void SetLevelVoted(int levelIndex, int maxLevel);
    void SetLevelPlayedDirectly(int levelIndex, int max);
    void SetLevelVotedDirectly(int levelIndex, int max);
    void CheckMaxLevelChanged(int maxLevel);
    int GetScore(int levelIndex) const;
    void SetScore(int levelIndex, int score);

    // ---- By its id
    // Takes the place of the level's earlier look; the result is due in so many seconds.
    void SaveEventsData(int actualLevel, int score, std::vector<std::string> looksApplied,
                        int64_t timeInSeconds);
    // Null: no look waits there.
    const LooksSubmitted* GetEventsData(int actualLevel) const;
    // Belongs into the step that pays its prize, which also saves.
    void RemoveEventsData(int actualLevel);
  };

  VotingUnlock votingUnlock;
  VotingData votingData;
  ProgressionInfo progressionInfo;
  FIELDS(votingUnlock, votingData, progressionInfo)
};

}  // namespace Zelq::Voting
