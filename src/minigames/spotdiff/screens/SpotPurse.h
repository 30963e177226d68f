#pragma once

#include "minigames/spotdiff/LevelsConfig.h"
#include "state/Wallet.h"
#include "ui/currency/CurrencyTransactionAnim.h"
#include "ui/currency/HeaderCoinHandler.h"

namespace ZelqPlugin::STD {

// A prize as a row of icons and numbers, with a 0 for what it hasn't got.
class PrizeRow final : public Component {
 public:
  void Show(const Prize& prize) const;
};

// Pays prizes at once, and keeps them from the header until they are flown there.
class SpotPurse final : public Component {
 public:
  Ref<CurrencyTransactionAnim> m_CoinAnimation, m_diamondAnimation, m_ticketAnimation;
  FIELDS(m_CoinAnimation, m_diamondAnimation, m_ticketAnimation)

  void Credit(const Prize& prize, const Wallet::Settle& settle = {});
  // Ends when all has arrived.
  Routine Fly(Prize prize, Ref<Node> from, Ref<HeaderCoinHandler> header);

 private:
  CurrencyTransactionAnim& FlightOf(MyGame::CurrencyType currency) const;
};

}  // namespace ZelqPlugin::STD
