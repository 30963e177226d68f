#pragma once

#include <optional>

#include "content/Catalogue.h"

// The game's numbers for its currencies.
enum class Currency { None = -1, Coin, Diamond, Ticket };
struct Cost {
  Currency currency;
  int amount;
};

// A piece in all its colours and in all themes that have it. They cost the same: nobody pays for red what she
// could have for nothing in blue.
using Design = std::vector<const GameItem*>;
const Design& DesignOf(const GameItem& item);

// Nothing: the item is free.
std::optional<Cost> PriceOf(const GameItem& item);
// What she saves for over a week or two, and then wears alone: no rival, no picture and no pack has it.
bool IsShowpiece(const GameItem& item);
// A free item that asks for a few tickets in the levels to which it is relevant.
bool IsRelevantForTickets(const GameItem& item);
// It has a price, or asks for tickets somewhere.
bool IsLocked(const GameItem& item);
// Publishes what is new: from then on its price stays, whatever is added to the game.
void PublishPrices();
