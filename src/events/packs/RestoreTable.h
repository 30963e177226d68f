#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"
#include "core/data/GameTypes.h"

// Which items the packs unlock. It is built in, so that a pack can be given back on a new device, long after
// its event has gone.

// A pack's items of one category.
struct CanvasItem {
  using Names = std::vector<std::string>;
  struct LevelWiseItems {
    Names itemIDs;
    FIELDS(itemIDs)
  };

  MyGame::Category category = MyGame::Category::Dress;
  Names lockedItemList, hotAndPerfectList;
  std::vector<LevelWiseItems> levelWiseItemIDList;
  int levelIndex = 0;  // to which `AddUpdate` adds
  int totalLevels = 0;
  FIELDS(category, lockedItemList, hotAndPerfectList, levelWiseItemIDList, levelIndex, totalLevels)

  // ---- For those who put a table together
  CanvasItem() = default;
  CanvasItem(MyGame::Category kind, Names lockedItemID, Names HPItemID, const Names& levelWiseItemID,
             int levelNo, int totLevels);
  void InitializeLevelWiseItemIDList(int levels);
  void AddUpdate(MyGame::Category kind, const Names& itemList, const Names& levelWiseItemList);
};

// The packs' items of one event or challenge.
struct PackItems {
  std::vector<CanvasItem> canvasItemList;

  std::vector<MyGame::Category> GetCategoryList() const;
  // All of them; else those of a level, or with -1 the hot and perfect ones. Null: there is no such list.
  const CanvasItem::Names* GetItemListPerCanvas(MyGame::Category canvas, bool isUnlockAll, int levelNo) const;

  void UpdateItemList(const CanvasItem& canvasItem, int levelNo);
};

struct SpecialEventItemData : PackItems {
  std::string SpecialEventName;
  FIELDS(SpecialEventName, canvasItemList)
};
struct SEItemRestoreConfig {
  static constexpr std::string_view ASSET_PATH = "SEItemRestoreConfig";
  std::vector<SpecialEventItemData> specialEventItemData;
  FIELDS(specialEventItemData)

  const PackItems* Find(std::string_view name) const;
};

struct MPCItemData : PackItems {
  std::string name;
  FIELDS(name, canvasItemList)
};
struct MPCItemRestoreConfig {
  static constexpr std::string_view ASSET_PATH = "MPC/MPCItemRestoreConfig";
  std::vector<MPCItemData> itemDatas;
  FIELDS(itemDatas)

  const PackItems* Find(std::string_view name) const;
};

// What a product's id says of its pack: "….NAME", "….NAMEhp" or "….NAME.level3".
struct PackId {
  enum class Kind { AllItems, HotAndPerfect, Level };

  explicit PackId(std::string_view sku);

  Kind kind = Kind::AllItems;
  std::string name;  // empty: the id is malformed
  int levelNo = -1;  // the level's index
};
