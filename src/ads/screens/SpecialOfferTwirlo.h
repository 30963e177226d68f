#pragma once

#include "ads/screens/PromotionCarouselManager.h"

// The bouncing button that opens a screen's carousel. It is there while there are offers, the player is
// online and the makers allow it on that screen.
class SpecialOfferTwirlo final : public Component {
 public:
  Ref<PromotionCarouselManager> promotionCarouselManager;
  Ref<Node> IAPUpsellTWIRLO, offerGift;
  GameScreen screen = GameScreen::home;
  // Around what a tap has opened.
  Event<> OnShown, OnHide;
  FIELDS(promotionCarouselManager, IAPUpsellTWIRLO, offerGift, screen, OnShown, OnHide, OpenUpsellPopup)

  // Begins every tap. False: offline, and the player has been told.
  static bool TakeTap();
  // With the basic offer.
  void OpenUpsellPopup();

 protected:
  void OnStart() override;

 private:
  bool IsWanted() const;
  void ActivateTwirlo();
  Routine Bounce();
};
