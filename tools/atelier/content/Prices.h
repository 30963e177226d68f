#pragma once

#include <optional>

#include "content/Catalogue.h"

// The game's numbers for its currencies.
enum class Currency { Coin, Diamond, Ticket };
struct Cost {
  Currency currency;
  int amount;
};

// Nothing: the item is free.
std::optional<Cost> PriceOf(const GameItem& item);
