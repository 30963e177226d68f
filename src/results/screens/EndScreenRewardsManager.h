#pragma once

#include "results/screens/RewardTally.h"

// The result screen's prize waits for the player, who claims it as it is or multiplies it first.
class EndScreenRewardsManager final : public RewardTally {
 public:
  Ref<Node> claimButtonPanel;
  Ref<Text> claimButtonCoinValue, claimButtonDiamondValue, m_CoinCountText, m_DiamondCountText;
  FIELDS(claimButtonPanel, claimButtonCoinValue, claimButtonDiamondValue, m_CoinCountText, m_DiamondCountText)

  void DisplayClaimRewards(const Payout& payout);
  // The money flies to the header, and the panel says what was claimed.
  Routine OnRewardClaimed(Payout payout, bool isMultiplied);
  void ShowClaimed(const Payout& payout, bool isMultiplied);
};
