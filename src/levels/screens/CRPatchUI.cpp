#include "levels/screens/CRPatchUI.h"

#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/Text.h"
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
  // What a patch has around its label, and the room to the next one.
  constexpr float around = 88, spacing = 14;
  Node* row = nullptr;
  float room = 0;
  for (const std::string& request : requests) {
    Node& patch = Resources::Instantiate("CustomerRequest", list);
    patch.Get<CRPatchUI>()->InitCustomerRequestPatch(request);
    const float width = patch.GetBelow<Text>(true)->PreferredSize().x + around;
    if (!row || width > room) {
      row = &Resources::Instantiate("CustomerRequestRow", list);
      room = row->size().x;
    }
    patch.SetParent(*row);
    room -= width + spacing;
  }
  return static_cast<int>(requests.size());
}
