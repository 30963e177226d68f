#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Request.h"
#include "core/data/GameTypes.h"
#include "levels/EventsContestScriptableObject.h"
#include "wardrobe/OutfitDatas.h"

// What the app knows by heart: each mode's levels with their order, prizes and difficulty, and how every item
// is worn. Also the game's own way to have the saved records written.
class GameDataManager {
 public:
  using Names = std::vector<std::string>;

  // Reads all tables. What can't be read leaves its list as it was.
  static void Init();
  // Has the large ones read off the frame.
  static std::vector<Request<Nothing>> ReadAhead();

  // ---- Levels. A level goes by its position in its mode's order, or by its id in the catalogue
  static const EventsContestScriptableObject& EventsContest(GameMode gameMode);
  // Multiplayer has the ids plus one.
  static const std::vector<int>& GetLevelOrderList(GameMode gameMode);
  static int GetLevelOrder(GameMode gameMode, int index);
  // 0 for an id that isn't in the order.
  static int GetIndexLevelOrder(GameMode gameMode, int level);
  static float GetCoinMultiplierForLevel(int level, GameMode gameMode);
  static float GetScoreMultiplier(int level, GameMode gameMode);
  static float GetMultiplayerBotScoreControllerDataForLevel(int levelNum);
  static int GetEventHeaderDataForLevel(GameMode gameMode, int levelNum);

  // ---- Items that suit a level, by its id
  static const Names& GetTaggedItemsForLevel(int levelNumber, GameMode gameMode, std::string_view tag);
  static const Names& GetHotItemsForLevel(int level, GameMode mode);
  static const Names& GetPefectItemsForLevel(int level, GameMode mode);
  static const Names& getRelevantItemsForLevel(int level, GameMode mode);

  // ---- How items are worn
  static const OutfitDatas& GetOutfitData(MyGame::Category category);
  // Null: the item has no place on a figure.
  static const OutfitInfo* GetOutfitInfo(MyGame::Category category, std::string_view outfitId);
  static std::string GetOutfitLayerName(MyGame::Category category, std::string_view outfitId);
  static std::string GetOutfitPlacement(MyGame::Category category, std::string_view outfitId);
  // Chooses what a model wears beneath, for the level selected.
  static void GetRandomSkintoneAndInner(std::string_view model);

  // ---- Hair colours: an entry for each colour of a hair item
  static Names GetHairPurchaseData(int itemID, std::string_view tag);
  static Names GetHairColorType(int itemId) { return GetHairPurchaseData(itemId, "type"); }
  static Names GetVideoCount(int itemId) { return GetHairPurchaseData(itemId, "videoCount"); }
  static Names GetCurrencyType(int itemId) { return GetHairPurchaseData(itemId, "currencyType"); }
  static Names GetHairColorAmount(int itemId) { return GetHairPurchaseData(itemId, "currencyAmount"); }

  // ---- Tables from afar take the place of the app's own
  static void OverwriteCoinMultiplierData(std::string_view json, GameMode gameMode);
  static void OverwriteScoreMultiplierData(std::string_view json, GameMode gameMode);
  static void OverwriteMultiplayerBotScoreControllerData(std::string_view json);
  static std::string BotScoreData;

  // ---- The saved records
  static void SaveGameData();
  static void SavePlayerData(bool shouldSaveToCloud);
};
