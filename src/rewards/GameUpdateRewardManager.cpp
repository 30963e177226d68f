#include "rewards/GameUpdateRewardManager.h"

#include "engine/Resources.h"
#include "rewards/RewardType.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"

namespace Zelq {
namespace {

struct UpdateReward {
  std::vector<RewardType> Rewards;
  FIELDS(Rewards)
};

struct GameUpdateRewardCollection {
  UpdateReward rewards;
  FIELDS(rewards)
};

}  // namespace

void GameUpdateRewardManager::ManageGameUpdateReward() {
  if (ZelqPlayerState::CanGetGameUpdateReward != 1) return;
  if (ZelqGameConstants::APPLICATION_VERSION() != ZelqGameConstants::LatestVersion) return;
  const auto collection = Resources::Data<GameUpdateRewardCollection>("GameUpdateRewardCollection");
  if (!collection) return;
  const std::vector<RewardType>& list = collection->rewards.Rewards;
  Wallet::Grant({{MyGame::CurrencyType::Coin, TotalOf(list, RewardType::Type::COIN)},
                 {MyGame::CurrencyType::Diamond, TotalOf(list, RewardType::Type::DIAMOND)}},
                [] { ZelqPlayerState::CanGetGameUpdateReward = 0; }, {.toCloud = true, .isSilent = true});
}

}  // namespace Zelq
