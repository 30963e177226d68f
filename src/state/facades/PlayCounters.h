/*
 * Gives names to the play counts, last levels, unlocked modes and feature progress that are kept
 * in PlayerStateScriptObj. Each Saved property is bound to one field of that state, and the
 * further arguments set its rules, such as an upper limit or no assignment. The properties hold no
 * values of their own, so whoever uses them shares the one player state. The limits come from
 * LevelCounts, whose own functions read a counter from here in turn.
 */
#pragma once

#include "state/facades/LevelCounts.h"
#include "state/facades/Saved.h"

// How much the player has played, and how far each mode has come.
struct PlayCounters {
  // As many as the first version had. LevelCounts::GetMaxLevel also knows those that updates brought.
  static constexpr int SINGLE_PLAYER_MAX_LEVEL = 322, MULTI_PLAYER_MAX_LEVEL = 367,
                       SUPERSTAR_STUDIO_PLAYER_MAX_LEVEL = 130;

 private:
  using State = PlayerStateScriptObj;
  // Wraps the call in a function without parameters, which AtMost can take as its argument. The
  // maximum is therefore asked for when it is needed, not fixed when the game is built. It has to
  // stand above the properties that name it, since a class member's declaration sees only what was
  // declared before it.
  template <GameMode mode>
  static int AllOf() {
    return LevelCounts::GetMaxLevel(mode);
  }

 public:
  // ---- Levels and scores
  static constexpr Saved<&State::LevelsPlayed> LevelsPlayed;
  // Limited by the levels there are now, not by MULTI_PLAYER_MAX_LEVEL, which would cut off
  // progress in levels that came later.
  static constexpr Saved<&State::MultiPlayerLevelsPlayed, AtMost<AllOf<GameMode::Multiplayer>>>
      MultiPlayerLevelsPlayed;
  static constexpr Saved<&State::SuperStatStudioLevelsPlayed, AtMost<AllOf<GameMode::SuperstarStudio>>>
      SuperStatStudioLevelsPlayed;
  // LevelCounts returns this for GameMode::NONE, both as the plays and as the different levels.
  static constexpr Saved<&State::OfflineLevelPlayedCount> OfflineLevelPlayedCount;
  static constexpr Saved<&State::OfflineTotalLevelPlayedCount> OfflineTotalLevelPlayedCount;
  static constexpr Saved<&State::OnlineTotalLevelPlayedCount> OnlineTotalLevelPlayedCount;
  // The field is spelled differently, SuperStat instead of SuperStar. A search for one name misses
  // the other.
  static constexpr Saved<&State::SuperStatStudioTotalLevelsPlayed> SuperStarStudioTotalLevelPlayedCount;
  static constexpr Saved<&State::OverallTotalPlayedSElevels> OverallTotalPlayedSElevels;
  static constexpr Saved<&State::OverallTotalPlayedSClevels> OverallTotalPlayedSClevels;
  static constexpr Saved<&State::FBOfflinePlayedLevelCount> FBOfflinePlayedLevelCount;
  static constexpr Saved<&State::FBOnlinePlayedLevelCount> FBOnlinePlayedLevelCount;
  static constexpr Saved<&State::GamePlayCount> GamePlayCount;
  static constexpr Saved<&State::TotalScore> TotalScore;
  static constexpr Saved<&State::MultiplayerTotalScore> MultiplayerTotalScore;
  // Bound to another field than MultiplayerTotalScore above, despite the similar name: a change to
  // one isn't carried over to the other here.
  static constexpr Saved<&State::TotalMultiplayerScore> TotalMultiplayerScore;
  static constexpr Saved<&State::EventsParticipated> EventsParticipated;
  static constexpr Saved<&State::TotalMultiplayerWin> TotalMultiplayerWin;
  static constexpr Saved<&State::MultiplayerWinCounter> MultiplayerWinCounter;
  static constexpr Saved<&State::SubmitImageCounter> SubmitImageCounter;
  static constexpr Saved<&State::SaveImageCounter> SaveImageCounter;

  // ---- The levels last played, counted from 1
  static constexpr Saved<&State::LAST_PLAYED_OFFLINE_LEVEL> LAST_PLAYED_OFFLINE_LEVEL;
  static constexpr Saved<&State::LAST_PLAYED_ONLINE_LEVEL> LAST_PLAYED_ONLINE_LEVEL;
  static constexpr Saved<&State::LAST_PLAYED_SUPERSTARSTUDIO_LEVEL> LAST_PLAYED_SUPERSTARSTUDIO_LEVEL;
  static constexpr Saved<&State::LAST_PLAYED_LEVEL> LAST_PLAYED_LEVEL;
  static constexpr Saved<&State::LAST_PLAYED_LEVEL_OFFLINE> LAST_PLAYED_LEVEL_OFFLINE;
  // Separate from LAST_PLAYED_LEVEL, and nothing here keeps the two in step.
  static constexpr Saved<&State::LastPlayedLevel> LastPlayedLevel;
  static constexpr Saved<&State::lastPlayedData, ReadOnly> GetLastPlayedData;
  // ReadOnly leaves the property without assignment, but `*` reaches the record behind it. Level
  // and mode are replaced together, so that the record never pairs a new level with the old mode.
  static void SetLastPlayedData(int level, GameMode gameMode) { *GetLastPlayedData = {level, gameMode}; }
  static constexpr Saved<&State::CurrentPageNum> CurrentPageNum;

  // ---- Modes that are open
  static constexpr Saved<&State::SinglePlayerUnlocked> SinglePlayerUnlocked;
  static constexpr Saved<&State::MultiPlayerUnlocked> MultiPlayerUnlocked;
  static constexpr Saved<&State::IsNewMultiPlayerUnLockSystem> IsNewMultiPlayerUnLockSystem;
  static constexpr Saved<&State::SuperStarStudioUnlocked> SuperStarStudioUnlocked;
  static constexpr Saved<&State::SuperStarStudioUnlockedAll> SuperStarStudioUnlockedAll;
  static constexpr Saved<&State::IsSSSLevelSelectionOpened> IsSSSLevelSelectionOpened;
  static constexpr Saved<&State::VotingUnlocked> VotingUnlocked;

  // ---- Progress of the timed features, which change these records in place
  static constexpr Saved<&State::specialEventSetProgression, ReadOnly> SpecialEventSetProgression;
  static constexpr Saved<&State::specialChallengeSetProgression, ReadOnly> SpecialChallengeSetProgression;
  static constexpr Saved<&State::scratchCardProgression, ReadOnly> ScratchCardProgression;
  static constexpr Saved<&State::spinWheelProgression, ReadOnly> SpinWheelProgression;
  static constexpr Saved<&State::surpriseRewardProgress, ReadOnly> GetSurpriseRewardProgress;
  // Hands out the record itself, not a copy: what a caller changes through the reference is
  // changed in the player's state.
  static Zelq::Voting::ProgressionData::ProgressionInfo& VotingProgressInfo() {
    return votingProgress->progressionInfo;
  }
  static Zelq::Voting::ProgressionData::VotingData& votingProgression() { return votingProgress->votingData; }

  // ---- Word connect
  static constexpr Saved<&State::LastCompletedWordConnectLevel> LastCompletedWordConnectLevel;
  // The one property in this struct that is given SavesAtOnce. A change to the others relies on a
  // save that happens elsewhere.
  static constexpr Saved<&State::SkipLevelCounterWC, SavesAtOnce> SkipLevelCounterWC;

 private:
  // Private, so that features reach the voting record only through the two functions above. They
  // may use it before its declaration, because function bodies in a class see all its members.
  static constexpr Saved<&State::progressionData_Voting, ReadOnly> votingProgress;
};
