#include "ui/currency/PrizeFlights.h"

#include "base/Request.h"
#include "engine/ComponentKind.h"

static const ComponentType<PrizeFlights> type;

CurrencyTransactionAnim* PrizeFlights::FlightOf(const Wallet::Amount& part) const {
  const auto index = static_cast<size_t>(part.currency);
  return index < flights.size() && part.amount > 0 ? flights[index].get() : nullptr;
}

void PrizeFlights::HoldBack(const Prize& prize) {
  for (const Wallet::Amount& part : prize)
    if (CurrencyTransactionAnim* flight = FlightOf(part)) flight->HoldBack(part.currency, part.amount);
}

Routine PrizeFlights::Fly(Prize prize, std::function<Node*(MyGame::CurrencyType)> startOf,
                          Ref<HeaderCoinHandler> header) {
  Node* const ends[] = {header->CoinEffectPoint(), header->DiamondEffectPoint(), header->TicketEffectPoint()};
  std::vector<Request<Nothing>> landings;
  for (const Wallet::Amount& part : prize) {
    CurrencyTransactionAnim* flight = FlightOf(part);
    if (!flight) continue;
    flight->StartAnimation(part.currency, part.amount, startOf(part.currency),
                           ends[static_cast<size_t>(part.currency)],
                           [landing = landings.emplace_back()](bool isOver) {
                             if (isOver) landing.Finish({});
                           });
  }
  for (const Request<Nothing>& landing : landings) co_await landing;
}
