#include "results/older/screens/RewardsManager.h"

#include <utility>

#include "analytics/FirstTime.h"
#include "analytics/catalogue/ResultEvents.h"
#include "analytics/catalogue/RewardEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "results/LevelResult.h"
#include "results/RewardTables.h"
#include "state/facades/LookScores.h"
#include "state/facades/PlayerFlags.h"
#include "ui/TextLocalization.h"

namespace Events = ZelqFireBaseEvents;

static const ComponentType<RewardsManager, RewardTally> type;

void RewardsManager::OnStart() {
  isSpecial_ = PlayerFlags::CanShowSurpriseGift();
  TextLocalization::LocalizationChanged.Add(*this, &RewardsManager::OnLanguageChanged);
  OnLanguageChanged();
}

void RewardsManager::OnLanguageChanged() {
  const std::string label = TextLocalization::GetText(isSpecial_ ? "special_reward" : "get_x_rewards",
                                                      additionalRewardsLabel.get());
  additionalRewardsLabel->SetText(Format(label, Format("{0}x", rewardMultipier)));
  TextLocalization::GetText(isSpecial_ ? "special_reward_claimed" : MultipliedMessage(),
                            additionalRewardsClaimedMessage.get());
  TextLocalization::GetText(isSpecial_ ? "special_reward_claimed" : "reward_claimed",
                            additionalRewardsClaimedText.get());
}

void RewardsManager::Reset() {
  StopRoutines();
  for (Node* part : {&additionalRewardsBgImage->node(), &additionalRewardsClaimedText->node(),
                     additionalRewardsMessageContainer.get(), ftue_Hand.get()})
    part->SetActive(false);
}

Routine RewardsManager::DisplayRewardClaim(Payout payout) {
  co_await RewardTally::DisplayRewardClaim(payout);
  co_await FlyToHeader(payout, false);
}

// ---- The offer

void RewardsManager::DisplayAdditionalRewards(const Payout& payout,
                                              std::function<void()> onAdditionalRewardsClaim) {
  using Surprises = Zelq::EndScreenSurpriseRewardManager;
  const float score = LookScores::RoundOffScore();
  offer_ = isSpecial_
               ? Payout{Surprises::GetSpecialRewardCoin(score), Surprises::GetSpecialRewardDiamond(score)}
               : payout.Times(rewardMultipier);
  OnMultiplyRewardsClaimButtonTapped_ = std::move(onAdditionalRewardsClaim);
  isFirstTimeReward_ = IsFirstTime(PlayerFlags::FtueHandTapClaimNow);
  if (isFirstTimeReward_) Events::DisplayFtueClaimNowButton("shown");
  Events::RewardMultiplier("shown", rewardMultipier);
  Start(DisplayRewardMultiplier());
}

Routine RewardsManager::DisplayRewardMultiplier() {
  Node& label = additionalRewardsLabel->node();
  ShowAmount(*additionalRewardCoinCountText, 0, false);
  ShowAmount(*additionalRewardDiamondCountText, 0, false);
  label.SetActive(false);
  additionalRewardsClaimButton->SetActive(false);
  additionalRewardsBgImage->node().SetActive(true);
  additionalRewardsBgImage->node().SetScale({0, 1, 1});
  co_await ScaleX(additionalRewardsBgImage->node(), 1, 1 / additionalRewardsContainerAnimationDuration);

  label.SetActive(true);
  label.SetAngles({-90, 0, 0});
  co_await Rotate(label, {0, 0, 0}, additionalRewardsTextAnimationDuration);
  ShowAmount(*additionalRewardCoinCountText, 0, offer_.Coins() > 0);
  ShowAmount(*additionalRewardDiamondCountText, 0, offer_.Diamonds() > 0 && HasDiamonds());
  Tally(*additionalRewardDiamondCountText, offer_.Diamonds());
  co_await Tally(*additionalRewardCoinCountText, offer_.Coins());
  PopUp(*additionalRewardsClaimButton);
  ftue_Hand->SetActive(isFirstTimeReward_);
}

void RewardsManager::OnClickClaimButton() {
  Events::TapVideoButton(LevelResult::GetPlacementID(), "multiplier");
  if (OnMultiplyRewardsClaimButtonTapped_) OnMultiplyRewardsClaimButtonTapped_();
  if (isFirstTimeReward_) Events::FirstTimeRewardMultiplier("tap");
}

Routine RewardsManager::DisplayAdditionalRewardClaim() {
  OnMultiplyRewardsClaimButtonTapped_ = {};
  additionalRewardsClaimButton->SetActive(false);
  ftue_Hand->SetActive(false);
  co_await FlyToHeader(offer_, true);
  additionalRewardsLabel->node().SetActive(false);
  additionalRewardsClaimedText->node().SetActive(true);
  rewardsContainer->SetActive(false);
  PopUp(*additionalRewardsMessageContainer);
}
