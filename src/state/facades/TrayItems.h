#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/data/GameTypes.h"
#include "wardrobe/Table.h"

// Chooses what the styling screen's tray shows of a category: the player's closet, or the shop of the level.
// Some of what doesn't matter for the level is left out, and stays out as long as the screen is open; but
// never anything that she owns.
struct TrayItems {
  // `bundleIdList`: the content archives of the level.
  static std::vector<Table*> GetTablesV2(MyGame::Category category, MyGame::SubCategory theme,
                                         const std::vector<std::string>& bundleIdList, bool isShop,
                                         GameMode gameMode);

  // What was left out, by the items' names.
  using Names = std::vector<std::string>;
  static Names& GetIrrelevantItem(MyGame::Category category, bool isFree);
  static Names& GetRelevantItem(MyGame::Category category, bool isFree);
  static void AddIrrelevantItem(MyGame::Category category, bool isFree, std::string_view item);
  static void AddRelevantItem(MyGame::Category category, bool isFree, std::string_view item);
  // For a new visit to the styling screen.
  static void ClearIrrelevantItemCache();
};
