#include "events/SetEntry.h"

#include <algorithm>

#include "base/Find.h"
#include "base/Text.h"
#include "ui/Devices.h"

namespace {

float Share(int stars, int from, int to) {
  const auto number = [](int whole) { return static_cast<float>(whole); };
  return to > from ? std::clamp((number(stars) - number(from)) / (number(to) - number(from)), 0.f, 1.f) : 0;
}

}  // namespace

int EventMilestoneRewards::GetRewarValue(EventRewardType type) const {
  const EventReward* found = FindBy(milestoneRewards, type, &EventReward::rewardType);
  return found ? found->reward : 0;
}

std::vector<Wallet::Amount> EventMilestoneRewards::Amounts(int times) const {
  std::vector<Wallet::Amount> amounts;
  for (const auto& [type, reward] : milestoneRewards) {
    const auto amount = static_cast<int>(std::clamp<int64_t>(int64_t{reward} * times, 0, INT32_MAX));
    if (type == EventRewardType::Coins) amounts.push_back({MyGame::CurrencyType::Coin, amount});
    if (type == EventRewardType::Dimonds) amounts.push_back({MyGame::CurrencyType::Diamond, amount});
  }
  return amounts;
}

int64_t EntryConfig::EventEndTime() const { return ParseWhole(endTime).value_or(-1); }
int64_t EntryConfig::NextEventStartTime() const { return ParseWhole(nextEventStartTime).value_or(-1); }

const EventMilestoneRewards* EntryConfig::MegaReward() const {
  return FindBy(milestoneRewards, true, &EventMilestoneRewards::isMegaReward);
}

int EntryConfig::MegaRewardIndex() const {
  return MegaReward() ? static_cast<int>(MegaReward() - milestoneRewards.data()) : 0;
}

int EntryConfig::StarsToWin() const {
  if (MegaReward()) return std::max(MegaReward()->starsRequired, 1);
  int highest = 1;
  for (const EventMilestoneRewards& each : milestoneRewards) highest = std::max(highest, each.starsRequired);
  return highest;
}

float EntryConfig::LinearProgress(float stars) const {
  return std::clamp(stars / static_cast<float>(StarsToWin()), 0.f, 1.f);
}

float EntryConfig::ProgressInThirds(int stars) const {
  if (milestoneRewards.size() < 3 || !MegaReward()) return LinearProgress(static_cast<float>(stars));
  return CalculateProgress(stars, milestoneRewards[0].starsRequired, milestoneRewards[1].starsRequired,
                           milestoneRewards[2].starsRequired);
}

float EntryConfig::CalculateProgress(int collectibles, int milestone1, int milestone2, int milestone3) {
  if (collectibles >= milestone3) return 1;
  if (collectibles >= milestone2) return 0.66f + 0.34f * Share(collectibles, milestone2, milestone3);
  if (collectibles >= milestone1) return 0.33f + 0.33f * Share(collectibles, milestone1, milestone2);
  return 0.33f * Share(collectibles, 0, milestone1);
}

Vec2 SetEntry::RecPopupPosition() const {
  return Devices::IsIPhoneX() ? recommendationPopupImagePos : recommendationPopupImagePos_iPAD;
}
