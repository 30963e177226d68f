#pragma once

#include "engine/References.h"
#include "wardrobe/screens/PriceLabel.h"

class InGameRVRelayPanel;
class IngameCoinStore;
class IngameRelevantFreeTimer;
class IngameVideo;
class MoneyFlights;

// The sheet that slides over the tray and sells the locked item or hair colour in hand, or says that the
// player's money isn't enough for it.
class InGameLockedPanel final : public Component {
 public:
  bool isHairPanel = false;
  Ref<Node> lockSheet, offerArea, inGameStorePanel, useButton;
  Ref<Text> titleText, useBtnText;
  Ref<Image> itemImage;
  Ref<PriceLabel> usePrice, currentPrice;
  Ref<IngameVideo> ingameVideo;
  Ref<IngameCoinStore> ingameCoinStore;
  Ref<InGameRVRelayPanel> m_ingameRVRelayPanel;
  Ref<IngameRelevantFreeTimer> m_RelevantTimeSlot;
  Ref<MoneyFlights> moneyFlights;
  Ref<Node> colorStrip;  // gives way to the panel of a colour
  FIELDS(isHairPanel, lockSheet, offerArea, inGameStorePanel, useButton, titleText, useBtnText, itemImage,
         usePrice, currentPrice, ingameVideo, ingameCoinStore, m_ingameRVRelayPanel, m_RelevantTimeSlot,
         moneyFlights, colorStrip)

  // In the state that the player's balance calls for. An open panel only changes its state and its texts.
  void Display();
  // A video has lowered the price.
  void OnVideoWatchedCallback();
  void Hide();
  // False as soon as it begins to leave.
  bool IsActiveSelf() const { return isOpen_; }
  bool IsDiscountRVRelayActive() const;
  void HideRVDRelayTray();

 protected:
  void OnCreate() override;
  void OnDisable() override;

 private:
  void DisplayLockedScreen();
  void DisplayNotEnoughCoin();
  void DisplayRelevantItemScreen();
  void ShowRVDRelayTray();
  void SetOpen(bool open);
  Routine Slide();

  bool isOpen_ = false;
  Running sliding_;
};
