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

bool PayForVideos(int missing, CurrencyType currency) {
  if (currency != CurrencyType::Coin && currency != CurrencyType::Diamond) return true;
  return Wallet::Spend({currency, PriceOfVideos(missing, currency)});
}
