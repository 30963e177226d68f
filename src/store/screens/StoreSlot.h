#pragma once

#include <string>

#include "base/Event.h"
#include "engine/References.h"

class StoreSlot;

// A part of a screen other than the store that sells what the slots below it show.
class SlotHost : public Component {
 public:
  virtual void BuyProduct(StoreSlot& slot) = 0;
};

// A tile that sells one product or hands out one reward. It buys through the screen that it stands on.
class StoreSlot : public Component {
 public:
  enum class Type { NONE, COIN, DIAMOND, NOADS, SPECIALOFFERS, WATCHVIDEO, MOREGAMES, TICKET, MiniGame };

  Type slotType = Type::NONE;
  std::string productId;
  // Covers the price while the phone's store takes its time.
  Maybe<Node> waiting;
  FIELDS(slotType, productId, waiting, OnClickBuyProduct)

  Event<> OnItemPurchased;

  void InitSlot(std::string sku, Type type);
  // Shows the product as things stand now.
  virtual void InitSlot() {}
  virtual void OnClickBuyProduct();
  virtual void OnPurchaseCallback(bool success, const std::string& sku);

 private:
  Routine ShowWait();
};
