#include "devtools/modeltools/screens/ItemToolsUI.h"

#include <cmath>

#include "base/Format.h"
#include "base/Text.h"
#include "core/data/GameVariables.h"
#include "devtools/modeltools/ToolsManager.h"
#include "engine/ComponentKind.h"

namespace Zelq::ModelTools {

namespace {

const ComponentType<ItemToolsUI> type;
const ComponentType<LayeringToolsUI, ItemToolsUI> layeringType;
const ComponentType<CordinationToolsUI, ItemToolsUI> cordinationType;

// Halves go to the even neighbour. The sum makes a negative zero a plain one.
float Rounded(float value, int decimals = 4) {
  const double factor = std::pow(10, decimals);
  return static_cast<float>(std::nearbyint(value * factor) / factor) + 0.f;
}

LayoutStore& Store() { return ToolsManager::Instance->layouts; }
CharacterHandler& Character() { return *ToolsManager::Instance->GetCurrentCharacter(); }

}  // namespace

void ItemToolsUI::InitItem(MyGame::Category category, SpriteRenderer* spriteRenderer) {
  category_ = category;
  item_ = spriteRenderer;
  m_itemText->SetText(ItemId());
  ShowDetails();
}

OutfitInfo* ItemToolsUI::Record() const {
  return item_ ? Store().GetOutfitInfo(category_, ItemId()) : nullptr;
}

void ItemToolsUI::OnClickRemoveItem() {
  if (item_) Character().RemoveItem(category_);
}

// ---- Layers

void LayeringToolsUI::ShowDetails() {
  const OutfitInfo* record = Record();
  m_layerText->SetText(item_ ? Format("Layer: {0}", item_->sortingOrder) : "");
  layerNameField->SetTextQuietly(record ? record->layerName : "");
}

void LayeringToolsUI::OnLayerNameValueEnd(const std::string& value) {
  OutfitInfo* record = Record();
  if (!record) return;
  record->layerName = value.empty() ? std::string(MyGame::GameVariables::GetCategoryName(category_)) : value;
  ShowDetails();
}

void LayeringToolsUI::ChangeLayer(int by) {
  if (!item_) return;
  item_->sortingOrder += by;
  if (OutfitInfo* record = Record()) record->layer = item_->sortingOrder;
  ShowDetails();
}

void LayeringToolsUI::OnClickSaveItem() {
  if (item_) Store().SaveLayerData(category_, ItemId(), item_->sortingOrder, layerNameField->text);
}

// ---- Places

Vec3 CordinationToolsUI::Cordinate() const {
  const Node& item = item_->node();
  return {Rounded(item.localPosition().x), Rounded(item.localPosition().y), Rounded(item.scale().x)};
}

void CordinationToolsUI::ShowDetails() {
  m_thresholdText->SetText(ToText(threshold));
  if (!item_) return m_cordinationText->SetText("");
  const Vec3 cordinate = Cordinate();
  m_cordinationText->SetText(Format("X: {0}\nY: {1}\nScale: {2}", cordinate.x, cordinate.y, cordinate.z));
}

void CordinationToolsUI::Move(Vec2 by) {
  if (!item_) return;
  const Vec3 place = item_->node().localPosition();
  item_->node().SetLocalPosition({Rounded(place.x + by.x), Rounded(place.y + by.y), 0});
  FollowStep();
}

void CordinationToolsUI::OnClickScale(bool up) {
  if (!item_) return;
  item_->node().SetScale(Cordinate().z + (up ? threshold : -threshold));
  FollowStep();
}

void CordinationToolsUI::FollowStep() {
  Character().FollowItem(category_);
  ShowDetails();
}

void CordinationToolsUI::OnSliderValueChanged(float value) {
  threshold = Rounded(value, 3);
  ShowDetails();
}

void CordinationToolsUI::OnClickSaveItem() {
  if (item_) Store().SaveCoordinationData(category_, ItemId(), Cordinate());
}

}  // namespace Zelq::ModelTools
