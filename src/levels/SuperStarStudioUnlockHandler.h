#pragma once

#include <string>
#include <vector>

#include "base/Event.h"
#include "core/data/GameTypes.h"
#include "levels/SSSLevelUnlockDataProgression.h"
#include "levels/Unlocking.h"

enum class UnLockMode { None = -1, ChapterUnLock, LevelUnLock };

struct SSSLevelUnlockData {
  // From 1; the first batch opens the mode itself.
  int BatchID = 0;
  ::UnLockMode UnLockMode = ::UnLockMode::None;
  ShowUnlockedType showUnlockType = ShowUnlockedType::NONE;
  MyGame::CurrencyType AmountType = MyGame::CurrencyType::Coin;
  int UnLockAmount = 0, UnLockInVideo = 0, UnLockInCoin = 0;
  // Levels of the other modes that open it.
  int UnLockBatchOnLevelComplete = 0;
  std::vector<int> UnLockLevels;
  FIELDS(BatchID, UnLockMode, showUnlockType, AmountType, UnLockAmount, UnLockInVideo, UnLockInCoin,
         UnLockBatchOnLevelComplete, UnLockLevels)
};

struct SuperStarStudioLevelUnlockData {
  // So many levels of the other modes open everything.
  int ThresholdLevel = 0;
  std::vector<SSSLevelUnlockData> LevelUnlockData;
  FIELDS(ThresholdLevel, LevelUnlockData)
};

// Opens Divorevar Aravov batch by batch: for levels played in the other modes, for videos watched, or for
// money. When the player has finished a batch, the next one waits to be opened.
class SuperStarStudioUnlockHandler {
 public:
  static SuperStarStudioUnlockHandler Instance;

  static Event<> OnSuperStarStudioLevelUnLock, OnVideoCountChange;
  static inline int SSSUnLockNotificationLevelCount = 1;
  // How the last batch was opened, for the statistics.
  static std::string unlockTypeEvents();
  static void SetUnlockTypeEvents(std::string_view source);

  void Init();
  void InitDefaltData();

  const SSSLevelUnlockData& CurrentUnlockData() const;
  SSSLevelUnlockDataProgression& CurrentProgression() const;
  bool IsSuperStarStudioLocked() const;
  bool IsSuperStarStudioUnLockedAll() const;
  bool IsSuperStarStudioLevelLocked(int level) const;
  ::UnLockMode GetCurrentUnLockedMode() const { return CurrentUnlockData().UnLockMode; }
  // Levels of the other modes that the first batch still waits for. Below 1 the home screen opens everything,
  // also to who has paid for that batch, so from then on no lock may offer its levels for money.
  int UnlockLevelRemain() const;
  int VideoCountRemain() const;
  int UnlockAmountCost() const;
  // "1_10"
  std::string UnLockedLevelSet() const;

  // ---- The news of an opened batch
  // In this run, and not yet told at the end of a level.
  bool EndScreenNotification = false;
  int NotificationCount = 0;
  bool ShowNotification(bool levelEnd) const;
  void HideNotification();

  // ---- What opens a batch
  void OnSPMPLevelComplete();
  void OnSuperStarStudioLevelComplete();
  void OnRewardedVideoWatched();
  // Nothing happens when the player can't pay.
  void OnUnlockedByAmount();
  void UnLockCurrentBatch();
  // After an update of the app, and when progress came from another device.
  void InitUpdateScenaario();

 private:
  // The last batch that the levels played so far open; null: none, or one before the current one.
  const SSSLevelUnlockData* Earned() const;
  void GoTo(const SSSLevelUnlockData& batch);
  void OpenAllWhenLast();
  bool FindUpdate();

  SuperStarStudioLevelUnlockData data_;
};
