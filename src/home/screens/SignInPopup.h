#pragma once

#include <functional>

#include "core/services/Social.h"
#include "engine/References.h"

// Offers to sign in, so that the player's progress is safe.
class SignInPopup final : public Component {
 public:
  // With whether the player is signed in now. Whoever opened the popup removes it.
  void InitPopup(std::function<void(bool)> callback);

  void OnClickSignInButton();
  void OnClickNotNowButton() { Refuse("not_now"); }
  void OnClickCloseButton() { Refuse("close"); }
  void OnClickDeviceBackButton() { Refuse("device_back"); }
  FIELDS(OnClickSignInButton, OnClickNotNowButton, OnClickCloseButton)

 private:
  void OnSocialInitProgress(ZelqPlugin::Social::State state);
  void Refuse(const char* button);
  void ClosePopup(bool checkCloudData);

  bool isSigningIn_ = false;
  std::function<void(bool)> callbackEvent_;
};
