#include "core/screens/CMPLoading.h"

#include "analytics/catalogue/StartEvents.h"
#include "core/GameManager.h"
#include "core/services/GoogleCMPHandler.h"
#include "engine/ComponentKind.h"

static const ComponentType<CMPLoading> type;

void CMPLoading::OnStart() {
  constexpr float patience = 5;
  ZelqFireBaseEvents::TriggerGoogleCMPWaitEvent(GameAction::shown, "");
  After(patience, &CMPLoading::EnableCloseButton);
}

void CMPLoading::OnClickClose() {
  ZelqFireBaseEvents::TriggerGoogleCMPWaitEvent(GameAction::tap, "close");
  closeButton->SetActive(false);
  Zelq::CMP::GoogleCMPHandler::Instance().GiveUp();
  Zelq::GameManager::Instance().CMPCallBack();
}
