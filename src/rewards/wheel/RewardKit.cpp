#include "rewards/wheel/RewardKit.h"

#include <algorithm>

#include "rewards/TimedGame.h"

namespace Zelq {

namespace {
constexpr size_t mostSectors = 36;
}

std::string_view Item::Data::ItemConfigSO::GetIcon(int itemId, int iconId) const {
  const auto item = std::ranges::find(items, itemId, &ItemData::itemId);
  if (item == items.end() || iconId < 0 || iconId >= std::ssize(item->icons)) return {};
  return item->icons[iconId];
}

Wallet::Amount Reward::Data::RewardData::Amount() const {
  using enum MyGame::CurrencyType;
  return {itemId == 0 ? Coin : itemId == 2 ? Ticket : Diamond, count};
}

bool Reward::Data::RewardCollectionSO::Init(std::string_view json,
                                            const Item::Data::ItemConfigSO& itemConfig) {
  const auto isUsable = [&](const RewardData& reward) {
    return reward.count > 0 && !itemConfig.GetIcon(reward.itemId, reward.iconId).empty();
  };
  RewardCollectionSO read;
  if (!FromJson(read, json) || read.rewards.empty() || read.rewards.size() > mostSectors) return false;
  if (!std::ranges::all_of(read.rewards, isUsable)) return false;
  rewards = std::move(read.rewards);
  return true;
}

bool Reward::Data::RewardSO::Init(std::string_view json) {
  RewardData read;
  if (!FromJson(read, json)) return false;
  reward = read;
  return true;
}

int Reward::Data::RewardUnlockConfigSO::CountForKey(std::string_view key) const {
  const auto entry = std::ranges::find(data, key, &RewardUnlockData::key);
  return entry == data.end() ? 0 : entry->count;
}

int Reward::Brain::RewardBrainWeighted::ChooseReward(const std::vector<Data::RewardData>& rewards) {
  return NextInTurn("spin_wheel_last_reward_index", rewards.size());
}

}  // namespace Zelq
