#pragma once

#include <string>

#include "core/start/BaseManager.h"
#include "platform/Push.h"

// Lets the makers' messages reach the player, and opens the page of one that was tapped.
class PNSManager final : public BaseManager {
 public:
  static Ref<PNSManager> instance;

  // Empty until the service has answered.
  std::string pnsToken;

  void TryInitiatingPNS();

 protected:
  void OnCreate() override;
  void OnStart() override;

 private:
  void OnTokenReceived(const std::string& token);
  void OnMessageReceived(const Push::Message& message);

  bool isPNSURLOpened_ = false;
};
