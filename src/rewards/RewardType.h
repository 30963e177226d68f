#pragma once

#include <vector>

#include "base/Fields.h"
#include "state/Wallet.h"

namespace Zelq {

// So much of one currency, as reward tables and the remote configuration write it. They number the currencies
// from 1, the rest of the game from 0.
struct RewardType {
  enum class Type { NONE, COIN, DIAMOND, TICKET };

  Type SelectedType = Type::NONE;
  int Amount = 0;
  FIELDS(SelectedType, Amount)
  friend bool operator==(const RewardType&, const RewardType&) = default;

  MyGame::CurrencyType Currency() const;
};

// All of one currency in the list.
int TotalOf(const std::vector<RewardType>& rewards, RewardType::Type type);
// What has still to be paid of `promised` after `paid`.
std::vector<RewardType> Missing(const std::vector<RewardType>& promised, const std::vector<RewardType>& paid);
// As the wallet takes them; what names no currency is left out.
std::vector<Wallet::Amount> AmountsOf(const std::vector<RewardType>& rewards);

namespace DailyRewards {
using Zelq::RewardType;
}

}  // namespace Zelq
