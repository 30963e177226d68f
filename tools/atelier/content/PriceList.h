#pragma once

#include <map>
#include <optional>
#include <string>

#include "content/Prices.h"

// What every item has been published with, by its id: nothing for what is free, and no currency for what asks
// for tickets where it is relevant. It is kept in prices.txt, a line a shelf:
//   BossLady dress 101 102=1800c 103=4d 104=1t 105=t
// for coins, diamonds and tickets.
using PriceList = std::map<std::string, std::optional<Cost>>;

const PriceList& PublishedPrices();
// What stands there behind the sign.
std::optional<Cost> ReadCost(const std::string& text);
void Publish(const PriceList& prices);
