#pragma once

#include <string>
#include <string_view>

// The attribution kit learns which advertisement brought a player and what became of it. It never answers;
// what it is told stands in the Outbox.
namespace Attribution {

struct Configuration {
  std::string appToken, environment, logLevel, urlStrategy;
  bool sendInBackground = false, eventBuffering = false, openDeferredLinks = true;
};
void Start(const Configuration& configuration);

void Track(std::string_view eventToken);
// Without a transaction id when that is empty.
void TrackRevenue(std::string_view eventToken, double amount, std::string_view currency,
                  std::string_view transactionId);
void SetOffline(bool offline);
void SetPushToken(std::string_view token);

}  // namespace Attribution
