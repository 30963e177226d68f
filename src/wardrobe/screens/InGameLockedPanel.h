#pragma once

#include "engine/References.h"
#include "wardrobe/screens/PriceLabel.h"

// The sheet that slides over the tray and sells the locked item or hair colour in hand, or says that the
// player's money isn't enough for it.
class InGameLockedPanel final : public Component {
 public:
  bool isHairPanel = false;
  Ref<Node> lockSheet, m_EnoughCoinSlot, inGameStorePanel, useButton;
  Ref<Text> titleText, useBtnText;
  Ref<Image> itemImage;
  Ref<PriceLabel> usePrice;
  FIELDS(isHairPanel, lockSheet, m_EnoughCoinSlot, inGameStorePanel, useButton, titleText, useBtnText,
         itemImage, usePrice)

  // In the state that the player's balance calls for. An open panel only changes its state and its texts.
  void Display();
  void Hide();
  // False as soon as it begins to leave.
  bool IsActiveSelf() const { return isOpen_; }

 protected:
  void OnCreate() override;
  void OnDisable() override;

 private:
  void DisplayLockedScreen();
  void DisplayNotEnoughCoin();
  void SetOpen(bool open);
  Routine Slide();

  bool isOpen_ = false;
  Running sliding_;
};
