#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "voting/RewardsPack.h"

namespace Zelq::Voting {

struct VotingUnlockData {
  // Levels of all other modes together that open voting.
  int unlockLevel = 0;
  FIELDS(unlockLevel)
};

// What costs and pays the same in every level.
struct VotingDefaultValues {
  // The price of entering is shown and reported, but never charged.
  Pack costToEnter;
  Pack participationReward;
  std::vector<RewardsPack> rewards;
  std::vector<Pack> awardForVoting;
  int64_t resultTimeSeconds = 600;
  FIELDS(costToEnter, participationReward, rewards, awardForVoting, resultTimeSeconds)
};

// A look that the player judges as somebody else's.
struct AutoLooksData {
  float score = 0;
  std::vector<std::string> itemsApplied;
  FIELDS(score, itemsApplied)
};

struct AutoLooks {
  int level = 0;  // its id plus 1
  std::vector<AutoLooksData> autoLooksDatas;
  FIELDS(level, autoLooksDatas)
};

// What the app brings along about voting; all who ask share one.
struct VotingConfig {
  int totalLevels = 5;
  VotingUnlockData m_votingUnlockData;
  VotingDefaultValues defaultValues;
  std::vector<AutoLooks> autoLooksDatas;
  FIELDS(totalLevels, m_votingUnlockData, defaultValues, autoLooksDatas)

  // Takes the threshold. What makes no sense changes nothing.
  void FromJson(std::string_view json);
  // The ids of its levels: the first of Divorevar Aravov.
  std::vector<int> GetLevelOrder() const;

  // ---- By a level's id
  const AutoLooks* GetAutoLooks(int level) const;
  // At most so many, drawn anew.
  std::vector<AutoLooksData> GetAutoLooksList(int level, size_t totalData) const;
};

}  // namespace Zelq::Voting
