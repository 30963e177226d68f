#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "base/Ref.h"

// What happens between a tap on a price and the money on the account, on whatever screen: a pack, an offer or
// the end of ads is looked up, paid for, credited and reported.
namespace BuyFlow {

// Only the SKU decides what is bought; the rest is for the reports.
struct Order {
  std::string sku;
  std::string source;
  std::string packName = {};      // empty: the offer's name, or the catalogue's for the product
  std::string tag = {};           // empty: the catalogue's
  std::string boughtSource = {};  // where the purchase itself names another source than the tap
  std::string screen = {};        // where later reports name another source than these
  std::string tapPrice = {};      // as the tap tells it; empty: with its currency, as the purchase does
  // The locked item beside which it is sold.
  std::string itemType = {}, itemCategory = {}, itemName = {};
  int displayOrder = 1;
  bool limitedTime = false;
  bool isToldOffline = false;  // the wish is reported even when nothing can come of it
};

// The phone's store knows the product, and the game knows what it gives.
bool CanSell(std::string_view sku);

// The purchase is completed and reported whether the owner is still there or not; `ended` is only called
// while it is, in the frame of the credit. It isn't called for a purchase that doesn't begin: offline, which
// the player is told, and while the same product is being bought.
using Ended = std::function<void(bool success, const std::string& sku)>;
void Buy(const Object& owner, Order order, Ended ended = {});

}  // namespace BuyFlow
