#include "rewards/RewardType.h"

#include <algorithm>

using MyGame::CurrencyType;

namespace Zelq {

CurrencyType RewardType::Currency() const {
  switch (SelectedType) {
    case Type::COIN: return CurrencyType::Coin;
    case Type::DIAMOND: return CurrencyType::Diamond;
    case Type::TICKET: return CurrencyType::Ticket;
    default: return CurrencyType::None;
  }
}

int TotalOf(const std::vector<RewardType>& rewards, RewardType::Type type) {
  int total = 0;
  for (const RewardType& each : rewards) {
    if (each.SelectedType == type) total += each.Amount;
  }
  return total;
}

std::vector<RewardType> Missing(const std::vector<RewardType>& promised,
                                const std::vector<RewardType>& paid) {
  using enum RewardType::Type;
  std::vector<RewardType> missing;
  for (const auto type : {COIN, DIAMOND, TICKET})
    missing.push_back({type, std::max(0, TotalOf(promised, type) - TotalOf(paid, type))});
  return missing;
}

std::vector<Wallet::Amount> AmountsOf(const std::vector<RewardType>& rewards) {
  std::vector<Wallet::Amount> amounts;
  for (const RewardType& each : rewards) {
    if (each.Currency() != CurrencyType::None) amounts.push_back({each.Currency(), each.Amount});
  }
  return amounts;
}

}  // namespace Zelq
