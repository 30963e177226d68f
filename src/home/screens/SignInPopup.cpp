#include "home/screens/SignInPopup.h"

#include <utility>

#include "analytics/catalogue/StartEvents.h"
#include "core/GameManager.h"
#include "engine/ComponentKind.h"
#include "home/screens/MainMenuScript.h"

using ZelqPlugin::Social;

static const ComponentType<SignInPopup> type;

static void ShowThatWeLook(bool active) {
  if (MainMenuScript::instance)
    MainMenuScript::instance->homepagePopupHandler->SetActiveCheckingForSavedProgress(active);
}

void SignInPopup::InitPopup(std::function<void(bool)> callback) {
  callbackEvent_ = std::move(callback);
  ZelqFireBaseEvents::SignInPopupEvent("shown", "");
}

void SignInPopup::Refuse(const char* button) {
  ZelqFireBaseEvents::SignInPopupEvent("tap", button);
  ClosePopup(false);
}

void SignInPopup::OnClickSignInButton() {
  if (std::exchange(isSigningIn_, true)) return;
  ZelqFireBaseEvents::SignInPopupEvent("tap", "signin");
  ShowThatWeLook(true);
  Social::Instance().ReportNextAttempt();
  Social::Instance().Login([popup = Ref(*this)](Social::State state) {
    if (state == Social::State::INITIALIZED) Zelq::GameManager::UseAccount();
    if (popup) return popup->OnSocialInitProgress(state);
    // Whoever signs in after the popup has gone may have a copy that nobody has read yet.
    if (state == Social::State::INITIALIZED) Zelq::GameManager::Instance().InitCloudSave();
  });
}

void SignInPopup::OnSocialInitProgress(Social::State state) {
  const bool isSignedIn = state == Social::State::INITIALIZED;
  if (!isSignedIn) ShowThatWeLook(false);
  ClosePopup(isSignedIn);
}

void SignInPopup::ClosePopup(bool checkCloudData) {
  if (const auto callback = std::exchange(callbackEvent_, {})) callback(checkCloudData);
}
