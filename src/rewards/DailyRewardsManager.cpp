#include "rewards/DailyRewardsManager.h"

#include <algorithm>
#include <utility>

#include "base/Clock.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "core/helpers/OnlyOne.h"
#include "core/services/RemoteConfigManager.h"
#include "core/services/ServerTimeManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "platform/Preferences.h"
#include "rewards/RewardSystem.h"
#include "state/LateSave.h"
#include "state/facades/ZelqPlayerState.h"
#include "state/records/SavedFile.h"

namespace Zelq::DailyRewards {

namespace {

const ComponentType<DailyRewardsManager> type;

// The built-in text and the remote value have the same name.
constexpr std::string_view collectionName = "daily_rewards_collection";
constexpr std::string_view fileName = "RewardsCollactionData.bin";
constexpr std::string_view shownKey = "Daily_Reward_Shown", newUserKey = "Daily_Reward_New_User";
constexpr float pauseBetweenChecks = 2;

bool IsDailyRewardShown() { return Preferences::Int(shownKey) == 1; }
void SetDailyRewardShown(bool isShown) { Preferences::SetInt(shownKey, isShown ? 1 : 0); }

}  // namespace

Ref<DailyRewardsManager> DailyRewardsManager::Instance;
Event<const std::string&> DailyRewardsManager::DailyRewardTimeEvent;
Event<> DailyRewardsManager::DailyRewardAvailableEvent, DailyRewardsManager::OnDailyRewardsClosed;

int DailyRewardsManager::IsNewUser() { return Preferences::Int(newUserKey); }
void DailyRewardsManager::SetIsNewUser(int value) { Preferences::SetInt(newUserKey, value); }

// ---- The chain and its file

void DailyRewardsManager::OnCreate() {
  if (!StayAsTheOnlyOne(*this, Instance)) return;
  Load();
  if (m_rewardCollection_.InitClaimTimeStamp(ServerTimeManager::NOW())) SaveData();
  ServerTimeManager::OnWorldTime.Add(*this, [this] {
    if (m_rewardCollection_.BringWaitToThePresent(ServerTimeManager::NOW())) SaveData();
    // By the device's date it may have been there too early.
    if (IsRewardAvailable) CheckAvailability();
  });
}

void DailyRewardsManager::Load() {
  FromJson(m_rewardCollection_, Resources::Text(collectionName).value_or(""));
  if (!m_rewardCollection_.IsUsable())
    LogError("[DailyRewardsManager:]  - daily_rewards_collection.text is null");
  if (!Files::Data().Has(fileName)) return;
  RewardCollection saved = m_rewardCollection_;
  if (SavedFile::Read(fileName, saved) && saved.IsUsable())
    m_rewardCollection_ = std::move(saved);
  else
    Files::Data().SetAside(fileName);
}

void DailyRewardsManager::SaveData() { SavedFile::Write(fileName, m_rewardCollection_); }

// Until they have come, or when they never do, those of an earlier run count.
void DailyRewardsManager::ApplyRemoteValues() {
  const std::string remote = RemoteConfigManager::FetchString(collectionName, "");
  if (!remote.empty() && !m_rewardCollection_.UpdateDailyRewardSOData(remote))
    LogWarning("[DailyRewardsManager:] the remote chain can't be used");
}

// ---- Whether a reward is waiting

void DailyRewardsManager::CheckRewards(const Object& asker,
                                       std::function<void(bool)> onCheckRewardsComplete) {
  OnDailyRewardsCheckComplete_.Add(asker, std::move(onCheckRewardsComplete));
  ApplyRemoteValues();
  CheckWhenOnline();
}

void DailyRewardsManager::CheckWhenOnline() {
  if (Device::IsOnline()) return CheckAvailability();
  CancelCalls(&DailyRewardsManager::CheckWhenOnline);
  After(pauseBetweenChecks, &DailyRewardsManager::CheckWhenOnline);
}

void DailyRewardsManager::CheckAvailability() {
  CancelCalls();
  const RewardCollection& chain = m_rewardCollection_;
  const int64_t now = ServerTimeManager::NOW();
  // A screen that was shown but not claimed greets again when a whole day has been missed.
  const int64_t untilForgotten = chain.ClaimTimeStamp + 2 * chain.RewardIntervalTimeInMilliseconds() - now;
  if (untilForgotten <= 0) SetDailyRewardShown(false);
  IsRewardAvailable = now >= chain.UnlocksAfter && chain.IsUsable();

  const bool greets = IsRewardAvailable && !IsDailyRewardShown();
  if (now < chain.UnlocksAfter)
    Every(0, 1, &DailyRewardsManager::UpdateTimerInvoke);
  else if (IsDailyRewardShown())
    After(std::max(1.f, static_cast<float>(untilForgotten) / 1000), &DailyRewardsManager::CheckAvailability);
  if (greets && !Scenes::IsLoaded(Strings::SCENE_DAILY_REWARDS)) OpenedFromSource = "auto";
  std::exchange(OnDailyRewardsCheckComplete_, {}).Raise(greets);
  if (IsRewardAvailable) DailyRewardAvailableEvent.Raise();
}

void DailyRewardsManager::UpdateTimerInvoke() {
  const int64_t left = m_rewardCollection_.UnlocksAfter - ServerTimeManager::NOW();
  if (left <= 0) return CheckAvailability();
  DailyRewardTimeEvent.Raise(CountdownText(static_cast<double>(left) / 1000));
}

// ---- Its screen

void DailyRewardsManager::OpenDailyRewardPopUp() {
  const bool isOpen = Scenes::IsLoaded(Strings::SCENE_DAILY_REWARDS) || openedInFrame_ == Clock::FrameCount();
  if (!IsRewardAvailable || isOpen || (isDiamondUpdateShown && isSpeicalOfferShown)) return;
  openedInFrame_ = Clock::FrameCount();
  ApplyRemoteValues();  // they may have come since the check
  ChooseCurrentRewardSet();
  SetDailyRewardShown(true);
  Preferences::Save();
  LevelLoader::LoadLevelAdditive(Strings::SCENE_DAILY_REWARDS, "");
}

void DailyRewardsManager::ChooseCurrentRewardSet() {
  if (!ZelqPlayerState::IsDiamondUpdateShown) m_rewardCollection_.ResetToStart();
  CurrentRewardSet = m_rewardCollection_.UnlockedSet();
}

void DailyRewardsManager::DailyRewardCollected(bool collected, std::string_view rewardSetKey) {
  if (!collected) return CheckAvailability();
  SetDailyRewardShown(false);
  if (CurrentRewardSet && CurrentRewardSet->Key == rewardSetKey) {
    using enum RewardSet::StatusType;
    const int64_t now = ServerTimeManager::NOW();
    if (std::exchange(CurrentRewardSet->Status, CLAIMED) != CLAIMED)
      m_rewardCollection_.Claim(rewardSetKey, now);
    else
      m_rewardCollection_.BeginWaitAnew(now);
    IsRewardAvailable = now >= m_rewardCollection_.UnlocksAfter;
    SaveData();
    SaveWhenThereIsRoom([] { Instance->SaveData(); });
  }
  After(pauseBetweenChecks, &DailyRewardsManager::CheckWhenOnline);
}

}  // namespace Zelq::DailyRewards
