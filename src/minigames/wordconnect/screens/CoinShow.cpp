#include "minigames/wordconnect/screens/CoinShow.h"

#include <algorithm>

#include "base/Request.h"
#include "engine/ComponentKind.h"
#include "ui/currency/FlyingMoney.h"

namespace ZelqPlugin::WordConnect {

static const ComponentType<CoinShow> type("WordCoinShow");

void CoinShow::HoldBack(int coins) {
  if (coins <= 0) return;
  FlyingMoney::SetOut(MyGame::CurrencyType::Coin, coins, *this);
  heldAtLastCredit_ = held_ += coins;
}

Routine CoinShow::Carry(int coins, Node& from) {
  if (coins <= 0) co_return;
  const int batch = std::max(1, coins / CurrencyFlight::spawnRateMax);
  const Request<Nothing> landed;
  m_CoinAnimation->StartAnimation(MyGame::CurrencyType::Coin, 0, &from, m_coinsEffect.get(),
                                  [this, landed, batch, left = std::make_shared<int>(coins)](bool isLast) {
                                    const int arrived = isLast ? *left : std::min(batch, *left);
                                    *left -= arrived;
                                    Arrive(arrived);
                                    if (isLast) landed.Finish({});
                                  });
  co_await landed;
}

void CoinShow::Arrive(int coins) {
  held_ -= coins;
  if (held_ <= 0) return FlyingMoney::Land(*this);
  FlyingMoney::Arrive(*this, static_cast<float>(coins) / static_cast<float>(heldAtLastCredit_));
}

void CoinShow::OnDisable() { FlyingMoney::Land(*this); }

}  // namespace ZelqPlugin::WordConnect
