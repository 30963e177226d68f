#include "levels/screens/SuperStarStudioLock.h"

#include "analytics/catalogue/UnlockEvents.h"
#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "ui/TextLocalization.h"

static const ComponentType<SuperStarStudioLock> type;

void SuperStarStudioLock::OnStart() {
  SuperStarStudioUnlockHandler::OnSuperStarStudioLevelUnLock.Add(*this, &SuperStarStudioLock::Refresh);
  Refresh();
  if (newsDot->activeSelf()) ZelqFireBaseEvents::LogUnLockNotificationMenuScreen(GameAction::shown);
}

void SuperStarStudioLock::Refresh() {
  const SuperStarStudioUnlockHandler& studio = SuperStarStudioUnlockHandler::Instance;
  ThisPanel->SetActive(studio.IsSuperStarStudioLocked());
  PlayNowButton->SetActive(!studio.IsSuperStarStudioLocked());
  newsDot->SetActive(studio.ShowNotification(false));
  const int left = studio.UnlockLevelRemain();
  const char* key = left == studio.CurrentUnlockData().UnLockBatchOnLevelComplete ? "sss_playXlevels"
                    : left == 1                                                   ? "sss_play1morelevel"
                                                                                  : "sss_playXmorelevels";
  messageText->SetText(Format(TextLocalization::GetText(key, messageText.get()), left));
}
