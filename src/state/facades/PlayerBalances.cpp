#include "state/facades/PlayerBalances.h"

int PlayerBalances::GetCurrencyBalance(MyGame::CurrencyType type) {
  switch (type) {
    case MyGame::CurrencyType::Coin: return CoinBalance;
    case MyGame::CurrencyType::Diamond: return DiamondBalance;
    case MyGame::CurrencyType::Ticket: return TicketBalance;
    default: return 0;
  }
}
