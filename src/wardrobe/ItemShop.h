#pragma once

#include <optional>
#include <span>
#include <string>
#include <vector>

#include "state/Wallet.h"
#include "wardrobe/ItemPriceConfig.h"
#include "wardrobe/Table.h"

// What an item of the tray is to the player, what it costs her, and buying it. Thumbnail, lock panel and
// debit all ask here, so that they can't differ.
namespace ItemShop {

// What is left of a listed price after so many videos.
Wallet::Amount PriceOf(const LockedItemCategory& listed, int videosWatched);
bool CanAfford(const Wallet::Amount& price);
// Whether videos may lower the price or take its place, in the mode being played.
bool IsOfferedForVideos(const LockedItemCategory& listed);

struct Offer {
  enum class State { Free, Owned, Locked };
  State state = State::Free;
  // As the price list has it; also some free items stand there.
  std::optional<LockedItemCategory> listed;
  // What is shown for a locked piece, and charged.
  Wallet::Amount price;

  bool IsLocked() const { return state == State::Locked; }
};
Offer OfferOf(const Table& row);

// The level's relevant items that stand in the category's price list for nothing, and that the player
// hasn't given tickets for.
std::vector<std::string> GetRelevantFreeItemsListForTicket(MyGame::Category category,
                                                           std::span<const std::string> relevant);
// Such an item costs tickets from now until the run ends, in every level.
void AskTicketsFor(const Table& row);

// Takes the price and hands the item over, in one save. False, and nothing has happened: it isn't locked, or
// the player has less.
bool Buy(Table& row);

// The lists and achievements that every unlock moves, by money or by videos. It doesn't save.
void RecordAsUnlocked(const Table& row);
// First, where the unlock is a purchase.
void CountPurchase();
// Those for a hundred items, and for all that are ever locked. Earned once and for all.
void GrantAchievements();

// `Buy` for what is no item. `handOver` is saved with the debit.
bool Pay(const LockedItemCategory& listed, int videosWatched, MyGame::Category category,
         const Wallet::Settle& handOver);

}  // namespace ItemShop
