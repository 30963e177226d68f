#include "store/screens/MoneyFlights.h"

#include <utility>

#include "engine/ComponentKind.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/currency/HeaderCoinHandler.h"

namespace {
const ComponentType<MoneyFlights> type;
}

void MoneyFlights::Fly(const Wallet::Amount& money, Node& from) {
  const HeaderCoinHandler* header = nullptr;
  for (const Node* above = &node(); above && !header; above = above->parent())
    header = above->GetBelow<HeaderCoinHandler>();
  if (!header || !running()) return;
  const std::pair<CurrencyTransactionAnim*, Node*> ways[] = {
      {coinFlight.get(), header->CoinEffectPoint()},
      {diamondFlight.get(), header->DiamondEffectPoint()},
      {ticketFlight.get(), header->TicketEffectPoint()}};
  const auto [flight, purse] = ways[static_cast<size_t>(money.currency)];
  flight->Cut();
  flight->StartAnimation(money.currency, money.amount, &from, purse);
}

void MoneyFlights::FlyBought(Node& from) {
  for (const auto& [currency, amount] : ZelqGameConstants::IapRewardToBeAdded) Fly({currency, amount}, from);
}
