#include "results/Payout.h"

#include <algorithm>
#include <cmath>

#include "results/RewardTables.h"

int StarsOf(float score) { return Saturated<int>(std::nearbyint(score)); }

Payout Payout::For(float score, float coinMultiplier, std::span<const int> diamondsPerScore, bool isDuelWon) {
  using Bounties = Zelq::MPWinnerBountyRewardManager;
  constexpr float usualMultiplier = 50;
  const int stars = std::max(StarsOf(score), 0);
  const auto place = static_cast<size_t>(std::clamp(stars, 1, 10) - 1);
  const float coins = static_cast<float>(stars) * (coinMultiplier > 0 ? coinMultiplier : usualMultiplier);
  return {.rewardCoins = Saturated<int>(std::nearbyint(coins)),
          .rewardDiamonds = place < diamondsPerScore.size() ? std::max(diamondsPerScore[place], 0) : 0,
          .bonusCoins = isDuelWon ? Bounties::GetMPWinnerBountyCoin(score) : 0,
          .bonusDiamonds = isDuelWon ? Bounties::GetMPWinnerBountyDiamond(score) : 0};
}
