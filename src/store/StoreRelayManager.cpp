#include "store/StoreRelayManager.h"

#include "engine/Resources.h"

const Zelq::StoreRelayRewardCollection& Zelq::StoreRelayManager::rewardCollectionData() {
  static const StoreRelayRewardCollection none;
  const auto steps = Resources::Data<StoreRelayRewardCollection>("StoreRelayRewardCollection");
  return steps ? *steps : none;
}
