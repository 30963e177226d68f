#include "wardrobe/model/CharacterModel.h"

#include <algorithm>
#include <map>

#include "base/Log.h"
#include "content/AssetBundleAPI.h"
#include "core/data/GameDataManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Tween.h"
#include "state/facades/ZelqGameConstants.h"
#include "wardrobe/model/BodyPlaces.h"
#include "wardrobe/model/Placing.h"

using enum MyGame::Category;
using Model = CharacterModel;

namespace {

const ComponentType<CharacterModel> type;

// Items of these layers cover the hair.
constexpr int hijabLayer = 58, turbanLayer = 59;

struct CategorySlot {
  MyGame::Category category;
  Model::Slot Model::*slot;
};
// For an accessory or a jewel: where those are worn that have no place of their own.
constexpr CategorySlot categorySlots[] = {
    {Dress, &Model::dress},
    {Top, &Model::top},
    {Bottom, &Model::pant},
    {Beach, &Model::swimSuit},
    {Shoes, &Model::shoes},
    {Bag, &Model::bag},
    {Hair, &Model::hair},
    {Prop, &Model::prop},
    {Eyes, &Model::eyes},
    {Lips, &Model::lips},
    {Face, &Model::face},
    {Skintone, &Model::body},
    {InnerwearTop, &Model::undergarmentTop},
    {InnerwearBottom, &Model::undergarmentBottom},
    {Wheelchair, &Model::wheelchair},
    {Silhouette, &Model::silhouette},
    {Addons, &Model::addons},
    {Crown, &Model::crown},
    {Blush, &Model::blush},
    {Accessory, &Model::acc_body},
    {Jewellery, &Model::jewl_neck},
};

struct PlaceSlot {
  MyGame::Category category;
  std::string_view placement;
  Model::Slot Model::*slot;
};
constexpr PlaceSlot placeSlots[] = {
    {Accessory, "head", &Model::acc_head},
    {Accessory, "wings", &Model::acc_wings},
    {Accessory, "head_wings", &Model::acc_headwings},
    {Accessory, "head_neck", &Model::acc_headneck},
    {Accessory, "face", &Model::acc_face},
    {Accessory, "eyes", &Model::acc_eyes},
    {Accessory, "neck", &Model::acc_neck},
    {Accessory, "hand", &Model::acc_hand},
    {Accessory, "waist", &Model::acc_waist},
    {Accessory, "legs", &Model::acc_legs},
    {Accessory, "right_hand", &Model::acc_righthand},
    {Accessory, "left_hand", &Model::acc_lefthand},
    {Accessory, "brooch", &Model::acc_brooch},
    {Accessory, "tattoos", &Model::acc_tattoos},
    {Accessory, "head_hand", &Model::acc_headhand},
    {Accessory, "hand_leg", &Model::acc_handleg},
    {Accessory, "turban", &Model::acc_turban},
    {Accessory, "knee", &Model::acc_knee},
    {Jewellery, "ears", &Model::jewl_ears},
    {Jewellery, "left_hand", &Model::jewl_lefthand},
    {Jewellery, "right_hand", &Model::jewl_righthand},
    {Jewellery, "right_finger", &Model::jewl_rightfinger},
    {Jewellery, "left_finger", &Model::jewl_lefttfinger},
    {Jewellery, "fingers", &Model::jewl_finger},
    {Jewellery, "neck_ear", &Model::jewl_neckear},
    {Jewellery, "piercing", &Model::jewl_piercing},
};

// What takes the place of the model's own things.
struct Cover {
  Model::Slot Model::*covered;
  std::initializer_list<Model::Slot Model::*> by;
};
const Cover covers[] = {
    {&Model::undergarmentTop, {&Model::dress, &Model::top, &Model::swimSuit, &Model::silhouette}},
    {&Model::undergarmentBottom, {&Model::dress, &Model::pant, &Model::swimSuit, &Model::silhouette}},
    {&Model::defaultShoe, {&Model::shoes}},
    {&Model::defaultEyes, {&Model::eyes, &Model::face}},
    {&Model::defaultLips, {&Model::lips, &Model::face}},
};

constexpr Model::Slot Model::*clothes[] = {&Model::dress,    &Model::top,       &Model::pant,
                                           &Model::swimSuit, &Model::jewl_neck, &Model::shoes,
                                           &Model::bag,      &Model::prop,      &Model::acc_body};
constexpr Model::Slot Model::*hiddenByMasks[] = {&Model::dress, &Model::top, &Model::pant, &Model::swimSuit};

bool IsWornSeveralTimes(MyGame::Category category) { return category == Accessory || category == Jewellery; }

bool HasLayer(const Model::Slot& slot, int layer) { return slot->item() && slot->item()->layer == layer; }

std::string ItemIdOf(std::string_view word, int number) { return std::string(word) + std::to_string(number); }

}  // namespace

CharacterModel& CharacterModel::Create(std::string_view model, bool isPlayer, Node& parent) {
  const std::string folder = isPlayer ? "Player/" : "Opponent/";
  return *Resources::Instantiate("All_Character/Prefab/" + folder + std::string(model), parent)
              .Get<CharacterModel>();
}

void CharacterModel::OnCreate() {
  ApplyHairColor(nullptr);
  Settle();
}

// ---- Slots

CharacterModel::Slot CharacterModel::SlotOf(Category category, std::string_view placement) const {
  // An opponent wears one of each, wherever that belongs.
  for (const PlaceSlot& each : placeSlots)
    if (IsPlayer && each.category == category && each.placement == placement) return this->*each.slot;
  for (const CategorySlot& each : categorySlots)
    if (each.category == category) return this->*each.slot;
  return nullptr;
}

std::vector<FigureSlot*> CharacterModel::SlotsOf(Category category) const {
  std::vector<FigureSlot*> slots;
  if (const Slot own = SlotOf(category)) slots.push_back(own.get());
  for (const PlaceSlot& each : placeSlots)
    if (each.category == category) slots.push_back((this->*each.slot).get());
  return slots;
}

// ---- Looks

void CharacterModel::Ask(FigureSlot& slot, Category category, const OutfitInfo& item) {
  const ItemCanvas canvas = MyGame::GameVariables::GetCanvasByCategory(category);
  ++underWay_;
  // The count must come down however the request ends, also when nobody hears of it.
  const std::shared_ptr<void> counted(nullptr, [this, alive = life()](void*) {
    if (!alive.expired()) --underWay_;
  });
  slot.Ask(item, canvas, modelId).Then(*this, [this, counted](const Request<Nothing>&) { Settle(); });
}

void CharacterModel::AskFor(Category category, std::string_view itemId) {
  const OutfitInfo* item = GameDataManager::GetOutfitInfo(category, itemId);
  if (!item) return LogError("nothing says how " + std::string(itemId) + " is worn");
  if (const Slot slot = SlotOf(category, item->placement)) return Ask(*slot, category, *item);
  if (category != BG || !showBackground) return;
  background_ = itemId;
  AssetBundleAPIBehaviour::instance->GetContentPiece(ItemCanvas::BG, background_)
      .Then(*this, [this, asked = background_](const Request<SpritePointer>& arrival) {
        if (arrival.done() && asked == background_) showBackground(arrival.answer());
      });
}

void CharacterModel::ShowWorn(EventInfo& look, Category category) {
  std::map<FigureSlot*, const OutfitInfo*> worn;
  for (const int number : category == Accessory ? look.AccessoryToBeCleared : look.JewelleryToBeCleared) {
    const OutfitInfo* item =
        GameDataManager::GetOutfitInfo(category, EventInfo::GetMultipleItemData(category, number));
    if (item) worn[SlotOf(category, item->placement).get()] = item;
  }
  for (FigureSlot* slot : SlotsOf(category))
    worn.contains(slot) ? Ask(*slot, category, *worn[slot]) : slot->Clear();
}

void CharacterModel::LoadSprite(EventInfo& look, Category category, const ColorOption* hairColor) {
  const int number = look.getDressIndex(category);
  const std::string itemId = look.GetOutfitID(category);
  if (category == Hair) ApplyHairColor(hairColor);
  if (IsWornSeveralTimes(category)) {
    const OutfitInfo* latest = number > 0 ? GameDataManager::GetOutfitInfo(category, itemId) : nullptr;
    if (latest) BodyPlaces::MakeRoomFor(look, category, *latest);
    for (const Category each : {Accessory, Jewellery}) ShowWorn(look, each);
    Settle();
  } else if (number > 0) {
    AskFor(category, itemId);
  }
}

void CharacterModel::ActualImageLoader(EventInfo& look, const ColorOption* hairColor) {
  for (const CategorySlot& each : categorySlots) {
    const bool isOwn = each.category == Skintone || each.category == InnerwearTop ||
                       each.category == InnerwearBottom || IsWornSeveralTimes(each.category);
    if (!isOwn && look.getDressIndex(each.category) <= 0) (this->*each.slot)->Clear();
    if (!isOwn || each.category == Accessory) LoadSprite(look, each.category, hairColor);
  }
  LoadSprite(look, BG);
  Settle();
}

void CharacterModel::ApplyModelDress(Category category, SpritePointer sprite, const OutfitInfo& outfitInfo,
                                     const ColorOption* hairColor) {
  if (category == BG && showBackground) return showBackground(std::move(sprite));
  const Slot slot = SlotOf(category, outfitInfo.placement);
  if (!slot) return;
  if (category == Hair && hairColor && hairColor->colorImage) sprite = hairColor->colorImage;
  slot->Show(outfitInfo, std::move(sprite), modelId);
  if (category == Hair) ApplyHairColor(hairColor);
  Settle();
}

void CharacterModel::ResetModelDress(EventInfo& look, Category category, bool alsoSkin) {
  const bool isOwn =
      category == InnerwearTop || category == InnerwearBottom || (category == Skintone && !alsoSkin);
  if (isOwn) return;
  if (category == BG) background_.clear();
  if (IsWornSeveralTimes(category)) {
    const std::string last = look.GetOutfitID(category);
    look.RemoveSpecificItem(category, GameDataManager::GetOutfitPlacement(category, last));
    ShowWorn(look, category);
  } else if (const Slot slot = SlotOf(category)) {
    slot->Clear();
    if (category == Dress) silhouette->Clear();
  }
  Settle();
}

void CharacterModel::ResetSpecificAccJwl(Category category, std::string_view placement) {
  if (!IsWornSeveralTimes(category)) return;
  SlotOf(category, placement)->Clear();
  Settle();
}

void CharacterModel::ClearAccessory(EventInfo& look, Category category) {
  if (category == Skintone) return LoadModelPose(ItemIdOf("skintone_", ZelqGameConstants::CurrentSkintone));
  ResetModelDress(look, category);
}

void CharacterModel::ResetAllAccJwl(Category category) {
  if (!IsWornSeveralTimes(category)) return;
  for (FigureSlot* slot : SlotsOf(category)) slot->Clear();
  Settle();
}

void CharacterModel::LoadModelPose(std::string_view skintoneID) { AskFor(Skintone, skintoneID); }

void CharacterModel::LoadInnerwear(int innerID) {
  AskFor(InnerwearTop, ItemIdOf("innerweartop_", innerID));
  AskFor(InnerwearBottom, ItemIdOf("innerwearbottom_", innerID));
}

void CharacterModel::ApplyHairColor(const ColorOption* hairColor) {
  Material natural;
  natural.kind = Material::Kind::HairGradient;
  if (const auto own = Resources::Data<Gradient>("All_Character/" + modelId + "/hair")) natural.SetRamp(*own);
  defaultHair->SetMaterial(natural);

  Material dyed = natural;
  if (hairColor) dyed.SetRamp(hairColor->gradient);
  dyed.blend = hairColor && hairColor->colorImage ? 1 : 0;
  hair->SetMaterial(dyed);
}

void CharacterModel::ChangeColor(Category category, Color color) {
  if (category == InnerwearTop || category == InnerwearBottom) return;
  if (const Slot slot = SlotOf(category)) slot->SetColor(color);
}

// ---- What shows

bool CharacterModel::IsHijabApplied() const {
  return HasLayer(acc_headneck, hijabLayer) || HasLayer(acc_body, hijabLayer);
}
bool CharacterModel::IsHijabDressApplied() const { return HasLayer(dress, hijabLayer); }
bool CharacterModel::IsTurbanApplied() const {
  return HasLayer(acc_turban, turbanLayer) || HasLayer(acc_body, turbanLayer);
}

void CharacterModel::Settle() {
  const auto isFilled = [this](Slot Model::*slot) { return (this->*slot)->IsFilled(); };
  for (const Cover& each : covers)
    (this->*each.covered)->node().SetActive(std::ranges::none_of(each.by, isFilled));
  if (defaultWheelchair) defaultWheelchair->node().SetActive(!wheelchair->IsFilled());

  const bool hasHijabDress = IsHijabDressApplied();
  const bool hairIsCovered = hasHijabDress || IsHijabApplied() || IsTurbanApplied();
  hair->node().SetActive(!hairIsCovered);
  defaultHair->node().SetActive(!hairIsCovered && !hair->IsFilled() && !isCancerLevel_);
  // Its scarf leaves no room for anything else on head and neck.
  for (const Slot& each :
       {acc_head, acc_headneck, acc_turban, acc_headhand, acc_neck, jewl_neck, jewl_ears, jewl_neckear})
    each->node().SetActive(!hasHijabDress);
  const OutfitInfo* general = acc_body->item();
  const bool isForHead = general && !general->layerName.empty();

  std::vector<FigureSlot*> accessories = SlotsOf(Accessory);
  const bool hasMask = std::ranges::any_of(accessories, &FigureSlot::HasMask);
  for (Slot Model::*each : hiddenByMasks)
    (this->*each)->maskInteraction = hasMask ? MaskInteraction::VisibleOutsideMask : MaskInteraction::None;
  for (const Slot& each : {dress, top, pant, swimSuit, shoes, bag, prop, acc_body})
    each->node().SetActive(!clothesAway_);
  if (clothesAway_) jewl_neck->node().SetActive(false);
  if (hasHijabDress && isForHead) acc_body->node().SetActive(false);
}

// ---- Where it stands, and how it moves

void CharacterModel::SetPosition() {
  ScaleForDevice(node(), {scaleIphoneX, scaleIphone, scaleIpad});
  node().SetLocalPosition(modelPosition);
}

Vec3 CharacterModel::GetItemPosition(Category category, bool local) const {
  const Slot slot = SlotOf(category);
  const Node& at = slot ? slot->node() : node();
  return local ? at.localPosition() : at.position();
}

void CharacterModel::AnimateCategoryItem(Category category) {
  using enum MyGame::Category;
  constexpr MyGame::Category still[] = {Hair, Eyes, Lips, Skintone, Companion, Face, Makeup, BG};
  if (std::ranges::find(still, category) != std::end(still)) return;
  const bool isJewel = category == Jewellery;
  for (FigureSlot* slot : SlotsOf(category))
    if (slot->IsFilled() && slot->running()) slot->Pop(isJewel ? 0.35f : 0.15f, isJewel ? 0.5f : 0.15f);
}

void CharacterModel::SetModelAlpha(float alpha) {
  std::vector<SpriteRenderer*> all;
  node().Collect(all, true);
  for (SpriteRenderer* each : all) each->color.a = alpha;
}

void CharacterModel::FadeAnimation(float fadeValue, float duration, std::function<void()> onComplete) {
  Tween fade =
      Number(*this, body->color.a, fadeValue, duration, [this](float alpha) { SetModelAlpha(alpha); });
  if (onComplete) fade.OnEnd(std::move(onComplete));
}

Tween CharacterModel::TweenOutfit(Color targetColor, float duration, bool canShow) {
  clothesAway_ = false;
  Settle();
  const Color from = dress->color;
  const auto tint = [this, from, targetColor](float part) {
    for (Slot Model::*each : clothes) (this->*each)->SetColor(Lerp(from, targetColor, part));
  };
  return Number(*this, 0, 1, duration, tint).OnEnd([this, canShow] {
    clothesAway_ = !canShow;
    Settle();
  });
}

void CharacterModel::ShowThemedProps(MyGame::SubCategory theme) {
  using enum MyGame::SubCategory;
  struct Themed {
    std::string_view model;
    MyGame::SubCategory theme;
    Maybe<FigureSlot> Model::*prop;
  };
  constexpr Themed themed[] = {
      {"exotic_a", Showstoppers, &Model::prop_Mic},
      {"exotic_a", Showstopperssss, &Model::prop_Mic},
      {"exotic_a", HappyBirthdayUSA, &Model::prop_Flag},
      {"male_a", LoudandProud, &Model::prop_Trophy},
  };
  for (Maybe<FigureSlot> Model::*each : {&Model::prop_Mic, &Model::prop_Trophy, &Model::prop_Flag})
    if (this->*each) (this->*each)->node().SetActive(false);
  for (const Themed& each : themed)
    if (each.model == modelId && each.theme == theme && this->*each.prop)
      (this->*each.prop)->node().SetActive(true);

  isCancerLevel_ = theme == WinOverCancer;
  if (isCancerLevel_)
    defaultEyes->sprite = Resources::Sprite("All_Character/" + modelId + "/default_eyes_cancer");
  Settle();
}
