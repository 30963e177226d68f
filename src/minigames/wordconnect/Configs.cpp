#include "minigames/wordconnect/Configs.h"

#include <algorithm>

#include "base/Log.h"
#include "engine/Resources.h"

namespace ZelqPlugin::WordConnect {
namespace {

struct RemoteRewards {
  std::vector<RewardConfig::RewardMap> list;
  FIELDS(list)
};

bool IsSound(const RewardConfig::RewardMap& band) {
  return band.rewardAmount >= 0 && band.levelRange.y >= std::max(1, band.levelRange.x);
}

}  // namespace

int RewardConfig::GetReward(int levelNumber) const {
  for (const RewardMap& band : rewardMapping) {
    if (band.levelRange.x <= levelNumber && levelNumber <= band.levelRange.y) return band.rewardAmount;
  }
  return 0;
}

void RewardConfig::JsonToSO(std::string_view json) {
  RemoteRewards remote;
  if (!FromJson(remote, json) || remote.list.empty() || !std::ranges::all_of(remote.list, IsSound))
    return LogWarning("The remote rewards of the word puzzle can't be read.");
  rewardMapping = std::move(remote.list);
}

BackgroundConfig BackgroundConfig::BuiltIn() {
  const auto config = Resources::Data<BackgroundConfig>("Configs/WordConnectBackgrounds");
  return config ? *config : BackgroundConfig();
}

std::string BackgroundConfig::GetBackgroundSprite(int levelNumber) const {
  if (backgroundSprites.empty()) return LogError("BackgroundConfig: No background sprites assigned."), "";
  return backgroundSprites[(levelNumber - 1) / backgroundChangeFrequencyPerLevel % backgroundSprites.size()];
}

}  // namespace ZelqPlugin::WordConnect
