#pragma once

#include <string_view>
#include <vector>

#include "base/Event.h"
#include "store/StoreRelayManager.h"

namespace Zelq {

// For how many seconds a break in a level is announced, and what the breaks pay, one after the other.
struct IngameInterstitialRewardCollection {
  int TimerValue = 3;
  std::vector<StoreReward> rewards;
  FIELDS(TimerValue, rewards)
};

}  // namespace Zelq

// What the ad helper and the styling screen both know of the breaks in a level.
namespace AdBreaks {

const Zelq::IngameInterstitialRewardCollection& Collection();
// Takes the makers' own in its place. What makes no sense changes nothing.
void UpdateFromRemote(std::string_view json);

// The player has just agreed to breaks: one that is due needs no countdown.
inline bool isFromLetsTry = false;
// A video for a reward takes the place of a break that is being announced.
inline Event<> OnVideoAsked;

}  // namespace AdBreaks
