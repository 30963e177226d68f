#pragma once

#include "../engine/scenes/TestAssets.h"
#include "StateTest.h"
#include "core/GameDatas.h"
#include "core/GameManager.h"
#include "core/data/GameDataManager.h"
#include "levels/Mode.h"
#include "state/facades/ZelqGameConstants.h"
#include "state/facades/ZelqPlayerState.h"
#include "wardrobe/ItemPriceConfig.h"

// A game with fourteen bags, three pieces of jewellery and a few levels. In level 7 the first bag is hot, the
// second perfect, and the third and fourth are relevant; bags from the fourth to the sixth have prices. The
// last two are one and the same.
class SmallGame : public StateTest {
 protected:
  SmallGame() {
    AddTablesOfTheModes();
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

  TestAssets assets;

 private:
  // What every start asks for, and no test.
  void AddTablesOfTheModes() {
    for (const GameMode mode : {GameMode::SinglePlayer, GameMode::Multiplayer, GameMode::SuperstarStudio}) {
      const auto& files = Mode::Of(mode).Tables().files;
      const auto write = [&](std::string_view file, std::string_view text) {
        assets.Write(std::string(file) + ".json", text);
      };
      write(files.coins, R"({"coin_multiplier_per_level": [1]})");
      write(files.scores, R"({"score_multiplier_per_level": [1]})");
      write(files.order, R"({"event_no": [0]})");
      write(files.headers, R"({"header_no": [0]})");
      write(files.catalogue, R"({"m_eventDataList": [{"id": 99}]})");
    }
    assets.Write("HairColorPurchase.json", "{}");
    assets.Write("multiplayer_bot_score_controller.json", R"({"bot_score_controller": [0.9]})");
  }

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
