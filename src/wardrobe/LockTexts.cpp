#include "wardrobe/LockTexts.h"

#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "wardrobe/ItemShop.h"

namespace {

using Game = ZelqGameConstants;
using LockTexts::Locked;

// One sentence in each currency.
struct Keys {
  std::string_view coins, tickets, oneDiamond, diamonds;

  std::string_view For(const LockedItemCategory& listed, int amount) const {
    return listed.IsCoin() ? coins : listed.IsTicket() ? tickets : amount < 2 ? oneDiamond : diamonds;
  }
};

constexpr Keys purchase{"purchase_with_coin", "purchase_with_tickets", "purchase_with_1diamond",
                        "purchase_with_diamonds"};

int PriceOf(const Locked& locked) { return ItemShop::PriceOf(locked.listed, locked.videosWatched).amount; }

std::string_view ForHairColor(const LockedItemCategory& listed) {
  if (listed.currencyValue < 1) return "free_relevant_alert";
  switch (Game::UnlockHairColorOption) {
    case 2: return listed.IsCoin() ? "sufficient_coins_hair" : "sufficient_diamonds_hair";
    case 1: return "watch_video_haircolor";
    case 0: return purchase.For(listed, listed.currencyValue);
    default: return purchase.coins;
  }
}

std::string_view WithVideos(const Locked& locked) {
  const LockedItemCategory& listed = locked.listed;
  if (Game::SufficentTrayTextWVideoType != 1)
    return Keys{"buyOrUseCoins", "buyOrUseTickets", "buyOrUseDiamond", "buyOrUseDiamonds"}.For(
        listed, PriceOf(locked));
  const int videosNeeded =
      Game::CalculateVideoCount(listed.currencyValue, listed.currencyType) - locked.videosWatched;
  const Keys keys{"getWenoughcoins", "getWenoughtickets", "getWenough1diamondvideos",
                  videosNeeded < 2 ? "getWenoughdiamonds1video" : "getWenoughdiamonds"};
  return keys.For(listed, listed.currencyValue);
}

std::string_view WithoutVideos(const LockedItemCategory& listed) {
  constexpr Keys enough{"enoughcoins", "enoughTickets", "enoughdiamonds", "enoughdiamonds"};
  return (Game::SufficentTrayTextWOVideoType == 1 ? enough : purchase).For(listed, listed.currencyValue);
}

}  // namespace

LockTexts::Title LockTexts::Sufficient(const Locked& locked) {
  if (locked.isHairColor) return {ForHairColor(locked.listed), PriceOf(locked)};
  return {ItemShop::IsOfferedForVideos(locked.listed) ? WithVideos(locked) : WithoutVideos(locked.listed),
          PriceOf(locked)};
}

LockTexts::Title LockTexts::NotEnough(const Locked& locked, bool hasVideoOffer) {
  const LockedItemCategory& listed = locked.listed;
  const Wallet::Amount price = ItemShop::PriceOf(listed, locked.videosWatched);
  // No text says how many tickets are missing.
  if (Game::InsufficientTextOption == 0 || listed.IsTicket()) {
    constexpr Keys costs{"itemCostCoins", "itemCostTickets", "itemCostDiamond", "itemCostDiamonds"};
    return {costs.For(listed, price.amount), price.amount};
  }
  // For an item and for a hair colour; each without and with a video.
  constexpr Keys missing[2][2] = {
      {{"youneedtext", "", "youneed_diamondtext", "youneed_diamondstext"},
       {"insufficient_coins_other", "", "insufficient_1morediamond_other", "insufficient_diamonds_other"}},
      {{"sufficient_coins_hair", "", "sufficient_diamond_hair", "sufficient_diamonds_hairstyle"},
       {"insufficient_coins_hair", "", "insufficient_diamonds_hair", "insufficient_diamonds_hair"}}};
  const int amount = price.amount - ZelqPlayerState::GetCurrencyBalance(price.currency);
  return {missing[locked.isHairColor][hasVideoOffer].For(listed, amount), amount};
}

LockTexts::Title LockTexts::OfALook(const Locked& locked, bool isSufficient) {
  const LockedItemCategory& listed = locked.listed;
  const int price = PriceOf(locked);
  if (!isSufficient) {
    const bool tellsShortfall = Game::InsufficientTextOption != 0 && !listed.IsTicket();
    const int amount =
        tellsShortfall ? price - ZelqPlayerState::GetCurrencyBalance(listed.currencyType) : price;
    const Keys keys{tellsShortfall ? "insufficient_coins_other" : "itemcost", "itemCostTickets",
                    "itemcost_diamond", "itemcost_diamonds"};
    return {keys.For(listed, amount), amount};
  }
  if (!ItemShop::IsOfferedForVideos(listed)) return {WithoutVideos(listed), price};
  constexpr Keys firstType{"getWenoughcoins", "getWenoughtickets", "getWenoughdiamonds",
                           "getWenoughdiamonds"},
      oneVideo{"buy_with_video1", "buyOrUseTickets", "buy_with_diamond_1video", "buywithdiamonds_text1video"},
      videos{"buy_with_video1", "buyOrUseTickets", "buy_with_diamond_video", "buywithdiamonds_text"};
  const int left =
      Game::CalculateVideoCount(listed.currencyValue, listed.currencyType) - locked.videosWatched;
  return {(Game::SufficentTrayTextWVideoType == 1 ? firstType
           : left < 2                             ? oneVideo
                                                  : videos)
              .For(listed, price),
          price};
}

std::string_view LockTexts::UseButton(const LockedItemCategory& listed) {
  return Keys{"usecoins", "usetickets", "usediamond", "usediamonds"}.For(listed, listed.currencyValue);
}
