#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "state/facades/Saved.h"
#include "wardrobe/InventoryConfig.h"

// What the player owns. Bought items are listed by name, apart for Divorevar Aravov and for all other modes;
// the inventories' rows say what is unlocked, and how many videos were watched towards the rest.
struct PlayerItems {
  static constexpr Saved<&PlayerStateScriptObj::tableProgression, ReadOnly> tableProgression;

  // ---- Bought items
  // The mode in whose list an item of this mode is.
  static GameMode GetGameMode(GameMode gameMode);
  static bool IsItemUnlockedByCoin(std::string_view itemID, GameMode gameMode);
  static void SetItemUnlockedByCoin(std::string_view itemID, GameMode gameMode);
  static bool IsItemUnlocked(std::string_view itemName, GameMode gameMode);
  // Voting has the list of the normal modes.
  static std::vector<std::string>& GetAllItemUnlockedByCoin(GameMode gameMode);

  // The same for all ids that a piece has in several themes.
  static std::string PieceName(std::string_view itemID);

  // ---- Items that suit a level, and came for nothing
  static bool IsItemUnlockedByTime(std::string_view itemID);
  static bool IsItemUnlockedByVideo(std::string_view itemID);
  static bool IsItemUnlockedByTicket(std::string_view itemID);
  static void SetRelevantFreeunlocked(std::string_view itemID);
  static void SetRelevantFreeunlockedByVideo(std::string_view itemID);
  static void SetRelevantFreeUnlockedByTicket(std::string_view itemID);

  // ---- The inventories
  // Null: the app brings none along.
  static InventoryConfig* GetInventoryConfig(MyGame::Category category);
  // With `considerMode` those of the event or challenge being played come first.
  static std::vector<Table>& GetSourceTable(MyGame::Category category, bool considerMode);
  static std::vector<Table>& GetTableByCategory(std::string_view category, bool considerMode);
  static Table* GetTable(MyGame::Category category, std::string_view label);
  // Reads the player's progress with all items, and unlocks what was bought.
  static void ParseItemJsons();
  // Brings the rows in line with the player's record, as after a restore.
  static void UpdateLockedItems();
  static void SaveItemJsons();

  // ---- Unlocking. The price is paid already
  static void UnlockItem(std::string_view category, std::string_view itemId, bool saveData);
  static void UnlockItemPerCanvas(MyGame::Category category, const std::vector<std::string>& itemList);
  // Counts a video; after so many of them the item is the player's.
  static void UpdateVideoCountInTable(MyGame::Category category, std::string_view itemId, int totalCount);
  // The videos lower the price; the item is the player's when nothing is left of it.
  static void UpdateRelayVideoCountInTable(MyGame::Category category, std::string_view itemId, int totalCount,
                                           int itemCost);
};
