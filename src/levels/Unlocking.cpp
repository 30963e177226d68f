#include "levels/Unlocking.h"

#include "base/Saturate.h"
#include "state/Wallet.h"
#include "state/facades/ZelqGameConstants.h"

using MyGame::CurrencyType;

int PriceOfVideos(int missing, CurrencyType currency) {
  const int each = currency == CurrencyType::Coin ? ZelqGameConstants::OneVideoEquivalentCoin
                                                  : ZelqGameConstants::OneVideoEquivalentDiamond;
  return Saturated<int>(int64_t{missing} * each);
}

void PayForVideos(int missing, CurrencyType currency, const std::function<void()>& open) {
  if (currency != CurrencyType::Coin && currency != CurrencyType::Diamond) return open();
  Wallet::Spend({currency, PriceOfVideos(missing, currency)}, open);
}
