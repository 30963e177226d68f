#pragma once

#include <vector>

#include "base/Event.h"
#include "engine/References.h"
#include "store/InGameScreenPromotionSeqHandler.h"

class IngameVideo;

// Sells money on the spot, beside the locked piece of the `IngameVideo` above it: one pack before the price,
// or a strip of them for a player who is short.
class IngameCoinStore final : public Component {
 public:
  Ref<Node> ingameStorePatch, m_EnoughCoinSlot;
  FIELDS(ingameStorePatch, m_EnoughCoinSlot)

  // A pack has been paid for, and credited in this frame. It may already be hidden.
  Event<Node&> OnBought;

  // As the piece and the balance call for.
  void Display();
  bool HasPacks() const { return hasPacks_; }
  bool HasVideoOffer() const { return hasVideoOffer_; }

 private:
  IngameVideo& Videos() const;
  std::vector<InGamePromotionData> Entries() const;
  void DisplayCoinPack();
  void ShowOfferSufficientTray();
  // Null: it can't be sold.
  Node* InitPack(const InGamePromotionData& entry, Node& parent);
  Node* MakePack(const InGamePromotionData& entry, Node& parent);
  void buyProduct(const InGamePromotionData& entry, Node& pack);

  std::vector<Ref<Node>> packs_;  // and empty places
  bool hasPacks_ = false, hasVideoOffer_ = false;
};
