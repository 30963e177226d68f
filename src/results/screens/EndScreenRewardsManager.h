#pragma once

#include <functional>

#include "engine/References.h"
#include "engine/ui/Text.h"
#include "results/Payout.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/currency/RewardTransactionAnimator.h"

// The result screen's show of the payout: it counts the prize up, adds a duel's bonus, offers the two ways to
// claim and lets the money fly. All of that money is the player's already.
class EndScreenRewardsManager final : public Component {
 public:
  Ref<HeaderCoinHandler> currencyHeader;
  // ---- The prize, and the bonus
  Ref<Node> rewardsContainer, rewardsCoinImage, rewardsDiamondImage;
  Ref<Text> rewardsCoinCountText, rewardsDiamondCountText;
  Ref<Node> bonusRibbon, bonusCoinImage, bonusDiamondImage;
  Ref<Text> bonusCoinCountText, bonusDiamondCountText;
  Ref<RewardTransactionAnimator> coinTransactionAnimator, diamondTransactionAnimator;
  // ---- The claim, and what was claimed
  Ref<Node> claimButtonPanel, additionalRewardCoinImage, additionalRewardDiamondImage;
  Ref<Text> claimButtonCoinValue, claimButtonDiamondValue, additionalRewardCoinCountText,
      additionalRewardDiamondCountText;
  Ref<CurrencyTransactionAnim> coinFlight, diamondFlight;
  Ref<Node> additionalRewardsMessageContainer;
  Ref<Text> additionalRewardsClaimedMessage, m_CoinCountText, m_DiamondCountText;

  float scoreUpdateDuration = 0.35f, bonusRibbonFadeInDuration = 1.2f, bonusRibbonFadeOutDuration = 0.3f;
  FIELDS(currencyHeader, rewardsContainer, rewardsCoinImage, rewardsDiamondImage, rewardsCoinCountText,
         rewardsDiamondCountText, bonusRibbon, bonusCoinImage, bonusDiamondImage, bonusCoinCountText,
         bonusDiamondCountText, coinTransactionAnimator, diamondTransactionAnimator, claimButtonPanel,
         additionalRewardCoinImage, additionalRewardDiamondImage, claimButtonCoinValue,
         claimButtonDiamondValue, additionalRewardCoinCountText, additionalRewardDiamondCountText, coinFlight,
         diamondFlight, additionalRewardsMessageContainer, additionalRewardsClaimedMessage, m_CoinCountText,
         m_DiamondCountText, scoreUpdateDuration, bonusRibbonFadeInDuration, bonusRibbonFadeOutDuration)

  // Drawn for this screen; at least 1.
  int rewardMultipier = 2;

  // In the frame of the credit: the header keeps its old numbers until the money flies.
  void HoldBack(const Payout& payout);
  Routine DisplayRewardClaim(Payout payout);
  void DisplayClaimRewards(const Payout& payout);
  // The money flies to the header, and the panel says what was claimed.
  Routine OnRewardClaimed(Payout payout, bool isMultiplied);
  void ShowClaimed(const Payout& payout, bool isMultiplied);

 protected:
  void OnCreate() override;

 private:
  Routine AddBonus(Payout payout);
  Tween Tally(Text& text, int amount);
};
