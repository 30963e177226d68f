/*
 * Draws random worths for items and measures them against a target that rises with the level.
 * GetScore judges a whole look from its Counts, while GetScorePerItem gives one item a worth and
 * remembers it in the cache until InitScoring. Both read scoreData, which OnRemoteConfigFetched
 * may replace at any time between calls.
 */
#include "results/Scoring.h"

#include <algorithm>
#include <cstdint>

#include "base/Random.h"

namespace ZelqPlugin {

int Scoring::RangeClass::Draw() const { return Random::Between(min, max); }

bool Scoring::ScoreData::IsSound() const {
  const RangeClass ranges[] = {
      topScoreTarget,       freeItemScoreRange, relevantUnlockedItemScoreRange, relevantLockedItemScoreRange,
      lockedItemScoreRange, hotItemScoreRange,  perfectItemScoreRange};
  // TargetAt divides by the width of the level range, so that must not be empty. Score ranges may
  // have equal ends, which makes the worth fixed.
  return topScoreTarget.min > 0 && levelNumberRange.min < levelNumberRange.max &&
         std::ranges::all_of(ranges, [](const RangeClass& range) { return range.min <= range.max; });
}

void Scoring::Counts::Add(ItemType itemType) {
  // An item of kind NONE still counts here, so it raises what is expected in GetScore without
  // adding to the sum.
  ++levelItems;
  switch (itemType) {
    case ItemType::FREE: ++freeItem; break;
    case ItemType::RELEVANTUNLOCKED: ++relevantUnlockedItem; break;
    case ItemType::RELEVANTLOCKED: ++relevantLockedItem; break;
    case ItemType::LOCKED: ++lockedItem; break;
    case ItemType::HOT: ++hotItem; break;
    case ItemType::PERFECT: ++perfectItem; break;
    case ItemType::NONE: break;
  }
}

float Scoring::TargetAt(int levelNumber) const {
  const int64_t lowest = scoreData.topScoreTarget.min, highest = scoreData.topScoreTarget.max;
  const int64_t first = scoreData.levelNumberRange.min, last = scoreData.levelNumberRange.max;
  if (first == last) return 0;
  // In whole numbers, cut off towards 0.
  const int64_t rise =
      (highest - lowest) * std::min<int64_t>(levelNumber, last) + lowest * last - first * highest;
  // With targets 5 to 9 over levels 1 to 11, level 4 gives (4 * 4 + 55 - 9) / 10 = 6.2, cut to 6.
  // Levels past the last one keep the highest target.
  return static_cast<float>(rise / (last - first));
}

float Scoring::GetScore(int levelNumber, const Counts& items) const {
  // Each kind is drawn for, whether the look has any or not.
  const auto drawFor = [](const RangeClass& range, int count) { return int64_t{range.Draw()} * count; };
  const int64_t free = drawFor(scoreData.freeItemScoreRange, items.freeItem);
  const int64_t locked = drawFor(scoreData.lockedItemScoreRange, items.lockedItem);
  const int64_t relevantUnlocked =
      drawFor(scoreData.relevantUnlockedItemScoreRange, items.relevantUnlockedItem);
  const int64_t relevantLocked = drawFor(scoreData.relevantLockedItemScoreRange, items.relevantLockedItem);
  const int64_t hot = drawFor(scoreData.hotItemScoreRange, items.hotItem);
  const int64_t perfect = drawFor(scoreData.perfectItemScoreRange, items.perfectItem);
  const auto sum = static_cast<float>(free + locked + relevantUnlocked + relevantLocked + hot + perfect);

  const auto highest = static_cast<float>(scoreData.topScoreTarget.max);
  // Three free items drawn at 4 make 12; at target 6 the look is expected to make 18, so it scores
  // 12 / 18 * 10, about 6.7. The cap limits only the expected side: the sum takes in all the items
  // counted. When nothing is expected, the look gets the highest score.
  const float expected =
      TargetAt(levelNumber) * static_cast<float>(std::min(scoreData.CapForMaxItem, items.levelItems));
  return expected == 0 ? highest : std::min(sum / expected * 10, highest);
}

int Scoring::GetScorePerItem(std::string_view itemName, ItemType itemType) {
  const auto found = std::ranges::find(cachedScreList_, itemName, &CachedScore::itemName);
  // A remembered item keeps its first worth, even when asked for again with another kind.
  if (found != cachedScreList_.end()) return found->score;
  return cachedScreList_.emplace_back(std::string(itemName), GetRandomRange(itemType)).score;
}

int Scoring::GetRandomRange(ItemType itemType) const {
  switch (itemType) {
    case ItemType::FREE: return scoreData.freeItemScoreRange.Draw();
    case ItemType::RELEVANTUNLOCKED: return scoreData.relevantUnlockedItemScoreRange.Draw();
    case ItemType::RELEVANTLOCKED: return scoreData.relevantLockedItemScoreRange.Draw();
    case ItemType::LOCKED: return scoreData.lockedItemScoreRange.Draw();
    case ItemType::HOT: return scoreData.hotItemScoreRange.Draw();
    case ItemType::PERFECT: return scoreData.perfectItemScoreRange.Draw();
    default: return 1;
  }
}

void Scoring::OnRemoteConfigFetched(std::string_view remote_score_data) {
  ScoreData data;
  // Read into a copy first, so a failed read can't leave the live tuning half changed. Worths
  // already remembered stay as they were drawn.
  if (FromJson(data, remote_score_data) && data.IsSound()) scoreData = data;
}

void ItemReduction::OnRemoteConfigFetched(std::string_view remote_reduction_data) {
  RelvantIrrelevantItemData data;
  if (FromJson(data, remote_reduction_data)) relvantIrrelevantItemData = data;
}

}  // namespace ZelqPlugin
