#include "devtools/modeltools/screens/CanvasesUI.h"

#include <algorithm>

#include "base/EnumNames.h"
#include "base/Text.h"
#include "devtools/Rows.h"
#include "devtools/modeltools/ToolsManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "state/facades/RunGlobals.h"
#include "styling/CanvasIconSO.h"

namespace Zelq::ModelTools {

using MyGame::Category;

namespace {

const ComponentType<SideCanvasHandlerUI> sideType;
const ComponentType<ThumbnailHandlerUI> thumbnailsType;

bool IsInnerwear(Category category) {
  return category == Category::InnerwearTop || category == Category::InnerwearBottom;
}

// The styling screen has no buttons for some.
SpritePointer GetIcon(Category category) {
  if (category == Category::Silhouette) return Resources::Sprite("icons/silhouette");
  if (category == Category::Companion) return Resources::Sprite("icons/companion");
  return CanvasIconSO::OfTheGame().GetIcon(IsInnerwear(category) ? Category::Beach : category);
}

}  // namespace

void SideCanvasHandlerUI::InitSideCanvas() {
  const ToolsManager& tools = *ToolsManager::Instance;
  RunGlobals::CurrentModelName = NameOf(tools.layouts.m_currentModel);
  std::vector<Category> categories = tools.canvases().GetCanvasList();
  std::ranges::stable_sort(categories, {}, LayoutStore::GetSortOrder);
  Rows::Clear(*canvasButton);
  canvasButton->parent()->SetAnchoredPosition({});
  for (const Category category : categories) {
    Node& button = Rows::Add(*canvasButton);
    button.SetName(std::string(NameOf(category)));
    button.FindBelow("icon")->Get<Image>()->SetPicture(GetIcon(category));
    button.Get<Toggle>()->chosen.Add(*this, [this, category] { OnCanvasSelected.Raise(category); });
  }
  node().SetActive(!categories.empty());
}

void ThumbnailHandlerUI::OnStart() {
  ToolsManager::Instance->OnLookChanged.Add(*this, &ThumbnailHandlerUI::MarkWorn);
}

void ThumbnailHandlerUI::ResetValues() {
  Rows::Clear(*thumbnail);
  thumbnailsUIList_.clear();
}

void ThumbnailHandlerUI::InitThumbnailItems(Category category) {
  ResetValues();
  category_ = category;
  Node& content = *thumbnail->parent();
  const bool isTall = category == Category::BG || category == Category::Companion;
  content.Get<GridLayout>()->cell = {160, isTall ? 330.f : 160.f};
  content.Get<GridLayout>()->rows = isTall ? 1 : 2;
  content.SetAnchoredPosition({0, content.anchoredPosition().y});
  for (const ThumbnailDetail& each :
       ThumbnailDetailsOf(ToolsManager::Instance->canvases().GetThumbnails(category)))
    if (!each.item.name.empty()) AddThumbnail(each);
  MarkWorn();
}

void ThumbnailHandlerUI::AddThumbnail(const ThumbnailDetail& detail) {
  Node& made = Rows::Add(*thumbnail);
  made.SetName(detail.item.name);
  Rows::Write(made, "m_itemName", ToText(detail.id));

  Image& icon = *made.FindBelow("m_thumbIcon")->Get<Image>();
  const bool showsItem = IsInnerwear(category_) || detail.thumb.name.empty();
  ToolsManager::Instance->Open(showsItem ? detail.item : detail.thumb)
      .Then(icon, [&icon](const Request<SpritePointer>& arrival) {
        icon.SetPicture(arrival.answer());
        icon.node().SetActive(arrival.done());
      });

  Toggle& toggle = *made.Get<Toggle>();
  thumbnailsUIList_.emplace_back(toggle);
  toggle.changed.Add(*this, [this, item = detail.item](bool isOn) {
    if (isOn) ToolsManager::Instance->ApplyItemToModel(category_, item);
    MarkWorn();
  });
}

void ThumbnailHandlerUI::MarkWorn() {
  const std::string worn = ToolsManager::Instance->WornIn(category_);
  for (const Ref<Toggle>& each : thumbnailsUIList_) each->SetOnQuietly(each->node().name() == worn);
}

}  // namespace Zelq::ModelTools
