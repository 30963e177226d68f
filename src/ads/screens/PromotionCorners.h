#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "ads/offers/OfferPack.h"
#include "engine/ui/Text.h"
#include "store/screens/MoneyFlights.h"
#include "store/screens/StoreSlot.h"

// A place on a screen that shows one offer or pack at a time, and sells it.
class PromotionCorner : public SlotHost {
 public:
  Ref<Node> m_specialOfferContent;
  Ref<MoneyFlights> cornerFlights;
  FIELDS(m_specialOfferContent, cornerFlights, buyProduct)

  // The offer that it shows, or has shown last.
  const std::string& DisplayOfferPackSku() const { return sku_; }

  void BuyProduct(StoreSlot& slot) override;
  // The first pack of the upsell sequence, if there is one.
  void buyProduct();

 protected:
  using OfferPack = Zelq::SpecialOffer::OfferPack;

  // The offers that this screen may sell now, in its order.
  static std::vector<const OfferPack*> OffersAt(MyGame::OfferScreenType screen, int OfferPack::*sequence);
  void ShowOffer(const OfferPack& offer);
  // False: nothing sells under that SKU.
  bool ShowPack(const std::string& sku);
  // In the place of what was there.
  Node& Put(std::string_view viewTemplate);

  virtual std::string Source() const = 0;
  // Where the tap on the upsell pack and its purchase are said to come from.
  virtual std::pair<std::string, std::string> UpsellSources() const = 0;
  virtual void OnOfferOver() {}

 private:
  std::string sku_;
};

// The result screen's; `AlsoPlayManager` says when it shows something.
class EndScreenOffer final : public PromotionCorner {
 public:
  void SelectOfferSequence();
  void ShowRemoveAd();

 private:
  std::string Source() const override;
  std::pair<std::string, std::string> UpsellSources() const override;
};

// The pause screen's, under a title that names what it shows.
class PauseScreenPromotion final : public PromotionCorner {
 public:
  Ref<Text> promoTitle;
  FIELDS(promoTitle, ShowFreeGameReward, ShowThisSpecialOffer, ShowThisIAPPack)

  void ShowFreeGameReward();
  // The next of its offers; the end of ads takes a turn among them.
  void ShowThisSpecialOffer();
  void ShowThisIAPPack(const std::string& obtainedIAPPackID);
  void BuyProduct(StoreSlot& slot) override;

 private:
  std::string Source() const override { return "pausescreen"; }
  std::pair<std::string, std::string> UpsellSources() const override;
  void OnOfferOver() override;
};
