#include "store/screens/StoreSlot.h"

#include "engine/ComponentKind.h"
#include "store/InAppPurchase.h"
#include "store/screens/StoreScene.h"
#include "store/screens/ViewParts.h"

using ZelqPlugin::IAP::InAppPurchase;

namespace {
const ComponentType<StoreSlot> type;
}

void StoreSlot::InitSlot(std::string sku, Type kind) {
  productId = std::move(sku);
  slotType = kind;
  InitSlot();
  // The product may have been tapped at an earlier visit.
  if (running()) Start(ShowWait());
}

void StoreSlot::OnClickBuyProduct() {
  if (auto* host = node().GetAbove<SlotHost>())
    host->BuyProduct(*this);
  else if (StoreScene::Instance)
    StoreScene::Instance->BuyProduct(*this);
  Start(ShowWait());
}

void StoreSlot::OnPurchaseCallback(bool success, const std::string&) {
  InitSlot();
  if (success) OnItemPurchased.Raise();
}

Routine StoreSlot::ShowWait() {
  if (!InAppPurchase::IsBeingBought(productId)) co_return;
  ShowIf(waiting, true);
  co_await Until([this] { return !InAppPurchase::IsBeingBought(productId); });
  ShowIf(waiting, false);
  InitSlot();
}
