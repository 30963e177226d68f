#pragma once

#include <string>
#include <vector>

#include "base/Fields.h"
#include "core/data/GameTypes.h"

namespace Zelq::Voting {

struct Pack {
  MyGame::CurrencyType currencyType = MyGame::CurrencyType::Coin;
  int amount = 0;
  FIELDS(currencyType, amount)
};

// What a look wins whose score lies in one band.
struct RewardsPack {
  std::string packType;  // "pack_1" to "pack_4"
  std::vector<Pack> awards;
  FIELDS(packType, awards)
};

// How much of one currency they hold.
int TotalOf(const std::vector<Pack>& packs, MyGame::CurrencyType currency);
// All that the bands with this score give.
std::vector<Pack> PrizeFor(int score, const std::vector<RewardsPack>& bands);

}  // namespace Zelq::Voting
