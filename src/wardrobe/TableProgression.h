#pragma once

#include "base/Fields.h"
#include "core/data/GameTypes.h"

// The player's progress with the items of the wardrobe: unlocked ones, and videos watched towards the others.
struct TableProgression {
  struct ProgressionData {
    int itemId = 0;
    int totalVideo = 0, totalVideo_RV = 0, totalVideo_IRV = 0;
    bool isUnlocked = false, isDiscountApplied = false;
    FIELDS(itemId, totalVideo, totalVideo_RV, totalVideo_IRV, isUnlocked, isDiscountApplied)
  };

  struct TableData {
    MyGame::Category itemType = MyGame::Category::Dress;
    std::vector<ProgressionData> itemDatas;
    FIELDS(itemType, itemDatas)
  };

  std::vector<TableData> tableDatas;
  FIELDS(tableDatas)
};
