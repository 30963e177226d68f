#include "events/screens/MilestoneGift.h"

#include <algorithm>
#include <utility>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/SetEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "events/screens/SetViews.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"

namespace Events = ZelqFireBaseEvents;
using SetViews::RewardsOf;

static const ComponentType<MilestoneGift, GiftReveal> type;

Routine MilestoneGift::Present(int index, int newStars) {
  index_ = index;
  gift_ = set().Config().milestoneRewards.at(static_cast<size_t>(index));
  ZelqGameConstants::MilestoneRewardCount = index + 1;
  popup->Show();
  ShowGift(newStars);
  ShowChoices(!rules_.opensItself, !rules_.opensItself, false);
  AllowClosing(!rules_.opensItself && !std::exchange(wasClosed_, false));
  Report(GameAction::shown, "");
  if (rules_.opensItself) After(0.5f, &MilestoneGift::ActualClaim);

  co_await Until([this] { return !IsActive(); });
  CancelCalls();
  StopRevealing();
  OnPutAway();
}

void MilestoneGift::ShowGift(int newStars) {
  constexpr float least = 1040, perRow = 150, fillSeconds = 0.5f;
  const bool hasBar = rules_.mode == GameMode::SpecialEvents && ZelqPlayerState::CanshowNewUIFlow();
  const int rows = (hasBar ? 1 : 0) + (rules_.opensItself ? 0 : 1);
  window->SetSize({window->size().x, least + perRow * static_cast<float>(rows)});
  TextLocalization::GetText("won_reward_" + ToText(gift_.isMegaReward ? 2 : std::min(index_, 1)),
                            message.get());
  giftBox->Wrap(gift_.isMegaReward ? "Gold" : index_ == 0 ? "Pink" : "Blue");
  prize->Show(rules_.opensItself ? Rewards() : RewardsOf(&gift_));
  m_doubleItPanel->Show(RewardsOf(&gift_, 2));
  milestones->node().SetActive(hasBar);
  if (!hasBar) return;
  milestones->Show(set(), MilestoneBar::Form::Thirds);
  if (!gift_.isMegaReward) milestones->Start(milestones->Fill(static_cast<float>(newStars), fillSeconds));
}

void MilestoneGift::ShowChoices(bool claim, bool video, bool next) {
  m_claimButton->SetActive(claim);
  doubleRewardButton->SetActive(video);
  m_nextButton->SetActive(next);
}

void MilestoneGift::AllowClosing(bool allowed) { close->SetActive(allowed); }

// ---- Opening it

// How many times over it has paid just now.
int MilestoneGift::Pay(int index, const EventMilestoneRewards& reward, int times) {
  int& paid = timesPaid_[index];
  const int owed = times - paid;
  if (owed <= 0 || (paid == 0 && !set().Claim(index, times))) return 0;
  if (paid > 0) Wallet::Earn(reward.Amounts(owed));
  paid = times;
  return owed;
}

void MilestoneGift::ActualClaim() {
  const Rewards rewards = RewardsOf(&gift_);
  Reveal(rewards, rewards, [this, rewards] {
    Pay(index_, gift_, 1);
    HoldBack(rewards);
    ShowChoices(false, true, false);
    After(1, &MilestoneGift::closeAvailable);
  });
}

void MilestoneGift::Open(int times, int credited) {
  ShowChoices(false, false, !rules_.opensItself);
  if (rules_.waitsForTheBox) AllowClosing(false);
  Reveal(RewardsOf(&gift_, times), RewardsOf(&gift_, credited),
         [this] { After(1, &MilestoneGift::closeAvailable); });
}

void MilestoneGift::OnClickClaim() {
  Report(GameAction::tap, "claim");
  Open(1, Pay(index_, gift_, 1));
}

void MilestoneGift::OnClick2XClaim() {
  WatchVideo(GetPlacementName(), [this, index = index_, doubled = gift_] { adsCallback(index, doubled); });
}

// A video that came very late may find its gift put away; it pays the rest all the same.
void MilestoneGift::adsCallback(int index, const EventMilestoneRewards& doubled) {
  const int credited = Pay(index, doubled, 2);
  if (credited == 0 || index != index_) return;
  const int times = rules_.opensItself ? 1 : 2;
  const int coins = times * gift_.GetRewarValue(EventRewardType::Coins);
  Events::RewardsByWatchVideo(GetPlacementName(), Events::VIDEO_WATCHED, coins, coins,
                              times * gift_.GetRewarValue(EventRewardType::Dimonds), 2, GetPrizeName(), 0);
  Report(GameAction::tap, "video", times);
  if (!popup->IsShown()) return;
  isDubleItused = true;
  Open(2, credited);
}

// ---- Putting it away

void MilestoneGift::OnClickNext() {
  ZelqAdHelper::CheckForInterstitial(rules_.next);
  Report(GameAction::tap, WordFor(rules_.next), timesPaid_[index_]);
  NextTapped = true;
  popup->Hide();
}

void MilestoneGift::OnClickCloseButton() {
  const bool mustWait = rules_.opensItself || rules_.waitsForTheBox;
  if ((mustWait && !close->activeSelf()) || !popup->IsShown()) return;
  wasClosed_ = true;
  const bool pays = PaysWhenClosed() && Pay(index_, gift_, 1) > 0;
  Report(GameAction::tap, pays ? "close_claim" : "close", rules_.opensItself ? 1 : timesPaid_[index_]);
  popup->Hide();
}

const char* MilestoneGift::MegaExit() const {
  if (NextTapped) return "super_prize_next";
  return isDubleItused ? "superprize_popup_rv_doubled_close" : "superprize_popup_close";
}

void MilestoneGift::Report(GameAction action, std::string_view button, int times) const {
  const auto send = rules_.mode == GameMode::SpecialEvents ? Events::LogDisplaySpecialEventReward
                                                           : Events::LogDisplayFaceOffBonusReward;
  times = std::max(times, 1);
  send(action, button, times * gift_.GetRewarValue(EventRewardType::Coins),
       times * gift_.GetRewarValue(EventRewardType::Dimonds), GetPrizeName());
}
