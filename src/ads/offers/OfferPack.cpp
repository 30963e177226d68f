#include "ads/offers/OfferPack.h"

#include <algorithm>
#include <cmath>

#include "base/Saturate.h"

namespace Zelq::SpecialOffer {

bool OfferPack::IsListedAt(MyGame::OfferScreenType screen) const {
  return std::ranges::find(showOfferAt, screen) != showOfferAt.end();
}

std::string_view OfferPack::Url(std::string_view urlType) const {
  for (const ImageUrl& each : imageUrls)
    if (each.urlType == urlType && !each.url.empty()) return each.url;
  return {};
}

std::vector<RewardStruct> OfferPack::Grants() const {
  using enum MyGame::IapRewardType;
  std::vector<RewardStruct> grants;
  for (const Reward& each : rewards) {
    const bool isMoney = each.rewardType == Coin || each.rewardType == Diamond || each.rewardType == Ticket;
    if (isMoney && each.quantity >= 1) grants.push_back({each.rewardType, Saturated<int>(each.quantity)});
  }
  return grants;
}

std::optional<float> OfferPack::FullPrice() const {
  if (discount <= 0 || discount >= 100 || discountToCalculate >= 100) return {};
  const float full = price * 100 / (100 - discountToCalculate);
  const float cents = std::nearbyint(full * 100);
  if (!std::isfinite(cents) || cents <= std::nearbyint(price * 100)) return {};
  return cents / 100;
}

}  // namespace Zelq::SpecialOffer
