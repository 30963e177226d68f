#pragma once

#include <string>
#include <string_view>

#include "wardrobe/ItemShop.h"

// Something locked that a panel sells, as it stood when the panel opened. A video counts for the one that it
// was asked for, whatever is in hand when it ends.
struct LockedPiece {
  enum class Kind { TrayItem, TimedItem, HairColor, ItemOfALook };
  Kind kind = Kind::TrayItem;
  LockedItemCategory listed;
  std::string itemType;  // as reports call it
  Table* row = nullptr;  // a colour has none, but these:
  int colorNumber = 0, colorVideos = 0;
  std::string hair = {};  // on which it was tried

  // What the styling screen has in hand.
  static LockedPiece InHand(Kind kind);
  static LockedPiece OfALook(Table& row, const LockedItemCategory& listed);

  int VideosWatched() const;
  Wallet::Amount Price() const { return ItemShop::PriceOf(listed, VideosWatched()); }
  // Its videos lower the price step by step, and don't count towards a fixed number.
  bool TakesDiscounts() const;
  // All videos that lower the price were watched, or there are none.
  bool IsDiscounted() const;
};

// What a video does for a locked piece.
namespace VideoUnlock {

// All that it takes, those watched included.
int ItemUnlockCount(const LockedPiece& piece);
// Where a piece's plain video button is: among the packs of who is short of money, or beside the price.
std::string_view Placement(const LockedPiece& piece, bool isShort);
std::string_view TrayPlacement(MyGame::CurrencyType currency, bool isShort, bool hasCompanion);

// Counts, saves and reports one.
void CountVideo(const LockedPiece& piece);
bool IsUnlocked(const LockedPiece& piece);

}  // namespace VideoUnlock
