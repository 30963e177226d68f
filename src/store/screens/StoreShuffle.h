#pragma once

#include <vector>

#include "engine/References.h"

// Lays a fixed set of packs out in the order that the makers have chosen in `StoreOrderData`.
class StoreShuffle final : public Component {
 public:
  std::vector<Vec2> allSlotPositions;
  Ref<Node> slot_buyAll, slot_valuePack, slot_superSale, slot_hotDeal, slot_steal, slot_bargain, slot_budget,
      slot_noAds, slot_watchVideo, special_offer, slot_moreOffer, otherPacks, MainHolder;
  FIELDS(allSlotPositions, slot_buyAll, slot_valuePack, slot_superSale, slot_hotDeal, slot_steal,
         slot_bargain, slot_budget, slot_noAds, slot_watchVideo, special_offer, slot_moreOffer, otherPacks,
         MainHolder)

 protected:
  void OnCreate() override;

 private:
  void PlaceSlots();
};
