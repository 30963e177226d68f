#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Event.h"
#include "base/Request.h"

// The store's purchase service. What was paid for is delivered until the game has finished it: also when the
// app ended between payment and delivery, or was removed. Settings: "purchase.start", "purchase.buy"
// (refused: the player cancelled; late: a payment that takes its time), "purchase.finish",
// "purchase.restore"; "store.currency" for the prices.
namespace PurchaseService {

struct Product {
  std::string sku, title, description;
  // In the store's currency.
  double price = 0;
  bool consumable = true;

  // Filled in by the store.
  std::string priceText = {}, currencyCode = {};
  bool owned = false;
};

struct Purchase {
  std::string sku, transactionId;
  std::string note = {};  // the buyer's own
};

// The answer is the store's list, with its prices. What is open is delivered in the same frame: later, a
// product that is owned couldn't tell that it was never credited.
Request<std::vector<Product>> Start(std::vector<Product> catalogue);

// Refused with "Cancelled", or failed with "NotInitilized", "DuplicateTransaction" or the store's own words.
// The note, of 64 characters at most, is kept by the store and comes with the purchase, whenever that is.
Request<Purchase> Buy(std::string_view sku, std::string_view note = {});

// The store lies over the game and asks, which takes the app to the background. A purchase that waits for
// somebody's approval doesn't.
bool IsAsking();

// The products owned for good. An empty list: there is nothing to restore. What is open is delivered before
// the answer, as that can't tell what was paid for and never credited.
Request<std::vector<Purchase>> Restore();

// Purchases that nobody waits for: those of an earlier run that were not finished.
Event<const Purchase&>& Delivered();

// The game has given the player what was paid for, and will still know of it after a crash. Until this is
// done the purchase may be delivered again.
Request<Nothing> Finish(const Purchase& purchase);

}  // namespace PurchaseService
