#include "minigames/spotdiff/LevelsConfig.h"

#include <algorithm>

#include "engine/Resources.h"

namespace ZelqPlugin::STD {

bool SpotInfo::Contains(Vec2 point) const {
  const Vec2 away = point - position;
  const float x = 2 * away.x / size().x, y = 2 * away.y / size().y;
  return x * x + y * y <= 1;
}

void Level::AddUpdateSpot(size_t index, const SpotInfo& spot) {
  (index < spotInfos.size() ? spotInfos[index] : spotInfos.emplace_back()) = spot;
}

void Level::RemoveSpot(size_t index) {
  if (index < spotInfos.size()) spotInfos.erase(spotInfos.begin() + static_cast<ptrdiff_t>(index));
}

std::shared_ptr<LevelsConfig> LevelsConfig::Load() {
  auto config = Resources::Data<LevelsConfig>(ASSET_PATH);
  return config && config->levelInfo.Count() > 0 ? config : nullptr;
}

Prize LevelsConfig::PrizeFor(int finds) const {
  const auto entry = [](const std::vector<Rewards>& table, int find) {
    return find >= 1 && find <= std::ssize(table) ? table[find - 1].amount : 0;
  };
  Prize prize{0, entry(rewardDiamonds, finds), entry(rewardsTickets, finds)};
  for (int find = 1; find <= finds; ++find) prize.coins += entry(rewardCoins, find);
  return prize;
}

std::string LevelsConfig::GetSFX(SFXType type) const {
  const auto found = std::ranges::find(sfxs, type, &SFX::type);
  return found == sfxs.end() ? "" : found->audioClip;
}

}  // namespace ZelqPlugin::STD
