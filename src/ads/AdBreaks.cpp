#include "ads/AdBreaks.h"

#include <algorithm>

#include "engine/Resources.h"

namespace {

using Rewards = Zelq::IngameInterstitialRewardCollection;

Rewards& Current() {
  static Rewards rewards = [] {
    Rewards read;
    FromJson(read, Resources::Text("ads/IngameInterstitialRewardCollection").value_or(""));
    return read;
  }();
  return rewards;
}

bool Pays(const Zelq::StoreReward& entry) {
  return !entry.Rewards.empty() && entry.Rewards.front().Amount > 0;
}

}  // namespace

const Rewards& AdBreaks::Collection() { return Current(); }

void AdBreaks::UpdateFromRemote(std::string_view json) {
  constexpr int longestCountdown = 30;
  Rewards remote = Current();
  if (!FromJson(remote, json) || remote.TimerValue < 0 || remote.TimerValue > longestCountdown) return;
  if (!remote.rewards.empty() && std::ranges::all_of(remote.rewards, Pays)) Current() = remote;
}
