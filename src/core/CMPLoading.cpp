/*
 * Shows a wait that the player may leave after five seconds; leaving makes the handler give up and
 * lets the game go on through CMPCallBack.
 */
#include "core/CMPLoading.h"

#include "analytics/ZelqFireBaseEvents.h"
#include "core/GameManager.h"
#include "core/GoogleCMPHandler.h"
#include "engine/ComponentKind.h"

static const ComponentType<CMPLoading> type;

void CMPLoading::OnStart() {
  constexpr float patience = 5;
  ZelqFireBaseEvents::TriggerGoogleCMPWaitEvent(GameAction::shown, "");
  After(patience, &CMPLoading::EnableCloseButton);
}

void CMPLoading::OnClickClose() {
  ZelqFireBaseEvents::TriggerGoogleCMPWaitEvent(GameAction::tap, "close");
  // Hidden first, so that a second tap can't call back twice.
  closeButton->SetActive(false);
  Zelq::CMP::GoogleCMPHandler::Instance().GiveUp();
  Zelq::GameManager::Instance().CMPCallBack();
}
