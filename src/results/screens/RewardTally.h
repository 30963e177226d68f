#pragma once

#include "engine/References.h"
#include "engine/ui/Text.h"
#include "results/Payout.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/currency/HeaderCoinHandler.h"
#include "ui/currency/RewardTransactionAnimator.h"

// A result's show of the payout: it counts the prize up, adds a duel's bonus and lets the money fly. All of
// that money is the player's already.
class RewardTally : public Component {
 public:
  Ref<HeaderCoinHandler> currencyHeader;
  Ref<Node> rewardsContainer, rewardsCoinImage, rewardsDiamondImage;
  Ref<Text> rewardsCoinCountText, rewardsDiamondCountText;
  Ref<Node> bonusRibbon, bonusCoinImage, bonusDiamondImage;
  Ref<Text> bonusCoinCountText, bonusDiamondCountText;
  Ref<RewardTransactionAnimator> coinTransactionAnimator, diamondTransactionAnimator;
  Ref<CurrencyTransactionAnim> coinFlight, diamondFlight;
  // ---- What a video brings, and what it has brought
  Ref<Node> additionalRewardCoinImage, additionalRewardDiamondImage, additionalRewardsMessageContainer;
  Ref<Text> additionalRewardCoinCountText, additionalRewardDiamondCountText, additionalRewardsClaimedMessage;

  float scoreUpdateDuration = 0.35f, bonusRibbonFadeInDuration = 1.2f, bonusRibbonFadeOutDuration = 0.3f;
  FIELDS(currencyHeader, rewardsContainer, rewardsCoinImage, rewardsDiamondImage, rewardsCoinCountText,
         rewardsDiamondCountText, bonusRibbon, bonusCoinImage, bonusDiamondImage, bonusCoinCountText,
         bonusDiamondCountText, coinTransactionAnimator, diamondTransactionAnimator, coinFlight,
         diamondFlight, additionalRewardCoinImage, additionalRewardDiamondImage,
         additionalRewardsMessageContainer, additionalRewardCoinCountText, additionalRewardDiamondCountText,
         additionalRewardsClaimedMessage, scoreUpdateDuration, bonusRibbonFadeInDuration,
         bonusRibbonFadeOutDuration, rewardMultipier)

  // 0: the next of the player's sequence is drawn for this screen.
  int rewardMultipier = 0;

  // In the frame of the credit: the header keeps its old numbers until the money flies.
  void HoldBack(const Payout& payout);
  Routine DisplayRewardClaim(Payout payout);
  // From the prize, or from the video's offer. Ends when the coins have landed.
  Routine FlyToHeader(Payout payout, bool isMultiplied);

 protected:
  void OnCreate() override;

  static bool HasDiamonds();
  // A number stands in a box with its icon, and they come and go together.
  static void ShowAmount(Text& number, int amount, bool isShown = true);
  static void PopUp(Node& node);
  Tween Tally(Text& text, int amount);
  const char* MultipliedMessage() const { return rewardMultipier > 2 ? "reward_tripled" : "reward_doubled"; }

 private:
  Routine AddBonus(Payout payout);
};
