#include <csignal>
#include <filesystem>
#include <fstream>
#include <latch>
#include <limits>

#include <sys/resource.h>

#include "PlayedGame.h"
#include "StateTest.h"
#include "base/Json.h"
#include "platform/PackedText.h"
#include "platform/Preferences.h"
#include "state/facades/ZelqGameConstants.h"

namespace {

using RecordsTest = StateTest;

TEST_F(RecordsTest, TheFilesHoldTheRecordsFieldsInOrder) {
  const auto textOf = [](const char* file) { return *UnpackText(*Files::Data().Read(file)); };
  const Json playerState = Json::Parse(textOf("PlayerState.bin")),
             tuning = Json::Parse(textOf("GameData.bin"));
  EXPECT_EQ(playerState.members().size(), 1 + 224u);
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
  Preferences::SetInt("with it", 1);
  player.CoinBalance = 1;
  player.progressionData_Voting.progressionInfo.scores = {0, 7};
  gameData.SortHAndP = 0;
  holder.SaveSOs();
  player.CoinBalance = 2;
  RestartGame();
  EXPECT_EQ(player.CoinBalance, 1);
  EXPECT_EQ(player.progressionData_Voting.progressionInfo.scores, (std::vector{0, 7}));
  EXPECT_EQ(gameData.SortHAndP, 0);
  EXPECT_TRUE(Preferences::Has("with it"));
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
  EXPECT_EQ(player.INSTALLED_VERSION, 8.1f) << "a file that names no version is an old one";
  for (const std::string& damaged : {std::string(), good.substr(0, 30), PackText("[]"), std::string("{}")}) {
    EXPECT_FALSE(startWith(damaged));
    EXPECT_EQ(player.CoinBalance, 5000);
    EXPECT_EQ(Files::Data().Read("PlayerState.bin.damaged"), damaged);
    EXPECT_EQ(player.INSTALLED_VERSION, ZelqGameConstants::APPLICATION_VERSION()) << "nothing to update";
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
  player.CurrentLanguage = MyGame::Languages::German;
  player.RemoveAdsPurchased = 1;
  player.iapPurchased = {"removeads", "faceoff1"};
  player.itemsUnlocked = {"dress_1"};
  player.payments = {{{.coins = 1000}, "old"}, {{.coins = 500}, "new"}};
  EXPECT_TRUE(holder.OnCloudDataLoaded(
      R"({"CoinBalance":1,"IsSoundOn":false,"CurrentLanguage":3,"RemoveAdsPurchased":0,"RemoveAds":0,)"
      R"("iapPurchased":["faceoff1","faceoff2"],"itemsUnlocked":["dress_2"],"payments":[{"transactionId":"old","coins":1000}]})"));
  EXPECT_EQ(player.CurrentLanguage, MyGame::Languages::German) << "the screens' own";
  RestartGame();
  EXPECT_EQ(player.CoinBalance, 1 + 500) << "the copy doesn't know of the latest payment";
  EXPECT_EQ(player.TicketBalance, 20);
  EXPECT_EQ(player.RemoveAds, 1) << "what was bought for good on either side stays";
  EXPECT_EQ(player.iapPurchased, (std::vector<std::string>{"faceoff1", "faceoff2", "removeads"}));
  EXPECT_EQ(player.itemsUnlocked, (std::vector<std::string>{"dress_2", "dress_1"}));
  EXPECT_TRUE(player.IsSoundOn);
  EXPECT_FALSE(player.IsFirstRun);
}

TEST_F(RecordsTest, MoneyThatWasPaidForJoinsACopyThatListsNoPayments) {
  player.payments = {{{.coins = 500}, "here"}};
  EXPECT_TRUE(holder.OnCloudDataLoaded(R"({"CoinBalance":9000})"));
  EXPECT_EQ(player.CoinBalance, 9500);
}

TEST_F(RecordsTest, AGarbledCopyTakesNoMoney) {
  player.CoinBalance = 10;
  holder.OnDeviceChosen(
      R"({"payments":[{"transactionId":"a","coins":-95000},{"transactionId":"b","coins":1e30}]})");
  EXPECT_EQ(player.CoinBalance, INT32_MAX);
  ASSERT_TRUE(holder.OnCloudDataLoaded(
      R"({"CoinBalance":-9,"DiamondBalance":7,"PendingReward":-500,"payments":[{"transactionId":"a","coins":-500}]})"));
  EXPECT_GE(player.CoinBalance, 0);
  EXPECT_EQ(player.DiamondBalance, 7);
  EXPECT_EQ(player.PendingReward, 0);
}

TEST_F(RecordsTest, MoneyThatWasPaidForOutlivesACopyThatIsNotTaken) {
  player.CoinBalance = 10;
  player.payments = {{{.coins = 500}, "here"}};
  holder.SetRestoreOffered(true);
  holder.OnDeviceChosen(
      R"({"CoinBalance":9000,"payments":[{"transactionId":"here","coins":500},{"transactionId":"there","coins":1000}]})");
  RestartGame();
  EXPECT_EQ(player.CoinBalance, 10 + 1000);
  EXPECT_EQ(player.payments.size(), 2u);
  EXPECT_FALSE(holder.isRestoreOffered());
}

TEST_F(RecordsTest, NoMarkOutlivesTheProgressThatCouldNotBeWrittenWithIt) {
  const std::filesystem::path inTheWay = Files::Data().PathOf("PlayerState.bin~");
  const auto takeTheCopy = [&] {
    Jobs::FinishOrdered();
    std::filesystem::create_directory(inTheWay);
    EXPECT_TRUE(holder.OnCloudDataLoaded(R"({"CoinBalance":1})"));
    Pass(0.1);
  };
  const auto saveSomethingElse = [] {
    Preferences::SetInt("else", Preferences::Int("else") + 1);
    Preferences::Save();
  };

  holder.SetRestoreOffered(true);
  takeTheCopy();
  saveSomethingElse();
  RestartGame();
  EXPECT_EQ(player.CoinBalance, 5000);
  EXPECT_TRUE(holder.isRestoreOffered());

  takeTheCopy();
  std::filesystem::remove(inTheWay);
  saveSomethingElse();
  RestartGame();
  EXPECT_EQ(player.CoinBalance, 1);
  EXPECT_FALSE(holder.isRestoreOffered());
}

TEST_F(RecordsTest, NumbersBeyondTheirLimitsCostNoProgress) {
  using Whole = std::numeric_limits<int>;
  using Real = std::numeric_limits<float>;
  Files::Data().Write("PlayerState.bin", PackText(R"({"CoinBalance":1e300,"SessionCount":4294967297,)"
                                                  R"("TotalScore":-1e300,"totalRevenue":1e300})"));
  RestartGame();
  EXPECT_EQ(player.CoinBalance, Whole::max());
  EXPECT_EQ(player.TotalScore, Whole::min());
  EXPECT_EQ(player.totalRevenue, Real::max());
  EXPECT_EQ(++ZelqGameConstants::SessionCount, Whole::max());

  player.totalRevenue = Real::infinity();
  player.totalRevenueLTV = Real::quiet_NaN();
  holder.SavePlayerState(false);
  RestartGame();
  EXPECT_EQ(player.CoinBalance, Whole::max());
  EXPECT_EQ(player.totalRevenue, 0);
  EXPECT_EQ(player.totalRevenueLTV, 0);
}

// How long it holds the frame is measured in bench/.
TEST_F(RecordsTest, ASaveDoesNotWaitForTheDisk) {
  const auto onDisk = [] {
    std::ifstream file(Files::Data().PathOf("PlayerState.bin"), std::ios::binary);
    return Json::Parse(
               UnpackText(std::string(std::istreambuf_iterator(file), {})).value_or(""))["CoinBalance"]
        .Whole();
  };
  Jobs::FinishOrdered();
  std::latch slowDisk(1);
  Jobs::RunInOrder([&] { slowDisk.wait(); });
  player.CoinBalance = 1;
  holder.SavePlayerState(false);
  player.CoinBalance = 2;
  EXPECT_EQ(onDisk(), 5000);
  slowDisk.count_down();
  Jobs::FinishOrdered();
  EXPECT_EQ(onDisk(), 1) << "the record as it was at the save";
}

// From now on the process dies as soon as so many bytes of a file are written.
void DieWithinAFile(size_t bytes) {
  std::signal(SIGXFSZ, [](int) { std::raise(SIGKILL); });
  const rlimit limit{bytes, bytes};
  setrlimit(RLIMIT_FSIZE, &limit);
}

// The game is played in a process of its own, which runs this test from the beginning and dies in the middle
// of a save.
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
  const auto play = [&](int percentWritten) {
    openGame();
    PlayEverything(player = {});
    save(percentWritten);
    DieWithinAFile(Files::Data().SizeOf("PlayerState.bin") * static_cast<size_t>(percentWritten) / 100);
    save(-1);
    Jobs::FinishOrdered();
  };
  for (const int percentWritten : {1, 50, 99}) {
    EXPECT_EXIT(play(percentWritten), testing::KilledBySignal(SIGKILL), "");
    player = {};
    openGame();
    EXPECT_EQ(player.CoinBalance, percentWritten);
    EXPECT_EQ(player.SkipLevelCounterWC, percentWritten) << "the first and the last field of one save";
  }
  Jobs::FinishOrdered();
  std::filesystem::remove_all(folder);
}

}  // namespace
