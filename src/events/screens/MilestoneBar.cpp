#include "events/screens/MilestoneBar.h"

#include <algorithm>

#include "analytics/catalogue/SetEvents.h"
#include "base/Format.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Tween.h"
#include "engine/ui/Button.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"

namespace Events = ZelqFireBaseEvents;

static const ComponentType<MilestoneHandler> markerType;
static const ComponentType<MilestoneBar> barType;

// ---- A gift

void MilestoneHandler::InitData(const EventMilestoneRewards& reward, int index, bool milestoneReached,
                                bool isRewardClaimed) {
  const std::string paper = reward.isMegaReward ? "Gold" : index == 0 ? "Pink" : "Blue";
  giftBoxImage->SetPicture(Resources::Sprite("ui/Gift_" + paper + (isRewardClaimed ? "Open" : "Shine")));
  giftBoxImage->node().SetScale(reward.isMegaReward ? 1.15f : 0.9f);
  targetText->SetText(ToText(reward.starsRequired));
  toWinText->SetText(Format(TextLocalization::Get("to_win"), reward.starsRequired));
  badge->SetActive(!milestoneReached && !isRewardClaimed);
  claimedImage->SetActive(isRewardClaimed);
}

void MilestoneHandler::WobbleAnimation() {
  PunchRotation(giftBoxImage->node(), {0, 0, 15}, 1, 10, 1, Ease::InQuad).After(1).OnEnd([this] {
    WobbleAnimation();
  });
}

std::string MilestoneHandler::GetPrizeName(int starsRequired) {
  return Events::SE_REWARD_NAME = starsRequired == 5    ? "interim_prize_1"
                                  : starsRequired == 15 ? "interim_prize_2"
                                  : starsRequired == 35 ? "super_prize"
                                                        : "";
}

void MilestoneHandler::ReportQuestion(int starsRequired) {
  Events::LogHowToPlayInterimPrize(ZelqGameConstants::FTUESpecialEvent, GameAction::shown, "",
                                   Events::GetSpecialEventName(), GetPrizeName(starsRequired),
                                   GameScreen::levelselect);
}

// ---- The bar

void MilestoneBar::Show(const SetHandler& set, Form form) {
  set_ = &set;
  form_ = form;
  markers->DestroyChildren();
  gifts_.clear();
  const EntryProgression* progress = set.Current();
  if (!progress) return;
  const float stars = progress->TotatlStars();
  for (int index = 0; const EventMilestoneRewards& gift : set.Config().milestoneRewards) {
    const int own = index++;
    if (form == Form::MegaOnly && !gift.isMegaReward) continue;
    const auto needed = static_cast<float>(gift.starsRequired);
    auto& marker = *Resources::Instantiate("MilestoneMarker", *markers).Get<MilestoneHandler>();
    marker.node().SetName(gift.isMegaReward ? "megaGift" : "gift" + ToText(own + 1));
    marker.node().SetAnchoredPosition({PlaceOf(needed) * node().sizeDelta().x, 0});
    const bool isReached = stars >= needed, isClaimed = progress->isRewardClaimedForIndex(own);
    marker.InitData(gift, own, isReached, isClaimed);
    marker.SetWaiting(isReached && !isClaimed && progress->CanGiveNow());
    marker.toWinText->node().SetActive(tellsStarsToWin);
    marker.Get<Button>()->SetEnabled(takesTaps);
    marker.OnTap.Add(*this, [this, asked = gift.starsRequired] { OnGiftTap.Raise(asked); });
    gifts_.emplace_back(marker);
  }
  SetStars(stars);
}

float MilestoneBar::PlaceOf(float stars) const {
  const EntryConfig& config = set_->Config();
  return form_ == Form::Thirds ? config.ProgressInThirds(Saturated<int>(stars))
                               : config.LinearProgress(stars);
}

void MilestoneBar::SetPlace(float place) {
  slider->SetValue(place);
  slider->handle->SetActive(waitsForStars ? place > 0 : place < 1);
}

void MilestoneBar::SetStars(float stars) { SetPlace(PlaceOf(stars)); }

Routine MilestoneBar::Fill(float newStars, float seconds) {
  const EntryProgression* progress = set_->Current();
  if (!progress) co_return;
  const float from = PlaceOf(std::max(progress->TotatlStarsActual() - newStars, 0.f));
  SetPlace(from);
  const auto step = [this](float place) { SetPlace(place); };
  co_await Number(*this, from, PlaceOf(progress->TotatlStars()), seconds, step, Ease::Linear);
}

void MilestoneBar::OfferWaitingGifts() {
  for (const Ref<MilestoneHandler>& gift : gifts_) {
    gift->Get<Button>()->SetEnabled(gift->IsWaiting());
    if (gift->IsWaiting()) gift->WobbleAnimation();
  }
}

Node& MilestoneBar::Goal() const { return gifts_.empty() ? node() : gifts_.back()->giftBoxImage->node(); }
