#include "platform/Attribution.h"

#include "platform/Outbox.h"

namespace Attribution {
namespace {

bool isOffline = false;

}  // namespace

void Start(const Configuration& configuration) {
  Outbox::Send("attribution", {{"start", configuration.appToken},
                               {"environment", configuration.environment},
                               {"logLevel", configuration.logLevel},
                               {"urlStrategy", configuration.urlStrategy},
                               {"sendInBackground", configuration.sendInBackground},
                               {"eventBuffering", configuration.eventBuffering},
                               {"openDeferredLinks", configuration.openDeferredLinks}});
}

void Track(std::string_view eventToken) { Outbox::Send("attribution", {{"event", eventToken}}); }

void TrackRevenue(std::string_view eventToken, double amount, std::string_view currency,
                  std::string_view transactionId) {
  Json::Members details{{"event", eventToken}, {"revenue", amount}, {"currency", currency}};
  if (!transactionId.empty()) details.emplace_back("transaction", transactionId);
  Outbox::Send("attribution", std::move(details));
}

// The game asks for this before each event; only a change is worth a line.
void SetOffline(bool offline) {
  if (std::exchange(isOffline, offline) != offline) Outbox::Send("attribution", {{"offline", offline}});
}

void SetPushToken(std::string_view token) { Outbox::Send("attribution", {{"pushToken", token}}); }

}  // namespace Attribution
