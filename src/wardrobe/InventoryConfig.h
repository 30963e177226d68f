#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "base/Request.h"
#include "wardrobe/Table.h"

// All items of one category, and the file that keeps the player's progress with them.
class InventoryConfig {
 public:
  std::vector<Table> tables;
  std::string inventoryFileName;  // "dress" for Inventory/dress.bin
  MyGame::Category category = MyGame::Category::Dress;
  FIELDS(tables, inventoryFileName, category)

  // The app's own inventory of a category; null when it has none.
  static std::shared_ptr<InventoryConfig> Of(MyGame::Category category);
  // Has it read off the frame.
  static Request<Nothing> Prepare(MyGame::Category category);

  // Reads the player's progress, or begins it. What a missing or damaged file held is taken from the player's
  // own record.
  void InitConfig(const TableProgression& playersCopy);
  bool IsInitialized() const { return initialized_; }
  Table* GetTable(std::string_view label);

  // Something has changed, and is to be written with the next SaveLocal.
  void CanSaveLocal() { savePending_ = true; }
  void SaveLocal();

  // Once after each update of the app, when all inventories are initialised: takes over what versions before
  // 15 kept in files of their own, and discounts that versions before 14.5 forgot to clear.
  static void UpdateScenario(float installedVersion);

 private:
  bool LoadData();
  void InitTable();
  // In the file each twin has an entry of its own.
  TableProgression::TableData ProgressOfEach();
  void SaveData(std::function<void()> then = {});
  void UpdateConfigTableData();
  void HandleUpdateForRVDRelay();

  TableProgression::TableData localProgressionData_;
  bool initialized_ = false, savePending_ = false;
};
