#include <gtest/gtest.h>

#include "../engine/Frames.h"
#include "core/services/ServerTimeManager.h"
#include "ui/TextLocalization.h"
#include "ui/widgets/Timer.h"
#include "voting/VotingUtils.h"

namespace {

TEST(Timer, CountsDownAndFiresOnce) {
  Node& node = World::Root().AddChild("timer");
  auto& timer = node.Add<Timer>();
  timer.time = node.Add<Text>();
  int fired = 0;
  timer.onTimerFiredEvent.Add(timer, [&] { ++fired; });
  RunFrames(1);
  const auto in = [](double seconds) {
    return Date::FromEpochMilliseconds(ServerTimeManager::NOW()).PlusSeconds(seconds);
  };

  timer.SetTimer(in(30 * 3600));
  EXPECT_EQ(timer.time->text, "1 daytext");
  timer.SetTimer(in(24 * 3600 + 0.5));
  RunFrames(150);
  EXPECT_EQ(timer.time->text, "1 daytext") << "a wait of days shows them to its end";
  timer.SetTimer(in(24 * 3600 - 0.25));
  EXPECT_EQ(timer.time->text, "23:59:59") << "a day's wait that has just begun is counted down";
  timer.SetTimer(in(90 * 60));
  EXPECT_EQ(timer.time->text, "01:30:00");
  node.SetActive(false);
  timer.SetTimer(in(-5));
  EXPECT_EQ(fired, 0);
  node.SetActive(true);
  EXPECT_EQ(timer.time->text, "00:00:00");
  EXPECT_EQ(fired, 1);
  node.DestroyNow();
}

TEST(VotingUtils, PutsTimesIntoWords) {
  using Zelq::Voting::VotingUtils;
  constexpr int day = 86'400;
  const std::pair<int, const char*> shorts[] = {{2 * day + 3 * 3600 + 5 * 60 + 9, "51h 5m"},
                                                {180, "3m"},
                                                {187, "3m 7s"},
                                                {3659, "1h"},
                                                {0, "0s"},
                                                {-3, "0s"}};
  for (const auto& [seconds, text] : shorts) EXPECT_EQ(VotingUtils::GetTimerInShortText(seconds), text);
  EXPECT_EQ(VotingUtils::GetTimerText(day + 5 * 3600), "1 day2_text");
  EXPECT_EQ(VotingUtils::GetTimerText(2 * day), "2 days2_text");
  EXPECT_EQ(VotingUtils::GetTimerText(59), "59 seconds_text");
}

}  // namespace
