#include "levels/Unlocking.h"

#include "state/Wallet.h"
#include "state/facades/ZelqGameConstants.h"

using MyGame::CurrencyType;

int PriceOfVideos(int missing, CurrencyType currency) {
  return missing * (currency == CurrencyType::Coin ? ZelqGameConstants::OneVideoEquivalentCoin
                                                   : ZelqGameConstants::OneVideoEquivalentDiamond);
}

bool PayForVideos(int missing, CurrencyType currency) {
  if (currency != CurrencyType::Coin && currency != CurrencyType::Diamond) return true;
  return Wallet::Spend({currency, PriceOfVideos(missing, currency)});
}
