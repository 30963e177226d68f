#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"

namespace ZelqPlugin::WordConnect {

// The coins for a solved level.
struct RewardConfig {
  struct LevelRange {
    int x = 0, y = 0;  // the lowest and the highest
    FIELDS(x, y)
  };
  struct RewardMap {
    LevelRange levelRange;
    int rewardAmount = 0;
    FIELDS(levelRange, rewardAmount)
  };

  static constexpr const char* Name = "RewardConfig";
  std::vector<RewardMap> rewardMapping{{{1, 12}, 10},    {{13, 36}, 15},   {{37, 60}, 20},
                                       {{61, 84}, 25},   {{85, 156}, 30},  {{157, 228}, 35},
                                       {{229, 324}, 40}, {{325, 444}, 45}, {{445, 1164}, 50}};

  int GetReward(int levelNumber) const;
  // What is no such table leaves this one as it is.
  void JsonToSO(std::string_view json);
};

// The places in front of which the levels are played.
struct BackgroundConfig {
  static constexpr const char* Name = "BackgroundConfig";
  int backgroundChangeFrequencyPerLevel = 3;
  // By their paths, so that only the one in use takes memory.
  std::vector<std::string> backgroundSprites;
  FIELDS(backgroundChangeFrequencyPerLevel, backgroundSprites)

  static BackgroundConfig BuiltIn();
  // Empty: there is none.
  std::string GetBackgroundSprite(int levelNumber) const;
};

}  // namespace ZelqPlugin::WordConnect
