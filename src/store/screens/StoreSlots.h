#pragma once

#include "core/data/GameTypes.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "store/screens/StoreSlot.h"

// A pack of coins, diamonds or tickets; its node has a `PackView`.
class PackSlot final : public StoreSlot {
 public:
  using StoreSlot::InitSlot;
  void InitSlot() override;
};

// A special offer; its node has an `OfferView`. It folds away when its time is up.
class OfferSlot final : public StoreSlot {
 public:
  Maybe<Node> shineVFX;
  FIELDS(shineVFX)

  bool IsOfferRemoved = false;

  using StoreSlot::InitSlot;
  void InitSlot() override;
  void OnClickBuyProduct() override;
  // While something lies over it.
  void DisableShineVFX();
  void EnableShineVFX();

 protected:
  void OnCreate() override;

 private:
  void ShowAnew();
  Routine FoldAway();
};

class RemoveAdsSlot final : public StoreSlot {
 public:
  Ref<Text> m_priceText;
  Ref<Button> m_purchaseButton, m_purchasePanel;
  Ref<Node> purchased;
  FIELDS(m_priceText, m_purchaseButton, m_purchasePanel, purchased)

  using StoreSlot::InitSlot;
  void InitSlot() override;

 protected:
  void OnCreate() override;
};

// Coins or diamonds for a video.
class WatchVideoSlot final : public StoreSlot {
 public:
  MyGame::CurrencyType currencyType = MyGame::CurrencyType::Coin;
  Ref<Text> m_valueText;
  Ref<Image> m_currencyImage;
  FIELDS(currencyType, m_valueText, m_currencyImage)

  void InitWatchVideoSlot(Type type, MyGame::CurrencyType currency);
  void InitSlot() override;
  void OnClickBuyProduct() override;

 protected:
  void OnStart() override { InitSlot(); }
};
