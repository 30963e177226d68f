#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/data/GameTypes.h"
#include "rewards/RewardType.h"

// What the end of a level pays beside the level's own prize. Entry i of a table is for the score i + 1.
namespace Zelq {

struct StoreReward {
  std::vector<RewardType> Rewards;
  FIELDS(Rewards)
};

// ---- For a duel that was won

struct MPWinnerBountyRewardCollection {
  static constexpr std::string_view ASSETSPATH = "MPWinnerBountyRewardCollection";

  // Each has the coins first and then the diamonds.
  std::vector<StoreReward> MPWinnerBountyReward;
  FIELDS(MPWinnerBountyReward)

  std::string ToJsonString() const { return ToJson(*this); }
};

class MPWinnerBountyRewardManager {
 public:
  static MPWinnerBountyRewardCollection& MPWinnerBountyRewardCollectionData();
  // Takes the makers' table as soon as it is there.
  static void InitilizeRemote();
  // 0 where the table has nothing.
  static int GetMPWinnerBountyCoin(float score);
  static int GetMPWinnerBountyDiamond(float score);
};

// ---- As a surprise

struct ModeWiseSurpriseReward {
  GameMode m_mode = GameMode::SinglePlayer;
  int m_Flag = 0;
  FIELDS(m_mode, m_Flag)
};

struct EndScreenSurpriseRewardCollection {
  static constexpr std::string_view ASSETSPATH = "EndScreenSurpriseRewardCollection";

  std::vector<StoreReward> EndScreenSurpriseReward;
  bool GlobalToggleSurpriseReward = true;
  std::vector<ModeWiseSurpriseReward> ModeWiseSurpriseRewardList;
  FIELDS(EndScreenSurpriseReward, GlobalToggleSurpriseReward, ModeWiseSurpriseRewardList)

  std::string ToJsonString() const { return ToJson(*this); }
};

class EndScreenSurpriseRewardManager {
 public:
  static EndScreenSurpriseRewardCollection& EndScreenSurpriseRewardCollectionData();
  static void InitilizeRemote();
  // 1: there is a surprise in that mode.
  static int GetFlagForMode(GameMode mode);
  // 500 and 1 where the table has nothing.
  static int GetSpecialRewardCoin(float score);
  static int GetSpecialRewardDiamond(float score);
};

}  // namespace Zelq
