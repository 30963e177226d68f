#include "wardrobe/InventoryConfig.h"

#include "base/Find.h"
#include "base/Json.h"
#include "base/Log.h"
#include "base/Saturate.h"
#include "core/GameDatas.h"
#include "engine/PreparedData.h"
#include "platform/Files.h"
#include "platform/PackedText.h"
#include "platform/SavedTogether.h"
#include "wardrobe/ItemId.h"

namespace {

// The file's own short names.
struct LocalProgression {
  int ID = 0, V = 0, RV = 0, IRV = 0, unlck = 0, dis = 0;
  FIELDS(ID, V, RV, IRV, unlck, dis)
};
struct LocalData {
  MyGame::Category type = MyGame::Category::Dress;
  std::vector<LocalProgression> datas;
  FIELDS(type, datas)
};

TableProgression::TableData GetTableData(const LocalData& data) {
  TableProgression::TableData table{data.type, {}};
  for (const LocalProgression& each : data.datas) {
    TableProgression::ProgressionData& item = table.GetProgressionData(each.ID);
    item.isDiscountApplied = each.dis == 1;
    item.isUnlocked = each.unlck == 1;
    item.totalVideo = SaturatedSum(item.totalVideo, each.V);
    item.totalVideo_RV = SaturatedSum(item.totalVideo_RV, each.RV);
    item.totalVideo_IRV = SaturatedSum(item.totalVideo_IRV, each.IRV);
  }
  return table;
}

LocalData GetLocalData(const TableProgression::TableData& table) {
  LocalData data{table.itemType, {}};
  for (const TableProgression::ProgressionData& each : table.itemDatas) {
    data.datas.push_back({each.itemId, each.totalVideo, each.totalVideo_RV, each.totalVideo_IRV,
                          each.isUnlocked ? 1 : 0, each.isDiscountApplied ? 1 : 0});
  }
  return data;
}

}  // namespace

static std::string FileOf(MyGame::Category category) { return "Inventory/" + std::string(NameOf(category)); }

std::shared_ptr<InventoryConfig> InventoryConfig::Of(MyGame::Category category) {
  return Resources::Data<InventoryConfig>(FileOf(category));
}
Request<Nothing> InventoryConfig::Prepare(MyGame::Category category) {
  return Resources::Prepare<InventoryConfig>(FileOf(category));
}

void InventoryConfig::InitConfig(const TableProgression& playersCopy) {
  localProgressionData_ = {category, {}};
  // On a full disk a damaged file may have been set aside without a new one in its place.
  const bool isRead = LoadData();
  InitTable();
  if (!isRead) {
    for (Table& row : tables) row.UpdateFromProgressionData(playersCopy);
    CanSaveLocal();
  }
  SaveLocal();
  initialized_ = true;
}

// False: there is no file that can be read.
bool InventoryConfig::LoadData() {
  const std::string file = "Inventory/" + inventoryFileName + ".bin";
  const std::optional<std::string> bytes = Files::Data().Read(file);
  if (!bytes) return false;
  LocalData data;
  const std::optional<std::string> json = UnpackText(*bytes);
  if (json && FromJson(data, *json)) {
    localProgressionData_ = GetTableData(data);
    return true;
  }
  LogError("the progress in " + file + " can't be read");
  Files::Data().SetAside(file);
  return false;
}

void InventoryConfig::InitTable() {
  for (Table& row : tables) {
    row.SetPaths();
    localProgressionData_.GetProgressionData(row.index);
  }
  // Only now, as new records may move the others.
  for (Table& row : tables) {
    const int number = ItemId::NumberOf(row.PieceName());
    TableProgression::ProgressionData& data = localProgressionData_.GetProgressionData(number);
    if (number != row.index) data.Join(localProgressionData_.GetProgressionData(row.index));
    row.InitLocalData(data, *this);
  }
}

Table* InventoryConfig::GetTable(std::string_view label) { return FindBy(tables, label, &Table::m_label); }

TableProgression::TableData InventoryConfig::ProgressOfEach() {
  TableProgression::TableData each = localProgressionData_;
  for (const Table& row : tables) {
    if (!row.HasTwins()) continue;
    TableProgression::ProgressionData& own = each.GetProgressionData(row.index);
    own = localProgressionData_.GetProgressionData(row.ProgressNumber());
    own.itemId = row.index;
  }
  return each;
}

void InventoryConfig::SaveLocal() {
  if (savePending_) SaveData();
}

void InventoryConfig::SaveData(std::function<void()> then) {
  // Like the player's record, which has the price of what is unlocked here.
  savePending_ = !GameDatas::DiskSpaceAvailable();
  if (savePending_) return;
  const auto end = [this, then = std::move(then)](bool written) {
    if (!written)
      savePending_ = true;
    else if (then)
      then();
  };
  const auto make = [copy = GetLocalData(ProgressOfEach())] { return PackText(ToJson(copy)); };
  Preferences::SaveWith({{"Inventory/" + inventoryFileName + ".bin", make}}, end);
}

void InventoryConfig::UpdateScenario(float installedVersion) {
  constexpr float firstWithoutLostDiscounts = 14.5f;
  for (const std::string& path : Resources::List("Inventory")) {
    const auto inventory = Resources::Data<InventoryConfig>(path);
    if (!inventory || !inventory->initialized_) continue;
    inventory->UpdateConfigTableData();
    if (installedVersion < firstWithoutLostDiscounts) inventory->HandleUpdateForRVDRelay();
    inventory->SaveLocal();
  }
}

void InventoryConfig::UpdateConfigTableData() {
  const std::string file = inventoryFileName + ".json";
  const std::optional<std::string> text = Files::Data().Read(file);
  if (!text) return;
  const Json catalogue = Json::Parse(*text);
  if (!catalogue.IsObject()) return Files::Data().SetAside(file);
  for (const auto& [name, member] : catalogue.members()) {
    Table old;
    old.UpdateTableData(member);
    Table* row = GetTable(old.m_label);
    if (!row) continue;
    // Progress made since then is never taken away.
    if (old.m_status == "unlocked") row->UpdateStatus(true);
    if (old.OLD_videoCount > row->VideoCount())
      row->UpdateVideoCount(old.OLD_videoCount, Table::Count::Replace);
  }
  SaveData([file] { Files::Data().Delete(file); });
}

void InventoryConfig::HandleUpdateForRVDRelay() {
  for (Table& row : tables) {
    if (row.IsUnlocked() || !row.IsDiscountApplied()) continue;
    row.UpdateVideoCount(0, Table::Count::Replace);
    row.UpdateVideoCountReward(0, Table::Count::Replace);
    row.UpdateVideoCountInterstitial(0, Table::Count::Replace);
    row.UpdateDiscountApplied(false);
  }
}
