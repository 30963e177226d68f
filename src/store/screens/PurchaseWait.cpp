#include "store/screens/PurchaseWait.h"

#include "engine/ComponentKind.h"
#include "store/InAppPurchase.h"

static const ComponentType<PurchaseWait> type;

void PurchaseWait::OnFrame() { waiting->SetActive(ZelqPlugin::IAP::InAppPurchase::IsBeingBought(sku)); }
