#pragma once

#include "analytics/ZelqFireBaseEvents.h"

// Packs for real money. What a pack holds is read from `ZelqGameConstants::IapRewardToBeAdded`.
namespace ZelqFireBaseEvents {

// The player sets out to buy one. `tagText` is "none" for a pack without a tag; the item is that of an item's
// offer.
void IAPGet(std::string_view iapName, std::string_view productId, std::string_view priceStr,
            std::string_view source, int iapDisplayOrder, std::string_view itemType,
            std::string_view itemCategory, std::string_view itemName, std::string_view tagText,
            bool limitedTime);
// A product was bought. This also counts the purchase in `BuyCounter`, for the next save.
void IAPBuy(std::string_view productId, std::string_view iapName, std::string_view priceStr,
            std::string_view source, std::string_view tagText, bool limitedTime);
// A page that offers one.
void LogIAPUpsellPopupEvent(std::string_view action, std::string_view popupname, int countcoins,
                            int countdiamonds, std::string_view iapprice, std::string_view productid,
                            std::string_view buttonName);

}  // namespace ZelqFireBaseEvents
