#include "results/Scoring.h"

#include <algorithm>

#include "base/Random.h"

namespace ZelqPlugin {

int Scoring::RangeClass::Draw() const { return Random::Between(min, max); }

bool Scoring::ScoreData::IsSound() const {
  const RangeClass ranges[] = {
      topScoreTarget,       freeItemScoreRange, relevantUnlockedItemScoreRange, relevantLockedItemScoreRange,
      lockedItemScoreRange, hotItemScoreRange,  perfectItemScoreRange};
  return topScoreTarget.min > 0 && levelNumberRange.min < levelNumberRange.max &&
         std::ranges::all_of(ranges, [](const RangeClass& range) { return range.min <= range.max; });
}

void Scoring::Counts::Add(ItemType itemType) {
  ++all;
  switch (itemType) {
    case ItemType::FREE: ++free; break;
    case ItemType::RELEVANTUNLOCKED: ++relevantUnlocked; break;
    case ItemType::RELEVANTLOCKED: ++relevantLocked; break;
    case ItemType::LOCKED: ++locked; break;
    case ItemType::HOT: ++hot; break;
    case ItemType::PERFECT: ++perfect; break;
    case ItemType::NONE: break;
  }
}

float Scoring::TargetAt(int levelNumber) const {
  const auto [lowest, highest] = std::pair(scoreData.topScoreTarget.min, scoreData.topScoreTarget.max);
  const auto [first, last] = std::pair(scoreData.levelNumberRange.min, scoreData.levelNumberRange.max);
  if (first == last) return 0;
  // In whole numbers, cut off towards 0.
  const int rise = (highest - lowest) * std::min(levelNumber, last) + lowest * last - first * highest;
  return static_cast<float>(rise / (last - first));
}

float Scoring::GetScore(int levelNumber, const Counts& items) const {
  // Each kind is drawn for, whether the look has any or not.
  const int free = scoreData.freeItemScoreRange.Draw() * items.free;
  const int locked = scoreData.lockedItemScoreRange.Draw() * items.locked;
  const int relevantUnlocked = scoreData.relevantUnlockedItemScoreRange.Draw() * items.relevantUnlocked;
  const int relevantLocked = scoreData.relevantLockedItemScoreRange.Draw() * items.relevantLocked;
  const int hot = scoreData.hotItemScoreRange.Draw() * items.hot;
  const int perfect = scoreData.perfectItemScoreRange.Draw() * items.perfect;
  const auto sum = static_cast<float>(free + locked + relevantUnlocked + relevantLocked + hot + perfect);

  const auto highest = static_cast<float>(scoreData.topScoreTarget.max);
  const float expected =
      TargetAt(levelNumber) * static_cast<float>(std::min(scoreData.CapForMaxItem, items.all));
  return expected == 0 ? highest : std::min(sum / expected * 10, highest);
}

int Scoring::GetScorePerItem(std::string_view itemName, ItemType itemType) {
  const auto found = std::ranges::find(cachedScreList_, itemName, &CachedScore::itemName);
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
  if (FromJson(data, remote_score_data) && data.IsSound()) scoreData = data;
}

void ItemReduction::OnRemoteConfigFetched(std::string_view remote_reduction_data) {
  RelvantIrrelevantItemData data;
  if (FromJson(data, remote_reduction_data)) relvantIrrelevantItemData = data;
}

}  // namespace ZelqPlugin
