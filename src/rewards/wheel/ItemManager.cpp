#include "rewards/wheel/ItemManager.h"

ItemManager& ItemManager::Instance() {
  static ItemManager instance;
  return instance;
}

Zelq::Item::IItemManager* ItemManager::ManagerOf(int itemId) const {
  for (const ItemIDRange& range : ranges_) {
    if (range.low <= itemId && itemId <= range.high) return range.manager;
  }
  return nullptr;
}

void ItemManager::AddItem(int itemId, int count) {
  if (IItemManager* manager = ManagerOf(itemId)) manager->AddItem(itemId, count);
}

void ItemManager::RemoveItem(int itemId, int count) {
  if (IItemManager* manager = ManagerOf(itemId)) manager->RemoveItem(itemId, count);
}

int ItemManager::GetItemCount(int itemId) {
  IItemManager* manager = ManagerOf(itemId);
  return manager ? manager->GetItemCount(itemId) : 0;
}
