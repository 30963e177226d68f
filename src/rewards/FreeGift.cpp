#include "rewards/FreeGift.h"

#include <algorithm>

#include "base/Saturate.h"
#include "core/GameDatas.h"
#include "core/data/GameDataManager.h"
#include "rewards/RewardSystem.h"
#include "state/LateSave.h"
#include "state/facades/ZelqGameConstants.h"

using Game = ZelqGameConstants;

static int AmountAt(int counter, const std::vector<int>& table, const std::vector<int>& builtIn) {
  const std::vector<int>& amounts = table.empty() ? builtIn : table;
  return std::max(0, amounts[static_cast<size_t>(counter) % amounts.size()]);
}

FreeGift FreeGift::Free(int counter) {
  return {false, AmountAt(counter, Game::Rewards, {100, 150, 200, 250, 300})};
}
FreeGift FreeGift::Vip(int counter) { return {true, AmountAt(counter, Game::VIPRewards, {2})}; }

bool FreeGift::IsCoin() const { return !isVip || Game::DiamondRange <= 0; }

Zelq::RewardType FreeGift::Times(int times) const {
  using enum Zelq::RewardType::Type;
  Zelq::RewardType reward{IsCoin() ? COIN : DIAMOND, 0};
  for (int i = 0; i < times; ++i) reward.Amount = SaturatedSum(reward.Amount, amount);
  return reward;
}

static void Pay(const Zelq::RewardType& reward, const Wallet::Settle& settle = {}) {
  const auto count = [&] {
    if (reward.Currency() == MyGame::CurrencyType::Coin)
      Game::CoinsEarnedForRewards += reward.Amount;
    else
      Game::DiamondsEarnedForRewards += reward.Amount;
    if (settle) settle();
  };
  Wallet::Grant({{reward.Currency(), reward.Amount}}, count, {.toCloud = true});
}

void FreeGift::Take() const {
  Game::RewardClamed = true;
  Pay(Times(1), [] { RewardSystem::instance->ResetTimer(); });
}

void FreeGift::PayMore(int times) const {
  GameDatas::video_count_source = "free_gift";
  // The wait begins anew, unless the next one is due by now.
  Pay(Times(times), [] {
    if (!RewardSystem::instance->IsGiftWaiting()) RewardSystem::instance->ResetTimer();
  });
}

void FreeGift::SkipTheWait() {
  GameDatas::video_count_source = "double_coin";
  PlayerStateScriptObj& player = ScriptableObjectHolder::instance.PlayerStateScriptObj;
  player.IsRewardsUnlockablebyVideo = false;
  player.IsRewardAvailablebyVideo = true;
  GameDataManager::SavePlayerData(true);
  SaveWhenThereIsRoom();
}
