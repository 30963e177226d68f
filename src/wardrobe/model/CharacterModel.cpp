#include "wardrobe/model/CharacterModel.h"

#include <algorithm>
#include <map>

#include "base/Log.h"
#include "base/Text.h"
#include "content/AssetBundleAPI.h"
#include "core/data/Categories.h"
#include "core/data/GameDataManager.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/Tween.h"
#include "state/facades/ZelqGameConstants.h"
#include "wardrobe/model/BodyPlaces.h"
#include "wardrobe/model/Placing.h"

using enum MyGame::Category;
using Model = CharacterModel;
using BodyPlaces::hijabLayer, BodyPlaces::turbanLayer;

namespace {

const ComponentType<CharacterModel> type;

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
constexpr Model::Slot Model::*hiddenByMasks[] = {&Model::dress,    &Model::top,  &Model::pant,
                                                 &Model::swimSuit, &Model::hair, &Model::defaultHair};

// What she carries or puts on a dress. A hijab dress lies over all other clothes, but not over these.
constexpr Model::Slot Model::*onDresses[] = {&Model::bag, &Model::prop, &Model::acc_waist,
                                             &Model::acc_brooch};

// What can grow alone, besides jewels. All else fits closely: it is cut out where bare arms and fingers lie
// in front of it, and would show what is behind.
constexpr Model::Slot Model::*loose[] = {&Model::crown, &Model::acc_head, &Model::acc_eyes, &Model::acc_face,
                                         &Model::acc_brooch};

bool HasLayer(const Model::Slot& slot, int layer) { return slot->item() && slot->item()->layer == layer; }

std::string ItemIdOf(std::string_view word, int number) { return std::string(word) + std::to_string(number); }

bool HasLayerName(const Model::Slot& slot, std::string_view name) {
  return slot->item() && slot->item()->layerName == name;
}

// Oldest first.
std::vector<const OutfitInfo*> WornIn(const EventInfo& look, MyGame::Category category) {
  std::vector<const OutfitInfo*> worn;
  for (const int number : category == Accessory ? look.AccessoryToBeCleared : look.JewelleryToBeCleared) {
    const std::string id = EventInfo::GetMultipleItemData(category, number);
    if (const OutfitInfo* item = GameDataManager::GetOutfitInfo(category, id)) worn.push_back(item);
  }
  return worn;
}

std::optional<ColorOption> playersHairColor;

}  // namespace

CharacterModel& CharacterModel::SetCharacterDressCoords(std::string_view model, bool isPlayer, Node& parent) {
  const std::string folder = isPlayer ? "Player/" : "Opponent/";
  return *Resources::Instantiate("All_Character/Prefab/" + folder + std::string(model), parent)
              .Get<CharacterModel>();
}

void CharacterModel::OnCreate() {
  Material natural;
  natural.kind = Material::Kind::HairGradient;
  if (const auto own = Resources::Data<Gradient>("All_Character/" + modelId + "/hair")) natural.SetRamp(*own);
  defaultHair->SetMaterial(natural);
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
  if (category == Hair && isCancerLevel_) return;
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

void CharacterModel::ShowWorn(const EventInfo& look, Category category) {
  std::map<FigureSlot*, const OutfitInfo*> worn;
  for (const OutfitInfo* item : WornIn(look, category)) worn[SlotOf(category, item->placement).get()] = item;
  for (FigureSlot* slot : SlotsOf(category))
    worn.contains(slot) ? Ask(*slot, category, *worn[slot]) : slot->Clear();
}

void CharacterModel::Draw(const EventInfo& look, Category category) {
  if (Categories::IsWornSeveralTimes(category)) return ShowWorn(look, category);
  if (look.getDressIndex(category) > 0) return AskFor(category, look.GetOutfitID(category));
  if (category == Skintone && !ownSkin_.empty()) return AskFor(Skintone, ownSkin_);
  const bool isOwn = category == Skintone || category == InnerwearTop || category == InnerwearBottom;
  if (const Slot slot = SlotOf(category); slot && !isOwn) slot->Clear();
}

// The piece that was tapped is the look's selected one, and the figure doesn't know of it yet.
void CharacterModel::MakeRoomForTapped(EventInfo& look) {
  const Category category = look.SelectedCategory();
  if (!IsPlayer || !Categories::IsWornSeveralTimes(category)) return;
  const std::vector<const OutfitInfo*> worn = WornIn(look, category);
  if (worn.empty() || worn.back()->GetID() != look.SelectedItemIndex()) return;
  const OutfitInfo& tapped = *worn.back();
  if (!SlotOf(category, tapped.placement)->IsAskedFor(tapped))
    BodyPlaces::MakeRoomFor(look, category, tapped);
}

void CharacterModel::LoadSprite(EventInfo& look, Category category, const ColorOption* hairColor) {
  if (category == Hair) Dye(hairColor, look.GetOutfitID(Hair));
  if (Categories::IsWornSeveralTimes(category)) {
    MakeRoomForTapped(look);
    for (const Category each : {Accessory, Jewellery}) Draw(look, each);
  } else {
    Draw(look, category);
  }
  Settle();
}

void CharacterModel::ActualImageLoader(EventInfo& look, const ColorOption* hairColor) {
  MakeRoomForTapped(look);
  Dye(hairColor, look.GetOutfitID(Hair));
  for (const CategorySlot& each : categorySlots) Draw(look, each.category);
  Draw(look, BG);
  Settle();
}

void CharacterModel::ApplyModelDress(Category category, SpritePointer sprite, const OutfitInfo& outfitInfo,
                                     const ColorOption* hairColor) {
  if (category == BG && showBackground) return showBackground(std::move(sprite));
  const Slot slot = SlotOf(category, outfitInfo.placement);
  if (!slot || (category == Hair && isCancerLevel_)) return;
  if (category == Hair) Dye(hairColor, outfitInfo.id);
  slot->Show(outfitInfo, std::move(sprite), modelId);
  Settle();
}

void CharacterModel::ResetModelDress(EventInfo& look, Category category, bool alsoSkin) {
  const bool isOwn =
      category == InnerwearTop || category == InnerwearBottom || (category == Skintone && !alsoSkin);
  if (isOwn) return;
  if (category == BG) background_.clear();
  if (category == Hair) ApplyHairColor(nullptr);
  if (Categories::IsWornSeveralTimes(category)) {
    const std::vector<const OutfitInfo*> worn = WornIn(look, category);
    if (!worn.empty()) ResetSpecificAccJwl(look, category, worn.back()->placement);
  } else if (category == Dress || category == Silhouette) {
    dress->Clear();
    silhouette->Clear();
  } else if (const Slot slot = SlotOf(category)) {
    slot->Clear();
  }
  Settle();
}

void CharacterModel::TakeOff(EventInfo& look, Category category, const std::vector<FigureSlot*>& slots) {
  for (const OutfitInfo* item : WornIn(look, category)) {
    if (std::ranges::count(slots, SlotOf(category, item->placement).get()) > 0)
      look.RemoveSpecificItem(category, item->placement);
  }
  for (FigureSlot* slot : slots) slot->Clear();
  Settle();
}

void CharacterModel::ResetSpecificAccJwl(EventInfo& look, Category category, std::string_view placement) {
  if (Categories::IsWornSeveralTimes(category)) TakeOff(look, category, {SlotOf(category, placement).get()});
}

void CharacterModel::ResetAllAccJwl(EventInfo& look, Category category) {
  if (Categories::IsWornSeveralTimes(category)) TakeOff(look, category, SlotsOf(category));
}

void CharacterModel::ClearAccessory(EventInfo& look, Category category) {
  if (category == Skintone) return LoadModelPose(ItemIdOf("skintone_", ZelqGameConstants::CurrentSkintone));
  ResetModelDress(look, category);
}

void CharacterModel::LoadModelPose(std::string_view skintoneID) {
  constexpr float longest = 1;
  ownSkin_ = skintoneID;
  AskFor(Skintone, skintoneID);
  // Hair and shoes don't show without a body, unless it is long in coming.
  whole->SetActive(body->IsFilled());
  After(longest, &CharacterModel::Appear);
}

void CharacterModel::LoadInnerwear(int innerID) {
  AskFor(InnerwearTop, ItemIdOf("innerweartop_", innerID));
  AskFor(InnerwearBottom, ItemIdOf("innerwearbottom_", innerID));
}

void CharacterModel::Dye(const ColorOption* hairColor, std::string_view hairId) {
  if (hairColor)
    hairColor_ = *hairColor;
  else if (hairColor_ && hairId != dyedHair_)
    hairColor_->colorImage = nullptr;
  dyedHair_ = hairId;
  if (IsPlayer) playersHairColor = hairColor_;
}

void CharacterModel::ApplyHairColor(const ColorOption* hairColor) {
  if (!hairColor) hairColor_.reset();
  Dye(hairColor, std::string(dyedHair_));
  ShowHairColor();
}

const ColorOption* CharacterModel::CurrentHairColor() {
  return playersHairColor ? &*playersHairColor : nullptr;
}

void CharacterModel::ShowHairColor() {
  Material dyed = defaultHair->material;
  if (hairColor_) dyed.SetRamp(hairColor_->gradient);
  hair->SetMaterial(dyed);
  // Until the next hair has arrived, the last one is still there.
  const bool fits = hairColor_ && hair->item() && hair->item()->id == dyedHair_;
  hair->Repaint(fits ? hairColor_->colorImage : nullptr);
}

void CharacterModel::ChangeColor(Category category, Color color) {
  if (category == InnerwearTop || category == InnerwearBottom) return;
  if (const Slot slot = SlotOf(category)) slot->SetColor(color);
}

// ---- What shows

bool CharacterModel::IsHijabApplied() const {
  if (IsPlayer) return HasLayer(acc_headneck, hijabLayer);
  return HasLayerName(acc_body, "head_neck") || HasLayerName(acc_body, "hijabaccessory");
}
bool CharacterModel::IsHijabDressApplied() const { return HasLayer(dress, hijabLayer); }
bool CharacterModel::IsTurbanApplied() const {
  return IsPlayer ? HasLayer(acc_turban, turbanLayer) : HasLayerName(acc_body, "turban");
}

void CharacterModel::Settle() {
  const auto isFilled = [this](Slot Model::*slot) { return (this->*slot)->IsFilled(); };
  for (const Cover& each : covers)
    (this->*each.covered)->node().SetActive(std::ranges::none_of(each.by, isFilled));
  if (defaultWheelchair) defaultWheelchair->node().SetActive(!wheelchair->IsFilled());
  if (body->IsFilled()) Appear();
  SettleCoverings();
  InitMaskInteraction();
  ShowHairColor();
}

void CharacterModel::SettleCoverings() {
  const bool hasHijabDress = IsHijabDressApplied();
  const bool showsHair = !hasHijabDress && !IsHijabApplied() && !IsTurbanApplied() && !isCancerLevel_;
  hair->node().SetActive(showsHair);
  defaultHair->node().SetActive(showsHair && !hair->IsFilled());

  // A hijab lies over earrings, and a hijab dress leaves no room for hats, necklaces, scarves and wraps
  // either; they are back when it comes off.
  const auto isHidden = [&](const Slot& slot) {
    if (slot.get() == jewl_ears.get()) return hasHijabDress || IsHijabApplied();
    const bool isInTheWay = slot.get() == acc_body.get() || slot.get() == acc_neck.get() ||
                            slot.get() == jewl_neck.get() || HasLayerName(slot, "headaccessory");
    return hasHijabDress && isInTheWay;
  };
  for (const PlaceSlot& each : placeSlots) (this->*each.slot)->node().SetActive(!isHidden(this->*each.slot));
  for (Slot Model::*each : clothes) (this->*each)->node().SetActive(!clothesAway_ && !isHidden(this->*each));
  for (Slot Model::*each : onDresses) {
    const Slot& slot = this->*each;
    if (slot->item()) slot->sortingOrder = slot->item()->layer + (hasHijabDress ? hijabLayer : 0);
  }
}

void CharacterModel::InitMaskInteraction() {
  const auto masks = [this](const auto& each) {
    const Slot& slot = this->*each.slot;
    return slot->HasMask() && slot->node().activeSelf();
  };
  const bool hasMask = std::ranges::any_of(categorySlots, masks) || std::ranges::any_of(placeSlots, masks);
  for (Slot Model::*each : hiddenByMasks) {
    // The figure of "before" is seen only up to the line, whatever it wears.
    if ((this->*each)->maskInteraction == MaskInteraction::VisibleInsideMask) continue;
    (this->*each)->SetMaskInteraction(hasMask ? MaskInteraction::VisibleOutsideMask : MaskInteraction::None);
  }
}

// ---- Where it stands, and how it moves

void CharacterModel::SetPosition(Stage stage) {
  if (stage == Stage::Styling) {
    ScaleForDevice(node(), {scaleIphoneX, scaleIphone, scaleIpad});
    return node().SetLocalPosition(PlaceForStyling(modelId, modelPosition));
  }
  constexpr float level = -0.5420815f, depth = 127.4f;
  const float y = stage == Stage::Voting ? -6 : stage == Stage::ChallengeCompare ? level + 3.8f : level;
  ScaleForDevice(node(), {5.9f, 5.9f, 5.7f});
  node().SetLocalPosition(Vec3{modelId == "bms_a" ? 1.5f : 0, y, depth});
}

Vec3 CharacterModel::GetItemPosition(Category category, bool local) const {
  // Of what is worn in several places, one that isn't empty.
  const std::vector<FigureSlot*> slots = SlotsOf(category);
  const auto worn = std::ranges::find_if(slots, &FigureSlot::IsFilled);
  Vec3 place = slots.empty() ? Vec3() : (worn == slots.end() ? slots.front() : *worn)->node().localPosition();
  // Shoes and eyes are pairs: the place is that of one of them.
  const bool isPlusSize = Contains(modelId, "brdxl_a") || Contains(modelId, "brdxl_b");
  if (category == Shoes) place.x *= IsPlayer ? (isPlusSize ? -0.2f : 3) : (isPlusSize ? 2.3f : 1.1f);
  if (category == Eyes) place.x *= IsPlayer ? (isPlusSize ? 2.2f : 3.1f) : (isPlusSize ? -0.2f : -1.2f);
  return local ? place : node().world().Apply(place);
}

void CharacterModel::AnimateCategoryItem(Category category) {
  using enum MyGame::Category;
  constexpr MyGame::Category still[] = {Hair, Eyes, Lips, Skintone, Companion, Face, Makeup, BG};
  if (std::ranges::find(still, category) != std::end(still)) return;
  const bool isJewel = category == Jewellery;
  const auto isLoose = [&](const FigureSlot* slot) {
    return isJewel ||
           std::ranges::any_of(loose, [&](Slot Model::*each) { return (this->*each).get() == slot; });
  };
  for (FigureSlot* slot : SlotsOf(category)) {
    if (!slot->IsFilled() || !slot->running()) continue;
    isLoose(slot) ? slot->AnimateItem(isJewel ? 0.35f : 0.15f, isJewel ? 0.5f : 0.15f) : PopWhole();
  }
}

// As one piece does, but standing on her feet.
void CharacterModel::PopWhole() {
  constexpr float amount = 0.03f;
  const auto grow = [this](float scale) {
    whole->SetScale(scale);
    whole->SetLocalPosition(Vec3{0, feet * (1 - scale), 0});
  };
  popping_.Stop();
  popping_ = Sequence(*this)
                 .Append(Number(*this, whole->scale().x, 1 + amount, 0.15f, grow))
                 .Wait(0.3f)
                 .Append(Number(*this, 1 + amount, 1, 0.25f, grow));
}

void CharacterModel::SetModelAlpha(float alpha) { cover->color.a = 1 - alpha; }

void CharacterModel::FadeAnimation(float fadeValue, float duration, std::function<void()> onComplete) {
  Tween fade =
      Number(*this, 1 - cover->color.a, fadeValue, duration, [this](float alpha) { SetModelAlpha(alpha); });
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
    Maybe<FigureSlot> Model::*prop;
    MyGame::SubCategory theme, twin = theme;
  };
  constexpr Themed themed[] = {
      {"brd_f", &Model::prop_Mic, TheFashionGala, TheFashionGalasss},
      {"brd_f", &Model::prop_Trophy, CelebratingMovies},
      {"exotic_a", &Model::prop_Mic, Showstoppers, Showstopperssss},
      {"exotic_a", &Model::prop_Flag, HappyBirthdayUSA},
      {"brd_c", &Model::prop_Flag, LoudandProud},
      {"male_a", &Model::prop_Trophy, LoudandProud},
      {"brd_b", &Model::prop_Helmet, DreamComeTrue, DreamComeTruesss},
      {"brd_b", &Model::prop_FaceMic, Showstoppers, Showstopperssss},
      {"fma_e", &Model::prop_Joystick, DreamComeTrue, DreamComeTruesss},
      {"brd_d", &Model::prop_PuppetStrings, Showstoppers, Showstopperssss},
      {"fma_g", &Model::prop_Telescope, CosmicGlam},
  };
  // Each figure has those of its own themes.
  for (Maybe<FigureSlot> Model::*each :
       {&Model::prop_Mic, &Model::prop_Trophy, &Model::prop_Flag, &Model::prop_Helmet, &Model::prop_FaceMic,
        &Model::prop_Joystick, &Model::prop_PuppetStrings, &Model::prop_Telescope, &Model::prop_brush})
    if (this->*each) (this->*each)->node().SetActive(false);
  for (const Themed& each : themed)
    if (each.model == modelId && (each.theme == theme || each.twin == theme) && this->*each.prop)
      (this->*each.prop)->node().SetActive(true);

  isCancerLevel_ = theme == WinOverCancer;
  if (isCancerLevel_)
    defaultEyes->sprite = Resources::Sprite("All_Character/" + modelId + "/default_eyes_cancer");
  Settle();
}
