#include "ads/screens/SpecialOfferTwirlo.h"

#include <utility>

#include "ads/offers/SpecialOfferHandler.h"
#include "analytics/catalogue/PromotionEvents.h"
#include "content/PromotionPictures.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "levels/ChapterUnlockHandler.h"
#include "platform/Device.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "styling/StylingState.h"

using Game = ZelqGameConstants;

namespace {

// Marks a way into the store while that has offers.
class SaleAvailable final : public Component {
 public:
  Ref<Node> saleImage;
  bool showSaleTag = true;
  FIELDS(saleImage, showSaleTag)

 protected:
  void OnEnable() override { Start(Poll()); }
  void OnDisable() override { StopRoutines(); }

 private:
  Routine Poll() {
    for (float pause = 2;; pause = 5) {
      CheckForOffer();
      co_await Seconds(pause);
    }
  }

  void CheckForOffer() {
    const bool isOnline = Device::IsOnline();
    saleImage->SetActive(isOnline && showSaleTag && SpecialOfferHandler::CanShowSpecialOfferInStore());
    if (isOnline && !PromoCaching::upsellLoaded && !StylingState::Current())
      PromoCaching::LoadAllPromotionData();
  }
};

const ComponentType<SpecialOfferTwirlo> type;
const ComponentType<SaleAvailable> saleType;

bool IsAllowedOn(GameScreen screen) {
  constexpr std::pair<GameScreen, const char*> keys[] = {{GameScreen::home, "mainmenu"},
                                                         {GameScreen::store, "store"},
                                                         {GameScreen::levelend, "endscreen"},
                                                         {GameScreen::levelselect, "levelselect"}};
  for (const auto& [each, key] : keys)
    if (each == screen) return GameDatas::instance.DynamicTWIRLOVisibilityData[key].Whole() == 1;
  return false;
}

bool IsListTeaching() {
  return ZelqPlayerState::FtueTapToStyleLevel == 0 ||
         Zelq::GameManager::m_chapterUnlockHandler_MP.CanShowLevelSelectFtue();
}

}  // namespace

void SpecialOfferTwirlo::OnStart() {
  Every(0, 1, &SpecialOfferTwirlo::ActivateTwirlo);
  Start(Bounce());
}

bool SpecialOfferTwirlo::IsWanted() const {
  if (screen == GameScreen::levelselect && IsListTeaching()) return false;
  return Device::IsOnline() && IsAllowedOn(screen) && PromoCaching::upsellLoaded &&
         SpecialOfferHandler::CanShowSpecialOfferInMain();
}

void SpecialOfferTwirlo::ActivateTwirlo() { IAPUpsellTWIRLO->SetActive(IsWanted()); }

Routine SpecialOfferTwirlo::Bounce() {
  for (;;) {
    co_await Seconds(3.5);
    if (!IAPUpsellTWIRLO->active() || Game::tutorialVisible) continue;
    const float rest = offerGift->anchoredPosition().y;
    PunchRotation(*offerGift, {0, 0, 12}, 0.8f, 6);
    co_await MoveY(*offerGift, rest + 24, 0.2f, Ease::OutQuad);
    co_await MoveY(*offerGift, rest, 0.6f, Ease::OutBounce);
  }
}

bool SpecialOfferTwirlo::TakeTap() {
  if (!Game::NetworkAvailable(true)) return false;
  ZelqFireBaseEvents::FloatingButtonTapped();
  Game::isFloating = true;
  Game::IsAutoOffer = false;
  return true;
}

void SpecialOfferTwirlo::OpenUpsellPopup() {
  const auto* basic = SpecialOfferHandler::GetOfferPackByName("offers");
  if (!TakeTap() || !basic) return;
  ZelqFireBaseEvents::UpsellPopupSource = screen;  // or a purchase would be credited to an earlier opener
  const auto closed = [self = Ref(*this)](bool) {
    if (self) self->OnHide.Raise();
  };
  if (promotionCarouselManager->Show({.source = screen, .sku = basic->sku, .closed = closed}))
    OnShown.Raise();
}
