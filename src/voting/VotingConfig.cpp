#include "voting/VotingConfig.h"

#include <algorithm>

#include "base/Find.h"
#include "base/Random.h"
#include "core/data/GameDataManager.h"
#include "state/facades/PlayCounters.h"

namespace Zelq::Voting {

void VotingConfig::FromJson(std::string_view json) {
  VotingUnlockData remote;
  if (json.empty() || !::FromJson(remote, json)) return;
  m_votingUnlockData = remote;
  // Who never had to unlock it isn't congratulated.
  if (remote.unlockLevel < 1) PlayCounters::VotingProgressInfo().unlockPopUpShown = true;
}

std::vector<int> VotingConfig::GetLevelOrder() const {
  const std::vector<int>& order = GameDataManager::GetLevelOrderList(GameMode::SuperstarStudio);
  return {order.begin(), order.begin() + std::clamp<std::ptrdiff_t>(totalLevels, 0, std::ssize(order))};
}

const AutoLooks* VotingConfig::GetAutoLooks(int level) const {
  return FindBy(autoLooksDatas, level + 1, &AutoLooks::level);
}

std::vector<AutoLooksData> VotingConfig::GetAutoLooksList(int level, size_t totalData) const {
  const AutoLooks* all = GetAutoLooks(level);
  if (!all) return {};
  std::vector<AutoLooksData> drawn = all->autoLooksDatas;
  std::ranges::shuffle(drawn, Random::Generator());
  drawn.resize(std::min(drawn.size(), totalData));
  return drawn;
}

}  // namespace Zelq::Voting
