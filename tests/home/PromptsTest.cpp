#include "../state/SmallGame.h"
#include "core/start/ZelqCoreServicesMain.h"
#include "home/FeedbackConfig.h"
#include "home/InternalAppRaterConfig.h"
#include "home/ProfileStatistics.h"
#include "home/SavedLooks.h"
#include "levels/Mode.h"
#include "platform/Files.h"

namespace {

using Game = ZelqGameConstants;

using Prompts = SmallGame;
using Profile = SmallGame;

std::vector<int> LooksWithARatingPrompt() {
  InternalAppRaterConfig rater;
  std::vector<int> looks;
  for (Game::LevelsPlayedPerSession = 1; Game::LevelsPlayedPerSession <= 20; ++Game::LevelsPlayedPerSession) {
    rater.InitInternalAppRater();
    if (rater.CanShowAppRateUs()) looks.push_back(Game::LevelsPlayedPerSession);
    rater.PopupShown();
  }
  return looks;
}

TEST_F(Prompts, TheRatingIsDueByTheLooksOfARun) {
  EXPECT_EQ(LooksWithARatingPrompt(), (std::vector{3, 6, 9, 12}));
  Game::APP_RATER_LEVEL = 14;
  EXPECT_EQ(LooksWithARatingPrompt(), std::vector{14});
  Game::RateUsDone = true;
  EXPECT_TRUE(LooksWithARatingPrompt().empty());
}

TEST_F(Prompts, AClosedFormWaitsADayAndStopsAfterThree) {
  FeedbackConfig form;
  form.InitConfig();
  EXPECT_FALSE(form.CanShowFeedback()) << "nothing was played";
  Game::OfflineTotalLevelPlayedCount = 4;
  Game::OnlineTotalLevelPlayedCount = 2;
  EXPECT_FALSE(form.CanShowFeedback());
  Game::SuperStarStudioTotalLevelPlayedCount = 1;
  for (int closed = 0; closed < 3; ++closed) {
    EXPECT_TRUE(form.CanShowFeedback());
    form.OnFeedbackClosed();
    form.InitConfig();
    EXPECT_FALSE(form.CanShowFeedback());
    form.progressData.nextOpen -= 86'400'000;
  }
  EXPECT_FALSE(form.CanShowFeedback());

  Files::Data().Write("feedbackProgressData.json", "broken");
  form.InitConfig();
  EXPECT_TRUE(form.CanShowFeedback());
}

TEST_F(Prompts, TheMakersSetHowOftenTheFormComes) {
  ZelqCoreServicesMain::IsFirebaseInitied = true;
  Set("remote.value.app_feedback_level", "4");
  FeedbackConfig form;
  form.OnRemoteConfigLoaded();
  Game::OfflineTotalLevelPlayedCount = 4;
  EXPECT_TRUE(form.CanShowFeedback());
}

TEST_F(Profile, AveragesRoundHalvesToEvenAndCreateNothing) {
  const struct {
    GameMode mode;
    float first, second;
    int average;
  } cases[] = {{GameMode::SinglePlayer, 8, 9, 8},
               {GameMode::SinglePlayer, 9, 10, 10},
               {GameMode::SinglePlayer, 0, 9, 4},
               {GameMode::SinglePlayer, 10, 11.2f, 11},
               {GameMode::Multiplayer, 10, 11.2f, 10}};
  EXPECT_EQ(ProfileStatistics::Of(GameMode::SinglePlayer).average, 0);
  for (const auto& [mode, first, second, average] : cases) {
    EventInfos& looks = *Mode::Of(mode).Looks();
    looks.assign(2, {});
    looks.front().isCracked = true;
    looks.front().score = first;
    looks.back().eventID = 1;
    looks.back().score = second;
    EXPECT_EQ(ProfileStatistics::Of(mode).levelsPlayed, 2);
    EXPECT_EQ(ProfileStatistics::Of(mode).average, average) << first << " and " << second;
    EXPECT_EQ(looks.size(), 2u);
  }
}

TEST_F(Profile, LooksAreKnownByTheirFilesNames) {
  for (const char* name : {"QMST_5_7.5_10", "qmst_3_8_2", "QMST_99_x_3", "QMST_5_7"})
    Files::Data().Write(std::string("Profile/SinglePlayer/") + name + ".png.bytes", "no picture");
  const std::vector<ProfileFile> looks = ProfileFile::List(GameMode::SinglePlayer);
  ASSERT_EQ(looks.size(), 3u);
  EXPECT_EQ(looks[0].level, 1);
  EXPECT_EQ(looks[1].level, 0);
  EXPECT_EQ(looks[1].score, 0);
  EXPECT_EQ(looks[2].level, 2);
  EXPECT_TRUE(looks[2].ScoreText().ends_with(" 8/10"));
  EXPECT_TRUE(looks[2].Read().bytes.empty());
  EXPECT_EQ(ProfileFile::Parse("QMST_3_8_1.png.bytes", GameMode::Multiplayer)->LevelId(), 3);
}

}  // namespace
