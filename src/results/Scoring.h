#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Fields.h"

namespace ZelqPlugin {

// How a look becomes a number: what items of each kind are worth, and how the demands grow with the levels.
// There is one such tuning for each family of modes.
struct Scoring {
  static constexpr std::string_view AssetPath_SSS = "Configs/ScoringSSS", AssetPath_SP = "Configs/ScoringSP";
  static constexpr std::string_view AssetPath_MP = "Configs/ScoringMP", AssetPath_SE = "Configs/ScoringSE";

  // How the level sees an item.
  enum class ItemType { NONE, FREE, RELEVANTUNLOCKED, RELEVANTLOCKED, LOCKED, HOT, PERFECT };

  struct RangeClass {
    int min = 0, max = 0;
    FIELDS(min, max)
    // Any number of it, both ends included.
    int Draw() const;
  };

  struct ScoreData {
    // The target at the first and at the last level of the ramp; the second is also the highest raw score.
    RangeClass topScoreTarget;
    RangeClass levelNumberRange;
    RangeClass freeItemScoreRange, relevantUnlockedItemScoreRange, relevantLockedItemScoreRange,
        lockedItemScoreRange, hotItemScoreRange, perfectItemScoreRange;
    int CapForMaxItem = 9;  // more items than these don't count
    FIELDS(topScoreTarget, levelNumberRange, freeItemScoreRange, relevantUnlockedItemScoreRange,
           relevantLockedItemScoreRange, lockedItemScoreRange, hotItemScoreRange, perfectItemScoreRange,
           CapForMaxItem)
    // Whether looks can be judged by it.
    bool IsSound() const;
  };
  ScoreData scoreData;
  FIELDS(scoreData)

  // How many items of each kind a look has.
  struct Counts {
    int levelItems = 0;
    int freeItem = 0, relevantUnlockedItem = 0, relevantLockedItem = 0, lockedItem = 0, hotItem = 0,
        perfectItem = 0;
    void Add(ItemType itemType);
  };
  // Up to the greatest target; levels count from 1.
  float GetScore(int levelNumber, const Counts& items) const;
  // The same for an item until InitScoring is called for the next level.
  int GetScorePerItem(std::string_view itemName, ItemType itemType);
  void InitScoring() { cachedScreList_.clear(); }

  // Takes the place of the whole tuning. What can't be read, or isn't sound, changes nothing.
  void OnRemoteConfigFetched(std::string_view remote_score_data);

 private:
  struct CachedScore {
    std::string itemName;
    int score;
  };

  float TargetAt(int levelNumber) const;
  int GetRandomRange(ItemType itemType) const;

  std::vector<CachedScore> cachedScreList_;
};

// How many items of a kind the tray of a level keeps.
struct ItemReduction {
  static constexpr std::string_view AssetPath = "Configs/ItemReduction";

  struct PerTypeItemCount {
    float reductionPercentage = 0;  // the share to drop: 0.25 is a quarter
    int minimumCount = 0;
    int maximumCount = 0;  // only where some are dropped
    FIELDS(reductionPercentage, minimumCount, maximumCount)
  };
  struct RelvantIrrelevantItemData {
    PerTypeItemCount nonRelevantFreeItemCount, nonRelevantLockedItemCount, relevantFreeItemCount,
        relevantLockedItemCount;
    FIELDS(nonRelevantFreeItemCount, nonRelevantLockedItemCount, relevantFreeItemCount,
           relevantLockedItemCount)
  };
  RelvantIrrelevantItemData relvantIrrelevantItemData;
  FIELDS(relvantIrrelevantItemData)

  void OnRemoteConfigFetched(std::string_view remote_reduction_data);
};

}  // namespace ZelqPlugin
