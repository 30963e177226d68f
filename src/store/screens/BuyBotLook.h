#pragma once

#include <optional>
#include <string>

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "wardrobe/ItemPriceConfig.h"

// One item of somebody else's look, on the screen that sells them: its picture, and its price or that it is
// owned.
class BuyBotLook final : public Component {
 public:
  Ref<Image> itemImage;
  Ref<Node> ownedPatch, coinPatch, diamondPatch, ticketPatch, selection;
  Ref<Text> coins, dimaonds, tickets;
  FIELDS(itemImage, ownedPatch, coinPatch, diamondPatch, ticketPatch, selection, coins, dimaonds, tickets,
         Select)

  std::string itemId;  // "dress_12"
  int ItemVideoCount = 0;
  // None: the item is free.
  std::optional<LockedItemCategory> m_lockedItemCategory;

  // Without its thumbnail among the open archives the tile hides itself.
  void initObject(const std::string& itemName, MyGame::Category category, int videoCount);
  // The item's price follows.
  void UpdateVideoCount(int count);

  // A tap on an item that isn't owned takes the mark from the tiles beside it, and tells the screen.
  void Select();
  Event<BuyBotLook&> OnSelected;

 private:
  void ShowThumbnail();

  bool isOwned_ = false;
};
