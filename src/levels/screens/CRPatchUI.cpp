#include "levels/screens/CRPatchUI.h"

#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "levels/CustomerRequestConfig.h"
#include "state/facades/PlayerLooks.h"

static const ComponentType<CRPatchUI> type;

void CRPatchUI::InitCustomerRequestPatch(const std::string& localizeKey) {
  node().SetName(localizeKey);
  info->key = localizeKey;
  info->OnLocalize();
}

int CRPatchUI::ListRequests(Node& list) {
  const std::vector<std::string> requests = Zelq::GameManager::customerRequestConfig.GetCustomerRequest(
      PlayerLooks::SelectedEventID, GameDatas::instance.GameMode);
  while (Node* former = list.child(0)) former->DestroyNow();
  for (const std::string& key : requests)
    Resources::Instantiate("CustomerRequest", list).Get<CRPatchUI>()->InitCustomerRequestPatch(key);
  return static_cast<int>(requests.size());
}
