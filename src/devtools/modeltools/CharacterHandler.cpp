#include "devtools/modeltools/CharacterHandler.h"

#include <algorithm>

#include "base/EnumNames.h"
#include "base/Format.h"
#include "base/Log.h"
#include "core/data/GameVariables.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/graphics/SpriteMask.h"
#include "wardrobe/model/Placing.h"

namespace Zelq::ModelTools {

using MyGame::Category;
using enum MyGame::Category;

namespace {

const ComponentType<CharacterHandler> type;

constexpr Vec3 unfitted{0.5f, 0.5f, 0.5f};
constexpr Category cutByMasks[] = {Dress, Top, Bottom, Beach};

// What takes the place of the model's own things.
const struct Cover {
  Ref<SpriteRenderer> CharacterHandler::*covered;
  std::initializer_list<Category> by;
} covers[] = {
    {&CharacterHandler::m_undergarmentTopSprite, {Dress, Beach, Silhouette, Top, InnerwearTop}},
    {&CharacterHandler::m_undergarmentBottomSprite, {Dress, Beach, Silhouette, Bottom, InnerwearBottom}},
    {&CharacterHandler::m_shoesSprite, {Shoes}},
    {&CharacterHandler::m_hairSprite, {Hair}},
    {&CharacterHandler::m_eyesSprite, {Eyes, Face}},
    {&CharacterHandler::m_lipsSprite, {Lips, Face}},
};

void PutAt(Node& placed, Vec3 cordinate) {
  placed.SetLocalPosition({cordinate.x, cordinate.y, 0});
  placed.SetScale(cordinate.z);
}

}  // namespace

void CharacterHandler::InitCharacter(LayoutStore& layouts) {
  layouts_ = &layouts;
  ResetToDefault();
  std::vector<SpriteRenderer*> hair;
  m_hairSprite->node().Collect(hair, true);
  for (SpriteRenderer* each : hair) each->material = MaterialOf(Hair);
  node().SetActive(true);
  ScaleForDevice(node(), {scaleIphoneX, scaleIphone, scaleIpad});
  node().SetLocalPosition(PlaceForStyling(NameOf(modelId), modelPosition));
}

// Hair is drawn in greys, and takes its colour from the model.
Material CharacterHandler::MaterialOf(Category category) const {
  Material material;
  if (category != Hair) return material;
  material.kind = Material::Kind::HairGradient;
  if (const auto own = Resources::Data<Gradient>(Format("All_Character/{0}/hair", NameOf(modelId))))
    material.SetRamp(*own);
  return material;
}

void CharacterHandler::SetDefaultSkin(SpritePointer skin) {
  if (m_bodySprite->sprite == m_defaultSkin_) ShowSkin(skin);
  m_defaultSkin_ = std::move(skin);
}

void CharacterHandler::ShowSkin(SpritePointer skin) {
  if (skin) Place(m_bodySprite->node(), layouts_->GetOutfitInfo(Skintone, skin->name));
  m_bodySprite->sprite = std::move(skin);
  OnItemChanged.Raise(Skintone, nullptr);
}

void CharacterHandler::ResetToDefault() {
  while (!characterBodyParts_.empty()) RemoveItem(characterBodyParts_.begin()->first);
  ShowSkin(m_defaultSkin_);
  SetMask(nullptr);
}

void CharacterHandler::ApplyItem(Category category, const ItemPictures& pictures) {
  if (category == Skintone) return ShowSkin(pictures.sprite);
  Ref<SpriteRenderer>& item = characterBodyParts_[category];
  if (!item) item = node().AddChild(std::string(NameOf(category))).Add<SpriteRenderer>();
  const OutfitInfo* record = layouts_->GetOutfitInfo(category, pictures.sprite->name);
  if (!record) LogWarning(pictures.sprite->name + " has no layout record: edits of it aren't kept");
  item->sprite = pictures.sprite;
  item->material = MaterialOf(category);
  item->sortingOrder = record ? record->layer : 0;
  Place(item->node(), record);
  ApplyLayerItem(category, pictures.back, record);
  ApplyMaskItem(category, pictures.mask, record);
  Settle();
  OnItemChanged.Raise(category, item.get());
}

void CharacterHandler::RemoveItem(Category category) {
  SpriteRenderer* item = GetItem(category);
  if (!item) return;
  characterBodyParts_.erase(category);
  item->node().DestroyNow();
  ApplyLayerItem(category, nullptr, nullptr);
  // An accessory takes the mask along, whoever brought it.
  if (category == Accessory || category == maskOwner_) SetMask(nullptr);
  Settle();
  OnItemChanged.Raise(category, nullptr);
}

void CharacterHandler::Place(Node& placed, const OutfitInfo* record) const {
  const Coordinates* place = record ? record->GetCoordinates(NameOf(modelId)) : nullptr;
  PutAt(placed, place ? place->cordinate : unfitted);
}

// An item without one takes away only that of its own category; so does the next with the mask.
void CharacterHandler::ApplyLayerItem(Category category, SpritePointer back, const OutfitInfo* record) {
  if (!record || record->backItemImage.empty()) {
    if (backOwner_ == category) m_layerItem->sprite = nullptr;
    return;
  }
  backOwner_ = category;
  m_layerItem->sprite = std::move(back);
  m_layerItem->material = MaterialOf(category);
  Place(m_layerItem->node(), record);
}

void CharacterHandler::ApplyMaskItem(Category category, SpritePointer mask, const OutfitInfo* record) {
  if (!record || record->maskCoordinationFrom.empty()) {
    if (maskOwner_ == category) SetMask(nullptr);
    return;
  }
  const std::string& guideId = record->maskCoordinationFrom;
  const OutfitInfo* guide =
      layouts_->GetOutfitInfo(MyGame::GameVariables::GetCategoryFromItemName(guideId), guideId);
  if (guide && !guide->GetCoordinates(NameOf(modelId)) && !guide->coordinatesList.empty())
    PutAt(m_maskItem->node(), guide->coordinatesList.front().cordinate);
  else if (guide)
    Place(m_maskItem->node(), guide);
  maskOwner_ = category;
  SetMask(std::move(mask));
}

void CharacterHandler::SetMask(SpritePointer mask) {
  m_maskItem->sprite = m_maskItem->Get<SpriteMask>()->sprite = std::move(mask);
  m_maskItem->SetEnabled(false);
  OnMaskAppliedEvent.Raise(m_maskItem->sprite != nullptr);
}

void CharacterHandler::FollowItem(Category category) {
  const SpriteRenderer* item = GetItem(category);
  const OutfitInfo* record = item ? layouts_->GetOutfitInfo(category, item->sprite->name) : nullptr;
  if (!record) return;
  const Vec3 place{item->node().localPosition().x, item->node().localPosition().y, item->node().scale().x};
  if (backOwner_ == category) PutAt(m_layerItem->node(), place);
  if (maskOwner_ == category && record->maskCoordinationFrom == record->id) PutAt(m_maskItem->node(), place);
}

void CharacterHandler::Settle() {
  const auto isWorn = [this](Category category) { return GetItem(category) != nullptr; };
  for (const Cover& each : covers)
    (this->*each.covered)->node().SetActive(std::ranges::none_of(each.by, isWorn));
  if (m_wheelchairSprite) m_wheelchairSprite->node().SetActive(!isWorn(Wheelchair));
  for (const Category category : cutByMasks) {
    if (SpriteRenderer* item = GetItem(category))
      item->maskInteraction =
          m_maskItem->sprite ? MaskInteraction::VisibleOutsideMask : MaskInteraction::None;
  }
}

SpriteRenderer* CharacterHandler::GetItem(Category category) const {
  const auto found = characterBodyParts_.find(category);
  return found == characterBodyParts_.end() ? nullptr : found->second.get();
}

std::string CharacterHandler::GetItemName(Category category) const {
  const SpriteRenderer* item = category == Skintone ? m_bodySprite.get() : GetItem(category);
  return item && item->sprite ? item->sprite->name : "";
}

}  // namespace Zelq::ModelTools
