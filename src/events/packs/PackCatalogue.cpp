#include "events/packs/PackCatalogue.h"

#include <algorithm>

#include "base/Find.h"
#include "base/Log.h"
#include "base/Text.h"
#include "core/GameManager.h"
#include "events/packs/PackHandlers.h"
#include "state/facades/PlayerItems.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/InAppPurchase.h"
#include "wardrobe/ItemPriceConfig.h"
#include "wardrobe/ItemShop.h"

using MyGame::Category;

PackCatalogue* PackCatalogue::Of(GameMode mode) {
  if (mode == GameMode::SpecialEvents) return &SpecialEventIAPHandler::Init();
  return mode == GameMode::SpecialChallenge ? &Zelq::SpecialChallenge::IAPHandler::Init() : nullptr;
}

PackCatalogue* PackCatalogue::Selling(std::string_view sku) {
  if (Contains(sku, "specialevent")) return Of(GameMode::SpecialEvents);
  return Contains(sku, Zelq::SpecialChallenge::IAPHandler::FACE_OFF) ? Of(GameMode::SpecialChallenge)
                                                                     : nullptr;
}

bool PackCatalogue::Deserialize(std::string_view text) {
  if (!Replace(text)) return false;
  OverwritePrices();
  SaveData();
  return true;
}

void PackCatalogue::OverwritePrices() {
  for (ItemPack& pack : packs()) TryOverwriteIAPPrice(pack);
}

void PackCatalogue::TryOverwriteIAPPrice(ItemPack& whole) {
  const auto overwrite = [](LevelIAPPack& pack) {
    if (const auto* product = ZelqPlugin::IAP::InAppPurchase::GetProduct(pack.sku))
      pack.price = product->price;
  };
  overwrite(whole);
  std::ranges::for_each(whole.levelIAPPacks, overwrite);
}

const ItemPack* PackCatalogue::GetIAPPackBySKU(std::string_view sku) {
  return FindBy(packs(), sku, &ItemPack::sku);
}

const LevelIAPPack* PackCatalogue::GetLevelWiseIAPPackBySKU(std::string_view sku) {
  for (const ItemPack& pack : packs())
    if (const LevelIAPPack* level = FindBy(pack.levelIAPPacks, sku, &LevelIAPPack::sku)) return level;
  return nullptr;
}

std::vector<const ItemPack*> PackCatalogue::Active() {
  std::vector<const ItemPack*> active;
  for (const ItemPack& pack : packs())
    if (pack.isActive == 1) active.push_back(&pack);
  return active;
}

std::string PackCatalogue::ImagePathOf(std::string_view sku, std::string_view urlKey, bool newExtension) {
  const ItemPack* pack = GetIAPPackBySKU(sku);
  return pack ? pack->ImagePath(urlKey, newExtension) : "";
}

const ItemPack* PackCatalogue::OnSaleWith(std::string_view bundleName) {
  const ItemPack* first = nullptr;
  for (const ItemPack& pack : packs()) {
    if (bundleName.empty() || !pack.IsOnSale() || !Matches(pack.IAPName, bundleName)) continue;
    if (!first || ToLower(pack.IAPName) < ToLower(first->IAPName)) first = &pack;
  }
  return first;
}

std::vector<RewardStruct> PackCatalogue::GrantsOf(std::string_view sku) {
  const ItemPack* pack = GetIAPPackBySKU(sku);
  if (!pack) pack = FindBy(BuiltIn(), sku, &ItemPack::sku);
  return pack ? pack->Grants() : std::vector<RewardStruct>();
}

std::vector<Category> PackCatalogue::GetCategoryList(std::string_view name) const {
  return ItemsOf(name) ? ItemsOf(name)->GetCategoryList() : std::vector<Category>();
}

const CanvasItem::Names* PackCatalogue::GetItemListPerCanvas(std::string_view name, Category canvas,
                                                             bool isUnlockAll, int levelNo) const {
  return ItemsOf(name) ? ItemsOf(name)->GetItemListPerCanvas(canvas, isUnlockAll, levelNo) : nullptr;
}

std::vector<PackCatalogue::Shelf> PackCatalogue::ShelvesOf(std::string_view sku) const {
  const PackId id(sku);
  std::vector<Shelf> shelves;
  for (const Category category : GetCategoryList(id.name)) {
    if (category == Category::Skintone || category == Category::InnerwearBottom) continue;
    const auto* names =
        GetItemListPerCanvas(id.name, category, id.kind == PackId::Kind::AllItems, id.levelNo);
    if (names) shelves.push_back({category, *names});
  }
  return shelves;
}

void PackCatalogue::UnlockItems(std::string_view sku) const {
  if (PackId(sku).name.empty()) return LogError("Invalid level format. " + std::string(sku));
  // Owned packs come here at every start: what is there already costs no save.
  for (const auto& [category, names] : ShelvesOf(sku)) {
    const auto isInCloset = [&](const std::string& name) {
      const Table* row = PlayerItems::GetTable(category, name);
      return PlayerItems::IsItemUnlockedByCoin(name, GameMode::NONE) && (!row || row->IsUnlocked());
    };
    if (!std::ranges::all_of(names, isInCloset)) PlayerItems::UnlockItemPerCanvas(category, names);
  }
  ItemShop::GrantAchievements();
  OnUnlocked.Raise();
}

// ---- What is left of a pack

static bool IsHers(Category category, const std::string& name) {
  const Table* row = PlayerItems::GetTable(category, name);
  return row ? row->IsUnlocked() : PlayerItems::IsItemUnlockedByCoin(name, GameMode::NONE);
}

float PackCatalogue::PriceSingly(std::string_view sku) {
  using ZelqPlugin::IAP::InAppPurchase;
  float singly = 0;
  for (const auto& [category, names] : ShelvesOf(sku)) {
    for (const std::string& name : names) {
      const LockedItemCategory* price = Zelq::GameManager::m_itemPriceConfig.GetItemCost(category, name);
      if (price && !IsHers(category, name))
        singly += InAppPurchase::InSmallestPacks({price->currencyType, price->currencyValue});
    }
  }
  if (singly <= 0) return 0;
  for (const auto& [currency, amount] : GrantsOf(sku))
    singly += InAppPurchase::InSmallestPacks({currency, amount});
  return singly;
}

bool PackCatalogue::IsWorthBuying(const LevelIAPPack& pack) {
  const auto* product = ZelqPlugin::IAP::InAppPurchase::GetProduct(pack.sku);
  return product && !ZelqPlayerState::IsIAPPurchased(pack.sku) && PriceSingly(pack.sku) > product->price;
}
