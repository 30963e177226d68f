#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "rewards/RewardType.h"

namespace Zelq::DailyRewards {

struct Reward {
  std::string Key;
  std::vector<RewardType> Rewards;
  FIELDS(Key, Rewards)
};

// What one day pays: the first of `Rewards`, or after a video the first of `BonusRewards` in its place.
struct RewardSet {
  enum class StatusType { LOCKED, UNLOCKED, CLAIMED };

  std::string Key, NextKey;
  StatusType Status = StatusType::LOCKED;
  std::vector<Reward> Rewards, BonusRewards;
  FIELDS(Key, NextKey, Status, Rewards, BonusRewards)
};

// The chain of daily rewards and the player's place in it. Times are milliseconds of the game's clock.
struct RewardCollection {
  std::string StartSetKey, LoopSetKey;
  float RewardIntervalTime = 0;  // in hours
  int64_t ClaimTimeStamp = 0, PopupShownTimeStamp = 0, UnlocksAfter = 0;
  std::vector<RewardSet> RewardSets;
  int DaysRepeated = 0;  // the last week pays again and again, but her days go on
  FIELDS(StartSetKey, LoopSetKey, RewardIntervalTime, ClaimTimeStamp, PopupShownTimeStamp, UnlocksAfter,
         RewardSets, DaysRepeated)

  // A usable chain has an interval, and sets that each have a key of their own and something to pay.
  bool IsUsable() const;
  // Takes the content of another chain set by set; times and statuses stay. False, and nothing has changed:
  // the text is no usable chain.
  bool UpdateDailyRewardSOData(std::string_view json);

  int64_t RewardIntervalTimeInMilliseconds() const;
  // Begins the first wait, or cuts one that is longer than the interval. True: something has changed.
  bool InitClaimTimeStamp(int64_t now);
  // The same for one that a wrong clock let begin later than now.
  bool BringWaitToThePresent(int64_t now);
  // Later than with the claim. A reward that is due by now isn't put off.
  void BeginWaitAnew(int64_t now);
  void UpdateClaimTimeStamp(int64_t timeStamp);

  // The one that the next claim pays. A chain without one begins anew.
  const RewardSet& UnlockedSet();
  void Claim(std::string_view key, int64_t now);
  void ResetToStart();

 private:
  // The start, where there is no such set.
  RewardSet& SetOf(std::string_view key);
};

}  // namespace Zelq::DailyRewards
