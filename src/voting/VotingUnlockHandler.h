#pragma once

#include <memory>
#include <string_view>

#include "base/Event.h"
#include "voting/VotingConfig.h"
#include "voting/VotingProgression.h"

namespace Zelq::Voting {

// Opens voting to players who have seen enough of the other modes.
class VotingUnlockHandler : public Object {
 public:
  void Init();

  const VotingConfig& config() const { return *config_; }
  bool IsVotingUnlocked() const;
  // Below 1 once enough were played.
  int UnlockLevelRemain() const;
  // The key of the line that tells how many those are.
  const char* LevelsToGoKey() const;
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
