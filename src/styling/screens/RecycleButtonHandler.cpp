#include "styling/screens/RecycleButtonHandler.h"

#include "analytics/catalogue/StylingEvents.h"
#include "engine/ComponentKind.h"
#include "engine/Tween.h"
#include "levels/EventInfo.h"
#include "state/facades/PlayerFlags.h"
#include "state/facades/PlayerItems.h"
#include "styling/RecycleManager.h"
#include "styling/screens/CanvasCamera.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/LockPanels.h"
#include "styling/screens/RecycleEnvironment.h"
#include "styling/screens/TogglePreviewLockedPopup.h"
#include "ui/TextLocalization.h"
#include "wardrobe/Table.h"

namespace Zelq::RecycledOutfit {

namespace {

const ComponentType<RecycleButtonHandler> type;

constexpr float growSeconds = 1, readingSeconds = 3;

constexpr Saved<&PlayerStateScriptObj::recycleToastMessageShown> recycleToastMessageShown;
bool CanShowCheckRecycleToastMessage() { return !recycleToastMessageShown; }

}  // namespace

void RecycleButtonHandler::InitRecycleOutfitAssets() {
  if (RecycleManager::IsUpcycleLevel())
    recycleEnvironment = RecycleEnvironment::SpawnEnvironment(*StylingScreen().m_gamelayArea);
}

void RecycleButtonHandler::TogglePanelShift(bool keepLeft) {
  boxObj->SetActive(!keepLeft);
  boxObjDuplicate->SetActive(keepLeft);
}

// ---- The button

void RecycleButtonHandler::OnCategoryChanged(const EventInfo& look) {
  const MyGame::Category category = StylingScreen().currentCategory;
  recycleItemData = nullptr;
  if (!recycleEnvironment || !RecycleManager::Instance().CategoryIsRecycled(category)) return TurnOffAll();
  if (look.getDressIndex(category) < 1) return ToggleRecycleButton(false);
  CheckRecycleItemSelected(look);
}

void RecycleButtonHandler::CheckRecycleItemSelected(const EventInfo& look) {
  const MyGame::Category category = StylingScreen().currentCategory;
  const std::string worn = look.GetOutfitID(category);
  if (RecycleManager::Instance().ItemIsRecycledItems(worn))
    recycleItemData = PlayerItems::GetTable(category, worn);
  if (!recycleItemData) return TurnOffAll();
  // Now, so that her pictures are there when the button is tapped.
  recycleEnvironment->CopyModelItems(look, *recycleItemData);
  ToggleRecycleButton(true);
}

void RecycleButtonHandler::ToggleRecycleButton(bool active) {
  recycleButton->SetActive(true);
  activeButton->SetActive(active);
  deactiveButton->SetActive(!active);
  const Hint fitting = active ? checkHint : applyHint;
  if (active && CanShowCheckRecycleToastMessage()) {
    recycleToastMessageShown = true;
    ShowToast(checkHint);
  } else if (recycleToast->activeSelf() && toastTypeButton != fitting.status) {
    OnClickCloseToastMessage();
  }
}

void RecycleButtonHandler::TurnOffAll() {
  toasting_.Stop();
  recycleToast->SetActive(false);
  recycleButton->SetActive(false);
}

std::string_view RecycleButtonHandler::GetItemName() const {
  return recycleItemData ? std::string_view(recycleItemData->m_label) : "none";
}

void RecycleButtonHandler::ReportTap() const {
  ZelqFireBaseEvents::TapUpcycleButton(toastTypeButton, GetItemName(), StylingScreen().ItemType);
}

void RecycleButtonHandler::OnClickDeactiveButton() {
  ReportTap();
  ShowToast(applyHint);
}

// ---- The view

void RecycleButtonHandler::OnClickActiveButton() {
  StylingScreen().lockPanels->OnBackHideLockScreen();
  toasting_.Stop();
  recycleToast->SetActive(false);
  ToggleButtonAndPanel(true);
  ZelqFireBaseEvents::DisplayUpcycledOutfit("shown", GetItemName(), StylingScreen().ItemType, "");
  ReportTap();
}

void RecycleButtonHandler::CloseView(std::string_view buttonName) {
  ToggleButtonAndPanel(false);
  ZelqFireBaseEvents::DisplayUpcycledOutfit("tap", GetItemName(), StylingScreen().ItemType, buttonName);
}

void RecycleButtonHandler::ToggleButtonAndPanel(bool active) {
  StylingState::SetShown(StylingPanel::UpcycledOutfit, active);
  StylingScreen().togglePreviewLockPopup->forcedDisable();
  recycledPopup->SetActive(active);
  for (const Ref<Node>& each : {pauseBtn, bottomPanel, StylingScreen().sidePanel, StylingScreen().toolPanel})
    each->SetActive(!active);
  recycleEnvironment->ToggleRecycleAssets(active);
  StylingScreen().canvasCamera->UseStage(active ? *recycledStage : *stage);
}

// ---- The hints

void RecycleButtonHandler::ShowToast(Hint hint) {
  StylingScreen().togglePreviewLockPopup->forcedDisable();  // it would cover the button
  toasting_.Stop();
  toasting_ = Start(Present(hint));
}

void RecycleButtonHandler::OnClickCloseToastMessage() {
  toasting_.Stop();
  toasting_ = Start(HideAfterSomeTime());
}

Routine RecycleButtonHandler::Present(Hint hint) {
  const bool showsTheOther = recycleToast->activeSelf() && toastTypeButton != hint.status;
  toastTypeButton = hint.status;
  if (showsTheOther) co_await HideAfterSomeTime();
  for (Text* each : {toastMessageText.get(), toastMessageDuplicateText.get()})
    TextLocalization::GetText(hint.key, each);
  if (!recycleToast->activeSelf()) recycleToast->SetScale(0.0f);
  recycleToast->SetActive(true);
  ZelqFireBaseEvents::DisplayUpcycleToastMessage(hint.status);

  Tweens::StopOf(*recycleToast);
  co_await Scale(*recycleToast, 1, growSeconds, Ease::OutElastic);
  co_await Seconds(readingSeconds);
  co_await HideAfterSomeTime();
}

Routine RecycleButtonHandler::HideAfterSomeTime() {
  Tweens::StopOf(*recycleToast);
  co_await Scale(*recycleToast, 0.0f, growSeconds / 2, Ease::InBack);
  recycleToast->SetActive(false);
}

}  // namespace Zelq::RecycledOutfit
