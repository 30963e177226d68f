#pragma once

#include <string>
#include <vector>

#include "base/Fields.h"
#include "core/data/GameTypes.h"

// The pictures that the layout tool offers, by theme, model and category. The atelier writes the tree.
namespace Zelq::ModelTools {

// "dress_12", "dress_thumb_12", "dress_12_mask", "dress_12_back". It is opened when it is needed.
struct ToolsPicture {
  std::string name, archive;
  FIELDS(name, archive)
};
using ToolsPictures = std::vector<ToolsPicture>;

struct ToolsCategory {
  MyGame::Category category = MyGame::Category::None;
  ToolsPictures items;  // with their thumbnails
  ToolsPictures maskItems = {}, otherItems = {};
  FIELDS(category, items, maskItems, otherItems)
};

struct ToolsModel {
  MyGame::CharacterPose model = MyGame::CharacterPose::brd_a;
  std::vector<ToolsCategory> toolsCategories;
  FIELDS(model, toolsCategories)
};

struct ToolsItems {
  MyGame::SubCategory theme = MyGame::SubCategory::Casual;
  std::vector<ToolsModel> toolsModelList;
  FIELDS(theme, toolsModelList)
};

using ToolsCategories = std::vector<const ToolsCategory*>;

struct ToolsContent {
  std::vector<ToolsItems> toolsItemsList;
  FIELDS(toolsItemsList)

  ToolsCategories GetToolsCategoryList(MyGame::SubCategory theme, MyGame::CharacterPose model) const;
  ToolsCategories GetToolsCategory(MyGame::SubCategory theme, MyGame::CharacterPose model,
                                   MyGame::Category category) const;

  // What the designer chooses from, sorted. Most of it has no content.
  static std::vector<std::string> ThemeNames();
  std::vector<std::string> ModelNames() const;
};

struct ToolsContentConfig {
  ToolsContent toolsContent;
  FIELDS(toolsContent)
};

// What one model can wear in one theme: the theme's own pictures, and those that themes share.
class ToolCanvases {
 public:
  ToolCanvases() = default;
  ToolCanvases(const ToolsContent& content, MyGame::SubCategory theme, MyGame::CharacterPose model);

  std::vector<MyGame::Category> GetCanvasList() const;
  ToolsPictures GetThumbnails(MyGame::Category category) const;
  // Null: there is none.
  const ToolsPicture* GetMaskItem(MyGame::Category category, const std::string& name) const;
  const ToolsPicture* GetOtherItem(MyGame::Category category, const std::string& name) const;
  const ToolsPicture* GetDefaultSkintone() const;

 private:
  const ToolsPicture* Find(MyGame::Category category, ToolsPictures ToolsCategory::*list,
                           const std::string& name) const;

  ToolsCategories m_categoryDetails_;
};

// The pictures of one item number.
struct ThumbnailDetail {
  int id = 0;
  ToolsPicture item = {}, thumb = {};
};
// Sorted by their numbers. Of two pictures with one number the later counts; one without a number is left
// out.
std::vector<ThumbnailDetail> ThumbnailDetailsOf(const ToolsPictures& pictures);

}  // namespace Zelq::ModelTools
