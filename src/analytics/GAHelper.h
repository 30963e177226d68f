#pragma once

#include <string_view>
#include <vector>

#include "core/data/GameTypes.h"
#include "platform/Analytics.h"
#include "state/facades/Preference.h"

// The only way from the game to the analytics service. What is reported before the service is ready waits,
// and goes out in the order in which it was reported. Nothing that goes wrong here reaches whoever reports.
class GAHelper {
 public:
  // Adds a parameter to the event that is being put together; with `sendTrigger` the event goes out.
  static void LogFireBaseEvent(std::string_view eventCategory, std::string_view eventAction,
                               std::string_view eventLabel, bool sendTrigger);
  static void LogFireBaseEvent(std::string_view eventCategory, std::string_view eventAction, int eventLabel,
                               bool sendTrigger);
  static void LogFireBaseEvent(std::string_view eventCategory, std::string_view eventAction, float eventLabel,
                               bool sendTrigger);
  // A whole event.
  static void Send(std::string_view eventName, std::vector<Analytics::Parameter> parameters);

  static void UserProperty(std::string_view name, std::string_view property);
  static void UserProperty(std::string_view name, int property);

  // Call it before the price is taken: it also tells money that was bought from money that was earned.
  static void spendVirtualCurrency(int amountToUnlock, MyGame::CurrencyType currencyType,
                                   std::string_view itemName);

  // For the developer console.
  static constexpr Preference<bool> TEST_DEBUG_EVENTS{"test_debug_events"};
};
