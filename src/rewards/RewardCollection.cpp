#include "rewards/RewardCollection.h"

#include <algorithm>

namespace Zelq::DailyRewards {

using enum RewardSet::StatusType;

static bool Pays(const std::vector<Reward>& list) {
  const auto isSound = [](const Reward& reward) {
    return !AmountsOf(reward.Rewards).empty() &&
           std::ranges::none_of(reward.Rewards, [](const RewardType& each) { return each.Amount < 0; });
  };
  return !list.empty() && std::ranges::all_of(list, isSound);
}

bool RewardCollection::IsUsable() const {
  constexpr float mostHours = 1e6f;  // keeps the milliseconds within their type
  const auto isSound = [this](const RewardSet& set) {
    return Pays(set.Rewards) && Pays(set.BonusRewards) &&
           std::ranges::count(RewardSets, set.Key, &RewardSet::Key) == 1;
  };
  return RewardIntervalTime > 0 && RewardIntervalTime < mostHours && !RewardSets.empty() &&
         std::ranges::all_of(RewardSets, isSound);
}

bool RewardCollection::UpdateDailyRewardSOData(std::string_view json) {
  RewardCollection remote;
  if (!FromJson(remote, json) || remote.RewardSets.empty()) return false;
  RewardCollection merged = *this;
  merged.StartSetKey = remote.StartSetKey;
  merged.LoopSetKey = remote.LoopSetKey;
  merged.RewardIntervalTime = remote.RewardIntervalTime;
  merged.RewardSets.resize(std::max(RewardSets.size(), remote.RewardSets.size()));
  for (size_t i = 0; i < remote.RewardSets.size(); ++i) {
    remote.RewardSets[i].Status = merged.RewardSets[i].Status;
    merged.RewardSets[i] = remote.RewardSets[i];
  }
  if (!merged.IsUsable()) return false;
  *this = std::move(merged);
  return true;
}

// ---- The wait

int64_t RewardCollection::RewardIntervalTimeInMilliseconds() const {
  return static_cast<int64_t>(RewardIntervalTime * 60 * 60 * 1000);
}

bool RewardCollection::InitClaimTimeStamp(int64_t now) {
  const int64_t interval = RewardIntervalTimeInMilliseconds();
  if (ClaimTimeStamp >= 1 && UnlocksAfter - ClaimTimeStamp <= interval) return false;
  UpdateClaimTimeStamp(ClaimTimeStamp < 1 ? now : std::max(ClaimTimeStamp, now - interval));
  return true;
}

bool RewardCollection::BringWaitToThePresent(int64_t now) {
  if (ClaimTimeStamp <= now) return false;
  UpdateClaimTimeStamp(now);
  return true;
}

void RewardCollection::BeginWaitAnew(int64_t now) {
  if (now > ClaimTimeStamp && now < UnlocksAfter) UpdateClaimTimeStamp(now);
}

void RewardCollection::UpdateClaimTimeStamp(int64_t timeStamp) {
  ClaimTimeStamp = timeStamp;
  UnlocksAfter = timeStamp + RewardIntervalTimeInMilliseconds();
}

// ---- The place in the chain

RewardSet& RewardCollection::SetOf(std::string_view key) {
  for (const std::string_view wanted : {key, std::string_view(StartSetKey)}) {
    const auto found = std::ranges::find(RewardSets, wanted, &RewardSet::Key);
    if (found != RewardSets.end()) return *found;
  }
  return RewardSets.front();
}

const RewardSet& RewardCollection::UnlockedSet() {
  const auto found = std::ranges::find(RewardSets, UNLOCKED, &RewardSet::Status);
  if (found != RewardSets.end()) return *found;
  ResetToStart();
  return SetOf(StartSetKey);
}

void RewardCollection::Claim(std::string_view key, int64_t now) {
  UpdateClaimTimeStamp(now);
  RewardSet& set = SetOf(key);
  RewardSet& next = SetOf(set.NextKey);
  set.Status = CLAIMED;
  next.Status = UNLOCKED;
  if (&next <= &set) DaysRepeated += static_cast<int>(&set - &next) + 1;
}

void RewardCollection::ResetToStart() {
  DaysRepeated = 0;
  for (RewardSet& set : RewardSets) set.Status = LOCKED;
  SetOf(StartSetKey).Status = UNLOCKED;
}

}  // namespace Zelq::DailyRewards
