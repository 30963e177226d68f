#include "ui/currency/FlyingMoney.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "base/Clock.h"
#include "base/Saturate.h"
#include "state/Wallet.h"
#include "state/facades/ZelqPlayerState.h"

using MyGame::CurrencyType;

namespace {

struct Purse {
  int balance = 0;
  int credited = 0;  // in the frame `creditedAt`
  int64_t creditedAt = -1;

  Ref<const Object> carrier;
  double setOut = 0, underway = 0;

  void Follow(int newBalance) {
    if (creditedAt != Clock::FrameCount()) credited = 0;
    creditedAt = Clock::FrameCount();
    credited = std::max(0, SaturatedSum(credited, newBalance - balance));
    balance = newBalance;
  }
};

std::array<Purse, 3>& Purses() {
  static std::array<Purse, 3> purses = [] {
    std::array<Purse, 3> all;
    for (size_t i = 0; i < all.size(); ++i)
      all[i].balance = ZelqPlayerState::GetCurrencyBalance(static_cast<CurrencyType>(i));
    Wallet::BalanceSet().AddForever([](CurrencyType type, int balance) {
      Purses()[static_cast<size_t>(type)].Follow(balance);
      FlyingMoney::ShownChanged().Raise(type);
    });
    return all;
  }();
  return purses;
}

void SetUnderway(const Object& carrier, auto&& next) {
  for (size_t i = 0; i < Purses().size(); ++i) {
    Purse& purse = Purses()[i];
    if (purse.carrier != &carrier) continue;
    purse.underway = std::max(0.0, next(purse));
    if (purse.underway == 0) purse.carrier = nullptr;
    FlyingMoney::ShownChanged().Raise(static_cast<CurrencyType>(i));
  }
}

}  // namespace

int FlyingMoney::Shown(CurrencyType type) {
  const Purse& purse = Purses()[static_cast<size_t>(type)];
  const int balance = ZelqPlayerState::GetCurrencyBalance(type);
  return purse.carrier ? std::max(0, balance - static_cast<int>(std::ceil(purse.underway))) : balance;
}

Event<CurrencyType>& FlyingMoney::ShownChanged() {
  static Event<CurrencyType> changed;
  return changed;
}

void FlyingMoney::SetOut(CurrencyType type, int amount, const Object& carrier) {
  Purse& purse = Purses()[static_cast<size_t>(type)];
  if ((purse.carrier && purse.carrier != &carrier) || purse.creditedAt != Clock::FrameCount()) return;
  const int taken = std::min(amount, purse.credited);
  if (taken <= 0) return;
  purse.credited -= taken;
  purse.underway = (purse.carrier ? purse.underway : 0) + taken;
  purse.setOut = purse.underway;
  purse.carrier = carrier;
  ShownChanged().Raise(type);
}

void FlyingMoney::Arrive(const Object& carrier, float share) {
  SetUnderway(carrier, [share](const Purse& purse) { return purse.underway - share * purse.setOut; });
}

void FlyingMoney::Land(const Object& carrier) {
  SetUnderway(carrier, [](const Purse&) { return 0.0; });
}
