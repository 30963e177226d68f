#pragma once

#include <memory>
#include <set>
#include <span>
#include <string>
#include <string_view>

#include "base/Fields.h"
#include "core/data/GameTypes.h"

struct Table;

namespace Zelq::RecycledOutfit {

struct RecycleConfig {
  std::string environment;  // the template of the side-by-side view
  FIELDS(environment)
};

// Knows which items and categories of the level are upcycled: made from another item, with which the player
// can compare them.
class RecycleManager {
 public:
  static RecycleManager& Instance();

  void Init();
  const RecycleConfig& GetConfig() const { return *config; }

  // ---- The level. Each tray tells of its rows when it is shown
  static bool IsUpcycleLevel();
  void ResetRecycledItems();
  void InitRecyclesItems(std::span<Table* const> rows);
  bool CategoryIsRecycled(MyGame::Category category) const { return recycledCategories.contains(category); }
  bool ItemIsRecycledItems(std::string_view item) const { return recycledItems.contains(item); }

  // ---- The items that others were made from, of all rows met so far
  void UpdateOldRecycleItem(const std::string& item) { oldRecycleitems.insert(item); }
  bool CheckItemsInList(std::string_view itemName) const { return oldRecycleitems.contains(itemName); }

 private:
  std::shared_ptr<RecycleConfig> config;
  std::set<std::string, std::less<>> recycledItems, oldRecycleitems;
  std::set<MyGame::Category> recycledCategories;
};

}  // namespace Zelq::RecycledOutfit
