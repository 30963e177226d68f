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
  assets.Write("EventsContest/OnlineContest.json", ToJson(levels));
  OpenGame();
  // The second is no level: the look stays.
  for (const int level : {7, 99}) {
    GameDatas::instance.MultiPlayerEventID = level;
    MatchState::InitBotBestScores(0);
    ASSERT_EQ(GameDatas::instance.BotLook.size(), 2u);
    EXPECT_EQ(GameDatas::instance.BotLook[1].m_label, "jewellery_2");
  }
}

TEST_F(Opponents, LeaveToThePlayerWhatSheHasPaidFor) {
  OutfitDatas outfits;
  EventsContestScriptableObject levels;
  levels.m_eventDataList.push_back({.id = 7});
  for (const std::string gown : {"dress_1", "dress_2"}) {
    outfits.outfitLayerDatas.emplace_back().id = gown;
    levels.m_eventDataList[0].bestScoreType.push_back({{gown}});
  }
  assets.Write("Outfit/dress.json", ToJson(outfits));
  assets.Write("EventsContest/OnlineContest.json", ToJson(levels));
  OpenGame();
  for (const char* gown : {"dress_1", "dress_2"})
    Zelq::GameManager::m_itemPriceConfig.SetItemCost(MyGame::Category::Dress, gown,
                                                     MyGame::CurrencyType::Coin, 1000);
  GameDatas::instance.MultiPlayerEventID = 7;
  const auto drawn = [] {
    std::set<std::string> gowns;
    for (int i = 0; i < 30; ++i) {
      MatchState::InitBotBestScores();
      gowns.insert(GameDatas::instance.BotLook[0].m_label);
    }
    return gowns;
  };
  ZelqPlayerState::SetItemUnlockedByCoin("dress_1", GameMode::Multiplayer);
  EXPECT_EQ(drawn(), std::set<std::string>{"dress_2"});
  ZelqPlayerState::SetItemUnlockedByCoin("dress_2", GameMode::Multiplayer);
  EXPECT_EQ(drawn().size(), 2u) << "she has to wear something";
}
