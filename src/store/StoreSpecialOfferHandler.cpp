#include "store/StoreSpecialOfferHandler.h"

#include <algorithm>

#include "ads/offers/SpecialOfferHandler.h"
#include "engine/ComponentKind.h"

using Zelq::SpecialOffer::OfferPack;
using Skus = std::vector<std::string>;

namespace {

const ComponentType<StoreSpecialOfferHandler> type;

constexpr size_t shownAtOnce = 3;

size_t setsShown = 0;
// The offers that are shown, and behind them those that wait for their turn.
Skus rotatingList;

Skus SkusOf(const SpecialOfferHandler::Offers& offers) {
  Skus skus;
  for (const OfferPack* each : offers) skus.push_back(each->sku);
  return skus;
}

Skus EligibleOffers() {
  SpecialOfferHandler::Offers offers = SpecialOfferHandler::GetActiveSpecialOfferPack();
  std::erase_if(offers, [](const OfferPack* each) {
    return each->type != MyGame::OfferType::UnlimitedTime ||
           !each->IsListedAt(MyGame::OfferScreenType::Store);
  });
  std::ranges::stable_sort(offers, {}, &OfferPack::storeScreenSequence);
  return SkusOf(offers);
}

}  // namespace

void StoreSpecialOfferHandler::RotateOfferList() {
  if (displayMode == OfferDisplayMode::GroupedSetMode) {
    const auto sets = SpecialOfferHandler::GetOfferSetsGrouped();
    if (!sets.empty()) visibleOfferList = SkusOf(sets[setsShown++ % sets.size()]);
    return;
  }
  if (rotatingList.empty())
    rotatingList = EligibleOffers();
  else
    std::ranges::rotate(rotatingList, rotatingList.begin() + 1);
  visibleOfferList = rotatingList;
  visibleOfferList.resize(std::min(shownAtOnce, rotatingList.size()));
}
