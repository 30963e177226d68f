#pragma once

#include "StateTest.h"
#include "TablesOfTheModes.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/GameDataManager.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "wardrobe/ItemPriceConfig.h"

// A game with fourteen bags, three pieces of jewellery and a few levels. In level 7 the first bag is hot, the
// second perfect, and the third and fourth are relevant; bags from the fourth to the sixth have prices. The
// last two are one and the same.
class SmallGame : public StateTest {
 protected:
  SmallGame() {
    AddInventory(MyGame::Category::Bag, "bag", 14);
    AddInventory(MyGame::Category::Jewellery, "jewellery", 3);
    EventsContestScriptableObject levels;
    for (const int id : {3, 5, 7}) {
      levels.m_eventDataList.push_back({.id = id, .type = "Casual", .model = "brd_a"});
      levels.m_eventDataList.back().levelType = id == 5 ? "Makeup" : "None";
    }
    levels.m_eventDataList.back().hotItems = {"bag_1"};
    levels.m_eventDataList.back().perfectItems = {"bag_2"};
    levels.m_eventDataList.back().relevantItems = {"bag_3", "bag_4"};
    assets.Write("EventsContest/OfflineContest.json", ToJson(levels));
    assets.Write("LevelOrder/single_player_level_order.json", R"({"event_no": [7, 3, 5]})");
    assets.Write("LevelOrder/multi_player_level_order.json", R"({"event_no": [8, 4]})");
    assets.Write("CoinMultiplier/coinMultiplierDataUrl.json",
                 R"({"coin_multiplier_per_level": [1, 1.5], "version": "2.5"})");
    LockedItemCurrecyData prices;
    prices.lockedItemCurrencyList.emplace_back(MyGame::Category::Bag);
    prices.lockedItemCurrencyList[0].AddUpdate("bag_4", MyGame::CurrencyType::Coin, 1000);
    prices.lockedItemCurrencyList[0].AddUpdate("bag_5", MyGame::CurrencyType::Coin, 2000);
    prices.lockedItemCurrencyList[0].AddUpdate("bag_6", MyGame::CurrencyType::Diamond, 3);
    assets.Write("ItemPriceConfig.json", ToJson(prices));
    OpenGame();
  }

  void OpenGame() {
    RestartGame();
    GameDatas::instance = {};
    GameDatas::instance.Init();
    ZelqPlayerState::SelectedEventID = 7;
    ZelqPlayerState::ClearIrrelevantItemCache();
  }
  static Table& Bag(int number) {
    return *ZelqPlayerState::GetTable(MyGame::Category::Bag, "bag_" + std::to_string(number));
  }

  TablesOfTheModes assets;

 private:
  void AddInventory(MyGame::Category category, const std::string& name, int count) {
    InventoryConfig inventory;
    inventory.category = category;
    inventory.inventoryFileName = name;
    OutfitDatas outfits;
    for (int i = 1; i <= count; ++i) {
      Table row(name + "_" + std::to_string(i));
      row.m_category = "casual";
      row.m_scoreMap = row.m_label;
      row.m_character = "brd_a";
      if (i > 12) row.m_sameAs = name + "_13";
      inventory.tables.push_back(row);
      OutfitInfo& outfit = outfits.outfitLayerDatas.emplace_back();
      outfit.id = row.m_label;
      outfit.assetBundleName = "casual_" + name;
      outfit.placement = i == 2 ? "wrist" : "neck";
    }
    assets.Write("Inventory/" + std::string(NameOf(category)) + ".json", ToJson(inventory));
    assets.Write("Outfit/" + name + ".json", ToJson(outfits));
  }
};
