#pragma once

#include <string>

#include "engine/References.h"
#include "home/menu/SignInPopup.h"
#include "home/menu/UpdateAlertPopup.h"
#include "home/menu/WelcomeScreen.h"
#include "ui/popups/ProgressFoundPopup.h"

// Greets the player on the home screen: one popup after the other, each opened by the answer to the one
// before. On the first visit of a run these are the privacy consent, progress found in the cloud or the
// welcome gift, the consent to advertisements, the offer to sign in and news of an update.
class HomepagePopupHandler final : public Component {
 public:
  // The home screen is about to be opened again, in another language.
  static bool onLanguageChanged;
  static int homePageOpenedCount;

  Ref<Node> popupParent, checkingForProgressObject;
  FIELDS(popupParent, checkingForProgressObject, StopCheckingForSavedProgress)

  void InitHomepage();
  // A visit without a new scene: the player comes back from a small game.
  void IncrementHomePageCount();
  void CheckHomepageCount();
  void SetActiveCheckingForSavedProgress(bool active) { checkingForProgressObject->SetActive(active); }
  // The player doesn't wait any longer.
  void StopCheckingForSavedProgress();
  // True: the key was for one of the popups.
  bool OnBackButtonHandler();

  bool IsWelcomeScreenActive() const { return static_cast<bool>(welcomeScreen_); }
  bool IsUpdatePanelActive() const { return updatePanel_ && updatePanel_->node().active(); }

 protected:
  void OnCreate() override;

 private:
  // ---- Consent, and who the player is
  void ShowConsent();
  void OnConsentClosed();
  void GiveStartingBalances();
  bool OfferSignIn();
  void OnSignInClosed(bool signedIn);

  // ---- Progress in the cloud
  void AwaitCloudData(std::string source);
  void OnCloudDataLoaded(bool loaded);
  void ShowProgressFoundPopup(const std::string& source);
  void OnProgressChosen(bool cloud);
  void OnProgressRestored(bool restored);
  void GoOnWithProgress();

  // ---- The welcome, and what follows it
  void HandleWelcomeScreen();
  void OnWelcomeClosed();
  void AskForAdConsent();
  void OnConsentInfoUpdateCMPCallBack();
  void ShowUpdatePopup();
  void OnUpdateClosed();
  void CheckForSpecialOffer();

  template <class Popup>
  Popup& Open(Ref<Popup>& popup, std::string_view path);

  bool isNewUser_ = false, languageWasChanged_ = false, offerShown_ = false;
  std::string cloudSource_;
  Ref<SignInPopup> signInPopup_;
  Ref<ProgressFoundPopup> progressFoundPopup_;
  Ref<ProgressRestoredPopup> progressRestoredPopup_;
  Ref<WelcomeScreen> welcomeScreen_;
  Ref<UpdateAlertPopup> updatePanel_;
};
