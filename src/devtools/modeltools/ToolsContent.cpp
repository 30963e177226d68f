#include "devtools/modeltools/ToolsContent.h"

#include <algorithm>
#include <map>

#include "base/EnumNames.h"
#include "base/FieldTypes.h"
#include "base/Find.h"
#include "base/Log.h"
#include "base/Text.h"

namespace Zelq::ModelTools {

using MyGame::Category;
using MyGame::CharacterPose;
using MyGame::SubCategory;

namespace {

template <class Enum>
std::vector<std::string> SortedNames(const auto& isLeftOut) {
  std::vector<std::string> names;
  for (int value = 0; !NameOf(static_cast<Enum>(value)).empty(); ++value)
    if (!isLeftOut(static_cast<Enum>(value))) names.emplace_back(NameOf(static_cast<Enum>(value)));
  std::ranges::sort(names, {}, ToLower);
  return names;
}

// "dress_12" and "dress_thumb_12".
std::optional<int64_t> NumberIn(const std::string& name) {
  const std::vector<std::string> parts = Split(name, "_");
  return parts.size() == 2 || parts.size() == 3 ? ParseWhole(parts.back()) : std::nullopt;
}

}  // namespace

ToolsCategories ToolsContent::GetToolsCategoryList(SubCategory theme, CharacterPose model) const {
  const ToolsItems* items = FindBy(toolsItemsList, theme, &ToolsItems::theme);
  const ToolsModel* node = items ? FindBy(items->toolsModelList, model, &ToolsModel::model) : nullptr;
  ToolsCategories list;
  if (!node) return list;
  for (const ToolsCategory& each : node->toolsCategories) list.push_back(&each);
  return list;
}

ToolsCategories ToolsContent::GetToolsCategory(SubCategory theme, CharacterPose model,
                                               Category category) const {
  ToolsCategories list = GetToolsCategoryList(theme, model);
  std::erase_if(list, [&](const ToolsCategory* each) { return each->category != category; });
  return list;
}

std::vector<std::string> ToolsContent::ThemeNames() {
  return SortedNames<SubCategory>([](SubCategory theme) { return Contains(NameOf(theme), "Shop"); });
}

std::vector<std::string> ToolsContent::ModelNames() const {
  using enum CharacterPose;
  return SortedNames<CharacterPose>([this](CharacterPose model) {
    const auto dresses = [&](const ToolsItems& each) {
      return !GetToolsCategoryList(each.theme, model).empty();
    };
    const bool needsContent =
        model == bms_a || model == bms_b || model == fg_a || model == fg_b || model == mob_a;
    return needsContent && std::ranges::none_of(toolsItemsList, dresses);
  });
}

ToolCanvases::ToolCanvases(const ToolsContent& content, SubCategory theme, CharacterPose model)
    : m_categoryDetails_(content.GetToolsCategoryList(theme, model)) {
  using enum CharacterPose;
  const auto share = [&](SubCategory from, CharacterPose of, Category category) {
    std::ranges::copy(content.GetToolsCategory(from, of, category), std::back_inserter(m_categoryDetails_));
  };
  if (theme != SubCategory::Casual) share(SubCategory::Casual, model, Category::Skintone);
  if (theme == SubCategory::ArtCollector)
    share(SubCategory::GlamGrunge, model == brd_c ? brd_b : model, Category::Hair);
  for (const Category makeup : {Category::Eyes, Category::Lips}) {
    for (const SubCategory from : {SubCategory::Casual, SubCategory::Party, SubCategory::Beach})
      if (from != theme) share(from, mob_a, makeup);
  }
  if (model != brd_a) share(theme, brd_a, Category::BG);
}

std::vector<Category> ToolCanvases::GetCanvasList() const {
  std::vector<Category> list;
  for (const ToolsCategory* each : m_categoryDetails_)
    if (std::ranges::count(list, each->category) == 0) list.push_back(each->category);
  return list;
}

ToolsPictures ToolCanvases::GetThumbnails(Category category) const {
  ToolsPictures pictures;
  for (const ToolsCategory* each : m_categoryDetails_)
    if (each->category == category) std::ranges::copy(each->items, std::back_inserter(pictures));
  return pictures;
}

const ToolsPicture* ToolCanvases::Find(Category category, ToolsPictures ToolsCategory::*list,
                                       const std::string& name) const {
  for (const ToolsCategory* each : m_categoryDetails_) {
    if (each->category != category) continue;
    if (const ToolsPicture* found = FindBy(each->*list, name, &ToolsPicture::name)) return found;
  }
  return nullptr;
}

const ToolsPicture* ToolCanvases::GetMaskItem(Category category, const std::string& name) const {
  return Find(category, &ToolsCategory::maskItems, name);
}
const ToolsPicture* ToolCanvases::GetOtherItem(Category category, const std::string& name) const {
  return Find(category, &ToolsCategory::otherItems, name);
}

// The fifth of the model's own.
const ToolsPicture* ToolCanvases::GetDefaultSkintone() const {
  const auto* skins = FindBy(m_categoryDetails_, Category::Skintone, &ToolsCategory::category);
  if (!skins || (*skins)->items.empty()) return nullptr;
  const ToolsPictures& items = (*skins)->items;
  const std::optional<int64_t> first = NumberIn(items.front().name);
  if (!first) return LogWarning("the skin tone " + items.front().name + " has no number"), nullptr;
  const std::string target = ToText(*first < 9 ? 5 : *first + 4);
  const auto found =
      std::ranges::find_if(items, [&](const ToolsPicture& each) { return Contains(each.name, target); });
  return found == items.end() ? nullptr : &*found;
}

std::vector<ThumbnailDetail> ThumbnailDetailsOf(const ToolsPictures& pictures) {
  std::map<int, ThumbnailDetail> byNumber;
  for (const ToolsPicture& picture : pictures) {
    const std::optional<int64_t> number = NumberIn(picture.name);
    if (!number) {
      LogWarning("the picture " + picture.name + " has no number");
      continue;
    }
    ThumbnailDetail& detail = byNumber[static_cast<int>(*number)];
    detail.id = static_cast<int>(*number);
    (Contains(picture.name, "thumb") ? detail.thumb : detail.item) = picture;
  }
  std::vector<ThumbnailDetail> details;
  for (auto& [number, detail] : byNumber) details.push_back(std::move(detail));
  return details;
}

}  // namespace Zelq::ModelTools
