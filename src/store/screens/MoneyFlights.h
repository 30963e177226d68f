#pragma once

#include "state/Wallet.h"
#include "ui/currency/CurrencyTransactionAnim.h"

// Shows money that was credited in this frame on its way to the nearest header.
class MoneyFlights final : public Component {
 public:
  Ref<CurrencyTransactionAnim> coinFlight, diamondFlight, ticketFlight;
  FIELDS(coinFlight, diamondFlight, ticketFlight)

  void Fly(const Wallet::Amount& money, Node& from);
  // All that the purchase which has just ended has brought.
  void FlyBought(Node& from);
};
