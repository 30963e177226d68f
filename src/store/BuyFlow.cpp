#include "store/BuyFlow.h"

#include "ads/offers/SpecialOfferHandler.h"
#include "analytics/catalogue/StoreEvents.h"
#include "analytics/catalogue/VideoEvents.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/InAppPurchase.h"
#include "store/PurchaseNews.h"
#include "ui/sound/SoundManager.h"

using ZelqPlugin::IAP::InAppPurchase;
using Game = ZelqGameConstants;

namespace BuyFlow {
namespace {

// An order with all that was looked up at the tap: catalogues may change while the player pays.
struct Sale {
  Order order;
  std::string price;
  std::vector<RewardStruct> rewards;
};

Sale Prepare(Order order) {
  const auto* offer = SpecialOfferHandler::GetOfferPackBySKU(order.sku);
  const auto& listed = InAppPurchase::GetRemoteIPAConfig().GetRemoteIAPProduct(order.sku);
  if (order.packName.empty()) order.packName = offer ? offer->offerName : listed.productName;
  if (order.tag.empty()) order.tag = listed.tagName.empty() ? "none" : listed.tagName;
  if (order.boughtSource.empty()) order.boughtSource = order.source;
  return {order,
          offer ? InAppPurchase::GetCurrencyWithSymbol(offer->price)
                : InAppPurchase::GetProduct(order.sku)->priceWithSymbol,
          InAppPurchase::GetRewardStructList(order.sku)};
}

void ReportTap(const Sale& sale) {
  const Order& order = sale.order;
  Preferences::SetInt("IAP_clicked", 1);
  Game::Firebase_Event_IAP_Source = order.screen.empty() ? order.source : order.screen;
  ZelqFireBaseEvents::IAPGet(order.packName, order.sku, order.tapPrice.empty() ? sale.price : order.tapPrice,
                             order.source, order.displayOrder, order.itemType, order.itemCategory,
                             order.itemName, order.tag, order.limitedTime);
}

// Tickets only as a pack, or beside a locked item.
void ReportEarnings(const Sale& sale) {
  const bool isPack = InAppPurchase::GetCurrencyTypeBySKU(sale.order.sku) != MyGame::CurrencyType::None;
  const bool tellsTickets = isPack || !sale.order.itemName.empty();
  for (const auto& [type, amount] : sale.rewards)
    if (type != MyGame::CurrencyType::Ticket || tellsTickets)
      ZelqFireBaseEvents::CurrencyEarned("iap_packs", type, amount);
}

void OnPurchaseSuccess(const Sale& sale) {
  const Order& order = sale.order;
  Game::IapRewardToBeAdded = sale.rewards;  // another purchase may have begun since
  ReportEarnings(sale);
  ZelqFireBaseEvents::IAPBuy(order.sku, order.packName, sale.price, order.boughtSource, order.tag,
                             order.limitedTime);
  ZelqPlayerState::Save(true);  // the reports count purchases
  SoundManager::PlayOneShot("sounds/purchase");
}

}  // namespace

bool CanSell(std::string_view sku) {
  if (!InAppPurchase::GetProduct(sku)) return false;
  return !InAppPurchase::GivesMoney(sku) || !InAppPurchase::GetRewardStructList(sku).empty();
}

void Buy(const Object& owner, Order order, Ended ended) {
  if (!CanSell(order.sku) || InAppPurchase::IsBeingBought(order.sku)) return;
  const bool isOnline = Game::NetworkAvailable(true);
  if (!isOnline && !order.isToldOffline) return;
  const Sale sale = Prepare(std::move(order));
  Game::IapRewardToBeAdded = sale.rewards;
  ReportTap(sale);
  if (!isOnline) return;
  InAppPurchase::PurchaseProduct(sale.order.sku,
                                 [sale, screen = Ref<const Object>(owner), ended = std::move(ended)](
                                     bool success, const std::string& sku) {
                                   if (success) OnPurchaseSuccess(sale);
                                   if (success && !screen) PurchaseNews::Add(sku, sale.rewards);
                                   if (screen && ended) ended(success, sku);
                                 });
}

}  // namespace BuyFlow
