#include "state/Wallet.h"

#include "platform/SavedTogether.h"
#include "state/LateSave.h"
#include "state/facades/ZelqPlayerState.h"

namespace {

using Player = ZelqPlayerState;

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
    case MyGame::CurrencyType::None: return;
  }
}

enum class SaveTo { Device, DeviceAndCloud };

void Close(const Wallet::Settle& settle, SaveTo where = SaveTo::DeviceAndCloud) {
  const Preferences::OneSave step;  // with whatever else `settle` saves
  if (settle) settle();
  Player::Save(where == SaveTo::DeviceAndCloud);
  SaveWhenThereIsRoom();
}

}  // namespace

void Wallet::Earn(const std::vector<Amount>& reward, const Settle& settle) {
  for (const Amount& each : reward) {
    With(each.currency, [&](auto& balance, auto&, auto& earned, auto& earnedOverall) {
      balance += each.amount;
      earned += each.amount;
      earnedOverall += each.amount;
    });
  }
  Close(settle);
}

void Wallet::Grant(const std::vector<Amount>& gift, const Settle& settle) {
  for (const Amount& each : gift)
    With(each.currency, [&](auto& balance, auto&...) { balance += each.amount; });
  Close(settle, SaveTo::Device);
}

void Wallet::AddBought(const std::vector<Amount>& pack, const Settle& settle) {
  for (const Amount& each : pack) {
    With(each.currency, [&](auto& balance, auto& bought, auto&...) {
      balance += each.amount;
      bought += each.amount;
    });
  }
  Close(settle);
}

bool Wallet::Spend(const Amount& price, const Settle& settle) {
  if (price.amount < 0 || Player::GetCurrencyBalance(price.currency) < price.amount) return false;
  With(price.currency, [&](auto& balance, auto&...) { balance -= price.amount; });
  Close(settle);
  return true;
}

Event<MyGame::CurrencyType, int>& Wallet::BalanceSet() {
  static Event<MyGame::CurrencyType, int> balanceSet;
  return balanceSet;
}
