#include <utility>

#include "ads/ZelqAdHelper.h"
#include "engine/ComponentKind.h"
#include "events/SetHandler.h"
#include "events/SpecialEventHandler.h"
#include "results/older/OlderResult.h"
#include "results/older/screens/ResultEffects.h"
#include "results/older/screens/RewardsManager.h"
#include "results/screens/FastTrackModeHandler.h"
#include "results/screens/ResultScreen.h"

namespace {

bool HaveEventsJustOpened() {
  const SetHandler& events = *SetHandler::Of(GameMode::SpecialEvents);
  return !events.Progression().unlockPopUpShown && events.IsAvailable() &&
         SpecialEventHandler::LevelsPlayedTowardsUnlock() >=
             SpecialEventHandler::getSpecialEventUnlockLevel();
}

// The older result screen, "ScoreScene": it pays by itself, and its video pays once more.
class ScoreHandlerScript final : public ResultScreen {
 public:
  ScoreHandlerScript() : ResultScreen(BackRank::ScoreHandler) {}

  Ref<RewardsManager> rewardsManager;
  Ref<ConfettiManager> confettiManager;
  Ref<starFxController> sparkles;
  FIELDS(rewardsManager, confettiManager, sparkles)

 private:
  LevelResult Judge() const override { return OlderResult::OfLevelInHand(); }
  RewardTally& tally() const override { return *rewardsManager; }
  bool TakesBackKey() const override { return hasWaysOn_; }

  Routine CongratulationEnterAnimation() override {
    if (!m_votingEndPanel->activeSelf()) co_return co_await ResultScreen::CongratulationEnterAnimation();
    title->alpha = 1;
  }
  void ReportUnlocks() const override {
    FastTrackModeHandler::ReportDuelsUnlock();
    if (HaveEventsJustOpened()) FastTrackModeHandler::ReportEventsUnlock();
  }

  Routine RewardsAnimation() override {
    confettiManager->PlayRandomConfetti();
    sparkles->Play(m_votingEndPanel->activeSelf() ? 0 : StarsOf(result_.score));
    rewardsManager->Reset();
    Node& prize = *rewardsManager->rewardsContainer;
    const Vec2 rest = prize.anchoredPosition();
    prize.SetAnchoredPosition(rest - Vec2{0, restingHeight_});  // below the score, which still stands lower
    co_await rewardsManager->DisplayRewardClaim(result_.payout);
    co_await SlideBack();
    co_await MoveY(prize, rest.y, 0.15f);
    if (m_votingEndPanel->activeSelf() || !ShowUnlockSlab())
      rewardsManager->DisplayAdditionalRewards(result_.payout, [this] { ShowVideo(); });
    Start(ShowWaysOn());
  }

  // A slab stands where they will be.
  Routine ShowWaysOn() {
    constexpr float pause = 3.5f, untilAllAreThere = 0.85f;
    co_await Seconds(pause);
    for (Node* slab : {&duelSlab->node(), &studioSlab->node()})
      if (slab->activeSelf()) MoveY(*slab, slab->anchoredPosition().y + slab->size().y + 24, 0.3f);
    Start(DisplayBottomPanel());
    co_await Seconds(untilAllAreThere);
    hasWaysOn_ = true;
  }

  void ShowVideo() {
    video_ = ZelqAdHelper::ShowRewardedVideo(*this, LevelResult::GetPlacementID(),
                                             [this] { ClaimMultipliedRewards(); });
  }
  void ClaimMultipliedRewards() {
    if (std::exchange(isMultiplied_, true)) return;
    const Payout& offer = rewardsManager->offer();
    LevelResult::PayForVideo(offer, offer, rewardsManager->offeredMultiplier());
    rewardsManager->HoldBack(offer);
    Start(Celebrate());
  }
  Routine Celebrate() {
    co_await video_;  // it pays while it still covers the screen
    co_await rewardsManager->DisplayAdditionalRewardClaim();
  }

  Request<Nothing> video_;
  bool hasWaysOn_ = false, isMultiplied_ = false;
};

const ComponentType<ScoreHandlerScript, ResultScreen> type;

}  // namespace
