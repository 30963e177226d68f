#pragma once

#include "ads/screens/PromotionCarouselManager.h"
#include "analytics/Vocabulary.h"
#include "engine/References.h"

class InGameLockedPanel;
class ThumbnailContentHolderHandler;
class ToastMessage;
class TryOn;
struct LockedPiece;

// Sells the piece that is on trial: it opens and closes the two lock panels, and takes the money.
class LockPanels final : public Component {
 public:
  Ref<InGameLockedPanel> lockedPopUpPanel, lockedPopUpHairPanel;
  Ref<ToastMessage> m_UndoToastMessage, toastMessage;  // of an item, and of a hair colour
  Ref<ThumbnailContentHolderHandler> itemTray;
  Ref<TryOn> tryOn;
  Ref<Node> unlockBurst, unlockAllBtn;
  Ref<PromotionCarouselManager> promotionCarousel;

  // ---- Opening: each panel chooses by the balance whether it sells or says that the money isn't enough
  // For the tap on an item that has no get button.
  void OfferTappedItem();
  // For the tap on an item that is waited for.
  void DisplayRelevantItemScreen();
  void DisplayHairLockPanel();
  // The grey preview button: the piece stands between the player and her look.
  void showTogglePreviewLockPopup();

  // ---- Closing: the piece stays on trial
  bool IsOpen() const;
  // Whichever is open, as by its close button.
  void OnBackHideLockScreen();
  // The relay first, then the panel.
  void OnBackButtonHandler();
  // Without a report.
  void HideAll();
  void HideToast();

  // ---- The panels' buttons
  void unlockSpecificItem();
  void UnlockHairColor();
  void notEnoughCoinOpenStore();
  void OnClickMoreOffers();
  void LoadPromotionCarousel();
  // The piece has become the player's, by whatever means.
  void HandleUI();
  Event<> OnBought;

  FIELDS(lockedPopUpPanel, lockedPopUpHairPanel, m_UndoToastMessage, toastMessage, itemTray, tryOn,
         unlockBurst, unlockAllBtn, promotionCarousel, LoadPromotionCarousel, OnBackHideLockScreen,
         unlockSpecificItem, UnlockHairColor, notEnoughCoinOpenStore, OnClickMoreOffers)

 protected:
  void OnCreate() override;

 private:
  void OnClickGetButton();
  void displayLockedScreen();
  void displayHairScreen();
  void Open(InGameLockedPanel& panel);
  void hideLockScreen();
  void handleLockPanel();
  void OnVideoWatched(const LockedPiece& piece);
  static void NameTheTrayAsSource();

  int lastOfferPage_ = -1;
};
