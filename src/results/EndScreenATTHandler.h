#pragma once

// From a submitted look to the result screen.
class EndScreenATTHandler {
 public:
  // With an interstitial, if one is due.
  static void HandleATT();
  static void AttPopupClosed();
};
