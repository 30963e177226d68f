#include "../state/SmallGame.h"
#include "levels/ChapterUnlockHandler.h"
#include "levels/SuperStarStudioUnlockHandler.h"
#include "platform/Files.h"
#include "platform/PackedText.h"
#include "voting/VotingUnlockHandler.h"

namespace {

using Game = ZelqGameConstants;
using Player = ZelqPlayerState;

class Unlocks : public SmallGame {
 protected:
  Unlocks() {
    assets.Write("MultiplayerChapterUnlockConfig.json",
                 R"({"unlockLevel": 5, "videoCount": 3, "amountType": 0, "showUnlockedType": 2})");
    assets.Write("SuperStarStudioUnLockConfig_Android.json", R"({"ThresholdLevel": 60, "LevelUnlockData": [
        {"BatchID": 1, "UnLockMode": 0, "UnLockInVideo": 3, "UnLockBatchOnLevelComplete": 10, "UnLockLevels": [1, 2, 3]},
        {"BatchID": 2, "UnLockMode": 1, "UnLockInVideo": 3, "UnLockBatchOnLevelComplete": 25, "UnLockLevels": [4, 5]},
        {"BatchID": 3, "UnLockMode": 1, "UnLockInVideo": 2, "UnLockBatchOnLevelComplete": 40, "UnLockLevels": [6, 70]}]})");
    OpenGame();
    Player::CoinBalance = 5000;
  }

  // Levels of single player, one after the other.
  void PlayTo(int level) {
    while (Game::LevelsPlayed < level) {
      ++Game::LevelsPlayed;
      multiplayer.OnSinglePlayerLevelComplete();
      studio.OnSPMPLevelComplete();
    }
  }

  Zelq::Multiplayer::ChapterUnlockHandler& multiplayer = Zelq::GameManager::m_chapterUnlockHandler_MP;
  SuperStarStudioUnlockHandler& studio = SuperStarStudioUnlockHandler::Instance;
};

TEST_F(Unlocks, MultiplayerOpensForLevels) {
  PlayTo(4);
  EXPECT_TRUE(multiplayer.IsChapterLocked());
  EXPECT_EQ(multiplayer.UnlockLevelRemain(), 1);
  PlayTo(5);
  EXPECT_FALSE(multiplayer.IsChapterLocked());
  EXPECT_TRUE(multiplayer.CanShowUnlockPopup());
  EXPECT_EQ(multiplayer.unlockTypeEvents(), "mp_unlock_by_sp_levels_played");
}

TEST_F(Unlocks, EachVideoLowersThePriceOfMultiplayer) {
  Zelq::Multiplayer::ChapterUnlockHandler::OnRewardedVideoWatchedEvent.Raise();
  EXPECT_EQ(multiplayer.UnlockAmountCost(), 2000);
  Player::CoinBalance = 1999;
  multiplayer.OnUnlockedByAmount();
  EXPECT_TRUE(multiplayer.IsChapterLocked());
  Player::CoinBalance = 2500;
  multiplayer.OnUnlockedByAmount();
  EXPECT_FALSE(multiplayer.IsChapterLocked());
  EXPECT_EQ(*Player::CoinBalance, 500);
}

TEST_F(Unlocks, AnUpdateTellsNothingToThoseWhoHadMultiplayer) {
  Game::MultiPlayerUnlocked = 1;
  multiplayer.InitUpdateScenaario();
  EXPECT_FALSE(multiplayer.CanShowUnlockPopup());
  EXPECT_FALSE(multiplayer.CanShowNotification());
}

TEST_F(Unlocks, AnUpdateCountsVideosThatWereCountedDown) {
  Game::INSTALLED_VERSION = 5.5f;
  player.LevelUnlockDataProgression.UnLockType = UnLockType::MultiPlayerUnLock;
  player.LevelUnlockDataProgression.CurrentVideoCount = 1;
  player.SSSLevelUnlockDataProgression.CurrentVideoCount = 1;
  multiplayer.InitUpdateScenaario();
  studio.InitUpdateScenaario();
  EXPECT_EQ(multiplayer.ProgressData().m_videoCount, 2);
  EXPECT_EQ(studio.CurrentProgression().CurrentVideoCount, 2);
}

TEST_F(Unlocks, TheStudioOpensInBatches) {
  PlayTo(9);
  EXPECT_TRUE(studio.IsSuperStarStudioLocked());
  PlayTo(10);
  EXPECT_FALSE(studio.IsSuperStarStudioLocked());
  EXPECT_TRUE(studio.EndScreenNotification);
  PlayTo(40);
  EXPECT_EQ(studio.CurrentProgression().BatchID, 3);
  EXPECT_FALSE(studio.IsSuperStarStudioLevelLocked(6));
  PlayTo(60);
  EXPECT_TRUE(studio.IsSuperStarStudioUnLockedAll());
}

TEST_F(Unlocks, TheNextBatchWaitsUntilThisOneIsFinished) {
  PlayTo(8);
  studio.OnUnlockedByAmount();
  Game::SuperStatStudioLevelsPlayed = 2;
  studio.OnSuperStarStudioLevelComplete();
  EXPECT_EQ(studio.CurrentProgression().BatchID, 1);
  Game::SuperStatStudioLevelsPlayed = 3;
  studio.OnSuperStarStudioLevelComplete();
  EXPECT_EQ(studio.CurrentProgression().BatchID, 2);
  EXPECT_TRUE(studio.IsSuperStarStudioLevelLocked(4));
  EXPECT_EQ(studio.UnlockLevelRemain(), 2) << "it counts to what opens everything at home";
  PlayTo(10);
  EXPECT_FALSE(studio.IsSuperStarStudioLevelLocked(4)) << "nobody is sold what costs nothing at home";
}

TEST_F(Unlocks, ABrokenStoredRuleGivesTheBuiltInOne) {
  for (const std::string& stored : {std::string("rubbish"), PackText("{\"Thresh"), PackText("{}")}) {
    Files::Data().Write("superstarstudiolevelunlockdata.json", stored);
    studio.Init();
    EXPECT_EQ(studio.UnlockLevelRemain(), 10);
  }
}

TEST_F(Unlocks, VideosOpenABatchOnce) {
  for (int i = 0; i < 5; ++i) studio.OnRewardedVideoWatched();
  EXPECT_FALSE(studio.IsSuperStarStudioLocked());
  EXPECT_EQ(studio.CurrentProgression().CurrentVideoCount, 3);
  EXPECT_FALSE(studio.IsSuperStarStudioUnLockedAll());
}

TEST_F(Unlocks, TheBatchWithTheLastLevelsOpensAll) {
  studio.CurrentProgression() = {.BatchID = 3};
  studio.OnUnlockedByAmount();
  EXPECT_TRUE(studio.IsSuperStarStudioUnLockedAll());
  EXPECT_EQ(*Player::CoinBalance, 3000);
}

TEST_F(Unlocks, VotingOpensForLevelsOfTheOtherModes) {
  assets.Write("VotingConfig.json", R"({"m_votingUnlockData": {"unlockLevel": 10}})");
  OpenGame();
  const Zelq::Voting::VotingUnlockHandler& voting = Zelq::GameManager::m_votingUnlockHandler;
  Game::LevelsPlayed = 6;
  Game::MultiPlayerLevelsPlayed = 3;
  Game::SuperStatStudioLevelsPlayed = 20;
  EXPECT_EQ(voting.UnlockLevelRemain(), 1);
  EXPECT_FALSE(voting.IsVotingUnlocked());
  ++Game::MultiPlayerLevelsPlayed;
  EXPECT_TRUE(voting.IsVotingUnlocked());

  Zelq::Voting::VotingConfig config;
  config.m_votingUnlockData.unlockLevel = 10;
  for (const char* nonsense : {"", "soon"}) config.FromJson(nonsense);
  EXPECT_EQ(config.m_votingUnlockData.unlockLevel, 10);
  config.FromJson("{}");
  EXPECT_EQ(config.m_votingUnlockData.unlockLevel, 0);
  EXPECT_TRUE(Game::VotingProgressInfo().unlockPopUpShown);
}

}  // namespace
