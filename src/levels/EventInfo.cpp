#include "levels/EventInfo.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <stdexcept>

#include "base/Json.h"
#include "base/Text.h"
#include "core/GameManager.h"
#include "core/data/Categories.h"
#include "core/data/GameDataManager.h"
#include "core/data/GameVariables.h"
#include "state/facades/ZelqPlayerState.h"
#include "wardrobe/ItemPriceConfig.h"

namespace {

using enum MyGame::Category;

// Categories of which a look has one item each, as old versions list them. The first ones were always there.
constexpr MyGame::Category dressed[] = {Dress,      Top,        Bottom,    Shoes, Bag,    Hair,  Accessory,
                                        Beach,      Jewellery,  Prop,      Eyes,  Lips,   BG,    Skintone,
                                        Wheelchair, Silhouette, Companion, Face,  Addons, Crown, Blush};
constexpr size_t alwaysThere = 14;

// Underwear comes with the model.
bool HasField(MyGame::Category category) {
  return category >= Dress && category < Makeup && category != InnerwearTop && category != InnerwearBottom;
}

// Anything else answers as it is asked to.
bool IsFlag(const Json& value) { return value.Flag(true) == value.Flag(false); }

const Json& Required(const Json& old, std::string_view key, const auto& isOfItsKind) {
  const Json& value = old[key];
  if (!std::invoke(isOfItsKind, value)) throw std::runtime_error("an old look has no " + std::string(key));
  return value;
}

template <class Enum>
Enum Named(const Json& old, std::string_view key) {
  int64_t value = 0;
  if (!EnumNames::Of<Enum>().Find(Required(old, key, &Json::IsText).Text(), value))
    throw std::runtime_error("an old look has another " + std::string(key));
  return static_cast<Enum>(value);
}

void Remove(std::vector<int>& items, int index) {
  const auto found = std::ranges::find(items, index);
  if (found != items.end()) items.erase(found);
}

}  // namespace

EventInfo EventInfo::Deserialise(const Json& old) {
  const auto whole = [&](std::string_view key) {
    return static_cast<int>(Required(old, key, &Json::IsWhole).Whole());
  };
  EventInfo info;
  info.eventID = whole("eventID");
  info.multiplayerOfflineID = whole("multiplayerOfflineID");
  info.type = Named<MyGame::EventCategory>(old, "type");
  info.currentCat = Named<MyGame::Category>(old, "currentCat");
  info.isCracked = Required(old, "isCracked", IsFlag).Flag();
  info.score = static_cast<float>(std::ceil(Required(old, "score", &Json::IsNumber).Number()));
  info.Model_No = whole("ModelNum");
  for (size_t i = 0; i < std::size(dressed); ++i) {
    const std::string_view key = NameOf(dressed[i]);
    const Json& item = i < alwaysThere ? Required(old, key, &Json::IsWhole) : old[key];
    info.items_[static_cast<size_t>(dressed[i])] = static_cast<int>(item.Whole());
  }
  return info;
}

Json EventInfo::Serialise() const {
  Json json = Json::Members{{"eventID", eventID},     {"multiplayerOfflineID", multiplayerOfflineID},
                            {"type", NameOf(type)},   {"currentCat", NameOf(currentCat)},
                            {"isCracked", isCracked}, {"score", double{score}},
                            {"ModelNum", Model_No}};
  for (const Category category : dressed) json.Set(NameOf(category), getDressIndex(category));
  return json;
}

void EventInfo::levelComplete(float newScore) {
  isCracked = true;
  score = std::max(score, newScore);
}
void EventInfo::ResetLevel() {
  isCracked = false;
  score = std::max(score, 0.f);
}
int EventInfo::GetlevelOrderIndex(GameMode gameMode) const {
  return GameDataManager::GetIndexLevelOrder(gameMode, eventID);
}

EventInfo::Worn EventInfo::WornOf(Category category) {
  if (category == Accessory) return {accessories_, AccessoryToBeCleared};
  return {jewellery_, JewelleryToBeCleared};
}

void EventInfo::setValues(const Table& row) { setValues(row.GetCategory, row.index); }
void EventInfo::setValues(Category category, int index) {
  selectedCategory_ = category;
  selectedItemIndex_ = index;
  SetCatValue(category, category == Hair && index == -1 ? 0 : index);
}

void EventInfo::SetCatValue(Category category, int index) {
  if (!HasField(category)) return;
  if (Categories::IsWornSeveralTimes(category)) {
    if (index == -1) return;
    const OutfitInfo* info = GameDataManager::GetOutfitInfo(category, GetMultipleItemData(category, index));
    if (!info) return;
    const Worn worn = WornOf(category);
    const auto [place, isNew] = worn.places.try_emplace(info->placement, index);
    if (!isNew) Remove(worn.items, std::exchange(place->second, index));
    worn.items.push_back(index);
  }
  items_[static_cast<size_t>(category)] = index;
}

int EventInfo::getDressIndex(Category category) const {
  return HasField(category) ? items_[static_cast<size_t>(category)] : -1;
}

void EventInfo::ResetItemId() {
  items_.fill(0);
  accessories_.clear();
  jewellery_.clear();
  AccessoryToBeCleared.clear();
  JewelleryToBeCleared.clear();
  hairColorName_.clear();
}

void EventInfo::setBackToDefault() {
  const int companion = getDressIndex(Companion);
  ResetItemId();
  items_.fill(-1);
  items_[static_cast<size_t>(Companion)] = companion;
}

void EventInfo::TakeOff(Category category, std::string_view placement) {
  const Worn worn = WornOf(category);
  const auto place = worn.places.find(placement);
  if (place == worn.places.end()) return;
  Remove(worn.items, std::exchange(place->second, -1));
  items_[static_cast<size_t>(category)] = worn.items.empty() ? -1 : worn.items.back();
}

void EventInfo::RemoveSpecificItem(Category category, std::string_view placement) {
  if (Categories::IsWornSeveralTimes(category) && !WornOf(category).items.empty())
    TakeOff(category, placement);
}

void EventInfo::RemoveLockedAsset(Category category) {
  if (!Categories::IsWornSeveralTimes(category) || WornOf(category).items.empty()) return;
  const Worn worn = WornOf(category);
  for (const int index : std::vector<int>(worn.items)) {
    const std::string id = GetMultipleItemData(category, index);
    const Table* row = ZelqPlayerState::GetTable(category, id);
    const LockedItemCategory* price = Zelq::GameManager::m_itemPriceConfig.GetItemCost(category, id);
    const bool onlyTriedOn = row && !row->IsUnlocked() && price && price->currencyValue >= 1;
    if (!onlyTriedOn) continue;
    Remove(worn.items, index);
    const auto place = worn.places.find(GameDataManager::GetOutfitPlacement(category, id));
    if (place != worn.places.end()) place->second = -1;
  }
  if (worn.items.empty()) worn.places.clear();
  items_[static_cast<size_t>(category)] = worn.items.empty() ? -1 : worn.items.back();
}

void EventInfo::SetHairColorValue(std::string_view colorName) {
  const std::string_view number = colorName.substr(colorName.rfind('_') + 1);
  hairColorName_ = number == "none" ? "none" : "color_" + std::string(number);
}

std::string EventInfo::GetMultipleItemData(Category category, int index) {
  return ToLower(MyGame::GameVariables::GetCategoryName(category)) + "_" + ToText(index);
}
std::string EventInfo::GetOutfitID(Category category) const {
  // A saved look knows only what was worn of these, not which came last.
  const std::vector<int>& worn = category == Accessory ? AccessoryToBeCleared : JewelleryToBeCleared;
  const bool isKnown = Categories::IsWornSeveralTimes(category) && !worn.empty();
  return GetMultipleItemData(category, isKnown ? worn.back() : getDressIndex(category));
}
std::string EventInfo::GetPath(Category category) const {
  if (getDressIndex(category) == -1) return {};
  return std::string(MyGame::GameVariables::GetCategoryName(category)) + "/" + GetOutfitID(category);
}
