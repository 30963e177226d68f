#pragma once

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Image.h"
#include "ui/popups/ModalPopUp.h"

// The scene "ConsentPopup": before the first play the player agrees to the terms and the privacy policy, and
// can read both. Only agreeing closes it.
class PrivacyPolicyScript final : public Component {
 public:
  static Ref<PrivacyPolicyScript> instance;
  // Once for each time the scene was opened.
  static Event<> OnPopupClosedEvent;

  Ref<Node> zelqPrivacyPopup, progressCheckMessageText;
  Ref<ModalPopUp> progressRestoredModalPopUp;
  Ref<Image> PermissionBlackPatch;
  bool IsZelqPrivacyPopupActive() const { return zelqPrivacyPopup->activeSelf(); }

  void AcceptZelqPrivayPolicy();
  void openPrivayPolicyURL();
  void openTermsOfServiceURL();

  // ---- Ways past the question for buttons that this popup doesn't have. Each lets the greeting go on
  void closePrivacyPopup() { ClosePolicyAsync(); }
  // The phone asks whether the game may know where the player is; then her progress is looked for.
  void RequestPermission();
  void OpenNativePopup() { Start(RemovePrivacyPopup()); }
  void AskLocationPermission();
  void loadMainMenu();

  FIELDS(zelqPrivacyPopup, progressCheckMessageText, progressRestoredModalPopUp, PermissionBlackPatch,
         AcceptZelqPrivayPolicy, openPrivayPolicyURL, openTermsOfServiceURL, closePrivacyPopup,
         RequestPermission, OpenNativePopup, AskLocationPermission, loadMainMenu)

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;

 private:
  void ShowPopup();
  Routine RemovePrivacyPopup();
  Routine CheckForProgressSaveAndRestore();
  void ClosePolicyAsync();
  static void PrivacyPopupShown();
  static void Close();
};
