/*
 * Hands in looks and checks what that leaves behind: files, counters, scores, pending rewards and
 * achievements. Most of the larger tests go through Submit, which sets up the match and the
 * player's look, hands in a tiny picture and waits for the jobs. The others call the helpers
 * around it directly, such as the missing items, the adjusted duel scores, the outfit ids and the
 * file names.
 */
#include "levels/Mode.h"
#include "platform/Files.h"
#include "platform/Pictures.h"
#include "results/LevelResult.h"
#include "results/Scoring.h"
#include "state/SmallGame.h"
#include "styling/MandatoryItems.h"
#include "styling/Submission.h"

using enum MyGame::Category;
using Submission::DuelScores;

namespace {

constexpr MyGame::Category bag = Bag;  // the fixture has another use for the name

class HandingIn : public SmallGame {
 protected:
  // The mode has to be set first, since Mode::Played() then decides from which family the level's
  // look is fetched. That look wears a single item, number 2 of the bags.
  void Submit(int level, GameMode mode = GameMode::SinglePlayer) {
    GameDatas::instance.GameMode = mode;
    ZelqPlayerState::SelectedEventID = level;
    match.ItemCategory = {bag};
    match.currentPlayerEvent = ZelqPlayerState::GetEventInfo(Mode::Played().family, level, false);
    match.currentPlayerEvent->setValues(bag, 2);
    Submission::HandIn({1, 1, {9, 9, 9, 255}});
    // The tests list the saved files straight afterwards, so the ordered jobs have to be done by
    // then.
    Jobs::FinishOrdered();
  }

  Zelq::GameManager& match = Zelq::GameManager::Instance();
};

TEST_F(HandingIn, OnlyWhatIsOfferedAndListedIsMissing) {
  const std::vector<std::string> mandatory{"swim", "dress", "top", "shoes"};
  const MyGame::Category offered[] = {Shoes, Hair, Beach, Top};
  EventInfo look;
  look.SetCatValue(Beach, -1);
  look.SetCatValue(Top, 1);
  // Dress is listed but not offered, Hair is offered but not listed, and Top is worn. That leaves
  // Shoes, which was never set, and Beach, whose -1 means nothing is worn and which is called swim
  // here.
  EXPECT_EQ(MandatoryItems::Names(MandatoryItems::Missing(offered, mandatory, look)), "shoes, swim");
  EXPECT_TRUE(MandatoryItems::Missing(offered, {}, look).empty());
}

TEST_F(HandingIn, ADuelIsNeverShownAsADraw) {
  gameData.CanShowScoreInDecimal = 0;
  // Fractions go up, so 81.2 and 81.4 both become 82, and of such a tie the bot loses 10 and ends
  // at 72. A narrow lead of the bot is turned as well: 80 against 85 becomes 80 against 65. The
  // bot doesn't go below 0, as 3 against 4 shows, and a player's 104 is cut to 100.
  constexpr struct {
    DuelScores scored, adjusted;
  } cases[] = {{{78, 78}, {78, 68}},   {{81.2f, 81.4f}, {82, 72}}, {{50, 112}, {50, 100}},
               {{50, 105}, {50, 105}}, {{104, 99}, {100, 89}},     {{61, 74.1f}, {61, 75}},
               {{0, 0}, {0, 0}},       {{3, 4}, {3, 0}},           {{80, 85}, {80, 65}}};
  for (const auto& [scored, adjusted] : cases)
    EXPECT_EQ(Submission::Adjusted(scored), adjusted) << scored.player << " against " << scored.bot;
}

TEST_F(HandingIn, OutfitIdsNameWhatIsWornInTheOrderOfTheLevel) {
  const MyGame::Category offered[] = {Dress, Shoes, Hair};
  EventInfo look;
  look.SetCatValue(Hair, 3);
  look.SetCatValue(Dress, 12);
  look.SetCatValue(bag, 1);
  // The order is that of the offered categories, not that in which the look was filled. Shoes are
  // left out as nothing is worn there, the bag as it isn't offered. Numbers are padded to three
  // digits.
  EXPECT_EQ(Submission::GetOutFitIds(offered, look), "DRES_012,HAIR_003");
}

TEST_F(HandingIn, APictureNeverTakesThePlaceOfAnother) {
  EXPECT_EQ(Submission::creationName("Looks", 32, 10), "Looks/QMST_32_10_1.png.bytes");
  for (const char* name :
       {"QMST_1_8_9.png.bytes", "QMST_32_8.5_10.png.bytes", "other.png.bytes", "QMST_99.txt"})
    Files::Data().Write(std::string("Looks/") + name, "picture");
  // The last number is one more than the highest in the folder, whatever the level or score of
  // that file. It is compared as a number, since 10 has to beat 9, and names of another form, such
  // as QMST_99.txt, don't count.
  EXPECT_EQ(Submission::creationName("Looks", 32, 8.5f), "Looks/QMST_32_8.5_11.png.bytes");
  EXPECT_EQ(Submission::creationName("Looks", 0, 0), "Looks/QMST_0_0_11.png.bytes");
}

TEST_F(HandingIn, ALevelCountsOnceAndEveryLookIsKept) {
  Submit(7);
  // The same level again adds a picture but no level played.
  Submit(7);
  EXPECT_EQ(player.LevelsPlayed, 1);
  EXPECT_EQ(player.SubmitImageCounter, 2);
  EXPECT_EQ(Files::Data().List("Profile/SinglePlayer").size(), 2u);
  EXPECT_EQ(ZelqGameConstants::outfitID, "BAGS_002");
  EXPECT_TRUE(match.currentPlayerEvent->isCracked);
  EXPECT_GT(match.currentPlayerEvent->score, 0);
  // Here the look is emptied once it is handed in, unlike in a duel, where the compare screen
  // still needs it.
  EXPECT_EQ(match.currentPlayerEvent->getDressIndex(bag), -1);
  EXPECT_TRUE(player.AchievementVoteFirstTime);
  EXPECT_FALSE(player.AchievementSubmitEntryFirstTime);
}

TEST_F(HandingIn, WhatARestoredCopyOwesIsPaidBeforeTheNextLevelIsOwed) {
  holder.OnCloudDataLoaded(
      R"({"CoinBalance":100,"DiamondBalance":1,"PendingReward":450,"PendingDiamonds":2})");
  Submit(7);
  // 100 and the 450 owed make 550, just as 1 and 2 diamonds make 3. The old debt has to be paid
  // first, because the new level's payout then takes its place in PendingReward.
  EXPECT_EQ(player.CoinBalance, 550);
  EXPECT_EQ(player.DiamondBalance, 3);
  EXPECT_EQ(player.PendingReward, LevelResult::PayoutOfLevelInHand().Coins());
}

TEST_F(HandingIn, ADuelScoresBothAndKeepsItsLookForTheCompareScreen) {
  Mode::Of(GameMode::Multiplayer).Tables().catalogue = Mode::Of(GameMode::SinglePlayer).Tables().catalogue;
  // Ranges whose ends are equal leave nothing to chance.
  Zelq::GameManager::scoringMP.OnRemoteConfigFetched(
      R"({"topScoreTarget":{"min":10,"max":10},"levelNumberRange":{"min":1,"max":2},)"
      R"("perfectItemScoreRange":{"min":8,"max":8}})");
  // The opponent wears the same bag as the player, so the scores shown could easily be equal. The
  // match gets only the address of this look, which therefore has to outlive Submit.
  EventInfo theirs;
  theirs.setValues(bag, 2);
  match.currentOpponentEvent = &theirs;
  Submit(7, GameMode::Multiplayer);
  EXPECT_NE(ZelqGameConstants::RoundOffScore(), ZelqGameConstants::RoundOffScoreForBot());
  EXPECT_GT(GameDatas::instance.botScore, 0);
  EXPECT_EQ(match.currentPlayerEvent->getDressIndex(bag), 2);
  EXPECT_EQ(Files::Data().List("Profile/MultiPlayer").size(), 1u);
  EXPECT_TRUE(player.AchievementSubmitEntryFirstTime);
}

TEST_F(HandingIn, EachModeCountsItsOwnLevels) {
  const std::pair<GameMode, int*> counters[] = {
      {GameMode::SinglePlayer, &player.LevelsPlayed},
      {GameMode::Multiplayer, &player.MultiPlayerLevelsPlayed},
      {GameMode::SuperstarStudio, &player.SuperStatStudioLevelsPlayed}};
  for (const auto& [id, played] : counters) {
    Mode& mode = Mode::Of(id);
    const int last = mode.MaxLevel();
    // A replay doesn't count at 9 but does at last - 1, and nothing goes beyond last.
    const struct {
      int before;
      bool isReplay;
      int after;
    } cases[] = {
        {9, false, 10}, {9, true, 9}, {last - 1, true, last}, {last - 1, false, last}, {last, false, last}};
    for (const auto& [before, isReplay, after] : cases) {
      // All three are cleared before the one in question is set, so that the sum below shows
      // whether another counter was raised too.
      player.LevelsPlayed = player.MultiPlayerLevelsPlayed = player.SuperStatStudioLevelsPlayed = 0;
      player.CurrentPageNum = 1;
      *played = before;
      mode.BookSubmit(isReplay);
      EXPECT_EQ(*played, after) << NameOf(id) << " " << before;
      EXPECT_EQ(player.LevelsPlayed + player.MultiPlayerLevelsPlayed + player.SuperStatStudioLevelsPlayed,
                after);
      // Reaching 10 turns the page to 3, except in duels.
      EXPECT_EQ(player.CurrentPageNum, after == 10 && id != GameMode::Multiplayer ? 3 : 1);
    }
  }
}

TEST_F(HandingIn, TenDifferentPreWeddingLevelsAreAnAchievement) {
  for (int level = 0; level < 9; ++level)
    Submission::PreWeddingAchievement("PreWedding", std::to_string(level));
  // Nine levels are in by now. Number 8 again is a duplicate and a plain Wedding is of another
  // kind, so neither is the tenth; PreWeddingShoot does count.
  Submission::PreWeddingAchievement("PreWedding", "8");
  Submission::PreWeddingAchievement("Wedding", "9");
  EXPECT_FALSE(player.AchievementLeaderBoardTopper);
  Submission::PreWeddingAchievement("PreWeddingShoot", "9");
  EXPECT_TRUE(player.AchievementLeaderBoardTopper);
}

}  // namespace
