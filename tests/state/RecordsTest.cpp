#include <csignal>
#include <ctime>

#include "PlayedGame.h"
#include "StateTest.h"
#include "base/Json.h"
#include "platform/PackedText.h"
#include "platform/Preferences.h"

namespace {

using RecordsTest = StateTest;

TEST_F(RecordsTest, TheFilesHoldTheRecordsFieldsInOrder) {
  const auto textOf = [](const char* file) { return *UnpackText(*Files::Data().Read(file)); };
  const Json playerState = Json::Parse(textOf("PlayerState.bin")),
             tuning = Json::Parse(textOf("GameData.bin"));
  EXPECT_EQ(playerState.members().size(), 1 + 222u);
  EXPECT_EQ(tuning.members().size(), 1 + 81u);
  EXPECT_TRUE(textOf("PlayerState.bin").starts_with(R"({"fileName":"PlayerState","iapPurchased":[],"Hair)"));
  EXPECT_TRUE(textOf("GameData.bin").ends_with(R"(,"CoinPack_7":750000})"));
  EXPECT_EQ(playerState["SSSLevelUnlockDataProgression"].Write(),
            R"({"IsLocked":true,"ShowNotification":false,"CurrentVideoCount":0,"BatchID":1})");
}

TEST_F(RecordsTest, ReadsFilesOfEarlierVersions) {
  using namespace std::string_literals;
  // 128 bytes of text, so that its length takes two.
  const std::string text =
      R"({"fileName":"PlayerState","CoinBalance":77,"lastPlayedData":{"level":3},"itemsUnlocked":["a_1"],"GameLanguage":"fr","retired":1})";
  ASSERT_EQ(text.size(), 128u);
  const std::string file =
      "\0\1\0\0\0\xFF\xFF\xFF\xFF\1\0\0\0\0\0\0\0\6\1\0\0\0\x80\1"s + text + "\x0B" + "left over";
  Files::Data().Write("PlayerState.bin", file);
  player.lastPlayedData.gameMode = GameMode::Voting;
  player.TicketBalance = 4;
  holder.LoadPlayerState();
  EXPECT_EQ(player.CoinBalance, 77);
  EXPECT_EQ(player.TicketBalance, 4) << "what the file doesn't hold stays";
  EXPECT_EQ(player.LtvEventIndex, -1);
  EXPECT_EQ(player.lastPlayedData.gameMode, GameMode::SinglePlayer) << "a nested record is replaced whole";
  EXPECT_EQ(player.itemsUnlocked, std::vector<std::string>{"a_1"});
}

TEST_F(RecordsTest, OnlyWhatWasSavedSurvives) {
  player.CoinBalance = 1;
  player.progressionData_Voting.progressionInfo.scores = {0, 7};
  gameData.SortHAndP = 0;
  holder.SaveSOs();
  player.CoinBalance = 2;
  RestartGame();
  EXPECT_EQ(player.CoinBalance, 1);
  EXPECT_EQ(player.progressionData_Voting.progressionInfo.scores, (std::vector{0, 7}));
  EXPECT_EQ(gameData.SortHAndP, 0);
}

TEST_F(RecordsTest, AnAlmostFullDeviceKeepsTheLastSave) {
  for (const auto& [free, kept] : {std::pair{"20", 5000}, {"21", 1}}) {
    Set("disk.free", free);
    player.CoinBalance = 1;
    holder.SavePlayerState(true);
    RestartGame();
    EXPECT_EQ(player.CoinBalance, kept) << free;
  }
}

TEST_F(RecordsTest, ALostFileBeginsAnewAndAsksForTheCopyInTheCloud) {
  const auto startWith = [this](std::optional<std::string> bytes) {
    Preferences::SetInt("NEWUSER", 1);
    holder.SetHasLoadedCloudSave(true);
    Files::Data().Delete("PlayerState.bin");
    if (bytes) Files::Data().Write("PlayerState.bin", *bytes);
    RestartGame();
    return holder.hasLoadedCloudSave();
  };
  const std::string good = PackText(R"({"CoinBalance":9})");
  EXPECT_TRUE(startWith(good));
  EXPECT_EQ(player.CoinBalance, 9);
  for (const std::string& damaged : {std::string(), good.substr(0, 30), PackText("[]"), std::string("{}")}) {
    EXPECT_FALSE(startWith(damaged));
    EXPECT_EQ(player.CoinBalance, 5000);
    EXPECT_EQ(Files::Data().Read("PlayerState.bin.damaged"), damaged);
  }
  EXPECT_FALSE(startWith({}));
  EXPECT_THROW((Files::Data().Delete("GameData.bin"), holder.LoadGameData()), std::runtime_error);
}

TEST_F(RecordsTest, ACopyFromTheCloudIsTakenWholeOrNotAtAll) {
  player.CoinBalance = 10;
  player.TicketBalance = 20;
  EXPECT_FALSE(holder.OnCloudDataLoaded(""));
  EXPECT_FALSE(holder.OnCloudDataLoaded(R"({"CoinBalance":1,"Tick)"));
  EXPECT_EQ(player.CoinBalance, 10);
  EXPECT_TRUE(player.IsFirstRun);
  EXPECT_TRUE(holder.OnCloudDataLoaded(R"({"CoinBalance":1,"IsSoundOn":false})"));
  RestartGame();
  EXPECT_EQ(player.CoinBalance, 1);
  EXPECT_EQ(player.TicketBalance, 20);
  EXPECT_TRUE(player.IsSoundOn);
  EXPECT_FALSE(player.IsFirstRun);
}

// The work of this thread alone, however busy the computer is.
double MillisecondsOf(const std::function<void()>& action) {
  const auto now = [] {
    timespec time{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
  };
  double least = 1e9;
  for (int i = 0; i < 5; ++i) {
    const double start = now();
    action();
    least = std::min(least, now() - start);
    Jobs::Deliver();
  }
  return least;
}

TEST_F(RecordsTest, AFullRecordHoldsTheFrameForAMoment) {
  PlayEverything(player);
  const double saving = MillisecondsOf([&] { holder.SavePlayerState(true); });
  const double loading = MillisecondsOf([&] { holder.LoadPlayerState(), holder.LoadGameData(); });
  std::printf("%zu bytes: saving holds the frame for %.2f ms, loading for %.2f ms\n",
              Files::Data().SizeOf("PlayerState.bin"), saving, loading);
#if !__has_feature(address_sanitizer)
  EXPECT_LE(saving, 2);
  EXPECT_LE(loading, 20);
#endif
}

// The game is played in a process of its own, which runs this test from the beginning and ends itself while
// its saves are being written.
TEST(SavesTest, AKilledGameStartsWithItsLastCompleteSave) {
  GTEST_FLAG_SET(death_test_style, "threadsafe");
  std::string folder = testing::TempDir() + "/saves-XXXXXX";
  if (!getenv("KILLED_GAME")) setenv("KILLED_GAME", mkdtemp(folder.data()), 1);
  folder = getenv("KILLED_GAME");

  ScriptableObjectHolder& holder = ScriptableObjectHolder::instance;
  PlayerStateScriptObj& player = holder.PlayerStateScriptObj;
  const auto save = [&](int number) {
    player.CoinBalance = player.SkipLevelCounterWC = number;
    holder.SavePlayerState(false);
  };
  const auto openGame = [&] {
    Files::Use({.data = folder, .outside = {}, .packed = {}});
    holder.Init();
  };
  const auto play = [&](int round) {
    openGame();
    if (round == 1) PlayEverything(player);
    save(round * 100);
    Jobs::FinishOrdered();
    for (int i = 1; i <= round; ++i) save(round * 100 + i);
    std::raise(SIGKILL);
  };
  for (int round = 1; round <= 10; ++round) {
    EXPECT_EXIT(play(round), testing::KilledBySignal(SIGKILL), "");
    openGame();
    EXPECT_GE(player.CoinBalance, round * 100);
    EXPECT_EQ(player.CoinBalance, player.SkipLevelCounterWC) << "the first and the last field of one save";
  }
  std::filesystem::remove_all(folder);
}

}  // namespace
