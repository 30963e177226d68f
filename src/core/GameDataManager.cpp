/*
 * Init reads the tables of three modes, the outfits, the hair prices and the opponents' score
 * factors into variables of this file, and the getters answer from these by level, mode or
 * category. Modes without tables of their own are led to one of the three by TablesOf. The
 * Overwrite methods replace a table with newer JSON; they throw on a bad one before they assign,
 * so the former table stays. Where a table is missing or too short, a getter falls back to its
 * last entry or to a fixed value.
 */
#include "core/GameDataManager.h"

#include <algorithm>
#include <array>
#include <stdexcept>

#include "base/Log.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/GameVariables.h"
#include "engine/PreparedData.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/TextLocalization.h"
#include "wardrobe/ModelDefaults.h"

std::string GameDataManager::BotScoreData;

namespace {

using MyGame::Category;
using Names = GameDataManager::Names;

// The modes with levels of their own. The others borrow theirs.
struct ModeTables {
  // Paths in the app's resources. The members below hold what was read from them and are empty
  // until Init.
  const char *coinFile, *scoreFile, *orderFile, *headerFile, *contestFile;
  std::vector<float> coinMultipliers = {}, scoreMultipliers = {};
  std::vector<int> levelOrder = {}, eventHeaders = {};
  // EventsContest hands out references into this object, so they are good only as long as the
  // pointer isn't replaced.
  std::shared_ptr<EventsContestScriptableObject> contest = {};
};
ModeTables singlePlayer{"CoinMultiplier/coinMultiplierDataUrl", "ScoreMultiplier/scoreMultiplierDataUrl",
                        "LevelOrder/single_player_level_order", "EventHeader/singleplayer_eventheader",
                        "EventsContest/OfflineContest"};
ModeTables multiplayer{"CoinMultiplier/multiplayer_coin_multiplier_url",
                       "ScoreMultiplier/multiplayer_score_multiplier", "LevelOrder/multi_player_level_order",
                       "EventHeader/multiplayer_eventheader", "EventsContest/OnlineContest"};
ModeTables superStarStudio{"CoinMultiplier/superstarstudio_coin_multiplier",
                           "ScoreMultiplier/superstarstudio_score_multiplier",
                           "LevelOrder/superstar_studio_level_order",
                           "EventHeader/superstarstudio_eventheader", "EventsContest/SuperStarSudioContest"};

ModeTables& TablesOf(GameMode mode) {
  if (mode == GameMode::Multiplayer) return multiplayer;
  // Voting shares the tables of the superstar studio. Every mode not named here, special events
  // among them, gets those of the single player.
  return mode == GameMode::SuperstarStudio || mode == GameMode::Voting ? superStarStudio : singlePlayer;
}

std::vector<float> botScoreFactors;
// One place for each category that comes before Makeup in the enumeration, with the category's
// number as the index. An entry is null when its file couldn't be had.
std::array<std::shared_ptr<OutfitDatas>, static_cast<size_t>(Category::Makeup)> outfits;

// The names of these members are also the tags by which GetHairPurchaseData finds them, so
// renaming one changes what callers must ask for.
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

std::vector<float> Floats(const Json& table, std::string_view key) {
  std::vector<float> numbers;
  for (const Json& item : table[key].items()) numbers.push_back(static_cast<float>(item.Number()));
  // A missing key looks the same as an empty list. Throwing here keeps a good table from being
  // replaced by nothing.
  if (numbers.empty()) throw std::runtime_error("a table has no " + std::string(key));
  return numbers;
}

// A decimal number in a text. Without one it is the first version.
float VersionOf(const Json& table) {
  // "1.5" gives 1.5, and a text that is no number gives 0. The 1 is for tables that don't name a
  // version at all.
  return table["version"] ? ParseFloat(table["version"].Text()).value_or(0) : 1;
}
// `highest` is a handle on a stored value: the star reads it and the assignment writes it. An
// older table therefore never lowers the version.
void Remember(const auto& highest, const Json& table) { highest = std::max(*highest, VersionOf(table)); }

// Tables may be shorter than a mode has levels: the last entry counts for the rest.
template <class T>
T AtOrLast(const std::vector<T>& list, int position, T otherwise) {
  if (list.empty()) return otherwise;
  // With 50 entries, position 80 gives the entry at 49, and a negative position gives the first.
  return list[std::min(static_cast<size_t>(std::max(position, 0)), list.size() - 1)];
}

void ReadLevelOrder(GameMode mode) {
  const Json table = ObjectIn(TextOf(TablesOf(mode).orderFile));
  std::vector<int> order = ZelqGameConstants::GetIntList(table, "event_no");
  // Checked before the assignment, so an empty order leaves the former one in use.
  if (order.empty()) throw std::runtime_error("a level order is empty");
  TablesOf(mode).levelOrder = std::move(order);
  if (mode == GameMode::SinglePlayer) Remember(ZelqGameConstants::SinglePlayerLevelOrderDataVersion, table);
}

void ReadTablesOf(GameMode mode) {
  ModeTables& tables = TablesOf(mode);
  // Each table has a guard of its own, so that trouble with one is dealt with apart from the
  // others.
  Guarded(tables.coinFile,
          [&] { GameDataManager::OverwriteCoinMultiplierData(TextOf(tables.coinFile), mode); });
  Guarded(tables.scoreFile,
          [&] { GameDataManager::OverwriteScoreMultiplierData(TextOf(tables.scoreFile), mode); });
  Guarded(tables.orderFile, [&] { ReadLevelOrder(mode); });
  Guarded(tables.headerFile, [&] {
    tables.eventHeaders = ZelqGameConstants::GetIntList(ObjectIn(TextOf(tables.headerFile)), "header_no");
  });
  tables.contest = Resources::Data<EventsContestScriptableObject>(tables.contestFile);
  // Only logged: the contest is kept, and EventsContest puts an empty one in place of a null.
  if (!tables.contest || !tables.contest->CheckEventDataList())
    LogError(std::string("there are no levels in ") + tables.contestFile);
}

std::string OutfitFile(size_t category) {
  return "Outfit/" + std::string(MyGame::GameVariables::GetCategoryName(static_cast<Category>(category)));
}

}  // namespace

void GameDataManager::Init() {
  for (const GameMode mode : {GameMode::SinglePlayer, GameMode::Multiplayer, GameMode::SuperstarStudio})
    ReadTablesOf(mode);
  Guarded("hair colours", [] { FromJson(hairPurchase, TextOf("HairColorPurchase")); });
  for (size_t i = 0; i < outfits.size(); ++i) outfits[i] = Resources::Data<OutfitDatas>(OutfitFile(i));
  // The raw text is kept in BotScoreData as well, and is set before it is parsed. Later calls of
  // the Overwrite method change the factors but not this text.
  Guarded("opponents' scores", [] {
    BotScoreData = TextOf("multiplayer_bot_score_controller");
    OverwriteMultiplayerBotScoreControllerData(BotScoreData);
  });
  GameDatas::instance.ReadToggles();
}

std::vector<Request<Nothing>> GameDataManager::ReadAhead() {
  std::vector<Request<Nothing>> files;
  // These are the files that Init takes through Resources::Data, so both must use the same paths;
  // OutfitFile serves the two for that reason. The JSON tables aren't among them.
  for (const ModeTables* mode : {&singlePlayer, &multiplayer, &superStarStudio})
    files.push_back(Resources::Prepare<EventsContestScriptableObject>(mode->contestFile));
  for (size_t i = 0; i < outfits.size(); ++i) files.push_back(Resources::Prepare<OutfitDatas>(OutfitFile(i)));
  return files;
}

const EventsContestScriptableObject& GameDataManager::EventsContest(GameMode gameMode) {
  // Stands in for a contest that couldn't be read, so callers get a valid reference and needn't
  // check for null.
  static const EventsContestScriptableObject none;
  const auto& contest = TablesOf(gameMode).contest;
  return contest ? *contest : none;
}

const std::vector<int>& GameDataManager::GetLevelOrderList(GameMode gameMode) {
  return TablesOf(gameMode).levelOrder;
}

// What the order of multiplayer adds to the ids.
static int OffsetOf(GameMode gameMode) { return gameMode == GameMode::Multiplayer ? 1 : 0; }

int GameDataManager::GetLevelOrder(GameMode gameMode, int index) {
  // In multiplayer an entry of 7 means level 6. Past the end of the order the last entry repeats.
  return AtOrLast(GetLevelOrderList(gameMode), index, 0) - OffsetOf(gameMode);
}

int GameDataManager::GetIndexLevelOrder(GameMode gameMode, int level) {
  const std::vector<int>& order = GetLevelOrderList(gameMode);
  // The way back from GetLevelOrder: in multiplayer level 6 is looked up as 7. If a level occurs
  // twice, its first position counts. An unknown level gives 0, which can't be told from the first
  // position.
  const auto found = std::ranges::find(order, level + OffsetOf(gameMode));
  return found == order.end() ? 0 : static_cast<int>(found - order.begin());
}

float GameDataManager::GetCoinMultiplierForLevel(int level, GameMode gameMode) {
  return AtOrLast(TablesOf(gameMode).coinMultipliers, level, 1.f);
}

float GameDataManager::GetScoreMultiplier(int level, GameMode gameMode) {
  // Has to come before the lookup, because TablesOf would lend these modes the multipliers of the
  // single player.
  if (gameMode == GameMode::SpecialEvents || gameMode == GameMode::SpecialChallenge) return 1;
  return AtOrLast(TablesOf(gameMode).scoreMultipliers, level, 1.f);
}

float GameDataManager::GetMultiplayerBotScoreControllerDataForLevel(int levelNum) {
  // A negative level becomes a huge number here and fails the range check like one past the end.
  // Unlike the multipliers, the last factor isn't carried on; such levels get 0.9.
  const auto position = static_cast<size_t>(levelNum);
  return position < botScoreFactors.size() ? botScoreFactors[position] : 0.9f;
}

int GameDataManager::GetEventHeaderDataForLevel(GameMode gameMode, int levelNum) {
  // Relies on the order of the enumeration. Modes outside this range have no headers and get 0,
  // where TablesOf would lend them those of another mode.
  if (gameMode < GameMode::SinglePlayer || gameMode > GameMode::SuperstarStudio) return 0;
  const std::vector<int>& headers = TablesOf(gameMode).eventHeaders;
  const auto position = static_cast<size_t>(levelNum);
  return position < headers.size() ? headers[position] : 0;
}

const Names& GameDataManager::GetTaggedItemsForLevel(int levelNumber, GameMode gameMode,
                                                     std::string_view tag) {
  return EventsContest(gameMode).GetHotPerfectData(levelNumber, tag);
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

const OutfitDatas& GameDataManager::GetOutfitData(MyGame::Category category) {
  static const OutfitDatas none;
  const auto index = static_cast<size_t>(category);
  // Covers both a category beyond the table and an outfit file that wasn't found. The getters
  // below search the empty one instead of a null.
  return index < outfits.size() && outfits[index] ? *outfits[index] : none;
}
const OutfitInfo* GameDataManager::GetOutfitInfo(MyGame::Category category, std::string_view outfitId) {
  return GetOutfitData(category).GetOutfitInfo(outfitId);
}
std::string GameDataManager::GetOutfitLayerName(MyGame::Category category, std::string_view outfitId) {
  const OutfitInfo* info = GetOutfitInfo(category, outfitId);
  // An outfit that isn't listed gives an empty name; AppliedItems stores the placement from the
  // method below in the same way, empty or not.
  return info ? info->layerName : std::string();
}
std::string GameDataManager::GetOutfitPlacement(MyGame::Category category, std::string_view outfitId) {
  const OutfitInfo* info = GetOutfitInfo(category, outfitId);
  return info ? info->placement : std::string();
}

void GameDataManager::GetRandomSkintoneAndInner(std::string_view model) {
  const GameMode mode = GameDatas::instance.GameMode;
  // The theme is that of the selected event in the contest of the current mode, so both must be
  // set before this is called.
  const MyGame::SubCategory theme = EventsContest(mode).SubCategory(ZelqPlayerState::SelectedEventID);
  // Without its configuration a setting keeps its present value, and the other one is still made.
  if (const auto skintones = Resources::Data<DefaultSkintoneConfig>("DefaultSkintoneConfig"))
    ZelqGameConstants::CurrentSkintone = skintones->GetDefaultSkintone(model, theme, mode);
  if (const auto innerwear = Resources::Data<DefaultInnerWearConfig>("DefaultInnerWearConfig"))
    ZelqGameConstants::CurrentInnerWear = innerwear->GetDefaultInnerWear(model, theme, mode);
}

Names GameDataManager::GetHairPurchaseData(int itemID, std::string_view tag) {
  // The tag is the name of a member of HairPurchase, such as "videoCount". Another tag gives an
  // empty list.
  const Field* field = hairPurchase.Fields().Find(tag);
  if (!field) return {};
  const Names& entries = *static_cast<const Names*>(field->In(&hairPurchase));
  if (entries.empty()) return {};
  const auto index = static_cast<size_t>(itemID);
  // An id beyond the list, or a negative one, takes the first entry. An entry "5,10" comes back as
  // two texts, "5" and "10".
  return Split(entries[index < entries.size() ? index : 0], ",");
}

void GameDataManager::OverwriteCoinMultiplierData(std::string_view json, GameMode gameMode) {
  const Json table = ObjectIn(json);
  // The whole table is read before the old one is replaced. A version is remembered below for
  // single player and multiplayer only; the superstar studio has none.
  TablesOf(gameMode).coinMultipliers = Floats(table, "coin_multiplier_per_level");
  if (gameMode == GameMode::SinglePlayer) Remember(ZelqGameConstants::CoinMultiplierDataVersion, table);
  if (gameMode == GameMode::Multiplayer)
    Remember(ZelqGameConstants::MultiplayerCoinMultiplierDataVersion, table);
}

void GameDataManager::OverwriteScoreMultiplierData(std::string_view json, GameMode gameMode) {
  const Json table = ObjectIn(json);
  // Replaces the list that GetScoreMultiplier reads, also for the modes that borrow it: a table
  // for the single player changes them all except the two special modes, which stay at 1.
  TablesOf(gameMode).scoreMultipliers = Floats(table, "score_multiplier_per_level");
  if (gameMode == GameMode::SinglePlayer) Remember(ZelqGameConstants::ScoreMultiplierDataVersion, table);
  if (gameMode == GameMode::Multiplayer)
    Remember(ZelqGameConstants::MultiplayerScoreMultiplierDataVersion, table);
}

void GameDataManager::OverwriteMultiplayerBotScoreControllerData(std::string_view json) {
  // Throws on a bad table before the factors are touched, so the opponents go on with the former
  // ones.
  botScoreFactors = Floats(ObjectIn(json), "bot_score_controller");
}

void GameDataManager::SaveGameData() { ScriptableObjectHolder::instance.SaveGameData(); }
void GameDataManager::SavePlayerData(bool shouldSaveToCloud) {
  ScriptableObjectHolder::instance.SavePlayerState(shouldSaveToCloud);
}
