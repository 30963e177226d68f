#include "state/facades/PlayerItems.h"

#include <algorithm>
#include <unordered_set>

#include "ads/ZelqAdHelper.h"
#include "base/Find.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/Categories.h"
#include "core/data/GameDataManager.h"
#include "core/data/GameVariables.h"
#include "core/helpers/BetterList.h"
#include "events/SetMode.h"
#include "events/SpecialEventLevelsData.h"
#include "platform/SavedTogether.h"
#include "state/LateSave.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "store/DiscountBonusReward.h"
#include "wardrobe/ItemPriceConfig.h"

using MyGame::Category;
using MyGame::GameVariables;
using Names = std::vector<std::string>;

namespace {

PlayerStateScriptObj& Player() { return ScriptableObjectHolder::instance.PlayerStateScriptObj; }

Names& BoughtIn(GameMode mode) {
  const bool apart = PlayerItems::GetGameMode(mode) == GameMode::SuperstarStudio;
  return apart ? Player().itemsUnlocked_SSS : Player().itemsUnlocked;
}

template <class Action>
void ForEachInventory(Action action) {
  for (const Category each : Categories::all)
    if (InventoryConfig* inventory = PlayerItems::GetInventoryConfig(each)) action(*inventory);
}

// What was bought stays unlocked, whatever became of the inventories' own files. Make-up that she has bought
// in Divorevar Aravov is hers everywhere, as it was when she bought it.
void UnlockBought() {
  std::unordered_set<std::string_view> bought;
  for (const Names* names : {&Player().itemsUnlocked, &Player().itemsUnlocked_SSS})
    bought.insert(names->begin(), names->end());
  ForEachInventory([&](InventoryConfig& inventory) {
    for (Table& row : inventory.tables)
      if (!row.IsUnlocked() && bought.contains(row.m_label)) row.UpdateStatus(true);
  });
}

void MarkUnlocked(std::vector<Table>& rows, std::string_view itemId) {
  const auto row = std::ranges::find(rows, itemId, &Table::m_scoreMap);
  if (row != rows.end()) row->UpdateStatus(true);
}

void CountVideo(Table& row) {
  row.UpdateVideoCount(1, Table::Count::Add);
  if (ZelqAdHelper::IsRvInterstitial())
    row.UpdateVideoCountInterstitial(1, Table::Count::Add);
  else
    row.UpdateVideoCountReward(1, Table::Count::Add);
  Player().tableProgression.AddOrUpdateVideoCount(row.GetCategory, row.index, row.VideoCount(),
                                                  row.VideoCount_Rewarded(), row.VideoCount_Interstitial());
}

void UnlockByVideos(Table& row) {
  row.UpdateStatus(true);
  Player().tableProgression.ItemUnlocked(row.GetCategory, row.index, true);
}

const Table* RowOf(std::string_view itemID) {
  InventoryConfig* inventory =
      PlayerItems::GetInventoryConfig(GameVariables::GetCategoryFromItemName(itemID));
  return inventory ? inventory->GetTable(itemID) : nullptr;
}

void SaveItemsWith(void (&savePlayer)(bool toCloud)) {
  const Preferences::OneSave step;
  savePlayer(true);
  PlayerItems::SaveItemJsons();
  SaveWhenThereIsRoom(PlayerItems::SaveItemJsons);
}

}  // namespace

GameMode PlayerItems::GetGameMode(GameMode gameMode) {
  if (const SetMode* set = SetMode::Of(gameMode)) return set->PlayedAs(set->SelectedLevel());
  return gameMode == GameMode::Voting ? GameMode::SuperstarStudio : gameMode;
}

bool PlayerItems::IsItemUnlockedByCoin(std::string_view itemID, GameMode gameMode) {
  const Names& bought = BoughtIn(gameMode);
  if (Holds(bought, itemID)) return true;
  // Then it may be hers by the name that it has in another theme.
  const Table* row = RowOf(itemID);
  if (!row || !row->HasTwins() || !row->IsUnlocked()) return false;
  return std::ranges::any_of(GetInventoryConfig(row->GetCategory)->tables, [&](const Table& twin) {
    return twin.PieceName() == row->PieceName() && Holds(bought, twin.m_label);
  });
}
void PlayerItems::SetItemUnlockedByCoin(std::string_view itemID, GameMode gameMode) {
  BetterList::AddSafely(BoughtIn(gameMode), std::string(itemID));
}
bool PlayerItems::IsItemUnlocked(std::string_view itemName, GameMode gameMode) {
  return IsItemUnlockedByCoin(itemName, gameMode);
}
Names& PlayerItems::GetAllItemUnlockedByCoin(GameMode gameMode) {
  return gameMode == GameMode::SuperstarStudio ? Player().itemsUnlocked_SSS : Player().itemsUnlocked;
}

bool PlayerItems::IsItemUnlockedByTime(std::string_view itemID) {
  return Holds(Player().relevantFreeItemUnlocked, itemID);
}
bool PlayerItems::IsItemUnlockedByVideo(std::string_view itemID) {
  return Holds(Player().relevantFreeVideoUnlocked, itemID);
}
bool PlayerItems::IsItemUnlockedByTicket(std::string_view itemID) {
  return Holds(Player().relevantFreeTicketUnlocked, itemID);
}
void PlayerItems::SetRelevantFreeunlocked(std::string_view itemID) {
  BetterList::AddSafely(Player().relevantFreeItemUnlocked, std::string(itemID));
}
void PlayerItems::SetRelevantFreeunlockedByVideo(std::string_view itemID) {
  BetterList::AddSafely(Player().relevantFreeVideoUnlocked, std::string(itemID));
}
void PlayerItems::SetRelevantFreeUnlockedByTicket(std::string_view itemID) {
  BetterList::AddSafely(Player().relevantFreeTicketUnlocked, std::string(itemID));
}

std::string PlayerItems::PieceName(std::string_view itemID) {
  const Table* row = RowOf(itemID);
  return row ? row->PieceName() : std::string(itemID);
}

InventoryConfig* PlayerItems::GetInventoryConfig(Category category) {
  return InventoryConfig::Of(category).get();
}

std::vector<Table>& PlayerItems::GetSourceTable(Category category, bool considerMode) {
  static std::vector<Table> none;
  SpecialEventLevelsData* levels = considerMode ? SetMode::LevelsOf(GameDatas::instance.GameMode) : nullptr;
  if (std::vector<Table>* own = levels ? levels->GetSourceTable(category) : nullptr) return *own;
  InventoryConfig* inventory = GetInventoryConfig(category);
  return inventory ? inventory->tables : none;
}
std::vector<Table>& PlayerItems::GetTableByCategory(std::string_view category, bool considerMode) {
  return GetSourceTable(GameVariables::GetCategoryByName(ToLower(category)), considerMode);
}
Table* PlayerItems::GetTable(Category category, std::string_view label) {
  std::vector<Table>& rows = GetSourceTable(category, true);
  return FindBy(rows, label, &Table::m_label);
}

void PlayerItems::ParseItemJsons() {
  ForEachInventory([](InventoryConfig& inventory) { inventory.InitConfig(*tableProgression); });
  if (ZelqGameConstants::APPLICATION_VERSION() > ZelqGameConstants::INSTALLED_VERSION)
    InventoryConfig::UpdateScenario(ZelqGameConstants::INSTALLED_VERSION);
  UnlockBought();
  SaveItemJsons();
}

void PlayerItems::UpdateLockedItems() {
  ForEachInventory([](InventoryConfig& inventory) {
    if (inventory.category == Category::Hair || inventory.category == Category::Skintone) return;
    for (Table& row : inventory.tables) row.UpdateFromProgressionData(*tableProgression);
  });
  UnlockBought();
  SaveItemJsons();
}

void PlayerItems::SaveItemJsons() {
  ForEachInventory([](InventoryConfig& inventory) { inventory.SaveLocal(); });
}

void PlayerItems::UnlockItem(std::string_view category, std::string_view itemId, bool saveData) {
  const ItemPriceConfig& prices = Zelq::GameManager::m_itemPriceConfig;
  const Category kind = GameVariables::GetCategoryByName(ToLower(category));
  if (const LockedItemCategory* price = prices.GetItemCost(kind, itemId))
    ZelqGameConstants::TotalClosetValue += price->currencyValue;
  ++ZelqGameConstants::OutfitUnlockCount;

  // An event's rows share the progress of the game's own, so these will do for every item.
  MarkUnlocked(GetSourceTable(kind, false), itemId);
  if (saveData) SaveItemJsons();
}

void PlayerItems::UnlockItemPerCanvas(Category category, const Names& itemList) {
  for (const std::string& name : itemList) {
    SetItemUnlockedByCoin(name, GameMode::NONE);
    MarkUnlocked(GetSourceTable(category, false), name);
  }
  SaveItemsWith(ZelqPlayerState::Save);
}

void PlayerItems::UpdateVideoCountInTable(Category category, std::string_view itemId, int totalCount) {
  UpdateRelayVideoCountInTable(category, itemId, totalCount, 0);
}
void PlayerItems::UpdateRelayVideoCountInTable(Category category, std::string_view itemId, int totalCount,
                                               int itemCost) {
  Table* row = GetTable(category, itemId);
  if (!row) return;
  CountVideo(*row);
  if (row->VideoCount() >= totalCount) {
    if (Zelq::DiscountBonusReward::Handler::CanShowDiscountVideo(GameDatas::instance.GameMode))
      row->UpdateDiscountApplied(true);
    if (itemCost < 1) UnlockByVideos(*row);
  }
  SaveItemsWith(GameDataManager::SavePlayerData);
}
