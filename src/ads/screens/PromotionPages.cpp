#include "ads/screens/PromotionPages.h"

#include <filesystem>
#include <utility>

#include "ads/offers/PromotedGames.h"
#include "ads/offers/SpecialOfferHandler.h"
#include "analytics/catalogue/PopupEvents.h"
#include "analytics/catalogue/PromotionEvents.h"
#include "analytics/catalogue/StoreEvents.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "store/BuyFlow.h"
#include "store/InAppPurchase.h"
#include "store/screens/OfferView.h"
#include "store/screens/ViewParts.h"
#include "styling/StylingState.h"
#include "ui/TextLocalization.h"

using Zelq::SpecialOffer::OfferPack;
using ZelqPlugin::IAP::InAppPurchase;
using Offers = SpecialOfferHandler;
namespace Events = ZelqFireBaseEvents;

namespace {

const ComponentType<InAppPromotion> offerType;
const ComponentType<PromotionUI, InAppPromotion> aloneType;
const ComponentType<GamePromotion> gameType;

constexpr Color grey{0.5f, 0.5f, 0.5f, 1}, black{0, 0, 0, 1};

Color ColorOf(std::string_view hex, Color otherwise) {
  ParseColor(hex, otherwise);
  return otherwise;
}

// The phone's store may have told it since the page was made.
std::string PriceOf(const OfferPack& offer) {
  const auto* product = InAppPurchase::GetProduct(offer.sku);
  return ToText(product ? product->price : offer.price);
}

int AmountOf(const OfferPack& offer, MyGame::IapRewardType currency) {
  int amount = 0;
  for (const RewardStruct& each : offer.Grants())
    if (each.rewardType == currency) amount = each.rewardValue;
  return amount;
}

std::string PictureName(const OfferPack& offer) {
  return std::filesystem::path(offer.Url("promo_creative_url")).stem().string();
}

}  // namespace

// ---- Offers

void InAppPromotion::Init(OfferPack promotion) {
  promotion_ = std::move(promotion);
  OfferView& view = *Get<OfferView>();
  view.imageKey = Offers::PROMO_OFFER_IMAGE_KEY();
  view.Show(promotion_);
  seal->SetActive(promotion_.discount > 0);
  const std::string& hex = promotion_.priceButtonColorHEX;
  BuyButtonUI->color = ColorOf(hex.empty() ? "#EC7041" : hex, grey);
  if (!m_packText) return;
  const std::string& tagKey = promotion_.tagKey;
  m_packText->SetText(
      TextLocalization::Get(tagKey.empty() ? Offers::GetOfferTagKey(promotion_.sku) : tagKey));
  m_packText->color = ColorOf(promotion_.packTextColorHEX, black);
}

void InAppPromotion::Report(std::string_view action, std::string_view button) const {
  using enum MyGame::IapRewardType;
  Events::LogIAPUpsellPopupEvent(action, promotion_.titleKey, AmountOf(promotion_, Coin),
                                 AmountOf(promotion_, Diamond), PriceOf(promotion_), promotion_.sku, button);
}

std::string InAppPromotion::Source() const {
  const GameScreen screen = Events::UpsellPopupSource;
  if (promotion_.promotionType != MyGame::PromotionType::DiscountIAP) return WordFor(screen);
  const StylingState* styling = StylingState::Current();
  const bool isFromTray = screen == GameScreen::sufficient_tray || screen == GameScreen::insufficient_tray;
  if (!styling || !isFromTray) return "iap_upsell_" + WordFor(screen);
  const bool isInCoins = !styling->lockedItemCategory || styling->lockedItemCategory->IsCoin();
  return WordFor(screen) + (isInCoins ? "_coins_upsell" : "_diamonds_upsell");
}

void InAppPromotion::BuyButton_Click() {
  if (!Offers::IsSpecialOfferActive(promotion_) || InAppPurchase::IsBeingBought(promotion_.sku)) return;
  const BuyFlow::Order order{.sku = promotion_.sku,
                             .source = Source(),
                             .tag = "none",
                             .tapPrice = PriceOf(promotion_),
                             .displayOrder = promotion_.carouselSequence,
                             .limitedTime = promotion_.type == MyGame::OfferType::LimitedTime,
                             .isToldOffline = true};
  TriggerFirebaseEventForBuy();
  BuyFlow::Buy(*this, order, [this](bool success, const std::string&) {
    if (success) OnPurchaseSucces.Raise();
  });
  if (running()) Start(ShowWait());
}

Routine InAppPromotion::ShowWait() {
  const auto isOver = [this] { return !InAppPurchase::IsBeingBought(promotion_.sku); };
  waiting->SetActive(!isOver());
  co_await Until(isOver);
  waiting->SetActive(false);
}

void PromotionUI::Init(OfferPack promotion) {
  promotion.discountToCalculate = promotion.discount;
  InAppPromotion::Init(std::move(promotion));
}

void PromotionUI::ShowOffer(const std::string& offerName) {
  if (const OfferPack* offer = Offers::GetOfferPackByName(offerName)) Init(*offer);
}

void PromotionUI::TriggerFirebaseEventForBuy() const {
  Events::UpsellPopup("buy", "", CurrentPromotion().sku, PictureName(CurrentPromotion()), 1);
}

std::string PromotionUI::Source() const { return WordFor(Events::UpsellPopupSource); }

void PromotionUI::CloseButton_Click() {
  Events::UpsellPopup("later", "", CurrentPromotion().offerName, PictureName(CurrentPromotion()), 1);
  OnClickedClose.Raise();
}

// ---- Games

void GamePromotion::Init(const Zelq::SpecialOffer::GamePromotionData& data) {
  data_ = data;
  if (BuyButtonUI) BuyButtonUI->color = ColorOf(data.ButtonColorHEX, grey);
  OfferImage->Show(Offers::GetOfferImagePath(data.ImageUrls));
}

void GamePromotion::Report(std::string_view action, std::string_view followAction) const {
  const bool isFollow = data_.PromotionType == MyGame::PromotionType::Instagram;
  if (isFollow) Events::TriggerInstaEvent(followAction, "follow_us", Source);
  Events::LogDisplayPromotions(action, Source, isFollow ? "instagram" : "more_games", data_.PromotionName);
}

void GamePromotion::OnVisitStoreBtnClick() {
  if (!data_.TargetUrls.empty() && PromotedGames::OpenLink(data_.TargetUrls))
    Events::LogTapPromotions("tap", Source, "more_games", data_.PromotionName);
}
