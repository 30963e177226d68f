#pragma once

#include <string>
#include <string_view>

#include "ads/offers/OfferPack.h"
#include "ads/screens/StoredPicture.h"
#include "base/Event.h"
#include "engine/References.h"
#include "engine/SceneEvents.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

// The pages of the carousel. Each has a copy of what it shows: the catalogue may be replaced under it.

// An offer that is bought on the spot; its node has an `OfferView`.
class InAppPromotion : public Component {
 public:
  Ref<Image> BuyButtonUI;
  Maybe<Text> m_packText;
  Ref<Node> seal;
  // Covers the price while the phone's store takes its time.
  Ref<Node> waiting;
  FIELDS(BuyButtonUI, m_packText, seal, waiting, BuyButton_Click)

  Event<> OnPurchaseSucces;

  virtual void Init(Zelq::SpecialOffer::OfferPack promotion);
  const Zelq::SpecialOffer::OfferPack& CurrentPromotion() const { return promotion_; }
  // As shown; `swipe` is how the player has come to it, or empty.
  void TriggerLogIAPUpsellPopupEvent(std::string_view swipe) const { Report("shown", swipe); }
  void TriggerFirebaseEventForClose() const { Report("tap", "close"); }
  void BuyButton_Click();

 protected:
  virtual void TriggerFirebaseEventForBuy() const { Report("tap", "iap"); }
  virtual std::string Source() const;

 private:
  void Report(std::string_view action, std::string_view button) const;
  Routine ShowWait();

  Zelq::SpecialOffer::OfferPack promotion_;
};

// A page that stands alone, with a close button of its own.
class PromotionUI final : public InAppPromotion {
 public:
  Event<> OnClickedClose;
  FIELDS(OnClickedClose, ShowOffer, CloseButton_Click)

  void Init(Zelq::SpecialOffer::OfferPack promotion) override;
  void ShowOffer(const std::string& offerName);
  void CloseButton_Click();

 private:
  void TriggerFirebaseEventForBuy() const override;
  std::string Source() const override;
};

// Another game, or the makers' own page: its template has the button that leads there.
class GamePromotion final : public Component {
 public:
  Ref<StoredPicture> OfferImage;
  Maybe<Image> BuyButtonUI;
  FIELDS(OfferImage, BuyButtonUI, OnVisitStoreBtnClick)

  std::string Source = "carosel";

  void Init(const Zelq::SpecialOffer::GamePromotionData& data);
  // `followAction` is what the follow page tells besides.
  void Report(std::string_view action, std::string_view followAction) const;
  void OnVisitStoreBtnClick();

 private:
  Zelq::SpecialOffer::GamePromotionData data_;
};
