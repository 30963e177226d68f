#pragma once

namespace MyGame {
enum class IapRewardType { None = -1, Coin, Diamond, Ticket };
}

// One thing that a purchase gives.
struct RewardStruct {
  MyGame::IapRewardType rewardType = MyGame::IapRewardType::None;
  int rewardValue = 0;
};
