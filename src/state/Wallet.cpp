/*
 * Changes the player's balances and totals, then runs the caller's `settle` and saves, all as one
 * step. With picks the four properties of a currency, each operation changes those that concern
 * it, and Close ends them all. The balances change before `settle` runs, so it already finds the
 * new ones.
 */
#include "state/Wallet.h"

#include "core/data/GameDataManager.h"
#include "platform/SavedTogether.h"
#include "state/LateSave.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

using Player = ZelqPlayerState;

// Spend saves this way too, not only AddBought.
constexpr Wallet::Saving ofPurchases{.toCloud = true, .isSilent = true};

// Calls back with the properties that count one currency.
void With(MyGame::CurrencyType currency, const auto& action) {
  switch (currency) {
    case MyGame::CurrencyType::Coin:
      return action(Player::CoinBalance, Player::BoughtCoin, Player::EarnedCoin, Player::CoinsEarnedOverall);
    case MyGame::CurrencyType::Diamond:
      return action(Player::DiamondBalance, Player::BoughtDiamond, Player::EarnedDiamond,
                    Player::DiamondEarnedOverall);
    case MyGame::CurrencyType::Ticket:
      return action(Player::TicketBalance, Player::BoughtTicket, Player::EarnedTicket,
                    Player::TicketEarnedOverall);
    // `action` isn't called, so an amount in no currency changes nothing, though Close still
    // settles and saves.
    case MyGame::CurrencyType::None: return;
  }
}

void Close(const Wallet::Settle& settle, const Wallet::Saving& how) {
  // Lives until the function returns, so it has to be declared before `settle` runs.
  const Preferences::OneSave step;  // with whatever else `settle` saves
  if (settle) settle();
  how.isSilent ? Player::Save(how.toCloud) : GameDataManager::SavePlayerData(how.toCloud);
  SaveWhenThereIsRoom();
}

}  // namespace

void Wallet::Earn(const std::vector<Amount>& reward, const Settle& settle, const Saving& how) {
  for (const Amount& each : reward) {
    With(each.currency, [&](auto& balance, auto&, auto& earned, auto& earnedOverall) {
      balance += each.amount;
      earned += each.amount;
      earnedOverall += each.amount;
    });
  }
  Close(settle, how);
}

void Wallet::Grant(const std::vector<Amount>& gift, const Settle& settle, const Saving& how) {
  for (const Amount& each : gift)
    With(each.currency, [&](auto& balance, auto&...) { balance += each.amount; });
  Close(settle, how);
}

void Wallet::AddBought(const std::vector<Amount>& pack, const Settle& settle) {
  for (const Amount& each : pack) {
    With(each.currency, [&](auto& balance, auto& bought, auto&...) {
      balance += each.amount;
      bought += each.amount;
    });
  }
  Close(settle, ofPurchases);
}

bool Wallet::Spend(const Amount& price, const Settle& settle) {
  // A negative price would raise the balance. A price equal to the balance passes and leaves 0.
  if (price.amount < 0 || Player::GetCurrencyBalance(price.currency) < price.amount) return false;
  // The earned and bought totals stay as they are: they count what came in, not what is left.
  With(price.currency, [&](auto& balance, auto&...) { balance -= price.amount; });
  Close(settle, ofPurchases);
  return true;
}

Event<MyGame::CurrencyType, int>& Wallet::BalanceSet() {
  // Created at the first call, so it exists for whoever raises or listens first, whatever the
  // order in which other statics are set up.
  static Event<MyGame::CurrencyType, int> balanceSet;
  return balanceSet;
}
