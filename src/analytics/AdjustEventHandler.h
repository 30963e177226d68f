#pragma once

#include <string_view>

#include "engine/Component.h"

// Tells the attribution service about a player's milestones, so that the makers learn which advertisements
// bring players who stay. Milestones go out one by one; purchases at once. The names under which the service
// knows them stand in assets/analytics/AttributionAccount.json.
class AdjustEventHandler final : public Component {
 public:
  bool eventBuffering = false, sendInBackground = false, launchDeferredDeeplink = true;
  FIELDS(eventBuffering, sendInBackground, launchDeferredDeeplink)

  // Names that the account doesn't know are dropped.
  static void TrackEvent(std::string_view eventName);
  static void TrackRevenue(std::string_view eventName, double amount, std::string_view currency,
                           std::string_view transactionId);
  static void SetDeviceToken(std::string_view tokenId);

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  Routine SendWaiting();

  Running sending_;
};
