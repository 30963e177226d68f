#include <algorithm>
#include <fstream>
#include <sstream>

#include <gtest/gtest.h>

#include "minigames/spotdiff/LevelsConfig.h"

namespace {

using namespace ZelqPlugin::STD;

TEST(SpotLevels, CoinsAddUpAndTheOtherTablesAreLookedUp) {
  const auto table = [](int a, int b, int c) {
    return std::vector<Rewards>{{.amount = a}, {.amount = b}, {.amount = c}};
  };
  LevelsConfig config;
  config.rewardCoins = table(10, 20, 30);
  config.rewardDiamonds = table(0, 1, 2);
  config.rewardsTickets = table(0, 0, 1);
  EXPECT_EQ(config.PrizeFor(0), Prize{});
  EXPECT_EQ(config.PrizeFor(1), (Prize{10, 0, 0}));
  EXPECT_EQ(config.PrizeFor(3), (Prize{60, 2, 1}));
  EXPECT_EQ(config.PrizeFor(4).coins, 60);
}

TEST(SpotLevels, WhatTheAtelierWroteCanBePlayed) {
  std::ostringstream file;
  file << std::ifstream(ART "/SpotTheDifference_LevelsConfig.json").rdbuf();
  LevelsConfig config;
  ASSERT_TRUE(FromJson(config, file.str()));
  const LevelInfo& info = config.levelInfo;
  ASSERT_EQ(info.Count(), 40);
  EXPECT_EQ(info.GetLevel(-1).level, 1);
  EXPECT_EQ(info.GetLevel(40).level, 1);
  EXPECT_EQ(info.levels.front().spotInfos.size(), 5u);
  EXPECT_EQ(info.levels.back().spotInfos.size(), 10u);
  for (const Level& level : info.levels)
    for (const SpotInfo& spot : level.spotInfos)
      EXPECT_EQ(std::ranges::count_if(level.spotInfos,
                                      [&](const SpotInfo& each) { return each.Contains(spot.position); }),
                1)
          << level.levelName;

  EXPECT_EQ(config.PrizeFor(4), (Prize{40, 0, 0}));
  EXPECT_EQ(config.PrizeFor(5), (Prize{50, 1, 0}));
  EXPECT_EQ(config.PrizeFor(9), (Prize{90, 2, 0}));
  EXPECT_EQ(config.PrizeFor(10), (Prize{100, 2, 1}));
  for (int type = 1; type <= 7; ++type)
    EXPECT_TRUE(std::ifstream(ART "/" + config.GetSFX(static_cast<SFXType>(type)) + ".ogg")) << type;
}

}  // namespace
