#pragma once

#include <algorithm>

#include "base/Saturate.h"
#include "core/data/GameTypes.h"

// Some of each currency.
struct Money {
  int coins = 0, diamonds = 0, tickets = 0;
  bool operator==(const Money&) const = default;

  void Add(MyGame::CurrencyType currency, int amount) {
    if (currency == MyGame::CurrencyType::Coin) coins = SaturatedSum(coins, amount);
    if (currency == MyGame::CurrencyType::Diamond) diamonds = SaturatedSum(diamonds, amount);
    if (currency == MyGame::CurrencyType::Ticket) tickets = SaturatedSum(tickets, amount);
  }
  void Add(const Money& more) {
    coins = SaturatedSum(coins, more.coins);
    diamonds = SaturatedSum(diamonds, more.diamonds);
    tickets = SaturatedSum(tickets, more.tickets);
  }
  int Of(MyGame::CurrencyType currency) const {
    using enum MyGame::CurrencyType;
    return currency == Coin ? coins : currency == Diamond ? diamonds : tickets;
  }
  Money Times(int times) const { return {coins * times, diamonds * times, tickets * times}; }
  // What it has more than the other.
  Money Beyond(const Money& other) const {
    return {std::max(0, coins - other.coins), std::max(0, diamonds - other.diamonds),
            std::max(0, tickets - other.tickets)};
  }
};
