#include "store/screens/IngameCoinStore.h"

#include <functional>
#include <utility>

#include "ads/offers/SpecialOfferHandler.h"
#include "analytics/ZelqFireBaseEvents.h"
#include "base/EnumNames.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/Button.h"
#include "engine/ui/Layout.h"
#include "store/BuyFlow.h"
#include "store/InAppPurchase.h"
#include "store/screens/IngameVideo.h"
#include "store/screens/OfferView.h"
#include "store/screens/PackView.h"
#include "store/screens/PurchaseWait.h"

namespace {

using Sequence = InGameScreenPromotionSeqHandler;
using ZelqPlugin::IAP::InAppPurchase;

const ComponentType<IngameCoinStore> type;

const Zelq::SpecialOffer::OfferPack* OfferOnSale(std::string_view sku) {
  return SpecialOfferHandler::OnSaleAt(MyGame::OfferScreenType::IngameStore, sku);
}

}  // namespace

IngameVideo& IngameCoinStore::Videos() const { return *node().GetAbove<IngameVideo>(); }

void IngameCoinStore::Display() {
  for (const Ref<Node>& pack : packs_) {
    if (!pack) continue;
    pack->SetActive(false);
    pack->Destroy();
  }
  packs_.clear();
  hasPacks_ = hasVideoOffer_ = false;
  ingameStorePatch->SetActive(!Videos().isSufficentTray());
  if (Videos().piece().kind == LockedPiece::Kind::TimedItem) return;
  Videos().isSufficentTray() ? ShowOfferSufficientTray() : DisplayCoinPack();
}

// Videos are no offer for the dearest pieces.
std::vector<InGamePromotionData> IngameCoinStore::Entries() const {
  auto entries =
      Sequence::GetInGamePromoData(Videos().piece().listed.currencyType, Videos().isSufficentTray());
  if (!Videos().CanPayForThePiece()) std::erase_if(entries, std::mem_fn(&InGamePromotionData::IsVideo));
  return entries;
}

void IngameCoinStore::DisplayCoinPack() {
  const auto entries = Entries();
  for (const auto& entry : entries) {
    // The others keep the places that the makers gave them.
    if (!InitPack(entry, *ingameStorePatch))
      packs_.emplace_back(Resources::Instantiate("SoldOut", *ingameStorePatch));
  }
  // The packs share the width; two would stand too far apart.
  ingameStorePatch->Get<HorizontalLayout>()->spacing = entries.size() < 3 ? -168 : 25;
}

void IngameCoinStore::ShowOfferSufficientTray() {
  if (Videos().piece().kind == LockedPiece::Kind::ItemOfALook) return;
  const auto entries = Entries();
  if (entries.empty()) return;
  if (Node* pack = InitPack(entries.front(), *m_EnoughCoinSlot)) pack->MoveToBack();
}

Node* IngameCoinStore::InitPack(const InGamePromotionData& entry, Node& parent) {
  Node* pack = entry.IsVideo()
                   ? Videos().MakeButton(parent, entry.InGamePromotionType == InGamePromotionType::Voting)
                   : MakePack(entry, parent);
  if (!pack) return nullptr;
  packs_.emplace_back(*pack);
  hasPacks_ = true;
  hasVideoOffer_ |= entry.IsVideo();
  return pack;
}

Node* IngameCoinStore::MakePack(const InGamePromotionData& entry, Node& parent) {
  const std::string& sku = entry.ProductSKU;
  const bool isOffer = entry.InGamePromotionType == InGamePromotionType::SpecialOffer;
  const bool exists = isOffer ? OfferOnSale(sku) != nullptr
                              : InAppPurchase::GetCurrencyTypeBySKU(sku) != MyGame::CurrencyType::None;
  if (!exists || !BuyFlow::CanSell(sku)) return nullptr;

  Node& pack = Resources::Instantiate(isOffer ? "TrayOffer" : "TrayPack", parent);
  pack.SetName(isOffer ? "SpecialOffer" : "InAppPurchase");
  pack.Get<Button>()->tap.Add(*this, [this, entry, &pack] { buyProduct(entry, pack); });
  pack.GetBelow<PurchaseWait>(true)->sku = sku;
  if (OfferView* view = pack.Get<OfferView>()) {
    view->OnExpired.Add(*this, [&pack] { pack.Destroy(); });
    view->Show(*OfferOnSale(sku));
  } else {
    pack.Get<PackView>()->Show(sku);
  }
  return &pack;
}

void IngameCoinStore::buyProduct(const InGamePromotionData& entry, Node& pack) {
  const LockedPiece& piece = Videos().piece();
  BuyFlow::Order order{entry.ProductSKU,
                       (Videos().isSufficentTray() ? "sufficient_tray_" : "insufficient_tray_") +
                           std::string(ZelqFireBaseEvents::CurrencyWord(piece.listed.currencyType))};
  if (entry.InGamePromotionType == InGamePromotionType::SpecialOffer) {
    const auto* offer = OfferOnSale(entry.ProductSKU);
    if (!offer) return Display();
    order.tag = offer->tagKey.empty() ? "none" : offer->tagKey;
  }
  order.itemName = piece.listed.itemName;
  if (piece.kind != LockedPiece::Kind::ItemOfALook) {
    order.itemType = piece.itemType;
    order.itemCategory = NameOf(piece.row ? piece.row->GetCategory : MyGame::Category::Hair);
  }
  BuyFlow::Buy(*this, std::move(order), [this, card = Ref(pack)](bool success, const std::string&) {
    if (success) OnBought.Raise(card ? *card : node());
  });
}
