#pragma once

#include "engine/Routine.h"
#include "platform/Device.h"

// Whether the player is online, by any network.
class NetworkConnectivity {
 public:
  static bool IsReachable() { return Device::IsOnline(); }
  // `co_await NetworkConnectivity::WaitForInternet()`, however long it takes.
  static Routine WaitForInternet() {
    while (!IsReachable()) co_await RealSeconds(0.1);
  }
};
