#include "levels/SuperStarStudioUnlockHandler.h"

#include <algorithm>

#include "analytics/catalogue/UnlockEvents.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "core/data/GameDataManager.h"
#include "engine/Resources.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/records/SavedFile.h"

using Constants = ZelqGameConstants;

namespace {

constexpr std::string_view sourceKey = "Unlock_Type_Events_SSS_key";

// Before this version videos were counted down.
constexpr float firstCountingUp = 6;

int TotalPlayed() {
  return Saturated<int>(int64_t{Constants::LevelsPlayed} + Constants::MultiPlayerLevelsPlayed +
                        Constants::OverallTotalPlayedSElevels);
}

int LastLevelOf(const SSSLevelUnlockData& batch) {
  return batch.UnLockLevels.empty() ? 0 : batch.UnLockLevels.back();
}

}  // namespace

SuperStarStudioUnlockHandler SuperStarStudioUnlockHandler::Instance;
Event<> SuperStarStudioUnlockHandler::OnSuperStarStudioLevelUnLock,
    SuperStarStudioUnlockHandler::OnVideoCountChange;

std::string SuperStarStudioUnlockHandler::unlockTypeEvents() { return Preferences::Text(sourceKey); }
void SuperStarStudioUnlockHandler::SetUnlockTypeEvents(std::string_view source) {
  Preferences::SetText(sourceKey, source);
}

void SuperStarStudioUnlockHandler::Init() {
  using Data = SuperStarStudioLevelUnlockData;
  if (const auto built = Resources::Data<Data>("SuperStarStudioUnLockConfig_Android")) data_ = *built;
  Data stored;
  if (SavedFile::Read("superstarstudiolevelunlockdata.json", stored) && !stored.LevelUnlockData.empty())
    data_ = stored;
  if (data_.LevelUnlockData.empty()) data_.LevelUnlockData.emplace_back();
}

void SuperStarStudioUnlockHandler::InitDefaltData() { GoTo(data_.LevelUnlockData.front()); }

void SuperStarStudioUnlockHandler::GoTo(const SSSLevelUnlockData& batch) {
  CurrentProgression() = {.BatchID = batch.BatchID};
}

const SSSLevelUnlockData& SuperStarStudioUnlockHandler::CurrentUnlockData() const {
  const auto& batches = data_.LevelUnlockData;
  const auto current = std::ranges::find(batches, CurrentProgression().BatchID, &SSSLevelUnlockData::BatchID);
  return current == batches.end() ? batches.front() : *current;
}
SSSLevelUnlockDataProgression& SuperStarStudioUnlockHandler::CurrentProgression() const {
  return ScriptableObjectHolder::instance.PlayerStateScriptObj.SSSLevelUnlockDataProgression;
}

bool SuperStarStudioUnlockHandler::IsSuperStarStudioLocked() const {
  return !IsSuperStarStudioUnLockedAll() && !Constants::SuperStarStudioUnlocked;
}
bool SuperStarStudioUnlockHandler::IsSuperStarStudioUnLockedAll() const {
  return Constants::SuperStarStudioUnlockedAll;
}
bool SuperStarStudioUnlockHandler::IsSuperStarStudioLevelLocked(int level) const {
  if (IsSuperStarStudioUnLockedAll() || !CurrentProgression().IsLocked || UnlockLevelRemain() < 1)
    return false;
  return std::ranges::count(CurrentUnlockData().UnLockLevels, level) > 0;
}
int SuperStarStudioUnlockHandler::UnlockLevelRemain() const {
  return SaturatedDifference(data_.LevelUnlockData.front().UnLockBatchOnLevelComplete, TotalPlayed());
}
int SuperStarStudioUnlockHandler::VideoCountRemain() const {
  return SaturatedDifference(CurrentUnlockData().UnLockInVideo, CurrentProgression().CurrentVideoCount);
}
int SuperStarStudioUnlockHandler::UnlockAmountCost() const {
  return PriceOfVideos(VideoCountRemain(), CurrentUnlockData().AmountType);
}
std::string SuperStarStudioUnlockHandler::UnLockedLevelSet() const {
  const std::vector<int>& levels = CurrentUnlockData().UnLockLevels;
  return levels.empty() ? "" : ToText(levels.front()) + "_" + ToText(levels.back());
}

// ---- The news of an opened batch

bool SuperStarStudioUnlockHandler::ShowNotification(bool levelEnd) const {
  return CurrentProgression().ShowNotification &&
         (!levelEnd || NotificationCount >= SSSUnLockNotificationLevelCount);
}

void SuperStarStudioUnlockHandler::HideNotification() {
  if (CurrentProgression().IsLocked || !CurrentProgression().ShowNotification) return;
  CurrentProgression().ShowNotification = EndScreenNotification = false;
  GameDataManager::SavePlayerData(false);
}

// ---- What opens a batch

const SSSLevelUnlockData* SuperStarStudioUnlockHandler::Earned() const {
  const auto& batches = data_.LevelUnlockData;
  const auto earned = std::find_if(batches.rbegin(), batches.rend(), [](const SSSLevelUnlockData& batch) {
    return batch.UnLockBatchOnLevelComplete <= TotalPlayed();
  });
  return earned == batches.rend() || earned->BatchID < CurrentProgression().BatchID ? nullptr : &*earned;
}

void SuperStarStudioUnlockHandler::OnSPMPLevelComplete() {
  if (IsSuperStarStudioUnLockedAll()) return;
  if (TotalPlayed() >= data_.ThresholdLevel) {
    SetUnlockTypeEvents("sss_congratulation_popup_sp_levelend");
    Constants::SuperStarStudioUnlockedAll = true;
    return UnLockCurrentBatch();
  }
  const SSSLevelUnlockData* earned = Earned();
  if (!earned) return;
  const char* itemType = CurrentProgression().BatchID == 1 ? "chapter_locked" : "level_locked";
  if (earned->BatchID != CurrentProgression().BatchID)
    GoTo(*earned);
  else if (!CurrentProgression().IsLocked)
    return;
  UnLockCurrentBatch();
  ZelqFireBaseEvents::SuperstarStudioChapterUnlock(false, false, CurrentProgression().CurrentVideoCount, "",
                                                   "levels", itemType, earned->UnLockAmount,
                                                   earned->AmountType);
}

void SuperStarStudioUnlockHandler::OnSuperStarStudioLevelComplete() {
  if (IsSuperStarStudioUnLockedAll() || CurrentProgression().IsLocked) return;
  const SSSLevelUnlockData& current = CurrentUnlockData();
  if (LastLevelOf(current) != Constants::SuperStatStudioLevelsPlayed) return;
  if (&current == &data_.LevelUnlockData.back())
    Constants::SuperStarStudioUnlockedAll = true;
  else
    GoTo(*(&current + 1));
  GameDataManager::SavePlayerData(true);
}

void SuperStarStudioUnlockHandler::OnRewardedVideoWatched() {
  if (!CurrentProgression().IsLocked || VideoCountRemain() <= 0) return;
  CurrentProgression().CurrentVideoCount = SaturatedSum(CurrentProgression().CurrentVideoCount, 1);
  OnVideoCountChange.Raise();
  if (VideoCountRemain() > 0) return GameDataManager::SavePlayerData(true);
  SetUnlockTypeEvents("sss_unlock_by_video_home");
  OpenAllWhenLast();
  UnLockCurrentBatch();
}

void SuperStarStudioUnlockHandler::OnUnlockedByAmount() {
  const MyGame::CurrencyType currency = CurrentUnlockData().AmountType;
  if (!CurrentProgression().IsLocked) return;
  PayForVideos(VideoCountRemain(), currency, [this, currency] {
    if (currency == MyGame::CurrencyType::Diamond) SetUnlockTypeEvents("sss_unlock_by_diamonds_home");
    if (currency == MyGame::CurrencyType::Coin) SetUnlockTypeEvents("sss_unlock_by_coin_home");
    OpenAllWhenLast();
    UnLockCurrentBatch();
  });
}

void SuperStarStudioUnlockHandler::OpenAllWhenLast() {
  if (LastLevelOf(CurrentUnlockData()) < data_.ThresholdLevel) return;
  Constants::SuperStarStudioUnlockedAll = true;
  Constants::SuperStarStudioUnlocked = true;
}

void SuperStarStudioUnlockHandler::UnLockCurrentBatch() {
  NotificationCount = 0;
  EndScreenNotification = true;
  CurrentProgression().IsLocked = false;
  CurrentProgression().ShowNotification = true;
  if (GetCurrentUnLockedMode() == ::UnLockMode::ChapterUnLock) Constants::SuperStarStudioUnlocked = true;
  if (GetCurrentUnLockedMode() != ::UnLockMode::None) OnSuperStarStudioLevelUnLock.Raise();
  GameDataManager::SavePlayerData(true);
}

// ---- An update of the app

void SuperStarStudioUnlockHandler::InitUpdateScenaario() {
  if (Constants::INSTALLED_VERSION < firstCountingUp)
    CurrentProgression().CurrentVideoCount = std::max(0, VideoCountRemain());
  const bool newsWaited = CurrentProgression().ShowNotification;
  if (FindUpdate()) {
    UnLockCurrentBatch();
    if (!newsWaited) EndScreenNotification = CurrentProgression().ShowNotification = false;
  }
  GameDataManager::SavePlayerData(false);
}

// Whether there is something to open now that wasn't open before.
bool SuperStarStudioUnlockHandler::FindUpdate() {
  const bool wasLocked = CurrentProgression().IsLocked;
  if (!wasLocked) {
    ScriptableObjectHolder::instance.PlayerStateScriptObj.unlockedFtueShownLevelSelect_SSS = true;
    if (IsSuperStarStudioUnLockedAll()) return false;
  }
  if (TotalPlayed() >= data_.ThresholdLevel) {
    SetUnlockTypeEvents("sss_unlockby_sp_on_app_update");
    Constants::SuperStarStudioUnlockedAll = true;
    return true;
  }
  if (VideoCountRemain() <= 0) {
    SetUnlockTypeEvents("sss_unlockby_video_on_app_update");
    OpenAllWhenLast();
    return true;
  }
  const SSSLevelUnlockData* earned = wasLocked ? Earned() : nullptr;
  if (earned && earned->BatchID != CurrentProgression().BatchID) GoTo(*earned);
  return earned;
}
