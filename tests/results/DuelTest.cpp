#include "../content/ContentGame.h"
#include "results/BotPreLoaderAssets.h"
#include "results/FaceOff.h"
#include "results/Scoring.h"
#include "results/screens/DuelStage.h"

using MyGame::Category;

namespace {

class Duel : public ContentGame {
 protected:
  Duel() {
    match.currentPlayerEvent = &mine;
    match.currentOpponentEvent = &theirs;
  }

  Zelq::GameManager& match = Zelq::GameManager::Instance();
  EventInfo mine, theirs;
};

TEST_F(Duel, TheOpponentIsDressedAtOnceAndKeepsNothingOfAnEarlierOne) {
  OnDevice("a_bag", {"bag_1", "bag_2"});
  OnDevice("a_jewellery", {"jewellery_1"});
  OnDevice("a_shoes", {"shoes_2"});
  NeedArchives({"a_bag", "a_jewellery", "a_shoes"});
  const auto load = [](std::initializer_list<const char*> items) {
    GameDatas::instance.BotLook.clear();
    for (const char* item : items) GameDatas::instance.BotLook.emplace_back(item);
    BotPreLoaderAssets::InitBotPreLoaderAssets();
  };
  load({"bag_1", "jewellery_1"});
  load({"shoes_1", "bag_2"});
  const EventInfo& look = *match.currentOpponentEvent;
  EXPECT_EQ(look.getDressIndex(Category::Bag), 2) << "before any picture has come";
  EXPECT_TRUE(look.GetJwlList().empty());

  RunFrames(20);
  const BotPreLoaderAssets& loaded = *BotPreLoaderAssets::Instance;
  EXPECT_TRUE(loaded.isInitialized);
  ASSERT_EQ(loaded.botSpriteHolderList.size(), 1u);
  EXPECT_EQ(loaded.botSpriteHolderList[0].fileName, "bag_2");
  EXPECT_EQ(look.getDressIndex(Category::Shoes), 1) << "scored, though it has no picture";

  load({});
  EXPECT_TRUE(loaded.isInitialized);
  EXPECT_EQ(look.getDressIndex(Category::Bag), 0);
}

TEST_F(Duel, StarsLeaveWhatIsWornOfTheLevelsCategoriesFromHeadToFoot) {
  Zelq::GameManager::scoringMP.scoreData.freeItemScoreRange = {2, 2};
  Zelq::GameManager::scoringMP.scoreData.hotItemScoreRange = {8, 8};
  Zelq::GameManager::scoringMP.InitScoring();
  match.ItemCategory = {Category::Bag, Category::Skintone, Category::Face, Category::Shoes,
                        Category::Jewellery};
  for (const Category each :
       {Category::Bag, Category::Skintone, Category::Face, Category::Jewellery, Category::Dress})
    mine.SetCatValue(each, 1);

  const auto stars = FaceOff::InitScoreHolder(false);
  ASSERT_EQ(stars.size(), 2u);
  EXPECT_EQ(stars[0].category, Category::Jewellery);
  EXPECT_EQ(stars[1].category, Category::Bag);
  EXPECT_FLOAT_EQ(stars[1].score, 0.8f);
  EXPECT_TRUE(FaceOff::InitScoreHolder(true).empty());
}

TEST_F(Duel, ItsEndUndressesBothAndCountsWinsOutsideEvents) {
  GameDatas::instance.myCurrentScore = 75;
  GameDatas::instance.botScore = 64;
  for (const GameMode mode : {GameMode::Multiplayer, GameMode::SpecialEvents}) {
    GameDatas::instance.GameMode = mode;
    mine.SetCatValue(Category::Jewellery, 1);
    theirs.SetCatValue(Category::Bag, 1);
    FaceOff::CountDuel();
    FaceOff::Conclude();
    EXPECT_TRUE(mine.GetJwlList().empty());
    EXPECT_EQ(theirs.getDressIndex(Category::Bag), -1);
  }
  EXPECT_EQ(mine.score, 8);
  EXPECT_EQ(player.TotalMultiplayerScore, 16);
  EXPECT_EQ(player.EventsParticipated, 2);
  EXPECT_EQ(player.TotalMultiplayerWin, 1);
}

// Neither the figure's size nor her skirt suffers from what she trails or holds far out.
TEST(DuelStage, KeepsTheBodyInThePicture) {
  constexpr Rect plain{-1.5f, -5, 3, 10}, train{-3, -5, 6, 10}, parasol{-3.5f, -5, 5, 10};
  EXPECT_FLOAT_EQ(DuelStage::RoomFor(train, plain).width, DuelStage::RoomFor(plain, train).width);
  EXPECT_FLOAT_EQ(DuelStage::RoomFor(train, plain).center().x, 0);
  EXPECT_GE(DuelStage::RoomFor(parasol, plain).right(), plain.right());
}

}  // namespace
