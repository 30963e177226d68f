#pragma once

#include "ui/currency/CurrencyTransactionAnim.h"

namespace ZelqPlugin::WordConnect {

// Keeps the puzzle's coins out of the header until they have flown there. They come from cells, from the
// level and from extra words, and some wait for the player while others are in the air.
class CoinShow final : public Component {
 public:
  Ref<CurrencyTransactionAnim> m_CoinAnimation;
  Ref<Node> m_coinsEffect;
  FIELDS(m_CoinAnimation, m_coinsEffect)

  // So many of the coins that have just been credited.
  void HoldBack(int coins);
  // So many of those. The flight goes on without whoever waits for it.
  Running Fly(int coins, Node& from) { return Start(Carry(coins, from)); }

 protected:
  void OnDisable() override;

 private:
  Routine Carry(int coins, Node& from);
  void Arrive(int coins);

  int64_t held_ = 0, heldAtLastCredit_ = 0;
};

}  // namespace ZelqPlugin::WordConnect
