/*
 * Answers questions about an offer's data: where it is listed, which picture it has, what it
 * grants and which price to strike through.
 */
#include "ads/offers/OfferPack.h"

#include <algorithm>
#include <cmath>

#include "base/Saturate.h"

namespace Zelq::SpecialOffer {

bool OfferPack::IsListedAt(MyGame::OfferScreenType screen) const {
  return std::ranges::find(showOfferAt, screen) != showOfferAt.end();
}

std::string_view UrlIn(const std::vector<ImageUrl>& urls, std::string_view urlType) {
  // An entry with an empty address is passed over, so a later one of the same kind can still
  // serve.
  for (const ImageUrl& each : urls)
    if (each.urlType == urlType && !each.url.empty()) return each.url;
  return {};
}

std::vector<RewardStruct> GrantsOf(const std::vector<Reward>& rewards) {
  using enum MyGame::IapRewardType;
  std::vector<RewardStruct> grants;
  for (const Reward& each : rewards) {
    const bool isMoney = each.rewardType == Coin || each.rewardType == Diamond || each.rewardType == Ticket;
    // Other kinds of reward, and quantities below one, are dropped.
    if (isMoney && each.quantity >= 1) grants.push_back({each.rewardType, Saturated<int>(each.quantity)});
  }
  return grants;
}

std::optional<float> FullPrice(float price, float discount, float discountToCalculate) {
  if (discount <= 0 || discount >= 100 || discountToCalculate >= 100) return {};
  // A price of 7.50 at 25 percent gives 750 / 75 = 10.
  const float full = price * 100 / (100 - discountToCalculate);
  const float cents = std::nearbyint(full * 100);
  // Compared in whole cents, so a difference that rounding swallows shows no struck price.
  if (!std::isfinite(cents) || cents <= std::nearbyint(price * 100)) return {};
  return cents / 100;
}

}  // namespace Zelq::SpecialOffer
