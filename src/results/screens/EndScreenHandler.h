#pragma once

#include "results/screens/EndScreenGiftManager.h"
#include "results/screens/EndScreenRewardsManager.h"
#include "results/screens/ResultScreen.h"

// The result screen, after every level of every mode. The ways on come when the prize has been claimed.
class EndScreenHandler final : public ResultScreen {
 public:
  EndScreenHandler() : ResultScreen(BackRank::EndScreen) {}

  Ref<EndScreenRewardsManager> rewardsManager;
  Ref<EndScreenGiftManager> giftManager;
  FIELDS(rewardsManager, giftManager, OnClickClaimButton, OnClickClaim2XButton, OnClickBackButton)

  void OnClickClaimButton();
  void OnClickClaim2XButton();
  // A plain claim, for a control that leaves the panel.
  void OnClickBackButton();

 private:
  LevelResult Judge() const override { return LevelResult::OfLevelInHand(); }
  RewardTally& tally() const override { return *rewardsManager; }
  Routine RewardsAnimation() override;
  // The slab was the only way on.
  void OnSlabGone() override { Start(DisplayBottomPanel()); }
  bool TakesBackKey() const override { return isBottomPanelShown_; }

  void ClaimMultipliedRewards();
  Routine OnClickRewardClaimed(bool isMultiplied);

  bool isClaimed_ = false;
  Request<Nothing> video_;
};
