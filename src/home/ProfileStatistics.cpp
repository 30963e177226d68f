#include "home/ProfileStatistics.h"

#include <algorithm>
#include <cmath>
#include <set>

#include "base/Saturate.h"
#include "levels/Mode.h"

ProfileStatistics ProfileStatistics::Of(GameMode gameMode) {
  constexpr int bestRating = 10;
  const Mode& mode = Mode::Of(gameMode);
  ProfileStatistics result;
  if (!mode.Looks()) return result;
  std::set<int> seen;
  float sum = 0;
  for (const EventInfo& look : *mode.Looks()) {
    if (look.eventID < 0 || look.eventID >= mode.MaxLevel() || !seen.insert(look.eventID).second) continue;
    sum += look.score;
    if (look.score > 0 || look.isCracked) ++result.levelsPlayed;
  }
  if (result.levelsPlayed == 0 || !std::isfinite(sum) || sum < 0) return result;
  result.average = Saturated<int>(std::nearbyint(sum / static_cast<float>(result.levelsPlayed)));
  if (gameMode == GameMode::Multiplayer) result.average = std::min(result.average, bestRating);
  return result;
}
