#pragma once

#include <functional>
#include <vector>

#include "state/Wallet.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/currency/HeaderCoinHandler.h"

// Lets a prize of several currencies, which has just been paid, fly to a header. Its template has its name.
class PrizeFlights final : public Component {
 public:
  // For coins, diamonds and tickets.
  std::vector<Ref<CurrencyTransactionAnim>> flights;
  FIELDS(flights)

  using Prize = std::vector<Wallet::Amount>;
  // In the frame of the credit, when the flight begins later.
  void HoldBack(const Prize& prize);
  // Ends when all has landed; at once when there is nothing.
  Routine Fly(Prize prize, std::function<Node*(MyGame::CurrencyType)> startOf, Ref<HeaderCoinHandler> header);

 private:
  CurrencyTransactionAnim* FlightOf(const Wallet::Amount& part) const;
};
