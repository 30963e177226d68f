#include "levels/ChapterUnlockHandler.h"

#include <algorithm>

#include "base/Saturate.h"
#include "core/data/GameDataManager.h"
#include "engine/Resources.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "state/records/SavedFile.h"

namespace Zelq::Multiplayer {

namespace {

constexpr std::string_view sourceKey = "Unlock_Type_Events_MP_key", otherSourceKey = "Unlock_Type_Events_key";

// Before this version videos were counted down, in a record of their own.
constexpr float firstCountingUp = 6;

}  // namespace

Event<> ChapterUnlockHandler::OnChapterUnlockedEvent, ChapterUnlockHandler::OnRewardedVideoWatchedEvent;

std::string ChapterUnlockHandler::unlockTypeEvents() { return Preferences::Text(sourceKey); }
void ChapterUnlockHandler::SetUnlockTypeEvents(std::string_view source) {
  Preferences::SetText(sourceKey, source);
}
std::string ChapterUnlockHandler::unlockTypeEventsBUD() { return Preferences::Text(otherSourceKey); }
void ChapterUnlockHandler::SetUnlockTypeEventsBUD(std::string_view source) {
  Preferences::SetText(otherSourceKey, source);
}

std::string ChapterUnlockHandler::UnlockedLevels() {
  return "1_" + std::to_string(ZelqGameConstants::GetMaxLevel(GameMode::Multiplayer));
}

void ChapterUnlockHandler::Init() {
  if (const auto built = Resources::Data<ChapterUnlockData>("MultiplayerChapterUnlockConfig")) data_ = *built;
  ChapterUnlockData stored;
  if (SavedFile::Read("multiplayer_chapter_unlock_data.json", stored)) data_ = stored;
  OnRewardedVideoWatchedEvent.RemoveAll(*this);
  OnRewardedVideoWatchedEvent.Add(*this, &ChapterUnlockHandler::OnRewardedVideoWatched);
}

ProgressionData::ChapterUnlock& ChapterUnlockHandler::ProgressData() const {
  return ScriptableObjectHolder::instance.PlayerStateScriptObj.progressionData_MP.chapterUnlock;
}
bool ChapterUnlockHandler::IsChapterLocked() const { return ZelqGameConstants::MultiPlayerUnlocked == 0; }
int ChapterUnlockHandler::UnlockLevelRemain() const {
  return SaturatedDifference(data_.unlockLevel, *ZelqGameConstants::LevelsPlayed);
}
int ChapterUnlockHandler::VideoCountRemain() const {
  return SaturatedDifference(data_.videoCount, ProgressData().m_videoCount);
}
int ChapterUnlockHandler::UnlockAmountCost() const {
  return PriceOfVideos(VideoCountRemain(), data_.amountType);
}

// ---- What is still to be announced

bool ChapterUnlockHandler::IsDue(ShowUnlockedType type) const {
  return data_.showUnlockedType == type && !IsChapterLocked() && !ProgressData().m_isUnlockedPopupShown;
}
bool ChapterUnlockHandler::CanTriggerUnlockItem() {
  ProgressionData::ChapterUnlock& progress = ProgressData();
  if (progress.m_isUnlockedPopupShown) progress.m_unlockEventTriggered = true;
  return !IsChapterLocked() && !progress.m_unlockEventTriggered;
}
bool ChapterUnlockHandler::CanShowLevelSelectFtue() const {
  return !IsChapterLocked() && !ProgressData().m_levelSelectFtueShown;
}
bool ChapterUnlockHandler::CanShowNotification() const {
  return !IsChapterLocked() && !ProgressData().m_notificationShown;
}

void ChapterUnlockHandler::SetAnnounced() {
  ProgressionData::ChapterUnlock& progress = ProgressData();
  if (progress.m_notificationShown && progress.m_isUnlockedPopupShown) return;
  progress.m_notificationShown = progress.m_isUnlockedPopupShown = true;
  GameDataManager::SavePlayerData(false);
}

// ---- What opens it

void ChapterUnlockHandler::OnSinglePlayerLevelComplete() {
  if (UnlockLevelRemain() > 0 || !IsChapterLocked()) return;
  SetUnlockTypeEvents("mp_unlock_by_sp_levels_played");
  OnChapterUnlocked();
}

void ChapterUnlockHandler::OnRewardedVideoWatched() {
  ProgressData().m_videoCount = SaturatedSum(ProgressData().m_videoCount, 1);
  if (VideoCountRemain() > 0) return GameDataManager::SavePlayerData(true);
  SetUnlockTypeEvents("mp_unlock_by_video_home");
  OnChapterUnlocked();
}

void ChapterUnlockHandler::OnUnlockedByAmount() {
  PayForVideos(VideoCountRemain(), data_.amountType, [this] {
    if (data_.amountType == MyGame::CurrencyType::Coin) SetUnlockTypeEvents("mp_unlock_by_coin_home");
    if (data_.amountType == MyGame::CurrencyType::Diamond) SetUnlockTypeEvents("mp_unlock_by_diamonds_home");
    OnChapterUnlocked();
  });
}

void ChapterUnlockHandler::OnChapterUnlocked() {
  ZelqGameConstants::MultiPlayerUnlocked = 1;
  OnChapterUnlockedEvent.Raise();
  GameDataManager::SavePlayerData(true);
}

void ChapterUnlockHandler::InitUpdateScenaario() {
  ProgressionData::ChapterUnlock& progress = ProgressData();
  const LevelUnlockDataProgression& older =
      ScriptableObjectHolder::instance.PlayerStateScriptObj.LevelUnlockDataProgression;
  if (ZelqGameConstants::INSTALLED_VERSION < firstCountingUp && older.UnLockType != UnLockType::None)
    progress.m_videoCount = std::max(0, SaturatedDifference(data_.videoCount, older.CurrentVideoCount));

  if (!IsChapterLocked()) {
    progress.m_levelSelectFtueShown = progress.m_isUnlockedPopupShown = progress.m_notificationShown = true;
  } else if (UnlockLevelRemain() <= 0 || VideoCountRemain() <= 0) {
    SetUnlockTypeEvents(UnlockLevelRemain() <= 0 ? "mp_unlockby_sp_on_app_update"
                                                 : "mp_unlockby_video_on_app_update");
    ZelqGameConstants::MultiPlayerUnlocked = 1;
  }
  GameDataManager::SavePlayerData(false);
}

}  // namespace Zelq::Multiplayer
