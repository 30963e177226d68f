#pragma once

#include <functional>
#include <vector>

#include "base/Event.h"
#include "core/data/GameTypes.h"

// The one place where the player's money comes and goes. What belongs together is settled in one step: the
// balance, the totals, the mark that a reward was claimed, and the save. Flying coins only show it
// afterwards, so that closing the game in the middle of them loses and doubles nothing. On a full disk the
// save waits for room.
namespace Wallet {

struct Amount {
  MyGame::CurrencyType currency = MyGame::CurrencyType::Coin;
  int amount = 0;
};

// `settle` marks what the money is for as claimed, bought or unlocked: both reach the disk in the same save.
using Settle = std::function<void()>;
// How a payment to the player is saved. Purchases go to the cloud, and silently.
struct Saving {
  bool toCloud = false;   // at once; else the copy there waits for a later save
  bool isSilent = false;  // a full disk isn't reported
};
// Counts among the player's earnings.
void Earn(const std::vector<Amount>& reward, const Settle& settle = {},
          const Saving& how = {.toCloud = true});
// Neither earned nor bought, as the welcome gift or a refund: only the balance changes.
void Grant(const std::vector<Amount>& gift, const Settle& settle = {}, const Saving& how = {});
void AddBought(const std::vector<Amount>& pack, const Settle& settle = {});
// False, and nothing has happened: the player has less.
bool Spend(const Amount& price, const Settle& settle = {});

// Raised whenever a balance is set, also to what it was.
Event<MyGame::CurrencyType, int>& BalanceSet();

}  // namespace Wallet
