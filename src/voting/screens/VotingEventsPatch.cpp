#include "voting/screens/VotingEventsPatch.h"

#include "base/Format.h"
#include "core/GameManager.h"
#include "engine/ComponentKind.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"
#include "voting/VotingUnlockHandler.h"

static const ComponentType<VotingEventsPatch> type;

void VotingEventsPatch::Refresh() {
  const Zelq::Voting::VotingUnlockHandler& voting = Zelq::GameManager::m_votingUnlockHandler;
  const int left = voting.UnlockLevelRemain();
  if (left < 1) ZelqGameConstants::VotingUnlocked = true;
  LockPanel->SetActive(!voting.IsVotingUnlocked());
  const char* key = left == 1                                 ? "voting_play1morelevel"
                    : left == voting.UnlockData().unlockLevel ? "voting_playXlevels"
                                                              : "voting_playXmorelevels";
  txt_levelsRemaining->SetText(Format(TextLocalization::GetText(key, txt_levelsRemaining.get()), left));
}
