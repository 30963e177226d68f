#include "results/screens/EndScreenHandler.h"

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/ResultEvents.h"
#include "analytics/catalogue/RewardEvents.h"
#include "core/data/GameDataManager.h"
#include "engine/ComponentKind.h"
#include "state/facades/ZelqGameConstants.h"

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

static const ComponentType<EndScreenHandler, ResultScreen> type;

Routine EndScreenHandler::RewardsAnimation() {
  co_await SlideBack();
  co_await rewardsManager->DisplayRewardClaim(result_.payout);
  if (!ShowUnlockSlab()) co_return rewardsManager->DisplayClaimRewards(result_.payout);
  isClaimed_ = true;
  Start(rewardsManager->OnRewardClaimed(result_.payout, false));
}

// ---- The claim

void EndScreenHandler::OnClickClaimButton() {
  if (isClaimed_) return;
  Start(OnClickRewardClaimed(false));
  Events::LogDisplayEndScreen(GameAction::tap, "claim", result_.payout.Coins(), result_.payout.Diamonds());
  result_.Report("chapter_endscreen_1", GameAction::tap, "claim");
}

void EndScreenHandler::OnClickBackButton() {
  if (isClaimed_) return;
  Start(OnClickRewardClaimed(false));
  Events::LogDisplayEndScreen(GameAction::tap, "device_backbutton");
}

void EndScreenHandler::OnClickClaim2XButton() {
  if (isClaimed_ || !Game::NetworkAvailable(true)) return;
  Events::TapVideoButton(LevelResult::GetPlacementID(), "multiplier");
  video_ = ZelqAdHelper::ShowRewardedVideo(*this, LevelResult::GetPlacementID(),
                                           [this] { ClaimMultipliedRewards(); });
  result_.Report("chapter_endscreen_1", GameAction::tap, "claim2X", 2);
}

// A video that came very late may find the plain prize claimed already; it pays the rest all the same.
void EndScreenHandler::ClaimMultipliedRewards() {
  result_.Multiply(rewardsManager->rewardMultipier);
  if (isClaimed_) return rewardsManager->ShowClaimed(result_.payout, true);
  rewardsManager->HoldBack(result_.payout);
  Start(OnClickRewardClaimed(true));
}

Routine EndScreenHandler::OnClickRewardClaimed(bool isMultiplied) {
  isClaimed_ = true;
  if (isMultiplied) co_await video_;  // it pays while it still covers the screen
  co_await rewardsManager->OnRewardClaimed(result_.payout, isMultiplied);
  // Saved since the screen opened, unless the disk was full, which is reported now.
  if (!isMultiplied) GameDataManager::SavePlayerData(true);
  result_.Report("chapter_endscreen_2", GameAction::shown, "auto");
  if (EndScreenGiftManager::IsDue()) {
    navigation->CountFrom(result_);
    giftManager->OnGiftTap.Add(*navigation, &EndScreenNavigation::OnClickNextButton);
    co_await giftManager->ShowGiftMilestone(result_.score);
    co_await Seconds(0.5f);
  }
  co_await DisplayBottomPanel();
}
