/*
 * Looks up level and outfit counts, taking those of a mode from its Mode object and those of a
 * category from a fixed table.
 */
#include "state/facades/LevelCounts.h"

#include <iterator>

#include "levels/Mode.h"
#include "state/facades/PlayCounters.h"

int LevelCounts::GetMaxLevel(GameMode mode) { return Mode::Of(mode).MaxLevel(); }

int LevelCounts::GetTotalPlayedLevelInMode(GameMode mode) {
  // NONE has no Mode to ask, so the offline count stands in.
  return mode == GameMode::NONE ? PlayCounters::OfflineLevelPlayedCount : Mode::Of(mode).Plays();
}

int LevelCounts::GetUniqueLevelsPlayedInMode(GameMode mode) {
  return mode == GameMode::NONE ? PlayCounters::OfflineLevelPlayedCount : Mode::Of(mode).UniqueLevelsPlayed();
}

int LevelCounts::GetOutFitCount(MyGame::Category category) {
  // From Dress to Blush.
  constexpr int counts[] = {615, 447, 399, 383, 358, 97, 401, 454, 150, 118, 116, 148,
                            96,  77,  0,   0,   100, 0,  100, 100, 100, 100, 100};
  const auto index = static_cast<size_t>(category);
  // A negative category turns into a huge index, so this one comparison covers both ends.
  return index < std::size(counts) ? counts[index] : 0;
}
