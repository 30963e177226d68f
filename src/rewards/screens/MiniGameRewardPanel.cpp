#include "rewards/screens/MiniGameRewardPanel.h"

#include <utility>

#include "ads/ZelqAdHelper.h"
#include "analytics/catalogue/RewardEvents.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "minigames/hub/screens/MiniGameLevelSelect.h"

namespace {

const ComponentType<MiniGameRewardPanel> type;

using MyGame::CurrencyType;

void PopIn(Node& node) {
  Tweens::StopOf(node);
  GrowIn(node, 0.7f, 0.28f);
}

}  // namespace

// ---- From one go to the next

void MiniGameRewardPanel::OnStart() {
  Enter(Step::Waiting);
  if (MayBeginGo()) BeginGo();
}

void MiniGameRewardPanel::OnFrame() {
  if (MayBeginGo()) BeginGo();
}

bool MiniGameRewardPanel::MayBeginGo() const {
  // Where there is no wait at all, the prize stays until it is claimed.
  const bool isAtRest =
      step_ == Step::Waiting || step_ == Step::Claimed || (step_ == Step::Offered && wasWaitingAtOffer_);
  return isAtRest && (!video_ || video_->ended()) && game().IsAvailable();
}

void MiniGameRewardPanel::BeginGo() {
  flying_.Stop();
  Flight().Cut();
  game().CloseWait();
  ++go_;
  Enter(Step::Playing);
  goBegins.Raise();
}

void MiniGameRewardPanel::Enter(Step step) {
  step_ = step;
  const bool isClaimed = step == Step::Claimed;
  rewardPanel->SetActive(step >= Step::Offered);
  winVFXParent->SetActive(step >= Step::Offered && prize_.amount > 0);
  wonRewardPanel->SetActive(step > Step::Offered && prize_.amount > 0);
  noPrize->SetActive(step > Step::Offered && prize_.amount == 0);
  claimButtons->SetActive(step == Step::Offered);
  claimedButtons->SetActive(isClaimed);
  playAgainButton->SetActive(isClaimed && game().state() == TimedGame::State::Play_Again);
  wait->SetActive(step == Step::Waiting || isClaimed);
  wonRewardCount->SetText(ToText(totalReward_));
}

// ---- The prize

void MiniGameRewardPanel::Win(const Wallet::Amount& prize, SpritePointer icon) {
  if (step_ != Step::Playing) return;
  prize_ = prize;
  totalReward_ = prize.amount;
  game().Win(prize);
  Flight().HoldBack(prize.currency, prize.amount);
  for (const Ref<Image>& image : {wonRrewardIcon, rewardIcon, multiplierRewardIcon}) image->SetPicture(icon);
  rewardCount->SetText(ToText(prize.amount));
  multiplierRewardCount->SetText(ToText(int64_t{prize.amount} * multiplier));
  Enter(Step::Won);
}

void MiniGameRewardPanel::ShowPrize() {
  const bool hasWon = prize_.amount > 0;
  wasWaitingAtOffer_ = !game().IsAvailable();
  Enter(hasWon ? Step::Offered : Step::Claimed);
  PopIn(*rewardPanel);
  ZelqFireBaseEvents::LogDisplayMiniGameReward(GameAction::shown, game().names.game, MiniGameStatus::complete,
                                               prize_.currency, totalReward_, "");
}

void MiniGameRewardPanel::ClaimReward() {
  if (step_ != Step::Offered) return;
  game().Claim();
  Report(ButtonName::claim);
  flying_ = Start(ManageAnimation());
}

void MiniGameRewardPanel::MultiplyReward() {
  if (step_ != Step::Offered) return;
  video_ = ZelqAdHelper::ShowRewardedVideo(*this, game().names.doublePlacement,
                                           [this, prize = prize_, go = go_] { ApplyMultiplier(prize, go); });
}

// An overdue video may end when its prize has been claimed, or is long gone: it is paid all the same.
void MiniGameRewardPanel::ApplyMultiplier(const Wallet::Amount& prize, int go) {
  if (std::exchange(doubledGo_, go) == go) return;
  const Wallet::Amount bonus{prize.currency, Saturated<int>(int64_t{prize.amount} * (multiplier - 1))};
  const int total = SaturatedSum(prize.amount, bonus.amount);
  if (go == go_) {
    game().Claim(bonus);
    Flight().HoldBack(bonus.currency, bonus.amount);
    totalReward_ = total;
    flying_ = Start(ManageAnimation());
  } else {
    Wallet::Grant({bonus}, {}, {.isSilent = true});
  }
  ZelqFireBaseEvents::LogDisplayMiniGameReward(GameAction::tap, game().names.game, MiniGameStatus::complete,
                                               prize.currency, total, WordFor(ButtonName::claim_by_video));
  ReportUnlockedByVideo(game(), game().names.doublePlacement, {prize.currency, total});
}

Routine MiniGameRewardPanel::ManageAnimation() {
  Enter(Step::Flying);
  if (video_ && !video_->ended()) co_await *video_;
  PopIn(*wonRewardPanel);
  co_await NextFrame();  // by then the icon has found its place
  PunchScale(wonRewardCount->node(), {0.25f, 0.25f, 0}, 0.4f, 5);
  Flight().StartAnimation(prize_.currency, totalReward_, &wonRrewardIcon->node(), PlaceInHeader());
  co_await Until([this] { return Flight().IsFinisehd; });
  Enter(Step::Claimed);
  PopIn(*claimedButtons);
}

CurrencyTransactionAnim& MiniGameRewardPanel::Flight() const {
  if (prize_.currency == CurrencyType::Ticket) return *m_TicketAnimation;
  return prize_.currency == CurrencyType::Diamond ? *m_diamondAnimation : *m_CoinAnimation;
}

Node* MiniGameRewardPanel::PlaceInHeader() const {
  if (prize_.currency == CurrencyType::Ticket) return currencyHeader->TicketEffectPoint();
  return prize_.currency == CurrencyType::Diamond ? currencyHeader->DiamondEffectPoint()
                                                  : currencyHeader->CoinEffectPoint();
}

// The wheel reports the tap, the card the watched video.
void MiniGameRewardPanel::PlayAgain() {
  if (IsWheel()) Report(ButtonName::play_again_by_video_without_reset_timer);
  video_ = ZelqAdHelper::ShowRewardedVideo(*this, game().names.playAgainPlacement, [this] {
    game().GrantAnotherGo();
    if (!IsWheel()) Report(ButtonName::play_again_by_video_without_reset_timer);
    ReportUnlockedByVideo(game(), game().names.playAgainPlacement);
  });
}

// ---- The ways out

void MiniGameRewardPanel::OnClickNext() {
  Report(ButtonName::next);
  ZelqAdHelper::MiniGameName = game().names.game;
  ZelqAdHelper::CheckForInterstitial(ButtonName::next);
  MiniGameLevelSelect::ReturnFrom(game().names.scene);
}

void MiniGameRewardPanel::OnDeviceBack() {
  if (exits->activeSelf()) Leave(ButtonName::device_backbutton);
}

void MiniGameRewardPanel::Leave(ButtonName way) {
  using namespace ZelqFireBaseEvents;
  if (prize_.amount > 0 && (step_ == Step::Won || step_ == Step::Offered)) Report(way);
  game().LeaveUnclaimed();

  const std::string_view name = game().names.game;
  const bool byKey = way == ButtonName::device_backbutton, displayFirst = byKey && !IsWheel();
  if (displayFirst) LogDisplayMiniGame(GameAction::tap, name, WordFor(way));
  LogDisplayMiniGameAbandon(GameAction::tap, name,
                            byKey ? MiniGameStatus::abandon_device_backbutton : MiniGameStatus::abandon,
                            WordFor(byKey ? ButtonName::abandon_device_backbutton : way));
  if (!displayFirst) LogDisplayMiniGame(GameAction::tap, name, WordFor(way));
  MiniGameLevelSelect::ReturnFrom(game().names.scene);
}

void MiniGameRewardPanel::Report(ButtonName button) const {
  ZelqFireBaseEvents::LogDisplayMiniGameReward(GameAction::tap, game().names.game, MiniGameStatus::complete,
                                               prize_.currency, totalReward_, WordFor(button));
}
