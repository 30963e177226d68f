#include "events/packs/RestoreTable.h"

#include <limits>

#include "base/Find.h"
#include "base/Log.h"
#include "base/Text.h"
#include "core/helpers/BetterList.h"

namespace {

void Merge(CanvasItem::Names& into, const CanvasItem::Names& names) {
  for (const std::string& name : names) BetterList::AddSafely(into, name);
}

void MergeIntoLevel(CanvasItem& canvas, int levelNo, const CanvasItem::Names& names) {
  if (levelNo < 0) return LogError("Level index is negative!");
  const auto index = static_cast<size_t>(levelNo);
  if (canvas.levelWiseItemIDList.size() <= index) canvas.levelWiseItemIDList.resize(index + 1);
  Merge(canvas.levelWiseItemIDList[index].itemIDs, names);
}

std::string_view LastPart(std::string_view id) { return id.substr(id.rfind('.') + 1); }

}  // namespace

CanvasItem::CanvasItem(MyGame::Category kind, Names lockedItemID, Names HPItemID,
                       const Names& levelWiseItemID, int levelNo, int totLevels)
    : lockedItemList(std::move(lockedItemID)),
      hotAndPerfectList(std::move(HPItemID)),
      levelIndex(levelNo),
      totalLevels(totLevels) {
  InitializeLevelWiseItemIDList(totLevels);
  AddUpdate(kind, {}, levelWiseItemID);
}

void CanvasItem::InitializeLevelWiseItemIDList(int levels) {
  levelWiseItemIDList.assign(static_cast<size_t>(std::max(levels, 0)), {});
}

void CanvasItem::AddUpdate(MyGame::Category kind, const Names& itemList, const Names& levelWiseItemList) {
  category = kind;
  Merge(lockedItemList, itemList);
  MergeIntoLevel(*this, levelIndex, levelWiseItemList);
}

std::vector<MyGame::Category> PackItems::GetCategoryList() const {
  std::vector<MyGame::Category> categories;
  for (const CanvasItem& each : canvasItemList) categories.push_back(each.category);
  return categories;
}

const CanvasItem::Names* PackItems::GetItemListPerCanvas(MyGame::Category canvas, bool isUnlockAll,
                                                         int levelNo) const {
  const CanvasItem* items = FindBy(canvasItemList, canvas, &CanvasItem::category);
  if (!items) return nullptr;
  if (isUnlockAll) return &items->lockedItemList;
  if (levelNo == -1) return &items->hotAndPerfectList;
  if (levelNo < 0 || levelNo >= std::ssize(items->levelWiseItemIDList)) return nullptr;
  return &items->levelWiseItemIDList[static_cast<size_t>(levelNo)].itemIDs;
}

void PackItems::UpdateItemList(const CanvasItem& canvasItem, int levelNo) {
  CanvasItem* known = FindBy(canvasItemList, canvasItem.category, &CanvasItem::category);
  if (!known) return canvasItemList.push_back(canvasItem);
  Merge(known->lockedItemList, canvasItem.lockedItemList);
  MergeIntoLevel(*known, levelNo, canvasItem.lockedItemList);
  Merge(known->hotAndPerfectList, canvasItem.hotAndPerfectList);
}

const PackItems* SEItemRestoreConfig::Find(std::string_view name) const {
  return FindBy(specialEventItemData, name, &SpecialEventItemData::SpecialEventName);
}
const PackItems* MPCItemRestoreConfig::Find(std::string_view name) const {
  return FindBy(itemDatas, name, &MPCItemData::name);
}

PackId::PackId(std::string_view sku) {
  constexpr std::string_view hotAndPerfect = "hp", level = "level";
  const std::string_view last = LastPart(sku);
  if (Contains(sku, hotAndPerfect)) {
    kind = Kind::HotAndPerfect;
    if (last.size() > hotAndPerfect.size()) name = last.substr(0, last.size() - hotAndPerfect.size());
  } else if (Contains(sku, level)) {
    kind = Kind::Level;
    const int64_t number = last.starts_with(level) ? ParseWhole(last.substr(level.size())).value_or(0) : 0;
    if (number < 1 || number > std::numeric_limits<int>::max() || last.size() == sku.size()) return;
    name = LastPart(sku.substr(0, sku.size() - last.size() - 1));
    levelNo = static_cast<int>(number) - 1;
  } else {
    name = last;
  }
}
