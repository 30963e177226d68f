#include "minigames/spotdiff/SavedProgress.h"

#include <algorithm>

#include "state/facades/ZelqPlayerState.h"

namespace ZelqPlugin::STD {

static Progression& Saved() {
  return ScriptableObjectHolder::instance.PlayerStateScriptObj.spotTheDifferenceProgress;
}

const Progression& GetProgression() { return Saved(); }

void CompleteLevel(int totalInitialLevels) {
  if (Saved().currentLevel < totalInitialLevels)
    ++Saved().currentLevel;
  else
    Saved() = {.currentLevel = 1, .maxLevel = totalInitialLevels, .allLevelPlayed = true};
}

void ResetLevel(int level) {
  Saved().currentLevel = std::max(level, 1);
  ZelqPlayerState::Save(false);
}

void UpdateTotalLevels(int levelCount) {
  if (!Saved().allLevelPlayed || Saved().maxLevel >= levelCount) return;
  Saved().allLevelPlayed = false;
  ZelqPlayerState::Save(false);
}

}  // namespace ZelqPlugin::STD
