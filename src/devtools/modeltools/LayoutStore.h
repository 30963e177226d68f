#pragma once

#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "base/Request.h"
#include "core/data/GameTypes.h"
#include "wardrobe/OutfitDatas.h"

namespace Zelq::ModelTools {

// The layouts that the designer edits: a set for each category, in two families. The theme that is loaded
// says which family counts; edits of both stay until the tool ends, and reach files only when all are saved.
class LayoutStore {
 public:
  // Reads the built-in sets.
  LayoutStore();

  MyGame::SubCategory m_currentTheme = MyGame::SubCategory::Casual;
  MyGame::CharacterPose m_currentModel = MyGame::CharacterPose::brd_a;

  // The stored record itself. Null: the item has none in this family.
  OutfitInfo* GetOutfitInfo(MyGame::Category category, std::string_view outfitId);

  // Both leave an item without a record alone.
  void SaveLayerData(MyGame::Category category, std::string_view outfitId, int layer,
                     std::string_view layerName);
  void SaveCoordinationData(MyGame::Category category, std::string_view outfitId, Vec3 cordinate);

  struct Saving {
    std::string folder;
    int written = 0;
    // Names of files that are as they were: their set was never read, or they couldn't be written.
    std::vector<std::string> skipped = {}, failed = {};
  };
  Request<Saving> SaveAllOutfitDataJSON();

  // The turn of a category among the buttons.
  static int GetSortOrder(MyGame::Category category);

 private:
  using Family = std::map<MyGame::Category, OutfitDatas>;

  bool IsSpecialEvent() const { return m_currentTheme == MyGame::SubCategory::SpecialEvents; }
  // Null: it couldn't be read.
  OutfitDatas* GetOutfitData(MyGame::Category category);

  Family regular_, specialEvent_;
};

}  // namespace Zelq::ModelTools
