#pragma once

#include <string_view>
#include <vector>

#include "wardrobe/ItemShop.h"

struct ColorOption;

// The colours in which a hair can be worn, and what the locked ones cost. One that is unlocked is so for
// every hair, until the level ends.
namespace HairColorShop {

struct Offer {
  int number = 0;  // from 1
  const ColorOption* option = nullptr;
  ItemShop::Offer::State state = ItemShop::Offer::State::Free;
  LockedItemCategory listed;  // for nothing: only videos unlock it
  int videosNeeded = 0, videosWatched = 0;

  bool IsLocked() const { return state == ItemShop::Offer::State::Locked; }
  Wallet::Amount Price() const { return ItemShop::PriceOf(listed, videosWatched); }
  // As a look has it: "color_3".
  std::string Name() const { return "color_" + std::to_string(number); }
};
std::vector<Offer> OffersFor(std::string_view hairId);

// The colour of that name if the player may wear it, else the first that she may. None: there is no such one.
std::optional<Offer> Wearable(std::string_view hairId, std::string_view colorName);

// False, and nothing has happened: it isn't for sale, or the player has less.
bool Buy(const Offer& color);

}  // namespace HairColorShop
