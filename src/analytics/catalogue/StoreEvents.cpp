/*
 * Reports events about packs for sale: iap_get, iap_buy and the upsell popup. The helpers at the
 * top each work out part of the details from game state, and the first two events share them so
 * that their details agree. Game::IapRewardToBeAdded must hold the pack's rewards before either is
 * called. The popup instead takes its counts as arguments, but its source, page and tray button
 * from shared variables.
 */
#include "analytics/catalogue/StoreEvents.h"

#include "analytics/AdjustEventHandler.h"
#include "analytics/GAHelper.h"
#include "analytics/catalogue/ItemEvents.h"
#include "analytics/catalogue/PromotionEvents.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/services/DateMaster.h"
#include "state/facades/ZelqGameConstants.h"

using Game = ZelqGameConstants;

namespace {

Detail DaysSinceInstall() {
  // Without a DateMaster the detail comes back empty and the event around it is still sent.
  if (!DateMaster::instance) return {};
  return {"days_since_install", ToText(static_cast<int>(DateMaster::instance->returnDays()))};
}

Detail OfferType(std::string_view productId) {
  // The mode is the one at the time of the call; it is not worked out from the product.
  if (GameDatas::instance.GameMode != GameMode::SpecialEvents) return {};
  // This test has to come first: an id with both parts, such as "level_4_hp", is a hot perfect
  // pack and not a level one. The letters match anywhere in the id.
  if (Contains(productId, "hp")) return {"iap_type", "unlock_hot_perfect"};
  return {"iap_type", Contains(productId, "level") ? "unlock_this_levels" : "unlock_all"};
}

Detail Pack(std::string_view tagText, bool limitedTime) {
  using enum MyGame::IapRewardType;
  Detail counts;
  bool coins = false, diamonds = false, tickets = false;
  // With Coin 500, Ticket 3 and a third entry of 0, this adds coins_count 500 and tickets_count 3
  // and sets those two flags; the entry of 0 leaves no trace.
  for (const auto& [type, amount] : Game::IapRewardToBeAdded) {
    if (amount < 1) continue;
    // Whatever is neither Coin nor Ticket counts as diamonds, here and in the flag below. A new
    // reward type needs a case in both chains.
    counts.Add({{type == Coin     ? "coins_count"
                 : type == Ticket ? "tickets_count"
                                  : "diamonds_count",
                 amount}});
    (type == Coin ? coins : type == Ticket ? tickets : diamonds) = true;
  }
  return All({counts,
              WhichCurrencies(coins, diamonds, tickets),
              {"limited_time_offer", limitedTime ? 1 : 0},
              {"iap_tag_text", tagText}});
}

}  // namespace

void ZelqFireBaseEvents::IAPGet(std::string_view iapName, std::string_view productId,
                                std::string_view priceStr, std::string_view source, int iapDisplayOrder,
                                std::string_view itemType, std::string_view itemCategory,
                                std::string_view itemName, std::string_view tagText, bool limitedTime) {
  Send("iap_get", {ContentName,
                   Session,
                   DaysSinceInstall(),
                   Level,
                   ModeEvent,
                   OfferType(productId),
                   ThemeTag,
                   {"product_id", productId},
                   {"iap_name", iapName},
                   {"iap_price", priceStr},
                   {"display_order", iapDisplayOrder},
                   {"gameplays", *Game::GamePlayCount},
                   IfAny("item_type", itemType),
                   IfAny("item_category", itemCategory),
                   IfAny("item_name", itemName),
                   Pack(tagText, limitedTime),
                   LevelName,
                   {"source", source}});
  AdjustEventHandler::TrackEvent("iap_get");
}

void ZelqFireBaseEvents::IAPBuy(std::string_view productId, std::string_view iapName,
                                std::string_view priceStr, std::string_view source, std::string_view tagText,
                                bool limitedTime) {
  // The counter goes up before it is read, so a stored 2 is reported as 3. Each call counts as a
  // purchase, so call this once for each one.
  GAHelper::UserProperty("bought_iap", *++Game::BuyCounter);
  Send("iap_buy", {ContentName,
                   {"iap_name", iapName},
                   {"product_id", productId},
                   Session,
                   DaysSinceInstall(),
                   LevelName,
                   Level,
                   ModeEvent,
                   OfferType(productId),
                   ThemeTag,
                   IfAny("iap_price", priceStr),
                   Pack(tagText, limitedTime),
                   {"source", source}});
}

void ZelqFireBaseEvents::LogIAPUpsellPopupEvent(std::string_view action, std::string_view popupname,
                                                int countcoins, int countdiamonds, std::string_view iapprice,
                                                std::string_view productid, std::string_view buttonName) {
  const std::string source = WithTrayCurrency(UpsellPopupSource);
  // The tray is recognised by its text: if WithTrayCurrency leaves the plain word unchanged, the
  // popup is taken as opened from elsewhere, and the page and tray button are left out.
  const bool isFromTray = source != WordFor(UpsellPopupSource);
  // The page detail is built even when When's condition is false, so value_or(0) covers an empty
  // CarouselPage; a stored page 0 still counts as a page. From the tray, MoreOfferButton wins over
  // buttonName unless it is none.
  Send("iap_upsell_popup",
       {ContentName,
        LevelName,
        ModeEvent,
        ThemeTag,
        Level,
        {"action", action},
        When(isFromTray && CarouselPage, {{"page_no", CarouselPage.value_or(0)}}),
        {"source", source},
        isFromTray && MoreOfferButton != ButtonName::none ? Detail("button_name", MoreOfferButton)
                                                          : IfAny("button_name", buttonName),
        {"popup_name", popupname},
        {"count_coins", countcoins},
        {"count_diamonds", countdiamonds},
        {"currency_type", "coins_diamonds"},
        {"iap_price", iapprice},
        {"product_id", productid},
        Session});
}
