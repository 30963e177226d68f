#include <string>
#include <vector>

#include "ads/offers/PromotedGames.h"
#include "ads/offers/PromotionsManager.h"
#include "ads/offers/SpecialOfferHandler.h"
#include "analytics/catalogue/PromotionEvents.h"
#include "analytics/catalogue/StoreEvents.h"
#include "base/Text.h"
#include "content/PromotionPictures.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "rewards/DailyRewardsManager.h"
#include "state/facades/Saved.h"
#include "state/facades/ZelqGameConstants.h"
#include "store/BuyFlow.h"
#include "store/InAppPurchase.h"
#include "store/screens/OfferView.h"
#include "store/screens/StoreSlot.h"
#include "ui/BackKey.h"

using Game = ZelqGameConstants;
namespace Events = ZelqFireBaseEvents;

namespace {

constexpr Saved<&PlayerStateScriptObj::AppearanceCounter> AppearanceCounter;
constexpr Saved<&PlayerStateScriptObj::PromotionCounter> PromotionCounter;

std::string WhatOpenedIt() {
  if (Game::IsAutoOffer) return "auto";
  return Game::isFloating ? "float_button" : WordFor(Events::UpsellPopupSource);
}

const Json& CurrentPromotion() { return PromotionsManager::PromotionSequence[ToText(*PromotionCounter)]; }

// A scene with the carousel's first offer alone.
class PromotionPopUp final : public SlotHost {
 public:
  // For the looks "A", "B" and "C".
  std::vector<Ref<StoreSlot>> creativeTemplates;
  Ref<Node> m_specialOferPanel;
  std::string imageURL;
  FIELDS(creativeTemplates, m_specialOferPanel, imageURL, LaterClicked, BuySpecialOffer, BuyUpsellOffer,
         BuyPromotionOffer, openPromotedApp)

  void BuyProduct(StoreSlot& slot) override {
    const auto* offer = SpecialOfferHandler::GetOfferPackBySKU(slot.productId);
    if (offer) Buy(offer->sku, offer->offerName, WordFor(Events::UpsellPopupSource));
  }

  void LaterClicked(const std::string& promotionType) {
    Report("later", promotionType);
    Close();
    PromotionsManager::OnRemoteConfigLoaded();
  }

  // ---- What the two sequences name; without an entry nothing happens
  void BuySpecialOffer(int offerClicked) {
    const Json& entry = PromotionsManager::UpsellSequence[ToText(offerClicked)];
    Buy(entry["promoted_iap_cost"].Text(), entry["promoted_iap"].Text(), WhatOpenedIt());
  }
  // Only the wish is reported.
  void BuyUpsellOffer() {
    const Json& entry = PromotionsManager::UpsellSequence["1"];
    if (!entry) return;
    Report("buy");
    const auto* basic = SpecialOfferHandler::GetOfferPackByName("offers");
    const auto* product = basic ? ZelqPlugin::IAP::InAppPurchase::GetProduct(basic->sku) : nullptr;
    Events::IAPGet(entry["promoted_iap"].Text(), entry["promoted_iap_id"].Text(),
                   product ? product->priceWithSymbol : "", "upsell_popup", 1, "", "", "", "none", false);
    if (Game::NetworkAvailable(true)) Close();
  }
  void BuyPromotionOffer() {
    const Json& entry = CurrentPromotion();
    if (Buy(entry["promoted_iap_cost"].Text(), entry["promoted_iap"].Text(), "upsell_popup")) Close();
  }
  void openPromotedApp() {
    if (!CurrentPromotion()) return;
    Report("install");
    if (PromotedGames::OpenLink(CurrentPromotion()["promotion_url"].Text())) Close();
  }

 protected:
  void OnStart() override {
    BackKey::Take(BackRank::Recommendation, *this, &PromotionPopUp::Close);
    Zelq::DailyRewards::DailyRewardsManager::isSpeicalOfferShown = true;
    const std::string sku = FirstOffer();
    if (!PromoCaching::upsellLoaded || sku.empty()) return Close();
    StoreSlot& view = AssignSpecialOfferPrefabWRToFirebase();
    view.node().SetActive(true);
    view.Get<OfferView>()->OnExpired.Add(*this, [this] { LaterClicked("SpecialOffers"); });
    view.InitSlot(sku, StoreSlot::Type::SPECIALOFFERS);
    m_specialOferPanel->SetActive(true);
    AppearanceCounter += 1;
    Events::Send("upsell_popup_shown", {{"product_id", sku},
                                        {"IAP", "shown"},
                                        {"appearance_counter", *AppearanceCounter},
                                        {"source", WhatOpenedIt()},
                                        {"discounted", 1}});
  }

 private:
  static std::string FirstOffer() {
    for (const auto* each : SpecialOfferHandler::GetActiveSpecialOfferPack())
      if (SpecialOfferHandler::OnSaleAt(MyGame::OfferScreenType::Carousel, each->sku)) return each->sku;
    return {};
  }

  StoreSlot& AssignSpecialOfferPrefabWRToFirebase() const {
    const std::string& look = Game::showOfferCreativeTemplate;
    const size_t index = look == "B" ? 1 : look == "C" ? 2 : 0;
    return *creativeTemplates.at(index < creativeTemplates.size() ? index : 0);
  }

  // False: the purchase hasn't begun.
  bool Buy(const std::string& sku, const std::string& name, const std::string& source) {
    if (!BuyFlow::CanSell(sku) || !Game::NetworkAvailable(true)) return false;
    currentIAPName_ = name;
    Report("buy");
    BuyFlow::Buy(*this, {.sku = sku, .source = source, .packName = name});
    return true;
  }

  void Report(std::string_view action, std::string_view promotionType = "") const {
    Events::UpsellPopup(action, promotionType, currentIAPName_, imageURL.substr(imageURL.rfind('/') + 1),
                        AppearanceCounter);
  }

  void Close() {
    Game::isFloating = false;
    LevelLoader::UnloadAdditive(Strings::SCENE_PROMOTION_POP_UP);
  }

  std::string currentIAPName_;
};

const ComponentType<PromotionPopUp> type;

}  // namespace
