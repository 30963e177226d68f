#pragma once

#include <string>

#include "base/Event.h"
#include "core/data/GameTypes.h"
#include "levels/MultiplayerUnlockProgress.h"
#include "levels/Unlocking.h"

namespace Zelq::Multiplayer {

using ::ShowUnlockedType;

struct ChapterUnlockData {
  // Levels of single player, or videos, that open multiplayer.
  int unlockLevel = 0, videoCount = 0;
  MyGame::CurrencyType amountType = MyGame::CurrencyType::Coin;
  // As it is advertised; what is charged goes by the videos that are missing.
  int amount = 0;
  ShowUnlockedType showUnlockedType = ShowUnlockedType::NONE;
  FIELDS(unlockLevel, videoCount, amountType, amount, showUnlockedType)
};

// Opens multiplayer to the player: for levels played, for videos watched, or for money.
class ChapterUnlockHandler : public Object {
 public:
  static Event<> OnChapterUnlockedEvent;
  // Raised by whoever showed the video.
  static Event<> OnRewardedVideoWatchedEvent;
  // For the statistics: how multiplayer was opened, until a level's start has told it.
  static std::string unlockTypeEvents();
  static void SetUnlockTypeEvents(std::string_view source);
  // For the statistics: what led the player to another mode or to her next level.
  static std::string unlockTypeEventsBUD();
  static void SetUnlockTypeEventsBUD(std::string_view source);

  // "1_367"
  static std::string UnlockedLevels();

  void Init();

  const ChapterUnlockData& UnlockData() const { return data_; }
  ProgressionData::ChapterUnlock& ProgressData() const;
  bool IsChapterLocked() const;
  // Below 1 once enough were played.
  int UnlockLevelRemain() const;
  int VideoCountRemain() const;
  int UnlockAmountCost() const;

  // ---- What is still to be announced
  bool CanTriggerUnlockItem();
  bool CanShowUnlockPopup() const { return IsDue(ShowUnlockedType::POPUP); }
  bool CanShowUnlockSlab() const { return IsDue(ShowUnlockedType::SLAB); }
  bool CanShowLevelSelectFtue() const;
  bool CanShowNotification() const;
  // The player has been led to the duels: nothing more is to be said of them.
  void SetAnnounced();

  // ---- What opens it
  void OnSinglePlayerLevelComplete();
  void OnRewardedVideoWatched();
  // Nothing happens when the player can't pay.
  void OnUnlockedByAmount();
  // After an update of the app, and when progress came from another device.
  void InitUpdateScenaario();

 private:
  bool IsDue(ShowUnlockedType type) const;
  void OnChapterUnlocked();

  ChapterUnlockData data_;
};

}  // namespace Zelq::Multiplayer
