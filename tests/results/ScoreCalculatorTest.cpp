#include <algorithm>

#include "base/Random.h"
#include "results/ScoreCalculator.h"
#include "state/SmallGame.h"

using MyGame::Category;
using ZelqPlugin::Scoring;

namespace {

// Each kind of item is worth one number, and the target is 10 throughout.
constexpr std::string_view plainTuning =
    R"({"topScoreTarget":{"min":10,"max":10},"levelNumberRange":{"min":1,"max":2},)"
    R"("freeItemScoreRange":{"min":2,"max":2},"lockedItemScoreRange":{"min":3,"max":3},)"
    R"("relevantUnlockedItemScoreRange":{"min":5,"max":5},"relevantLockedItemScoreRange":{"min":7,"max":7},)"
    R"("hotItemScoreRange":{"min":8,"max":8},"perfectItemScoreRange":{"min":10,"max":10}})";

class LookScore : public SmallGame {
 protected:
  LookScore() {
    scoring.OnRemoteConfigFetched(plainTuning);
    match.currentPlayerEvent = &mine;
    match.currentOpponentEvent = &theirs;
    match.ItemCategory = {Category::Skintone, Category::Bag, Category::Jewellery};
  }
  static float Player() { return ScoreCalculator::CalculateScoreV2(false); }
  static float Opponent() { return ScoreCalculator::CalculateScoreV2(true); }

  Zelq::GameManager& match = Zelq::GameManager::Instance();
  Scoring& scoring = Zelq::GameManager::scoringSP;
  EventInfo mine, theirs;
};

TEST_F(LookScore, AnItemIsWorthWhatItIsToTheLevelAndToItsWearer) {
  using enum Scoring::ItemType;
  enum Got { No, Bought, ForTickets };
  constexpr struct {
    const char* item;
    Got got;
    Scoring::ItemType toPlayer, toOpponent;
  } cases[] = {{"bag_1", No, HOT, HOT},
               {"bag_2", Bought, PERFECT, PERFECT},
               {"bag_3", No, RELEVANTUNLOCKED, RELEVANTUNLOCKED},
               {"bag_3", Bought, RELEVANTLOCKED, FREE},
               {"bag_4", No, RELEVANTUNLOCKED, RELEVANTLOCKED},
               {"bag_4", Bought, RELEVANTLOCKED, RELEVANTLOCKED},
               {"bag_4", ForTickets, RELEVANTUNLOCKED, RELEVANTLOCKED},
               {"bag_5", No, LOCKED, LOCKED},
               {"bag_7", No, FREE, FREE},
               {"bag_7", Bought, LOCKED, FREE}};
  for (const auto& [item, got, toPlayer, toOpponent] : cases) {
    if (got != No) ZelqPlayerState::SetItemUnlockedByCoin(item, GameMode::SinglePlayer);
    if (got == ForTickets) player.relevantFreeTicketUnlocked.emplace_back(item);
    EXPECT_EQ(ScoreCalculator::TypeOf(item, GameMode::SinglePlayer, false), toPlayer) << item << " " << got;
    EXPECT_EQ(ScoreCalculator::TypeOf(item, GameMode::SinglePlayer, true), toOpponent) << item << " " << got;
  }
}

TEST_F(LookScore, CountsEveryJewelOfThePlayerButOneOfTheOpponent) {
  mine.SetCatValue(Category::Skintone, 2);
  EXPECT_FLOAT_EQ(Player(), 10) << "nothing worn";
  mine.SetCatValue(Category::Bag, 2);
  EXPECT_FLOAT_EQ(Player(), 50) << "one piece is measured as two";
  scoring.scoreData.topScoreTarget.min = 6;
  EXPECT_FLOAT_EQ(Player(), 10 / 12.0f * 100) << "by the first level's target";
  scoring.scoreData.topScoreTarget.min = 10;

  for (const int jewel : {1, 2}) mine.SetCatValue(Category::Jewellery, jewel);
  EXPECT_FLOAT_EQ(Player(), (10 + 2 + 2) / 30.0f * 100);
  EXPECT_EQ(match.GetAllCanvasScore(),
            (MatchState::ByCategory{{Category::Bag, 10}, {Category::Jewellery, 2}}));
  theirs = mine;
  EXPECT_FLOAT_EQ(Opponent(), 60 * 0.9f);
  EXPECT_EQ(match.applied.general.free.Ids(), "skintone_2,bag_2,jewellery_1,jewellery_2")
      << "only the player's";

  EXPECT_EQ(match.CLOSET_ITEM, 0);
  ZelqPlayerState::SetItemUnlockedByCoin("bag_2", GameMode::SinglePlayer);
  Player();
  EXPECT_EQ(match.CLOSET_ITEM, 1);
}

TEST_F(LookScore, TheLevelMultipliesBothScoresAndHoldsTheOpponentBack) {
  mine.SetCatValue(Category::Bag, 2);
  theirs = mine;
  const float plain = Player(), highest = 100;
  constexpr struct {
    const char *multiplier, *handicap;
    float player, opponent;  // by how much
  } cases[] = {{"1.5", "0.5", 1.5f, 0.5f}, {"3", "0.5", 3, 0.5f}, {"0", "0", 1, 1}, {"1", "1.2", 1, 1}};
  for (const auto& each : cases) {
    GameDataManager::OverwriteScoreMultiplierData(
        std::string(R"({"version":"9","score_multiplier_per_level":[)") + each.multiplier + "]}",
        GameMode::SinglePlayer);
    GameDataManager::OverwriteMultiplayerBotScoreControllerData(std::string(R"({"bot_score_controller":[)") +
                                                                each.handicap + "]}");
    const float expected = std::min(plain * each.player, highest);
    EXPECT_FLOAT_EQ(Player(), expected) << each.multiplier;
    EXPECT_FLOAT_EQ(Opponent(), expected * each.opponent) << each.handicap;
  }
}

TEST_F(LookScore, EachKindIsDrawnOnceAndInItsOrder) {
  mine.SetCatValue(Category::Bag, 1);
  const float ofOnePoint = Player() / 8;  // a hot item has eight
  Scoring::ScoreData& data = scoring.scoreData;
  data.freeItemScoreRange = data.lockedItemScoreRange = data.relevantUnlockedItemScoreRange =
      data.relevantLockedItemScoreRange = data.hotItemScoreRange = data.perfectItemScoreRange = {1, 10};
  for (int seed = 0; seed < 10; ++seed) {
    Random::Seed(seed);
    int draws[7];  // the item's own, then free, locked, two of relevant, hot, perfect
    for (int& draw : draws) draw = Random::Between(1, 10);
    Random::Seed(seed);
    scoring.InitScoring();
    EXPECT_FLOAT_EQ(Player(), static_cast<float>(draws[5]) * ofOnePoint);
    Player();
    EXPECT_EQ(match.GetAllCanvasScore().at(Category::Bag), draws[0]);
  }
}

TEST_F(LookScore, ATuningFromAfarMustBeSound) {
  for (
      const char* text :
      {R"({"CapForMaxItem":5})",
       R"({"topScoreTarget":{"min":0,"max":10},"levelNumberRange":{"min":1,"max":9}})",
       R"({"topScoreTarget":{"min":6,"max":10},"levelNumberRange":{"min":9,"max":9}})",
       R"({"topScoreTarget":{"min":6,"max":10},"levelNumberRange":{"min":1,"max":9},"hotItemScoreRange":{"min":3}})"}) {
    scoring.OnRemoteConfigFetched(text);
    EXPECT_EQ(scoring.scoreData.hotItemScoreRange.max, 8) << text;
  }
}

TEST(Scoring, TheDemandsGrowWithTheLevels) {
  ZelqPlugin::Scoring scoring;
  scoring.OnRemoteConfigFetched(
      R"({"topScoreTarget":{"min":6,"max":10},"levelNumberRange":{"min":1,"max":21},)"
      R"("freeItemScoreRange":{"min":4,"max":4},"hotItemScoreRange":{"min":9,"max":9}})");
  scoring.OnRemoteConfigFetched("no json");
  EXPECT_FLOAT_EQ(scoring.GetScore(11, {.levelItems = 5, .freeItem = 2, .hotItem = 3}), 8.75f);
  EXPECT_FLOAT_EQ(scoring.GetScore(30, {.levelItems = 12, .freeItem = 12}), 48 / 90.0f * 10)
      << "nine items count";
  EXPECT_FLOAT_EQ(scoring.GetScore(1, {.levelItems = 2, .hotItem = 2}), 10) << "at most the highest target";
  EXPECT_EQ(scoring.GetScorePerItem("bag_1", ZelqPlugin::Scoring::ItemType::HOT), 9);
  EXPECT_EQ(scoring.GetScorePerItem("bag_1", ZelqPlugin::Scoring::ItemType::FREE), 9)
      << "once drawn it stays";
}

}  // namespace
