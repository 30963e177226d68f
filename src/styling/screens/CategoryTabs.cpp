#include "styling/screens/CategoryTabs.h"

#include <algorithm>
#include <utility>

#include "analytics/catalogue/StylingEvents.h"
#include "content/AssetBundleAPI.h"
#include "core/LevelLoader.h"
#include "core/data/Strings.h"
#include "engine/ComponentKind.h"
#include "engine/Scenes.h"
#include "state/facades/PromptFlags.h"
#include "state/facades/RunGlobals.h"
#include "styling/screens/CanvasCamera.h"
#include "styling/screens/CanvasCategory.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/LookPreview.h"
#include "styling/screens/SidePanelUIHandler.h"
#include "wardrobe/model/CharacterModel.h"

namespace {

const ComponentType<CategoryTabs> type;

using MyGame::Category;
using enum Category;

template <class Flag>
void ShowOnce(std::string_view panel, const Flag& wasShown) {
  if (wasShown) return;
  wasShown = true;
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, panel);
}

}  // namespace

void CategoryTabs::Open() {
  m_sidePanelUIHandler->InitSidePanel();
  m_sidePanelUIHandler->OnTapped.Add(*this, &CategoryTabs::performSideCanvasClick);
  const std::vector<Category>& offered = InGameScript::ItemCategory();
  if (offered.empty()) return;
  const bool isMakeupLevel = InGameScript::IsMakeupLevel();
  performSideCanvasClick(offered[isMakeupLevel && offered.size() > 1 ? 1 : 0]);
  if (isMakeupLevel) ZelqFireBaseEvents::IngameButton("makeup");
}

// ---- The side panel

void CategoryTabs::performSideCanvasClick(Category category) {
  if (tray_.category != None) OnLeavingTray.Raise();
  tray_.category = category;
  StylingScreen().IsMakeupOpen = SidePanelUIHandler::IsInMakeupColumn(category);
  if (category != Companion)
    (StylingScreen().IsMakeupOpen ? sideCanvasSelected_MakeUp : sideCanvasSelected_DressUp) = category;
  m_sidePanelUIHandler->Show(category);

  const bool hasShop = category != Skintone;
  itemsTab->initObject(category, true);
  itemsTab->node().SetActive(hasShop);
  closetTab->initObject(category, false);
  ToggleLowerTab(true);
  ZelqFireBaseEvents::SelectCategory(NameOf(category), "category_tap");
  LoadTray(hasShop);
  StylingState::OnUpdateMandatoryItem.Raise(false, 0);

  MaskInfoButton->SetActive(category == Accessory);
  hinting_.Stop();
  if (category == Accessory) hinting_ = Start(ShowMultipleAccessoriesHint());
  ShowHeadCoveringHint();
}

void CategoryTabs::OpenSelectedCanvas(Category category) {
  const bool makeup = SidePanelUIHandler::IsInMakeupColumn(category);
  if (makeup != StylingScreen().IsMakeupOpen) ZelqFireBaseEvents::IngameButton(makeup ? "makeup" : "dressup");
  LookPreview& preview = *StylingScreen().preview;  // which then closes as by the back key
  preview.IsShown() ? preview.Leave("device_back_button_close") : preview.BackToStylingFromPreview();
  performSideCanvasClick(category);
}

void CategoryTabs::ToggleMakeup() {
  const bool makeup = !StylingScreen().IsMakeupOpen;
  const Category last = makeup ? sideCanvasSelected_MakeUp : sideCanvasSelected_DressUp;
  const Category next = last != None ? last : FirstIn(makeup);
  if (next != None) OpenSelectedCanvas(next);
}

void CategoryTabs::openBG() {
  if (std::ranges::count(InGameScript::ItemCategory(), BG) > 0) OpenSelectedCanvas(BG);
}

// A column begins with the eyes or with the clothes, where the level has them.
Category CategoryTabs::FirstIn(bool makeupColumn) const {
  Category first = None;
  for (const Category each : InGameScript::ItemCategory()) {
    if (each == Companion || SidePanelUIHandler::IsInMakeupColumn(each) != makeupColumn) continue;
    if (each == Eyes || each == Face || each == Dress || each == Top) return each;
    if (first == None) first = each;
  }
  return first;
}

// ---- The lower tabs

void CategoryTabs::ToggleLowerTab(bool canActivate) {
  lowerTabPanel->SetActive(canActivate && tray_.category != Companion);
}

void CategoryTabs::OnLowerTabTap(bool isShop) {
  (isShop ? itemsTab : closetTab)->ReportTap();
  performLowerCanvasClick(isShop);
}

void CategoryTabs::performLowerCanvasClick(bool isShop) {
  OnLeavingTray.Raise();
  LoadTray(isShop);
}

void CategoryTabs::LoadTray(bool isShop) {
  using MyGame::GameVariables;
  tray_.isShop = isShop;
  tray_.subCategory = tray_.category == Skintone
                          ? MyGame::SubCategory::Casual
                          : GameVariables::GetSubCategoryByName(StylingScreen().EventType);
  tray_.modelName =
      tray_.category == Companion ? RunGlobals::CurrentCompanionName : RunGlobals::CurrentModelName;
  itemsTab->setSelected(isShop);
  closetTab->setSelected(!isShop);
  AssetBundleAPIBehaviour::instance->LoadBundleForCanvas(GameVariables::GetCanvasByCategory(tray_.category));
  RefreshThumbnails();
}

void CategoryTabs::RefreshThumbnails() {
  StylingScreen().currentCategory = InGameScript::myEvent().currentCat = tray_.category;
  StylingScreen().canvasCamera->OnCanvasChanged(tray_.category);
  OnLoadTray.Raise(tray_);
}

// ---- Hints

void CategoryTabs::ShowHeadCoveringHint() {
  const CharacterModel& model = StylingScreen().ingameModel();
  const bool wearsHijab = model.IsHijabApplied() || model.IsHijabDressApplied();
  if (tray_.category == Hair && (wearsHijab || model.IsTurbanApplied()))
    ShowOnce(Strings::POPUP_HIJAB_ALERT_HAIR, PromptFlags::HijabAlertShownForHair);
  if (tray_.category == Jewellery && wearsHijab)
    ShowOnce(Strings::POPUP_HIJAB_ALERT_JEWELLERY, PromptFlags::HijabAlertShownForJewellery);
  if (tray_.category == Accessory && model.IsHijabDressApplied())
    ShowOnce(Strings::POPUP_HIJAB_ALERT_ACCESSORY, PromptFlags::HijabAlertShownForAccessory);
}

Routine CategoryTabs::ShowMultipleAccessoriesHint() {
  if (PromptFlags::MultipleAccessoriesAlertShown) co_return;
  co_await Seconds(0.75f);
  co_await Until([] {
    using enum StylingPanel;
    return !Scenes::IsLoaded(Strings::SCENE_POPUP) &&
           std::ranges::none_of(std::array{Brief, Pause, Preview}, StylingState::Shows);
  });
  ++PromptFlags::MultipleAccessoriesAlertCount;
  PromptFlags::MultipleAccessoriesAlertShown = true;
  OnClickMaskInfo();
  ZelqFireBaseEvents::DisplayMutlipleAccJewToastPopup("shown", "", "accessories");
}

void CategoryTabs::OnClickMaskInfo() {
  LevelLoader::LoadLevelAdditive(Strings::SCENE_POPUP, "HairMaskPopup");
}
