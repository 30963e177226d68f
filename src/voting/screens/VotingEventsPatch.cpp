#include "voting/screens/VotingEventsPatch.h"

#include "analytics/ZelqFireBaseEvents.h"
#include "base/Format.h"
#include "core/GameManager.h"
#include "engine/ComponentKind.h"
#include "home/screens/MainMenuScript.h"
#include "state/facades/ZelqGameConstants.h"
#include "ui/TextLocalization.h"
#include "voting/EventResult.h"
#include "voting/VotingUnlockHandler.h"

using Zelq::Voting::EventResult;

static const ComponentType<VotingEventsPatch> type;

void VotingEventsPatch::Refresh() {
  const Zelq::Voting::VotingUnlockHandler& voting = Zelq::GameManager::m_votingUnlockHandler;
  const int left = voting.UnlockLevelRemain();
  if (left < 1) ZelqGameConstants::VotingUnlocked = true;
  LockPanel->SetActive(!voting.IsVotingUnlocked());
  txt_levelsRemaining->SetText(
      Format(TextLocalization::GetText(voting.LevelsToGoKey(), txt_levelsRemaining.get()), left));
  resultNotificationTag->SetActive(EventResult::CanShowNotification());
  resultNotificationTag->GetBelow<Text>(true)->SetText(ToText(EventResult::NotificationCount()));
}

void VotingEventsPatch::OnClickVotePanel() {
  if (!MainMenuScript::instance) return;
  ZelqFireBaseEvents::votingLevelSelectOpenedSource = "home";
  MainMenuScript::instance->StartVotingMode();
}
