#include "results/screens/EndScreenRewardsManager.h"

#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "ui/TextLocalization.h"

static const ComponentType<EndScreenRewardsManager, RewardTally> type;

// The video's offer shows double, whatever the multiplier.
void EndScreenRewardsManager::DisplayClaimRewards(const Payout& payout) {
  ShowAmount(*claimButtonCoinValue, payout.Coins());
  ShowAmount(*claimButtonDiamondValue, payout.Diamonds());
  ShowAmount(*additionalRewardCoinCountText, Saturated<int>(2. * payout.Coins()));
  ShowAmount(*additionalRewardDiamondCountText, Saturated<int>(2. * payout.Diamonds()));
  PopUp(*claimButtonPanel);
}

Routine EndScreenRewardsManager::OnRewardClaimed(Payout payout, bool isMultiplied) {
  auto& buttons = claimButtonPanel->GetOrAdd<CanvasGroup>();
  buttons.blocksTouches = false;
  Fade(buttons, 0, 0.25f).After(0.3f);

  co_await FlyToHeader(payout, isMultiplied);

  rewardsContainer->SetActive(false);
  claimButtonPanel->SetActive(false);
  ShowClaimed(payout, isMultiplied);
}

void EndScreenRewardsManager::ShowClaimed(const Payout& payout, bool isMultiplied) {
  TextLocalization::GetText(isMultiplied ? MultipliedMessage() : "reward_claimed",
                            additionalRewardsClaimedMessage.get());
  ShowAmount(*m_CoinCountText, payout.Coins());
  ShowAmount(*m_DiamondCountText, payout.Diamonds(), HasDiamonds() && payout.Diamonds() > 0);
  PopUp(*additionalRewardsMessageContainer);
}
