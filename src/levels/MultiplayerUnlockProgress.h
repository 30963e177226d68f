#pragma once

#include "base/Fields.h"

// How far the player has come in unlocking multiplayer.
namespace Zelq::Multiplayer {

struct ProgressionData {
  struct ChapterUnlock {
    int m_videoCount = 0;
    bool m_isUnlockedPopupShown = false, m_levelSelectFtueShown = false, m_notificationShown = false,
         m_unlockEventTriggered = false;
    FIELDS(m_videoCount, m_isUnlockedPopupShown, m_levelSelectFtueShown, m_notificationShown,
           m_unlockEventTriggered)
  };

  ChapterUnlock chapterUnlock;
  FIELDS(chapterUnlock)
};

}  // namespace Zelq::Multiplayer

enum class UnLockType { None = -1, MultiPlayerUnLock, MultiPlayerLevelUnLock };

// The progress as versions before 6.0 kept it, level by level. Its videos count down.
struct LevelUnlockDataProgression {
  int BatchID = 0;
  ::UnLockType UnLockType = ::UnLockType::None;
  float UnLockInTime = 0;
  int UnLockInVideo = 0, NextBatchInitOnLevelComplete = 0;
  std::vector<int> UnLockLevels;
  bool IsLocked = false, IsTimerStarted = false, ShowNotification = false;
  int CurrentVideoCount = 0;
  int64_t UnLockTimeStamp = 0;
  FIELDS(BatchID, UnLockType, UnLockInTime, UnLockInVideo, NextBatchInitOnLevelComplete, UnLockLevels,
         IsLocked, IsTimerStarted, ShowNotification, CurrentVideoCount, UnLockTimeStamp)
};
