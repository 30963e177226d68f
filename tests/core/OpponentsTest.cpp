#include <set>

#include "state/SmallGame.h"

using Opponents = SmallGame;

TEST_F(Opponents, EachNameComesOnceBeforeAnyComesAgain) {
  constexpr std::string_view names[] = {"Ada", "Bo", "Cy", "Di", "Eve"};
  MatchState match;
  for (int round = 0; round < 2; ++round) {
    std::set<std::string> drawn;
    for (size_t i = 0; i < std::size(names); ++i) drawn.insert(match.GenerateRandomBotName(names));
    EXPECT_EQ(drawn.size(), std::size(names));
  }
}

TEST_F(Opponents, WearOneOfTheLevelsBestLooks) {
  EventsContestScriptableObject levels;
  levels.m_eventDataList.push_back(
      {.id = 7,
       .bestScoreType = {{{"bag_1", "dress_of_a_later_version"}}, {{"bag_1", "", "bag_1", "jewellery_2"}}}});
  Mode::Of(GameMode::Multiplayer).Tables().catalogue =
      std::make_shared<EventsContestScriptableObject>(levels);
  // The second is no level: the look stays.
  for (const int level : {7, 99}) {
    GameDatas::instance.MultiPlayerEventID = level;
    MatchState::InitBotBestScores(0);
    ASSERT_EQ(GameDatas::instance.BotLook.size(), 2u);
    EXPECT_EQ(GameDatas::instance.BotLook[1].m_label, "jewellery_2");
  }
}
