#pragma once

#include <string_view>
#include <vector>

#include "rewards/RewardType.h"

namespace Zelq::SupriseReward {

enum class RewardType { NONE = -1, BASIC, BONUS };

struct SurpriseRewardData {
  SupriseReward::RewardType RewardType = SupriseReward::RewardType::BASIC;
  MyGame::CurrencyType CurrencyType = MyGame::CurrencyType::Coin;
  int Amount = 0;
  FIELDS(RewardType, CurrencyType, Amount)

  bool IsBonusReward() const { return RewardType == SupriseReward::RewardType::BONUS; }
};

// How often a level begins with a present, and what is in it.
struct SurpriseRewardConfig {
  int levelCountForPopup = 4;
  std::vector<SurpriseRewardData> rewardDatas;
  FIELDS(levelCountForPopup, rewardDatas)

  // The app's own values, until the makers' have arrived.
  static SurpriseRewardConfig& Instance();
  static void Init();
  // What can't be used is refused whole.
  void UpdateRewardDataFromRemote(std::string_view value);

  // Only in the modes in which videos bring a discount, and never later than a whole step from now.
  static bool CanShowPopup(GameMode gameMode);
  // Moves the next one on; the save is the caller's.
  void UpdatePopupShown() const;
  std::vector<Zelq::RewardType> GetRewards(bool bonus) const;
};

}  // namespace Zelq::SupriseReward
