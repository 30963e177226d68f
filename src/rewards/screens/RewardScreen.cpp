#include "rewards/screens/RewardScreen.h"

#include "ads/ZelqAdHelper.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "engine/input/Presses.h"

static const ComponentType<RewardScreen> type;

void RewardScreen::OnCreate() {
  Scenes::Loaded().Add(*this, &RewardScreen::ShareBackKey);
  Scenes::Unloaded().Add(*this, &RewardScreen::ShareBackKey);
  popup->Show();
}

// These two rank below it, but lie above it when they were opened from here.
void RewardScreen::ShareBackKey(const std::string& /*scene*/) {
  BackKey::Release(rank_, *this);
  if (!Scenes::IsLoaded(Strings::SCENE_STORE) && !Scenes::IsLoaded(Strings::SCENE_NO_INTERNET))
    BackKey::Take(rank_, *this, &RewardScreen::OnClickCloseButton);
}

void RewardScreen::WatchVideo(std::string_view placement, std::function<void()> pay) {
  video_ = ZelqAdHelper::ShowRewardedVideo(*this, placement, std::move(pay));
}

// ---- The show

CurrencyTransactionAnim& RewardScreen::FlightOf(Zelq::RewardType::Type currency) const {
  return *ByCurrency(currency, coinFlight, diamondFlight, ticketFlight);
}

void RewardScreen::Reveal(const Rewards& shown, const Rewards& credited, std::function<void()> onOpened) {
  StopRevealing();
  for (const Zelq::RewardType& each : credited) {
    if (each.Currency() != MyGame::CurrencyType::None)
      FlightOf(each.SelectedType).HoldBack(each.Currency(), each.Amount);
  }
  revealing_ = Start(OpenTheBox(shown, credited, std::move(onOpened)));
}

void RewardScreen::StopRevealing() {
  revealing_.Stop();
  for (const auto currency : rewardCurrencies) FlightOf(currency).Cut();
}

Routine RewardScreen::OpenTheBox(Rewards shown, Rewards credited, std::function<void()> onOpened) {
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

// ---- The way out

void RewardScreen::Leave(std::function<void()> then) {
  if (!IsLeaving()) leaving_ = Start(Shrink(std::move(then)));
}

Routine RewardScreen::Shrink(std::function<void()> then) {
  Presses::Hold(*this);
  StopRevealing();
  popup->Hide();
  co_await Until([this] { return !popup->node().activeSelf(); });
  then();
  Scenes::Unload(node());
}
