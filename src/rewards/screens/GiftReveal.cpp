#include "rewards/screens/GiftReveal.h"

#include "ads/ZelqAdHelper.h"
#include "engine/ComponentKind.h"

static const ComponentType<GiftReveal> type;

void GiftReveal::WatchVideo(std::string_view placement, std::function<void()> pay) {
  video_ = ZelqAdHelper::ShowRewardedVideo(*this, placement, std::move(pay));
}

CurrencyTransactionAnim& GiftReveal::FlightOf(Zelq::RewardType::Type currency) const {
  return *ByCurrency(currency, coinFlight, diamondFlight, ticketFlight);
}

void GiftReveal::Reveal(const Rewards& shown, const Rewards& credited, std::function<void()> onOpened) {
  StopRevealing();
  HoldBack(credited);
  revealing_ = Start(OpenTheBox(shown, credited, std::move(onOpened)));
}

void GiftReveal::HoldBack(const Rewards& credited) {
  for (const Zelq::RewardType& each : credited) {
    if (each.Currency() != MyGame::CurrencyType::None)
      FlightOf(each.SelectedType).HoldBack(each.Currency(), each.Amount);
  }
}

void GiftReveal::StopRevealing() {
  revealing_.Stop();
  for (const auto currency : rewardCurrencies) FlightOf(currency).Cut();
}

Routine GiftReveal::OpenTheBox(Rewards shown, Rewards credited, std::function<void()> onOpened) {
  if (video_) co_await *video_;
  co_await giftBox->Open(shown);
  prize->Show(shown);
  prize->node().SetScale(0.6f);
  Scale(prize->node(), 1, 0.35f, Ease::OutBack);
  onOpened();
  co_await Seconds(0.4);
  for (const auto currency : rewardCurrencies) {
    const Zelq::RewardType reward{currency, Zelq::TotalOf(credited, currency)};
    if (reward.Amount <= 0) continue;
    FlightOf(currency).StartAnimation(
        reward.Currency(), reward.Amount, &prize->PatchOf(currency),
        ByCurrency(currency, currencyHeader->CoinEffectPoint(), currencyHeader->DiamondEffectPoint(),
                   currencyHeader->TicketEffectPoint()));
  }
}
