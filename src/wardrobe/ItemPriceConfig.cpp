#include "wardrobe/ItemPriceConfig.h"

#include <algorithm>

#include "base/Find.h"
#include "base/Text.h"
#include "core/data/GameVariables.h"
#include "core/services/RemoteConfigManager.h"
#include "engine/Resources.h"
#include "events/SetMode.h"
#include "events/SpecialEventLevelsData.h"
#include "platform/Files.h"
#include "platform/PackedText.h"
#include "wardrobe/ItemId.h"

namespace {

struct ItemPriceData {
  std::string item;
  MyGame::CurrencyType type = MyGame::CurrencyType::Coin;
  int value = 0;
  FIELDS(item, type, value)
};
struct RemoteData {
  float version = 0;
  std::vector<ItemPriceData> datas;
  FIELDS(version, datas)
};

LockedItemCurrecyData BuiltInPrices() {
  const auto prices = Resources::Data<LockedItemCurrecyData>("ItemPriceConfig");
  return prices ? *prices : LockedItemCurrecyData();
}

}  // namespace

LockedItemCategory::LockedItemCategory(std::string_view name, MyGame::CurrencyType type, int value)
    : itemName(name), itemId(ItemId::NumberOf(name)) {
  Update(type, value);
}

void LockedItemCategory::Update(MyGame::CurrencyType type, int value) {
  currencyTypeString = NameOf(type);
  currencyType = type;
  currencyValue = value;
}

LockedItemCurrency::LockedItemCurrency(MyGame::Category itsCategory)
    : categoryString(ToLower(NameOf(itsCategory))), category(itsCategory) {}

const LockedItemCategory* LockedItemCurrency::Find(std::string_view itemName) const {
  return FindBy(lockedItemCategoryList, itemName, &LockedItemCategory::itemName);
}

void LockedItemCurrency::AddUpdate(std::string_view itemName, MyGame::CurrencyType type, int value) {
  const auto found = std::ranges::find(lockedItemCategoryList, itemName, &LockedItemCategory::itemName);
  if (found == lockedItemCategoryList.end())
    lockedItemCategoryList.emplace_back(itemName, type, value);
  else
    found->Update(type, value);
  std::ranges::stable_sort(lockedItemCategoryList);
}

const LockedItemCurrency* LockedItemCurrecyData::Find(MyGame::Category category) const {
  return FindBy(lockedItemCurrencyList, category, &LockedItemCurrency::category);
}

void ItemPriceConfig::InitConfig() {
  lockedItemCurrecyData_ = BuiltInPrices();
  const std::optional<std::string> bytes = Files::Data().Read(PERSISTENT_FILE_NAME);
  if (const auto data = bytes ? UnpackText(*bytes) : std::nullopt) OverrideJsonData(*data);
}

const LockedItemCategory* ItemPriceConfig::GetItemCost(MyGame::Category category,
                                                       std::string_view itemName) const {
  const LockedItemCurrency* prices = lockedItemCurrecyData_.Find(category);
  if (prices) return prices->Find(itemName);
  // A challenge has no prices of its own.
  const bool isInEvent = Mode::Played().id == GameMode::SpecialEvents;
  const SpecialEventLevelsData* levels = isInEvent ? SetMode::LevelsOf(GameMode::SpecialEvents) : nullptr;
  return levels ? levels->GetItemCost(category, itemName) : nullptr;
}

void ItemPriceConfig::SetItemCost(MyGame::Category category, std::string_view itemName,
                                  MyGame::CurrencyType type, int value) {
  std::vector<LockedItemCurrency>& all = lockedItemCurrecyData_.lockedItemCurrencyList;
  const auto found = std::ranges::find(all, category, &LockedItemCurrency::category);
  (found == all.end() ? all.emplace_back(category) : *found).AddUpdate(itemName, type, value);
}

bool ItemPriceConfig::isExlusiveItem(MyGame::Category category, std::string_view itemName) const {
  const LockedItemCurrency* prices = lockedItemCurrecyData_.Find(category);
  return prices && !prices->Find(itemName);
}

void ItemPriceConfig::OverrideJsonData(std::string_view data) {
  RemoteData changes;
  if (!FromJson(changes, data)) return;
  lockedItemCurrecyData_ = BuiltInPrices();
  for (const ItemPriceData& each : changes.datas)
    SetItemCost(MyGame::GameVariables::GetCategoryFromItemName(ToLower(each.item)), each.item, each.type,
                each.value);
}

void ItemPriceConfig::OnRemoteConfigLoaded() {
  const std::string remote = RemoteConfigManager::FetchString(REMOTE_FILE_NAME, "");
  if (!remote.empty()) SaveRemoteData(remote);
  InitConfig();
}

void ItemPriceConfig::SaveRemoteData(std::string_view data) const {
  Files::Data().WriteLater(PERSISTENT_FILE_NAME, PackText(data));
}
