#include "../state/SmallGame.h"
#include "levels/LevelList.h"
#include "levels/LevelTexts.h"
#include "levels/Mode.h"
#include "levels/SuperStarStudioUnlockHandler.h"

namespace {

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;

class Lists : public SmallGame {
 protected:
  const LevelList diary{GameMode::SinglePlayer}, duels{GameMode::Multiplayer};
};

TEST_F(Lists, ThePlayButtonNeverLeadsBeyondTheLastLevel) {
  for (const auto& [played, next] : {std::pair{0, 0}, {30, 30}, {321, 321}, {322, 321}, {400, 321}}) {
    Game::LevelsPlayed = played;
    EXPECT_EQ(diary.NextPosition(), next) << played;
  }
}

TEST_F(Lists, DuelsThatAnUpdateBringsAreCountedToo) {
  constexpr int first = 367;
  std::string order = "1";
  for (int level = 2; level <= first + 3; ++level) order += ", " + std::to_string(level);
  assets.Write("LevelOrder/multi_player_level_order.json", R"({"event_no": [)" + order + "]}");
  OpenGame();
  Game::MultiPlayerLevelsPlayed = first;
  for (int play = 0; play < 5; ++play) Mode::Of(GameMode::Multiplayer).BookSubmit(false);
  EXPECT_EQ(*Game::MultiPlayerLevelsPlayed, first + 3);
  EXPECT_EQ(duels.NextPosition(), first + 2);
  Game::MultiPlayerLevelsPlayed = first + 9;
  EXPECT_EQ(*Game::MultiPlayerLevelsPlayed, first + 3);
}

TEST_F(Lists, AListOpensAtTheTopOnceThenAtWhatIsDueAndAtLastWhereThePlayerWas) {
  Game::LevelsPlayed = 30;
  EXPECT_EQ(diary.TakeOpeningPosition(), 0);
  EXPECT_EQ(diary.TakeOpeningPosition(), 30);
  Game::LevelsPlayed = 322;
  Game::LAST_PLAYED_OFFLINE_LEVEL = 17;
  EXPECT_EQ(diary.TakeOpeningPosition(), 17);
  Game::LAST_PLAYED_OFFLINE_LEVEL = 322;
  EXPECT_EQ(diary.TakeOpeningPosition(), 0);
}

TEST_F(Lists, LevelsThatAreOpenFromTheStartCompleteThemselvesOnce) {
  Game::DefaultLevelsUnlocked = Game::Default_MP_LevelsUnlocked = 3;
  for (const int position : {0, 1, 2, 0, 1}) {
    diary.CompleteIfOpenFromTheStart(position);
    duels.CompleteIfOpenFromTheStart(position);
  }
  EXPECT_EQ(*Game::LevelsPlayed, 2);
  EXPECT_EQ(*Game::MultiPlayerLevelsPlayed, 0);
  for (const LevelList* list : {&diary, &duels}) {
    EXPECT_FALSE(list->IsLocked(2));
    EXPECT_TRUE(list->IsLocked(3));
  }
}

TEST_F(Lists, AScoreKeepsALevelOpenButNotADuel) {
  for (const LevelList* list : {&diary, &duels})
    Player::GetEventInfo(list->mode().family, list->mode().LevelAt(1), false)->levelComplete(6.5f);
  EXPECT_FALSE(diary.IsLocked(1));
  EXPECT_TRUE(duels.IsLocked(1));
  EXPECT_EQ(LevelTexts::Score(diary.BestScore(1)), "6");
  EXPECT_EQ(LevelTexts::Score(7.5f), "8");
}

TEST_F(Lists, BeforeALockedBatchThePlayButtonReplaysTheLastLevel) {
  assets.Write("SuperStarStudioUnLockConfig_Android.json",
               R"({"ThresholdLevel": 99, "LevelUnlockData": [
                     {"BatchID": 1, "UnLockBatchOnLevelComplete": 5, "UnLockLevels": [1, 2]},
                     {"BatchID": 2, "UnLockBatchOnLevelComplete": 9, "UnLockLevels": [3, 4]}]})");
  SuperStarStudioUnlockHandler& unlocking = SuperStarStudioUnlockHandler::Instance;
  unlocking.Init();
  unlocking.CurrentProgression().BatchID = 2;
  Game::SuperStatStudioLevelsPlayed = 2;
  const LevelList studio(GameMode::SuperstarStudio);
  EXPECT_TRUE(studio.IsLocked(2));
  EXPECT_EQ(studio.NextPosition(), 1);
  unlocking.CurrentProgression().IsLocked = false;
  EXPECT_EQ(studio.NextPosition(), 2);
}

}  // namespace
