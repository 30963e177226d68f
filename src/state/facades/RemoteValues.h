#pragma once

#include <string_view>

// What the makers tune from afar.
struct RemoteValues {
  // Once the remote values have arrived. One that makes no sense leaves the others standing.
  static void OnRemoteConfigLoaded();

  // From lists such as "0,0,1": diamonds by score, and the levels that bring purchase popups.
  static void InitRewardDiamondsPerScores(std::string_view data);
  static void InitSEIAPTriggerData(std::string_view data);
  static void InitSCIAPTriggerData(std::string_view data);
};
