#include "core/start/ZelqCoreServicesMain.h"

#include <string>

#include "core/start/BaseManager.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "engine/World.h"

int ZelqCoreServicesMain::managersInstantiatedCount = 0;
bool ZelqCoreServicesMain::IsFirebaseInitied = false;
bool ZelqCoreServicesMain::_hasInitied = false;

void ZelqCoreServicesMain::Initialize() {
  if (_hasInitied) return;
  Node& root = World::Root().AddChild("ZelqCoreServiceManagers");
  for (const std::string_view name : ComponentKind::Names()) {
    const ComponentKind* kind = ComponentKind::Find(name);
    if (!kind->baseType || *kind->baseType != typeid(BaseManager)) continue;
    root.AddChild(std::string(name)).Add(*kind);
    ++managersInstantiatedCount;
  }
  _hasInitied = true;
}
