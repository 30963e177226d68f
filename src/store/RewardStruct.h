#pragma once

#include "core/data/GameTypes.h"

namespace MyGame {
using IapRewardType = CurrencyType;
}

// One thing that a purchase gives.
struct RewardStruct {
  MyGame::IapRewardType rewardType = MyGame::IapRewardType::None;
  int rewardValue = 0;
};
