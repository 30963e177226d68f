#include "wardrobe/Table.h"

#include <stdexcept>

#include "base/Json.h"
#include "base/Saturate.h"
#include "base/Text.h"
#include "core/data/GameVariables.h"
#include "wardrobe/InventoryConfig.h"
#include "wardrobe/ItemId.h"

using MyGame::GameVariables;

Table::Table(std::string label) : m_label(std::move(label)) { SetPaths(); }

void Table::UpdateTableData(const Json& row) {
  m_label = row["Label"].Text();
  m_status = row["Status"].Text();
  m_category = row["Category"].Text();
  m_scoreMap = row["ScoreMap"].Text();
  m_character = row["Character"].Text();
  m_assetBundleTag = row["AssetBundleTag"].Text();
  m_layerName = row["LayerName"].Text();
  m_placement = row["Placement"].Text();
  m_recycledFrom = row["RecycledFrom"].Text();
  m_pattern = row["Pattern"].Text();
  // Some versions wrote it as a number, others as a text.
  const Json& videos = row["VideoCount"];
  const int64_t count = videos.IsText() ? ParseWhole(videos.Text()).value_or(0) : videos.Whole();
  OLD_videoCount = static_cast<int>(count);
  SetPaths();
}

void Table::SetPaths() {
  const std::string word(ItemId::WordOf(m_label));
  index = ItemId::NumberOf(m_label);
  GetCategory = GameVariables::GetCategoryByName(word);
  GetSubCategory = GameVariables::GetSubCategoryByName(m_category);
  GetThumbnailPath = word + "/" + word + "_thumb_" + ToText(index);
  GetImagePath = word + "/" + word + "_" + ToText(index);
}

void Table::InitLocalData(TableProgression::ProgressionData& data, InventoryConfig& inventory) {
  tableData_ = &data;
  inventory_ = &inventory;
}

void Table::ShareProgress(const Table& own) {
  m_sameAs = own.m_sameAs;
  InitLocalData(own.Progress(), *own.inventory_);
}

TableProgression::ProgressionData& Table::Progress() const {
  if (!tableData_) throw std::logic_error("the item " + m_label + " belongs to no inventory");
  return *tableData_;
}

void Table::Set(int TableProgression::ProgressionData::*count, int value, Count how) {
  int& stored = Progress().*count;
  stored = how == Count::Replace ? value : SaturatedSum(stored, value);
  inventory_->CanSaveLocal();
}

void Table::UpdateStatus(bool unlock) {
  Progress().isUnlocked = unlock;
  inventory_->CanSaveLocal();
}

void Table::UpdateVideoCount(int count, Count how) {
  Set(&TableProgression::ProgressionData::totalVideo, count, how);
}
void Table::UpdateVideoCountReward(int count, Count how) {
  Set(&TableProgression::ProgressionData::totalVideo_RV, count, how);
}
void Table::UpdateVideoCountInterstitial(int count, Count how) {
  Set(&TableProgression::ProgressionData::totalVideo_IRV, count, how);
}

void Table::UpdateDiscountApplied(bool value) { Progress().isDiscountApplied = value; }

void Table::UpdateFromProgressionData(const TableProgression& playersCopy) {
  const auto* found = playersCopy.Find(GetCategory, index);
  if (!found) return;
  TableProgression::ProgressionData copy = *found;
  // Of old, twins had a progress each.
  if (index != ProgressNumber()) copy.Join(Progress());
  UpdateStatus(copy.isUnlocked);
  UpdateVideoCount(copy.totalVideo, Count::Replace);
  UpdateVideoCountReward(copy.totalVideo_RV, Count::Replace);
  UpdateVideoCountInterstitial(copy.totalVideo_IRV, Count::Replace);
}
