#include "minigames/spotdiff/screens/SpotPurse.h"

#include "base/Text.h"
#include "engine/ComponentKind.h"

namespace ZelqPlugin::STD {

using enum MyGame::CurrencyType;

static const ComponentType<PrizeRow> rowType;
static const ComponentType<SpotPurse> purseType;
static constexpr MyGame::CurrencyType currencies[] = {Coin, Diamond, Ticket};

void PrizeRow::Show(const Prize& prize) const {
  for (size_t i = 0; i < std::size(currencies); ++i) {
    node().child(i)->GetBelow<Text>(true)->SetText(ToText(prize.Of(currencies[i])));
  }
}

CurrencyTransactionAnim& SpotPurse::FlightOf(MyGame::CurrencyType currency) const {
  return *(currency == Coin ? m_CoinAnimation : currency == Diamond ? m_diamondAnimation : m_ticketAnimation);
}

void SpotPurse::Credit(const Prize& prize, const Wallet::Settle& settle) {
  Wallet::Earn({{Coin, prize.coins}, {Diamond, prize.diamonds}, {Ticket, prize.tickets}}, settle,
               {.toCloud = false});
  for (const auto currency : currencies) FlightOf(currency).HoldBack(currency, prize.Of(currency));
}

Routine SpotPurse::Fly(Prize prize, Ref<Node> from, Ref<HeaderCoinHandler> header) {
  Node* const ends[] = {header->CoinEffectPoint(), header->DiamondEffectPoint(), header->TicketEffectPoint()};
  for (size_t i = 0; i < std::size(currencies); ++i)
    if (const int amount = prize.Of(currencies[i]); amount > 0)
      FlightOf(currencies[i]).StartAnimation(currencies[i], amount, from.get(), ends[i]);
  for (const auto currency : currencies)
    while (prize.Of(currency) > 0 && !FlightOf(currency).IsFinisehd) co_await NextFrame();
}

}  // namespace ZelqPlugin::STD
