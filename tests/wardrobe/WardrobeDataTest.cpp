#include "../engine/scenes/TestAssets.h"
#include "../platform/PlatformTest.h"
#include "platform/PackedText.h"
#include "wardrobe/InventoryConfig.h"
#include "wardrobe/ItemPriceConfig.h"
#include "wardrobe/ModelDefaults.h"
#include "wardrobe/RelevantItemTimeHandler.h"

namespace {

class WardrobeData : public PlatformTest {
 protected:
  static InventoryConfig Bags() {
    InventoryConfig bags;
    bags.inventoryFileName = "bag";
    bags.category = MyGame::Category::Bag;
    for (const char* label : {"bag_1", "bag_012", "bag_3"}) bags.tables.emplace_back(label);
    return bags;
  }
  static std::string Saved() {
    Files::WaitUntilWritten(Files::Data().PathOf("Inventory/bag.bin"));
    return UnpackText(Files::Data().Read("Inventory/bag.bin").value()).value();
  }

  TestAssets assets;
};

TEST_F(WardrobeData, ProgressWithItemsIsKeptInTheCategorysFile) {
  InventoryConfig bags = Bags();
  bags.InitConfig({});
  bags.GetTable("bag_012")->UpdateVideoCount(2, Table::Count::Add);
  bags.GetTable("bag_012")->UpdateVideoCount(3, Table::Count::Add);
  bags.GetTable("bag_3")->UpdateStatus(true);
  bags.SaveLocal();
  EXPECT_EQ(Saved(), R"({"type":4,"datas":[{"ID":1,"V":0,"RV":0,"IRV":0,"unlck":0,"dis":0},)"
                     R"({"ID":12,"V":5,"RV":0,"IRV":0,"unlck":0,"dis":0},)"
                     R"({"ID":3,"V":0,"RV":0,"IRV":0,"unlck":1,"dis":0}]})");

  // Entries of one item add up; only 1 means unlocked.
  Files::Data().Write("Inventory/bag.bin",
                      PackText(R"({"type":4,"datas":[{"ID":1,"V":1},{"ID":1,"V":2,"unlck":2}],"new":0})"));
  InventoryConfig again = Bags();
  again.InitConfig({});
  EXPECT_EQ(again.GetTable("bag_1")->VideoCount(), 3);
  EXPECT_FALSE(again.GetTable("bag_1")->IsUnlocked());
}

TEST_F(WardrobeData, ADamagedFileIsFilledAgainFromThePlayersRecord) {
  Files::Data().Write("Inventory/bag.bin", "ruin");
  TableProgression players;
  players.ItemUnlocked(MyGame::Category::Bag, 3, true);
  players.AddOrUpdateVideoCount(MyGame::Category::Bag, 1, 4, 0, 4);
  InventoryConfig bags = Bags();
  bags.InitConfig(players);
  EXPECT_TRUE(bags.GetTable("bag_3")->IsUnlocked());
  EXPECT_EQ(bags.GetTable("bag_1")->VideoCount_Interstitial(), 4);
  EXPECT_NE(Saved().find(R"("ID":1,"V":4)"), std::string::npos);
  EXPECT_TRUE(Files::Data().Has("Inventory/bag.bin.damaged"));
}

TEST_F(WardrobeData, AnUpdateMergesTheOldCatalogueOnceAndLocksNothing) {
  assets.Write("Inventory/Bag.json", ToJson(Bags()));
  const auto bags = InventoryConfig::Of(MyGame::Category::Bag);
  bags->InitConfig({});
  bags->GetTable("bag_1")->UpdateStatus(true);
  bags->GetTable("bag_012")->UpdateVideoCount(3, Table::Count::Replace);
  bags->GetTable("bag_012")->UpdateDiscountApplied(true);
  Files::Data().Write("bag.json", R"({"a":{"Label":"bag_1","Status":"locked"},)"
                                  R"("b":{"Label":"bag_3","Status":"unlocked","VideoCount":"2"}})");
  InventoryConfig::UpdateScenario(14.4f);
  Pass(0.1);
  EXPECT_TRUE(bags->GetTable("bag_1")->IsUnlocked());
  EXPECT_TRUE(bags->GetTable("bag_3")->IsUnlocked());
  EXPECT_EQ(bags->GetTable("bag_3")->VideoCount(), 2);
  EXPECT_EQ(bags->GetTable("bag_012")->VideoCount(), 0) << "a forgotten discount is cleared";
  EXPECT_FALSE(Files::Data().Has("bag.json"));
}

TEST_F(WardrobeData, SinglePricesCanBeChangedFromAfar) {
  LockedItemCurrecyData builtIn;
  builtIn.lockedItemCurrencyList.emplace_back(MyGame::Category::InnerwearTop);
  builtIn.lockedItemCurrencyList[0].AddUpdate("innerweartop_7", MyGame::CurrencyType::Coin, 50);
  assets.Write("ItemPriceConfig.json", ToJson(builtIn));

  ItemPriceConfig prices;
  prices.InitConfig();
  EXPECT_TRUE(prices.isExlusiveItem(MyGame::Category::InnerwearTop, "innerweartop_2"));
  EXPECT_FALSE(prices.isExlusiveItem(MyGame::Category::Top, "top_2"));
  prices.OverrideJsonData("no json");
  prices.OverrideJsonData(R"({"datas":[{"item":"innerweartop_2","type":1,"value":1},)"
                          R"({"item":"innerweartop_7","type":2,"value":3},{"item":"top_9","value":5}]})");
  const auto* changed = prices.GetItemCost(MyGame::Category::InnerwearTop, "innerweartop_7");
  ASSERT_TRUE(changed);
  EXPECT_TRUE(changed->IsTicket());
  EXPECT_EQ(changed->currencyValue, 3);
  EXPECT_EQ(prices.ItemCurrecyData().Find(MyGame::Category::InnerwearTop)->lockedItemCategoryList[0].itemId,
            2);
  EXPECT_EQ(prices.GetItemCost(MyGame::Category::Top, "top_9")->currencyValue, 5);
  prices.OverrideJsonData(R"({"datas":[]})");
  EXPECT_EQ(prices.GetItemCost(MyGame::Category::InnerwearTop, "innerweartop_7")->currencyValue, 50);
}

TEST(ModelDefaults, FallFromTheThemeToTheModelToChance) {
  using enum MyGame::SubCategory;
  using MyGame::CharacterPose;
  const DefaultInnerWearConfig wear{
      {{CharacterPose::brd_b, {1, 5}, 0, {{Party, 8, {GameMode::SuperstarStudio}}}}}};
  EXPECT_EQ(wear.GetDefaultInnerWear("brd_b", Party, GameMode::Voting), 8);
  for (int i = 0; i < 50; ++i) {
    const int drawn = wear.GetDefaultInnerWear("brd_b", Party, GameMode::SinglePlayer);
    EXPECT_TRUE(drawn >= 1 && drawn < 5) << drawn;
  }
  const DefaultSkintoneConfig skin{{{CharacterPose::brd_b, {1, 5}, 3, {{Party, 0}}}}};
  EXPECT_EQ(skin.GetDefaultSkintone("brd_b", Party, GameMode::SinglePlayer), 0);
  EXPECT_EQ(skin.GetDefaultSkintone("brd_b", Fall, GameMode::SinglePlayer), 3);
}

TEST(RelevantItems, AWaitIsOfOneItemOfOneCategoryAndCanBeTakenBack) {
  auto& waits = RelevantItemTimeHandler::OfTheRun();
  waits.AddRelevantItemTimer("12", 500, MyGame::Category::Bag);
  EXPECT_EQ(waits.GetRelevantItemTimer("12", MyGame::Category::Bag), 500);
  waits.RemoveRelevantItemTimer("12", MyGame::Category::Shoes);
  EXPECT_TRUE(waits.GetRelevantItemTimer("12", MyGame::Category::Bag));
  waits.RemoveRelevantItemTimer("12", MyGame::Category::Bag);
  EXPECT_FALSE(waits.GetRelevantItemTimer("12", MyGame::Category::Bag));
}

}  // namespace
