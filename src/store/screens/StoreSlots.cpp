#include "store/screens/StoreSlots.h"

#include "ads/ZelqAdHelper.h"
#include "ads/offers/SpecialOfferHandler.h"
#include "base/Text.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Tween.h"
#include "engine/input/Presses.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/BuyFlow.h"
#include "store/FreeMoney.h"
#include "store/InAppPurchase.h"
#include "store/screens/OfferView.h"
#include "store/screens/PackView.h"
#include "store/screens/StoreScene.h"
#include "store/screens/ViewParts.h"

using ZelqPlugin::IAP::InAppPurchase;

namespace {
const ComponentType<PackSlot, StoreSlot> packType;
const ComponentType<OfferSlot, StoreSlot> offerType;
const ComponentType<RemoveAdsSlot, StoreSlot> removeAdsType;
const ComponentType<WatchVideoSlot, StoreSlot> videoType;
}  // namespace

void PackSlot::InitSlot() { Get<PackView>()->Show(productId); }

// ---- Offers

void OfferSlot::OnCreate() {
  Get<OfferView>()->OnExpired.Add(*this, [this] {
    if (!std::exchange(IsOfferRemoved, true)) Start(FoldAway());
  });
  RemoteConfigManager::OnRemoteConfigLoadedAction.Add(*this, &OfferSlot::ShowAnew);
}

void OfferSlot::InitSlot() {
  if (const auto* offer = SpecialOfferHandler::GetOfferPackBySKU(productId)) Get<OfferView>()->Show(*offer);
}

// What the makers publish may change the offer, or end it.
void OfferSlot::ShowAnew() {
  const auto* offer = SpecialOfferHandler::GetOfferPackBySKU(productId);
  if (offer && SpecialOfferHandler::IsSpecialOfferActive(*offer) && BuyFlow::CanSell(productId))
    Get<OfferView>()->Show(*offer);
  else
    Get<OfferView>()->OnExpired.Raise();
  Presses::Changed();
}

void OfferSlot::OnClickBuyProduct() {
  if (!IsOfferRemoved) StoreSlot::OnClickBuyProduct();
}

void OfferSlot::DisableShineVFX() { ShowIf(shineVFX, false); }
void OfferSlot::EnableShineVFX() { ShowIf(shineVFX, true); }

Routine OfferSlot::FoldAway() {
  co_await Scale(node(), 0, 0.25f, Ease::InBack).InRealTime();
  co_await Resize(node(), {node().size().x, 0}, 0.3f, Ease::InOutSine).InRealTime();
  node().SetActive(false);
  if (StoreScene::Instance) StoreScene::Instance->UpdateStoreScreen();
}

// ---- The end of ads

void RemoveAdsSlot::OnCreate() {
  for (Event<>* news : {&InAppPurchase::UpdateUIsAfterPurchase, &InAppPurchase::PricesListed})
    news->Add(*this, [this] {
      InitSlot();
      Presses::Changed();
    });
}

void RemoveAdsSlot::InitSlot() {
  const bool isOwned = ZelqPlayerState::RemoveAds == 1;
  m_purchasePanel->interactable = !isOwned;
  m_purchaseButton->node().SetActive(!isOwned);
  purchased->SetActive(isOwned);
  // "Purchased" would be wrong where videos have earned it.
  if (Node* word = purchased->Find("label")) word->SetActive(ZelqPlayerState::RemoveAdsPurchased == 1);
  if (const auto* product = InAppPurchase::GetProduct(productId))
    m_priceText->SetText(product->priceWithSymbol);
}

// ---- Videos

void WatchVideoSlot::InitWatchVideoSlot(Type type, MyGame::CurrencyType currency) {
  slotType = type;
  currencyType = currency;
  InitSlot();
}

void WatchVideoSlot::InitSlot() {
  m_valueText->SetText(ToText(FreeMoney::AmountOf(currencyType)));
  m_currencyImage->SetPicture(Resources::Sprite(CurrencyPicture(currencyType) + "-large"));
}

// The request is the ad helper's own: a video that comes late pays when the store has long been closed.
void WatchVideoSlot::OnClickBuyProduct() {
  if (!ZelqAdHelper::instance) return;
  ZelqAdHelper::ShowRewardedVideo(
      *ZelqAdHelper::instance, FreeMoney::PlacementOf(currencyType),
      [currency = currencyType, slot = Ref(node())] {
        FreeMoney::VideoWatched(currency);
        if (slot && StoreScene::Instance)
          StoreScene::Instance->moneyFlights->Fly({currency, FreeMoney::AmountOf(currency)}, *slot);
      });
}
