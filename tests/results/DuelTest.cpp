#include "results/FaceOff.h"
#include "results/Scoring.h"
#include "state/SmallGame.h"

using MyGame::Category;

namespace {

class Duel : public SmallGame {
 protected:
  Duel() {
    match.currentPlayerEvent = &mine;
    match.currentOpponentEvent = &theirs;
  }

  Zelq::GameManager& match = Zelq::GameManager::Instance();
  EventInfo mine, theirs;
};

TEST_F(Duel, StarsLeaveWhatIsWornOfTheLevelsCategoriesFromHeadToFoot) {
  Zelq::GameManager::scoringMP.scoreData.freeItemScoreRange = {2, 2};
  Zelq::GameManager::scoringMP.scoreData.hotItemScoreRange = {8, 8};
  Zelq::GameManager::scoringMP.InitScoring();
  match.ItemCategory = {Category::Bag, Category::Skintone, Category::Face, Category::Shoes, Category::Jewellery};
  for (const Category each : {Category::Bag, Category::Skintone, Category::Face, Category::Jewellery, Category::Dress})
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
    FaceOff::Conclude();
    EXPECT_TRUE(mine.GetJwlList().empty());
    EXPECT_EQ(theirs.getDressIndex(Category::Bag), -1);
  }
  EXPECT_EQ(mine.score, 8);
  EXPECT_EQ(player.TotalMultiplayerScore, 16);
  EXPECT_EQ(player.EventsParticipated, 2);
  EXPECT_EQ(player.TotalMultiplayerWin, 1);
}

}  // namespace
