#pragma once

#include <string>
#include <vector>

#include "base/Fields.h"
#include "core/data/Money.h"
#include "store/RewardStruct.h"

// Purchases that have arrived when nobody was there to show it: after a restart, or approved long after the
// tap. The home screen tells of them, so that she doesn't buy the same again.
namespace PurchaseNews {

struct Arrival : Money {
  std::string sku;
  FIELDS(sku, coins, diamonds, tickets)
};

// Called before the credit, it is saved in one step with it.
void Add(std::string sku, const std::vector<RewardStruct>& rewards);
bool Any();
// From here on they are told.
std::vector<Arrival> Take();

}  // namespace PurchaseNews
