#include "voting/VotingUnlockHandler.h"

#include "base/Saturate.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Resources.h"
#include "levels/Mode.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"

namespace Zelq::Voting {

void VotingUnlockHandler::Init() {
  if (const auto built = Resources::Data<VotingConfig>("VotingConfig")) config_ = built;
  RemoteConfigManager::OnRemoteConfigLoadedAction.RemoveAll(*this);
  RemoteConfigManager::WhenLoaded(*this, &VotingUnlockHandler::OnRemoteConfigLoaded);
}

void VotingUnlockHandler::OnRemoteConfigLoaded() {
  config_->FromJson(RemoteConfigManager::FetchString("voting_unlock_data", ""));
}

bool VotingUnlockHandler::IsVotingUnlocked() const {
  return ZelqGameConstants::VotingUnlocked || UnlockLevelRemain() < 1;
}
int VotingUnlockHandler::UnlockLevelRemain() const {
  return SaturatedDifference(UnlockData().unlockLevel, TotalLevelPlayToUnlockVotingMode());
}
const char* VotingUnlockHandler::LevelsToGoKey() const {
  if (UnlockLevelRemain() == 1) return "voting_play1morelevel";
  return UnlockLevelRemain() == UnlockData().unlockLevel ? "voting_playXlevels" : "voting_playXmorelevels";
}
ProgressionData::VotingUnlock& VotingUnlockHandler::ProgressData() const {
  return ScriptableObjectHolder::instance.PlayerStateScriptObj.progressionData_Voting.votingUnlock;
}

int VotingUnlockHandler::TotalLevelPlayToUnlockVotingMode() {
  using Played = ZelqGameConstants;
  return Saturated<int>(int64_t{Played::LevelsPlayed} + Played::MultiPlayerLevelsPlayed +
                        Mode::Of(GameMode::SpecialEvents).Plays() +
                        Mode::Of(GameMode::SpecialChallenge).Plays());
}

void VotingUnlockHandler::SetUnlockTypeEvents(std::string_view source) {
  Preferences::SetText("Unlock_Type_Events_VOTING_key", source);
}

}  // namespace Zelq::Voting
