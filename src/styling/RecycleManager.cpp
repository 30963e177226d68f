#include "styling/RecycleManager.h"

#include "engine/Resources.h"
#include "state/facades/PlayerLooks.h"
#include "wardrobe/Table.h"

namespace Zelq::RecycledOutfit {

RecycleManager& RecycleManager::Instance() {
  static RecycleManager manager;
  return manager;
}

void RecycleManager::Init() {
  if (!config) config = Resources::Data<RecycleConfig>("Configs/RecycleConfig");
}

bool RecycleManager::IsUpcycleLevel() { return PlayerLooks::GetLevelType() == MyGame::LevelType::Upcycle; }

void RecycleManager::ResetRecycledItems() {
  recycledItems.clear();
  recycledCategories.clear();
}

void RecycleManager::InitRecyclesItems(std::span<Table* const> rows) {
  for (const Table* row : rows) {
    if (!row->IsRecycledItem()) continue;
    recycledItems.insert(row->m_label);
    recycledCategories.insert(row->GetCategory);
    UpdateOldRecycleItem(row->m_recycledFrom);
  }
}

}  // namespace Zelq::RecycledOutfit
