#pragma once

#include <string_view>

#include "base/Fields.h"
#include "core/data/GameTypes.h"

// The player's progress with the items of the wardrobe: unlocked ones, and videos watched towards the others.
struct TableProgression {
  enum class Count { Add, Replace };

  struct ProgressionData {
    int itemId = 0;
    int totalVideo = 0, totalVideo_RV = 0, totalVideo_IRV = 0;
    bool isUnlocked = false, isDiscountApplied = false;
    FIELDS(itemId, totalVideo, totalVideo_RV, totalVideo_IRV, isUnlocked, isDiscountApplied)

    // Keeps of each the one that is further.
    void Join(const ProgressionData& other);
  };

  struct TableData {
    MyGame::Category itemType = MyGame::Category::Dress;
    std::vector<ProgressionData> itemDatas;
    FIELDS(itemType, itemDatas)

    // Null when there is none.
    const ProgressionData* Find(int itemId) const;
    ProgressionData& GetProgressionData(int itemId);
  };

  std::vector<TableData> tableDatas;
  FIELDS(tableDatas)

  // Null when there is none; GetData begins one.
  const ProgressionData* Find(MyGame::Category type, int itemId) const;
  ProgressionData& GetData(MyGame::Category type, int itemId);

  // Counts of 0 leave what is there.
  void AddOrUpdateVideoCount(MyGame::Category type, int itemId, int videoCount, int rvCount, int irvCount);
  void ItemUnlocked(MyGame::Category type, int itemId, bool value);
};
