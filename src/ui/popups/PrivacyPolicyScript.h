#pragma once

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Image.h"

// The scene "ConsentPopup": before the first play the player agrees to the terms and the privacy policy, and
// can read both. Only agreeing closes it.
class PrivacyPolicyScript final : public Component {
 public:
  static Ref<PrivacyPolicyScript> instance;
  // Once for each time the scene was opened.
  static Event<> OnPopupClosedEvent;

  Ref<Node> zelqPrivacyPopup;
  Ref<Image> PermissionBlackPatch;
  bool IsZelqPrivacyPopupActive() const { return zelqPrivacyPopup->activeSelf(); }

  void AcceptZelqPrivayPolicy();
  void openPrivayPolicyURL();
  void openTermsOfServiceURL();
  FIELDS(zelqPrivacyPopup, PermissionBlackPatch, AcceptZelqPrivayPolicy, openPrivayPolicyURL,
         openTermsOfServiceURL)

 protected:
  void OnCreate() override;
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;

 private:
  void ClosePolicyAsync();
  static void PrivacyPopupShown();
  static void Close();
};
