#include "styling/screens/InCompleteStylingPopup.h"

#include "analytics/catalogue/StylingEvents.h"
#include "base/EnumNames.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "levels/EventInfo.h"
#include "styling/CanvasIconSO.h"
#include "styling/MandatoryItems.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/ItemPrefab.h"
#include "styling/screens/LookPreview.h"

static const ComponentType<InCompleteStylingPopup> type;

void InCompleteStylingPopup::InitItems(std::span<const MyGame::Category> itemCategory,
                                       const EventInfo& eventInfo) {
  if (popup->IsShown()) return;
  m_gridLayoutGroup->DestroyChildren();
  std::vector<std::string> applied, missing;
  for (const MyGame::Category category : itemCategory) {
    if (!MandatoryItems::IsMandatory(category)) continue;
    const bool isWorn = MandatoryItems::IsStyled(category, eventInfo);
    Node& entry = Resources::Instantiate("ItemPrefab", *m_gridLayoutGroup);
    entry.SetName(std::string(NameOf(category)));
    entry.Get<ItemPrefab>()->SetItemPrefab(CanvasIconSO::OfTheGame().GetIcon(category), isWorn);
    (isWorn ? applied : missing).push_back(entry.name());
  }
  ZelqFireBaseEvents::InCompleteMandatoryItem(Join(applied, ", "), Join(missing, ", "));
  popup->Show();
}

void InCompleteStylingPopup::OnClickOkayButton() {
  InGameScript::mandatoryState = 1;
  InGameScript::OnUpdateMandatoryItem.Raise(true, 1);
  InGameScript::instance->preview->hidePreviewPanel();
  InGameScript::instance->LetsStyle();
}
