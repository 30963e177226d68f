#include "events/SpecialEventLevelsData.h"

#include <algorithm>
#include <stdexcept>

#include "base/Find.h"
#include "base/Json.h"
#include "base/Log.h"
#include "base/Random.h"
#include "base/Text.h"
#include "core/data/GameVariables.h"
#include "wardrobe/model/HairColorConfiguration.h"

using MyGame::Category;
using Names = SpecialEventLevelsData::Names;

namespace {

const Json::Items& ListIn(const Json& object, std::string_view key) {
  if (!object[key].IsList()) throw std::runtime_error("the list " + std::string(key) + " is missing");
  return object[key].items();
}

Names GetStringList(const Json::Items& list) {
  Names texts;
  for (const Json& each : list) texts.push_back(each.IsNumber() ? ToText(each.Whole()) : each.Text());
  return texts;
}

std::vector<Names> ItemsByLevel(const Json::Items& list) {
  std::vector<Names> levels;
  for (const std::string& items : GetStringList(list)) std::erase(levels.emplace_back(Split(items, ",")), "");
  return levels;
}

std::vector<OutfitFilter> FiltersIn(const Json& level) {
  std::vector<OutfitFilter> filters;
  for (int number = 0; number <= static_cast<int>(Category::InnerwearBottom); ++number) {
    const auto category = static_cast<Category>(number);
    const Json& items = level[ToLower(NameOf(category))];
    if (items) filters.push_back({category, GetStringList(items.items())});
  }
  return filters;
}

std::optional<Category> CategoryOfLayout(const std::string& name, bool isOfAnEvent) {
  if (!isOfAnEvent) return MyGame::GameVariables::GetCategoryByName(name);
  if (name == "swim" || name == "beachwear") return Category::Beach;
  using enum Category;
  for (const Category category :
       {Accessory, Jewellery, Prop, BG, Bag, Bottom, Dress, Shoes, Top, Eyes, Hair, Lips, Skintone, Addons,
        Crown, InnerwearTop, InnerwearBottom, Wheelchair, Silhouette})
    if (name == ToLower(NameOf(category))) return category;
  return std::nullopt;
}

}  // namespace

GameMode GetGameModeByLevelType(Level_Type type) {
  if (type == Level_Type::Multiplayer) return GameMode::Multiplayer;
  return type == Level_Type::SuperStyleStudio ? GameMode::SuperstarStudio : GameMode::SinglePlayer;
}

int SpecialEventLevelsData::Range::Any() const { return Random::Between(std::min(x, y), std::max(x, y)); }

bool OutfitFilter::containsOutfit(std::string_view label) const {
  return std::ranges::count(outfitsRequired, label) > 0;
}

const OutfitFilter* SpecialEventLevel::getOutfitFilterForCateogory(Category category) const {
  return FindBy(outfitsRequired, category, &OutfitFilter::category);
}

std::shared_ptr<SpecialEventLevelsData> SpecialEventLevelsData::loadData(const AssetBundlePointer& archive,
                                                                         const Form& form) {
  const auto data = std::make_shared<SpecialEventLevelsData>();
  data->archive_ = archive;
  if (!FromJson(*data, archive->Text(form.object + ".json")) || data->levels.empty())
    throw std::runtime_error("it holds no levels");
  if (form.hasNewLevels) data->loadNewLevels(form);
  for (const Json table = data->ObjectIn(data->specialEventLevelOrderFile);
       const Json& id : ListIn(table, "event_no"))
    data->tables_.order.push_back(static_cast<int>(id.Whole()));
  if (!data->levlsInfo.empty()) data->parseLevelsInfoFile(form);
  if (form.isOfAnEvent && !data->coinMultiplier.empty()) data->parseMultiplerFile();
  return data;
}

Json SpecialEventLevelsData::ObjectIn(const std::string& file) const {
  Json object = Json::Parse(archive_->Text(file));
  if (!object.IsObject()) throw std::runtime_error(file + " is no JSON object");
  return object;
}

void SpecialEventLevelsData::loadNewLevels(const Form& form) {
  // A challenge without levels of its own borrows the rows of the modes that they are played as.
  const EventsContestScriptableObject& own = form.isOfAnEvent ? m_specialEventsContest : challengeLevels;
  if (form.isOfAnEvent || own.TotalLevel() > 0) {
    tables_.catalogue = std::make_shared<EventsContestScriptableObject>(own);
    if (tables_.catalogue->TotalLevel() < gettMaxLevels())
      throw std::runtime_error("its catalogue lacks levels");
  }
  for (const std::string& file : outfitDataLayerFiles) loadOutfitData(file, form);
  const Json tagged = ObjectIn(hotAndPerfect);
  hotItems_ = ItemsByLevel(ListIn(tagged, "Hot"));
  perfectItems_ = ItemsByLevel(ListIn(tagged, "Perfect"));
  relevantItems_ = tagged["Relevant"] ? ItemsByLevel(ListIn(tagged, "Relevant")) : perfectItems_;
  archivesOfLevels_ =
      AssetBundleLevelInfo::InitLevelInfoData(archive_->Text(specialEventAssetBundleLevelInfoDataFile));
  try {
    for (const auto& [key, list] : ObjectIn(hairPurchaseData).members())
      hairPrices_[key] = GetStringList(list.items());
  } catch (const std::runtime_error&) {
    // Without a readable list, hair is sold at the game's own prices.
    hairPrices_.clear();
  }
}

void SpecialEventLevelsData::loadOutfitData(const std::string& file, const Form& form) {
  const std::optional<Category> category =
      CategoryOfLayout(ToLower(file.substr(0, file.rfind('.'))), form.isOfAnEvent);
  if (category && !FromJson(outfits_[*category] = {}, archive_->Text(file)))
    throw std::runtime_error(file + " is no layout");
}

void SpecialEventLevelsData::parseLevelsInfoFile(const Form& form) {
  const Json all = ObjectIn(levlsInfo);
  for (int number = 1; SpecialEventLevel & level : levels) {
    const Json& info = all[ToText(number++)];
    if (!info.IsObject()) throw std::runtime_error("a level isn't described");
    const std::string mode = info["Mode"].Text();
    level.level_Type = mode == "SP"   ? Level_Type::Single_player
                       : mode == "MP" ? Level_Type::Multiplayer
                                      : Level_Type::SuperStyleStudio;
    level.actualLevel = static_cast<int>(info["ActualLevel"].Whole(level.actualLevel));
    level.outfitsRequired = FiltersIn(form.isOfAnEvent ? info : info["Trays"]);
  }
}

void SpecialEventLevelsData::parseMultiplerFile() {
  const Json table = ObjectIn(coinMultiplier);
  for (size_t i = 0; i < levels.size(); ++i)
    levels[i].CoinsMultipler = static_cast<float>(table["coin_multiplier_per_level"][i].Number());
}

void SpecialEventLevelsData::JoinInventories() {
  for (InventoryConfig& inventory : m_inventoryConfigAll) {
    const auto own = InventoryConfig::Of(inventory.category);
    // An item that the game doesn't know could be paid for, but not kept.
    std::erase_if(inventory.tables, [&](const Table& row) { return !own || !own->GetTable(row.m_label); });
    for (Table& row : inventory.tables) {
      row.SetPaths();
      row.ShareProgress(*own->GetTable(row.m_label));
    }
  }
}

const SpecialEventLevel& SpecialEventLevelsData::Level(int index) const {
  return levels[static_cast<size_t>(std::clamp(index, 0, gettMaxLevels() - 1))];
}

Request<SpritePointer> SpecialEventLevelsData::getEventHeader(int levelId) const {
  const SpecialEventLevel* level =
      levelId < gettMaxLevels() ? FindBy(levels, levelId, &SpecialEventLevel::id) : nullptr;
  return archive_->LoadSprite(level ? level->eventHeaderBg : "");
}

const AssetBundleLevelInfo::AssetBundleLevelInfoData* SpecialEventLevelsData::getAssetBundleInfo(
    int level) const {
  return FindBy(archivesOfLevels_, level, &AssetBundleLevelInfo::AssetBundleLevelInfoData::level);
}

const Names& SpecialEventLevelsData::GetTaggedItems(int index, std::string_view tag) const {
  static const Names none;
  const std::vector<Names>& items = tag == "Hot"        ? hotItems_
                                    : tag == "Relevant" ? relevantItems_
                                                        : perfectItems_;
  return static_cast<size_t>(index) < items.size() ? items[static_cast<size_t>(index)] : none;
}

const OutfitDatas* SpecialEventLevelsData::getOutfitData(Category category) const {
  const auto found = outfits_.find(category);
  return found == outfits_.end() ? nullptr : &found->second;
}

std::vector<Table>* SpecialEventLevelsData::GetSourceTable(Category category) {
  InventoryConfig* inventory = FindBy(m_inventoryConfigAll, category, &InventoryConfig::category);
  return inventory ? &inventory->tables : nullptr;
}

const LockedItemCategory* SpecialEventLevelsData::GetItemCost(Category category,
                                                              std::string_view itemName) const {
  const LockedItemCurrency* prices = m_lockedItemCurrecyData.Find(category);
  return prices && category != Category::Skintone ? prices->Find(itemName) : nullptr;
}

Names SpecialEventLevelsData::GetHairPurchaseData(int itemID, std::string_view tag) const {
  const auto ids = hairPrices_.find("hairIds"), list = hairPrices_.find(tag);
  if (ids == hairPrices_.end() || list == hairPrices_.end() || list == ids) return {};
  const auto index =
      static_cast<size_t>(std::ranges::find(ids->second, ToText(itemID)) - ids->second.begin());
  return index < std::min(ids->second.size(), list->second.size()) ? Split(list->second[index], ",")
                                                                   : Names();
}

const HairColorConfiguration* SpecialEventLevelsData::HairColors() {
  // Only when it is asked for: it names pictures, which no worker may look up.
  if (!hairColorConfiguration.empty()) {
    Guarded("an event's hair colours", [this, file = std::exchange(hairColorConfiguration, "")] {
      HairColorConfiguration colors;
      if (FromJson(colors, archive_->Text(file)))
        hairColors_ = std::make_shared<HairColorConfiguration>(colors);
    });
  }
  return hairColors_.get();
}
