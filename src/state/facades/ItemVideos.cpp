/*
 * Converts between prices and rewarded videos, and decides which items may be unlocked by
 * watching. A video is worth a set number of coins or diamonds from RunGlobals. From that follow
 * the videos a price takes and what is left of it after some of them. A discount on the item takes
 * precedence over this reckoning, and video counts are capped by a tuned value.
 */
#include "state/facades/ItemVideos.h"

#include <algorithm>
#include <cmath>

#include "base/Format.h"
#include "base/Saturate.h"
#include "core/GameDatas.h"
#include "core/data/ByMode.h"
#include "state/facades/RunGlobals.h"
#include "state/facades/TunedValues.h"
#include "state/facades/VideoPlacements.h"
#include "store/DiscountBonusReward.h"
#include "store/InAppPurchase.h"

using MyGame::CurrencyType;
using Discounts = Zelq::DiscountBonusReward::Handler;

std::string ItemVideos::NumericFormat(double value) { return Format("{0:#,#}", value); }

std::string ItemVideos::GetCurrencyWithSymbol(float amount) {
  return ZelqPlugin::IAP::InAppPurchase::GetCurrencyWithSymbol(amount);
}

int ItemVideos::CalculateItemCurrencyValue(int initialCurrencyValue, CurrencyType type, int videoCount) {
  // Tickets have no worth of their own here and go by that of diamonds.
  const bool dear = type == CurrencyType::Diamond || type == CurrencyType::Ticket;
  const int worth = dear ? RunGlobals::OneVideoEquivalentDiamond : RunGlobals::OneVideoEquivalentCoin;
  // Multiplied in 64 bits, so a large count can't overflow. With a video worth 300, a price of
  // 1000 falls to 100 after three videos and to 0, not -200, after four.
  return Saturated<int>(std::max<int64_t>(initialCurrencyValue - int64_t{videoCount} * worth, 0));
}

int ItemVideos::GetItemPrice(int initialItemPrice, std::string_view itemName, CurrencyType type,
                             int videoCount) {
  // The discount's price already stands for itself: `videoCount` only matters when there is none
  // for the item.
  return Discounts::CalculateItemRelayCurrencyValue(itemName, initialItemPrice, type)
      .value_or(CalculateItemCurrencyValue(initialItemPrice, type, videoCount));
}

int ItemVideos::CalculateRelayVideoCount(int currencyValue, CurrencyType type) {
  const auto* discounts = Discounts::GetDiscountInfo(GameDatas::instance.GameMode);
  // A mode without discounts counts as a single step.
  if (!discounts) return 1;
  return std::min(discounts->InitData(currencyValue, type).GetVideoCount(),
                  *TunedValues::RewardedVideoCountCap);
}

int ItemVideos::CalculateVideoCount(int currencyValue, CurrencyType type) {
  const auto price = static_cast<float>(currencyValue);
  const auto coin = static_cast<float>(RunGlobals::OneVideoEquivalentCoin);
  const auto diamond = static_cast<float>(RunGlobals::OneVideoEquivalentDiamond);
  const float videos = type == CurrencyType::Diamond ? price / diamond
                       : type == CurrencyType::Coin  ? price / coin
                                                     : diamond;
  // The 0.1 tips halves upwards, which nearbyint alone would round to the even neighbour. At 100
  // coins a video, a price of 250 gives 2.5 + 0.1 = 2.6 and so 3 videos, where 2.5 would give 2.
  return std::min(Saturated<int>(std::nearbyint(videos + 0.1f)), *TunedValues::RewardedVideoCountCap);
}

bool ItemVideos::UnlockItemVideoThreshold(int cost, CurrencyType type) {
  switch (type) {
    case CurrencyType::None: return true;
    // The threshold itself is already too dear: at 10,000, an item for 9,999 coins can be unlocked
    // and one for 10,000 can't.
    case CurrencyType::Coin: return cost < item_unlock_options_threshold_coins;
    case CurrencyType::Diamond:
    case CurrencyType::Ticket: return cost < 1000;
  }
  return false;
}

const char* ItemVideos::GetFreeRelevantPlacement() {
  // The entries go by position, so their order has to be the one in which ByMode keeps the modes.
  constexpr ByMode<const char*> placements{VideoPlacements::UNLOCK_OUTFIT_ID_RELEVANT_FREE_SP,
                                           VideoPlacements::UNLOCK_OUTFIT_ID_RELEVANT_FREE_MP,
                                           VideoPlacements::UNLOCK_OUTFIT_ID_RELEVANT_FREE_SSS,
                                           VideoPlacements::UNLOCK_OUTFIT_ID_RELEVANT_FREE_SE,
                                           VideoPlacements::UNLOCK_OUTFIT_ID_RELEVANT_FREE_VOTING,
                                           VideoPlacements::UNLOCK_OUTFIT_ID_RELEVANT_FREE_SC};
  return placements[GameDatas::instance.GameMode];
}
