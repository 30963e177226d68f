#include "core/CMPLoading.h"

#include "core/GameManager.h"
#include "core/GoogleCMPHandler.h"
#include "engine/ComponentKind.h"

static const ComponentType<CMPLoading> type;

void CMPLoading::OnStart() {
  constexpr float patience = 5;
  After(patience, &CMPLoading::EnableCloseButton);
}

void CMPLoading::OnClickClose() {
  closeButton->SetActive(false);
  Zelq::CMP::GoogleCMPHandler::Instance().GiveUp();
  Zelq::GameManager::Instance().CMPCallBack();
}
