#include "wardrobe/TableProgression.h"

#include <algorithm>

#include "base/Find.h"

void TableProgression::ProgressionData::Join(const ProgressionData& other) {
  for (const auto count :
       {&ProgressionData::totalVideo, &ProgressionData::totalVideo_RV, &ProgressionData::totalVideo_IRV})
    this->*count = std::max(this->*count, other.*count);
  isUnlocked |= other.isUnlocked;
  isDiscountApplied |= other.isDiscountApplied;
}

const TableProgression::ProgressionData* TableProgression::TableData::Find(int itemId) const {
  return FindBy(itemDatas, itemId, &ProgressionData::itemId);
}

TableProgression::ProgressionData& TableProgression::TableData::GetProgressionData(int itemId) {
  const auto found = std::ranges::find(itemDatas, itemId, &ProgressionData::itemId);
  return found == itemDatas.end() ? itemDatas.emplace_back(itemId) : *found;
}

const TableProgression::ProgressionData* TableProgression::Find(MyGame::Category type, int itemId) const {
  const auto found = std::ranges::find(tableDatas, type, &TableData::itemType);
  return found == tableDatas.end() ? nullptr : found->Find(itemId);
}

TableProgression::ProgressionData& TableProgression::GetData(MyGame::Category type, int itemId) {
  const auto found = std::ranges::find(tableDatas, type, &TableData::itemType);
  TableData& data = found == tableDatas.end() ? tableDatas.emplace_back(type) : *found;
  return data.GetProgressionData(itemId);
}

void TableProgression::AddOrUpdateVideoCount(MyGame::Category type, int itemId, int videoCount, int rvCount,
                                             int irvCount) {
  ProgressionData& data = GetData(type, itemId);
  if (videoCount > 0) data.totalVideo = videoCount;
  if (rvCount > 0) data.totalVideo_RV = rvCount;
  if (irvCount > 0) data.totalVideo_IRV = irvCount;
}

void TableProgression::ItemUnlocked(MyGame::Category type, int itemId, bool value) {
  GetData(type, itemId).isUnlocked = value;
}
