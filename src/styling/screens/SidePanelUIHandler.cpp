#include "styling/screens/SidePanelUIHandler.h"

#include <algorithm>

#include "analytics/catalogue/StylingEvents.h"
#include "core/data/Categories.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Tween.h"
#include "levels/EventInfo.h"
#include "styling/CanvasIconSO.h"
#include "styling/MandatoryItems.h"
#include "styling/screens/InGameScript.h"
#include "ui/Devices.h"
#include "ui/TextLocalization.h"

namespace {

const ComponentType<SidePanelUIHandler> type;

using MyGame::Category;

// Many men have nothing but hair and skin in the column of make-up.
bool IsPainted(Category category) {
  return Categories::IsMakeup(category) && category != Category::Hair && category != Category::Skintone;
}

}  // namespace

bool SidePanelUIHandler::IsInMakeupColumn(Category category) {
  return Categories::IsMakeup(category) || InGameScript::IsMakeupLevel();
}

void SidePanelUIHandler::InitSidePanel() {
  for (const Category category : InGameScript::ItemCategory()) {
    if (category == Category::Companion) continue;  // it has a step of its own
    Node& column = IsInMakeupColumn(category) ? *m_sidePanelMakeup : *m_sidePanelDressup;
    CanvasOptions& button = *Resources::Instantiate("SideButton", column).Get<CanvasOptions>();
    button.InitObject(category);
    button.Get<Button>()->tap.Add(*this, [this, category] { OnTapped.Raise(category); });
    buttons_.emplace_back(button);
  }
  m_makeUpButton->SetActive(m_sidePanelDressup->child(0) && m_sidePanelMakeup->child(0));
  dressupIcon->SetPicture(CanvasIconSO::OfTheGame().GetDressupIcon());
  if (std::ranges::none_of(InGameScript::ItemCategory(), IsPainted)) {
    makeupIcon->SetPicture(CanvasIconSO::OfTheGame().GetIcon(Category::Hair));
    TextLocalization::GetText("styling_hair", makeupName.get());
  }
  // A tablet's screen is low for its width.
  constexpr size_t mostOnATablet = 6;
  const size_t longest =
      std::max(m_sidePanelDressup->children().size(), m_sidePanelMakeup->children().size());
  if (Devices::GetDeviceType() == Devices::DeviceType::IPAD && longest > mostOnATablet) node().SetScale(0.8f);
  StylingState::OnUpdateMandatoryItem.Add(*this, &SidePanelUIHandler::InitMandatoryItemIcon);
}

void SidePanelUIHandler::Show(Category category) {
  selected_ = category;
  InitPanelObject(IsInMakeupColumn(category));
  for (const Ref<CanvasOptions>& button : buttons_) button->setSelected(button->getMe() == category);
}

void SidePanelUIHandler::CanEnableMakeupButton(bool isEnable) {
  m_makeUpButton->Get<Button>()->interactable = isEnable;
}

void SidePanelUIHandler::InitPanelObject(bool makeup) {
  Node& column = makeup ? *m_sidePanelMakeup : *m_sidePanelDressup;
  if (column.activeSelf()) return;
  m_sidePanelMakeup->SetActive(makeup);
  m_sidePanelDressup->SetActive(!makeup);
  m_makeupTag->SetActive(!makeup);
  m_dressupTag->SetActive(makeup);
  // The column turns round like a card.
  Tweens::StopOf(column);
  column.SetScale({0.3f, 1, 1});
  ScaleX(column, 1, 0.25f, Ease::OutBack);
}

void SidePanelUIHandler::InitMandatoryItemIcon(bool /*canRefresh*/, int state) {
  const bool warns = InGameScript::mandatoryState > 0 || state == 1;
  bool anyMandatory = false, allApplied = true;  // in the other column
  for (const Ref<CanvasOptions>& button : buttons_) {
    const Category category = button->getMe();
    const bool isMandatory = MandatoryItems::IsMandatory(category);
    const bool isDressed = MandatoryItems::IsStyled(category, InGameScript::myEvent());
    button->Get<MandatoryMarks>()->Show(isMandatory, isDressed, warns);
    if (!isMandatory || IsInMakeupColumn(category) == IsInMakeupColumn(selected_)) continue;
    anyMandatory = true;
    allApplied &= isDressed;
  }
  otherColumnMarks->Show(anyMandatory, anyMandatory && allApplied, warns);
  ReportChecked();
}

// The open category wears what was last put on.
void SidePanelUIHandler::ReportChecked() const {
  const EventInfo& look = InGameScript::myEvent();
  if (look.SelectedCategory() != selected_) return;
  const int index = look.getDressIndex(selected_);
  if (index > 0 && index == look.SelectedItemIndex())
    ZelqFireBaseEvents::SelectCategory(NameOf(selected_), "category_checked");
}
