#include "home/screens/MenuPosition.h"

#include "engine/ComponentKind.h"
#include "state/facades/ZelqGameConstants.h"

static const ComponentType<MenuPosition> type;

void MenuPosition::SetSibling() {
  const std::string name = containChildMenu ? menuName + "_" : menuName;
  if (containChildMenu) {
    const std::vector<std::string> names = ZelqGameConstants::GetAllChildMenuName(name);
    std::vector<MenuPosition*> menuPositions;
    for (const auto& each : node().children()) each->Collect(menuPositions, true);
    for (MenuPosition* each : menuPositions) each->SetChildSibling(names);
  }
  node().SetSiblingIndex(static_cast<size_t>(ZelqGameConstants::GetMainMenuIndex(name, containChildMenu)));
}

void MenuPosition::SetChildSibling(const std::vector<std::string>& childMenuNames) {
  for (size_t i = 0; i < childMenuNames.size(); ++i) {
    if (childMenuNames[i] == menuName) node().SetSiblingIndex(i);
  }
}

void MenuPosition::TryGetComponent(const Node* entry) {
  if (MenuPosition* position = entry ? entry->Get<MenuPosition>() : nullptr) position->SetSibling();
}
