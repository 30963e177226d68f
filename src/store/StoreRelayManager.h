#pragma once

#include <vector>

#include "rewards/RewardType.h"

namespace Zelq {

// What one step of a chain of videos gives: one currency or several.
struct StoreReward {
  std::vector<RewardType> Rewards;
  FIELDS(Rewards)
};

struct StoreRelayRewardCollection {
  std::vector<StoreReward> rewards;
  FIELDS(rewards)
};

// Knows the chain of videos after a level.
class StoreRelayManager {
 public:
  static const StoreRelayRewardCollection& rewardCollectionData();
};

}  // namespace Zelq
