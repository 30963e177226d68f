#pragma once

#include <string>
#include <string_view>

#include "base/Fields.h"
#include "core/data/GameTypes.h"
#include "wardrobe/TableProgression.h"

class InventoryConfig;
class Json;

// One item of the wardrobe: what the catalogue says of it, and how far the player has come with it.
struct Table {
  std::string m_label;           // its id, from which the rest is derived: "dress_12"
  std::string m_status;          // of old catalogues; "unlocked" has a meaning there
  std::string m_category;        // the theme's name
  std::string m_scoreMap;        // by which packs find it
  std::string m_character;       // the model it is made for; "none": all
  std::string m_assetBundleTag;  // of the content archive that holds its pictures
  std::string m_layerName, m_placement;
  std::string m_recycledFrom;  // the item it was made from, if it was
  std::string m_pattern;
  // Themes may have one and the same piece, each under an id of its own. Here stands the first of these ids,
  // or nothing: there is no other.
  std::string m_sameAs;
  FIELDS(m_label, m_status, m_category, m_scoreMap, m_character, m_assetBundleTag, m_layerName, m_placement,
         m_recycledFrom, m_pattern, m_sameAs)

  Table() = default;
  // Only with its id; it has no progress.
  explicit Table(std::string label);
  // From a row of a catalogue as versions before 15 kept it.
  void UpdateTableData(const Json& row);

  // Derives what follows from the id and the theme. To be called when they were set.
  void SetPaths();
  int index = 0;  // the item's number
  MyGame::Category GetCategory = MyGame::Category::Dress;
  MyGame::SubCategory GetSubCategory = MyGame::SubCategory::Casual;
  std::string GetThumbnailPath, GetImagePath;
  int OLD_videoCount = 0;

  bool IsRecycledItem() const { return !m_recycledFrom.empty(); }
  bool HasTwins() const { return !m_sameAs.empty(); }
  // One name for the piece, whatever the theme.
  const std::string& PieceName() const { return HasTwins() ? m_sameAs : m_label; }

  // ---- Progress, of rows that belong to an inventory. What changes here is saved with it, and holds for all
  // twins.
  void InitLocalData(TableProgression::ProgressionData& data, InventoryConfig& inventory);
  // For a row that an event brings: it is the same item as the game's own.
  void ShareProgress(const Table& own);
  // The number under which it is kept.
  int ProgressNumber() const { return Progress().itemId; }
  bool IsUnlocked() const { return Progress().isUnlocked; }
  bool IsDiscountApplied() const { return Progress().isDiscountApplied; }
  int VideoCount() const { return Progress().totalVideo; }
  int VideoCount_Rewarded() const { return Progress().totalVideo_RV; }
  int VideoCount_Interstitial() const { return Progress().totalVideo_IRV; }

  using Count = TableProgression::Count;
  void UpdateStatus(bool unlock);
  void UpdateVideoCount(int count, Count how);
  void UpdateVideoCountReward(int count, Count how);
  void UpdateVideoCountInterstitial(int count, Count how);
  void UpdateDiscountApplied(bool value);
  // Takes over what the player's own record says, as after a restore.
  void UpdateFromProgressionData(const TableProgression& playersCopy);

  // By the number alone, whatever the category.
  friend bool operator==(const Table& a, const Table& b) { return a.index == b.index; }
  friend auto operator<=>(const Table& a, const Table& b) { return a.index <=> b.index; }

 private:
  TableProgression::ProgressionData& Progress() const;
  void Set(int TableProgression::ProgressionData::*count, int value, Count how);

  TableProgression::ProgressionData* tableData_ = nullptr;
  InventoryConfig* inventory_ = nullptr;
};
