#pragma once

#include <string_view>

#include "base/Event.h"
#include "voting/VotingProgression.h"

namespace Zelq::Voting {

struct VotingUnlockData {
  // Levels of all other modes together that open voting.
  int unlockLevel = 0;
  FIELDS(unlockLevel)
};

// What the app brings along about voting; all who ask share one.
struct VotingConfig {
  int totalLevels = 5;
  VotingUnlockData m_votingUnlockData;
  FIELDS(totalLevels, m_votingUnlockData)

  // What makes no sense changes nothing.
  void FromJson(std::string_view json);
};

// Opens voting to players who have seen enough of the other modes.
class VotingUnlockHandler : public Object {
 public:
  void Init();

  bool IsVotingUnlocked() const;
  // Below 1 once enough were played.
  int UnlockLevelRemain() const;
  const VotingUnlockData& UnlockData() const { return config_->m_votingUnlockData; }
  ProgressionData::VotingUnlock& ProgressData() const;

  // Levels of Divorevar Aravov and of voting itself don't count.
  static int TotalLevelPlayToUnlockVotingMode();
  static void SetUnlockTypeEvents(std::string_view source);

 private:
  void OnRemoteConfigLoaded();

  std::shared_ptr<VotingConfig> config_ = std::make_shared<VotingConfig>();
};

}  // namespace Zelq::Voting
