#include "ads/screens/PromotionCorners.h"

#include <algorithm>

#include "ads/offers/PromotionSequences.h"
#include "ads/offers/PromotionsManager.h"
#include "ads/offers/SpecialOfferHandler.h"
#include "analytics/catalogue/PromotionEvents.h"
#include "analytics/catalogue/ResultEvents.h"
#include "core/GameDatas.h"
#include "core/data/ByMode.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "platform/Device.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/BuyFlow.h"
#include "store/InAppPurchase.h"
#include "store/screens/OfferView.h"
#include "store/screens/StoreScene.h"
#include "ui/TextLocalization.h"

using MyGame::OfferScreenType;
using ZelqPlugin::IAP::InAppPurchase;
using Type = StoreSlot::Type;
namespace Events = ZelqFireBaseEvents;

namespace {

const ComponentType<PromotionCorner> cornerType;
const ComponentType<EndScreenOffer, PromotionCorner> endScreenType;
const ComponentType<PauseScreenPromotion, PromotionCorner> pauseType;

std::string RemoveAdsSku() {
  const auto* product = InAppPurchase::GetProductByName("removeads");
  return product ? product->productId : "";
}

std::string UpsellSourceAt(const std::string& screen) {
  constexpr ByMode<std::string_view> modes{"sd", "se", "sss", "", "", ""};
  const std::string mode(modes[GameDatas::instance.GameMode]);
  return mode.empty() ? "" : mode + "_" + screen + "_sploffr";
}

}  // namespace

std::vector<const Zelq::SpecialOffer::OfferPack*> PromotionCorner::OffersAt(OfferScreenType screen,
                                                                            int OfferPack::*sequence) {
  auto offers = SpecialOfferHandler::GetActiveSpecialOfferPack();
  std::erase_if(
      offers, [screen](const OfferPack* each) { return !SpecialOfferHandler::OnSaleAt(screen, each->sku); });
  std::ranges::stable_sort(offers, {}, sequence);
  return offers;
}

Node& PromotionCorner::Put(std::string_view viewTemplate) {
  for (const auto& each : m_specialOfferContent->children()) each->SetActive(false);
  m_specialOfferContent->DestroyChildren();
  return Resources::Instantiate(viewTemplate, *m_specialOfferContent);
}

void PromotionCorner::ShowOffer(const OfferPack& offer) {
  sku_ = offer.sku;
  const bool isMore = offer.promotionType == MyGame::PromotionType::MoreValueIAP;
  Node& view = Put(isMore ? "MoreValueSpecialOffer" : "SpecialOfferUI");
  view.SetName(offer.offerName);
  view.Get<OfferView>()->OnExpired.Add(*this, &PromotionCorner::OnOfferOver);
  view.Get<StoreSlot>()->InitSlot(sku_, Type::SPECIALOFFERS);
}

bool PromotionCorner::ShowPack(const std::string& sku) {
  const Type type = StoreScene::GetSlotType(sku);
  if (!BuyFlow::CanSell(sku) || (type != Type::NOADS && type != Type::COIN && type != Type::DIAMOND))
    return false;
  sku_ = sku;
  Node& view = Put(type == Type::NOADS ? "CornerNoAds" : "CornerPack");
  view.SetName(InAppPurchase::GetRemoteIPAConfig().GetRemoteIAPProduct(sku).productName);
  view.Get<StoreSlot>()->InitSlot(sku, type);
  return true;
}

void PromotionCorner::BuyProduct(StoreSlot& slot) {
  BuyFlow::Buy(slot, {.sku = slot.productId, .source = Source()},
               [this, &slot](bool success, const std::string& sku) {
                 slot.OnPurchaseCallback(success, sku);
                 if (success) cornerFlights->FlyBought(slot.node());
               });
}

void PromotionCorner::buyProduct() {
  const Json& entry = PromotionsManager::UpsellSequence["1"];
  const auto [tapped, bought] = UpsellSources();
  BuyFlow::Buy(*this, {.sku = entry["promoted_iap_cost"].Text(),
                       .source = tapped,
                       .packName = entry["promoted_iap_id"].Text(),
                       .boughtSource = bought});
}

// ---- After a level

void EndScreenOffer::SelectOfferSequence() {
  static size_t SpecialOfferSequenceIndex = 0;
  const auto offers = OffersAt(OfferScreenType::EndScreen, &OfferPack::endScreenSequence);
  if (offers.empty()) return;
  ShowOffer(*offers[SpecialOfferSequenceIndex++ % offers.size()]);
  Events::LogEndscreenPromotions("shown", "special_offer");
}

void EndScreenOffer::ShowRemoveAd() {
  if (ShowPack(RemoveAdsSku())) Events::LogEndscreenPromotions("shown", "no_ads");
}

std::string EndScreenOffer::Source() const {
  constexpr ByMode<const char*> modes{"sp", "mp", "sss", "se", "vf", "ffo"};
  return std::string(modes[GameDatas::instance.GameMode]) + "_endscreen_sploffr";
}

std::pair<std::string, std::string> EndScreenOffer::UpsellSources() const {
  return {UpsellSourceAt("endscreen"), UpsellSourceAt("endscreen")};
}

// ---- In the pause

void PauseScreenPromotion::ShowFreeGameReward() {
  PauseScreenPromotionSeqHandler::PauseScreenPromotionCollection();  // the first pause stores it
  Put("PauseFreeGames").SetName("free_reward");
  TextLocalization::GetText("free_perks_store", promoTitle.get());
}

void PauseScreenPromotion::ShowThisSpecialOffer() {
  static size_t SpecialOfferSequenceIndex = 0;
  const auto offers = OffersAt(OfferScreenType::PauseScreen, &OfferPack::pauseScreenSequence);
  if (offers.empty()) return;
  const size_t turns = offers.size() + (ZelqPlayerState::RemoveAds == 1 ? 0 : 1);
  const size_t turn = SpecialOfferSequenceIndex++ % turns;
  if (turn == offers.size()) return ShowThisIAPPack(RemoveAdsSku());
  ShowOffer(*offers[turn]);
  TextLocalization::GetText("special_offer", promoTitle.get());
}

void PauseScreenPromotion::ShowThisIAPPack(const std::string& obtainedIAPPackID) {
  if (!ShowPack(obtainedIAPPackID)) return;
  const Type type = StoreScene::GetSlotType(obtainedIAPPackID);
  const char* title = type == Type::NOADS ? "store_no_ads" : type == Type::COIN ? "coins" : "diamonds";
  TextLocalization::GetText(title, promoTitle.get());
}

// The title mustn't stand over nothing.
void PauseScreenPromotion::OnOfferOver() {
  ShowFreeGameReward();
  ShowThisSpecialOffer();
}

void PauseScreenPromotion::BuyProduct(StoreSlot& slot) {
  PromotionCorner::BuyProduct(slot);
  if (slot.slotType != Type::SPECIALOFFERS && Device::IsOnline())
    Events::PauseScreenPromotions(slot.productId);
}

std::pair<std::string, std::string> PauseScreenPromotion::UpsellSources() const {
  return {Source(), UpsellSourceAt("pausescreen")};
}
