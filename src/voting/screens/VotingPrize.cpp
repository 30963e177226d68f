#include "voting/screens/VotingPrize.h"

#include <algorithm>
#include <utility>

#include "ads/ZelqAdHelper.h"
#include "base/Saturate.h"
#include "engine/ComponentKind.h"

namespace {

using Kind = Zelq::RewardType::Type;

const ComponentType<VotingPrize> type;

void Display(RewardCurrencyPrefabHandler* view, const VotingPrize::Packs& packs) {
  std::vector<Zelq::RewardType> rewards;
  for (const Kind kind : rewardCurrencies)
    rewards.push_back({kind, Zelq::Voting::TotalOf(packs, Zelq::RewardType{kind}.Currency())});
  if (view) view->Show(rewards);
}

PrizeFlights::Prize AmountsOf(const VotingPrize::Packs& packs) {
  PrizeFlights::Prize prize;
  for (const auto& [currency, amount] : packs) prize.push_back({currency, amount});
  return prize;
}

}  // namespace

void VotingPrize::Offer(Packs prize, int timesPaid) {
  prize_ = std::move(prize);
  timesPaid_ = timesPaid;
  timesToFly_ = 0;
  Display(amounts.get(), Times(std::max(timesPaid, 1)));
  Display(claimAmounts.get(), Times(1));
  Display(doubledAmounts.get(), Times(2));
}

VotingPrize::Packs VotingPrize::Times(int multiplier) const {
  Packs packs;
  for (const Kind kind : rewardCurrencies) {
    const MyGame::CurrencyType currency = Zelq::RewardType{kind}.Currency();
    const int amount = Saturated<int>(int64_t{multiplier} * Zelq::Voting::TotalOf(prize_, currency));
    if (amount > 0) packs.push_back({currency, amount});
  }
  return packs;
}

void VotingPrize::Pay(int multiplier, const Wallet::Settle& settle) {
  const int missing = std::max(0, multiplier - timesPaid_);
  timesPaid_ += missing;
  timesToFly_ += missing;
  const PrizeFlights::Prize paid = AmountsOf(Times(missing));
  Wallet::Earn(paid, settle, {.toCloud = false});
  prizeFlights->HoldBack(paid);
  Display(amounts.get(), Times(timesPaid_));
}

void VotingPrize::OfferVideo(std::string_view placement, std::function<void()> watched) {
  video_ = ZelqAdHelper::ShowRewardedVideo(*this, placement, std::move(watched));
}

Routine VotingPrize::Fly(Ref<HeaderCoinHandler> header) {
  if (video_ && timesPaid_ > 1) co_await *video_;
  const auto patchOf = [this](MyGame::CurrencyType currency) {
    return &amounts->PatchOf(rewardCurrencies[static_cast<size_t>(currency)]);
  };
  co_await prizeFlights->Fly(AmountsOf(Times(std::exchange(timesToFly_, 0))), patchOf, header);
}
