#include "core/data/GameDataManager.h"

#include <algorithm>
#include <array>
#include <stdexcept>

#include "base/Log.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/data/Categories.h"
#include "core/data/GameOutfits.h"
#include "core/data/GameVariables.h"
#include "engine/PreparedData.h"
#include "events/SetHandler.h"
#include "events/SetMode.h"
#include "events/SpecialEventLevelsData.h"
#include "levels/Mode.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"
#include "voting/VotingEventHandler.h"
#include "wardrobe/ModelDefaults.h"

std::string GameDataManager::BotScoreData;

namespace {

using MyGame::Category;
using Names = GameDataManager::Names;

// The others borrow their levels, or fetch them.
constexpr GameMode modesWithFiles[] = {GameMode::SinglePlayer, GameMode::Multiplayer,
                                       GameMode::SuperstarStudio};

LevelTables& TablesOf(GameMode mode) { return Mode::Of(mode).Tables(); }
const SpecialEventLevelsData* LevelsPlayed() { return SetMode::LevelsOf(GameDatas::instance.GameMode); }

std::vector<float> botScoreFactors;
std::array<std::shared_ptr<OutfitDatas>, Categories::count> outfits;

struct HairPurchase {
  Names type, videoCount, currencyType, currencyAmount;
  FIELDS(type, videoCount, currencyType, currencyAmount)
} hairPurchase;

std::string TextOf(std::string_view path) {
  const std::optional<std::string> text = Resources::Text(path);
  if (!text) throw std::runtime_error("there is no table \"" + std::string(path) + "\"");
  return *text;
}

Json ObjectIn(std::string_view json) {
  Json object = Json::Parse(json);
  if (!object.IsObject()) throw std::runtime_error("a table is no JSON object");
  return object;
}

std::vector<float> GetFloatList(const Json& table, std::string_view key) {
  std::vector<float> numbers;
  for (const Json& item : table[key].items()) numbers.push_back(static_cast<float>(item.Number()));
  if (numbers.empty()) throw std::runtime_error("a table has no " + std::string(key));
  return numbers;
}

// A decimal number in a text. Without one it is the first version.
float GetJsonVersion(const Json& table) {
  return table["version"] ? ParseFloat(table["version"].Text()).value_or(0) : 1;
}
void Remember(const auto& highest, const Json& table) { highest = std::max(*highest, GetJsonVersion(table)); }

void Overwrite(GameMode mode, std::vector<float> LevelTables::*list, std::string_view key,
               std::string_view json, const auto& version, const auto& versionOfDuels) {
  if (!std::ranges::count(modesWithFiles, mode)) return;
  const Json table = ObjectIn(json);
  TablesOf(mode).*list = GetFloatList(table, key);
  if (mode == GameMode::SinglePlayer) Remember(version, table);
  if (mode == GameMode::Multiplayer) Remember(versionOfDuels, table);
}

void ReadLevelOrder(GameMode mode) {
  const Json table = ObjectIn(TextOf(TablesOf(mode).files.order));
  std::vector<int> order = ZelqGameConstants::GetIntList(table, "event_no");
  if (order.empty()) throw std::runtime_error("a level order is empty");
  TablesOf(mode).order = std::move(order);
  if (mode == GameMode::SinglePlayer) Remember(ZelqGameConstants::SinglePlayerLevelOrderDataVersion, table);
}

void ReadTablesOf(GameMode mode) {
  LevelTables& tables = TablesOf(mode);
  Guarded(tables.files.coins,
          [&] { GameDataManager::OverwriteCoinMultiplierData(TextOf(tables.files.coins), mode); });
  Guarded(tables.files.scores,
          [&] { GameDataManager::OverwriteScoreMultiplierData(TextOf(tables.files.scores), mode); });
  Guarded(tables.files.order, [&] { ReadLevelOrder(mode); });
  Guarded(tables.files.headers, [&] {
    tables.headers = ZelqGameConstants::GetIntList(ObjectIn(TextOf(tables.files.headers)), "header_no");
  });
  tables.catalogue = Resources::Data<EventsContestScriptableObject>(tables.files.catalogue);
  if (!tables.catalogue || !tables.catalogue->CheckEventDataList())
    LogError(std::string("there are no levels in ") + tables.files.catalogue);
}

std::string OutfitFile(size_t category) {
  return "Outfit/" + std::string(MyGame::GameVariables::GetCategoryName(static_cast<Category>(category)));
}

}  // namespace

void GameDataManager::Init() {
  for (const GameMode mode : modesWithFiles) ReadTablesOf(mode);
  Guarded("hair colours", [] { FromJson(hairPurchase, TextOf("HairColorPurchase")); });
  for (size_t i = 0; i < outfits.size(); ++i) outfits[i] = Resources::Data<OutfitDatas>(OutfitFile(i));
  Guarded("opponents' scores", [] {
    BotScoreData = TextOf("multiplayer_bot_score_controller");
    OverwriteMultiplayerBotScoreControllerData(BotScoreData);
  });
  GameDatas::instance.ReadToggles();
}

std::vector<Request<Nothing>> GameDataManager::ReadAhead() {
  std::vector<Request<Nothing>> files;
  for (const GameMode mode : modesWithFiles)
    files.push_back(Resources::Prepare<EventsContestScriptableObject>(TablesOf(mode).files.catalogue));
  for (size_t i = 0; i < outfits.size(); ++i) files.push_back(Resources::Prepare<OutfitDatas>(OutfitFile(i)));
  return files;
}

const EventsContestScriptableObject& GameDataManager::EventsContest(GameMode gameMode) {
  const Mode& mode = Mode::Of(gameMode);
  const bool borrows = gameMode == GameMode::SpecialChallenge && !mode.Tables().catalogue;
  return (borrows ? Mode::Of(mode.PlayedAs(mode.SelectedLevel())) : mode).Catalogue();
}
const std::vector<int>& GameDataManager::GetLevelOrderList(GameMode gameMode) {
  return TablesOf(gameMode).order;
}
int GameDataManager::GetLevelOrder(GameMode gameMode, int index) {
  if (gameMode == GameMode::Voting) return Zelq::Voting::VotingEventHandler::GetLevelOrder();
  return Mode::Of(gameMode).LevelAt(index);
}
int GameDataManager::GetIndexLevelOrder(GameMode gameMode, int level) {
  return Mode::Of(gameMode).PositionOf(level);
}
float GameDataManager::GetCoinMultiplierForLevel(int level, GameMode gameMode) {
  return Mode::Of(gameMode).CoinMultiplier(level);
}
float GameDataManager::GetScoreMultiplier(int level, GameMode gameMode) {
  return Mode::Of(gameMode).ScoreMultiplier(level);
}

float GameDataManager::GetMultiplayerBotScoreControllerDataForLevel(int levelNum) {
  const auto position = static_cast<size_t>(levelNum);
  return position < botScoreFactors.size() ? botScoreFactors[position] : 0.9f;
}

int GameDataManager::GetEventHeaderDataForLevel(GameMode gameMode, int levelNum) {
  if (!std::ranges::count(modesWithFiles, gameMode)) return 0;
  const std::vector<int>& headers = TablesOf(gameMode).headers;
  const auto position = static_cast<size_t>(levelNum);
  return position < headers.size() ? headers[position] : 0;
}

const Names& GameDataManager::GetTaggedItemsForLevel(int levelNumber, GameMode gameMode,
                                                     std::string_view tag) {
  if (const SpecialEventLevelsData* levels = SetMode::NewLevelsOf(gameMode))
    return levels->GetTaggedItems(levelNumber, tag);
  const CatalogueRow row = Mode::Of(gameMode).Row(levelNumber);
  return row.catalogue.GetHotPerfectData(row.id, tag);
}
const Names& GameDataManager::GetHotItemsForLevel(int level, GameMode mode) {
  return GetTaggedItemsForLevel(level, mode, "Hot");
}
const Names& GameDataManager::GetPefectItemsForLevel(int level, GameMode mode) {
  return GetTaggedItemsForLevel(level, mode, "Perfect");
}
const Names& GameDataManager::getRelevantItemsForLevel(int level, GameMode mode) {
  return GetTaggedItemsForLevel(level, mode, "Relevant");
}

const OutfitDatas& GameOutfits(MyGame::Category category) {
  static const OutfitDatas none;
  const auto index = static_cast<size_t>(category);
  return index < outfits.size() && outfits[index] ? *outfits[index] : none;
}
const OutfitDatas& GameDataManager::GetOutfitData(MyGame::Category category) {
  const OutfitDatas* own = LevelsPlayed() ? LevelsPlayed()->getOutfitData(category) : nullptr;
  return own ? *own : GameOutfits(category);
}
const OutfitInfo* GameDataManager::GetOutfitInfo(MyGame::Category category, std::string_view outfitId) {
  return GetOutfitData(category).GetOutfitInfo(outfitId);
}
std::string GameDataManager::GetOutfitLayerName(MyGame::Category category, std::string_view outfitId) {
  const OutfitInfo* info = GetOutfitInfo(category, outfitId);
  return info ? info->layerName : std::string();
}
std::string GameDataManager::GetOutfitPlacement(MyGame::Category category, std::string_view outfitId) {
  const OutfitInfo* info = GetOutfitInfo(category, outfitId);
  return info ? info->placement : std::string();
}

void GameDataManager::GetRandomSkintoneAndInner(std::string_view model) {
  const SpecialEventLevelsData* levels = LevelsPlayed();
  if (levels && SetHandler::Played()->Current()->IsExclusive()) {
    ZelqGameConstants::CurrentSkintone = levels->skintoneRange.Any();
    ZelqGameConstants::CurrentInnerWear = levels->innerwearRange.Any();
    return;
  }
  const int level = ZelqPlayerState::SelectedEventID;
  GameMode mode = GameDatas::instance.GameMode;
  const CatalogueRow row = levels ? SetMode::Of(mode)->BaseRow(level) : Mode::Played().Row(level);
  if (mode == GameMode::SpecialChallenge) mode = row.owner;
  const MyGame::SubCategory theme = row.catalogue.SubCategory(row.id);
  if (const auto skintones = Resources::Data<DefaultSkintoneConfig>("DefaultSkintoneConfig"))
    ZelqGameConstants::CurrentSkintone = skintones->GetDefaultSkintone(model, theme, mode);
  if (const auto innerwear = Resources::Data<DefaultInnerWearConfig>("DefaultInnerWearConfig"))
    ZelqGameConstants::CurrentInnerWear = innerwear->GetDefaultInnerWear(model, theme, mode);
}

Names GameDataManager::GetHairPurchaseData(int itemID, std::string_view tag) {
  if (Names own = LevelsPlayed() ? LevelsPlayed()->GetHairPurchaseData(itemID, tag) : Names(); !own.empty())
    return own;
  // Events and challenges ask by the hair's number, but the game's own table counts from 0.
  if (SetMode::Of(GameDatas::instance.GameMode)) --itemID;
  const Field* field = hairPurchase.Fields().Find(tag);
  if (!field) return {};
  const Names& entries = *static_cast<const Names*>(field->In(&hairPurchase));
  if (entries.empty()) return {};
  const auto index = static_cast<size_t>(itemID);
  return Split(entries[index < entries.size() ? index : 0], ",");
}

void GameDataManager::OverwriteCoinMultiplierData(std::string_view json, GameMode gameMode) {
  Overwrite(gameMode, &LevelTables::coinMultipliers, "coin_multiplier_per_level", json,
            ZelqGameConstants::CoinMultiplierDataVersion,
            ZelqGameConstants::MultiplayerCoinMultiplierDataVersion);
}
void GameDataManager::OverwriteScoreMultiplierData(std::string_view json, GameMode gameMode) {
  Overwrite(gameMode, &LevelTables::scoreMultipliers, "score_multiplier_per_level", json,
            ZelqGameConstants::ScoreMultiplierDataVersion,
            ZelqGameConstants::MultiplayerScoreMultiplierDataVersion);
}

void GameDataManager::OverwriteMultiplayerBotScoreControllerData(std::string_view json) {
  botScoreFactors = GetFloatList(ObjectIn(json), "bot_score_controller");
}

void GameDataManager::SaveGameData() { ScriptableObjectHolder::instance.SaveGameData(); }
void GameDataManager::SavePlayerData(bool shouldSaveToCloud) {
  ScriptableObjectHolder::instance.SavePlayerState(shouldSaveToCloud);
}
