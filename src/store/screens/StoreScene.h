#pragma once

#include <string_view>
#include <vector>

#include "ads/offers/OfferPack.h"
#include "ads/screens/PromotionCarouselManager.h"
#include "ads/screens/SpecialOfferTwirlo.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/ScrollView.h"
#include "store/screens/MoneyFlights.h"
#include "store/screens/ScrollHeader.h"
#include "store/screens/StoreSlots.h"

// The store, on top of any screen: special offers, money for videos, packs and the end of ads, in one long
// list that is made from the catalogues. Whoever opens it says from where in `storeAccessed`.
class StoreScene final : public Component {
 public:
  static Ref<StoreScene> Instance;
  // The section to which the next store glides.
  static inline StoreSlot::Type scrollPointSlotType = StoreSlot::Type::NONE;
  static void ScrollPoint(StoreSlot::Type type) { scrollPointSlotType = type; }

  Ref<CanvasGroup> window;
  Ref<ScrollView> m_scrollRect;
  std::vector<Ref<ScrollHeader>> m_scrollHeaderList;  // from the top
  Ref<Node> m_specialOfferParent, m_coinParent, m_diamondParent, m_ticketParent;
  Ref<RemoveAdsSlot> m_removeAdsButton;
  Ref<Node> m_coinSlotPrefab, m_diamondSlotPrefab, m_ticketSlotPrefab;
  Ref<Node> LimitedTimeDiscountSpecialOffer, LimitedTimeMoreValueSpecialOffer,
      UnLimitedTimeDiscountSpecialOffer, UnLimitedTimeMoreValueSpecialOffer;
  Ref<MoneyFlights> moneyFlights;
  Ref<SpecialOfferTwirlo> specialOfferTwirlo;
  Ref<PromotionCarouselManager> promotionCarousel;
  // Over the scratch card it lies higher.
  Ref<Canvas> canvasToChange;
  int newSortingOrder = 160;
  float m_scrollSpeed = 1;  // seconds
  FIELDS(window, m_scrollRect, m_scrollHeaderList, m_specialOfferParent, m_coinParent, m_diamondParent,
         m_ticketParent, m_removeAdsButton, m_coinSlotPrefab, m_diamondSlotPrefab, m_ticketSlotPrefab,
         LimitedTimeDiscountSpecialOffer, LimitedTimeMoreValueSpecialOffer, UnLimitedTimeDiscountSpecialOffer,
         UnLimitedTimeMoreValueSpecialOffer, moneyFlights, specialOfferTwirlo, promotionCarousel,
         canvasToChange, newSortingOrder, m_scrollSpeed, OnBackButtonHandler, DisableSpecialOfferVFX,
         EnableSpecialOfferVFX)

  static StoreSlot::Type GetSlotType(std::string_view sku);
  // As the store's reports call a product; empty for one that they have no word for.
  static std::string_view GetProductName(std::string_view sku);

  void BuyProduct(StoreSlot& slot);
  // Sections without a slot go, with their headers.
  void UpdateStoreScreen();
  void OnBackButtonHandler();
  // While the carousel lies over the offers.
  void DisableSpecialOfferVFX() { ForEachOffer(&OfferSlot::DisableShineVFX); }
  void EnableSpecialOfferVFX() { ForEachOffer(&OfferSlot::EnableShineVFX); }

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  void ReportOpening();
  Routine LeadOn(StoreSlot::Type scrollPoint);
  bool ShowSpecialOfferPopup(int index);
  void ForEachOffer(void (OfferSlot::*action)()) const;
  void InitCurrencySlot();
  Routine InitOffers();
  Node* TemplateFor(const Zelq::SpecialOffer::OfferPack& offer) const;
  Node* SectionOf(StoreSlot::Type type) const;
  void AddSlot(const Node& prefab, const std::string& sku, const std::string& name);
  Routine ScrollToSlot(StoreSlot::Type type);
  Routine Leave();

  std::string m_fireBaseSource_;
  bool isLeaving_ = false;
  // Something to buy. The phone's store may take its time to ask.
  bool hasChosen_ = false;
};
