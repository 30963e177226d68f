#pragma once

#include "engine/References.h"

class PackPopup;
struct ItemPack;

// The heart in the levels of an event or a challenge, which sells its wardrobe until that is bought. At a few
// of the player's taps in the tray the offer opens by itself.
class PackButton final : public Component {
 public:
  // The heart stands among the tools, and so keeps clear of figure and tray on either side.
  Ref<Node> unlockAllBtn, heartIcon;
  Ref<Node> iapPopContainer;
  FIELDS(unlockAllBtn, heartIcon, iapPopContainer, OnClickUnlockAll)

  void OnClickUnlockAll();

 protected:
  void OnStart() override;

 private:
  // Null: there is nothing to sell in this level.
  static const ItemPack* OnSale();
  void UnlockAll(std::string source);
  void OnItemTapped(bool isLocked);
  void HandleButtonOnPurchase();

  Ref<PackPopup> popup_;
};
