#include "analytics/AdjustEventHandler.h"

#include <deque>
#include <map>
#include <string>

#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "platform/Attribution.h"
#include "platform/Device.h"

namespace {

const ComponentType<AdjustEventHandler> type;

struct AttributionAccount {
  std::string appToken;
  std::map<std::string, std::string> eventTokens;
  FIELDS(appToken, eventTokens)
};

const AttributionAccount& Account() {
  static const auto account = Resources::Data<AttributionAccount>("analytics/AttributionAccount");
  static const AttributionAccount none;
  return account ? *account : none;
}

// Empty: the account doesn't know the event.
std::string GetEventToken(std::string_view eventName) {
  const auto found = Account().eventTokens.find(std::string(eventName));
  return found == Account().eventTokens.end() ? "" : found->second;
}

Ref<AdjustEventHandler> instance;
std::deque<std::string> eventNameList;

void InitOfflineMode() { Attribution::SetOffline(!Device::IsOnline()); }

void TriggerTrackEvent(std::string_view eventName) {
  const std::string token = GetEventToken(eventName);
  if (token.empty()) return;
  InitOfflineMode();
  Attribution::Track(token);
}

}  // namespace

void AdjustEventHandler::OnCreate() { StayAsTheOnlyOne(*this, instance); }

void AdjustEventHandler::OnStart() {
  Attribution::Start({.appToken = Account().appToken,
                      .environment = "production",
                      .logLevel = "suppress",
                      .urlStrategy = "india",
                      .sendInBackground = sendInBackground,
                      .eventBuffering = eventBuffering,
                      .openDeferredLinks = launchDeferredDeeplink});
  if (sending_.ended()) sending_ = Start(SendWaiting());
}

void AdjustEventHandler::TrackEvent(std::string_view eventName) {
  eventNameList.emplace_back(eventName);
  if (instance && instance->sending_.ended()) instance->sending_ = instance->Start(instance->SendWaiting());
}

Routine AdjustEventHandler::SendWaiting() {
  constexpr double pause = 0.5;
  for (co_await Seconds(pause); !eventNameList.empty(); co_await Seconds(pause)) {
    TriggerTrackEvent(eventNameList.front());
    eventNameList.pop_front();
  }
}

void AdjustEventHandler::TrackRevenue(std::string_view eventName, double amount, std::string_view currency,
                                      std::string_view transactionId) {
  const std::string token = GetEventToken(eventName);
  if (token.empty()) return;
  InitOfflineMode();
  Attribution::TrackRevenue(token, amount, currency, transactionId);
}

void AdjustEventHandler::SetDeviceToken(std::string_view tokenId) { Attribution::SetPushToken(tokenId); }
