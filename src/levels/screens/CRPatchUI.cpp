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
  Node* row = nullptr;
  for (size_t i = 0; i < requests.size(); ++i) {
    // The first is what she says in her own words, and has a row to itself.
    constexpr size_t inARow = 3;
    if (i == 0 || (i - 1) % inARow == 0) row = &Resources::Instantiate("CustomerRequestRow", list);
    Resources::Instantiate("CustomerRequest", *row).Get<CRPatchUI>()->InitCustomerRequestPatch(requests[i]);
  }
  return static_cast<int>(requests.size());
}
