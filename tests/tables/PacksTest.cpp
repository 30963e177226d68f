#include "../engine/Frames.h"
#include "Tables.h"
#include "events/packs/PackHandlers.h"
#include "platform/Files.h"
#include "store/InAppPurchase.h"

namespace {

using MyGame::Category;
using Names = std::vector<std::string>;
using Packs = Tables;

TEST_F(Packs, TheLastGoodCatalogueStays) {
  SpecialEventIAPHandler events;
  const size_t builtIn = events.packs().size();
  for (const char* text : {"", "[]", R"({"version":2})", R"({"specialEventIAPPacks":[{"sku":"a"})",
                           R"({"specialEventIAPPacks":[3]})", R"({"iapDatas":[{}]})"}) {
    EXPECT_FALSE(events.Deserialize(text)) << text;
    EXPECT_EQ(events.packs().size(), builtIn);
  }

  using Zelq::SpecialChallenge::IAPHandler;
  const auto afterRestart = [this] {
    RestartGame();
    return IAPHandler().packs().size();
  };
  EXPECT_TRUE(IAPHandler().Deserialize(R"({"iapDatas":[{"sku":"x.faceoff9"}]})"));
  EXPECT_EQ(afterRestart(), 1u);
  EXPECT_TRUE(IAPHandler().Deserialize(R"({"iapDatas":[]})"));
  EXPECT_EQ(afterRestart(), 0u);
  EXPECT_EQ(IAPHandler().GrantsOf("com.morvane.qmst.faceoff1").size(), 2u)
      << "paid for, then dropped by the makers";
  Jobs::FinishOrdered();
  Files::Data().Write(IAPHandler::FILE_NAME, "rubbish");
  EXPECT_EQ(afterRestart(), 5u);
}

TEST_F(Packs, TheFirstThatMatchesAndRunsIsOnSale) {
  const std::string list =
      R"([{"IAPName":"specialevent7_b","sku":"b","isActive":1}, {"IAPName":"Big specialevent7","sku":"over","isActive":1,"type":1,"timeStamp":5},
      {"IAPName":"specialevent7_A","sku":"a","isActive":1}, {"IAPName":"a specialevent7","sku":"off","isActive":2},
      {"IAPName":"faceoff12","sku":"twelve","isActive":1}, {"IAPName":"faceoff1","sku":"one","isActive":1,"price":5,"discount":50,"discountToDisplay":100}]})";
  SpecialEventIAPHandler events;
  Zelq::SpecialChallenge::IAPHandler challenges;
  ASSERT_TRUE(events.Deserialize(R"({"specialEventIAPPacks":)" + list));
  ASSERT_TRUE(challenges.Deserialize(R"({"iapDatas":)" + list));
  EXPECT_EQ(events.OnSaleWith("specialevent7")->sku, "a");
  EXPECT_FALSE(events.OnSaleWith(""));
  EXPECT_EQ(challenges.OnSaleWith("specialchallenge1")->sku, "one");
  EXPECT_FALSE(challenges.OnSaleWith("specialchallenge2"));
  EXPECT_FALSE(challenges.OnSaleWith("specialchallenge1")->FullPrice());
}

TEST_F(Packs, AMalformedOrUnknownLevelUnlocksNothing) {
  const SpecialEventIAPHandler events;
  for (const char* level : {"level", "levelX", "level0", "level99", "level99999999999"})
    events.UnlockItems(std::string("com.morvane.qmst.specialevent38.") + level);
  EXPECT_TRUE(player.itemsUnlocked.empty());
}

void IsSoldOnlyWhileItGivesHerMoreThanItCosts(GameMode mode) {
  World::Root().AddChild("store").Add<ZelqPlugin::IAP::InAppPurchase>();
  RunSeconds(0.1f);
  PackCatalogue& packs = *PackCatalogue::Of(mode);
  for (const ItemPack& each : packs.packs()) EXPECT_TRUE(packs.IsWorthBuying(each)) << each.sku;
  const ItemPack& pack = packs.packs().front();
  packs.UnlockItems(pack.sku);
  EXPECT_FALSE(packs.IsWorthBuying(pack)) << "its coins alone aren't worth that";
}

// Each with a player of its own, as they share some pieces.
TEST_F(Packs, OneOfAnEventIsSoldOnlyWhileItGivesHerMoreThanItCosts) {
  IsSoldOnlyWhileItGivesHerMoreThanItCosts(GameMode::SpecialEvents);
}
TEST_F(Packs, OneOfAChallengeIsSoldOnlyWhileItGivesHerMoreThanItCosts) {
  IsSoldOnlyWhileItGivesHerMoreThanItCosts(GameMode::SpecialChallenge);
}

TEST_F(Packs, ATableIsPutTogetherLevelByLevel) {
  PackItems table;
  table.UpdateItemList({Category::Dress, {"a", "b"}, {"a"}, {"a", "b"}, 0, 2}, 0);
  table.UpdateItemList({Category::Dress, {"b", "c"}, {"c"}, {}, 2, 2}, 2);
  const auto list = [&](bool isAll, int level) {
    return *table.GetItemListPerCanvas(Category::Dress, isAll, level);
  };
  EXPECT_EQ(list(true, 0), (Names{"a", "b", "c"}));
  EXPECT_EQ(list(false, -1), (Names{"a", "c"}));
  EXPECT_EQ(list(false, 0), (Names{"a", "b"}));
  EXPECT_EQ(list(false, 1), Names());
  EXPECT_EQ(list(false, 2), (Names{"b", "c"}));
  EXPECT_FALSE(table.GetItemListPerCanvas(Category::Dress, false, 3));
}

}  // namespace
