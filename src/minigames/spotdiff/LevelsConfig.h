#pragma once

#include <memory>
#include <string>
#include <vector>

#include "base/Fields.h"
#include "core/data/Money.h"
#include "engine/Geometry.h"

namespace ZelqPlugin::STD {

// One difference: an upright ellipse, in the same place on both pictures.
struct SpotInfo {
  // How wide a spot is whose scale is 1, in pixels of the picture.
  static constexpr float width = 100;

  Vec2 position;  // from the picture's middle
  Vec2 scale{1, 1};
  FIELDS(position, scale)

  Vec2 size() const { return scale * width; }
  bool Contains(Vec2 point) const;
};

struct Level {
  // Number and name are for the designer.
  int level = 0;
  std::string levelName;
  std::vector<SpotInfo> spotInfos;
  std::string imageA, imageB;
  FIELDS(level, levelName, spotInfos, imageA, imageB)

  // Beyond the list's end it is appended.
  void AddUpdateSpot(size_t index, const SpotInfo& spot);
  void RemoveSpot(size_t index);
};

struct LevelInfo {
  int maxLives = 3, extraLivesOnRv = 1, totalFreeHint = 1;
  std::vector<Level> levels;
  FIELDS(maxLives, extraLivesOnRv, totalFreeHint, levels)

  int Count() const { return static_cast<int>(levels.size()); }
  // Outside the list: the first.
  const Level& GetLevel(int index) const { return levels.at(index >= 0 && index < Count() ? index : 0); }
};

struct Rewards {
  MyGame::CurrencyType currencyType = MyGame::CurrencyType::Coin;
  int amount = 0;
  FIELDS(currencyType, amount)
};

enum class SFXType {
  NONE,
  SPOT_FOUND,
  SPOT_COLLECT,
  HINT_SPOT,
  WRONG_SPOT,
  REWARD_CLAIM,
  LEVEL_COMPLETE,
  OUT_OF_LIVES
};

struct SFX {
  SFXType type = SFXType::NONE;
  std::string audioClip;
  FIELDS(type, audioClip)
};

// What an attempt pays.
using Prize = Money;

// All levels of spot the difference, what they pay and how they sound.
struct LevelsConfig {
  static constexpr const char* ASSET_PATH = "SpotTheDifference_LevelsConfig";
  // Null when it isn't there, or has no level.
  static std::shared_ptr<LevelsConfig> Load();

  LevelInfo levelInfo;
  // Each find adds its entry of coins; of the other two, the number of finds chooses one.
  std::vector<Rewards> rewardCoins, rewardDiamonds, rewardsTickets;
  std::vector<SFX> sfxs;
  FIELDS(levelInfo, rewardCoins, rewardDiamonds, rewardsTickets, sfxs)

  Prize PrizeFor(int finds) const;
  // Empty: silence.
  std::string GetSFX(SFXType type) const;
};

}  // namespace ZelqPlugin::STD
