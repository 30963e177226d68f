#pragma once

#include <functional>

#include "engine/ui/Image.h"
#include "results/screens/RewardTally.h"

// The older result's prize flies to the header by itself; then a video offers more, on top of it.
class RewardsManager final : public RewardTally {
 public:
  Ref<Image> additionalRewardsBgImage;
  Ref<Text> additionalRewardsLabel, additionalRewardsClaimedText;
  Ref<Node> additionalRewardsClaimButton, ftue_Hand;
  float additionalRewardsContainerAnimationDuration = 1.5f, additionalRewardsTextAnimationDuration = 0.2f;
  FIELDS(additionalRewardsBgImage, additionalRewardsLabel, additionalRewardsClaimedText,
         additionalRewardsClaimButton, ftue_Hand, additionalRewardsContainerAnimationDuration,
         additionalRewardsTextAnimationDuration, OnClickClaimButton)

  void Reset();
  Routine DisplayRewardClaim(Payout payout);
  void DisplayAdditionalRewards(const Payout& payout, std::function<void()> onAdditionalRewardsClaim);
  void OnClickClaimButton();
  // What the video pays: the special reward, or else so many times the level's.
  const Payout& offer() const { return offer_; }
  int offeredMultiplier() const { return isSpecial_ ? 1 : rewardMultipier; }
  // When that has been paid.
  Routine DisplayAdditionalRewardClaim();
  void OnLanguageChanged();

 protected:
  void OnStart() override;

 private:
  Routine DisplayRewardMultiplier();

  std::function<void()> OnMultiplyRewardsClaimButtonTapped_;
  Payout offer_;
  bool isSpecial_ = false, isFirstTimeReward_ = false;
};
